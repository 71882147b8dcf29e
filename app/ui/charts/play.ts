/** Draws each frame by the part of the time that has passed, up to 1. Returns what stops it. */
export function play(duration: number, draw: (part: number) => void): () => void {
  const started = performance.now();
  let frame = 0;
  const next = () => {
    const part = duration > 0 ? Math.min(1, (performance.now() - started) / duration) : 1;
    draw(part);
    if (part < 1) frame = requestAnimationFrame(next);
  };
  next();
  return () => cancelAnimationFrame(frame);
}

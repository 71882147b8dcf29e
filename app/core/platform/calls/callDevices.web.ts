/** For a machine without a camera or a microphone: slowly changing colours, and silence. */
function paintedStream(): MediaStream {
  const canvas = Object.assign(document.createElement('canvas'), { width: 360, height: 640 });
  const pen = canvas.getContext('2d');
  const picture = canvas.captureStream(5);
  const [video] = picture.getVideoTracks();
  const timer = setInterval(() => {
    if (!pen || video?.readyState === 'ended') return clearInterval(timer);
    pen.fillStyle = `hsl(${(Date.now() / 200) % 360} 45% 45%)`;
    pen.fillRect(0, 0, canvas.width, canvas.height);
  }, 200);
  const silence = new AudioContext().createMediaStreamDestination().stream;
  return new MediaStream([...picture.getTracks(), ...silence.getTracks()]);
}

/** Browsers ask the user when something opens the devices. A refusal throws. */
export const openDevices = (): Promise<MediaStream> =>
  navigator.mediaDevices
    .getUserMedia({ audio: true, video: { facingMode: 'user' } })
    .catch((error) => {
      if (error.name === 'NotFoundError') return paintedStream();
      throw error;
    });

import type { Api } from '../api.ts';

const COLORS = ['#3996fb', '#5fb6a4', '#f0a35e', '#8d7fe0', '#e57f8d', '#2954a1'];

const svg = (content: string) =>
  new Response(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120">${content}</svg>`, {
    headers: { 'content-type': 'image/svg+xml' },
  });

/** A person's picture: initials on a colour of their own. */
export function pictures(api: Api): void {
  api.open('GET /static/people/:file', ({ params }) => {
    const name = (params.file ?? '?').replace(/\.\w+$/, '');
    const color = COLORS[[...name].reduce((sum, c) => sum + c.charCodeAt(0), 0) % COLORS.length];
    return svg(
      `<rect width="120" height="120" fill="${color}"/><text x="60" y="78" font-size="52" font-family="sans-serif" text-anchor="middle" fill="white">${name
        .slice(0, 1)
        .toUpperCase()
        .replace(/[^A-Z]/, '?')}</text>`,
    );
  });

  api.open('GET /static/images/:file', ({ params }) => {
    const hue = [...(params.file ?? '')].reduce((sum, c) => sum + c.charCodeAt(0) * 7, 0) % 360;
    return svg(
      `<rect width="120" height="120" rx="24" fill="hsl(${hue} 70% 92%)"/><circle cx="60" cy="60" r="26" fill="hsl(${hue} 60% 62%)"/>`,
    );
  });

  // No edition has pictures of its own here; the app shows those that it brings along.
  api.open('GET /static/remote-assets/:edition/:file', () => new Response(null, { status: 404 }));
}

import type { Api } from '../api.ts';
import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';

/** Files that people sent, by the last segment of their address. */
const uploads = part(() => new Map<string, File>());

/** The parts of a form. React Native's types, which rule here too, do not know how to read one. */
export const formOf = async (request: Request) =>
  (await request.formData()) as unknown as Map<string, string | File>;

/** Keeps a file and gives the path under which it can be had. */
export function keepFile(world: World, file: File): string {
  const name = `${world.nextId()}-${file.name.replace(/[^\w.-]/g, '_')}`;
  uploads(world).set(name, file);
  return `/uploads/${name}`;
}

export function uploadedFiles(api: Api): void {
  api.open('GET /uploads/:name', ({ world, params }) => {
    const file = uploads(world).get(params.name);
    if (!file) throw refuse(404, 'This file does not exist');
    return new Response(file, { headers: { 'content-type': file.type } });
  });
}

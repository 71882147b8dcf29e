import type { Api } from '../api.ts';

export function chat(api: Api): void {
  api.on('GET /chat/user', () => ({ members: [], rooms: [], allotments: [], messages: [] }));
  api.on('GET /chat/provider', () => ({ members: [], rooms: [], messages: [] }));
  api.on('GET /ai-assistant/get-app-services', () => ({ services: [] }));
}

/** Over what waits for the server. */
export const veil = { backgroundColor: '#ffffffb3' } as const;

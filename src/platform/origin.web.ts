export const ownOrigin = globalThis.location?.origin ?? '';

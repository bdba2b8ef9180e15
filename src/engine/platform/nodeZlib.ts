import { deflateSync } from 'node:zlib';

export { inflateSync as unzlibSync } from 'node:zlib';
/** Packs quickly instead of small: a game without a screen saves as often as any other, but its saves are sent nowhere. */
export const zlibSync = (data: Uint8Array): Uint8Array => deflateSync(data, { level: 1 });

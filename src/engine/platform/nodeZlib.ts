import { deflateSync } from 'node:zlib';

export { inflateSync as unzlibSync } from 'node:zlib';
/** A game without a screen writes its save as often as any other, and nobody has to carry it. */
export const zlibSync = (data: Uint8Array): Uint8Array => deflateSync(data, { level: 1 });

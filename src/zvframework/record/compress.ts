import { unzlibSync, zlibSync } from 'fflate';
import { platform } from '@/engine/platform/platform';
import { binaryToBytes, bytesToBase64, bytesToBinary } from './Base64';

const encoder = new TextEncoder();
const decoder = new TextDecoder();

/** The fastest level, so that players don't notice a save. Saves are a tenth larger, but take a third of the time. */
const LEVEL = 1;

/** Compresses a text into one that contains a character for each byte. */
export const compress = (text: string): string => bytesToBinary(zlibSync(encoder.encode(text), { level: LEVEL }));
/** Returns the checksum that stands at the end of each compressed text. */
function adler32(bytes: Uint8Array): number {
  let a = 1;
  let b = 0;
  for (let at = 0; at < bytes.length; ) {
    // Adds only as many bytes at once as fit before the sums grow too large.
    for (const end = Math.min(at + 3800, bytes.length); at < end; at++) b += a += bytes[at]!;
    a %= 65_521;
    b %= 65_521;
  }
  return b * 65_536 + a;
}

/** Decompresses a text. Throws if the text is damaged or foreign, also when only one character has changed. */
export function decompress(text: string): string {
  const packed = binaryToBytes(text);
  const bytes = unzlibSync(packed);
  if (adler32(bytes) !== new DataView(packed.buffer).getUint32(packed.length - 4)) throw new Error('the text is damaged: its checksum is another');
  return decoder.decode(bytes);
}

/** A buffer that is used again and again, because getting memory for a large save takes longer than filling it. */
let room = new Uint8Array(1 << 18);
/** Encodes texts one after the other. The result is valid until the next call, because all calls share a buffer. */
function encode(texts: readonly string[]): Uint8Array {
  const most = 3 * texts.reduce((sum, { length }) => sum + length, 0);
  if (most > room.length) room = new Uint8Array(2 * most);
  let end = 0;
  for (const text of texts) end += encoder.encodeInto(text, room.subarray(end)).written;
  return room.subarray(0, end);
}
/** Compresses texts and encodes them in the record's form of Base64. Pieces of a text needn't be joined first. */
export const packText = (...texts: readonly string[]): string => bytesToBase64(zlibSync(encode(texts), { level: LEVEL }), '_');
/** Packs a part of the record for the storage, every few seconds. `unpackText` reads it like any other packed text. */
export const packItem = (...texts: readonly string[]): string => platform.storage.wrap?.(encode(texts)).replaceAll('=', '_') ?? packText(...texts);
export const unpackText = (text: string): string => decompress(atob(text.replaceAll('_', '=')));

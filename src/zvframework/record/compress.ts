import { unzlibSync, zlibSync } from 'fflate';
import { platform } from '@/engine/platform/platform';
import { binaryToBytes, bytesToBase64, bytesToBinary } from './Base64';

const encoder = new TextEncoder();
const decoder = new TextDecoder();

/** Saving must not be felt: the quickest level makes records a tenth larger and takes a third of the time. */
const LEVEL = 1;

/** A text that carries the compressed bytes, one character a byte. */
export const compress = (text: string): string => bytesToBinary(zlibSync(encoder.encode(text), { level: LEVEL }));
/** The sum of the bytes that stands at the end of each compressed text. */
function adler32(bytes: Uint8Array): number {
  let a = 1;
  let b = 0;
  for (let at = 0; at < bytes.length; ) {
    // As many as fit before the sums grow too large.
    for (const end = Math.min(at + 3800, bytes.length); at < end; at++) b += a += bytes[at]!;
    a %= 65_521;
    b %= 65_521;
  }
  return b * 65_536 + a;
}

/** Throws on damaged or foreign text, also when only one character has changed. */
export function decompress(text: string): string {
  const packed = binaryToBytes(text);
  const bytes = unzlibSync(packed);
  if (adler32(bytes) !== new DataView(packed.buffer).getUint32(packed.length - 4)) throw new Error('the text is damaged: its checksum is another');
  return decoder.decode(bytes);
}

/** Is written over again and again: new room for a large save takes longer to get than to fill. */
let room = new Uint8Array(1 << 18);
/** The bytes of these texts, one after the other, until others are asked for. */
function encode(texts: readonly string[]): Uint8Array {
  const most = 3 * texts.reduce((sum, { length }) => sum + length, 0);
  if (most > room.length) room = new Uint8Array(2 * most);
  let end = 0;
  for (const text of texts) end += encoder.encodeInto(text, room.subarray(end)).written;
  return room.subarray(0, end);
}
/** Compressed, in the record's Base64. It may come in pieces, which nobody has to join. */
export const packText = (...texts: readonly string[]): string => bytesToBase64(zlibSync(encode(texts), { level: LEVEL }), '_');
/** The form in which a part of the record is stored, every few seconds. It is read like any other packed text. */
export const packItem = (...texts: readonly string[]): string => platform.storage.wrap?.(encode(texts)).replaceAll('=', '_') ?? packText(...texts);
export const unpackText = (text: string): string => decompress(atob(text.replaceAll('_', '=')));

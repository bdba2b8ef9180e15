import { unzlibSync, zlibSync } from 'fflate';
import { binaryToBytes, bytesToBase64, bytesToBinary } from './Base64';

const encoder = new TextEncoder();
const decoder = new TextDecoder();

/** Saving must not be felt: the quickest level makes records a tenth larger and takes a third of the time. */
const LEVEL = 1;

/** A text that carries the compressed bytes, one character a byte. */
export const compress = (text: string): string => bytesToBinary(zlibSync(encoder.encode(text), { level: LEVEL }));
/** Throws on damaged or foreign text. */
export const decompress = (text: string): string => decoder.decode(unzlibSync(binaryToBytes(text)));

/** The form in which a part of the record is stored: compressed, in the record's Base64. */
export const packText = (text: string): string => bytesToBase64(zlibSync(encoder.encode(text), { level: LEVEL }), '_');
export const unpackText = (text: string): string => decompress(atob(text.replaceAll('_', '=')));

const encoder = new TextEncoder();
const strict = new TextDecoder('utf-8', { fatal: true });

/** Turns bytes into a text with one character for each byte. */
export function bytesToBinary(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length; at += 0x8000) text += Reflect.apply(String.fromCharCode, null, bytes.subarray(at, at + 0x8000));
  return text;
}
export function binaryToBytes(text: string): Uint8Array {
  const bytes = new Uint8Array(text.length);
  for (let i = 0; i < text.length; i++) bytes[i] = text.charCodeAt(i);
  return bytes;
}

const SIGNS = encoder.encode('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/');
const ascii = new TextDecoder('ascii');
/** Encodes bytes as Base64 directly, without making a text of them first, because saves are large. */
export function bytesToBase64(bytes: Uint8Array, padding = '='): string {
  const signs = new Uint8Array(Math.ceil(bytes.length / 3) * 4);
  let to = 0;
  for (let from = 0; from < bytes.length; from += 3) {
    const three = (bytes[from]! << 16) | ((bytes[from + 1] ?? 0) << 8) | (bytes[from + 2] ?? 0);
    for (let shift = 18; shift >= 0; shift -= 6) signs[to++] = SIGNS[(three >> shift) & 63]!;
  }
  const missing = (3 - (bytes.length % 3)) % 3;
  signs.fill(padding.charCodeAt(0), to - missing);
  return ascii.decode(signs);
}

const isBinary = (text: string): boolean => {
  for (let i = 0; i < text.length; i++) if (text.charCodeAt(i) > 0xff) return false;
  return true;
};
function readUtf8(bytes: Uint8Array): string | null {
  try {
    return strict.decode(bytes);
  } catch {
    return null;
  }
}

/**
 * Encodes a text as UTF-8, in one character for each byte. Texts that already contain bytes, such as compressed ones, stay as they are, unless they
 * happen to be valid UTF-8: so every text comes back unchanged.
 */
function toBinary(text: string): string {
  if (isBinary(text) && readUtf8(binaryToBytes(text)) === null) return text;
  return bytesToBinary(encoder.encode(text));
}

/** Standard Base64 for texts. */
export const Base64Origin = {
  nativeBase64: false,
  encode: (text: string): string => btoa(toBinary(text)),
  decode: (text: string): string => {
    const binary = atob(text);
    return readUtf8(binaryToBytes(binary)) ?? binary;
  },
} as const;
const Base64RecordOutput = Base64Origin;

/** Base64 for saves and nicknames, with "_" in place of "=". */
export const Base64 = {
  encode: (text: string): string => Base64RecordOutput.encode(text).replaceAll('=', '_'),
  decode: (text: string): string => Base64RecordOutput.decode(text.replaceAll('_', '=')),
} as const;

/** Decodes a player's name from a ranking board. Returns '' if it can't be read, because it comes from another device. */
export function readName(encoded: unknown): string {
  try {
    return Base64.decode(String(encoded ?? ''));
  } catch {
    return '';
  }
}

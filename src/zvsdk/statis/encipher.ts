/**
 * Encrypts a text with AES-GCM, under a key made from the setting's text. Returns the random start and the data in Base64, as the whole body of a
 * request.
 */
export async function encipher(text: string, secret: string): Promise<string> {
  const { subtle } = crypto;
  const raw = await subtle.digest('SHA-256', new TextEncoder().encode(secret));
  const key = await subtle.importKey('raw', raw, 'AES-GCM', false, ['encrypt']);
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = new Uint8Array(await subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text)));
  return btoa([...iv, ...data].map((byte) => String.fromCharCode(byte)).join(''));
}

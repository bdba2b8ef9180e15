import forge from 'node-forge';

/** Bytes of each block that PKCS#1 v1.5 uses for padding. */
const PADDING = 11;
const SCHEME = 'RSAES-PKCS1-V1_5';

const encoder = new TextEncoder();
const strict = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

/** Encrypts or decrypts texts of any length, block by block, with the public or the private key of a pair. */
export class RsaCipher {
  private readonly publicKey: forge.pki.rsa.PublicKey | null;
  private readonly privateKey: forge.pki.rsa.PrivateKey | null;

  /** Throws if the text isn't a key. */
  constructor(pem: string) {
    const secret = pem.includes('PRIVATE KEY');
    this.privateKey = secret ? forge.pki.privateKeyFromPem(pem) : null;
    this.publicKey = secret ? null : forge.pki.publicKeyFromPem(pem);
  }

  /** Returns the size of a block in bytes. */
  getkeylength(): number {
    return (((this.publicKey ?? this.privateKey)!.n.bitLength() + 7) / 8) | 0;
  }

  /** Returns the encrypted text as Base64, or false if the key can't encrypt it. */
  encryptUnicodeLong(text: string): string | false {
    try {
      const blocks = slices(text, this.getkeylength() - PADDING).map((slice) => this.publicKey!.encrypt(toBinary(encoder.encode(slice)), SCHEME));
      return btoa(blocks.join(''));
    } catch (error) {
      console.warn('a text could not be enciphered', error);
      return false;
    }
  }

  /** Returns the decrypted text, or false if the text is damaged or was encrypted for another key. */
  decryptUnicodeLong(text: string): string | false {
    try {
      const bytes = atob(text);
      const size = this.getkeylength();
      let plain = '';
      for (let at = 0; at < bytes.length; at += size) {
        const block = this.privateKey!.decrypt(bytes.slice(at, at + size), SCHEME);
        plain += strict.decode(Uint8Array.from(block, (sign) => sign.charCodeAt(0)));
      }
      return plain;
    } catch {
      return false;
    }
  }
}

const toBinary = (bytes: Uint8Array): string => String.fromCharCode(...bytes);

/** Cuts a text into pieces whose UTF-8 form fits into one block, and never through a character. */
function slices(text: string, most: number): string[] {
  const found: string[] = [];
  let slice = '';
  let length = 0;
  for (const sign of text) {
    const code = sign.codePointAt(0)!;
    // Each half of a surrogate pair counts as three bytes, as in everything that reads this format.
    const size = code < 0x80 ? 1 : code < 0x800 ? 2 : 3 * sign.length;
    if (length + size > most) {
      found.push(slice);
      slice = '';
      length = 0;
    }
    slice += sign;
    length += size;
  }
  return [...found, slice];
}

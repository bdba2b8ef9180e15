import forge from 'node-forge';

/** PKCS#1 v1.5 takes eleven bytes of each block for its padding. */
const PADDING = 11;
const SCHEME = 'RSAES-PKCS1-V1_5';

const encoder = new TextEncoder();
const strict = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

/** Enciphers texts of any length, block by block, with one key: the public or the private half of a pair. */
export class RsaCipher {
  private readonly publicKey: forge.pki.rsa.PublicKey | null;
  private readonly privateKey: forge.pki.rsa.PrivateKey | null;

  /** Throws when the text is no key. */
  constructor(pem: string) {
    const secret = pem.includes('PRIVATE KEY');
    this.privateKey = secret ? forge.pki.privateKeyFromPem(pem) : null;
    this.publicKey = secret ? null : forge.pki.publicKeyFromPem(pem);
  }

  /** In bytes: the size of a block. */
  getkeylength(): number {
    return (((this.publicKey ?? this.privateKey)!.n.bitLength() + 7) / 8) | 0;
  }

  /** The blocks as Base64, or false when the key can't do it. */
  encryptUnicodeLong(text: string): string | false {
    try {
      const blocks = slices(text, this.getkeylength() - PADDING).map((slice) => this.publicKey!.encrypt(toBinary(encoder.encode(slice)), SCHEME));
      return btoa(blocks.join(''));
    } catch (error) {
      console.warn('a text could not be enciphered', error);
      return false;
    }
  }

  /** The text, or false when it is foreign, cut short, or meant for another key. */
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

/** Pieces whose UTF-8 form fits into one block. A sign is never cut apart. */
function slices(text: string, most: number): string[] {
  const found: string[] = [];
  let slice = '';
  let length = 0;
  for (const sign of text) {
    const code = sign.codePointAt(0)!;
    // Each half of a pair is counted as three bytes, as readers of this format count it.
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

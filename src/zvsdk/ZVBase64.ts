/** Base64 over the UTF-8 bytes of a text. An alphabet has 64 characters, and the filler. */
export const ZVBase64: { _defaultKeyStr: string; encode(text: string, alphabet?: string): string; decode(text: string, alphabet?: string): string } =
  {
    _defaultKeyStr: 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/=',

    encode(text: string, alphabet = ZVBase64._defaultKeyStr): string {
      const bytes = new TextEncoder().encode(text);
      let out = '';
      for (let i = 0; i < bytes.length; i += 3) {
        const left = bytes.length - i;
        const bits = (bytes[i]! << 16) | ((bytes[i + 1] ?? 0) << 8) | (bytes[i + 2] ?? 0);
        // The one byte 65 ("A") has left = 1: places 0 and 1 both give 16, "Q", and places 2 and 3
        // take the filler at index 64, so the result is "QQ==".
        for (const [place, shift] of [18, 12, 6, 0].entries()) out += alphabet[place > left ? 64 : (bits >> shift) & 63];
      }
      return out;
    },

    /** Characters outside the alphabet are skipped. */
    decode(text: string, alphabet = ZVBase64._defaultKeyStr): string {
      const bytes: number[] = [];
      let bits = 0;
      let held = 0;
      for (const sign of text) {
        const value = alphabet.indexOf(sign);
        if (value < 0 || value > 63) continue;
        // At most 12 bits are pending here, so the mask drops just bits that were already pushed
        // and keeps the number small in long texts.
        bits = ((bits << 6) | value) & 0xffff;
        held += 6;
        // Bits left at the end are dropped: "QQ==" brings 12 bits, which give the byte 65 and four
        // unused ones.
        if (held < 8) continue;
        held -= 8;
        bytes.push((bits >> held) & 255);
      }
      return new TextDecoder().decode(new Uint8Array(bytes));
    },
  };

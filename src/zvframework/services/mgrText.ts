/*
 * Looks up texts in a shared table by key and fills values into them.
 */
import { Manager } from '../Manager';
import { zv } from '../zv';

/** Texts by key. A key without a text shows itself. */
export class mgrText extends Manager {
  static textMapping: Record<string, string> = {};

  static override onLoad(): void {
    super.onLoad();
    mgrText.textMapping = {};
  }
  static get(key: string): string {
    return mgrText.textMapping[key] ?? key;
  }
  static format(key: string, ...values: (string | number)[]): string {
    const text = mgrText.textMapping[key];
    // A missing key comes back between percent signs and its values are dropped: `shop` gives
    // `%shop%`. An empty text counts as present.
    return text === undefined ? `%${key}%` : zv.format(text, ...values);
  }
}

declare module '../game' {
  interface Game {
    mgrText: typeof mgrText;
  }
}

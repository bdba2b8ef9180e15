import { C } from '#art/gen/tokens';
import type { Face } from '@/engine/text/font';

/** Returns a colour `#rrggbb` as the number that the engine takes. */
export const hex = (color: string): number => Number.parseInt(color.slice(1), 16);

/** The colours of the game, for nodes. */
export const color = Object.fromEntries(Object.entries(C).map(([name, value]) => [name, hex(value)])) as { readonly [K in keyof typeof C]: number };

export interface TextStyle {
  face: Face;
  weight: number;
  size: number;
  line: number;
  color: number;
}

/** The styles of text in the game. */
export const textStyles = {
  /** Full-screen titles. */
  heading: { face: 'title', weight: 400, size: 28, line: 32, color: color.white },
  /** Name of the thing or person that a card is about. */
  name: { face: 'title', weight: 400, size: 24, line: 30, color: color.ink },
  /** Titles of rows and lists. */
  title: { face: 'text', weight: 700, size: 18, line: 24, color: color.ink },
  story: { face: 'text', weight: 600, size: 22, line: 36, color: color.ink },
  body: { face: 'text', weight: 500, size: 18, line: 28, color: color.ink },
  label: { face: 'text', weight: 600, size: 16, line: 22, color: color.ink },
  note: { face: 'text', weight: 600, size: 15, line: 20, color: color.ink2 },
  /** Numbers and prices. */
  number: { face: 'text', weight: 800, size: 17, line: 22, color: color.ink },
  bigNumber: { face: 'text', weight: 800, size: 26, line: 32, color: color.ink },
} as const satisfies Record<string, TextStyle>;
/** The typeface of buttons and tabs. `numeric`: another one, in which digits are easy to tell apart. */
export const letters = (numeric = false): Pick<TextStyle, 'face' | 'weight'> =>
  numeric ? { face: 'text', weight: 800 } : { face: 'title', weight: 400 };
export type TextKind = keyof typeof textStyles;

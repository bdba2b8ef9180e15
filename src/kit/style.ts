import { C } from '#art/gen/tokens';
import type { Face } from '@/engine/text/font';

/** `#rrggbb` as the engine takes it. */
export const hex = (color: string): number => Number.parseInt(color.slice(1), 16);

/** The colours of the look, for nodes. */
export const color = Object.fromEntries(Object.entries(C).map(([name, value]) => [name, hex(value)])) as { readonly [K in keyof typeof C]: number };

export interface TextStyle {
  face: Face;
  weight: number;
  size: number;
  line: number;
  color: number;
}

/** The sizes of type that the look knows. */
export const textStyles = {
  /** Full-screen titles. */
  heading: { face: 'title', weight: 400, size: 28, line: 32, color: color.white },
  /** Name of the thing or person a card is about. */
  name: { face: 'title', weight: 400, size: 24, line: 30, color: color.ink },
  /** Titles of rows and lists. */
  title: { face: 'text', weight: 700, size: 18, line: 24, color: color.ink },
  story: { face: 'text', weight: 600, size: 22, line: 36, color: color.ink },
  body: { face: 'text', weight: 500, size: 18, line: 28, color: color.ink },
  label: { face: 'text', weight: 600, size: 16, line: 22, color: color.ink },
  note: { face: 'text', weight: 600, size: 15, line: 20, color: color.ink2 },
  /** Readings and prices. */
  number: { face: 'text', weight: 800, size: 17, line: 22, color: color.ink },
  bigNumber: { face: 'text', weight: 800, size: 26, line: 32, color: color.ink },
} as const satisfies Record<string, TextStyle>;
/** The face of buttons and tabs; figures that must be told apart have another one. */
export const letters = (numeric = false): Pick<TextStyle, 'face' | 'weight'> =>
  numeric ? { face: 'text', weight: 800 } : { face: 'title', weight: 400 };
export type TextKind = keyof typeof textStyles;

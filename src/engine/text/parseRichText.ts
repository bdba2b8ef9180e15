import type { Outline } from '../label';

/** A stretch of text in one style, or a picture between the letters. Null: as in the rest of the text. */
export interface RichPiece {
  text: string;
  color: number | null;
  size: number | null;
  bold: boolean;
  outline: Outline | null;
  /** Path of the picture that stands here; null for text. */
  picture: string | null;
}

/** Character that stands for a picture in a text. */
export const PICTURE = '\ufffc';

const entities: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&amp;': '&' };

/** Returns a text that is shown just as a player wrote it, even if it looks like a tag. */
export const escapeRichText = (text: string): string => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const attribute = (tag: string, name: string): string => new RegExp(`(?:^|\\s)${name}\\s*=\\s*["']?([^\\s"']+)`, 'i').exec(tag)?.[1] ?? '';
/** Reads a colour, and ignores surplus digits. Undefined if it can't be read: the colour before it then stays. */
const colorOf = (text: string): number | undefined => {
  const digits = /^#([0-9a-f]{6})/i.exec(text)?.[1];
  return digits === undefined ? undefined : Number.parseInt(digits, 16);
};

/**
 * Reads `<color=#rrggbb>…</color>` or `…</c>`, `<b>`, `<size=20>`, `<outline color=#000000 width=2>`, `<img src=path>` and
 * `<br>`, with blanks wherever an author may have put them. Anything else is text.
 */
export function parseRichText(source: string): RichPiece[] {
  const pieces: RichPiece[] = [];
  const colors: (number | null)[] = [null];
  const sizes: (number | null)[] = [null];
  const bolds = [false];
  const outlines: (Outline | null)[] = [null];
  const close = (stack: unknown[]) => {
    if (stack.length > 1) stack.pop();
  };
  const add = (text: string, picture: string | null = null) => {
    if (!text) return;
    pieces.push({ text, picture, color: colors.at(-1)!, size: sizes.at(-1)!, bold: bolds.at(-1)!, outline: outlines.at(-1)! });
  };
  const write = (text: string) => add(text.replace(/&(?:lt|gt|amp);/g, (entity) => entities[entity]!));

  const open: Record<string, (tag: string) => void> = {
    color: (tag) => colors.push(colorOf(attribute(tag, 'color')) ?? colors.at(-1)!),
    size: (tag) => sizes.push(Number.parseFloat(attribute(tag, 'size')) || sizes.at(-1)!),
    b: () => bolds.push(true),
    outline: (tag) => outlines.push({ color: colorOf(attribute(tag, 'color')) ?? 0, width: Number.parseFloat(attribute(tag, 'width')) || 1 }),
    img: (tag) => add(PICTURE, attribute(tag, 'src').replace(/\/$/, '')),
    br: () => add('\n'),
  };
  const ends: Record<string, unknown[]> = { color: colors, c: colors, size: sizes, b: bolds, outline: outlines };

  let read = 0;
  for (const match of source.matchAll(/<(\s*\/\s*)?([a-z]+)[^<>]*>/gi)) {
    const [whole, slash, name = ''] = match;
    const tag = name.toLowerCase();
    if (!Object.hasOwn(slash ? ends : open, tag)) continue;
    write(source.slice(read, match.index));
    read = match.index + whole.length;
    if (slash) close(ends[tag]!);
    else open[tag]!(whole.slice(1, -1));
  }
  write(source.slice(read));
  return pieces;
}

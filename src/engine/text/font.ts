import { advances } from './advances';

/** `title`: the round face of plates and buttons, for short texts. `text`: everything that is read, and every number that matters. */
export type Face = 'title' | 'text';
export interface Font {
  face: Face;
  size: number;
  weight: number;
}

/** The cut that is there for a weight: the next heavier one, or the heaviest. */
function cutOf(font: Font): Record<string, number> {
  const cuts = advances[font.face]!;
  const weights = Object.keys(cuts).map(Number);
  return cuts[weights.find((weight) => weight >= font.weight) ?? weights.at(-1)!]!;
}

export const widthOf = (text: string, font: Font): number => {
  const widths = cutOf(font);
  let ems = 0;
  for (const sign of text) ems += widths[sign] ?? 1;
  return ems * font.size;
};

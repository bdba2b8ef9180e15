import { advances } from './advances';

/** `title`: the round face of plates and buttons, for short texts. `text`: everything that is read, and every number that matters. */
export type Face = 'title' | 'text';
export interface Font {
  face: Face;
  size: number;
  weight: number;
}

/** Returns a function for the width of a character. A weight that doesn't exist is drawn in the next heavier one, or in the heaviest. */
function measure({ face, size, weight }: Font): (sign: string) => number {
  const { chinese, cuts } = advances[face]!;
  const weights = Object.keys(cuts).map(Number);
  const widths = cuts[weights.find((one) => one >= weight) ?? weights.at(-1)!]!;
  return (sign) => (widths[sign] ?? chinese) * size;
}

/** Widths of characters in design units. Browsers may set some pairs of letters and marks a little closer, but never wider. */
export const widthsOf = (signs: readonly string[], font: Font): number[] => signs.map(measure(font));
export const widthOf = (text: string, font: Font): number => widthsOf([...text], font).reduce((sum, width) => sum + width, 0);

import { g } from './gen/svg';

/** Left, top, right, bottom, in design units. */
export type Sides = [number, number, number, number];

/** Something drawn once by the asset build: an SVG of `width` × `height`, its origin at the upper left corner. */
export interface Drawing {
  width: number;
  height: number;
  svg: string;
  /** Borders that keep their shape when the picture is stretched. */
  slice?: Sides;
  /** The picture looks like this other one of its folder, but in a room: left, top, width, height. Only that is drawn. */
  variant?: { of: string; room: readonly [number, number, number, number] };
  /** Room for shadows outside `width` × `height`; the drawing simply goes beyond its edges there. */
  bleed?: Sides;
}

export const drawn = (width: number, height: number, svg: string, bleed?: Sides): Drawing => ({ width, height, svg, ...(bleed && { bleed }) });
/** The same with its origin in the middle. */
export const centred = (width: number, height: number, svg: string, bleed?: Sides): Drawing =>
  drawn(width, height, g(width / 2, height / 2, svg), bleed);

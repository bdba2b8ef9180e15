import { g } from './gen/svg';

/** Distances from the left, upper, right and lower edge, in design units. */
export type Sides = [number, number, number, number];

/** A drawing that the asset build makes once: an SVG of `width` × `height`, its origin at the upper left corner. */
export interface Drawing {
  width: number;
  height: number;
  svg: string;
  /** Borders that keep their shape when the game stretches the picture. */
  slice?: Sides;
  /**
   * For a picture that differs from another one only in a part. `of`: that other picture, in the same folder. `room`: left, top, width and height of
   * the part; only this part is drawn.
   */
  variant?: { of: string; room: readonly [number, number, number, number] };
  /** Space for shadows outside `width` × `height`. The drawing may go beyond its edges by that much. */
  bleed?: Sides;
}

export const drawn = (width: number, height: number, svg: string, bleed?: Sides): Drawing => ({ width, height, svg, ...(bleed && { bleed }) });
/** Returns a drawing whose origin is the middle of the picture. */
export const centred = (width: number, height: number, svg: string, bleed?: Sides): Drawing =>
  drawn(width, height, g(width / 2, height / 2, svg), bleed);

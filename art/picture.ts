import { g } from './gen/svg';

/** Left, top, right, bottom, in design units. */
export type Sides = [number, number, number, number];

/** A drawing that the asset build makes once: an SVG of `width` × `height`, its origin at the upper left corner. */
export interface Drawing {
  width: number;
  height: number;
  svg: string;
  /** Borders that keep their shape when the picture is stretched. */
  slice?: Sides;
  /** For a picture that differs from `of`, another one of its folder, only inside `room`: left, top, width, height. Only that part is drawn. */
  variant?: { of: string; room: readonly [number, number, number, number] };
  /** Space for shadows outside `width` × `height`. The drawing simply goes beyond its edges there. */
  bleed?: Sides;
}

export const drawn = (width: number, height: number, svg: string, bleed?: Sides): Drawing => ({ width, height, svg, ...(bleed && { bleed }) });
/** Returns a drawing whose origin is in the middle. */
export const centred = (width: number, height: number, svg: string, bleed?: Sides): Drawing =>
  drawn(width, height, g(width / 2, height / 2, svg), bleed);

import type { Face } from './font';

/** A piece of a typeface with a few signs: `fonts/cuts` lists them, `fonts/data` holds them one after the other. */
export interface FontCut {
  face: Face;
  signs: string;
  at: number;
  size: number;
}

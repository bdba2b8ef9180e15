import type { Face } from './font';

/** A piece of a typeface with a few signs: `fonts/cuts` lists them. */
export interface FontCut {
  face: Face;
  signs: string;
  /** The asset in which it lies beside others. `fonts/first` has what is written everywhere. */
  file: string;
  at: number;
  size: number;
}

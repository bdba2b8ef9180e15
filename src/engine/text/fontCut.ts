import type { Face } from './font';

/** A piece of a typeface with some of its characters. `fonts/cuts` lists all pieces. */
export interface FontCut {
  face: Face;
  signs: string;
  /** The asset that contains this piece and others. `fonts/first` has the characters that are needed everywhere. */
  file: string;
  at: number;
  size: number;
}

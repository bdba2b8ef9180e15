/** What the asset build writes into `assets.json` and the asset loader reads. Paths are those by which the game asks: `2d/ui/_common/money`. */
export interface AssetManifest {
  /** Everything but pictures: its kind and its file below the asset folder. */
  files: Record<string, { kind: FileKind; url: string; sound?: { seconds: number; loops: boolean } }>;
  sheets: Record<string, { url: string; width: number; height: number /** Pixels for one design unit. */; scale: number }>;
  pictures: Record<string, PictureEntry>;
}

export type FileKind = 'json' | 'text' | 'binary' | 'audio' | 'skeleton' | 'clip' | 'particle';

/** A picture inside a sheet. All numbers but `at` are design units; y grows downward here, as in the sheet. */
export interface PictureEntry {
  sheet: string;
  /** Place in the sheet, in pixels: x, y, width, height. */
  at: [number, number, number, number];
  /** Size before the empty border was cut off: what rules and layouts see. */
  size: [number, number];
  /** Upper left corner of the drawn part inside `size`; missing when nothing was cut off. */
  offset?: [number, number];
  /** Left, top, right and bottom border of a nine-slice. */
  slice?: [number, number, number, number];
  /** How far the drawing reaches beyond `size` on the left, top, right and bottom: shadows take no room. */
  bleed?: [number, number, number, number];
}

import { type Columns, fromColumns, toColumns } from './columns';

/** Name of a small file whose text changes whenever any asset changes. */
export const VERSION = 'version.txt';

/** All assets, by the paths with which the game names them, such as `2d/ui/_common/money`. */
export interface AssetManifest {
  /** All files but pictures: their kind, and their address below the asset folder. */
  files: Record<string, { kind: FileKind; url: string; sound?: { seconds: number; loops: boolean } }>;
  sheets: Record<string, { url: string; width: number; height: number /** Pixels for one design unit. */; scale: number; variants?: Variant[] }>;
  pictures: Record<string, PictureEntry>;
  /** Version of the build, the same as in the file `VERSION`. */
  version?: string;
}

type Room = [x: number, y: number, width: number, height: number];
/** A picture that is put together when its sheet is loaded: a copy of another picture, with the part that differs drawn over it. All in pixels. */
interface Variant {
  /** Place of the finished picture in its sheet. */
  at: readonly [x: number, y: number];
  of: Readonly<Room>;
  part: Readonly<Room>;
  /** Place of `part` in the finished picture. */
  offset: readonly [x: number, y: number];
}

/** `packed` is a text, compressed with zlib. */
export type FileKind = 'json' | 'packed' | 'binary' | 'audio' | 'skeleton' | 'clip' | 'particle';

/** A picture inside a sheet. All numbers but `at` are design units; y grows downward here, as in the sheet. */
export interface PictureEntry {
  sheet: string;
  /** Place in the sheet, in pixels: x, y, width, height. */
  at: [number, number, number, number];
  /** Size before the empty border was cut off. The rules of the game and layouts use this size. */
  size: [number, number];
  /** Upper left corner of the drawn part inside `size`; missing when nothing was cut off. */
  offset?: [number, number];
  /** Left, top, right and bottom border of a nine-slice. */
  slice?: [number, number, number, number];
  /** How far the drawing reaches beyond `size` on the left, top, right and bottom: shadows take no room in layouts. */
  bleed?: [number, number, number, number];
  /**
   * Set in the file if `at` holds only the part in which this picture differs from `of`, a picture in the same folder. `x`, `y`: place of that part
   * in the picture.
   */
  variant?: [of: string, x: number, y: number];
}

/** The content of `assets.json`. The whole game waits for this file, so nothing is stored in it twice. */
export interface PackedManifest {
  files: Columns;
  sheets: Columns;
  pictures: Columns;
  version?: string;
}

type File = AssetManifest['files'][string];
type Sheet = AssetManifest['sheets'][string];
interface PackedPicture extends Omit<PictureEntry, 'at' | 'size'> {
  /** Number of characters at the start of the path that are the same as in the picture before. `path` is the rest. */
  like: number;
  path: string;
  left: number;
  top: number;
  across: number;
  down: number;
  width: number;
  height: number;
}

const alike = (a: string, b: string): number => {
  let count = 0;
  while (count < a.length && a[count] === b[count]) count++;
  return count;
};

export function packManifest({ files, sheets, pictures, version }: AssetManifest): PackedManifest {
  let last = '';
  const packPicture = ([path, { at, size, ...rest }]: [string, PictureEntry]): PackedPicture => {
    const like = alike(last, path);
    last = path;
    const [left, top, across, down] = at;
    return { like, path: path.slice(like), left, top, across, down, width: size[0], height: size[1], ...rest };
  };
  return {
    files: toColumns(Object.entries(files).map(([path, file]) => ({ path, ...file }))),
    sheets: toColumns(Object.entries(sheets).map(([path, sheet]) => ({ path, ...sheet }))),
    pictures: toColumns(Object.entries(pictures).map(packPicture)),
    ...(version && { version }),
  };
}

/** `GAP`: pixels between two pictures. `COLUMNS`: variants side by side. */
const [GAP, COLUMNS] = [2, 2] as const;

/** Gives a variant its place, below all pictures that the file of its sheet contains. */
function placeVariant({ sheets, pictures }: AssetManifest, path: string, [name, x, y]: [string, number, number]): void {
  const entry = pictures[path]!;
  const whole = pictures[path.slice(0, path.lastIndexOf('/') + 1) + name]!;
  const sheet = sheets[entry.sheet]!;
  sheet.variants ??= [];
  const [, , width, height] = whole.at;
  const column = sheet.variants.length % COLUMNS;
  if (column === 0) sheet.height += height + GAP;
  const at: [number, number] = [column * (width + GAP), sheet.height - height];
  sheet.width = Math.max(sheet.width, at[0] + width);
  sheet.variants.push({ at, of: whole.at, part: entry.at, offset: [x, y] });
  entry.at = [...at, width, height];
  if (whole.offset) entry.offset = whole.offset;
}

export function unpackManifest({ files, sheets, pictures, version }: PackedManifest): AssetManifest {
  const manifest: AssetManifest = { files: {}, sheets: {}, pictures: {}, ...(version && { version }) };
  for (const { path, ...file } of fromColumns<File & { path: string }>(files)) manifest.files[path] = file;
  for (const { path, ...sheet } of fromColumns<Sheet & { path: string }>(sheets)) manifest.sheets[path] = sheet;
  let last = '';
  // Takes each field by its name, because with thousands of pictures this is several times as quick as a rest parameter.
  const variants: [path: string, variant: [string, number, number]][] = [];
  for (const { like, path, left, top, across, down, width, height, sheet, offset, slice, bleed, variant } of fromColumns<PackedPicture>(pictures)) {
    last = last.slice(0, like) + path;
    const entry: PictureEntry = { sheet, at: [left, top, across, down], size: [width, height] };
    if (offset) entry.offset = offset;
    if (slice) entry.slice = slice;
    if (bleed) entry.bleed = bleed;
    if (variant) variants.push([last, variant]);
    manifest.pictures[last] = entry;
  }
  for (const [path, variant] of variants) placeVariant(manifest, path, variant);
  return manifest;
}

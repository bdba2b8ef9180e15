/** [left, bottom, right, top] in map units, y up. */
export type Box = readonly [left: number, bottom: number, right: number, top: number];

/** Map units by which a picture of the ground reaches over its edges, so that no thin line shows between two pictures. */
export const OVERLAP = 1;

/** The canvas for the ground. x in a drawing is x on the map; y is the map's y with the other sign, because y grows downward in SVG. */
export interface GroundCanvas {
  /** Whether fine details such as grass are drawn. They aren't on small maps, where they can't be seen. */
  readonly fine: boolean;
  /** `box`: a rectangle that holds the whole drawing. */
  add(box: Box, svg: string): void;
}

/** Collects the drawings of the whole map, and cuts the map into square pictures. Each picture gets only the drawings that touch it. */
export class TileCanvas implements GroundCanvas {
  readonly fine: boolean;
  /** "<column>_<row>" → drawings, the lowest first. */
  private readonly tiles = new Map<string, string[]>();

  /** `size`: side of a picture in map units. `pixels`: side in pixels; smaller than `size` for a map on which the ground is seen from far above. */
  constructor(
    readonly size: number,
    grounds: readonly Box[],
    private readonly pixels = size,
  ) {
    this.fine = pixels === size;
    for (const ground of grounds) for (const key of this.keys(ground, 0)) this.tiles.set(key, []);
  }

  private *keys([left, bottom, right, top]: Box, more: number): Generator<string> {
    const at = (value: number) => Math.floor(value / this.size);
    for (let column = at(left - more); column < (right + more) / this.size; column++)
      for (let row = at(bottom - more); row < (top + more) / this.size; row++) yield `${column}_${row}`;
  }

  add(box: Box, svg: string): void {
    for (const key of this.keys(box, 2 * OVERLAP)) this.tiles.get(key)?.push(svg);
  }

  /** Returns each picture as an SVG of `size` map units plus `OVERLAP` on all sides. */
  *pictures(): Generator<{ key: string; svg: string }> {
    const side = this.size + 2 * OVERLAP;
    const shown = Math.round((side * this.pixels) / this.size);
    for (const [key, drawings] of this.tiles) {
      const [column = 0, row = 0] = key.split('_').map(Number);
      const view = [column * this.size - OVERLAP, -(row + 1) * this.size - OVERLAP, side, side];
      yield {
        key,
        svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view.join(' ')}" width="${shown}" height="${shown}">${drawings.join('')}</svg>`,
      };
    }
  }
}

/** Returns a random number from 0 to 1 that is always the same for the same place, so that drawings match across pictures. */
export function noise(x: number, y: number, salt = 0): number {
  let h = Math.imul(Math.round(x) ^ 0x9e3779b9, 0x85ebca6b) ^ Math.imul(Math.round(y) + salt * 7919, 0xc2b2ae35);
  h = Math.imul(h ^ (h >>> 15), 0x2c1b3c6d);
  h = Math.imul(h ^ (h >>> 13), 0x297a2d39);
  return ((h ^ (h >>> 16)) >>> 0) / 4294967296;
}

/** Calls `visit` for the cells of a grid that lie in a box. The grid begins at the box's upper left corner. */
export function forCells(
  [left, bottom, right, top]: Box,
  width: number,
  height: number,
  visit: (x: number, y: number, w: number, h: number) => void,
): void {
  for (let y = top; y > bottom; y -= height)
    for (let x = left; x < right; x += width) visit(x, y, Math.min(width, right - x), Math.min(height, y - bottom));
}

import type { Point } from '@/engine/geometry';

export enum SEGridType {
  normal = 0,
  obstacle = 1,
  object = 2,
}

/** A cell of the grid in which `SEAStar` searches. */
export class SEGrid {
  static curUUID = 0;
  static getUUID(): number {
    return ++SEGrid.curUUID;
  }

  readonly UUID = SEGrid.getUUID();
  pos: Point = { x: 0, y: 0 };
  type = SEGridType.normal;

  G = 0;
  H = 0;
  parent: SEGrid | null = null;
  get F(): number {
    return this.G + this.H;
  }
}

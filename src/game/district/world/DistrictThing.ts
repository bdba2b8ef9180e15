import type { Node } from '@/engine/node';
import { Placeable } from '@/world/building/Placeable';
import { type Cells, MAP_BUILD_GRID_W, type MapBuildType } from '../rows';
import type { MapBuildArea } from './MapBuildArea';

/** The common base of shops and ornaments in the new district. */
export abstract class DistrictThing extends Placeable {
  declare area: MapBuildArea | null;
  protected override readonly operateView = 'vMapBuildOperate';
  abstract override getType(): MapBuildType;

  constructor(
    name: string,
    parent: Node,
    override buildId: number,
  ) {
    super(name, 0, parent);
  }
  /** Number of the ground on which the piece stands; 0 for none. */
  get areaId(): number {
    return this.area?.areaId ?? 0;
  }
  /** Sets the size of the piece: cells on the ground, and height of the picture in map units. */
  protected measure([columns, rows]: Cells, height: number): void {
    this.colLen = columns;
    this.rowLen = rows;
    this.setContentSize(columns * MAP_BUILD_GRID_W, height);
  }
}

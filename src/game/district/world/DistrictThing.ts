import type { Node } from '@/engine/node';
import { Placeable } from '@/world/building/Placeable';
import { type Cells, MAP_BUILD_GRID_W, type MapBuildType } from '../rows';
import type { MapBuildArea } from './MapBuildArea';

/** What shops and ornaments of the new district have in common. */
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
  /** Number of its ground; 0 as long as it has none. */
  get areaId(): number {
    return this.area?.areaId ?? 0;
  }
  /** The cells that it takes, and how high it is drawn. */
  protected measure([columns, rows]: Cells, height: number): void {
    this.colLen = columns;
    this.rowLen = rows;
    this.setContentSize(columns * MAP_BUILD_GRID_W, height);
  }
}

import type { Node } from '@/engine/node';
import { MapData } from '@/world/MapData';
import { Actor } from './Actor';
import { placeOnMap } from './place';
import { type ActorClass, ActorRegistry } from './registry';

/**
 * A house or thing on the map. A feature registers a class of its own with `BuildingBase.registerNpcLogicEntity('BuildingFarm', BuildingFarm)` in a
 * file of its `world/` folder; others just stand there and show their title.
 */
export class BuildingBase extends Actor {
  static readonly allLogisEntitys = new ActorRegistry();

  static registerNpcLogicEntity(name: string, type: ActorClass): void {
    BuildingBase.allLogisEntitys.register(name, type);
  }
  static getNpcLogicEntity(name: string, id: number, parent: Node): Actor {
    return BuildingBase.allLogisEntitys.make(name, id, parent) ?? new BuildingBase(name, id, parent).begin();
  }

  override loadBaseData(): void {
    placeOnMap(this, MapData.buildingDatas[MapData.mapId]);
  }
  override updateInSight(): void {
    this.showGenerallInteractiveTitle();
  }
}

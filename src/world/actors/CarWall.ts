import { MapData } from '@/world/MapData';
import { Actor } from './Actor';
import { ACTOR_RES_TYPE } from './ActorResNode';
import { placeOnMap } from './place';

/** The edge of a road: only cars bump into it. */
export class CarWall extends Actor {
  override loadBaseData(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    placeOnMap(this, MapData.carWallDatas[MapData.mapId]);
  }
}

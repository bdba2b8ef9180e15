import { MapData } from '@/world/MapData';
import { Actor } from './Actor';
import { placeOnMap } from './place';

/** Scenery: trees, lamps, fences. It stands there, and costs nothing. */
export class Decorate extends Actor {
  override loadBaseData(): void {
    placeOnMap(this, MapData.decorateDatas[MapData.mapId]);
  }
  /** There are thousands: whoever walks through the whole town would carry them all along. */
  override leaveBehind(): void {
    this.dropResNode();
  }
}

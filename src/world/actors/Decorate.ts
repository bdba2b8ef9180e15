import type { Node } from '@/engine/node';
import { MapData } from '@/world/MapData';
import { Actor } from './Actor';
import { placeOnMap } from './place';

/** Scenery, such as trees, lamps and fences. It does nothing, and costs no time. */
export class Decorate extends Actor {
  /** For each name of scenery: a function with which a feature adds something to the picture, called each time that a picture is made. */
  static readonly hung = new Map<string, (picture: Node) => void>();

  override loadBaseData(): void {
    placeOnMap(this, MapData.decorateDatas[MapData.mapId]);
  }
  override loadRes(): void {
    super.loadRes();
    const hang = Decorate.hung.get(this.name);
    if (hang) this.resNode?.registerInstallEndCallback(() => hang(this.resNode!), 1);
  }
  /** Drops the picture: there are thousands, and a walk through the whole town would keep them all. */
  override leaveBehind(): void {
    this.dropResNode();
  }
}

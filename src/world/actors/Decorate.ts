import type { Node } from '@/engine/node';
import { MapData } from '@/world/MapData';
import { Actor } from './Actor';
import { placeOnMap } from './place';

/** Scenery: trees, lamps, fences. It stands there, and costs nothing. */
export class Decorate extends Actor {
  /** What features hang on scenery, by its name. They are asked whenever its picture is made. */
  static readonly hung = new Map<string, (picture: Node) => void>();

  override loadBaseData(): void {
    placeOnMap(this, MapData.decorateDatas[MapData.mapId]);
  }
  override loadRes(): void {
    super.loadRes();
    const hang = Decorate.hung.get(this.name);
    if (hang) this.resNode?.registerInstallEndCallback(() => hang(this.resNode!), 1);
  }
  /** Lets go of its picture: there are thousands, and a walk through the whole town would carry them all along. */
  override leaveBehind(): void {
    this.dropResNode();
  }
}

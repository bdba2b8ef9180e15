import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { formatTime } from '@/zvframework/tools/texts';
import type prefab from './vHudFloodClock.prefab';

/** The countdown over the town, from the player's yes until the flood. */
export class vHudFloodClock extends hudPart<typeof prefab>() {
  protected override refresh(): void {
    this.labelRest.string = formatTime(Math.ceil(game.mgrCataclysm2.getCountDownEnterTime()), '%M:%S');
  }
}

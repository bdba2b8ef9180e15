import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import type prefab from './vHudFloodClock.prefab';

const MINUTE = 60;

/** Over the whole town, from the player's yes to the water. */
export class vHudFloodClock extends hudPart<typeof prefab>() {
  protected override refresh(): void {
    const left = Math.ceil(game.mgrCataclysm2.getCountDownEnterTime());
    this.labelRest.string = `${String(Math.floor(left / MINUTE)).padStart(2, '0')}:${String(left % MINUTE).padStart(2, '0')}`;
  }
}

import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { formatTime } from '@/zvframework/tools/texts';
import type prefab from './vHudDinner.prefab';

/** Counts down to the long table, over the town. */
export class vHudDinner extends hudPart<typeof prefab>() {
  protected override readonly every = 0.5;

  protected override refresh(): void {
    this.labelDinner.string = formatTime(game.mgrAnniversary2023.timeToDinner() / 1000, '%H:%M:%S');
  }
}

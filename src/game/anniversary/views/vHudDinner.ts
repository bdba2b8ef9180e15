import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { formatTime } from '@/zvframework/tools/texts';
import type prefab from './vHudDinner.prefab';

/** Shows over the town how long it is until the dinner. */
export class vHudDinner extends hudPart<typeof prefab>() {
  protected override readonly every = 0.5;

  protected override refresh(): void {
    this.labelDinner.string = formatTime(game.mgrAnniversary2023.timeToDinner() / 1000, '%H:%M:%S');
  }
}

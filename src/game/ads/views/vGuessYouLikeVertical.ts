/*
 * Shows a column of other games where the channel permits it. It sets up the cells, asks for the
 * games and reveals the strip when they come.
 */
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { askForGames, type JumpEntry } from '../jumpList';
import type { vGuessYouLikeItem } from './vGuessYouLikeItem';
import type prefab from './vGuessYouLikeVertical.prefab';

/** A column of other games. Removes itself on channels that don't want it. */
export class vGuessYouLikeVertical extends view<typeof prefab>() {
  override onResourceLoaded(): void {
    if (!game.mgrChannel.canGameInterPush3()) {
      this.destroy();
      // Without this return the destroyed view would go on to set up its list and ask for games.
      return;
    }
    this.setPosition(0, 200);
    this.nodeList.setCells('vGuessYouLikeItem', (cell: vGuessYouLikeItem, entry: JumpEntry) => cell.fillData(entry));
    askForGames(this, (games) => {
      this.nodeStrip.active = true;
      this.nodeList.setDatas(games);
    });
  }
}

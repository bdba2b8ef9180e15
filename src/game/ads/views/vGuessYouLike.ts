/*
 * Shows a row of other games near the lower edge. The cells are set up first, then the games are
 * requested; the strip becomes visible when they come.
 */
import { engine } from '@/engine/engine';
import { view } from '@/zvframework/view/view';
import { askForGames, type JumpEntry } from '../jumpList';
import type prefab from './vGuessYouLike.prefab';
import type { vGuessYouLikeItem } from './vGuessYouLikeItem';

const ABOVE_EDGE = 200;

/** A row of other games, hidden if the host names none. */
export class vGuessYouLike extends view<typeof prefab, { x?: number; y?: number }>() {
  override onResourceLoaded(): void {
    // Measures up from the lower edge: at an engine height of 720 and no offset, y is -360 + 200 =
    // -160.
    this.setPosition(this.context.x ?? 0, -engine.height / 2 + ABOVE_EDGE + (this.context.y ?? 0));
    this.nodeList.setCells('vGuessYouLikeItem', (cell: vGuessYouLikeItem, entry: JumpEntry) => cell.fillData(entry));
    askForGames(this, (games) => {
      this.nodeStrip.active = true;
      this.nodeList.setDatas(games);
    });
  }
}

/*
 * Shows one board with its likes, its number of plays and a mark if the player has won it.
 * `fillData` can run again with another entry, and the touch handler, registered once on loading,
 * passes on whichever entry was filled in last.
 */
import { game } from '@/zvframework/game';
import { convertCoinString } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { analyAndGetMapInfo, type BoardEntry } from '../boardEntry';
import { previewIn } from './member';
import type prefab from './vChineseChessSelfMadeRankItem.prefab';

/** Another player's board in the list. */
export class vChineseChessSelfMadeRankItem extends view<typeof prefab, { fOnClick(entry: BoardEntry): void }>() {
  private entry: BoardEntry | null = null;

  override onResourceLoaded(): void {
    // Reads `entry` at the moment of the touch; before the first `fillData` it is null and a touch
    // does nothing.
    registerTouchHandler(this.nodeResource, () => this.entry && this.context.fOnClick(this.entry));
  }
  @requireResourceLoaded
  fillData(entry: BoardEntry): void {
    this.entry = entry;
    const { likeAmount, challengeCount, map } = analyAndGetMapInfo(entry);
    // Set for won and unwon boards alike, so a reused cell doesn't keep the badge of its previous
    // board.
    this.nodePass.active = game.mgrChineseChessSelfMade.isWinedMap(entry);
    this.labelLoveAmount.string = convertCoinString(likeAmount);
    this.labelChallengeCount.string = convertCoinString(challengeCount);
    previewIn(this.nodePreviewRoot, 1.4).fillData(map);
  }
}

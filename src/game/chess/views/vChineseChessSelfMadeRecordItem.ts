/*
 * Shows one slot of the player's boards, filled or empty, and hands its taps to the dialog with
 * the slot's index.
 */
import { game } from '@/zvframework/game';
import { convertCoinString } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { previewIn } from './member';
import type prefab from './vChineseChessSelfMadeRecordItem.prefab';

interface SlotContext {
  fOnClick(index: number): void;
  fOnClickDelete(index: number): void;
}

/** One of the player's own boards, or room for another. */
export class vChineseChessSelfMadeRecordItem extends view<typeof prefab, SlotContext>() {
  /**
   * Set by fillData; -1 stands for a cell not yet filled.
   */
  private index = -1;

  @requireResourceLoaded
  fillData(index: number): void {
    // Kept before the early return, since a tap on an empty slot needs its index, too.
    this.index = index;
    const info = game.mgrChineseChessSelfMade.getSelfMakeMapInfoByIdx(index);
    this.nodeChess.active = info !== undefined;
    this.nodeEmpty.active = !info;
    this.buttonDelete.node.active = info !== undefined;
    // The two marks sit inside nodeChess, which is hidden by now, so what an earlier board left
    // there doesn't show.
    if (!info) return;
    this.nodePass.active = info.bUploaded;
    this.nodeUnpass.active = !info.bUploaded;
    this.labelLoveAmount.string = convertCoinString(info.likeAmount);
    this.labelChallengeCount.string = convertCoinString(info.challengeCount);
    previewIn(this.nodePreviewRoot, 1.4).fillData(info.map);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.index);
  }
  onTouchButtonDelete(): void {
    this.context.fOnClickDelete(this.index);
  }
}

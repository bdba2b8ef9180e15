/*
 * Shows one game of the list and starts it on a tap. The tap works on the entry that `fillData`
 * stored last.
 */
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type JumpInfo, pictureOf, REWARD } from '../JumpInfo';
import type prefab from './vChanelWelfareItem.prefab';

export class vChanelWelfareItem extends view<typeof prefab>() {
  private jumpInfo: JumpInfo = {};

  @requireResourceLoaded
  fillData(jumpInfo: JumpInfo): void {
    this.jumpInfo = jumpInfo;
    const address = pictureOf(jumpInfo);
    // Without an address the icon keeps the picture it has.
    if (address) this.spriteGameIcon.loadSpriteFrameAdaptDouble(address);
    this.labelGameName.string = jumpInfo.appName ?? '';
    this.labelGo.string = jumpInfo.bReceived ? '已领取' : '立即体验';
  }
  onTouchButtonGo(): void {
    const { index, bReceived } = this.jumpInfo;
    // A game without an index can't be started, and one whose reward was received does nothing.
    if (index && !bReceived) game.mgrSdk.jumpOtherGame(index, REWARD);
  }
}

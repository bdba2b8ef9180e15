/*
 * Shows one resident's comment in the list. `fillData` looks up the row and keeps it, so that the
 * reply button can show the committee's answer later.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { PlayerAdviceRow } from '../rows';
import type prefab from './vBulletinBoardPlayerAdviceItem.prefab';

export class vBulletinBoardPlayerAdviceItem extends view<typeof prefab>() {
  /**
   * Null until the cell is filled; a tap before that does nothing.
   */
  private advice: PlayerAdviceRow | null = null;

  @requireResourceLoaded
  fillData(id: number, index: number): void {
    this.advice = cfg.get_player_advice_db(id)!;
    // Indexes 0, 2, 4 get the stripe, so the first row has one.
    this.nodeEven.active = index % 2 === 0;
    this.labelName.string = this.advice.name;
    this.labelContent.string = this.advice.text;
  }
  onTouchButtonReason(): void {
    if (this.advice) game.mgrTip.alertPrompt('居委会回复', this.advice.reason, '知道了');
  }
}

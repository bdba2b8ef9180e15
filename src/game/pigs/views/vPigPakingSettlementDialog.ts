import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPigPakingSettlementDialog.prefab';

export interface PackingResult {
  finishOrderNum: number;
  sellAmount: number;
  loseAmount: number;
  /** Weight in 斤. */
  sellTotalWeight: number;
  sellTotalPrice: number;
  /** Difference between the price paid and the bare price per pig, from weight and meat quality. */
  meatPrice: number;
}

/** The result of a loading. */
export class vPigPakingSettlementDialog extends dialog<typeof prefab, PackingResult>() {
  override onResourceLoaded(): void {
    const { finishOrderNum, sellAmount, loseAmount, sellTotalWeight, sellTotalPrice, meatPrice } = this.context;
    this.labelOrders.string = `${finishOrderNum}张`;
    this.labelSold.string = `${sellAmount}头`;
    this.labelLost.string = `${loseAmount}头`;
    this.labelWeight.string = `${Math.round(sellTotalWeight)}斤`;
    this.labelMeat.string = `${meatPrice >= 0 ? '+' : ''}${formatNumToStr(Math.round(meatPrice))}元`;
    if (loseAmount > 0) this.keeper.say('跑了的那头，冲我招手了！', 'sad');
    else if (finishOrderNum === 0) this.keeper.say('车来了，车又走了。', 'tired');
    tween(this)
      .over(0.8, (part) => {
        this.labelTotal.string = formatNumToStr(Math.round(sellTotalPrice * part));
      })
      .start();
    if (sellTotalPrice > 0) game.mgrSound.play(SOUND.coins);
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}

import type { ItemReason } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

export const ONE_EACH = '已有一套该类型的房子,每种类型的房子最多持有一套！';
export const NO_CHALLENGE = '当前处于挑战模式,不开放!';

/** Buys a house: takes the money, and says when the keys are ready. Does nothing when the player has one of this type. */
export function buyHouse(houseId: number, type: number, price: number, reason: ItemReason, bFull: boolean): void {
  const { mgrHouseBuy, mgrBag, mgrTip } = game;
  if (mgrHouseBuy.isHaveHouseType1(type)) return;
  if (!mgrBag.pay(price, reason)) {
    mgrTip.showMsgTip('余额不足！');
    return;
  }
  mgrHouseBuy.buyHousePayment(houseId, bFull);
  const { buyHouseWaitDayNum1, buyHouseWaitDayNum2 } = mgrHouseBuy.getBaseConfig();
  const news = bFull ? `恭喜你！已全款购买该房！${buyHouseWaitDayNum1}` : `恭喜你！成功分期购买该房！${buyHouseWaitDayNum2}`;
  mgrTip.alertPrompt('提示', `${news}天后可以提房!`, '好的', () => {
    for (const dialog of Object.values(DialogBase.CUR_VIEWS)) dialog.closeDialog(true);
  });
}

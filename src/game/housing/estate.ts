import type { ItemReason } from '@/cfgIds';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

export const ONE_EACH = '已有一套该类型的房子,每种类型的房子最多持有一套！';
export const NO_CHALLENGE = '当前处于挑战模式,不开放!';

/** Story in which the player calls home from the agent's desk. */
const FIRST_HOUSE = 313_006_020;

/** Asks once more before a house is bought, and says what follows the signature. */
export function askToBuy(houseId: number, type: number, price: number, reason: ItemReason, bFull: boolean): void {
  const question = `确定要${bFull ? '全款' : '分期'}购买该房吗？`;
  const says = [question, game.mgrHouseBuy.tellWhatFollows(type, bFull), game.mgrTask.tellRisks(price)].filter(Boolean).join('\n');
  game.mgrTip.alertPrompt2('提示', says, '取消', '确定', null, () => buyHouse(houseId, type, price, reason, bFull));
}
/** Takes the money, and says when the keys are ready. Does nothing if the player has a house of this type. */
function buyHouse(houseId: number, type: number, price: number, reason: ItemReason, bFull: boolean): void {
  const { mgrHouseBuy, mgrBag, mgrStory, mgrTask, mgrTip } = game;
  if (mgrHouseBuy.isHaveHouseType1(type)) return;
  if (!mgrBag.pay(price, reason)) {
    mgrTip.showMsgTip('余额不足！');
    return;
  }
  const bFirst = !Object.values(house_type).some((one) => mgrHouseBuy.isHaveHouseType1(one));
  mgrHouseBuy.buyHousePayment(houseId, bFull);
  // If the page closes during the news, the call home comes in the evening.
  if (bFirst) mgrTask.untold = FIRST_HOUSE;
  const { buyHouseWaitDayNum1, buyHouseWaitDayNum2 } = mgrHouseBuy.getBaseConfig();
  const news = bFull ? `恭喜你！已全款购买该房！${buyHouseWaitDayNum1}` : `恭喜你！成功分期购买该房！${buyHouseWaitDayNum2}`;
  mgrTip.alertPrompt('提示', `${news}天后可以提房!`, '好的', () => {
    for (const dialog of Object.values(DialogBase.CUR_VIEWS)) dialog.closeDialog(true);
    if (!bFirst) return;
    mgrStory.playStory(FIRST_HOUSE, null, null, () => {
      mgrTask.untold = 0;
    });
  });
}

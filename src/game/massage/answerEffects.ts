import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import { game } from '@/zvframework/game';
import {
  ST_CUPPING_INIT,
  ST_CUPPING_RUNING,
  ST_CUPPING_WAIT_SETTLEMETNT,
  ST_MASSAGE_RUING,
  ST_MASSAGE_WAIT_SETTLEMETNT,
  ST_SELECT_OIL,
} from './states';
import type { vMassageDialog } from './views/vMassageDialog';

/** Answers that cost money, with their item reasons. */
export const paidAnswers: Readonly<Record<number, ItemReason>> = { 4: ITEM_REASON_DB_ID.massagePaid, 5: ITEM_REASON_DB_ID.cuppingPaid };
/** Pays, or tells the player that they have too little money. */
export function pay(price: number, reason: ItemReason): boolean {
  const { mgrBag, mgrTip } = game;
  if (!mgrBag.pay(price, reason)) return mgrTip.refuse('金钱不足!');
  mgrTip.showMsgTip(`消费: ${price}`);
  return true;
}

function steer(visit: vMassageDialog, how: 'massageNormal' | 'massageWeight' | 'massageSlight'): void {
  if (visit.isIn(ST_MASSAGE_RUING)) visit[how]();
  else console.error('时间选项时机错误');
}

/** Effects of answers, by the code of a `MassageEffect`. */
export const answerEffects: Readonly<Record<number, (visit: vMassageDialog, first: number, second: number) => void>> = {
  // Strength
  1: (visit) => steer(visit, 'massageNormal'),
  2: (visit) => steer(visit, 'massageWeight'),
  3: (visit) => steer(visit, 'massageSlight'),
  // Change to a massage, or to cupping
  4: (visit) => {
    if (!visit.isIn(ST_MASSAGE_RUING)) visit.change(ST_SELECT_OIL);
  },
  5: (visit) => {
    if (!visit.isIn(ST_CUPPING_RUNING)) visit.change(ST_CUPPING_INIT);
  },
  // Refund
  6: ({ initGold }) => {
    game.mgrMassage.giveBack(initGold - game.mgrBag.gold);
    // The money is back already, so nothing more is refunded at the end of the visit.
    game.mgrShift.close('mgrMassage');
  },
  // End of cupping, or of the massage
  7: (visit) => visit.go(ST_CUPPING_WAIT_SETTLEMETNT),
  8: (visit) => visit.go(ST_MASSAGE_WAIT_SETTLEMETNT),
  9: (visit) => visit.askForOil(),
  // Things out of the player's bag
  10: (_visit, itemId, amount) => {
    const held = Math.max(0, game.mgrBag.getItemAmount(itemId));
    game.mgrBag.addItemAmount(itemId, -Math.min(amount, held), ITEM_REASON_DB_ID.massage);
  },
  // Favour, and a new contact
  11: (visit, npcId, amount) => visit.please(npcId, amount),
  12: (_visit, npcId) => game.mgrPlot.addWechat(npcId),
};

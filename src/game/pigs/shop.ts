/*
 * Sells the rows of the pig shop and brings grown pigs to the farm. `tryBuyShopItem` takes the
 * money first and then hands out the goods: feed goes to the bag as one amount, while pigs come
 * one by one from `addAdultPig`, each with its own record and event. Saving comes last, when all
 * of that is done.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PIG_EVENT_TYPE } from './codes';
import { __pigEnterAdult, addEevent, doSetWeight } from './growth';
import { _createNewPig, getPigDbData, type PigInfo, yard } from './record';

const PIGS = 1;
/** Distance in front of the board at the gate. */
const BELOW = 20;

/** Adds a grown pig in front of the farm's board. */
export function addAdultPig(pigId: number): PigInfo {
  game.mgrBag.addItemAmount(pigId, 1, '', true);
  const info = _createNewPig(pigId);
  // The weight is set to the adult threshold before the pig enters that stage.
  doSetWeight(info.uid, getPigDbData(pigId)!.weightStageAdult);
  __pigEnterAdult(info.uid);
  const { x, y } = game.mgrGame.getNpcPos('PigFarmSign');
  MsgHandler.sendMsg('MSG_PIG_NEW', { uid: info.uid, x, y: y - BELOW });
  return info;
}

export function tryBuyShopItem(id: number, times: number): boolean {
  const row = cfg.get_pig_shop_db(id);
  if (!row || times <= 0) return false;
  const { mgrBag, mgrGameVip, mgrTip, mgrTask } = game;
  // Nothing has been handed out yet, so a refusal leaves the farm and the bag as they were.
  if (!mgrGameVip.pay(row.price * times, '')) return mgrTip.refuse('货币不足!');
  for (const [itemId, count] of row.items) {
    // Two purchases of a row with three pigs make six pigs and six events, but one tip.
    const amount = times * count;
    if (row.type !== PIGS) mgrBag.addItemAmount(itemId, amount, '');
    else
      for (let i = 0; i < amount; i++) {
        addAdultPig(itemId);
        addEevent(PIG_EVENT_TYPE.buyPig, [itemId]);
      }
    mgrTip.addGotItemTip(itemId, amount);
  }
  if (row.type !== PIGS) mgrTask.commitData('MSG_PIG_SHOP_BUY_FOODS', 1);
  yard.save();
  return true;
}

import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { game } from '@/zvframework/game';

/** Pays for packs and puts their goods into the bag. `price`: 元 for one pack, as on the shelf. Returns false if nothing was bought. */
export function checkOut(shopId: number, amount: number, price: number): boolean {
  const { mgrBag, mgrGameVip, mgrSuperMarket, mgrTask, mgrTip, mgrTurnTable } = game;
  const offer = cfg.get_supermarket_shop_db(shopId);
  if (!offer || !Number.isInteger(amount) || amount < 1) return false;
  if (mgrSuperMarket.getMostToBuy(shopId) < amount) return mgrTip.refuse('超市库存不足了哦!');
  const total = mgrGameVip.settlement('BUY_GOODS', price * amount);
  if (!mgrBag.pay(total, ITEM_REASON_DB_ID.supermarketPaid)) return mgrTip.refuse('钱不够哦');
  mgrSuperMarket.consumeShopItem(shopId, amount);
  mgrTip.showMsgTip('购买成功！');
  if (offer.taskId) mgrTask.commitData(offer.taskId as E_TASK_MESSEGE, 1);
  deliver(shopId, amount);
  mgrTask.commitData('MSG_SUPERMARKET_BUY_ANY_MATERIAL', 1, '', String(shopId));
  mgrSuperMarket.buyShopItem(shopId, amount);
  mgrTurnTable.addTurntableScore(Math.floor(total));
  return true;
}

/** Puts the goods into the bag. Each item keeps its share of the day's price, the day of the purchase and its shelf life. */
function deliver(shopId: number, amount: number): void {
  const { mgrBag, mgrGameTimer, mgrSuperMarket } = game;
  const { itemIds, priceWeight, durability, ...row } = cfg.get_supermarket_shop_db(shopId)!;
  const keeps = mgrSuperMarket.isDiscount(shopId) ? row.discountQualityGuaranteeHours : row.qualityGuaranteeHours;
  const weights = priceWeight.reduce((sum, one) => sum + one, 0);
  const today = mgrGameTimer.getCurDayIndex();
  for (const [i, [itemId, count]] of itemIds.entries()) {
    const paid = ((mgrSuperMarket.getShopItemPrice(shopId) / count) * priceWeight[i]!) / weights;
    const life = keeps[i] ? { made: today, keeps: keeps[i] } : {};
    mgrBag.addItemAmount(itemId, count * amount, ITEM_REASON_DB_ID.supermarketBought, false, { price: paid, ...life, durability: durability[i] });
  }
}

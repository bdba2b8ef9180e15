import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export function openPackage(itemId: number): void {
  const content = cfg.get_gift_package_db(itemId);
  if (!content || game.mgrBag.getItemAmount(itemId) < 1) return;
  game.mgrBag.addItemAmount(itemId, -1, '');
  for (const [id, amount] of content.items) game.mgrBag.addItemAmount(id, amount, '');
  game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos: content.items });
}

/** Id in `supermarket_shop_db`. */
const GIFT_BOX = 25;

/** Opens a gift box. Its food keeps for fewer days if the box was reduced in price. */
export function openSupermarketGift(itemId: number): void {
  const { mgrBag, mgrGameTimer, mgrSuperMarket, mgrTip } = game;
  const pack = cfg.get_supermarket_shop_db(GIFT_BOX);
  if (!pack || mgrBag.getItemAmount(itemId) < 1) return;
  const keeps = mgrSuperMarket.isDiscount(GIFT_BOX) ? pack.discountQualityGuaranteeHours : pack.qualityGuaranteeHours;
  mgrBag.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.giftBoxOpened);
  for (const [i, [id, amount]] of pack.itemIds.entries())
    mgrBag.addItemAmount(id, amount, ITEM_REASON_DB_ID.giftBoxContent, false, {
      price: 1,
      made: mgrGameTimer.getCurDayIndex(),
      keeps: keeps[i],
      durability: pack.durability[i],
    });
  mgrTip.addGotItemsTip(pack.itemIds.map(([id, amount]) => ({ itemId: id, amount })));
}

/** Iron boxes are opened ten at a time, because they are rusted together. */
const IRON_BOXES = 10;

export function openIronBoxes(): void {
  const { mgrBag, mgrDirector, mgrSalvage, mgrTip } = game;
  if (!mgrSalvage.isCanOpenIronBox()) mgrTip.showMsgTip('持有的宝物数量已达上限,去出售或者拍卖一部分吧!');
  else if (mgrBag.getItemAmount(ItemConst.ITEM_ID_IRON_BOX) < IRON_BOXES) mgrTip.showMsgTip('铁盒数量不足10个!');
  else {
    mgrDirector.openDialog('vGetTreasureItem10Dialog', { itemIds: Array.from({ length: IRON_BOXES }, () => mgrSalvage.openIronBox()!) });
  }
}

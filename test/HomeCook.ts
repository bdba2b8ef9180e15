import type { Play } from '@/headless';

/** Design units between the mark and the place where an ingredient lands: a tenth of a second too early or too late. */
const HAND_ERROR = 20;

/** Buys the missing ingredients of a dish at the day's price. Returns false if one is sold out or too expensive. */
function shop(play: Play, foodId: number): boolean {
  const { mgrBag, mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  return play.table('i_cook_cookbook_db')[foodId]!.materials.every(([itemId, amount]) => {
    const missing = amount - mgrBag.getItemAmount(itemId);
    const offer = Object.values(play.table('supermarket_shop_db')).find(({ itemIds }) => itemIds.length === 1 && itemIds[0]![0] === itemId);
    return missing <= 0 || (offer !== undefined && mgrSuperMarket.checkOut(offer.id, missing, mgrSuperMarket.getShopItemPrice(offer.id)));
  });
}

async function cook(play: Play, foodId: number): Promise<void> {
  const view = play.view('vCookDialog');
  const { track } = view;
  view.onClickFood(foodId);
  view.showCook();
  await play.step(1);
  for (let side = 1; !track.isFull; side = -side) {
    await play.until('the moment', () => Math.abs(track.x - track.getCurJudgeItemInfo()!.posX - side * HAND_ERROR) < 5);
    view.put();
    await play.live({ seconds: 1 });
  }
  await play.live({ seconds: 3 });
  await play.tap('收下');
  await play.live({ seconds: 1 });
}

async function sellAll(play: Play): Promise<void> {
  await play.open('vCookSellDialog');
  for (const id of play.game.mgrICook.getFoodIds(true)) {
    await play.tap(`vCookSellDialog/${play.table('i_cook_cookbook_db')[id]!.name}`);
    await play.tap(play.game.mgrBag.getItemAmount(id) > 1 ? '一键出售' : '出 售');
  }
  play.closeAll();
}

/** Cooks for `hours` hours, always the dearest dish that can be made, and sells everything. */
export async function cookFor(play: Play, hours: number): Promise<void> {
  const { mgrGameTimer, mgrICook } = play.game;
  const dishes = play.table('i_cook_cookbook_db');
  const end = mgrGameTimer.getHour() + hours;
  await play.open('vCookDialog');
  while (mgrGameTimer.getHour() < end - 0.01) {
    const dearest = mgrICook.getFoodIds().sort((a, b) => dishes[b]!.sellPrice - dishes[a]!.sellPrice);
    await cook(play, dearest.find((id) => shop(play, id))!);
  }
  play.closeAll();
  await sellAll(play);
}

import type { StallCustomer } from '@/game/streetstall/stall/StallCustomer';
import type { vStallDialog } from '@/game/streetstall/views/vStallDialog';
import type { Play } from '@/headless';

/** Seconds for each look, and for each answer. */
const SECONDS_BETWEEN_LOOKS = 0.8;
/** Places on the table that the seller keeps filled. */
const BOXES = [1, 2, 3] as const;
const FRAME = 1 / 10;
/** Hours of a shift. */
export const AFTERNOON = 4;

/** A seller behind a stall in the street, who calls people over, shows them what they ask for, and takes the price they offer. */
export class StallSeller {
  private wait = 0;

  constructor(
    private readonly play: Play,
    private readonly stall: vStallDialog,
  ) {}

  work(dt: number): void {
    this.wait -= dt;
    if (this.wait > 0) return;
    this.wait = SECONDS_BETWEEN_LOOKS;
    const { stall } = this;
    const { table, events } = stall;
    for (const pos of table.stocked) if (stall.isWinding()) events.stopWindyPosFunc(pos);
    if (events.thief?.isValid) events.thief.clickThief();
    this.layOut();
    const guests = [...stall.activedCustomers.values()];
    const buyer = guests.find(({ bBargainDialogue }) => bBargainDialogue);
    if (buyer) this.talk(buyer);
    else if (!stall.isWinding()) {
      // Rich people, who glitter, are called first.
      const near = guests.filter(({ x }) => Math.abs(x) < 480).sort((a, b) => Number(b.bRich) - Number(a.bRich));
      near.some((one) => one.tryInviteCustomer());
    }
  }
  private layOut(): void {
    const { table } = this.stall;
    for (const pos of BOXES) {
      if (table.isStallPosHaveItem(pos)) continue;
      const next = this.play.game.mgrStall.getBuyedItemIds().find((id) => !table.posOf(id));
      if (next) table.put(pos, next);
    }
  }
  private talk(buyer: StallCustomer): void {
    const { stall, play } = this;
    if (buyer.bCustomerInNeedType) {
      const kindOf = (itemId: number) => play.table('stall_item_db')[itemId]!.typeUse;
      const wanted = stall.table.stocked.map((pos) => stall.table.pos2ItemId[pos]).find((id) => kindOf(id) === buyer.curNeedGoodsType);
      if (wanted) buyer.playerChoseItemTypeForCustomer(wanted);
    } else if (stall.nodeAgree.active) buyer.orderDeal();
  }
}

/** Sells for an afternoon, and returns the profit in 元: the takings less the wholesale price of the goods sold. */
export async function sellInStreet(play: Play, purse: number): Promise<number> {
  const { mgrGameTimer, mgrStall, mgrBag } = play.game;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 12 * 3600);
  for (const id of mgrStall.getBuyedItemIds()) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  mgrStall.refreshAllNormalGoods();
  const paid = new Map<number, number>();
  let left = purse;
  // Cheap goods first: a full table sells more than an expensive one.
  for (const { itemId, price, discount, amount } of [...mgrStall.getNormalGoods()].sort((a, b) => a.price - b.price)) {
    const pieces = Math.min(amount, Math.floor(left / (price * discount)));
    if (pieces < 1) continue;
    left -= pieces * price * discount;
    paid.set(itemId, price * discount);
    mgrBag.addItemAmount(itemId, pieces, '', true, { price });
  }
  const worth = () => play.gold + [...paid].reduce((sum, [id, price]) => sum + price * mgrBag.getItemAmount(id), 0);
  const before = worth();
  await play.open('vStallDialog');
  const stall = play.view('vStallDialog');
  stall.nodeBag.active = false;
  const seller = new StallSeller(play, stall);
  for (let time = 0; time < 60 * AFTERNOON; time += FRAME) {
    if (play.dialogs().includes('vStallUpgradeDialog')) await play.tap('vStallUpgradeDialog/buttonOk');
    seller.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  const profit = worth() - before;
  play.closeAll();
  return profit;
}

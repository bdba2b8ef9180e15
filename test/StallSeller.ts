import type { StallCustomer } from '@/game/streetstall/stall/StallCustomer';
import type { vStallDialog } from '@/game/streetstall/views/vStallDialog';
import type { Play } from '@/headless';

/** As long as somebody needs to look, and to answer. */
const LOOK = 0.8;
/** Goods that lie there at once. */
const BOXES = [1, 2, 3] as const;

/** Stands behind a stall in the street: calls whoever passes, shows him what he asks for, and takes his price. */
export class StallSeller {
  private wait = 0;

  constructor(
    private readonly play: Play,
    private readonly stall: vStallDialog,
  ) {}

  work(dt: number): void {
    this.wait -= dt;
    if (this.wait > 0) return;
    this.wait = LOOK;
    const { stall } = this;
    const { table, events } = stall;
    for (const pos of table.stocked) if (stall.isWinding()) events.stopWindyPosFunc(pos);
    if (events.thief?.isValid) events.thief.clickThief();
    this.layOut();
    const guests = [...stall.activedCustomers.values()];
    const buyer = guests.find(({ bBargainDialogue }) => bBargainDialogue);
    if (buyer) this.talk(buyer);
    else if (!stall.isWinding()) {
      // Whoever glitters first.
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

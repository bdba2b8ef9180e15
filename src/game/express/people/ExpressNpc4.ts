import { MsgHandler } from '@/zvframework/MsgHandler';
import { ExpressNpc6 } from './ExpressNpc6';

/**
 * A customer whose parcel a stranger has taken home. Once the player has found that out, the customer gets the next parcel at the same place, if
 * there is any.
 */
export class ExpressNpc4 extends ExpressNpc6 {
  /** Sets the place of the missing parcel. The place is known, because the player has let the stranger go with the parcel. */
  askFor(grid: number): void {
    this.goodsNeeds = [grid];
    this.gameCtl.shelves.connect(grid, this.npcId);
  }

  override doClickRight(): void {
    const [grid] = this.goodsNeeds;
    if (grid === undefined || !this.gameCtl.shelves.hasGoods(grid, this.npcId)) {
      this.doSuc();
      return;
    }
    const { npcId, gameCtl } = this;
    gameCtl.becomePickup(this, this.goodsNeeds);
    MsgHandler.sendMsg('MSG_EXPRESS_NPC_CHANGE_TO_NPC', { npcId });
  }
}

import { MsgHandler } from '@/zvframework/MsgHandler';
import { ExpressNpc6 } from './ExpressNpc6';

/** Comes for a parcel that somebody else has carried home. Once that is clear, he gets what has come in its place, when there is anything. */
export class ExpressNpc4 extends ExpressNpc6 {
  /** The place is known: the player let the parcel go himself. */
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

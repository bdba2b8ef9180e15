/*
 * Plays a customer who asks about a place drawn from the empty ones, and settles the matter by the
 * player's answer. The place is connected on arrival and released on leaving; in between, a tap
 * opens the dialog.
 */
import { game } from '@/zvframework/game';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { attended, leavingWithRubbish, plant, scared, strolling, together, toTheShelf, waiting } from './blocks';
import { ExpressNpcTalks } from './ExpressNpcTalks';

/** A customer before an empty place. The parcel was collected long ago, and the list of parcels tells by whom. */
export class ExpressNpc6 extends ExpressNpcTalks {
  /**
   * `init` skips this when `bNotInit` is set; the place must then be given separately, as `askFor`
   * does in `ExpressNpc4`.
   */
  protected override childInit(): void {
    this.goodsNeeds = randomGotArrayDatas(this.gameCtl.shelves.getEmptyCanUseGrids(), 1);
    this.addAllGoodsConnect();
    for (const grid of this.goodsNeeds) game.mgrExpress.changeLogisticsStateForget(grid, this.npcId);
  }

  protected override createAiTree(): void {
    plant(this, [
      ...scared(this),
      ...leavingWithRubbish(this, () => this.gameCtl.shelves.deleteConnect(this.npcId)),
      ...attended(this),
      ...toTheShelf(this),
      ...together(null, waiting(this), strolling(this)),
    ]);
  }

  override clickNpcCircle(): void {
    // The arrows call through `this`, so a subclass that overrides `doClickRight` gets its own
    // ending.
    this.talk('vExpressOptionDialog', { npc: this, fOnClickRight: () => this.doClickRight(), fOnClickWrong: () => this.doClickWrong() });
  }
  doClickRight(): void {
    this.doSuc();
  }
  doClickWrong(): void {
    this.doFail();
  }
}

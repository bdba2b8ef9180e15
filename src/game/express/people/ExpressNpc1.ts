/*
 * Draws up to three shelf places, connects them to the customer, and follows the service until
 * those parcels are handed over. A tap or an employee sets `bTakeByRole`, without which
 * `clickShelves` refuses. A take raises `bTakeFlying`, and `takeGridGoodsOver` runs at the
 * landing, either to free the customer for the next parcel or to settle and leave.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability, randomGotArrayDatas } from '@/zvframework/tools/random';
import { ExpressActIdle, ExpressActPause } from './actions';
import { call, leavingWithRubbish, plant, scared, steps, strolling, together, waiting, when } from './blocks';
import { ExpressNpcBase } from './ExpressNpcBase';

/** How many parcels a customer wants, with weights. */
const wishes = [
  { count: 1, weight: 70 },
  { count: 2, weight: 20 },
  { count: 3, weight: 10 },
];

/** A customer who wants parcels from the shelves, and names their places when they are served. */
export class ExpressNpc1 extends ExpressNpcBase {
  /** Whether the customer is being served, and no longer loses patience. */
  bTakeByRole = false;
  bTakeFlying = false;
  private _bHandOver = false;

  protected override childInit(): void {
    const grids = this.gameCtl.shelves.getCanUseGrids();
    // Drops wishes larger than the number of usable places: with 2 places, the counts 1 and 2
    // remain, weighted 70 to 20. `Math.max` keeps the count of 1 even without a place, so the
    // table is never empty.
    const wish = RoundTableProbability(
      wishes.filter(({ count }) => count <= Math.max(1, grids.length)),
      'weight',
    )!;
    this.initByNpc4(randomGotArrayDatas(grids, wish.count));
  }
  /** Sets the places whose parcels this customer wants. */
  initByNpc4(grids: readonly number[]): void {
    this.goodsNeeds = [...grids];
    this.addAllGoodsConnect();
  }

  protected override createAiTree(): void {
    plant(this, [
      ...scared(this),
      ...leavingWithRubbish(this, () => this.gameCtl.shelves.deleteConnect(this.npcId)),
      ...steps(
        when(() => this.bTakeFlying),
        new ExpressActIdle(this),
      ),
      ...together(
        when(() => this.bTakeByRole),
        steps(
          null,
          call(() => this.showGoodsNeed()),
          new ExpressActPause(),
        ),
        strolling(this),
      ),
      ...together(null, waiting(this), strolling(this)),
    ]);
  }

  override clickNpcCircle(): void {
    this.hideCircle();
    this.bTakeByRole = true;
    if (game.mgrExpress.getPlayCount() === 1) for (const grid of this.goodsNeeds) this.gameCtl.shelves.beckon(grid);
  }
  override staffBeginHandle0(): void {
    this.clickNpcCircle();
  }
  /** Lets the customer wait on, as if no employee had come. */
  override staffCancel(): void {
    super.staffCancel();
    this.bTakeByRole = false;
    this.bTakeFlying = false;
    this.hideNpcBubble1();
  }
  override isNeedService(staffId: number): boolean {
    // An employee already assigned keeps this customer; another may come only while nobody serves
    // them and a parcel is still to be taken.
    return !this.bLeaveing && (this.serviceStaffId === staffId || (this.serviceStaffId === 0 && !this.bTakeByRole && !this.isTakeAllGoods()));
  }
  override clickShelves(grid: number): boolean {
    if (!this.bTakeByRole || this.bLeaveing || this.goodsTakedArr.includes(grid) || !this.goodsNeeds.includes(grid)) return false;
    this.takeGridGoods(grid);
    return true;
  }
  override takeGridGoods(grid: number): void {
    // Must come before the call to `super`: if the place has no parcel, that call runs
    // `takeGridGoodsOver` at once, which may clear the flag. Raised afterwards, it would leave the
    // customer idle with nothing in the air.
    this.bTakeFlying = true;
    super.takeGridGoods(grid);
    this.refreshNeed();
  }
  /** Leaves out parcels that are already on their way to the customer. */
  private refreshNeed(): void {
    if (this.isTakeAllGoods()) this.hideNpcBubble1();
    else if (this.bubble1) this.showGoodsNeed();
  }
  override doUpgradeShelves(): void {
    if (this.bubble1) this.showGoodsNeed();
  }

  override takeGridGoodsOver(): void {
    if (!this.bTakeByRole || this._bHandOver) return;
    if (!this.isTakeAllGoods()) {
      this.bTakeFlying = false;
      return;
    }
    // A parcel counts as taken when it leaves the shelf, so with the last two in the air the first
    // landing already settles. This flag stops the second landing from signing and serving again.
    this._bHandOver = true;
    for (const grid of this.goodsNeeds) game.mgrExpress.signFor(grid, this.npcId);
    if (this.serviceStaffId) MsgHandler.sendMsg('MSG_EXPRESS_NPC_SERVICE_OVER', { npcId: this.npcId });
    this.outGoods();
    this.gameCtl.serve(this);
    this.playBubbleSuc();
    this.toLeave();
  }
}

/*
 * Runs a grill stall as a series of single actions. `grillFor` opens the stall and calls `work`
 * until the hours are over. Each call waits, looks at the customers and the grill afresh, and does
 * at most one job. The jobs are tried in a fixed order, and the first one that reports true ends
 * the turn. No plan is carried over between turns: the stall itself holds the food, the customers
 * and the tool in hand.
 */
import { BBQ_FOOD_STATE, type BBQFoodItem, NIGHT_BBQ_OPERATE_TYPE, type OperateType } from '@/game/barbecue/foodItem';
import { BACK_ROW, mayLieIn, rowOf, slots } from '@/game/barbecue/stall/grill';
import type { vNightBBQCustomer } from '@/game/barbecue/views/vNightBBQCustomer';
import type { vNightBBQDialog } from '@/game/barbecue/views/vNightBBQDialog';
import type { Play } from '@/headless';

const { first_put, mature, burnt } = BBQ_FOOD_STATE;
const { you, hammer } = NIGHT_BBQ_OPERATE_TYPE;
const SPICES = [1, 2, 3] as const;
/**
 * The type leaves out 0, which has no button, and demands an entry for each other tool. A new tool
 * without a button therefore fails to compile.
 */
const buttons: Record<Exclude<OperateType, 0>, string> = {
  1: 'buttonCondiment1',
  2: 'buttonCondiment2',
  3: 'buttonCondiment3',
  [you]: 'buttonOil',
  [hammer]: 'buttonHammer',
};
/** Food that is always asked for, so that it can be grilled before a customer comes. */
const STOCK = [1, 1, 2, 4, 6, 8, 9];
const ALL = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/**
 * The slot is the key under which the stall keeps the item, and also the index into `slots`.
 */
type Laid = [slot: number, item: BBQFoodItem];

/** A cook who does one thing after the other, with real taps and drags. */
export class GrillCook {
  constructor(
    private readonly play: Play,
    private readonly stall: vNightBBQDialog,
    /** Seconds before each tap and drag. */
    private readonly thinks: number,
    /** Whether the cook grills before customers ask, and fills the grill for the customer who eats most. */
    private readonly bAhead: boolean,
  ) {}

  /**
   * Serving comes first because it earns and frees a slot. Burnt food is cleared only when nothing
   * else can be done.
   */
  async work(): Promise<void> {
    await this.play.live({ seconds: this.thinks });
    // The customer with the least time left comes first, and the jobs below keep that order.
    // `filter` makes a new array, so sorting leaves the stall's own data alone.
    const waiting = [...this.stall.customers.values()].filter((one) => one.isCanPutFood()).sort((a, b) => a.getRestWaitTime() - b.getRestWaitTime());
    if (await this.serve(waiting)) return;
    if (await this.oil()) return;
    if (await this.season(waiting)) return;
    if (await this.layOn(waiting)) return;
    await this.clean();
  }
  private get laid(): Laid[] {
    return [...this.stall.foodItems];
  }
  private async take(tool: Exclude<OperateType, 0>): Promise<void> {
    if (this.stall.curOperateType !== tool) await this.play.tap(buttons[tool]);
  }
  private at(slot: number): { x: number; y: number } {
    return this.stall.nodeFoodPa.toWorld(slots[slot]!);
  }
  private async pull(slot: number, to: { x: number; y: number }): Promise<true> {
    // `drag` takes the distance, not the target: from x 100 to x 160 is 60.
    const from = this.at(slot);
    await this.play.drag(from, { x: to.x - from.x, y: to.y - from.y }, 0.35);
    return true;
  }

  private async serve(waiting: readonly vNightBBQCustomer[]): Promise<boolean> {
    for (const customer of waiting)
      for (const { foodId, condiments } of customer.getNeedFoodItems()) {
        // The food must be done and carry each condiment asked for. Extra condiments don't matter,
        // and an order without any accepts every finished portion of that food.
        const ready = this.laid.find(
          ([, item]) => item.foodId === foodId && item.state === mature && condiments.every((one) => item.condiments.includes(one)),
        );
        if (ready) return this.pull(ready[0], customer.toWorld({ x: 0, y: 60 }));
      }
    return false;
  }
  private async oil(): Promise<boolean> {
    const raw = this.laid.find(([, { state }]) => state === first_put);
    if (!raw) return false;
    // Raw food isn't oiled at once: the cook first fills the grill, and then oils all of it in one go.
    const bHurry = raw[1].curStatePassTime > 1.2;
    // False lets the turn go on to seasoning and laying on. Food that has lain for 0.9 seconds
    // waits, at 1.3 seconds it is oiled.
    if (!bHurry) return false;
    await this.take(you);
    await this.play.tap(this.at(raw[0]));
    await this.play.live({ seconds: 0.5 });
    return true;
  }
  private async season(waiting: readonly vNightBBQCustomer[]): Promise<boolean> {
    for (const { foodId, condiments } of waiting.flatMap((one) => one.getNeedFoodItems())) {
      const [spice] = condiments as (typeof SPICES)[number][];
      if (!spice) continue;
      const same = this.laid.filter(([, item]) => item.foodId === foodId && item.state !== burnt);
      // One portion with the spice is enough for now, so the next order is looked at.
      if (same.some(([, item]) => item.condiments.includes(spice))) continue;
      const plain = same[0];
      if (!plain) continue;
      await this.take(spice);
      await this.play.tap(this.at(plain[0]));
      return true;
    }
    return false;
  }
  private async layOn(waiting: readonly vNightBBQCustomer[]): Promise<boolean> {
    // Burnt food satisfies nobody, so it doesn't count as being there.
    const there = this.laid.filter(([, { state }]) => state !== burnt).map(([, { foodId }]) => foodId);
    const king = [...this.stall.customers.values()].find((one) => one.bBigStomachKing);
    // The order is the priority: food that waiting customers need, then two portions of everything
    // that the big eater can eat, then the stock of a cook who works ahead.
    const wanted = [
      ...waiting.flatMap((one) => one.getNeedFoodItems().map(({ foodId }) => foodId)),
      ...ALL.filter((foodId) => king?.isFoodCanEat(foodId)).flatMap((foodId) => [foodId, foodId]),
      ...(this.bAhead ? STOCK : []),
      ...(this.bAhead && this.isKingNear() ? ALL : []),
    ];
    for (const foodId of wanted) {
      // Each portion on the grill covers one wish. With 1 and 2 on the grill and 1, 1, 2 wanted,
      // the first 1 is struck off and the second is laid on.
      const i = there.indexOf(foodId);
      if (i >= 0) there.splice(i, 1);
      else if (this.hasRoom(foodId)) {
        await this.play.tap(`buttonFood${foodId}`);
        return true;
      }
    }
    return false;
  }
  private isKingNear(): boolean {
    return this.stall.finishedNormalCustomerNum >= 9;
  }
  private hasRoom(foodId: number): boolean {
    const putType = foodId >= 8 ? BACK_ROW : 2;
    // Burnt food still takes up its slot here, so a full grill gets room only by serving or
    // cleaning.
    return slots.some(({ row }, slot) => mayLieIn(putType, row) && !this.stall.foodItems.has(slot));
  }
  private async clean(): Promise<void> {
    const coal = this.laid.find(([slot, { state }]) => state === burnt && rowOf(slot));
    if (coal) await this.pull(coal[0], this.stall.nodeTrashCan.toWorld());
  }
}

/** Cooks for `hours` hours, and returns the turnover in 元. */
export async function grillFor(play: Play, hours: number, thinks = 0.9, bAhead = false): Promise<number> {
  const { mgrNightBBQ, mgrGameTimer } = play.game;
  const end = mgrGameTimer.getHour() + hours;
  mgrNightBBQ.openExplain();
  await play.open('vNightBBQDialog');
  const cook = new GrillCook(play, play.view('vNightBBQDialog'), thinks, bAhead);
  // The time is checked only between turns, so the last action may end a little after the hour.
  while (mgrGameTimer.getHour() < end) await cook.work();
  const { turnover } = mgrNightBBQ;
  play.closeAll();
  return turnover;
}

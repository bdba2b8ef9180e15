import type { Point } from '@/engine/geometry';
import type { PlateTable } from '@/game/restaurant/floor/PlateTable';
import type { vPlateGameDialog } from '@/game/restaurant/views/vPlateGameDialog';
import type { Play } from '@/headless';

type Floor = vPlateGameDialog['gameCtl'];

/** Heights of the two ways of a waiter: `belt`, where dishes can be tapped, and `aisle`, between the two rows of tables. */
const LANES = { belt: 125, aisle: -152 };
/** Returns a point on the belt, but not at its ends, where the cooks also take used plates. */
const alongBelt = (x: number): Point => ({ x: Math.max(-240, Math.min(400, x)), y: LANES.belt });
const BIN = { x: 520, y: -180 };
/** Distance beside a table at which the waiter can pass and still reaches the table. */
const ASIDE = 84;
/** Distance by which a goal has to move before the waiter turns to it. */
const STEP = 20;
const FRAME = 1 / 20;
/** Seconds after which the shift must be over. */
const MAX_SECONDS = 90;

/** A steady waiter: loads both hands, serves the nearest hungry guest, and thinks a little before each way. Never runs, and takes no tools. */
export class SteadyWaiter {
  private goal: Point | null = null;
  /** The point to which the waiter was last sent. */
  private heads: Point = { x: 0, y: 0 };
  private thinks = 0;

  constructor(private readonly floor: Floor) {}

  work(dt: number): void {
    this.thinks -= dt;
    const next = this.choose();
    const bSame = next.y === this.goal?.y && (next.y === LANES.belt || next.x === this.goal.x);
    this.goal = next;
    if (!bSame) this.thinks = 0.3;
    const { player } = this.floor;
    const bSent = Math.hypot(next.x - this.heads.x, next.y - this.heads.y) < STEP;
    const bThere = next.y === LANES.belt ? this.floor.kitchen.isInReach(player.node) : Math.abs(next.y - player.node.y) < STEP;
    if (this.thinks > 0 || (bSent && (player.isMoving() || bThere))) return;
    this.heads = next;
    player.walkTo(next);
  }

  private choose(): Point {
    const { player, tables } = this.floor;
    const food = [...player.leftDishes, ...player.rightDishes].filter(({ dishId }) => dishId > 0);
    const asked = tables.reduce((sum, table) => sum + (table.isEaterWaitDishes() ? table.getEaterAllRemand().length : 0), 0);
    const full = player.brickAmount >= player.maxAmount || player.getCanUsePos(false) === 0 || (food.length > 0 && food.length >= asked);
    const away = ({ x }: { x: number }) => Math.abs(x - player.node.x);
    const hungry = tables
      .filter((table) => table.isEaterWaitDishes())
      .map((table) => ({ x: table.node.x, wants: player.shareOf(table).length }))
      .filter(({ wants }) => wants > 0)
      .sort((a, b) => away(a) - away(b))[0];
    const brings = this.goal?.y === LANES.aisle;
    const beside = ({ x }: { x: number }) => ({ x: x + ASIDE * Math.sign(player.node.x - x || 1), y: LANES.aisle });
    if (hungry && (full || brings)) return beside(hungry);
    // Guests don't sit down at a table with used plates.
    const used = tables.filter((table) => !table.curEaterGroupInfo && table.dishesAtEmpty.length > 0).sort((a, b) => away(a.node) - away(b.node))[0];
    if (used && (brings || asked === 0) && player.brickAmount < player.maxAmount && player.getCanUsePos(true) !== 0) return beside(used.node);
    if (!full || player.getDishCount(true) > 0) return alongBelt(player.node.x);
    return BIN;
  }
}

/** A beginner, who taps where to go, knows which dishes they carry, and thinks for a second before each tap. */
export class TappingWaiter {
  private thinks = 1;

  constructor(private readonly floor: Floor) {}

  work(dt: number): void {
    const { player } = this.floor;
    if (!player.isMoving()) this.thinks -= dt;
    if (this.thinks > 0) return;
    this.thinks = 1;
    player.walkTo(this.choose());
  }
  private choose(): Point {
    const { player, tables } = this.floor;
    const food = player.foodIds;
    const hungry = tables.filter((one) => one.isEaterWaitDishes());
    const asked = hungry.flatMap((one) => one.getEaterAllRemand());
    const [table] = hungry.filter((one) => one.getEaterAllRemand().some((id) => food.includes(id))).sort((a, b) => b.waitUsedTime - a.waitUsedTime);
    if (table && food.length >= Math.min(3, asked.length)) return { x: table.node.x, y: table.node.y + 20 };
    if (player.brickAmount < player.maxAmount && player.getCanUsePos(false) !== 0) return { x: alongBelt(player.node.x).x, y: LANES.belt };
    return player.getDishCount(true) > 0 ? { x: player.node.x, y: LANES.belt } : BIN;
  }
}

/** A slow player, who acts every five seconds: brings dishes to a table that has ordered them, or else fetches new ones. */
export class SlowWaiter {
  private untilLook = 3;
  private bLoads = false;

  constructor(private readonly floor: Floor) {}

  work(dt: number): void {
    this.untilLook -= dt;
    if (this.untilLook > 0) return;
    this.untilLook = 5;
    const { player } = this.floor;
    const next = this.choose();
    this.bLoads = next === null;
    player.walkTo(next ? { x: next.node.x, y: next.node.y + 20 } : { x: alongBelt(player.node.x).x, y: LANES.belt });
  }
  /** Returns the table to which the waiter should go, or null for the belt. */
  private choose(): PlateTable | null {
    const { player, tables } = this.floor;
    const missing = (one: PlateTable) => one.getEaterAllRemand().length - player.shareOf(one).length;
    const ticked = tables.filter((one) => player.shareOf(one).length > 0).sort((a, b) => missing(a) - missing(b) || a.patience - b.patience);
    const [best] = ticked;
    if (best && (!this.bLoads || missing(best) === 0 || player.brickAmount >= player.maxAmount)) return best;
    const used = tables.find(({ isUsed }) => isUsed);
    return used && !this.bLoads && player.getCanUsePos(true) !== 0 && player.brickAmount < player.maxAmount ? used : null;
  }
}

/** Does what a clever player does besides serving: runs for short distances, and takes the first tool that is offered. */
function beClever(view: vPlateGameDialog): void {
  const { gameCtl } = view;
  const [tool] = gameCtl.curShowingBuffIds;
  if (tool) {
    gameCtl.player.tryTakeBuff([tool], view.buttonTool1.node);
    gameCtl.clearPrepareBuffs();
  }
  view.bAccerate = gameCtl.player.isMoving() && view.curAcceEnergy > (view.bAccerate ? 5 : 40);
}

/** One of the waiters above, whose `work` is called for each frame. */
type Hands = new (floor: Floor) => { work(dt: number): void };
/** Plays a whole shift. Returns the number of tables served, the pay in 元, and the experience gained. */
export async function serveShift(play: Play, Waiter: Hands, bClever = false): Promise<{ tables: number; pay: number; exp: number }> {
  await play.open('vPlateGameDialog');
  const view = play.view('vPlateGameDialog');
  const waiter = new Waiter(view.gameCtl);
  for (let time = 0; !view.bOver; time += FRAME) {
    if (time > MAX_SECONDS) throw new Error('the shift does not end');
    if (bClever) beClever(view);
    waiter.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  const { allReward, allSeviceOver, allExp } = view.gameCtl;
  play.closeAll();
  return { tables: allSeviceOver, pay: allReward, exp: allExp };
}
/** Plays a shift, and returns its pay in 元. */
export const waitAtTables = async (play: Play, bClever = false, Waiter: Hands = SteadyWaiter): Promise<number> =>
  (await serveShift(play, Waiter, bClever)).pay;

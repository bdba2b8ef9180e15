import type { Point } from '@/engine/geometry';
import type { vPlateGameDialog } from '@/game/restaurant/views/vPlateGameDialog';
import type { Play } from '@/headless';

type Floor = vPlateGameDialog['gameCtl'];

/** Lines without obstacles: along the belt, and between the two rows of tables. */
const LANES = { belt: 46, aisle: -110 };
const SINK = { x: 530, y: LANES.belt };
const BINS = [-550, 560].map((x) => ({ x, y: LANES.aisle }));
/** Distance beside a table at which the waiter gets past, and still reaches it. */
const ASIDE = 84;
const FRAME = 1 / 20;
/** Seconds after which the shift must be over. */
const PATIENCE = 160;

/** A steady waiter: loads both hands, serves the nearest hungry guest, and thinks a little before each way. Never runs, and takes no tools. */
export class SteadyWaiter {
  private goal: Point | null = null;
  private thinks = 0;

  constructor(private readonly floor: Floor) {}

  work(dt: number): void {
    this.thinks -= dt;
    const next = this.choose();
    if (!this.goal || next.x !== this.goal.x || next.y !== this.goal.y) {
      this.goal = next;
      this.thinks = 0.3;
    }
    if (this.thinks > 0) this.floor.player.steer({ x: 0, y: 0 });
    else this.go(this.goal);
  }

  private choose(): Point {
    const { player, tables } = this.floor;
    const food = [...player.leftDishes, ...player.rightDishes].filter(({ dishId }) => dishId > 0);
    const asked = tables.reduce((sum, table) => sum + (table.isEaterWaitDishes() ? table.getEaterAllRemand().length : 0), 0);
    const full = player.brickAmount >= player.maxAmount || player.getCanUsePos(false) === 0 || (food.length > 0 && food.length >= asked);
    const away = ({ x }: { x: number }) => Math.abs(x - player.node.x);
    const hungry = tables
      .filter((table) => table.isEaterWaitDishes())
      .map((table) => ({ x: table.node.x, wants: table.getEaterAllRemand().filter((id) => food.some(({ dishId }) => dishId === id)).length }))
      .filter(({ wants }) => wants > 0)
      .sort((a, b) => away(a) - away(b))[0];
    const brings = this.goal?.y === LANES.aisle;
    if (hungry && (full || brings)) return { x: hungry.x + ASIDE * Math.sign(player.node.x - hungry.x || 1), y: LANES.aisle };
    if (!full) return { x: Math.max(-200, Math.min(480, player.node.x)), y: LANES.belt };
    return player.getDishCount(true) > 0 ? SINK : [...BINS].sort((a, b) => away(a) - away(b))[0]!;
  }

  private go({ x, y }: Point): void {
    const { player } = this.floor;
    const { node } = player;
    const near = (a: number, b: number) => Math.abs(a - b) < 6;
    const onLane = near(node.y, LANES.belt) || near(node.y, LANES.aisle);
    const step =
      onLane && !near(node.x, x) ? { x: Math.sign(x - node.x), y: 0 } : near(node.y, y) ? { x: 0, y: 0 } : { x: 0, y: Math.sign(y - node.y) };
    player.steer(step);
  }
}

/** Fingers find a dish on the belt here. */
const DISHES = 125;
/** A beginner: goes where he taps, sees what he carries, and thinks a second before each tap. */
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
    const [table] = tables
      .filter((one) => one.isEaterWaitDishes() && one.getEaterAllRemand().some((id) => food.includes(id)))
      .sort((a, b) => b.waitUsedTime - a.waitUsedTime);
    if (table && food.length > 2) return { x: table.node.x, y: table.node.y + 50 };
    if (player.brickAmount < player.maxAmount && player.getCanUsePos(false) !== 0)
      return { x: Math.max(-200, Math.min(480, player.node.x)), y: DISHES };
    return player.getDishCount(true) > 0 ? SINK : { x: 620, y: -180 };
  }
}

/** Runs in bursts, and takes the first tool that is offered. */
function beClever(view: vPlateGameDialog): void {
  const { gameCtl } = view;
  const [tool] = gameCtl.curShowingBuffIds;
  if (tool) {
    gameCtl.player.tryTakeBuff([tool], view.buttonTool1.node);
    gameCtl.clearPrepareBuffs();
  }
  view.bAccerate = gameCtl.player.isMoving() && view.curAcceEnergy > (view.bAccerate ? 5 : 40);
}

/** 元 that a shift brings. */
export async function waitAtTables(play: Play, bClever = false, Waiter: typeof SteadyWaiter | typeof TappingWaiter = SteadyWaiter): Promise<number> {
  await play.open('vPlateGameDialog');
  const view = play.view('vPlateGameDialog');
  const waiter = new Waiter(view.gameCtl);
  for (let time = 0; !view.bOver; time += FRAME) {
    if (time > PATIENCE) throw new Error('the shift does not end');
    if (bClever) beClever(view);
    waiter.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  const { allReward } = view.gameCtl;
  play.closeAll();
  return allReward;
}

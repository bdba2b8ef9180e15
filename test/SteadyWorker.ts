/*
 * Plays a shift of carrying bricks by steering the player, frame by frame, between production
 * lines and baskets. Each frame either stands still while a pause runs down, or sets a fresh
 * direction towards a line or a basket. Nothing here picks up or drops a brick: the code only
 * walks to the place and reads from the player's pile when to change over. The loop asks the
 * worker for a direction first and then lets the game run for one frame.
 */
import type { Point } from '@/engine/geometry';
import type { BrickHud } from '@/game/bricks/views/BrickHud';
import type { Play } from '@/headless';
import { pDistance } from '@/zvframework/tools/geometry';
import { skipTalk } from './readStory';

/** Height of the free way between belts and baskets. */
const LANE = -46;
const FRAME = 1 / 30;

/** Seconds of thinking before each way. */
const THINKS = 0.4;

/**
 * A steady worker, who takes bricks that the baskets need, brings them there, and thinks a little before each way. Never runs, and takes no tools.
 */
export class SteadyWorker {
  private brings = false;
  private thinks = 0;

  constructor(
    private readonly site: BrickHud['gameController'],
    private readonly thought = THINKS,
  ) {}
  private get player(): BrickHud['gameController']['player'] {
    return this.site.player;
  }

  work(dt: number): void {
    this.thinks -= dt;
    if (this.thinks > 0) this.player.moveDir = { x: 0, y: 0 };
    else if (this.brings) this.bring();
    else this.fetch();
  }

  /**
   * Starts the sum at minus the carried bricks, so a load on its way counts as delivered. Baskets
   * that lack 2 and 1, with 1 brick carried, give 2; zero or less means no more are wanted.
   */
  private missing(kind: number): number {
    const carried = this.player.bricks.flat(2).filter(({ brickId }) => brickId === kind).length;
    return this.site.hangingBaskets.reduce((sum, { orderItems }) => {
      const item = orderItems.get(kind);
      return sum + (item ? item.needAmount - item.haveAmount : 0);
    }, -carried);
  }
  private fetch(): void {
    const { player, site } = this;
    const wanted = site.productionLines.filter(({ lineData }) => this.missing(lineData.brickId[0]!) > 0);
    // A line with a brick ready counts as 20 nearer: at distance 100 it beats an empty line at 85.
    const near = (line: (typeof wanted)[number]) => pDistance(line.getNearPos(), player.node) - 20 * Number(line.isHasBrick());
    const line = wanted.sort((a, b) => near(a) - near(b))[0];
    if (player.brickAmount >= player.maxAmount || (!line && player.brickAmount > 0)) this.turn(true);
    else if (line) this.go(line.getNearPos());
  }
  private bring(): void {
    const { player, site } = this;
    const pile = player.bricks.flat(2);
    const away = ({ nodeRes }: { nodeRes: Point }) => Math.abs(nodeRes.x - player.node.x);
    const basket = site.hangingBaskets
      .filter((one) => one.isRuning() && pile.some((brick) => one.isNeedBrick(brick)))
      .sort((a, b) => away(a) - away(b))[0];
    if (pile.length === 0) this.turn(false);
    else if (basket) this.go({ x: basket.nodeRes.x + 92 * Math.sign(player.node.x - basket.nodeRes.x), y: basket.nodeRes.y });
    // Throws bricks that no basket needs over the edge of the site.
    else this.go({ x: 0, y: -190 });
  }
  private turn(brings: boolean): void {
    this.brings = brings;
    this.thinks = this.thought;
  }

  private go({ x, y }: Point): void {
    const { node } = this.player;
    const far = Math.abs(x - node.x) > 60;
    // Far goals are reached by way of the lane. From 0,-150 to x 300, the worker heads for 40,-46,
    // then along the lane, and leaves it for the goal's own height once within 60 sideways.
    const goal = far && Math.abs(node.y - LANE) > 8 ? { x: node.x + 40 * Math.sign(x - node.x), y: LANE } : { x, y: far ? LANE : y };
    const [dx, dy] = [goal.x - node.x, goal.y - node.y];
    const way = Math.hypot(dx, dy);
    // Stopping within 6 also avoids a division by zero at the goal itself.
    this.player.moveDir = way < 6 ? { x: 0, y: 0 } : { x: dx / way, y: dy / way };
    this.player.face(this.player.moveDir.x);
  }
}

/** Plays a shift, and returns its pay in 元. */
export async function carryBricks(play: Play, thought?: number): Promise<number> {
  await play.open('vMoveBrickGameDialogV2');
  const { gameController } = play.view('vMoveBrickGameDialogV2');
  const worker = new SteadyWorker(gameController, thought);
  while (gameController.worked < 1) {
    worker.work(FRAME);
    await play.live({ seconds: FRAME });
    await skipTalk(play);
  }
  return gameController.earned;
}

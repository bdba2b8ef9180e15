import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { MoveBrickProductLineRow } from '@/game/bricks/rows';
import { Brick } from './Brick';
import type { BrickSite } from './BrickSite';
import { beltSide } from './beltNode';

/** Bricks that an ordinary belt can hold. */
const STORE = 5;
/**
 * The belt in its own coordinates, running to the right. Bricks come out of the machine at `mouth` and line up from `end` on; after `places` bricks
 * the next lie on top.
 */
const BELT = { mouth: -70, end: 98, step: 35, top: 45, places: 5, layer: 14 };
/** Half the length of press and belt. `REACH`: distance from which an arm still gets a brick, from every side. */
const HALF = 118;
const REACH = { x: 40, y: 118 };
const DROP_SPEED = 160;

/** Makes bricks of its kinds in turn, for as long as there is room on the belt. */
export class ProductionLine {
  readonly lineData: MoveBrickProductLineRow;
  readonly node: Node;
  private readonly side: 1 | -1;
  private readonly ready: Brick[] = [];
  private made = 0;
  private usedTime = 0;

  constructor(
    readonly lineId: number,
    site: BrickSite,
    private readonly store = STORE,
  ) {
    this.lineData = cfg.get_move_brick_product_line_db(lineId)!;
    this.node = site.getLineResource();
    this.node.zIndex = -this.node.y;
    this.side = beltSide(this.node);
    // Each belt has some bricks already when the shift begins.
    for (let i = 0; i < Math.min(3, store); i++) this.makeBrick();
  }

  tryUpdate(dt: number): void {
    if (this.ready.length >= this.store) return;
    this.usedTime += dt;
    if (this.usedTime < this.lineData.pace) return;
    this.usedTime = 0;
    this.makeBrick();
  }

  isHasBrick(): boolean {
    return this.ready.length > 0;
  }
  isCanGenerateBrick(brickId: number): boolean {
    return this.lineData.brickId.includes(brickId);
  }
  getBrickAmount(brickId: number): number {
    return this.ready.filter((brick) => brick.brickId === brickId).length;
  }
  /** Returns where a carrier stands to pick up. */
  getNearPos(): Point {
    return { x: this.node.x + (BELT.end + 34) * this.side, y: this.node.y };
  }
  isNear({ x, y }: Point, margin = 0): boolean {
    return Math.abs(x - this.node.x) <= HALF + REACH.x + margin && Math.abs(y - this.node.y) <= REACH.y;
  }

  /** Takes the wanted brick that lies nearest to a person. The others move up. */
  pickUp({ x }: Point, isWanted: (brick: Brick) => boolean = () => true): Brick | undefined {
    const away = (one: Brick) => Math.abs(this.node.x + one.x - x);
    const brick = this.ready.filter(isWanted).reduce<Brick | undefined>((next, one) => (next && away(next) <= away(one) ? next : one), undefined);
    if (!brick) return undefined;
    this.ready.splice(this.ready.indexOf(brick), 1);
    for (const [place, one] of this.ready.entries()) this.send(one, place);
    return brick;
  }

  private makeBrick(): void {
    const { brickId } = this.lineData;
    const brick = new Brick(brickId[this.made++ % brickId.length]!);
    brick.setPosition(BELT.mouth * this.side, BELT.top);
    this.node.addChild(brick, 1);
    this.send(brick, this.ready.push(brick) - 1);
  }
  private send(brick: Brick, place: number): void {
    const x = (BELT.end - (place % BELT.places) * BELT.step) * this.side;
    const layer = Math.floor(place / BELT.places);
    stopTweens(brick);
    brick.zIndex = 1 + layer;
    tween(brick)
      .to(Math.abs(x - brick.x) / DROP_SPEED, { x, y: BELT.top + layer * BELT.layer })
      .start();
  }
}

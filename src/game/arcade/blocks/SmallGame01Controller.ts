import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { BoxCollider, CircleCollider, type Collider } from '@/engine/physics/collider';
import { physics } from '@/engine/physics/physics';
import { RigidBody } from '@/engine/physics/rigidBody';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { random, randomOne } from '@/zvframework/tools/random';
import { formatTime } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { SHIELD, SmallGame01Shield } from './SmallGame01Shield';
import { buildWall, type Cell, COLUMNS, checkSwitchBlcok, ROWS } from './wall';

export const STATE = { CREATE_STONE: 0, EXECUTING: 1, SETTLEMENT: 2 } as const;
export const BLOCK = 48;
/** The upper left corner of the wall. */
export const WALL = { x: -118, y: 120 } as const;
const FLOOR = WALL.y - ROWS * BLOCK;
const TIME_LIMIT = 60;
const READY = 3;
const MELON_INTERVAL = 5 / 60;
const LOST = -2000;
const DRAG = 5;
const PISTON = { from: -664, to: -332, seconds: 90 } as const;
const MELON = { radius: 17, scales: [0.85, 1] } as const;
const FALLS = 2.6;
/** A rim at the end of the wall, so that melons pile up a little before they roll to the door. */
const RIM = { width: 14, height: 4 } as const;
/** Seconds between two melons that leave the lorry, so that the last ones come in the last seconds. */
const UNLOADING_INTERVAL = 0.7;
const DOOR = { width: 30, height: 300 } as const;

interface Block {
  idx: number;
  node: Node;
  phy: Node;
}
interface Gesture {
  cell: Cell;
  x: number;
  y: number;
  target: Cell | null;
  way: { x: number; y: number };
  amount: number;
}

const solid = <T extends Collider>(node: Node, kind: new () => T, settings: Partial<T>): T => {
  const collider = node.addComponent(kind);
  collider.enabled = false;
  Object.assign(collider, { solid: true, friction: 0.1, restitution: 0.12, ...settings });
  collider.enabled = true;
  return collider;
};
const middleOf = ({ row, col }: Cell): { x: number; y: number } => ({ x: WALL.x + BLOCK * (col + 0.5), y: WALL.y - BLOCK * (row + 0.5) });

/** The game 顶门: for a minute melons roll towards a door, and crates that the player removes from a wall make room for them. */
export class SmallGame01Controller extends Component {
  /** Melons in a game. With 80, a player who does nothing loses after fifty seconds, and a good one wins five times in six. */
  stoneAmount = 80;
  blockMap: (Block | null)[][] = [];
  shield!: SmallGame01Shield;
  time = 0;
  /** Called with the figure's next motion: `spell`, `tui`, `victory`, `defeat`. */
  fOnMotion: (motion: string) => void = () => {};
  fOnTime: (left: string) => void = () => {};
  fOnEnd: (bWin: boolean) => void = () => {};
  /** Called with x of the cup of tea, which comes nearer while the minute passes. */
  fOnPiston: (x: number) => void = () => {};
  private readonly fsm = new SFSM();
  private stones: Node[] = [];
  /** Melons that are still on the lorry. */
  private waiting: Node[] = [];
  private sinceTip = 0;
  private made = 0;
  private sinceStone = 0;
  private sinceStart = 0;
  private gesture: Gesture | null = null;
  private layer!: Node;

  begin(door: Node, touched: Node): void {
    this.layer = this.node.addChild(new Node());
    this.node.addChild(door);
    door.setPosition(SHIELD.start, FLOOR + DOOR.height / 2);
    this.shield = door.addComponent(SmallGame01Shield);
    // The door's collider is higher than its picture, so that no melon can fly over it.
    solid(door, BoxCollider, { size: { width: DOOR.width, height: 2 * DOOR.height }, offset: { x: 0, y: DOOR.height / 2 } });
    this.buildGround();
    const { CREATE_STONE, EXECUTING, SETTLEMENT } = STATE;
    this.fsm.rgState(CREATE_STONE, this.enterCreate, this.waitReady, null, this);
    this.fsm.rgState(EXECUTING, () => this.fOnMotion('tui'), this.execute, null, this);
    this.fsm.rgState(SETTLEMENT, this.settle, null, null, this);
    this.fsm.setNextState(CREATE_STONE);
    this.fOnTime(formatTime(TIME_LIMIT, '%M:%S'));
    registerTouchHandler(touched, (touch) => this.onTouch(touch));
  }
  /** Builds the floor, and the wall that keeps the melons on this side of the lorry. */
  private buildGround(): void {
    const wall = (x: number, y: number, width: number, height: number): void => {
      solid(this.layer.addChild(new Node('ground')).setPosition(x, y), BoxCollider, { size: { width, height } });
    };
    wall(0, FLOOR - 30, 1600, 60);
    wall(WALL.x + COLUMNS * BLOCK + 30, 220, 60, 1000);
    wall(WALL.x + RIM.width / 2, WALL.y + RIM.height / 2, RIM.width, RIM.height);
  }

  override update(dt: number): void {
    // While a dialog is open, melons and people stand still.
    if (!this.isRunning()) {
      physics.enabled = false;
      return;
    }
    physics.enabled = true;
    this.step(dt);
  }
  isRunning: () => boolean = () => true;
  override onDestroy(): void {
    physics.enabled = true;
  }
  private step(dt: number): void {
    this.fsm.update(dt);
    this.spout(dt);
    this.tip(dt);
  }
  get state(): number {
    return this.fsm.getCurState();
  }

  // ——— melons that fall in

  private spout(dt: number): void {
    this.sinceStone += dt;
    if (this.sinceStone < MELON_INTERVAL) return;
    this.sinceStone = 0;
    if (this.made < this.stoneAmount) this.makeStone();
    const lost = this.stones.findIndex(({ y }) => y <= LOST);
    if (lost >= 0) this.stones.splice(lost, 1)[0]!.destroy();
  }
  private makeStone(): void {
    const stone = this.layer.addChild(picture(`game/blocks/melon${(this.made % 5) + 1}`), -1);
    stone.name = 'stone';
    const scale = randomOne(MELON.scales)!;
    stone.scale = scale;
    stone.setPosition(SPOUT_AT.x + random(0, 10), SPOUT_AT.y + random(0, 10));
    stone.active = false;
    Object.assign(stone.addComponent(RigidBody), { gravityScale: FALLS, fixedRotation: false });
    solid(stone, CircleCollider, { radius: MELON.radius });
    this.stones.push(stone);
    this.waiting.push(stone);
    this.made++;
  }
  /** Drops one melon from the lorry at a time, because the door couldn't hold all at once. */
  private tip(dt: number): void {
    this.sinceTip += dt;
    if (this.sinceTip < UNLOADING_INTERVAL) return;
    this.sinceTip -= UNLOADING_INTERVAL;
    const stone = this.waiting.shift();
    if (!stone) return;
    stone.active = true;
    stone.getComponent(RigidBody)!.linearVelocity = { x: random(-190, -90), y: 0 };
  }

  // ——— the wall of blocks

  private enterCreate(): void {
    this.fOnMotion('spell');
    this.blockMap = buildWall().map((row, r) =>
      row.map((idx, c): Block => {
        const at = middleOf({ row: r, col: c });
        const node = this.layer.addChild(picture(`game/blocks/crate${idx}`)).setPosition(at.x, at.y);
        const phy = this.layer.addChild(new Node('wall')).setPosition(at.x, at.y);
        solid(phy, BoxCollider, { size: { width: BLOCK, height: BLOCK } });
        return { idx, node, phy };
      }),
    );
  }
  private waitReady(dt: number): void {
    this.sinceStart += dt;
    if (this.sinceStart >= READY) this.fsm.setNextState(STATE.EXECUTING);
  }
  get kinds(): (number | null)[][] {
    return this.blockMap.map((row) => row.map((block) => block?.idx ?? null));
  }

  // ——— time limit and result

  private execute(dt: number): void {
    this.time += dt;
    this.fOnTime(formatTime(Math.ceil(Math.max(0, TIME_LIMIT - this.time)), '%M:%S'));
    this.fOnPiston(PISTON.from + ((PISTON.to - PISTON.from) * this.time) / PISTON.seconds);
    this.shield.step(dt);
    if (this.time >= TIME_LIMIT || this.shield.node.x <= SHIELD.end) this.fsm.setNextState(STATE.SETTLEMENT);
  }
  private settle(): void {
    const bWin = this.time >= TIME_LIMIT;
    this.fOnMotion(bWin ? 'victory' : 'defeat');
    if (bWin) game.mgrSmallGame01.commitProgress();
    game.mgrSound.play(bWin ? SOUND.levelUp : SOUND.wrong);
    this.fOnEnd(bWin);
  }

  // ——— touches and swapping blocks

  /** Handles touches; places are measured from the upper left corner of the wall. */
  private onTouch(touch: Touch): void {
    if (!this.isRunning()) return;
    const at = this.node.toLocal(touch.getLocation());
    const [x, y] = [at.x - WALL.x, at.y - WALL.y];
    if (touch.bBegin) this.press(x, y);
    else if (touch.bMove) this.drag(x, y);
    else this.letGo();
  }
  private blockAt({ row, col }: Cell): Block | null {
    return this.blockMap[row]?.[col] ?? null;
  }
  private press(x: number, y: number): void {
    const cell = { row: Math.floor(-y / BLOCK), col: Math.floor(x / BLOCK) };
    this.gesture = this.blockAt(cell) && { cell, x, y, target: null, way: { x: 0, y: 0 }, amount: 0 };
  }
  private drag(x: number, y: number): void {
    const { gesture } = this;
    if (!gesture) return;
    const [dx, dy] = [x - gesture.x, y - gesture.y];
    if (!gesture.target) {
      if (Math.max(Math.abs(dx), Math.abs(dy)) <= DRAG) return;
      const way = Math.abs(dx) > Math.abs(dy) ? { x: Math.sign(dx), y: 0 } : { x: 0, y: Math.sign(dy) };
      const target = { row: gesture.cell.row - way.y, col: gesture.cell.col + way.x };
      if (this.blockAt(target)) Object.assign(gesture, { target, way });
      // The first movement decides the direction, the next ones the distance.
      return;
    }
    gesture.amount = Math.min(1, Math.max(0, (dx * gesture.way.x + dy * gesture.way.y) / BLOCK));
    this.show(gesture.cell, gesture.target, gesture.amount);
  }
  private show(a: Cell, b: Cell, amount: number): void {
    const [from, to] = [middleOf(a), middleOf(b)];
    const [first, second] = [this.blockAt(a)!, this.blockAt(b)!];
    // One of the two crates may still be sliding back from an earlier swap that failed.
    for (const { node } of [first, second]) stopTweens(node);
    first.node.zIndex = 2;
    first.node.setPosition(from.x + (to.x - from.x) * amount, from.y + (to.y - from.y) * amount);
    second.node.setPosition(to.x + (from.x - to.x) * amount, to.y + (from.y - to.y) * amount);
  }
  private letGo(): void {
    const { gesture } = this;
    this.gesture = null;
    if (!gesture?.target || gesture.amount === 0) return;
    const falls = gesture.amount < 0.5 ? [] : checkSwitchBlcok(this.kinds, gesture.cell, gesture.target);
    if (falls.length > 0) {
      this.swap(gesture.cell, gesture.target, falls);
      return;
    }
    for (const cell of [gesture.cell, gesture.target]) {
      const { node } = this.blockAt(cell)!;
      tween(node)
        .to(0.3, middleOf(cell), ease.backOut)
        .call(() => (node.zIndex = 0))
        .start();
    }
  }
  /** Swaps two crates. The crates in `falls`, which then stand in a line of one kind, fall out of the wall, and their places stay empty. */
  swap(a: Cell, b: Cell, falls: readonly Cell[]): void {
    const [first, second] = [this.blockAt(a)!, this.blockAt(b)!];
    this.blockMap[a.row]![a.col] = second;
    this.blockMap[b.row]![b.col] = first;
    for (const cell of [a, b]) {
      const { node, phy } = this.blockAt(cell)!;
      const { x, y } = middleOf(cell);
      node.setPosition(x, y);
      node.zIndex = 0;
      phy.setPosition(x, y);
    }
    for (const cell of falls) this.drop(cell);
    game.mgrSound.play(SOUND.brick);
  }
  private drop({ row, col }: Cell): void {
    const block = this.blockMap[row]![col]!;
    this.blockMap[row]![col] = null;
    stopTweens(block.node);
    block.phy.destroy();
    block.node.zIndex = 3;
    const body = block.node.addComponent(RigidBody);
    Object.assign(body, { gravityScale: FALLS, fixedRotation: false });
    body.linearVelocity = { x: random(-40, 40), y: 160 };
    body.angularVelocity = random(-140, 140);
    tween(block.node).delay(3).removeSelf().start();
  }
}
/** Place where new melons appear, at the upper right. */
const SPOUT_AT = { x: 352, y: 330 } as const;

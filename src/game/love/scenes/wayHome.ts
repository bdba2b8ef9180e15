/*
 * Moves a van along an endless road of two pictures, tells a story on the way and ends the ride at
 * a tower. The opening script sets flags and the update of every frame acts on them: one lets the
 * road scroll, one permits the tower, and one records that it has been placed. Once the tower
 * reaches the middle, the update stops the road and starts the closing script.
 */
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { area, flat, group, image, picture, spot } from '@/kit/words';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { stage, thing } from '@/world/playlet/playletStage';
import { game } from '@/zvframework/game';

const ROAD = { width: 1280, height: 576 } as const;

export const wayHome = stage({ ground: '' }, [
  image('spriteLoad1', ROAD, { x: 0, y: 0, path: 'game/journey/fields' }),
  image('spriteLoad2', ROAD, { x: 1280, y: 0, path: 'game/journey/fields' }),
  group('nodeYX', area({}, [picture('game/journey/tower', { x: 0, y: 0 })]), { x: 0, y: 34, hidden: true }),
  group('nodePaizi', area({}, [picture('scene/ride/sign', { x: 0, y: 0 })]), { x: 0, y: -56, hidden: true }),
  spot('nodeAfter', { x: 0, y: 0 }),
  thing('nodeCar', 'scene/ride/van', { x: -800, y: -112 }),
  spot('spriteBlack', { x: 0, y: 0 }),
  group('nodeMask', flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }), { x: 0, y: 0, hidden: true }),
]);

const SPEED = 1160 / 3;
const [WIDE, HALF, FAR] = [1280, 640, 1100];
/** Distance of the town's sign behind the clock tower. */
const SIGN = 100;

/** The bus ride home. The fields go by until the story is over; then the clock tower appears. */
export abstract class WayHome extends playlet<typeof wayHome>() {
  /** The story on the way. */
  protected abstract readonly storyId: number;
  /** Called at the end of the ride. */
  protected abstract arrived(): void;
  override bFullScreen = false;
  readonly centerPosX = -160;
  override moveSpeed = SPEED;
  /** Whether the road is moving. */
  bRun = false;
  /** `bShowYongxing`: whether the town may appear. `bMoveYongxing`: whether it has appeared. */
  bShowYongxing = false;
  bMoveYongxing = false;
  private leftBg!: Node;

  protected override buildUi(): void {
    this.leftBg = this.spriteLoad2.node;
    this.nodeYX.x = this.leftBg.x + HALF + WIDE;
    if (game.mgrGameTimer.isInChallenge()) this.moveSpeed *= 5;
    tween(this.nodeCar).by(0.16, { y: 3 }).by(0.16, { y: -3 }).repeat().start();
    this.act(this.drive());
  }
  private *drive(): Script {
    const { nodeMask, nodeCar, centerPosX } = this;
    nodeMask.active = true;
    yield this.wait(0.5);
    yield this.fade(nodeMask, 0, 1);
    // Time is distance over speed: from -800 to -160 are 640 units, about 1.7 seconds at the
    // normal speed. Until then the van moves and the road stands still.
    yield this.go(nodeCar, { x: centerPosX }, (centerPosX - nodeCar.x) / this.moveSpeed);
    this.bRun = true;
    yield this.wait(2);
    yield this.tell(this.storyId);
    // This is only a permission. The tower appears when the next road picture wraps round, so that
    // it enters at a seam.
    this.bShowYongxing = true;
    this.moveSpeed = 2 * SPEED;
  }
  private *arrive(): Script {
    yield this.go(this.nodeCar, { x: FAR }, (FAR - this.nodeCar.x) / this.moveSpeed);
    yield this.fade(this.nodeMask, 255, 1);
    this.closeDialog(true);
    this.arrived();
  }

  protected override updateAnimation(dt: number): void {
    const { nodeYX, nodePaizi } = this;
    if (this.bRun) this.scroll(this.moveSpeed * dt);
    nodeYX.active = this.bMoveYongxing;
    nodePaizi.active = this.bMoveYongxing;
    nodePaizi.x = nodeYX.x + SIGN;
    // The tower starts at about 640 and ends the ride at 0 or just below. Clearing `bRun` keeps
    // the closing script from starting again in the next frame.
    if (!this.bRun || !this.bMoveYongxing || nodeYX.x > 0) return;
    this.bRun = false;
    this.act(this.arrive());
  }
  private scroll(by: number): void {
    const roads = [this.spriteLoad1.node, this.spriteLoad2.node] as const;
    // Both pictures move before either wraps, because the wrap reads the other one's new position.
    for (const road of roads) road.x -= by;
    if (this.bMoveYongxing) this.nodeYX.x -= by;
    for (const [i, road] of roads.entries()) {
      if (road.x >= -WIDE) continue;
      const other = roads[1 - i]!;
      // The overshoot is kept: with the pictures at -1290 and -10, the first goes to 1270, and no
      // gap opens.
      road.x = other.x + WIDE;
      this.leftBg = other;
      // A tower that has appeared scrolls with the road and must not be set back to a seam.
      if (this.bMoveYongxing) continue;
      this.nodeYX.x = other.x + HALF;
      this.bMoveYongxing = this.bShowYongxing;
    }
  }
}

import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { dressAsRole } from '@/world/role/wardrobe';
import { SecurityPostRoleController } from '@/world/stage/SecurityPostRoleController';
import { DEPTH } from './depth';
import type { Furniture } from './Furniture';
import type { HouseBrowsingController } from './HouseBrowsingController';
import { type Pose, poseIn, poseOn, poseOnFloor } from './poses';

const SCALE = 0.47;
const SPEED = 150;

/** The player at home: walks through the rooms, sits down and lies down. Any steering makes them get up. */
export class HouseBrowsingRoleController extends SecurityPostRoleController {
  houseBrowsingController: HouseBrowsingController | null = null;
  protected override readonly anims = { run: 'ty_walk', idle: 'ty_idle' };
  private used: Furniture | null = null;
  private bDines = false;
  /** The ring on the floor that shows where the player stands. */
  private ring!: Node;
  /** Where the player stood before sitting or lying down. */
  private stoodAt: Point = { x: 0, y: 0 };

  override tryStart(): void {
    super.tryStart(SCALE);
    dressAsRole(this.spine);
    this.setMoveSpeed(SPEED);
    this.ring = this.node.addChild(picture('map/roleRing'), -1);
    this.ring.scale = 1.1;
  }
  protected override sortIn(): void {
    if (!this.bLockAnim) this.node.zIndex = DEPTH.of(this.node.y);
  }

  /** Whether seats and beds are offered: not while the player sits or lies. */
  isShowBtn(): boolean {
    return !this.bLockAnim;
  }
  sit(seat: Furniture): void {
    const eats = this.houseBrowsingController?.panel.hasMeal(seat) ?? false;
    const left = this.houseBrowsingController?.panel.checkFurnitureInRight(seat) ?? true;
    this.take(poseOn(seat, left, eats), seat);
  }
  sleep(bed: Furniture): void {
    // By day a person may stand in front of the bed. The player in the bed must not be drawn over them.
    const depth = this.houseBrowsingController?.panel.bChangeDay ? DEPTH.above : bed.zIndex + 1;
    this.take(poseIn(bed, depth), bed);
    bed.tuckIn(this.node.parent!, depth);
  }
  sleepNoBed(x: number, y: number): void {
    this.take(poseOnFloor({ x, y }), null);
  }

  /** Sits at the table until everybody gets up. */
  dine(pose: Pose): void {
    this.take(pose, null);
    this.bDines = true;
  }
  riseFromTable(): void {
    this.bDines = false;
    this.getUp();
  }

  private take(pose: Pose, piece: Furniture | null): void {
    this.getUp();
    this.stoodAt = this.node.position;
    this.used = piece;
    if (piece) piece.bSit = true;
    this.bLockAnim = true;
    this.halt();
    this.stopMove();
    pose.strike(this.node, this.spine, SCALE);
    this.ring.active = false;
  }
  private getUp(): void {
    if (!this.bLockAnim || this.bDines) return;
    if (this.used) {
      this.used.uncover();
      this.used.bSit = false;
    }
    this.used = null;
    this.bLockAnim = false;
    this.node.position = this.stoodAt;
    this.spine.angle = 0;
    this.spine.scale = SCALE;
    this.ring.active = true;
  }
  protected override move(direction: Point): void {
    if (this.bDines) return;
    this.getUp();
    super.move(direction);
  }

  override follow(way: readonly Point[], arrived: () => void): void {
    this.getUp();
    super.follow(way, arrived);
  }
}

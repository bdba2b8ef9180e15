import { apply, type Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { Tools } from '@/zvframework/Tools';
import type { SortingBelt } from '../views/SortingBelt';
import { laneOf } from './belt';

const DEGREES = 180 / Math.PI;
const ON_BELT = 1;
const ON_TRACK = 2;
/** Opacity of a track that the player is still drawing. */
const PALE = 178.5;

/** A track that leads parcels from one lane to another: a bend, a straight piece, and a bend. It leans towards its end. */
export class DiversionTrack {
  /** The bend at the start, the way across, the bend at the end. */
  readonly trackNodes: readonly [Node, Node, Node];
  readonly p1: Point;
  readonly p2: Point;
  readonly p3: Point;
  readonly p4: Point;
  readonly p5: Point;
  readonly p6: Point;
  readonly fromIndex: number;
  readonly toIndex: number;
  bDestroyed = false;
  /** Whether the first parcel of a group is on the track or has passed it. Then no other group can use it. */
  bTaken = false;
  private buttonClose: Node | null = null;
  private dirGuide: Node | null = null;
  private curMoveTime = -1;
  private stage1Duration = 0;
  private stage2Duration = 0;
  private stage3Duration = 0;
  private targetAngle = 0;

  constructor(
    from: Point,
    to: Point,
    readonly bShow: boolean,
    private readonly panel: SortingBelt,
  ) {
    this.trackNodes = panel.getTrackNodes(from, to);
    this.fromIndex = panel.getTrackIndex(from.x - to.x, from.y);
    this.toIndex = panel.getTrackIndex(to.x - from.x, to.y);
    this.layPieces(from, to);

    const [first, , last] = this.trackNodes;
    const side = to.x > from.x ? 1 : -1;
    const up = to.y > from.y ? 1 : -1;
    const on = (piece: Node, x: number, y: number): Point => apply(piece.localMatrix, { x: (x * piece.width) / 2, y: (y * piece.height) / 2 });
    this.p1 = on(first, -side, 0);
    this.p2 = first.position;
    this.p3 = on(first, 0, up);
    this.p4 = on(last, 0, -up);
    this.p5 = last.position;
    this.p6 = on(last, side, 0);
    if (!bShow) this.addSigns(from, side, up);
  }

  /** Places the three pieces. All are sheared by the same angle and made wider to match, so that their bands meet without gaps. */
  private layPieces(from: Point, to: Point): void {
    const [first, middle, last] = this.trackNodes;
    first.position = from;
    last.position = to;
    middle.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
    middle.height = Math.abs(to.y - from.y) - first.height;
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const steep = dy / Math.hypot(dx, dy);
    for (const piece of this.trackNodes) {
      piece.skewX = Math.acos(steep) * DEGREES * (dx < 0 ? -1 : 1);
      piece.width /= Math.abs(steep);
      if (this.bShow) piece.opacity = PALE;
      this.panel.goodsRoot.addChild(piece, ON_BELT);
    }
  }
  /** Adds the button that removes the track, and the arrow that shows its direction. */
  private addSigns(from: Point, side: 1 | -1, up: 1 | -1): void {
    this.buttonClose = this.panel.trackCloseNode(() => this.destroy());
    this.buttonClose.setPosition(from.x + 25 * side, from.y - 25 * (side < 0 ? 1 : up));
    this.dirGuide = this.panel.trackDirNode;
    this.dirGuide.setPosition(from.x - 35 * side, from.y);
    this.dirGuide.scaleX = side;
    this.dirGuide.scaleY = -up;
    for (const sign of [this.buttonClose, this.dirGuide]) this.panel.goodsRoot.addChild(sign, ON_TRACK);
  }

  get moveDir(): 1 | -1 {
    return this.fromIndex <= 3 ? 1 : -1;
  }
  /** x at which parcels on the lane reach the track. */
  get startX(): number {
    const [first] = this.trackNodes;
    return first.x - (this.moveDir * first.width) / 2;
  }
  /** Whether parcels that move in this direction can turn onto the track now, while the first one crosses the first half of the bend. */
  isNear(dir: number, x: number): boolean {
    const ends = [this.startX, this.trackNodes[0].x];
    return dir === this.moveDir && x >= Math.min(...ends) && x <= Math.max(...ends);
  }

  /** Hides the button, because a track in use can't be removed. */
  hideCloseButton(): void {
    this.bTaken = true;
    if (this.buttonClose?.isValid) this.buttonClose.active = false;
  }

  /** Moves the first parcel along the track. Returns true at the end. */
  moveWithTrack(head: Node, speed: number, dt: number): boolean {
    if (this.curMoveTime < 0) this.begin(head, speed);
    this.curMoveTime += dt;
    const { stage1Duration: bend, stage2Duration: across, stage3Duration: end, targetAngle } = this;
    let time = this.curMoveTime;
    if (time < bend) {
      head.position = Tools.bezierLerp(this.p1, this.p2, this.p3, time / bend);
      head.angle = Tools.lerpAngle(0, targetAngle, time / bend);
      return false;
    }
    time -= bend;
    if (time < across) {
      const part = time / across;
      head.setPosition(this.p3.x + part * (this.p4.x - this.p3.x), this.p3.y + part * (this.p4.y - this.p3.y));
      head.angle = targetAngle;
      return false;
    }
    time -= across;
    if (time < end) {
      head.position = Tools.bezierLerp(this.p4, this.p5, this.p6, time / end);
      head.angle = Tools.lerpAngle(targetAngle, 0, time / end);
      return false;
    }
    return true;
  }
  private begin(head: Node, speed: number): void {
    const { p1, p2, p3, p4, p5, p6, moveDir } = this;
    const long = Tools.pDistance;
    this.stage1Duration = (long(p1, p2) + long(p2, p3)) / speed;
    this.stage2Duration = long(p3, p4) / speed;
    this.stage3Duration = (long(p4, p5) + long(p5, p6)) / speed;
    // The parcel leans like the track, seen in the direction in which it moves.
    const lean = Tools.angleBetweenVectors({ x: p4.x - p3.x, y: p4.y - p3.y }, { x: moveDir, y: 0 });
    const down = laneOf(this.toIndex) > laneOf(this.fromIndex);
    this.targetAngle = lean * moveDir * (down ? -1 : 1);
    this.curMoveTime = Math.abs(head.x - p1.x) / speed;
  }

  destroy(): void {
    if (this.bDestroyed) return;
    this.bDestroyed = true;
    if (!this.bShow) this.panel.removeTrack(this);
    for (const node of [...this.trackNodes, this.buttonClose, this.dirGuide]) node?.destroy();
  }
}

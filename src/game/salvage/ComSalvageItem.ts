import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { PolygonCollider } from '@/engine/physics/collider';

/** Colours of a thing that lies below others, and of one that is free. */
const [DARK, LIT] = [0x6b7aa8, 0xffffff] as const;
const CORNERS = 10;
/** Size of the outline as a part of the picture, because the drawing doesn't reach its edges. */
const SNUG = 0.4;
/** How quickly a thing follows the finger. */
const FOLLOW = 14;
/** Degrees that a thing swings for each design unit a second. */
const SWING = 0.05;
/** Most degrees that a thing swings. */
const SWING_MOST = 24;

/** A thing in the pile on the quay. */
export class ComSalvageItem extends Component {
  itemId = 0;
  level = 0;
  private pile: readonly ComSalvageItem[] = [];
  private outline!: PolygonCollider;
  /** Its place in the pile. It goes back there if the player drops it anywhere else. */
  private home: Point = { x: 0, y: 0 };
  private turn = 0;
  /** Called once, when nothing lies on it any more. */
  fOnUncovered: () => void = () => {};
  private bFree: boolean | null = null;

  initData(itemId: number, level: number, pile: readonly ComSalvageItem[]): void {
    this.itemId = itemId;
    this.level = level;
    this.pile = pile;
    this.home = { ...this.node.position };
    this.turn = this.node.angle;
    this.outline = this.node.addComponent(PolygonCollider);
    const { width, height } = this.node;
    this.outline.points = Array.from({ length: CORNERS }, (_, i) => {
      const angle = (2 * Math.PI * i) / CORNERS;
      return { x: SNUG * width * Math.cos(angle), y: SNUG * height * Math.sin(angle) };
    });
  }
  /** Whether nothing lies on it. */
  isCanMove(): boolean {
    return !this.pile.some((other) => other.level < this.level && other.outline.overlaps(this.outline));
  }
  refreshBlack(): void {
    const bFree = this.isCanMove();
    if (bFree === this.bFree) return;
    if (bFree && this.bFree === false) this.fOnUncovered();
    this.bFree = bFree;
    this.node.color = bFree ? LIT : DARK;
  }

  /** Moves it towards the finger, a little late because it is heavy with water. */
  pull(to: Point, dt: number): void {
    const share = 1 - Math.exp(-FOLLOW * dt);
    const { x, y } = this.node.position;
    const [dx, dy] = [(to.x - x) * share, (to.y - y) * share];
    this.node.setPosition(x + dx, y + dy);
    const wanted = Math.max(-SWING_MOST, Math.min(SWING_MOST, (-dx / Math.max(dt, 0.001)) * SWING));
    this.node.angle += (wanted - this.node.angle) * share;
  }
  goHome(): void {
    this.node.setPosition(this.home.x, this.home.y);
    this.node.angle = this.turn;
  }
}

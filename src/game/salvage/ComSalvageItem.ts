import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { PolygonCollider } from '@/engine/physics/collider';

/** What lies under something waits in the dark. */
const [DARK, LIT] = [0x6b7aa8, 0xffffff] as const;
const CORNERS = 10;
/** An outline follows the drawing, not the edges of its picture. */
const SNUG = 0.4;
/** How closely wet things follow the finger. */
const FOLLOW = 14;
/** How much they swing. */
const SWING = 0.05;
/** How far it swings at most. */
const SWING_MOST = 24;

/** One thing of the pile. */
export class ComSalvageItem extends Component {
  itemId = 0;
  level = 0;
  private pile: readonly ComSalvageItem[] = [];
  private outline!: PolygonCollider;
  /** Where it lies, or where the finger wants it. */
  private home: Point = { x: 0, y: 0 };
  private turn = 0;
  /** Told once when nothing lies on it any more. */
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
  /** Nothing that lies on it holds it down. */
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

  /** Where the finger wants it. It is heavy with water and comes a little late. */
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

import type { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Speaking } from './Speaking';

const MOST_TURNS = 1e6;
const [WALK, IDLE] = ['walk', 'idle'] as const;

/**
 * Somebody in the street before a stall. Whoever adds him says what he wants there; he walks up, takes a place, shows his wish and his patience,
 * speaks and goes. The places and the cards are in `stall` beside it, where food is tapped, or dragged onto somebody or into the bin.
 * @piece stage
 */
export class StallGuest extends Speaking {
  moveSpeed = 100;
  spine: Spine | null = null;
  private walk: Tween<Node> | null = null;
  /** When he last spoke, among those before the stall. */
  private turn = 0;

  /** False when nobody looks like that. */
  wear(figure: string, scale: number, parent = this.node): boolean {
    this.spine = game.mgrPool.get('spine', figure);
    if (!this.spine) return false;
    parent.addChild(this.spine, -1).setPosition(0, 0);
    this.spine.scale = scale;
    this.play(IDLE);
    return true;
  }
  play(animation: string): void {
    const { spine } = this;
    if (spine && spine.skeleton.animation !== animation) spine.play(animation);
  }
  face(bLeft: boolean): void {
    // Figures look to the left as they are drawn.
    if (this.spine) this.spine.scaleX = (bLeft ? 1 : -1) * Math.abs(this.spine.scaleX);
  }

  /** In a straight line. A new way takes the place of the last one, whose `arrived` never comes. */
  goTo(x: number, y: number, arrived?: () => void, bIdle = true, bWalk = true): void {
    const { node } = this;
    this.stand();
    if (x !== node.x) this.face(x < node.x);
    if (bWalk) this.play(WALK);
    this.walk = tween(node)
      .to(Math.hypot(x - node.x, y - node.y) / this.moveSpeed, { x, y })
      .call(() => {
        if (bIdle) this.play(IDLE);
        arrived?.();
      })
      .start();
  }
  /** Where he is, in the middle of a step. */
  stand(): void {
    this.walk?.stop();
  }

  override say(...words: Parameters<Speaking['say']>): void {
    super.say(...words);
    const others = this.node.parent?.children ?? [];
    this.turn = 1 + Math.max(0, ...others.map((node) => node.getComponent(StallGuest)?.turn ?? 0));
  }
  /** Sorts guests by their feet: lower on the screen is in front, and in a row whoever spoke last, so that his words can be read. */
  override lateUpdate(): void {
    super.lateUpdate();
    this.node.zIndex = Math.round(-this.node.y) + this.turn / MOST_TURNS;
  }
  override release(): void {
    this.stand();
    if (this.spine) game.mgrPool.put(this.spine);
    this.spine = null;
  }
}

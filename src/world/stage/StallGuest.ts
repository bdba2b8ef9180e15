import type { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Speaking } from './Speaking';

const MOST_TURNS = 1e6;
const [WALK, IDLE] = ['walk', 'idle'] as const;

/**
 * A customer at a stall in the street, who walks up, takes a place, waits, speaks and goes. The code that adds the customer says what they want. The
 * places and the cards are in `stall`, where food is tapped, or dragged onto a customer or into the bin.
 * @piece stage
 */
export class StallGuest extends Speaking {
  moveSpeed = 100;
  spine: Spine | null = null;
  private walk: Tween<Node> | null = null;
  /** Tells which customer spoke last: the later a customer has spoken, the higher is their number. */
  private turn = 0;

  /** Gives the customer a figure. Returns false if there is no such figure. */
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
    // Figures are drawn looking to the left.
    if (this.spine) this.spine.scaleX = (bLeft ? 1 : -1) * Math.abs(this.spine.scaleX);
  }

  /** Walks in a straight line. A new walk replaces the last one, whose `arrived` is then never called. */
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
  /** Stops the walk, also in the middle of a step. */
  stand(): void {
    this.walk?.stop();
  }

  override say(...words: Parameters<Speaking['say']>): void {
    super.say(...words);
    const others = this.node.parent?.children ?? [];
    this.turn = 1 + Math.max(0, ...others.map((node) => node.getComponent(StallGuest)?.turn ?? 0));
  }
  /** Sorts customers by their feet: lower on the screen is in front. In a row the last speaker is in front, so that their words can be read. */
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

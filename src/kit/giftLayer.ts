import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import './giftEffects';
import { name, type Place, settle } from './build';
import { type Piece, piece } from './piece';

/** For effects that don't say how long they take. */
const USUAL = 3;

/** Where the gifts of an audience pass by, one at a time. */
export class GiftLayer extends Component {
  private shown: AnimNode | null = null;
  private passed = 0;

  /** Fetches what may come, so that the first gift is there at once. */
  warm(effects: readonly string[]): void {
    for (const effect of new Set(effects)) if (effect) game.mgrPool.preload('animNode', effect, () => {});
  }
  /** In place of what plays now. Nothing happens for one that nobody knows. */
  play(effect: string): void {
    this.clear();
    if (!effect) return;
    this.shown = game.mgrPool.get('animNode', effect);
    if (!this.shown) return;
    this.node.addChild(this.shown);
    this.passed = 0;
  }
  clear(): void {
    if (this.shown) game.mgrPool.put(this.shown);
    this.shown = null;
  }
  override update(dt: number): void {
    if (!this.shown) return;
    this.passed += dt;
    if (this.passed >= (this.shown.seconds || USUAL)) this.clear();
  }
  override onDestroy(): void {
    this.clear();
  }
}

/**
 * Where the gifts of a stream's audience pass by: `giftLayer('gifts')`, `play('gift_bun')`. `kit/giftEffects` lists them.
 * @piece screens
 */
export const giftLayer = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: GiftLayer }> =>
  piece(() => {
    const node = settle(new Node(), place);
    return name(node, field, node.addComponent(GiftLayer), place);
  });

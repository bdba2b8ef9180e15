import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import './giftEffects';
import { name, type Place, settle } from './build';
import { type Piece, piece } from './piece';

/** Seconds of an effect that doesn't say how long it takes. */
const USUAL = 3;

/** The layer of a stream in which the gifts of viewers pass by, one at a time. */
export class GiftLayer extends Component {
  private shown: AnimNode | null = null;
  private passed = 0;

  /** Loads these effects, so that the first gift appears at once. */
  warm(effects: readonly string[]): void {
    for (const effect of new Set(effects)) if (effect) game.mgrPool.preload('animNode', effect, () => {});
  }
  /** Plays an effect in place of the present one. An unknown effect shows nothing. */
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
 * A layer in which the gifts of a stream's audience pass by. `giftLayer('gifts')` adds it, `play('gift_bun')` shows a gift. `kit/giftEffects` lists
 * them.
 * @piece screens
 */
export const giftLayer = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: GiftLayer }> =>
  piece(() => {
    const node = settle(new Node(), place);
    return name(node, field, node.addComponent(GiftLayer), place);
  });

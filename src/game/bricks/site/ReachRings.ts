import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import type { ComBrickRoleV2 } from './ComBrickRoleV2';

/** Above the sand, below everybody's feet. */
const ON_GROUND = -10_000;
const [FAINT, LIT] = [170, 255];
/** Whoever stands outside sees it: only where his hands reach the ring is green. */
const [OUTSIDE, INSIDE] = [0xffffff, color.leafDark];
/** Of a ring as it is drawn, for a basket and for the longer belt. */
const [BASKET, BELT] = [
  { scaleX: 0.84, scaleY: 1 },
  { scaleX: 1.4, scaleY: 1.7 },
];

/**
 * Rings on the ground round what the player's hands want next: while he has room, belts whose bricks somebody wants, and baskets for his bricks, also where
 * one will hang in a moment. Where they are busy it is green.
 */
export class ReachRings {
  private readonly rings: Node[] = [];

  constructor(private readonly ground: Node) {}

  show({ node: feet, extendWidth, brickAmount, maxAmount, taker, wantedLines, takers }: ComBrickRoleV2): void {
    const belts = brickAmount < maxAmount ? wantedLines : [];
    const wanted = [
      ...belts.map((one) => ({ at: one.node, wide: BELT, bNext: one.isNear(feet, extendWidth) })),
      ...takers.map((one) => ({ at: one.posNode, wide: BASKET, bNext: one === taker })),
    ];
    for (const [i, { at, wide, bNext }] of wanted.entries()) {
      const ring = (this.rings[i] ??= this.ground.addChild(picture('game/bricks/reach'), ON_GROUND));
      ring.active = true;
      ring.setPosition(at.x, at.y);
      Object.assign(ring, wide);
      ring.opacity = bNext ? LIT : FAINT;
      ring.color = bNext ? INSIDE : OUTSIDE;
    }
    for (const ring of this.rings.slice(wanted.length)) ring.active = false;
  }
}

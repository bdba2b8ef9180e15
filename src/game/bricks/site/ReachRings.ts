import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import type { ComBrickRoleV2 } from './ComBrickRoleV2';

/** Z-index above the sand and below all feet. */
const ON_GROUND = -10_000;
const [FAINT, LIT] = [170, 255];
/** Colours of a ring: white, and green where the player takes or hands over bricks now. */
const [OUTSIDE, INSIDE] = [0xffffff, color.leafDark];
/** Scale of a ring round a basket, and round a belt, which is longer. */
const [BASKET, BELT] = [
  { scaleX: 0.84, scaleY: 1 },
  { scaleX: 1.4, scaleY: 1.7 },
];

/**
 * Shows rings on the ground round what the player needs next: belts with wanted bricks while the player can carry more, and baskets, hanging or about
 * to hang, that want the carried bricks.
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

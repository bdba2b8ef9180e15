import { stopTweens, tween } from '@/engine/tween';
import type { Actor } from '@/world/actors/Actor';
import type { GameController } from './GameController';

const EVERY = 0.1;
/** After so many looks round a player who stands still, nothing new comes into sight any more. */
const ENOUGH = 10;
/** Of a crown that hides the player, so much is left. */
const THIN = 105;
const FADE = 0.25;
/** Where his head is, over his feet: legs may stand behind a trunk. */
const HEAD = { x: -12, y: 42, width: 24, height: 32 } as const;

/** Whether it is a tree, with a crown in which somebody can vanish. */
export const isTree = ({ name }: Actor): boolean => /^(Interactive)?Tree/.test(name);

/** The player is never lost behind a tree: one looks through the crown until he has passed. */
export class Foliage {
  private thin: readonly Actor[] = [];
  private stood = { x: 0, y: 0, looks: 0 };

  constructor(private readonly world: GameController) {
    world.registerCallback(() => this.look(), EVERY);
  }
  private look(): void {
    const { role } = this.world;
    if (!role) return;
    const { x, y } = role;
    if (x !== this.stood.x || y !== this.stood.y) this.stood = { x, y, looks: 0 };
    if (++this.stood.looks > ENOUGH) return;
    const head = { ...HEAD, x: x + HEAD.x, y: y + HEAD.y };
    const hiding = this.world.actorsIn(head, (actor) => actor.y < y && isTree(actor));
    for (const tree of this.thin) if (!hiding.includes(tree)) fade(tree, 255);
    for (const tree of hiding) if (!this.thin.includes(tree)) fade(tree, THIN);
    this.thin = hiding;
  }
}

function fade(tree: Actor, opacity: number): void {
  stopTweens(tree);
  tween(tree).to(FADE, { opacity }).start();
}

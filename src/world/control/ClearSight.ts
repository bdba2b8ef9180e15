import { stopTweens, tween } from '@/engine/tween';
import type { Actor } from '@/world/actors/Actor';
import { Decorate } from '@/world/actors/Decorate';
import type { GameController } from './GameController';

const EVERY = 0.1;
/** After so many looks round a player who stands still, nothing new comes into sight any more. */
const ENOUGH = 10;
/** Of what hides the player, so much is left. */
const THIN = 105;
const FADE = 0.25;
/** Where his head is, over his feet: legs may stand behind a trunk. */
const HEAD = { x: -12, y: 42, width: 24, height: 32 } as const;
/** From the middle of a lamp post to that of somebody whom it cuts in two. Its arm hangs over all heads. */
const POST = 22;

/** Whether it is a tree, with a crown in which somebody can vanish. */
export const isTree = ({ name }: Actor): boolean => /^(Interactive)?Tree/.test(name);

/** The player is never lost behind a tree, a lamp post or a stack of hay: one looks through it until he has passed. */
export class ClearSight {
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
    const isScenery = (actor: Actor) => actor instanceof Decorate || isTree(actor);
    const isAside = (actor: Actor) => actor.name === 'Lamp' && Math.abs(actor.x - x) > POST;
    const hiding = this.world.actorsIn(head, (actor) => actor.y < y && isScenery(actor) && !isAside(actor));
    for (const thing of this.thin) if (!hiding.includes(thing)) fade(thing, 255);
    for (const thing of hiding) if (!this.thin.includes(thing)) fade(thing, THIN);
    this.thin = hiding;
  }
}

function fade(thing: Actor, opacity: number): void {
  stopTweens(thing);
  tween(thing).to(FADE, { opacity }).start();
}

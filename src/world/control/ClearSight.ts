import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { stopTweens, tween } from '@/engine/tween';
import type { Actor } from '@/world/actors/Actor';
import { Decorate } from '@/world/actors/Decorate';
import { figureOf } from '@/world/actors/NPCBase';
import type { GameController } from './GameController';
import { around } from './WorldView';

const EVERY = 0.1;
/** Of what hides him, so much is left: two faces on each other can't be told apart. */
const THIN = { scenery: 105, people: 75 } as const;
const FADE = 0.15;
/** Marks the tweens here: others let people appear. */
const TAG = 31;
/** What is to be seen of somebody, over his feet. */
const SEEN = { x: -12, y: 16, width: 24, height: 60 } as const;
/** What a passer-by hides, up to his eyes: his hair may lie on another's chest. */
const FIGURE = { x: -22, y: 0, width: 44, height: 68 } as const;
/** Bushes and benches hide legs alone. */
const LOW = 50;
/** Whatever comes so near gives way, and is itself again only farther off: who walks along with the player doesn't flicker. */
const [COMES, GOES] = [8, 12];
/** From the middle of a lamp post to that of somebody whom it cuts in two. Its arm hangs over all heads. */
const POST = 22;
/** Round the player, where it matters whether one sees to whom he could speak. */
const NEAR = { width: 700, height: 500 } as const;

/** Whether it is a tree, with a crown in which somebody can vanish. */
export const isTree = ({ name }: Pick<Actor, 'name'>): boolean => /^(Interactive)?Tree/.test(name);
const isScenery = (actor: Actor): boolean => (actor instanceof Decorate && actor.height > LOW) || isTree(actor);
const isPost = ({ name }: Actor): boolean => name === 'Lamp';
/** People, animals, carts and cars. */
const isInStreet = (actor: Actor): boolean => Boolean(actor.resNode?.spine ?? figureOf(actor.name) ?? actor.onRoad);

const over = ({ x, y }: Readonly<Point>, part: Readonly<Rect>, wider = 0): Rect => ({
  x: x + part.x - wider,
  y: y + part.y,
  width: part.width + 2 * wider,
  height: part.height,
});

/**
 * The player is never lost behind a tree, a lamp post or whoever is in the street: one looks through them until he has passed, and through passers-by
 * and lamp posts that hide somebody to whom he can speak.
 */
export class ClearSight {
  private thin = new Set<Actor>();

  constructor(private readonly world: GameController) {
    world.registerCallback(() => this.look(), EVERY, true);
  }
  private look(): void {
    const { world } = this;
    const { role } = world;
    if (!role) return;
    const hosts = world.actorsIn(around(role, NEAR.width, NEAR.height), (actor) => this.isHost(actor));
    const hiding = new Set([
      ...this.before(role, (actor) => isScenery(actor) || isInStreet(actor)),
      ...hosts.flatMap((host) => this.before(host, (actor) => isPost(actor) || (isInStreet(actor) && !hosts.includes(actor)))),
    ]);
    for (const actor of this.thin) if (!hiding.has(actor)) fade(actor, 255);
    for (const actor of hiding) if (!this.thin.has(actor)) fade(actor, isScenery(actor) ? THIN.scenery : THIN.people);
    this.thin = hiding;
  }
  /** Whether the player goes up to him, or could speak to him now. Who passes by doesn't count. */
  private isHost(actor: Actor): boolean {
    // Of hundreds who are asked ten times a second, a few have something to offer.
    return (this.world.isGoneUpTo(actor) || this.world.offerOf(actor)?.bYields === false) && isInStreet(actor);
  }
  /** What stands before somebody's face. */
  private before(who: Actor, canHide: (actor: Actor) => boolean): Actor[] {
    const { x, y } = who;
    return this.world.actorsIn(over(who, SEEN, GOES), (actor) => {
      if (actor.y >= y || !canHide(actor) || (isPost(actor) && Math.abs(actor.x - x) > POST)) return false;
      return overlaps(over(who, SEEN, this.thin.has(actor) ? GOES : COMES), actor.resNode?.spine ? over(actor, FIGURE) : actor.rect);
    });
  }
}

/** Its picture alone: how much of the actor is there is for others to say. */
function fade({ resNode }: Actor, opacity: number): void {
  if (!resNode || resNode.renderNode === resNode) return;
  stopTweens(resNode.renderNode, TAG);
  tween(resNode.renderNode).to(FADE, { opacity }).withTag(TAG).start();
}

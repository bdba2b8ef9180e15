import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { stopTweens, tween } from '@/engine/tween';
import type { Actor } from '@/world/actors/Actor';
import { Decorate } from '@/world/actors/Decorate';
import { figureOf } from '@/world/actors/NPCBase';
import type { GameController } from './GameController';
import { around } from './WorldView';

const CHECK_SECONDS = 0.1;
/** Opacity of scenery and people that hide someone. People stay fainter, because two faces on top of each other are hard to tell apart. */
const THIN = { scenery: 105, people: 75 } as const;
const FADE = 0.15;
/** Tag of the tweens here, because other tweens change the opacity as well. */
const TAG = 31;
/** The part of a person that must stay visible, from their feet. */
const SEEN = { x: -12, y: 16, width: 24, height: 60 } as const;
/** The part of a passer-by that hides others. It ends at the eyes, because hair may cover another person's chest. */
const FIGURE = { x: -22, y: 0, width: 44, height: 68 } as const;
/** Height up to which scenery, such as bushes and benches, hides only legs. */
const LOW = 50;
/**
 * Map units around a person at which something becomes transparent, and at which it returns. They differ, so that a person walking along doesn't
 * flicker.
 */
const [COMES, GOES] = [8, 12];
/** Greatest distance from the middle of a lamp post at which it hides a person. Its arm hangs above all heads. */
const POST = 22;
/** The area around the player in which people they can talk to must stay visible. */
const NEAR = { width: 700, height: 500 } as const;

/** Whether the actor is a tree, whose crown can hide a whole person. */
export const isTree = ({ name }: Pick<Actor, 'name'>): boolean => /^(Interactive)?Tree/.test(name);
const isScenery = (actor: Actor): boolean => (actor instanceof Decorate && actor.height > LOW) || isTree(actor);
const isPost = ({ name }: Actor): boolean => name === 'Lamp';
/** Whether the actor is a person, an animal, a cart or a car. */
const isInStreet = (actor: Actor): boolean => Boolean(actor.resNode?.spine ?? figureOf(actor.name) ?? actor.onRoad);

const over = ({ x, y }: Readonly<Point>, part: Readonly<Rect>, wider = 0): Rect => ({
  x: x + part.x - wider,
  y: y + part.y,
  width: part.width + 2 * wider,
  height: part.height,
});

/**
 * Makes things transparent that hide someone. The player stays visible behind trees, lamp posts and everything in the street. People with whom the
 * player can talk stay visible behind passers-by and lamp posts.
 */
export class ClearSight {
  private thin = new Set<Actor>();

  constructor(private readonly world: GameController) {
    world.registerCallback(() => this.look(), CHECK_SECONDS, true);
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
  /** Whether the player is going to this actor or could talk to them now. Passers-by don't count. */
  private isHost(actor: Actor): boolean {
    // Asked for hundreds of actors ten times a second. Only a few of them have something to offer, so that is checked first.
    return (this.world.isGoneUpTo(actor) || this.world.offerOf(actor)?.bYields === false) && isInStreet(actor);
  }
  /** Returns everything that stands in front of a person's face. */
  private before(who: Actor, canHide: (actor: Actor) => boolean): Actor[] {
    const { x, y } = who;
    return this.world.actorsIn(over(who, SEEN, GOES), (actor) => {
      if (actor.y >= y || !canHide(actor) || (isPost(actor) && Math.abs(actor.x - x) > POST)) return false;
      return overlaps(over(who, SEEN, this.thin.has(actor) ? GOES : COMES), actor.resNode?.spine ? over(actor, FIGURE) : actor.rect);
    });
  }
}

/** Changes only the picture, because others set the opacity of the actor itself. */
function fade({ resNode }: Actor, opacity: number): void {
  if (!resNode || resNode.renderNode === resNode) return;
  stopTweens(resNode.renderNode, TAG);
  tween(resNode.renderNode).to(FADE, { opacity }).withTag(TAG).start();
}

import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { pDistance } from '@/zvframework/tools/geometry';
import type { Actor } from './Actor';
import { PathWalk } from './PathWalk';
import { theWorld } from './theWorld';

/** Seconds to fade away. */
const FADE = 0.5;
/** Map units: an actor from farther away starts just beyond the edge of the screen. */
const FAR = 640;
/** Most seconds of a walk; afterwards the actor is put at its end. */
const MAX_WALK_SECONDS = 15;

interface Walk {
  to: Readonly<Point>;
  idleAnim: string;
  left: number;
  done(): void;
}

/**
 * Lets an actor walk, speak and fade in a scene of the street. Their own behaviour rests meanwhile, and afterwards they are back where they were.
 * @piece street
 */
export class Acting {
  /** How the actor walks meanwhile; '' and 0: as usual. */
  moveAnim = '';
  moveSpeed = 0;
  private readonly way = new PathWalk();
  private walk: Walk | null = null;
  private bFading = false;
  private readonly before: { x: number; y: number; opacity: number; anim: string };

  constructor(readonly actor: Actor) {
    const { x, y, opacity } = actor;
    this.before = { x, y, opacity, anim: actor.resNode?.spine?.getCurAnimation() || 'idle' };
    actor.finishMotion();
    actor.acting = this;
    actor.opacity = 255;
    actor.playIdleAnim();
  }

  appear({ x, y }: Readonly<Point>): void {
    this.actor.setPosition(x, y);
  }
  /** Sends the actor to a place. `done`: called on arrival, if the way ends before, and if the actor is sent elsewhere meanwhile. */
  walkTo(to: Readonly<Point>, idleAnim: string, done: () => void): void {
    this.walk?.done();
    const side = Math.sign(this.actor.x - to.x) || 1;
    const edge = pDistance(this.actor, to) > FAR && MapData.nearestFree({ x: to.x + side * FAR, y: to.y });
    if (edge) this.appear(edge);
    this.way.begin();
    this.walk = { to, idleAnim, left: MAX_WALK_SECONDS, done };
  }
  /** Lets the actor say this text, which replaces what they said before. */
  say(text: string, seconds: number): void {
    theWorld.current?.hideNpcBubble(this.actor);
    this.actor.playBubble(text, 'normal', { seconds });
  }
  lookAt({ x }: Readonly<Point>): void {
    if (!this.walk) this.actor.forward(x - this.actor.x);
  }
  fadeOut(): void {
    this.bFading = true;
  }

  update(dt: number): void {
    const { actor, walk } = this;
    if (this.bFading) actor.opacity -= (255 * dt) / FADE;
    if (!walk) return;
    walk.left -= dt;
    const step = this.way.step(actor, walk.to, dt);
    if (step === 'walking' && walk.left <= 0) this.appear(walk.to);
    // Files the actor at its new place on the map, also if it is out of sight.
    else this.appear(actor);
    if (step === 'walking' && walk.left > 0) return;
    this.walk = null;
    this.rest(walk.idleAnim);
    walk.done();
  }
  private rest(anim: string): void {
    if (anim) this.actor.playAnim(anim, 0, true);
    else this.actor.playIdleAnim();
  }

  /** Ends the scene for the actor. `bStays`: a person who walks about anyway isn't put back, unless the scene has led them far away. */
  end(bStays = false): void {
    const { actor, before } = this;
    actor.acting = null;
    actor.opacity = before.opacity;
    if (!bStays || pDistance(actor, before) > FAR || !MapData.isWalkable(actor)) actor.setPosition(before.x, before.y);
    actor.playAnim(before.anim, 0, true);
  }
}

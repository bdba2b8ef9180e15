import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { pDistance } from '@/zvframework/tools/geometry';
import type { Actor } from './Actor';
import { PathWalk } from './PathWalk';
import { theWorld } from './theWorld';

/** Seconds to fade away. */
const FADE = 0.5;
/** An actor from farther away starts just beyond the edge of the screen. */
const FAR = 640;
/** After so many seconds of walking he is put where his way leads. */
const LONGEST_WALK = 15;

interface Walk {
  to: Readonly<Point>;
  idleAnim: string;
  left: number;
  done(): void;
}

/**
 * Leads somebody through a part: he walks, speaks and fades. Meanwhile his own life rests, and afterwards he is back where he was.
 * @piece street
 */
export class Acting {
  /** How he moves meanwhile; nothing: as always. */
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
  /** Sends him somewhere. `done` comes on arrival, wherever the way ends, and also when he is sent on before. */
  walkTo(to: Readonly<Point>, idleAnim: string, done: () => void): void {
    this.walk?.done();
    const side = Math.sign(this.actor.x - to.x) || 1;
    const edge = pDistance(this.actor, to) > FAR && MapData.nearestFree({ x: to.x + side * FAR, y: to.y });
    if (edge) this.appear(edge);
    this.way.begin();
    this.walk = { to, idleAnim, left: LONGEST_WALK, done };
  }
  /** In place of whatever he was saying. */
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
    // Also out of sight: the map has to know where everybody is.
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

  /** `bStays`: whoever goes his own ways anyhow is not put back before the player's eyes, unless the part has led him far away. */
  end(bStays = false): void {
    const { actor, before } = this;
    actor.acting = null;
    actor.opacity = before.opacity;
    if (!bStays || pDistance(actor, before) > FAR || !MapData.isWalkable(actor)) actor.setPosition(before.x, before.y);
    actor.playAnim(before.anim, 0, true);
  }
}

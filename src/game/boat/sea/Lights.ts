import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { WINDOW } from './places';

const MAX_LIGHTS = 5;
/** `SHOWN`: seconds that a light stays. `OPENS`: seconds in which it opens, and closes. */
const [SHOWN, OPENS] = [8, 0.3] as const;
/** Seconds for lighting the whole sea: until the dark begins to fade, and until it is gone. */
const FADE = { after: 0.5, takes: 1 } as const;
const RIM = 149;

interface LightWindow {
  at: Point;
  restTime: number;
  rim: Node;
}

/** The dark over the sea at night, and the round lights that the sonar opens in it. Fish go on swimming in the dark. */
export class Lights extends Component {
  /** The picture of the dark, with holes in it where the sonar lights the sea. */
  cover!: Node;
  rims!: Node;
  readonly masks: LightWindow[] = [];
  /** Seconds for which the whole sea stays lit. `bInSuperUltrasoundAnim` stays true until the sea is quite dark again. */
  restSuperUitrasoundTime = 0;
  bInSuperUltrasoundAnim = false;
  private holes!: Node;
  private mask!: Mask;

  build(): void {
    this.holes = this.cover.addChild(new Node('holes'));
    this.holes.addComponent(Graphics);
    this.mask = this.cover.addComponent(Mask);
    this.mask.enabled = false;
    this.mask.inverted = true;
    this.mask.stencil = this.holes;
  }

  get bFull(): boolean {
    return this.masks.length >= MAX_LIGHTS;
  }
  private radiusOf({ restTime }: LightWindow): number {
    const part = Math.min(1, restTime / OPENS, (SHOWN - restTime) / OPENS);
    return WINDOW.radius * Math.max(0, part);
  }
  isSeen = ({ x, y }: Point): boolean =>
    this.restSuperUitrasoundTime > 0 || this.masks.some((one) => Math.hypot(x - one.at.x, y - one.at.y) < this.radiusOf(one));

  open(x: number): void {
    const at = { x, y: WINDOW.y };
    const rim = this.rims.addChild(picture('game/boat/rim')).setPosition(at.x, at.y);
    rim.scale = 0;
    this.masks.push({ at, restTime: SHOWN, rim });
  }
  private close(one: LightWindow): void {
    this.masks.splice(this.masks.indexOf(one), 1);
    one.rim.destroy();
  }
  private clear(): void {
    for (const one of [...this.masks]) this.close(one);
    this.refreshMasks();
  }

  tryUpdate(dt: number): void {
    this.tryRevertAllMask(dt);
    if (this.masks.length === 0) return;
    let bMoving = false;
    for (const one of [...this.masks]) {
      const before = this.radiusOf(one);
      one.restTime -= dt;
      bMoving ||= this.radiusOf(one) !== before;
      one.rim.scale = this.radiusOf(one) / RIM;
      if (one.restTime <= 0) this.close(one);
    }
    if (bMoving) this.refreshMasks();
  }
  /** Draws the holes anew. Called only while a hole grows or closes. */
  private refreshMasks(): void {
    const pen = this.holes.getComponent(Graphics)!.clear();
    for (const one of this.masks) {
      const radius = this.radiusOf(one);
      if (radius > 0) pen.circle(one.at.x - this.cover.x, one.at.y - this.cover.y, radius);
    }
    pen.fill();
    if (this.mask.enabled !== this.masks.length > 0) this.mask.enabled = this.masks.length > 0;
  }

  // ——— hiding all masks

  hideAllMask(seconds: number): void {
    this.bInSuperUltrasoundAnim = true;
    this.restSuperUitrasoundTime = seconds;
    tween(this.cover)
      .delay(FADE.after)
      .to(FADE.takes, { opacity: 0 })
      .call(() => {
        this.clear();
        this.restSuperUitrasoundTime = seconds;
      })
      .start();
  }
  private tryRevertAllMask(dt: number): void {
    if (this.restSuperUitrasoundTime <= 0) return;
    this.restSuperUitrasoundTime -= dt;
    if (this.restSuperUitrasoundTime > 0) return;
    tween(this.cover)
      .to(FADE.takes, { opacity: 255 })
      .call(() => {
        this.bInSuperUltrasoundAnim = false;
      })
      .start();
  }
}

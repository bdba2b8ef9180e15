/*
 * Draws the flying player, the row of shadows behind him and the clouds left by his flaps. In
 * RunnerFigure the outer node carries the collider and is shaken along x, while the inner body
 * leans and fades, so these movements don't disturb each other. show() belongs in each frame,
 * because it eases the lean and advances the blink by dt.
 */
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { BoxCollider, type Collider } from '@/engine/physics/collider';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { addPlayer } from '@/world/role/addPlayer';
import type { Spine } from '@/zvframework/Spine';
import { PART } from './states';

const BODY = { width: 46, height: 44 } as const;
const [SIZE, WAIST] = [0.46, 52] as const;
const YELLOW = 0xffff00;
const SHADOW = 0x8f7ad8;

/** The player with a fan in each hand, as he looks while he flies: he leans, blinks and is shaken. */
export class RunnerFigure extends Node {
  private readonly body = this.addChild(new Node());
  private readonly figure: Spine;
  /** Seconds that he has blinked. */
  private clock = 0;

  constructor(meet: (other: Collider) => void) {
    super(PART.role);
    this.body.scaleX = -1;
    this.figure = addPlayer(this.body, SIZE);
    this.figure.y = -WAIST;
    this.figure.play('fly');
    for (const hand of ['shou_you', 'shou_zuo']) {
      const fan = picture('game/runner/fan');
      fan.setPosition(0, -82);
      fan.angle = 180;
      fan.scale = 1.4;
      this.figure.link(fan, hand);
    }
    const box = this.addComponent(BoxCollider);
    box.size = BODY;
    box.onCollisionEnter = meet;
  }

  play(animation: 'fly' | 'flap' | 'hurt'): void {
    if (this.figure.getCurAnimation() !== animation) this.figure.play(animation);
  }
  /** `lean`: degrees. */
  show(dt: number, lean: number, bBlinks: boolean): void {
    // Closes a share of the distance to the wanted angle: at 60 frames a second a fifth each time,
    // so on the way from 0 to 10 degrees it reaches 2, then 3.6. The limit of 1 keeps a frame
    // longer than a twelfth of a second from overshooting.
    this.body.angle += (lean - this.body.angle) * Math.min(1, dt * 12);
    if (bBlinks) this.clock += dt;
    // Runs from 0 to 1 and back in 0.2 seconds of blinking, so the opacity swings between 255 and
    // 155.
    const part = bBlinks ? (1 - Math.cos(this.clock * 10 * Math.PI)) / 2 : 0;
    this.body.opacity = 255 - 100 * part;
    this.figure.color = part > 0.5 ? YELLOW : 0xffffff;
  }
  shake(): void {
    this.x = 0;
    // A second shake within 0.17 seconds would otherwise leave two tweens pulling at x.
    stopTweens(this);
    tween(this as Node)
      .to(0.05, { x: -14 })
      .to(0.06, { x: 9 })
      .to(0.06, { x: 0 })
      .start();
  }
}

/** Those who fly behind him. */
export class Shadows extends Node {
  refreshSeparation(shadows: number): void {
    while (this.children.length < shadows) {
      const n = this.children.length + 1;
      const shadow = new Node();
      shadow.scaleX = -1;
      // Odd ones sit higher: the first at -34 and 12, the second at -68 and -10.
      this.addChild(shadow, -n).setPosition(-34 * n, n % 2 ? 12 : -10);
      const figure = addPlayer(shadow, SIZE * 0.9);
      figure.y = -WAIST;
      figure.color = SHADOW;
      figure.play('flap');
      shadow.opacity = 170 - 18 * n;
    }
    // Each call starts an endless tween, so the one from the call before has to go first.
    stopTweens(this);
    tween(this as Node)
      .to(0.2, { opacity: 125 })
      .delay(0.5)
      .to(0.2, { opacity: 255 })
      .repeat()
      .start();
  }
}

/** What a flap leaves behind. */
export function puff(parent: Node, x: number, y: number): void {
  if (parent.children.length > 12) return;
  const cloud = parent.addChild(picture('game/runner/puff'), -1).setPosition(x - 14, y - 40);
  cloud.opacity = 200;
  tween(cloud)
    .to(0.45, { x: cloud.x - 60, y: cloud.y - 22, scale: 0.4, opacity: 0 }, ease.quadOut)
    .removeSelf()
    .start();
}

import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { MAX_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { callSign } from '@/kit/words';
import type { RoleFigure } from '@/world/role/RoleFigure';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';

/** Distance of the rod's tip from the hand that holds it. */
const TIP = 228;
/** Length of line that hangs from the rod before a cast. */
const HANGING = 26;
/** Seconds of a cast until the hook leaves the rod, then in the air, and on its way back. */
const SWING = 0.5;
const FLIGHT = 0.42;
const RETURN = 0.45;
const ARC = 46;
/** Children of the hook while nothing is caught: float and alarm. */
const OWN_PARTS = 2;
/** How far the float sinks at a nibble, and at a real bite. */
const DIP = { none: 0, visual: 4, real: 13 } as const;

const between = (a: Point, b: Point, part: number): Point => ({ x: a.x + (b.x - a.x) * part, y: a.y + (b.y - a.y) * part });

/** The line from the rod's tip to the float. It flies out, lies in the water, and comes back with the catch. */
export class FishingLine {
  readonly tip = new Node('rodTip');
  /** A node of the map, not of the player's figure. A caught fish hangs from it. */
  readonly hook = new Node('hook');
  private readonly float = this.hook.addChild(new Node('float'));
  /** Sign for a real bite, because the player doesn't watch the float all the time. */
  private readonly alarm = this.hook.addChild(callSign('task').build());
  private readonly drawing = new Node('line');
  private readonly pen = this.drawing.addComponent(Graphics);
  private state: 'in' | 'flying' | 'water' | 'coming' = 'in';
  private time = 0;
  private from: Point = { x: 0, y: 0 };
  private target: Point = { x: 0, y: 0 };
  private landed: (() => void) | null = null;

  constructor() {
    this.float.addComponent(Sprite).loadSpriteFrame('map/float');
    this.alarm.setPosition(0, 34);
    this.alarm.scale = 0.7;
    Object.assign(this.pen, { strokeColor: 0xffffff, strokeAlpha: 0.85, lineWidth: 1.2 });
  }

  toss(target: Readonly<Point>, landed: () => void): void {
    this.state = 'flying';
    this.time = -SWING;
    this.target = { ...target };
    this.landed = landed;
  }
  reel(): void {
    if (this.state !== 'in') this.state = 'coming';
    this.time = 0;
    this.landed = null;
    this.from = { x: this.hook.x, y: this.hook.y };
  }
  hide(): void {
    this.state = 'in';
    this.landed = null;
    for (const node of [this.tip, this.hook, this.drawing]) node.removeFromParent();
  }

  /** Called in each frame while the player fishes. */
  follow(role: RoleFigure, rod: Spine | undefined, dt: number): void {
    if (!rod?.isLoaded()) return;
    if (!this.tip.parent) {
      rod.link(this.tip.setPosition(0, TIP), 'handB');
      for (const node of [this.drawing, this.hook]) role.parent.addChild(node, MAX_Z);
    }
    const tip = role.parent.toLocal(this.tip.toWorld());
    const hanging = { x: tip.x, y: tip.y - HANGING };
    this.time += dt;
    const { x, y } = this.place(hanging);
    this.hook.setPosition(x, y);
    this.float.active = this.state !== 'in' || this.hook.children.length === OWN_PARTS;
    this.alarm.active = this.state === 'water' && game.mgrFishing.eatStyle === 'real';
    this.draw(tip);
  }

  private place(hanging: Point): Point {
    if (this.state === 'flying') {
      const part = Math.max(0, this.time / FLIGHT);
      if (part < 1) {
        const { x, y } = between(hanging, this.target, part);
        return { x, y: y + ARC * 4 * part * (1 - part) };
      }
      this.state = 'water';
      this.landed?.();
    }
    if (this.state === 'water') {
      const dip = DIP[game.mgrFishing.eatStyle];
      // The float rides on the waves, and shakes at a bite.
      return { x: this.target.x, y: this.target.y + Math.sin(this.time * 2.4) * 1.2 - dip * (0.7 + 0.3 * Math.sin(this.time * 16)) };
    }
    if (this.state === 'coming') {
      const part = this.time / RETURN;
      if (part < 1) return between(this.from, hanging, 1 - (1 - part) ** 2);
      this.state = 'in';
    }
    return hanging;
  }

  /** Draws the line: loose while it waits, straight when a fish pulls. */
  private draw(tip: Point): void {
    const end = { x: this.hook.x, y: this.hook.y + 5 };
    const slack = this.state === 'water' && game.mgrFishing.eatStyle !== 'real' ? 16 : 0;
    this.pen.clear().moveTo(tip.x, tip.y);
    for (let i = 1; i <= 8; i++) {
      const { x, y } = between(tip, end, i / 8);
      this.pen.lineTo(x, y - slack * Math.sin((Math.PI * i) / 8));
    }
    this.pen.stroke();
  }
}

import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import type { FishShadowRow } from '../rows';
import { ENDS } from './places';

/** The eyes of a fish in the dark shine for a moment, every few seconds. */
const GLINT = { least: 3, most: 7, lasts: 0.45 } as const;
const SWAY = 3;
const SWAYS = 0.7;

/** A fish, or a box on the sea floor. Both move in the dark, too. */
export class ShadowFish extends Node {
  readonly shadowConfig: FishShadowRow;
  /** Whether the catch was landed, so that this node can be reused. */
  bOver = false;
  /** Whether the fish or box hangs on the hook. */
  bHooked = false;
  /** Shown above the dark. */
  readonly eyes = picture('game/boat/eyes');
  private readonly body: Node;
  private side: -1 | 1 = 1;
  private age = 0;
  private untilGlint = 0;

  constructor(readonly shadowId: number) {
    super('fish');
    this.shadowConfig = cfg.get_fish_shadow_db(shadowId)!;
    this.body = this.addChild(picture(`game/boat/${this.shadowConfig.picture}`));
    this.eyes.active = false;
  }
  get type(): 1 | 2 {
    return this.shadowConfig.type;
  }

  /** Resets the fish or box and puts it at a random place. `bFromSide`: a fish begins at one side of the sea. */
  enter(bFromSide: boolean): void {
    const [deepest, highest] = this.shadowConfig.depth;
    this.side = random(1, 2) === 1 ? 1 : -1;
    const bComes = bFromSide && this.type === 1;
    this.setPosition(bComes ? -this.side * ENDS : randomFloat(-ENDS * 0.84, ENDS * 0.84), randomFloat(deepest, highest));
    this.bOver = false;
    this.bHooked = false;
    this.age = randomFloat(0, 3);
    this.untilGlint = randomFloat(0, GLINT.most);
    this.angle = 0;
    this.look('');
  }
  private look(how: '' | 'Hooked'): void {
    show(this.body.getComponent(Sprite)!, `game/boat/${this.shadowConfig.picture}${how}`);
    this.body.scaleX = this.type === 1 ? -this.side : 1;
  }

  /** `bFrozen`: nothing swims. `isSeen`: whether a point is lit. */
  tryUpate(dt: number, bFrozen: boolean, isSeen: (at: Point) => boolean): void {
    if (this.bHooked) {
      this.eyes.active = false;
      return;
    }
    if (!bFrozen) this.swim(dt);
    this.untilGlint -= dt;
    if (this.untilGlint < -GLINT.lasts) this.untilGlint = randomFloat(GLINT.least, GLINT.most);
    const bGlints = this.type === 1 && this.untilGlint < 0 && !isSeen(this);
    if (this.eyes.active !== bGlints) this.eyes.active = bGlints;
    if (bGlints) this.eyes.setPosition(this.x + 26 * this.side, this.y + 4);
  }
  private swim(dt: number): void {
    this.age += dt;
    this.x += this.shadowConfig.speed * this.side * dt;
    if (this.type === 1) this.body.angle = SWAY * Math.sin((this.age / SWAYS) * Math.PI);
    if (this.x * this.side < ENDS) return;
    this.side = this.side === 1 ? -1 : 1;
    this.look('');
  }

  /** Returns the fish if the hook touches it, else null. */
  checkCatch(hook: Point): this | null {
    return !this.bOver && !this.bHooked && pDistance(hook, this) <= this.shadowConfig.reach ? this : null;
  }
  hang(): void {
    this.bHooked = true;
    this.look('Hooked');
  }
  enterStruggle(): void {
    this.hang();
    tween(this.body).to(0.05, { angle: 14 }).to(0.1, { angle: -14 }).to(0.05, { angle: 0 }).repeat(40).start();
  }
  /** Ends the fight. A fish that got away swims on. */
  stopStruggle(bCaught: boolean): void {
    stopTweens(this.body);
    tween(this.body).to(0.1, { angle: 0 }, ease.quadOut).start();
    if (bCaught) return;
    this.bHooked = false;
    this.look('');
  }
  catchOver(): void {
    this.bOver = true;
    this.active = false;
    this.eyes.active = false;
  }
  /** Horizontal distance of the mouth from the middle. */
  get mouth(): number {
    return this.type === 1 ? this.side * this.body.width * 0.34 : 0;
  }
  /** A line for a fish that is suddenly in the light; '' for none. */
  get complaint(): string {
    return randomOne(this.shadowConfig.words) ?? '';
  }
}

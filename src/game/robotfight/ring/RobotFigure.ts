/*
 * Puts one fighter on the stage and turns requests such as run, throw or take a hit into timed
 * steps on the controller's clock. The constructor borrows the effect nodes of its camp and notes
 * the rest positions of those that move; `dress` must follow before anything plays, because it
 * fetches the skeleton. Methods that start a movement return its length or take a callback, which
 * is how callers chain one move to the next. The `active` flags of the hand prop and the bed
 * double as state: they decide which idle or run animation is played. On destruction the skeleton
 * goes back to the pool and the effects hung on the figure go back to the controller.
 */
import { cfg } from '@/cfg';
import { assets } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, show } from '@/kit/build';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { random } from '@/zvframework/tools/random';
import { type Camp, ENEMY_CAMP, MY_CAMP } from './camps';
import type { HappyFighterController } from './HappyFighterController';
import { jolts } from './jolts';

/** Seconds for an animation that doesn't exist. */
const MISSING = 0.05;
/** Size of a prop in the hand, before its own scale. */
const PROP_SIZE = 96;
const HOME = 250;
const GROUND = -118;
export const PROP_FLIGHT_HEIGHT = 50;

/** The visible part of a robot: its body, the prop in its hand, and the effects of its side of the ring. */
export class RobotFigure extends Node {
  readonly spineScale = 1.4;
  readonly initX: number;
  moveSpeed = 400;
  /**
   * Unset until `dress` has run, so `onDestroy` tests it before handing it to the pool.
   */
  spine!: Spine;
  /** The prop in its hand, seen while the node is active. */
  nodeProp: Node | null = null;
  throwItem: Node | null = null;

  // Each side has one of these effects. The controller lends them.
  readonly myBuffEffBack: Node;
  readonly myBuffEffFront: Node;
  readonly myDebuffEffBack: Node;
  readonly myDebuffEffFront: Node;
  readonly myAttackSk: Spine;
  readonly myBati: Node;
  readonly mySmoke: Node;
  readonly myBed: Node;
  readonly myQuilt: Node;
  readonly myMoney: Node;
  readonly myYinFu: Spine;
  readonly myDelivery: Node;
  readonly myDodge: Node;
  readonly myDamage: HappyFighterController['myDamage'];
  readonly mySkillName: Node;
  private readonly sparkHome: { x: number; y: number };
  private readonly damageHome: number;
  private readonly boxHome: number;

  constructor(
    readonly camp: Camp,
    readonly gameController: HappyFighterController,
  ) {
    super('robot');
    const lent = gameController.signsOf(camp);
    this.initX = camp === MY_CAMP ? -HOME : HOME;
    this.setContentSize(72, 115).setAnchorPoint(0.5, 0);
    this.myBuffEffBack = lent.BuffEffBack;
    this.myDebuffEffBack = lent.DebuffEffBack;
    this.myMoney = lent.Money;
    this.myYinFu = lent.YinFu;
    this.myBuffEffFront = lent.BuffEffFront;
    this.myDebuffEffFront = lent.DebuffEffFront;
    // As children of the figure, these move and are mirrored with it. That is also why `onDestroy`
    // has to move them back to the controller's node.
    for (const behind of [this.myMoney, this.myYinFu, this.myBuffEffBack, this.myDebuffEffBack]) this.addChild(behind, -1).setPosition(0, 0);
    for (const before of [this.myBuffEffFront, this.myDebuffEffFront]) this.addChild(before, 10).setPosition(0, 0);
    this.myAttackSk = lent.AttackSk;
    this.myBati = lent.Bati;
    this.mySmoke = lent.Smoke;
    this.myBed = lent.Bed;
    this.myQuilt = lent.Quilt;
    this.myDelivery = lent.Delivery;
    this.myDodge = lent.Dodge;
    this.myDamage = lent.Damage;
    this.mySkillName = lent.SkillName;
    // These are not attached to the figure here, only raised in the drawing order, so `onDestroy`
    // leaves them alone.
    for (const sign of [this.myAttackSk, this.myBati, this.mySmoke, this.myDelivery, this.myDodge, this.myDamage.node, this.mySkillName])
      sign.zIndex = 10;
    // Rest positions are read once, before any effect shifts the nodes. Later effects start from
    // these values and not from the current position, so offsets don't add up from hit to hit.
    this.sparkHome = { x: this.myAttackSk.x, y: this.myAttackSk.y };
    this.damageHome = this.myDamage.node.y;
    this.boxHome = this.myDelivery.y;
  }

  /**
   * The position must be set before `faceFoe`, which decides by `x`: at −250 `scaleX` becomes
   * −1.4, at 250 it becomes 1.4.
   */
  protected dress(spine: string, parent: Node): void {
    this.spine = game.mgrPool.get('spine', spine) as Spine;
    this.addChild(this.spine);
    parent.addChild(this);
    this.setPosition(this.initX, GROUND);
    this.faceFoe();
  }
  get clock() {
    return this.gameController.clock;
  }

  // ——— moving

  /** Turns to the opponent. Figures are drawn facing left. */
  faceFoe(): void {
    this.scaleX = this.x > 0 ? this.spineScale : -this.spineScale;
    this.scaleY = this.spineScale;
  }
  /** Returns how many seconds the animation takes. */
  play(name: string, loop = false): number {
    this.spine.play(name, loop);
    // A length of zero or none falls back to `MISSING`, so callbacks still come after a short
    // wait. Dividing by the time scale gives real seconds: a clip of 1 s at time scale 2 takes 0.5
    // s.
    return (this.spine.skeleton.lengthOf(name) || MISSING) / this.spine.skeleton.timeScale;
  }
  playThen(name: string, then: () => void): number {
    const seconds = this.play(name);
    this.clock.after(this, seconds, then);
    return seconds;
  }
  playTakeAnim(then: () => void): void {
    this.playThen('take', then);
  }
  /** Returns how many seconds the animation takes. */
  playAttackAnim(name: string): number {
    return this.play(name);
  }
  playCallAnim(name: string, then: () => void): number {
    return this.playThen(name, then);
  }
  /** Plays the animation for a robot that does nothing else. */
  playIdle(): void {
    const calm = this.isHolding() ? 'idle_wq' : 'idle';
    // Sleep in the bed comes first, then the idle animation of a buff, then the plain one, which
    // depends on the prop in the hand. An empty result of `idleOfBuffs` means that no buff has a
    // say.
    this.spine.play(this.myBed.active ? 'skill02_sleep' : this.idleOfBuffs() || calm);
  }
  /** Plays the idle animation after a move, unless another move has begun. */
  calmAfter(move: string): void {
    if (this.spine.getCurAnimation() === move) this.playIdle();
  }
  protected idleOfBuffs(): string {
    return '';
  }
  moveToTarget(x: number, then: () => void): void {
    const from = this.x;
    this.spine.play(this.isHolding() ? 'run_wq' : 'run');
    this.scaleX = from > x ? this.spineScale : -this.spineScale;
    // The distance sets the time, so the speed stays the same: from −250 to 150 at speed 400 and
    // global scale 1 takes 1 s, at scale 2 half of that.
    const seconds = Math.abs(from - x) / (this.moveSpeed * this.gameController.globalSpeedScale);
    const step = (part: number) => {
      this.x = from + (x - from) * part;
    };
    this.clock.during(this, seconds, step, () => {
      // Idle has to start before the callback. The other way round, it would replace an animation
      // that the callback begins. The figure still faces the way it ran until something like
      // `faceFoe` turns it.
      this.playIdle();
      then();
    });
  }

  // ——— held and thrown props

  isHolding(): boolean {
    return this.nodeProp?.active ?? false;
  }
  hideProp(): void {
    if (this.nodeProp) this.nodeProp.active = false;
  }
  /**
   * Reuses one node and repaints it for the prop. The prop must exist in the config. The grip
   * becomes the anchor, so the picture turns about the point where it is held, by default its
   * middle. Setting `active` also makes `isHolding` true.
   */
  getNodeProp(propId: number): Node {
    const { icon, angle, scale, grip = [0.5, 0.5] } = cfg.get_happy_fight_prop_db(propId)!;
    this.nodeProp ??= picture('', { width: PROP_SIZE, height: PROP_SIZE });
    show(this.nodeProp.getComponent(Sprite)!, icon);
    this.nodeProp.setAnchorPoint(grip[0], grip[1]);
    this.nodeProp.angle = angle;
    this.nodeProp.scale = scale;
    this.nodeProp.active = true;
    return this.nodeProp;
  }
  /** Returns a second picture of a prop, for throwing. The caller places and removes it. */
  generateNodeProp(propId: number): Node {
    return picture(cfg.get_happy_fight_prop_db(propId)!.icon, { width: PROP_SIZE, height: PROP_SIZE });
  }
  generateThrowItem(path: string): Node {
    // There is one throw item per figure, so a further call repaints the same node instead of
    // adding a second.
    this.throwItem ??= picture('', { width: PROP_SIZE * 0.8, height: PROP_SIZE * 0.8 });
    show(this.throwItem.getComponent(Sprite)!, path);
    this.throwItem.active = true;
    return this.throwItem;
  }
  /** Throws something in an arc. */
  jump(thing: Node, to: { x: number; y: number }, height: number, seconds: number, then: () => void, turns = 0): void {
    const from = { x: thing.x, y: thing.y };
    const step = (part: number) => {
      // The last term is 0 at both ends and equals `height` halfway, measured above the straight
      // line. From y 50 to y 0 with height 70, the thing is at 25 + 70 = 95 halfway.
      thing.setPosition(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part + 4 * height * part * (1 - part));
      thing.angle = turns * 360 * part;
    };
    // The flight is registered for the thing, not for the figure. A callback that needs the figure
    // should check `isValid` first, as `stealProps` does.
    this.clock.during(thing, seconds, step, then);
  }

  // ——— signs

  playMySkillName(path: string): void {
    const sign = this.mySkillName;
    const { width, height } = assets.pictureSize(path) ?? { width: 0, height: 0 };
    sign.setContentSize(width, height);
    show(sign.getComponent(Sprite)!, path);
    sign.active = true;
    const shrink = (part: number) => {
      // Shrinks from 4 to 1.5 in the first quarter, about 0.33 s, and then holds. The back easing
      // dips a little below 1.5 before it settles.
      sign.scale = part < 0.25 ? 4 - 2.5 * ease.backOut(part / 0.25) : 1.5;
    };
    this.clock.anew(sign, 1.3, shrink, () => {
      sign.active = false;
    });
  }
  playDamageEff(value: number): void {
    const { node } = this.myDamage;
    // Rounded up for display only, so a loss of 0.2 reads as −1. The hp is changed by the caller.
    this.myDamage.string = `-${Math.ceil(value)}`;
    node.active = true;
    const rise = (part: number) => {
      const time = part * 1.2;
      // The pieces meet at their borders: 15 above the start at 0.3 s, 45 at 0.9 s, and 65 at the
      // end. Change one and the next needs a new offset, or the number jumps.
      node.y = this.damageHome + (time < 0.3 ? 50 * time : time < 0.9 ? 15 + 50 * (time - 0.3) : 45 + (200 / 3) * (time - 0.9));
      // Fades in over the first 0.3 s and out over the last 0.3 s; at 0.15 s the opacity is 128.
      node.opacity = Math.round(255 * Math.min(1, time / 0.3, Math.max(0, (1.2 - time) / 0.3)));
      // Larger numbers for more damage.
      node.scale = 1 + Math.min(0.8, value / 200) * (1 - ease.backOut(Math.min(1, time / 0.25)) * 0.4);
    };
    this.clock.anew(node, 1.2, rise, () => {
      node.active = false;
    });
  }
  playAttackedEff(bJitter = false): void {
    const spark = this.myAttackSk;
    spark.setPosition(this.sparkHome.x + (bJitter ? random(-20, 20) : 0), this.sparkHome.y + (bJitter ? random(-20, 50) : 0));
    spark.active = true;
    spark.play('skill01', false);
    this.clock.anew(spark, spark.skeleton.lengthOf('skill01') || MISSING, null, () => {
      spark.active = false;
    });
  }
  playDodgeEff(): void {
    const sign = this.myDodge;
    sign.active = true;
    const shrink = (part: number) => {
      sign.scale = 2 - Math.min(1, part * 2);
    };
    this.clock.anew(sign, 0.6, shrink, () => {
      sign.active = false;
    });
  }
  /** Shows an effect for some seconds. */
  flash(sign: Node, seconds: number): void {
    sign.active = true;
    const pop = (part: number) => {
      // Grows to full size in the first quarter of the time and stays there: a flash of 0.5 s is
      // full after 0.125 s.
      sign.scale = ease.backOut(Math.min(1, part * 4));
    };
    this.clock.anew(sign, seconds, pop, () => {
      sign.active = false;
    });
  }
  /** Drops a parcel on the robot. */
  dropBox(then: () => void): void {
    const box = this.myDelivery;
    box.active = true;
    const fall = (part: number) => {
      // Squaring makes the fall speed up: after half the time the box has covered a quarter of the
      // way. The target is read anew at each step, so it follows the robot's height.
      box.y = this.boxHome + (this.y + PROP_FLIGHT_HEIGHT - this.boxHome) * part * part;
    };
    this.clock.anew(box, 0.6, fall, () => {
      box.active = false;
      box.y = this.boxHome;
      then();
    });
  }
  showBed(bShown: boolean): void {
    // `playIdle` and `jolt` read this flag: the robot sleeps when idle and isn't deformed. The
    // animation doesn't change here, so `playIdle` has to be called afterwards.
    this.myBed.active = bShown;
    this.myQuilt.active = bShown;
  }
  /** Deforms the robot after a hit by some props, for example flat or spinning. */
  jolt(kind: string | undefined): void {
    const shape = jolts[kind ?? ''];
    if (!shape || this.myBed.active) return;
    const { spine } = this;
    // The deformation is applied to the skeleton, not to the figure, whose `scaleX` holds the
    // facing. Resetting to 0 and 1 therefore can't turn the robot round.
    const settle = () => {
      spine.setPosition(0, 0).scale = 1;
      spine.angle = 0;
    };
    this.clock.anew(
      spine,
      0.75,
      (part) => {
        // A shape returns just the values it changes; the defaults keep the rest neutral.
        const { x = 0, y = 0, wide = 1, tall = 1, turn = 0 } = shape(part);
        spine.setPosition(x, y);
        spine.scaleX = wide;
        spine.scaleY = tall;
        spine.angle = turn;
      },
      settle,
    );
  }
  says(line: string | undefined): void {
    if (line) this.gameController.say(this.camp, line);
  }
  /** Direction of the opponent: 1 right, −1 left. */
  get forward(): number {
    return this.camp === MY_CAMP ? 1 : -1;
  }
  protected get otherCamp(): Camp {
    return this.camp === MY_CAMP ? ENEMY_CAMP : MY_CAMP;
  }

  /** Gives the borrowed effects back. */
  protected override onDestroy(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    const { node } = this.gameController;
    // Without a valid controller node there is nowhere to return the effects to.
    if (!node.isValid) return;
    for (const sign of [this.myBuffEffFront, this.myBuffEffBack, this.myDebuffEffFront, this.myDebuffEffBack, this.myMoney, this.myYinFu])
      node.addChild(sign).active = false;
  }
}

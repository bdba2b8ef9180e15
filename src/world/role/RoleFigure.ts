import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Skeleton } from '@/engine/skeleton';
import { Sprite } from '@/engine/sprite';
import { heelDust } from '@/world/actors/heelDust';
import { createFootPicture, MAP_SCALE, NPCBase } from '@/world/actors/NPCBase';
import { Database } from '@/world/behaviour/Database';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Haste } from './Haste';
import type { Role } from './Role';
import { RoleLights } from './RoleLights';
import { partsOf, type RolePart } from './roleParts';
import { type Companion, roleWays } from './roleWays';
import { useSeconds } from './useSeconds';
import { dressAsRole } from './wardrobe';

/** Scale of the player's figure, a little larger than everybody else. */
const ROLE_SCALE = MAP_SCALE * (0.33 / 0.31);
/** Highest speed of the walking animation: beyond it the legs can't be seen. */
const QUICKEST_LEGS = 1.6;
/** A figure that floats beside the player's head and shows what the body lacks. */
const STATE_SIGN = 'bq_xinqing';
export const BESIDE_THE_HEAD: Point = { x: 30, y: 84 };

/** Looks of the player's figure: its clothes, its animations, and what goes along with it. */
export abstract class RoleFigure extends NPCBase {
  override readonly database = new Database();
  /** This object as a `Role`, which is the only class that extends this one. */
  protected get asRole(): Role {
    return this as unknown as Role;
  }
  readonly parts = partsOf(this.asRole);
  protected readonly allParts = Object.values(this.parts) as RolePart[];
  /** Whether other code is fading the figure in or out: then nothing else changes its opacity. */
  bUsingOpacity = false;
  /** Called at the end of the current motion. */
  private motionEnd: (() => void) | null = null;
  private readonly companions = new Map<string, Spine>();
  private readonly lights = new RoleLights();
  readonly haste = new Haste();
  private readonly dust = heelDust();
  /** Ring on the ground by which players find their figure, also at night. */
  readonly ring = createFootPicture('map/roleRing');

  override loadRes(): void {
    this.ring.getComponent(Sprite)!.material = 'light';
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      if (this.spine) this.spine.scale = ROLE_SCALE;
      this.resNode?.addChild(this.ring, -2);
      this.resNode?.addChild(this.lights, -3);
      this.resNode?.addChild(this.dust, -2);
    }, 1);
  }
  get spine(): Spine | null {
    return this.resNode?.spine ?? null;
  }
  get skeleton(): Skeleton | null {
    return this.spine?.skeleton ?? null;
  }

  /** 1 to the left, −1 to the right. */
  getForward(): number {
    return (this.spine?.scaleX ?? 1) < 0 ? -1 : 1;
  }
  override forward(dx: number): void {
    if (this.allParts.some(({ bKeepsSide }) => bKeepsSide)) return;
    super.forward(dx);
    for (const figure of this.companions.values()) figure.scaleX = this.spine?.scaleX ?? figure.scaleX;
  }

  /** Turns the torch to where the figure goes. */
  protected shineAhead(direction: Readonly<Point>): void {
    this.lights.turn(direction);
  }

  // ——— standing and moving

  override playMoveAnim(dt: number): void {
    if (this.bBusyFigure) return;
    const name = roleWays.animation(this.asRole, 'move');
    const pace = (this.moveSpeed / 100) * Math.min(this.haste.now, QUICKEST_LEGS);
    this.dust.active = this.haste.bRuns;
    for (const part of this.allParts) part.moves(dt);
    this.setAnimation(name);
    this.spine?.setTimeScale(pace * (cfg.get_role_move_anim_db(name)?.playRatioEverHundred ?? 0.6));
    this.accompany('move', pace);
  }
  override playIdleAnim(_dt = 0): void {
    this.dust.active = false;
    if (this.bBusyFigure) return;
    for (const part of this.allParts) part.stands();
    this.setAnimation(roleWays.animation(this.asRole, 'idle'));
    this.spine?.setTimeScale(1);
    this.accompany('idle', 1);
  }
  /** Whether the figure is busy with a motion that nothing may interrupt. No other motion can begin then. */
  abstract get bBusyFigure(): boolean;

  /** Plays an animation. If it is already playing, it goes on and `onEnd` isn't used. */
  setAnimation(name: string, bLoop = true, onEnd?: () => void): void {
    if (this.spine && this.spine.getCurAnimation() !== name) this.playAnim(name, 0, bLoop, onEnd);
  }
  /** `onEnd` is called once, even if another motion comes first, because other code may wait for it. */
  override playAnim(name: string, track = 0, bLoop = false, onEnd?: () => void): void {
    this.finishMotion();
    const end = bLoop || !onEnd ? null : () => onEnd();
    this.motionEnd = end;
    super.playAnim(name, track, bLoop, end ? () => this.motionEnd === end && this.finishMotion() : undefined);
  }
  override finishMotion(): void {
    const { motionEnd } = this;
    this.motionEnd = null;
    motionEnd?.();
  }

  // ——— companions

  private accompany(which: 'move' | 'idle', pace: number): void {
    const wanted = roleWays.companions(this.asRole, which);
    for (const name of this.companions.keys()) if (!wanted.get(name)?.animation && name !== STATE_SIGN) this.dismiss(name);
    for (const one of wanted.values())
      if (one.animation) this.call(one)?.setTimeScale(one.pace ? pace * one.pace : (this.spine?.skeleton.timeScale ?? 1));
  }
  /** Adds a companion, or changes its animation. */
  call({ figure, animation, zIndex, at = { x: 0, y: 0 } }: Companion): Spine | null {
    const { spine, resNode } = this;
    if (!spine || !resNode) return null;
    let companion = this.companions.get(figure);
    if (!companion) {
      companion = game.mgrPool.get('spine', figure) ?? undefined;
      if (!companion) return null;
      this.companions.set(figure, companion);
      resNode.addChild(companion, zIndex).setPosition(at.x, at.y);
      companion.scale = ROLE_SCALE;
      companion.scaleX = spine.scaleX;
    }
    if (companion.getCurAnimation() !== animation) companion.play(animation);
    return companion;
  }
  /** Takes the player off their vehicle, for work by hand. The vehicle comes back as soon as they walk or just stand. */
  protected getOff(): void {
    for (const name of this.companions.keys()) if (name !== STATE_SIGN) this.dismiss(name);
  }
  protected dismiss(figure: string): void {
    const companion = this.companions.get(figure);
    if (companion) game.mgrPool.put(companion);
    this.companions.delete(figure);
  }
  companion(figure: string): Spine | undefined {
    return this.companions.get(figure);
  }

  // ——— short actions

  /**
   * Picks something up; `clean` and `use` work the same way. Returns false if the hands are busy: then nothing has begun. Otherwise `done` is always
   * called, also if the player walks away.
   */
  take(done: () => void): boolean {
    return this.act('take', done, useSeconds());
  }
  clean(done: () => void): boolean {
    return this.act('clean', done, useSeconds());
  }
  use(done: () => void): boolean {
    return this.act('use', done, useSeconds());
  }
  /** Plays a motion once, in its own time or in this many seconds. */
  act(name: string, done: () => void, seconds?: number): boolean {
    if (this.bBusyFigure) return false;
    this.stopWalk();
    this.playAnim(name, 0, false, () => {
      this.database.setData('bUse', false);
      done();
    });
    this.database.setData('bUse', true);
    if (seconds) this.spine?.setTimeScale((this.skeleton?.lengthOf(name) || seconds) / seconds);
    return true;
  }
  abstract stopWalk(): void;

  // ——— looks

  /** Updates clothes and signs. Other people are hidden out of sight, the player never is. */
  override updateLazy(): void {
    this.lights.bAhead = this.acting === null;
    this.updateLook();
    this.updateStateSign();
  }
  protected updateLook(): void {
    if (this.spine) dressAsRole(this.spine);
  }
  /** Shows hunger, illness or sadness beside the player's head. */
  private updateStateSign(): void {
    const { bUseFeel, bUseFull, bUseHealth } = game.mgrPlayerState.getStateAnimationData();
    const animation = bUseFull ? 'hungry' : bUseHealth ? 'ill' : bUseFeel ? 'ty_tf_idle' : '';
    if (animation) this.call({ figure: STATE_SIGN, animation, zIndex: 2, at: BESIDE_THE_HEAD });
    else this.dismiss(STATE_SIGN);
  }
}

import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import type { SoundId } from '@/zvframework/sounds';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { ACTOR_RES_TYPE, ActorResNode } from './ActorResNode';
import { EFFECT_TYPE, type EffectLifeTime } from './EffectLifeTime';
import { MAP_SCALE, NPCBase } from './NPCBase';
import { theWorld } from './theWorld';

/** Scale of animals: larger than they are, so that their faces can be seen. */
const SIZE = 1.4;
/** Seconds between two pastimes, and seconds that one lasts; each at least and at most. */
const [BORED, BUSY] = [
  [5, 12],
  [1.6, 3.2],
] as const;
const TRANSFORM = 0.6;
/** Real seconds between two cries, because some players stay near all day. */
const QUIET = 60;
/** Place and size of what the animal carries in its mouth, measured from its head. */
const MOUTH = { x: 26, y: -8, size: 64 } as const;

/**
 * An animal on the map that moves about by itself, with moods, a voice, coats and pastimes. Moods are `act('hungry')`, `happy`, `sad`, `love` and
 * `proud`; `carry(icon)` puts something in its mouth, and `passTime` lets it rest and play. It needs no row in the tables. An example is the dog in
 * `src/game/pets/world`.
 * @piece street
 */
export class Animal extends NPCBase {
  /** The present motion, also out of sight. */
  private motion = 'idle';
  private coat = 'normal';
  private mouth: Node | null = null;
  private carried = '';
  private bBowl = false;
  private transforming = false;
  private lastCry = Number.NEGATIVE_INFINITY;
  private pastime: string | null = null;
  private pastimeLeft = randomFloat(...BORED);

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(60, 54);
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: this.figure });
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      if (!node.spine) return;
      node.spine.scale = MAP_SCALE * this.size;
      this.putOn(this.coat);
      this.showCarried();
      this.showBowl();
      this.act(this.motion);
      this.onAppear();
    }, 1);
    this.setResNode(node);
  }
  protected get size(): number {
    return SIZE;
  }
  /** Called when the animal's figure has been made. */
  protected onAppear(): void {}
  override updateInSight(): void {}

  // ——— gait and moods

  act(motion: string): void {
    this.motion = motion;
    const spine = this.resNode?.spine;
    spine?.setTimeScale(1);
    spine?.play(motion);
  }
  get acts(): string {
    return this.motion;
  }
  override playIdleAnim(): void {
    this.act('idle');
  }
  override playMoveAnim(): void {
    this.act('run');
    const ratio = cfg.get_role_move_anim_db('run')?.playRatioEverHundred ?? 1;
    this.resNode?.spine?.setTimeScale((this.moveSpeed / 100) * ratio);
    this.pastime = null;
  }
  /** Lets the animal do the motion `usual`, and now and then one of the pastimes. */
  protected passTime(dt: number, usual: string, pastimes: readonly string[]): void {
    this.pastimeLeft -= dt;
    if (this.pastimeLeft <= 0) {
      this.pastime = this.pastime ? null : (randomOne(pastimes) ?? null);
      const [least, most] = this.pastime ? BUSY : BORED;
      this.pastimeLeft = randomFloat(least, most);
    }
    this.act(this.pastime ?? usual);
  }

  // ——— voice

  /** Plays the animal's cry if it is on the screen. */
  protected cry(soundId: SoundId): void {
    const now = platform.ticks() / 1000;
    if (!this.active || this.opacity === 0 || now - this.lastCry < QUIET) return;
    this.lastCry = now;
    game.mgrSound.play(soundId);
  }

  // ——— carried things

  /** Puts an icon into the animal's mouth; '' takes it out. */
  carry(icon: string): void {
    if (this.carried === icon) return;
    this.carried = icon;
    this.showCarried();
  }
  private showCarried(): void {
    const spine = this.resNode?.spine;
    if (this.mouth?.isValid) this.mouth.destroy();
    this.mouth = null;
    if (!spine || !this.carried) return;
    this.mouth = new Node('nodeEat');
    const sprite = this.mouth.addComponent(Sprite);
    sprite.sizeMode = 'custom';
    sprite.loadSpriteFrame(this.carried);
    this.mouth.setContentSize(MOUTH.size, MOUTH.size).setPosition(MOUTH.x, MOUTH.y);
    spine.link(this.mouth, 'head');
  }

  /** Puts the bowl of a hungry animal on its head, or takes it off. */
  protected wearBowl(on: boolean): void {
    if (this.bBowl === on) return;
    this.bBowl = on;
    this.showBowl();
  }
  private showBowl(): void {
    const skeleton = this.resNode?.spine?.skeleton;
    if (this.bBowl) skeleton?.setAttachment('bowl', 'bowl');
    else skeleton?.restoreSlot('bowl');
  }

  // ——— coats

  get skinName(): string {
    return this.coat;
  }
  /** Changes the coat: `coat` or `coat+hat`. `bMagic`: hides the change in a cloud. */
  wear(coat: string, bMagic = false): void {
    if (coat === this.coat || this.transforming) return;
    if (!bMagic) {
      this.coat = coat;
      this.putOn(coat);
      return;
    }
    this.transforming = true;
    this.showEffect(ANIM_NODE_DB_ID.kQuor_bianshen, TRANSFORM, { x: 0, y: 30 });
    theWorld.current?.after(TRANSFORM, () => {
      this.transforming = false;
      if (!this.destroyed) this.wear(coat);
    });
  }
  private putOn(name: string): void {
    const [coat, hat = ''] = name.split('+');
    this.resNode?.spine?.trySetSkin(coat!);
    this.resNode?.spine?.trySetAttachment('hat', hat);
  }

  /** Shows an animation that follows the animal. */
  protected showEffect(id: string, seconds: number, { x, y }: Point, zIndex?: number): EffectLifeTime | undefined {
    const { position } = this;
    const place = {
      get x() {
        return position.x + x;
      },
      get y() {
        return position.y + y;
      },
    };
    return theWorld.current?.addEffect(EFFECT_TYPE.ANIM_NODE, id, seconds, place, zIndex);
  }
}

import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { Condition } from '@/world/condition/Condition';
import { MapData } from '@/world/MapData';
import { scene } from '@/world/scene';
import { getNpcPos, isPunishing } from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { ACTOR_TYPE, Actor } from './Actor';
import { ACTOR_RES_TYPE, ActorResNode } from './ActorResNode';
import { type ActorClass, ActorRegistry } from './registry';

/** Scale of people on the map: their figures are drawn three times as large. */
export const MAP_SCALE = 0.31;

/** Returns the id of the figure for a name on the map. Many of these names have NPC before the id. */
export const figureOf = (name: string): string | undefined => [name, name.replace(/^NPC/, '')].find((id) => cfg.get_spine_db(id));

/** Returns a picture that lies on the ground below a person. */
export function createFootPicture(path: string): Node {
  const node = new Node(path);
  node.addComponent(Sprite).loadSpriteFrame(path);
  return node;
}

/** Plays an animation. `onEnd`: called once at its end, unless it loops. */
export function playAnimation(spine: Spine, name: string, bLoop: boolean, onEnd?: () => void): void {
  spine.unregisterEventCallback();
  spine.play(name, bLoop);
  if (!onEnd || bLoop) return;
  spine.skeleton.setCompleteListener(() => {
    spine.unregisterEventCallback();
    onEnd();
  });
}

/** Map units a second from which on the legs don't move faster. */
const QUICKEST_LEGS = 320;

/**
 * A person on the map. A feature registers a class of its own with `NPCBase.registerNpcLogicEntity('NPCTony', NPCTony)` in a file of its `world/`
 * folder; others stand at their place.
 */
export class NPCBase extends Actor {
  static readonly allLogisEntitys = new ActorRegistry();

  static registerNpcLogicEntity(name: string, type: ActorClass): void {
    NPCBase.allLogisEntitys.register(name, type);
  }
  /** Returns null for a person without class and figure, whose feature doesn't exist yet. */
  static getNpcLogicEntity(name: string, id: number, parent: Node): Actor | null {
    const known = NPCBase.allLogisEntitys.make(name, id, parent);
    if (known) return known;
    if (figureOf(name)) return new NPCBase(name, id, parent).begin();
    console.warn(`${name} ${id} has neither a class nor a figure`);
    return null;
  }

  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(50, 100);
    const { x, y } = getNpcPos(this.name, this.id);
    this.x = x;
    this.y = y;
  }

  /** Id of the person's figure. */
  protected get figure(): string | undefined {
    return figureOf(this.name);
  }
  /** A class for a person without a figure has to change `actorResData` first. */
  override loadRes(): void {
    const { figure } = this;
    if (figure) Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: figure });
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      if (node.spine) node.spine.scale = MAP_SCALE;
      this.playIdleAnim();
      // Starts each figure at another moment, so that people don't breathe and blink in step.
      node.spine?.skeleton.advance((this.uuid * 1.37) % 6);
    }, 1);
    this.setResNode(node);
  }

  /** Shows people who have something to say and weren't sent away. In a performance only its actors are seen. */
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    if (scene.cast) {
      if (!scene.cast.has(this.name)) this.opacity = 0;
      return;
    }
    const row = MapData.getNpcFeedbackConfig(this.interactiveName);
    const bThere = !isPunishing(this.interactiveName) && row && Condition.holds(row.Condition, this.interactiveName);
    this.opacity = bThere ? 255 : 0;
    this.showGenerallInteractiveTitle();
  }

  override get moveSpeed(): number {
    return this.acting?.moveSpeed || 90;
  }
  override playIdleAnim(_dt = 0): void {
    this.resNode?.spine?.play(this.dryOrWet('idle', 'umbrella'));
  }
  override playMoveAnim(_dt: number): void {
    // This comes with each step, so that a person who comes into sight moves their legs at once.
    const spine = this.active && this.resNode?.spine;
    if (!spine) return;
    spine.play(this.acting?.moveAnim || this.dryOrWet('walk', 'umbrellaWalk'));
    spine.setTimeScale((Math.min(this.moveSpeed, QUICKEST_LEGS) / 100) * (cfg.get_role_move_anim_db('walk')?.playRatioEverHundred ?? 1));
  }
  /** Whether the person carries an umbrella: two in three do. */
  protected get bUmbrella(): boolean {
    return this.uuid % 3 > 0;
  }
  protected isGettingWet(): boolean {
    return !this.bUmbrella && game.mgrWeather.isRain();
  }
  /** Returns `wet` if the person's umbrella is open. Figures without that motion, such as animals, have none. */
  private dryOrWet(dry: string, wet: string): string {
    const bOpen = this.bUmbrella && game.mgrWeather.isRain() && this.resNode?.spine?.skeleton.hasAnimation(wet);
    return bOpen ? wet : dry;
  }
  override playAnim(name: string, track = 0, bLoop = false, onEnd?: () => void): void {
    const spine = this.resNode?.parent ? this.resNode.spine : null;
    if (!spine) {
      super.playAnim(name, track, bLoop, onEnd);
      return;
    }
    spine.setTimeScale(1);
    playAnimation(spine, name, bLoop, onEnd);
  }
  /** Turns the figure, which is drawn looking to the left. */
  override forward(dx: number): void {
    const spine = this.resNode?.spine;
    if (spine && dx !== 0) spine.scaleX = -Math.sign(dx) * Math.abs(spine.scaleX);
  }
}

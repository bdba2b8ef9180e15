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

/** People are drawn three times as large as they walk about. */
export const MAP_SCALE = 0.31;

/** The figure for a name on the map: many people are known to the map as NPC… and to everybody else without it. */
export const figureOf = (name: string): string | undefined => [name, name.replace(/^NPC/, '')].find((id) => cfg.get_spine_db(id));

/** A picture that lies on the ground under somebody's feet. */
export function createFootPicture(path: string): Node {
  const node = new Node(path);
  node.addComponent(Sprite).loadSpriteFrame(path);
  return node;
}

/** `onEnd` comes once, at the end of an animation that does not go round. */
export function playAnimation(spine: Spine, name: string, bLoop: boolean, onEnd?: () => void): void {
  spine.unregisterEventCallback();
  spine.play(name, bLoop);
  if (!onEnd || bLoop) return;
  spine.skeleton.setCompleteListener(() => {
    spine.unregisterEventCallback();
    onEnd();
  });
}

/** Map units a second from which on legs don't get quicker any more, however somebody hurries. */
const QUICKEST_LEGS = 320;

/**
 * Somebody who moves. A feature says `NPCBase.registerNpcLogicEntity('NPCTony', NPCTony)` in a file of its `world/` folder; without a class of his
 * own he stands at his place.
 */
export class NPCBase extends Actor {
  static readonly allLogisEntitys = new ActorRegistry();

  static registerNpcLogicEntity(name: string, type: ActorClass): void {
    NPCBase.allLogisEntitys.register(name, type);
  }
  /** Nothing for somebody without class and figure: his feature is still to come. */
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

  /** How he is drawn. */
  protected get figure(): string | undefined {
    return figureOf(this.name);
  }
  /** Somebody without a figure changes `actorResData` first. */
  override loadRes(): void {
    const { figure } = this;
    if (figure) Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: figure });
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      if (node.spine) node.spine.scale = MAP_SCALE;
      this.playIdleAnim();
      // Nobody breathes and blinks in step with his neighbours.
      node.spine?.skeleton.advance((this.uuid * 1.37) % 6);
    }, 1);
    this.setResNode(node);
  }

  /** Seen are people with something to say who were not sent away, and in a performance only its actors. */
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
    // Asked for with each step: whoever comes into sight moves his legs at once.
    const spine = this.active && this.resNode?.spine;
    if (!spine) return;
    spine.play(this.acting?.moveAnim || this.dryOrWet('walk', 'umbrellaWalk'));
    spine.setTimeScale((Math.min(this.moveSpeed, QUICKEST_LEGS) / 100) * (cfg.get_role_move_anim_db('walk')?.playRatioEverHundred ?? 1));
  }
  /** Two in three have an umbrella with them. */
  protected get bUmbrella(): boolean {
    return this.uuid % 3 > 0;
  }
  protected isGettingWet(): boolean {
    return !this.bUmbrella && game.mgrWeather.isRain();
  }
  /** Animals have no umbrellas. */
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
  /** Figures look to the left as they are drawn. */
  override forward(dx: number): void {
    const spine = this.resNode?.spine;
    if (spine && dx !== 0) spine.scaleX = -Math.sign(dx) * Math.abs(spine.scaleX);
  }
}

import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { ACTOR_TYPE, Actor, depthOf } from './Actor';
import { ACTOR_RES_TYPE } from './ActorResNode';

export const EFFECT_TYPE = { ANIM_NODE: 'animNode', SPINE: 'spine' } as const;
export type EffectType = (typeof EFFECT_TYPE)[keyof typeof EFFECT_TYPE];

/** A small animation on the map that ends by itself. */
export class EffectLifeTime extends Actor {
  constructor(
    name: string,
    id: number,
    parent: Node,
    readonly effectType: EffectType,
    readonly effectId: string,
    private duration: number,
    /** Place of the effect. It is read in each frame, so that the effect can follow an actor. */
    readonly _pos_: Readonly<Point>,
    /** Drawing order; without it the effect is sorted by its place. */
    readonly _zIndex_?: number,
  ) {
    super(name, id, parent);
    this.type = ACTOR_TYPE.DYNAMIC;
    // The effect is updated everywhere, so that it also ends out of sight.
    this.bGlobalUpdate = true;
    Object.assign(this.actorResData, { type: effectType === EFFECT_TYPE.SPINE ? ACTOR_RES_TYPE.spine : ACTOR_RES_TYPE.anim, path: effectId });
    this.setContentSize(100, 100);
    this.x = _pos_.x;
    this.y = _pos_.y;
  }

  override tryUpdateZIndex(): void {
    this.zIndex = this._zIndex_ ?? depthOf(this.y);
  }
  override update(dt: number): void {
    this.x = this._pos_.x;
    this.y = this._pos_.y;
    this.duration -= dt;
    if (this.duration < 0) this.destory();
  }
}

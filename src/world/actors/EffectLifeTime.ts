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
    /** The place of the effect, looked at each frame, so that it follows the owner of the point. */
    readonly _pos_: Readonly<Point>,
    /** Among everybody by its place when none is given. */
    readonly _zIndex_?: number,
  ) {
    super(name, id, parent);
    this.type = ACTOR_TYPE.DYNAMIC;
    // The effect ends also where nobody looks.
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

import { MIN_Z } from '@/engine/node';
import { MapData } from '@/world/MapData';
import { AnimNode } from '@/zvframework/AnimNode';
import { Actor } from './Actor';
import { ACTOR_RES_TYPE, ActorResNode } from './ActorResNode';
import { placeOnMap } from './place';

/** An endless animation on the ground, drawn below everybody. Its name is the id of the effect. */
export class EffectActor extends Actor {
  override loadBaseData(): void {
    placeOnMap(this, MapData.effectDatas[MapData.mapId]);
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.anim, path: this.name });
  }
  override loadRes(): void {
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      const { renderNode } = node;
      if (!(renderNode instanceof AnimNode)) return;
      // Effects beside each other must not move in step.
      renderNode.clipSpeed = 0.8 + (this.id % 5) / 10;
      renderNode.play();
    });
    this.setResNode(node);
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
}

import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** The postbox on the square. Its flag is up while it contains letters that the player hasn't seen. */
class BuildingPostbox extends BuildingBase {
  private newTag: Node | null = null;

  override loadRes(): void {
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      const flag = new Node('newTag');
      flag.addComponent(Sprite).loadSpriteFrame('map/letterFlag');
      this.newTag = node.addChild(flag, 1).setPosition(24, 96);
    }, 1);
    this.setResNode(node);
  }
  override updateInSight(): void {
    super.updateInSight();
    if (this.newTag) this.newTag.active = game.mgrPostbox.getRedPointNum() > 0;
  }
}

BuildingBase.registerNpcLogicEntity('BuildingPostbox', BuildingPostbox);

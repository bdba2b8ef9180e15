import { Sprite } from '@/engine/sprite';
import { picture, show } from '@/kit/build';
import { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { InteractiveDecorate } from '@/world/actors/InteractiveDecorate';
import { placeOnMap } from '@/world/actors/place';
import { game } from '@/zvframework/game';

/** Size and place of the picture beside the gate's sign. */
const BOARD = { size: 62, x: -110, y: 116 } as const;

/** 祁厂长's factory. Over its gate is the picture of the building of the long project. */
class BuildingMaterialsFactory extends InteractiveDecorate {
  private icon: Sprite | null = null;

  override loadBaseData(): void {
    placeOnMap(this, game.mgrGame.buildingDatas[game.mgrGame.mapId]);
  }
  override loadRes(): void {
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      const icon = picture('', { width: BOARD.size, height: BOARD.size });
      icon.name = 'icon';
      node.addChild(icon.setPosition(BOARD.x, BOARD.y));
      this.icon = icon.getComponent(Sprite);
    }, 1);
    this.setResNode(node);
  }
  override updateInSight(): void {
    super.updateInSight();
    const path = this.icon?.isValid ? game.mgrContracter.getMaterialsFactory() : null;
    if (path) show(this.icon!, path);
  }
}

BuildingBase.registerNpcLogicEntity('BuildingMaterialsFactory', BuildingMaterialsFactory);

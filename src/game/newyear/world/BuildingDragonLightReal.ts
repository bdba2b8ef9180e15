import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** The dragon lantern in the street. A ring of light shows whether it is collecting gifts or is full. */
class BuildingDragonLightReal extends BuildingBase {
  private guangquan1: Node | null = null;
  private guangquan2: Node | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
  }
  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      this.guangquan1 = this.ring('guangquan1', 'map/dragonEats');
      this.guangquan2 = this.ring('guangquan2', 'map/dragonFull');
    }, 1);
  }
  private ring(name: string, path: string): Node {
    const node = new Node(name);
    const sprite = node.addComponent(Sprite);
    sprite.material = 'light';
    sprite.loadSpriteFrame(path);
    node.active = false;
    return this.resNode!.renderNode.addChild(node, -1).setPosition(0, this.height / 2);
  }
  override updateLazy(): void {
    super.updateLazy();
    if (!this.guangquan1 || !this.guangquan2) return;
    const { mgrNewYear2024: feast } = game;
    const bLit = feast.isOpenedDragonLight();
    const bFull = feast.isDragonLightOfflineTimeFull();
    this.guangquan1.active = bLit && !bFull;
    this.guangquan2.active = bLit && bFull;
  }
}

BuildingBase.registerNpcLogicEntity('BuildingDragonLightReal', BuildingDragonLightReal);

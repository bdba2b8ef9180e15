import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** Over the shop window on the ground floor. */
const SIGN = { x: 62, y: 92 } as const;

/** Rooms above, and below a shop that waits for somebody. */
class BuildingRentedhouse extends BuildingBase {
  private icon1: Node | null = null;
  private icon2: Node | null = null;

  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      const hang = (name: string, path: string) => {
        const node = new Node(name);
        node.addComponent(Sprite).loadSpriteFrame(path);
        return this.resNode!.addChild(node, 1).setPosition(SIGN.x, SIGN.y);
      };
      this.icon1 = hang('icon1', 'map/shopToLet');
      this.icon2 = hang('icon2', 'map/shopOpen');
    }, 1);
  }
  override updateLazy(): void {
    super.updateLazy();
    if (!this.active || !this.icon1 || !this.icon2) return;
    this.icon1.active = !game.mgrInvest.isSetUp();
    this.icon2.active = game.mgrInvest.isSetUp();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingRentedhouse', BuildingRentedhouse);

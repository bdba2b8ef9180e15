import { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** Nearer than the town, and lower: under the field lies the bar with what is in one's hands. */
const NEAR = { up: -40, zoom: 1.16 } as const;

/** The land from fence to fence. Whoever is on it has his tools at hand. */
class BuildingFarm extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
  }
  override loadRes(): void {
    this.setResNode(new ActorResNode(this, this.parent, true));
  }
  private bHere = false;

  override updateLazy(): void {
    const role = GameController.ins?.role;
    const bOn = role != null && Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - this.y) < this.height / 2;
    if (bOn) game.mgrFarm.stayFarm(this.id);
    else game.mgrFarm.leaveFarm(this.id);
    if (bOn === this.bHere) return;
    this.bHere = bOn;
    if (bOn) GameController.ins!.wantedView = NEAR;
    else GameController.ins?.lookAsUsual();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFarm', BuildingFarm);

trips.add({ name: 'farm', isOn: () => game.mgrFarm.isStayInFarm(), hud: 'bStayInFarm' });

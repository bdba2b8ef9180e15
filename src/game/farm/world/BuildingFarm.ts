import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** Nearer than the town, and lower: under the field lies the bar with what is in one's hands. */
const NEAR = { up: -20, zoom: 1.16 } as const;
/** From the lower edge of a field one looks up to its middle: so much of the way, and not farther than this. */
const LEAN = 0.55;
const FARTHEST = 110;
/** Map units from a field's middle from which on it is looked at. */
const BESIDE = 420;
/** A bed in the middle row. */
const MIDDLE = 6;

/** The land from fence to fence. On it the player has his tools at hand. */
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
    this.checkRoleStayInFarm();
  }
  private checkRoleStayInFarm(): void {
    const role = GameController.ins?.role;
    const bOn = role != null && Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - this.y) < this.height / 2;
    if (bOn) game.mgrFarm.stayFarm(this.id);
    else game.mgrFarm.leaveFarm(this.id);
    if (bOn) this.look(role);
    else if (this.bHere) GameController.ins?.lookAsUsual();
    this.bHere = bOn;
  }
  private look({ x, y }: Readonly<Point>): void {
    const field = Object.values(cfg.get_farm_field_db_map())
      .flatMap(({ id }) => game.mgrFarm.getGridPos(id, MIDDLE)?.pos ?? [])
      .find((middle) => Math.hypot(middle.x - x, middle.y - y) < BESIDE);
    // Never down: what is pulled out of the upper beds would end behind the clock.
    const lean = field ? clamp((field.y - y) * LEAN, 0, FARTHEST) : 0;
    GameController.ins!.wantedView = { ...NEAR, up: NEAR.up + lean };
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFarm', BuildingFarm);

trips.add({ name: 'farm', isOn: () => game.mgrFarm.isStayInFarm(), hud: 'bStayInFarm' });

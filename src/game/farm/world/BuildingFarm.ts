import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** The camera on the farm is nearer than in town, and lower, because the farm bar covers the lower edge of the screen. */
const FARM_VIEW = { up: -20, zoom: 1.16 } as const;
/** `LEAN_SHARE`: share of the way to a field's middle that the camera moves up. `MAX_LEAN`: at most this many map units. */
const LEAN_SHARE = 0.55;
const MAX_LEAN = 110;
/** Map units from a field's middle within which the camera moves towards it. */
const FIELD_RANGE = 420;
/** Number of a bed in the middle row. */
const MIDDLE_BED = 6;

/** The farm's land inside its fence. The farm bar is shown while the player is on it. */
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
      .flatMap(({ id }) => game.mgrFarm.getGridPos(id, MIDDLE_BED)?.pos ?? [])
      .find((middle) => Math.hypot(middle.x - x, middle.y - y) < FIELD_RANGE);
    // The camera never moves down, or plants pulled from the upper beds would fly behind the clock.
    const lean = field ? clamp((field.y - y) * LEAN_SHARE, 0, MAX_LEAN) : 0;
    GameController.ins!.wantedView = { ...FARM_VIEW, up: FARM_VIEW.up + lean };
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFarm', BuildingFarm);

trips.add({ name: 'farm', isOn: () => game.mgrFarm.isStayInFarm(), hud: 'bStayInFarm' });

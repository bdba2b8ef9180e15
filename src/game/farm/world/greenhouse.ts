import type { Point } from '@/engine/geometry';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Map units: how thick the walls are for somebody's shoulders, how deep the house is, and half of a door. */
const WALL = 16;
const DEPTH = 470;
const DOOR = 60;
/** Room for walking round a corner. */
const ELBOW = 36;
const SEE_THROUGH = 60;

/** Offers a greenhouse, once the whole field is the player's. */
class FarmGreenhouseTag extends BuildingBase {
  override updateLazy(): void {
    this.extraActive = game.mgrFarm.isUnlockGreenhouse(this.id);
    if (!this.active || !this.extraActive) {
      this.hideInteractiveTitle();
      return;
    }
    this.showSpecialInteractiveTitle({
      label: '大棚',
      kind: 'talk',
      place: { interactiveDisX: this.width / 2, interactiveDisY: this.height / 2, titleOffsetX: 0, titleOffsetY: 50, effX: this.x, effY: this.y },
      onClick: () => {
        if (game.mgrFarm.isUnlockGreenhouse(this.id)) game.mgrDirector.openDialog('vFarmBuildGreenhouseDialog', { fieldId: this.id });
        else game.mgrTip.showMsgTip('需要先开垦完这块田的所有土地格子哦!');
      },
    });
  }
}

class FarmBackDoor extends BuildingBase {
  override updateLazy(): void {
    this.extraActive = game.mgrFarm.isGreenhouseOpen(this.id);
  }
}

/** Stands over a field while it is open. One goes in at the front and out at the back, and sees through it while somebody is inside. */
class noPathFarmGreenhouse extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bBlocking = true;
    this.extraActive = game.mgrFarm.isGreenhouseOpen(this.id);
  }
  override updateLazy(): void {
    this.extraActive = game.mgrFarm.isGreenhouseOpen(this.id);
    this.opacity = this.checkIfRoleStayIn() ? SEE_THROUGH : 255;
  }
  private checkIfRoleStayIn(): boolean {
    const role = GameController.ins?.role;
    return role != null && Math.abs(role.x - this.x) < this.width / 2 && role.y > this.y && role.y < this.y + this.height;
  }
  /** Outside its four corners, and before and behind both doors. */
  override get corners(): readonly Point[] {
    const { x, y, width } = this;
    const [front, back] = [y, y + DEPTH];
    const outside = [front - ELBOW, back + ELBOW].flatMap((at) => [-1, 1].map((side) => ({ x: x + side * (width / 2 + ELBOW), y: at })));
    return [...outside, ...[front - ELBOW, front + ELBOW, back - ELBOW, back + ELBOW].map((at) => ({ x, y: at }))];
  }
  /** Only its walls: what grows inside must be reached. */
  override stopsAt({ x, y }: Point): boolean {
    const aside = Math.abs(x - this.x) - this.width / 2;
    const up = y - this.y;
    const bInside = aside < -WALL && up > WALL && up < DEPTH - WALL;
    const bOutside = aside > WALL || up < -WALL || up > DEPTH + WALL;
    return !bInside && !bOutside && Math.abs(x - this.x) > DOOR;
  }
}

BuildingBase.registerNpcLogicEntity('FarmGreenhouseTag', FarmGreenhouseTag);
BuildingBase.registerNpcLogicEntity('FarmBackDoor', FarmBackDoor);
BuildingBase.registerNpcLogicEntity('noPathFarmGreenhouse', noPathFarmGreenhouse);

import type { Point } from '@/engine/geometry';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Map units: `WALL`: half the thickness of a wall, with room for the player. `DEPTH`: depth of the house. `DOOR`: half a door. */
const WALL = 16;
const DEPTH = 470;
const DOOR = 60;
/** Map units that the player needs to walk round a corner. */
const CORNER_ROOM = 36;
const SEEN_THROUGH_OPACITY = 60;

/** The sign that sells a greenhouse, once the player owns the whole field. */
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

/** A greenhouse that is set up over its field. It has a front and a back door, and is half transparent while the player is inside. */
class noPathFarmGreenhouse extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bBlocking = true;
    this.extraActive = game.mgrFarm.isGreenhouseOpen(this.id);
  }
  override updateLazy(): void {
    this.extraActive = game.mgrFarm.isGreenhouseOpen(this.id);
    this.opacity = this.checkIfRoleStayIn() ? SEEN_THROUGH_OPACITY : 255;
  }
  private checkIfRoleStayIn(): boolean {
    const role = GameController.ins?.role;
    return role != null && Math.abs(role.x - this.x) < this.width / 2 && role.y > this.y && role.y < this.y + this.height;
  }
  /** Points for finding the way: outside the four corners, and on both sides of the two doors. */
  override get corners(): readonly Point[] {
    const { x, y, width } = this;
    const [front, back] = [y, y + DEPTH];
    const outside = [front - CORNER_ROOM, back + CORNER_ROOM].flatMap((at) =>
      [-1, 1].map((side) => ({ x: x + side * (width / 2 + CORNER_ROOM), y: at })),
    );
    return [...outside, ...[front - CORNER_ROOM, front + CORNER_ROOM, back - CORNER_ROOM, back + CORNER_ROOM].map((at) => ({ x, y: at }))];
  }
  /** Only the walls block the way, so that the plants inside can be reached. */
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

import { contains } from '@/engine/geometry';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { NPCBase } from '@/world/actors/NPCBase';
import { Resident } from '@/world/actors/Resident';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

const isOpen = (): boolean => game.mgrMapBuild.isOpenNewMap();

class MapBuildAllArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    if (contains(this.rect, role)) game.mgrMapBuild.stayNewMap();
    else game.mgrMapBuild.leaveNewMap();
  }
}

/** A banner of the new district, visible only while the district is open. */
class NewBanner extends BuildingBase {
  override updateInSight(): void {
    this.opacity = isOpen() ? 255 : 0;
  }
}
class OpenHouse extends NewBanner {
  override updateInSight(): void {
    super.updateInSight();
    this.showGenerallInteractiveTitle();
  }
}

/** The barrier at the entrance of the closed district. The player can talk to it. */
class NewMapBlock1 extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bBlocking = true;
    this.follow();
  }
  private follow(): void {
    this.extraActive = !isOpen();
    this.opacity = this.extraActive ? 255 : 0;
  }
  override updateLazy(): void {
    this.follow();
    this.showGenerallInteractiveTitle();
  }
}

/** A person who works in the district, and is there only while it is open. */
class Guide extends Resident {
  protected isThere(): boolean {
    return isOpen();
  }
  override updateInSight(): void {
    if (this.isThere()) {
      super.updateInSight();
      return;
    }
    this.opacity = 0;
    this.hideInteractiveTitle();
  }
}
class NPCEstateAgency extends Guide {
  protected override isThere(): boolean {
    return super.isThere() && !game.mgrMapBuild.isMissNPCEstateAgency();
  }
}

BuildingBase.registerNpcLogicEntity('MapBuildAllArea', MapBuildAllArea);
for (const number of [1, 2, 3, 4, 5]) BuildingBase.registerNpcLogicEntity(`NewBanner0${number}`, NewBanner);
for (const name of ['SampleRooom', 'BuildingSubway']) BuildingBase.registerNpcLogicEntity(name, OpenHouse);
BuildingBase.registerNpcLogicEntity('NewMapBlock1', NewMapBlock1);
NPCBase.registerNpcLogicEntity('NPCxiaosheng', Guide);
NPCBase.registerNpcLogicEntity('NPCEstateAgency', NPCEstateAgency);

// Moves a player out who is inside while the district is closed: early versions let the subway go there, and they would be locked in.
populate('game', ({ role }) => {
  const { buildingDatas, mapId } = game.mgrGame;
  const district = buildingDatas[mapId]?.MapBuildAllArea?.[0];
  const gate = game.mgrGame.getPathPointData('NewMapBlock1');
  if (!role || !district || !gate || isOpen()) return;
  const { xMin: x, yMin: y, width, height } = district;
  if (!contains({ x, y, width, height }, role)) return;
  role.setPosition(gate.x, gate.y);
  role.savePlace();
});

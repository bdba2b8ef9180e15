import { game } from '@/zvframework/game';
import type { BuildMapBuildRow } from '../rows';
import { ENOUGH, partOfGuests } from '../street/adds';
import { allBuilds } from '../street/street';
import { CostDialog } from './costPaper';

/** A new shop, where the player has put it. */
export class vMapBuildSureDialog extends CostDialog {
  protected get row(): BuildMapBuildRow | undefined {
    return game.mgrMapBuild.getBuildDbData(this.context.buildRef.buildId);
  }
  protected costs = this.all;
  protected words({ name, buildTime, income }: BuildMapBuildRow): string {
    const shops = allBuilds().length + 1;
    const earns = Math.round(income * partOfGuests(shops));
    const shared = shops > ENOUGH ? `。客人只够${ENOUGH}家店，再开就大家分，加起来多挣不了几块` : '';
    return `修建${name}，需要花费<color=#064F18>${buildTime}h</c>和以下材料。货架不空，一天挣<color=#064F18>${earns}块</c>上下${shared}`;
  }
  protected act(): boolean {
    const { areaId, areaColIdx, areaRowIdx, buildId } = this.context.buildRef;
    return game.mgrMapBuild.tryDoCreateBuild(areaId, areaColIdx, areaRowIdx, buildId);
  }
}

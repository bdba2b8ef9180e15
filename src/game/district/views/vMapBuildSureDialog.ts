import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { BuildMapBuildRow } from '../rows';
import { CostDialog } from './costPaper';

/** A new shop, where the player has put it. */
export class vMapBuildSureDialog extends CostDialog {
  protected get row(): BuildMapBuildRow | undefined {
    return game.mgrMapBuild.getBuildDbData(this.context.buildRef.buildId);
  }
  protected costs = this.all;
  protected words({ name, buildTime }: BuildMapBuildRow): string {
    return `修建${name}，需要花费<color=#064F18>${buildTime}h</c>和以下材料`;
  }
  protected act(): boolean {
    const { areaId, areaColIdx, areaRowIdx, buildId } = this.context.buildRef;
    return game.mgrMapBuild.tryDoCreateBuild(areaId, areaColIdx, areaRowIdx, buildId);
  }
  protected override onDone(): void {
    MsgHandler.sendMsg('MSG_MAP_BUILD_BUILD_CREATE_SUC', this.context.buildRef);
  }
}

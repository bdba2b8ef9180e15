import { game } from '@/zvframework/game';
import type { BuildMapBuildRow } from '../rows';
import { CostDialog } from './costPaper';

/** A storey more. */
export class vMapBuildUpgradeDialog extends CostDialog {
  protected get row(): BuildMapBuildRow | undefined {
    const { standing } = this;
    return standing && game.mgrMapBuild.getBuildDbData(standing.buildId, standing.lv + 1);
  }
  protected costs = this.all;
  protected words({ name, buildTime }: BuildMapBuildRow): string {
    return `升级${name}，需要花费<color=#064F18>${buildTime}h</c>和以下材料`;
  }
  protected act(): boolean {
    return game.mgrMapBuild.tryDoUpgradeBuild(this.context.buildRef.uid);
  }
}

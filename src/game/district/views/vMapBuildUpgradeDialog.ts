/*
 * Fills the shared cost dialog for a shop that already stands.
 */
import { game } from '@/zvframework/game';
import type { BuildMapBuildRow } from '../rows';
import { tellEarns } from '../street/adds';
import { CostDialog } from './costPaper';

/** Asks for the price of an upgrade. */
export class vMapBuildUpgradeDialog extends CostDialog {
  /**
   * Price and time come from the next level: a shop at level 2 reads the row of level 3. Without a
   * standing shop there is no row.
   */
  protected get row(): BuildMapBuildRow | undefined {
    const { standing } = this;
    return standing && game.mgrMapBuild.getBuildDbData(standing.buildId, standing.lv + 1);
  }
  protected costs = this.all;
  protected words(row: BuildMapBuildRow): string {
    return `升级${row.name}，需要花费<color=#064F18>${row.buildTime}h</c>和以下材料。${tellEarns(row, this.standing)}`;
  }
  protected act(): boolean {
    return game.mgrMapBuild.tryDoUpgradeBuild(this.context.buildRef.uid);
  }
}

/*
 * Fills the shared cost dialog for a shop that is not built yet.
 */
import { game } from '@/zvframework/game';
import type { BuildMapBuildRow } from '../rows';
import { tellEarns } from '../street/adds';
import { CostDialog } from './costPaper';

/** Asks for the price of a new shop before it is built. */
export class vMapBuildSureDialog extends CostDialog {
  /**
   * No level is passed, because a new shop has none so far.
   */
  protected get row(): BuildMapBuildRow | undefined {
    return game.mgrMapBuild.getBuildDbData(this.context.buildRef.buildId);
  }
  protected costs = this.all;
  protected words(row: BuildMapBuildRow): string {
    return `修建${row.name}，需要花费<color=#064F18>${row.buildTime}h</c>和以下材料。${tellEarns(row)}`;
  }
  protected act(): boolean {
    // The ground and cell come from the piece waiting on the map, so it must still be there on
    // confirmation.
    const { areaId, areaColIdx, areaRowIdx, buildId } = this.context.buildRef;
    return game.mgrMapBuild.tryDoCreateBuild(areaId, areaColIdx, areaRowIdx, buildId);
  }
}

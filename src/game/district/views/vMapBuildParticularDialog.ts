import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMapBuildParticularDialog.prefab';
import type { vMapBuildParticularItem } from './vMapBuildParticularItem';

/** Lists the links that a kind of shop can have. For a shop that exists, marks those that it has. */
export class vMapBuildParticularDialog extends dialog<typeof prefab, { buildId?: number; level?: number; uid?: number }>() {
  override onResourceLoaded(): void {
    const { mgrMapBuild } = game;
    const { uid = 0 } = this.context;
    const info = mgrMapBuild.getBuildInfo(uid);
    const { buildId = info?.buildId ?? 0, level = info?.lv ?? 1 } = this.context;
    const row = mgrMapBuild.getBuildDbData(buildId, level);
    if (!row) return;
    const [held] = mgrMapBuild.calcBuildAddLink(uid);
    this.nodeList.setCells('vMapBuildParticularItem', (cell: vMapBuildParticularItem, linkId: number) =>
      cell.fillData(linkId, row.paire, held.includes(linkId)),
    );
    this.nodeList.setDatas([...row.linkID]);
  }
}

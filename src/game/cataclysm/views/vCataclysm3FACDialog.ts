import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm3FACDialog.prefab';
import type { vCataclysm3SubmitItem } from './vCataclysm3SubmitItem';

/** The list of food and clothing that the town asks for. */
export class vCataclysm3FACDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vCataclysm3SubmitItem', (item: vCataclysm3SubmitItem, submitId: number) => {
      item.context.fOnClick = (id) => game.mgrCataclysm3.submitMaterial(id) && this.refreshAll();
      item.fillData(submitId);
    });
    this.nodeList.setDatas(Object.values(cfg.get_submit_materials_db_map()).map(({ id }) => id));
    this.refreshAll();
  }
  private refreshAll(): void {
    const share = game.mgrCataclysm3.getSubmitTotalProgress();
    this.progressBarTotal.progress = share;
    this.labelTotal.string = `${Math.floor(exact(100 * share))}%`;
    this.nodeList.refreshActiveCells();
  }
}

import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vCata4LimitTimitSubmitItem } from './vCata4LimitTimitSubmitItem';
import type prefab from './vCataclysm4LimitTimeSubmitDialog.prefab';

/** The items that the town asks for in this round of the contest. */
export class vCataclysm4LimitTimeSubmitDialog extends dialog<typeof prefab>() {
  private readonly phase = game.mgrCataclysm2.getCurLimitPhase();

  override onResourceLoaded(): void {
    this.nodeList.setCells('vCata4LimitTimitSubmitItem', (cell: vCata4LimitTimitSubmitItem, submitId: number) => {
      cell.fOnClick = (chosen) => this.submit(chosen);
      cell.fillData(submitId);
    });
    this.nodeList.setDatas(game.mgrCataclysm2.getLimitTimeSubmitIds(this.phase));
    const { contestDays, roundDays } = game.mgrCataclysm4.baseConfig;
    const rest = game.mgrCataclysm4.restInfluenceStarActivity() - (contestDays - this.phase * roundDays);
    this.labelRest.string = rest > 1 ? `还有 ${rest} 天` : '今天是最后一天';
    this.showTotal();
  }
  private showTotal(): void {
    this.labelAllLimitInfluence.string = String(game.mgrCataclysm2.calcLimitTimeInfluence(this.phase));
  }
  private submit(submitId: number): void {
    if (!game.mgrCataclysm2.submitLimitTime(submitId)) return;
    this.nodeList.refreshActiveCells();
    this.showTotal();
  }
}

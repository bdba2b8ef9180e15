import { cfg } from '@/cfg';
import { Sprite } from '@/engine/sprite';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type { vFarmWorkerDetailHeadListItem } from './vFarmWorkerDetailHeadListItem';
import type prefab from './vFarmWorkerManagerDetailDialog.prefab';
import { showWarden } from './wardenParts';

/** The possible wardens. The player can hire one or dismiss them. */
export class vFarmWorkerManagerDetailDialog extends dialog<typeof prefab>() {
  private curWardenId = 0;

  override onResourceLoaded(): void {
    const list = this.nodeWardenList.setCells('vFarmWorkerDetailHeadListItem', (item: vFarmWorkerDetailHeadListItem, wardenId: number) => {
      Object.assign(item.context, { fOnClick: (id: number) => this.choose(id), isPitch: (id: number) => id === this.curWardenId });
      item.fillData(wardenId);
    });
    list.setOnContainerMoved(() => this.showArrows(true));
    const offered = Object.values(cfg.get_farm_warden_db_map()).filter(({ id, condition }) => Condition.holds(condition, `the warden ${id}`));
    const { mgrFarmWorker } = game;
    if (mgrFarmWorker.curWardenId && !offered.some(({ id }) => id === mgrFarmWorker.curWardenId)) mgrFarmWorker.dismissCurWarden();
    this.curWardenId = mgrFarmWorker.curWardenId || (offered[0]?.id ?? 0);
    list.setDatas(offered.map(({ id }) => id));
    this.refresh();
    this.showArrows(false);
  }
  private showArrows(bMoved: boolean): void {
    this.nodeUp.active = bMoved;
    this.nodeUp.scaleY = -1;
    this.nodeDown.active = bMoved;
  }
  private choose(wardenId: number): void {
    this.curWardenId = wardenId;
    this.nodeWardenList.refreshActiveCells();
    this.refresh();
  }

  private get favour(): number {
    return game.mgrSocialize.getFavoriteByNpcId(this.curWardenId);
  }
  private refresh(): void {
    const row = showWarden(this, this.curWardenId);
    this.nodeDetail.active = row !== undefined;
    if (!row) return;
    this.figureWarden.show(row.spineId);
    this.labelWardenName.string = row.name;
    this.labelWardenTalk.string = randomOne(row.protoDialogues) ?? '';
    this.progressBarFavorite.progress = Math.min(1, Math.max(0, this.favour) / Math.max(1, row.minFavorite));
    this.labelFavoriteAmount.string = `${this.favour.toFixed(1)}/${row.minFavorite}`;
    this.labelNeedFavoriteAmount.string = String(row.minFavorite);
    this.labelWorkerWagesAmount.string = game.mgrFarmWorker.tellWages(row.wages);
    const bHired = row.id === game.mgrFarmWorker.curWardenId;
    this.labelChange.string = bHired ? '解 雇' : '雇 佣';
    const face = this.buttonChange.node.getComponent(Sprite);
    if (face) game.mgrShader[bHired || this.favour >= row.minFavorite ? 'setNormal' : 'setGray'](face);
  }

  onTouchButtonChange(): void {
    const { mgrFarmWorker, mgrTip } = game;
    const row = cfg.get_farm_warden_db(this.curWardenId);
    if (this.bClosing || !row) return;
    const hired = cfg.get_farm_warden_db(mgrFarmWorker.curWardenId);
    if (hired?.id === row.id)
      mgrTip.alertLoss('提示', mgrFarmWorker.askToDismiss(row), '取消', '确定', () => {
        mgrFarmWorker.dismissCurWarden();
        this.refresh();
      });
    else if (this.favour < row.minFavorite) mgrTip.showMsgTip('好感度未达到条件!');
    else {
      const leaves = hired && `在雇佣新的管理员之前, 将自动解雇 ${hired.name}, 并支付当日工资:${hired.wages}!`;
      const comes = mgrFarmWorker.getWardenInforByWardenId(row.id);
      const debt = hired && mgrFarmWorker.tellDebtAfter(hired.wages + (comes?.owed ?? 0));
      const warning = [mgrFarmWorker.tellOwed(comes), leaves, debt].filter(Boolean).join('\n');
      const hire = () => {
        mgrFarmWorker.hireWarden(row.id);
        this.refresh();
      };
      if (warning) mgrTip.alertLoss('提示', warning, '取消', '确定', hire);
      else hire();
    }
    this.refresh();
  }
}

import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { DrawResult } from './drawResult';
import { type TalentLevel, talentLevelsOf, type vFarmWorkerDrawResultTalentItem } from './vFarmWorkerDrawResultTalentItem';

/** The result of a draw that has brought a new worker. */
export class vFarmWorkerDrawResultWorkerDialog extends DrawResult<{ workerId: number }> {
  declare figureWorker: Figure;
  declare labelName: Label;
  declare labelIdentity: Label;
  declare labelDesc: Label;
  declare labelWorkDuration: Label;
  declare labelCapability: Label;
  declare labelFocus: Label;
  declare nodeTalentList: ReuseList;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { mgrFarmWorker } = game;
    const { workerId } = this.context;
    const row = cfg.get_farm_worker_db(workerId)!;
    this.figureWorker.show(row.spineId, 'wave', row.spineSkin);
    this.labelName.string = row.name;
    this.labelIdentity.string = row.identity;
    this.labelDesc.string = row.dialogues[0] ?? '';
    this.labelWorkDuration.string = String(mgrFarmWorker.getWorkerWorkDuration(workerId));
    this.labelCapability.string = String(mgrFarmWorker.getWorkerCapability(workerId));
    this.labelFocus.string = String(mgrFarmWorker.getWorkerFocus(workerId));
    this.nodeTalentList
      .setCells('vFarmWorkerDrawResultTalentItem', (item: vFarmWorkerDrawResultTalentItem, talent: TalentLevel) => item.fillData(...talent))
      .setDatas(talentLevelsOf(workerId));
  }
}

/*
 * Lets the player look through their workers, put one on a place of a field, dismiss one, or go on
 * to the dialogs for training and finding workers. The list is loaded first, then one worker is
 * shown, and the id of that worker is what the button handlers act on. The context decides the
 * mode: with a field, the buttons concern one place there; without one, only dismissal is offered.
 * Hiring and dismissing both work out the money at stake before anything happens.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { convertHour2String } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { showGold } from './handParts';
import { type TalentLevel, talentLevelsOf, type vFarmWorkerDrawResultTalentItem } from './vFarmWorkerDrawResultTalentItem';
import type { vFarmWorkerHead } from './vFarmWorkerHead';
import type prefab from './vFarmWorkerWorkerDetailDialog.prefab';

/** Shows the player's workers one by one. If the dialog was opened for a place on a field, the player chooses a worker for this place. */
export class vFarmWorkerWorkerDetailDialog extends dialog<typeof prefab, { fieldId?: number; workerIndex?: number }>() {
  private allWorkerIds: number[] = [];
  /**
   * Id of the worker on show; 0 until the first one is shown. The button handlers rely on it.
   */
  private selectWorkerId = 0;

  override onResourceLoaded(): void {
    // Reads the selection at the time of the call, so cells filled earlier get the current answer
    // when they are refreshed.
    const isPitch = (id: number) => id === this.selectWorkerId;
    this.nodeWorkerList.setCells('vFarmWorkerHead', (item: vFarmWorkerHead, workerId: number) =>
      item.fillData(workerId, (id) => this.showWorker(id), isPitch),
    );
    this.nodeTalentList.setCells('vFarmWorkerDrawResultTalentItem', (item: vFarmWorkerDrawResultTalentItem, talent: TalentLevel) =>
      item.fillData(...talent),
    );
    this.loadWorkers();
    // For an empty place, a worker without a field is shown first.
    const first = this.atPlace || this.allWorkerIds.find((id) => this.context.fieldId && !this.worksSomewhere(id)) || this.allWorkerIds[0];
    if (first) {
      this.nodeWorkerList.jumpToData(first);
      this.showWorker(first);
    }
    // Wages, gold and the list itself may differ after a change of items, so everything is drawn
    // again. The selection stays; if the dialog opened without workers it is still 0, and the
    // first worker of the list is taken once there is one.
    MsgHandler.registerListeners(this, {
      MSG_ITEM_AMOUNT_CHANGED: () => {
        this.loadWorkers();
        const shown = this.selectWorkerId || this.allWorkerIds[0];
        if (shown) this.showWorker(shown);
      },
    });
  }
  /**
   * Looked up anew on each use. The rest of the dialog takes undefined to mean that no place is
   * being filled.
   */
  private get field() {
    return game.mgrFarmWorker.getFieldInfoByFieldId(this.context.fieldId ?? 0);
  }
  /** Id of the worker who has the place now for which the player chooses a worker; 0 for none. */
  private get atPlace(): number {
    // Without an index, -1 is read from the array, which gives undefined and so 0.
    return this.field?.workerIds[this.context.workerIndex ?? -1] ?? 0;
  }
  private worksSomewhere(workerId: number): boolean {
    return (game.mgrFarmWorker.getWorkerByWorkerId(workerId)?.hireFields.length ?? 0) > 0;
  }
  private loadWorkers(): void {
    this.allWorkerIds = Object.values(game.mgrFarmWorker.getAllWorkers()).map(({ id }) => id);
    this.nodeWorkerList.setDatas(this.allWorkerIds);
    this.nodeHave.active = this.allWorkerIds.length > 0;
    this.nodeNull.active = !this.nodeHave.active;
    showGold(this.labelMoney);
  }

  private showWorker(workerId: number): void {
    const { mgrFarmWorker } = game;
    const row = cfg.get_farm_worker_db(workerId)!;
    const bWorks = this.worksSomewhere(workerId);
    // Must be set before the cells are refreshed below, because their mark compares ids with it.
    this.selectWorkerId = workerId;
    this.labelName.string = row.name;
    this.labelWorkerDesc.string = row.dialogues[0] ?? '';
    this.figureWorker.show(row.spineId, 'idle', row.spineSkin);
    // Only the first period of work is shown, its hours joined by a dash, so the row needs at
    // least one period.
    this.labelWorkerTime.string = row.willWorkTimePeriod[0]!.map((hour) => convertHour2String(hour)).join('-');
    this.labelWorkDuration.string = `${mgrFarmWorker.getWorkerWorkDuration(workerId).toFixed(1)}h`;
    this.labelCapability.string = String(mgrFarmWorker.getWorkerCapability(workerId));
    this.labelFocus.string = String(mgrFarmWorker.getWorkerFocus(workerId));
    this.labelWages.string = mgrFarmWorker.tellWages(mgrFarmWorker.getWorkerWages(workerId));
    this.nodeTalentList.setDatas(talentLevelsOf(workerId));
    this.nodeWorkerList.refreshActiveCells();
    const bHere = this.atPlace === workerId;
    // A working hand can be dismissed from the general view, or from the very place they hold. A
    // worker of another place can be moved here but not dismissed here.
    this.nodeDismiss.active = bWorks && (!this.field || bHere);
    this.nodeChange.active = this.field !== undefined && !bHere;
    this.labelChange.string = bWorks ? '更换' : '雇佣';
  }

  onTouchButtonChange(): void {
    const { fieldId = 0, workerIndex = 0 } = this.context;
    if (this.bClosing) return;
    // Runs at once or after the player confirms. The dialog closes only if the hiring succeeded,
    // so after a refusal another worker can be chosen.
    const hire = () => {
      const { mgrFarmWorker, mgrTip } = game;
      if (!mgrFarmWorker.hireWorker(fieldId, this.selectWorkerId, workerIndex)) return;
      this.closeDialog();
      // The worker is paid from now on, even if there is nothing to work with.
      const lacks = mgrFarmWorker.tellShortage();
      if (lacks) mgrTip.showMsgTip(lacks);
    };
    const { mgrFarmWorker, mgrTip } = game;
    // An empty place gives id 0 and no row, and then nobody has to leave.
    const former = cfg.get_farm_worker_db(this.atPlace);
    const comes = mgrFarmWorker.getWorkerByWorkerId(this.selectWorkerId);
    const wages = former ? mgrFarmWorker.getWorkerWages(former.id) : 0;
    const leaves = former && `雇佣新员工前, 将解雇老员工:${former.name}, 并支付工资: ${wages}块!`;
    // The former worker's wages and what is still owed to the new one fall due together: with 30
    // and 20, the debt is told for 50.
    const debt = former && mgrFarmWorker.tellDebtAfter(wages + (comes?.owed ?? 0));
    // Empty parts drop out. If none is left, there is nothing to warn about and the worker is
    // hired without a question.
    const warning = [mgrFarmWorker.tellOwed(comes), leaves, debt].filter(Boolean).join('\n');
    if (warning) mgrTip.alertLoss('提示', warning, '取消', '确定', hire);
    else hire();
  }
  onTouchButtonDismiss(): void {
    if (this.bClosing) return;
    const { mgrFarmWorker, mgrTip } = game;
    // Kept in a constant, so that the confirmation dismisses the worker named in the warning even
    // if the selection changes meanwhile.
    const workerId = this.selectWorkerId;
    const wages = mgrFarmWorker.getWorkerWages(workerId);
    const warning = `解雇老员工:${cfg.get_farm_worker_db(workerId)!.name}, 将支付工资: ${wages}块!`;
    mgrTip.alertLoss('提示', [warning, mgrFarmWorker.tellDebtAfter(wages)].filter(Boolean).join('\n'), '取消', '确定', () => {
      mgrFarmWorker.dismissWorker(workerId);
      this.closeDialog();
    });
  }
  onTouchButtonDevelop(): void {
    this.stepTo('vFarmWorkerOperateDialog', { workerId: this.selectWorkerId });
  }
  onTouchButtonGetNewWorker(): void {
    if (!this.bClosing) game.mgrDirector.openDialog('vFarmWorkerDrawDialog');
  }
  onTouchButtonFill(): void {
    this.onTouchButtonGetNewWorker();
  }
}

import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';
import { show } from '@/kit/build';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { type HouseMovingTask, PLAYER, HOUSE_MOVING_TASK_STATE as STATE, HOUSE_MOVING_TASK_Type as TYPE } from '../mgrHouseMoving';
import type prefab from './vPhoneHouseMoveing.prefab';

const LEVELS = [1, 2, 3, 4] as const;
/** Hour at which all moves end. */
const NIGHT = 21;
const PLACES = [1, 2, 3] as const;

/** The phone app 搬得动: the family that is moving, the password, and the movers. */
export class vPhoneHouseMoveing extends phoneAppView<typeof prefab>() {
  override onResourceLoaded(): void {
    const header = game.mgrGameRole.getRoleRes(RES.kvPhoneHouseMoving_header);
    if (header) show(this.spriteHeader, header);
    super.onResourceLoaded();
  }
  override doShow(): void {
    const { mgrHouseMoving } = game;
    this.context.dialogRef.bTimeLapse = true;
    mgrHouseMoving.setShowTaskTip(false);
    this.nodeAdvancedTag.active = false;
    this.expand(false);
    const { curLevel, curExp } = mgrHouseMoving;
    for (const level of LEVELS) {
      this[`nodeHouseMovingStar${level}`].active = level <= curLevel;
      this[`spriteHouseMovingiLevel${level}`].active = level <= curLevel;
    }
    const { needExp } = cfg.get_house_moving_level_db(curLevel)!;
    const bTop = curLevel >= mgrHouseMoving.maxLevel;
    this.progressBarHouseMovingExp.progress = bTop ? 1 : Math.min(1, curExp / needExp);
    this.labelHouseMovingExp.string = bTop ? '到顶了' : `${Math.min(curExp, needExp)} / ${needExp}`;
    this.buttonHouseMovingAdvanced.node.active = mgrHouseMoving.isShowAdvancedBtn();
    this.refresh();
  }

  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded() && this.activeInHierarchy) this.refresh();
  }
  private refresh(): void {
    const { mgrHouseMoving } = game;
    const task = mgrHouseMoving.getCurTaskInfo();
    const bOffer = mgrHouseMoving.isOffered();
    this.nodeNoTask.active = !bOffer;
    this.buttonHouseOverTime.node.active = !bOffer;
    // A job that others have taken stays visible until the next offer.
    if (task && !mgrHouseMoving.isLate()) {
      this.nodeTaskCard.active = true;
      this.nodeVan.active = false;
      this.showTask(task);
    }
    this.labelHouseShare.node.active = bOffer;
    this.labelHouseToll.node.active = bOffer;
    this.expand(bOffer && this.buttonHouseUp.node.active, bOffer);
    if (bOffer) this.showOffer(task!);
    else {
      this.buttonHouseReceiveTask.node.active = false;
      this.buttonHouseLuanchTask.node.active = false;
      this.labelHouseTaskCountdown.string = task?.taskState === STATE.finished ? '搬完了' : '别人接走了';
      this.labelHouseTaskCountdown2.string = '';
      this.labelOverTime.string = '暂无新的任务';
      this.labelHouseTaskCd.string = '请稍后再来查看';
      this.labelHouseNext.string = mgrHouseMoving.tellNext();
    }
  }
  private showTask(task: HouseMovingTask): void {
    const { mgrHouseMoving } = game;
    const { taskId, receivedWorkerIds: ids } = task;
    const { placeName, secretSignal, employeesNum, reward, addExp, needMins } = cfg.get_house_moving_task_db(taskId)!;
    this.labelHousePlace.string = placeName;
    this.labelHouseSecret.string = secretSignal;
    this.labelHousePeopleNum.string = String(employeesNum);
    this.labelHousePrice.string = formatNumToStr(reward);
    this.labelHouseExp.string = mgrHouseMoving.curLevel < mgrHouseMoving.maxLevel ? String(addExp) : '满';
    this.labelHouseShare.string = game.mgrHouseMoving.tellShare(task);
    const [hours, left] = [needMins / 60, NIGHT - game.mgrGameTimer.getHour()];
    const lasts = left < hours ? `到晚上${NIGHT - 12}点为止` : `要${hours}小时`;
    this.labelHouseToll.string = [lasts, ...game.mgrPlayerState.tellChanges([], Math.min(hours, left))].join('，');
    this.labelCurHousePeopleNum.string = `${ids.length}/${employeesNum}`;
    for (const n of PLACES) this.showPlace(n, ids[n - 1], n <= employeesNum);
  }
  private showPlace(n: 1 | 2 | 3, id: number | undefined, bWanted: boolean): void {
    this[`nodeHouseWoker${n}`].active = bWanted;
    const icon = this[`workerIcon${n}`];
    icon.node.active = id !== undefined;
    if (id !== PLAYER) this.showMark(n, id !== undefined);
    if (id === undefined) return;
    const path = id === PLAYER ? game.mgrGameRole.getRoleRes(RES.kvPhoneHouseMoving_header) : cfg.get_house_moving_worker_db(id)?.headIcon;
    if (path) show(icon, path);
  }
  private showMark(n: 1 | 2 | 3, bTaken: boolean): void {
    if (n === 1) this.spriteLaunch.active = bTaken;
    else {
      this[`spriteWait${n}`].active = !bTaken;
      this[`spriteGet${n}`].active = bTaken;
    }
  }
  private showOffer({ taskType, duration, startTime }: HouseMovingTask): void {
    game.mgrHouseMoving.setShowTaskTip(false);
    this.buttonHouseReceiveTask.node.active = taskType === TYPE.othersLuanch;
    this.buttonHouseLuanchTask.node.active = taskType === TYPE.selfLuanch;
    const left = Math.ceil(duration - Math.ceil((game.mgrGameTimer.getCurTime() - startTime) / 60));
    this.labelHouseTaskCountdown.string = `(${left}秒内)`;
    this.labelHouseTaskCountdown2.string = `(${left}秒内)`;
  }

  /**
   * Shows or hides the part of the offer with the password. `bOffer`: whether the player can take the job; without it there is no button to show this
   * part.
   */
  private expand(bOpen: boolean, bOffer = game.mgrHouseMoving.isOffered()): void {
    this.nodeHouseExtraContent.active = bOpen;
    this.buttonHouseDown.node.active = bOffer && !bOpen;
    this.buttonHouseUp.node.active = bOpen;
    this.nodeHouseContentBg.height = bOpen ? 110 : 73;
  }
  onTouchButtonHouseDown(): void {
    this.expand(true);
  }
  onTouchButtonHouseUp(): void {
    this.expand(false);
  }
  /** Closes the phone and starts the job. If it is refused, the player sees the reason in the street. */
  private go(begin: () => void): void {
    game.mgrDirector.closeAllViews();
    begin();
  }
  onTouchButtonHouseReceiveTask(): void {
    this.go(() => game.mgrHouseMoving.receiveTask());
  }
  onTouchButtonHouseLuanchTask(): void {
    this.go(() => game.mgrHouseMoving.luanchTask());
  }
  override onTouchButtonBack(): void {
    this.context.dialogRef.bTimeLapse = false;
    super.onTouchButtonBack();
  }
}

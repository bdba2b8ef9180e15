import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { isInterrupted } from '@/kit/isInterrupted';
import { StageWeather } from '@/world/stage/StageWeather';
import { askToLeave } from '@/world/work/leaving';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { convertHour2String } from '@/zvframework/tools/texts';
import { type ContracterMoveBrickBuffRow, sick_type } from '../rows';
import type { ComContracterLongTerm } from '../site/ComContracterLongTerm';
import type { LongTermMoveBrickWorker } from '../site/LongTermMoveBrickWorker';
import { CrewHud } from './CrewHud';

/** Game seconds that the clock gains each real second, beside its usual pace: the day from eight to six takes five minutes. */
const EXTRA_GAME_SECONDS = 60;
/** Progress of a storey, in percent, from which overtime is worth its cost. */
const OVERTIME_PERCENT = 85;
/** Seconds for which a finished storey is shown before the wages are divided. */
const STOREY_SHOWN_FOR = 2.5;
const UNKNOWN_ILLNESS_HOURS = 24;

interface Stock {
  buffData: ContracterMoveBrickBuffRow;
  restNum: number;
}

/**
 * A day of the long project. It begins in the store, runs with the clock of the town, and ends by the first of several events, such as an illness.
 */
export class vEngineeringLongTermDialog extends CrewHud {
  declare controller: ComContracterLongTerm;
  declare labelPhase: Label;
  declare labelDate: Label;
  declare labelEmergencyTip: Label;
  declare spriteTime: Node;
  declare nodeEmergency: Node;
  declare nodeBaoAnBubble: Node;
  declare nodeTools: Node;
  declare buttonOver: ScleableButton;
  declare buttonPrev: ScleableButton;
  declare buttonNext: ScleableButton;

  protected readonly noOverseer = 'bUseNormalizetionOnly3';
  protected readonly remarks = [
    '抬头看天，低头看人！',
    '六点以后，我可要算加班费！',
    '姜茶趁雨前喝，雨后是药！',
    '楼是一块一块长的！',
    '病了别硬撑，小佟跑得快！',
  ];
  protected readonly bLongTerm = true;
  /** Whether an event has ended the day: only the first one counts. */
  bforceOver = false;
  curWeatherIdx = 0;
  selectedBuffDatas: Stock[] = [];
  curBuffDatas: Stock[] = [];
  readonly pageBuffNum = 3;
  curPageIndex = 0;
  /** Game time at which the day's work has begun. */
  startTime = 0;
  private admires = 0;

  protected override get visitors(): readonly string[] {
    return [SPINE_DB_ID.kbaoan, SPINE_DB_ID.knpc_22];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeWeather.addComponent(StageWeather);
    this.labelPhase.string = `工程${game.mgrContracter.getCurLongTermPhase()}阶段`;
    this.nodeBaoAnBubble.active = false;
    this.buttonOver.node.active = false;
    game.mgrDirector.openDialog('vEngineeringLongTermSelectDialog', { fOnClick: (chosen: Record<number, number>) => this.stock(chosen) });
    this.updateTime();
    Timer.callLoop(0.1, () => this.updateTime(), this);
  }
  private stock(chosen: Record<number, number>): void {
    this.selectedBuffDatas = Object.entries(chosen)
      .filter(([, restNum]) => restNum > 0)
      .map(([id, restNum]) => ({ buffData: cfg.get_contracter_move_brick_buff_db(id)!, restNum }));
    this.curPageIndex = 0;
    this.refreshBuff();
  }

  override begin(): void {
    super.begin();
    this.startTime = game.mgrGameTimer.getCurTime();
    this.buttonOver.node.active = true;
  }
  private isWorking(): boolean {
    return this.bStartWorking && !this.bStopWorking && !isInterrupted(this);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.controller) return;
    this.admire(dt);
    // The clock stands still while the workers wait, or an open question would cost overtime.
    this.bTimeLapse = this.isWorking();
    if (!this.bTimeLapse) return;
    game.mgrGameTimer.updateTimer(EXTRA_GAME_SECONDS * Math.min(dt, 0.1), true);
    this.updateWeatherEffect();
  }

  // ——— clock, overtime and complaints

  updateTime(): void {
    this.labelDate.string = convertHour2String(game.mgrGameTimer.getHour());
    const bLate = game.mgrContracter.isWorkOvertime();
    if (bLate && !this.spriteTime.active && this.isWorking()) this.callOvertime();
    this.spriteTime.active = bLate;
    if (game.mgrContracter.isComplaint() && this.forceOver()) this.controller.callBaoAn();
  }
  /** Overtime for a storey that is nearly finished costs less than another day, for which the player puts money in again. */
  private callOvertime(): void {
    if (!this.canShout) return;
    const nearly = this.controller.curProgress >= OVERTIME_PERCENT;
    this.showOverseerDialogue(nearly ? '就差一点！加会儿班，省得明天再垫本钱！' : '六点了！再干，加班费算你的！');
  }
  /** Ends the day. Returns false if another event has already ended it. */
  private forceOver(): boolean {
    if (this.bforceOver || this.bSettled) return false;
    this.bforceOver = true;
    this.stopWorking();
    this.buttonOver.node.active = false;
    return true;
  }
  override stopWorking(): void {
    super.stopWorking();
    this.bTimeLapse = false;
  }
  showBaoAnBubble(): void {
    const { nodeBaoAnBubble: bubble } = this;
    bubble.active = true;
    bubble.scale = 0;
    tween(bubble)
      .to(0.3, { scaleX: 1, scaleY: 1 })
      .delay(2)
      .call(() => this.goHome('因居民投诉，你只能选择收工', () => {}))
      .start();
  }
  private goHome(why: string, before: () => void): void {
    game.mgrTip.alertPrompt('事件', why, '确定', () => {
      before();
      this.settlement();
    });
  }

  // ——— weather and illness

  updateWeatherEffect(): void {
    const { id } = game.mgrWeather.getCurWeater();
    const sick = this.controller.workers.findLast((worker) => worker.isInSick());
    this.nodeEmergency.active = sick !== undefined;
    if (sick) {
      this.labelEmergencyTip.string = `有员工生病了,请在${Math.ceil(sick.getRestCureTime())}分钟内处理好!`;
      if (sick.bfallIll && this.forceOver()) this.goHome('有工人病倒了，你只能选择收工', () => this.sendToBed(sick));
    } else {
      if (this.curWeatherIdx && id !== this.curWeatherIdx) this.rollForSickness();
      this.curWeatherIdx = id;
    }
  }
  private sendToBed(worker: LongTermMoveBrickWorker): void {
    const { coldRecoveryTime, heatstrokeRecoveryTime } = cfg.get_worker_db(worker.workerId)!;
    const { mgrContracter } = game;
    if (worker.isInCold()) mgrContracter.sickWorker(worker.workerId, random(...coldRecoveryTime), sick_type.cold);
    else if (worker.isInHeatstroke()) mgrContracter.sickWorker(worker.workerId, random(...heatstrokeRecoveryTime), sick_type.heatstroke);
    else mgrContracter.sickWorker(worker.workerId, UNKNOWN_ILLNESS_HOURS, 0);
  }
  /** At most one worker gets sick, each time the weather changes. */
  private rollForSickness(): void {
    const { mgrWeather } = game;
    const { workers } = this.controller;
    const draw = (ratio: 'coldRatio' | 'heatstrokeRatio', immune: (worker: LongTermMoveBrickWorker) => boolean) =>
      randomOne(workers.filter((worker) => !immune(worker) && randomFloat(0, 1) < cfg.get_worker_db(worker.workerId)![ratio]));
    if (mgrWeather.isRainOrSnow()) draw('coldRatio', (worker) => worker.isImmuneCold())?.sickCold();
    else if (mgrWeather.isHighTemperature()) draw('heatstrokeRatio', (worker) => worker.isImmuneHeatstroke())?.sickHeatstroke();
  }

  // ——— the house

  override updateProgress(): void {
    super.updateProgress();
    const { curProgress } = this.controller;
    this.controller.house.show(curProgress / 100);
    if (!this.bStartWorking || curProgress < 100 || !this.forceOver()) return;
    game.mgrTip.showMsgTip(`恭喜你已经完成工程的第${game.mgrContracter.getCurLongTermPhase()}阶段`);
    game.mgrContracter.enterNextLongTermPhase();
    this.controller.house.moveIn();
    this.admires = STOREY_SHOWN_FOR;
  }
  private admire(dt: number): void {
    if (this.admires <= 0 || isInterrupted(this)) return;
    this.admires -= dt;
    if (this.admires <= 0) this.settlement();
  }

  // ——— tools

  refreshBuff(): void {
    this.nodeTools.active = this.selectedBuffDatas.length > 0;
    const pages = Math.ceil(this.selectedBuffDatas.length / this.pageBuffNum);
    for (const button of [this.buttonPrev, this.buttonNext]) button.node.active = pages > 1;
    this.updateBuffShowing();
  }
  private updateBuffShowing(): void {
    const from = this.curPageIndex * this.pageBuffNum;
    this.curBuffDatas = this.selectedBuffDatas.slice(from, from + this.pageBuffNum);
    for (let i = 0; i < this.pageBuffNum; i++) this.fillOneBuff(i);
  }
  fillOneBuff(index: number): void {
    const one = this.curBuffDatas[index];
    this.fillSlot(index, one?.buffData, one ? `x${one.restNum}` : '', one !== undefined && one.restNum <= 0);
  }
  private turnPage(by: 1 | -1): void {
    const pages = Math.ceil(this.selectedBuffDatas.length / this.pageBuffNum);
    this.curPageIndex = (this.curPageIndex + by + pages) % pages;
    this.updateBuffShowing();
  }
  onTouchButtonPrev(): void {
    this.turnPage(-1);
  }
  onTouchButtonNext(): void {
    this.turnPage(1);
  }
  protected toolAt(index: number): ContracterMoveBrickBuffRow | undefined {
    const one = this.curBuffDatas[index];
    return one && one.restNum > 0 ? one.buffData : undefined;
  }
  useTool(index: number): void {
    this.curBuffDatas[index]!.restNum--;
    this.updateBuffShowing();
  }
  protected override onTapCard(worker: LongTermMoveBrickWorker): void {
    if (!worker.isInSick()) super.onTapCard(worker);
  }
  protected override onTapWorker(worker: LongTermMoveBrickWorker, bSure: boolean): void {
    if (!worker.isInSick()) super.onTapWorker(worker, bSure);
  }

  // ——— the end

  onTouchButtonOver(): void {
    if (this.bforceOver || this.bSettled) return;
    const { profit } = this;
    const says = `现在就收工？楼砌到哪儿，下回从哪儿接着砌。扣掉工钱和垫的本钱，今天${profit < 0 ? `亏${-profit}` : `最多赚${profit}`}块。`;
    askToLeave({
      title: '收工',
      says,
      stay: '接着干',
      leave: '收工',
      onLeave: () => {
        if (this.forceOver()) this.settlement();
      },
    });
  }
  protected get deduction(): number {
    return game.mgrContracter.calcOverTimePay();
  }
  protected openResult(): void {
    this.bTimeLapse = false;
    game.mgrDirector.openDialog('vEngineeringLongTermResultDialog', {
      data: this.movedByWorkers,
      wasted: this.controller.wasted,
      workDuration: game.mgrGameTimer.getCurTime() - this.startTime,
      fOnDialogClose: () => this.closeDialog(true),
    });
  }
}

import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { added } from '@/world/carrying/addition';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { UNLIMITED_BUFF_ID, type WorkerRates } from '../rows';
import type { ComContracterLongTerm } from './ComContracterLongTerm';
import { MoveBrickWorker } from './MoveBrickWorker';
import { ENUM_WORKER_STATE, type WorkerState } from './moods';

const { WORK_NORMAL1, HEATSTROKE, COLD } = ENUM_WORKER_STATE;
/** 元 for medical help. */
const CURE_PRICE = 200;
const BURNS = '我已经燃起来了!!!';

/** A worker of the long project. Their rates depend on loyalty, they can catch a cold or a heatstroke, and some tools help them until the evening. */
export class LongTermMoveBrickWorker extends MoveBrickWorker {
  declare controller: ComContracterLongTerm;
  nodeButtonCure!: Node;
  buttonCure!: ScleableButton;
  nodeFlame!: Node;

  bUseLongTermState = false;
  /** Seconds in which the player can treat a cold or a heatstroke before the worker falls ill. */
  readonly sickDuration = 30;
  bfallIll = false;
  heatstrokeTime = 0;
  coldTime = 0;
  /** Tools that help until the evening. */
  unlimitedBuffIds: number[] = [];
  /** Whether paid help is on its way: the worker doesn't get worse until it comes. */
  private bHelpComes = false;

  override tryStart(workerId: string, controller: ComContracterLongTerm, bUseLongTermState = false): void {
    this.bUseLongTermState = bUseLongTermState;
    super.tryStart(workerId, controller);
    this.buttonCure.registerOnTouchCallback(() => this.onTouchButtonCure());
    this.nodeButtonCure.active = false;
    this.nodeFlame.active = false;
  }

  /** Rates by the worker's loyalty. If this loyalty lies in several ranges, the last row counts. */
  override getConfig(): WorkerRates {
    const loyalty = game.mgrContracter.getWorkerInfo(this.workerId)?.favorability;
    if (!this.bUseLongTermState || loyalty === undefined) return this.row;
    const holds = Object.values(cfg.get_worker_state_db_map()).filter(
      ({ workerId, favorabilityRange: [from, to] }) => String(workerId) === this.workerId && from <= loyalty && loyalty <= to,
    );
    return holds.at(-1) ?? this.row;
  }

  // ——— sickness

  isInSick(): boolean {
    return this.isInHeatstroke() || this.isInCold();
  }
  isInHeatstroke(): boolean {
    return this.workerState === HEATSTROKE;
  }
  isInCold(): boolean {
    return this.workerState === COLD;
  }
  isImmuneHeatstroke(): boolean {
    return this.unlimitedBuffIds.includes(UNLIMITED_BUFF_ID.blg);
  }
  isImmuneCold(): boolean {
    return this.unlimitedBuffIds.includes(UNLIMITED_BUFF_ID.zqy);
  }
  isExcited(): boolean {
    return this.unlimitedBuffIds.includes(UNLIMITED_BUFF_ID.djx);
  }
  sickHeatstroke(): void {
    this.heatstrokeTime = 0;
    this.fallSick(HEATSTROKE);
  }
  sickCold(): void {
    this.coldTime = 0;
    this.fallSick(COLD);
  }
  private fallSick(mood: WorkerState): void {
    this.workerState = mood;
    this.nodeButtonRest.active = false;
    this.bHelpComes = false;
    this.showButtonCure();
  }
  /** Seconds left in which the player can have the worker treated. */
  getRestCureTime(): number {
    return this.sickDuration - (this.isInHeatstroke() ? this.heatstrokeTime : this.coldTime);
  }
  showButtonCure(): void {
    this.nodeButtonCure.active = true;
  }

  private onTouchButtonCure(): void {
    const { panel } = this.controller;
    const lacksMoney = () => game.mgrTip.showMsgTip('余额不足！');
    if (game.mgrBag.gold < CURE_PRICE) {
      lacksMoney();
      return;
    }
    this.nodeButtonCure.active = false;
    panel.stopWorking();
    const goOn = () => {
      panel.playWorking();
      this.nodeButtonCure.active = this.isInSick();
    };
    game.mgrTip.alertPrompt2('提示', '治疗员工需要花费200,确定要进行治疗吗', '取消', '确定', goOn, () => {
      if (!game.mgrBag.pay(CURE_PRICE, ITEM_REASON_DB_ID.cureOfWorker)) {
        lacksMoney();
        goOn();
        return;
      }
      this.bHelpComes = true;
      panel.playWorking();
      this.controller.callAid();
    });
  }

  // ——— mood

  protected override updateMood(dt: number): void {
    if (this.controller.panel.bStopWorking) return;
    if (!this.isExcited() || this.isInSick()) this.tire(dt);
    else {
      if (this.workerState !== WORK_NORMAL1) this.workerState = WORK_NORMAL1;
      this.energy = 100;
    }
    if (this.bfallIll || this.bHelpComes) return;
    if (this.isInHeatstroke()) this.heatstrokeTime += dt;
    if (this.isInCold()) this.coldTime += dt;
    this.bfallIll = this.isInSick() && this.getRestCureTime() <= 0;
  }
  protected override showMood(): void {
    super.showMood();
    if (this.nodeButtonCure.active) this.stateIconFrame.active = false;
    this.nodeFlame.active = this.isExcited();
  }
  protected override wordOf(mood: WorkerState): string {
    return this.isExcited() ? BURNS : super.wordOf(mood);
  }
  /** Whether the worker stands still. Also cures them as soon as they have what helps against their illness. */
  protected override isStanding(): boolean {
    const cured = (this.isInHeatstroke() && this.isImmuneHeatstroke()) || (this.isInCold() && this.isImmuneCold());
    if (cured) {
      this.nodeButtonCure.active = false;
      this.bHelpComes = false;
      this.workerState = WORK_NORMAL1;
    }
    return this.isInSick() || super.isStanding();
  }

  // ——— tools

  protected override takeTool(toolId: number): void {
    if (!cfg.get_contracter_move_brick_buff_db(toolId)!.bUnlimitedTime) {
      super.takeTool(toolId);
      return;
    }
    if (this.unlimitedBuffIds.includes(toolId)) return;
    this.unlimitedBuffIds.push(toolId);
    if (toolId === UNLIMITED_BUFF_ID.djx) this.showWorkerWord(BURNS, 1.8);
  }
  /** Speed with the tool in hand. In rain and snow some tools are worth more than others. */
  protected override get toolSpeed(): number {
    const tool = cfg.get_contracter_move_brick_buff_db(this.buffId);
    if (!tool || this.buffUsedDuration >= tool.buffDuration) return this.baseSpeed;
    return added(this.baseSpeed, tool.speedAdditionType, game.mgrWeather.isRainOrSnow() ? tool.rainSpeedValue : tool.speedValue);
  }
  override onTouchButtonRest(): void {
    this.rest();
  }
}

import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { exact } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';
import type { GameControllerZint } from './GameControllerZint';

export enum SubjectGridType {
  normal = 0,
  obstacle = 1,
  strongHolds = 2,
}

const ST_SELECT = 1;
const ST_EXEXUTE = 2;
const ST_WAITING = 3;
/** Soldiers that each field adds to the limit of its castle. */
const FIELD_ADDS = 10;
/** Weight of a target behind an own castle: worse than any target that can be fought for. */
const BEHIND_OWN = 10_000;
const BALL_HURTS = 10;

interface Candidate {
  grid: SubjectGrid;
  /** Soldiers that have to be beaten on the way there. */
  weight: number;
}

/**
 * A field of the board, or the castle on it. Castles send soldiers to a target, field by field. Castles of opponents choose their targets by
 * themselves.
 */
export class SubjectGrid {
  static curUUID = 0;
  static getUUID(): number {
    return ++SubjectGrid.curUUID;
  }

  readonly UUID = SubjectGrid.getUUID();
  /** Text, for keys whose order counts. */
  readonly id = `n${this.UUID}`;
  /** `x`: row. `y`: column. */
  readonly pos: { readonly x: number; readonly y: number };
  /** Position of its middle, from the middle of the board. */
  x = 0;
  y = 0;
  /** False for a hole in the table. */
  bActive = true;
  bStrongPoint = false;
  type = SubjectGridType.normal;
  /** The sign of its ground. Fields that touch and have the same sign belong to one castle. */
  basePicture = '';

  _camp = 0;
  _limitAmount = 0;
  _extraLimitAmount = 0;
  _extraLimitRatio = 0;
  _soldierAmount = 0;
  readonly addSpeedRatio = new Map<number, { ratio: number; fix: number }>();
  bStopAddSoldAmount = false;

  order: SubjectGrid | null = null;
  path: SubjectGrid[] = [];
  lastExeOrderTime = Number.NEGATIVE_INFINITY;
  exeOrderInterval = 0.2;
  bNewOrder = false;
  bThrowBall = false;
  bThrowBallCount = 1;
  bPassiveAttack = false;
  /** Number of hits so far. The board lets the field jump at each. */
  hits = 0;

  readonly ST_SELECT = ST_SELECT;
  readonly ST_EXEXUTE = ST_EXEXUTE;
  readonly ST_WAITING = ST_WAITING;
  FSM: SFSM | null = null;
  fsmCamp = 0;
  delay = random(1, 3);
  exeDuration = 10;
  exeTime = 10;
  wattingLeftTime = 0;

  /** The fields of this castle, by id. */
  readonly myGrids = new Map<string, SubjectGrid>();
  strongPointTag = -1;
  emotionId = 0;
  fighterId = 0;
  /** The subject that is claimed here, a row of `subject_db`, and the number of its word on this field. */
  subject = 0;
  term = 0;
  bHaveGift = false;

  G = 0;
  H = 0;
  parent: SubjectGrid | null = null;

  constructor(
    readonly gameController: GameControllerZint,
    row: number,
    col: number,
  ) {
    this.pos = { x: row, y: col };
  }

  get F(): number {
    return this.G + this.H;
  }
  get camp(): number {
    return this._camp;
  }
  set camp(camp: number) {
    if (camp === this._camp) return;
    this._camp = camp;
    MsgHandler.sendMsg('MSG_NEUTRE_CHANGED', this);
  }
  get soldierAmount(): number {
    return this._soldierAmount;
  }
  set soldierAmount(amount: number) {
    this._soldierAmount = Math.max(amount, 0);
  }
  /** Number of this castle's fields that its camp holds. */
  get heldFields(): number {
    let held = 0;
    for (const grid of this.myGrids.values()) if (grid._camp === this._camp && grid.strongPointTag === this.strongPointTag) held++;
    return held;
  }
  get limitAmount(): number {
    const limit = Math.ceil(exact(this._limitAmount * (1 + this._extraLimitRatio))) + this._extraLimitAmount;
    return this.bStrongPoint && this._camp !== 0 ? limit + FIELD_ADDS * this.heldFields : limit;
  }
  /** Soldiers that are added per second. */
  get addSpeed(): number {
    if (!this.bStrongPoint || this._camp === 0) return this.getAddSpeedRatio() + this.getFixedAddpeed();
    const { stageId, selfCamp } = this.gameController;
    const { baseSpeed, addSpeed } = game.mgrStageZint.getStrongPointInfo(stageId, this._camp === selfCamp, this.fighterId);
    return Math.max(0, (baseSpeed + this.heldFields * addSpeed) * this.getAddSpeedRatio() + this.getFixedAddpeed());
  }
  private entry(key: number): { ratio: number; fix: number } {
    const known = this.addSpeedRatio.get(key);
    if (known) return known;
    const entry = { ratio: 1, fix: 0 };
    this.addSpeedRatio.set(key, entry);
    return entry;
  }
  setAddSpeedRatio(key: number, ratio: number): void {
    this.entry(key).ratio = ratio;
  }
  setAddSpeedFixed(key: number, fix: number): void {
    this.entry(key).fix = fix;
  }
  getAddSpeedRatio(): number {
    let all = 1;
    for (const { ratio } of this.addSpeedRatio.values()) all *= ratio;
    return all;
  }
  getFixedAddpeed(): number {
    let all = 0;
    for (const { fix } of this.addSpeedRatio.values()) all += fix;
    return all;
  }

  attackedEff(): void {
    this.hits++;
  }

  update(dt: number): void {
    if (!this.bStopAddSoldAmount) {
      const limit = this.limitAmount;
      if (this._soldierAmount < limit) this.soldierAmount = Math.min(this._soldierAmount + dt * this.addSpeed, limit);
    }
    this.executeOrder();
    this.updateAI(dt);
    this.updateSkill();
  }
  private updateSkill(): void {
    if (this.bStrongPoint) for (const { skill } of this.gameController.getSecondSkillByCamp(this._camp)) skill.update(this._camp);
  }

  // ——— orders

  /** Sends soldiers to a field until none is left. Returns false if there is no way, or nothing to do. */
  addOrder(target: SubjectGrid): boolean {
    if (target === this) {
      this.order = null;
      return false;
    }
    if (!target.bStrongPoint && target._camp === this._camp) return false;
    return this.sendTo(target);
  }
  private sendTo(target: SubjectGrid): boolean {
    const { bFind, path } = this.gameController.findPath(this, target, false);
    if (!bFind || path.slice(1, -1).some(({ bStrongPoint }) => bStrongPoint)) return false;
    this.order = target;
    this.path = path;
    target.bPassiveAttack = false;
    this.bThrowBallCount = 1;
    return true;
  }
  clearOrder(target: SubjectGrid | null): void {
    if (this.order === target) this.order = null;
  }
  executeOrder(): void {
    const { order, path, gameController, bNewOrder } = this;
    if (!order || gameController.time - this.lastExeOrderTime < this.exeOrderInterval - 1e-6) return;
    this.lastExeOrderTime = gameController.time;
    const most = bNewOrder ? 4 : 3;
    const count = Math.min(most, this._soldierAmount);
    const bLast = this._soldierAmount <= most;
    if (this.bThrowBall && this.bThrowBallCount > 0) {
      this.bThrowBallCount--;
      this.doThrowBall(path);
    }
    if (count > 0) {
      if (bNewOrder) gameController.sendSoldierNew(this, order, count, path);
      else gameController.sendSoldier(this, order, count, path);
      this.soldierAmount = this._soldierAmount - count;
    }
    if (bLast) this.order = null;
  }
  doThrowBall(path: readonly SubjectGrid[]): void {
    if (path.length < 2) return;
    const target = path.at(-1)!;
    this.gameController.throwProp('ball', path[0]!, target, 0.1, () => {
      target.soldierAmount -= BALL_HURTS;
    });
  }

  // ——— fields of the computer

  updateAI(dt: number): void {
    this.delay -= dt;
    if (this.delay > 0 || !this.bStrongPoint || this._camp === 0 || this._camp === this.gameController.selfCamp) return;
    if (game.mgrGuide.isGuiding()) return;
    this.FSM ??= this.makeMind();
    if (this.fsmCamp !== this._camp) {
      this.fsmCamp = this._camp;
      this.FSM.setNextState(ST_SELECT);
    }
    this.FSM.update(dt);
  }
  private makeMind(): SFSM {
    const mind = new SFSM();
    mind.rgState(ST_SELECT, this.select, null, null, this);
    mind.rgState(ST_EXEXUTE, this.enterExecute, this.execute, null, this);
    mind.rgState(ST_WAITING, null, this.wait, null, this);
    return mind;
  }
  getSwithTime(): number {
    const [least, most] = game.mgrBossZint.getWaits(this.gameController);
    return random() * (most - least) + least;
  }
  private pause(): void {
    this.wattingLeftTime = this.getSwithTime();
    this.FSM!.setNextState(ST_WAITING);
  }
  private select(): void {
    const own = this.ownCandidates();
    if (own.length > 0) this.tryOccupySelfPoint(own);
    else if (this.bPassiveAttack) this.pause();
    else {
      const others = this.otherCandidates();
      if (others.length > 0) this.tryOccupyOtherPoint(others);
      else this.pause();
    }
  }
  /** Returns the fields of this castle's own ground that another camp holds. */
  private ownCandidates(): Candidate[] {
    return [...this.myGrids.values()]
      .filter(({ _camp }) => _camp !== this._camp)
      .map((grid) => ({ grid, weight: this.against(this.gameController.findPath(this, grid, true).path) }));
  }
  /** Returns the number of soldiers to beat until the whole way belongs to this camp. */
  against(path: readonly SubjectGrid[]): number {
    return path.reduce((sum, grid) => sum + (grid._camp === this._camp ? 0 : grid._soldierAmount), 0);
  }
  /** Returns castles of other camps. If an own castle lies on the way, it stands for them: soldiers gather there when there is no better target. */
  private otherCandidates(): Candidate[] {
    const found: Candidate[] = [];
    for (const target of this.gameController.strongPointList) {
      if (target._camp === this._camp) continue;
      const { path } = this.gameController.findPath(this, target, true);
      const between = path.slice(1).find(({ bStrongPoint, _camp }) => bStrongPoint && _camp === this._camp);
      if (between) found.push({ grid: between, weight: BEHIND_OWN });
      else {
        const weight = this.against(path);
        if (weight !== 0) found.push({ grid: target, weight });
      }
    }
    return found;
  }
  private decide(candidates: Candidate[]): void {
    const best = candidates.reduce((least, one) => (one.weight < least.weight ? one : least));
    if (this._soldierAmount <= best.weight && best.weight <= this.limitAmount) {
      this.pause();
      return;
    }
    this.addOrder(best.grid);
    this.FSM!.setNextState(ST_EXEXUTE);
  }
  private tryOccupySelfPoint(candidates: Candidate[]): void {
    this.decide(candidates);
  }
  private tryOccupyOtherPoint(candidates: Candidate[]): void {
    this.decide(candidates);
  }
  private enterExecute(): void {
    this.exeDuration = 10;
    this.exeTime = 0;
  }
  private execute(dt: number): void {
    this.exeTime += dt;
    if (this.exeTime > this.exeDuration) this.clearOrder(this.order);
    if (!this.order) this.pause();
  }
  private wait(dt: number): void {
    this.wattingLeftTime -= dt;
    if (this.wattingLeftTime <= 0) this.FSM!.setNextState(ST_SELECT);
  }
}

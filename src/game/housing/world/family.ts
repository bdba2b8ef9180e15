import type { Point } from '@/engine/geometry';
import type { FieldWork } from '@/game/farmhands/world/FieldWork';
import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { ListenAction } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { PauseAction } from '@/world/behaviour/actions/PauseAction';
import type { BTNode, TreeList } from '@/world/behaviour/BTNode';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { isSonsLife } from '@/world/role/whoseLife';
import { house_role_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { randomOne } from '@/zvframework/tools/random';

const BREAKFASTS = [
  'NPCGuokui',
  'NPCSweetPotate',
  'NPCBaozi',
  'NPCTangRen',
  'BuildingRestaurantChina',
  'BuildingRestaurantWest',
  'NPCNoodles',
  'NPCBaomihua',
];
const WEEKEND = [0, 6];
const COATS = 10_000_015;
/** Seconds between two remarks at work, and at a stop on the way. */
const AT_WORK: [number, number] = [14, 30];
const ON_THE_WAY: [number, number] = [4, 9];
/**
 * `FAREWELL`: seconds for which a family member waits beside the player in the morning, when both have come out of the same door. `BESIDE`: how near
 * the player must be for that.
 */
const FAREWELL: [number, number] = [14, 20];
const BESIDE = 320;
/** Distance from the farm centre from which on a parent runs to the fields. */
const FAR = 2500;

/** Game hours that can pass at once, such as while the player works. After a longer jump everybody has arrived. */
const MAX_HOURS_ON_THE_WAY = 0.75;

const hour = (): number => game.mgrGameTimer.getHour();
const isBetween = (from: number, to: number): boolean => hour() > from && hour() < to;

/** A family member who walks through the town; invisible while indoors. */
abstract class Relative extends NPCBase {
  /** Names of the ways on which this person can be. */
  protected abstract readonly ways: readonly string[];
  private seenAt = 0;
  debugSpeedMultiple = 1;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.extraActive = isSonsLife();
    this.opacity = 0;
  }
  override update(dt: number): void {
    const now = hour();
    if (now - this.seenAt > MAX_HOURS_ON_THE_WAY && this.ways.some((name) => this.database?.getData(name) === true)) this.arrive();
    this.seenAt = now;
    super.update(dt);
  }
  /** Ends all ways after a jump in time, so that nobody is still on the way to school at noon. */
  private arrive(): void {
    this.endWays();
    this.opacity = 0;
  }
  protected endWays(): void {
    for (const name of this.ways) this.database!.setData(name, false);
  }
  override get moveSpeed(): number {
    return (this.acting?.moveSpeed || 100) * this.debugSpeedMultiple;
  }
  /** For testers: walks five times as fast. */
  setDebugSpeedTimes(): void {
    this.debugSpeedMultiple = 5;
  }
  override updateLazy(): void {
    if (!this.extraActive) return;
    // Updates the place to which the player is led, so that it isn't where this person's day began.
    game.mgrGame.setNpcState(this.name, this.id, this.x, this.y, 0);
    if (!this.isResLoaded()) return;
    if (game.mgrPerform.isPerforming()) super.updateLazy();
    else if (this.opacity > 0) this.showGenerallInteractiveTitle();
    else this.hideInteractiveTitle();
  }

  /** Distance from the middle of a door at which this person steps out. */
  protected abstract readonly aside: number;
  protected pointOf(name: string): Point | undefined {
    return game.mgrGame.getPathPointData(name);
  }
  protected comeOutAt(name: string): void {
    const point = this.pointOf(name);
    // Beside the middle of the door, because the player comes out there.
    if (point) this.setPosition(point.x + this.aside, point.y);
    this.playIdleAnim();
  }
  /** Waits for some seconds in case the player wants to talk, or until the player walks away. */
  protected seeOff(): BTNode {
    return new DelayAction(...FAREWELL, () => pDistance(game.mgrGame.getRolePos(), this) < BESIDE);
  }
  protected when(holds: () => boolean): BTPreconditionFun {
    return new BTPreconditionFun(holds);
  }
  protected walkTo(place: () => string): BTNode[] {
    return [
      new CallbackAction(() => this.database!.setData('target', this.pointOf(place()))),
      new PathFindingAction(this),
      new CallbackAction(() => this.playIdleAnim()),
    ];
  }
  protected indoors(): BTNode[] {
    return [new FadeOutAction(this), new PauseAction(this)];
  }
  /** Returns a branch for a way that is walked to its end, even after its hour. At the end the person waits until the hour is over. */
  protected way(name: string, begins: () => boolean, steps: BTNode[]): [BTNode, TreeList] {
    return [
      new BTSequence(this.when(() => begins() || this.database!.getData(name) === true)),
      [
        new CallbackAction(() => this.database!.setData(name, true)),
        ...steps,
        new CallbackAction(() => this.database!.setData(name, false)),
        new PauseAction(this),
      ],
    ];
  }
}

/** 小禾: breakfast on the way, school until five, and back home. */
class NPCSister extends Relative {
  protected readonly ways = ['bGoSchool', 'bGoHome'];
  protected readonly aside = 140;

  override createAITree(): void {
    const { mgrHouseBuy, mgrGameTimer } = game;
    const isHome = () => !mgrHouseBuy.isFamilyInTown() || !mgrHouseBuy.isSisterComed() || WEEKEND.includes(mgrGameTimer.getWeekDay());
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(this.when(isHome)),
      this.indoors(),
      ...this.way('bGoSchool', () => isBetween(6, 7.5), [
        new CallbackAction(() => this.comeOutAt(mgrHouseBuy.getLastNightSleepPos(0))),
        new FadeInAction(this),
        this.seeOff(),
        ...this.walkTo(() => randomOne(BREAKFASTS)!),
        new DelayAction(2, 2),
        ...this.walkTo(() => 'school'),
        new FadeOutAction(this),
      ]),
      ...this.way('bGoHome', () => isBetween(17, 18), [
        new CallbackAction(() => this.comeOutAt('school')),
        new FadeInAction(this),
        ...this.walkTo(() => mgrHouseBuy.getLastNightSleepPos(house_role_type.sister)),
        new FadeOutAction(this),
      ]),
      new BTSequence(),
      this.indoors(),
    ]);
  }
}

interface Life {
  /** `work`: door of the workplace. `errand`: place to go to on free days. */
  work: string;
  errand: string;
  atWork: readonly string[];
  onTheWay: readonly string[];
  isWorking(): boolean;
  isOvertime(): boolean;
}

/** Father or mother: they go to work and home, or on an errand on free days. If they are hired for the player's fields, they go there instead. */
abstract class Parent extends Relative {
  protected readonly ways = ['bGoWork', 'bGoHome', 'bErrand'];
  protected abstract readonly life: Life;
  private scene!: DailyScene;
  private fields!: FieldWork;

  override loadBaseData(): void {
    super.loadBaseData();
    this.scene = new DailyScene(this, null, () => !this.isAway() && !this.isFarming());
    this.fields = game.mgrFarmWorker.fieldWork(this, this.workerId, FAR);
  }
  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => this.dress(), 2);
    this.fields.loadRes();
  }
  override get moveSpeed(): number {
    return this.isFarming() ? this.fields.speed : super.moveSpeed;
  }
  override update(dt: number): void {
    super.update(dt);
    if (this.isFarming() && !this.isAway()) this.fields.update();
  }
  override updateLazy(): void {
    super.updateLazy();
    if (this.isFarming()) this.fields.updateLazy();
  }
  private dress(): void {
    if (game.mgrTask.isBaseTaskFinised(COATS)) this.resNode?.spine?.skeleton.setSkin('normal2');
  }
  private get workerId(): number {
    return game.mgrGame.getNpcFeedbackConfig(this.interactiveName)?.id ?? 0;
  }
  private isAway(): boolean {
    return !game.mgrHouseBuy.isFamilyInTown();
  }
  private isFarming(): boolean {
    return game.mgrFarmWorker.isWorkerWorking(this.workerId);
  }
  private isOnFields(): boolean {
    return this.database!.getData('bOnFields') === true;
  }
  override createAITree(): void {
    const { life } = this;
    const home = () => game.mgrHouseBuy.getLastNightSleepPos(0);
    const says = (lines: readonly string[]) => new CallbackAction(() => this.playBubble(randomOne(lines)!));
    const backAt = () => (life.isOvertime() ? 20.5 : 17);
    const goOut = () => [
      new CallbackAction(() => this.opacity || this.comeOutAt(home())),
      new CallbackAction(() => this.dress()),
      new FadeInAction(this),
    ];
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(this.when(() => this.isAway())),
      this.indoors(),
      new ListenAction(this),
      new BTPrioritySelector(this.when(() => this.isFarming())),
      [
        ...this.way('bToFields', () => this.opacity < 255 || !this.isOnFields(), [
          ...goOut(),
          new CallbackAction(() => this.database!.setData('bOnFields', true)),
          ...this.fields.wayThere,
        ]),
        ...this.fields.branches,
      ],
      ...this.scene.branch,
      ...this.way('bOnFields', () => false, [new CallbackAction(() => this.endWays()), ...this.walkTo(home), new FadeOutAction(this)]),
      new BTSequence(this.when(() => game.mgrFarmWorker.getWorkerWorkState(this.workerId) === 'ending')),
      this.indoors(),
      ...this.way('bGoWork', () => life.isWorking() && isBetween(6, 7.6) && this.opacity === 0, [
        ...goOut(),
        this.seeOff(),
        ...this.walkTo(() => life.work),
      ]),
      new BTSequence(this.when(() => life.isWorking() && hour() < backAt())),
      [new CallbackAction(() => this.opacity || this.comeOutAt(life.work)), new FadeInAction(this), says(life.atWork), new DelayAction(...AT_WORK)],
      ...this.way('bGoHome', () => life.isWorking() && this.opacity > 0, [says(life.onTheWay), ...this.walkTo(home), new FadeOutAction(this)]),
      ...this.way('bErrand', () => isBetween(7.5, 10), [
        ...goOut(),
        ...this.walkTo(() => life.errand),
        says(life.onTheWay),
        new DelayAction(...ON_THE_WAY),
        ...this.walkTo(home),
        new FadeOutAction(this),
      ]),
      new BTSequence(),
      this.indoors(),
    ]);
  }
}

class NPCFather extends Parent {
  protected readonly aside = -80;
  protected readonly life: Life = {
    work: 'BuildingRepair',
    errand: 'BuildingPark',
    atWork: ['这把椅子没坏，是累了。', '拧紧半圈就行，别贪。', '腿不疼。你别问了，真不疼。', '谢师傅说我手稳。……他没夸过别人。'],
    onTheWay: ['我走得慢，路不急。', '那盏灯闪，我回头带把螺丝刀来。', '家里还有半袋米，够。'],
    isWorking: () => game.mgrHouseBuy.isFaWorkToday(),
    isOvertime: () => game.mgrHouseBuy.getFaWorkInfo().bOvertime,
  };
}
class NPCMother extends Parent {
  protected readonly aside = 80;
  protected readonly life: Life = {
    work: 'BuildingSuperMarket',
    errand: 'NPCNoodles',
    atWork: [
      '吃了没？……没问你买不买。',
      '这把葱新鲜，拿着，别说是我给的。',
      '鸡蛋我挑过了，个个有精神。',
      '我儿子也在这城里，高高瘦瘦的，你见过没？',
    ],
    onTheWay: ['晚上炖汤，早点回来。', '这菜三毛？昨天两毛八。', '扣子扣错了一颗，过来。'],
    isWorking: () => game.mgrHouseBuy.isMaWorkToday(),
    isOvertime: () => game.mgrHouseBuy.getMaWorkInfo().bOvertime,
  };
}

NPCBase.registerNpcLogicEntity('NPCSister', NPCSister);
NPCBase.registerNpcLogicEntity('NPCFather', NPCFather);
NPCBase.registerNpcLogicEntity('NPCMother', NPCMother);

/*
 * Connects the stretches of the road test with the exam. Each stretch judges itself and sends
 * messages; here a message either moves the state machine to that stretch or deducts points. The
 * state's execute function then redraws the targets from the verdicts held by the item and picks
 * the coach's advice. In the other direction, the car's speed and presses of the brake are passed
 * on to the stretches with a limit. The stop at the finish decides between winning, a deduction
 * and, in practice, another round.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Verdict } from '../course/CourseItem';
import { DrivingExam, type Rule } from '../course/DrivingExam';
import { PASS_MARK } from '../licence';
import type { DrivingTest3LaneChange, DrivingTest3OverTake, LaneItem } from './LaneItem';
import type { DrivingTest3BusStop, DrivingTest3CrossRoad, DrivingTest3SchoolDeceleration, DrivingTest3Sidewalk, SpeedItem } from './SpeedItem';
import type { DrivingTest3End, DrivingTest3Straight, DrivingTest3TurnAround } from './wayItems';

/**
 * Each deduction made here takes the full hundred, so a single fault uses up the whole score.
 */
const ALL = 100;
/**
 * Ad messages carry the id of their event. The listeners compare it with this one and ignore the
 * others.
 */
const MORE = AD_EVENT_DB_ID.kvideo_extra_test3_count;
const rule = (tip: string, state: Verdict): Rule => ({ tip, state });

/** Judges the road test, subject 3. In practice it also tells what comes next. */
export class DrivingTest3Controller extends DrivingExam {
  /**
   * `ST_READY` and `ST_END` are inherited and registered in the same machine, so a new number must
   * differ from those two as well.
   */
  static readonly ST_BUS_STOP = 2;
  static readonly ST_SIDEWALK = 3;
  static readonly ST_SCHOOL_DECELERATION = 4;
  static readonly ST_TURN_AROUND = 5;
  static readonly ST_LANE_CHANGE = 6;
  static readonly ST_CROSS_ROAD = 7;
  static readonly ST_OVER_TAKE = 8;
  static readonly ST_STRAIGHT = 9;

  /**
   * `RoadDrive` assigns the items by name after it has added this component. The functions
   * registered in `onLoad` therefore read them through `this` at the time they run, and the names
   * must match the keys that `buildTown` returns.
   */
  busStop!: DrivingTest3BusStop;
  schoolDeceleration!: DrivingTest3SchoolDeceleration;
  sidewalks: DrivingTest3Sidewalk[] = [];
  turnAround!: DrivingTest3TurnAround;
  laneChange!: DrivingTest3LaneChange;
  crossRoads: DrivingTest3CrossRoad[] = [];
  overTake!: DrivingTest3OverTake;
  straight!: DrivingTest3Straight;
  endTest!: DrivingTest3End;
  /** The zebra crossing and the junction that the car has reached last. */
  sidewalk: DrivingTest3Sidewalk | null = null;
  /**
   * Stays null until the first junction reports itself; `exeCrossRoad` shows nothing in that case.
   */
  crossRoad: DrivingTest3CrossRoad | null = null;
  /** Retries that were paid with a video. */
  adCount = 0;

  protected readonly wholeTime = 600;
  protected readonly words = {
    win: '考官合上夹子，笔帽咔嗒一声。“嗯！”三个月来，他头一回用感叹号。',
    fail: '考官在夹子上画了一笔，很轻，很长。“嗯。”路还在，回去再练练。',
  };

  /**
   * Only these items have a speed limit and want a tap on the brake. The list is built anew on
   * each call, so it follows whatever the fields hold at that moment.
   */
  private get speedItems(): SpeedItem[] {
    return [this.busStop, this.schoolDeceleration, ...this.sidewalks, ...this.crossRoads];
  }

  override onLoad(): void {
    super.onLoad();
    this.registerStates();
    this.listen();
  }
  /** Registers what is shown on each stretch of the road. */
  private registerStates(): void {
    const is = DrivingTest3Controller;
    const states: [number, (() => void) | null][] = [
      [is.ST_BUS_STOP, () => this.showSpeed('公交车站:', this.busStop, '公交后头常跑出人来。先点一下刹车。')],
      [is.ST_SIDEWALK, () => this.sidewalk && this.showSpeed('人行横道:', this.sidewalk, '前面有斑马线，没人也先点一下刹车。')],
      [is.ST_SCHOOL_DECELERATION, () => this.showSpeed('学校路段:', this.schoolDeceleration, '学校到了。点刹车，三十以下，慢慢滑。')],
      [is.ST_TURN_AROUND, () => this.exeTurn()],
      [is.ST_LANE_CHANGE, () => this.exeLanes('变更车道:', this.laneChange)],
      [is.ST_CROSS_ROAD, () => this.exeCrossRoad()],
      [is.ST_OVER_TAKE, () => this.exeLanes('超车:', this.overTake)],
      [is.ST_STRAIGHT, () => this.exeStraight()],
      [is.ST_END, () => this.exeEnd()],
    ];
    // The only state here with an enter function: coming back to it resets every item for a new
    // attempt.
    this.FSM.rgState(
      is.ST_READY,
      () => this.getReady(),
      () => this.exeReady(),
      null,
    );
    for (const [state, execute] of states) this.FSM.rgState(state, null, execute, null);
  }
  /** Listens for the beginning of each stretch, and for faults. */
  private listen(): void {
    const is = DrivingTest3Controller;
    const go = (state: number) => () => this.FSM.setNextState(state);
    // Makes a listener that deducts everything, with the reason for the deduction and the advice
    // that goes with it.
    const fault = (reason: string, advice: string) => () => this.decuctPoints(ALL, reason, advice);
    MsgHandler.registerListeners(this.node, {
      MSG_BUS_STOP_DECELERATION_IN: go(is.ST_BUS_STOP),
      MSG_SCHOOL_DECELERATION_IN: go(is.ST_SCHOOL_DECELERATION),
      // There are several crossings, so the message brings the one that was reached. It is stored
      // before the state changes, because the state's function reads `this.sidewalk`.
      MSG_SIDEWALK_DECELERATION_IN: (sidewalk) => {
        this.sidewalk = sidewalk;
        this.FSM.setNextState(is.ST_SIDEWALK);
      },
      MSG_CROSS_ROAD_IN: (crossRoad) => {
        this.crossRoad = crossRoad;
        this.FSM.setNextState(is.ST_CROSS_ROAD);
      },
      // A junction judges the signal where its slow part begins, but a wrong one is deducted here,
      // once the car has left the junction.
      MSG_CROSS_ROAD_FINISHED: () =>
        this.crossRoad?.turnLightState === 'fail' && this.decuctPoints(ALL, '路口转向灯错误', '直走不打灯，右转打右灯。'),
      MSG_SPEED_OVER: fault('超速', '三十！牌子上写着。脚从油门上拿开。'),
      MSG_HIT_THE_BRAKES: () => this.onMsgHitTheBrakes(),
      MSG_HIT_THE_BRAKES_FAIL: fault('未提前减速', '到了才踩，晚了。看见牌子就点一下刹车。'),
      MSG_DRIVING_TEST3_CRIMPING: fault('压实线', '实线是墙，矮一点而已。往右靠。'),
      MSG_HIT_OBSTACLE: fault('撞上障碍物', '那个东西没动，是你动了。'),
      MSG_TURN_AROUND_IN: go(is.ST_TURN_AROUND),
      // `bRight` tells whether the signal was correct, not which side it was on; a deduction
      // follows only when it is false.
      MSG_LEFT_ANGLE_TURN_LIGHT: ({ bRight }) => bRight || this.decuctPoints(ALL, '掉头未打左转灯', '掉头先打左转灯，告诉后面你不走了。'),
      MSG_HIT_BUILDING: fault('开到钟楼下了', '钟楼站了一百年，你别去推它。早点打方向。'),
      MSG_CHANGE_LANE_IN: go(is.ST_LANE_CHANGE),
      MSG_CHANGE_LANE_FAIL: fault('变更车道不合格', '左灯三秒，过去；走一段；右灯三秒，回来。'),
      MSG_OVER_TAKE_IN: go(is.ST_OVER_TAKE),
      MSG_OVER_TAKE_FAIL: fault('超车不合格', '超车也是变两回道：灯亮够三秒再动。'),
      MSG_STRAIGHT_IN: go(is.ST_STRAIGHT),
      MSG_STRAIGHT_FAIL: fault('直线行驶跑偏', '手别动。路是直的，你也是。'),
      MSG_END_IN: go(is.ST_END),
      MSG_END_STAY: ({ bRight }) => this.onMsgEndStay(bRight),
      MSG_END_OUT: () => this.onMsgEndOut(),
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === MORE && this.onMsgAdvSuc(),
      MSG_AD_EVENT_FAILED: ({ adEventId }) => adEventId === MORE && this.askForMore(),
    });
  }

  override update(dt: number): void {
    if (this.bOnTheWay && !this.car.bSafetyBeltActive) this.decuctPoints(ALL, '未系安全带', '安全带！路上也要系着。');
    // Every item gets the speed on each update and decides for itself whether its limit holds now.
    // At 34 with a limit of 30 the verdict turns to 'fail' and one `MSG_SPEED_OVER` goes out;
    // later updates find the verdict set and stay silent.
    for (const item of this.speedItems) item.checkSpeedOver(this.car.speedPerHour);
    super.update(dt);
  }

  // ——— the start

  protected getReady(): void {
    // Arms the check in `exeReady` again for the new attempt.
    this.bCheckedSafty = false;
    this.showStart('none', 'none');
    const { schoolDeceleration, busStop, sidewalks, turnAround, crossRoads, endTest, laneChange, overTake, straight } = this;
    // An item missing from this list would carry its verdicts from one attempt into the next.
    for (const item of [schoolDeceleration, busStop, ...sidewalks, turnAround, ...crossRoads, endTest, laneChange, overTake, straight]) item.reset();
  }
  private showStart(belt: Verdict, signal: Verdict): void {
    this.showTarget('考试准备:', [rule('系好安全带', belt), rule('起步打左转灯', signal)]);
  }
  /**
   * Waits until the learner really sets off, which means gear D and accelerator together. Until
   * then the tip names the first missing step in the order belt, signal, gear, accelerator: with
   * the belt on, no signal and the gear not in D, it asks for the signal.
   */
  private exeReady(): void {
    const { bSafetyBeltActive: bBelt, turnSingleState, gearState, bActiveAccelerate } = this.car;
    if (this.bCheckedSafty) return;
    const bSignal = turnSingleState === 'left';
    if (gearState !== 'D' || !bActiveAccelerate) {
      this.showCoachTip(
        !bBelt ? '安全带。每天第一件事。' : !bSignal ? '起步打左转灯，告诉后面你要出来。' : gearState !== 'D' ? '挂D。' : '走吧。比谁都慢一点。',
      );
      return;
    }
    // Belt and signal are judged once per attempt. The state goes on running after the start, and
    // without this flag it would deduct again on the next run.
    this.bCheckedSafty = true;
    this.showStart(bBelt ? 'success' : 'fail', bSignal ? 'success' : 'fail');
    if (!bBelt) this.decuctPoints(ALL, '未系安全带', '安全带！车还没动，你先飞了。');
    if (!bSignal) this.decuctPoints(ALL, '起步未打转向灯', '起步要打左转灯。后面的人不会算命。');
  }

  // ——— manoeuvres and advice on the way

  private showSpeed(title: string, item: SpeedItem, advice: string): void {
    this.showTarget(title, [
      rule('提前点一下刹车', item.hitTheBrakesState),
      rule(`不超过${item.limitSpeed}公里`, item.speedDecelerationState),
      rule('不压线', item.notCrimping),
    ]);
    // After a 'fail' no tip is given here, since the deduction already came with its own advice.
    if (item.hitTheBrakesState === 'none') this.showCoachTip(advice);
    else if (item.hitTheBrakesState === 'success') this.showCoachTip('对，就这样滑过去。', 'smile');
  }
  private exeCrossRoad(): void {
    const { crossRoad: item } = this;
    if (!item) return;
    // The texts know two kinds of junction: 'right' is announced as a right turn, any other value
    // as straight on without a signal.
    const bTurns = item.turnLight === 'right';
    this.showTarget('经过路口:', [
      rule('提前点一下刹车', item.hitTheBrakesState),
      rule(`不超过${item.limitSpeed}公里`, item.speedDecelerationState),
      rule(bTurns ? '右转，打右转灯' : '直行，不打灯', item.turnLightState),
      rule('不压线', item.notCrimping),
    ]);
    this.showCoachTip(bTurns ? '前面右转，进学院路。刹车点一下，右灯打上。' : '这个路口直走。灯关掉，刹车点一下。');
  }
  private exeLanes(title: string, item: LaneItem): void {
    this.showTarget(title, [
      rule('左转灯亮够三秒', item.turnLeftLightState),
      rule('换到左边车道', item.leftLaneMoveState),
      rule('右转灯亮够三秒', item.turnRightLightState),
      rule('回到右边车道', item.rightLaneMoveState),
    ]);
    const bLit = item.turnLeftLightState === 'success';
    // The advice for the left half stays until `leftLaneMoveState` is 'success', which happens
    // only after the car has driven the required distance in the left lane, not when it crosses
    // over.
    if (item.leftLaneMoveState !== 'success') this.showCoachTip(bLit ? '三秒了，过去吧。慢慢打。' : '走右边的道，打左转灯，心里数三下。');
    else this.showCoachTip(item.turnRightLightState === 'success' ? '好，回右边来。' : '左边走一段，再打右转灯，数三下。');
  }
  private exeStraight(): void {
    const { straightState, notCrimping } = this.straight;
    this.showTarget('直线行驶:', [rule('方向稳住，别跑偏', straightState), rule('不压线', notCrimping)]);
    this.showCoachTip('手放松，眼看远。车自己会走直线。');
  }
  private exeTurn(): void {
    const { turnLightState, turnAround, notCrimping } = this.turnAround;
    this.showTarget('掉头:', [rule('打左转灯', turnLightState), rule('转回来的方向', turnAround), rule('不压线', notCrimping)]);
    this.showCoachTip('过了黄线头再掉。左灯，慢下来，方向打死。');
  }
  private exeEnd(): void {
    const { notCrimping, stopRightState } = this.endTest;
    this.showTarget('终点:', [rule('整车停在框里', stopRightState), rule('不压线', notCrimping)]);
    this.showCoachTip('前面绿框，停进去，踩住刹车。别路过。');
  }

  /**
   * A press goes to all items, but only one that the car has entered, that is still before its
   * slow part and has no verdict on the brake takes it as the early tap.
   */
  private onMsgHitTheBrakes(): void {
    for (const item of this.speedItems) item.hitTheBrakes();
  }

  // ——— the finish

  private onMsgEndStay(bRight: boolean): void {
    // The order of the checks matters. Practice ends with a question whatever was done; an exam
    // needs the finish state first, then a correct stop. A score already below `PASS_MARK` neither
    // wins nor costs more. Last comes the turn: a perfect stop without a finished turn still loses
    // 100 points.
    if (!this.bTest) this.askForMorePractice();
    else if (this.FSM.getNextState() !== DrivingExam.ST_END) this.decuctPoints(ALL, '跳过项目');
    else if (!bRight) this.decuctPoints(ALL, '未停到指定区域');
    else if (this.testScore < PASS_MARK) return;
    else if (this.turnAround.bFinishedTest) this.win();
    else this.decuctPoints(ALL, '未完成掉头考核!');
  }
  private onMsgEndOut(): void {
    // Leaving the box means something only while the machine is at the finish.
    if (this.FSM.getNextState() !== DrivingExam.ST_END) return;
    if (this.bTest) this.decuctPoints(ALL, '未停到指定区域');
    else this.askForMorePractice();
  }
  private askForMorePractice(): void {
    // The callbacks follow the order of the two button texts: the first belongs to 再次模拟, the
    // second to 退出模拟. `askForMore` relies on the same order.
    game.mgrTip.alertPrompt2(
      '提示',
      '模拟科三考试结束,你可以选择再次模拟或者退出模拟',
      '再次模拟',
      '退出模拟',
      () => this.reset(),
      () => this.panel.closeDialog(true),
    );
  }

  // ——— another attempt for a video

  protected override offerMore(): void {
    // One video per drive: `adCount` grows with a paid retry and `reset()` isn't asked to clear it
    // here, so the next failure is final.
    if (this.adCount > 0 || !game.mgrAd.preCheckCanTriggerAdEvent(MORE)) {
      this.failed();
      return;
    }
    game.mgrSdk.statisVideoPointEvent(MORE, 1);
    this.car.extraSpeedDamp = 1;
    this.askForMore();
  }
  /**
   * Also called when the video event fails, so the learner gets the choice again instead of losing
   * the exam.
   */
  private askForMore(): void {
    game.mgrTip.alertPrompt2(
      '提示',
      '您的考核机会已用完,是否免费获取一次额外考核机会?',
      '放弃',
      '立即获取',
      () => this.failed(),
      () => game.mgrAd.triggerAdEvent(MORE, undefined, true),
      true,
    );
  }
  private onMsgAdvSuc(): void {
    // Counted before the reset, so that the new attempt already starts with its video used up.
    this.adCount++;
    this.reset();
  }
}

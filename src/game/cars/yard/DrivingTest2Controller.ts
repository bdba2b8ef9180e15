/*
 * Runs the exam on the practice ground by turning messages from the course items into state
 * changes, lost points and words of the coach. Each item judges its own manoeuvre and sends its
 * verdict; the listeners set up in onLoad react to it, while the state handlers show the current
 * rules from the verdict fields of the items. In the test an item may begin only after the one
 * before it has succeeded, in practice the order is free. The items and the tea are assigned from
 * outside and have to be there before getReady runs.
 */
import type { Tea } from '@/world/driving/Tea';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { CourseItem } from '../course/CourseItem';
import { DrivingExam, type Rule } from '../course/DrivingExam';
import { PASS_MARK } from '../licence';
import type { DrivingTest2End } from './DrivingTest2End';
import type { DrivingTest2RightAngleTurn } from './DrivingTest2RightAngleTurn';
import type { DrivingTest2SCurve } from './DrivingTest2SCurve';
import { type DrivingTest2ReverseWarehousing, type DrivingTest2SideParking, ParkingItem } from './ParkingItem';

/** Points that any fault costs: all. */
const ALL = 100;
/**
 * Goes round the lines in turn: with three lines, turns 0, 1, 2 and 3 give the first, second,
 * third and again the first. The list must not be empty.
 */
const pick = (lines: readonly string[], turn: number): string => lines[turn % lines.length]!;

/** Words of 严教练 when the car touches a line, each time the next sentence. */
const onLine = ['压线了。线不躲你，你得躲它。慢一点，早一点打方向。', '又是那根线。看后视镜，轮子离它一拳再打。', '线我上礼拜才画的。松油门，重来。'];
const praise = ['好车！自己认得家。', '好车。……你也还行。', '停得真正。车，你教他的？'];

/** Judges the practice ground, subject 2: the order of the manoeuvres, the faults, and what the coach says. */
export class DrivingTest2Controller extends DrivingExam {
  /**
   * These numbers share one FSM with ST_READY and ST_END of DrivingExam, so they must differ from
   * those two.
   */
  static readonly ST_RIGHT_ANGLE_TURN = 2;
  static readonly ST_SIDE_PARKING = 5;
  static readonly ST_REVERSE_WAREHOUSING = 8;
  static readonly ST_SCURVE = 11;

  /**
   * YardDrive copies the items in by name, so these fields must be spelt like the keys of Yard.
   * The handlers read them when called and not while they are registered.
   */
  rightAngleTest!: DrivingTest2RightAngleTurn;
  sideParkingTest!: DrivingTest2SideParking;
  reverseWareHouseTest!: DrivingTest2ReverseWarehousing;
  SCurveTest!: DrivingTest2SCurve;
  endTest!: DrivingTest2End;
  /** The coach's glass of tea, on the dashboard. */
  tea!: Tea;

  protected readonly wholeTime = 300;
  protected readonly words = {
    win: '严教练把茶喝完了，一滴没剩。“好车。”他停了一下，“今天，你也算一个。”',
    fail: '严教练把杯盖拧上了。“茶留着，下回再喝。回去练练，线还在老地方。”',
  };
  /**
   * Neither counter is set back by getReady, so after a retry the coach goes on with his next
   * sentence instead of starting over.
   */
  private touched = 0;
  private parkedWell = 0;

  override onLoad(): void {
    super.onLoad();
    const { ST_READY, ST_END } = DrivingExam;
    const { ST_RIGHT_ANGLE_TURN, ST_SIDE_PARKING, ST_REVERSE_WAREHOUSING, ST_SCURVE } = DrivingTest2Controller;
    this.FSM.rgState(
      ST_READY,
      () => this.getReady(),
      () => this.exeReady(),
      null,
    );
    this.FSM.rgState(ST_RIGHT_ANGLE_TURN, null, () => this.exeCorner(), null);
    this.FSM.rgState(ST_SIDE_PARKING, null, () => this.exeParking('侧方停车', this.sideParkingTest, '左'), null);
    this.FSM.rgState(ST_REVERSE_WAREHOUSING, null, () => this.exeParking('倒车入库', this.reverseWareHouseTest, '右'), null);
    this.FSM.rgState(ST_SCURVE, null, () => this.exeBends(), null);
    this.FSM.rgState(ST_END, null, () => this.exeEnd(), null);

    // A right signal ends the check at once; a wrong or missing one costs all points. The side is
    // the one the item itself checks: right for the corner and the bay, left for the kerb.
    const light = (bRight: boolean, side: string) => bRight || this.decuctPoints(ALL, '未打转向灯', `${side}转灯！先打灯，再动车。`);
    MsgHandler.registerListeners(this.node, {
      // No manoeuvre comes before the corner, so it counts as in order from whatever state the
      // exam is in.
      MSG_RIGHT_ANGLE_TURN_IN: () => this.enter(ST_RIGHT_ANGLE_TURN, '直角转弯', true),
      MSG_RIGHT_ANGLE_TURN_LIGHT: ({ bRight }) => void light(bRight, '右'),
      MSG_RIGHT_ANGLE_TURN_FINISHED: () => this.showCoachTip('这个弯，车自己都想拐。', 'smile'),
      MSG_DRIVING_TEST2_CRIMPING: () => this.decuctPoints(ALL, '车身压线', pick(onLine, this.touched++)),
      MSG_SIDE_PARKING_IN: () => this.enter(ST_SIDE_PARKING, '侧方停车', this.isDone(ST_RIGHT_ANGLE_TURN, this.rightAngleTest)),
      MSG_SIDE_PARKING_STAY: ({ bRight }) => this.stands(bRight),
      MSG_SIDE_PARKING_TURN_LIGHT: ({ bRight }) => void light(bRight, '左'),
      MSG_SIDE_PARKING_FINISHED: () => this.leftBay(this.sideParkingTest),
      // Asks only whether the car stood in the kerb box. Touched lines and a missing signal have
      // already cost their points through their own messages.
      MSG_REVERSE_WAREHOUSING_IN: () => this.enter(ST_REVERSE_WAREHOUSING, '倒车入库', this.hasParked(ST_SIDE_PARKING, this.sideParkingTest)),
      MSG_REVERSE_WAREHOUSING_STAY: ({ bRight }) => this.stands(bRight),
      MSG_REVERSE_WAREHOUSING_TURN_LIGHT: ({ bRight }) => void light(bRight, '右'),
      MSG_REVERSE_WAREHOUSING_FINISHED: () => this.leftBay(this.reverseWareHouseTest),
      MSG_SCURVE_IN: () => this.enter(ST_SCURVE, '连续弯道', this.hasParked(ST_REVERSE_WAREHOUSING, this.reverseWareHouseTest)),
      MSG_SCURVE_FINISHED: () => this.showCoachTip('弯过来了，茶没过来。稳。', 'happy'),
      MSG_TEST2_END_IN: () => this.enter(ST_END, '终点', this.isDone(ST_SCURVE, this.SCurveTest)),
      MSG_TEST2_END_STAY: ({ bRight }) => this.stopsAtEnd(bRight),
      MSG_TEST2_END_OUT: () => this.decuctPoints(ALL, '未在终点停车', '终点是停车的地方，不是看一眼的地方。'),
    });
  }

  // ——— order of the manoeuvres, and the start

  private isDone(state: number, { notCrimping }: CourseItem): boolean {
    // The exam must still be in the state of that item. If the player crosses the start of the
    // next one twice, the second crossing is out of order, because the state has moved on by then.
    return this.FSM.getCurState() === state && notCrimping === 'success';
  }
  private hasParked(state: number, { wareHousingState }: ParkingItem): boolean {
    return this.FSM.getCurState() === state && wareHousingState === 'success';
  }
  /** Begins a manoeuvre. In practice the player may choose the order; in the test a wrong order is a fault. */
  private enter(state: number, title: string, bInOrder: boolean): void {
    // In the test a refused manoeuvre leaves the state as it was, so the rules on show stay those
    // of the item before.
    if (this.bTest && !bInOrder) this.decuctPoints(ALL, '跳过项目', '一样一样来，库又不会跑。');
    else {
      this.FSM.setNextState(state);
      if (this.bTest) game.mgrTip.showMsgTip(`进入${title}!`);
    }
  }

  protected getReady(): void {
    // Without this a second run would skip the belt check, because exeReady judges the belt only
    // while this is false.
    this.bCheckedSafty = false;
    this.tea.level = 1;
    for (const item of [this.rightAngleTest, this.sideParkingTest, this.reverseWareHouseTest, this.SCurveTest, this.endTest]) item.reset();
    this.showTarget('考试准备:', [{ tip: '系好安全带', state: 'none' }]);
  }
  private exeReady(): void {
    const { bSafetyBeltActive: bBelt, gearState, bActiveAccelerate, bActiveBrake } = this.car;
    // The belt is judged once in a run, at the moment when gear D and the accelerator come
    // together; until then it may be put on in any order. The flag is set before the points are
    // taken, so the next pass does not take them again.
    if (!this.bCheckedSafty && gearState === 'D' && bActiveAccelerate) {
      this.bCheckedSafty = true;
      this.showTarget('考试准备:', [{ tip: '系好安全带', state: bBelt ? 'success' : 'fail' }]);
      if (!bBelt) this.decuctPoints(ALL, '未系安全带', '安全带！点那个小人。没有它，车不放心你。');
      return;
    }
    if (this.bCheckedSafty || bActiveBrake) return;
    // Names the first step still missing: belt, then gear, then accelerator. With the belt on and
    // the gear in P, the coach asks for D.
    this.showCoachTip(!bBelt ? '先系安全带，方向盘边上那个小人。' : gearState !== 'D' ? '挂D。车就知道要往前了。' : '轻轻给油。茶在看着你。');
  }

  // ——— manoeuvres and the coach's advice

  private exeCorner(): void {
    const { turnLightState, notCrimping } = this.rightAngleTest;
    this.showTarget('直角转弯', [
      { tip: '进弯打右转灯', state: turnLightState },
      { tip: '车身不压线', state: notCrimping },
    ]);
    // Advice about the signal ends once it is judged, since the verdict is then no longer 'none'.
    if (turnLightState === 'none')
      this.showCoachTip(this.car.turnSingleState === 'right' ? '好。车头过了角，再打满。' : '先打右转灯。方向一回正它就灭，再打一次。');
  }
  private exeParking(title: string, item: ParkingItem, side: string): void {
    const rules: Rule[] = [
      { tip: '车身不压线', state: item.notCrimping },
      { tip: '整车停进库里', state: item.wareHousingState },
      { tip: `出库打${side}转灯`, state: item.turnLightState },
    ];
    this.showTarget(title, rules);
    // The advice follows the item's own states, which are finer than the single state the exam has
    // for the whole manoeuvre.
    const state = item.FSM.getCurState();
    if (state === ParkingItem.ST_IN) this.showCoachTip('开过库口，停稳，挂R。屁股先进。');
    else if (state === ParkingItem.ST_REVERSE && item.wareHousingState === 'none') this.showCoachTip('两串点是车轮要走的路。线亮了，就换个方向。');
    else if (state === ParkingItem.ST_STAY) this.showCoachTip(`出来：${side}转灯，挂D，再给油。`, 'smile');
  }
  private exeBends(): void {
    this.showTarget('曲线行驶', [{ tip: '车身不压线', state: this.SCurveTest.notCrimping }]);
  }
  private exeEnd(): void {
    const { notCrimping, stopRightState } = this.endTest;
    this.showTarget('终点', [
      { tip: '车身不压线', state: notCrimping },
      { tip: '整车停在框里', state: stopRightState },
    ]);
  }

  private stands(bRight: boolean): void {
    // A stop partly outside the box costs nothing here; points are lost only if the car leaves
    // without a good stop, in leftBay.
    if (bRight) this.showCoachTip(pick(praise, this.parkedWell++), 'happy');
    else this.showCoachTip('还有一截在外头。再挪一点，不扣分。');
  }
  private leftBay({ wareHousingState }: ParkingItem): void {
    // Covers both a car that never stopped in the box ('none') and one that stood partly outside
    // it ('fail').
    if (wareHousingState !== 'success') this.decuctPoints(ALL, '跳过项目', '库在那儿等着，你路过了。倒回去。');
  }
  private stopsAtEnd(bRight: boolean): void {
    if (!bRight) this.showCoachTip('车屁股还在路上。再往前一点。');
    else if (!this.bTest)
      this.showCoachTip(this.tea.level > 0.9 ? '一圈下来，茶一滴没洒。……好车！' : '到了。茶少了点，路多了点。再来一圈？', 'happy');
    else if (this.FSM.getNextState() === DrivingExam.ST_END && this.testScore >= PASS_MARK) this.win();
  }
}

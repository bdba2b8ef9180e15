/*
 * Lets the player draw a route on the streets and then follows the sweeper along it. Touches go
 * through `searchGrid` and `drawTo` to `addLineGrid`, which grows or shortens `lineGrids`; the
 * line, battery, score and expected reward are then worked out again from that list.
 * `onTouchButtonFinish` hands the route to `mgrJinren`, and from then on its planned info decides
 * which half of the dialog shows. During a run `update` reads the progress there and lets the
 * lorry, bars and event cards follow. `buildUi` must run before the refresh methods, because it
 * creates the pen, lorry and speakers that they use.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { floatUp } from '@/world/stage/floatUp';
import { at } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND, tone } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import { convertHour2String, formatNumToStr, formatTime } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { type JinrenGameState, jinren_game_state, type PointType, point_type } from '../codes';
import { ComJinrenGrid, type TagType } from '../lane/ComJinrenGrid';
import { drawLane } from '../lane/drawLane';
import { eventCard } from '../lane/eventCard';
import { cellAt, checkIfAdjoin, middleOf } from '../lane/grid';
import { type LaneCell, type LaneGrid, mgrJinren, type Reward, sumUp } from '../mgrJinren';
import type prefab from './vJinrenLaneDialog.prefab';

/**
 * Video offered during a run. Its success ends the run at once.
 */
const INSTANT = AD_EVENT_DB_ID.kvideo_jinren_immediate_finish;
/**
 * Video offered during planning. Its success opens the dialog again on the reward map.
 */
const RICH = AD_EVENT_DB_ID.kvideo_jinren_ad_mode;
const CLOSING_HOUR = 21;
/** Seconds between one cell and the next in the wave that shows the points. */
const WAVE = 0.05;
/**
 * Below this the battery text turns red; at exactly 20 it does not yet. It has no effect on
 * drawing, which stops when less than `gridPower` is left.
 */
const LOW_BATTERY = 20;
/** Fraction of the remaining way that the picture of the sweeper moves in each frame. */
const FOLLOW_SHARE = 0.1;

/** Lines of the person who plans the route. They are short, because this person stands at the edge of the screen. */
const planner = {
  begin: ['从车上往外拉。', '别走回头路。'],
  good: ['够分了！再绕？', '就差一个弯。'],
  wiped: ['重画。纸便宜。'],
} as const;
const sweeper = {
  power: '没电了你推我？',
  runs: '它扫它的，我歇我的。',
  over: '回来了，一身土，挺高兴。',
} as const;

/** The plan on which the player draws the sweeper's route. It never crosses itself, and the battery limits its length. */
export class vJinrenLaneDialog extends dialog<typeof prefab, { bRewardMode?: boolean; stageId?: number }>() {
  /**
   * The dialog that is in use. `update` does nothing in a dialog that is no longer this one, so an
   * old dialog cannot act while its successor is open.
   */
  static ins: vJinrenLaneDialog | null = null;
  override bFullScreen = true;
  stageId = 1;
  gameState: JinrenGameState = jinren_game_state.planning;
  /**
   * The route from the start to its end. While the player draws, neighbours in the list adjoin on
   * the map and no cell occurs twice. During a run it is a copy of the planned cells.
   */
  lineGrids: LaneCell[] = [];
  bLastGridLineOperateDelete = false;
  private bDrawing = false;
  /**
   * Number of route cells for which rewards and events are already shown, so that
   * `updateCurEvents` works only when it changes.
   */
  private lastShowGridNum = 0;
  /**
   * Events that already have a card. `updateCurEvents` goes through the route from its beginning
   * again for every new cell, and would otherwise repeat them.
   */
  private readonly showedEventIds = new Set<number>();
  /**
   * State for which the video buttons were last set: 1 for planning, 2 for a run. The 0 matches
   * neither, so the first frame sets them.
   */
  private lastGameState = 0;
  private readonly tagGrids = new Map<string, ComJinrenGrid>();
  /**
   * Whether the score was enough at the last refresh. The praise comes when the score crosses the
   * limit, and can come again after it has dropped below.
   */
  private bPraised = false;
  private pen!: Graphics;
  private nodeEnd!: Node;
  private nodeCar!: Node;
  private planner!: Speaking;
  private sweeper!: Speaking;

  override onResourceLoaded(): void {
    vJinrenLaneDialog.ins = this;
    // An explicit map goes first, then the reward map, then the player's current one.
    this.stageId = this.context.stageId ?? (this.context.bRewardMode ? mgrJinren.getRewardStageId() : mgrJinren.getStageId());
    this.buildUi();
    this.refreshGameStateInfo();
    this.refreshPlayCountReward();
    if (!mgrJinren.isOpenExplain()) {
      game.mgrDirector.openDialog('vJinrenExplainDialog');
      mgrJinren.openExplain();
    }
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => this.onMsgAdvSuc(adEventId) });
  }
  override onDestroy(): void {
    // When the dialog is opened again, the new one may have registered itself before the old one
    // is destroyed, and its entry must stay.
    if (vJinrenLaneDialog.ins === this) vJinrenLaneDialog.ins = null;
    super.onDestroy?.();
  }
  get stageConfig() {
    return cfg.get_jinren_stage_db(this.stageId)!;
  }

  // ——— the plan

  private buildUi(): void {
    const { nodeMap, nodeRewardTag } = this;
    // The pen sits at the origin of the map, so that lines and cell positions use the same
    // coordinates.
    this.pen = at(nodeMap, 0, 0).addComponent(Graphics);
    this.setGridTag();
    const start = middleOf(this.getStartGrid());
    nodeMap.addChild(picture('game/sweeping/start'), 12).setPosition(start.x, start.y + 40);
    this.nodeCar = nodeMap.addChild(picture('game/sweeping/lorry'), 11);
    this.nodeEnd = nodeMap.addChild(picture('game/sweeping/end', { width: 36, height: 36 }), 6);
    tween(this.nodeEnd).to(0.4, { scaleX: 1.25, scaleY: 1.25 }).to(0.4, { scaleX: 1, scaleY: 1 }).repeat().start();
    registerTouchHandler(this.nodeGridRoot, (touch) => this.onTouchGrid(touch));
    nodeRewardTag.active = this.context.bRewardMode === true;
    if (nodeRewardTag.active) {
      // One second in from the left, half a second in the middle, one second out to the right;
      // then the tag switches itself off.
      nodeRewardTag.x = -700;
      tween(nodeRewardTag).to(1, { x: 0 }).delay(0.5).to(1, { x: 700 }).set({ active: false }).start();
    }
    // In the sister's life her little brother 小满 plans the route, unless he is at school.
    const bBrother = game.mgrBrother.isWithHer();
    this.figurePlanner.show(bBrother ? 'NPCBrother' : 'role', 'idle');
    this.figureSweeper.show('Toilet', 'clean');
    this.planner = at(this.nodePlanner, bBrother ? -4 : -8, 0, 2).addComponent(Speaking);
    this.planner.head = bBrother ? 102 : 138;
    this.sweeper = at(this.nodeSweeper, 20, 0, 2).addComponent(Speaking);
    // The sweeper stands at the edge of the screen, so the bubble goes to the right.
    Object.assign(this.sweeper, { head: 94, beside: 1 });
  }
  /** Shows the points of this map in a wave from the start. */
  private setGridTag(): void {
    const start = this.getStartGrid();
    for (const row of mgrJinren.getPoints(this.stageId)) {
      const type = mgrJinren.getPointType(row.pointId);
      // The start gets its own picture in `buildUi`, and points of unknown kind get none.
      if (!type || type === point_type.start) continue;
      const { x, y } = middleOf(row);
      const tag = this.nodeMap.addChild(picture(ComJinrenGrid.picture(type as TagType)), 10).setPosition(x, y + 4);
      const grid = Object.assign(tag.addComponent(ComJinrenGrid), { pointConfig: row, pointType: type as TagType });
      // The delay grows with the number of cells between the point and the start, counted along
      // columns and rows. A point 3 columns and 2 rows away appears after 0.4 + 0.05 × 5 = 0.65
      // seconds.
      grid.showTagAnim(0.4 + WAVE * (Math.abs(row.x - start.x) + Math.abs(row.y - start.y)));
      this.tagGrids.set(row.pointId, grid);
    }
  }
  getStartGrid(): LaneCell {
    // Each map must have a point row `start`. Its fields are copied, so the route does not hold
    // the row itself.
    const { x, y, pointId } = mgrJinren.getJinrenConfig(this.stageId, 'start')!;
    return { x, y, pointId };
  }
  /** Returns the cell at this position, or null if it is built over. */
  searchGrid(position: Point): LaneCell | null {
    const { x, y } = cellAt(position);
    if (!mgrJinren.isStreet(x, y)) return null;
    const point = mgrJinren.getPoints(this.stageId).find((row) => row.x === x && row.y === y);
    return { x, y, pointId: point?.pointId ?? '' };
  }
  /** Returns the drawn route, with the points on it. */
  getLane(): LaneGrid[] {
    return this.lineGrids.map(({ x, y, pointId }) => ({
      xCoordinate: x,
      yCoordinate: y,
      pointConfig: mgrJinren.getJinrenConfig(this.stageId, pointId),
    }));
  }
  private getGridIndex({ x, y }: Point): number {
    // Returns -1 for a cell that is not on the route.
    return this.lineGrids.findIndex((cell) => cell.x === x && cell.y === y);
  }

  // ——— drawing the route

  private onTouchGrid(touch: Touch): void {
    const cell = this.searchGrid(this.nodeMap.toLocal(touch.getLocation()));
    // A route on which the sweeper is driving can be neither extended nor wiped.
    if (mgrJinren.getPlanedInfo()) return;
    if (touch.isClick() && this.gameState === jinren_game_state.cleaning && cell && this.getGridIndex(cell) >= 0) {
      // The tool stays on wiping afterwards, so the player must choose the pen before drawing
      // again.
      this.cleanLineGrid();
      return;
    }
    if (this.gameState !== jinren_game_state.planning) return;
    if (touch.bBegin) {
      // Drawing goes on from the end of the route, or from the start if nothing is drawn yet.
      const from = this.lineGrids.at(-1) ?? this.getStartGrid();
      // Drawing may also begin beside the end of the route, because fingers are wider than streets.
      this.bDrawing = cell !== null && (this.isSame(cell, from) || checkIfAdjoin(cell, from));
      // The start goes in first. `drawTo` needs a last cell to measure from, and `addLineGrid`
      // would accept any cell as the first one.
      if (this.bDrawing && this.lineGrids.length === 0) this.addLineGrid(from);
    } else if (touch.bMove && this.bDrawing && cell) this.drawTo(cell);
  }
  private isSame(a: Point, b: Point): boolean {
    return a.x === b.x && a.y === b.y;
  }
  /** Draws a straight line to this cell, because a quick finger skips some cells. */
  private drawTo(cell: LaneCell): void {
    const last = this.lineGrids.at(-1)!;
    const way = { x: Math.sign(cell.x - last.x), y: Math.sign(cell.y - last.y) };
    // A cell that differs in both column and row has no single straight way to it, so this move is
    // ignored and a later one may fit.
    if (way.x !== 0 && way.y !== 0) return;
    // From (3,2) to (6,2) this adds (4,2), (5,2) and (6,2). Pulled back along the route, the same
    // steps take cells off one by one. `last` does not change in the loop, so the condition merely
    // skips a finger still on the last cell, where the step would be (0,0); otherwise the loop
    // ends inside.
    for (let at = { x: last.x + way.x, y: last.y + way.y }; !this.isSame(last, cell); at = { x: at.x + way.x, y: at.y + way.y }) {
      const next = this.searchGrid(middleOf(at));
      // Stops at the first building or refused cell, so that the route gets no gap.
      if (!next || !this.addLineGrid(next) || this.isSame(next, cell)) return;
    }
  }
  /** Adds a cell, or takes the last one back if the finger returns. Returns whether anything has changed. */
  addLineGrid(cell: LaneCell): boolean {
    const { lineGrids } = this;
    this.bLastGridLineOperateDelete = false;
    const index = this.getGridIndex(cell);
    if (index >= 0) {
      // Only the last cell but one takes the end back. In a route of 5 cells that is index 3;
      // index 4 is the end itself, and 0 to 2 would make the route cross itself.
      if (index !== lineGrids.length - 2) return false;
      lineGrids.pop();
      this.bLastGridLineOperateDelete = true;
    } else {
      const last = lineGrids.at(-1);
      // The first cell is free. For the others the battery must cover the step before the cell
      // counts, so a supply point does not pay for the way to itself. This also keeps the rest
      // from falling below zero.
      if (last && this.getRestPower() < mgrJinren.baseConfig.gridPower) {
        game.mgrTip.showMsgTip('电力不足,请谨慎规划路线!');
        this.sweeper.say(sweeper.power, 3);
        return false;
      }
      if (last && !checkIfAdjoin(cell, last)) return false;
      lineGrids.push(cell);
      // Must follow the push, because `answer` counts the new cell as the last one.
      this.answer(cell);
    }
    this.refreshGridLine();
    this.refreshLeftPlanInfo();
    return true;
  }
  /** Plays a sound for each new cell, and shows the score of a point. */
  private answer(cell: LaneCell): void {
    // Counts the cells since the last point before this one. After a point the values are 1, 2, 3,
    // so the tone gets 0, 1, 2 and begins again after the next point. The point itself still
    // belongs to the old count.
    const since = this.lineGrids.length - 1 - this.lineGrids.slice(0, -1).findLastIndex(({ pointId }) => pointId !== '');
    if (this.lineGrids.length > 1) game.mgrSound.play(tone(SOUND.plates, since - 1));
    // A cell without a point row counts as 0 and shows no number.
    const score = mgrJinren.getJinrenConfig(this.stageId, cell.pointId)?.score ?? 0;
    if (score === 0) return;
    const { x, y } = middleOf(cell);
    floatUp(this.nodeUI, { x, y: y + 34 }, score > 0 ? `+${score}` : String(score), score > 0 ? color.sun : color.gem);
  }
  cleanLineGrid(): void {
    // The start goes too; the next touch that begins a drawing puts it back.
    this.lineGrids = [];
    this.refreshGridLine();
    this.refreshLeftPlanInfo();
    this.planner.say(randomOne(planner.wiped)!, 3);
  }
  private refreshGridLine(): void {
    // `gameState` holds just the chosen tool, so a run has to be passed to `drawLane` separately.
    drawLane(this.pen, this.lineGrids, mgrJinren.getPlanedInfo() ? jinren_game_state.running : this.gameState);
    const passed = new Set(this.lineGrids.map(({ pointId }) => pointId));
    for (const [pointId, grid] of this.tagGrids) grid.showTagActive(passed.has(pointId));
    const end = this.lineGrids.at(-1);
    // The start alone is not a route yet, and during a run the lorry shows the place instead.
    this.nodeEnd.active = this.lineGrids.length > 1 && !mgrJinren.getPlanedInfo();
    if (end) {
      const { x, y } = middleOf(end);
      this.nodeEnd.setPosition(x, y);
    }
  }
  changeGameState(state: JinrenGameState): void {
    if (mgrJinren.getPlanedInfo() || state === this.gameState) return;
    this.gameState = state;
    // The line is drawn according to the tool, so it must be drawn again after a change.
    this.refreshGridLine();
    this.showTool();
  }
  private showTool(): void {
    this.buttonPlan.node.opacity = this.gameState === jinren_game_state.planning ? 255 : 130;
    this.buttonClean.node.opacity = this.gameState === jinren_game_state.cleaning ? 255 : 130;
  }

  // ——— cost and reward of the route

  getRestPower(): number {
    const { startPower, gridPower, supplyPower } = mgrJinren.baseConfig;
    // The start costs nothing. With a `startPower` of 100, a `gridPower` of 5 and a `supplyPower`
    // of 25, 11 cells with one supply point leave 100 - 50 + 25 = 75. The lower limit of 0 matters
    // for an empty route, which would otherwise gain the power of one cell.
    return startPower - Math.max(0, this.lineGrids.length - 1) * gridPower + this.getPointNumByType(point_type.supply) * supplyPower;
  }
  getPointNumByType(type: PointType): number {
    return this.lineGrids.filter(({ pointId }) => pointId && mgrJinren.getPointType(pointId) === type).length;
  }
  getRewardInfo(reached = 0): Reward {
    // During a run the amounts come from `mgrJinren`, for the cells reached so far; during
    // planning they are summed from the points on the drawing.
    if (mgrJinren.getPlanedInfo()) return mgrJinren.getRewardInfo(false, reached);
    // Cells without a point row drop out here, because `flatMap` flattens the empty list to
    // nothing.
    const points = this.lineGrids.flatMap(({ pointId }) => mgrJinren.getJinrenConfig(this.stageId, pointId) ?? []);
    return sumUp(this.stageConfig.baseMoney, points, []);
  }
  refreshRewardInfo(reached = 0): Reward {
    const reward = this.getRewardInfo(reached);
    this.labelCurScore.string = String(reward.score);
    this.labelMoney.string = formatNumToStr(reward.money);
    for (const i of [1, 2, 3, 4] as const) this[`labelRewardAmount${i}`].string = String(reward[`garbage${i}Amount`]);
    return reward;
  }
  refreshLeftPlanInfo(): void {
    const { score } = this.refreshRewardInfo();
    const { stageNeedScore } = this.stageConfig;
    const bEnough = score >= stageNeedScore;
    this.labelNeedScore.string = `${stageNeedScore}分`;
    this.labelNeedScore2.string = `/${stageNeedScore}`;
    // Supply points can make the score negative, and a good route exceeds the need, so the bar is
    // held between 0 and 1.
    this.progressBarScore.progress = Math.max(0, Math.min(1, score / stageNeedScore));
    this.labelCurScore.node.color = bEnough ? color.leafDark : color.ink;
    this.labelPassedRewardNum.string = `×${this.getPointNumByType(point_type.reward)}`;
    this.labelPassedEventNum.string = `×${this.getPointNumByType(point_type.event)}`;
    this.labelPassedSupplyNum.string = `×${this.getPointNumByType(point_type.supply)}`;
    this.labelPassedTaskNum.string = `×${this.getPointNumByType(point_type.task)}`;
    const power = this.getRestPower();
    this.labelPower.string = String(power);
    this.labelPower.node.color = power < LOW_BATTERY ? color.tomatoDark : color.ink;
    // An empty route gives a negative number here, which `hoursAndMinutes` turns into 0.
    this.labelWillCostTime.string = hoursAndMinutes((this.lineGrids.length - 1) * mgrJinren.baseConfig.gridTime);
    // Must come before `bPraised` is overwritten, since it compares the new result with the old
    // one.
    if (bEnough && !this.bPraised) this.shout();
    this.bPraised = bEnough;
  }
  private shout(): void {
    const { node } = words('够分了！', 'heading', { size: 38, color: 0xb8f0a0, outline: { color: color.ink, width: 8 } });
    this.nodeUI.addChild(node).setPosition(0, 20);
    node.scale = 0.4;
    node.angle = 5;
    // Grows for 0.2 seconds, stays for 0.8, fades for 0.3 and then removes itself, so nothing has
    // to clean it up.
    tween(node).to(0.2, { scaleX: 1, scaleY: 1 }).delay(0.8).to(0.3, { opacity: 0 }).removeSelf().start();
    this.planner.say(randomOne(planner.good)!, 3);
  }
  onTouchButtonPlan(): void {
    this.changeGameState(jinren_game_state.planning);
  }
  onTouchButtonClean(): void {
    this.changeGameState(jinren_game_state.cleaning);
  }
  /** Sends the sweeper off if the route has the score that the map needs. */
  onTouchButtonFinish(): void {
    if (mgrJinren.getPlanedInfo()) return;
    const { stageNeedScore } = this.stageConfig;
    // A route needs at least one cell besides the start.
    if (this.lineGrids.length < 2) game.mgrTip.showMsgTip('按住车车，拉出一条路线!');
    else if (this.getRewardInfo().score < stageNeedScore) game.mgrTip.showMsgTip(`还不够${stageNeedScore}分，再绕几个点吧!`);
    else {
      // The state must change first, because `refreshGameStateInfo` reads the plan back from
      // `mgrJinren`.
      mgrJinren.setGameStateToRun(this.stageId, this.getLane());
      this.refreshGameStateInfo();
    }
  }

  // ——— the run along the route

  refreshGameStateInfo(): void {
    // Brings the whole dialog in line with `mgrJinren`, after loading as well as after departure.
    // A dialog opened in the middle of a run therefore shows that run.
    const plan = mgrJinren.getPlanedInfo();
    for (const node of [this.nodePlanLeft, this.nodePlanRight, this.nodePlanner, this.nodeNeedScore]) node.active = plan === null;
    for (const node of [this.nodeRunLeft, this.nodeRunRight]) node.active = plan !== null;
    // During the drive the rewards are higher up. There is less above them then, and the sweeper's bubble is below them.
    this.nodeRewards.y = plan === null ? -136 : -62;
    if (plan) {
      // Copies the cells, so that changes to the list here do not reach the saved plan.
      this.lineGrids = plan.gridInfos.map((cell) => ({ ...cell }));
      this.refreshLeftRunInfo();
      this.refreshRewardInfo();
      // Puts the lorry on its place at once; otherwise it would glide there from wherever it
      // stood.
      this.setCarPos(true);
      this.sweeper.say(mgrJinren.getRestRunTime() > 0 ? sweeper.runs : sweeper.over, 4);
    } else {
      const { x, y } = middleOf(this.getStartGrid());
      Object.assign(this.nodeCar, { angle: 0 }).setPosition(x, y);
      this.showTool();
      this.refreshLeftPlanInfo();
      this.planner.say(randomOne(planner.begin)!, 5);
    }
    this.refreshGridLine();
  }
  private refreshLeftRunInfo(): void {
    const rest = mgrJinren.getRestRunTime();
    const bOver = rest <= 0;
    // Game minutes in place of seconds, so that the text shows hours and minutes.
    this.labelRestRunTime.string = `剩余时间：${formatTime(bOver ? 0 : Math.ceil(rest / 60), '%M:%S')}`;
    // With 600 of 2400 seconds left the bar stands at 1 - 0.25 = 0.75. A finished run is full
    // without a division.
    this.progressBarRestRunTime.progress = bOver ? 1 : Math.max(0, Math.min(1, 1 - rest / mgrJinren.getWillRunTime()));
    this.nodeNoRewardBtns.active = !bOver;
    this.buttonReward.node.active = bOver;
  }
  /**
   * Place where the lorry belongs now. `setCarPos` sets it, and `moveCar` brings the picture
   * closer to it in each frame.
   */
  private targetCarPos: Point = { x: 0, y: 0 };
  /**
   * 0 points up, -90 right, 90 left and 180 down.
   */
  private targetCarAngle = 0;
  private setCarPos(bSnap = false): void {
    const { lineGrids, nodeCar } = this;
    // Progress in cells, with a fraction. On a route of 5 cells, 2.25 means a quarter of the way
    // from index 2 to index 3. The route must hold at least one cell.
    const passed = mgrJinren.getPassedCells();
    // The last stretch begins at the last cell but one. For 5 cells that is index 3, so a progress
    // of 4 or more gives the whole of the stretch from 3 to 4, which is the end.
    const last = Math.max(0, lineGrids.length - 2);
    const from = lineGrids[Math.min(last, Math.floor(passed))]!;
    // A route of a single cell has no next one, so the lorry stays there and keeps its angle.
    const to = lineGrids[Math.min(last, Math.floor(passed)) + 1] ?? from;
    const part = Math.min(1, passed - Math.min(last, Math.floor(passed)));
    const [a, b] = [middleOf(from), middleOf(to)];
    this.targetCarPos = { x: a.x + (b.x - a.x) * part, y: a.y + (b.y - a.y) * part };
    if (b.x !== a.x) this.targetCarAngle = b.x > a.x ? -90 : 90;
    else if (b.y !== a.y) this.targetCarAngle = b.y > a.y ? 0 : 180;
    if (bSnap) Object.assign(nodeCar, { angle: this.targetCarAngle }).setPosition(this.targetCarPos.x, this.targetCarPos.y);
  }
  /** Moves the sweeper's picture smoothly to its place on the route, and turns it the short way round. */
  private moveCar(): void {
    const { nodeCar, targetCarPos } = this;
    const ease = (from: number, to: number): number => from + (to - from) * FOLLOW_SHARE;
    nodeCar.setPosition(ease(nodeCar.x, targetCarPos.x), ease(nodeCar.y, targetCarPos.y));
    // Brings the difference into the range from -180 up to, but not including, 180. From -90 to
    // 180 the plain difference is 270, but this gives -90, a quarter turn instead of three. Adding
    // 540 keeps the number positive before the second remainder.
    const turn = ((((this.targetCarAngle - nodeCar.angle) % 360) + 540) % 360) - 180;
    nodeCar.angle = ease(nodeCar.angle, nodeCar.angle + turn);
  }
  private updateCurEvents(): void {
    // Counts the start and the cell towards which the lorry is driving. A progress of 0 gives 1,
    // and 2.25 gives 3 + 1 = 4. At the end the length of the route is the limit.
    const reached = Math.min(this.lineGrids.length, Math.ceil(mgrJinren.getPassedCells()) + 1);
    if (reached === this.lastShowGridNum) return;
    this.lastShowGridNum = reached;
    this.refreshRewardInfo(reached);
    // Skips the start. Several cells may be reached between two frames, and their events still
    // appear in the order of the route.
    for (const { pointId } of this.lineGrids.slice(1, reached)) {
      const eventId = mgrJinren.getEventIdByPointId(pointId);
      if (eventId !== undefined && !this.showedEventIds.has(eventId)) this.generateEventNode(eventId);
    }
  }
  private generateEventNode(eventId: number): void {
    // Noted before the row is looked up, so an event without a row is not tried again.
    this.showedEventIds.add(eventId);
    const row = cfg.get_jinren_event_db(eventId);
    if (!row) return;
    this.scrollViewBg.content.addChild(eventCard(row));
    this.scrollViewBg.scrollToBottom(0.3);
  }
  onTouchButtonReward(): void {
    if (mgrJinren.getRestRunTime() <= 0) mgrJinren.receiveReward(() => this.again());
  }
  onTouchButtonRestart(): void {
    game.mgrTip.alertLoss('提示', '叫车车回来吗？这一趟就白跑了。', '让它跑', '叫回来', () => {
      // Must come before `again`, because the new dialog would otherwise load the run that was
      // just called back.
      mgrJinren.setGameStateToPlan();
      this.again();
    });
  }
  /** Opens the dialog again for the next route. */
  private again(): void {
    // Once the dialog is closing, a second call must not open another one.
    if (this.bClosing) return;
    this.closeDialog(true);
    game.mgrDirector.openDialog('vJinrenLaneDialog');
  }

  // ——— videos, help, and twenty runs

  private refreshAdBtn(): void {
    const state = mgrJinren.getPlanedInfo() ? 2 : 1;
    // `update` calls this in each frame. Without this line the statistics would count one offer
    // per frame.
    if (state === this.lastGameState) return;
    this.lastGameState = state;
    const offer = (id: string): boolean => {
      const bOffered = game.mgrAd.preCheckCanTriggerAdEvent(id);
      if (bOffered) game.mgrSdk.statisVideoPointEvent(id, 1);
      return bOffered;
    };
    // The time is checked first, so a run that is already over reports no offer.
    if (state === 2) this.buttonAdFinish.node.active = mgrJinren.getRestRunTime() > 0 && offer(INSTANT);
    else {
      const { nodeAdReward } = this;
      // No offer on the reward map, to which this video leads.
      nodeAdReward.active = !this.context.bRewardMode && offer(RICH);
      stopTweens(nodeAdReward);
      tween(nodeAdReward).to(0.5, { scaleX: 1.05, scaleY: 1.05 }).to(0.5, { scaleX: 0.95, scaleY: 0.95 }).repeat().start();
    }
  }
  onTouchButtonAdReward(): void {
    game.mgrAd.triggerAdEvent(RICH);
  }
  onTouchButtonAdFinish(): void {
    game.mgrAd.triggerAdEvent(INSTANT);
  }
  private onMsgAdvSuc(adEventId: string): void {
    if (adEventId === RICH && !mgrJinren.getPlanedInfo()) {
      // Stops `update` of this dialog at once, before the new one has loaded.
      vJinrenLaneDialog.ins = null;
      this.closeDialog(true);
      game.mgrDirector.openDialog('vJinrenLaneDialog', { bRewardMode: true });
    } else if (adEventId === INSTANT) {
      mgrJinren.immediatelyFinishRun();
      // The finish makes the progress jump, so the lorry is put at the end instead of gliding
      // there. The buttons and cards follow in the next frame of `update`.
      this.setCarPos(true);
    }
  }
  private refreshPlayCountReward(): void {
    const [played, need] = [mgrJinren.getPlayedCount(), mgrJinren.baseConfig.countRewardCount];
    // The panel disappears for good once the plan has been received.
    this.nodeCountReward.active = mgrJinren.isReceivedCountReward() === 0;
    this.nodeCanReward.active = played >= need;
    this.nodeCanNotReward.active = played < need;
    this.labelPlayedCount.string = String(played);
    this.labelNeedPlayCount.string = `/${need}`;
    // With 20 runs needed, 5 give 0.25; further runs leave the bar full.
    this.progressBarRewardCount.progress = Math.min(1, played / need);
  }
  onTouchButtonCountReward(): void {
    mgrJinren.receiveCountReward();
    this.refreshPlayCountReward();
  }
  onTouchButtonExplain(): void {
    game.mgrDirector.openDialog('vJinrenExplainDialog');
  }

  override update(dt: number): void {
    super.update?.(dt);
    // Before loading, the labels and nodes used below are not ready.
    if (!this.isResourceLoaded() || this.bClosing || vJinrenLaneDialog.ins !== this) return;
    // True while this dialog is on top and no video plays. Otherwise the clock text is still
    // refreshed, but the run and the offers below are not.
    this.bTimeLapse = DialogBase.opened.at(-1) === this && !game.mgrAd.bInVideo;
    const hour = game.mgrGameTimer.getHour();
    // Cuts the hour down to whole minutes: 13.51 becomes 810 / 60 = 13.5.
    this.labelDate.string = convertHour2String(Math.floor(hour * 60) / 60);
    if (!this.bTimeLapse) return;
    if (hour >= CLOSING_HOUR) {
      game.mgrTip.alertPrompt('提示', '天色已晚，明天再来规划路线吧!', '确定', () => this.closeDialog());
      return;
    }
    if (mgrJinren.getPlanedInfo()) {
      this.refreshLeftRunInfo();
      // Sets the target that `moveCar` approaches below, so it must come first.
      this.setCarPos();
      this.updateCurEvents();
      this.moveCar();
    }
    this.refreshAdBtn();
  }
}

/** Texts such as 1小时1分钟. Up to 60 minutes there are no hours. */
const hoursAndMinutes = (minutes: number): string =>
  minutes > 60 ? `${Math.floor(minutes / 60)}小时${minutes % 60}分钟` : `${Math.max(0, minutes)}分钟`;

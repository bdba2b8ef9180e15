import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point, Rect } from '@/engine/geometry';
import { Label } from '@/engine/label';
import { Layout } from '@/engine/layout';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { eye } from '@/engine/text/legible';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { growLetters } from '@/engine/visual';
import { color } from '@/kit/style';
import { rewardAppears } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { E_TASK_STATE, TASK_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hoursTo, ridesTo, rideTo, wayTo } from '@/zvframework/leadTo';
import { clamp } from '@/zvframework/tools/data';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { BELOW, cover, GOES_ON, isTooNew } from '@/zvframework/view/lateTap';
import { commitTask } from '../commitTask';
import { badges } from '../pieces/taskPanel';
import type { vHud } from '../views/vHud';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;
/** Distance of the hidden panel to the left, while there are no tasks. */
const AWAY = 400;
/** Distance by which the player pushes the panel away, and by which a finished row leaves. */
const HIDDEN = 500;
/** Milliseconds for which a task says why it leaves the card, and seconds in which another one comes in. */
const GOODBYE = 1000;
const COMES_IN = 0.5;
/**
 * Milliseconds for which what is done by itself, as at the end of a talk, keeps its row from the next task while he stands and looks, and while he walks
 * on: nobody who looks for his reward there sets out for something else.
 */
const DONE = { stands: 5000, walks: GOODBYE } as const;
/** Milliseconds longer for which a finger may mean what stood in a row before, where another task came by itself, as in the evening. */
const UNAWARE = 1000;
/** From the card's upper edge to the stick, which it never covers. */
const ROOM = 312;
/** By less than that nothing moves away from under a finger. */
const MOVES = 8;
/** How much wider the card is where its letters are larger, on a small screen, and how much of that is for what a tap does. */
const [WIDER, MARK] = [90, 20] as const;
/** How high its lines are, and how high there. */
const [LINE, THUMB_LINE] = [20, 23] as const;
/** Between its lines, and as far apart as a small screen pulls them for a thumb where the card has room. */
const [GAP, THUMB_GAP] = [4, 16] as const;
/** Of the card, of what stands on it, and of the arrow that folds it. */
const [CARD, ROW, FOLD] = [230, 206, 137] as const;
/** Of each thing on the card. */
const LINES = 2;
/** Minutes of a way from which on one reads them before one sets out, and the width that they take from what there is to do, also on a small screen. */
const [FAR, FAR_WIDTH, FAR_WIDER] = [20, 26, 40] as const;
/** Width for what there is to do, also beside its badge, for the work that pays, and for a sum without a way to work. */
const [STEP_WIDTH, SHORT_WIDTH, WORK_WIDTH, OWED_WIDTH] = [174, 144, 152, 184] as const;
/** Where an evening is spent, before what there is: "去老街夜市，听烤串唱歌". The street goes on without it. */
const PLACE = /^去[^，]*，/;
/** What is done, and what it brings: "做好了：去好再来宾馆订一张床，创可贴+1". */
const DONE_FOR = /^做好了：.*(?=，[^，]+\+\d+$)/;
/** The last thing that a text says, which the list says as well. */
const LAST_WORDS = /[，\n][^，\n]*$/;
/** Behind the name of a place or person in the reason for which a step waits: "一锅永兴: 今天10点开工". */
const NAMED = ': ';
/** By so much the sign of his own story is wider than a coin. */
const BADGE = 8;
/** How much a line grows as its number changes: a full one stays on the card. */
const JUMPS = 1.06;
/** Width for the names of a task, beside its badge. */
const NAMES = 173;
/** Seconds for which a row shows what it has brought, when no window does, and when the story goes on. */
const [SHOWS_REWARD, SHOWS_TOMORROW] = [1.2, 3] as const;
/** Said by whatever is still to be done as it leaves. */
const MAKES_ROOM = '先收进“任务”列表了';
/** Beside what is done of a step, while it leads to bed. */
const MORE_TOMORROW = '\n明天接着';
/** A part of it is done already: that is told as well as when it goes on. */
const BEGUN = /[1-9]\d*\/\d/;
const badgeByType = { [TASK_TYPE.branch]: 'spriteBranch', [TASK_TYPE.commission]: 'spriteTrust', [TASK_TYPE.deed]: 'spriteDeed' } as const;
/** Signs of a row: what a tap does, or as it leaves, on which page of the list it is now. */
const marks = ['goGet', 'goSleep', 'showDetail', 'goFinish', 'finish', 'goOn', 'over', 'later'] as const;
export const badgeOf = (taskId: number): keyof typeof badges =>
  badgeByType[cfg.get_plot_main_task_db(taskId)?.taskType as keyof typeof badgeByType] ?? 'taskTip';
const storyOf = (taskId: number): number => game.mgrPlot.map2Start.get(taskId) ?? taskId;
/** How far above or below a part of the card a touch is. */
const awayFrom = (part: Node, place: Point): number => Math.max(0, Math.abs(part.toLocal(place).y) - part.height / 2);
const isForLater = (taskId: number): boolean => game.mgrPlot.whyTaskWaits(taskId) !== undefined;

/** The panel with up to three tasks. */
export class HudTasks {
  private bInTaskAnim = false;
  private bShowingTaskTip = false;
  /** The one whose reward he has just taken, until its row makes room. It may begin anew at once. */
  private taken = 0;
  private taskFadingState: 'in' | 'out' = 'out';
  private readonly rows: readonly Node[];
  /** Parts by row and name: they are filled several times a second. */
  private readonly parts = new Map<Node, Map<string, Node>>();
  /** The task in each row; 0 for none. A tap means this one, whatever the next update brings. */
  private readonly shown: number[] = [];
  private readonly changedAt: number[] = [];
  /** When the lines below the rows last moved, as a row came, went or grew. */
  private movedAt = Number.NEGATIVE_INFINITY;
  /** Where each part of the card begins, as a finger knows it. */
  private readonly places = new Map<Node, number>();
  /** How much wider it is than on a large screen. */
  private wider = 0;
  /** What stood on it when its letters last tried to grow. */
  private laidOut = '';
  /** The last text of each task. */
  private readonly told = new Map<number, string>();
  private readonly toClaim = new Set<number>();
  /** What he had in it when the card last told of it. */
  private purse = 0;
  /** By its words and the room for them: what a step says in one line. */
  private readonly short = new Map<string, string>();
  /** Tasks that are leaving the card, and since when. */
  private leaving: ReadonlyMap<number, number> = new Map();
  /** One of them that he has touched, and so has seen. */
  private seen = 0;
  /** The day of which the card tells. */
  private day = 0;
  /** The task under the finger when the touch began. */
  private pressed: number | undefined;

  constructor(private readonly hud: vHud) {
    const { nodeMainTask, nodeMainTaskBg, nodeMainTask1, nodeMainTask2, nodeMainTask3 } = hud;
    nodeMainTask.x = -AWAY;
    // The panel grows downwards from its upper edge.
    nodeMainTaskBg.setAnchorPoint(0.5, 1).setPosition(0, 0);
    nodeMainTaskBg.getComponent(Layout)!.updateLayout();
    this.rows = [nodeMainTask1, nodeMainTask2, nodeMainTask3];
    this.reserve(LINE);
    // All others are thinner than a finger.
    registerTouchHandler(nodeMainTask1, (touch) => this.press(touch, 0));
    registerTouchHandler(nodeMainTaskBg, (touch) => this.touchCard(touch));
  }

  /** `bUnseen`: a dialog has just closed. Whatever has changed behind it is on the card before anybody can touch it. */
  updateSideQuest(bUnseen = false): void {
    // A new day is on the card before he first looks at it, also behind a call, and nothing that is over stands there behind a good night.
    const { mgrGameTimer } = game;
    const bChanges = mgrGameTimer.isDayOver() || this.day !== mgrGameTimer.getCurDayIndex();
    if (this.bShowingTaskTip) return;
    if (!bChanges && DialogBase.hasDialogExists()) {
      this.countPurse();
      return;
    }
    const keepMeaning = bUnseen && !bChanges && this.rememberPlaces();
    this.fillCard(bUnseen);
    if (keepMeaning) keepMeaning();
  }
  /** Behind a window the card stays as it is, but for what he has in his purse: that stands beside it. */
  private countPurse(): void {
    if (this.purse === game.mgrBag.gold) return;
    this.purse = game.mgrBag.gold;
    for (const [i, row] of this.rows.entries()) if (row.active && this.shown[i]) this.fillOneTaskItem(row, this.shown[i]);
  }
  /** Whoever closes a window knows the card as it was before: where rows have moved, each place means for a moment what stood there, and never the street. */
  private rememberPlaces(): () => void {
    const topOf = ({ y, height }: Rect) => y + height;
    const places = () => this.rows.map((row, i) => ({ id: (row.active && this.shown[i]) || 0, place: row.worldBounds }));
    const card = this.hud.nodeMainTaskBg.worldBounds;
    const stood = places().filter(({ id }) => id > 0);
    return () => {
      const now = places();
      const isThere = ({ id, place }: (typeof stood)[number]) =>
        now.some((row) => row.id === id && Math.abs(topOf(row.place) - topOf(place)) < MOVES);
      if (stood.every(isThere)) return;
      cover(card, GOES_ON, BELOW, (touch) => {
        if (!touch.isClick()) return;
        const { y } = touch.getStartLocation();
        const meant = stood.find(({ place }) => y >= place.y && y <= topOf(place));
        const row = meant ? this.shown.indexOf(meant.id) : -1;
        if (row >= 0) this.touchRow(row);
      });
    };
  }
  /** A small screen is wide, and its letters are larger there. */
  private fitScreen(): boolean {
    const more = eye.wants > 0 ? WIDER : 0;
    if (more === this.wider) return false;
    this.wider = more;
    const { nodeMainTaskBg, buttonHideMainTask, labelComing, labelGuest, labelTonight, labelTomorrow, labelOwed, labelEarn } = this.hud;
    nodeMainTaskBg.width = CARD + more;
    if (nodeMainTaskBg.x > -HIDDEN) nodeMainTaskBg.x = more / 2;
    buttonHideMainTask.node.x = FOLD + more;
    for (const row of this.rows) this.part(row, 'desc').parent!.width = ROW + more;
    for (const { node } of [labelComing, labelTonight]) node.width = WORK_WIDTH + this.longer;
    labelTomorrow.node.width = STEP_WIDTH + this.longer;
    this.reserve(more ? THUMB_LINE : LINE);
    const steps = this.rows.map((row) => this.part(row, 'desc').getComponent(Label)!);
    for (const label of [...steps, labelComing, labelGuest, labelTonight, labelTomorrow, labelOwed, labelEarn]) {
      label.lineHeight = more ? THUMB_LINE : LINE;
      label.node.color = more ? color.ink : color.ink2;
    }
    return true;
  }
  /** The first row has room for two lines, also for a short step: whoever has been paid, or claims his reward, finds all below it where it was. */
  private reserve(line: number): void {
    this.part(this.rows[0]!, 'desc').parent!.getComponent(Layout)!.least = LINES * line;
  }
  /** What stood beside them for a moment has taken its room along. */
  private growLetters(): void {
    if (eye.wants === 0) return;
    const { nodeMainTaskBg } = this.hud;
    const now = `${this.wider} ${this.shown} ${nodeMainTaskBg.children.map(({ active }) => active)}`;
    if (now === this.laidOut) return;
    this.laidOut = now;
    growLetters(nodeMainTaskBg);
  }
  /** How much wider its texts are. */
  private get longer(): number {
    return Math.max(0, this.wider - MARK);
  }
  /** Its lines lie apart as far as a thumb likes and there is room for it. */
  private spread(): void {
    const { nodeMainTaskBg } = this.hud;
    const gaps = nodeMainTaskBg.children.filter(({ active }) => active).length - 1;
    const room = gaps > 0 && this.wider > 0 ? (ROOM - this.height) / gaps : 0;
    const layout = nodeMainTaskBg.getComponent(Layout)!;
    const gap = GAP + clamp(room, 0, THUMB_GAP - GAP);
    if (gap === layout.spacingY) return;
    layout.spacingY = gap;
    layout.updateLayout();
  }
  /** With its lines as close together as they can be. */
  private get height(): number {
    const { nodeMainTaskBg } = this.hud;
    const gaps = nodeMainTaskBg.children.filter(({ active }) => active).length - 1;
    return nodeMainTaskBg.height - Math.max(0, gaps) * (nodeMainTaskBg.getComponent(Layout)!.spacingY - GAP);
  }
  private fillCard(bUnseen = false): void {
    this.purse = game.mgrBag.gold;
    const bFitted = this.fitScreen();
    const before = [...this.shown];
    // While he looks on, nothing on the card moves up: his finger is on its way to where it stands.
    const bNew = bUnseen || bFitted || this.day !== game.mgrGameTimer.getCurDayIndex();
    const rows = this.sayGoodbye(game.mgrPlot.getCard(bUnseen, bUnseen && !before.some((id) => this.hasJustEnded(id))), bUnseen);
    const tasks = rows.filter(Boolean);
    const { labelComing, nodeComing, labelOwed, nodeOwed, labelEarn, nodeEarn, labelGuest, nodeGuest, labelTonight, nodeTonight } = this.hud;
    const { labelTomorrow, nodeTomorrow } = this.hud;
    // The first task comes with the call that tells of the debt.
    const saves = game.mgrPlot.getAllTaskIds().length > 0 ? game.mgrTask.tellSavedToday() : '';
    // What a sum that is far away lacks stands in the list.
    const owed = saves || game.mgrTask.tellNextAim() || game.mgrTask.tellSumAhead().replace(/\n.*$/, '');
    nodeOwed.active = owed !== '';
    labelGuest.string = game.mgrLove.tellWish();
    nodeGuest.active = labelGuest.string !== '';
    const bMeal = game.mgrLove.hasMeal();
    this.part(nodeGuest, 'leads').active = bMeal;
    labelGuest.node.width = (bMeal ? WORK_WIDTH : OWED_WIDTH) + this.longer;
    // While his own story rests until tomorrow, this sum is what the day is about, unless he is out with somebody.
    const bAim = saves !== '' && !nodeGuest.active && !tasks.some(game.mgrPlot.isLine);
    this.part(nodeOwed, 'taskTip').active = bAim;
    this.part(nodeOwed, 'coin').active = !bAim;
    // Whoever saves day by day reads no more than that: the rest stands in the list.
    const most = game.mgrPlot.roomOnCard() + 1;
    const isFull = (entries: number) => saves !== '' && entries >= most;
    labelTonight.string = isFull(tasks.length + 1) ? '' : game.mgrPlot.tellEveningAhead();
    nodeTonight.active = labelTonight.string !== '';
    // Whoever is out with somebody looks for no work, and nobody does after nine.
    const { mgrGameTimer, mgrOptions } = game;
    const tellWork = () => mgrOptions.tellBestPaid() || (isFull(tasks.length + 1) ? '' : mgrOptions.tellFirstWork());
    labelEarn.string = nodeGuest.active || mgrGameTimer.isDayOver() ? '' : tellWork();
    if (labelEarn.string) labelEarn.node.width = WORK_WIDTH + this.longer - this.tellWay(nodeEarn, 'bestPaidWork');
    // Two lines are enough here: the list and the purse tell the rest.
    if (labelEarn.lines.length > LINES) labelEarn.string = labelEarn.string.replace(/，[^，]*$/, '');
    nodeEarn.active = labelEarn.string !== '';
    const bLeads = game.mgrTask.maySaveHouse() || (!nodeEarn.active && this.leadsToWork());
    labelOwed.string = owed;
    // It makes room first: the letters of what comes beside it need not give way.
    labelOwed.node.width = (bLeads ? WORK_WIDTH : OWED_WIDTH) + this.longer - (bAim ? BADGE : 0);
    this.part(nodeOwed, 'leads').active = bLeads;
    const entries = [...tasks, owed, nodeGuest.active, nodeEarn.active].filter(Boolean).length;
    const coming = isFull(entries) ? '' : game.mgrTask.tellComing(tasks, entries < most);
    // A step that takes its leave says itself how it goes on.
    labelComing.string = tasks.some((id) => this.tellNextDay(id) === coming) ? '' : coming;
    nodeComing.active = labelComing.string !== '';
    // His own story has left the card for today: it says when it comes back, also below a bill.
    const tomorrow = isFull(entries) || bAim || tasks.some(game.mgrPlot.isLine) ? '' : game.mgrTask.tellTomorrowTonight();
    labelTomorrow.string = tomorrow === labelComing.string ? '' : tomorrow;
    nodeTomorrow.active = labelTomorrow.string !== '';
    if (tasks.length > 0 || nodeComing.active || owed || nodeGuest.active) this.fadeInTask();
    else this.fadeOutTask();
    for (const [i, row] of this.rows.entries()) {
      const task = rows[i]!;
      // What was there keeps its room, however short the next words are.
      row.getComponent(Layout)!.least = row.active && !bNew ? row.height : 0;
      row.active = rows.slice(i).some(Boolean);
      if (!task) {
        this.shown[i] = row.opacity = 0;
        continue;
      }
      const last = before[i]!;
      this.fillRow(i, task);
      if (last === task) continue;
      this.comeIn(row);
      // Neither a tap nor a window has brought it.
      if (!bNew && last !== this.seen && storyOf(last) !== storyOf(task)) this.changedAt[i]! += UNAWARE;
    }
    this.growLetters();
    this.keepOffStick();
    this.spread();
    this.noteMoves();
    // The first guide points at the main story, also below what is pinned.
    const line = this.shown.findIndex((id) => id > 0 && game.mgrPlot.isLine(id));
    if (line >= 0) game.mgrGuide.registerGuideNode('vGameScene.nodeTaskMain1', this.rows[line]!);
  }
  /** Whether today still lacks some of what he saves, and there is work for it. To his first work his story leads him, unless it has gone on without him. */
  private leadsToWork(): boolean {
    const { mgrTask, mgrGameTimer, mgrJob, mgrPlot } = game;
    const isLed = () => mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => mgrPlot.isLine(curTaskId) && mgrPlot.wayOf(curTaskId)[0]);
    return mgrTask.lacksToday() && !mgrGameTimer.isDayOver() && (mgrJob.hasWorked() || !isLed()) && wayTo('workForToday') !== undefined;
  }
  /** A longer row pushes down whatever lies below it: for a moment nobody's finger knows that. */
  private noteMoves(): void {
    for (const part of this.hud.nodeMainTaskBg.children) {
      const top = part.active ? part.y + part.height / 2 : Number.NEGATIVE_INFINITY;
      const before = this.places.get(part) ?? Number.NEGATIVE_INFINITY;
      if (top === before || Math.abs(top - before) < MOVES) continue;
      this.places.set(part, top);
      const row = this.rows.indexOf(part);
      if (row < 0) this.movedAt = platform.ticks();
      else if (Number.isFinite(before)) this.changedAt[row] = platform.ticks();
    }
  }
  /** The tasks stay, and so does what leads the card. Of the lines below them those leave that can be read elsewhere as well. */
  private keepOffStick(): void {
    const { nodeComing, nodeTomorrow, nodeEarn, nodeOwed, nodeTonight, labelOwed, labelComing } = this.hud;
    const isFull = () => this.height > ROOM;
    if (!isFull()) return;
    // In the afternoon before such an evening he knows what pays, and a bill of these days says what for.
    const bBill = nodeComing.active && labelComing.string === game.mgrTask.tellNearBill();
    const bLacks = nodeEarn.active && game.mgrTask.lacksSoon();
    if (bLacks) this.keepWork(bBill);
    const owed = this.part(nodeOwed, 'taskTip').active ? [] : [nodeOwed];
    const work = bLacks ? [] : [nodeEarn];
    const lines = nodeTonight.active || bBill ? [...work, nodeComing, ...owed] : [nodeComing, ...work, ...owed];
    const bTomorrow = nodeTomorrow.active;
    for (const line of [nodeTomorrow, ...lines]) if (isFull()) line.active = false;
    // It is short: where a longer line had to go there may be room for it.
    nodeTomorrow.active = bTomorrow;
    if (isFull()) nodeTomorrow.active = false;
    // What today lacks is enough.
    if (isFull()) labelOwed.string = labelOwed.string.replace(/^.*\n/s, '');
  }
  /** While a sum of these days lacks money, the way to the work that brings it stays: what can wait makes room, and both say less. */
  private keepWork(bBill: boolean): void {
    const { nodeComing, nodeTomorrow, nodeEarn, nodeTonight, labelEarn, labelComing, labelOwed } = this.hud;
    const isFull = () => this.height > ROOM;
    nodeTomorrow.active = false;
    if (isFull() && !bBill) nodeComing.active = false;
    for (const label of [labelComing, labelOwed]) if (isFull()) label.string = label.string.replace(/\d+块，(?=还差)/, '');
    if (isFull()) {
      labelEarn.string = labelEarn.string.replace(/，.*$/, '');
      this.part(nodeEarn, 'far').active = false;
    }
    if (isFull()) nodeTonight.active = false;
  }
  private get doing(): keyof typeof DONE {
    return GameController.ins?.role?.isWalking ? 'walks' : 'stands';
  }
  /** It is done, or its time is over, and nobody has told him yet. */
  private hasJustEnded(taskId: number): boolean {
    return taskId > 0 && !this.leaving.has(taskId) && this.isOver(taskId);
  }
  private isOver(taskId: number): boolean {
    const { mgrPlot } = game;
    const state = mgrPlot.getTaskState(taskId);
    // What comes again on another day is free for that as soon as he has his reward: he has missed nothing.
    return state === GetedReward || (state === locked && !mgrPlot.doneToday().includes(taskId) && mgrPlot.tellEnd(taskId) !== '');
  }
  /**
   * A task that is over says so in its row until he has looked away, or until another one wants the row; one that makes room while he looks on says so for
   * a moment. A new day begins a new card.
   */
  private sayGoodbye(rows: readonly number[], bUnseen: boolean): number[] {
    const day = game.mgrGameTimer.getCurDayIndex();
    const before = this.day === day ? this.shown : [];
    this.day = day;
    const leaving = new Map<number, number>();
    const told = rows.map((id, i) => {
      const last = before[i];
      if (!last || rows.includes(last) || storyOf(last) === storyOf(id)) return id;
      const since = this.leaving.get(last) ?? platform.ticks();
      const isOut = (time: number) => last === this.seen || platform.ticks() - since >= time;
      const bGoes = this.isOver(last)
        ? (bUnseen && this.leaving.has(last)) || (id > 0 && isOut(DONE[this.doing]))
        : bUnseen || !game.mgrPlot.isTaskExecuting(last) || isOut(GOODBYE);
      if (bGoes) return id;
      leaving.set(last, since);
      return last;
    });
    this.leaving = leaving;
    return told;
  }
  /** The last step that his own story had for today says as it leaves in the evening when it goes on: "明天：到白马村班车站". */
  private tellNextDay(taskId: number): string {
    return game.mgrPlot.isLine(taskId) && game.mgrPlot.getTaskState(taskId) === GetedReward ? game.mgrTask.tellTomorrowTonight() : '';
  }
  private fillRow(index: number, taskId: number): void {
    if (this.shown[index] !== taskId) this.changedAt[index] = platform.ticks();
    this.shown[index] = taskId;
    this.fillOneTaskItem(this.rows[index]!, taskId);
  }
  private comeIn(row: Node): void {
    row.opacity = 0;
    tween(row).to(COMES_IN, { opacity: 255 }).start();
  }
  private get bLinesRest(): boolean {
    return !isTooNew(this.movedAt);
  }
  fadeInTask(): void {
    this.fade('in');
  }
  fadeOutTask(): void {
    this.fade('out');
  }
  private fade(to: 'in' | 'out'): void {
    if (this.taskFadingState === to) return;
    this.taskFadingState = to;
    tween(this.hud.nodeMainTask)
      .to(0.4, { x: to === 'in' ? 0 : -AWAY }, to === 'in' ? ease.backOut : ease.quadIn)
      .start();
  }

  showMainTask(): void {
    this.slide(true);
  }
  hideMainTask(): void {
    this.slide(false);
  }
  private slide(bShow: boolean): void {
    if (this.bInTaskAnim) return;
    const { buttonShowMainTask, buttonHideMainTask, nodeMainTaskBg } = this.hud;
    buttonShowMainTask.node.active = false;
    buttonHideMainTask.node.active = false;
    this.bInTaskAnim = true;
    tween(nodeMainTaskBg)
      .to(0.3, { x: bShow ? this.wider / 2 : -HIDDEN }, bShow ? ease.backOut : ease.backIn)
      .call(() => {
        this.bInTaskAnim = false;
        (bShow ? buttonHideMainTask : buttonShowMainTask).node.active = true;
      })
      .start();
  }

  // ——— a row

  private part(row: Node, name: string): Node {
    let parts = this.parts.get(row);
    if (!parts) this.parts.set(row, (parts = new Map()));
    let part = parts.get(name);
    if (!part) parts.set(name, (part = row.find(name)!));
    return part;
  }
  private write(row: Node, name: string, words: string): void {
    this.part(row, name).getComponent(Label)!.string = words;
  }

  fillOneTaskItem(row: Node, taskId: number): void {
    const task = cfg.get_plot_main_task_db(taskId);
    if (!task) return;
    const badge = badgeOf(taskId);
    const bFirst = row === this.rows[0];
    for (const name of Object.keys(badges)) this.part(row, name).active = name === badge;
    this.nameRow(row, game.mgrPlot.preTitleOf(taskId), task.title);
    // Whoever has promised a neighbour something reads here what it is, unless that has a row of its own.
    const meant = game.mgrPlot.meantBy(taskId);
    const progress = game.mgrTask.tellStep(game.mgrPlot.isOnCard(meant) ? taskId : meant);
    this.count(row, taskId, progress);
    const state = game.mgrPlot.getTaskState(taskId);
    const bBegun = state === Executing && BEGUN.test(progress);
    const mark = this.markOf(taskId);
    const bTomorrow = bBegun && mark === 'goSleep' && !game.mgrPlot.isTooLate(taskId);
    const waits = state !== locked && !game.mgrPlot.isToClaim(taskId) && !bTomorrow && game.mgrPlot.whyTaskWaits(taskId);
    const why = waits && !this.isSaidAbove(row, waits) && waits;
    const meanwhile = why && game.mgrPlot.tellMeanwhile(taskId);
    let says = progress;
    // Where there is one line for both, the way that it leads counts.
    if (why) says = meanwhile ? `${bFirst ? `${why.replace(': 今天', '')}，` : ''}${meanwhile}` : why;
    else if (this.leaving.has(taskId)) says = this.tellGoodbye(taskId) || progress;
    if (this.leaving.has(taskId) && this.tellNextDay(taskId)) this.nameNext(row);
    if (bTomorrow && game.mgrPlot.whyTaskWaits(taskId)) says = `${progress}${MORE_TOMORROW}`;
    if (mark !== 'finish' && mark !== 'goOn') this.toClaim.delete(taskId);
    else if (!this.toClaim.has(taskId)) {
      this.toClaim.add(taskId);
      rewardAppears();
    }
    for (const name of marks) this.part(row, name).active = name === mark;
    const [place] = bFirst && (mark === 'goGet' || mark === 'goFinish') ? game.mgrPlot.wayOf(taskId) : [];
    this.part(row, 'desc').width = (bFirst ? STEP_WIDTH : SHORT_WIDTH) + this.longer - this.tellWay(row, place, taskId);
    // Once: what is written anew is laid out anew, and so is the card.
    const words = bFirst ? says : this.shorten(row, says) + (why ? '' : this.tellHitch(row, taskId, says));
    // Below the first row only the step tells what it is that waits, or is over; and a price has to be that of something.
    const bPrice = why && progress.endsWith(`，${why}`);
    const bUnnamed = bPrice || (why && bBegun) || (!bFirst && (why ? !meanwhile && !why.includes(NAMED) : state === locked && says !== progress));
    const step = cfg.get_small_wish_db(taskId)?.bEvening ? progress.replace(PLACE, '') : progress;
    const what = bPrice ? step.replace(`，${why}`, '') : step;
    this.write(row, 'desc', bUnnamed ? `${this.shorten(row, what)}\n${words}` : words);
  }
  /** Below the first row there is a line for each step: what it says last stands in the list. */
  private shorten(row: Node, says: string): string {
    const desc = this.part(row, 'desc');
    const asked = `${desc.width} ${says}`;
    let words = this.short.get(asked);
    if (words !== undefined) return words;
    words = says.replace(DONE_FOR, '做好了');
    const label = desc.getComponent(Label)!;
    for (label.string = words; label.lines.length > 1 && LAST_WORDS.test(words); label.string = words) words = words.replace(LAST_WORDS, '');
    this.short.set(asked, words);
    return words;
  }
  /** What stands between him and what he would pay there is no word to leave out: he reads it before he walks to the shop. */
  private tellHitch(row: Node, taskId: number, says: string): string {
    const words = this.shorten(row, says);
    const first = says === words ? undefined : game.mgrTask.beforeHouse(taskId);
    if (first) return `\n${first.says}`;
    const { shortDesc = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
    // A step of a story may be about days, and not about its price.
    const price = shortDesc.includes('%c/%m') ? 0 : game.mgrPlot.spentOn(taskId);
    // A small fee takes from no debt what is worth a line.
    const bTold = cfg.get_small_wish_db(taskId)?.price !== undefined || game.mgrTask.isDear(price) || !game.mgrBag.affords(price);
    if (price === 0 || !bTold || says === words || game.mgrPlot.getTaskState(taskId) !== Executing) return '';
    const hitch = game.mgrTask.tellHitch(price);
    return hitch && `\n${hitch}`;
  }
  private nameRow(row: Node, preTitle: string, title: string): void {
    this.write(row, 'preTitle', preTitle);
    this.write(row, 'title', title);
    // Shrinks a long name to the width of the card.
    this.part(row, 'title').width = NAMES + this.longer - this.part(row, 'preTitle').width;
  }
  /** Over what comes tomorrow stands its own name, and not that of what is done. */
  private nameNext(row: Node): void {
    const { next } = game.mgrTask.nextOnAnotherDay() ?? {};
    if (next) this.nameRow(row, next.preTitle ?? '', next.title);
  }
  private tellGoodbye(taskId: number): string {
    const state = game.mgrPlot.getTaskState(taskId);
    return state === Executing ? MAKES_ROOM : state === locked ? game.mgrPlot.tellEnd(taskId) : this.tellNextDay(taskId);
  }
  /** At bedtime all rows wait for the same: the first one says so, the others what they are about. */
  private isSaidAbove(row: Node, words: string): boolean {
    const says = (above: Node) => this.part(above, 'desc').getComponent(Label)!.string.replace(/^.*\n/, '');
    return this.rows.slice(0, this.rows.indexOf(row)).some((above) => above.active && says(above) !== '' && words.startsWith(says(above)));
  }
  /** Writes how long a long way is, "走45分钟", or that it is too long for today without the subway. Answers the width that this takes. */
  private tellWay(row: Node, place: string | undefined, taskId?: number): number {
    const minutes = place ? 5 * Math.round(12 * hoursTo(place)) : 0;
    const bSubway = minutes > 0 && rideTo(place!, ...(taskId ? game.mgrPlot.limitsOf(taskId) : [])) !== undefined;
    const bFar = minutes > FAR || bSubway;
    const far = this.part(row, 'far');
    // The step beside it makes room only now.
    if (far.active !== bFar) this.laidOut = '';
    far.active = bFar;
    if (bFar) this.write(row, 'far', bSubway ? '坐地铁' : `${ridesTo(place!) ? '骑' : '走'}${minutes}分钟`);
    if (!bFar) return 0;
    return this.wider > 0 ? FAR_WIDER : FAR_WIDTH;
  }

  /** None for a step that waits: its words say until when, unless there is something to do meanwhile. */
  private markOf(taskId: number): (typeof marks)[number] | undefined {
    const { mgrPlot } = game;
    const state = mgrPlot.getTaskState(taskId);
    const bOpen = state === Executing;
    if (this.leaving.has(taskId)) {
      if (bOpen) return isForLater(taskId) ? 'later' : undefined;
      return state === locked || this.tellNextDay(taskId) ? undefined : 'over';
    }
    const leads = mgrPlot.leadsOf(taskId);
    if (leads === 'bed') return 'goSleep';
    if (leads === 'claim') return mgrPlot.hasReward(taskId) ? 'finish' : 'goOn';
    if (leads !== 'work' && leads !== 'bank' && mgrPlot.whyTaskWaits(taskId)) return undefined;
    if (!bOpen) return 'goFinish';
    return leads === 'list' ? 'showDetail' : 'goGet';
  }
  /** Lets the progress jump when its number changes, and shows what the step has to say about it. */
  private count(row: Node, taskId: number, words: string): void {
    const desc = this.part(row, 'desc');
    const before = this.told.get(taskId);
    this.told.set(taskId, words);
    const [, done] = /(\d+)\/\d/.exec(words) ?? [];
    if (before === undefined || before === words || !done) return;
    const said = cfg.get_plot_main_task_db(taskId)?.onTheWay?.[Number(done) - 1];
    if (said) game.mgrTip.showMsgTip(said);
    this.jump(desc);
  }
  private jump(desc: Node): void {
    stopTweens(desc);
    tween(desc).to(0.15, { scale: JUMPS }, ease.quadOut).to(0.3, { scale: 1 }, ease.backOut).start();
  }
  /** A small reward is told where he has just tapped: "烤红薯+1". The last one of today makes room for when his own story goes on. Answers for how many seconds. */
  private showReward(row: Node, taskId: number): number {
    const { rewardItems = [] } = cfg.get_plot_main_task_db(taskId)!;
    const small = game.mgrPlot.needsNoWindow(taskId) ? rewardItems : [];
    const next = this.tellNextDay(taskId);
    // A line below may say it already.
    const tomorrow = [this.hud.labelComing, this.hud.labelTomorrow].some(({ node, string }) => node.activeInHierarchy && string === next) ? '' : next;
    const gain = small.map(([itemId, amount]) => game.mgrBag.tellGain(itemId, amount)).join('，');
    if (!gain && !tomorrow) return 0;
    this.write(row, 'desc', tomorrow || gain);
    if (tomorrow) this.nameNext(row);
    if (tomorrow && gain) game.mgrTip.showMsgTip(gain);
    // What comes tomorrow is not done yet.
    for (const name of marks) this.part(row, name).active = name === 'over' && !tomorrow;
    this.jump(this.part(row, 'desc'));
    return tomorrow ? SHOWS_TOMORROW : SHOWS_REWARD;
  }
  /** The lines are thinner than a finger: a touch is for what is nearest to it, and never for the street behind. */
  private touchCard(touch: Touch): void {
    const place = touch.getStartLocation();
    const parts = this.hud.nodeMainTaskBg.children.filter(({ active }) => active);
    const nearest = parts.sort((a, b) => awayFrom(a, place) - awayFrom(b, place))[0]!;
    const row = this.rows.indexOf(nearest);
    if (row >= 0) this.press(touch, row);
    else if (touch.isClick() && this.bLinesRest) this.touchLine(nearest);
  }
  private touchLine(line: Node): void {
    const { nodeGuest, nodeTonight, nodeComing, nodeOwed, nodeEarn } = this.hud;
    const { mgrLove, mgrPlot, mgrTip } = game;
    if (line === nodeGuest) mgrLove.hasMeal() && mgrLove.leadToMeal();
    else if (line === nodeEarn) game.mgrPlot.leadToWork('bestPaidWork');
    else if (line === nodeOwed && game.mgrTask.maySaveHouse()) game.mgrTask.leadToBank();
    else if (line === nodeOwed && this.leadsToWork()) game.mgrPlot.leadToWork('workForToday');
    else if (line === nodeTonight) mgrTip.showMsgTip(mgrPlot.tellEveningAhead(true));
    else if (line === nodeComing) this.touchComing();
    else this.openList({ bMoney: true });
  }
  /** Nothing lies over a call: whoever went from there to a task would never hear it. */
  private openList(context: object): void {
    if (!DialogBase.CUR_VIEWS.vMobileDialog) game.mgrDirector.openDialog('vTaskDialog', context);
  }
  /** Opens the list with the bill. What comes later today isn't in it yet, and told at once. */
  private touchComing(): void {
    if (this.hud.labelComing.string === game.mgrPlot.tellLaterToday()) game.mgrTip.showMsgTip(game.mgrPlot.tellLaterToday(true));
    else this.openList({ bMoney: true });
  }
  /** A tap counts only when its row still has the same task as at its beginning. One that comes too early shows him what is there now: it comes in once more. */
  private press(touch: Touch, index: number): void {
    if (touch.bBegin) this.pressed = isTooNew(this.changedAt[index]!) ? undefined : this.shown[index];
    else if (!touch.isClick()) return;
    else if (this.pressed !== undefined && this.pressed === this.shown[index]) this.touchRow(index);
    else this.comeIn(this.rows[index]!);
  }
  private touchRow(index: number): void {
    const taskId = this.shown[index];
    const task = taskId && cfg.get_plot_main_task_db(taskId);
    if (!task) return;
    if (this.leaving.has(taskId)) {
      if (this.isOver(taskId)) this.seen = taskId;
      return;
    }
    const state = game.mgrPlot.getTaskState(taskId);
    // It still shows what he has got.
    if (state === GetedReward || taskId === this.taken) return;
    const leads = game.mgrPlot.leadsOf(taskId);
    if (state !== Executing && state !== Finished) game.mgrTip.showMsgTip('error!!!');
    else if (leads === 'claim') this.takeReward(index, taskId);
    else if (leads === 'list') this.openList({ curTaskId: taskId });
    else game.mgrPlot.leadToTask(taskId);
    game.mgrGuide.trySendMsg('vGameScene.clickTaskExplore');
  }

  /**
   * Claims the reward. The row leaves, and comes back with the next task of its story, with another one, or as done: also behind what is handed out, so
   * that the card is the same when that closes.
   */
  private takeReward(index: number, taskId: number): void {
    const row = this.rows[index]!;
    game.mgrPlot.obtainTaskReward(taskId);
    // Reports the player's state to the new task, which may be fulfilled already.
    commitTask();
    // Nor is he asked, even for a moment, for what nobody can do any more.
    game.mgrPlot.settle();
    this.bShowingTaskTip = true;
    this.taken = taskId;
    // To where all rows stand: this one may still be on its way back from the last reward.
    tween(row)
      .delay(this.showReward(row, taskId))
      .to(0.5, { x: -HIDDEN }, ease.backIn)
      .call(() => {
        this.seen = taskId;
        this.taken = 0;
        this.fillCard();
        // A row without another task stays away, and its tween sleeps until there is one.
        this.bShowingTaskTip = row.active;
      })
      .to(0.5, { x: 0 }, ease.backOut)
      .call(() => {
        this.bShowingTaskTip = false;
      })
      .start();
  }
}

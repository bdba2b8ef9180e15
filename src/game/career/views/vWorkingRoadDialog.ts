/*
 * Shows the stages of the player's life five to a page, along a street that gains colour as the
 * player runs in. `refreshPage` works out how far the page is coloured and fills the cards;
 * `runIn` uses that edge to choose where the run ends. From then on `update` drives the rest on
 * each frame: speech, visitors, the mark at the crystal ball and the paint. The buttons turn pages
 * or open further dialogs.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { addPlayer } from '@/world/role/addPlayer';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { clamp } from '@/zvframework/tools/data';
import { nextOf, random, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { ENDS, houseAt, PaintedStreet } from '../road/PaintedStreet';
import { type RoadCard, roadCard } from '../road/roadCard';
import { WorkingRoadNpc } from '../road/WorkingRoadNpc';
import type prefab from './vWorkingRoadDialog.prefab';

/**
 * Must match the five spots and buttons of the prefab, which `tasks` and `details` list by name.
 */
const PAGE = 5;
/**
 * Running speed in design units per second: 600 units take 3 seconds.
 */
const RUN = 200;
/**
 * Seconds of silence between two bubbles, from `least` to `most`, and how long a bubble stays.
 */
const LINE = { least: 5, most: 10, stay: 2 } as const;
const PULSE = 0.8;
/** `ABOUT`: explains the page. `WAITS`: explains the mark at the crystal ball as long as it is shown. */
const [ABOUT, WAITS] = ['你到这儿以来的大事。走到哪儿，街就上色到哪儿。', '梦里问你话的那个人，还在“未来”里等着。点水晶球去见他。'] as const;
const NOT_FOUND = '没有找到对话!';
const FIGURE = 0.6;
/** Design units from the player's feet to the paint roller. */
const REACH = 52;
/** Design units from the middle of a house to where its sign and roof are in colour, too. */
const WHOLE = 98;

/** The player's life as a road: in colour as far as they have come, in pencil beyond. */
export class vWorkingRoadDialog extends dialog<typeof prefab>() {
  curPage = 0;
  lastPage = 0;
  /**
   * Ids of all stages; a page is a slice of this list, and the place of the current stage in it
   * decides the colouring.
   */
  private stageIds: number[] = [];
  private cards: RoadCard[] = [];
  private street!: PaintedStreet;
  /** x up to which the shown page is in colour. */
  private edge = 0;
  private role!: Spine;
  /**
   * Seconds until the next bubble; 0 means that a new interval has to be drawn.
   */
  private wordInterval = 0;
  private wordTime = 0;
  private wordTimer: Timer | null = null;
  private npcTime = 0;
  private npcIds: number[] = [];
  npcs: WorkingRoadNpc[] = [];

  override onResourceLoaded(): void {
    const { mgrWorkingRoad } = game;
    this.street = this.nodeStreet.addChild(new PaintedStreet());
    // Keeps the order of `tasks`, so that one index serves the card, its button and its place on
    // the page.
    this.cards = this.tasks.map((task) => {
      const card = roadCard();
      task.addChild(card.node);
      return card;
    });
    this.stageIds = mgrWorkingRoad.getAllWorkingRoadIds();
    this.npcIds = Object.values(cfg.get_working_road_npc_words_db_map()).map(({ id }) => id);
    // Index of the last page, counted from 0. Twelve stages fill three pages and give 2; no stages
    // at all still give 0, so that there is one page to show.
    this.lastPage = Math.max(1, Math.ceil(this.stageIds.length / PAGE)) - 1;
    this.buttonFuture.node.active = mgrWorkingRoad.isEnteredFutrueDream();
    this.labelTip.string = '!';
    this.showTip();
    if (this.nodeTip.active) tween(this.nodeTip).to(PULSE, { scale: 1.1 }).to(PULSE, { scale: 0.9 }).repeat().start();
    // Sets `edge`, which `runIn` needs for the end of the run.
    this.refreshPage();
    this.runIn();
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }
  private get tasks() {
    return [this.nodeTask1, this.nodeTask2, this.nodeTask3, this.nodeTask4, this.nodeTask5];
  }
  private get details() {
    return [this.buttonDetail1, this.buttonDetail2, this.buttonDetail3, this.buttonDetail4, this.buttonDetail5];
  }

  // ——— the road

  /** Lets the player run in with a paint roller; `update` colours the street behind them. */
  private runIn(): void {
    const { nodeRole, nodeStartPos, nodeEndPos } = this;
    this.role = addPlayer(nodeRole, FIGURE);
    // Mirrors the figure and everything hung on it. The roller's x of -58 therefore lands 58 units
    // to the right, and the roller is flipped once more to undo the mirroring of its picture.
    nodeRole.scaleX = -1;
    this.role.play('ty_run');
    const roller = nodeRole.addChild(picture('game/careerRoad/roller'), 1).setPosition(-58, 74);
    roller.scaleX = -1;
    // Stops the player so that the roller, not the feet, reaches the edge of the colour. The clamp
    // keeps the run between the first and last house even if the page is all pencil or all colour.
    nodeEndPos.x = clamp(this.edge, houseAt(0), houseAt(PAGE - 1) + WHOLE) - REACH;
    nodeRole.setPosition(nodeStartPos.x, nodeStartPos.y);
    tween(nodeRole)
      .to((nodeEndPos.x - nodeStartPos.x) / RUN, { x: nodeEndPos.x })
      .call(() => this.role.play('ty_idle'))
      .start();
  }
  private refreshPage(): void {
    const { curPage, lastPage } = this;
    const shown = this.stageIds.slice(PAGE * curPage, PAGE * (curPage + 1));
    // Place of the current stage relative to this page. On the second page index 7 gives 2, so the
    // colour ends just past the third house; index 3 gives -2 and leaves the page in pencil; index
    // 12 gives 7 and colours it all.
    const place = this.stageIds.indexOf(game.mgrWorkingRoad.getCurWorkingRoadId()) - PAGE * curPage;
    this.edge = place < 0 ? -ENDS : place >= PAGE ? ENDS : houseAt(place) + WHOLE;
    this.street.showHouses(shown);
    // Goes through all five cards, not just the stages shown, because the last page may be short.
    // With twelve stages its last three cards get `undefined`.
    for (const k of this.cards.keys()) this.fillCard(k, shown[k]);
    this.labelCurPage.string = String(curPage + 1);
    this.labelMaxPage.string = `/${lastPage + 1}`;
    this.buttonLeft.node.active = curPage > 0;
    this.buttonRight.node.active = curPage < lastPage;
  }
  private fillCard(k: number, stageId: number | undefined): void {
    const card = this.cards[k]!;
    card.waiting.active = stageId === undefined;
    card.beyond.string = game.mgrWorkingRoad.tellBeyond();
    this.details[k]!.node.active = stageId !== undefined;
    // A card without a stage has its waiting sign by now and needs no stage data.
    if (stageId === undefined) return;
    const { mgrPlot, mgrWorkingRoad } = game;
    const { icon, title, taskId } = cfg.get_working_road_task_db(stageId)!;
    const state = mgrWorkingRoad.getWorkingRoadState(stageId);
    const bDone = mgrWorkingRoad.isDone(stageId);
    if (icon) show(card.icon, icon);
    card.name.string = title || (cfg.get_plot_main_task_db(taskId)?.title ?? '');
    card.finished.active = bDone;
    card.curTask.active = !bDone && state === E_TASK_STATE.Executing;
    card.active.active = card.curTask.active;
    // Being done outweighs the state, so a finished stage is never drawn as still ahead. A stage
    // ahead is either washed out or not yet reached, depending on whether the plot has passed its
    // task.
    const bAhead = !bDone && state === E_TASK_STATE.locked;
    card.washedOut.active = bAhead && mgrPlot.isPast(taskId);
    card.notFinish.active = bAhead && !card.washedOut.active;
    card.icon.node.opacity = bAhead ? 90 : 255;
  }

  /**
   * Called on every frame, so the mark and the line of text follow the manager's answer without
   * being told of a change.
   */
  private showTip(): void {
    this.nodeTip.active = game.mgrWorkingRoad.isShowFutureTip();
    this.labelAbout.string = this.nodeTip.active ? WAITS : ABOUT;
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this.speak(dt);
    this.meet(dt);
    // Goes through a copy, because visitors may be added or removed while the loop runs.
    for (const npc of [...this.npcs]) npc.tryUpate(dt);
    this.showTip();
    // During the run the paint follows the roller: with the feet at x 0 it reaches 52, but never
    // beyond `edge`. After the run the whole edge counts, so a page turned later is coloured at
    // once.
    const arrived = this.nodeRole.x >= this.nodeEndPos.x;
    this.street.paint(arrived ? this.edge : Math.min(this.edge, this.nodeRole.x + REACH));
  }

  // ——— the player's speech bubbles

  private speak(dt: number): void {
    // Drawn once per bubble and kept until the time is up; drawing on every frame would shift the
    // goal constantly.
    if (this.wordInterval === 0) this.wordInterval = random(LINE.least, LINE.most);
    this.wordTime += dt;
    if (this.wordTime <= this.wordInterval) return;
    this.wordTime = 0;
    this.wordInterval = 0;
    this.showDialogue(randomOne(game.mgrWorkingRoad.baseConfig.roleWords) ?? '', LINE.stay);
  }
  /**
   * Replaces the present bubble with a new one. Passing 0 seconds keeps it until the next call;
   * empty text shows `NOT_FOUND`.
   */
  showDialogue(text: string, seconds: number): void {
    const { nodePaopao, nodeRole } = this;
    // Otherwise the timer of the previous bubble could hide the new one too early.
    this.wordTimer?.stop();
    stopTweens(nodePaopao);
    for (const old of [...nodePaopao.children]) old.destroy();
    nodePaopao.addChild(spoken(text || NOT_FOUND));
    // Taken once, so the bubble stays where it appeared even if the player runs on.
    nodePaopao.setPosition(nodeRole.x + 25, nodeRole.y + 102 + 60);
    Object.assign(nodePaopao, { active: true, scale: 0 });
    tween(nodePaopao).to(0.3, { scale: 1 }, ease.backOut).start();
    if (seconds === 0) return;
    this.wordTimer = Timer.callLater(
      seconds,
      () => {
        nodePaopao.active = false;
      },
      this,
    );
  }

  // ——— visitors

  private meet(dt: number): void {
    this.npcTime += dt;
    // Time adds up over frames, and it starts again from 0 when a visitor is due, whether or not
    // an id is found.
    if (this.npcTime <= game.mgrWorkingRoad.baseConfig.generateNpcInterval) return;
    this.npcTime = 0;
    const id = nextOf(this.npcIds);
    if (id) this.npcs.push(new WorkingRoadNpc(id, this, this.nodeRoot, this.nodeStartPos2.position, this.nodeEndPos2.position));
  }
  /**
   * Takes the visitor out of the list before destroying it, so that later frames no longer update
   * it. An unknown id changes nothing.
   */
  deleteNpc(npcId: number): void {
    const npc = this.npcs.find((one) => one.npcId === npcId);
    this.npcs = this.npcs.filter((one) => one !== npc);
    npc?.destroy();
  }

  // ——— buttons

  private turn(step: number): void {
    // At the first or last page the step has no effect.
    this.curPage = clamp(this.curPage + step, 0, this.lastPage);
    this.refreshPage();
  }
  onTouchButtonLeft(): void {
    this.turn(-1);
  }
  onTouchButtonRight(): void {
    this.turn(1);
  }
  private tell(touch: Touch, k: number): void {
    // `k` counts from 1 and pages from 0: the third button on the second page gives 5 + 3 - 1,
    // index 7.
    const workingRoadId = this.stageIds[PAGE * this.curPage + k - 1];
    if (touch.isClick() && workingRoadId) game.mgrDirector.openDialog('vWorkingRoadDetailDialog', { workingRoadId });
  }
  onTouchButtonDetail1(touch: Touch): void {
    this.tell(touch, 1);
  }
  onTouchButtonDetail2(touch: Touch): void {
    this.tell(touch, 2);
  }
  onTouchButtonDetail3(touch: Touch): void {
    this.tell(touch, 3);
  }
  onTouchButtonDetail4(touch: Touch): void {
    this.tell(touch, 4);
  }
  onTouchButtonDetail5(touch: Touch): void {
    this.tell(touch, 5);
  }
  onTouchButtonBranchTask(): void {
    game.mgrDirector.openDialog('vWorkingRoadBranchTaskDialog');
  }
  onTouchButtonFuture(): void {
    game.mgrWorkingRoad.clickFutureTip();
    game.mgrDirector.openDialog('vWorkingRoadFutureDialog');
  }
}

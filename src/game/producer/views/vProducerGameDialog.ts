/*
 * Drives the studio screen with a state machine whose states are numbered by project flow. A
 * choice or plan state opens a panel; confirming it stores the decision in `mgrProducer` and
 * requests the next state. An event stage moves between waiting, running and ended on callbacks
 * from its event panel, then continues with the flow that the manager reports. `update` ticks the
 * machine, except while a pausing dialog is open or there is no project. The project data stays in
 * the manager and is read again through `info`, so store a decision before refreshing the
 * readings.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import { BuildScreen } from '../BuildScreen';
import { ProducerEventType, ProducerGameFlow, STAGE, stageOf, stages } from '../flow';
import type { HirePlan } from '../mgrProducer';
import { Office } from '../Office';
import type { vProducerFlowCommon } from './vProducerFlowCommon';
import type { vProducerFlowEvent } from './vProducerFlowEvent';
import type { vProducerFlowHireInitial } from './vProducerFlowHireInitial';
import type { vProducerFlowOnlineLine } from './vProducerFlowOnlineLine';
import type prefab from './vProducerGameDialog.prefab';

/**
 * These ids share one number space with the `ProducerGameFlow` values and with the event flows
 * plus 1, 2 and 3. None of them may coincide, or one state would take the place of another.
 */
const [ST_INIT, ST_ABORT] = [1, 2] as const;
/** States of an event stage, added to its `flow`: waiting for an answer, running, ended. */
const [WAIT, RUN, END] = [1, 2, 3] as const;
/** Seconds for which a finished stage is still shown. */
const EVENT_FINISH_WAIT = 2;
/** The game is paused while one of these dialogs is open. */
const pauses = ['vPromptDialog', 'vProducerAbortDialog', 'vProducerFinishDialog', 'vProducerReviewDialog', 'vProducerSumDialog'];
/**
 * The hour is compared once, on loading: 17 gives the day picture and 18 the night picture. A
 * studio left open past 18 keeps its picture.
 */
const EVENING = 18;

/**
 * The type, theme and talent choices have no entry because they open without a banner.
 */
const banners: Partial<Record<ProducerGameFlow, string>> = {
  [ProducerGameFlow.hireInitial]: '招聘准备',
  [ProducerGameFlow.devPlan]: '研发准备',
  [ProducerGameFlow.testPlan]: '测试准备',
  [ProducerGameFlow.onlinePlan]: '上线准备',
  [ProducerGameFlow.hireEvent]: '招聘开始',
  [ProducerGameFlow.devEvent]: '研发开始',
  [ProducerGameFlow.testEvent]: '测试开始',
  [ProducerGameFlow.onlineEvent]: '上线开始',
};
const { hire, dev, test, online } = STAGE;

/** Leads through a project, from the first choice to the last evening. The rules are in `mgrProducer`. */
export class vProducerGameDialog extends dialog<typeof prefab>() {
  private readonly FSM = new SFSM();
  private readonly office = new Office();
  private readonly wall = new BuildScreen();
  private _flowCommon: vProducerFlowCommon | null = null;
  private _flowHireInitial: vProducerFlowHireInitial | null = null;
  /**
   * Event panels by stage. A panel is built when its stage first starts and is then kept.
   */
  private readonly _flowEvents = new Map<STAGE, vProducerFlowEvent>();
  private _flowOnlineLine: vProducerFlowOnlineLine | null = null;
  /**
   * Choice and plan panels by flow, so that `open` builds each one once and `leavePlan` can find
   * it.
   */
  private readonly panels = new Map<number, Node>();
  /**
   * Set together with `_abortChooseId` before `ST_ABORT` is requested. The enter function of a
   * state takes no arguments, so `abort` reads the two ids from these fields.
   */
  private _abortEventId = 0;
  private _abortChooseId = 0;
  /**
   * Seconds left in the END state, or infinity once `end` has acted.
   */
  private ending = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.buttonClose.node.active = false;
    this.nodeDebug.active = false;
    registerTouchHandler(this.nodeFlowChange, () => {});
    show(this.spriteLoft, `game/producer/loft${game.mgrGameTimer.getHour() < EVENING ? 'Day' : 'Night'}`);
    this.nodeOffice.addChild(this.office);
    this.nodeWall.addChild(this.wall);
    this.buildStates();
    // The states have to be registered before this. The machine is ticked by hand here because
    // `update` skips it when there is no project, and `resume` must still run then to close the
    // dialog.
    this.FSM.setNextState(ST_INIT);
    this.FSM.update(0);
  }
  /**
   * Read from the manager on each use, since its methods change the project. It can be empty,
   * which `resume` and `update` check first.
   */
  private get info() {
    return game.mgrProducer.getInfo();
  }

  /**
   * Registers the states for resuming, aborting, choices, plans and events. Registration enters
   * nothing; `resume` later picks the state that matches the project's flow.
   */
  private buildStates(): void {
    const { FSM } = this;
    // Hands `this` to the machine, so that methods such as `this.resume` can be passed without
    // binding.
    const state = (id: number, enter: () => void, execute: ((dt: number) => void) | null = null, exit: (() => void) | null = null) =>
      FSM.rgState(id, enter, execute, exit, this);
    // Pairs each opened panel with `leavePlan` on exit, so a new choice or plan state can't forget
    // to hide its panel.
    const plan = (flow: ProducerGameFlow, enter: () => void) => state(flow, enter, null, () => this.leavePlan(flow));
    state(ST_INIT, this.resume);
    state(ST_ABORT, this.abort);
    plan(ProducerGameFlow.type, () => this.choose(ProducerGameFlow.type, 'vProducerFlowType', this.nodeFlowType, this.onType));
    plan(ProducerGameFlow.theme, () => this.choose(ProducerGameFlow.theme, 'vProducerFlowTheme', this.nodeFlowTheme, this.onTheme));
    plan(ProducerGameFlow.talent, () => this.choose(ProducerGameFlow.talent, 'vProducerFlowTalent', this.nodeFlowTalent, this.onTalents));
    plan(ProducerGameFlow.hireInitial, this.inHireInitial);
    plan(ProducerGameFlow.devPlan, () => this.inPlan(ProducerGameFlow.devPlan, 'vProducerFlowDevPlan', this.nodeFlowDevPlan, this.onDevPlan));
    plan(ProducerGameFlow.testPlan, () => this.inPlan(ProducerGameFlow.testPlan, 'vProducerFlowTestPlan', this.nodeFlowTestPlan, this.onTestPlan));
    plan(ProducerGameFlow.onlinePlan, () =>
      this.inPlan(ProducerGameFlow.onlinePlan, 'vProducerFlowOnlinePlan', this.nodeFlowOnlinePlan, this.onOnlinePlan),
    );
    this.eventStates(hire, this.inHireEventStart);
    this.eventStates(dev, this.inDevEventStart);
    this.eventStates(test, this.inTestEventStart);
    this.eventStates(online, this.inOnlineEventStart);
  }
  /**
   * Registers four states for one stage: its flow to set up the panel, then flow + 1, + 2 and + 3
   * for waiting, running and ended. The setup state has no step of its own; the callbacks given to
   * the event panel in `inEventStart` lead out of it.
   */
  private eventStates(stage: STAGE, start: () => void): void {
    const { FSM, office } = this;
    const { flow } = stages[stage];
    FSM.rgState(flow, start, null, null, this);
    // The hold is released on exit, so it ends whichever state follows, an abort included.
    FSM.rgState(
      flow + WAIT,
      () => office.hold(true),
      null,
      () => office.hold(false),
    );
    FSM.rgState(flow + RUN, null, (dt) => this.run(stage, dt), null);
    FSM.rgState(
      flow + END,
      () => {
        // The manager closes the stage before the readings are refreshed and before `lastEvening`
        // compares the money, because both read the project's current figures.
        this.ending = EVENT_FINISH_WAIT;
        game.mgrProducer.doStageEnd(stage);
        this.refreshCommon();
        this.office.burn(false);
        if (stage === online) this.lastEvening();
        else office.feel('happy');
      },
      (dt) => this.end(stage, dt),
      null,
    );
  }

  // ——— time

  override update(dt: number): void {
    // A dialog that hasn't finished loading counts as paused too.
    const bPaused = !this.isResourceLoaded() || pauses.some((name) => DialogBase.CUR_VIEWS[name]);
    const { curState } = this.FSM;
    // Time passes only in a running event stage. With `RUN` at 2, state flow + 2 leads back to the
    // flow, for which `stageOf` finds a stage. The flag is set before the early return below, so
    // that a pause also clears it.
    this.bTimeLapse = !bPaused && stageOf(curState - RUN) !== undefined;
    if (bPaused || !this.info) return;
    this.FSM.update(dt);
    this.refreshDebug();
  }
  /**
   * Advances one frame of a running stage. The event panel moves first, so the wall then shows the
   * progress `part` of this frame. The online stage has no wall and updates its line instead.
   */
  private run(stage: STAGE, dt: number): void {
    const panel = this._flowEvents.get(stage);
    panel?.tryUpdate(dt);
    this.office.chat(dt);
    if (stage === online) this._flowOnlineLine?.tryUpdate(dt);
    else {
      this.wall.show(this.info!, stage, panel?.part ?? 0);
      this.wall.crawl(dt);
    }
  }
  /** Shows whether the game has ended with a profit or with a loss. */
  private lastEvening(): void {
    // Breaking even counts as a success: a profit of 500 on an input of 500 celebrates, while 499
    // makes the studio sad.
    const { profit, input } = this.info!;
    this._flowOnlineLine?.fillData();
    this.office.feel(profit >= input ? 'happy' : 'sad');
    if (profit >= input) this.office.celebrate();
    game.mgrSound.play(profit >= input ? SOUND.levelUp : SOUND.burnt);
  }
  /**
   * Counts down the time for which the finished stage stays visible, then leaves it once. The
   * online stage leads to the finish dialog; the others go on to the next flow or end the day.
   */
  private end(stage: STAGE, dt: number): void {
    this.ending -= dt;
    if (this.ending > 0) return;
    // Infinity minus any frame time is still infinity, so later ticks in this state can't open the
    // finish dialog again.
    this.ending = Number.POSITIVE_INFINITY;
    if (stage === online) {
      this.close('vProducerFinishDialog', {});
      return;
    }
    this.hideStage(stage);
    // The flow is read here, after `doStageEnd` ran on entering this state, so it names what
    // follows the finished stage.
    this.FSM.setNextState(this.info!.flow);
    if (game.mgrGameTimer.isDayOver()) this.goHome();
  }
  /** Closes the studio at nine. The project goes on the next day. */
  private goHome(): void {
    game.mgrTip.showMsgTip('九点了，江总关了灯：明天接着来!');
    this.closeDialog();
  }

  // ——— resuming and closing

  private resume(): void {
    // Picks up the project where it stands. Without a project the dialog closes at once, and a
    // project that is already over goes to the finish dialog instead of entering a state.
    const { info } = this;
    if (!info) {
      this.closeDialog(true);
      return;
    }
    // Relies on the numeric order of the flows. The type and theme panels show the budget
    // themselves, so the common readings start after them.
    if (info.flow > ProducerGameFlow.theme) this.showCommon();
    this.office.seat(info.persons);
    // In a choice or plan flow `stageOf` gives undefined, and the wall is shown without a stage.
    this.wall.show(info, stageOf(info.flow), 0);
    if (info.bOver) this.close('vProducerFinishDialog', {});
    else this.FSM.setNextState(info.flow);
  }
  private abort(): void {
    this.office.feel('sad');
    this.close('vProducerAbortDialog', { eventId: this._abortEventId, chooseId: this._abortChooseId });
  }
  /** Shows a last notice, then the result. Closing the result leaves the studio. */
  private close(notice: ViewName, context: object): void {
    const sum = () => game.mgrDirector.openDialog('vProducerSumDialog', { fOnDialogClose: () => this.closeDialog() });
    // The hook follows the spread, so a context can't replace the step that leads on to the
    // result.
    game.mgrDirector.openDialog(notice, { ...context, fOnDialogClose: sum });
  }

  // ——— choices and plans

  private open<V extends Node>(flow: number, view: string, parent: Node, context: object): V {
    // Shows the panel of a flow, building it on first use. A later call reuses the panel and
    // ignores the new `context`, so callbacks should read current values when they run and not
    // capture them when the panel opens.
    let panel = this.panels.get(flow);
    if (!panel) {
      panel = parent.addChild(game.mgrDirector.createView(view, context));
      this.panels.set(flow, panel);
      // Each panel also becomes a field with its own name, such as `_flowType`.
      Reflect.set(this, view.replace('vProducerF', '_f'), panel);
    }
    // Opening shows the parent spot and the close button and takes the boss out of the office;
    // `leavePlan` undoes all three. Change the two together.
    parent.active = true;
    this.office.bossIsHere = false;
    this.buttonClose.node.active = true;
    // All panels have their button at the same place. A second tap on it would confirm a panel that the player hasn't read.
    catchSecondTap(this);
    return panel as V;
  }
  /**
   * Hides the parent spot and not the panel, which stays in `panels` for the next opening. Does no
   * harm if the panel was never built.
   */
  private leavePlan(flow: number): void {
    const panel = this.panels.get(flow);
    if (panel?.parent) panel.parent.active = false;
    this.office.bossIsHere = true;
    this.buttonClose.node.active = false;
  }
  /**
   * Opens one of the first three choices, which have no banner and no price to preview. The
   * parameter type `never` lets handlers with different argument types be passed here.
   */
  private choose(flow: ProducerGameFlow, view: string, parent: Node, fOnClick: (chosen: never) => void): void {
    if (flow === ProducerGameFlow.talent) this.showCommon();
    this.open(flow, view, parent, { fOnClick: fOnClick.bind(this) });
  }
  private onType(typeId: number): void {
    game.mgrProducer.doChooseType(typeId);
    this.FSM.setNextState(ProducerGameFlow.theme);
  }
  private onTheme(themeId: number): void {
    // The theme is stored first, because the wall is then drawn from the project.
    game.mgrProducer.doChooseTheme(themeId);
    this.wall.show(this.info!, undefined, 0);
    this.FSM.setNextState(ProducerGameFlow.talent);
  }
  private onTalents(talents: readonly number[]): void {
    game.mgrProducer.doChooseTalents(talents);
    this.FSM.setNextState(ProducerGameFlow.hireInitial);
  }

  private inHireInitial(): void {
    // `open` also sets this field by name, but returns the panel with its type. A refresh that
    // comes before the assignment finds no panel and counts as a price of 0.
    this._flowHireInitial = this.open<vProducerFlowHireInitial>(ProducerGameFlow.hireInitial, 'vProducerFlowHireInitial', this.nodeFlowHireInitial, {
      fOnRefresh: () => this.refreshCommon(this._flowHireInitial?.getAllPrice()),
      fOnClickSure: (plan: HirePlan) => {
        // The manager can refuse the hiring plan. The panel then stays open and nothing moves on.
        if (!game.mgrProducer.doHireInitial(plan)) return;
        this.refreshCommon();
        this.showFlowChange(ProducerGameFlow.hireEvent, () => this.FSM.setNextState(ProducerGameFlow.hireEvent));
      },
    });
    this.showFlowChange(ProducerGameFlow.hireInitial);
  }
  /**
   * Opens a plan panel whose price changes show in the common readings before anything is stored.
   * Confirming goes through a wrapper that the development, test and online plans share.
   */
  private inPlan(flow: ProducerGameFlow, view: string, parent: Node, fOnClickSure: (...chosen: never[]) => void): void {
    const confirm = (...chosen: never[]) => {
      // The state changes only when the banner reaches its callback, so the panel can still be
      // tapped until then. This check keeps a second tap from storing the plan twice.
      if (this.nodeFlowChange.active) return;
      fOnClickSure.apply(this, chosen);
      this.refreshCommon();
      // Read after the plan is stored, so the manager decides which flow comes next. The value is
      // kept for the banner and for the delayed change of state.
      const start = this.info!.flow;
      this.showFlowChange(start, () => this.FSM.setNextState(start));
    };
    this.open(flow, view, parent, { fOnChange: (price: number) => this.refreshCommon(price), fOnClickSure: confirm });
    this.showFlowChange(flow);
  }
  private onDevPlan(putId: number, timeId: number): void {
    game.mgrProducer.doDevPlan(putId, timeId);
  }
  private onTestPlan(testIds: readonly number[]): void {
    game.mgrProducer.doTestPlan(testIds);
  }
  private onOnlinePlan(marketIds: readonly number[]): void {
    game.mgrProducer.doOnlinePlan(marketIds);
  }

  /**
   * Slides the banner in from the right, holds it and slides it out to the left. `then` runs after
   * 0.3 + 0.5 = 0.8 seconds, while the banner is still in the middle, so the panels change behind
   * it. The banner is hidden after about 1.1 seconds.
   */
  showFlowChange(flow: ProducerGameFlow, then?: () => void): void {
    const { nodeFlowChange, nodeChangeMid } = this;
    // Event flows belong to a stage and take the red plate; plan flows don't and take the other
    // one.
    const bEvent = stageOf(flow) !== undefined;
    nodeFlowChange.active = true;
    game.mgrSound.play(SOUND.shiftBell);
    this.nodeChangePlan.active = !bEvent;
    this.nodeChangeEvent.active = bEvent;
    (bEvent ? this.labelChangeEvent : this.labelChangePlan).string = banners[flow] ?? '';
    // Stops an earlier slide, so that two tweens don't move the same node.
    stopTweens(nodeChangeMid);
    nodeChangeMid.x = 1000;
    tween(nodeChangeMid)
      .to(0.3, { x: 0 }, ease.backOut)
      .delay(0.5)
      .call(() => then?.())
      .to(0.3, { x: -1000 }, ease.backIn)
      .call(() => this.hideFlowChange())
      .start();
  }
  private hideFlowChange(): void {
    this.nodeFlowChange.active = false;
  }

  // ——— events

  private inHireEventStart(): void {
    this.inEventStart(hire, this.nodeFlowHireEvent);
  }
  private inDevEventStart(): void {
    this.inEventStart(dev, this.nodeFlowDevEvent);
  }
  private inTestEventStart(): void {
    this.inEventStart(test, this.nodeFlowTestEvent);
  }
  /**
   * Sets up the last stage, where a line takes the place of the wall. The line joins the parent
   * before the event panel does and is kept if the stage starts again, so it is filled on every
   * start.
   */
  private inOnlineEventStart(): void {
    this.nodeWall.active = false;
    this._flowOnlineLine ??= this.nodeFlowOnlineEvent.addChild(
      game.mgrDirector.createView('vProducerFlowOnlineLine', {
        fOnRefresh: () => {
          // The readings are refreshed before the line follows. The optional call covers a refresh
          // that arrives while the line is still being created.
          this.refreshCommon();
          this._flowOnlineLine?.follow();
        },
      }) as vProducerFlowOnlineLine,
    );
    this._flowOnlineLine.fillData();
    this.inEventStart(online, this.nodeFlowOnlineEvent);
  }
  /**
   * Shows the event panel of a stage. The four stages use the same view and differ in `flowType`
   * and in the states that their callbacks request.
   */
  private inEventStart(stage: STAGE, parent: Node): void {
    parent.active = true;
    // Builds a callback that requests a state of this stage: `go(RUN)` requests the stage's flow +
    // 2.
    const go = (state: number) => () => this.FSM.setNextState(stages[stage].flow + state);
    if (!this._flowEvents.has(stage)) {
      const context = {
        flowType: stage,
        fOnAbort: (eventId: number) => {
          this._abortEventId = eventId;
          // The second entry of `requireEvent` is passed on as the choice behind the abort. A
          // missing row or entry gives 0.
          this._abortChooseId = cfg.get_producer_event_db(eventId)?.requireEvent[1] ?? 0;
          this.FSM.setNextState(ST_ABORT);
        },
        fOnEventRefresh: () => this.onEvent(stage),
        fOnEventWait: go(WAIT),
        fOnEventRun: go(RUN),
        fOnEventEnd: go(END),
      };
      const panel = parent.addChild(game.mgrDirector.createView('vProducerFlowEvent', context)) as vProducerFlowEvent;
      this._flowEvents.set(stage, panel);
      Reflect.set(this, `_flow${stages[stage].name}Event`, panel);
    }
    this.refreshCommon();
  }
  private hideStage(stage: STAGE): void {
    const panel = this._flowEvents.get(stage);
    if (panel?.parent) panel.parent.active = false;
  }
  /** Called after an event or an answer: updates money and people, and lets the studio react. */
  private onEvent(stage: STAGE): void {
    this.refreshCommon();
    // The latest entry holds the event id first and the answer second; the answer is undefined
    // until the player has chosen.
    const last = game.mgrProducer.getEvents(stage).at(-1);
    const row = last && cfg.get_producer_event_db(last[0]);
    if (!row) return;
    const choice = last[1] as 1 | undefined;
    // The fire burns while a burning event waits for its answer. The next call, with an answer or
    // with another event, puts it out unless that event burns as well.
    this.office.burn(!choice && row.bBurns === true);
    const effects = choice ? (row[`selectParam${choice}`] ?? []) : row.param;
    // Weighs the effects into one mood. Codes up to 3 and code 8 add `a`, code 4 takes away 5 ×
    // `b`, and the others add 3 × `b`. For example, [1, 2] and [4, 0, 1] give 2 − 5 = −3, a sad
    // result. A sum of 0 counts as happy.
    const sum = effects.reduce((all, [code, a, b = 0]) => all + (code <= 3 || code === 8 ? a : code === 4 ? -5 * b : 3 * b), 0);
    // An event that still needs an answer has no outcome to react to, so it gets just the arrival
    // sound.
    if (choice || row.type === ProducerEventType.simple) {
      this.office.feel(sum < 0 ? 'sad' : 'happy');
      game.mgrSound.play(sum < 0 ? SOUND.wrong : SOUND.right);
    } else game.mgrSound.play(SOUND.arrived);
    if (row.says && !choice) this.office.say(row.speaker ?? 0, row.says);
  }

  // ——— readings

  /** Shows the scores to testers. */
  override onMsgShowPointDebugInfo(shown?: { state: unknown }): void {
    this.nodeDebug.active = Boolean(shown?.state);
  }

  /**
   * Called both on resuming and on reaching the talent choice, so it creates the readings only if
   * they don't exist yet.
   */
  private showCommon(): void {
    this._flowCommon ??= this.nodeFlowCommon.addChild(game.mgrDirector.createView('vProducerFlowCommon')) as vProducerFlowCommon;
    this.refreshCommon();
  }
  /**
   * `extra` is the price of a plan that isn't confirmed yet; calling without it returns to the
   * stored figures. Before `showCommon` has run, there are no readings to update and only the
   * office is seated.
   */
  private refreshCommon(extra = 0): void {
    this._flowCommon?.refresh(extra);
    if (this.info) this.office.seat(this.info.persons);
  }
  private refreshDebug(): void {
    const { info } = this;
    // Called on every tick of the machine, so it formats nothing while the panel is hidden.
    if (!this.nodeDebug.active || !info) return;
    this.labelDebugScore1.string = `质量分 ${info.score1.toFixed(1)}`;
    this.labelDebugScore2.string = `效率分 ${info.score2.toFixed(1)}`;
    this.labelDebugScore3.string = `隐藏分 ${info.score3.toFixed(1)}`;
    this.labelDebugTotalScore1.string = `总分1 ${info.totalScore1.toFixed(1)}`;
    this.labelDebugTotalScore2.string = `总分2 ${info.totalScore2.toFixed(1)}`;
    this.labelDebugTotalScore3.string = `总分3 ${info.totalScore3.toFixed(1)}`;
    this.labelDebugTotalScoreCur.string = `当前总分 ${game.mgrProducer.getCurTotalScore().toFixed(1)}`;
  }
}

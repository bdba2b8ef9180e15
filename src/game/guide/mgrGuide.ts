import { cfg } from '@/cfg';
import { GUIDE, type GuideId } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { mapOf } from '@/zvframework/tools/shape';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { GuideRow, Trigger } from './rows';

const matches = (triggers: readonly Trigger[], point: string): boolean => triggers.some(([name]) => name === point);

/**
 * Guides a new player through first steps: one part of the screen at a time, with a text. Screens register their parts (`registerGuideNode`) and
 * report events (`trySendMsg`); `guide_db` says what follows.
 */
export class mgrGuide extends GameManager {
  static override readonly RECORD_KEY = 'guide';

  /** The steps of each guide. */
  static guideConfigs = new Map<GuideId, GuideRow[]>();
  static completedGuideIds: Record<number, boolean> = {};
  private static registeredNodes = new Map<string, Node>();
  /** The current step, or 0; while `bStart` is false it waits for its trigger. */
  static activeGuideId: GuideId | 0 = 0;
  static activeGuideStep = 0;
  private static bStart = false;
  /** A guide that begins as soon as one of its parts is on the screen; 0 for none. */
  static reactiveGuideId: GuideId | 0 = 0;
  static reactiveGuideStep = 0;
  private static guideView: ViewBase | null = null;

  static override onLoad(): void {
    mgrGuide.cancelGuide();
    mgrGuide.awaitParts(0, 0);
    mgrGuide.registeredNodes = new Map();
    mgrGuide.guideConfigs = new Map();
    cfg.forDb_guide_db((_id, row) => {
      const steps = mgrGuide.guideConfigs.get(row.guideId) ?? [];
      steps[row.step] = row;
      mgrGuide.guideConfigs.set(row.guideId, steps);
    });
    mgrGuide.completedGuideIds = mgrGuide.read({ completedGuideIds: mapOf(true) }).completedGuideIds;
    slot.on(mgrGuide, {
      MSG_GUIDE_POINT: ({ id }) => mgrGuide.onMsgGuidePoint(id),
      MSG_GUIDE_BEGIN: ({ id, step = 0 }) => mgrGuide.isGuideCompleted(id) || mgrGuide.startGuide(id, step),
      MSG_GUIDE_END: ({ id }) => mgrGuide.endGuide(id),
    });
  }

  /**
   * Ends the opening for players who have slept a night here or play the challenge, because they know how to walk. An opening that was cut off, or
   * never shown, would keep the town quiet for ever.
   */
  static override onStart(): void {
    const { mgrGameTimer } = game;
    const bKnows = mgrGameTimer.getCurDayIndex() > 1 || mgrGameTimer.isInChallenge();
    if (bKnows && !mgrGuide.isGuideCompleted(GUIDE.opening)) mgrGuide.forceFinishGuide(GUIDE.opening);
  }

  // ——— questions from other features

  /** Whether a guide was shown. A guide without steps counts as shown. */
  static isGuideCompleted(id: GuideId): boolean {
    return mgrGuide.completedGuideIds[id] ?? !mgrGuide.guideConfigs.has(id);
  }
  static isGuiding(): boolean {
    return mgrGuide.bStart;
  }
  static isStepGuiding(id: GuideId, step: number): boolean {
    return mgrGuide.bStart && mgrGuide.isActive(id, step);
  }
  static isStepWaiting(id: GuideId, step: number): boolean {
    return !mgrGuide.bStart && mgrGuide.isActive(id, step);
  }
  private static isActive(id: GuideId, step: number): boolean {
    return mgrGuide.activeGuideId === id && mgrGuide.activeGuideStep === step;
  }
  /** Ids of all guides, in the order of the table. */
  static get guideIds(): GuideId[] {
    return [...mgrGuide.guideConfigs.keys()];
  }
  static get availableGuideIds(): GuideId[] {
    return mgrGuide.guideIds.filter((id) => !mgrGuide.isGuideCompleted(id));
  }
  static getGuideNodes(names: readonly string[]): Node[] {
    return names.flatMap((name) => mgrGuide.registeredNodes.get(name) ?? []);
  }
  static getStep(id: GuideId | 0, step: number): GuideRow | undefined {
    return id ? mgrGuide.guideConfigs.get(id)?.[step] : undefined;
  }

  // ——— parts of the screen

  static registerGuideNode(name: string, node: Node): void {
    const known = mgrGuide.registeredNodes.get(name);
    if (known === node) return;
    if (!node.isValid) {
      console.warn(`mgrGuide.registerGuideNode node is invalid! name = ${name}.`);
      return;
    }
    mgrGuide.registeredNodes.set(name, node);
    node.on('destroyed', () => mgrGuide.registeredNodes.get(name) === node && mgrGuide.unregisterGuideNode(name));
    mgrGuide.trySendMsg(`${name}.register`);
    const { reactiveGuideId: id, reactiveGuideStep: step } = mgrGuide;
    if (!id || mgrGuide.bStart) return;
    const names = mgrGuide.getStep(id, step)?.nodeNames ?? [];
    if (names.length === 0 || mgrGuide.getGuideNodes(names).length > 0) mgrGuide.startGuide(id, step);
  }
  static unregisterGuideNode(name: string): void {
    mgrGuide.registeredNodes.delete(name);
    mgrGuide.onGuideNodeUnregister(name);
  }
  /** Ends the guide if the part of the screen at which it points is gone. */
  static onGuideNodeUnregister(name: string): void {
    const { activeGuideId: id, activeGuideStep: step } = mgrGuide;
    if (!mgrGuide.getStep(id, step)?.nodeNames.includes(name)) return;
    console.warn("mgrGuide.onGuideNodeUnregister active guild's node unregister! cancel it!", id, step, name);
    mgrGuide.cancelGuide();
  }

  // ——— steps

  static startGuide(id: GuideId, step: number): void {
    if (game.mgrGameTimer.isInChallenge()) return;
    mgrGuide.removeView();
    mgrGuide.reactiveGuideId = 0;
    const row = mgrGuide.getStep(id, step);
    // A guide without a step would stop the clock for ever.
    if (!row) {
      mgrGuide.forceFinishGuide(id);
      mgrGuide.cancelGuide();
      return;
    }
    console.log('开始引导', id, step);
    mgrGuide.activeGuideId = id;
    mgrGuide.activeGuideStep = step;
    mgrGuide.bStart = true;
    mgrGuide.guideView = game.mgrDirector.createView('vGuideView', { guideId: id, step });
    game.mgrDirector.getUIRoot().addChild(mgrGuide.guideView, Const.GLOBAL_ORDER_DIALOG);
    if (row.startMsg) MsgHandler.sendMsg(...row.startMsg);
    if (row.reportStage1) game.mgrSdk.statisOnStageEnd(row.reportStage1, 1);
    if (row.reportStage2) game.mgrSdk.statisOnStageStart(row.reportStage2);
  }

  static completeGuide(id: GuideId, step: number): void {
    const steps = mgrGuide.guideConfigs.get(id);
    mgrGuide.cancelGuide();
    if (!steps) return;
    const row = steps[step];
    if (row?.endReportEventId) game.mgrSdk.statisCommonEvent(row.endReportEventId, row.endReportEventDesc ?? '');
    if (row?.reportStage3) game.mgrSdk.statisOnStageEnd(row.reportStage3, 1);
    if (row?.reportStage4) game.mgrSdk.statisOnStageStart(row.reportStage4);
    if (step >= steps.length - 1) {
      if (!steps[0]?.bRepeat) mgrGuide.forceFinishGuide(id);
      MsgHandler.sendMsg('MSG_END_GUIDE', id);
      return;
    }
    const next = steps[step + 1]!;
    if (next.startTrigger.length > 0) {
      mgrGuide.activeGuideId = id;
      mgrGuide.activeGuideStep = step + 1;
    } else if (mgrGuide.getGuideNodes(next.nodeNames).length === next.nodeNames.length) mgrGuide.startGuide(id, step + 1);
    else mgrGuide.awaitParts(id, step + 1);
  }

  static cancelGuide(): void {
    mgrGuide.removeView();
    mgrGuide.activeGuideId = 0;
    mgrGuide.activeGuideStep = 0;
    mgrGuide.bStart = false;
  }
  private static awaitParts(id: GuideId | 0, step: number): void {
    mgrGuide.reactiveGuideId = id;
    mgrGuide.reactiveGuideStep = step;
  }
  /** Ends a guide whose lesson the player already knows. */
  private static endGuide(id: GuideId): void {
    if (mgrGuide.reactiveGuideId === id) mgrGuide.awaitParts(0, 0);
    if (mgrGuide.activeGuideId === id) mgrGuide.breakOff();
    mgrGuide.forceFinishGuide(id);
  }
  static forceFinishGuide(id: GuideId): void {
    mgrGuide.completedGuideIds[id] = true;
    mgrGuide.save({ completedGuideIds: mgrGuide.completedGuideIds });
  }
  /** Ends all guides, for players who know the game. */
  static _debugCancelDebug(): void {
    for (const id of mgrGuide.guideIds) mgrGuide.completedGuideIds[id] = true;
    mgrGuide.save({ completedGuideIds: mgrGuide.completedGuideIds });
    mgrGuide.reactiveGuideId = 0;
    mgrGuide.breakOff();
  }
  /** Ends the step on the screen, and the dialogs that explain something. */
  private static breakOff(): void {
    mgrGuide.cancelGuide();
    MsgHandler.sendMsg('MSG_CANCEL_GUIDE');
  }
  private static removeView(): void {
    mgrGuide.guideView?.destroy();
    mgrGuide.guideView = null;
  }

  // ——— events on the screen

  static trySendMsg(id: string): void {
    MsgHandler.sendMsg('MSG_GUIDE_POINT', { id });
  }

  private static onMsgGuidePoint(point: string): void {
    if (mgrGuide.activeGuideId) mgrGuide._tryStopGuide(point);
    else mgrGuide._tryStartGuide(point);
  }
  private static _tryStopGuide(point: string): void {
    if (mgrGuide.bStart) {
      const { activeGuideId: id, activeGuideStep: step } = mgrGuide;
      const { cancelTrigger = [], completeTrigger = [] } = mgrGuide.getStep(id, step) ?? {};
      if (matches(cancelTrigger, point)) mgrGuide.cancelGuide();
      else if (id && matches(completeTrigger, point)) mgrGuide.completeGuide(id, step);
      else return;
    }
    // One event can end a step and begin the next.
    const { activeGuideId: id, activeGuideStep: step } = mgrGuide;
    if (id && !mgrGuide.bStart && mgrGuide._checkGuideCanStart(id, step, point)) mgrGuide.startGuide(id, step);
  }

  private static _checkGuideCanStart(id: GuideId, step: number, point: string): boolean {
    const row = mgrGuide.getStep(id, step);
    return row !== undefined && matches(row.startTrigger, point) && mgrGuide.getGuideNodes(row.nodeNames).length === row.nodeNames.length;
  }

  private static _tryStartGuide(point: string): void {
    for (const id of mgrGuide.availableGuideIds) {
      for (const { step, bStartStep, startTrigger } of mgrGuide.guideConfigs.get(id)!) {
        if (!bStartStep || !matches(startTrigger, point)) continue;
        if (mgrGuide._checkGuideCanStart(id, step, point)) {
          mgrGuide.startGuide(id, step);
          return;
        }
        mgrGuide.awaitParts(id, step);
      }
    }
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGuide: typeof mgrGuide;
  }
}

import { cfg, madeOf } from '@/cfg';
import type { Node } from '@/engine/node';
import { trips } from '@/world/trips';
import { Const } from '@/zvframework/Const';
import { feastTime } from '@/zvframework/feasts';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { mapOf } from '@/zvframework/tools/shape';
import { getTimeByParam } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ZevedurovadidoTimeRow } from './rows';

/** State of a trial: not passed yet; passed, with rewards to fetch; rewards fetched. */
export const ZevEduRovAdidoState = { none: 0, did: 1, taked: 2 } as const;
export type TrialState = (typeof ZevEduRovAdidoState)[keyof typeof ZevEduRovAdidoState];
const ZevEduRovAdidoWorkIds = { stone: 1, outDoorLive: 2, jinrenLane: 3 } as const;

const NINE = 21;
/** Milliseconds for which the lane or a broadcast has to be tried. */
const MIN_TRIAL_MS = 30_000;
const { none, did, taked } = ZevEduRovAdidoState;
const noTrial = { timeId: 0, timeData: undefined as ZevedurovadidoTimeRow | undefined, startTime: 0 };

/** Opening and end of each trial, in milliseconds of real time. */
const spans = madeOf('zevedurovadido_time_db', (rows) =>
  rows.map(({ id, startTime, endTime }) => ({ id, from: getTimeByParam(...startTime), to: getTimeByParam(...endTime) })),
);

const fresh = () => ({ allTimeStates: mapOf(0) });

/**
 * Trials of things that the player doesn't have yet. Nothing that happens in a trial is saved, because the player's own life is put aside for it. A
 * new trial is a row of `zevedurovadido_time_db`, its beginning a line of `game/trial/entries`. What reaches beyond a life, such as post, codes or
 * videos, waits while `mgrGameTimer.isPauseTime()`.
 * @piece stories
 */
export class mgrZevEduRovAdido extends GameManager {
  static override readonly RECORD_KEY = 'mgrZevEduRovAdido';
  private static record = fresh();
  static modeOnTrialInfo = { ...noTrial };
  private static lastModeOnTrialSucTimeId = 0;
  private static nodeTrial: Node | null = null;

  /** Also called when a trial is left and the player's own life goes on. */
  static override onLoad(): void {
    mgrZevEduRovAdido.record = mgrZevEduRovAdido.read(fresh());
    mgrZevEduRovAdido.modeOnTrialInfo = { ...noTrial };
    mgrZevEduRovAdido.lastModeOnTrialSucTimeId = 0;
    mgrZevEduRovAdido.takeDown();
    slot.on(mgrZevEduRovAdido, {
      MSG_WARP_SCENE_COMPLETED: ({ viewName }) => {
        if (viewName === 'vHubScene') mgrZevEduRovAdido.backToLife();
      },
    });
  }
  private static takeDown(): void {
    mgrZevEduRovAdido.nodeTrial?.destroy();
    mgrZevEduRovAdido.nodeTrial = null;
  }

  // ——— trials on offer

  static getOpenTimeIds(): number[] {
    const now = feastTime();
    return spans()
      .filter(({ from, to }) => from <= now && now <= to)
      .map(({ id }) => id);
  }
  /** Returns how many open trials have rewards to fetch. */
  static getRedPointCount(): number {
    return mgrZevEduRovAdido.getOpenTimeIds().filter((id) => mgrZevEduRovAdido.getTimeState(id) === did).length;
  }
  static getTriedCount(): number {
    return Object.values(mgrZevEduRovAdido.record.allTimeStates).filter((state) => state !== none).length;
  }
  static getTimeState(timeId: number): TrialState {
    return (mgrZevEduRovAdido.record.allTimeStates[timeId] ?? none) as TrialState;
  }
  private static setTimeState(timeId: number, state: TrialState): void {
    mgrZevEduRovAdido.record.allTimeStates[timeId] = state;
    mgrZevEduRovAdido.save(mgrZevEduRovAdido.record);
  }
  static tryDidTime(timeId: number): void {
    if (mgrZevEduRovAdido.getTimeState(timeId) === none) mgrZevEduRovAdido.setTimeState(timeId, did);
  }
  /** Gives the rewards of a trial. Not during another trial, because everything that is given there is gone afterwards. */
  static tryTakeTimeRewards(timeId: number): boolean {
    if (mgrZevEduRovAdido.getTimeState(timeId) !== did || mgrZevEduRovAdido.isOnTrial()) return false;
    game.mgrBag.giveAndShow(mgrZevEduRovAdido.take(timeId));
    return true;
  }
  private static take(timeId: number): [itemId: number, amount: number][] {
    mgrZevEduRovAdido.setTimeState(timeId, taked);
    return (cfg.get_zevedurovadido_time_db(timeId)?.rewards ?? []).map(([, itemId, amount]) => [itemId, amount]);
  }
  /** Brings the rewards of trials that are over, because nobody could fetch them any more. */
  static fetchLeftovers(): void {
    if (mgrZevEduRovAdido.isOnTrial()) return;
    const now = feastTime();
    const over = spans().filter(({ id, to }) => to < now && mgrZevEduRovAdido.getTimeState(id) === did);
    game.mgrBag.bringLate(
      over.flatMap(({ id }) => mgrZevEduRovAdido.take(id)),
      '小试那扇门关了，谢礼送来了',
    );
  }

  // ——— a trial

  /** Whether the player may begin a trial. If not, they are told why. */
  static mayEnter(): boolean {
    const { mgrPlayerState, mgrGameTimer, mgrOutdoorLive, mgrTip } = game;
    const { bCanJob, jobTip } = mgrPlayerState.getStateAnimationData();
    const why =
      (mgrZevEduRovAdido.isOnTrial() && '正在体验中') ||
      // A delivery or a broadcast would be lost.
      trips.busyTip ||
      (mgrOutdoorLive.isInOutdoorLive() && '先下播，再来体验!') ||
      (!bCanJob && jobTip) ||
      (mgrGameTimer.getHour() > NINE && '太晚了,已经9点了,明天再来吧!');
    if (why) mgrTip.showMsgTip(why);
    return !why;
  }
  /** Begins a trial. `then` is called once the player is in the town again, with the items that are lent for it. */
  static begin(timeId: number, then: () => void): void {
    // The town is taken down first, because what it still saves belongs to the player's own life.
    game.mgrGame.enterGameScene(() => mgrZevEduRovAdido.isOnTrial() && then());
    mgrZevEduRovAdido.enterModeOnTrial(timeId);
    for (const [itemId, amount] of cfg.get_zevedurovadido_time_db(timeId)?.extraItems ?? []) game.mgrBag.addItemAmount(itemId, amount, '', true);
  }
  static enterModeOnTrial(timeId: number): void {
    const timeData = cfg.get_zevedurovadido_time_db(timeId);
    if (mgrZevEduRovAdido.isOnTrial() || !timeData) return;
    mgrZevEduRovAdido.modeOnTrialInfo = { timeId, timeData, startTime: game.mgrGameTimer.getRealWorldTime() };
    game.mgrGameTimer.enterModeOnTrial();
  }
  static leaveModeOnTrial(): void {
    if (!mgrZevEduRovAdido.isOnTrial()) return;
    const { timeId } = mgrZevEduRovAdido.modeOnTrialInfo;
    // The town is taken down first, because what it still does, such as ending a broadcast, belongs to the trial.
    game.mgrGame.enterGameScene(() => mgrZevEduRovAdido.getTimeState(timeId) === did && game.mgrTip.showMsgTip('谢礼在小试那儿，进去领'));
    mgrZevEduRovAdido.backToLife();
  }
  private static backToLife(): void {
    if (!mgrZevEduRovAdido.isOnTrial()) return;
    const passed = mgrZevEduRovAdido.lastModeOnTrialSucTimeId;
    game.mgrGameTimer.leaveModeOnTrial();
    mgrZevEduRovAdido.lastModeOnTrialSucTimeId = passed;
    mgrZevEduRovAdido.tryMarkTrialTime();
  }
  static finishOnTrialTag(): void {
    mgrZevEduRovAdido.lastModeOnTrialSucTimeId = mgrZevEduRovAdido.modeOnTrialInfo.timeId;
  }
  static tryMarkTrialTime(): void {
    const timeId = mgrZevEduRovAdido.lastModeOnTrialSucTimeId;
    mgrZevEduRovAdido.lastModeOnTrialSucTimeId = 0;
    if (timeId) mgrZevEduRovAdido.tryDidTime(timeId);
  }

  static isOnTrial(): boolean {
    return mgrZevEduRovAdido.modeOnTrialInfo.timeId !== 0;
  }
  static getCurTrialWorkId(): number {
    return mgrZevEduRovAdido.modeOnTrialInfo.timeData?.workId ?? 0;
  }
  static isOnTrialStone(): boolean {
    return mgrZevEduRovAdido.getCurTrialWorkId() === ZevEduRovAdidoWorkIds.stone;
  }
  static isOnTrialOutDoorLive(): boolean {
    return mgrZevEduRovAdido.getCurTrialWorkId() === ZevEduRovAdidoWorkIds.outDoorLive;
  }
  static isOnTrialJinrenLane(): boolean {
    return mgrZevEduRovAdido.getCurTrialWorkId() === ZevEduRovAdidoWorkIds.jinrenLane;
  }

  /** Called while the player is in the town, also under open dialogs. */
  static tryUpdate(_seconds: number): void {
    if (!mgrZevEduRovAdido.isOnTrial()) return;
    const { mgrDirector } = game;
    if (!mgrZevEduRovAdido.nodeTrial?.isValid)
      mgrZevEduRovAdido.nodeTrial = mgrDirector.getUIRoot().addChild(mgrDirector.createView('vZevEduRovAdidoGame'), Const.GLOBAL_ORDER_DIALOG + 100);
    if (mgrZevEduRovAdido.hasTasted()) mgrZevEduRovAdido.finishOnTrialTag();
  }
  /** Whether the game of the trial was played. For stones, the dialog with the result reports it. */
  private static hasTasted(): boolean {
    if (mgrZevEduRovAdido.isOnTrialOutDoorLive()) return 1000 * game.mgrOutdoorLive.livedTime > MIN_TRIAL_MS;
    const passed = game.mgrGameTimer.getRealWorldTime() - mgrZevEduRovAdido.modeOnTrialInfo.startTime;
    return mgrZevEduRovAdido.isOnTrialJinrenLane() && 'vJinrenLaneDialog' in DialogBase.CUR_VIEWS && passed > MIN_TRIAL_MS;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrZevEduRovAdido: typeof mgrZevEduRovAdido;
  }
}

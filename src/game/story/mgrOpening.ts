import { ASSET } from '@/engine/assets';
import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { PURSE } from '@/world/clock/challenge';
import { arriveByVan, vanOfRide } from '@/world/control/arriveByVan';
import { GameController } from '@/world/control/GameController';
import { isSistersLife } from '@/world/role/whoseLife';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { pDistance } from '@/zvframework/tools/geometry';
import { time } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { fetchDialog } from '@/zvframework/view/registry';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { ridePictures } from './ridePictures';
import { tellHome, tellSoFar } from './soFar';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Message that begins the guide of the first minute. */
const TALK_END = 'roleTalkEnd';

const RIDE = 'vBackgroundStroyDialog';
/** Pictures of the village and the people who quarrel there. */
const PICTURES = ['scene/village', 'people/Aunt/head', 'people/role2/head', 'people/NPCBrother/head'];

/** The beginning of each life: the money, the hour of arrival, the lines in the van, the first call and the first task. */
const arrivals = {
  1: {
    gold: 50,
    time: 25_200,
    says: '大城市, 就是不一样呀!',
    rides: ['下一站钟楼。包、信封、人，一样别落。', '鸡也在这站下。它比你熟。', '红灯。等红灯不收钱，慢慢等。'],
    /** Seat of the driver, who speaks, in a van that drives to the right. */
    seat: 62,
    chatId: 120_001,
    taskId: 1051,
    pause: 0.5,
  },
  2: {
    gold: 90,
    time: 72_000,
    says: '这就是永兴吗？我们的新生活就从这里开始了！',
    rides: ['姐，数到六十盏了。剩下的，下车再数。', '……又亮了一盏。这盏算谁的？', '姐，我没睡。我在给灯记账。'],
    /** Seat of 小满, who speaks, in the last row. */
    seat: -70,
    chatId: 100,
    taskId: 30_000_000,
    pause: 1.3,
  },
} as const;

/** Real seconds after which the player may have forgotten whose life this is. */
const AWAY = 2 * HOUR;
/** A returning player walks this far, or stands there for this many milliseconds, before anybody speaks to them. */
const [SOME_STEPS, LOOKS_ROUND] = [80, 60_000] as const;

/**
 * The first minute in town. A new life begins with a van that sets the player down, and with a phone call. A life that goes on after hours begins
 * with a summary.
 */
export class mgrOpening extends GameManager {
  static override readonly RECORD_KEY = 'mgrOpening';
  /** `bArrived`: missing in lives that began before there was a van. `playedAt`: when the life was last saved, in seconds since 1970. */
  private static record: { bArrived?: boolean; playedAt: number } = { playedAt: 0 };
  /** Whether the player has been away from this life for hours. */
  private static bWasAway = false;
  /** Whether the player comes back to a town where they live, so that no van brings them. */
  static bComesBack = false;
  private static soFar: ViewBase | null = null;
  /** Where the player stood, and when, after they had read the summary of their life. */
  private static back: (Point & { since: number }) | null = null;

  static override onLoad(): void {
    mgrOpening.record = mgrOpening.read<typeof mgrOpening.record>({ playedAt: 0 });
    mgrOpening.bWasAway = time() - mgrOpening.record.playedAt > AWAY;
    mgrOpening.soFar = mgrOpening.back = null;
    game.mgrRecord.registerSyncCalls(mgrOpening.noteTime);
  }
  /** Called whenever the game is saved. */
  private static noteTime(this: void): void {
    if (!game.mgrGameTimer.loadedRoleId || mgrOpening.bLoadFailed) return;
    mgrOpening.record.playedAt = time();
    game.mgrGameTimer.setData(mgrOpening.RECORD_KEY, mgrOpening.record);
  }

  /** Goes on with a life. A player who was away for hours first reads a summary of it, shown over the street. */
  static goOn(): void {
    mgrOpening.bComesBack = mgrOpening.record.bArrived !== false;
    game.mgrGame.enterGameScene();
    if (!mgrOpening.bWasAway || mgrOpening.record.bArrived === false || game.mgrGameTimer.isInChallenge()) return;
    mgrOpening.soFar = game.mgrDirector.createView('vSoFar', { tell: tellSoFar });
    game.mgrDirector.getRoot().addChild(mgrOpening.soFar, Const.GLOBAL_ORDER_WARP);
  }
  /** Returns what is said in the van on the way into town, one line after the other while the town is being built; empty for a life that goes on. */
  static tellRide(): readonly string[] {
    return mgrOpening.record.bArrived === false ? mgrOpening.arrival.rides : [];
  }
  /** Position of the speaker in the van, from its middle. */
  static get rideSeat(): number {
    return mgrOpening.arrival.seat;
  }
  static readonly tellSoFar = tellSoFar;
  static readonly tellHome = tellHome;
  static isRemembering(): boolean {
    return mgrOpening.soFar?.isValid ?? false;
  }
  /** Whether a player who has come back hasn't taken a few steps yet. Until then nobody calls. */
  static isLookingRound(): boolean {
    if (!mgrOpening.soFar || mgrOpening.isRemembering()) return false;
    const at = game.mgrGame.getRolePos();
    mgrOpening.back ??= { x: at.x, y: at.y, since: platform.ticks() };
    const { back } = mgrOpening;
    if (pDistance(at, back) < SOME_STEPS && platform.ticks() - back.since < LOOKS_ROUND) return true;
    mgrOpening.soFar = null;
    return false;
  }

  /**
   * Begins a new life: the sister's reason for leaving, and the way into town. They open only when they are loaded, so that nothing is told in front
   * of the title.
   */
  static begin(bAutoUpload = false): void {
    const { mgrDirector, mgrTip } = game;
    const ride = () => mgrDirector.openDialog(RIDE, { bAutoUpload, bImmediately: true });
    const begin = () => {
      mgrTip.hideLoadingTip(mgrOpening.RECORD_KEY);
      if (isSistersLife()) mgrDirector.openDialog('v2GameStartShowDialog', { fOnDialogClose: ride });
      else ride();
    };
    const parts = [
      ...[...PICTURES, ...Object.values(ridePictures())].map((path) => ({ path, assetType: ASSET.spriteFrame })),
      { path: `view/dialog/${RIDE}`, assetType: ASSET.prefab },
    ];
    mgrTip.showLoadingTip(mgrOpening.RECORD_KEY, undefined, 150, 0.2);
    // The way into town follows the village at once, or the title would be seen between them.
    mgrDirector.preloadRess(parts, () => fetchDialog(RIDE, begin, () => true));
  }
  /**
   * Prepares a new life: the next time the town opens, the player arrives there. Closing the game on the way, or repeating the first day, repeats the
   * arrival.
   */
  static beginLife(bAutoUpload = false): void {
    const { mgrGameTimer, mgrBag, mgrHouseBuy } = game;
    mgrGameTimer.reStart();
    mgrGameTimer.setDayAndTime(1, mgrOpening.arrival.time);
    const purse = mgrGameTimer.isInChallenge() ? PURSE : mgrOpening.arrival.gold;
    mgrBag.addItemAmount(GOLD, purse, '');
    // Money that the player brings along wasn't earned today.
    mgrHouseBuy.addDailyIncome(-purse);
    mgrOpening.setArrived(false);
    mgrGameTimer.keepDayStart();
    if (bAutoUpload) game.mgrRecord.automaticUpload();
  }
  private static get arrival() {
    return arrivals[isSistersLife() ? 2 : 1];
  }
  private static setArrived(bArrived: boolean): void {
    mgrOpening.record.bArrived = bArrived;
    mgrOpening.save(mgrOpening.record);
  }

  static tryStart(): void {
    mgrOpening.bComesBack = false;
    // The guide is repeated if the game was closed before the first step.
    if (mgrOpening.record.bArrived) game.mgrGuide.trySendMsg(TALK_END);
    const world = GameController.ins;
    if (mgrOpening.record.bArrived !== false || !world?.role) return;
    const { arrival } = mgrOpening;
    world.transmitToFunc('role');
    game.mgrBrother.setBrotherState('stop');
    const brother = isSistersLife() ? world.brother : null;
    const follow = () => game.mgrBrother.setBrotherState('follow');
    arriveByVan(world, { ...arrival, brother, follow, van: vanOfRide(ridePictures().inTown) }, () =>
      game.mgrPhone.takeCall(arrival.chatId, () => mgrOpening.arrive(arrival.taskId)),
    );
  }
  private static arrive(taskId: number): void {
    mgrOpening.setArrived(true);
    game.mgrPlot.unlockNewTaskId(taskId);
    game.mgrGuide.trySendMsg(TALK_END);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrOpening: typeof mgrOpening;
  }
}

import { AD_EVENT_DB_ID } from '@/cfgIds';
import { isSistersLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';

const VIDEOS_TO_UNLOCK = 3;
const PERCENT_PER_WIN = 17;
const PIXEL_HAT = 6503;
/** Game day from which on the game can be played, in the son's and in the sister's life. */
const FIRST_DAY = { 1: 56, 2: 78 } as const;

const fresh = () => ({
  unlockAdCount: 0,
  rewardProgress: 0,
  bObtainReward: false,
});

/** The game 顶门 at the door of 葛老爷子: how it is unlocked, and its prize. */
export class mgrSmallGame01 extends GameManager {
  static override readonly RECORD_KEY = 'mgrSmallGame01';
  private static record: ReturnType<typeof fresh>;

  static override onLoad(): void {
    const record = mgrSmallGame01.read(fresh());
    record.rewardProgress = Math.min(100, Math.max(0, record.rewardProgress));
    mgrSmallGame01.record = record;
    slot.on(mgrSmallGame01, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== AD_EVENT_DB_ID.kvideo_unlock_small_game01) return;
        mgrSmallGame01.record.unlockAdCount++;
        mgrSmallGame01.save(mgrSmallGame01.record);
        MsgHandler.sendMsg('MSG_SMALLGAME_UNLOCK_PROGRESS_CHANGED');
      },
    });
  }
  /** Whether the game has appeared in the town. */
  static isWindy(): boolean {
    return game.mgrGameTimer.getCurDayIndex() >= FIRST_DAY[isSistersLife() ? 2 : 1];
  }
  static getAdCount(): [watched: number, needed: number] {
    return [mgrSmallGame01.record.unlockAdCount, VIDEOS_TO_UNLOCK];
  }
  static isUnlock(): boolean {
    return mgrSmallGame01.record.unlockAdCount >= VIDEOS_TO_UNLOCK;
  }
  /** Called when a game is won. Returns the percent of the prize so far. */
  static commitProgress(): number {
    const { record } = mgrSmallGame01;
    record.rewardProgress = Math.min(100, record.rewardProgress + PERCENT_PER_WIN);
    mgrSmallGame01.save(record);
    return record.rewardProgress;
  }
  static getRewardProgress(): number {
    return mgrSmallGame01.record.rewardProgress;
  }
  static canObtainReward(): boolean {
    return mgrSmallGame01.record.rewardProgress >= 100 && !mgrSmallGame01.record.bObtainReward;
  }
  static obtainReward(): { itemId: number; amount: number }[] {
    if (!mgrSmallGame01.canObtainReward()) return [];
    mgrSmallGame01.record.bObtainReward = true;
    mgrSmallGame01.save(mgrSmallGame01.record);
    game.mgrItems.addItemAmount(PIXEL_HAT, 1, '');
    return [{ itemId: PIXEL_HAT, amount: 1 }];
  }
  static getRewardId(): number {
    return PIXEL_HAT;
  }
  static isObtained(): boolean {
    return mgrSmallGame01.record.bObtainReward;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSmallGame01: typeof mgrSmallGame01;
  }
}

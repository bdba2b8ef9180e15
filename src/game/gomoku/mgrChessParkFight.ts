import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { listOf } from '@/zvframework/tools/shape';

const fresh = () => ({
  /** Day on which the last tournament ended; 0 before the first has ended, and during a tournament. */
  chessFightEndDay: 0,
  bInChessFight: false,
  curWinRound: 0,
  /** Days on which a round of this tournament was won. */
  winDays: listOf(0),
  /** Day of the player's first win in the park; 0 before. The tournament is open to the player from the next day on. */
  firstWinDay: 0,
});

/** The gomoku tournament in the park: three rounds, at most one a day. The next tournament opens a week after the last. */
export class mgrChessParkFight extends GameManager {
  static override readonly RECORD_KEY = 'mgrChessParkFight';
  /** Days from the end of a tournament to the next. */
  static readonly chessFightCycle = 7;
  static readonly chessTotalRound = 3;
  /** 元 for the champion. */
  static readonly chessFightReward = 500;
  /** Moves that the opponent thinks ahead in each round. */
  static readonly chessFightdifficulty = [2, 3, 4] as const;
  private static record = fresh();

  static override onLoad(): void {
    mgrChessParkFight.loadRecord();
  }
  static loadRecord(): void {
    mgrChessParkFight.record = mgrChessParkFight.read(fresh());
  }
  static saveRecord(): void {
    mgrChessParkFight.save(mgrChessParkFight.record);
  }
  private static change(values: Partial<ReturnType<typeof fresh>>): void {
    Object.assign(mgrChessParkFight.record, values);
    mgrChessParkFight.saveRecord();
  }
  private static get today(): number {
    return game.mgrGameTimer.getCurDayIndex();
  }

  /** Record of an unfinished game, which goes on after the page was closed. */
  static readonly freshShift = { depth: 0, bChallenge: false, bAnniversary: false, bTournament: false, laid: listOf(0) };
  static settleShift({ bTournament, ...begun }: typeof mgrChessParkFight.freshShift): void {
    game.mgrTip.showMsgTip('上回那盘棋还摆着，接着下。');
    if (bTournament) game.mgrDirector.openDialog('vChessFightDialog', { laid: begun.laid });
    else game.mgrDirector.openDialog('vChessDialog', begun);
  }

  /** Called when the player has won a game in the park. */
  static meetWinner(): void {
    if (!mgrChessParkFight.record.firstWinDay) mgrChessParkFight.change({ firstWinDay: mgrChessParkFight.today });
  }
  /** Whether the player won against the boy before today. */
  static isInvited(): boolean {
    const { firstWinDay } = mgrChessParkFight.record;
    return firstWinDay > 0 && firstWinDay < mgrChessParkFight.today;
  }
  /** Whether a round can be played today. */
  static isShowChessFightOption(): boolean {
    return mgrChessParkFight.joinLeftDay() === 0 && mgrChessParkFight.gameLeftDay() === 0;
  }
  /** Days until the next tournament opens. */
  static joinLeftDay(): number {
    const { chessFightEndDay } = mgrChessParkFight.record;
    return chessFightEndDay > 0 ? Math.max(0, mgrChessParkFight.chessFightCycle - (mgrChessParkFight.today - chessFightEndDay)) : 0;
  }
  /** Days until the next round. */
  static gameLeftDay(): number {
    return Number(mgrChessParkFight.record.winDays.includes(mgrChessParkFight.today));
  }
  static getCurChessRound(): number {
    return Math.min(mgrChessParkFight.chessTotalRound, mgrChessParkFight.record.curWinRound + 1);
  }

  static winChessFight(): void {
    const { curWinRound, winDays } = mgrChessParkFight.record;
    mgrChessParkFight.change({
      winDays: [...winDays, mgrChessParkFight.today],
      chessFightEndDay: 0,
      bInChessFight: true,
      curWinRound: curWinRound + 1,
    });
  }
  /** Whether all rounds are won. If so, the tournament ends. */
  static isWinAll(): boolean {
    const bAll = mgrChessParkFight.record.curWinRound >= mgrChessParkFight.chessTotalRound;
    if (bAll) mgrChessParkFight.endChessFight();
    return bAll;
  }
  static endChessFight(): void {
    mgrChessParkFight.change({ chessFightEndDay: mgrChessParkFight.today, curWinRound: 0, bInChessFight: false, winDays: [] });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrChessParkFight: typeof mgrChessParkFight;
  }
}

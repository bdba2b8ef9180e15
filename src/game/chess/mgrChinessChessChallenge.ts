import { cfg } from '@/cfg';
import { takeTime } from '@/world/work/takeTime';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { nextOf, RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { formatTime, isOneDay } from '@/zvframework/tools/texts';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import type { Move } from './ChessAI';
import { GAME_MINUTES } from './gameMinutes';
import type { ChallengeConfigRow } from './rows';

/** State of an opponent's game on the ladder; `success`: that opponent has won. */
export const npcFightSTate = { none: 0, execting: 1, success: 2, feild: 3 } as const;
type FightState = (typeof npcFightSTate)[keyof typeof npcFightSTate];
const { none, execting, success, feild } = npcFightSTate;

/** For each stage: how many opponents are on the ladder, and how many of them the player can challenge. */
export const STAGE_POOL_SIZES = [16, 8, 4, 1] as const;
export const STAGE_TARGET_COUNTS = [4, 3, 2, 1] as const;
const LAST_STAGE = STAGE_POOL_SIZES.length - 1;
/** Wins that a stage needs: half of its opponents, because the others play each other. */
const winsFor = (targets: number): number => Math.ceil(targets / 2);

/** Values of `fightNpcId`, besides the numbers of people: no opponent yet, and the player. */
const NOBODY = -1;
export const PLAYER = 0;
/** The last step of the ladder's story: the player has beaten everybody. */
const CHAMPION_TASK = 59027;
/** Hour at which the club closes. */
const CLOSES = 21;

interface StageEntry {
  /** Whether the player has played this opponent, and may not again today. */
  bChallenge: boolean;
  fightNpcId: number;
  fightState: FightState;
  mapId: number;
}
const stageEntry = (mapId: number): StageEntry => ({ bChallenge: false, fightNpcId: NOBODY, fightState: none, mapId });
const dailyEntry = (mapId: number) => ({ mapId, bBeaten: false });

const fresh = () => ({
  challengeStage: 0,
  /** Game time at which the ladder began, or its present stage was won; 0 before. */
  stagefinishTime: 0,
  bFinishingCurStage: false,
  allChallengeNpcInfor: listOf(0),
  curChallengeNpcInfor: mapOf(stageEntry(0)),
  /** Whether the player hasn't beaten the whole ladder yet. */
  bInChallengeStage: true,
  /** Whether the player has ever taken a daily prize, which begins the ladder. */
  bObtainReward: false,
  dailyNpcInfor: mapOf(dailyEntry(0)),
  /** The player's standing in the club, which rises by 1 with each won game. */
  loyalty: 0,
  round: 1,
  lastReardTime: 0,
  lastRefreshTime: 0,
  bObtainDailyReward: false,
});
const SQUARES = 90;
const now = (): number => game.mgrGameTimer.getCurTime();

/** The chess club 聚贤棋社: three opponents a day with a prize for beating them all, and a ladder of its members. */
export class mgrChinessChessChallenge extends GameManager {
  static override readonly RECORD_KEY = 'mgrChinessChessChallenge';
  static readonly npcFightSTate = npcFightSTate;
  static readonly STAGE_POOL_SIZES = STAGE_POOL_SIZES;
  static readonly STAGE_TARGET_COUNTS = STAGE_TARGET_COUNTS;
  static config: ChallengeConfigRow;
  private static record = fresh();
  private static allNpc: { npcId: number; weight: number }[] = [];
  private static allEndingMapId: number[] = [];
  private static debugged: { id: number; dialog: DialogBase | null } = { id: 0, dialog: null };

  static override onLoad(): void {
    mgrChinessChessChallenge.loadRecord();
  }
  static override onStart(): void {
    mgrChinessChessChallenge.loadDefault();
  }
  static loadRecord(): void {
    mgrChinessChessChallenge.record = { ...mgrChinessChessChallenge.read(fresh()), bInChallengeStage: true };
  }
  static loadDefault(): void {
    const me = mgrChinessChessChallenge;
    me.allNpc = Object.values(cfg.get_chiness_chess_challenge_db_map()).map(({ id, refreshWight }) => ({ npcId: id, weight: refreshWight }));
    me.allEndingMapId = Object.values(cfg.get_chess_challenge_bishop_ending_map()).map(({ id }) => id);
    me.config = cfg.get_chiness_chess_challenge_base_config(1)!;
    // Removes opponents who aren't in the table any more, and replaces missing boards.
    for (const entries of [me.record.dailyNpcInfor, me.record.curChallengeNpcInfor]) {
      for (const [npcId, entry] of Object.entries(entries)) {
        if (!cfg.get_chiness_chess_challenge_db(npcId)) delete entries[npcId];
        else if (!cfg.get_chess_challenge_bishop_ending(entry.mapId)) entry.mapId = me.createEndingMapId();
      }
    }
    if (!game.mgrPlot.isTaskFinished(CHAMPION_TASK)) return;
    me.record.bInChallengeStage = false;
    me.saveRecord();
  }
  static saveRecord(): void {
    mgrChinessChessChallenge.save(mgrChinessChessChallenge.record);
  }

  /** Draws different people by weight, as long as there are any. */
  private static *drawNpcs(): Generator<number> {
    const left = [...mgrChinessChessChallenge.allNpc];
    for (let drawn = RoundTableProbability(left, 'weight'); drawn; drawn = RoundTableProbability(left, 'weight')) {
      left.splice(left.indexOf(drawn), 1);
      yield drawn.npcId;
    }
  }
  /** Returns the id of the next board. No board comes again before all others have been used. */
  static createEndingMapId(): number {
    return nextOf(mgrChinessChessChallenge.allEndingMapId) ?? 0;
  }
  private static fight(npcId: number, mapId: number, fOnSettlement: (bWin: boolean) => void, fOnDialogClose: () => void): void {
    const mapName = cfg.get_chess_challenge_bishop_ending(mapId)?.name;
    game.mgrDirector.openDialog('vChineseChessFightDialog', { npcId, mapName, fOnSettlement, fOnDialogClose });
  }

  // ——— the three opponents of the day

  /** Draws new opponents once a day, and pays the last prize if it wasn't taken. Called each morning and when the club is opened. */
  static tryRefreshDailyChallenge(): void {
    const { record } = mgrChinessChessChallenge;
    if (record.lastRefreshTime && isOneDay(record.lastRefreshTime, now())) return;
    if (mgrChinessChessChallenge.payDailyReward().length > 0) game.mgrTip.showMsgTip('昨天棋社的奖，季大爷给你捎来了');
    record.lastRefreshTime = now();
    record.bObtainDailyReward = false;
    // Opponents on the ladder whom the player hasn't beaten can be played again.
    for (const entry of Object.values(record.curChallengeNpcInfor)) if (entry.fightNpcId !== PLAYER) entry.bChallenge = false;
    mgrChinessChessChallenge.refreshNpcInfor();
  }
  static refreshNpcInfor(): void {
    const { record, config } = mgrChinessChessChallenge;
    record.dailyNpcInfor = {};
    for (const npcId of mgrChinessChessChallenge.drawNpcs()) {
      if (Object.keys(record.dailyNpcInfor).length >= config.daliyNpcAmount) break;
      mgrChinessChessChallenge.getDailyNpcInfor(npcId);
    }
    mgrChinessChessChallenge.saveRecord();
  }
  static getAllDailyNpc() {
    return mgrChinessChessChallenge.record.dailyNpcInfor;
  }
  static getDailyNpcInfor(npcId: number | string) {
    const { dailyNpcInfor } = mgrChinessChessChallenge.record;
    return (dailyNpcInfor[npcId] ??= dailyEntry(mgrChinessChessChallenge.createEndingMapId()));
  }
  /** Whether the player can challenge this opponent: one of today's three, and not beaten yet. */
  static isCanChallengeNpc(npcId: number | string): boolean {
    return mgrChinessChessChallenge.record.dailyNpcInfor[npcId]?.bBeaten === false;
  }
  static tryToChallengeNpc(npcId: number, done: () => void): void {
    if (!mgrChinessChessChallenge.isCanChallengeNpc(npcId)) return;
    const settle = (bWin: boolean) => (bWin ? mgrChinessChessChallenge.challengeSuccess(npcId) : mgrChinessChessChallenge.challengeFeild(npcId));
    takeTime({ minutes: GAME_MINUTES, price: 0 }, () =>
      mgrChinessChessChallenge.fight(npcId, mgrChinessChessChallenge.getDailyNpcInfor(npcId).mapId, settle, done),
    );
  }
  static challengeSuccess(npcId: number): void {
    mgrChinessChessChallenge.getDailyNpcInfor(npcId).bBeaten = true;
    mgrChinessChessChallenge.record.loyalty++;
    mgrChinessChessChallenge.saveRecord();
  }
  /** Gives the opponent another board after a lost game, so that the player can't learn one by losing. */
  static challengeFeild(npcId: number): void {
    mgrChinessChessChallenge.getDailyNpcInfor(npcId).mapId = mgrChinessChessChallenge.createEndingMapId();
    mgrChinessChessChallenge.saveRecord();
  }
  /** Games that are still to be won for today's prize. */
  static getLeftToWin(): number {
    return Object.values(mgrChinessChessChallenge.record.dailyNpcInfor).filter(({ bBeaten }) => !bBeaten).length;
  }
  static hasDailyReward(): boolean {
    return mgrChinessChessChallenge.record.bObtainDailyReward;
  }
  static canObtainDailyReward(): boolean {
    const { bObtainDailyReward, dailyNpcInfor } = mgrChinessChessChallenge.record;
    return !bObtainDailyReward && Object.keys(dailyNpcInfor).length > 0 && mgrChinessChessChallenge.getLeftToWin() === 0;
  }
  static tryObtainDailyReward(): void {
    game.mgrTip.addGotItemsTip(mgrChinessChessChallenge.payDailyReward());
  }
  /** Pays today's prize and returns it; empty unless the player has won it. */
  private static payDailyReward(): { itemId: number; amount: number }[] {
    if (!mgrChinessChessChallenge.canObtainDailyReward()) return [];
    const { record, config } = mgrChinessChessChallenge;
    const items = (cfg.get_chiness_chess_challenge_reward_db(record.round)?.reward ?? []).map(([itemId, amount]) => ({
      itemId,
      amount: Math.round(game.mgrRadioStation.settlement('CHESS_EARNINGS', amount)),
    }));
    for (const { itemId, amount } of items) game.mgrBag.addItemAmount(itemId, amount, '');
    record.round = cfg.get_chiness_chess_challenge_reward_db(record.round + 1) ? record.round + 1 : 1;
    record.bObtainDailyReward = true;
    record.lastReardTime = now();
    // The first prize begins the ladder's story.
    if (!record.bObtainReward) game.mgrPlot.unlockNewTaskId(config.challengeRefreshPlotTaskId[0]!);
    record.bObtainReward = true;
    mgrChinessChessChallenge.saveRecord();
    return items;
  }
  /** Hours and minutes until the club closes. */
  static getEndTime(): string {
    return formatTime((CLOSES - game.mgrGameTimer.getHour()) * 3600, '%H:%M');
  }
  static getLoyaltyAmount(): number {
    return mgrChinessChessChallenge.record.loyalty;
  }

  // ——— the ladder

  private static get targets(): StageEntry[] {
    return Object.values(mgrChinessChessChallenge.record.curChallengeNpcInfor);
  }
  static getStage(): number {
    return mgrChinessChessChallenge.record.challengeStage;
  }
  /** The people who are still on the ladder. */
  static getPool(): readonly number[] {
    return mgrChinessChessChallenge.record.allChallengeNpcInfor;
  }
  static getStageNpcs(): string[] {
    return Object.keys(mgrChinessChessChallenge.record.curChallengeNpcInfor);
  }
  /** Whether the player has beaten the whole ladder. */
  static isChampion(): boolean {
    return !mgrChinessChessChallenge.record.bInChallengeStage;
  }

  static tryRefreshStageInfor(): void {
    const { record, config } = mgrChinessChessChallenge;
    if (record.stagefinishTime === 0) {
      record.stagefinishTime = now();
      mgrChinessChessChallenge.getAllParticipationChallenge();
      mgrChinessChessChallenge.getCurStageCanChallengeNpc();
    }
    if (!record.bFinishingCurStage || record.challengeStage >= LAST_STAGE) return;
    const nextTask = config.challengeRefreshPlotTaskId[record.challengeStage + 1]!;
    if (!isOneDay(record.stagefinishTime, now()) && game.mgrPlot.isTaskObtain(nextTask)) mgrChinessChessChallenge.openNextStage();
    else mgrChinessChessChallenge.npcFight();
  }
  static getAllParticipationChallenge(): void {
    const { allChallengeNpcInfor: pool, challengeStage } = mgrChinessChessChallenge.record;
    for (const npcId of mgrChinessChessChallenge.drawNpcs()) {
      if (pool.length >= STAGE_POOL_SIZES[challengeStage]!) break;
      if (!pool.includes(npcId)) pool.push(npcId);
    }
    mgrChinessChessChallenge.saveRecord();
  }
  /** Chooses the opponents of this stage from the ladder, the highest first. Each may refuse; after a round of refusals all are more willing. */
  static getCurStageCanChallengeNpc(): void {
    const { record } = mgrChinessChessChallenge;
    record.curChallengeNpcInfor = {};
    record.bFinishingCurStage = false;
    if (record.allChallengeNpcInfor.length === 0) mgrChinessChessChallenge.getAllParticipationChallenge();
    const left = [...record.allChallengeNpcInfor];
    let chance = 50;
    for (let missing: number = STAGE_TARGET_COUNTS[record.challengeStage]!; missing > 0 && left.length > 0; ) {
      const picked = left.findIndex(() => random(0, 100) < chance);
      chance = picked < 0 ? chance + 10 : 50;
      if (picked < 0) continue;
      record.curChallengeNpcInfor[left.splice(picked, 1)[0]!] = stageEntry(mgrChinessChessChallenge.createEndingMapId());
      missing--;
    }
    mgrChinessChessChallenge.saveRecord();
  }

  static getCurChallangeNpcInfor(npcId: number | string): StageEntry {
    return mgrChinessChessChallenge.record.curChallengeNpcInfor[npcId]!;
  }
  /** Whether the player has beaten this opponent in the present stage. */
  static isBeaten(npcId: number | string): boolean {
    return mgrChinessChessChallenge.record.curChallengeNpcInfor[npcId]?.fightNpcId === PLAYER;
  }
  /** Games that are still to be won for the next stage. */
  static getStageLeftToWin(): number {
    const { targets } = mgrChinessChessChallenge;
    return Math.max(0, winsFor(targets.length) - targets.filter(({ fightNpcId }) => fightNpcId === PLAYER).length);
  }
  static isCurStageSuccess(): boolean {
    return mgrChinessChessChallenge.targets.length > 0 && mgrChinessChessChallenge.getStageLeftToWin() === 0;
  }
  static tryBeginCurStageChallenge(npcId: number, done: () => void): void {
    const entry = mgrChinessChessChallenge.getCurChallangeNpcInfor(npcId);
    entry.bChallenge = true;
    mgrChinessChessChallenge.saveRecord();
    mgrChinessChessChallenge.playOnLadder(npcId, [], done);
  }
  /**
   * Plays a game on the ladder. Its moves are saved, because an opponent plays only once a day: closing the page doesn't cost the player the game.
   */
  private static playOnLadder(npcId: number, moves: readonly Move[], fOnDialogClose: () => void = () => {}): void {
    const { mgrDirector, mgrShift } = game;
    const keep = (made: readonly Move[]) =>
      mgrShift.keep('mgrChinessChessChallenge', { npcId, moves: made.map(({ from, to }) => from * SQUARES + to) });
    const fOnSettlement = (bWin: boolean) => {
      mgrShift.close('mgrChinessChessChallenge');
      mgrChinessChessChallenge.curStageChallengeOver(npcId, bWin);
    };
    keep(moves);
    const mapName = cfg.get_chess_challenge_bishop_ending(mgrChinessChessChallenge.getCurChallangeNpcInfor(npcId).mapId)?.name;
    mgrDirector.openDialog('vChineseChessFightDialog', { npcId, mapName, moves, fOnTurn: keep, fOnSettlement, fOnDialogClose });
  }
  static readonly freshShift = { npcId: 0, moves: listOf(0) };
  static settleShift({ npcId, moves }: typeof mgrChinessChessChallenge.freshShift): void {
    if (!mgrChinessChessChallenge.record.curChallengeNpcInfor[npcId]) {
      game.mgrShift.close('mgrChinessChessChallenge');
      return;
    }
    game.mgrTip.showMsgTip('擂台上那盘棋还摆着，接着下。');
    mgrChinessChessChallenge.playOnLadder(
      npcId,
      moves.map((move) => ({ from: Math.floor(move / SQUARES), to: move % SQUARES })),
    );
  }
  /** Records the end of a game. An opponent who has won stays on the ladder and plays the others. */
  static curStageChallengeOver(npcId: number, bWin: boolean): void {
    const { record } = mgrChinessChessChallenge;
    if (bWin) {
      Object.assign(mgrChinessChessChallenge.getCurChallangeNpcInfor(npcId), { fightNpcId: PLAYER, fightState: feild });
      record.loyalty++;
    }
    if (!record.bFinishingCurStage && mgrChinessChessChallenge.isCurStageSuccess()) {
      record.bFinishingCurStage = true;
      record.stagefinishTime = now();
      if (record.challengeStage === LAST_STAGE) record.bInChallengeStage = false;
      game.mgrTask.commitData('MSG_CHESS_STAGE', record.challengeStage + 1);
    }
    mgrChinessChessChallenge.saveRecord();
  }

  /** Chooses whom one of the player's unbeaten opponents plays: if possible, a person who has no game yet. */
  static matchingFightNpc(npcId: number | string): void {
    const { allChallengeNpcInfor, curChallengeNpcInfor } = mgrChinessChessChallenge.record;
    const others = allChallengeNpcInfor.filter((id) => id !== Number(npcId));
    const taken = new Set(Object.values(curChallengeNpcInfor).map(({ fightNpcId }) => fightNpcId));
    const free = others.filter((id) => !(id in curChallengeNpcInfor || taken.has(id)));
    mgrChinessChessChallenge.getCurChallangeNpcInfor(npcId).fightNpcId = randomOne(free.length > 0 ? free : others) ?? NOBODY;
  }
  /** Called while the player waits for the next stage. Lets at most one game between other members begin, and at most one end. */
  static npcFight(): void {
    const others = Object.entries(mgrChinessChessChallenge.record.curChallengeNpcInfor).filter(([, { fightNpcId }]) => fightNpcId !== PLAYER);
    const idle = others.filter(([, { fightState }]) => fightState === none);
    const playing = others.filter(([, { fightState }]) => fightState === execting);
    if (idle.length > 0 && random(0, 100) <= 50) {
      const [npcId, entry] = randomOne(idle)!;
      mgrChinessChessChallenge.matchingFightNpc(npcId);
      entry.fightState = execting;
    }
    if (playing.length > 0 && random(0, 100) <= 50) randomOne(playing)![1].fightState = random(0, 100) > 50 ? success : feild;
    mgrChinessChessChallenge.saveRecord();
  }
  static openNextStage(): void {
    const { record } = mgrChinessChessChallenge;
    record.challengeStage++;
    const entries = Object.entries(record.curChallengeNpcInfor);
    for (const [npcId, entry] of entries) {
      if (entry.fightNpcId === PLAYER || entry.fightState > execting) continue;
      mgrChinessChessChallenge.matchingFightNpc(npcId);
      entry.fightState = random(0, 100) > 50 ? success : feild;
    }
    const losers = entries.map(([npcId, { fightNpcId, fightState }]) =>
      fightNpcId !== PLAYER && fightState === success ? fightNpcId : Number(npcId),
    );
    record.allChallengeNpcInfor = mgrChinessChessChallenge.whoIsLeft(losers);
    mgrChinessChessChallenge.getCurStageCanChallengeNpc();
  }

  /** Returns who stays on the ladder: the losers leave, and then others by chance, until as many are left as the stage has places. */
  private static whoIsLeft(losers: readonly number[]): number[] {
    const { allChallengeNpcInfor, challengeStage, curChallengeNpcInfor } = mgrChinessChessChallenge.record;
    const left = allChallengeNpcInfor.filter((npcId) => !losers.includes(npcId));
    while (left.length > STAGE_POOL_SIZES[challengeStage]!) {
      const others = left.filter((npcId) => !(npcId in curChallengeNpcInfor));
      left.splice(left.indexOf(randomOne(others.length > 0 ? others : left)!), 1);
    }
    return left;
  }

  /** For testers: one board after the other, against 季大爷. */
  static debugGenerateAllBoards(id?: number): void {
    const debugged = mgrChinessChessChallenge.debugged;
    if (id === undefined) debugged.id++;
    else if (Math.abs(id - debugged.id) > 1) debugged.id = id;
    const shown = id ?? debugged.id;
    const row = cfg.get_chess_challenge_bishop_ending(shown);
    if (!row) {
      console.log(`循环结束：结束id为${shown}`);
      return;
    }
    debugged.dialog?.closeDialog(true);
    debugged.dialog = game.mgrDirector.openDialog('vChineseChessFightDialog', {
      npcId: 82,
      mapName: row.name,
      fOnSettlement: () => {},
    }) as DialogBase;
    console.log(`id为${shown},名字为${row.name}`);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrChinessChessChallenge: typeof mgrChinessChessChallenge;
  }
}

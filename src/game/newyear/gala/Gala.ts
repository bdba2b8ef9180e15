import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { formatTime } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dateOf, FIRST_TASK, isTestMode, serverNow } from '../NewYear';
import type { v2024YearWuTai } from '../views/v2024YearWuTai';
import type { Year2024GalaTimeRow } from './rows';
import { Show } from './Show';

/** A seat taken by another player. `rank`: their rank on the board. */
export interface GalaSeat {
  seatId: number;
  rank: number;
}

const SEATS = 20;
/** Most seats that other players take during a show. */
const FULL_HOUSE = 15;
/** Seconds until the next player sits down: during a show, and otherwise. */
const [HURRY, STROLL] = [1.5, 6];
/** Seconds between two shows if several are due. */
const INTERVAL = 40;
/** Milliseconds after the start of the last show that still count as gala time. */
const LAST_SHOW = 60_000;

const evenings = (): Year2024GalaTimeRow[] => Object.values(cfg.get_year2024_gala_time_db_map());

/** The evenings of the gala and its seats. A show that is due begins when the player is there. */
export class Gala extends Show {
  static galaSeatsInfos: Record<number, GalaSeat> = {};
  /** The player's seat; 0 while standing. */
  static mySeatId = 0;
  /** Seats that others take while no show is on, and the seconds that each stays taken. */
  static readonly normalPlayerSeatNum = 5;
  static readonly normalSeatTime = 60;
  private static sinceSeat = 0;
  private static interval = 0;

  static override onLoad(): void {
    super.onLoad();
    Object.assign(this, { galaSeatsInfos: {}, mySeatId: 0, sinceSeat: 0, interval: 0 });
    // A show that was interrupted by closing the page plays once more.
    delete this.record.playedTimeInfo[this.record.runningShow];
  }
  /** Also removes the stage and frees all seats, because they belong to the world that was left. */
  static override forgetTown(): void {
    super.forgetTown();
    const { mgrNewYear2024: feast } = game;
    if (!feast?.performers) return;
    feast.endPerformance();
    if (feast.nodeWuTai?.isValid) feast.nodeWuTai.destroy();
    Object.assign(feast, { nodeWuTai: null, galaSeatsInfos: {}, mySeatId: 0, bInAreaGala: false, interval: 0 });
  }

  static override update(seconds: number, bHere: boolean): void {
    super.update(seconds, bHere);
    const { mgrNewYear2024: feast, mgrAd } = game;
    if (!bHere) {
      feast.bInAreaGala = false;
      if (feast.bPerforming) {
        feast.showIsOver();
        feast.endPerformance();
      }
      return;
    }
    // The show pauses while a dialog or a video is open.
    if (DialogBase.isDialogExist() || mgrAd.bInVideo) return;
    this.sinceSeat += seconds;
    if (this.sinceSeat > (feast.bPerforming ? HURRY : STROLL)) {
      this.sinceSeat = 0;
      feast.generatePlayerSeat();
    }
    if (!feast.bPerforming) this.interval -= seconds;
    if (feast.bInAreaGala && this.interval <= 0) feast.tryStartGala();
    feast.updatePerforming(seconds);
  }

  // ——— dates

  static isTimeScriptPlayed(timeId: number | string): boolean {
    return game.mgrNewYear2024.record.playedTimeInfo[Number(timeId)] === true;
  }
  /** Returns the evening whose show is due, beginning with the earliest missed one. */
  static getGalaTimeConfig(): Year2024GalaTimeRow | null {
    const now = serverNow();
    const isDue = ({ id, galaStartTime }: Year2024GalaTimeRow) => dateOf(galaStartTime) <= now && !game.mgrNewYear2024.isTimeScriptPlayed(id);
    return (now > 0 && evenings().find(isDue)) || null;
  }
  /** Returns the evening that plays next: one that is due, or else the next to come. */
  static getNextEvening(): Year2024GalaTimeRow | null {
    const now = serverNow();
    return game.mgrNewYear2024.getGalaTimeConfig() ?? evenings().find(({ galaStartTime }) => now > 0 && dateOf(galaStartTime) > now) ?? null;
  }
  /** Returns the milliseconds until the next show; below 0 if there is none. */
  static getWutaiStartRestTime(): number {
    const { mgrNewYear2024: feast } = game;
    const next = feast.getNextEvening();
    if (!next) return -1;
    return Math.max(0, dateOf(next.galaStartTime) - serverNow(), this.interval * 1000);
  }
  static getCountdownText(): string {
    const rest = game.mgrNewYear2024.getWutaiStartRestTime();
    if (rest < 0) return '99:99:99';
    const seconds = Math.ceil(rest / 1000);
    const days = Math.floor(seconds / DAY);
    return days > 0 ? `${days}天 ${formatTime(seconds % DAY, '%H:%M')}` : formatTime(seconds, '%H:%M:%S');
  }
  static isInGalaTime(): boolean {
    const now = serverNow();
    const starts = evenings().map(({ galaStartTime }) => dateOf(galaStartTime));
    return now > 0 && now > Math.min(...starts) && now < Math.max(...starts) + LAST_SHOW;
  }
  /** Whether the countdown to the first evening is shown: the dragon is finished and the player knows the street. */
  static isCountdownShown(): boolean {
    const { mgrNewYear2024: feast, mgrPlot } = game;
    return feast.isCanShowYear2024Btn() && feast.isServerScoreFull() && !feast.isInGalaTime() && mgrPlot.isTaskFinished(FIRST_TASK);
  }

  static tryStartGala(): void {
    const { mgrNewYear2024: feast } = game;
    if (!feast.nodeWuTai?.isValid || !feast.nodeWuTai.isLoaded() || feast.bPerforming) return;
    const evening = isTestMode() ? null : feast.getGalaTimeConfig();
    if (evening) {
      if (feast.record.runningShow !== evening.id) Object.assign(feast.record, { runningShow: evening.id, givenAtShow: [] });
      feast.record.playedTimeInfo[evening.id] = true;
      feast.saveRecord();
    }
    // Testers see the first show again and again.
    if (!evening && !isTestMode()) return;
    feast.playScript(evening?.scriptId ?? 1);
    feast.nodeWuTai.startGala();
  }
  /** Called when a show has ended or the player has left it. */
  static showIsOver(): void {
    const { mgrNewYear2024: feast } = game;
    Object.assign(feast.record, { runningShow: 0, givenAtShow: [] });
    feast.saveRecord();
  }
  /** Whether this part of the show may give its reward. Each part gives its reward only once, even if the show plays again. */
  static mayGive(behaviorId: number): boolean {
    const { mgrNewYear2024: feast } = game;
    const { runningShow, givenAtShow } = feast.record;
    if (!runningShow) return true;
    if (givenAtShow.includes(behaviorId)) return false;
    givenAtShow.push(behaviorId);
    feast.saveRecord();
    return true;
  }
  /** Returns the number on the red disc, including a show that is due. */
  static override getRedPointCount(): number {
    const { mgrNewYear2024: feast } = game;
    return super.getRedPointCount() + Number(feast.isServerScoreFull() && feast.getGalaTimeConfig() !== null);
  }
  static override endPerformance(): void {
    if (game.mgrNewYear2024.bPerforming) this.interval = isTestMode() ? 0 : INTERVAL;
    super.endPerformance();
  }

  static generateWuTai(mount: Node): void {
    const { mgrNewYear2024: feast, mgrDirector } = game;
    if (!feast.nodeWuTai?.isValid) feast.nodeWuTai = mount.addChild(mgrDirector.createView('v2024YearWuTai') as v2024YearWuTai);
  }

  // ——— seats

  static getSeatInfo(rank: number | string): GalaSeat | undefined {
    return Object.values(game.mgrNewYear2024.galaSeatsInfos).find((seat) => seat.rank === Number(rank));
  }
  static getSeatInfoBySeatId(seatId: number): GalaSeat | undefined {
    return game.mgrNewYear2024.galaSeatsInfos[seatId];
  }
  static leaveSeat(seatId: number): void {
    delete game.mgrNewYear2024.galaSeatsInfos[seatId];
  }
  static setMySeat(seatId: number): void {
    game.mgrNewYear2024.mySeatId = seatId;
  }
  static getRestSeatIds(): number[] {
    const { galaSeatsInfos, mySeatId } = game.mgrNewYear2024;
    return Array.from({ length: SEATS }, (_, i) => i + 1).filter((id) => !galaSeatsInfos[id] && id !== mySeatId);
  }
  static getCanGiveSeatPlayerRankIds(): number[] {
    const { mgrNewYear2024: feast } = game;
    return feast.generatedPlayerRankIds.map(Number).filter((rank) => !feast.getSeatInfo(rank));
  }
  static generatePlayerSeat(): void {
    const { mgrNewYear2024: feast } = game;
    if (!feast.isServerScoreFull()) return;
    const most = feast.isPerforming() ? FULL_HOUSE : feast.normalPlayerSeatNum;
    if (Object.keys(feast.galaSeatsInfos).length >= most) return;
    const rank = randomOne(feast.getCanGiveSeatPlayerRankIds());
    const seatId = randomOne(feast.getRestSeatIds());
    if (!rank || !seatId) return;
    feast.galaSeatsInfos[seatId] = { seatId, rank };
    console.log(`生成一个座位信息:座位:${seatId},玩家rank:${rank}`);
  }

  /** Whether the player is watching a show. The game's clock stands still meanwhile. */
  static isWatching(): boolean {
    const { mgrNewYear2024: feast } = game;
    return feast.bPerforming && feast.bInAreaGala && GameController.ins !== null;
  }
}

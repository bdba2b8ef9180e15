import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { isSonsLife } from '@/world/role/whoseLife';
import { feastMoment, feastTime, feastWindow, isFeast } from '@/zvframework/feasts';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { freshRecord, mended, type NewYearRecord } from './newYearRecord';
import type { FeastDate, Year2024BaseConfigRow } from './rows';

/** The story task in which 方主任 introduces the New Year street. Its last step opens the gate. */
export const FIRST_TASK = 19_000_101;
const STREET = 'AreaYear2024';
const TEST_ITEMS: readonly (readonly [itemId: number, amount: number])[] = [
  [Item.ITEM_ID_HUB_BG1, 1],
  [Item.ITEM_ID_HUB_BG2, 1],
  [Item.ITEM_ID_YEAR2024_FU_JIE, 1000],
  [Item.ITEM_ID_DRAGON_WOOD, 1000],
  [Item.ITEM_ID_BLESS_FLOWER, 1000],
  [Item.ITEM_ID_YEAR2024_RED_ENVELOPE, 1000],
];

/** Returns a moment of this year's festival in milliseconds. */
export const dateOf = ([day, hour]: FeastDate): number => feastMoment('newYear', day, hour);
/** Returns the server's time in milliseconds, or 0 if no time server has answered yet. */
export function serverNow(): number {
  let known = 0;
  game.mgrGameTimer.getServerTime((time) => {
    known = time;
  });
  return known && feastTime();
}
export const isTestMode = (): boolean => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1;

/**
 * The base of the New Year festival: its record, time, street and music. Each part of the festival is a class above this one in a folder of its own
 * (`fireworks`, `gala`, `dragonlight`, `blessing`). It sets its fields in `onLoad` and gets its turn in `update(seconds, bHere)`. Together they are
 * `game.mgrNewYear2024`. The condition `YEARTIME(3)==1` asks for a row of `year2024_task_time_db`.
 * @piece stories
 */
export class NewYear extends GameManager {
  static override readonly RECORD_KEY = 'mgrNewYear2024';
  static record: NewYearRecord;
  static baseConfig: Year2024BaseConfigRow;
  /** The music that played before the street's own. */
  static lastSoundId: SoundId | null = null;

  static override onLoad(): void {
    this.lastSoundId = null;
    this.loadRecord();
  }
  static override onStart(): void {
    this.loadDefault();
  }
  static loadRecord(): void {
    this.record = mended(this.read(freshRecord()));
  }
  static saveRecord(): void {
    this.save(this.record);
  }
  static loadDefault(): void {
    this.baseConfig = cfg.get_year2024_base_config_db(1)!;
    this.tryCleanYear2024PlotTask();
    if (isTestMode()) for (const [itemId, amount] of TEST_ITEMS) game.mgrBag.addItemAmount(itemId, amount, '');
  }

  /** Ends the street's story task when the festival is over, because the player can't go on with it. */
  static tryCleanYear2024PlotTask(): void {
    const { curTaskId = 0 } = game.mgrPlot.getTaskInfo(FIRST_TASK) ?? {};
    if (!this.isInTime() && game.mgrPlot.isTaskExecuting(curTaskId)) game.mgrPlot.finishSeriesTask(FIRST_TASK);
  }

  /** Whether the festival is on and belongs to this life. Each life celebrates only one New Year. */
  private static isInTime(): boolean {
    const { lastRefreshLimitTime: last } = this.record;
    return isFeast('newYear') && (last === 0 || last >= feastWindow('newYear')[0]);
  }
  static isOver(): boolean {
    return this.record.lastRefreshLimitTime > 0 && !this.isInTime();
  }
  /** Whether the festival is on, in the son's life, and the player has been told about it. */
  static isOpen(): boolean {
    return isSonsLife() && this.isInTime() && game.mgrPlot.isTaskObtain(FIRST_TASK);
  }
  /** Whether the gate of the street is open. */
  static isStreetOpen(): boolean {
    return game.mgrNewYear2024.isOpen() && game.mgrPlot.isTaskFinished(FIRST_TASK);
  }
  /** Closes a dialog of the street when the festival ends, and tells the player. */
  static leaveWithStreet(page: DialogBase): void {
    page.leaveAfter(() => game.mgrNewYear2024.isOpen(), '新年街锁门了。没领的礼，明早送到');
  }
  static isCanShowYear2024Btn(): boolean {
    return game.mgrNewYear2024.isOpen();
  }
  /** Whether the present time lies within this row of `year2024_task_time_db`. */
  static isYear2024TaskCanUnlock(timeId: number | string): boolean {
    if (isTestMode()) return true;
    const now = serverNow();
    const row = cfg.get_year2024_task_time_db(timeId);
    return now > 0 && row !== undefined && now >= dateOf(row.timeStart) && now < dateOf(row.timeEnd);
  }

  /** Whether the player is in the festival's street. Also changes the music. */
  static isInYear2024Area(): boolean {
    const role = GameController.ins?.role;
    if (!role) return false;
    const { mgrGame, mgrSound } = game;
    const playing = mgrSound.getPlayingMusicSoundId();
    if (mgrGame.getCurInArea(role)?.name === STREET) {
      if (playing !== SOUND.newYearMusic) {
        this.lastSoundId = playing;
        mgrSound.play(SOUND.newYearMusic);
      }
      return true;
    }
    if (this.lastSoundId && playing === SOUND.newYearMusic) {
      mgrSound.play(this.lastSoundId);
      this.lastSoundId = null;
    }
    return false;
  }

  /** Called each frame while the festival is on. `bHere`: whether the player is in the street. */
  static update(_seconds: number, _bHere: boolean): void {}
}

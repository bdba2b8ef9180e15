import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { feastMoment, feastTime, feastWindow, isFeast } from '@/zvframework/feasts';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import { freshRecord, mended, type NewYearRecord } from './newYearRecord';
import type { FeastDate, Year2024BaseConfigRow } from './rows';

/** With its first step 方主任 tells of the street; with its last the gate is open. */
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

/** A moment of this New Year. */
export const dateOf = ([day, hour]: FeastDate): number => feastMoment('newYear', day, hour);
/** 0 as long as no time server has answered: whoever needs the time then does without. */
export function serverNow(): number {
  let known = 0;
  game.mgrGameTimer.getServerTime((time) => {
    known = time;
  });
  return known && feastTime();
}
export const isTestMode = (): boolean => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1;

/**
 * The floor of the New Year: one record, the window, the street and its music. Each feature of the festival is a class above this one in a folder
 * of its own (`fireworks`, `gala`, `dragonlight`, `blessing`), with its fields set in `onLoad` and its turn in `update(seconds, bHere)`; all
 * together they are `game.mgrNewYear2024`. `YEARTIME(3)==1` asks for a row of `year2024_task_time_db`.
 * @piece stories
 */
export class NewYear extends GameManager {
  static override readonly RECORD_KEY = 'mgrNewYear2024';
  static record: NewYearRecord;
  static baseConfig: Year2024BaseConfigRow;
  /** What played before the street's own music. */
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

  /** When the street is closed, nobody waits for the player there any more. */
  private static tryCleanYear2024PlotTask(): void {
    if (!this.isInTime() && game.mgrPlot.isTaskObtain(FIRST_TASK)) game.mgrPlot.finishSeriesTask(FIRST_TASK);
  }

  /** A life celebrates it once: next year's belongs to others. */
  private static isInTime(): boolean {
    const { lastRefreshLimitTime: last } = this.record;
    return isFeast('newYear') && (last === 0 || last >= feastWindow('newYear')[0]);
  }
  /** It was celebrated in this life, and is over. */
  static isOver(): boolean {
    return this.record.lastRefreshLimitTime > 0 && !this.isInTime();
  }
  /** The festival is on in the brother's town, and he has been told of it. */
  static isOpen(): boolean {
    return game.mgrGameRole.gameRoleId === 1 && this.isInTime() && game.mgrPlot.isTaskObtain(FIRST_TASK);
  }
  /** The street can be walked into. */
  static isStreetOpen(): boolean {
    return game.mgrNewYear2024.isOpen() && game.mgrPlot.isTaskFinished(FIRST_TASK);
  }
  static isCanShowYear2024Btn(): boolean {
    return game.mgrNewYear2024.isOpen();
  }
  /** A row of `year2024_task_time_db`. */
  static isYear2024TaskCanUnlock(timeId: number | string): boolean {
    if (isTestMode()) return true;
    const now = serverNow();
    const row = cfg.get_year2024_task_time_db(timeId);
    return now > 0 && row !== undefined && now >= dateOf(row.timeStart) && now < dateOf(row.timeEnd);
  }

  /** Whether the player is in the festival's street. Changes the music with it. */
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

  /** Each frame, while the festival is on. `bHere`: the player is in the street. */
  static update(_seconds: number, _bHere: boolean): void {}
}

import { cfg } from '@/cfg';
import type { Point, Rect } from '@/engine/geometry';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { isOneDay } from '@/zvframework/tools/texts';
import { DAY, HOUR } from '@/zvframework/tools/time';
import type { ViewName } from '@/zvframework/view/view';
import { changed, type NewsChange, type NewsEffect, numberOf, told } from './effects';
import type { RadioStationNewsRow } from './rows';

const fresh = {
  curNewId: 0,
  /** Game seconds: midnight of the day on which the news was drawn. */
  lastRefreshNewsTime: 0,
  _bLookOutNew: false,
  _bOppenRadioStation: false,
  lastShowNewsTipTime: 0,
  lastMoneyRainBeginTime: 0,
  /** Coins that have fallen in the present rain. */
  curGeneraTeAmount: 0,
  _generateAnimalAmount: 0,
  lastGenerateAnimalTime: 0,
  /** All cattle that have run away since this news began, those caught included. */
  brokeLoose: 0,
  bImmediateleGeneratedNews_717: false,
};

/**
 * The rain of money. `lasts`, `rests`, `gap`: game seconds of a rain, until the next rain, and between two coins. `drops`: coins in a rain. `chance`:
 * percent for a coin. `amount`: 元 of a coin, at least and at most.
 */
const RAIN = { lasts: 360, rests: 3 * HOUR, drops: 10, gap: 1, chance: 50, amount: [3, 5] } as const;
/** Map units from the player within which coins fall: half a screen to each side. */
const AROUND = { x: 512, y: 288 } as const;
/** Attempts to find a place that is neither roof nor water, for a coin and for an animal. */
const TRIES = 20;
const GRAZE_TRIES = 6;
/** Stage of the disaster from which on no money rains. */
const FLOODED = 3;
const RADIO_IS_BACK = 19_022_002;
/** Seconds for which the street shows that there is news. */
const TOLD = 8;

/**
 * Runaway cattle. `maxAmount`: animals for one piece of news. `generateIntervalTime`: game seconds from one to the next. `distance`: map units from
 * the player at which an animal bolts. `rewardAmount`: 元 for each caught animal.
 */
export const CRAZY_ANIMAL = { maxAmount: 5, generateIntervalTime: HOUR, distance: 150, rewardAmount: 50 } as const;

const midnight = (seconds: number): number => Math.floor(new Date(seconds * 1000).setHours(0, 0, 0, 0) / 1000);

/** The town's radio: one piece of news a week, and what it changes about prices, pay, harvests and the sky. */
export class mgrRadioStation extends GameManager {
  static override readonly RECORD_KEY = 'mgrRadioStation';
  static baseConfig = { detectionRadius: 7 };
  /** Whether the street should show that there is news. */
  static bNeedTipNewsInScene = false;
  private static record = fresh;
  private static effect2Value = new Map<number, NewsChange>();
  private static lastGenerateTime = 0;
  private static toldFor = 0;
  private static _freeGrazeArea: Rect | null = null;

  static override onLoad(): void {
    const record = mgrRadioStation.read(fresh);
    // Every runaway animal is put into the street, so a damaged number must not be large.
    record._generateAnimalAmount = clamp(record._generateAnimalAmount, 0, CRAZY_ANIMAL.maxAmount);
    mgrRadioStation.record = record;
    mgrRadioStation.baseConfig = cfg.get_radio_station_base_config_db(1) ?? { detectionRadius: 7 };
    mgrRadioStation.bNeedTipNewsInScene = false;
    mgrRadioStation.lastGenerateTime = 0;
    mgrRadioStation.toldFor = 0;
    mgrRadioStation.setEffect2Value();
  }
  static saveRecord(): void {
    mgrRadioStation.save(mgrRadioStation.record);
  }

  // ——— the news

  /** Id of the current news. Draws one if there is none yet, or if its row doesn't exist any more. */
  static get curNewId(): number {
    if (!cfg.get_radio_station_news_db(mgrRadioStation.record.curNewId)) mgrRadioStation.tryGenerateWeeklyNews(true);
    return mgrRadioStation.record.curNewId;
  }
  private static get curNews(): RadioStationNewsRow | undefined {
    return cfg.get_radio_station_news_db(mgrRadioStation.record.curNewId);
  }
  static tryGenerateWeeklyNews(bForce = false): void {
    const { record } = mgrRadioStation;
    const now = game.mgrGameTimer.getCurTime();
    if (bForce || now - record.lastRefreshNewsTime >= DAY * mgrRadioStation.baseConfig.detectionRadius) {
      mgrRadioStation._generateWeeklyNews();
      // New news is announced even if the player has heard earlier news today.
      Object.assign(record, { lastRefreshNewsTime: midnight(now), _bLookOutNew: false, _bOppenRadioStation: false, lastShowNewsTipTime: 0 });
      mgrRadioStation.setEffect2Value();
      // Cattle that ran away for the last news have gone home by now.
      if (!mgrRadioStation.isNewsHaveCurEffect('CRAZY_ANIMAL')) record._generateAnimalAmount = 0;
      record.brokeLoose = record._generateAnimalAmount;
      mgrRadioStation.saveRecord();
    }
    if (isOneDay(now, record.lastShowNewsTipTime)) return;
    mgrRadioStation.bNeedTipNewsInScene = true;
    MsgHandler.sendMsg('MSG_NEW_INFOR_REFRESH');
  }
  static refreshNewsNow(): void {
    mgrRadioStation.tryGenerateWeeklyNews(true);
  }
  private static _generateWeeklyNews(): void {
    const pools = Object.values(cfg.get_radio_station_news_pool_db_map());
    const pool =
      pools.findLast((row) => !row.bMinimumGuarantee && Condition.holds(row.condition, `radio_station_news_pool_db ${row.id}`)) ??
      pools.find(({ bMinimumGuarantee }) => bMinimumGuarantee);
    const { record } = mgrRadioStation;
    const others = (pool?.newIds ?? []).flatMap((id) => (id === record.curNewId ? [] : (cfg.get_radio_station_news_db(id) ?? [])));
    record.curNewId = RoundTableProbability(others, 'weight')?.id ?? record.curNewId;
  }

  /** Sets the changes that the current news brings. Of two entries with the same effect the first counts. */
  private static setEffect2Value(): void {
    const { effect2Value } = mgrRadioStation;
    effect2Value.clear();
    for (const [id, variant] of mgrRadioStation.curNews?.effects ?? []) {
      const row = cfg.get_radio_station_effect_db(id);
      const mold = row?.mold[variant - 1];
      if (mold && !effect2Value.has(id)) effect2Value.set(id, { mold, param: row.params[variant - 1] ?? 0 });
    }
  }
  static isNewsHaveCurEffect(effect: NewsEffect): boolean {
    return mgrRadioStation.effect2Value.has(numberOf(effect));
  }
  /** Returns a price, a wage, an amount or a speed as the current news changes it. */
  static settlement(effect: NewsEffect, value: number): number {
    const change = mgrRadioStation.effect2Value.get(numberOf(effect));
    return change ? changed(value, change) : value;
  }
  /** Returns what the news adds to a price or a wage, such as `+25%`; '' if the news is about something else. */
  static tellChange(effect: NewsEffect): string {
    const change = mgrRadioStation.effect2Value.get(numberOf(effect));
    return change ? told(change) : '';
  }

  // ——— listeners

  static get bLookOutNew(): boolean {
    return mgrRadioStation.record._bLookOutNew;
  }
  static lookOutNew(): void {
    mgrRadioStation.record._bLookOutNew = true;
    mgrRadioStation.saveRecord();
  }
  static oppenRadioStation(): void {
    mgrRadioStation.record._bOppenRadioStation = true;
    mgrRadioStation.newsInforTold();
  }
  /** Whether there is nothing to tell: the week's news has been heard, or changes nothing. */
  static isIdleTime(): boolean {
    return mgrRadioStation.bLookOutNew || mgrRadioStation.effect2Value.size === 0;
  }
  /** Whether the radio can be heard. In the son's life the flood takes its mast, until the step `RADIO_IS_BACK` is done. */
  static isOnAir(): boolean {
    const bFlooded = isSonsLife() && game.mgrCataclysm.getCataclysmStage() >= FLOODED;
    return !bFlooded || game.mgrPlot.isTaskFinished(RADIO_IS_BACK);
  }
  /** Name of the view that the radio's button opens. */
  static getViewName(): ViewName {
    if (game.mgrCataclysm.getCataclysmStage() >= FLOODED) return 'vRadioStation2Dialog';
    return game.mgrTimeNews.isFristShowTimesNews() ? 'vTimesNewsMainDialog' : 'vRadioStationDialog';
  }
  /** Number on the radio's button: 1 until the news has been opened. */
  static getRadionStationNum(): number {
    return mgrRadioStation.record._bOppenRadioStation ? 0 : 1;
  }
  static isShowNewsInfor(): boolean {
    return mgrRadioStation.bNeedTipNewsInScene && !mgrRadioStation.record._bOppenRadioStation && mgrRadioStation.isOnAir();
  }
  /** Called while the street shows that there is news, with the seconds since the last call. */
  static showNewsInforFor(seconds: number): void {
    mgrRadioStation.toldFor += seconds;
    if (mgrRadioStation.toldFor >= TOLD) mgrRadioStation.newsInforTold();
  }
  private static newsInforTold(): void {
    mgrRadioStation.bNeedTipNewsInScene = false;
    mgrRadioStation.toldFor = 0;
    mgrRadioStation.record.lastShowNewsTipTime = game.mgrGameTimer.getCurTime();
    mgrRadioStation.saveRecord();
  }
  static tryUpData(): void {
    // Reading `curNewId` draws the first news.
    if (mgrRadioStation.curNewId) mgrRadioStation.tryGenerateAnimal();
  }

  // ——— money from the sky

  /** Whether it may rain money now. Begins a rain that is due. */
  static isCanRainMoney(): boolean {
    if (game.mgrCataclysm.getCataclysmStage() >= FLOODED || !mgrRadioStation.isNewsHaveCurEffect('MONNEY_RAIN')) return false;
    const since = game.mgrGameTimer.getCurTime() - mgrRadioStation.record.lastMoneyRainBeginTime;
    // If the player has begun an earlier day again, the last rain can be in the future.
    if (since >= 0 && since < RAIN.lasts) return true;
    if (since >= 0 && since - RAIN.lasts <= RAIN.rests) return false;
    mgrRadioStation.beginRainMoney();
    return true;
  }
  private static beginRainMoney(): void {
    Object.assign(mgrRadioStation.record, { lastMoneyRainBeginTime: game.mgrGameTimer.getCurTime(), curGeneraTeAmount: 0 });
    mgrRadioStation.saveRecord();
  }
  /** Drops at most one coin near the player, and none if there are only roofs and water. */
  static randomGenerateMoney(): void {
    const { record } = mgrRadioStation;
    const now = game.mgrGameTimer.getCurTime();
    if (record.curGeneraTeAmount >= RAIN.drops || Math.abs(now - mgrRadioStation.lastGenerateTime) < RAIN.gap || random(0, 100) > RAIN.chance) return;
    const { x, y } = GameController.ins?.role ?? game.mgrGame.getRolePos();
    const at = mgrRadioStation.somewhere(() => ({ x: random(x - AROUND.x, x + AROUND.x), y: random(y - AROUND.y, y + AROUND.y) }), TRIES);
    if (!game.mgrGame.isWalkable(at)) return;
    game.mgrGarbage.addGarbage(at.x, at.y, ItemConst.ITEM_ID_GOLD, random(...RAIN.amount), -1, game.mgrGameTimer.getCurDayIndex() + 1);
    mgrRadioStation.lastGenerateTime = now;
    record.curGeneraTeAmount++;
    mgrRadioStation.saveRecord();
  }
  /** Returns a place that can be walked on, or the last place drawn if all attempts have failed. */
  private static somewhere(draw: () => Point, tries: number): Point {
    let at = draw();
    for (let i = 1; i < tries && !game.mgrGame.isWalkable(at); i++) at = draw();
    return at;
  }

  // ——— cattle on the run

  static setFreeGrazeArea(area: Rect): void {
    mgrRadioStation._freeGrazeArea = area;
  }
  static getOneRandomPosInFreeGrazeArea(): [x: number, y: number] {
    const { x: left, y: bottom, width, height } = mgrRadioStation._freeGrazeArea ?? { x: 0, y: 0, width: 0, height: 0 };
    const { x, y } = mgrRadioStation.somewhere(() => ({ x: random(left, left + width), y: random(bottom, bottom + height) }), GRAZE_TRIES);
    return [x, y];
  }
  static get generateAnimalAmount(): number {
    return mgrRadioStation.record._generateAnimalAmount;
  }
  /** Lets one animal run away an hour, and at most five for one piece of news, so that catching them doesn't replace a job. */
  private static tryGenerateAnimal(): void {
    const { record } = mgrRadioStation;
    const now = game.mgrGameTimer.getCurTime();
    if (!mgrRadioStation.isNewsHaveCurEffect('CRAZY_ANIMAL') || record.brokeLoose >= CRAZY_ANIMAL.maxAmount) return;
    if (Math.abs(now - record.lastGenerateAnimalTime) < CRAZY_ANIMAL.generateIntervalTime) return;
    record.lastGenerateAnimalTime = now;
    record.brokeLoose++;
    record._generateAnimalAmount++;
    mgrRadioStation.saveRecord();
    if (GameController.ins) MsgHandler.sendMsg('MSG_CRAZY_CATTLE', record.brokeLoose);
  }
  /** Whether cattle are on the run, or still will be with this news. */
  static get bCattleAbroad(): boolean {
    const { _generateAnimalAmount, brokeLoose } = mgrRadioStation.record;
    return mgrRadioStation.isNewsHaveCurEffect('CRAZY_ANIMAL') && (_generateAnimalAmount > 0 || brokeLoose < CRAZY_ANIMAL.maxAmount);
  }
  static caughtCattle(): void {
    mgrRadioStation.record._generateAnimalAmount = Math.max(0, mgrRadioStation.record._generateAnimalAmount - 1);
    mgrRadioStation.saveRecord();
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, CRAZY_ANIMAL.rewardAmount, '');
  }

  /** For testers: lets them choose the news. */
  static _debugRefreshWeeklyNews(): void {
    if (!game.mgrDebug.isTester()) return;
    const options = Object.values(cfg.get_radio_station_news_db_map()).map(({ id }) => ({ text: `新闻${id}`, value: id }));
    game.mgrTip.showPicker('新闻', [{ text: '关闭', value: 0 }, ...options], (id) => {
      if (id) mgrRadioStation.setNews(id);
    });
  }
  /** For testers and pictures: sets the news. */
  static setNews(id: number): void {
    Object.assign(mgrRadioStation.record, { curNewId: id, lastRefreshNewsTime: midnight(game.mgrGameTimer.getCurTime()), _bLookOutNew: false });
    mgrRadioStation.setEffect2Value();
    mgrRadioStation.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrRadioStation: typeof mgrRadioStation;
  }
}

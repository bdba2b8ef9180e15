import { cfg } from '@/cfg';
import type { Point, Rect } from '@/engine/geometry';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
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
  /** Midnight of the game's day on which it was drawn. */
  lastRefreshNewsTime: 0,
  _bLookOutNew: false,
  _bOppenRadioStation: false,
  lastShowNewsTipTime: 0,
  lastMoneyRainBeginTime: 0,
  /** Drops of this rain. */
  curGeneraTeAmount: 0,
  _generateAnimalAmount: 0,
  lastGenerateAnimalTime: 0,
  /** All that have run away since the news came. */
  brokeLoose: 0,
  bImmediateleGeneratedNews_717: false,
};

/** Game seconds; drops: how many, how many seconds apart, and the chance in per cent that one falls. */
const RAIN = { lasts: 360, rests: 3 * HOUR, drops: 10, gap: 1, chance: 50, amount: [3, 5] } as const;
/** Half a screen to each side of the player. */
const AROUND = { x: 512, y: 288 } as const;
/** How often a place is looked for that is no roof and no water. */
const TRIES = 20;
const GRAZE_TRIES = 6;
/** The flood has been here: money no longer falls from the sky. */
const FLOODED = 3;
const RADIO_IS_BACK = 19_022_002;
/** Seconds for which somebody sees in the street that there are news. */
const TOLD = 8;

/** Cattle on the run: how many, game seconds from one to the next, how near one comes, and what the rancher pays. */
export const CRAZY_ANIMAL = { maxAmount: 5, generateIntervalTime: HOUR, distance: 150, rewardAmount: 50 } as const;

const midnight = (seconds: number): number => Math.floor(new Date(seconds * 1000).setHours(0, 0, 0, 0) / 1000);

/** The town's radio: one piece of news a week, and what it changes about prices, pay, harvests and the sky. */
export class mgrRadioStation extends GameManager {
  static override readonly RECORD_KEY = 'mgrRadioStation';
  static baseConfig = { detectionRadius: 7 };
  /** The street should say that there are news. */
  static bNeedTipNewsInScene = false;
  private static record = fresh;
  private static effect2Value = new Map<number, NewsChange>();
  private static lastGenerateTime = 0;
  private static toldFor = 0;
  private static _freeGrazeArea: Rect | null = null;

  static override onLoad(): void {
    const record = mgrRadioStation.read(fresh);
    // Each of them stands in the street.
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

  /** There is always one: the first comes when somebody asks, and so does another when a row has gone. */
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
      // New news are announced, also after today's earlier ones were heard.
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

  /** Brings what holds in line with the news. Of two entries of a kind the first counts. */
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
  /** What a price, a pay, an amount or a speed is while these news hold. */
  static settlement(effect: NewsEffect, value: number): number {
    const change = mgrRadioStation.effect2Value.get(numberOf(effect));
    return change ? changed(value, change) : value;
  }
  /** What the news add to a price or a pay: `+25%`, and nothing while they are about something else. */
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
  /** Nothing is left to be told: the week's news has been heard, or changes nothing. */
  static isIdleTime(): boolean {
    return mgrRadioStation.bLookOutNew || mgrRadioStation.effect2Value.size === 0;
  }
  /** The flood takes the mast; only the brother lives through it. With this task there is a voice again. */
  static isOnAir(): boolean {
    const bFlooded = game.mgrGameRole.gameRoleId === 1 && game.mgrCataclysm.getCataclysmStage() >= FLOODED;
    return !bFlooded || game.mgrPlot.isTaskFinished(RADIO_IS_BACK);
  }
  /** What the button leads to. */
  static getViewName(): ViewName {
    if (game.mgrCataclysm.getCataclysmStage() >= FLOODED) return 'vRadioStation2Dialog';
    return game.mgrTimeNews.isFristShowTimesNews() ? 'vTimesNewsMainDialog' : 'vRadioStationDialog';
  }
  /** For the red disc. */
  static getRadionStationNum(): number {
    return mgrRadioStation.record._bOppenRadioStation ? 0 : 1;
  }
  static isShowNewsInfor(): boolean {
    return mgrRadioStation.bNeedTipNewsInScene && !mgrRadioStation.record._bOppenRadioStation && mgrRadioStation.isOnAir();
  }
  /** Somebody sees in the street that there are news, for so many seconds more. */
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
    // The first question draws the first news.
    if (mgrRadioStation.curNewId) mgrRadioStation.tryGenerateAnimal();
  }

  // ——— money from the sky

  /** Whether it may rain money; begins also a rain that is due. */
  static isCanRainMoney(): boolean {
    if (game.mgrCataclysm.getCataclysmStage() >= FLOODED || !mgrRadioStation.isNewsHaveCurEffect('MONNEY_RAIN')) return false;
    const since = game.mgrGameTimer.getCurTime() - mgrRadioStation.record.lastMoneyRainBeginTime;
    // A day that is begun anew lies before its own rain.
    if (since >= 0 && since < RAIN.lasts) return true;
    if (since >= 0 && since - RAIN.lasts <= RAIN.rests) return false;
    mgrRadioStation.beginRainMoney();
    return true;
  }
  private static beginRainMoney(): void {
    Object.assign(mgrRadioStation.record, { lastMoneyRainBeginTime: game.mgrGameTimer.getCurTime(), curGeneraTeAmount: 0 });
    mgrRadioStation.saveRecord();
  }
  /** One coin at most; none where there is only roof and water round the player. */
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
  /** Free ground if there is any; else the last place that was looked at. */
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
  /** One an hour, and five for one piece of news: the rancher pays for a calf, not for a living. */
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
  /** Somebody has run away, or will yet. */
  static get bCattleAbroad(): boolean {
    const { _generateAnimalAmount, brokeLoose } = mgrRadioStation.record;
    return mgrRadioStation.isNewsHaveCurEffect('CRAZY_ANIMAL') && (_generateAnimalAmount > 0 || brokeLoose < CRAZY_ANIMAL.maxAmount);
  }
  static caughtCattle(): void {
    mgrRadioStation.record._generateAnimalAmount = Math.max(0, mgrRadioStation.record._generateAnimalAmount - 1);
    mgrRadioStation.saveRecord();
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, CRAZY_ANIMAL.rewardAmount, '');
  }

  /** For testers. */
  static _debugRefreshWeeklyNews(): void {
    if (!game.mgrDebug.isTester()) return;
    const options = Object.values(cfg.get_radio_station_news_db_map()).map(({ id }) => ({ text: `新闻${id}`, value: id }));
    game.mgrTip.showPicker('新闻', [{ text: '关闭', value: 0 }, ...options], (id) => {
      if (id) mgrRadioStation.setNews(id);
    });
  }
  /** For testers, and for pictures. */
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

import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { isBusy } from '@/world/busy';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { RoundTableProbability, random, randomGotArrayDatas } from '@/zvframework/tools/random';
import { inShape, listOf, mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { hasCargo } from './cargo';
import { layRails, type Railways, type Route } from './railways';
import type { TravelerBigMsgRow, TravelerConfigRow, TravelerGoodsTypeRow } from './rows';

/** Places on the map: the station, and the field where goods for the first wagon grow. */
const [STATION, FIELD] = ['BuildingTrainStation', 'farmField'] as const;
/** Told to a player who wants to load the train, but has nothing for it. */
const TO_FIELD = '先到地里拔熟了的菜，再带去永兴站装车';
/** Id of the place where the train is at home. */
export const HOME = 1;
/** 元 for a km: little enough that one wagon of greens is worth the way. */
const FARE = 0.04;

/** The message about goods sold at home, until the player has seen it. */
const news = slot.memory(() => ({ home: '' }));

export interface Carriage {
  goodsType: number;
  goodsArr: [itemId: number, count: number][];
}
export interface Trip {
  lineStartPlaceId: number;
  lineEndPlaceId: number;
  /** Share of the present line that the train has run. */
  lineProcess: number;
  ways: number[];
  lastRefreshTime: number;
  /** km run on this trip, detours included. */
  moveDis: number;
}
/** A rumour about one place: kinds of goods for which it is said to pay more. */
export interface PlaceMsg {
  msgId: number;
  effects: [goodsType: number, percent: number][];
  bArrive: boolean;
  /** Whether the rumour stays until `holdEndTime`, even if new ones come. */
  bHold: boolean;
  holdEndTime: number;
  bTrue: boolean;
}
interface BigMsg {
  msgId: number;
  effectPlaceIds: number[];
  bIdentify: boolean;
  placeInfos: Record<number, PlaceMsg>;
}
interface TravelerRecord {
  carriageUnlocked: number[];
  carriageInfos: Record<number, Carriage>;
  stayPlaceId: number;
  tripInfo: Trip | null;
  msgLastRereshTime: number;
  bigMsgInfo: BigMsg;
  moveDis: number;
  carriageUpLimitDouble: number[];
  bOpenedTravelExplain: boolean;
  bOpenSpeedUp: boolean;
}
const aTrip = (): Trip => ({ lineStartPlaceId: 0, lineEndPlaceId: 0, lineProcess: 0, ways: listOf(0), lastRefreshTime: 0, moveDis: 0 });
const silent = (): PlaceMsg => ({ msgId: 0, effects: [], bArrive: false, bHold: false, holdEndTime: 0, bTrue: false });

/** The goods train: its cargo, its trips, and the rumours about prices. It runs by the game's clock, whatever the player does. */
export class mgrTraveler extends GameManager {
  static override readonly RECORD_KEY = 'mgrTraveler_0';
  private static record: TravelerRecord;
  private static rails: Railways;

  static override onLoad(): void {
    mgrTraveler.loadRecord();
    mgrTraveler.loadDefault();
    const tells = () => (hasCargo() ? '' : TO_FIELD);
    wanderers.trainGoods = {
      bDoor: true,
      where: () => game.mgrGame.getWayTo(hasCargo() ? STATION : FIELD),
      tells,
      get here() {
        return tells();
      },
    };
  }
  static loadRecord(): void {
    mgrTraveler.record = mgrTraveler.read<TravelerRecord>({
      carriageUnlocked: listOf(0),
      carriageInfos: mapOf({ goodsType: 0, goodsArr: listOf([0, 0] as [number, number]) }),
      stayPlaceId: 0,
      tripInfo: null,
      msgLastRereshTime: 0,
      bigMsgInfo: { msgId: 0, effectPlaceIds: listOf(0), bIdentify: false, placeInfos: mapOf(silent()) },
      moveDis: 0,
      carriageUpLimitDouble: listOf(0),
      bOpenedTravelExplain: false,
      bOpenSpeedUp: false,
    });
  }
  static loadDefault(): void {
    const { record } = mgrTraveler;
    mgrTraveler.rails = layRails();
    mgrTraveler.show(() => mgrTraveler.rails);
    for (const { id } of mgrTraveler.goodsTypes()) record.carriageInfos[id] ??= { goodsType: id, goodsArr: [] };
    if (!cfg.get_traveler_place_db(record.stayPlaceId)) record.stayPlaceId = HOME;
    for (const place of mgrTraveler.otherPlaces()) record.bigMsgInfo.placeInfos[place] ??= silent();
    const trip = record.tripInfo && inShape(record.tripInfo, aTrip());
    record.tripInfo = trip && mgrTraveler.isOnRails(trip) ? trip : null;
  }
  /** Whether a saved trip fits the tracks, which may have changed since; the save may also be damaged. */
  private static isOnRails({ lineStartPlaceId: start, lineEndPlaceId: end, ways }: Trip): boolean {
    const bJoined = (a: number, b: number) => !!mgrTraveler.rails.place2End[a]?.[b];
    return bJoined(start, end) && ways.includes(end) && ways.slice(1).every((place, i) => bJoined(ways[i]!, place));
  }
  static saveRecord(): void {
    mgrTraveler.save(mgrTraveler.record);
  }
  private static goodsTypes(): TravelerGoodsTypeRow[] {
    return Object.values(cfg.get_traveler_goods_type_db_map());
  }
  private static otherPlaces(): number[] {
    return Object.values(cfg.get_traveler_place_db_map()).flatMap(({ id, bBegin }) => (bBegin ? [] : [id]));
  }
  private static get now(): number {
    return game.mgrGameTimer.getCurTime();
  }

  // ——— state of train, goods and places

  static get config(): TravelerConfigRow {
    return cfg.get_traveler_config_db(1)!;
  }
  static getConfig(): TravelerConfigRow {
    return mgrTraveler.config;
  }
  static getStayPlaceId(): number {
    return mgrTraveler.record.stayPlaceId;
  }
  static getTripInfo(): Trip | null {
    return mgrTraveler.record.tripInfo;
  }
  static isOnTripIng(): boolean {
    return mgrTraveler.record.tripInfo !== null;
  }
  static getPlace2EndInfor(): Railways['place2End'] {
    return mgrTraveler.rails.place2End;
  }
  /** km that are left of the trip. */
  static getTripLeftDis(): number {
    const trip = mgrTraveler.record.tripInfo;
    if (!trip) return 0;
    const { place2End } = mgrTraveler.rails;
    const rest = trip.ways.slice(trip.ways.indexOf(trip.lineEndPlaceId));
    const ahead = rest.slice(1).reduce((sum, place, i) => sum + place2End[rest[i]!]![place]!.dis, 0);
    return ahead + (1 - trip.lineProcess) * place2End[trip.lineStartPlaceId]![trip.lineEndPlaceId]!.dis;
  }
  static getAllCarriageInfo(): Record<number, Carriage> {
    return mgrTraveler.record.carriageInfos;
  }
  static getCarriageInfo(goodsType: number): Carriage {
    return mgrTraveler.record.carriageInfos[goodsType]!;
  }
  static getCarriageLoadGoodsCount(goodsType: number): number {
    return mgrTraveler.getCarriageInfo(goodsType).goodsArr.reduce((sum, [, count]) => sum + count, 0);
  }
  static isTraninHaveGoods(): boolean {
    return Object.values(mgrTraveler.record.carriageInfos).some(({ goodsArr }) => goodsArr.length > 0);
  }
  static isCarriageUnlocked(goodsType: number): boolean {
    return cfg.get_traveler_goods_type_db(goodsType)?.unlockPrice === 0 || mgrTraveler.record.carriageUnlocked.includes(goodsType);
  }
  static isCarriageUpLimitDouble(goodsType: number): boolean {
    return mgrTraveler.record.carriageUpLimitDouble.includes(goodsType);
  }
  /** Returns how many pieces fit into a wagon. */
  static getCarriageLimit(goodsType: number): number {
    return cfg.get_traveler_goods_type_db(goodsType)!.maxLimit * (mgrTraveler.isCarriageUpLimitDouble(goodsType) ? 2 : 1);
  }
  /** Returns the 元 that a wagon's goods would bring without losses on the way. */
  static getCarriagePlainValue(goodsType: number): number {
    return mgrTraveler
      .getCarriageInfo(goodsType)
      .goodsArr.reduce((sum, [itemId, count]) => sum + count * (cfg.get_item_template_db(itemId)?.sellItemAmount ?? 0), 0);
  }
  /** Returns the 元 for a wagon's goods after their losses. These depend on the km and not on the time, so a faster train doesn't lower them. */
  static getCarriageGoodsValue(goodsType: number): number {
    const { moveDis, tripInfo } = mgrTraveler.record;
    const plain = mgrTraveler.getCarriagePlainValue(goodsType);
    return Math.round(Math.max(0, plain - mgrTraveler.lossOn(moveDis + (tripInfo?.moveDis ?? 0), goodsType, plain)));
  }
  /** Returns the 元 that goods of this value lose on `km`. */
  static lossOn(km: number, goodsType: number, value: number): number {
    return ((km / mgrTraveler.config.trainSpeed) * cfg.get_traveler_goods_type_db(goodsType)!.loss * value) / 100;
  }
  static getDisPrice(km: number): number {
    return Math.round(km * FARE * 10) / 10;
  }
  static getBigInfor(): BigMsg {
    return mgrTraveler.record.bigMsgInfo;
  }
  static getSmallMsgInfo(place: number): PlaceMsg | undefined {
    return mgrTraveler.record.bigMsgInfo.placeInfos[place];
  }
  static isPlaceMsgBTrue(place: number): boolean {
    return mgrTraveler.getSmallMsgInfo(place)?.bTrue ?? false;
  }
  static getLastMsgRefreshTime(): number {
    return mgrTraveler.record.msgLastRereshTime;
  }
  static isOpenTrainAddSpeed(): boolean {
    return mgrTraveler.record.bOpenSpeedUp;
  }
  static isOpenedTravelExplain(): boolean {
    return mgrTraveler.record.bOpenedTravelExplain;
  }
  static openedTravelExplain(): void {
    mgrTraveler.record.bOpenedTravelExplain = true;
    mgrTraveler.saveRecord();
  }
  /** Returns how many percent more a place pays for a kind of goods. `bSaid`: also counts a rumour that isn't true. */
  static getPlaceRise(place: number, goodsType: number, bSaid = false): number {
    const msg = mgrTraveler.getSmallMsgInfo(place);
    if (!msg || !(msg.bTrue || bSaid)) return 0;
    return msg.effects.reduce((sum, [type, percent]) => sum + (type === goodsType ? percent : 0), 0);
  }

  // ——— the way

  /** Returns the shortest way from where the train is now. It may lead back along the present line. */
  static calcWays(target: number): Route | null {
    const { tripInfo: trip, stayPlaceId } = mgrTraveler.record;
    const found = trip
      ? [
          mgrTraveler.onFrom([trip.lineStartPlaceId, trip.lineEndPlaceId], 1 - trip.lineProcess, target),
          mgrTraveler.onFrom([trip.lineEndPlaceId, trip.lineStartPlaceId], trip.lineProcess, target),
        ].flat()
      : mgrTraveler._calcWays(target, [stayPlaceId], 0);
    const [best] = found.sort((a, b) => a.dis - b.dis);
    if (!best) console.log('没有找到任何可行进路线');
    return best ?? null;
  }
  private static onFrom(line: [number, number], part: number, target: number): Route[] {
    const dis = mgrTraveler.rails.place2End[line[0]]![line[1]]!.dis * part;
    return line[1] === target ? [{ ways: line, dis }] : mgrTraveler._calcWays(target, line, dis);
  }
  /** Returns all ways to the target that reach no place twice. `ways` and `dis`: places and km of the way so far. */
  static _calcWays(target: number, ways: readonly number[], dis: number): Route[] {
    const { place2End, place2PlaceIds } = mgrTraveler.rails;
    const last = ways.at(-1)!;
    return (place2PlaceIds[last] ?? [])
      .filter((next) => !ways.includes(next))
      .flatMap((next) => {
        const route = { ways: [...ways, next], dis: dis + place2End[last]![next]!.dis };
        return next === target ? [route] : mgrTraveler._calcWays(target, route.ways, route.dis);
      });
  }

  static tryToPlace(target: number): boolean {
    const { record } = mgrTraveler;
    if (target === HOME && !mgrTraveler.isTraninHaveGoods()) {
      mgrTraveler.goBackBegin();
      return true;
    }
    const route = mgrTraveler.calcWays(target);
    if (!route) return false;
    const fare = mgrTraveler.getDisPrice(route.dis);
    if (!game.mgrBag.pay(fare)) return game.mgrTip.refuse('钱不够');
    const [first, second] = route.ways as [number, number];
    const { tripInfo: trip, stayPlaceId } = record;
    if (trip) {
      if (first !== trip.lineStartPlaceId)
        Object.assign(trip, { lineStartPlaceId: first, lineEndPlaceId: second, lineProcess: 1 - trip.lineProcess });
      Object.assign(trip, { ways: route.ways, lastRefreshTime: mgrTraveler.now });
    } else {
      const start = { lineStartPlaceId: stayPlaceId, lineEndPlaceId: second, lineProcess: 0, moveDis: 0 };
      record.tripInfo = { ...start, ways: route.ways, lastRefreshTime: mgrTraveler.now };
    }
    game.mgrTip.showMsgTip(trip ? '已调整目的地' : '向目的地进发');
    record.bOpenSpeedUp = false;
    mgrTraveler.saveRecord();
    return true;
  }
  /** Puts the empty train back at home, without a trip. */
  static goBackBegin(): void {
    Object.assign(mgrTraveler.record, { stayPlaceId: HOME, tripInfo: null, moveDis: 0, carriageUpLimitDouble: [], bOpenSpeedUp: false });
    mgrTraveler.saveRecord();
  }
  static speedUp(): void {
    if (!mgrTraveler.isOnTripIng()) return;
    // The way so far was run at the old speed.
    mgrTraveler.tryUpdate();
    mgrTraveler.record.bOpenSpeedUp = mgrTraveler.isOnTripIng();
    mgrTraveler.saveRecord();
  }

  /** Shows the message about sold goods as soon as the player isn't busy. */
  private static tellNews(): void {
    if (!news.home || isBusy()) return;
    game.mgrTip.alertPrompt('提示', news.home, '确定');
    news.home = '';
  }
  static tryUpdate(): void {
    const bArrived = mgrTraveler._doMove();
    mgrTraveler.tellNews();
    if (mgrTraveler._tryRefreshBigMsg(false) || bArrived) mgrTraveler.saveRecord();
  }
  private static _doMove(): boolean {
    const { record, config, now, rails } = mgrTraveler;
    const trip = record.tripInfo;
    if (!trip) return false;
    let km = ((now - trip.lastRefreshTime) / 3600) * config.trainSpeed * (record.bOpenSpeedUp ? config.addSpeedRatior : 1);
    // Set even if the clock was set back, so that the train runs on from now.
    trip.lastRefreshTime = now;
    if (km <= 0) return false;
    for (;;) {
      const { dis } = rails.place2End[trip.lineStartPlaceId]![trip.lineEndPlaceId]!;
      const rest = (1 - trip.lineProcess) * dis;
      if (km < rest) {
        trip.lineProcess += km / dis;
        trip.moveDis += km;
        return false;
      }
      trip.moveDis += rest;
      km -= rest;
      const next = trip.ways[trip.ways.indexOf(trip.lineEndPlaceId) + 1];
      if (next === undefined) {
        mgrTraveler.arrive(trip);
        return true;
      }
      Object.assign(trip, { lineStartPlaceId: trip.lineEndPlaceId, lineEndPlaceId: next, lineProcess: 0 });
    }
  }
  private static arrive({ lineEndPlaceId: place, moveDis }: Trip): void {
    const { record } = mgrTraveler;
    Object.assign(record, { stayPlaceId: place, moveDis: record.moveDis + moveDis, tripInfo: null, bOpenSpeedUp: false });
    if (cfg.get_traveler_place_db(place)?.bBegin) mgrTraveler.sellAtHome();
    else game.mgrTip.showMsgTip('火车已行驶到目的地，快去卸货吧~');
  }
  /** Sells all goods that have come back home, at their plain price. */
  private static sellAtHome(): void {
    const { record } = mgrTraveler;
    let total = 0;
    for (const carriage of Object.values(record.carriageInfos)) {
      total += mgrTraveler.getCarriageGoodsValue(carriage.goodsType);
      carriage.goodsArr = [];
    }
    Object.assign(record, { moveDis: 0, carriageUpLimitDouble: [] });
    mgrTraveler.saveRecord();
    if (total <= 0) {
      game.mgrTip.showMsgTip('火车空着车厢回到永兴了。');
      return;
    }
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, total, PAID_FOR.train);
    news.home = `车厢已回到永兴，出售了货物，价值${formatNumToStr(total)}`;
  }

  // ——— goods

  static doAddCarriageGoods(goodsType: number, itemId: number, count: number): boolean {
    const { mgrBag, mgrTip } = game;
    if (cfg.get_item_template_db(itemId)?.travelerType !== goodsType) return false;
    if (!(count > 0) || mgrBag.getItemAmount(itemId) < count) return false;
    if (mgrTraveler.getCarriageLoadGoodsCount(goodsType) + count > mgrTraveler.getCarriageLimit(goodsType)) return mgrTip.refuse('超出当前分类容量');
    mgrBag.addItemAmount(itemId, -count, '');
    const { goodsArr } = mgrTraveler.getCarriageInfo(goodsType);
    const pair = goodsArr.find(([id]) => id === itemId);
    if (pair) pair[1] += count;
    else goodsArr.push([itemId, count]);
    mgrTraveler.saveRecord();
    game.mgrTask.commitData('MSG_LOAD_TRAIN', count);
    return true;
  }
  /** Puts goods back into the bag, only while the train stands at home. */
  static doRemoveCarriageGoods(goodsType: number, itemId: number): void {
    const carriage = mgrTraveler.getCarriageInfo(goodsType);
    const pair = carriage.goodsArr.find(([id]) => id === itemId);
    if (!pair || mgrTraveler.isOnTripIng() || mgrTraveler.record.stayPlaceId !== HOME) return;
    carriage.goodsArr = carriage.goodsArr.filter((one) => one !== pair);
    game.mgrBag.addItemAmount(itemId, pair[1], '');
    mgrTraveler.saveRecord();
  }
  static getSellPrice(goodsType: number): number {
    const { stayPlaceId } = mgrTraveler.record;
    return mgrTraveler.getCarriageGoodsValue(goodsType) * (1 + mgrTraveler.getPlaceRise(stayPlaceId, goodsType) / 100);
  }
  static doSellCarriageGoods(goodsType: number): boolean {
    const carriage = mgrTraveler.getCarriageInfo(goodsType);
    if (carriage.goodsArr.length === 0 || mgrTraveler.isOnTripIng()) return false;
    const price = mgrTraveler.getSellPrice(goodsType);
    carriage.goodsArr = [];
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, price, PAID_FOR.train);
    mgrTraveler.saveRecord();
    return true;
  }
  static doUnlockCarriage(goodsType: number): void {
    const { mgrBag, mgrTip } = game;
    const price = cfg.get_traveler_goods_type_db(goodsType)?.unlockPrice;
    if (price === undefined || mgrTraveler.isCarriageUnlocked(goodsType)) return;
    if (!mgrBag.pay(price)) {
      mgrTip.showMsgTip('钱不够');
      return;
    }
    mgrTraveler.record.carriageUnlocked.push(goodsType);
    mgrTraveler.saveRecord();
  }
  static doDoubleCarriage(goodsType: number): boolean {
    if (mgrTraveler.isCarriageUpLimitDouble(goodsType)) return false;
    mgrTraveler.record.carriageUpLimitDouble.push(goodsType);
    mgrTraveler.saveRecord();
    return true;
  }

  // ——— rumours

  static identify(): void {
    mgrTraveler.record.bigMsgInfo.bIdentify = true;
    mgrTraveler.saveRecord();
  }
  /** Spreads a new rumour if one is due. It names several places, of which only some really pay more. */
  static _tryRefreshBigMsg(bForce: boolean): boolean {
    const { record, config, now } = mgrTraveler;
    const bDue = bForce || now >= record.msgLastRereshTime + 3600 * config.msgRefreshSpacing;
    const next = bDue && RoundTableProbability(mgrTraveler.otherRumours(), 'weight');
    if (next) mgrTraveler.spread(next);
    const here = record.tripInfo ? undefined : mgrTraveler.getSmallMsgInfo(record.stayPlaceId);
    const bNew = !!here && !here.bArrive;
    if (bNew) here.bArrive = true;
    return !!next || bNew;
  }
  private static otherRumours(): TravelerBigMsgRow[] {
    return Object.values(cfg.get_traveler_big_msg_db_map()).filter(({ id }) => id !== mgrTraveler.record.bigMsgInfo.msgId);
  }
  private static spread({ id, places, placeCount, effects, effectCount }: TravelerBigMsgRow): void {
    const { record, now } = mgrTraveler;
    const { bigMsgInfo } = record;
    record.msgLastRereshTime = now;
    Object.assign(bigMsgInfo, { msgId: id, effectPlaceIds: randomGotArrayDatas(places, placeCount), bIdentify: false });
    for (const place of mgrTraveler.otherPlaces()) {
      const old = bigMsgInfo.placeInfos[place];
      if (old?.bHold && old.holdEndTime > now) continue;
      const { price } = cfg.get_traveler_place_db(place)!;
      bigMsgInfo.placeInfos[place] = {
        ...silent(),
        msgId: id,
        effects: randomGotArrayDatas(effects, effectCount).map((type) => [type, random(...price)]),
        bTrue: bigMsgInfo.effectPlaceIds.includes(place),
      };
    }
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrTraveler: typeof mgrTraveler;
  }
}

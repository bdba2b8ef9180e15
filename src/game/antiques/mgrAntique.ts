import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { type ItemMark, marksOf } from '@/world/items/marks';
import { GameManager } from '@/zvframework/GameManager';
import { type Game, game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { wanderers } from '@/zvframework/leadTo';
import { drawByWeight, random, randomGotArrayDatas } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { settleTreasure } from './auction/settleTreasure';
import { changeOf, type Flaws, generateFlawIds, laidOut, MARKS, QUESTIONS, repairAddOf } from './deals';
import { _analogData, _debugAddRepairInfos, _debugCalcConsole, _debugGenerateAntiqueInfo } from './makers';
import type { AntiqueBaseConfigRow } from './rows';

export type Treasure = ReturnType<Game['mgrSalvage']['getAllTreasureItems']>[number];
/** An antique on offer at the dealer's. */
export interface Offer extends Flaws {
  antiqueId: number;
  price: number;
  bBuyed: boolean;
}
/** Kept while the page is closed: a bought antique with its questions, or an auction of the player's own treasure. */
export interface Deal {
  uuid: number;
  antiqueId: number;
  fee: number;
  /** Ids of its good marks. */
  good: number[];
  /** `asked`: ids of the marks asked about. `changes`: 元 by which each answer moved the price. */
  asked: number[];
  changes: number[];
  /** Bids so far if this is an auction; 0 for a bought antique. */
  bids: number;
  /** Whether the last bid is the player's. */
  bMine: boolean;
}
/** The marks of a thing, in the form that early saves have. */
export interface RepairInfo {
  antiqueId: number;
  flawInfos: { flawId: number; bRepaired: boolean; posIdx: number }[];
}

const GOLD = ItemConst.ITEM_ID_GOLD;
const [DEALER, PAVILION] = ['NPCantiquerian', 'Buildingjianbaoge'] as const;
const OFFERS = 3;
const REPAIRS_PER_THING = 3;
const REPAIR_VISITS_A_DAY = 3;
/** Game minutes that an identification, the questions about a thing, or a repair take. */
export const LOOKS = 10;
const LAST_SALE_HOUR = 21;
const SIDE = MARKS / 2;
/** Number of good marks on a thing that wasn't bought at the dealer's. */
const GOOD_MARKS = [2, 5] as const;

const oldRepair: RepairInfo = { antiqueId: 0, flawInfos: listOf({ flawId: 0, bRepaired: false, posIdx: 0 }) };
const fresh = () => ({
  curShowAntiques: listOf<Offer>({ antiqueId: 0, price: 0, goodFlawIds: listOf(0), badFlawIds: listOf(0), bBuyed: false }),
  /** −1: not set yet. */
  refreshAntiqueCount: -1,
  todayRepairCount: 0,
  /** Only in early saves; read once. */
  repairInfos: mapOf(oldRepair),
});

/**
 * Antiques: bought at the dealer's, asked about, identified and repaired. All that is known about one is stored in its marks, and so moves with the
 * item.
 */
export class mgrAntique extends GameManager {
  static override readonly RECORD_KEY = 'mgrAntique';
  static baseConfig: AntiqueBaseConfigRow;
  private static record = fresh();

  static override onLoad(): void {
    mgrAntique.baseConfig = { ...cfg.get_antique_base_config_db(1)! };
    mgrAntique.record = mgrAntique.read(fresh());
    const { record } = mgrAntique;
    record.curShowAntiques = record.curShowAntiques.filter(({ antiqueId }) => cfg.get_antique_item_db(antiqueId));
    if (record.refreshAntiqueCount < 0) record.refreshAntiqueCount = mgrAntique.baseConfig.dailyRefreshCount;
  }
  static override onStart(): void {
    // Without an unidentified treasure the player is led to the dealer, to buy one first.
    const isUnknown = ({ param }: Treasure) => !param.bIdentify;
    const next = () => (game.mgrSalvage.getAllTreasureItems().some(isUnknown) ? PAVILION : DEALER);
    wanderers.appraisal = { bDoor: true, where: () => game.mgrGame.getWayTo(next()) };
    mgrAntique.generateRepairInfos();
    if (mgrAntique.record.curShowAntiques.length === 0) mgrAntique.generateAntiqueInfo();
  }
  static saveRecord(): void {
    mgrAntique.save(mgrAntique.record);
  }
  static enterNextDay(): void {
    mgrAntique.record.refreshAntiqueCount = mgrAntique.baseConfig.dailyRefreshCount;
    mgrAntique.record.todayRepairCount = 0;
    mgrAntique.saveRecord();
  }

  /** Returns a treasure in the bag; undefined if it is elsewhere. */
  static getTreasure(uuid: number): Treasure | undefined {
    return game.mgrSalvage.getAllTreasureItems().find(({ param }) => param.uuid === uuid);
  }
  static priceOfLook({ param }: Treasure): number {
    return cfg.get_treasure_identification_item_db(param.treasureItemId)?.identificationCost ?? 0;
  }
  /** Pays for an identification and sets the result at once, also if the player doesn't wait for the words. Returns why it failed, or null. */
  static identify(treasure: Treasure): string | null {
    const { mgrBag, mgrSalvage, mgrShift, mgrTask } = game;
    const { param } = treasure;
    if (!mgrBag.pay(mgrAntique.priceOfLook(treasure), ITEM_REASON_DB_ID.treasureIdentified)) return '余额不足!';
    mgrSalvage.identifyTreasureItem(param.treasureItemId, param.uuid);
    mgrShift.owe(60 * LOOKS);
    mgrTask.commitData('MSG_FINISH_TREASURE_IDENTIFY', 1);
    return null;
  }

  // ——— the dealer's offers

  static getCurAntiqueInfo(): readonly Offer[] {
    return mgrAntique.record.curShowAntiques;
  }
  static getAntiqueInfo(antiqueId: number): Offer | undefined {
    return mgrAntique.record.curShowAntiques.find((offer) => offer.antiqueId === antiqueId);
  }
  /** Draws new offers. Dear levels are shown only if the player has the money in hand. */
  static generateAntiqueInfo(): void {
    const gold = game.mgrBag.gold;
    const levels = Object.values(cfg.get_antique_item_level_db_map()).filter(({ id, limitMoney }) => id === 1 || gold > limitMoney);
    const bEven = game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
    const level = drawByWeight(
      levels.map(({ id, weight }) => [id, weight] as const),
      bEven,
    );
    mgrAntique.showLevel(level!);
  }
  /** Offers three things of this level. */
  static showLevel(level: number): void {
    const rows = Object.values(cfg.get_antique_item_db_map()).filter((row) => row.level === level);
    mgrAntique.record.curShowAntiques = randomGotArrayDatas(rows, OFFERS).map(({ id, bossPriceRange, goodNum, ownFlawId }) => ({
      antiqueId: id,
      ...generateFlawIds(random(...goodNum), ownFlawId),
      price: random(...bossPriceRange),
      bBuyed: false,
    }));
    mgrAntique.saveRecord();
  }
  static getRefreshAntiqueCount(): number {
    return mgrAntique.record.refreshAntiqueCount;
  }
  static tryUseRefreshAntiqueCounr(): boolean {
    const { record } = mgrAntique;
    if (record.refreshAntiqueCount <= 0) return false;
    record.refreshAntiqueCount--;
    mgrAntique.saveRecord();
    return true;
  }
  /** Allows one more look at other things, for a video. */
  static resetRefreshAntiqueCount(): void {
    mgrAntique.record.refreshAntiqueCount = Math.max(1, mgrAntique.record.refreshAntiqueCount);
    mgrAntique.saveRecord();
  }

  // ——— buying an antique

  static whyNoVisit(): string | null {
    return game.mgrGameTimer.getHour() > LAST_SALE_HOUR ? '太晚了,已经9点了,明天再来吧!' : null;
  }
  static whyNoRoom(): string | null {
    return game.mgrSalvage.isCanOpenIronBox() ? null : '持有的宝物数量已达上限,先去出售或者拍卖一部分吧!';
  }
  /**
   * Takes the fee, gives the player the thing and begins the questions. Returns why it failed, null on success, and undefined if the thing is sold
   * already.
   */
  static buyAntique(antiqueId: number): string | null | undefined {
    const { mgrGameTimer, mgrGameVip, mgrSalvage, mgrShift } = game;
    const offer = mgrAntique.getAntiqueInfo(antiqueId);
    if (!offer || offer.bBuyed) return undefined;
    const fee = mgrGameVip.priceOf(offer.price);
    if (!mgrGameVip.pay(offer.price, ITEM_REASON_DB_ID.antiqueFee)) return '余额不足!';
    const { uuid } = mgrSalvage.addItem(antiqueId)!.param;
    mgrAntique.mark(antiqueId, uuid, offer);
    offer.bBuyed = true;
    mgrAntique.saveRecord();
    mgrShift.keep('mgrAntique', { ...mgrAntique.freshShift, uuid, antiqueId, fee, good: offer.goodFlawIds });
    mgrGameTimer.trySkipTime(60 * LOOKS);
    return null;
  }
  /** 元 that the answers can add to a fee at most. */
  static mostRise(fee: number): number {
    const flaws = Object.values(cfg.get_antique_flaw_db_map());
    const most = Math.max(...flaws.flatMap(({ priceRatioRange, priceRatioRange2 }) => [...priceRatioRange, ...priceRatioRange2]));
    return QUESTIONS * Math.ceil((fee * most) / 100);
  }
  static getDeal(): Deal | undefined {
    return game.mgrShift.kept('mgrAntique');
  }
  /** All prices from the fee to the last answer. */
  static pricesOf({ fee, changes }: Deal): number[] {
    const prices = [fee];
    for (const change of changes) prices.push(prices.at(-1)! + change);
    return prices;
  }
  static priceOf(deal: Deal): number {
    return mgrAntique.pricesOf(deal).at(-1)!;
  }
  /** Returns the answer about a mark. It is stored at once, so that closing the page can't undo it. */
  static ask(flawId: number): { bGood: boolean; change: number } | undefined {
    const deal = mgrAntique.getDeal();
    if (!deal || deal.asked.length >= QUESTIONS || deal.asked.includes(flawId)) return undefined;
    const bGood = deal.good.includes(flawId);
    const change = changeOf(deal.fee, flawId, bGood);
    game.mgrShift.keep('mgrAntique', { ...deal, asked: [...deal.asked, flawId], changes: [...deal.changes, change] });
    return { bGood, change };
  }
  /** Ends a deal, once: the player gets back by how much the price fell, or pays by how much it rose. */
  static closeDeal(): Deal | undefined {
    const deal = mgrAntique.getDeal();
    if (!deal) return undefined;
    game.mgrShift.close('mgrAntique');
    game.mgrBag.addItemAmount(GOLD, deal.fee - mgrAntique.priceOf(deal), ITEM_REASON_DB_ID.antiqueSettled);
    return deal;
  }
  static readonly freshShift: Deal = {
    ...{ uuid: 0, antiqueId: 0, fee: 0, good: listOf(0), asked: listOf(0), changes: listOf(0) },
    ...{ bids: 0, bMine: false },
  };
  /** Called when the player comes back to a closed page. Questions go on where they were; an auction has ended meanwhile. */
  static settleShift({ uuid, antiqueId, fee, bids, bMine }: Deal): void {
    if (bids === 0) {
      game.mgrDirector.openDialog('vAntiqueAskDialog', { itemId: antiqueId, originPrice: fee });
      return;
    }
    const treasure = game.mgrSalvage.getTreasureById(antiqueId, uuid);
    if (!treasure) {
      game.mgrShift.close('mgrAntique');
      return;
    }
    game.mgrTip.showMsgTip('你走的时候，锤子落了。');
    const { view, context } = settleTreasure(treasure, fee, bids, bMine);
    game.mgrDirector.openDialog(view, { ...context, fOnDialogClose: () => game.mgrShift.passHours() });
  }

  // ——— marks

  /** Draws places for four marks on the front and four on the back. */
  static generateAntiquePosIdxs(antiqueId: number): [front: number[], back: number[]] {
    const half = Math.floor((cfg.get_antique_item_db(antiqueId)?.poses.length ?? 0) / 2);
    const places = (from: number): number[] =>
      randomGotArrayDatas(
        Array.from({ length: half }, (_, i) => from + i),
        SIDE,
      );
    return [places(0), places(half)];
  }
  static addRepairInfo(antiqueId: number, uuid: number, flawIds: readonly number[], posIdxs: readonly number[]): void {
    const marks = flawIds.map((id, i): ItemMark => ({ id, place: posIdxs[i]!, bBack: i >= SIDE, bDone: false, changePrice: 0 }));
    mgrAntique.setMarks(game.mgrSalvage.getTreasureById(antiqueId, uuid), marks);
  }
  private static mark(antiqueId: number, uuid: number, flaws: Flaws): void {
    const { ownFlawId } = cfg.get_antique_item_db(antiqueId)!;
    mgrAntique.addRepairInfo(antiqueId, uuid, laidOut(flaws, ownFlawId), mgrAntique.generateAntiquePosIdxs(antiqueId).flat());
  }
  private static setMarks(thing: Treasure | undefined, marks: readonly ItemMark[]): void {
    if (thing) game.mgrItems.setItemParamValue(thing.itemId, thing.param, ['marks'], [marks]);
  }
  /** Gives marks to antiques that weren't bought at the dealer's. */
  private static generateRepairInfos(): void {
    for (const { param } of game.mgrSalvage.getAllTreasureItems()) {
      const { treasureItemId, uuid } = param;
      if (!cfg.get_antique_item_db(treasureItemId) || mgrAntique.canShowRepair(uuid)) continue;
      mgrAntique.mark(treasureItemId, uuid, generateFlawIds(random(...GOOD_MARKS), cfg.get_antique_item_db(treasureItemId)!.ownFlawId));
    }
  }
  static getMarks(uuid: number): ItemMark[] {
    const thing = mgrAntique.getTreasure(uuid);
    return thing ? marksOf(thing) : [];
  }
  /** The marks of a thing in the form of early saves; undefined without marks. */
  static getRepairInfo(uuid: number): RepairInfo | undefined {
    const thing = mgrAntique.getTreasure(uuid);
    if (!thing || !mgrAntique.canShowRepair(uuid)) return undefined;
    const flawInfos = marksOf(thing).map(({ id, bDone, place }) => ({ flawId: id, bRepaired: bDone, posIdx: place }));
    return { antiqueId: thing.param.treasureItemId, flawInfos };
  }
  static get newRepairInfos(): Record<number, RepairInfo> {
    const infos = game.mgrSalvage.getAllTreasureItems().map(({ param }) => [param.uuid, mgrAntique.getRepairInfo(param.uuid)] as const);
    return Object.fromEntries(infos.filter((entry): entry is [number, RepairInfo] => entry[1] !== undefined));
  }
  static deleteRepairInfo(uuid: number): void {
    mgrAntique.setMarks(mgrAntique.getTreasure(uuid), []);
  }

  /** 元 that the player gets for a treasure: more for antiques while the radio recommends them. */
  static earningsOf({ param }: Treasure, gold: number): number {
    return cfg.get_antique_item_db(param.treasureItemId) ? game.mgrRadioStation.settlement('ANTIQUE_EARNINGS', gold) : gold;
  }

  // ——— mending

  static getAllRepairUid(): number[] {
    mgrAntique.generateRepairInfos();
    return game.mgrSalvage
      .getAllTreasureItems()
      .filter((thing) => thing.param.bIdentify && marksOf(thing).length > 0)
      .map(({ param }) => param.uuid);
  }
  /** Only things with marks can be mended. */
  static canShowRepair(uuid: number): boolean {
    return mgrAntique.getMarks(uuid).length > 0;
  }
  static getCanRepairCount(uuid: number): [done: number, allowed: number] {
    return [mgrAntique.getMarks(uuid).filter(({ bDone }) => bDone).length, REPAIRS_PER_THING];
  }
  static canRepair(uuid: number, bTip = false): boolean {
    const [done, allowed] = mgrAntique.getCanRepairCount(uuid);
    if (done >= allowed && bTip) game.mgrTip.showMsgTip('再修就成新的了。');
    return done < allowed;
  }
  static doRepair(uuid: number, index: number, priceAdd: number): void {
    const thing = mgrAntique.getTreasure(uuid);
    if (!thing) return;
    const marks = marksOf(thing).map((mark, i) => (i === index ? { ...mark, bDone: true, changePrice: priceAdd } : mark));
    game.mgrItems.setItemParamValue(thing.itemId, thing.param, ['marks', 'price'], [marks, thing.param.price + priceAdd]);
  }

  /** Repairs a mark, or destroys the thing. A failure is saved at once, so that the player can't start again from an older save. */
  static repair(uuid: number, index: number, chance: number): boolean {
    const thing = mgrAntique.getTreasure(uuid);
    const mark = mgrAntique.getMarks(uuid)[index];
    if (!thing || !mark || mark.bDone || !mgrAntique.canRepair(uuid)) return false;
    game.mgrShift.owe(60 * LOOKS);
    if (random(100) <= chance) {
      mgrAntique.doRepair(uuid, index, repairAddOf(mark.id, thing.param.price));
      return true;
    }
    game.mgrSalvage.deleteTreasureItem(thing);
    game.mgrRecord.automaticUpload();
    game.mgrRecord.tryWriteCurRecord({ bHideUiTip: true, bNeedHideTip: true });
    return false;
  }

  static getTodayRepairCount(): [used: number, allowed: number] {
    return [mgrAntique.record.todayRepairCount, REPAIR_VISITS_A_DAY];
  }
  static canTodayRepair(): boolean {
    return mgrAntique.record.todayRepairCount < REPAIR_VISITS_A_DAY;
  }
  static useTodayRepairCount(): void {
    mgrAntique.record.todayRepairCount++;
    mgrAntique.saveRecord();
  }
  /** Allows one more repair visit today, for a video. */
  static resetTodayRepairCount(): void {
    mgrAntique.record.todayRepairCount = Math.min(mgrAntique.record.todayRepairCount, REPAIR_VISITS_A_DAY - 1);
    mgrAntique.saveRecord();
  }

  static readonly _debugGenerateAntiqueInfo = _debugGenerateAntiqueInfo;
  static readonly _debugAddRepairInfos = _debugAddRepairInfos;
  static readonly _debugCalcConsole = _debugCalcConsole;
  static readonly _analogData = _analogData;

  // ——— records of earlier versions

  static getOldRepairInfo(treasureId: number): RepairInfo | undefined {
    return mgrAntique.record.repairInfos[treasureId];
  }
  /** Takes over the repairs of an early save. `repairs`: by the new ids of their things. */
  static transformIdFollowMgrSalvage(repairs: ReadonlyMap<number, RepairInfo>): void {
    for (const [uuid, { flawInfos }] of repairs) {
      const marks = flawInfos.map(
        ({ flawId, bRepaired, posIdx }, i): ItemMark => ({
          id: flawId,
          place: posIdx,
          bBack: i >= SIDE,
          bDone: bRepaired,
          changePrice: 0,
        }),
      );
      mgrAntique.setMarks(mgrAntique.getTreasure(uuid), marks);
    }
    mgrAntique.record.repairInfos = {};
    mgrAntique.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAntique: typeof mgrAntique;
  }
}

import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { sum } from '@/zvframework/tools/data';
import { RoundTableProbability, random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { MATERIAL_TYPE } from './materialType';
import { ENVELOPE, STEEL_PRICE } from './steelPrice';
import { endShift, type HallShift, noWork } from './workshop/endShift';

/** Kinds of open ends: of a furnace, of a pipe, and above a mould. */
export const PIPE_COLLIDER_TYPE = { start: 1, interface: 2, export: 3 } as const;

interface FactoryRecord {
  /** 元 for a ton; 0 until the first price is drawn. */
  steelDailyPrice: number;
  /** Turnover in 元, by material. */
  flowVolume: Record<number, number>;
  /** Tons of steel left for the furnaces. */
  curRestSteel: number;
  /** The day of the last order of steel. */
  buySteelDayIndex: number;
  buyWoodsDayIndex: number;
  /** The player's logs: rows of `wood_workshop_wood_db`, one entry for each log. */
  haveWoodIds: number[];
  bOpenedSteelExplain: boolean;
  bOpenedWoodExplain: boolean;
  bOpenedTileExplain: boolean;
  /** Part of old saves: a compensation was given. */
  bCompensate_2022_12_13: boolean;
  /** Today's lots of the two dealers; empty until they are drawn. */
  woodLots: Record<number, WoodLot>;
  /** The bribe that the driver offers today: a row of `steel_workshop_rebates_db`, or 0. */
  offeredToday: number;
}
interface WoodLot {
  woodIds: number[];
  /** How often the player may still look at single logs today. */
  checkTime: number;
  price: number;
}
/** The shape of a log. In a flaw, x counts from the left end, y from the middle line. */
export interface WoodShape {
  prefabUrl: string;
  width: number;
  height: number;
  flaws: { icon: string; x: number; y: number; scale: number }[];
}

const REBATE_STORY = 320_001_110;

/** 祁厂长's factory: its stores of steel and logs, and the turnover of its three workshops. */
export class mgrMaterialsFactory extends GameManager {
  static override readonly RECORD_KEY = 'mgrMaterialsFactory';
  static readonly MATERIAL_TYPE = MATERIAL_TYPE;
  static readonly PIPE_COLLIDER_TYPE = PIPE_COLLIDER_TYPE;
  private static record: FactoryRecord;
  private static rebatesId: number;
  private static buyedSteelBudget: number;

  static override onLoad(): void {
    mgrMaterialsFactory.record = mgrMaterialsFactory.read<FactoryRecord>({
      steelDailyPrice: 0,
      flowVolume: mapOf(0),
      curRestSteel: 0,
      buySteelDayIndex: 0,
      buyWoodsDayIndex: 0,
      haveWoodIds: listOf(0),
      bOpenedSteelExplain: false,
      bOpenedWoodExplain: false,
      bOpenedTileExplain: false,
      bCompensate_2022_12_13: false,
      woodLots: mapOf({ woodIds: listOf(0), checkTime: 0, price: 0 }),
      offeredToday: 0,
    });
    const { record } = mgrMaterialsFactory;
    record.haveWoodIds = record.haveWoodIds.filter((id) => cfg.get_wood_workshop_wood_db(id));
    mgrMaterialsFactory.rebatesId = 0;
    mgrMaterialsFactory.buyedSteelBudget = 0;
    // Prices and lots are saved, so that closing the game doesn't draw better ones.
    if (!record.steelDailyPrice) mgrMaterialsFactory.generateDailySteelInfo();
    if (Object.keys(record.woodLots).length === 0) mgrMaterialsFactory.generateDailyWoodsInfo();
  }
  private static keep(change: Partial<FactoryRecord>): void {
    Object.assign(mgrMaterialsFactory.record, change);
    mgrMaterialsFactory.save(mgrMaterialsFactory.record);
  }

  // ——— workshops and turnover

  static getFlowVolume(type: number): number {
    return mgrMaterialsFactory.record.flowVolume[type] ?? 0;
  }
  static addFlowVolume(type: number, amount: number): void {
    mgrMaterialsFactory.record.flowVolume[type] = mgrMaterialsFactory.getFlowVolume(type) + amount;
    mgrMaterialsFactory.keep({});
  }
  static isUnlockMaterialCompany(workshop: number): boolean {
    const row = cfg.get_workshop_open_db(workshop);
    return !!row && mgrMaterialsFactory.getFlowVolume(row.openNeed[0]) >= row.openNeed[1];
  }
  static sendTaskMsg(): void {
    const { getFlowVolume } = mgrMaterialsFactory;
    game.mgrTask.commitData('MSG_MATERIAL_FACTORY_FINISH_WOOD_VOLUME', getFlowVolume(MATERIAL_TYPE.wood));
    game.mgrTask.commitData('MSG_MATERIAL_FACTORY_FINISH_STEEL_VOLUME', getFlowVolume(MATERIAL_TYPE.steel));
    game.mgrTask.commitData('MSG_MATERIAL_FACTORY_FINISH_TILE_VOLUME', getFlowVolume(MATERIAL_TYPE.tile));
  }

  static readonly freshShift = noWork;
  static settleShift(shift: HallShift): void {
    endShift(shift);
  }

  // ——— steel

  static getCurRestSteel(): number {
    return mgrMaterialsFactory.record.curRestSteel;
  }
  static addRestSteel(tons: number): void {
    mgrMaterialsFactory.setRestSteel(mgrMaterialsFactory.getCurRestSteel() + tons);
  }
  static setRestSteel(tons: number): void {
    // Rounded to hundredths, so that pouring out and sweeping up leaves the amount as it was.
    mgrMaterialsFactory.keep({ curRestSteel: Math.max(0, Math.round(tons * 100) / 100) });
  }
  static getSteelDailyPrice(): number {
    return mgrMaterialsFactory.record.steelDailyPrice;
  }
  static generateDailySteelInfo(): void {
    mgrMaterialsFactory.thinkOfRebate();
    mgrMaterialsFactory.keep({ steelDailyPrice: random(...STEEL_PRICE) });
  }
  /** Orders steel. The factory pays for it. */
  static setBuyedSteelWeight(tons: number): void {
    mgrMaterialsFactory.buyedSteelBudget = tons * mgrMaterialsFactory.getSteelDailyPrice();
    mgrMaterialsFactory.rebatesId = mgrMaterialsFactory.record.offeredToday;
    mgrMaterialsFactory.record.buySteelDayIndex = game.mgrGameTimer.getCurDayIndex();
    mgrMaterialsFactory.addRestSteel(tons);
  }
  static isSteelBoughtToday(): boolean {
    return mgrMaterialsFactory.record.buySteelDayIndex === game.mgrGameTimer.getCurDayIndex();
  }
  static whyNoSteel(): string | null {
    return mgrMaterialsFactory.isSteelBoughtToday() ? '今天的钢已经拉来了，明天再订！' : null;
  }
  static orderSteel(): void {
    game.mgrDirector.openDialog('vMaterialSteelBuyDialog', mgrMaterialsFactory.record.offeredToday ? { storyId: REBATE_STORY } : {});
  }

  // ——— the bribe

  private static thinkOfRebate(): void {
    const offers = Object.values(cfg.get_steel_workshop_rebates_db_map());
    mgrMaterialsFactory.record.offeredToday = random(1, ENVELOPE.orders) === 1 ? (randomOne(offers)?.id ?? 0) : 0;
  }
  /** Removes the bribe, and returns its amount in 元. */
  private static takeEnvelope(): number {
    const row = cfg.get_steel_workshop_rebates_db(mgrMaterialsFactory.rebatesId);
    mgrMaterialsFactory.rebatesId = 0;
    return row ? (row.rebates / 100) * mgrMaterialsFactory.buyedSteelBudget : 0;
  }
  static getRebates(): void {
    const rebates = Math.ceil(mgrMaterialsFactory.takeEnvelope());
    if (!rebates) return;
    game.mgrDirector.openDialog('vMaterialSteelMessageDialog', { rebates });
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, rebates, ITEM_REASON_DB_ID.steelEnvelope);
    mgrMaterialsFactory.keep({});
  }
  static punish(): void {
    const fine = Math.ceil(mgrMaterialsFactory.takeEnvelope() / 2);
    if (!fine) return;
    game.mgrTip.showMsgTip(`你被逮住了,处以罚金${fine}`);
    game.mgrBag.charge(fine, ITEM_REASON_DB_ID.steelEnvelopeFine);
    mgrMaterialsFactory.keep({});
  }

  // ——— logs

  static generateDailyWoodsInfo(): void {
    const { dailyWoodNum, dailyWoodPrice, dailyCheckTime } = cfg.get_wood_workshop_base_config_db(1)!;
    const amount = random(...dailyWoodNum);
    const lot = (): WoodLot => ({
      woodIds: Array.from({ length: amount }, () => mgrMaterialsFactory.drawWood()),
      checkTime: dailyCheckTime,
      price: random(...dailyWoodPrice),
    });
    mgrMaterialsFactory.keep({ woodLots: { 1: lot(), 2: lot() } });
  }
  private static drawWood(): number {
    return RoundTableProbability(Object.values(cfg.get_wood_workshop_wood_db_map()), 'weight')?.id ?? 1;
  }
  static get dailyWoodsInfo(): Record<number, WoodLot> {
    return mgrMaterialsFactory.record.woodLots;
  }
  static getWoodIds(lot: number): number[] {
    return mgrMaterialsFactory.dailyWoodsInfo[lot]?.woodIds ?? [];
  }
  static getWoodsPrice(lot: number): number {
    return mgrMaterialsFactory.dailyWoodsInfo[lot]?.price ?? 0;
  }
  static getRestCheckTime(lot: number): number {
    return mgrMaterialsFactory.dailyWoodsInfo[lot]?.checkTime ?? 0;
  }
  static checkWood(lot: number): void {
    const info = mgrMaterialsFactory.dailyWoodsInfo[lot];
    if (!info || info.checkTime <= 0) return;
    info.checkTime--;
    mgrMaterialsFactory.keep({});
  }
  /** Gives the player a lot that the caller has paid for. */
  static buyWoods(lot: number): void {
    mgrMaterialsFactory.record.buyWoodsDayIndex = game.mgrGameTimer.getCurDayIndex();
    mgrMaterialsFactory.addWoods(mgrMaterialsFactory.getWoodIds(lot));
  }
  static getHaveWoodNum(): number {
    return mgrMaterialsFactory.record.haveWoodIds.length;
  }
  static getHaveWoodIds(): number[] {
    return mgrMaterialsFactory.record.haveWoodIds;
  }
  static addWoods(woodIds: readonly number[]): void {
    mgrMaterialsFactory.record.haveWoodIds.push(...woodIds);
    mgrMaterialsFactory.keep({});
  }
  static useWood(index: number): void {
    if (index < 0) return;
    mgrMaterialsFactory.record.haveWoodIds.splice(index, 1);
    mgrMaterialsFactory.keep({});
  }
  /** Takes away all the player's logs, and returns what as many cost at the dealers'. */
  static takeLogs(): number {
    const { dailyWoodNum, dailyWoodPrice } = cfg.get_wood_workshop_base_config_db(1)!;
    const price = (mgrMaterialsFactory.getHaveWoodNum() * sum(dailyWoodPrice)) / sum(dailyWoodNum);
    if (price > 0) mgrMaterialsFactory.keep({ haveWoodIds: [] });
    return Math.round(price);
  }

  /** Draws the shape of a log; another one each time. */
  static generateWoodInfo(woodId: number): WoodShape {
    const row = cfg.get_wood_workshop_wood_db(woodId)!;
    const width = random(...row.width);
    const height = random(...row.height);
    const count = random(...row.flawNum);
    const stretches = randomGotArrayDatas(
      row.flawRanges.filter(([, to]) => to < width),
      count,
    );
    const flaws = stretches.map(([from, to]) => {
      const flaw = cfg.get_wood_workshop_wood_flaw_db(randomOne(row.flawIds)!)!;
      const scale = random(row.flawScale[0] * 100, row.flawScale[1] * 100) / 100;
      const half = height / 2 - (flaw.height * scale) / 2;
      const y = half < 2 ? 0 : random(-half + 10, half - 10);
      return { icon: flaw.icon, x: random(from, to), y, scale };
    });
    return { prefabUrl: row.prefab, width, height, flaws };
  }

  // ——— the explanations

  static isOpenedSteelExplain(): boolean {
    return mgrMaterialsFactory.record.bOpenedSteelExplain;
  }
  static openedSteelExplain(): void {
    mgrMaterialsFactory.keep({ bOpenedSteelExplain: true });
  }
  static isOpenedWoodExplain(): boolean {
    return mgrMaterialsFactory.record.bOpenedWoodExplain;
  }
  static openedWoodExplain(): void {
    mgrMaterialsFactory.keep({ bOpenedWoodExplain: true });
  }
  static isOpenedTileExplain(): boolean {
    return mgrMaterialsFactory.record.bOpenedTileExplain;
  }
  static openedTileExplain(): void {
    mgrMaterialsFactory.keep({ bOpenedTileExplain: true });
  }

  static readonly verbs: VerbsOf<'materials.buySteel' | 'materials.takeEnvelope'> = {
    'materials.buySteel': {
      test: () => mgrMaterialsFactory.whyNoSteel(),
      run: () => mgrMaterialsFactory.orderSteel(),
    },
    'materials.takeEnvelope': { run: () => (random() < ENVELOPE.goesWell ? mgrMaterialsFactory.getRebates() : mgrMaterialsFactory.punish()) },
  };
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** Orders steel, once a day, at the factory's expense. */
    'materials.buySteel': object;
    /** Takes the driver's bribe, which mostly goes well. */
    'materials.takeEnvelope': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrMaterialsFactory: typeof mgrMaterialsFactory;
  }
}

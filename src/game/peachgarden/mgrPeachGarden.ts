/*
 * Runs timed visits to a valley. Entering one lays a grid over it and fills cells with pits and
 * piles; strokes of the hoe lower the hit points of an exposed pile, and its contents then go onto
 * the ground. Finds that are picked up wait in the record until endDig moves them into the bag and
 * grants the experience. The record is what gets saved, while the grid, the hoe in use and the pit
 * underfoot are reset or worked out again on loading. onLoad has to run first, because the other
 * methods read the record and the tables that it prepares.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { VerbsOf } from '@/game/options/verbs';
import { GameController } from '@/world/control/GameController';
import type { Detection } from '@/world/digging/detection';
import { feel, pulse } from '@/world/digging/detector';
import { getHoes, heldHoe, nextHoe } from '@/world/digging/hoes';
import type { ItemStack } from '@/world/items/ItemStack';
import { mayWork } from '@/world/work/mayWork';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { drawByWeight, randomFloat, randomGotArrayDatas, randomNormal, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { MiningOutputRow, OreWeightRow, PeachGardenBaseConfigRow, PeachGardenPurityPriceRow } from './rows';

/**
 * Tells which id of a MapItem counts: oreId for ore, itemId for item; the other one is 0. The
 * numbers are stored in the record, so changing them would change the meaning of saved finds.
 */
export enum map_item_type {
  ore = 1,
  item = 2,
}
const HOE = 9301;
/**
 * Also decides the size of the grid in devideArea. Pits are saved by cell number, so another grid
 * would give the numbers in a running visit other places.
 */
const PITS = 20;
const DOOR = 'BuildingPeachGarden';
const HOURS = { from: 7, to: 18 };
/** Experience for a kilogram of the simplest ore. */
const EXP_PER_KILO = 3;
/** Attempts at finding a walkable spot. */
const TRIES = 12;

interface Ore {
  oreId: number;
  weight: number;
  pureness: number;
}
/**
 * A pile takes damage once bExpose is true, and curHp of 0 means that it is dug out. The id of its
 * ores stays 0; addMapOre gives out the real ids when they land on the ground.
 */
interface OrePile {
  maxHp: number;
  curHp: number;
  bExpose: boolean;
  ores: (Ore & { id: number })[];
}
export interface MapItem extends Ore {
  id: number;
  x: number;
  y: number;
  type: map_item_type;
  itemId: number;
}
/**
 * One field of the grid. x and y are its corner with the smallest coordinates, and divideId counts
 * from 1.
 */
interface Cell extends Point {
  divideId: number;
  width: number;
  height: number;
}
/** A visit to a valley, with everything that lies there. */
interface Dig {
  /**
   * 0 means that no visit is going on; isInDig relies on this.
   */
  curMiningAreaId: number;
  /** End in game seconds, so that a visit goes on after loading. */
  endTime: number;
  bAddedTime: boolean;
  /**
   * Keyed by divideId, as are the piles below. A pit can lack a pile if no output row fits the
   * valley and level.
   */
  pits: Record<number, Point>;
  orePiles: Record<number, OrePile>;
  mapItems: Record<number, MapItem>;
  /**
   * Last id given to a find on the ground. It is saved, so that finds made after loading don't
   * overwrite those still lying there.
   */
  lastId: number;
  ores: Ore[];
  specialItemIds: number[];
  /**
   * Experience gathered so far. It counts towards the level when the visit ends, not before.
   */
  willAddExp: number;
}
/**
 * Adds what outlasts a visit. noDig has none of these keys, so assigning it to the record clears
 * the visit and leaves level and experience alone.
 */
interface PeachRecord extends Dig {
  miningLevel: number;
  exp: number;
  /** Ores saved by earlier versions. */
  oreItems: Record<number, Ore[]>;
}

const noOre: Ore = { oreId: 0, weight: 0, pureness: 0 };
/**
 * A function rather than a constant, because visits push into these lists and write into these
 * maps. A shared object would carry the finds of one visit into the next.
 */
const noDig = (): Dig => ({
  curMiningAreaId: 0,
  endTime: 0,
  bAddedTime: false,
  pits: {},
  orePiles: {},
  mapItems: {},
  lastId: 0,
  ores: [],
  specialItemIds: [],
  willAddExp: 0,
});

/** Mining in the valleys of 桃源: visits, ores, and the player's level. */
export class mgrPeachGarden extends GameManager {
  static override readonly RECORD_KEY = 'mgrPeachGarden';
  static baseConfig: PeachGardenBaseConfigRow;
  /** Output by valley and level, and prices by type of ore. */
  static miningOutputConfigs: Record<number, Record<number, MiningOutputRow>> = {};
  static oreTypePriceConfigs: Record<number, PeachGardenPurityPriceRow[]> = {};
  /** Item id of the hoe in use during a visit; 0 otherwise. */
  static digToolId = 0;
  private static record: PeachRecord;
  private static dividedAreas: Cell[] = [];
  static bInDetect = false;
  static lastMoveDir: Point | null = null;
  /**
   * Pit at which the player stands and the point to strike, or null away from pits. It isn't
   * saved.
   */
  private static stay: { divideId: number; x: number; y: number } | null = null;

  static override onLoad(): void {
    // The empty lists and maps of noDig don't show what their entries look like, so sample entries
    // take their place here.
    const shape = { ...noDig(), pits: mapOf({ x: 0, y: 0 }), ores: listOf(noOre), specialItemIds: listOf(0) };
    const pile = { maxHp: 0, curHp: 0, bExpose: false, ores: listOf({ id: 0, ...noOre }) };
    const lying = { id: 0, x: 0, y: 0, type: 1, itemId: 0, ...noOre };
    mgrPeachGarden.record = mgrPeachGarden.read<PeachRecord>({
      ...shape,
      orePiles: mapOf(pile),
      mapItems: mapOf(lying),
      miningLevel: 1,
      exp: 0,
      oreItems: mapOf(listOf(noOre)),
    });
    const { record } = mgrPeachGarden;
    // Needed experience and digging speed are read from the row of this level without a check, so
    // a level without a row goes back to 1.
    if (!cfg.get_peach_garden_mining_level_db(record.miningLevel)) record.miningLevel = 1;
    // Drops finds whose item is no longer in the item table, before endDig can put them into the
    // bag.
    record.specialItemIds = record.specialItemIds.filter((itemId) => cfg.get_item_template_db(itemId));
    mgrPeachGarden.loadDefault();
    mgrPeachGarden.dividedAreas = [];
    mgrPeachGarden.bInDetect = false;
    mgrPeachGarden.lastMoveDir = null;
    mgrPeachGarden.stay = null;
    // The hoe isn't part of the record. After loading in the middle of a visit it is chosen as on
    // entering; outside a visit it is 0.
    mgrPeachGarden.digToolId = mgrPeachGarden.isInDig() ? heldHoe() || HOE : 0;
  }
  static loadDefault(): void {
    // Object.assign returns the class itself, so outputs and prices are the new empty tables
    // already stored in its fields, and filling them below fills the fields. Starting from empty
    // ones keeps price rows from doubling on a second load.
    const { miningOutputConfigs: outputs, oreTypePriceConfigs: prices } = Object.assign(mgrPeachGarden, {
      baseConfig: cfg.get_peach_garden_base_config_db(1)!,
      miningOutputConfigs: {},
      oreTypePriceConfigs: {},
    });
    // Makes the next use of oreWeightConfigs read its table again.
    mgrPeachGarden.oreWeights = null;
    cfg.forDb_mining_output_db((_id, row) => ((outputs[row.miningAreaId] ??= {})[row.miningLevel] = row));
    cfg.forDb_peach_garden_purity_price_db((_id, row) => (prices[row.oreType] ??= []).push(row));
  }
  private static oreWeights: Record<number, Record<number, OreWeightRow>> | null = null;
  /** Weights by ore and level. The table isn't loaded yet at the start, so it is read at the first use. */
  static get oreWeightConfigs(): Record<number, Record<number, OreWeightRow>> {
    if (mgrPeachGarden.oreWeights) return mgrPeachGarden.oreWeights;
    const weights: Record<number, Record<number, OreWeightRow>> = {};
    cfg.forDb_ore_weight_db((_id, row) => ((weights[row.oreId] ??= {})[row.miningLevel] = row));
    mgrPeachGarden.oreWeights = weights;
    return weights;
  }
  static override onStart(): void {
    // Running out of time doesn't end the visit here. It opens the dialog, and the finds stay in
    // the record until endDig is called.
    slot.every(0.5, () => {
      if (mgrPeachGarden.isInDig() && mgrPeachGarden.getRestTime() <= 0) mgrPeachGarden.openDigOver();
    });
  }
  /**
   * Writes the whole record. Small changes such as addOre, addSpecialItem, addWillAddExp and
   * exposeOrePile don't call it, so they are kept from the next save on.
   */
  static saveRecord(): void {
    mgrPeachGarden.save(mgrPeachGarden.record);
  }

  static readonly verbs: VerbsOf<'peach.enter'> = {
    'peach.enter': {
      // Opening hours and the need for a hoe are checked here alone. enterMiningArea checks
      // neither and falls back to HOE if none is held.
      run: ({ area }) => {
        if (!mayWork(HOURS)) return;
        if (heldHoe() === 0) game.mgrTip.showMsgTip('还没有采矿锄，助农中心有卖！');
        else mgrPeachGarden.enterMiningArea(area);
      },
    },
  };

  // ——— visit

  static isInDig(): boolean {
    return mgrPeachGarden.record.curMiningAreaId > 0;
  }
  static isInPeachGarden(): boolean {
    return mgrPeachGarden.isInDig();
  }
  static getCurMiningAreaId(): number {
    return mgrPeachGarden.record.curMiningAreaId;
  }
  static enterMiningArea(areaId: number): void {
    // Ends a visit to another valley first, so that its finds aren't lost.
    mgrPeachGarden.endDig();
    const { limitTime, dividePos1, dividePos2, enterLodingId } = cfg.get_mining_area_db(areaId)!;
    const { record } = mgrPeachGarden;
    // The limit is in game minutes and the clock in game seconds: a limit of 120 ends the visit
    // 7200 game seconds from now.
    const endTime = game.mgrGameTimer.getCurTime() + 60 * limitTime;
    // The valley has to be set before the pits are made, because getOutput looks up the contents
    // of piles by it.
    Object.assign(record, noDig(), { curMiningAreaId: areaId, endTime });
    const [from, to] = [game.mgrGame.getPathPointData(dividePos1)!, game.mgrGame.getPathPointData(dividePos2)!];
    game.mgrDirector.openDialog('vCurrency2LoadingDialog', {
      loadingId: enterLodingId,
      // The pits are made right away, while the player is moved when the loading dialog calls
      // back.
      callbackFunc: () => GameController.ins?.transmitToFunc(areaId === 1 ? 'AreaPeachGarden1In' : 'AreaPeachGarden2In'),
    });
    // generatePit keeps a grid that has enough cells. Without this line the second valley would
    // get its pits at the coordinates of the first.
    mgrPeachGarden.dividedAreas = [];
    mgrPeachGarden.generatePit(from, to, PITS);
    mgrPeachGarden.autoChangeToolId();
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    mgrPeachGarden.saveRecord();
    if (areaId === 2) game.mgrRecord.tryWriteCurRecord();
  }
  /** Game minutes left, which are real seconds in the valley. */
  static getRestTime(): number {
    return Math.max(0, (mgrPeachGarden.record.endTime - game.mgrGameTimer.getCurTime()) / 60);
  }
  /**
   * Counts from the old end and not from now: 2 minutes added when the time ran out 60 game
   * seconds ago leave 1 minute.
   */
  static addRestTime(minutes: number): void {
    mgrPeachGarden.record.endTime += 60 * minutes;
    mgrPeachGarden.record.bAddedTime = true;
    mgrPeachGarden.saveRecord();
  }
  static isAddedTime(): boolean {
    return mgrPeachGarden.record.bAddedTime;
  }
  static get restTime(): number {
    return mgrPeachGarden.getRestTime();
  }
  /**
   * Sets the time left from now on, so 5 puts the end 300 game seconds ahead. Unlike addRestTime
   * it neither marks the visit as prolonged nor saves.
   */
  static set restTime(minutes: number) {
    mgrPeachGarden.record.endTime = game.mgrGameTimer.getCurTime() + 60 * minutes;
  }
  /** Finds of this visit. */
  static get dugInfo(): { ores: Ore[]; specialItemIds: number[] } {
    return mgrPeachGarden.record;
  }
  private static openDigOver(): void {
    // The timer in onStart asks again and again while the time is up, so a dialog that is already
    // there must not be opened a second time.
    if (!Reflect.get(globalThis, 'vPeachGardenDigOverDialog')) game.mgrDirector.openDialog('vPeachGardenDigOverDialog');
  }
  /** Ends the visit and puts all finds into the bag, once, whatever has ended it. */
  static endDig(): void {
    const { record } = mgrPeachGarden;
    if (!mgrPeachGarden.isInDig()) return;
    // Takes hold of the finds before the record is cleared. The clearing puts new lists into the
    // record and leaves these untouched.
    const { ores, specialItemIds, willAddExp, pits } = record;
    // Clearing comes before handing out, so that isInDig is already false if endDig is called
    // again, and nothing is given twice.
    Object.assign(record, noDig());
    mgrPeachGarden.digToolId = 0;
    mgrPeachGarden.stay = null;
    for (const ore of ores) mgrPeachGarden.putOre(ore, false);
    for (const itemId of specialItemIds) game.mgrBag.addItemAmount(itemId, 1, '');
    mgrPeachGarden.learn(willAddExp);
    // Ores alone count for the task; a visit that brought only special items doesn't.
    if (ores.length > 0) game.mgrTask.commitData('MSG_FINISH_PEACH_GARDEN_DIG', 1);
    mgrPeachGarden.saveRecord();
    for (const divideId of Object.keys(pits)) MsgHandler.sendMsg('MSG_DELETE_PIT', { divideId: Number(divideId) });
    GameController.ins?.transmitToFunc(DOOR);
  }

  // ——— experience

  /** Whether the player has never brought anything home. */
  static isBeginner(): boolean {
    return mgrPeachGarden.record.miningLevel === 1 && mgrPeachGarden.record.exp === 0;
  }
  static getMiningLevel(): number {
    return mgrPeachGarden.record.miningLevel;
  }
  /**
   * The highest level is the one with no row after it.
   */
  static isMaxLevel(): boolean {
    return !cfg.get_peach_garden_mining_level_db(mgrPeachGarden.getMiningLevel() + 1);
  }
  /**
   * The record keeps the fraction, so small gains still add up although whole points are returned.
   */
  static getCurExp(): number {
    return Math.floor(mgrPeachGarden.record.exp);
  }
  static getCurNeedExp(): number {
    return cfg.get_peach_garden_mining_level_db(mgrPeachGarden.getMiningLevel())!.needExp;
  }
  /**
   * A kilogram gives 3 points at level 1 and 1.5 more for each further level. 2 kg of level 3 give
   * 2 × 3 × (0.5 + 1.5) = 12. An unknown ore counts as level 1.
   */
  static calcOreAddExp(oreId: number, weight: number): number {
    return weight * EXP_PER_KILO * (0.5 + (cfg.get_peach_garden_ore_db(oreId)?.level ?? 1) / 2);
  }
  static getWillAddExp(): number {
    return mgrPeachGarden.record.willAddExp;
  }
  static addWillAddExp(exp: number): void {
    mgrPeachGarden.record.willAddExp += exp;
  }
  /**
   * One visit can bring several levels, and the surplus carries over. If level 1 needs 10 and
   * level 2 needs 20, 25 points from nothing lead to level 2 with 15 left. At the highest level
   * experience just piles up.
   */
  private static learn(exp: number): void {
    const { record } = mgrPeachGarden;
    record.exp += exp;
    while (!mgrPeachGarden.isMaxLevel() && record.exp >= mgrPeachGarden.getCurNeedExp()) {
      record.exp -= mgrPeachGarden.getCurNeedExp();
      record.miningLevel++;
      game.mgrTip.showMsgTip(`挖矿等级升到${record.miningLevel}级！`);
    }
  }

  // ——— hoes

  static getAllHoe(): readonly number[] {
    return getHoes();
  }
  static changeDigToolId(itemId: number): void {
    mgrPeachGarden.digToolId = itemId;
  }
  static autoChangeToolId(): void {
    mgrPeachGarden.digToolId = heldHoe() || HOE;
  }

  // ——— piles

  static devideArea(a: Readonly<Point>, b: Readonly<Point>, count: number): Cell[] {
    let side = 2;
    while (side * side < count) side++;
    const [width, height] = [Math.abs(b.x - a.x) / side, Math.abs(b.y - a.y) / side];
    const [x, y] = [Math.min(a.x, b.x), Math.min(a.y, b.y)];
    return Array.from({ length: side * side }, (_, i) => ({
      divideId: i + 1,
      x: x + (i % side) * width,
      y: y + Math.floor(i / side) * height,
      width,
      height,
    }));
  }
  static generatePit(a: Readonly<Point>, b: Readonly<Point>, count: number): void {
    if (mgrPeachGarden.dividedAreas.length < count) mgrPeachGarden.dividedAreas = mgrPeachGarden.devideArea(a, b, count);
    mgrPeachGarden.record.pits = {};
    for (const cell of randomGotArrayDatas(mgrPeachGarden.dividedAreas, count)) mgrPeachGarden.dropPit(cell);
  }
  private static dropPit({ divideId, x, y, width, height }: Cell): void {
    const spot = () => ({ x: Math.round(randomFloat(x, x + width)), y: Math.round(randomFloat(y, y + height)) });
    const spots = Array.from({ length: TRIES }, spot);
    // Takes the first walkable spot. If none of the attempts is walkable, the first one is used
    // anyway, so the cell still gets its pit.
    mgrPeachGarden.record.pits[divideId] = spots.find((one) => game.mgrGame.isWalkable(one)) ?? spots[0]!;
    mgrPeachGarden.generateOrePileByDivideId(divideId);
    // Sent last, so that a listener already finds the pit and its pile in the record.
    MsgHandler.sendMsg('MSG_NEW_PIT', divideId);
  }
  static generateOrePileByDivideId(divideId: number): void {
    const pile = mgrPeachGarden.generateOrePileInfo();
    if (pile) mgrPeachGarden.record.orePiles[divideId] = pile;
  }
  private static getOutput(): MiningOutputRow | undefined {
    const { curMiningAreaId, miningLevel } = mgrPeachGarden.record;
    return mgrPeachGarden.miningOutputConfigs[curMiningAreaId]?.[miningLevel];
  }
  /**
   * Draws the number of ores first and then the kind of each. Ores without a weight row for the
   * current level drop out, so a pile can hold fewer than drawn. Its hit points follow from its
   * best ore.
   */
  static generateOrePileInfo(): OrePile | undefined {
    const output = mgrPeachGarden.getOutput();
    if (!output) return undefined;
    const ores = Array.from({ length: drawByWeight(output.oreNumWeight)! }, () => mgrPeachGarden.makeOre(drawByWeight(output.oreWeight)!)).filter(
      (ore) => ore !== null,
    );
    const hp = cfg.get_peach_garden_ore_level_db(mgrPeachGarden.levelOf(ores))!.hp;
    return { maxHp: hp, curHp: hp, bExpose: false, ores };
  }
  private static makeOre(oreId: number): (Ore & { id: number }) | null {
    const { miningLevel } = mgrPeachGarden.record;
    const row = mgrPeachGarden.oreWeightConfigs[oreId]?.[miningLevel];
    if (!row) {
      console.error('不存在oreWeightConfig', oreId, miningLevel);
      return null;
    }
    // Buffs act on the drawn weight before it is rounded to hundredths of a kilogram: 1.2345
    // becomes 1.23.
    const weight = game.mgrBuff.calcBuffValue(randomNormal(...row.weightRange), [E_BUFF_TYPE.PEACH_GARDEN_WEIGHT]);
    return { id: 0, oreId, weight: Math.round(weight * 100) / 100, pureness: cfg.get_peach_garden_ore_db(oreId)!.pureness };
  }
  /** Level of the best of these ores. */
  static levelOf(ores: readonly Ore[]): number {
    // The 1 in front gives an empty list level 1; Math.max of nothing would be -Infinity.
    return Math.max(1, ...ores.map(({ oreId }) => cfg.get_peach_garden_ore_db(oreId)?.level ?? 1));
  }
  /**
   * Object keys are strings, hence the conversion. Whole-number keys come in rising order, so the
   * lowest cell is first.
   */
  static getPits(): number[] {
    return Object.keys(mgrPeachGarden.record.pits).map(Number);
  }
  static getPitInfo(divideId: number): Point | undefined {
    return mgrPeachGarden.record.pits[divideId];
  }
  static getOrePileInfo(divideId: number): OrePile | undefined {
    return mgrPeachGarden.record.orePiles[divideId];
  }
  static isExposedOrePile(divideId: number): boolean {
    return mgrPeachGarden.getOrePileInfo(divideId)?.bExpose ?? false;
  }
  static exposeOrePile(divideId: number): void {
    const pile = mgrPeachGarden.getOrePileInfo(divideId);
    if (pile) pile.bExpose = true;
  }
  /**
   * Removes pit and pile together, after which the cell counts as free in generateNewPit. It sends
   * no message and doesn't save.
   */
  static deletePit(divideId: number): void {
    delete mgrPeachGarden.record.pits[divideId];
    delete mgrPeachGarden.record.orePiles[divideId];
  }
  /** Makes a new pit in another cell, because a dug place stays empty for a while. */
  static generateNewPit(divideId: number): void {
    if (!mgrPeachGarden.isInDig()) return;
    const { dividePos1, dividePos2 } = cfg.get_mining_area_db(mgrPeachGarden.getCurMiningAreaId())!;
    // The grid isn't saved, so after loading it is empty. The same corners and the same count give
    // the same cell numbers that the saved pits use.
    if (mgrPeachGarden.dividedAreas.length === 0)
      mgrPeachGarden.dividedAreas = mgrPeachGarden.devideArea(
        game.mgrGame.getPathPointData(dividePos1)!,
        game.mgrGame.getPathPointData(dividePos2)!,
        PITS,
      );
    // With 25 cells and 20 pits this leaves five to choose from, whether or not the dug pit has
    // been deleted yet.
    const free = mgrPeachGarden.dividedAreas.filter((cell) => cell.divideId !== divideId && !mgrPeachGarden.getPitInfo(cell.divideId));
    if (free.length > 0) mgrPeachGarden.dropPit(randomOne(free)!);
  }

  // ——— detector and hoe

  static getDetectionState(): Detection {
    const hidden = mgrPeachGarden
      .getPits()
      .filter((divideId) => !mgrPeachGarden.isExposedOrePile(divideId))
      .map((divideId) => mgrPeachGarden.getPitInfo(divideId)!);
    return feel(mgrPeachGarden, hidden, mgrPeachGarden.baseConfig.detectionRadius);
  }
  static tryExposeOrePile(): void {
    // The callback just announces the pulse; a pile is marked as shown through exposeOrePile.
    pulse(mgrPeachGarden, () => MsgHandler.sendMsg(MESSAGE.MSG_EXPOSE_ORE));
  }
  /** Notes the pit at which the player stands, and the point that the hoe strikes. */
  static stayPos(divideId: number, x: number, y: number): void {
    mgrPeachGarden.stay = { divideId, x, y };
  }
  /**
   * Leaving a pit counts only if it is still the noted one. After stayPos for 7 and then for 8, a
   * late levelPos for 7 leaves 8 in place.
   */
  static levelPos(divideId: number): void {
    if (mgrPeachGarden.stay?.divideId === divideId) mgrPeachGarden.stay = null;
  }
  static getCurStayDivideId(): number | null {
    return mgrPeachGarden.stay?.divideId ?? null;
  }
  static getCurStayPos(): Point | null {
    return mgrPeachGarden.stay;
  }
  static digOre(): void {
    const toolId = nextHoe(mgrPeachGarden.digToolId, '有福杂货');
    if (!toolId) return;
    // Stored before the animation, because strike wears down whatever hoe is noted here when the
    // animation calls back.
    mgrPeachGarden.digToolId = toolId;
    GameController.ins?.role?.playDigAnim(mgrPeachGarden.stay, toolId, () => mgrPeachGarden.strike());
  }
  private static strike(): void {
    // Wear comes first, so a stroke into empty ground or at a hidden pile costs durability too.
    if (!game.mgrFarm.subDurability(mgrPeachGarden.digToolId, true)) return;
    // Cells count from 1, so 0 finds no pile when the player stands at no pit.
    const pile = mgrPeachGarden.getOrePileInfo(mgrPeachGarden.getCurStayDivideId() ?? 0);
    if (!pile?.bExpose) return;
    if (pile.curHp <= 0) {
      game.mgrTip.showMsgTip('已经挖到底了!快看看有什么吧');
      return;
    }
    // Stops at 0: a pile with 3 hit points left and a speed of 5 ends at 0, not at -2.
    pile.curHp = Math.max(0, pile.curHp - cfg.get_peach_garden_mining_level_db(mgrPeachGarden.getMiningLevel())!.digSpeed);
    mgrPeachGarden.saveRecord();
  }
  /** Lets everything in a pile leap out onto the ground. */
  static showOres(divideId: number): void {
    const [pit, pile] = [mgrPeachGarden.getPitInfo(divideId), mgrPeachGarden.getOrePileInfo(divideId)];
    if (!pit || !pile) return;
    for (const { oreId, weight, pureness } of pile.ores) mgrPeachGarden.addMapOre(pit.x, pit.y, map_item_type.ore, oreId, 0, weight, pureness);
    const itemId = mgrPeachGarden.generateSpecialItem();
    if (itemId) mgrPeachGarden.addMapOre(pit.x, pit.y, map_item_type.item, 0, itemId);
    MsgHandler.sendMsg('MSG_DELETE_PIT', { divideId });
  }
  static generateSpecialItem(): number | undefined {
    const output = mgrPeachGarden.getOutput();
    // A ratio of 0.1 gives a find from about one pile in ten. Outside a visit, or without an
    // output row, there is none.
    return mgrPeachGarden.isInDig() && output && randomFloat(0, 1) < output.specialRatio ? drawByWeight(output.specialWeights) : undefined;
  }

  // ——— finds on the ground and in the basket

  static addMapOre(x: number, y: number, type: map_item_type, oreId: number, itemId: number, weight = 0, pureness = 0): void {
    // Counts up and doesn't reuse the id of a collected find during a visit; the first id is 1.
    const id = ++mgrPeachGarden.record.lastId;
    mgrPeachGarden.record.mapItems[id] = { id, x, y, type, oreId, itemId, weight, pureness };
    // Sent after storing, so that a listener can already look the find up with getOreInfo.
    MsgHandler.sendMsg('MSG_NEW_ORE', id);
  }
  static getMapItems(): number[] {
    return Object.keys(mgrPeachGarden.record.mapItems).map(Number);
  }
  static getOreInfo(id: number): MapItem | undefined {
    return mgrPeachGarden.record.mapItems[id];
  }
  /**
   * Takes the find off the ground without putting it into the basket. Calling addOre or
   * addSpecialItem before this saves both changes together.
   */
  static collect(id: number): void {
    delete mgrPeachGarden.record.mapItems[id];
    mgrPeachGarden.saveRecord();
  }
  static addOre(oreId: number, weight: number, pureness: number): void {
    mgrPeachGarden.record.ores.push({ oreId, weight, pureness });
  }
  static addSpecialItem(itemId: number): void {
    mgrPeachGarden.record.specialItemIds.push(itemId);
  }
  static getDugOres(): readonly Ore[] {
    return mgrPeachGarden.record.ores;
  }
  static getDugSpecialItems(): readonly number[] {
    return mgrPeachGarden.record.specialItemIds;
  }
  static getDugOresWeight(): number {
    return mgrPeachGarden.record.ores.reduce((sum, { weight }) => sum + weight, 0);
  }
  /**
   * Rounds to a tenth and drops a zero at the end: 1.26 becomes 1.3kg, and 2 becomes 2kg.
   */
  static handleOreWeight(weight: number): string {
    return `${Math.round(weight * 10) / 10}kg`;
  }

  // ——— ores at home

  static getItemIdByOreId(oreId: number): number | undefined {
    return cfg.get_peach_garden_ore_db(oreId)?.itemId;
  }
  /**
   * Each piece goes in singly under its own uuid, since two pieces of the same kind differ in
   * weight and purity. A kind without an item id is skipped.
   */
  private static putOre({ oreId, weight, pureness }: Ore, silent: boolean): void {
    const itemId = mgrPeachGarden.getItemIdByOreId(oreId);
    const param = { uuid: game.mgrItems.newUUId(), peach_oreId: oreId, weight, peach_pureness: pureness };
    if (itemId) game.mgrItems.putItem(itemId, 1, '', silent, param);
  }
  static transformToMgrItems(): void {
    for (const ore of Object.values(mgrPeachGarden.record.oreItems).flat()) mgrPeachGarden.putOre(ore, true);
  }
  static getAllOreItems(): ItemStack[] {
    return game.mgrItems.getAllItems([ItemConst.ITEM_FLAG_PEACH_GARDEN_ORE], false);
  }
  static getOreById(uuid: number): ItemStack | undefined {
    return mgrPeachGarden.getAllOreItems().find(({ param }) => param?.uuid === uuid);
  }
  static deleteOre(uuid: number): void {
    const ore = mgrPeachGarden.getOreById(uuid);
    // Pieces of one kind share an item id, so the param of this piece is passed along to tell
    // which one to take.
    if (ore) game.mgrItems.addItemAmount(ore.itemId, -1, '', false, ore.param, game.mgrItems.ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
  }
  /** Price in 元 for a kilogram. */
  static getOreTypePriceConfig(oreType: number, pureness: number): number {
    const reached = mgrPeachGarden.oreTypePriceConfigs[oreType]?.filter(({ purity }) => purity <= pureness) ?? [];
    return Math.max(0, ...reached.map(({ price }) => price));
  }
  static getAllSellItemIds(): number[] {
    return Object.values(cfg.get_peach_garden_mining_special_item_db_map()).map(({ id }) => id);
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'peach.enter': { area: number };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrPeachGarden: typeof mgrPeachGarden;
  }
}

/*
 * Holds the rules and the state of the treasure hunt, which the spots on the map and the dialogs
 * read and change. Once a day places are drawn; a pulse of the detector sends a message on which
 * nearby spots reveal themselves; strokes then bring up one find after another until the player
 * takes one. What lies in the ground is in `record` and is saved when places are drawn, revealed,
 * dug or emptied. Tool, place and pulse aren't saved. `loadDefault` has to fill the tables by area
 * and level before anything is drawn from them.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { GameController } from '@/world/control/GameController';
import type { Detection } from '@/world/digging/detection';
import { feel, pulse } from '@/world/digging/detector';
import { getHoes, heldHoe, nextHoe } from '@/world/digging/hoes';
import { mayWork } from '@/world/work/mayWork';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability, random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import type { DigTreasureBaseConfigRow, DigTreasureItemRow, DigTreasurePosRow } from './rows';

/** Strength of the detector's signal, by the names that its display uses. */
export const detection_state = { none: 'none', phase1: 'phase1', phase2: 'phase2', phase3: 'phase3' } as const satisfies Record<Detection, Detection>;

const [DETECTOR, IRON_BOX] = [ItemConst.ITEM_ID_DETECTOR, ItemConst.ITEM_ID_IRON_BOX];

/**
 * State of one place for the day. It goes from buried to exposed to dug, and back to untouched
 * when a find is taken. A stroke sets `itemId` and raises `digCount` together, so a hole with
 * strokes has a find.
 */
export interface TreasurePos {
  bTreasure: boolean;
  bExpose: boolean;
  digCount: number;
  /** Item that the last stroke brought up; 0 for none. */
  itemId: number;
}
/**
 * Builds a new object on each call, so that no two places share one. Elsewhere it is copied into
 * an existing record to reset it.
 */
const untouched = (): TreasurePos => ({ bTreasure: false, bExpose: false, digCount: 0, itemId: 0 });
/**
 * The index -1 means that nothing was buried yet, so the first `generateTreasurePos` of a new game
 * doesn't return early.
 */
const fresh = () => ({ treasurePosInfo: mapOf(untouched()), generateDayIndex: -1 });

/** The hunt for buried treasures, which lie at other places each day. The player needs a detector and a hoe. */
export class mgrDigTreasure extends GameManager {
  static override readonly RECORD_KEY = 'mgrDigTreasure';
  static readonly MOST_DIGS = 3;
  static baseConfig: DigTreasureBaseConfigRow;
  /** Hoe in the player's hand during a hunt; else 0. */
  static digToolId = 0;
  /** Direction in which the player last walked. */
  static lastMoveDir: Point | null = null;
  /**
   * True while a pulse runs, which blocks another one.
   */
  static bInDetect = false;
  /** Item that testers want to find next; 0 for none. */
  static _debugItemId = 0;
  /**
   * Places by `areaId`. Drawing areas first and a place second keeps two treasures out of one
   * area.
   */
  static treasurePosConfig: Record<number, DigTreasurePosRow[]> = {};
  /**
   * Items by `level`, for the second of the two draws in `generateTreasure`.
   */
  static treasureItemConfig: Record<number, DigTreasureItemRow[]> = {};
  /**
   * Digging place where the player stands, with the point that the hoe strikes; null away from
   * such places.
   */
  private static stay: { id: number; x: number; y: number } | null = null;
  private static record = fresh();

  /**
   * Static fields outlive a game, so each load has to reset them. If the two tables weren't
   * emptied, `loadDefault` would push the same rows onto the old lists again.
   */
  static override onLoad(): void {
    mgrDigTreasure.record = mgrDigTreasure.read(fresh());
    mgrDigTreasure.baseConfig = cfg.get_dig_treasure_base_config_db(1)!;
    mgrDigTreasure.digToolId = 0;
    mgrDigTreasure.lastMoveDir = null;
    mgrDigTreasure.bInDetect = false;
    mgrDigTreasure._debugItemId = 0;
    mgrDigTreasure.treasurePosConfig = {};
    mgrDigTreasure.treasureItemConfig = {};
    mgrDigTreasure.stay = null;
  }
  static override onStart(): void {
    mgrDigTreasure.loadDefault();
  }
  static saveRecord(): void {
    mgrDigTreasure.save(mgrDigTreasure.record);
  }
  static get treasurePosInfo(): Record<number, TreasurePos> {
    return mgrDigTreasure.record.treasurePosInfo;
  }

  // ——— buried treasures

  static loadDefault(): void {
    const { treasurePosInfo, treasurePosConfig, treasureItemConfig } = mgrDigTreasure;
    cfg.forDb_dig_treasure_pos_db((id, row) => {
      // Gives a place that the save doesn't know yet an empty record.
      const info = (treasurePosInfo[Number(id)] ??= untouched());
      // A saved find that is no longer in the item table has no text or level to show, so its hole
      // is reset, treasure included.
      if (info.itemId && !cfg.get_dig_treasure_item_db(info.itemId)) Object.assign(info, untouched());
      (treasurePosConfig[row.areaId] ??= []).push(row);
    });
    cfg.forDb_dig_treasure_item_db((_id, row) => {
      (treasureItemConfig[row.level] ??= []).push(row);
    });
    // Comes last: it draws from the table filled above, and expects a record for each place.
    mgrDigTreasure.generateTreasurePos();
  }
  /** Buries new treasures once a day. Finds that were left in their holes are gone. */
  static generateTreasurePos(): void {
    const { record, treasurePosInfo, treasurePosConfig, baseConfig } = mgrDigTreasure;
    const today = game.mgrGameTimer.getCurDayIndex();
    if (record.generateDayIndex === today) return;
    record.generateDayIndex = today;
    for (const info of Object.values(treasurePosInfo)) Object.assign(info, untouched());
    // With a range of [2, 4] and a draw of 3, three different areas are picked and one place in
    // each gets a treasure. Object keys are strings, hence the `Number`.
    for (const areaId of randomGotArrayDatas(Object.keys(treasurePosConfig), random(...baseConfig.treasureNumRange)))
      treasurePosInfo[randomOne(treasurePosConfig[Number(areaId)])!.id]!.bTreasure = true;
    mgrDigTreasure.saveRecord();
  }
  static enterNextDay(): void {
    mgrDigTreasure.generateTreasurePos();
  }
  static isHaveTreasure(id: number): boolean {
    return mgrDigTreasure.getTreasurePosInfo(id)?.bTreasure ?? false;
  }
  static isExposedTreasure(id: number): boolean {
    return mgrDigTreasure.getTreasurePosInfo(id)?.bExpose ?? false;
  }
  /**
   * Does nothing, and saves nothing, for an unknown place or one already revealed. Whether a
   * treasure lies there is for the caller to check.
   */
  static exposeTreasure(id: number): void {
    const info = mgrDigTreasure.getTreasurePosInfo(id);
    if (!info || info.bExpose) return;
    info.bExpose = true;
    mgrDigTreasure.saveRecord();
  }
  static getTreasurePosInfo(id: number): TreasurePos | undefined {
    return mgrDigTreasure.treasurePosInfo[id];
  }

  // ——— the hunt

  /** Begins the hunt, if the player has a hoe. */
  static beginDig(): void {
    const { mgrTip } = game;
    // Comes before the search for a hoe, so a player who is busy with other work keeps the present
    // state and hears nothing of hoes.
    if (!mayWork({ from: 7 })) return;
    const hoe = heldHoe();
    if (hoe) mgrDigTreasure.digToolId = hoe;
    else mgrTip.showMsgTip('还差一把锄头，有福杂货有卖!');
  }
  /**
   * Forgets the place too. Otherwise the first stroke of the next hunt could send the player back
   * to it.
   */
  static endDig(): void {
    mgrDigTreasure.digToolId = 0;
    mgrDigTreasure.stay = null;
  }
  /**
   * The hunt has no flag of its own: it lasts as long as there is a hoe in the hand.
   */
  static isInDig(): boolean {
    return mgrDigTreasure.digToolId !== 0;
  }
  static getAllHoe(): readonly number[] {
    return getHoes();
  }
  /**
   * Passing 0 would end the hunt but keep `stay`; `endDig` clears both.
   */
  static changeDigToolId(itemId: number): void {
    mgrDigTreasure.digToolId = itemId;
  }

  /**
   * Measures against treasures that are buried and not yet revealed, so one already found no
   * longer gives a signal. A path point without data becomes an empty list and drops out in
   * `flatMap`.
   */
  static getDetectionState(): Detection {
    const hidden = Object.values(cfg.get_dig_treasure_pos_db_map())
      .filter(({ id }) => mgrDigTreasure.isHaveTreasure(id) && !mgrDigTreasure.isExposedTreasure(id))
      .flatMap(({ pathPoint }) => game.mgrGame.getPathPointData(pathPoint) ?? []);
    return feel(mgrDigTreasure, hidden, mgrDigTreasure.baseConfig.detectionRadius);
  }
  static tryExposeTreasure(): void {
    // A second tap during a pulse costs no durability.
    if (mgrDigTreasure.bInDetect) return;
    if (game.mgrBag.getItemAmount(DETECTOR) < 1) {
      game.mgrTip.showMsgTip('有福杂货有卖。');
      game.mgrTip.showMsgTip('没有探测仪了!');
      return;
    }
    // Paid before the pulse starts, so a pulse that finds nothing costs the same.
    mgrDigTreasure.subDurability(true);
    // The manager doesn't work out what is near: each spot hears the message and decides for
    // itself.
    pulse(mgrDigTreasure, () => MsgHandler.sendMsg('MSG_EXPOSE_TREASURE'));
  }
  static subDurability(bTip = false): void {
    const { costDurability } = mgrDigTreasure.baseConfig;
    // With a cost of 5, a detector at 100 leaves 95. If no item or durability comes back, 0 is
    // taken, and the tip reports it as broken.
    const left = game.mgrItems.subDurability(DETECTOR, costDurability)?.param?.durability ?? 0;
    const { name } = cfg.get_item_template_db(DETECTOR)!;
    if (bTip) game.mgrTip.showMsgTip(left <= 0 ? `${name}已损坏1个` : `${name} -${costDurability}耐久度,剩余耐久度:${left}`);
  }

  /** Called while the player stands at a digging place. `x` and `y`: where the hoe strikes. */
  static stayPos(id: number, x: number, y: number): void {
    mgrDigTreasure.stay = { id, x, y };
  }
  /**
   * The id check matters because each spot without the player keeps calling this. Without it, a
   * distant spot would clear the place that another has just reported.
   */
  static levelPos(id: number): void {
    if (mgrDigTreasure.stay?.id === id) mgrDigTreasure.stay = null;
  }
  static getCurStayPos(): Point | null {
    return mgrDigTreasure.stay;
  }
  static getCurStayPosId(): number | undefined {
    return mgrDigTreasure.stay?.id;
  }

  /**
   * Starts a stroke with the hoe that `nextHoe` returns, which becomes the one in hand; without
   * one nothing happens. The effect on the ground comes only with the callback of the animation.
   */
  static digTreasure(): void {
    const toolId = nextHoe(mgrDigTreasure.digToolId, '有福杂货');
    if (!toolId) return;
    mgrDigTreasure.digToolId = toolId;
    GameController.ins?.role?.playDigAnim(mgrDigTreasure.getCurStayPos(), toolId, () => mgrDigTreasure.strike(toolId));
  }
  /**
   * Applies a stroke when the hoe lands. The place is read now and not at the tap, so a player who
   * was moved away in between digs up nothing.
   */
  private static strike(toolId: number): void {
    // Comes before the checks of the ground, so strokes into empty or unrevealed ground wear the
    // hoe too.
    if (!game.mgrFarm.subDurability(toolId, true)) return;
    const id = mgrDigTreasure.getCurStayPosId();
    const info = id === undefined ? undefined : mgrDigTreasure.getTreasurePosInfo(id);
    if (id === undefined || !info?.bTreasure || !info.bExpose) return;
    // Strokes one to three bring something up. A fourth finds `digCount` at 3, and leaves count
    // and find as they are.
    if (info.digCount >= mgrDigTreasure.MOST_DIGS) {
      game.mgrTip.showMsgTip('已经挖到底了!有啥拿啥吧');
      return;
    }
    // Replaces the find of the stroke before, which is then lost.
    info.itemId = mgrDigTreasure.generateTreasure(id);
    info.digCount++;
    mgrDigTreasure.saveRecord();
  }
  /**
   * Picks a find by precedence: the testers' item, then the item fixed for this place, then a
   * random one.
   */
  static generateTreasure(id: number): number {
    const buried = mgrDigTreasure._debugItemId || cfg.get_dig_treasure_pos_db(id)?.itemId;
    if (buried) return buried;
    // Draws a level first, then an item among those of that level. With level weights 3 and 1,
    // three finds in four come from the first level, however many items the second has. Each level
    // therefore needs at least one item.
    const level = RoundTableProbability(Object.values(cfg.get_dig_treasure_level_db_map()), 'weight')!;
    return RoundTableProbability(mgrDigTreasure.treasureItemConfig[level.id]!, 'weight')!.id;
  }

  // ——— taking a treasure home

  static takeTreasure(id: number): void {
    const info = mgrDigTreasure.getTreasurePosInfo(id);
    if (!info?.itemId) return;
    const { itemId, digCount } = info;
    // Nothing is taken until the callback runs. It gets the record itself and not a copy, because
    // `take` has to empty the hole.
    game.mgrDirector.openDialog('vDigTreasureChooseDialog', { itemId, digCount, callback: () => mgrDigTreasure.take(info) });
  }
  private static take(info: TreasurePos): void {
    const { itemId } = info;
    // Nothing left to take: the find was already taken, or a new day cleared the hole while the
    // dialog was open.
    if (!itemId) return;
    const { mgrAnniversary2023, mgrBag, mgrDirector, mgrSdk, mgrTask, mgrTip } = game;
    // Empties the hole before the reward is given, so a repeated call can't give it twice.
    // `itemId` had to be read first.
    Object.assign(info, untouched());
    const tickets = cfg.get_dig_treasure_item_db(itemId)?.ticketNum ?? 0;
    if (mgrAnniversary2023.isOn()) {
      // A find worth 20 tickets brings 200 while the switch is 1, else 20.
      const times = mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1 ? 10 : 1;
      mgrBag.addItemAmount(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET, tickets * times, '');
      mgrDirector.openDialog('vGetDigTreasureItemDialog', { itemId, ticketNum: tickets });
    } else {
      mgrBag.addItemAmount(itemId, 1, '');
      // The tip names the dealer who buys the find, except for the iron box, which gets none.
      mgrTip.addGotItemsTip([{ itemId, amount: 1 }], itemId === IRON_BOX ? undefined : game.mgrStall.dealerFor(itemId));
    }
    mgrTask.commitData('MSG_DIG_A_TREASURE', 1);
    mgrDigTreasure.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrDigTreasure: typeof mgrDigTreasure;
  }
}

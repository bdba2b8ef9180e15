import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { ItemStack } from '@/world/items/ItemStack';
import { ITEM_DEDUCTION_TYPE } from '@/world/items/ItemStack';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random, randomOne } from '@/zvframework/tools/random';
import { roundMoney } from '@/zvframework/tools/texts';
import { drawn } from './drawn';
import type { TreasureIdentificationItemRow } from './rows';

/** Most treasures that the player can hold, because their screens have this many cells. */
const MAX_TREASURES = 20;

/** A treasure in the bag. `param` says in what it differs from others of its kind. */
export interface Treasure extends ItemStack {
  param: {
    uuid: number;
    treasureItemId: number;
    price: number;
    bIdentify: boolean;
    /** 1 to 3 are poor, 6 is a fake. */
    treasureLevel: number;
    adviceId: number;
    bAuction: boolean;
  };
}
/** A treasure as early saves have it. */
export interface OldTreasure {
  id: number;
  price: number;
  bIdentify: boolean;
  level: number;
  adviceId: number;
  bAuction: boolean;
}

const rowOf = (treasureId: number): TreasureIdentificationItemRow | undefined => cfg.get_treasure_identification_item_db(treasureId);

/** Treasures: out of the river, out of iron boxes and from the dealer. Each is an item of its own with its own price. */
export abstract class Treasures extends GameManager {
  static addItem(treasureId: number): Treasure | undefined {
    const row = rowOf(treasureId);
    if (!row) return undefined;
    const treasureLevel = drawn(row.levelWeight)!;
    const price = random(...row.priceRange);
    const adviceId = randomOne(row.advices[treasureLevel - 1]) ?? 0;
    const treasure = Treasures.hold(row, { price, bIdentify: false, treasureLevel, adviceId, bAuction: false }, false);
    game.mgrNewItem.newItemChanged(row.itemId, 1, game.mgrNewItem.ITEM_BAG_CATEGORY.NORMAL);
    return treasure;
  }
  private static hold(
    { id, itemId }: TreasureIdentificationItemRow,
    facts: Omit<Treasure['param'], 'uuid' | 'treasureItemId'>,
    silent: boolean,
  ): Treasure {
    const param = { uuid: game.mgrItems.newUUId(), treasureItemId: id, ...facts };
    game.mgrItems.putItem(itemId, 1, '', silent, param);
    return { itemId, amount: 1, param };
  }
  static addItemByItemId(itemId: number): Treasure | undefined {
    const row = Object.values(cfg.get_treasure_identification_item_db_map()).find((one) => one.itemId === itemId);
    return row && Treasures.addItem(row.id);
  }
  static getItemIdByTreasureItemId(treasureId: number): number | undefined {
    return rowOf(treasureId)?.itemId;
  }

  static getAllTreasureItems(): Treasure[] {
    return game.mgrItems.getAllItems([ItemConst.ITEM_FLAG_TREASURE_IDENTIFICATION], false) as Treasure[];
  }
  /** Identified treasures for the auction. Those that were offered before are listed too, and refused there. */
  static getAuctionTreasureItems(): Treasure[] {
    return Treasures.getAllTreasureItems().filter(({ param }) => param.bIdentify);
  }
  /** The bidders of an auction. */
  static getAllAuctionNpcIds(): number[] {
    return [...new Set(Object.values(cfg.get_treasure_identification_npc_db_map()).map(({ npcId }) => npcId))];
  }
  static getTreasureById(treasureId: number, uuid: number): Treasure | undefined {
    return game.mgrItems.getItemDataByItemIdAndUuid(rowOf(treasureId)?.itemId ?? 0, uuid) as Treasure | undefined;
  }
  static isCanOpenIronBox(): boolean {
    return Treasures.getAllTreasureItems().length < MAX_TREASURES;
  }

  /** Opens an iron box, and returns the id of the treasure in it; undefined if the player has no box. */
  static openIronBox(): number | undefined {
    const { mgrBag, mgrTask } = game;
    if (mgrBag.getItemAmount(ItemConst.ITEM_ID_IRON_BOX) < 1) return undefined;
    mgrBag.addItemAmount(ItemConst.ITEM_ID_IRON_BOX, -1, ITEM_REASON_DB_ID.ironBoxOpened);
    mgrTask.commitData('MSG_OPEN_IRON_BOX', 1);
    const inBoxes = Object.values(cfg.get_treasure_identification_item_db_map()).filter(({ weight }) => weight > 0);
    const treasureId = drawn(inBoxes.map(({ id, weight }) => [id, weight] as const))!;
    Treasures.addItem(treasureId);
    return treasureId;
  }

  /** Marks a treasure as identified, and sets its price to its worth. */
  static identifyTreasureItem(treasureId: number, uuid: number): void {
    const treasure = Treasures.getTreasureById(treasureId, uuid);
    const range = treasure && rowOf(treasureId)?.identifyPrices[treasure.param.treasureLevel - 1];
    if (!range) return;
    game.mgrItems.modifyItemParamValue(treasure.itemId, treasure.param, ['bIdentify', 'price'], [true, random(...range)]);
    game.mgrRecord.automaticUpload();
  }

  /** 元 that the pavilion pays for it today. */
  static worthOf(treasure: Treasure): number {
    const { mgrAntique, mgrBuff, mgrGameVip } = game;
    const paid = mgrAntique.earningsOf(treasure, mgrGameVip.calcValue('SALE_GOODS', treasure.param.price));
    return roundMoney(mgrBuff.calcBuffValue(paid, [E_BUFF_TYPE.BUSINESSMAN]));
  }
  /** Returns false if the treasure is gone already. */
  static sellTreasureItem(treasure: Treasure): boolean {
    const { mgrBag, mgrGameVip } = game;
    const gold = Treasures.worthOf(treasure);
    if (!Treasures.deleteTreasureItem(treasure)) return false;
    mgrGameVip.settlement('SALE_GOODS', treasure.param.price);
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, gold, ITEM_REASON_DB_ID.riverGoods);
    return true;
  }
  static auctionTreasureItem({ itemId, param }: Treasure): void {
    game.mgrItems.modifyItemParamValue(itemId, param, ['bAuction'], [true]);
  }
  static deleteTreasureItem({ itemId, param }: Treasure): boolean {
    if (!game.mgrItems.getItemData(itemId, param)) return false;
    return game.mgrItems.addItemAmount(itemId, -1, '', false, param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
  }

  /** Puts the treasures of an early save into the bag, once. */
  protected static holdOld(kept: Record<number, OldTreasure[]>): void {
    const repairs = new Map<number, NonNullable<ReturnType<typeof game.mgrAntique.getOldRepairInfo>>>();
    for (const [treasureId, treasures] of Object.entries(kept)) {
      const row = rowOf(Number(treasureId));
      if (!row) continue;
      for (const { id, price, bIdentify, level, adviceId, bAuction } of treasures) {
        const { param } = Treasures.hold(row, { price, bIdentify, treasureLevel: level, adviceId, bAuction }, true);
        const repaired = game.mgrAntique.getOldRepairInfo(id);
        if (repaired) repairs.set(param.uuid, repaired);
      }
    }
    game.mgrAntique.transformIdFollowMgrSalvage(repairs);
  }
}

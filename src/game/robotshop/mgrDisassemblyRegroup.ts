/*
 * Runs the shop's trades: second-hand things become materials, materials become modules, and
 * goods, blind boxes and gifts go into the bag. Its state is the record inherited from
 * VehicleModules, so fitting and shop data are saved together; methods change that object in place
 * and then call saveRecord. onLoad has to come first, because taking apart relies on the tables
 * that loadDefault builds. The try methods check and refuse before they take anything, then pay,
 * draw the result, put it into the bag and open a dialog or show a tip.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random, randomArr } from '@/zvframework/tools/random';
import { isOneDay } from '@/zvframework/tools/texts';
import type { SecondHandItemDisassemblyRow } from './rows';
import { VehicleModules } from './VehicleModules';

export interface GotMaterial {
  itemId: number;
  amount: number;
}

const GIFT = 'zujian_gift1';
/** 小光 has a new gift for the player on one of this many days. */
const GIFT_EVERY = 5;
/** Materials that are never in a blind box. */
const TOO_RARE = [10_000_049, 10_000_048];

/** 小光's shop: the player takes second-hand things apart there, and makes modules for vehicles out of the materials. */
export class mgrDisassemblyRegroup extends VehicleModules {
  static override readonly RECORD_KEY = 'mgrDisassemblyRegroup';
  /** Second-hand thing → materials that may come out of it. */
  static disassemblyData: Record<number, SecondHandItemDisassemblyRow[]> = {};
  /** Second-hand thing → material → chance in percent. */
  static ratioData: Record<number, Record<number, number>> = {};
  /** The materials that came out last, until the player has taken them a second time. */
  private static lastGot: { itemId: number; itemInfos: readonly GotMaterial[] } | null = null;

  static override onLoad(): void {
    // lastGot isn't part of the record, so it is cleared here; otherwise materials from the game
    // played before could be claimed in the one just loaded.
    mgrDisassemblyRegroup.lastGot = null;
    mgrDisassemblyRegroup.loadRecord();
    mgrDisassemblyRegroup.loadDefault();
  }
  static override loadDefault(): void {
    super.loadDefault();
    // The tables are built afresh and then swapped in. Pushing into the old ones would double
    // every row on a second load.
    const data: typeof mgrDisassemblyRegroup.disassemblyData = {};
    const ratios: typeof mgrDisassemblyRegroup.ratioData = {};
    cfg.forDb_second_hand_item_disassembly_db((_id, row) => {
      (data[row.itemId] ??= []).push(row);
      (ratios[row.itemId] ??= {})[row.materialId] = row.materialSuccess;
    });
    mgrDisassemblyRegroup.disassemblyData = data;
    mgrDisassemblyRegroup.ratioData = ratios;
  }
  static get config() {
    return cfg.get_disassembly_base_config_db(1)!;
  }

  // ——— taking apart

  /** Returns the kinds of things that the player has and can take apart, in the order of the rows. */
  static getHeldKinds(): number[] {
    const { disassemblyData } = mgrDisassemblyRegroup;
    const kinds = Object.values(cfg.get_second_hand_item_disassembly_db_map()).map(({ itemId }) => itemId);
    // The set drops repeats, since a thing has one row for each material that may come out of it.
    return [...new Set(kinds)].filter((kind) => disassemblyData[kind] && game.mgrSecondHand.getItemInfo(kind));
  }
  /** Returns which thing of this kind is taken apart: a broken one, or a working one if none is broken. */
  static getThingToTakeApart(kind: number) {
    const { getThings, repairState } = game.mgrSecondHand;
    const things = getThings(kind);
    // Taking a broken one first spares the repaired ones. The result is undefined if the player
    // has none of this kind.
    return things.find(({ param }) => param.repairState !== repairState.repairSuccess) ?? things[0];
  }
  static tryDisassemblySecondHand(secondHandId: number): boolean {
    const { config, disassemblyData } = mgrDisassemblyRegroup;
    const thing = mgrDisassemblyRegroup.getThingToTakeApart(secondHandId);
    const inside = disassemblyData[secondHandId];
    if (!thing || !inside) return game.mgrTip.refuse('物品数量不足');
    // The cost is read from the first row of the kind; needItemAmount in its other rows has no
    // effect.
    const cost = inside[0]!.needItemAmount;
    if (game.mgrBag.getItemAmount(config.disassemblyNeedItemId) < cost) return game.mgrTip.refuse('道具数量不足');
    // The thing goes before the cost is paid, so a refusal here leaves the needed items in the
    // bag.
    if (!game.mgrSecondHand.sellItem(thing)) return game.mgrTip.refuse('物品数量不足');
    game.mgrBag.addItemAmount(config.disassemblyNeedItemId, -cost, '');
    // Each material is drawn on its own, so several or none may come out. With chances of 80 and
    // 30 and draws of 45 and 45, the first is kept (45 <= 80) and the second is dropped (45 > 30).
    const itemInfos = inside
      .filter(({ materialSuccess }) => random(0, 100) <= materialSuccess)
      .map(({ materialId, materialAmounts }): GotMaterial => ({ itemId: materialId, amount: random(...materialAmounts) }));
    for (const { itemId, amount } of itemInfos) game.mgrBag.addItemAmount(itemId, amount, '');
    // Keeps the amounts as drawn, so that a second helping is the same and not a new draw. The
    // next thing taken apart replaces it.
    mgrDisassemblyRegroup.lastGot = { itemId: secondHandId, itemInfos };
    game.mgrTask.commitData('MSG_DISASSEMBLY_SECOND_HAND_ITEM', 1);
    game.mgrDirector.openDialog('vDisassemblyGetItemDialog', { itemInfos, disassemblyItme: secondHandId });
    return true;
  }
  /** Gives the same materials a second time, but only once. */
  static gainDisassemblyMaterialAgein(secondHandId: number): void {
    const got = mgrDisassemblyRegroup.lastGot;
    // Only the kind taken apart last can be claimed; a call for another kind leaves the claim
    // open.
    if (got?.itemId !== secondHandId) return;
    // Cleared before giving, so a repeated call finds nothing to give.
    mgrDisassemblyRegroup.lastGot = null;
    game.mgrBag.giveAndShow(got.itemInfos.map(({ itemId, amount }) => [itemId, amount] as const));
  }

  // ——— putting together

  static tryCompoundModule(moduleId: number, screws: number): boolean {
    const { config, record } = mgrDisassemblyRegroup;
    const { mgrBag, mgrDirector } = game;
    const module = cfg.get_vehicle_module_db(moduleId);
    if (!module) return false;
    // The blueprint only has to be owned, in the bag or the warehouse. It isn't used up.
    if (mgrBag.getItemAmountIncludeWarehouse(module.unlockItemId) < 1) return game.mgrTip.refuse('蓝图还未解锁');
    // From here on the attempt costs its materials, whether or not it succeeds.
    if (!mgrBag.payAll(module.needMaterials)) return game.mgrTip.refuse('材料不足');
    // The chance has to be worked out before the next lines, because the bonus flag that it reads
    // is cleared there.
    const chance = mgrDisassemblyRegroup.getCompoundChance(moduleId, screws);
    if (screws > 0) mgrBag.addItemAmount(config.luckScrewId, -screws, '');
    // The bonus holds for one attempt, even a failed one.
    record.bAddCompoundSuccess = false;
    const bSuccess = random(0, 100) <= chance;
    // A failure gives a random amount of the consolation item in place of the module.
    const result = bSuccess ? { itemId: moduleId, amount: 1 } : { itemId: config.compoundFaildItmeId, amount: random(...module.faildGetAmount) };
    mgrBag.addItemAmount(result.itemId, result.amount, '');
    mgrDisassemblyRegroup.saveRecord();
    mgrDirector.openDialog('vDisassemblyCompoundModuleOverDialog', result);
    return true;
  }
  /** Chance in percent. It may be above 100. */
  static getCompoundChance(moduleId: number, screws: number): number {
    const { config, record } = mgrDisassemblyRegroup;
    const own = cfg.get_vehicle_module_db(moduleId)?.success ?? 0;
    // With an own chance of 40, 5 for each screw, 3 screws and a bonus of 20, this gives 40 + 15 +
    // 20 = 75. An unknown module counts as 0 before the extras.
    return own + config.addLickAmount * screws + (record.bAddCompoundSuccess ? config.adAddLuckAmount : 0);
  }
  static isAddCompoundSuccess(): boolean {
    return mgrDisassemblyRegroup.record.bAddCompoundSuccess;
  }
  static adAddCompoundSuccess(): void {
    mgrDisassemblyRegroup.record.bAddCompoundSuccess = true;
    mgrDisassemblyRegroup.saveRecord();
  }

  // ——— buying

  static tryRefreshShop(): void {
    const { record } = mgrDisassemblyRegroup;
    const now = game.mgrGameTimer.getCurTime();
    // Makes repeated calls harmless: only the first on a new game day resets the purchases and
    // draws for a gift.
    if (isOneDay(now, record.lastRefreshShopTime)) return;
    record.lastRefreshShopTime = now;
    record.toDayBuyItem = [];
    record.toDayBuyAmount = {};
    // A gift that still waits is kept and no new draw is made, so gifts don't pile up.
    record.bGeneratedGift ||= random(1, GIFT_EVERY) === 1;
    mgrDisassemblyRegroup.saveRecord();
  }
  static getShopInfor(): number[] {
    return Object.values(cfg.get_second_hand_disassembly_shop_db_map()).map(({ id }) => id);
  }
  /** Returns how many of a good are left in the shop, whatever the player can pay. */
  private static getStock(shopId: number): number {
    const row = cfg.get_second_hand_disassembly_shop_db(shopId);
    if (!row) return 0;
    const [itemId, cap] = row.ownItems;
    // Goods without ownItems are limited by the purchases of today. The others are limited by how
    // many of an item the player owns: with a cap of 3 and 2 owned, 1 is left.
    const left =
      itemId === undefined
        ? row.dailyAmount - (mgrDisassemblyRegroup.record.toDayBuyAmount[shopId] ?? 0)
        : cap! - game.mgrBag.getItemAmountIncludeWarehouse(itemId);
    // Owning more than the cap, such as 5 with a cap of 3, gives 0 and not −2.
    return Math.max(0, left);
  }
  static isReachShoplimit(shopId: number, amount = 1): boolean {
    // Buying exactly what is left is allowed: with a stock of 3, an amount of 3 passes and 4
    // doesn't.
    return amount > mgrDisassemblyRegroup.getStock(shopId);
  }
  static isCanBuyShopItme(shopId: number, amount: number): boolean {
    const row = cfg.get_second_hand_disassembly_shop_db(shopId);
    // Stops fractions, zero and negative amounts before they reach the price; a negative one would
    // turn the cost into a gain.
    if (!row || !Number.isInteger(amount) || amount < 1) return false;
    if (mgrDisassemblyRegroup.isReachShoplimit(shopId, amount))
      return game.mgrTip.refuse(row.ownItems.length > 0 ? '已经卖光了！其他宝贝也很不错哦' : '小光进货中，明日再来');
    return game.mgrBag.getItemAmount(row.price[0]) >= row.price[1] * amount || game.mgrTip.refuse('金额不足');
  }
  static tryBuyShopItme(shopId: number, amount: number): boolean {
    if (!mgrDisassemblyRegroup.isCanBuyShopItme(shopId, amount)) return false;
    const { price, shopItem } = cfg.get_second_hand_disassembly_shop_db(shopId)!;
    const { toDayBuyAmount } = mgrDisassemblyRegroup.record;
    // Counted for every good, but getStock reads it only for those with a daily limit.
    // tryRefreshShop empties it on a new day.
    toDayBuyAmount[shopId] = (toDayBuyAmount[shopId] ?? 0) + amount;
    game.mgrBag.payAll([[price[0], price[1] * amount]]);
    game.mgrBag.addItemAmount(shopItem[0], shopItem[1] * amount, '');
    game.mgrTip.addGotItemTip(shopItem[0], shopItem[1] * amount);
    mgrDisassemblyRegroup.saveRecord();
    return true;
  }
  static getShopItemCanBuyAmount(shopId: number): number {
    const row = cfg.get_second_hand_disassembly_shop_db(shopId);
    const stock = mgrDisassemblyRegroup.getStock(shopId);
    if (!row || row.ownItems.length > 0) return stock;
    // With 250 in hand, a price of 60 and a stock of 3, the money would do for 4, so 3 is
    // returned.
    return Math.max(0, Math.min(Math.floor(game.mgrBag.getItemAmount(row.price[0]) / row.price[1]), stock));
  }

  // ——— blind boxes and gifts

  static openBlindBox(itemId: number): void {
    if (game.mgrBag.getItemAmount(itemId) < 1) {
      game.mgrTip.showMsgTip('数量不足');
      return;
    }
    game.mgrBag.addItemAmount(itemId, -1, '');
    const materials = Object.values(cfg.get_second_hand_disassembly_material_db_map()).map(({ id }) => id);
    // At least one material must remain after the filter, since the result is used without a
    // check.
    const got = randomArr(materials.filter((id) => !TOO_RARE.includes(id)))!;
    game.mgrBag.addItemAmount(got, 1, '');
    game.mgrTip.addGotItemTip(got, 1);
  }
  static hasGift(): boolean {
    return mgrDisassemblyRegroup.record.bGeneratedGift;
  }
  static receiveGift(): void {
    const { record } = mgrDisassemblyRegroup;
    if (!record.bGeneratedGift) return;
    // The gift is spent before the draw, so even an empty draw uses it up.
    record.bGeneratedGift = false;
    const drawn = game.mgrDrop.drop(GIFT);
    for (const { itemId, amount } of drawn) {
      game.mgrBag.addItemAmount(itemId, amount, '');
      game.mgrTip.addGotItemTip(itemId, amount);
    }
    if (drawn.length === 0) game.mgrTip.showMsgTip('空礼盒!');
    mgrDisassemblyRegroup.saveRecord();
  }
  static isOpenExplain(): boolean {
    return mgrDisassemblyRegroup.record.bOpenExplain;
  }
  static openExplain(): void {
    mgrDisassemblyRegroup.record.bOpenExplain = true;
    mgrDisassemblyRegroup.saveRecord();
  }
}

/**
 * Adds only the type of the manager to Game; nothing is created at run time here.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrDisassemblyRegroup: typeof mgrDisassemblyRegroup;
  }
}

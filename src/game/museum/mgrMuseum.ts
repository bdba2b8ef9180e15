/*
 * Keeps the museum's state in one saved record and applies its rules for identifying mud, donating
 * relics, daily points, collections, the shop and the pit in the cave. The donated counts link
 * these parts: they set the daily income, the progress of collections and which shop items are
 * unlocked. A method checks its conditions first, then changes the bag or the record, and changes
 * to the record are saved in the same call. onLoad has to run first, because it fills the record,
 * the base config and the grade lookup. Digging goes from openDetector through repeated
 * digTreasure calls to takeTreasure.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { GameController } from '@/world/control/GameController';
import { ringOut } from '@/world/digging/detector';
import { getHoes, heldHoe, nextHoe } from '@/world/digging/hoes';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { drawByWeight, RoundTableProbability, random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import type { MuseumBaseConfigRow, RelicRow } from './rows';

const POINTS = ItemConst.ITEM_ID_MUSEUM_INTEGRAL;
const DETECTOR = ItemConst.ITEM_ID_CULTURAL_RELIC_DETECTOR;
/** Loading screen for the fall through the floor. */
const FALL_SCREEN_ID = 12;
/**
 * Category of the special item in the blind boxes. The same item id dropped under another category
 * does not count as the special one.
 */
const NORMAL = 1;
const MONDAY = 1;

/**
 * One entry of what a drop returns, taken from the manager's own signature so that the two stay in
 * step.
 */
type Dropped = ReturnType<typeof game.mgrDrop2.drop>[number];

/**
 * The one pit that can exist at a time, kept in the record. digCount runs from 0 up to the grade
 * of itemId, and then the find can be taken.
 */
export interface Pit extends Point {
  digCount: number;
  /** The lump of mud in the pit. */
  itemId: number;
}
/**
 * Builds a new blank record on each call. donateRelics counts pieces by relic id, and
 * shopBuyCountInfo counts what was bought since the last restock. The two shopBlindBox counters
 * run on through restocks, as the guarantee depends on them.
 */
const fresh = () => ({
  donateRelics: mapOf(0),
  integralIncome: 0,
  integralTaked: false,
  collectsTaked: mapOf(false),
  shopBuyCountInfo: mapOf(0),
  pitInfo: null as Pit | null,
  bFirstDropedUnknownRelic: false,
  bShowedHole: false,
  shopBlindBoxOutSpecialCount: 0,
  shopBlindBoxBuyCount: 0,
});

/** The museum: relics to identify and to donate, the shop for museum points, and the cave below the floor. */
export class mgrMuseum extends GameManager {
  static override readonly RECORD_KEY = 'mgrMuseum';
  /**
   * The single row with id 1, set in onLoad.
   */
  static baseConfig: MuseumBaseConfigRow;
  /** Whether the player is at the pit. */
  static bNearPit = false;
  /** Whether the player is in the hall. */
  static bInAreaMuseumShow = false;
  /** Item id of the hoe in use; 0 outside the cave. */
  static digToolId = 0;
  /**
   * Not part of the record. Set it through bInCollapseArea, which also updates the hoe and
   * bNearPit.
   */
  private static bBelow = false;
  private static record = fresh();
  /**
   * From a grade to the item id of its lump, so that an upgrade can look up grade + 1.
   */
  private static _unknownRelicQualityToItemId = new Map<number, number>();

  /**
   * Reads the record and the tables, then resets the static flags. The reset matters when a second
   * game starts in the same process, since static fields would otherwise keep the values of the
   * game before.
   */
  static override onLoad(): void {
    mgrMuseum.record = mgrMuseum.loadRecord();
    mgrMuseum.baseConfig = cfg.get_museum_base_config_db(1)!;
    mgrMuseum._unknownRelicQualityToItemId = new Map(
      Object.values(cfg.get_museum_unknown_relic_db_map()).map(({ id, relicQuality }) => [relicQuality, id]),
    );
    mgrMuseum.bNearPit = false;
    mgrMuseum.bInAreaMuseumShow = false;
    mgrMuseum.digToolId = 0;
    mgrMuseum.bBelow = false;
  }
  /**
   * The defaults given to read hold a blank pit in place of null. A pit whose itemId has no row in
   * the table is then turned into null, so the other methods can rely on every pit having a grade.
   */
  static loadRecord(): ReturnType<typeof fresh> {
    const record = mgrMuseum.read({ ...fresh(), pitInfo: { digCount: 0, itemId: 0, x: 0, y: 0 } as Pit | null });
    if (!cfg.get_museum_unknown_relic_db(record.pitInfo?.itemId ?? 0)) record.pitInfo = null;
    return record;
  }
  static saveRecord(): void {
    mgrMuseum.save(mgrMuseum.record);
  }
  /**
   * Returns the literal false, so that a check can show its reason and end in one expression.
   * Callers that only ask leave bTip off and get no message.
   */
  private static refuse(words: string | undefined, bTip: boolean): false {
    if (bTip && words) game.mgrTip.showMsgTip(words);
    return false;
  }
  private static get pointsName(): string {
    return cfg.get_item_template_db(POINTS)!.name;
  }

  // ——— identifying

  /** Identifies lumps of mud. Returns the results: relics, or lumps of the next grade. */
  static doIdentifyUnknownRelic(itemId: number, count: number, bTip = false): number[] {
    const { mgrBag, mgrTask } = game;
    const row = cfg.get_museum_unknown_relic_db(itemId);
    if (!row) {
      mgrMuseum.refuse('不是未知文物', bTip);
      return [];
    }
    // Both checks come before the bag is touched, so a refused call costs nothing: 10 asked with 9
    // held leaves all 9.
    if (count < 1 || mgrBag.getItemAmount(itemId) < count) {
      mgrMuseum.refuse('数量不足', bTip);
      return [];
    }
    mgrBag.addItemAmount(itemId, -count, '');
    const candidates = Object.values(cfg.get_museum_relic_db_map()).filter(({ relicQuality }) => relicQuality === row.relicQuality);
    const found: number[] = [];
    for (let i = 0; i < count; i++) {
      // The first draw decides on an upgrade, the second picks a relic of the same grade. The roll
      // starts at 1, so an upLvRatio of 0 never upgrades.
      const got =
        random(1, 100) <= row.upLvRatio
          ? mgrMuseum._unknownRelicQualityToItemId.get(row.relicQuality + 1)
          : mgrMuseum.drawRelic(candidates, row.bExcludeOwn)?.id;
      if (!got) continue;
      // Each find enters the bag inside the loop, because drawRelic looks at the bag to tell which
      // relics are still unseen. Adding them after the loop would let one batch repeat a kind too
      // early.
      mgrBag.addItemAmount(got, 1, '');
      found.push(got);
    }
    mgrTask.commitData('MSG_MUSEUM_IDENTIFY_RELIC', count);
    return found;
  }
  /**
   * Draws by weight among the candidates. With bExcludeOwn, relics that are neither in the bag nor
   * donated go first; once none is left, the draw falls back to all candidates. With 8 kinds, 8
   * lumps give 8 different relics and the ninth repeats one.
   */
  private static drawRelic(candidates: RelicRow[], bExcludeOwn: boolean): RelicRow | undefined {
    const unseen = bExcludeOwn ? candidates.filter(({ id }) => game.mgrBag.getItemAmount(id) + mgrMuseum.getDonateRelicCount(id) <= 0) : [];
    return RoundTableProbability(unseen.length > 0 ? unseen : candidates, 'weight');
  }

  // ——— donations

  static doDonateRelic(relicId: number, count: number, bTip = false): boolean {
    const { mgrBag, mgrTask, mgrTip } = game;
    const row = cfg.get_museum_relic_db(relicId);
    if (!row) return mgrMuseum.refuse('不是文物', bTip);
    if (count < 1 || mgrBag.getItemAmount(relicId) < count) return mgrMuseum.refuse('数量不足', bTip);
    const points = count * row.donateProfit;
    mgrBag.addItemAmount(relicId, -count, '');
    mgrBag.addItemAmount(POINTS, points, '');
    mgrMuseum.record.donateRelics[relicId] = mgrMuseum.getDonateRelicCount(relicId) + count;
    mgrMuseum.saveRecord();
    mgrTip.showMsgTip(`捐赠成功，获得${mgrMuseum.pointsName}x${points}`);
    mgrTask.commitData('MSG_MUSEUM_DONATE_RELIC', count);
    return true;
  }
  /**
   * Hands out the record's own map, not a copy, so writing to it would change the saved state.
   */
  static get donateRelics(): Record<number, number> {
    return mgrMuseum.record.donateRelics;
  }
  static getDonateRelicCount(relicId: number): number {
    return mgrMuseum.record.donateRelics[relicId] ?? 0;
  }
  /**
   * A kind counts once, however many pieces of it were donated.
   */
  private static donatedKinds(): RelicRow[] {
    return Object.values(cfg.get_museum_relic_db_map()).filter(({ id }) => mgrMuseum.getDonateRelicCount(id) > 0);
  }
  static getDonatedKindCount(): number {
    return mgrMuseum.donatedKinds().length;
  }

  // ——— the income of the hall

  /** Called on a new day. Each donated kind of relic brings points by its grade, and on Mondays the shop is restocked. */
  static dailyRefresh(): void {
    const { record } = mgrMuseum;
    // The sum replaces the old income, so points that were not taken do not carry over. Three
    // pieces of one relic of grade 4 bring 4 points, not 12.
    record.integralIncome = mgrMuseum.donatedKinds().reduce((sum, { relicQuality }) => sum + relicQuality, 0);
    record.integralTaked = false;
    if (game.mgrGameTimer.getWeekDay() === MONDAY)
      cfg.forDb_museum_shop_db((id, { bCanNotSupply }) => {
        // Without an entry the bought count reads as 0, which gives the item its full limit again.
        // Items marked bCanNotSupply keep their count.
        if (!bCanNotSupply) delete record.shopBuyCountInfo[Number(id)];
      });
    mgrMuseum.saveRecord();
  }
  static getIntegralIncome(): number {
    return mgrMuseum.record.integralIncome;
  }
  static getIntegralTaked(): boolean {
    return mgrMuseum.record.integralTaked;
  }
  static tryTakeIntegralIncome(): boolean {
    const { record } = mgrMuseum;
    if (record.integralTaked) return mgrMuseum.refuse('今日已经领取了，明天再来吧', true);
    // An income of 0 is refused without setting integralTaked.
    if (record.integralIncome <= 0) return mgrMuseum.refuse(`暂无可领取的${mgrMuseum.pointsName}`, true);
    record.integralTaked = true;
    game.mgrBag.addItemAmount(POINTS, record.integralIncome, '');
    game.mgrTip.addGotItemTip(POINTS, record.integralIncome);
    mgrMuseum.saveRecord();
    return true;
  }

  // ——— collections

  static getCollectsTaked(collectId: number): boolean {
    return mgrMuseum.record.collectsTaked[collectId] ?? false;
  }
  static getCollectProgress(collectId: number): [collected: number, total: number] {
    return mgrMuseum.progressOf(({ type }) => type === collectId);
  }
  static getCollectAllProgress(): [collected: number, total: number] {
    return mgrMuseum.progressOf(() => true);
  }
  /**
   * Applies the same filter to the donated kinds and to all relics, so both numbers cover the same
   * set, such as 5 of 6.
   */
  private static progressOf(isOf: (row: RelicRow) => boolean): [number, number] {
    return [mgrMuseum.donatedKinds().filter(isOf).length, Object.values(cfg.get_museum_relic_db_map()).filter(isOf).length];
  }
  static isCanTakeCollectReward(collectId: number, bTip = false): boolean {
    if (!cfg.get_museum_relic_collect_db(collectId)) return mgrMuseum.refuse('异常收集类型', bTip);
    if (mgrMuseum.getCollectsTaked(collectId)) return mgrMuseum.refuse('已领取', bTip);
    const [collected, total] = mgrMuseum.getCollectProgress(collectId);
    // When the collection is incomplete, the right side shows the tip and yields false.
    return collected >= total || mgrMuseum.refuse('尚未完成收集', bTip);
  }
  static tryTakeCollectReward(collectId: number): boolean {
    if (!mgrMuseum.isCanTakeCollectReward(collectId, true)) return false;
    // The flag is set and saved before the rewards are handed out, so a second call is refused by
    // getCollectsTaked.
    mgrMuseum.record.collectsTaked[collectId] = true;
    mgrMuseum.saveRecord();
    for (const [itemId, amount] of cfg.get_museum_relic_collect_db(collectId)!.rewards) {
      game.mgrBag.addItemAmount(itemId, amount, '');
      game.mgrTip.addGotItemTip(itemId, amount);
    }
    return true;
  }

  // ——— the shop

  static getShopItemCount(shopId: number): number {
    // An unknown shop id has a limit of 0 and so nothing left to buy. The result is never below 0.
    return Math.max(0, (cfg.get_museum_shop_db(shopId)?.limit ?? 0) - (mgrMuseum.record.shopBuyCountInfo[shopId] ?? 0));
  }
  /**
   * Counts donated kinds, not pieces. An item without needKinds is open from the start.
   */
  static isShopItemUnlock(shopId: number): boolean {
    return mgrMuseum.getDonatedKindCount() >= (cfg.get_museum_shop_db(shopId)?.needKinds ?? 0);
  }
  /**
   * Only asks and changes nothing. The order of the checks decides which reason is shown: the
   * limit, then the lock, then the price, which bIgnorePrice skips.
   */
  static canBuySopItem(shopId: number, count = 1, bIgnorePrice = false, bTip = false): boolean {
    const row = cfg.get_museum_shop_db(shopId);
    if (!row || mgrMuseum.getShopItemCount(shopId) <= 0) return mgrMuseum.refuse('超过了购买限制', bTip);
    if (!mgrMuseum.isShopItemUnlock(shopId)) return mgrMuseum.refuse(row.lockDesc, bTip);
    if (!bIgnorePrice && row.price * count > game.mgrBag.getItemAmount(POINTS)) return mgrMuseum.refuse(`${mgrMuseum.pointsName} 不足!`, bTip);
    return true;
  }
  static doBuyShopItem(shopId: number, count: number): boolean {
    if (!mgrMuseum.canBuySopItem(shopId, count, false, true) || count < 1) return false;
    const { record, baseConfig } = mgrMuseum;
    const { price, dropId } = cfg.get_museum_shop_db(shopId)!;
    const bBlindBox = shopId === baseConfig.blindBoxShopId;
    game.mgrBag.addItemAmount(POINTS, -price * count, '');
    record.shopBuyCountInfo[shopId] = (record.shopBuyCountInfo[shopId] ?? 0) + count;
    // Has to be raised before guarantee runs, so that the boxes of this purchase count towards the
    // special item.
    if (bBlindBox) record.shopBlindBoxBuyCount += count;
    const got: Dropped[] = [];
    for (let i = 0; i < count; i++) {
      for (const one of game.mgrDrop2.drop(dropId, true)) {
        // Equal items from several rolls become one entry with a summed amount. Each new entry is
        // a copy, so the summing does not alter the objects that the drop returned.
        const same = got.find(({ itemId, category }) => itemId === one.itemId && category === one.category);
        if (same) same.amount += one.amount;
        else got.push({ ...one });
      }
    }
    if (bBlindBox) mgrMuseum.guarantee(got);
    // A single kind of item gets the simple tip, anything else the list.
    const [first] = got;
    if (first && got.length === 1) game.mgrTip.addGotItemTip(first.itemId, first.amount, undefined, { category: first.category });
    else game.mgrTip.addGotItemsTip(got);
    mgrMuseum.saveRecord();
    return true;
  }
  /** Adds the special item if the player has bought enough blind boxes without it. This happens once in a life. */
  private static guarantee(got: Dropped[]): void {
    const { record, baseConfig } = mgrMuseum;
    const special: Dropped = { itemId: baseConfig.ratioSpecialItemId, amount: 1, category: NORMAL };
    // A special item that came by luck uses up the guarantee as well.
    if (got.some(({ itemId, category }) => itemId === special.itemId && category === NORMAL)) record.shopBlindBoxOutSpecialCount++;
    // With a guarantee after 10 boxes, 9 bought give 0 due and 10 give 1. At 20 the quotient is 2,
    // but the cap keeps it at 1, so no second one follows.
    const due = Math.min(1, Math.floor(record.shopBlindBoxBuyCount / baseConfig.blindBoxGuaranteedCount));
    if (due <= record.shopBlindBoxOutSpecialCount) return;
    record.shopBlindBoxOutSpecialCount++;
    game.mgrBag.addItemAmount(special.itemId, 1, '');
    // Joins the list so that the tip of the purchase shows it too.
    got.push(special);
  }
  /**
   * Resets the bought count of one item. The blind box counters stay, so restocking does not delay
   * the guarantee.
   */
  static doSupplyShopBuyCount(shopId: number): void {
    const row = cfg.get_museum_shop_db(shopId);
    if (!row || row.bCanNotSupply) return;
    delete mgrMuseum.record.shopBuyCountInfo[shopId];
    mgrMuseum.saveRecord();
  }

  // ——— the cave below the floor

  static showHole(): void {
    mgrMuseum.record.bShowedHole = true;
    mgrMuseum.saveRecord();
  }
  static isShowedHole(): boolean {
    return mgrMuseum.record.bShowedHole;
  }
  static enterCollapseArea(bFell: boolean): void {
    if (!GameController.ins?.role) return;
    game.mgrDirector.openDialog('vCurrency2LoadingDialog', {
      loadingId: FALL_SCREEN_ID,
      callbackFunc: () => {
        game.mgrTask.commitData('MSG_MUSEUM_ENTER_UNDERFLOOR', 1);
        MsgHandler.sendMsg(MESSAGE.MSG_FALL_COLLAPSE_OVER);
        // Fetched again because the callback runs later, when the role from the check above may be
        // gone.
        const role = GameController.ins?.role;
        if (role && bFell) role.bInFalling2 = true;
      },
    });
  }
  static get bInCollapseArea(): boolean {
    return mgrMuseum.bBelow;
  }
  /** Remembers whether the player is in the cave. They hold a hoe only there. */
  static set bInCollapseArea(bBelow: boolean) {
    // Setting the same value again must not replace the hoe that the player chose with
    // changeDigToolId.
    if (bBelow === mgrMuseum.bBelow) return;
    mgrMuseum.bBelow = bBelow;
    mgrMuseum.digToolId = bBelow ? heldHoe() : 0;
    // Leaving clears only the nearness. The pit stays in the record and is there on the next
    // visit.
    if (!bBelow) mgrMuseum.levelPos();
  }
  static getAllHoe(): readonly number[] {
    return getHoes();
  }
  static changeDigToolId(itemId: number): void {
    // Ignored outside the cave, where digToolId has to stay 0.
    if (mgrMuseum.bBelow) mgrMuseum.digToolId = itemId;
  }

  /** Uses up a detector to find a pit. */
  static openDetector(): void {
    const { mgrBag, mgrTip } = game;
    const world = GameController.ins;
    // A pit that is still open ends the call here, before a detector is used up.
    if (!world?.role || mgrMuseum.record.pitInfo) return;
    if (mgrBag.getItemAmount(DETECTOR) < 1) {
      mgrTip.showMsgTip('没有文物探测器了，楼上前台有卖!');
      return;
    }
    mgrBag.addItemAmount(DETECTOR, -1, '');
    ringOut();
    mgrMuseum.generatePit();
  }
  /**
   * Places a new pit and overwrites the old one without asking; openDetector makes sure there is
   * none.
   */
  static generatePit(): void {
    const [a, b] = [game.mgrGame.getPathPointData('undergroundCollapsePos1')!, game.mgrGame.getPathPointData('undergroundCollapsePos2')!];
    const { record } = mgrMuseum;
    // The two path points are opposite corners of a rectangle. Min and max make the order of the
    // corners irrelevant.
    const x = random(Math.min(a.x, b.x), Math.max(a.x, b.x));
    const y = random(Math.min(a.y, b.y), Math.max(a.y, b.y));
    let itemId = mgrMuseum.doDropUnknownRelic();
    // The first pit of a record holds the lump of the highest grade instead of the drawn one.
    if (!record.bFirstDropedUnknownRelic) {
      itemId = Object.values(cfg.get_museum_unknown_relic_db_map()).reduce((best, row) => (row.relicQuality > best.relicQuality ? row : best)).id;
      record.bFirstDropedUnknownRelic = true;
    }
    record.pitInfo = { digCount: 0, itemId, x, y };
    mgrMuseum.saveRecord();
  }
  static doDropUnknownRelic(): number {
    return drawByWeight(Object.values(cfg.get_museum_unknown_relic_db_map()).map(({ id, weight }) => [id, weight]))!;
  }
  /**
   * True from the first pit on, even before anything is dug up.
   */
  static hasFoundAny(): boolean {
    return mgrMuseum.record.bFirstDropedUnknownRelic;
  }
  /**
   * Gives the live pit, whose digCount goes on changing. Copy it to compare later.
   */
  static getPitInfo(): Readonly<Pit> | null {
    return mgrMuseum.record.pitInfo;
  }
  static stayPos(): void {
    mgrMuseum.bNearPit = true;
  }
  static levelPos(): void {
    mgrMuseum.bNearPit = false;
  }
  /** Distance of the pit in map units. */
  static getDistance(): number {
    // Without a role or a pit the way is 0, 0, so the distance is 0 as well.
    const { x, y } = mgrMuseum.wayToPit();
    return Math.hypot(x, y);
  }
  /** Direction of the pit in degrees: 0 is right, 90 is up. */
  static getAngle(): number {
    const { x, y } = mgrMuseum.wayToPit();
    // The result lies between -180 and 180. A pit 30 to the left and 40 up is at about 127
    // degrees, at a distance of 50.
    return (Math.atan2(y, x) * 180) / Math.PI;
  }
  private static wayToPit(): Point {
    const role = GameController.ins?.role;
    const pit = mgrMuseum.record.pitInfo;
    return role && pit ? { x: pit.x - role.x, y: pit.y - role.y } : { x: 0, y: 0 };
  }

  static digTreasure(): void {
    const toolId = nextHoe(mgrMuseum.digToolId, '楼上前台');
    // Stored even when there is no hoe, so digToolId then shows that none is in use.
    mgrMuseum.digToolId = toolId;
    if (!toolId) return;
    // Away from the pit the animation gets no spot, but the stroke is still made.
    const spot = mgrMuseum.bNearPit ? mgrMuseum.record.pitInfo : null;
    GameController.ins?.role?.playDigAnim(spot, toolId, () => mgrMuseum.strike(toolId));
  }
  private static strike(toolId: number): void {
    // Read anew when the animation calls back, as the pit may have been taken or left in the
    // meantime.
    const pit = mgrMuseum.record.pitInfo;
    // subDurability stands first, so it is called for each stroke, including those that hit no
    // pit.
    if (!game.mgrFarm.subDurability(toolId, true) || !pit || !mgrMuseum.bNearPit) return;
    // A find of grade 4 takes four strokes, from 0 to 4; the fifth only shows the tip.
    if (pit.digCount >= mgrMuseum.gradeOf(pit)) {
      game.mgrTip.showMsgTip('已经挖到底了!');
      return;
    }
    pit.digCount++;
    mgrMuseum.saveRecord();
  }
  /** Grade of the find, which is also the number of strokes. */
  static gradeOf({ itemId }: Readonly<Pit>): number {
    return cfg.get_museum_unknown_relic_db(itemId)!.relicQuality;
  }
  static takeTreasure(): void {
    const { record } = mgrMuseum;
    const pit = record.pitInfo;
    // Refuses until the strokes reach the grade. Clearing the pit below makes a second call end
    // here too.
    if (!pit || pit.digCount < mgrMuseum.gradeOf(pit)) return;
    record.pitInfo = null;
    mgrMuseum.levelPos();
    game.mgrBag.addItemAmount(pit.itemId, 1, '');
    game.mgrTip.addGotItemTip(pit.itemId, 1);
    game.mgrTask.commitData('MSG_MUSEUM_DIG_RELIC', 1);
    mgrMuseum.saveRecord();
  }
}

/**
 * Adds only the type of game.mgrMuseum; nothing is assigned at run time.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrMuseum: typeof mgrMuseum;
  }
}

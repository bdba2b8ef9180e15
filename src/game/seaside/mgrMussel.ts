import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { drawByWeight, RoundTableProbability, random } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import * as trials from './musselTrials';
import type { MusselBaseConfigRow, MusselRow } from './rows';

const SLOTS = 5;
const NIGHT = 21;
const LATE = '太晚了,已经9点了,明天再来开蚌吧!';
/** Pearls that the radio news can make more frequent for a while. */
const IN_THE_NEWS: readonly number[] = [126004104, 126004105, 126004106, 126004107];
const [BOUGHT, OPENED] = [75_001, 75_002];

interface StallSlot {
  itemId: number;
  num: number;
  price: number;
}
interface MusselRecord {
  dailySellMusselInfo: StallSlot[];
  lastAddCountTime: number;
  restRefreshCount: number;
  bestRefreshedCount: number;
  blessingInfo: Record<number, number>;
  moonlightMusselLastOpenDayIndex: number;
  /** Whether the moonlight mussel has been put on the table and is still shut. */
  bMoonlightLies: boolean;
  taskItemProbabilityIndex: number;
  bSpikAnimation: boolean;
  /** Pearls in an open shell: they already belong to the player. */
  waiting: number[];
}

/** The mussels on sale at 珍珠贝行, and the pearls in them. Each kind gives its best pearl after enough openings. */
export class mgrMussel extends GameManager {
  static override readonly RECORD_KEY = 'mgrMussel';
  /** Game minutes that it takes to open a mussel. */
  static readonly OPENING = 10;
  static readonly verbs: VerbsOf<'mussel.moonlight'> = { 'mussel.moonlight': { run: () => mgrMussel.tryOpenMoonlightMussel() } };
  static baseConfig: MusselBaseConfigRow;
  private static record: MusselRecord;

  static override onLoad(): void {
    mgrMussel.baseConfig = cfg.get_mussel_base_config_db(1)!;
    mgrMussel.loadRecord();
    mgrMussel.tryAutoAddRefreshCount();
  }
  static loadRecord(): void {
    mgrMussel.record = mgrMussel.read<MusselRecord>({
      dailySellMusselInfo: listOf({ itemId: 0, num: 0, price: 0 }),
      lastAddCountTime: 0,
      restRefreshCount: 0,
      bestRefreshedCount: 0,
      blessingInfo: mapOf(0),
      moonlightMusselLastOpenDayIndex: 0,
      bMoonlightLies: false,
      taskItemProbabilityIndex: 0,
      bSpikAnimation: false,
      waiting: listOf(0),
    });
    mgrMussel.record.waiting = mgrMussel.record.waiting.filter((pearl) => cfg.get_item_template_db(pearl));
  }
  /** Gives the player the pearls that were still in a shell when the game was closed. */
  static override onStart(): void {
    mgrMussel.takeAll('');
  }
  static saveRecord(): void {
    mgrMussel.save(mgrMussel.record);
  }
  /** Puts new mussels on sale each day, before the shop opens. */
  static enterNextDay(): void {
    mgrMussel.generateDailyMusselInfo();
  }

  // ——— the stall

  static getDailyMusselInfo(): readonly StallSlot[] {
    if (mgrMussel.record.dailySellMusselInfo.length === 0) mgrMussel.generateDailyMusselInfo();
    return mgrMussel.record.dailySellMusselInfo;
  }
  static generateDailyMusselInfo(): void {
    const kinds = Object.values(cfg.get_mussel_db_map());
    const top = kinds.find(({ id }) => id === mgrMussel.getBestMusselId());
    const lay = ({ id, priceRange }: MusselRow): StallSlot => ({ itemId: id, num: 1, price: random(...priceRange) });
    mgrMussel.record.dailySellMusselInfo = Array.from({ length: SLOTS }, (_, i) => {
      if (i > 0 || !top || !mgrMussel.isMustBestMussel()) return lay(RoundTableProbability(kinds, 'weight')!);
      mgrMussel.resetBestRefreshedCount();
      return lay(top);
    });
    mgrMussel.addBestRefreshedCount();
  }
  /** Price in 元, with the changes from the radio news. */
  private static listPrice({ price }: StallSlot): number {
    return game.mgrRadioStation.settlement('MUSSEL_PRICE', price);
  }
  static priceOf(offer: StallSlot): number {
    return game.mgrGameVip.priceOf(mgrMussel.listPrice(offer));
  }
  /** Returns the id of the mussel that was bought, or undefined if it couldn't be. */
  static buyMuseel(index: number, bTip: boolean): number | undefined {
    const { mgrBag, mgrGameVip, mgrSdk, mgrTask, mgrTip } = game;
    const offer = mgrMussel.getDailyMusselInfo()[index];
    if (!offer || offer.num <= 0) return undefined;
    const { itemId } = offer;
    if (!mgrGameVip.pay(mgrMussel.listPrice(offer), ITEM_REASON_DB_ID.musselPaid)) {
      mgrTip.showMsgTip('余额不足!');
      return undefined;
    }
    mgrBag.addItemAmount(itemId, 1, ITEM_REASON_DB_ID.musselBought);
    mgrSdk.statisCommonEvent(BOUGHT, String(itemId));
    mgrTask.commitData('MSG_BUY_MUSSEL', 1, '');
    offer.num--;
    mgrMussel.saveRecord();
    if (bTip) mgrTip.addGotItemTip(itemId, 1);
    return itemId;
  }
  static getBestMusselId(): number | undefined {
    return Object.values(cfg.get_mussel_db_map()).find(({ bTop }) => bTop)?.id;
  }
  static getBestRefreshedCount(): number {
    return mgrMussel.record.bestRefreshedCount;
  }
  static isMustBestMussel(): boolean {
    return mgrMussel.record.bestRefreshedCount >= mgrMussel.baseConfig.bestNeedCount;
  }
  static resetBestRefreshedCount(): void {
    mgrMussel.record.bestRefreshedCount = 0;
    mgrMussel.saveRecord();
  }
  static addBestRefreshedCount(): void {
    mgrMussel.record.bestRefreshedCount++;
    mgrMussel.saveRecord();
  }

  // ——— refreshing the offers

  static getRefreshCount(): number {
    return mgrMussel.record.restRefreshCount;
  }
  static isRefreshCountFull(): boolean {
    return mgrMussel.record.restRefreshCount >= mgrMussel.baseConfig.maxRefreshCount;
  }
  private static get now(): number {
    return Math.floor(game.mgrGameTimer.getRealWorldTime() / 1000);
  }
  /** Real seconds since the player last got a refresh of the stall. If the device clock was set back, they count from now on. */
  private static get waited(): number {
    return Math.max(0, mgrMussel.now - mgrMussel.record.lastAddCountTime);
  }
  private static get period(): number {
    return 60 * mgrMussel.baseConfig.refreshCd;
  }
  static getNextRefreshTime(): number {
    return Math.max(0, mgrMussel.period - mgrMussel.waited);
  }
  static tryUseRefreshCount(): boolean {
    if (mgrMussel.record.restRefreshCount <= 0) return false;
    mgrMussel.record.restRefreshCount--;
    mgrMussel.saveRecord();
    return true;
  }
  static addRefreshCount(count: number): void {
    mgrMussel.record.restRefreshCount += count;
    mgrMussel.saveRecord();
  }
  static tryAutoAddRefreshCount(): void {
    const { record, now } = mgrMussel;
    if (mgrMussel.isRefreshCountFull()) {
      if (record.lastAddCountTime === 0) return;
      record.lastAddCountTime = 0;
      mgrMussel.saveRecord();
    } else if (record.lastAddCountTime === 0 || record.lastAddCountTime > now) {
      record.lastAddCountTime = now;
      mgrMussel.saveRecord();
    } else if (mgrMussel.waited > mgrMussel.period) {
      record.lastAddCountTime = now;
      mgrMussel.addRefreshCount(1);
    }
  }

  // ——— opening mussels, pearls and blessing

  /** Whether it is too late to open a mussel. Tells the player so. */
  static isTooLate(): boolean {
    const bLate = game.mgrGameTimer.getHour() > NIGHT;
    if (bLate) game.mgrTip.showMsgTip(LATE);
    return bLate;
  }
  /** Opens a mussel. Returns its pearls, which belong to the player from now on, or undefined if it stays shut. */
  static openMussel(musselId: number): number[] | undefined {
    const { mgrBag, mgrGameTimer, mgrRecord, mgrSdk, mgrTask, mgrTip } = game;
    const row = cfg.get_mussel_db(musselId);
    if (mgrMussel.isTooLate() || !row || mgrBag.getItemAmount(musselId) <= 0) return undefined;
    if (musselId === ItemConst.ITEM_ID_MOONLIGHT_MUSSEL) mgrMussel.record.bMoonlightLies = false;
    else mgrBag.addItemAmount(musselId, -1, ITEM_REASON_DB_ID.musselOpened);
    const pearls = mgrMussel.bless(row, mgrMussel.drawPearls(row));
    mgrMussel.record.waiting.push(...pearls);
    mgrMussel.saveRecord();
    const price = pearls.reduce((sum, id) => sum + (cfg.get_mussel_item_db(id)?.sellPrice ?? 0), 0);
    mgrSdk.statisCommonEvent(OPENED, `itemId:${musselId} price:${price}`);
    mgrTask.commitData('MSG_OPEN_MUSSEL', 1);
    mgrRecord.automaticUpload();
    mgrRecord.tryWriteCurRecord({ bHideUiTip: true, bNeedHideTip: true });
    // Opening may last into the evening account, so everything is saved before.
    mgrGameTimer.trySkipTime(60 * mgrMussel.OPENING);
    mgrTip.showMsgTip(`消耗时间${mgrMussel.OPENING}分钟!`);
    return pearls;
  }
  private static drawPearls({ id: musselId, numWeight, itemWeight }: MusselRow): number[] {
    const bEven = game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
    const amount = drawByWeight(numWeight, bEven) ?? 0;
    const pool = itemWeight
      .filter(([id]) => {
        const pearl = cfg.get_mussel_item_db(id);
        return pearl && Condition.holds(pearl.Condition ?? '', pearl.name);
      })
      .map(([id, weight]): [number, number] => [id, IN_THE_NEWS.includes(id) ? game.mgrRadioStation.settlement('MUSSEL_RATIO', weight) : weight]);
    const wanted = mgrMussel.drawTaskPearls(musselId);
    const rest = Array.from({ length: Math.max(0, amount - wanted.length) }, () => drawByWeight(pool, bEven)!);
    return [...wanted, ...rest];
  }
  /** Draws pearls that a task asks for. They get a little likelier with each mussel that had none. */
  private static drawTaskPearls(musselId: number): number[] {
    const { record } = mgrMussel;
    return Object.values(cfg.get_mussel_task_item_db_map())
      .filter((row) => row.musselId === musselId && game.mgrTask.getBaseTaskState(row.taskId) === E_TASK_STATE.Executing)
      .flatMap(({ itemId, probability }) => {
        const bThere = random(0, 100) <= (probability[record.taskItemProbabilityIndex] ?? -1);
        record.taskItemProbabilityIndex = bThere ? 0 : record.taskItemProbabilityIndex + 1;
        return bThere ? [itemId] : [];
      });
  }
  /** Counts an opening towards the best pearl of this kind, or puts that pearl in if it is due. */
  static bless({ id, blessingItem }: MusselRow, pearls: readonly number[]): number[] {
    if (blessingItem === undefined) return [...pearls];
    const bSure = mgrMussel.isMusselBestItem(id);
    const blessed = bSure ? [blessingItem, ...pearls.slice(1)] : [...pearls];
    if (blessed.includes(blessingItem)) mgrMussel.resetMuseelBlessing(id);
    else mgrMussel.tryAddBlessingValue(id);
    return blessed;
  }

  /** Puts a pearl into the bag. Returns false if it isn't in the shell any more. */
  static takePearl(pearlId: number, reason: ItemReason): boolean {
    const { waiting } = mgrMussel.record;
    const at = waiting.indexOf(pearlId);
    if (at < 0) return false;
    waiting.splice(at, 1);
    game.mgrBag.addItemAmount(pearlId, 1, reason);
    mgrMussel.saveRecord();
    return true;
  }
  /** Puts all pearls that are left into the bag, and returns them. */
  static takeAll(reason: ItemReason): number[] {
    const pearls = [...mgrMussel.record.waiting];
    for (const pearl of pearls) mgrMussel.takePearl(pearl, reason);
    return pearls;
  }

  /** All kinds but the moonlight mussel, which opens by other rules. */
  static getAllMusselItemIds(): number[] {
    return Object.values(cfg.get_mussel_db_map()).flatMap(({ id }) => (id === ItemConst.ITEM_ID_MOONLIGHT_MUSSEL ? [] : id));
  }
  static getMusselBestItem(musselId: number): number | undefined {
    return cfg.get_mussel_db(musselId)?.blessingItem;
  }
  static getMuseelBlessingValue(musselId: number): number {
    return mgrMussel.record.blessingInfo[musselId] ?? 0;
  }
  static isMusselBestItem(musselId: number): boolean {
    const row = cfg.get_mussel_db(musselId);
    return row?.blessingItem !== undefined && mgrMussel.getMuseelBlessingValue(musselId) >= row.needBlessingValue;
  }
  static tryAddBlessingValue(musselId: number): void {
    mgrMussel.record.blessingInfo[musselId] = mgrMussel.getMuseelBlessingValue(musselId) + 1;
    mgrMussel.saveRecord();
  }
  static resetMuseelBlessing(musselId: number): void {
    mgrMussel.record.blessingInfo[musselId] = 0;
    mgrMussel.saveRecord();
  }
  static getBSpikAnimation(): boolean {
    return mgrMussel.record.bSpikAnimation;
  }
  static setBSpikAnimation(bSkip: boolean): void {
    mgrMussel.record.bSpikAnimation = bSkip;
    mgrMussel.saveRecord();
  }

  static tryOpenMoonlightMussel(): void {
    const { record, baseConfig } = mgrMussel;
    const itemId = ItemConst.ITEM_ID_MOONLIGHT_MUSSEL;
    if (mgrMussel.isTooLate() || game.mgrBag.getItemAmount(itemId) <= 0) return;
    const today = game.mgrGameTimer.getCurDayIndex();
    const left = baseConfig.moonlightRecoveryDayNum - (today - record.moonlightMusselLastOpenDayIndex);
    if (left > 0 && !record.bMoonlightLies) {
      game.mgrTip.showMsgTip(`还需等待${left}天月光蚌可再次开启！`);
      return;
    }
    game.mgrDirector.openDialog('vMusselOpenImmediatelyDialog', { itemId, bHideClose: true });
    // A player who leaves before the mussel is open can open it later.
    if (!record.bMoonlightLies) Object.assign(record, { moonlightMusselLastOpenDayIndex: today, bMoonlightLies: true });
    mgrMussel.saveRecord();
  }

  static readonly _analogData = trials._analogData;
  static readonly _analogOpen = trials._analogOpen;
  static readonly _debugOpenMussel = trials._debugOpenMussel;
  static readonly _debugCompose = trials._debugCompose;
  static readonly _debugComposeOne = trials._debugComposeOne;

  static getAllCompositeIds(): number[] {
    return Object.values(cfg.get_pearl_compose_item_db_map()).map(({ id }) => id);
  }
  /** Items that the buyer at the sea takes: pearls, jewellery made of them, and creatures from the beach. */
  static getAllCanSellItems(): number[] {
    return [
      ...Object.values(cfg.get_mussel_item_db_map()),
      ...Object.values(cfg.get_pearl_compose_item_db_map()),
      ...Object.values(cfg.get_go_sea_creature_db_map()),
    ].flatMap(({ id, sellPrice }) => (sellPrice > 0 ? id : []));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrMussel: typeof mgrMussel;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    'mussel.moonlight': object;
  }
}

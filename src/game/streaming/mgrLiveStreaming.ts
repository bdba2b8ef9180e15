import { cfg } from '@/cfg';
import { isSistersLife } from '@/world/role/whoseLife';
import { takeTime } from '@/world/work/takeTime';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { LiveStreamingAnchorFansRow, LiveStreamingBaseConfigRow, LiveStreamingShoppingTrolleyRow } from './rows';

export const LIVE_STREAMING_SHOP_TYPE = { NORMAL_ITEM: 1, GAMBLE_STONE: 2 } as const;
export const LEVEL_REWARD_STATE = { lock: 1, unlockNow: 2, canObtain: 3, reward: 4 } as const;
export type LevelRewardState = (typeof LEVEL_REWARD_STATE)[keyof typeof LEVEL_REWARD_STATE];

/** A raw stone that is on sale in a stream. Only the stones' own manager knows what is inside. */
export type RawStone = ReturnType<typeof game.mgrGambleStones.generatingStone>;

const anchorDefaults = {
  anchorId: 0,
  bAttention: false,
  level: 0,
  exp: 0,
  curLiveStreamingShops: listOf(0),
  dailySendAmount: 0,
  dailyADSendAmount: mapOf(0),
  obtainRewards: listOf(0),
  dailyBuyAmount: mapOf(0),
  specialItem: mapOf<RawStone[]>([]),
  bOppenHappyGift: false,
  happyGiftId: 0,
  /** Seconds that the player still has to watch before the lucky bag opens. */
  happyGiftLeftTime: 0,
  /** Game day of the daily amounts, the products, and the three fields below. */
  dayIndex: -1,
  bWatched: false,
  bOver: false,
  bHadHappyGift: false,
  /** Seconds for which the present product has been shown. */
  shownTime: 0,
  /** `saidAmount`: lines of small talk said so far. `playedTheaters`: scenes played since the last time that all had been played. */
  saidAmount: 0,
  playedTheaters: listOf(0),
  /** The player's last purchase, until the anchor has asked about it (0: none), and its game day. */
  boughtShopId: 0,
  boughtDay: -1,
};
export type AnchorInfor = typeof anchorDefaults;

/** Game day on which 阿绫, the anchors' agent, writes to the player, by life. */
const WRITES = { 1: 22, 2: 21 } as const;
const LING = 26;
/** Number of programmes of each anchor, which take turns from day to day. */
export const EVENINGS = 4;

const fresh = () => ({ allAnchorInfor: mapOf<AnchorInfor>(anchorDefaults) });

/** The streams that the player watches. Each is hosted by an anchor, who shows products; the player rises in level as their fan through gifts. */
export class mgrLiveStreaming extends GameManager {
  static override readonly RECORD_KEY = 'mgrLiveStreaming';
  private static record = fresh();

  static override onLoad(): void {
    mgrLiveStreaming.record = mgrLiveStreaming.read(fresh());
    mgrLiveStreaming.show(() => mgrLiveStreaming.indexes);
  }
  static override onStart(): void {
    mgrLiveStreaming.loadDefault();
    mgrLiveStreaming.tryMeetLing();
  }
  static saveRecord(): void {
    mgrLiveStreaming.save(mgrLiveStreaming.record);
  }
  /** All data by anchor. */
  private static get indexes() {
    const ofEach = <T>(of: (anchorId: number) => T): Record<number, T> =>
      Object.fromEntries(Object.keys(mgrLiveStreaming.allAnchorInfor).map((id) => [id, of(Number(id))]));
    return {
      levelData: ofEach((id) => Object.fromEntries(mgrLiveStreaming.fans(id).map((row) => [row.level, row]))),
      rewardData: ofEach(mgrLiveStreaming.getRewardDataByAnchor),
      bubbleIds: ofEach(mgrLiveStreaming.getBubbleByAnchorId),
      shopIds: ofEach(mgrLiveStreaming.getShopIds),
      shopData: ofEach((id) => mgrLiveStreaming.getShopIds(id).map((shopId) => cfg.get_live_streaming_shopping_trolley_db(shopId)!)),
      couponIds: ofEach(mgrLiveStreaming.getCouponItemId),
    };
  }
  static get allAnchorInfor(): Record<number, AnchorInfor> {
    return mgrLiveStreaming.record.allAnchorInfor;
  }
  /** Fits the record to the present anchors: drops former ones, and adds new ones. */
  static loadDefault(): void {
    const { allAnchorInfor } = mgrLiveStreaming;
    for (const id of Object.keys(allAnchorInfor)) if (!cfg.get_live_streaming_anchor_db(id)) delete allAnchorInfor[Number(id)];
    cfg.forDb_live_streaming_anchor_db((id) => {
      if (!allAnchorInfor[Number(id)]) mgrLiveStreaming.initAnchorInfor(Number(id));
    });
    mgrLiveStreaming.tellOfLing();
  }

  // ——— opening the app

  static isAppUnlocked(): boolean {
    return game.mgrPhone.isHaveWeChat(LING);
  }
  /** Adds 阿绫 to the contacts from the day on which she writes. The streaming app appears together with this contact. */
  static tryMeetLing(): void {
    const life = isSistersLife() ? 2 : 1;
    if (game.mgrGameTimer.getCurDayIndex() >= WRITES[life]) game.mgrPlot.addWechat(LING);
  }
  /** Tells tasks that the player knows 阿绫. That counts even if they met before the task began. */
  static tellOfLing(): void {
    if (mgrLiveStreaming.isAppUnlocked()) game.mgrTask.commitData('MSG_ADD_SOMEBODY_WECHAT', 1, String(LING));
  }
  static enterNextDay(): void {
    mgrLiveStreaming.tryMeetLing();
  }

  static getLiveState(anchorId: number): 'soon' | 'live' | 'over' {
    const [from, to] = cfg.get_live_streaming_anchor_db(anchorId)!.whatTimeOpenLive;
    const hour = game.mgrGameTimer.getHour();
    if (hour >= to || mgrLiveStreaming.getAnchorInfor(anchorId).bOver) return 'over';
    return hour < from ? 'soon' : 'live';
  }
  /** Number of anchors on air whom the player follows and hasn't watched today. */
  static getWaitingAmount(): number {
    const ids = Object.keys(cfg.get_live_streaming_anchor_db_map()).map(Number);
    return ids.filter((id) => {
      const { bAttention, bWatched } = mgrLiveStreaming.getAnchorInfor(id);
      return bAttention && !bWatched && mgrLiveStreaming.getLiveState(id) === 'live';
    }).length;
  }
  static openDialog(anchorId: number): void {
    const state = mgrLiveStreaming.getLiveState(anchorId);
    const { name, whatTimeOpenLive } = cfg.get_live_streaming_anchor_db(anchorId)!;
    const [shown = 0] = mgrLiveStreaming.getAnchorInfor(anchorId).curLiveStreamingShops;
    const minutes = cfg.get_live_streaming_shopping_trolley_db(shown)?.useTime ?? 0;
    if (state === 'live') takeTime({ minutes, price: 0 }, () => game.mgrDirector.openDialog('vLiveStreamingDialog', { anchorId }));
    else game.mgrTip.showMsgTip(state === 'soon' ? `${name}${whatTimeOpenLive[0]}点开播!` : `${name}今天播完了，明天再来!`);
  }

  // ——— an anchor

  static initAnchorInfor(anchorId: number): void {
    mgrLiveStreaming.allAnchorInfor[anchorId] = { ...structuredClone(anchorDefaults), anchorId };
    mgrLiveStreaming.getAnchorInfor(anchorId);
    mgrLiveStreaming.saveRecord();
  }
  /** Record of an anchor. Each day begins with the first product and with nothing bought. */
  static getAnchorInfor(anchorId: number): AnchorInfor {
    const infor = mgrLiveStreaming.allAnchorInfor[anchorId]!;
    const dayIndex = game.mgrGameTimer.getCurDayIndex();
    if (infor.dayIndex !== dayIndex) {
      const daily = { dailySendAmount: 0, dailyADSendAmount: {}, dailyBuyAmount: {}, specialItem: {}, bWatched: false, bOver: false };
      Object.assign(infor, { dayIndex, ...daily, bHadHappyGift: false, curLiveStreamingShops: [] });
    }
    // The products are loaded together with the screen of the stream. Until then the list stays empty.
    if (infor.curLiveStreamingShops.length === 0) mgrLiveStreaming.generateLiveStreamingShop(anchorId);
    return infor;
  }
  static changeAttention(anchorId: number): boolean {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    infor.bAttention = !infor.bAttention;
    mgrLiveStreaming.saveRecord();
    return infor.bAttention;
  }
  /**
   * Counts seconds of watching. `shownTime` is saved, so that a player who leaves and comes back sees the rest of the same product, and the stream
   * gets no longer.
   */
  static watch(anchorId: number, seconds: number, shownTime = 0): void {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    infor.shownTime = shownTime;
    const before = infor.happyGiftLeftTime;
    infor.happyGiftLeftTime = Math.max(0, before - seconds);
    const bReady = before > 0 && infor.happyGiftLeftTime === 0;
    if (infor.bWatched && !bReady) return;
    infor.bWatched = true;
    mgrLiveStreaming.saveRecord();
  }

  /** Number of the anchor's next line of small talk. The count goes on over the days, so that no line comes again before all have been said. */
  static takeTurn(anchorId: number): number {
    return mgrLiveStreaming.getAnchorInfor(anchorId).saidAmount++;
  }
  /** Returns those of the scenes that haven't been played since the last time that all had been played. */
  static getFreshTheaters(anchorId: number, triggerIds: readonly number[]): number[] {
    const { playedTheaters } = mgrLiveStreaming.getAnchorInfor(anchorId);
    return triggerIds.filter((id) => !playedTheaters.includes(id));
  }
  static playTheater(anchorId: number, triggerId: number, all: number): void {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    if (!infor.playedTheaters.includes(triggerId)) infor.playedTheaters.push(triggerId);
    if (infor.playedTheaters.length >= all) infor.playedTheaters = [];
    mgrLiveStreaming.saveRecord();
  }
  /** A product that the player bought from this anchor on another day. The anchor asks about it once. */
  static takeBought(anchorId: number): LiveStreamingShoppingTrolleyRow | undefined {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    if (!infor.boughtShopId || infor.boughtDay === infor.dayIndex) return undefined;
    const row = cfg.get_live_streaming_shopping_trolley_db(infor.boughtShopId);
    infor.boughtShopId = 0;
    return row;
  }

  static get baseConfig(): LiveStreamingBaseConfigRow {
    return cfg.get_live_streaming_base_config_db(1)!;
  }
  private static fans(anchorId: number): LiveStreamingAnchorFansRow[] {
    const rows = Object.values(cfg.get_live_streaming_anchor_fans_db_map());
    return rows.filter((row) => row.anchorId === anchorId).sort((a, b) => a.level - b.level);
  }
  static getLevelData(anchorId: number, level: number): LiveStreamingAnchorFansRow | undefined {
    return mgrLiveStreaming.fans(anchorId).find((row) => row.level === level);
  }
  static getRewardDataByAnchor(anchorId: number): Record<number, LiveStreamingAnchorFansRow> {
    const rewards = mgrLiveStreaming.fans(anchorId).filter(({ bHaveReward }) => bHaveReward);
    return Object.fromEntries(rewards.map((row) => [row.level, row]));
  }
  static getBubbleByAnchorId(anchorId: number): number[] {
    return Object.values(cfg.get_live_streaming_bubble_db_map())
      .filter((row) => row.anchorId === anchorId)
      .map(({ id }) => id);
  }
  static getCouponItemId(anchorId: number): number[] {
    return Object.values(cfg.get_live_streaming_anchor_dipose_db_map())
      .filter((row) => row.anchorId === anchorId)
      .map(({ iteId }) => iteId);
  }

  // ——— products

  /** Products that the anchor shows today, in this order. */
  static getShopIds(anchorId: number): number[] {
    const evening = mgrLiveStreaming.allAnchorInfor[anchorId]!.dayIndex % EVENINGS;
    return Object.values(cfg.get_live_streaming_shopping_trolley_db_map())
      .filter((row) => row.anchorId === anchorId && (row.evening ?? evening) === evening)
      .map(({ id }) => id);
  }
  static generateLiveStreamingShop(anchorId: number): void {
    const infor = mgrLiveStreaming.allAnchorInfor[anchorId]!;
    const [first] = mgrLiveStreaming.getShopIds(anchorId);
    infor.curLiveStreamingShops = [];
    if (first === undefined) return;
    mgrLiveStreaming.introduce(infor, first, 0);
    mgrLiveStreaming.saveRecord();
  }
  private static introduce(infor: AnchorInfor, shopId: number, place: number): void {
    const { type, shopItem } = cfg.get_live_streaming_shopping_trolley_db(shopId)!;
    infor.curLiveStreamingShops.splice(place, 0, shopId);
    infor.dailyBuyAmount[shopId] = 0;
    infor.shownTime = 0;
    if (type !== LIVE_STREAMING_SHOP_TYPE.GAMBLE_STONE) return;
    const stone = game.mgrGambleStones.generatingStone([{ stoneId: shopItem, weight: 100 }]);
    infor.specialItem[shopId] = [...(infor.specialItem[shopId] ?? []), stone];
  }
  /** Called when the present product has been shown long enough. Goes on to the next one, or ends the stream. */
  static tryChangeLiveStreamingShops(anchorId: number): void {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    const shops = infor.curLiveStreamingShops;
    const order = mgrLiveStreaming.getShopIds(anchorId);
    const latest = Math.max(...shops.map((id) => order.indexOf(id)));
    const next = order[latest + 1];
    if (next === undefined) {
      mgrLiveStreaming.endStream(infor);
      return;
    }
    mgrLiveStreaming.introduce(infor, next, shops.indexOf(order[latest]!) + 1);
    const shown = shops.shift()!;
    shops.push(shown);
    mgrLiveStreaming.saveRecord();
    game.mgrGameTimer.trySkipTime(60 * cfg.get_live_streaming_shopping_trolley_db(shown)!.useTime, false);
    if (game.mgrGameTimer.getHour() >= cfg.get_live_streaming_anchor_db(anchorId)!.whatTimeOpenLive[1]) mgrLiveStreaming.endStream(infor);
  }
  private static endStream(infor: AnchorInfor): void {
    infor.bOver = true;
    mgrLiveStreaming.saveRecord();
    MsgHandler.sendMsg('MSG_LIVE_STREAMING_OVER');
  }

  /** The stone on offer, if the product is one. */
  static getStone(anchorId: number, shopId: number): RawStone | undefined {
    return mgrLiveStreaming.getAnchorInfor(anchorId).specialItem[shopId]?.[0];
  }
  /** 元 for one piece, without discounts. */
  static getListPrice({ anchorId, id, type, price }: LiveStreamingShoppingTrolleyRow): number {
    return type === LIVE_STREAMING_SHOP_TYPE.GAMBLE_STONE ? (mgrLiveStreaming.getStone(anchorId, id)?.price ?? 0) : price;
  }
  static getLeftAmount(anchorId: number, shopId: number): number {
    const { limitAmount } = cfg.get_live_streaming_shopping_trolley_db(shopId)!;
    return Math.max(0, limitAmount - (mgrLiveStreaming.getAnchorInfor(anchorId).dailyBuyAmount[shopId] ?? 0));
  }
  static tryBuyShopItem(anchorId: number, shopId: number, amount: number, price: number, couponItemId: number): boolean {
    const { mgrBag, mgrTip } = game;
    let refused = '';
    if (mgrBag.gold < price) refused = '钱不够！！';
    else if (amount < 1 || mgrLiveStreaming.getLeftAmount(anchorId, shopId) < amount) refused = '已达到最大购买次数';
    else if (couponItemId && mgrBag.getItemAmount(couponItemId) < 1) refused = '折扣券不足';
    if (refused) mgrTip.showMsgTip(refused);
    return !refused && mgrLiveStreaming.buyShopItem(anchorId, shopId, amount, price, couponItemId);
  }
  static buyShopItem(anchorId: number, shopId: number, amount: number, price: number, couponItemId: number): boolean {
    const { mgrBag, mgrGambleStones, mgrTip } = game;
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    const { type, shopItem } = cfg.get_live_streaming_shopping_trolley_db(shopId)!;
    const bStone = type === LIVE_STREAMING_SHOP_TYPE.GAMBLE_STONE;
    const stone = infor.specialItem[shopId]?.[0];
    if (bStone && (!stone || !mgrGambleStones.checkStoneCount(true))) return false;
    infor.dailyBuyAmount[shopId] = (infor.dailyBuyAmount[shopId] ?? 0) + amount;
    Object.assign(infor, { boughtShopId: shopId, boughtDay: infor.dayIndex });
    // A coupon that is worth more than the product gives no money back.
    const paid = Math.max(0, price);
    mgrBag.charge(paid);
    if (couponItemId) mgrBag.addItemAmount(couponItemId, -1, '');
    if (bStone) mgrGambleStones.buyRawStoneByLiveStreaming(stone!, paid);
    else mgrBag.addItemAmount(shopItem, amount, '');
    mgrTip.showMsgTip('购买成功');
    mgrLiveStreaming.saveRecord();
    return true;
  }

  // ——— gifts and levels

  static getDayLimitSeedAmountByAnchorId(anchorId: number): number {
    return mgrLiveStreaming.getAnchorInfor(anchorId).dailySendAmount;
  }
  /**
   * The highest level in the table that the player has reached as a fan of this anchor. It decides how many gifts they can give, their discount and
   * their title.
   */
  static calcCurObtainMaxLevel(anchorId: number): number {
    const { level } = mgrLiveStreaming.getAnchorInfor(anchorId);
    return mgrLiveStreaming.fans(anchorId).findLast((row) => row.level <= level)?.level ?? 0;
  }
  static getPerks(anchorId: number): LiveStreamingAnchorFansRow {
    return mgrLiveStreaming.getLevelData(anchorId, mgrLiveStreaming.calcCurObtainMaxLevel(anchorId))!;
  }
  static isCanSeedGift(anchorId: number, giftId: number): boolean {
    const bFull = mgrLiveStreaming.getDayLimitSeedAmountByAnchorId(anchorId) >= mgrLiveStreaming.getPerks(anchorId).giftAmount;
    const bPoor = game.mgrBag.gold < cfg.get_live_streaming_gift_db(giftId)!.price;
    if (bFull) game.mgrTip.showMsgTip('已经达到今日送礼物的最大次数');
    else if (bPoor) game.mgrTip.showMsgTip('钱不够哦！');
    return !bFull && !bPoor;
  }
  static trySendADGifToAnchor(anchorId: number, giftId: number): boolean {
    return (mgrLiveStreaming.getAnchorInfor(anchorId).dailyADSendAmount[giftId] ?? 0) < mgrLiveStreaming.baseConfig.adGiftSendAmount;
  }
  static sendGiftToAnchor(anchorId: number, giftId: number): true {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    const { bAd, price, addExp } = cfg.get_live_streaming_gift_db(giftId)!;
    if (bAd) infor.dailyADSendAmount[giftId] = (infor.dailyADSendAmount[giftId] ?? 0) + 1;
    else {
      infor.dailySendAmount++;
      game.mgrBag.charge(price);
    }
    mgrLiveStreaming.addExp(anchorId, addExp);
    mgrLiveStreaming.saveRecord();
    return true;
  }
  static addExp(anchorId: number, amount: number): boolean {
    mgrLiveStreaming.getAnchorInfor(anchorId).exp += amount;
    return mgrLiveStreaming._tryUpgrade(anchorId);
  }
  static _tryUpgrade(anchorId: number): boolean {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    const before = infor.level;
    for (;;) {
      const next = mgrLiveStreaming.getLevelData(anchorId, infor.level + 1);
      if (!next || infor.exp < next.needExp) break;
      infor.level++;
      infor.exp -= next.needExp;
    }
    if (infor.level > before) mgrLiveStreaming.saveRecord();
    return infor.level > before;
  }

  /** The next level that brings a reward; 0 for none. */
  static getNextCanObtainRewardlevel(anchorId: number): number {
    const { level } = mgrLiveStreaming.getAnchorInfor(anchorId);
    return Object.values(mgrLiveStreaming.getRewardDataByAnchor(anchorId)).find((row) => row.level > level)?.level ?? 0;
  }
  static getObtainRewardState(anchorId: number, level: number): LevelRewardState {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    if (infor.obtainRewards.includes(level)) return LEVEL_REWARD_STATE.reward;
    if (level <= infor.level) return LEVEL_REWARD_STATE.canObtain;
    return level === mgrLiveStreaming.getNextCanObtainRewardlevel(anchorId) ? LEVEL_REWARD_STATE.unlockNow : LEVEL_REWARD_STATE.lock;
  }
  static tryObatainLevelReward(anchorId: number, level: number): boolean {
    const infor = mgrLiveStreaming.allAnchorInfor[anchorId];
    if (!infor || !mgrLiveStreaming.getLevelData(anchorId, level)?.bHaveReward) return false;
    const refused = (level > infor.level && '等级不足') || (infor.obtainRewards.includes(level) && '已领取对应奖励');
    if (refused) return game.mgrTip.refuse(refused);
    mgrLiveStreaming._ObatainLevelReward(anchorId, level);
    game.mgrTip.showMsgTip('领取奖励成功');
    return true;
  }
  static _ObatainLevelReward(anchorId: number, level: number): void {
    mgrLiveStreaming.getAnchorInfor(anchorId).obtainRewards.push(level);
    for (const [itemId, amount] of mgrLiveStreaming.getLevelData(anchorId, level)!.reward) game.mgrBag.addItemAmount(itemId, amount, '');
    mgrLiveStreaming.saveRecord();
  }

  // ——— lucky bags

  /** Starts the waiting time for an anchor's lucky bag. There is one bag a day: a second attempt only shows a message. */
  static oppenHappyGift(anchorId: number, happyGiftId: number): void {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    if (infor.bOppenHappyGift || infor.bHadHappyGift) {
      game.mgrTip.showMsgTip('福袋一天一个，明天还有!');
      return;
    }
    const { waitTime } = cfg.get_live_streaming_happy_gift_db(happyGiftId)!;
    Object.assign(infor, { bOppenHappyGift: true, bHadHappyGift: true, happyGiftId, happyGiftLeftTime: waitTime });
    mgrLiveStreaming.saveRecord();
  }
  static tryObtainHappyGiftReward(anchorId: number): true {
    const infor = mgrLiveStreaming.getAnchorInfor(anchorId);
    if (!infor.bOppenHappyGift) return true;
    if (infor.happyGiftLeftTime > 0) {
      game.mgrTip.showMsgTip('当前福袋还没有到领取时间');
      return true;
    }
    const drawn = RoundTableProbability(cfg.get_live_streaming_happy_gift_db(infor.happyGiftId)?.reward ?? [], '2');
    Object.assign(infor, { bOppenHappyGift: false, happyGiftId: 0 });
    if (drawn) {
      game.mgrBag.addItemAmount(drawn[0], drawn[1], '');
      game.mgrTip.addGotItemTip(drawn[0], drawn[1]);
    }
    mgrLiveStreaming.saveRecord();
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrLiveStreaming: typeof mgrLiveStreaming;
  }
}

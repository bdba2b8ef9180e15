/*
 * Keeps the daily counters of sent letters and items and answers whether another one may be sent.
 * The counters live in the record of `game.mgrPostbox`, and the checks call each other through
 * that object. `startDay` resets them when the real day changes; a finished video lowers the
 * letter count or empties the item counts.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dateTime } from '@/zvframework/tableDate';
import { isOneDay } from '@/zvframework/tools/texts';
import { Letterbox, nowSeconds } from './Letterbox';
import type { Gift } from './letter';

const { kvideo_post_send_count: MORE_LETTERS, kvideo_post_supply_items: MORE_THINGS } = AD_EVENT_DB_ID;
export const LETTERS_A_VIDEO = 3;

/** Limits the letters and items that a player sends on a real day. Videos raise the limits. */
export class DayOfPost extends Letterbox {
  protected static startDay(): void {
    const { record } = game.mgrPostbox;
    // The stored time is in milliseconds, while the comparison works in seconds.
    if (isOneDay(nowSeconds(), record.todayRefreshTime / 1000)) return;
    Object.assign(record, { todayRefreshTime: feastTime(), todaySendNum: 0, todayAdCount: 0, todaySendItems: {} });
    game.mgrPostbox.saveRecord();
  }
  static calcSendPostLimit(): number {
    // A daily count of 5 becomes 10 during the event.
    return game.mgrPostbox.config.dailySendCount * (game.mgrPostbox.isInActivityDoubleCount() ? 2 : 1);
  }
  static isInActivityDoubleCount(): boolean {
    const year = new Date(feastTime()).getFullYear();
    const { doubleTimeStart: start, doubleTimeEnd: end } = game.mgrPostbox.config;
    const now = feastTime();
    // Both ends of the period count as inside, and the year is always the current one.
    return now >= dateTime([year, start[1], start[2], start[3]]) && now <= dateTime([year, end[1], end[2], end[3]]);
  }
  static getTodayAdCount(): number {
    return game.mgrPostbox.record.todayAdCount;
  }
  static getTodaySendItems(): Record<number, number> {
    return game.mgrPostbox.record.todaySendItems;
  }
  static getTodayInWeek(): number {
    return new Date(feastTime()).getDay();
  }
  static getRedPointNum(): number {
    return game.mgrPostbox.record.redPointNum;
  }

  /**
   * Checks the daily limit first, then the cost. The flags only control tips and the video offer,
   * so the plain call is a silent test.
   */
  static checkSendCost(bShowTip = false, bOfferVideo = false): boolean {
    const { record, config } = game.mgrPostbox;
    const { mgrTip, mgrAd, mgrSdk, mgrBag, mgrDirector } = game;
    if (record.todaySendNum >= game.mgrPostbox.calcSendPostLimit()) {
      if (bShowTip) mgrTip.showMsgTip('今日寄件已达上限');
      if (bOfferVideo && record.todayAdCount < config.limitDailyAdSendCount && mgrAd.preCheckAdNoCd(MORE_LETTERS)) {
        mgrSdk.statisVideoPointEvent(MORE_LETTERS, 1);
        mgrDirector.openDialog('vPostAddCountDialog');
      }
      return false;
    }
    if (mgrBag.hasAll(config.sendCost)) return true;
    // The tip names the first item of the cost, whichever one is lacking.
    const [itemId] = config.sendCost[0]!;
    const name = cfg.get_item_template_db(itemId)?.name ?? '';
    if (bShowTip) mgrTip.showMsgTip(game.mgrPostbox.isInNewPost(itemId) ? `${name}在信箱里，先把信拆了` : `缺少${name}，请到积分商店兑换`);
    return false;
  }
  /** Returns how many pieces of an item can still be sent today. */
  static getLeftCount(sendItemId: number): number {
    // An item without a table entry has a limit of 0. With a limit of 5 and 2 sent, 3 are left.
    return (cfg.get_postbox_send_item_db(sendItemId)?.count ?? 0) - (game.mgrPostbox.record.todaySendItems[sendItemId] ?? 0);
  }
  static checkSendItems(items: readonly Gift[] | undefined, bShowTip = false, bOfferSupply = false): boolean {
    // Adds up repeated entries first: twice 2 pieces with 3 left must fail, though each entry
    // alone would pass.
    const sums = new Map<number, number>();
    for (const [id, amount] of items ?? []) sums.set(id, (sums.get(id) ?? 0) + amount);
    // Sorted by id, so the same selection always names the same missing item.
    const [missing] = [...sums.keys()].sort((a, b) => a - b).filter((id) => sums.get(id)! > game.mgrPostbox.getLeftCount(id));
    if (missing === undefined) return true;
    const { itemId = 0, type = 1 } = cfg.get_postbox_send_item_db(missing) ?? {};
    const name = game.mgrBag.getItemConfigByCategory(itemId, type)?.name ?? '';
    if (bShowTip) game.mgrTip.showMsgTip(`${name}不足`);
    if (bOfferSupply) {
      game.mgrSdk.statisVideoPointEvent(MORE_THINGS, 1);
      // Runs when the player accepts; the stock is refilled later, in `onMsgAdvSuc`.
      const supply = () => game.mgrAd.triggerAdEvent(MORE_THINGS, undefined, true);
      game.mgrTip.alertPrompt2('提示', ` ${name}不足，是否立即补充今日所有物品的库存`, '放弃', '立即获取', null, supply);
    }
    return false;
  }
  static doCleanTodaySendItems(): void {
    game.mgrPostbox.record.todaySendItems = {};
    game.mgrPostbox.saveRecord();
  }
  static onMsgAdvSuc({ adEventId }: VideoSeen): void {
    const { record } = game.mgrPostbox;
    if (adEventId === MORE_LETTERS) {
      // A video that ends after midnight counts for the new day.
      DayOfPost.startDay();
      // Lowers the count instead of raising the limit: 10 of 10 becomes 7 of 10. The count may go
      // below zero, which keeps the extra letters for a player who has sent none.
      record.todaySendNum -= LETTERS_A_VIDEO;
      record.todayAdCount++;
      game.mgrTip.showMsgTip('已获得3次邮寄次数');
      MsgHandler.sendMsg('MSG_POST_TODAY_SEND_NUM');
      game.mgrPostbox.saveRecord();
    } else if (adEventId === MORE_THINGS) {
      game.mgrPostbox.doCleanTodaySendItems();
      game.mgrTip.showMsgTip('已补充所有库存');
    }
    // Every video also helps to build the house of the help group.
    game.mgrPostbox.addAdvCount();
  }
}

import { cfg } from '@/cfg';
import { PATH_POINT_DB_ID } from '@/cfgIds';
import { feastTime, feastWindow } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { random } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { Gala } from '../gala/Gala';
import { serverNow } from '../NewYear';
import type { DragonLightRewardedInfo } from '../newYearRecord';
import type { Year2024DragonLightLevelRow } from './rows';

/** Map units from the dragon at which a gift lands, sideways and upwards. */
const ASIDE = [-400, 400] as const;
const UP = [-100, 150] as const;

const fresh = (startTime: number): DragonLightRewardedInfo => ({
  startTime,
  moneyCount: 0,
  fuJieCount: 0,
  cloudCount: 0,
  giftCount: 0,
  giftInfo: {},
});

/** The dragon lantern, which collects gifts in real time up to a limit. */
export class DragonLight extends Gala {
  /** Seconds since a gift last appeared in the street. */
  static passedDragonLightGiftTime = 0;

  static override onLoad(): void {
    super.onLoad();
    this.passedDragonLightGiftTime = 0;
  }
  static override update(seconds: number, bHere: boolean): void {
    super.update(seconds, bHere);
    game.mgrNewYear2024.tryGenerateDragonLightReward(seconds);
  }

  // ——— lighting and raising

  static isOpenedDragonLight(): boolean {
    return game.mgrNewYear2024.record.bDragonLightLit;
  }
  static getDragonLightLevel(): number {
    return game.mgrNewYear2024.record.dragonLightLevel;
  }
  /** Returns the row of the lantern's level. A damaged save may hold an unknown level; then it is the first. */
  static getDragonLightLevelConfig(): Year2024DragonLightLevelRow {
    return cfg.get_year2024_dragon_light_level_db(this.getDragonLightLevel()) ?? cfg.get_year2024_dragon_light_level_db(1)!;
  }
  /** Returns the next level, which costs 福结. The first one lights the lantern. Undefined at the highest level. */
  static getNextDragonLight(): Year2024DragonLightLevelRow | undefined {
    return cfg.get_year2024_dragon_light_level_db(this.isOpenedDragonLight() ? this.getDragonLightLevel() + 1 : 1);
  }
  /** Lights the lantern or raises its level. Returns why that isn't possible, or null. */
  static raiseDragonLight(): string | null {
    const { mgrBag, mgrNewYear2024: feast } = game;
    const next = feast.getNextDragonLight();
    if (!next) return '它已经长大了!';
    if (mgrBag.getItemAmount(Item.ITEM_ID_YEAR2024_FU_JIE) < next.cost) return '福结不够!';
    mgrBag.addItemAmount(Item.ITEM_ID_YEAR2024_FU_JIE, -next.cost, '');
    Object.assign(feast.record, { bDragonLightLit: true, dragonLightLevel: next.id });
    // The lantern starts to gather at once.
    feast.tryGenerateDragonLightReward(0);
    feast.saveRecord();
    return null;
  }

  // ——— gathered gifts

  /** Returns real seconds since the lantern was last emptied, at most until the end of its festival; 0 if the time isn't known. */
  private static getDragonLightSeconds(): number {
    const { mgrNewYear2024: feast } = game;
    const { startTime = 0 } = feast.record.dragonLightRewardedInfo ?? {};
    const now = feast.isOver() ? feastTime() : serverNow();
    return now && startTime ? Math.max(0, Math.floor((Math.min(now, feastWindow('newYear', startTime)[1]) - startTime) / 1000)) : 0;
  }
  /** Returns the seconds that count for gifts, at most the limit of the level. */
  static getDragonLightOfflinePassedTime(): number {
    return Math.min(this.getDragonLightSeconds(), HOUR * this.getDragonLightLevelConfig().maxAccumulateHour);
  }
  static isDragonLightOfflineTimeFull(): boolean {
    return this.getDragonLightSeconds() > HOUR * this.getDragonLightLevelConfig().maxAccumulateHour;
  }

  static tryGenerateDragonLightReward(seconds: number): void {
    const { mgrNewYear2024: feast } = game;
    if (!feast.isOpenedDragonLight()) return;
    feast.passedDragonLightGiftTime += seconds;
    const now = serverNow();
    if (now === 0) return;
    const { record } = feast;
    if (!record.dragonLightRewardedInfo) {
      record.dragonLightRewardedInfo = fresh(now);
      feast.saveRecord();
    }
    const info = record.dragonLightRewardedInfo;
    // If the clock was set back, time counts from now on. Gifts that were already counted don't come again.
    info.startTime = Math.min(info.startTime, now);
    this.gatherDragonLight();
    this.tryDropGift();
  }
  /** Adds the gifts that have become due since the last call. */
  static gatherDragonLight(): void {
    const info = game.mgrNewYear2024.record.dragonLightRewardedInfo;
    if (!info) return;
    const row = this.getDragonLightLevelConfig();
    const minutes = this.getDragonLightOfflinePassedTime() / 60;
    const add = (itemId: number, amount: number): void => {
      info.giftInfo[itemId] = (info.giftInfo[itemId] ?? 0) + amount;
    };
    const portions = [
      ['moneyCount', row.dragonLightMoneyOffline, Item.ITEM_ID_GOLD],
      ['fuJieCount', row.dragonLightFuJieOffline, Item.ITEM_ID_YEAR2024_FU_JIE],
      ['cloudCount', row.dragonLightCloudOffline, Item.ITEM_ID_DRAGON_WOOD],
    ] as const;
    for (const [count, [interval, amount], itemId] of portions) {
      const eaten = Math.floor(minutes / interval);
      if (eaten <= info[count]) continue;
      add(itemId, amount * (eaten - info[count]));
      info[count] = eaten;
    }
    for (const gifts = Math.floor(minutes / row.dragonLightGiftOfflineInterval); info.giftCount < gifts; info.giftCount++)
      for (const { itemId, amount } of game.mgrDrop.drop(game.mgrNewYear2024.baseConfig.dragonLightOfflineDropId)) add(itemId, amount);
  }
  static receiveDragonLightOfflineReward(): void {
    const { mgrNewYear2024: feast, mgrBag, mgrTip, mgrTask, mgrDirector } = game;
    const itemInfos = feast.getDragonLightGifts();
    if (itemInfos.length === 0) {
      mgrTip.showMsgTip('暂无奖励可领取');
      return;
    }
    if (serverNow() === 0) {
      mgrTip.showMsgTip('领取失败,请检查网络后重试！');
      return;
    }
    feast.record.dragonLightRewardedInfo = null;
    for (const [itemId, amount] of itemInfos) mgrBag.addItemAmount(itemId, amount, '');
    mgrDirector.openDialog('vGetItem10Dialog', { itemInfos, bShowButton: true });
    mgrTask.commitData('MSG_RECEIVE_DRAGON_LIGHT_OFFLINE_REWARD', 1);
    feast.saveRecord();
  }
  static getDragonLightGifts(): [itemId: number, amount: number][] {
    return Object.entries(game.mgrNewYear2024.record.dragonLightRewardedInfo?.giftInfo ?? {}).map(([itemId, amount]) => [Number(itemId), amount]);
  }

  // ——— gifts in the street

  private static tryDropGift(): void {
    const { mgrNewYear2024: feast, mgrGarbage, mgrGame, mgrGameTimer } = game;
    const { dragonLightGiftOnlineInterval, dragonLightOnlineMaxNum } = feast.baseConfig;
    if (feast.passedDragonLightGiftTime <= dragonLightGiftOnlineInterval) return;
    feast.passedDragonLightGiftTime = 0;
    const place = mgrGame.getPathPointData(PATH_POINT_DB_ID.kyear2024GragonLightDropPos);
    if (!place || mgrGarbage.getItemAmountInMap(Item.ITEM_ID_DRAGON_LIGHT_GIFT) >= dragonLightOnlineMaxNum) return;
    const tomorrow = mgrGameTimer.getCurDayIndex() + 1;
    mgrGarbage.addGarbage(place.x + random(...ASIDE), place.y + random(...UP), Item.ITEM_ID_DRAGON_LIGHT_GIFT, 1, -1, tomorrow);
    console.warn('生成了一个龙灯礼盒!');
  }
  static openOnlineDragonLightGift(): void {
    const found = game.mgrDrop.drop(game.mgrNewYear2024.baseConfig.dragonLightOnlineDropId);
    if (found.length === 0) return;
    game.mgrBag.giveAndShow(found.map(({ itemId, amount }) => [itemId, amount]));
    game.mgrTask.commitData('MSG_OPEN_DRAGON_LIGHT_GIFT', 1);
  }
}

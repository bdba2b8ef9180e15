import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { slot } from '@/zvframework/slot';

const RED_BAG = ItemConst.ITEM_ID_NEW_YEAR_RED_BAG;
/** Most videos in a game day. */
const VIDEOS = 3;
/** Red packets for each video. */
const FOR_VIDEO = 100;
/** The last two fields are from an earlier year's festival and stay unchanged. */
const fresh = () => ({ gameDayIdx: 0, lookedAdCount: 0, lastRefreshLimitTime: 0, todayTotalRedBag: 0 });

/** The stall that sells for red packets of an earlier year's festival. */
export class mgrNewYear2023 extends GameManager {
  static override readonly RECORD_KEY = 'mgrNewYear2023';
  private static record = fresh();

  static override onLoad(): void {
    super.onLoad();
    mgrNewYear2023.loadRecord();
    slot.on(mgrNewYear2023, { MSG_FESTIVE_WORK: ({ workId }) => workId && mgrNewYear2023.luckyAddRedBag(workId) });
  }
  static loadRecord(): void {
    mgrNewYear2023.record = mgrNewYear2023.read(fresh());
  }
  static saveRecord(): void {
    mgrNewYear2023.save(mgrNewYear2023.record);
  }

  // ——— videos

  /** Allows new videos if the game day has changed. */
  static handleOpenNewYearDialog(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    if (mgrNewYear2023.record.gameDayIdx === today) return;
    Object.assign(mgrNewYear2023.record, { gameDayIdx: today, lookedAdCount: 0 });
    mgrNewYear2023.saveRecord();
  }
  static canLookAd(): boolean {
    return mgrNewYear2023.record.lookedAdCount < VIDEOS;
  }
  static lookedAd(): void {
    mgrNewYear2023.record.lookedAdCount++;
    mgrNewYear2023.saveRecord();
  }
  static payForAd(): void {
    game.mgrBag.addItemAmount(RED_BAG, FOR_VIDEO, ITEM_REASON_DB_ID.redBagVideo);
    game.mgrTip.addGotItemTip(RED_BAG, FOR_VIDEO);
    mgrNewYear2023.lookedAd();
  }

  // ——— the stall

  static isSoldOut(goodId: number): boolean {
    const good = cfg.get_new_year_2023_reward_db(goodId);
    return Boolean(good?.bLimit) && game.mgrBag.getItemAmount(good!.rewardItemId) > 0;
  }
  /** Buys a thing. Returns why that isn't possible, or null. */
  static buy(goodId: number): string | null {
    const good = cfg.get_new_year_2023_reward_db(goodId);
    if (!good || mgrNewYear2023.isSoldOut(goodId)) return '已售罄';
    const { mgrBag, mgrTip } = game;
    if (mgrBag.getItemAmount(good.costItemId) < good.costCount) return '红包数量不足';
    mgrBag.addItemAmount(good.costItemId, -good.costCount, ITEM_REASON_DB_ID.redBagPrice);
    mgrBag.addItemAmount(good.rewardItemId, good.rewardCount, ITEM_REASON_DB_ID.redBagGood);
    mgrTip.addGotItemTip(good.rewardItemId, good.rewardCount);
    return null;
  }

  /** Called after a job or a mini-game. In an earlier year it brought red packets; now it does nothing. */
  static luckyAddRedBag(_workId: number): void {}
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNewYear2023: typeof mgrNewYear2023;
  }
}

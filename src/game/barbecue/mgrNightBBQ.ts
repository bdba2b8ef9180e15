import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { isSonsLife } from '@/world/role/whoseLife';
import { mayWork } from '@/world/work/mayWork';
import { tellFestivals } from '@/world/work/tellFestivals';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { BBQ_FOOD_STATE, type BBQFoodItem, NIGHT_BBQ_OPERATE_TYPE } from './foodItem';
import type { NightBBQBaseConfigRow } from './rows';

/** The night barbecue in the old street: its guests, their orders, and what the player earns. */
export class mgrNightBBQ extends GameManager {
  static override readonly RECORD_KEY = 'mgrNightBBQ';
  static readonly NIGHT_BBQ_OPERATE_TYPE = NIGHT_BBQ_OPERATE_TYPE;
  static readonly BBQ_FOOD_STATE = BBQ_FOOD_STATE;
  private static record: { bOpenExplain: boolean };

  /** This night so far: 元 earned, foods accepted, and guests hit with the hammer. */
  static turnover = 0;
  static sellCustomerCount = 0;
  static hitCustomerCount = 0;

  static readonly verbs: VerbsOf<'barbecue.open'> = {
    'barbecue.open': { run: () => void game.mgrDirector.openDialog('vNightBBQActiveDialog') },
  };

  static override onLoad(): void {
    mgrNightBBQ.startBBQ();
    mgrNightBBQ.loadRecord();
  }
  static loadRecord(): void {
    mgrNightBBQ.record = mgrNightBBQ.read({ bOpenExplain: false });
  }
  static saveRecord(): void {
    mgrNightBBQ.save(mgrNightBBQ.record);
  }
  static get baseConfig(): NightBBQBaseConfigRow {
    return cfg.get_night_BBQ_base_config_db(1)!;
  }

  static isOpenExplain(): boolean {
    return mgrNightBBQ.record.bOpenExplain;
  }
  static openExplain(): void {
    mgrNightBBQ.record.bOpenExplain = true;
    mgrNightBBQ.saveRecord();
  }

  /** Whether the list of things to do in town shows the grill: only in the son's life, while the grill can be opened. */
  static isShowEntry(): boolean {
    const { openTimes, fromDay } = mgrNightBBQ.baseConfig;
    const hour = game.mgrGameTimer.getHour();
    return isSonsLife() && game.mgrGameTimer.getCurDayIndex() >= fromDay && hour >= openTimes[0] && hour < openTimes[1];
  }
  /** Whether the player may open the grill now. If not, tells them why. */
  static checkCanBBQ(): boolean {
    const [from, to] = mgrNightBBQ.baseConfig.openTimes;
    return mayWork({ from, to });
  }

  // ——— customers' orders

  static getRequestId(customerId: string): number | undefined {
    const candidates = (cfg.get_night_BBQ_customer_db(customerId)?.requestWeights ?? []).map(([requestId, weight]) => ({ requestId, weight }));
    const drawn = RoundTableProbability(candidates, 'weight')?.requestId;
    if (!drawn) console.error('不存在weightArr', customerId);
    else if (cfg.get_night_BBQ_customer_request_db(drawn)) return drawn;
    else console.error('不存在requestId', drawn, customerId);
    return undefined;
  }
  static getNeedFoodItems(requestId: number): BBQFoodItem[] | undefined {
    const request = cfg.get_night_BBQ_customer_request_db(requestId);
    if (!request) {
      console.error('不存在requestId', requestId);
      return undefined;
    }
    return [request.needFood1, request.needFood2, request.needFood3].flatMap((need) => {
      const [foodId, condiment] = need ?? [];
      if (!foodId) return [];
      return { foodId, condiments: condiment ? [condiment] : [], state: BBQ_FOOD_STATE.mature, curStatePassTime: 0, foodNode: null };
    });
  }

  // ——— turnover and result of the night

  static startBBQ(): void {
    mgrNightBBQ.turnover = 0;
    mgrNightBBQ.sellCustomerCount = 0;
    mgrNightBBQ.hitCustomerCount = 0;
  }
  static addTurnover(amount: number): void {
    mgrNightBBQ.turnover += amount;
    mgrNightBBQ.keepNight();
  }
  static addSellCustomerCount(): void {
    mgrNightBBQ.sellCustomerCount++;
    mgrNightBBQ.keepNight();
    game.mgrTask.commitData('MSG_ACCUMULATED_SELL_BBQ', 1);
  }
  static addHitCustomerCount(): void {
    mgrNightBBQ.hitCustomerCount++;
    mgrNightBBQ.keepNight();
  }
  static readonly freshShift = { turnover: 0, sellCustomerCount: 0, hitCustomerCount: 0 };
  private static keepNight(): void {
    const { turnover, sellCustomerCount, hitCustomerCount } = mgrNightBBQ;
    game.mgrShift.keep('mgrNightBBQ', { turnover, sellCustomerCount, hitCustomerCount });
  }
  static settleShift(night: typeof mgrNightBBQ.freshShift): void {
    Object.assign(mgrNightBBQ, night);
    game.mgrDirector.openDialog('vNightBBQSettlementDialog');
  }
  /** Pays the night. A second call pays nothing. */
  static settlement(): void {
    const { turnover } = mgrNightBBQ;
    mgrNightBBQ.startBBQ();
    game.mgrShift.close('mgrNightBBQ');
    if (turnover > 0) game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, turnover, PAID_FOR.barbecue);
  }
  /** Pays the night and counts it as a finished job if anything was sold. */
  static finishNight(): void {
    const bSold = mgrNightBBQ.sellCustomerCount > 0;
    mgrNightBBQ.settlement();
    if (!bSold) return;
    game.mgrJob.finishedWork();
    tellFestivals({ bWell: true });
  }
  /** Returns the id of 麦麦提's comment that fits this night's earnings and guests hit. */
  static getCommentId(): number {
    const { turnover, hitCustomerCount } = mgrNightBBQ;
    const isIn = (value: number, [least, most]: [number, number]) => least <= value && value <= most;
    const fitting = Object.values(cfg.get_night_BBQ_comment_db_map()).filter(
      (row) => isIn(turnover, row.turnover) && isIn(hitCustomerCount, row.hitNum),
    );
    return fitting.at(-1)?.id ?? 1;
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'barbecue.open': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrNightBBQ: typeof mgrNightBBQ;
  }
}

import { cfg } from '@/cfg';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { disaster } from './disaster';
import { STEP } from './flood/stage';
import { newStandingRecord } from './record';
import { beginCounting, tellInfluence } from './standing/influence';
import * as limitTime from './standing/limitTime';
import * as ranking from './standing/ranking';
import * as shop from './standing/shop';

/** The contest for the star of the town, and the shop for its coins. The rules are in `standing/`. */
export class mgrCataclysm4 extends GameManager {
  static override readonly RECORD_KEY = 'mgrCataclysm4';

  static override onLoad(): void {
    mgrCataclysm4.loadRecord();
    ranking.listenToRanking();
    mgrCataclysm4.show(ranking.getRound);
  }
  static loadRecord(): void {
    disaster.standing = mgrCataclysm4.read(newStandingRecord());
  }
  static override onStart(): void {
    // With a start in the future, from a damaged save, the contest would never end.
    disaster.standing.influenceStarStartDayIndex = Math.min(disaster.standing.influenceStarStartDayIndex, game.mgrGameTimer.getCurDayIndex());
    if (isSonsLife()) beginCounting();
  }
  static saveRecord(): void {
    mgrCataclysm4.save(disaster.standing);
  }
  static get baseConfig() {
    return cfg.get_cataclysm4_base_config_db(1)!;
  }

  /** Called each morning: tells the tasks when the contest is over, and the player on its last day. */
  static tellContestOver(): void {
    if (!limitTime.isContestOver()) return;
    game.mgrTask.commitData('MSG_INFLUENCE_STAR_OVER', 1);
    if (limitTime.restInfluenceStarActivity() === 0) game.mgrDirector.openDialog('vCataclysm4InfluenceOverTipDialog');
  }
  static sendTaskMsg(): void {
    if (!isSonsLife()) return;
    if (game.mgrPlot.isTaskObtain(STEP.nominated)) limitTime.setInfluenceStarStartDayIndex();
    tellInfluence();
  }

  static readonly setInfluenceStarStartDayIndex = limitTime.setInfluenceStarStartDayIndex;
  static readonly restInfluenceStarActivity = limitTime.restInfluenceStarActivity;
  static readonly isResultOut = limitTime.isResultOut;

  static readonly getRankingPhase = ranking.getRankingPhase;
  static readonly getCurLimitRankingId = ranking.getCurLimitRankingId;
  static readonly doUpdateRank = ranking.doUpdateRank;
  static readonly getRankingRate = ranking.getRankingRate;
  static readonly getRankingPercent = ranking.getRankingPercent;
  static readonly getCurRankingRewardId = ranking.getCurRankingRewardId;
  static readonly getAllRankingRewardIds = ranking.getAllRankingRewardIds;
  static readonly receivePhaseReward = ranking.receivePhaseReward;

  static readonly getShopItemBuyCount = shop.getShopItemBuyCount;
  static readonly canBuySopItem = shop.canBuySopItem;
  static readonly buyShopItem = shop.buyShopItem;
}

declare module '@/zvframework/game' {
  interface Game {
    mgrCataclysm4: typeof mgrCataclysm4;
  }
}

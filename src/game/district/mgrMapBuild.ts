/*
 * Joins the rules in the street modules to the running game: it loads the record into the shared
 * `street` object, drives the regular update and hands the record over for saving. The update
 * refreshes marketing, checks the limited task, finishes building work and sells goods, then saves
 * once if work was finished or money earned. The remaining members pass functions of the modules
 * on under one name. The state lies in `street` and not in the class, so the modules and the
 * manager work on the same data.
 */
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { newRecord } from './record';
import { MAP_BUILD_GRID_W, MAP_BUILD_LINK, MAP_BUILD_TYPE } from './rows';
import * as adds from './street/adds';
import * as building from './street/building';
import * as decorating from './street/decorating';
import * as income from './street/income';
import * as limitTask from './street/limitTask';
import * as links from './street/links';
import * as marketing from './street/marketing';
import * as opening from './street/opening';
import * as prosperity from './street/prosperity';
import { sellGoods } from './street/selling';
import * as shelf from './street/shelf';
import * as shops from './street/street';
import { findRide } from './street/subway';

/**
 * Taken once when the module loads. `street` must therefore stay the same object: its fields may
 * change, but a replacement would not be seen here.
 */
const { street } = shops;

/**
 * The new district, with the player's own shops. Its rules lie in `street/`, one file for each subject, and other features reach them only through
 * this manager. Events change guests and income through `mgrMapEvent.getMapEventAllAdd` (`street/adds.ts`). In conditions: `DISTRICT==1` and
 * `DISTRICTSHOPS>0`.
 * @piece street
 */
export class mgrMapBuild extends GameManager {
  /**
   * Also the key under which `saveRecord` hands over a change that can wait. It is a plain string,
   * so renaming the class leaves it as it is.
   */
  static override readonly RECORD_KEY = 'mgrMapBuild';
  static readonly MAP_BUILD_TYPE = MAP_BUILD_TYPE;
  static readonly MAP_BUILD_LINK = MAP_BUILD_LINK;
  static readonly MAP_BUILD_GRID_W = MAP_BUILD_GRID_W;

  static override onLoad(): void {
    // Must come before `loadDefault`, which walks the goods of the shops just loaded.
    mgrMapBuild.loadRecord();
    mgrMapBuild.show(() => street);
    mgrMapBuild.loadDefault();
  }
  static override onStart(): void {
    prosperity.refreshProsperity();
  }
  static loadRecord(): void {
    // `newRecord` comes from `./record` beside this module, not from the function of the same name
    // in `events/record`.
    shops.openStreet(mgrMapBuild.read(newRecord()));
  }
  /** Goods in some saves have no time of their last update. Their sale begins now. */
  static loadDefault(): void {
    // `||=` replaces a missing time and also 0, so 0 cannot stand for a real moment here. A time
    // such as 5000 is kept.
    for (const { goods } of shops.allBuilds()) for (const one of goods) one.lastUpdateTime ||= shops.now();
  }
  /** Saves the district. `bFlush`: soon. Without it the change waits for the next save, as income does, which changes every minute. */
  static saveRecord(bFlush = true): void {
    // Only the waiting path tests `bLoadFailed` here, since it goes to the timer directly and not
    // through `save`. After a failed load it hands nothing over.
    if (bFlush) mgrMapBuild.save(street.record);
    else if (!mgrMapBuild.bLoadFailed) game.mgrGameTimer.setData(mgrMapBuild.RECORD_KEY, street.record);
  }
  static get config() {
    return shops.config();
  }
  static get buildConfigs() {
    // Read from `street` at each access, so callers get the present value and not one from load
    // time.
    return street.buildConfigs;
  }

  /** Called regularly while the world is open. `dt`: seconds since the last call. */
  static tryUpdate(dt: number): void {
    marketing.tryAutoRefresh();
    limitTask.checkLimitTask();
    // Runs at every call, not just once a second. The result is kept until the end so that one
    // save covers finished work and sales together.
    const bFinished = building.finishWork();
    street.sinceSale += dt;
    let earned = 0;
    // Short steps add up: with `dt` 0.4 the sum is 0.4, 0.8, then 1.2, and the third call sells. A
    // single `dt` of 3 also leads to one call of `sellGoods`, not three.
    if (street.sinceSale >= 1) {
      street.sinceSale = 0;
      earned = sellGoods();
      if (earned > 0) limitTask.countIncome(earned);
    }
    // Finished work is saved soon; income alone is handed over with `bFlush` false and waits. If
    // neither happened, nothing is saved here.
    if (bFinished || earned > 0) mgrMapBuild.saveRecord(bFinished);
  }

  /**
   * These fields copy the functions when the class is set up, so the street modules must have been
   * evaluated by then. An import cycle that loads one of them later would break this.
   */
  static readonly getBuildDbData = shops.getBuildDbData;
  static readonly getDecorateDbData = shops.getDecorateDbData;
  static readonly getTypeById = shops.getTypeById;
  static readonly getBuildInfo = shops.getBuildInfo;
  static readonly getDecorateInfo = shops.getDecorateInfo;
  static readonly getAreaBuildInfos = shops.getAreaBuildInfos;
  static readonly getAreaDecorateInfos = shops.getAreaDecorateInfos;
  static readonly countBuilds = shops.countBuilds;
  static readonly isHaveOneBuild = shops.isHaveOneBuild;
  static readonly isHaveBuild = shops.isHaveBuild;

  /**
   * Tests replace this member to open the district. That works only for callers that go through
   * the manager.
   */
  static readonly isOpenNewMap = opening.isOpenNewMap;
  static readonly isMissNPCEstateAgency = opening.isMissNPCEstateAgency;
  static readonly isStayInNewMap = opening.isStayInNewMap;
  static readonly stayNewMap = opening.stayNewMap;
  static readonly leaveNewMap = opening.leaveNewMap;
  static readonly findRide = findRide;

  static readonly getProsperity = prosperity.getProsperity;
  /**
   * `onStart` calls the module's function directly, so replacing this member would not change what
   * happens at the start.
   */
  static readonly refreshProsperity = prosperity.refreshProsperity;
  static readonly isUnlockBuild = prosperity.isUnlockBuild;
  static readonly isBuildNeedTipTag = prosperity.isBuildNeedTipTag;
  static readonly tryCleanBuildTipTag = prosperity.tryCleanBuildTipTag;

  static readonly canBuild = building.canBuild;
  static readonly tryDoCreateBuild = building.tryDoCreateBuild;
  static readonly canUpgrade = building.canUpgrade;
  static readonly tryDoUpgradeBuild = building.tryDoUpgradeBuild;
  static readonly canDelete = building.canDelete;
  static readonly tryDoRemoveBuild = building.tryDoRemoveBuild;
  /**
   * Takes both the number of coupons and the seconds they are worth. The caller multiplies: 20
   * coupons go with `20 * couponSeconds()`.
   */
  static readonly reduceBuildTime = building.reduceBuildTime;
  static readonly couponSeconds = building.couponSeconds;
  static readonly _debugAddBuildNeed = building._debugAddBuildNeed;

  static readonly tryDoCreateDecorate = decorating.tryDoCreateDecorate;
  static readonly tryDoRemoveDecorate = decorating.tryDoRemoveDecorate;
  static readonly changeBuildOrDecorateColRow = decorating.changeBuildOrDecorateColRow;

  static readonly getDataParam = links.getDataParam;
  static readonly getTwoBuildMinDis = links.getTwoBuildMinDis;
  static readonly calcTwoBuildLinks = links.calcTwoBuildLinks;
  static readonly deleteLinksMutex = links.deleteLinksMutex;
  static readonly calcBuildLinks = links.calcBuildLinks;
  static readonly calcBuildAddLink = links.calcBuildAddLink;

  static readonly calcBuildAddMarketing = adds.calcBuildAddMarketing;
  static readonly getMapEventAllAdd = adds.getMapEventAllAdd;
  static readonly calcBuildAllAdd = adds.calcBuildAllAdd;
  static readonly getBuildFlow = adds.getBuildFlow;
  static readonly getGoodsSellSpace = adds.getGoodsSellSpace;

  /**
   * Returns a list whose first entry is the number of goods on the shelf, for example 30 after the
   * first filling in the tests.
   */
  static readonly getBuildAllGoodsCount = shelf.getBuildAllGoodsCount;
  static readonly getBuildGoodsCount = shelf.getBuildGoodsCount;
  static readonly isBuildGoodsOnSell = shelf.isBuildGoodsOnSell;
  static readonly isHaveOneTypeGoods = shelf.isHaveOneTypeGoods;
  static readonly canSell = shelf.canSell;
  static readonly getMissingCost = shelf.getMissingCost;
  static readonly supplyWithMissing = shelf.supplyWithMissing;
  static readonly tryDoSupplyBuildGoods = shelf.tryDoSupplyBuildGoods;

  static readonly canReceiveIncome = income.canReceiveIncome;
  static readonly countTills = income.countTills;
  static readonly tryDoReceiveIncome = income.tryDoReceiveIncome;
  static readonly proceedsOf = income.proceedsOf;
  static readonly getBuildSignState = income.getBuildSignState;

  static readonly tryAutoRefresh = marketing.tryAutoRefresh;
  static readonly doRefresh = marketing.doRefresh;
  static readonly calcRandomBuff = marketing.calcRandomBuff;
  static readonly canRefreshMarketingBuffs = marketing.canRefreshMarketingBuffs;
  static readonly doRefreshMarketingBuffs = marketing.doRefreshMarketingBuffs;
  static readonly doCustomMarketignBuff = marketing.doCustomMarketignBuff;
  static readonly getMarketingRefreshCount = marketing.getMarketingRefreshCount;
  static readonly getMarketingBuffInfos = marketing.getMarketingBuffInfos;
  /**
   * Counts places from 0, while the board's buttons count from 1: index 2 belongs to
   * `buttonCustom3`. A change to the returned object shows on the board when it is next opened.
   */
  static readonly getMarketingBuffInfoByIdx = marketing.getMarketingBuffInfoByIdx;
  static readonly getCustomMarketingBuffIds = marketing.getCustomMarketingBuffIds;

  /**
   * `checkLimitTask` and `countIncome` are not passed on; `tryUpdate` calls them itself.
   */
  static readonly isLimitTaskExeing = limitTask.isLimitTaskExeing;
  static readonly isOutTimeTaskExeing = limitTask.isOutTimeTaskExeing;
  static readonly getStartLimitTaskTime = limitTask.getStartLimitTaskTime;
  static readonly getLimitIncome = limitTask.getLimitIncome;
  static readonly isLimitTaskLimitFinish = limitTask.isLimitTaskLimitFinish;
  static readonly limitTaskText = limitTask.limitTaskText;
}

declare module '@/zvframework/game' {
  interface Game {
    /**
     * The type is the class itself, because its members are static and no instance is needed.
     */
    mgrMapBuild: typeof mgrMapBuild;
  }
}

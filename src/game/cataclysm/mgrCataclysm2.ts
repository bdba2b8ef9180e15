import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { play_method } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import * as barter from './barter/stock';
import { disaster } from './disaster';
import * as countdown from './flood/countdown';
import * as newStart from './flood/newStart';
import * as stage from './flood/stage';
import { tellTown } from './flood/tellTown';
import { layMud, paintTraces } from './flood/traces';
import * as buildings from './rebuilding/buildings';
import { forHouses } from './rebuilding/contribution';
import { calcDiscountValue } from './rebuilding/discount';
import * as vehicles from './rebuilding/vehicles';
import { newFloodRecord } from './record';
import { collect_type, influence_type, medal_buff_type, rebuilding_type } from './rows';
import * as influence from './standing/influence';
import * as limitTime from './standing/limitTime';
import { getTentNights } from './tent';
import * as cleaning from './work/cleaning';
import * as goods from './work/goods';
import * as medals from './work/medals';
import * as playMethods from './work/playMethods';
import * as shift from './work/shift';
import { tryUpdateSludgeInfo } from './work/sludge';
import { checkCanPlay, tollOf } from './work/start';

/**
 * The flood and the rebuilding of the town. This class only gives access to the rules: they are in the folders beside it, one file for each topic.
 */
export class mgrCataclysm2 extends GameManager {
  static override readonly RECORD_KEY = 'mgrCataclysm2';
  static readonly play_method = play_method;
  static readonly medal_buff_type = medal_buff_type;
  static readonly rebuilding_type = rebuilding_type;
  static readonly influence_type = influence_type;
  static readonly collect_type = collect_type;

  static readonly verbs: VerbsOf<'flood.ask'> = { 'flood.ask': { run: () => void countdown.tryTipEnter() } };

  static override onLoad(): void {
    mgrCataclysm2.loadRecord();
    mgrCataclysm2.loadDefault();
    slot.on(mgrCataclysm2, {
      MSG_ITEM_AMOUNT_CHANGED: vehicles.onMsgItemAmountChanged,
      MSG_EXP_CHANGED: (gained) => game.mgrTip.showMsgTip(gained),
    });
  }
  static loadRecord(): void {
    disaster.flood = mgrCataclysm2.read(newFloodRecord());
  }
  static loadDefault(): void {
    newStart.limitPrices();
    cleaning.initCleanInfo();
    mgrCataclysm2.show(() => cleaning.run);
    buildings.layOutBuildings();
    if (disaster.flood.refreshBarterCount < 0) disaster.flood.refreshBarterCount = mgrCataclysm2.baseConfig.dailyRefreshCount;
  }
  static override onStart(): void {
    countdown.askAgain();
    playMethods.returnMedals(buildings.isTownBuilt());
    // Reports the number of rebuilt houses at once, for steps that count them.
    mgrCataclysm2.sendTaskMsg();
  }
  static saveRecord(): void {
    mgrCataclysm2.save(disaster.flood);
  }
  static get baseConfig() {
    return cfg.get_cataclysm2_base_config_db(1)!;
  }
  static enterNextDay(): void {
    newStart.calmPrices();
    barter.openStall();
    influence.noteMorning();
    mgrCataclysm2.saveRecord();
  }
  /** Reports the counts regularly, because a step may begin after the player has done what it asks for. */
  static sendTaskMsg(): void {
    if (!stage.isAterCataclysm()) return;
    game.mgrTask.commitData('MSG_REBUILT_NUM', buildings.getFinishedNum());
    game.mgrTask.commitData('MSG_TOWN_FED_NUM', disaster.farmland.submitedIds.length);
  }

  // ——— the flood

  static isAterCataclysm = stage.isAterCataclysm;
  static isInCountDown = stage.isInCountDown;
  static readonly hasAgreedToFlood = stage.hasAgreedToFlood;
  static readonly isDayOfWater = stage.isDayOfWater;
  static readonly getNewStartDay = stage.getNewStartDay;
  static readonly tellTown = tellTown;
  static readonly tryTipEnter = countdown.tryTipEnter;
  static readonly getCountDownEnterTime = countdown.getCountDownEnterTime;
  static readonly getFloodTime = countdown.getFloodTime;
  static readonly isWaterHere = countdown.isWaterHere;
  static readonly bringWater = countdown.bringWater;
  static readonly tellWater = countdown.tellWater;
  static readonly setNewStartDay = newStart.setNewStartDay;
  static readonly returnLogs = newStart.returnLogs;
  /** Prices in percent of the usual ones. */
  declare static priceWave: number;

  static readonly getTentNights = getTentNights;

  // ——— houses, money, vehicles

  static readonly buildingNameToId = buildings.buildingNameToId;
  static readonly getRebuildingInfo = buildings.getRebuildingInfo;
  static readonly getRebuildingProgress = buildings.getRebuildingProgress;
  static isFinishedRebuilding = buildings.isFinishedRebuilding;
  static readonly isMuddy = buildings.isMuddy;
  static readonly rebuiltToday = buildings.rebuiltToday;
  static readonly latestHomes = buildings.latestHomes;
  static readonly paintTraces = paintTraces;
  static readonly layMud = layMud;
  static readonly getRebuildingTotalProgress = buildings.getRebuildingTotalProgress;
  static readonly cleanBuildingSludge = buildings.cleanBuildingSludge;
  static readonly isBanSluge = buildings.isBanSluge;
  static readonly submitBulidingMaterial = buildings.submitBulidingMaterial;
  static readonly setOutFor = buildings.setOutFor;
  static readonly getErrand = buildings.getErrand;
  static readonly tellHouseLacking = buildings.tellHouseLacking;
  static readonly presentForNext = buildings.presentForNext;
  static readonly calcDiscountValue = calcDiscountValue;
  static readonly getContributedMoney = forHouses.getContributedMoney;
  static readonly getMissingMoney = forHouses.getMissingMoney;
  static readonly calcContributionValue = forHouses.calcContributionValue;
  static readonly contributeMoney = forHouses.contributeMoney;
  static readonly isReceivedContributeReward = forHouses.isReceivedContributeReward;
  static readonly isUnlockContributeReward = forHouses.isUnlockContributeReward;
  static readonly tryReceiveContributeReward = forHouses.tryReceiveContributeReward;
  static readonly isVehicleBad = vehicles.isVehicleBad;
  static readonly repairVehicle = vehicles.repairVehicle;

  // ——— barter

  static readonly getBarterGoodsRatio = barter.getBarterGoodsRatio;
  static readonly tryGenerateTodayBarterGoods = barter.tryGenerateTodayBarterGoods;
  static readonly getTodayBarterGoodsIds = barter.getTodayBarterGoodsIds;
  static readonly isBuyedBarterGoods = barter.isBuyedBarterGoods;
  static readonly isBuyedAllBarterGoods = barter.isBuyedAllBarterGoods;
  static readonly getCanBuyBarterGoodsIdx = barter.getCanBuyBarterGoodsIdx;
  static readonly buyBarterGoods = barter.buyBarterGoods;
  static readonly getRefreshbarterCount = barter.getRefreshbarterCount;
  static readonly tryUseRefreshBarterCount = barter.tryUseRefreshBarterCount;
  static readonly resetRefreshBarterCount = barter.resetRefreshBarterCount;

  // ——— the player's influence

  static readonly calcInfluence = influence.calcInfluence;
  static readonly calcWealthInfluence = influence.calcWealthInfluence;
  static readonly getMaxInfluence = influence.getMaxInfluence;
  static readonly getFinishedInfluenceIds = influence.getFinishedInfluenceIds;
  static readonly getInfluenceIdsByType = influence.getInfluenceIdsByType;
  static readonly getCollectNums = influence.getCollectNums;
  static readonly getInfluencePhaseConfig = influence.getInfluencePhaseConfig;
  static readonly checkInfluenceChange = influence.checkInfluenceChange;
  /** Entries gained since this morning, as `checkInfluenceChange` found them. */
  static get todayFinishedInfluenceIds(): readonly number[] {
    return influence.today.finished;
  }
  static get todaylosedInfluenceIds(): readonly number[] {
    return influence.today.losed;
  }
  declare static dayStartWealthInfluence: number;
  static readonly getCurLimitPhase = limitTime.getCurLimitPhase;
  static readonly getLimitTimeSubmitIds = limitTime.getLimitTimeSubmitIds;
  static readonly isLimitTimeSubmited = limitTime.isLimitTimeSubmited;
  static readonly calcLimitTimeInfluence = limitTime.calcLimitTimeInfluence;
  static readonly submitLimitTime = limitTime.submitLimitTime;

  // ——— work for the town

  static readonly getPlayMethodLevel = playMethods.getPlayMethodLevel;
  static readonly getPlayMethodExp = playMethods.getPlayMethodExp;
  static readonly getPlayMethodCurNeedExp = playMethods.getPlayMethodCurNeedExp;
  static readonly isPlayMethodLevelMax = playMethods.isPlayMethodLevelMax;
  static readonly getNextMedalLevel = playMethods.getNextMedalLevel;
  static readonly addPlayMethodExp = playMethods.addPlayMethodExp;
  static readonly learnFromShift = playMethods.learnFromShift;
  static readonly tryUpCleanLevel = playMethods.tryUpCleanLevel;
  static readonly getMedalIds = medals.getMedalIds;
  static readonly getHaveMedalNum = medals.getHaveMedalNum;
  static readonly calcValueByMedalBuff = medals.calcValueByMedalBuff;
  static readonly checkCanPlay = checkCanPlay;
  static readonly generateTodayGoodsIds = goods.generateTodayGoodsIds;
  static readonly getTodayGoodsIds = goods.getTodayGoodsIds;
  static readonly isCanReceiveGood = goods.isCanReceiveGood;
  static readonly isReceivedToday = goods.isReceivedToday;
  static readonly tryReceiveTodayGoodId = goods.tryReceiveTodayGoodId;
  declare static todayReceivedGoodsIds: readonly number[];
  static isInClean = cleaning.isInClean;
  static readonly freshShift = shift.freshShift;
  static readonly keepShift = shift.keepShift;
  static readonly bookShift = shift.bookShift;
  static readonly settleShift = shift.settleShift;
  static readonly payOut = shift.payOut;
  static readonly raisePay = cleaning.raisePay;
  static readonly tellPay = cleaning.tellPay;
  static readonly initCleanInfo = cleaning.initCleanInfo;
  static readonly tollOfRun = tollOf;
  static readonly enterClean = cleaning.enterClean;
  static readonly exitClean = cleaning.exitClean;
  static readonly isInBigEffect = cleaning.isInBigEffect;
  static readonly strongerWaterGun = cleaning.strongerWaterGun;
  static readonly isGridUnlock = cleaning.isGridUnlock;
  static readonly useProp = cleaning.useProp;
  static readonly cleanSludge = cleaning.cleanSludge;
  static readonly tryUpdateCleanInfo = cleaning.tryUpdateCleanInfo;
  static readonly tryUpdateSludgeInfo = tryUpdateSludgeInfo;
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** Asks whether the player wants to go on to the flood. */
    'flood.ask': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrCataclysm2: typeof mgrCataclysm2;
  }
}

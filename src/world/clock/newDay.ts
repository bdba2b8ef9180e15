import { runSteps, type Step, step } from './runSteps';

/**
 * Steps from one day to the next, in order. The day's number is the new one already, but the clock still shows yesterday's 21:00: so compare days
 * here, not dates. A feature adds its line anywhere.
 */
const newDay: readonly Step[] = [
  step('mgrShift', 'enterNextDay'),
  step('mgrStall', 'tryDeleteTipLimitGoods'),
  step('mgrSecondHand', 'tryUpdateItemBasePrice'),
  step('mgrTask', 'tryAddMainTaskProgress'),
  step('mgrTask', 'tryAddNewMainTaskProgress'),
  step('mgrPlot', 'searchHistoryBranchAndOpen'),
  step('mgrMaterialsFactory', 'generateDailySteelInfo'),
  step('mgrMaterialsFactory', 'generateDailyWoodsInfo'),
  step('mgrBuildingMaterialsTask', 'enterNextDay'),
  step('mgrHouseBuy', 'tryEnterNextDay'),
  step('mgrInvest', 'enterNextDay'),
  step('mgrAntique', 'enterNextDay'),
  step('mgrSubway', 'enterNextDay'),
  step('mgrCataclysm', 'enterNextDay'),
  step('mgrCataclysm2', 'enterNextDay'),
  step('mgrFarm', 'enterNextDay'),
  step('mgrDigTreasure', 'enterNextDay'),
  step('mgrChessCommunicationPart', 'enterNextDay'),
  step('mgrRadioStation', 'tryGenerateWeeklyNews'),
  step('mgrMuseum', 'dailyRefresh'),
  step('mgrMussel', 'enterNextDay'),
  step('mgrLove', 'enterNextDay'),
  step('mgrLiveStreaming', 'enterNextDay'),
  step('mgrBrother', 'setBrotherState', 'newDay'),
  step('mgrGame', 'returnLent'),
  step('mgrGame', 'forgivePunished'),
  step('mgrGarbage', 'clearOverdue'),
  step('mgrSalvage', 'generateDailyScrapIronPrice'),
  step('mgrTrees', 'generateDailyTreeInfos'),
  step('mgrChinessChessChallenge', 'tryRefreshDailyChallenge'),
  step('mgrHappyFight', 'enterNextDay'),
  step('mgrTask', 'tryResetRunningState'),
  step('mgrOldHouse', 'look'),
];

export const runNewDay = (): void => runSteps('the new day', newDay);

import { runSteps, type Step, step } from './runSteps';

/**
 * What happens when a day has ended, in order. The day's number has grown by one, the clock still reads 21:00 of yesterday: compare
 * days here, never dates. A feature adds its line anywhere between its neighbours.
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

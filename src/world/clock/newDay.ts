import { runSteps, type Step } from './runSteps';

/**
 * What happens when a day has ended, in order. The day's number has grown by one, the clock still reads 21:00 of yesterday: compare
 * days here, never dates. A feature adds its line anywhere between its neighbours; one that is not there yet is passed over.
 */
const newDay: readonly Step[] = [
  ['mgrStall', 'tryDeleteTipLimitGoods'],
  ['mgrSecondHand', 'tryUpdateItemBasePrice'],
  ['mgrTask', 'tryAddMainTaskProgress'],
  ['mgrTask', 'tryAddNewMainTaskProgress'],
  ['mgrMaterialsFactory', 'generateDailySteelInfo'],
  ['mgrMaterialsFactory', 'generateDailyWoodsInfo'],
  ['mgrHouseBuy', 'tryEnterNextDay'],
  ['mgrInvest', 'enterNextDay'],
  ['mgrAntique', 'enterNextDay'],
  ['mgrSubway', 'enterNextDay'],
  ['mgrCataclysm', 'enterNextDay'],
  ['mgrCataclysm2', 'enterNextDay'],
  ['mgrFarm', 'enterNextDay'],
  ['mgrDigTreasure', 'enterNextDay'],
  ['mgrChessCommunicationPart', 'enterNextDay'],
  ['mgrSecurityGuard', 'enterNextDay'],
  ['mgrRadioStation', 'tryGenerateWeeklyNews'],
  ['mgrMuseum', 'dailyRefresh'],
  ['mgrMussel', 'enterNextDay'],
  ['mgrLove', 'enterNextDay'],
  ['mgrCataclysm4', 'enterNextDay'],
  ['mgrBrother', 'setBrotherState', 'newDay'],
  ['mgrGame', 'returnLent'],
  ['mgrGame', 'forgivePunished'],
  ['mgrGarbage', 'clearOverdue'],
  ['mgrTrees', 'generateDailyTreeInfos'],
  ['mgrChinessChessChallenge', 'tryRefreshDailyChallenge'],
];

export const runNewDay = (): void => runSteps('the new day', newDay);

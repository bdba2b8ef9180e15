import { game } from '@/zvframework/game';

/**
 * What happens when a day has ended, in order. The day's number has grown by one, the clock still reads 21:00 of yesterday: compare
 * days here, never dates. A feature adds its line anywhere between its neighbours; one that is not there yet is passed over.
 */
const newDay: readonly [manager: string, step: string, argument?: string][] = [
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
  ['mgrGarbage', 'clearOverdue'],
  ['mgrTrees', 'generateDailyTreeInfos'],
  ['mgrChinessChessChallenge', 'tryRefreshDailyChallenge'],
];

/** One feature's trouble does not keep the morning from coming. */
export function runNewDay(): void {
  for (const [manager, step, ...rest] of newDay) {
    const owner: unknown = Reflect.get(game, manager);
    const run: unknown = owner ? Reflect.get(owner as object, step) : undefined;
    if (typeof run !== 'function') continue;
    try {
      run.call(owner, ...rest);
    } catch (error) {
      console.error(`the new day failed in ${manager}.${step}`, error);
    }
  }
}

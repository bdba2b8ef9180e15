import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { isOneDay } from '@/zvframework/tools/texts';
import type { BuildInfo } from '../record';
import { canUpgrade } from './building';
import { calcBuildAddLink } from './links';
import { getBuildAllGoodsCount } from './shelf';
import { allBuilds, getBuildInfo, isOpen, now } from './street';

export function canReceiveIncome(uid: number, bTip = false): boolean {
  const info = getBuildInfo(uid);
  if (!info) return false;
  if (info.income <= 0) return game.mgrTip.refuse('暂无任何收益', bTip);
  if (info.bTodayReceived) return game.mgrTip.refuse('今天已经收取过了，请明天再来吧', bTip);
  return isOfEarlierDay(info) || game.mgrTip.refuse('需累计1天后才可领取，请明天再来吧', bTip);
}
const isOfEarlierDay = ({ lastReceiveTime }: BuildInfo): boolean => !isOneDay(now(), lastReceiveTime);
/** Returns the number of open shops whose till hasn't been emptied today. Those that opened today don't count. */
export const countTills = (): number => allBuilds().filter((info) => isOpen(info) && isOfEarlierDay(info)).length;
/** Returns 元 that the player gets from the till, including the bonus of a buff. */
export const proceedsOf = ({ income }: Pick<BuildInfo, 'income'>): number => game.mgrBuff.calcBuffValue(income, [E_BUFF_TYPE.NEW_AREA_ASSISTANT]);
export function tryDoReceiveIncome(uid: number): boolean {
  if (!canReceiveIncome(uid, true)) return false;
  const info = getBuildInfo(uid)!;
  for (const goods of info.goods) goods.countSelled = 0;
  const amount = proceedsOf(info);
  Object.assign(info, { income: 0, lastReceiveTime: now(), bTodayReceived: true });
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, ITEM_REASON_DB_ID.districtIncome);
  game.mgrMapBuild.saveRecord();
  game.mgrTask.commitData('MSG_MAP_BUILD_TAKE_INCOME', 1);
  return true;
}

/**
 * Returns the sign over a shop: 1 the till can be emptied, 2 the shelves are empty, 3 an upgrade is possible, 4 the neighbours harm it, 5 none of
 * these.
 */
export function getBuildSignState(uid: number): 1 | 2 | 3 | 4 | 5 {
  if (canReceiveIncome(uid)) return 1;
  if (getBuildAllGoodsCount(uid)[0] <= 0) return 2;
  if (canUpgrade(uid)) return 3;
  const [, flow, sellSpeed, price] = calcBuildAddLink(uid);
  return flow + sellSpeed + price < 0 ? 4 : 5;
}

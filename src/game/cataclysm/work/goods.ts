import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { RoundTableProbability, randomGotArrayDatas } from '@/zvframework/tools/random';
import { disaster } from '../disaster';

/** Number of free things on the table before the office. */
const LAID_OUT = 15;
/** Number of things that the player takes on a day. */
const SHARE = 5;

/** Draws today's things: first those that must be there, the rest by chance, and nothing twice. */
export function generateTodayGoodsIds(): void {
  const { flood } = disaster;
  const fitting = Object.values(cfg.get_influence_goods_db_map()).filter(({ id, condition }) =>
    Condition.holds(condition, `influence_goods_db ${id}`),
  );
  const offer = fitting.filter(({ bMust }) => bMust);
  const others = fitting.filter(({ bMust }) => !bMust);
  while (offer.length < LAID_OUT && others.length > 0) {
    const one = RoundTableProbability(others, 'weight');
    if (!one) break;
    others.splice(others.indexOf(one), 1);
    offer.push(one);
  }
  flood.todayReceivedGoodsIds = [];
  flood.todayGoodsIds = randomGotArrayDatas(offer, Math.min(LAID_OUT, offer.length)).map(({ id }) => id);
  flood.lastGenerateGoodsDay = game.mgrGameTimer.getCurDayIndex();
  game.mgrCataclysm2.saveRecord();
}
/** Returns today's things, and draws them first if the day began without a night. */
export function getTodayGoodsIds(): readonly number[] {
  if (disaster.flood.lastGenerateGoodsDay !== game.mgrGameTimer.getCurDayIndex()) generateTodayGoodsIds();
  return disaster.flood.todayGoodsIds;
}
export const isReceivedToday = (): boolean => disaster.flood.lastReceiveGoodsDay === game.mgrGameTimer.getCurDayIndex();
export const isCanReceiveGood = (goodId: number): boolean =>
  !isReceivedToday() && getTodayGoodsIds().includes(goodId) && cfg.get_influence_goods_db(goodId) !== undefined;

/** Gives the player five different things, once a day. */
export function tryReceiveTodayGoodId(goodIds: readonly number[]): boolean {
  if (goodIds.length !== SHARE || new Set(goodIds).size !== SHARE || !goodIds.every(isCanReceiveGood)) return false;
  const { flood } = disaster;
  flood.lastReceiveGoodsDay = game.mgrGameTimer.getCurDayIndex();
  flood.todayReceivedGoodsIds = [...goodIds];
  game.mgrBag.giveAndShow(goodIds.map((goodId) => cfg.get_influence_goods_db(goodId)!.item));
  game.mgrTask.commitData('MSG_FINISH_RECEIVE_CATACLYSM_GOODS', 1);
  game.mgrCataclysm2.saveRecord();
  return true;
}

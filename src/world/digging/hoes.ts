import { cfg } from '@/cfg';
import { motionsOf } from '@/world/role/errands';
import { game } from '@/zvframework/game';

/** Motions that open the ground: with a pick, and with the tools of the fields. */
const STRIKES = ['gao_atk', 'zhongdi_atk'];

/** Whatever one can dig with, the pick first. */
export const getHoes = (): number[] =>
  Object.keys(cfg.getDb('farm_tool_db'))
    .map(Number)
    .filter((id) => STRIKES.includes(motionsOf(id).playAnim ?? ''))
    .sort((a, b) => a - b);
/** The first that is in the bag; 0 without one. */
export const heldHoe = (): number => getHoes().find((id) => game.mgrBag.getItemAmount(id) > 0) ?? 0;
/** The same hoe as long as there is one, then the next out of the bag. Without any it tells where they are sold, and answers 0. */
export function nextHoe(hoe: number, alsoAt: string): number {
  const next = game.mgrBag.getItemAmount(hoe) > 0 ? hoe : heldHoe();
  if (next === 0) {
    game.mgrTip.showMsgTip(`${alsoAt}也有。`);
    game.mgrTip.showMsgTip('工具损耗，请前往扶农中心购买');
  }
  return next;
}

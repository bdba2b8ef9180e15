import { cfg } from '@/cfg';
import { motionsOf } from '@/world/role/errands';
import { game } from '@/zvframework/game';

/** Animations of the tools that open the ground: of a pick, and of the tools for the fields. */
const STRIKES = ['gao_atk', 'zhongdi_atk'];

/** Returns all tools with which the player can dig, the pick first. */
export const getHoes = (): number[] =>
  Object.keys(cfg.getDb('farm_tool_db'))
    .map(Number)
    .filter((id) => STRIKES.includes(motionsOf(id).playAnim ?? ''))
    .sort((a, b) => a - b);
/** Returns the first digging tool in the bag; 0 for none. */
export const heldHoe = (): number => getHoes().find((id) => game.mgrBag.getItemAmount(id) > 0) ?? 0;
/** Returns `hoe` while the bag holds one, else another digging tool from the bag. Without any it tells the player where to buy one, and returns 0. */
export function nextHoe(hoe: number, alsoAt: string): number {
  const next = game.mgrBag.getItemAmount(hoe) > 0 ? hoe : heldHoe();
  if (next === 0) {
    game.mgrTip.showMsgTip(`${alsoAt}也有。`);
    game.mgrTip.showMsgTip('工具损耗，请前往扶农中心购买');
  }
  return next;
}

import { cfg } from '@/cfg';
import { motionsOf } from '@/world/role/errands';
import { game } from '@/zvframework/game';

/** How somebody strikes who opens the ground: with a pick, and with what the fields know. */
const STRIKES = ['gao_atk', 'zhongdi_atk'];

/** Whatever one can dig with, the pick first. */
export const getHoes = (): number[] =>
  Object.keys(cfg.getDb('farm_tool_db'))
    .map(Number)
    .filter((id) => STRIKES.includes(motionsOf(id).playAnim ?? ''))
    .sort((a, b) => a - b);
/** The first that is in the bag; 0 without one. */
export const heldHoe = (): number => getHoes().find((id) => game.mgrBag.getItemAmount(id) > 0) ?? 0;

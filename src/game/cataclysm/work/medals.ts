import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { getCataclysmStage } from '../flood/stage';
import type { MedalBuff, MedalRow } from '../rows';

const medals = (): MedalRow[] => Object.values(cfg.get_medal_db_map());
/** Whether a medal counts: only in the bag, not in a cupboard. */
const isWorn = ({ id }: MedalRow): boolean => game.mgrBag.getItemAmount(id) > 0;

/** Returns the medals of a job in the order of the table. `bWorn`: only medals that the player has. */
export const getMedalIds = (playMethodId: number, bWorn = false): number[] =>
  medals().flatMap((medal) => (medal.methodId === playMethodId && (!bWorn || isWorn(medal)) ? medal.id : []));
export const getHaveMedalNum = (): number => medals().filter(isWorn).length;

/** Effects of medals that lower a value instead of raising it. */
const less = new Set<MedalBuff>(['wood_buff3', 'fishing_buff3', 'farm_buff3']);

/** Applies the player's medals to a value, from the flood on. Doesn't round. */
export function calcValueByMedalBuff(type: MedalBuff, value: number): number {
  if (getCataclysmStage() < 3) return value;
  const sum = medals().reduce((all, medal) => (medal.addType === type && isWorn(medal) ? all + medal.addValue : all), 0);
  if (type === 'wood_buff2') return random() < sum / 100 ? 2 * value : value;
  if (type === 'fishing_buff4') return value + sum;
  if (type === 'farm_buff1') return value + sum / 100;
  return (value * (100 + (less.has(type) ? -sum : sum))) / 100;
}

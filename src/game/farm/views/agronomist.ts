import { cfg } from '@/cfg';
import type { Somebody } from '@/kit/Somebody';
import { randomOne } from '@/zvframework/tools/random';
import type { FarmMoment } from '../rows';

export const AGRONOMIST = 'Agronomist';

/** 谷技术员 says something about what has just happened; `name` is what it happened to. */
export function remark(keeper: Somebody, moment: FarmMoment, name = ''): void {
  const saying = randomOne(Object.values(cfg.get_farm_saying_db_map()).filter((one) => one.moment === moment));
  if (saying) keeper.say(saying.says.replaceAll('%n', name), saying.face);
}
/** He knows seedlings by their names, and tools by what they are. */
export const nameOf = (itemId: number): string => cfg.get_farm_seed_db(itemId)?.petName ?? cfg.get_farm_tool_db(itemId)?.name ?? '';

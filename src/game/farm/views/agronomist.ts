import type { Somebody } from '@/kit/Somebody';
import type { FarmMoment } from '../rows';
import { sayingFor } from '../sayings';

export const AGRONOMIST = 'Agronomist';

/** 谷技术员 says something about what has just happened; `name` is what it happened to. */
export function remark(keeper: Somebody, moment: FarmMoment, name = ''): void {
  const saying = sayingFor(moment, name);
  if (saying) keeper.say(saying.says, saying.face);
}

import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import type { FarmMoment } from '../rows';
import { sayingFor } from '../sayings';

export const AGRONOMIST = 'Agronomist';

/** Lets 谷技术员 say a line for this occasion. `name`: the plant or tool it is about. */
export function remark(keeper: SpeakingPortrait, moment: FarmMoment, name = ''): void {
  const saying = sayingFor(moment, name);
  if (saying) keeper.say(saying.says, saying.face);
}

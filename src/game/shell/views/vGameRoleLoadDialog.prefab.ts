import { color } from '@/kit/style';
import { column, group, picture, say } from '@/kit/words';

/** The van, shown while a life is loaded. */
export const driving = <const Bus extends string>(bus: Bus) =>
  column([group(bus, picture('scene/ride/van', { width: 125, height: 88 })), say('正在进城……', 'title', { color: color.white })], { gap: 10 });

export default driving('nodeBus');

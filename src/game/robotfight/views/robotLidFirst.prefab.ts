import { area, picture } from '@/kit/words';

/** A result under the lid of the bottle: the first prize. */
export default area({ width: 230, height: 230 }, [picture('game/robotfight/lidFirst', { x: 0, y: 100 })]);

import { area, picture } from '@/kit/words';

/** A result under the lid of the bottle: no prize. */
export default area({ width: 230, height: 230 }, [picture('game/robotfight/lidThanks', { x: 0, y: 100 })]);

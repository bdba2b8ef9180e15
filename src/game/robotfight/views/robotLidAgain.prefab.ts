import { area, picture } from '@/kit/words';

/** A result under the lid of the bottle: one more. */
export default area({ width: 230, height: 230 }, [picture('game/robotfight/lidAgain', { x: 0, y: 100 })]);

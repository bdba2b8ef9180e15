import { area, picture } from '@/kit/words';

/** What stood under the lid. */
export default area({ width: 230, height: 230 }, [picture('game/robotfight/lidThanks', { x: 0, y: 100 })]);

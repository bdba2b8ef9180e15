import { at } from '@/kit/words';

/** Height of the belt on the screen. Places on it count from −50 in the kiln to 650 beyond the inspector. */
export const BELT = 348;
/** Width of a unit of the belt on the screen. */
export const BELT_SCALE = 1.27;
export const onBelt = (u: number, y: number) => at(112 + u * BELT_SCALE, y);
/** Length of the bar for the glaze. */
export const GAUGE = 290;

import { at } from '@/kit/words';

/** The belt counts from −50 in the kiln to 650 beyond the inspector; on the screen it lies so high. */
export const BELT = 348;
/** And it is so much wider. */
export const BELT_SCALE = 1.27;
export const onBelt = (u: number, y: number) => at(112 + u * BELT_SCALE, y);
/** The length of the bar that shows the glaze. */
export const GAUGE = 290;

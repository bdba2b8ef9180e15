import { at } from '@/kit/words';

/** The belt counts from −50 in the kiln to 650 beyond the inspector; on the screen that is wider, and so high. */
export const [BELT, BELT_SCALE] = [348, 1.27] as const;
export const onBelt = (u: number, y: number) => at(112 + u * BELT_SCALE, y);
/** The length of the bar that shows the glaze. */
export const GAUGE = 290;

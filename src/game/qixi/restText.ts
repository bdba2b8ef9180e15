import { formatTime } from '@/zvframework/tools/texts';
import { DAY_MS } from '@/zvframework/tools/time';

/** Returns the time that is left: in days, and on the last day as a clock. */
export const restText = (ms: number): string => (ms >= DAY_MS ? `${Math.floor(ms / DAY_MS)}天` : formatTime(ms / 1000, '%H时: %M分: %S秒'));

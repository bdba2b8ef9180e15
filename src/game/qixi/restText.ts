import { formatTime } from '@/zvframework/tools/texts';
import { DAY_MS } from '@/zvframework/tools/time';

/** Days as long as there are any, then a clock. */
export const restText = (ms: number): string => (ms >= DAY_MS ? `${Math.floor(ms / DAY_MS)}天` : formatTime(ms / 1000, '%H时: %M分: %S秒'));

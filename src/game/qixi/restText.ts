import { formatTime } from '@/zvframework/tools/texts';

const DAY = 86_400_000;

/** Days as long as there are any, then a clock. */
export const restText = (ms: number): string => (ms >= DAY ? `${Math.floor(ms / DAY)}天` : formatTime(ms / 1000, '%H时: %M分: %S秒'));

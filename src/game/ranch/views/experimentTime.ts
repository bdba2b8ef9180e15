import { DAY, HOUR, MINUTE } from '@/zvframework/tools/time';

/** Returns the time that is left, as the feeding experiments show it. */
export function timeText(seconds: number, format: 'long' | 'short'): string {
  const [days, hours, minutes] = [seconds / DAY, (seconds / HOUR) % 24, (seconds / MINUTE) % 60].map(Math.floor);
  if (seconds <= 0) return '无阳寿';
  if (seconds < HOUR) return `${minutes}分`;
  if (seconds < DAY) return `${hours}时:${minutes}分`;
  return format === 'long' ? `${days}天:${hours}时:${minutes}分` : `${days}天:${hours}时...`;
}

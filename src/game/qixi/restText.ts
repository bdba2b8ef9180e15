const [SECOND, DAY] = [1000, 86_400_000];
const two = (value: number): string => String(value).padStart(2, '0');

/** Days as long as there are any, then a clock. */
export function restText(ms: number): string {
  if (ms >= DAY) return `${Math.floor(ms / DAY)}天`;
  const seconds = Math.floor(ms / SECOND);
  return `${two(Math.floor(seconds / 3600) % 24)}时: ${two(Math.floor(seconds / 60) % 60)}分: ${two(seconds % 60)}秒`;
}

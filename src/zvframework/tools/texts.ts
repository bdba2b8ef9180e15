import { platform } from '@/engine/platform/platform';
import { exact } from '@/zvframework/tools/data';

/** Seconds since 1970 on the device's clock, with fraction. */
export const time = (): number => platform.now() / 1000;

/** Seconds of the day on which summer time ends, which has an hour more. */
const LONGEST_DAY = 25 * 3600;
export function isOneDay(a: number, b: number): boolean {
  if (Math.abs(a - b) >= LONGEST_DAY) return false;
  const morningOf = (seconds: number) => new Date(seconds * 1000).setHours(0, 0, 0, 0);
  return Object.is(morningOf(a), morningOf(b));
}
/** Milliseconds since 1970; months count from 1. */
export const getTimeByParam = (year: number, month: number, day: number, hour = 0, minute = 0, second = 0): number =>
  new Date(year, month - 1, day, hour, minute, second).getTime();

/** Names of the days by `Date.getDay()`. */
export const weekDays = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'] as const;

/** Returns a number with at least two digits, as on clocks. */
export const two = (value: number): string => String(Math.floor(value)).padStart(2, '0');

/** Fills "%H", "%M" and "%S" of a duration. Without "%H" the minutes include the hours. */
export function formatTime(seconds: number, pattern: string): string {
  const whole = Math.max(0, Math.floor(seconds));
  const minutes = Math.floor(whole / 60);
  return pattern
    .replaceAll('%H', two(minutes / 60))
    .replaceAll('%M', two(pattern.includes('%H') ? minutes % 60 : minutes))
    .replaceAll('%S', two(whole % 60));
}
/** Returns how long something still takes: 2小时6分钟, 10分钟, 59秒. */
export function waitText(seconds: number): string {
  if (seconds < 60) return `${Math.max(0, Math.floor(seconds))}秒`;
  const minutes = Math.ceil(seconds / 60);
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return `${hours ? `${hours}小时` : ''}${rest ? `${rest}分钟` : ''}`;
}
/** Returns the rest of a long wait: 3天4时5分. */
export const daysText = (seconds: number, hour = '时'): string =>
  `${Math.floor(seconds / 86_400)}天${Math.floor(seconds / 3600) % 24}${hour}${Math.ceil(seconds / 60) % 60}分`;
/** Returns a span of hours: 7:00-21:00. */
export const hoursText = (...hours: readonly [from: number, to: number]): string =>
  hours.map((hour) => `${Math.floor(hour)}:${two(exact((hour % 1) * 60))}`).join('-');
/** Returns when a closed place opens next: "今天10点", "明早7点". */
export function opensText(from: number, now: number): string {
  const day = from > now ? '今天' : from < 12 ? '明早' : '明天';
  return `${day}${Math.floor(from)}点${from % 1 ? '半' : ''}`;
}
/** Returns the time for an hour: 7.5 is "07:30". Minutes are rounded down. */
export function convertHour2String(hour: number): string {
  const minutes = Math.floor(exact(hour * 60));
  return `${two(minutes / 60)}:${two(minutes % 60)}`;
}

const units = ['', '万', '亿', '万亿', '亿亿'];
/** Returns large amounts in 万 and 亿. Gains are rounded down and debts up, so that players don't believe that they have more than they do. */
export function convertCoinString(amount: number, decimals = 1): string {
  const size = Math.abs(amount);
  if (size < 10_000) {
    const whole = Math.floor(size);
    return amount < 0 && whole > 0 ? `-${whole}` : String(whole);
  }
  const group = Math.min(units.length - 1, Math.floor(Math.floor(Math.log10(size)) / 4));
  const divisor = 10_000 ** group;
  if (amount < 0) return `-${Math.ceil((10 * size) / divisor) / 10}${units[group]}`;
  const digits = 10 ** decimals;
  return `${Math.floor((size * digits) / divisor) / digits}${units[group]}`;
}

/** Rounds money for display: to whole 元 from 20 on, and to a tenth below. */
export const roundMoney = (amount: number): number => (Math.abs(amount) >= 20 ? Math.round(amount) : Math.round(amount * 10) / 10);
export const formatMoney = (amount: number): string => String(roundMoney(amount)).replace(/\B(?=(\d{3})+$)/g, ',');
/** Rounds an amount that the player has down, because a purse with 9.8 元 doesn't pay 10. */
export const countMoney = (amount: number): number => {
  const parts = Math.abs(amount) >= 20 ? 1 : 10;
  return Math.floor(exact(amount * parts)) / parts;
};
/** Rounds like `countMoney`, but to whole 元 from 1 on: for the end of the day, when tenths don't matter any more. */
export const countWhole = (amount: number): number => (Math.abs(amount) >= 1 ? Math.floor(exact(amount)) : countMoney(amount));
/** Returns a change with its sign. For 0 that is 不变, because a bare 0 would look like the amount that is left. */
export const getNumberStr = (value: number): string => {
  const shown = Math.round(value * 10) / 10;
  if (shown === 0) return '不变';
  return shown > 0 ? `+${shown}` : String(shown).replace('-', '−');
};
/** Returns the span of possible changes: +2到+16, −7到0, or +5 if there is only one. */
export function spanText(changes: readonly number[]): string {
  const [least, most] = [Math.min(...changes), Math.max(...changes)].map(getNumberStr);
  return least === most ? least! : `${least}到${most}`.replace(getNumberStr(0), '0');
}
/** Returns the span of a sum that depends on luck or skill: 80到190块. From 50 on it is rounded to tens. */
export function sumsText(least: number, most: number): string {
  const step = most < 50 ? 1 : 10;
  return `${step * Math.floor(exact(least / step))}到${step * Math.ceil(exact(most / step))}块`;
}
export const formatNumToStr = (amount: number): string => (Math.abs(amount) < 1_000_000 ? formatMoney(amount) : convertCoinString(amount, 2));
/** Returns how much the player has, in the same way on every screen. */
export const formatHeld = (amount: number): string => formatNumToStr(countMoney(amount));
/** Returns a number in words, as it stands before what is counted: 两次, not 二次. */
export const howMany = (amount: number): string => '零一两三四五六七八九十'[amount] ?? String(amount);
/** Returns a text with one character in each line, for vertical signs. */
export const formatStrHToV = (text: string): string => [...text].join('\n');

import type { Hour } from '@/game/options/hourOf';
import { clamp } from '@/zvframework/tools/data';

/** Hour after which no customer calls, so that the last one and the car get home before the evening. */
export const LAST_CALL = 19.5;
export const LAST_CALL_TEXT = '晚上七点半';
/** Hours from the last call until the car is back. */
const HOURS_HOME = 0.5;
/** Hours of a usual shift, for which the rent is paid once. */
const SHIFT_HOURS = 5;

/** 元 of a shift. */
export interface Bill {
  income: number;
  fuelCost: number;
  fine: number;
  /** 元 for renting the car. */
  rent: number;
}
export const leftOf = ({ income, fuelCost, fine, rent }: Bill): number => income - fuelCost - fine - rent;

/** Returns the hours of a usual shift that begins at hour `now`. */
export const shiftFrom = (now: number): number => clamp(LAST_CALL + HOURS_HOME - now, 1, SHIFT_HOURS);
/** Returns what an hour brings if the car is rented at hour `now`. A short evening costs the same rent as a whole shift. */
export function hourFrom(now: number, usual: Hour, rent: number): Hour {
  const hours = shiftFrom(now);
  const [least, most] = usual.map((pay) => Math.max(0, leftOf({ income: (pay + rent / SHIFT_HOURS) * hours, fuelCost: 0, fine: 0, rent }) / hours));
  return [least!, most!];
}

import type { Hour } from '@/game/options/hourOf';
import { clamp } from '@/zvframework/tools/data';

/** Until then people call a car, so that an ordinary driver brings them where they want to go, and the car home, before the evening. */
export const LAST_CALL = 19.5;
export const LAST_CALL_TEXT = '晚上七点半';
/** From the last call on it takes so long until the car is back. */
const HOME = 0.5;
/** Hours of a usual shift, for which the rent is paid once. */
const SHIFT = 5;

/** 元 of a shift. */
export interface Bill {
  income: number;
  fuelCost: number;
  fine: number;
  /** For the car. */
  rent: number;
}
export const leftOf = ({ income, fuelCost, fine, rent }: Bill): number => income - fuelCost - fine - rent;

/** Hours of a usual shift for whoever rents a car now. */
export const shiftFrom = (now: number): number => clamp(LAST_CALL + HOME - now, 1, SHIFT);
/** What an hour brings whoever rents a car now: the rent of a short evening is the same. */
export function hourFrom(now: number, usual: Hour, rent: number): Hour {
  const hours = shiftFrom(now);
  const [least, most] = usual.map((pay) => Math.max(0, leftOf({ income: (pay + rent / SHIFT) * hours, fuelCost: 0, fine: 0, rent }) / hours));
  return [least!, most!];
}

import { cfg } from '@/cfg';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { fittingRows, rowsOf } from './drawRow';

/** Types of the rows in `light_event_park_db`. */
export const BENCH = { opening: 0, onTheWay: 1, atTheBench: 2, thief: 3, loot: 4, robbed: 5, quiet: 6, spared: 7 } as const;
/** Lowest price of an item that a thief takes, in 元. */
const MIN_STOLEN_PRICE = 50;

const textOf = (type: number): string => rowsOf(cfg.get_light_event_park_db_map(), type)[0]?.value ?? '';
/** Chance of a thief, in percent. */
export const thiefChance = (): number => Number.parseInt(textOf(BENCH.thief), 10) || 0;
/** Least and most 元 that a thief takes. */
export function loot(): [least: number, most: number] {
  const [least = 0, most = 0] = textOf(BENCH.loot).split(';').map(Number);
  return [least, most];
}
export const thingsWorthStealing = (): ItemStack[] =>
  game.mgrBag.getAllItems([], false).filter(({ param }) => (param?.price ?? 0) > MIN_STOLEN_PRICE);

/** Mood, fullness and health of each possible night. A night with a thief changes nothing. */
export const benchNights = (): readonly (readonly number[])[] => [
  ...fittingRows(cfg.get_light_event_park_db_map(), BENCH.quiet).map(({ stateChange = [] }) => stateChange),
  ...(thiefChance() > 0 ? [[]] : []),
];
/** The text about possible losses. */
export function tellThief(): string {
  const [least, most] = loot().map((amount) => clamp(amount, 0, Math.max(0, game.mgrBag.gold))) as [number, number];
  const money = most > 0 && `${least === most ? '' : `${formatNumToStr(least)}到`}${formatNumToStr(most)}块`;
  const losses = [money, thingsWorthStealing().length > 0 && '一样值钱的东西'].filter(Boolean);
  return `${thiefChance()}%招贼${losses.length > 0 ? `，丢${losses.join('或者')}` : ''}`;
}

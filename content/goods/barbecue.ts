/*
 * Turns a short table of barbecue orders into rows for customer requests. Each wish is written as
 * text and split into a pair of numbers for the skewer and its condiment. The name of an order
 * gives its id through its place in the table, and both the rows and `requestId` use that same
 * rule, so an order can be referred to by name.
 */
import type { NeedFood, NightBBQCustomerRequestRow } from '@/game/barbecue/rows';

/** Skewers on the tray, from left to right. */
export const SKEWER = { lamb: 1, wing: 2, squid: 3, sausage: 4, pepper: 5, corn: 6, leek: 7, oyster: 8, bun: 9, aubergine: 10 } as const;
type Skewer = keyof typeof SKEWER;
/**
 * Counting starts at 1 because `need` writes 0 for a skewer without a condiment.
 */
const condiments = { scallion: 1, cumin: 2, chili: 3 } as const;

/** A skewer with a condiment, such as `'lamb+cumin'`, or without one. */
type Wish = Skewer | `${Skewer}+${keyof typeof condiments}`;
const need = (wish: Wish): NeedFood => {
  // Without a `+` there is only one part, so `condiment` is undefined: `'wing'` becomes [2, 0],
  // while `'wing+chili'` becomes [2, 3].
  const [food, condiment] = wish.split('+') as [Skewer, keyof typeof condiments | undefined];
  return [SKEWER[food], condiment ? condiments[condiment] : 0];
};

/** Orders of customers: the price in 元, and one to three skewers. Only customers with a golden card order for more than 20 元. */
const list = {
  lambCumin: [5, 'lamb+cumin'],
  lambChili: [5, 'lamb+chili'],
  wingChili: [6, 'wing+chili'],
  wing: [5, 'wing'],
  squidCumin: [6, 'squid+cumin'],
  sausage: [4, 'sausage'],
  sausageChili: [5, 'sausage+chili'],
  pepper: [4, 'pepper+cumin'],
  corn: [4, 'corn'],
  cornChili: [5, 'corn+chili'],
  leek: [4, 'leek+chili'],
  oyster: [6, 'oyster'],
  bun: [4, 'bun'],
  aubergine: [5, 'aubergine'],

  twoLambs: [11, 'lamb+cumin', 'lamb+chili'],
  lambAndBun: [10, 'lamb+cumin', 'bun'],
  lambAndLeek: [10, 'lamb+chili', 'leek+scallion'],
  twoWings: [12, 'wing+chili', 'wing'],
  wingAndCorn: [10, 'wing+cumin', 'corn'],
  greens: [9, 'leek+chili', 'pepper+scallion'],
  vegetables: [9, 'corn+scallion', 'aubergine'],
  sausages: [9, 'sausage', 'sausage+chili'],
  sea: [12, 'squid+chili', 'oyster'],
  oysters: [12, 'oyster', 'oyster'],
  supper: [9, 'bun', 'sausage+cumin'],

  threeLambs: [18, 'lamb+cumin', 'lamb+cumin', 'lamb+chili'],
  shift: [18, 'lamb+cumin', 'wing+chili', 'bun'],
  garden: [15, 'corn', 'leek+chili', 'aubergine'],
  family: [16, 'sausage', 'corn+scallion', 'bun'],
  harbour: [20, 'squid+cumin', 'oyster', 'oyster'],

  feast: [38, 'oyster', 'squid+chili', 'wing+scallion'],
  weddingDay: [40, 'lamb+scallion', 'oyster', 'aubergine'],
  payday: [34, 'wing+chili', 'lamb+cumin', 'squid+scallion'],
  oldFriends: [32, 'lamb+chili', 'pepper+cumin', 'bun'],
} satisfies Record<string, [turnover: number, ...wishes: [Wish, Wish?, Wish?]]>;
export type Request = keyof typeof list;

/**
 * The limit itself does not count: `harbour` at 20 is an ordinary order, `oldFriends` at 32 is a
 * high one.
 */
const RARE = 20;
/**
 * Keys keep the order in which the table lists them, so an entry put in the middle shifts the ids
 * of those after it.
 */
const names = Object.keys(list) as Request[];
export const requestId = (name: Request): number => names.indexOf(name) + 1;
export const requests: readonly NightBBQCustomerRequestRow[] = names.map((name) => {
  const [turnover, ...wishes] = list[name] as [number, ...Wish[]];
  // An order with fewer than three wishes leaves the rest undefined, and the spreads below then
  // add no key for them.
  const [needFood1, needFood2, needFood3] = wishes.map(need);
  return {
    id: requestId(name),
    ...(needFood1 && { needFood1 }),
    ...(needFood2 && { needFood2 }),
    ...(needFood3 && { needFood3 }),
    turnover,
    bHighValue: turnover > RARE,
  };
});

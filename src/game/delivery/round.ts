/** A meal of a round, in minutes from now. */
export interface Meal {
  orderId: number;
  /** Where the meal is fetched; undefined once the player has it. */
  pot?: string | undefined;
  door: string;
  cooked: number;
  /** Minutes until the meal should be delivered; below 0 it is late already. */
  left: number;
  /** Minutes until a carried meal gets cold; undefined while it isn't fetched, or when it is cold. */
  hot?: number | undefined;
  /** Minutes for which the meal stays hot once it is fetched. */
  staysHot?: number;
}
/**
 * A planned round. `next`: the orders, stop by stop. `minutes`: for all of it. `late`: minutes of delay, all together. `lateBy`: minutes of delay of
 * each late order. `coldBy`: for how many minutes each meal that cools on the way is cold at its delivery.
 */
export interface Round {
  next: number[];
  minutes: number;
  late: number;
  lateBy: Readonly<Record<number, number>>;
  coldBy: Readonly<Record<number, number>>;
}

/** Cost of a minute of delay, as a multiple of a minute of way. Each late meal adds this cost once more. */
const LATE_COST = 10;
/** Cost of a lost tip, as a multiple of a minute of way. It is lower than that of a delay. */
const COLD_COST = 8;
/**
 * Additional cost of a minute at a cook. `more`: after the first `few` minutes, which are free so that the player doesn't leave a meal that is nearly
 * ready. `idle`: for each minute, if another meal is ready elsewhere.
 */
const WAITS = { more: 1, few: 2, idle: 2 } as const;

/**
 * Returns the round with the least delay, and of these the quickest. `between`: returns the minutes from one stop to another; '' is the player's
 * place. `first`: the order for which the player is already on the way.
 */
export function planRound(meals: readonly Meal[], between: (from: string, to: string) => number, first?: number): Round {
  const ways = new Map<string, number>();
  const far = (from: string, to: string): number => {
    const key = `${from}>${to}`;
    if (!ways.has(key)) ways.set(key, from === to ? 0 : between(from, to));
    return ways.get(key)!;
  };
  let best: Round = { next: [], minutes: 0, late: 0, lateBy: {}, coldBy: {} };
  let least = Number.POSITIVE_INFINITY;
  const goOn = (open: readonly Meal[], from: string, { next, minutes, late, lateBy, coldBy }: Round, waited: number): void => {
    const cost = LATE_COST * (late + Object.keys(lateBy).length) + COLD_COST * Object.keys(coldBy).length + waited + minutes;
    if (cost >= least) return;
    if (open.length === 0) {
      best = { next, minutes, late, lateBy, coldBy };
      least = cost;
    }
    for (const meal of open) {
      if (next.length === 0 && first !== undefined && meal.orderId !== first) continue;
      const { pot, door, cooked, left, hot = Infinity, orderId } = meal;
      const there = minutes + far(from, pot ?? door);
      if (pot) {
        const fetched = Math.max(there, cooked);
        // At a cook the player gets everything that is ready by then.
        const fetch = (one: Meal): Meal => {
          if (one.pot !== pot || one.cooked > fetched) return one;
          return { ...one, pot: undefined, hot: Math.max(there, one.cooked) + (one.staysHot ?? Infinity) };
        };
        const then = { next: [...next, orderId], minutes: fetched, late, lateBy, coldBy };
        const waits = fetched - there;
        const bElsewhere = open.some((one) => one.pot && one.pot !== pot && one.cooked <= there);
        goOn(open.map(fetch), pot, then, waited + (bElsewhere ? WAITS.idle * waits : WAITS.more * Math.max(0, waits - WAITS.few)));
      } else {
        const by = Math.max(0, there - left);
        const then = {
          next: [...next, orderId],
          minutes: there,
          late: late + by,
          lateBy: by > 0 ? { ...lateBy, [orderId]: by } : lateBy,
          coldBy: there > hot ? { ...coldBy, [orderId]: there - hot } : coldBy,
        };
        goOn(
          open.filter((one) => one !== meal),
          door,
          then,
          waited,
        );
      }
    }
  };
  goOn(meals, '', best, 0);
  return best;
}

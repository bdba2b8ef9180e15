/** A meal of a round, in minutes from now. */
export interface Meal {
  orderId: number;
  /** Where it is fetched; nothing once he has it. */
  pot?: string | undefined;
  door: string;
  cooked: number;
  /** Until it should be there; below 0 it is late already. */
  left: number;
  /** Until what he carries is hot no more; nothing for what is in the pot, or has cooled down. */
  hot?: number | undefined;
  /** For how long it is hot once he has fetched it. */
  staysHot?: number;
}
/**
 * The orders in which he goes to their next stops, how long all takes, how many minutes of it the customers wait too long, together and for each order
 * that comes late, and for how many minutes each order that cools down on the way is cold already.
 */
export interface Round {
  next: number[];
  minutes: number;
  late: number;
  lateBy: Readonly<Record<number, number>>;
  coldBy: Readonly<Record<number, number>>;
}

/** One minute of lateness is worth so many minutes of way, and each late meal as many more. */
const PUNCTUAL = 10;
/** And one tip so many: less than to be in time. */
const HOT = 8;
/**
 * Nobody likes to stand about: each minute before a pot counts for so many more, but the first few. Nobody turns his back on what is nearly ready, unless
 * another meal is ready elsewhere meanwhile: then each minute counts for `idle` more.
 */
const WAITS = { more: 1, few: 2, idle: 2 } as const;

/**
 * The round by which least comes late, and among those the quickest. `between` tells the minutes from one stop to another, and from where he is for
 * ''. `first`: the order for which he is under way.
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
    const cost = PUNCTUAL * (late + Object.keys(lateBy).length) + HOT * Object.keys(coldBy).length + waited + minutes;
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
        // Whoever stands there gets all that is ready, as soon as it is.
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

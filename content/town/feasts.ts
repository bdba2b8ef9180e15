/** The four festivals of the town. Each comes once a real year. */
export interface Feast {
  name: string;
  /** The festival's main day in each year from `firstYear` on. */
  days: readonly (readonly [month: number, day: number])[];
  /** `opens`: days before the main day on which the festival begins. `over`: days after the main day; by that morning the festival has ended. */
  opens: number;
  over: number;
  /** Days after the main day until which rewards can be collected, if longer than `over`. */
  leaves?: number;
}

/** First year in the lists of days. Three festivals follow the moon, so further years have to be added by hand. */
export const firstYear = 2027;
const everyYear = (month: number, day: number, years = 10): [number, number][] => Array.from({ length: years }, () => [month, day]);

export const feasts = {
  /** In 2027, when New Year falls on 6 February, the festival lasts from 20 January to the end of February. */
  newYear: {
    name: '新春',
    days: [
      [2, 6],
      [1, 26],
      [2, 13],
      [2, 3],
      [1, 23],
      [2, 11],
      [1, 31],
      [2, 19],
      [2, 8],
      [1, 28],
    ],
    opens: 17,
    over: 23,
  },
  dragonBoat: {
    name: '端午',
    days: [
      [6, 9],
      [5, 28],
      [6, 16],
      [6, 5],
      [6, 24],
      [6, 12],
      [6, 1],
      [6, 20],
      [6, 10],
      [5, 30],
    ],
    opens: 11,
    over: 12,
  },
  /** All of July; rewards can be fetched for another week. */
  anniversary: { name: '永兴节', days: everyYear(7, 1), opens: 0, over: 31, leaves: 38 },
  qixi: {
    name: '七夕',
    days: [
      [8, 8],
      [8, 26],
      [8, 16],
      [8, 5],
      [8, 24],
      [8, 12],
      [8, 1],
      [8, 20],
      [8, 10],
      [8, 28],
    ],
    opens: 7,
    over: 15,
  },
} as const satisfies Record<string, Feast>;

export type FeastName = keyof typeof feasts;

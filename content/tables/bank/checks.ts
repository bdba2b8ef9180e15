/*
 * Rejects funds whose fees leave out a day or whose swing is out of range.
 */
import { checks } from '#content/checks';

export default checks({
  fund_db: {
    // [0, 7], [8, 30], [31, -1] passes: each step begins the day after the last one ends, and -1
    // means without end.
    rule: ({ rate, swing }) =>
      rate.some(([first], i) => first !== (i > 0 ? rate[i - 1]![1] + 1 : 0)) || rate.at(-1)![1] !== -1
        ? 'needs a fee for every day: no gap, and the last without end'
        : (swing <= 0 || swing > 20) && 'swings more than a fund of 攒攒 can',
  },
});

import { type FeastName, feasts } from '#content/town/feasts';
import type { Terms } from '@/world/condition/EXPRESSION';
import { isFeast } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { calledIn } from './calledIn';

const FIRST_FEAST_DAY = 8;
const NOON = 12;

export const terms: Terms = {
  /** 1 while this festival is on by the real date, as in `FEAST(newYear)==1`. */
  FEAST: (name = '') => Number(name in feasts && isFeast(name as FeastName)),
  /** 1 if a debt was collected this evening and paid in full. `PAIDOFF(1)`: the evening before. */
  PAIDOFF: (ago = '0') => Number(calledIn(game.mgrGameTimer.getCurDayIndex() - Number(ago))?.bPaid ?? false),
  /**
   * 1 on a morning without debts, stories and invitations, from day 8 on. With `FEAST(newYear)==1` it is the condition for the invitation to a
   * festival.
   * @piece stories
   */
  QUIET: () => {
    const { mgrGameTimer, mgrDay, mgrPlot } = game;
    const day = mgrGameTimer.getCurDayIndex();
    return Number(day >= FIRST_FEAST_DAY && mgrGameTimer.getHour() < NOON && mgrDay.isQuietDay() && !mgrPlot.wasAskedToday());
  },
};

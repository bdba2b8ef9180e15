import { type FeastName, feasts } from '#content/town/feasts';
import type { Terms } from '@/world/condition/EXPRESSION';
import { isFeast } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { calledIn } from './calledIn';

/** The day from which on festivals ask the player. */
const SETTLED = 8;
const NOON = 12;

export const terms: Terms = {
  /** 1 while that festival is on, by the real date: FEAST(newYear)==1. */
  FEAST: (name = '') => Number(name in feasts && isFeast(name as FeastName)),
  /** 1 on the evening on which somebody has called for a sum, and got it; PAIDOFF(1) on the day after it. */
  PAIDOFF: (ago = '0') => Number(calledIn(game.mgrGameTimer.getCurDayIndex() - Number(ago))?.bPaid ?? false),
  /**
   * 1 on a morning that has nothing else in store: no debt, no story, and nobody who has asked anything yet. With `FEAST(newYear)==1` it is the
   * condition of a festival's question, which takes the turn of the first such morning from day 8 on.
   * @piece stories
   */
  QUIET: () => {
    const { mgrGameTimer, mgrDay, mgrPlot } = game;
    const day = mgrGameTimer.getCurDayIndex();
    return Number(day >= SETTLED && mgrGameTimer.getHour() < NOON && mgrDay.isQuietDay() && !mgrPlot.wasAskedToday());
  },
};

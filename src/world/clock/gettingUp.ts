import { game } from '@/zvframework/game';

/** Game minutes after seven: whoever has just got up is greeted first, and then hears one thing after the other. */
const TOLD_AFTER = { almanac: 9, neighbours: 14 } as const;

/** Whether the morning has got as far as that. */
export const isUpFor = (what: keyof typeof TOLD_AFTER): boolean =>
  game.mgrGameTimer.getTodayTime() >= game.mgrGameTimer.dayStartTime + 60 * TOLD_AFTER[what];

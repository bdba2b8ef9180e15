import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** Asks whoever would lose tonight's bed over so many minutes, before they begin. */
export const lastCall = { ask: (_minutes: number, begin: () => void): void => begin() };

/**
 * Begins something that takes so many minutes. Whoever has work in hand that can't wait for so long is asked first, and so is whoever would lose the last
 * chance of a bed over it. `missed`: what he loses of his work.
 * @piece work
 */
export function takeTime(minutes: number, begin: () => void, missed = trips.busy?.tellMissed?.(minutes)): void {
  const ask = () => lastCall.ask(minutes, begin);
  if (missed) game.mgrTip.alertLoss('手里还有活', missed, '先干活', '不管了', ask);
  else ask();
}

/** The same away from the one who is out with him: whoever waits beside him for her meal is thought of first. */
export const spendTime = (minutes: number, begin: () => void): void => trips.askFirst(minutes, () => takeTime(minutes, begin));

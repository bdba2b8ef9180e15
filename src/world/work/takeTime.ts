import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** Begins something that takes so many minutes. Whoever has work in hand that can't wait for so long is asked first. `missed`: what he loses by it. */
export function takeTime(minutes: number, begin: () => void, missed = trips.busy?.tellMissed?.(minutes)): void {
  if (missed) game.mgrTip.alertLoss('手里还有活', missed, '先干活', '不管了', begin);
  else begin();
}

/** The same away from the one who is out with him: whoever waits beside him for her meal is thought of first. */
export const spendTime = (minutes: number, begin: () => void): void => trips.askFirst(minutes, () => takeTime(minutes, begin));

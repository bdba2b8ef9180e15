import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { game } from '@/zvframework/game';

/** Returns a function that takes the price of a plan. 江总 reacts when it begins to exceed the budget, and when it no longer does. */
export function mindBudget(boss: SpeakingPortrait): (price: number) => void {
  let bOver = false;
  return (price) => {
    const { input = 0, budget = 0 } = game.mgrProducer.getInfo() ?? {};
    const bNow = input + price > budget;
    if (bNow === bOver) return;
    bOver = bNow;
    if (bNow) boss.say('超预算了！超出去的回不来！', 'wow');
    else boss.say('呼……又够了。', 'smile');
  };
}

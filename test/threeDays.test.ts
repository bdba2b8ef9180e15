import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from './Townsman';

it.each([1, 2] as const)(
  'a newcomer in life %i gets to the third evening by working, eating and sleeping',
  async (slot) => {
    const play = await newGame({ fps: 20 });
    await new Townsman(onNoScreen(play)).liveThreeDays(slot);
    // One hour of careless work a day is enough to pay for food and a bed.
    expect(play.game.mgrBag.getItemAmount(2)).toBeGreaterThan(0);
  },
  300_000,
);

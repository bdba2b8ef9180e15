import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';

it('while something falls, clouds hide the sun over the fields', async () => {
  const play = await newGame({ slot: 1, hour: 11 });
  const falls = vi.spyOn(play.game.mgrWeather, 'isRainOrSnow');
  // With an empty bag there is nothing to sell, and the fields are shown.
  await play.open('vFarmMarketDialog');
  const isOvercast = async (bFalls: boolean) => {
    falls.mockReturnValue(bFalls);
    await play.step(0.2);
    return play.shows('vFarmMarketDialog/clouds');
  };
  expect([await isOvercast(false), await isOvercast(true), await isOvercast(false)]).toEqual([false, true, false]);
});

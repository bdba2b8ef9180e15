/*
 * Opens real dialogs in a headless game and checks that the sky drawn in them follows the weather
 * and the hour shown.
 */
import { expect, it, vi } from 'vitest';
import { IN_PERSON } from '#content/goods/inPerson';
import { MORNING } from '#content/goods/morning';
import { newGame } from '@/headless';

it('in rain and snow, clouds hide the sun over the fields', async () => {
  const play = await newGame({ slot: 1, hour: 11 });
  const falls = vi.spyOn(play.game.mgrWeather, 'isRainOrSnow');
  // With an empty bag there is nothing to sell, and the fields are shown.
  await play.open('vFarmMarketDialog');
  const isOvercast = async (bFalls: boolean) => {
    falls.mockReturnValue(bFalls);
    await play.step(0.2);
    return play.shows('vFarmMarketDialog/clouds');
  };
  // The clouds' node is made when rain or snow first falls and is only hidden afterwards, so the
  // third look checks that it goes away again.
  expect([await isOvercast(false), await isOvercast(true), await isOvercast(false)]).toEqual([false, true, false]);
});

it.each([
  ['the evening before', false, 255],
  ['the next morning', true, 0],
])('in a talk at the end of the night, windows and clocks show %s', async (_when, bAwake, stars) => {
  const play = await newGame({ slot: 1, day: 60, hour: 20.9 });
  await play.closeAll();
  play.game.mgrDay.bAwake = bAwake;
  await play.open('vStoryDialog', { storyId: MORNING.soup - IN_PERSON });
  const sky = play.view('vStoryDialog').nodePlace.find('sky')!;
  // Child 3 is the night pane, by the order in which `windowSky` adds them. At 20.9 it is fully
  // dark in every season, since the latest sunset is 18.5 and dusk takes 2 hours.
  expect([sky.children[3]!.opacity, play.game.mgrPhone.getClock().time]).toEqual([stars, bAwake ? '07:00' : '20:54']);
});

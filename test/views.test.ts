import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { featureOf } from '../tools/page/screenFiles';

it('every screen opens where it belongs, is complete, and closes', async () => {
  const play = await newGame({ slot: 1, gold: 500 });
  const errors: string[] = [];
  vi.spyOn(console, 'error').mockImplementation((...said) => errors.push(said.map(String).join(' ')));
  // Pictures that have not been drawn are reported as warnings.
  vi.spyOn(console, 'warn').mockImplementation((said) => void (/there is no \S+ of kind/.test(String(said)) && errors.push(String(said))));
  const complaints: Record<string, string[]> = {};
  const places = new Map<string, string[]>([['town', []]]);
  for (const view of play.views().filter((name) => !/Scene|mapEditor/.test(name))) {
    const place = await play.placeOf(featureOf(view));
    places.set(place, [...(places.get(place) ?? []), view]);
  }
  for (const [place, views] of places) {
    if (place !== 'town') {
      await play.scene(place);
      await play.settle();
    }
    for (const view of views) {
      try {
        await play.fill(view);
        await play.open(view);
        errors.push(...(await play.faults()));
        play.closeAll();
        await play.step(0.5);
      } catch (error) {
        errors.push(String(error));
      }
      if (errors.length) complaints[view] = errors.splice(0);
    }
  }
  expect(complaints).toEqual({});
}, 240_000);

import { queryObjects } from 'node:v8';
import { beforeAll, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { featureOf } from '../tools/page/screenFiles';

let play: Play;
/** By screen: errors and missing parts that were found when all screens were opened. */
const complaints: Record<string, string[]> = {};

beforeAll(async () => {
  play = await newGame({ slot: 1, gold: 500, fps: 20 });
  const errors: string[] = [];
  vi.spyOn(console, 'error').mockImplementation((...said) => errors.push(said.map(String).join(' ')));
  // Missing pictures are reported as warnings.
  vi.spyOn(console, 'warn').mockImplementation((said) => void (/there is no \S+ of kind/.test(String(said)) && errors.push(String(said))));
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
});

it('every screen opens where it belongs, is complete, and closes', () => {
  expect(complaints).toEqual({});
});

it('screens that were opened and closed leave no nodes behind', async () => {
  await play.scene('town');
  await play.settle();
  // Finds the class `Node` in the bundled game: the last class in the prototype chain of any node.
  let node: object = play.game.mgrDirector.getUIRoot();
  while (Object.getPrototypeOf(Object.getPrototypeOf(node)) !== Object.prototype) node = Object.getPrototypeOf(node) as object;
  const nodes = () => queryObjects((Object.getPrototypeOf(node) as object).constructor as never) as unknown as number;
  const views = play.views().filter((name) => /Dialog$/.test(name) && name !== 'vGameRoleLoadDialog');
  // All these views have been open before, so parts that are made only once exist already.
  const before = nodes();
  for (const view of views) {
    await play.fill(view);
    await play.open(view);
    play.closeAll();
    await play.step(0.3);
  }
  const left = (nodes() - before) / views.length;
  // People walk by and speak meanwhile, which adds some nodes. A screen that isn't removed would leave some thirty nodes each time.
  expect(left).toBeLessThan(3);
});

import { queryObjects } from 'node:v8';
import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';

it('leaves no node behind of any screen that was opened and closed', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const play = await newGame({ slot: 1, gold: 500 });
  const { mgrDirector } = play.game;
  // The class of all nodes stands at the end of each one's line.
  let node: object = mgrDirector.getUIRoot();
  while (Object.getPrototypeOf(Object.getPrototypeOf(node)) !== Object.prototype) node = Object.getPrototypeOf(node) as object;
  const nodes = () => queryObjects((Object.getPrototypeOf(node) as object).constructor as never) as unknown as number;
  const views = play.views().filter((name) => /Dialog$/.test(name) && name !== 'vGameRoleLoadDialog');
  const openAndCloseAll = async () => {
    for (const view of views) {
      await play.open(view);
      play.closeAll();
      await play.step(0.3);
    }
  };
  await openAndCloseAll();
  const before = nodes();
  await openAndCloseAll();
  // The town lives on meanwhile: people come by and say something. A forgotten screen would leave some thirty nodes each time.
  expect((nodes() - before) / views.length).toBeLessThan(3);
}, 120_000);

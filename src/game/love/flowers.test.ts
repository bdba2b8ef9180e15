import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const ROUND = 'vLoveMemoryTinger1Dialog';

it('takes a flower to fourteen doors, in any order, and counts nobody twice', async () => {
  const play = await newGame({ slot: 1, day: 95, hour: 10 });
  await play.open(ROUND, {});
  const view = Reflect.get(globalThis, ROUND);
  const count = () => view.labelTaskDesc.string;
  expect(count()).toBe('给居民们送花（0/14）');
  for (const door of [3, 3, 14, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13]) {
    expect(play.dialogs()).toEqual([ROUND]);
    view.nodeTinger.position = { x: view[`nodeNpc${door}`].x, y: -120 };
    await play.live({ seconds: 0.5 });
    await play.tap(`${ROUND}/buttonPao${door}`);
    await play.appears('vStoryDialog', 5);
    while (play.dialogs().includes('vStoryDialog')) await play.tap({ x: 512, y: 100 });
  }
  expect(count()).toBe('给居民们送花（14/14）');
  await play.until('the end', () => play.dialogs().length === 0, 30);
}, 60_000);

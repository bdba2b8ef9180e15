import { expect, it } from 'vitest';
import type { ScrollView } from '@/engine/scrollView';
import { newGame } from '@/headless';
import type { DialogBase } from '@/zvframework/view/DialogBase';

const FIRST_RIDE = 37_001;

it('shows what is said now at the top of the panel, however high the lines before it were', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vStoryDialog', { storyId: FIRST_RIDE });
  const { scrollViewBg } = Reflect.get(globalThis, 'vStoryDialog') as DialogBase & { scrollViewBg: ScrollView };
  const tops: number[] = [];
  for (let turn = 0; turn < 3; turn++) {
    const said = scrollViewBg.content.children.filter(({ name }) => name !== 'tail').at(-1)!;
    const [line, panel] = [said.worldBounds, scrollViewBg.node.worldBounds];
    tops.push(Math.round(panel.y + panel.height - line.y - line.height));
    for (let tap = 0; tap < 2; tap++) await play.tap({ x: 512, y: 100 });
    await play.step(0.5);
  }
  expect(tops).toEqual([0, 0, 0]);
});

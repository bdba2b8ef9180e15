import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('lays no words on other words, nor on the name of who can be spoken to', async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const other = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCFishMan')!;
  play.world.transmitToPos(other.x + 60, other.y - 30);
  await play.step(1);
  other.playBubble('我先说。', 'normal', { seconds: 4, bUpdate: true });
  play.world.role!.playBubble('我也说一句。', 'normal', { seconds: 4, bUpdate: true });
  await play.step(1.5);
  const signs = play.world.overlay.children.filter(({ name }) => name === 'bubble' || name === 'title');
  // Of words the paper counts, of a name its plate.
  const boxes = signs.map(({ name, children }) => (name === 'bubble' ? children.at(-1)! : children[0]!).worldBounds);
  expect(boxes.length).toBeGreaterThan(2);
  for (const [i, a] of boxes.entries())
    for (const b of boxes.slice(i + 1))
      expect(a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height).toBe(false);
});

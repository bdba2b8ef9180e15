/*
 * Checks through the opacity of the tree actor itself that it thins out without vanishing, and
 * recovers.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('a tree is thin only while the player stands behind it', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 10 });
  const { role, staticActors } = play.world;
  const tree = [...staticActors.values()].find(({ name }) => /^Tree/.test(name))!;
  const stand = async (x: number, y: number): Promise<number> => {
    role!.setPosition(x, y);
    await play.step(1);
    return tree.opacity;
  };
  const behind = await stand(tree.x, tree.y + 30);
  expect(behind).toBeLessThan(150);
  expect(behind).toBeGreaterThan(0);
  expect(await stand(tree.x, tree.y - 20)).toBe(255);
  // Thins the tree once more, since it is opaque after the check before, so the jump far away has
  // something to undo.
  await stand(tree.x, tree.y + 30);
  expect(await stand(tree.x + 3000, tree.y)).toBe(255);
});

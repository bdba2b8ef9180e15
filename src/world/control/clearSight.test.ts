import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it.each(['Tree01', 'Lamp'])('one looks through a %s only while the player stands behind it', async (kind) => {
  const play = await newGame({ slot: 1, day: 5, hour: 10 });
  const { role, staticActors } = play.world;
  const thing = [...staticActors.values()].find(({ name }) => name === kind)!;
  const stand = async (x: number, y: number): Promise<number> => {
    role!.setPosition(x, y);
    await play.step(1);
    return thing.opacity;
  };
  const behind = await stand(thing.x, thing.y + 30);
  expect(behind).toBeLessThan(150);
  expect(behind).toBeGreaterThan(0);
  expect(await stand(thing.x, thing.y - 20)).toBe(255);
  if (kind === 'Lamp') expect(await stand(thing.x + 30, thing.y + 30), 'beside the post').toBe(255);
  await stand(thing.x, thing.y + 30);
  expect(await stand(thing.x + 3000, thing.y)).toBe(255);
});

/*
 * Checks that whatever hides the player, or somebody they can talk to, turns transparent, and that
 * it is opaque otherwise. Each test puts the actors in a new game into fixed places, lets about a
 * second pass through `leftOf`, and compares the opacity that is left with 150 and 255.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { Actor } from '@/world/actors/Actor';

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 5, hour: 10 });
});

/** Returns the opacity of an actor while `stands` keeps everybody in place. */
async function leftOf(who: Actor, stands: () => void): Promise<number> {
  // Without this, people would walk on meanwhile.
  for (let i = 0; i < 20; i++) {
    // Repeated before each of the 20 steps, so nobody gets farther than one step of 0.05 seconds
    // can take them.
    stands();
    await play.step(0.05);
  }
  return who.resNode!.renderNode.opacity;
}

it.each(['Tree01', 'Lamp'])('a %s is transparent only while the player stands behind it', async (kind) => {
  const { role, staticActors } = play.world;
  const thing = [...staticActors.values()].find(({ name }) => name === kind)!;
  const left = (dx: number, dy: number) => leftOf(thing, () => role!.setPosition(thing.x + dx, thing.y + dy));
  const behind = await left(0, 30);
  expect(behind).toBeLessThan(150);
  expect(behind).toBeGreaterThan(0);
  expect(await left(0, -20)).toBe(255);
  if (kind === 'Lamp') expect(await left(30, 30), 'beside the post').toBe(255);
  // Makes the thing transparent again before the player leaves, so that the last check would
  // notice an opacity that stayed low while they were 3000 units away.
  await left(0, 30);
  role!.setPosition(thing.x + 3000, thing.y);
  await play.step(1);
  expect(await left(0, -20), 'seen again').toBe(255);
});

it('a passer-by is transparent in front of the player and of people the player can talk to', async () => {
  const { role, actorsMap } = play.world;
  const host = [...actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCHotel')!;
  const passer = [...actorsMap.values()].find(({ name }) => /^p\d/.test(name))!;
  const place = { ...host.position };
  const left = (x: number, y: number) =>
    leftOf(passer, () => {
      role!.setPosition(place.x - 80, place.y);
      passer.setPosition(x, y);
    });
  const before = { player: await left(place.x - 80, place.y - 20), host: await left(place.x, place.y - 20) };
  // 60 units to the player's left, or 10 units higher on the map and so behind them, the passer-by
  // hides nobody.
  const beside = { player: await left(place.x - 140, place.y - 20), behind: await left(place.x - 80, place.y + 10) };
  expect([before.player < 150, before.host < 150, beside.player, beside.behind]).toEqual([true, true, 255, 255]);
});

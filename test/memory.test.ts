import { expect, it, vi } from 'vitest';
import { ASSET } from '@/engine/assets';
import { newGame } from '@/headless';

it('frees the pictures of houses that the player has left behind', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const play = await newGame({ slot: 1 });
  const role = play.world.role!;
  const { x, y } = role;
  const held = () => play.game.mgrDirector.tryGetRes('map/BuildingHotel', ASSET.spriteFrame)?.refs ?? 0;
  const goTo = async (place: number) => {
    role.setPosition(place, y);
    await play.live({ minutes: 1 });
  };
  expect(held()).toBeGreaterThan(0);
  await goTo(x - 5000);
  expect(held()).toBe(0);
  await goTo(x);
  expect(held()).toBeGreaterThan(0);
}, 60_000);

it('frees the decorations that the player has left behind', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const play = await newGame({ slot: 1 });
  const { world } = play;
  const drawn = () => world.allDecorates.filter(({ resNode }) => resNode).length;
  const { x, y } = world.role!;
  const seen: number[] = [];
  for (let way = -6000; way <= 9000; way += 1500) {
    world.role!.setPosition(x + way, y);
    await play.live({ seconds: 2 });
    seen.push(drawn());
  }
  // The number of drawn decorations stays that of one screen and its surroundings.
  expect(Math.max(...seen)).toBeLessThan(130);
  world.role!.setPosition(x, y);
  await play.live({ seconds: 2 });
  const inSight = world.actorsIn(world.visibleRect, (actor) => world.allDecorates.includes(actor));
  expect([inSight.length > 0, inSight.filter(({ resNode }) => !resNode?.parent)]).toEqual([true, []]);
});

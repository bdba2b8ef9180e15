import { queryObjects } from 'node:v8';
import { expect, it, vi } from 'vitest';
import { ASSET } from '@/engine/assets';
import { newGame } from '@/headless';

it('leaves no node behind of any screen that was opened and closed', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const play = await newGame({ slot: 1, gold: 500, fps: 10 });
  const { mgrDirector } = play.game;
  // The class of all nodes is the last one in each node's line of prototypes.
  let node: object = mgrDirector.getUIRoot();
  while (Object.getPrototypeOf(Object.getPrototypeOf(node)) !== Object.prototype) node = Object.getPrototypeOf(node) as object;
  const nodes = () => queryObjects((Object.getPrototypeOf(node) as object).constructor as never) as unknown as number;
  const views = play.views().filter((name) => /Dialog$/.test(name) && name !== 'vGameRoleLoadDialog');
  const openAndCloseAll = async () => {
    for (const view of views) {
      await play.fill(view);
      await play.open(view);
      play.closeAll();
      await play.step(0.3);
    }
  };
  await openAndCloseAll();
  const before = nodes();
  await openAndCloseAll();
  // People walk by and speak meanwhile. A screen that was not cleared away would leave some thirty nodes each time.
  expect((nodes() - before) / views.length).toBeLessThan(3);
}, 240_000);

it('gives back the pictures of houses that the player has left behind', async () => {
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

it('carries no scenery along through the town', async () => {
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
  // Drawn decorations never number more than those round one screen.
  expect(Math.max(...seen)).toBeLessThan(130);
  world.role!.setPosition(x, y);
  await play.live({ seconds: 2 });
  const inSight = world.actorsIn(world.visibleRect, (actor) => world.allDecorates.includes(actor));
  expect([inSight.length > 0, inSight.filter(({ resNode }) => !resNode?.parent)]).toEqual([true, []]);
});

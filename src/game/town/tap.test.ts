import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { WorldScene } from './views/WorldScene';

it.each(['NPCHotel', 'BuildingHotel'])('a tap on %s leads there and begins to talk', async (name) => {
  const play = await newGame({ slot: 1 });
  const { camera, gameController: world } = play.game.mgrDirector.getCurScene() as unknown as WorldScene;
  world.transmitToFunc('BuildingStore');
  await play.live({ seconds: 1 });
  const actor = (world.allNpcs[name] ?? world.allBuildings[name])![0]!;
  const { x, y, width } = actor.rect;
  await play.tap(camera.toScreen({ x: x + width * 0.4, y: y + 70 }));
  await play.appears('vStoryDialog', 10);
  expect(Math.hypot(world.role!.x - actor.x, world.role!.y - actor.y)).toBeLessThan(80);
});

it('leads to a door, and behind it on to the goal', async () => {
  const play = await newGame({ slot: 1 });
  const { gameController: world } = play.game.mgrDirector.getCurScene() as unknown as WorldScene;
  const { mgrGame } = play.game;
  const role = world.role!;
  const [inside, outside] = [mgrGame.getPathPointData('AreaMuseumIn')!, mgrGame.getPathPointData('BuildingMuseum')!];
  const goal = mgrGame.nearestFree({ x: outside.x + 200, y: outside.y })!;
  world.transmitToPos(inside.x + 150, inside.y);
  role.leadTo(goal);
  await play.until('the door', () => role.target === null);
  expect(Math.hypot(role.x - inside.x, role.y - inside.y)).toBeLessThan(5);
  await play.open('vCurrency2LoadingDialog', { loadingId: 14 });
  await play.until('the goal', () => Math.hypot(role.x - goal.x, role.y - goal.y) < 5);
});

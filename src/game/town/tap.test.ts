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

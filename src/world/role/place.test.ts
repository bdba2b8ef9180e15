import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it.each([
  { how: 'a short walk', walk: 150 },
  { how: 'it was taken there', walk: 0 },
])('the figure is found at the same place if the page is killed some seconds after $how', async ({ walk }) => {
  let play = await newGame({ slot: 1 });
  const world = play.world;
  // Passers-by who drop litter save the game. They mustn't here, because the test is about what the figure saves.
  play.game.mgrGame.setPedestrainLastThrowGarbageTime = () => {};
  if (walk) world.transmitToFunc('AreaMuseumIn');
  await play.live({ seconds: 25 });
  if (walk) world.role!.move2Pos({ x: world.role!.x + walk, y: world.role!.y });
  else world.transmitToFunc('AreaMuseumIn');
  await play.live({ seconds: 6 });
  const { x, y } = world.role!;
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  expect(play.game.mgrGame.getRolePos()).toEqual({ x, y });
});

import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import type { GameController } from '@/world/control/GameController';
import { readStory } from '../../../test/readStory';

const FACTORY = 'materialsFactoryWorker';
let play: Play;
let world: GameController;
const manOf = (id: number) => [...world.actorsMap.values()].find(({ name }) => name === `NPCBrickWorker${id}`)!;
const isAt = (id: number, place: string): boolean => {
  const to = play.game.mgrGame.getPathPointData(place)!;
  const man = manOf(id);
  return Math.hypot(man.x - to.x, man.y - to.y) < 20;
};

/** 石大勇 alone works for the player, and a good day at the long project has just ended. */
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 3, hour: 14 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  world = play.world;
  play.game.mgrContracter.invitedWorker(1);
  play.game.mgrContracter.finishLongTermJob(0, 0);
  await play.live({ seconds: 2 });
  // Closes a phone call from the mother, if there is one.
  play.closeAll();
  await play.step(0.5);
});

it('after a good day a worker waits by the factory, tells a story, and walks home', async () => {
  expect([isAt(1, FACTORY), isAt(3, FACTORY)]).toEqual([true, false]);
  await play.tap('nodeTip');
  await play.appears('vStoryDialog');
  await play.live({ seconds: 25 });
  expect(isAt(1, FACTORY), 'who is listened to does not lose patience').toBe(true);
  await readStory(play);
  await play.live({ seconds: 1 });
  expect([isAt(1, FACTORY), play.shows('nodeTip')]).toEqual([false, false]);
});

it('a worker who waits by the factory in vain goes home after twenty seconds', async () => {
  await play.live({ seconds: 15 });
  expect(isAt(1, FACTORY)).toBe(true);
  // Out of sight the worker moves only now and then, so this takes longer.
  await play.live({ seconds: 20 });
  expect(isAt(1, FACTORY)).toBe(false);
  world.transmitToFunc('NPCBrickWorker1');
  await play.live({ seconds: 60 });
  expect([isAt(1, 'NPCBrickWorker1'), manOf(1).opacity]).toEqual([true, 255]);
});

/*
 * Plays the start of the pig story from the bus stop to the farm, once for each of the two lives.
 * The helpers walk to a place, read a dialogue until an answer appears, and clear gifts away
 * before a tap. The steps depend on each other: every talk unlocks what the next one offers, so
 * their order matters.
 */
import { describe, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import { readStory } from '../../../test/readStory';
import type { PigInfo } from './record';

let play: Play;
const farm = () => play.game.mgrPig;
const herd = (): PigInfo[] => Object.values(farm().getPigInfos());
const standBefore = async (name: string, dy = -40) => {
  const world = play.world;
  const { x, y } = play.game.mgrGame.getNpcPos(name);
  world.transmitToPos(x, y + dy);
  await play.live({ seconds: 2 });
};
/** Reads on until this answer is offered, and gives it. Returns the texts beside it. */
const listenFor = async (answer: string): Promise<string[]> => {
  // Gives up after 40 turns of half a second; the tap below then has no such answer to hit.
  const says = `vStoryDialog/${answer}`;
  for (let turns = 0; turns < 40 && !play.shows(says); turns++) {
    await play.tap({ x: 512, y: 100 });
    await play.live({ seconds: 0.5 });
  }
  await play.live({ seconds: 1 });
  // Read before the tap, while the other answers still stand beside this one.
  const texts = play.texts();
  await play.tap(says);
  await play.live({ seconds: 4 });
  return texts;
};

/** Taps a button, after closing dialogs with gifts. */
const go = async (button: string) => {
  await play.live({ seconds: 1 });
  // Several gifts can follow one another, and an open one would cover the button.
  while (play.shows('收下')) {
    await play.tap('收下');
    await play.live({ seconds: 1 });
  }
  await play.tap(button);
};

describe.each([1, 2] as const)('life %i', (slot) => {
  it('the player takes the bus to the village, opens a box, and stands among pigs that want dinner', async () => {
    play = await newGame({ slot, day: 70, hour: 9, gold: 100 });
    await hearInvitation(play);
    play.game.mgrPlot.unlockNewTaskId(19_030_002);
    await standBefore('BuildingBusStop');
    await play.tap('buttonAction');
    // The plain ride to the village isn't offered before this talk, because the player could agree to nothing there without it.
    expect(await listenFor('这车回村吗？')).not.toContain('坐车回村');
    await listenFor('上车');
    await play.appears('vPigStoryDialog', 20);
    // The player may go home, and finds everything unchanged later.
    await play.key('d', 4);
    await go('vPigStoryDialog/buttonPao');
    await listenFor('今天先回家');
    // Going home closes the story without finishing its task, so the bus can bring the player back
    // to it.
    expect([play.dialogs(), play.game.mgrPlot.isTaskFinished(19_030_003)]).toEqual([[], false]);
    await standBefore('BuildingBusStop');
    await play.tap('buttonAction');
    // This time the plain ride, which was missing from the first talk, is the answer to choose.
    await listenFor('坐车回村');
    await play.appears('vPigStoryDialog', 20);
    await play.key('d', 4);
    await go('vPigStoryDialog/buttonPao');
    await readStory(play);
    await play.live({ seconds: 1 });
    await go('vPigStoryDialog/buttonPao');
    await listenFor('挑一只');
    await play.tap('vPigOpenBoxDialog/buttonOpenBox');
    await play.appears('vPigOpenBoxRewardDialog/buttonSure');
    await play.live({ seconds: 1 });
    await go('vPigOpenBoxRewardDialog/buttonSure');
    await play.live({ seconds: 2 });
    await go('vPigStoryDialog/buttonPao');
    await readStory(play);
    await play.appears('vPigBackDialog');
    await play.live({ seconds: 30 });
    // `isInVillage` looks at the area in which the player stands, so this also shows that the
    // story ended on the farm. The herd is counted from the record.
    expect([farm().isInVillage(), herd().length >= 4]).toEqual([true, true]);

    await standBefore('PigFarmPan');
    await play.tap('buttonAction');
    await play.appears('vPigMakeFoodsDialog');
    expect(await play.faults()).toEqual([]);
  });
});

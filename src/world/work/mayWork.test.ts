import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const PATROL = 1;
let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 26, hour: 10, gold: 1000 });
});

/** Jobs that keep the player busy in the town. */
const busy: Record<string, () => unknown> = {
  当保安: () => play.game.mgrSecurityGuard.acceptJob(PATROL),
  送外卖: () => play.game.mgrDelivery.startTakingOrder(),
  赶海: () => play.game.mgrGoSea.startGoSea(),
};
/** Ways to begin a job without its dialog. */
const begin: Record<string, () => unknown> = {
  bricks: () => play.game.mgrMoveBrick.checkCanMoveBrick(),
  felling: () => play.game.mgrFelling.checkoutCanFelling(),
  delivery: () => play.game.mgrDelivery.startTakingOrder(),
  'crab-hunting': () => play.game.mgrGoSea.tryGoSea(),
  'a patrol': () => play.game.mgrSecurityGuard.mayBegin(PATROL),
  contracting: () => play.game.mgrContracter.checkCanContracterNoCd(),
  'the studio': () => play.game.mgrProducer.checkCanBeginTest(),
  'moving house': () => {
    const { mgrHouseMoving } = play.game;
    mgrHouseMoving.generateTask();
    mgrHouseMoving.receiveTask();
    return mgrHouseMoving.bInExcution;
  },
};

it.each(Object.keys(busy))('no other job can begin during this one: %s', async (work) => {
  busy[work]!();
  await play.step(0.2);
  for (const [other, ask] of Object.entries(begin)) {
    play.tips.length = 0;
    expect([ask() || false, play.tips], other).toEqual([false, [`你正在${work}!`]]);
  }
});

it('a hungry player may deliver food, but is sent to eat before carrying bricks', () => {
  play.game.mgrPlayerState.addStateByType(3, -100);
  expect(play.game.mgrMoveBrick.checkCanMoveBrick()).toBe(false);
  expect(play.game.mgrDelivery.startTakingOrder()).toBe(true);
});

/*
 * Plays a theft through in a headless game, from the prompt to the thief's return to his shop. One
 * test follows the theft to the arrest, the other declines it and ends the patrol. Both start on
 * patrol on day 2 at 10 o'clock, and move the clock to the next morning to see him back.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { NPCStore } from './world/NPCStore';

let play: Play;
/**
 * A function, because beforeEach puts a new game into play before each test and a stored manager
 * would belong to the old one.
 */
const guard = () => play.game.mgrSecurityGuard;
const named = (name: string) => [...play.world.dynamicActors.values()].filter((actor) => actor.name === name);
const jia = () => named('NPCStore')[0] as NPCStore;
const goTo = async ({ x, y }: { x: number; y: number }) => {
  play.world.transmitToPos(x, y - 20);
  await play.live({ seconds: 2 });
};
/** Reads a story to its end and chooses `answer` when it is offered. */
async function hear(answer?: string): Promise<void> {
  // Stops as soon as the dialog closes. The limit of 12 rounds keeps a story that never ends from
  // hanging the test.
  for (let i = 0; i < 12 && play.shows('vStoryDialog'); i++) {
    if (answer && play.texts().includes(answer)) await play.tap(`vStoryDialog/${answer}`);
    else await play.tap({ x: 512, y: 60 });
    await play.live({ seconds: 1 });
  }
}
const THIEF = { caught: 7, inCustody: 1, inStore: 2 };

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 2, hour: 10 });
  await play.closeAll();
  guard().acceptJob(1);
});

it('the thief hides among bystanders, betrays himself in a talk, and is arrested', async () => {
  await goTo(play.game.mgrGame.getPathPointData('thief1')!);
  await play.closeAll();
  // The thief always chooses the nearest place.
  play.machine.force(0);
  jia().steal();
  await play.appears('vPromptDialog');
  await play.settle();
  await play.tap('vPromptDialog/去看看');
  await play.live({ seconds: 6 });
  expect([guard().isHavePatrolSpecialTask(), named('NPCStealPeople').length]).toEqual([true, 3]);
  await goTo(jia());
  await play.closeAll();
  // Reflect.get reaches the method without TypeScript's access check, and call gives it back its
  // this.
  Reflect.get(jia(), 'talk').call(jia());
  await play.appears('vStoryDialog');
  await play.settle();
  await hear('早饭还带标签？');
  const { x, y } = jia();
  play.world.transmitToPos(x, y - 10);
  await play.appears('逮捕', 5);
  await play.step(1);
  await play.tap('逮捕');
  await play.live({ seconds: 3 });
  // Reads the state anew at each call, since it is compared once after the arrest and once the
  // next morning.
  const state = () => play.game.mgrGame.getNpcState('NPCStore', jia().id)?.state;
  expect([guard().getPatrolSpecialTaskFinishCount(), state()]).toEqual([1, THIEF.inCustody]);
  // He is in custody, but a talk can still begin at his shop: it finds a note.
  await goTo(jia());
  await play.closeAll();
  await play.tap('小贾');
  await play.appears('vStoryDialog');
  await play.settle();
  expect(play.texts().join()).toContain('柜台上压着一张纸条');
  await play.closeAll();
  // The time is in seconds of the day: 8 * 3600 is 28800, or 8 o'clock on day 3.
  play.game.mgrGameTimer.setDayAndTime(3, 8 * 3600);
  await play.live({ seconds: 2 });
  expect(state()).toBe(THIEF.inStore);
});

it('a theft is forgotten when the patrol ends, and the thief is back in his shop next morning', async () => {
  jia().steal();
  await play.appears('vPromptDialog');
  await play.settle();
  await play.tap('vPromptDialog/不去');
  guard().endPatrol();
  await play.live({ seconds: 2 });
  play.game.mgrGameTimer.setDayAndTime(3, 8 * 3600);
  await play.live({ seconds: 2 });
  // Checks the opacity as well as the state, because he must also be fully visible again.
  expect([play.game.mgrGame.getNpcState('NPCStore', jia().id)?.state, jia().opacity]).toEqual([THIEF.inStore, 255]);
});

/*
 * Plays the underground job without a screen: getting hired, single meetings in the hall, a shift
 * that is cut off, and the pay of whole shifts. `play` holds the running game, and each test
 * starts a new one, either directly or through `begin()`, which also enters the hall. Where a test
 * needs a certain passenger, traits are overwritten and private methods called by reflection. The
 * helpers `meets()`, `searches()` and `read()` bring the game to the point that is checked.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import type { SubwayCheckNpc } from './subway/SubwayCheckNpc';
import type { SubwayCheckNpcBase } from './subway/SubwayCheckNpcBase';

/** Step of the story in which the player gets the health book. */
const PAPERS = 221_003_020;
let play: Play;
const hall = () => play.view('vSubwayCheckDialog');
const people = () => Reflect.get(hall(), 'activingNpc') as Map<string, SubwayCheckNpcBase>;

/** Whether a passenger has special behaviour: only those have a `line`. */
const isNoticed = (one: SubwayCheckNpcBase) => 'line' in one;

async function begin(hour = 9): Promise<void> {
  play = await newGame({ slot: 1, day: 34, hour, gold: 100 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  await enter();
}
async function enter(): Promise<void> {
  if (!play.game.mgrSubway.openCheck()) throw new Error(play.tips.at(-1));
  await play.appears('vSubwayCheckPreDialog/buttonSure');
  await play.settle();
  await play.tap('vSubwayCheckPreDialog/buttonSure');
  await play.step(0.5);
}
/** Closes all complaints and thanks over the hall, the newest first. */
async function read(): Promise<void> {
  // The top dialog is read again after each close, and the loop ends as soon as another kind of
  // view, or none, is on top.
  for (let view = play.dialogs().at(-1); view === 'vSubwayNoticeDialog' || view === 'vSubwayRewardDialog'; view = play.dialogs().at(-1)) {
    await play.settle();
    // One of them may lie on top of another.
    (Reflect.get(globalThis, view) as DialogBase).closeDialog(true);
    await play.step(0.1);
  }
}

it('the player gets the health book three days after the deposit and the doctor', async () => {
  play = await newGame({ slot: 1, day: 5, hour: 9, gold: 300 });
  const { mgrSubway, mgrGameTimer, mgrTask } = play.game;
  const card = () => mgrTask.tellProgress(play.table('plot_main_task_db')[PAPERS]!.shortDesc!);
  expect(card()).toMatch(/^交费去体检，300块/);
  expect(mgrSubway.whereToJoin()).toBe('BuildingSubway2');
  // Before the deposit is paid, a visit to the doctor leaves the step at 0.
  mgrSubway.medicalCheckup();
  expect(mgrSubway.getStep()).toBe(0);
  mgrSubway.payDeposit();
  // The deposit takes the whole 300, so the second payment must change nothing: the gold stays at
  // 0 and the step at 1.
  mgrSubway.payDeposit();
  expect({ gold: play.gold, step: mgrSubway.getStep(), joinAt: mgrSubway.whereToJoin() }).toEqual({ gold: 0, step: 1, joinAt: 'BuildingHospital' });
  expect(card(), 'nobody reads of money that he has paid').toBe('去永兴医院体检');
  mgrSubway.medicalCheckup();
  // The check-up took place on day 5. Days 6 and 7 stay at step 2, and day 8, three days later,
  // brings step 3.
  const steps = [6, 7, 8].map((day) => {
    mgrGameTimer.setDayAndTime(day, 7 * 3600);
    mgrSubway.enterNextDay();
    return mgrSubway.getStep();
  });
  expect(steps).toEqual([2, 2, 3]);
  // Asked for twice, the book is handed out once: one item in the bag.
  mgrSubway.getReportBook();
  mgrSubway.getReportBook();
  expect([mgrSubway.getStep(), play.game.mgrBag.getItemAmount(121000001)]).toEqual([4, 1]);
});

describe('in the hall', () => {
  beforeEach(() => begin());

  /** Puts a passenger who has just come in beside the guard. */
  async function meets(traits: Partial<SubwayCheckNpc>): Promise<SubwayCheckNpc> {
    const panel = hall();
    people().clear();
    Reflect.get(panel, 'createNpc').call(panel, 'passenger_cook');
    const person = people().get('passenger_cook') as SubwayCheckNpc;
    await play.step(0.1);
    // The passenger has rolled these traits at random, so they are fixed afterwards. The wanted
    // traits override the defaults, but chat and speed come last: no caller can prevent the talk
    // or let the passenger walk away.
    Object.assign(person, { bWarning: false, bBadGuy: false, bWithBag: false, ...traits, bCanChat: true, moveSpeed: 0 });
    person.position = { x: panel.getRole().x + 60, y: panel.getRole().y };
    await play.step(0.4);
    return person;
  }
  async function searches(): Promise<void> {
    await play.tap('nodeMarks/盘问');
    await play.appears('vStoryDialog/检查一下', 20);
    await play.tap('vStoryDialog/检查一下');
    await play.step(0.5);
    // Taps through the remaining lines of the story; the limit of 20 keeps a story that doesn't
    // end from hanging the test.
    for (let i = 0; i < 20 && play.shows('vStoryDialog'); i++) {
      await play.settle();
      await play.tap({ x: 512, y: 90 });
      await play.step(0.3);
    }
  }

  it('a thief dressed as a cook is found out by a search, and caught once', async () => {
    const thief = await meets({ bWarning: true, bBadGuy: true });
    await searches();
    expect(thief.bShowBad).toBe(true);
    // Once found out, the thief gets a new speed and runs off, so he is put back on the guard's
    // spot to be within reach.
    thief.position = hall().getRole().position;
    await play.step(0.3);
    await play.tap('nodeMarks/制服');
    // Longer than the two seconds on the floor, after which the thief is destroyed.
    await play.live({ seconds: 4 });
    expect({ caught: hall().dealNpcCount, fine: hall().totalFine, thiefThere: thief.isValid }).toEqual({ caught: 1, fine: 0, thiefThere: false });
  });

  it('a passenger cannot be questioned again while answering', async () => {
    const cook = await meets({});
    const before = cook.isCanShowTitle();
    await play.tap('nodeMarks/盘问');
    await play.appears('vStoryDialog/检查一下', 20);
    await play.tap('vStoryDialog/检查一下');
    await play.step(0.3);
    expect([before, cook.isCanShowTitle()]).toEqual([true, false]);
  });

  it('a guard who finds a forbidden thing in a bag is rewarded once', async () => {
    const cook = await meets({ bWithBag: true });
    await searches();
    await read();
    // The second search meets the impatient story, which opens no bag, so the reward stays at a
    // single 12.
    await searches();
    await read();
    expect([hall().totalReward, cook.bChecked]).toEqual([12, true]);
  });

  it('a thief who is not searched escapes, which costs a fine', async () => {
    const thief = await meets({ bWarning: true, bBadGuy: true });
    // Boards the train at once, without the walk. `bChecked` is still false, so the thief counts
    // as escaped.
    Reflect.get(thief, 'getOn').call(thief);
    await play.step(0.3);
    expect([hall().totalFine, play.shows('vSubwayNoticeDialog')]).toEqual([12, true]);
  });

  it('every kind of special passenger comes, and leaves again', async () => {
    const panel = hall();
    const seen = new Set<string>();
    // Which special kind comes isn't chosen here, so passengers are made until six class names
    // have turned up, in 400 rounds at most.
    for (let i = 0; i < 400 && seen.size < 6; i++) {
      Reflect.get(panel, 'createSpecialNpc').call(panel, 'passenger_archer');
      Reflect.get(panel, 'createNpc').call(panel, 'passenger_dancer');
      for (const one of [...people().values()]) {
        if (isNoticed(one)) seen.add(one.constructor.name);
        await play.step(0.02);
        one.destroy();
      }
    }
    expect(seen.size).toBe(6);
    expect(people().size).toBe(0);
  });
});

it('a shift that was cut off is still paid, once', async () => {
  await begin();
  for (let i = 0; i < 5; i++) hall().addDealNpcCount();
  const before = play.gold;
  // Closes everything again and again, half a second apart, until the bill appears.
  for (let i = 0; i < 20 && !play.shows('vSubwayOverDialog'); i++) {
    await play.closeAll();
    await play.live({ seconds: 0.5 });
  }
  await play.settle();
  await play.tap('vSubwayOverDialog/buttonOk');
  await play.live({ seconds: 2 });
  expect([play.gold - before, play.shows('vSubwayOverDialog')]).toEqual([35, false]);
});

/** Plays a whole shift and returns its pay. The guard runs to the passenger at the alarm, or else to the nearest one. */
async function shift(): Promise<number> {
  const before = play.gold;
  await enter();
  const asked = new Set<SubwayCheckNpcBase>();
  while (!play.shows('vPromptDialog')) {
    await read();
    if (play.shows('vSubwayScanDialog')) await play.closeAll();
    const me = hall().getRole();
    // The lowest number goes first. A thief in flight gets 500 off and a passenger with a warning
    // 200, so a warned one 250 away counts as 50 and comes before an ordinary one at 60.
    const far = (one: SubwayCheckNpcBase) => Math.hypot(one.x - me.x, one.y - me.y) - (one.bShowBad ? 500 : one.bWarning ? 200 : 0);
    // A passenger is dealt with once, but a thief who has been found out can be picked again, to
    // be arrested.
    const [next] = [...people().values()].filter((one) => one.bCanChat && (one.bShowBad || !asked.has(one))).sort((a, b) => far(a) - far(b));
    if (next && next.getDistance() < 90) {
      asked.add(next);
      if (next.bShowBad) Reflect.get(next, 'ask').call(next);
      else if (isNoticed(next)) Object.assign(next, { bChecked: true });
      else if (next.bBadGuy) (next as SubwayCheckNpc).becomeBadGuy();
      else next.bChecked = true;
    } else if (next) {
      // Moves the guard 30 units towards the passenger in each round of a quarter of a second: at
      // a distance of 150 the part is 0.2. The y never rises above -6.
      const part = 30 / Math.hypot(next.x - me.x, next.y - me.y);
      me.setPosition(me.x + (next.x - me.x) * part, Math.min(-6, me.y + (next.y - me.y) * part));
    }
    await play.live({ seconds: 0.25 });
  }
  // A complaint may come in the last moment.
  await read();
  await play.settle();
  await play.tap('vPromptDialog/确定');
  await play.appears('vSubwayOverDialog/buttonOk');
  await play.settle();
  await play.tap('vSubwayOverDialog/buttonOk');
  await play.closeAll();
  return play.gold - before;
}

/** Pay of the first shift, and of one after all kinds of passengers have been met. */
it.each([
  { done: 0, least: 95, most: 230 },
  { done: 16, least: 230, most: 420 },
])(
  'a shift in the underground after $done others pays $least to $most 元',
  async ({ done, least, most }) => {
    play = await newGame({ slot: 1, day: 34, hour: 8, gold: 100 });
    play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
    const earned: number[] = [];
    for (const [day, hour] of [
      [34, 9],
      [35, 9],
      [36, 16],
    ] as const) {
      // Set again for each shift, so that all three start from the same number of shifts done.
      Reflect.get(play.game.mgrSubway, 'record').shiftCount = done;
      play.game.mgrSubway.loadDefault();
      play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
      for (const state of Object.values(E_PLAYER_STATE)) play.game.mgrPlayerState.addStateByType(state, 100);
      await play.live({ seconds: 2 });
      await play.closeAll();
      earned.push(await shift());
    }
    // Passengers are random, so the mean of three shifts is compared and not a single one.
    const mean = earned.reduce((sum, one) => sum + one, 0) / earned.length;
    expect(mean).toBeGreaterThan(least);
    expect(mean).toBeLessThan(most);
    // The offer in the street promises hardly more than the first shifts pay.
    const door = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '去安检');
    expect(mean).toBeGreaterThan(3 * play.game.mgrOptions.hourToday(door)[0]);
  },
  120_000,
);

/*
 * Compares what the game promises for a shift with what the bill then pays, and checks what the
 * bill says about experience and double pay. `afterFlood` prepares a game, `start` begins a shift,
 * and `untilBill` drives it to the result and turns the wage into pay for an hour. `hands` holds a
 * simulated worker for each job. Where the play itself doesn't matter, tests wash mud directly or
 * settle a shift made by hand, and read the result from the same dialog.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { play_method } from '@/zvframework/Const';
import { steelHand } from '../../../../test/HallHand';
import { SteadyWorker } from '../../../../test/SteadyWorker';
import { StreetWasher } from '../../../../test/StreetWasher';
import { rebuilding_type } from '../rows';

/**
 * Keys of the rows in `fix_NPC_option_db` from which `tellHour` makes its promise.
 */
const [WASHING, CARRYING] = [516_111_010, 516_111_020];
/**
 * How slowly a beginner works. `SLOW`: seconds before each way with bricks and each touch of steel. `LOOKS`: seconds before each cut. `BESIDE`:
 * design units between the cut and the knot.
 */
const [SLOW, LOOKS, BESIDE] = [3, 2, 20] as const;
/** Half the width of a knot. */
const KNOT = 34;

/**
 * Starts without gold, because `untilBill` compares the whole purse with the wage of one shift.
 */
async function afterFlood(level = 1): Promise<Play> {
  const play = await newGame({ slot: 1, day: 103, hour: 8, gold: 0, fps: 20 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrStory.playStory = () => null;
  // Medals change values only from stage 3 on.
  play.game.mgrCataclysm._debugEnterStage(3);
  const { mgrGameTimer } = play.game;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), 9 * 3600);
  play.game.mgrMaterialsFactory.openedWoodExplain();
  play.game.mgrMaterialsFactory.openedSteelExplain();
  play.game.mgrJob.setJobUsed(2);
  const { mgrCataclysm2 } = play.game;
  // `addPlayMethodExp` also gives the medals of the levels it passes, so a higher `level` means a
  // player with medals. `level` must exist in the table, or the loop never ends.
  while (mgrCataclysm2.getPlayMethodLevel(play_method.clean) < level) mgrCataclysm2.addPlayMethodExp(play_method.clean, 40);
  play.closeAll();
  return play;
}
async function start(play: Play, playMethodId: number): Promise<void> {
  await play.open('vWorkStartDialog', { playMethodId });
  await play.tap('vWorkStartDialog/buttonStart');
  await play.live({ seconds: 1 });
}
/**
 * Repeats `work` until the result of the shift is shown. Returns the 元 for an hour of game time. At least two hours are counted, because some jobs
 * take their hours only at the end.
 */
async function untilBill(play: Play, work: () => void | Promise<void>, step = 0.1): Promise<number> {
  const since = play.game.mgrGameTimer.getHour();
  // The limit ends a shift that never finishes: 9000 rounds are 900 seconds at a step of 0.1 and
  // 300 at 1/30, besides the time that `work` itself lets pass.
  for (let i = 0; i < 9000 && !play.shows('vWorkEndDialog'); i++) {
    await work();
    await play.live({ seconds: step });
  }
  await play.settle();
  const wage = Number(play.view('vWorkEndDialog').labelWage.string);
  expect(play.gold, 'what the bill says lies in the purse').toBeCloseTo(wage);
  return wage / Math.max(play.game.mgrGameTimer.getHour() - since, 2);
}

/**
 * Each job has either `option`, whose row gives the promise through `tellHour`, or `method`, which
 * goes to `tellPay`.
 */
const hands: Record<string, { option?: number; method?: number; work: (play: Play) => Promise<number> }> = {
  'washes the streets': {
    option: WASHING,
    work: async (play) => {
      await start(play, play_method.clean);
      return untilBill(play, () => new StreetWasher(play, true).wash());
    },
  },
  'carries bricks': {
    option: CARRYING,
    work: async (play) => {
      await start(play, play_method.moveBrick);
      const worker = new SteadyWorker(play.view('vMoveBrickGameDialogV2ForBreak').gameController, SLOW);
      // The worker and the game advance by the same 1/30 second, so that `SLOW` is measured in the
      // game's time.
      return untilBill(play, () => worker.work(1 / 30), 1 / 30);
    },
  },
  'saws wood': {
    method: play_method.wood,
    work: async (play) => {
      await start(play, play_method.wood);
      const hall = play.view('vMaterialWoodWorkshopDialog');
      let cuts = 0;
      return untilBill(play, async () => {
        const { FSM, wood } = hall;
        // The next state is checked too: after a cut it is already 2 while the current one may
        // still be 1, and the worker would cut again.
        if (FSM.getCurState() !== 1 || FSM.getNextState() !== 1 || !wood) return;
        await play.live({ seconds: LOOKS });
        const { shape, rest } = wood as unknown as { shape: { width: number; flaws: { x: number }[] }; rest: number };
        // The last knot that still reaches into the remaining wood. Without one this is -Infinity,
        // and the cut falls on the lower limit of 8 below.
        const knot = Math.max(...shape.flaws.map(({ x }) => x).filter((x) => x - KNOT < rest));
        // Cuts behind the knot if more than 30 units remain there, otherwise before it. With a
        // knot at 200, a rest of 300 gives 234 and a rest of 250 gives 166. The sine moves the cut
        // by up to 20 either way, differently each time but the same in each run.
        const at = (rest > knot + KNOT + 30 ? knot + KNOT : knot - KNOT) + BESIDE * Math.sin(++cuts);
        // The cut is aimed by moving the wood: with a width of 400 and a cut at 234, the node goes
        // to -34.
        wood.node.x = shape.width / 2 - Math.max(8, at);
        FSM.setNextState(2);
      });
    },
  },
  'melts steel': {
    method: play_method.steel,
    work: async (play) => {
      await start(play, play_method.steel);
      // Made once for the shift. Its 0.1 below must equal the default step of `untilBill`.
      const hand = steelHand(play, play.view('vMaterialSteelWorkshopDialog'), SLOW);
      // The hall closes by itself when no steel is left.
      return untilBill(play, () => hand(0.1));
    },
  },
};

it.each(Object.entries(hands))(
  'a beginner who %s for the town earns what the job has promised beforehand',
  async (_, { option, method = 0, work }) => {
    const play = await afterFlood();
    const told = option ? play.game.mgrOptions.tellHour(play.table('fix_NPC_option_db')[option]!) : play.game.mgrCataclysm2.tellPay(method);
    // '每小时120到180元' gives 120 and 180. A promise in other words fails here.
    const [, least, most] = /^每小时(\d+)到(\d+)元$/.exec(told)!.map(Number) as [number, number, number];
    const hour = await work(play);
    // With a promise of 120 to 180, an hour may bring 102 to 198.
    expect(hour).toBeGreaterThanOrEqual(0.85 * least);
    expect(hour).toBeLessThanOrEqual(1.1 * most);
  },
  90_000,
);

it('a player with medals earns what washing the streets promises, both slow and quick players', async () => {
  for (const bClumsy of [true, false]) {
    // Each player gets a new game, so that the purse starts empty and the first one's washing
    // doesn't count for the second.
    const play = await afterFlood(6);
    const [, least, most] = /^每小时(\d+)到(\d+)元$/
      .exec(play.game.mgrOptions.tellHour(play.table('fix_NPC_option_db')[WASHING]!))!
      .map(Number) as number[];
    await start(play, play_method.clean);
    const hour = await untilBill(play, () => new StreetWasher(play, bClumsy).wash());
    expect(hour).toBeGreaterThanOrEqual(0.9 * least!);
    expect(hour).toBeLessThanOrEqual(1.15 * most!);
  }
}, 90_000);

it.each([
  { around: 'all of its mud', lacks: Number.POSITIVE_INFINITY },
  { around: 'one heap', lacks: 1 },
])('with only the last house and $around left, the job promises no more than the mud is worth', async ({ lacks }) => {
  const play = await afterFlood(6);
  const { mgrCataclysm2, mgrOptions } = play.game;
  const houses = Object.values(play.table('rebuilding_buildings_db'));
  const last = houses.findLast(({ type }) => type === rebuilding_type.all)!;
  for (const { id, sludgeNum, needSubmitCount } of houses) {
    // Of 12 heaps, infinity leaves 0 cleaned and 1 leaves 11 cleaned. The other houses have no mud
    // left to wash.
    const cleanedSludgeNum = id === last.id ? Math.max(0, sludgeNum - lacks) : sludgeNum;
    Object.assign(mgrCataclysm2.getRebuildingInfo(id)!, { cleanedSludgeNum, submitCount: needSubmitCount });
  }
  // Takes the number right before 元, which is the upper one if a range is promised.
  const told = Number(/(\d+)元/.exec(mgrOptions.tellHour(play.table('fix_NPC_option_db')[WASHING]!))![1]);
  await start(play, play_method.clean);
  for (const posId of last.sludgePosIds) {
    mgrCataclysm2.tryUpdateSludgeInfo(posId);
    mgrCataclysm2.cleanSludge(posId, 1000);
  }
  mgrCataclysm2.exitClean();
  await play.settle();
  // One heap may be worth twice as much as another.
  const hour = Number(play.view('vWorkEndDialog').labelWage.string) / 2;
  // A wage of 100 counts as 50 an hour over two hours, so the promise may lie between 25 and 101.
  expect(told).toBeLessThanOrEqual(2 * hour + 1);
  expect(told).toBeGreaterThanOrEqual(0.5 * hour);
});

it('the experience of three shifts adds up to what the next start shows', async () => {
  const play = await afterFlood();
  const told: number[] = [];
  for (let i = 0; i < 3; i++) {
    // Rounded one by one, three gains of 5.4 would show 15 in all, while the player has 16.2.
    play.game.mgrCataclysm2.addPlayMethodExp(play_method.clean, 5.4);
    await play.open('vWorkEndDialog', { playMethodId: play_method.clean, addExp: 5.4, rewards: [] });
    told.push(Number(play.view('vWorkEndDialog').labelExp.string.replace('经验 +', '')));
    play.closeAll();
  }
  await play.open('vWorkStartDialog', { playMethodId: play_method.clean });
  expect(`${told.reduce((all, one) => all + one)}`).toBe(play.view('vWorkStartDialog').labelExp.string.split('/')[0]);
});

it('a shift that brings a new level names it, and the new place for a prop', async () => {
  const play = await afterFlood(7);
  const { mgrCataclysm2 } = play.game;
  const end = async (addExp: number) => {
    mgrCataclysm2.addPlayMethodExp(play_method.clean, addExp);
    await play.open('vWorkEndDialog', { playMethodId: play_method.clean, addExp, rewards: [] });
    const { string } = play.view('vWorkEndDialog').labelExp;
    play.closeAll();
    return string;
  };
  // The first shift stops 10 short of level 8, the second passes it by 64, and the third stays
  // within it. Only the second may name a level, so the calls must keep this order.
  const missing = mgrCataclysm2.getPlayMethodCurNeedExp(play_method.clean) - mgrCataclysm2.getPlayMethodExp(play_method.clean);
  expect([await end(missing - 10), await end(74), await end(10)]).toEqual([`经验 +${missing - 10}`, '经验 +74，升到8级，多一格', '经验 +10']);
});

it('the result shows double pay beside the plain pay for the mud', async () => {
  const play = await afterFlood();
  const { mgrCataclysm2 } = play.game;
  await start(play, play_method.clean);
  const run = mgrCataclysm2.initCleanInfo() as { restCleanDoubleTime: number; cleanValue: number };
  mgrCataclysm2.enterClean();
  // The first two heaps are washed at double pay, the other two at plain pay.
  const pays = [1, 2, 3, 4].map((posId) => {
    const before = run.cleanValue;
    run.restCleanDoubleTime = posId <= 2 ? 10 : 0;
    mgrCataclysm2.tryUpdateSludgeInfo(posId);
    mgrCataclysm2.cleanSludge(posId, 1000);
    return run.cleanValue - before;
  });
  // Half of each doubled pay is the addition. Pays of 40, 60, 20 and 30 make 150 in all, of which
  // 50 is added and 100 is plain.
  const [all, added] = [run.cleanValue, (pays[0]! + pays[1]!) / 2];
  expect(Math.min(...pays)).toBeGreaterThan(0);
  mgrCataclysm2.exitClean();
  await play.settle();
  const { labelWage, labelDoubled } = play.view('vWorkEndDialog');
  expect([labelWage.string, labelDoubled.string]).toEqual([`${all}`, `泥钱 ${all - added}\n工钱×2，多${added}`]);
});

it('carrying bricks for the town counts as a shift with bricks, but not if no brick was delivered', async () => {
  const play = await afterFlood();
  const { mgrTask, mgrCataclysm2 } = play.game;
  const { baseTaskId } = Object.values(play.table('anniversary_normal_task_db')).find(({ title }) => title === '替永兴搬一班砖')!;
  mgrTask.unlockBaskTaskId(baseTaskId);
  const carry = (moved: Record<number, number>) => {
    mgrCataclysm2.bookShift({ ...mgrCataclysm2.freshShift, playMethodId: play_method.moveBrick, moved });
    return mgrTask.getBaseTaskProgress(baseTaskId)[0];
  };
  // Progress counts shifts, not bricks: 12 bricks add 1. The empty shift goes first, to show that
  // it leaves 0.
  expect([carry({}), carry({ 1: 12 })]).toEqual([0, 1]);
});

const { clean, moveBrick } = play_method;
// `part` is the share of a whole shift. At 1/20, the mud money of 200 becomes 10, 40 bricks become
// 2, and 3 hours become 0.15. What is paid on top for a whole shift must shrink likewise, or many
// short shifts would bring more.
it.each<{ what: string; settle(play: Play, part: number): void }>([
  {
    what: 'washing',
    settle: ({ game: { mgrCataclysm2 } }, part) =>
      mgrCataclysm2.settleShift({ ...mgrCataclysm2.freshShift, playMethodId: clean, cleanValue: 200 * part, cleanCount: 20 * part, worked: part }),
  },
  {
    what: 'carrying bricks',
    settle: ({ game: { mgrCataclysm2 } }, part) =>
      mgrCataclysm2.settleShift({ ...mgrCataclysm2.freshShift, playMethodId: moveBrick, moved: { 1: 40 * part }, worked: part }),
  },
  {
    what: 'melting steel',
    settle: ({ game: { mgrMaterialsFactory } }, part) =>
      mgrMaterialsFactory.settleShift({ ...mgrMaterialsFactory.freshShift, hall: 1, bForTown: true, hours: 3 * part, moved: { 1: 20 * part } }),
  },
])('$what brings as much in twenty short shifts as in a whole one', async ({ settle }) => {
  const play = await afterFlood();
  const bring = async (shifts: number) => {
    const all = { exp: 0, things: 0 };
    for (let i = 0; i < shifts; i++) {
      settle(play, 1 / shifts);
      await play.settle();
      const { addExp, rewards } = play.view('vWorkEndDialog').context;
      all.exp += addExp;
      for (const { amount } of rewards) all.things += amount;
      play.closeAll();
    }
    return all;
  };
  const [whole, short] = [await bring(1), await bring(20)];
  // Keeps the comparison below from passing because nothing was learned at all.
  expect(whole.exp).toBeGreaterThan(5);
  // The small allowance covers the error of adding twenty fractions.
  expect(short.exp).toBeLessThanOrEqual(whole.exp + 0.001);
  // Fractions of things are rounded at random.
  expect(short.things / whole.things).toBeGreaterThan(0.65);
  // If the whole shift brings 20 things, the short ones must bring more than 13 and fewer than 27.
  expect(short.things / whole.things).toBeLessThan(1.35);
});

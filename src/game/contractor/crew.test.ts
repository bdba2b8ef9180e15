/*
 * Checks the rules of the crew mostly by calling mgrContracter directly: loyalty, illness, the
 * conditions for starting a job, the money put in, and the phases of the long project. Games start
 * on day 20 with 500 元 unless a test says otherwise, and withMen adds the workers. Where a rule
 * depends on the hour, the test sets or skips the clock. Refusals are read from the tips, whose
 * latest entry is the last.
 */
import { describe, expect, it } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { MemoryStorage, newGame, type Play } from '@/headless';
import { putAway } from '../../../test/closedPage';
import type { MovedBricks } from './Crew';

/**
 * Item id under which the bag counts money.
 */
const GOLD = 2;
const inTown = (more = {}) => newGame({ slot: 1, day: 20, hour: 10, gold: 500, ...more });
/** Starts a life in which these workers belong to the crew. */
async function withMen(ids: readonly number[], more = {}): Promise<Play> {
  const play = await inTown(more);
  for (const id of ids) play.game.mgrContracter.invitedWorker(id);
  return play;
}

describe('loyalty', () => {
  // Loyalty stays between 0 and 999: 995 + 10 would be 1005 and ends at 999, and 3 − 10 ends at 0.
  // The tip still names the full change of 10, not the part that took effect.
  it.each([
    { is: 995, change: 10, makes: 999 },
    { is: 30, change: -10, makes: 20 },
    { is: 3, change: -10, makes: 0 },
  ])('$is, changed by $change, becomes $makes', async ({ is, change, makes }) => {
    const { game, tips } = await withMen([1]);
    const info = game.mgrContracter.getWorkerInfo(1)!;
    info.favorability = is;
    game.mgrContracter.addWorderFavorability(1, change);
    expect(info.favorability).toBe(makes);
    expect(tips.join()).toContain(`石大勇忠诚度${change > 0 ? '+' : '−'}${Math.abs(change)}`);
    // No time has passed, so the line can't come from the regular update; the change of loyalty
    // itself adds it.
    expect(info.historyChat.length, 'he says so when he has had enough').toBe(makes === 0 ? 1 : 0);
  });

  it('at 0 makes a worker leave if three others stay; the player can take them back', async () => {
    const play = await withMen([1, 3, 4]);
    const { mgrContracter } = play.game;
    mgrContracter.addWorderFavorability(3, -50);
    expect(mgrContracter.getCanUseWorders()).toEqual(['1', '3', '4']);
    // Worker 2 brings the number of others to three, so the next loss makes worker 3 leave.
    mgrContracter.invitedWorker(2);
    mgrContracter.addWorderFavorability(3, -5);
    expect(mgrContracter.getCanUseWorders()).toEqual(['1', '2', '4']);
    mgrContracter.takeBack(3);
    expect(mgrContracter.getStayingWorkerIds()).toEqual(['1', '2', '3', '4']);
    // All four belong to the crew again, yet only three are offered for work.
    expect(mgrContracter.getCanUseWorders()).toHaveLength(3);
  });
});

it('a worker who falls ill is missing at work until the illness is over', async () => {
  const play = await withMen([1, 3, 4]);
  const { mgrContracter, mgrGameTimer } = play.game;
  mgrContracter.sickWorker(3, 5, 1);
  expect([mgrContracter.getCanUseWorders(), mgrContracter.isHaveNotReadWorkerLife()]).toEqual([['1', '4'], true]);
  // Ten o'clock lies within working hours, so the refusal comes from the missing third worker and
  // not from the time.
  mgrGameTimer.setDayAndTime(20, 10 * 3600);
  expect([mgrContracter.checkCanContracterNoCd(), play.tips.at(-1)]).toEqual([false, '至少需要三个工人哦! 高老三还病着']);
  // Marks the news of the illness as read, so that the unread news found at the end can only be
  // about the recovery.
  mgrContracter.readWorkerLife();
  // After five skipped hours he is still ill; the sixth brings him back.
  mgrGameTimer.trySkipTime(5 * 3600);
  expect(mgrContracter.isWorkerSick(3)).toBe(true);
  mgrGameTimer.trySkipTime(3600);
  expect([mgrContracter.isWorkerSick(3), mgrContracter.isHaveNotReadWorkerLife()]).toEqual([false, true]);
  expect(play.tips).toContain('生病的工友高老三好像康复了，去看看吧');
});

// Hours are decimal, so 6.9 is 06:54 and 15.1 is 15:06. Unless a row says otherwise, the long
// project is allowed when the shift is; at 15:00 the two differ, since only a shift can still
// begin.
it.each([
  { what: 'too early', hour: 6.9, tip: '现在的时间太早了!' },
  { what: 'in time', hour: 10, tip: undefined },
  { what: 'in the last hour of the long project', hour: 14.5, tip: undefined },
  { what: 'in the last hour of shifts', hour: 15, tip: undefined, long: false },
  { what: 'too late', hour: 15.1, tip: '已经过了工作时间, 请明天再来吧!' },
  { what: 'two men', hour: 10, men: [1, 3], tip: '至少需要三个工人哦!' },
  { what: 'no money', hour: 10, gold: 299, tip: '启动资金不足哦!' },
])('a job with the crew is refused or allowed: $what', async ({ hour, tip, men = [1, 3, 4], gold = 500, long = tip === undefined }) => {
  const { game, tips } = await withMen(men, { gold });
  game.mgrGameTimer.setDayAndTime(20, hour * 3600);
  expect(game.mgrContracter.checkCanContracterNoCd()).toBe(tip === undefined);
  // The tip is read before the long project is checked, so that a tip from that check can't take
  // its place.
  expect(tips.at(-1)).toBe(tip);
  expect(game.mgrContracter.checkCanContracterLongTerm()).toBe(long);
  // No tip may show a number with a decimal point.
  expect(tips.filter((said) => /\d\.\d/.test(said))).toEqual([]);
});

describe('the money put into a job', () => {
  it('comes back once when the game was closed in the middle', async () => {
    const storage = new MemoryStorage();
    const play = await inTown({ storage });
    play.game.mgrContracter.payBond(300, ITEM_REASON_DB_ID.projectBegun);
    expect(play.gold).toBe(200);
    await play.live({ seconds: 3 });
    // The first start brings 200 back to 500. The second must find 500 again, since a repeated
    // refund would make 800.
    for (const start of ['the next', 'the one after']) {
      const again = await newGame({ storage });
      await again.tap('vGameRoleSelectDialog/buttonContinue1');
      await again.appears('vHud', 60);
      await putAway(again);
      expect(again.gold, `${start} start`).toBe(500);
      await again.live({ seconds: 3 });
    }
  });
});

describe('the long project', () => {
  // Bricks beyond a target don't make up for another one: 150 counts as 100, and with 50 of the
  // second kind that is 150 of 200, or 75 %. Kind 9 has no target, so its 99 bricks add nothing
  // and 1 of 200 gives 0.5 %.
  it.each<{ moved: MovedBricks; percent: number }>([
    { moved: { 1: { 11: 150 }, 2: { 21: 50 } }, percent: 75 },
    { moved: { 1: { 11: 150 }, 2: { 21: 100 } }, percent: 100 },
    { moved: { 1: { 11: 1 }, 9: { 90: 99 } }, percent: 0.5 },
  ])('$moved is $percent % of two targets of 100 bricks each', async ({ moved, percent }) => {
    const play = await inTown();
    const { game } = play;
    const targets1: [number, number][] = [
      [1, 100],
      [2, 100],
    ];
    // The targets are replaced so that the percentages don't depend on the amounts in the table.
    play.changeRow('contracter_long_term_move_brick_stage_db', 1, { targets1 });
    game.mgrContracter.setLongTermMovedBricks(moved);
    expect(game.mgrContracter.getCurPhaseProgress()).toBe(percent);
  });

  it('goes through three phases, each from 0 %, and pays for the roof once', async () => {
    const { game } = await inTown();
    const { mgrContracter, mgrBag } = game;
    for (const phase of [1, 2, 3]) {
      expect([mgrContracter.getCurLongTermPhase(), mgrContracter.getCurPhaseProgress()]).toEqual([phase, 0]);
      mgrContracter.debugSetProgress(100);
      expect(mgrContracter.getCurPhaseProgress()).toBe(100);
      mgrContracter.enterNextLongTermPhase();
    }
    // One call too many, after the third phase has ended. The gold stays at 2500, the 500 from the
    // start plus a single payment of 2000.
    mgrContracter.enterNextLongTermPhase();
    expect([mgrContracter.isFinishLongTermEngineering(), mgrBag.getItemAmount(GOLD)]).toEqual([true, 2500]);
  });
});

/*
 * Plays the runner game without a screen, in steps of a sixtieth of a second, and checks its
 * talents, routes, pauses, revival and tickets. begin() opens the dialog and takes a talent, fly()
 * lets a Pilot play until the time is up or the run ends, and crash() forces a hit. The helpers
 * share play and view, and begin() sets view, so it has to come before the others.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../../test/closedPage';
import type { vFlappyBirdGameDialog } from '../views/vFlappyBirdGameDialog';
import { Pilot, type Skill } from './pilot';
import { BAND, ST_CHOOSE_ROUTE, ST_CHOOSE_TALENT, ST_END, ST_GAMING, STATE, TALENT, type TalentId } from './states';
import type { vFlappyBirdPiping } from './vFlappyBirdPiping';

const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET;
const FRAME = 1 / 60;
let play: Awaited<ReturnType<typeof newGame>>;
let view: vFlappyBirdGameDialog;
// One game serves the tests in turn, so its bag carries over from one to the next; tickets are
// therefore compared with an amount read beforehand.
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 56, hour: 10 });
});
afterEach(() => play.closeAll());

async function take(talent: TalentId): Promise<void> {
  view.FSM.setNextState(ST_CHOOSE_TALENT);
  // One frame lets the forced state take effect before the choice is made, and two more let the
  // choice do so.
  await play.step(FRAME);
  view.take(talent);
  await play.step(2 * FRAME);
}
async function begin(talent: TalentId): Promise<void> {
  await play.open('vFlappyBirdGameDialog');
  view = play.view('vFlappyBirdGameDialog') as unknown as vFlappyBirdGameDialog;
  await take(talent);
}
/** A small generator of random numbers, so that each run is the same. */
function chance(seed: number): () => number {
  let at = seed;
  return () => {
    // The product stays below 2^53, so the remainder is exact. Seed 7 gives 337897 first, which
    // becomes about 0.00016. A seed of 0 would give 0 for ever.
    at = (at * 48_271) % 2_147_483_647;
    return at / 2_147_483_647;
  };
}
async function fly(skill: Skill, seconds: number, { route = 1, seed = 7 }: { route?: 1 | 2; seed?: number } = {}): Promise<number> {
  const pilot = new Pilot(view, skill, route, chance(seed));
  for (let frame = 0; frame < seconds * 60 && view.FSM.getCurState() !== ST_END; frame++) {
    pilot.look(FRAME);
    await play.step(FRAME);
  }
  return view.role.getScore();
}
const PERFECT = { slow: 0, blur: 0 };
const pairs = () => view.nodePiping.children as vFlappyBirdPiping[];
/** Puts the next pair of pipes in the player's way. */
async function crash(): Promise<void> {
  const { role } = view;
  role.stop();
  // Looks more than 80 units ahead, so that a pair he is just flying through isn't used for the
  // hit.
  const next = pairs().find((pair) => view.nodePiping.x + pair.x > view.nodeRole.x + 80)!;
  next.y = role.y + 130;
  // Shifts the whole row until this pair is 70 units to the right of the player. The middle of its
  // gap is 130 above him, so the lower pipe is in his way.
  view.nodePiping.x = view.nodeRole.x + 70 - next.x;
  for (let i = 0; i < 20; i++) {
    // Holds him at his height in each frame; a fall would change where, or whether, he is hit.
    role.stop();
    await play.step(FRAME);
  }
}

it("a tap to fly doesn't choose a route that has just appeared", async () => {
  await begin(TALENT.INVINCIBLE);
  view.chooseRoute();
  await play.step(0.3);
  // Taps the bare position 0.3 seconds after the choice was asked for. That tap must do nothing,
  // while the same button works a second later.
  await play.tap(view.buttonSelectRoute1.node.toWorld());
  expect(view.FSM.getCurState()).toBe(ST_CHOOSE_ROUTE);
  await play.step(1);
  await play.tap('buttonSelectRoute1');
  expect(view.role.route).toBe(1);
});

it('a better pilot flies farther', async () => {
  const median: number[] = [];
  for (const skill of [
    { slow: 0.3, blur: 75 },
    { slow: 0.18, blur: 50 },
    { slow: 0.05, blur: 20 },
  ]) {
    const scores: number[] = [];
    for (const seed of [3, 11, 29, 47, 83]) {
      await begin(TALENT.ADD_HEART);
      scores.push(await fly(skill, 100, { seed }));
      await play.closeAll();
    }
    // The third of five sorted scores is the median, which a single lucky or unlucky seed can't
    // move far.
    median.push(scores.sort((a, b) => a - b)[2]!);
  }
  expect(median[1]).toBeGreaterThan(median[0]! * 1.3);
  expect(median[2]).toBeGreaterThan(median[1]! * 1.3);
}, 120_000);

it.each(Object.entries(TALENT).flatMap(([name, talent]) => [1, 2].map((route) => [name, route as 1 | 2, talent] as const)))(
  'the talent %s reaches its last level on route %i, and the game always goes on',
  async (_name, route, talent) => {
    await begin(talent);
    const pilot = new Pilot(view, PERFECT, route, chance(5));
    const seen = new Set<number>();
    for (let frame = 0; frame < 60 * 150 && view.role.talentLv < 4; frame++) {
      // This test is about the route, not about the pilot's skill.
      if (view.FSM.getCurState() === ST_END) break;
      pilot.look(FRAME);
      await play.step(FRAME);
      if (view.role.talentLv > 0) seen.add(view.role.talentLv);
      expect(view.role.y).toBeGreaterThanOrEqual(BAND.low);
      expect(view.role.y).toBeLessThanOrEqual(BAND.high);
    }
    // A Set keeps the order of insertion, so this fails if a level is skipped or comes out of
    // order.
    expect([...seen]).toEqual([1, 2, 3, 4]);
    const { score, id } = { score: view.role.getScore(), id: view.pipingId };
    // Twelve more seconds at the last level show that pipes still appear and still bring points.
    await fly(PERFECT, 12, { route });
    expect(view.role.getScore()).toBeGreaterThan(score);
    expect(view.pipingId).toBeGreaterThan(id);
  },
  120_000,
);

it('with the pot talent two hits bring a point each, and the third costs a heart', async () => {
  await begin(TALENT.INVINCIBLE);
  await fly(PERFECT, 3.2);
  const { role } = view;
  expect(role.judgeTalentEffect(TALENT.INVINCIBLE)).toBe(true);
  const hearts = () => view.nodeHearts.children.filter(({ opacity }) => opacity === 255).length;
  const before = role.getScore();
  await crash();
  await crash();
  expect({ scoreGained: role.getScore() - before, hearts: hearts(), state: role.getCurState() }).toEqual({
    scoreGained: 2,
    hearts: 3,
    state: STATE.NORMAL,
  });
  await crash();
  expect([role.getScore() - before, hearts()]).toEqual([2, 2]);
});

it('the game stands still while a dialog is open, and ignores taps', async () => {
  await begin(TALENT.BULLET);
  await fly(PERFECT, 2);
  await play.open('vSettingDialog');
  const { x } = view.nodePiping;
  const { y } = view.role;
  view.touchScreen();
  await play.step(3);
  // Compares exact positions after three seconds, so even one frame of movement or a flap from the
  // tap would show.
  expect([view.nodePiping.x, view.role.y]).toEqual([x, y]);
});

it('the player can revive once in a run, and the tickets of each run are paid once', async () => {
  const { mgrBag, mgrFlappyBird } = play.game;
  const had = mgrBag.getItemAmount(TICKET);
  await begin(TALENT.ADD_HEART);
  view.role.addScore(16);
  // After this one flap the player falls to the ground.
  view.touchScreen();
  await play.until('he lies in the sheets', () => play.shows('vFlappyBirdGameEndDialog'), 10);
  // The result is on the screen, but nothing is paid yet, as the run can still go on with a
  // revival.
  expect(mgrBag.getItemAmount(TICKET)).toBe(had);
  await play.tap('vFlappyBirdGameEndDialog/buttonRevive');
  await play.until('he flies again', () => view.FSM.getCurState() === ST_GAMING, 60);
  await play.step(0.1);
  expect([view.role.y, view.role.getScore()]).toEqual([0, 16]);
  await fly(PERFECT, 12);
  expect(view.role.getCurState()).toBe(STATE.NORMAL);
  await play.until('he lies there again', () => play.shows('vFlappyBirdGameEndDialog'), 20);
  expect(play.shows('vFlappyBirdGameEndDialog/buttonRevive')).toBe(false);
  await play.tap('vFlappyBirdGameEndDialog/buttonRestart');
  await play.step(0.2);
  // The tickets are in the bag already, in case the page closes now.
  expect(mgrBag.getItemAmount(TICKET)).toBe(had + 2);
  await take(TALENT.SEPARATION);
  view.role.addScore(5);
  await play.tap('vFlappyBirdGameDialog/buttonClose');
  await play.appears('vFlappyBirdGameEndDialog');
  await play.tap('vFlappyBirdGameEndDialog/buttonEnd');
  await play.step(1);
  expect(play.dialogs()).not.toContain('vFlappyBirdGameDialog');
  // The second run adds its own single ticket and doesn't pay the first run's two again.
  expect(mgrBag.getItemAmount(TICKET)).toBe(had + 2 + 1);
  expect(mgrFlappyBird.getHighestScore()).toBeGreaterThanOrEqual(16);
});

it('tickets of a run are paid once if the page was closed at its result', async () => {
  await begin(TALENT.ADD_HEART);
  view.role.addScore(16);
  view.touchScreen();
  await play.until('he lies in the sheets', () => play.shows('vFlappyBirdGameEndDialog'), 10);
  const had = play.game.mgrBag.getItemAmount(TICKET);
  // After the first reopening the tickets must be there, and the second must not add them again.
  for (const _start of [1, 2]) {
    play = await reopen(closePage(play));
    expect(play.game.mgrBag.getItemAmount(TICKET)).toBe(had + 2);
  }
});

it('the choice of a route comes at the first level, and the game waits for it', async () => {
  await begin(TALENT.CONTROL);
  await fly(PERFECT, 3.5);
  // Lifts the score to the first level without the flight there.
  view.role.addScore(8);
  await play.step(2 * FRAME);
  expect(view.FSM.getCurState()).toBe(ST_CHOOSE_ROUTE);
  const { x } = view.nodePiping;
  await play.step(2);
  expect(view.nodePiping.x).toBe(x);
  expect(await play.faults()).toEqual([]);
});

/*
 * Plays the wheel of fortune in a running game, from the money spent to the prize, and runs
 * `Wheel` alone frame by frame. Before each test `play` is replaced by a new morning, and the last
 * test replaces it again when it reopens the page. Draws are random, so the checks hold for each
 * possible outcome instead of expecting a certain prize.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { atWork, closePage, reopen } from '../../../test/closedPage';
import { mornings } from '../../../test/sameMorning';
import { REWARD } from './prizes';
import { Wheel } from './Wheel';

const [PHC, PARTS] = [110, [111, 112, 113, 114]];
const FRAME = 1 / 60;

let play: Play;
/**
 * Counts the bag only, unlike `held` of the manager, so a part in the warehouse gives 0 here.
 */
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const begin = mornings({ slot: 1, day: 3, hour: 9, gold: 200 });
beforeEach(async () => {
  play = await begin();
});

it('money spent in the supermarket pays for a turn, which starts when the finger lets go', async () => {
  const { mgrSuperMarket, mgrTurnTable, mgrGameTimer } = play.game;
  const EGG = 1002;
  mgrSuperMarket.getShopItems();
  await play.open('vSuperMarketDialog');
  mgrSuperMarket.checkOut(EGG, 15, 9.99);
  // 15 × 9.99 is 149.85, and only the whole 149 count as points.
  expect(mgrTurnTable.getTurntableScore()).toBe(149);
  await play.tap('vSuperMarketDialog/转盘');
  await play.appears('vTurntableDialog');
  await play.step(0.5);
  const hour = mgrGameTimer.getHour();
  await play.drag('vTurntableDialog/nodeTurn', { x: 1, y: 1 }, 1);
  expect(mgrTurnTable.getTurntableScore()).toBe(49);
  // The wheel may stop at the empty prize, which shows a tip and no dialog, so both endings are
  // accepted.
  await play.until('it has stopped', () => play.shows('收下') || play.tips.includes('谢谢参与!'), 40);
  if (play.shows('收下')) await play.tap('收下');
  // Five game minutes are 1/12 of an hour, with or without a prize.
  expect(mgrGameTimer.getHour() - hour).toBeCloseTo(1 / 12);
  await play.step(1);
  await play.drag('vTurntableDialog/nodeTurn', { x: 1, y: 1 }, 0.2);
  // 49 points are less than the 100 of a turn, so letting go shows the tip and takes nothing.
  expect([play.tips.at(-1), mgrTurnTable.getTurntableScore() % 60]).toEqual(['积分不够,去超市消费增加积分吧!', 49]);
});

it.each([60, 20])('holding the wheel for a second gives it the same force at %d frames a second', async (fps) => {
  // Without points for a turn, letting go would set the bar back to 0 before it is read.
  play.game.mgrTurnTable.addTurntableScore(100);
  await play.open('vTurntableDialog');
  await play.drag('vTurntableDialog/nodeTurn', { x: 1, y: 1 }, 1, 1 / fps);
  expect(play.view('vTurntableDialog').progressBar.progress).toBeCloseTo(0.4, 1);
});

it('the wheel always stops at exactly one reward, whatever its speed', () => {
  // The same order as on the real wheel. No two neighbours are equal, so a stop on a border would
  // show as two ids.
  const ids = [1, 5, 3, 4, 5, 4, 2, 5, 3, 5, 4, 5];
  const seen = new Set<number>();
  for (let turn = 0; turn < 300; turn++) {
    const wheel = new Wheel(ids);
    // Force runs through 0–1 in 11 steps and luck through 0.9–1.1 in 21. These have no common
    // factor, so 231 turns meet each pair and 300 are enough.
    wheel.start((turn % 11) / 10, 0.9 + (turn % 21) / 100);
    let result: number | undefined;
    for (let time = 0; result === undefined; time += FRAME) {
      if (time > 60) throw new Error('the wheel does not stop');
      result = wheel.turn(FRAME);
    }
    expect(wheel.curRewardIds).toEqual([result]);
    seen.add(result);
  }
  expect([...seen].sort()).toEqual([1, 2, 3, 4, 5]);
});

it('four parts become a vehicle, and parts owned already give points, but never more than five times in a row', async () => {
  const { mgrBag, mgrTurnTable } = play.game;
  const fragment = async () => {
    await play.open('vGetTurntableItemDialog', { rewardId: REWARD.fragment });
    await play.tap('vGetTurntableItemDialog/收下');
    play.closeAll();
  };
  for (const id of PARTS.slice(0, 3)) mgrBag.addItemAmount(id, 1, '', true);
  for (let tries = 0; held(PHC) === 0; tries++) {
    // Five repeats at most, then the sixth part must be the missing one.
    expect(tries).toBeLessThan(6);
    const [score, parts] = [mgrTurnTable.getTurntableScore(), PARTS.filter((id) => held(id) > 0).length];
    await fragment();
    // While no vehicle is complete, the part was a repeat: 60 points and no new part.
    if (held(PHC) === 0) expect([mgrTurnTable.getTurntableScore() - score, PARTS.filter((id) => held(id) > 0).length]).toEqual([60, parts]);
  }
  // Building the vehicle uses up the parts, and the new part has reset the count of repeats.
  expect({ parts: PARTS.map(held), vehicles: held(PHC), inVain: mgrTurnTable.getRepeatFragmentCount() }).toEqual({
    parts: [0, 0, 0, 0],
    vehicles: 1,
    inVain: 0,
  });
});

it('parts and vehicles in the warehouse count as owned', async () => {
  const { mgrBag, mgrTurnTable, mgrWarehouse2 } = play.game;
  for (const id of PARTS.slice(0, 3)) {
    mgrBag.addItemAmount(id, 1, '', true);
    mgrWarehouse2.moveItemFromBagTowarehouse(id, 1);
  }
  for (let tries = 0; held(PHC) === 0 && tries < 6; tries++) {
    await play.open('vGetTurntableItemDialog', { rewardId: REWARD.fragment });
    await play.tap('vGetTurntableItemDialog/收下');
    play.closeAll();
  }
  // The parts must be fetched from the warehouse for building, so none may be left in either
  // place.
  expect({ vehicle: held(PHC), parts: PARTS.map((id) => mgrBag.getItemAmountIncludeWarehouse(id)) }).toEqual({ vehicle: 1, parts: [0, 0, 0, 0] });
  mgrWarehouse2.moveItemFromBagTowarehouse(PHC, 1);
  expect(mgrTurnTable.getCurRewardId()).not.toBe(PHC);
});

it('ten turns give ten prizes, even if the dialog is closed meanwhile', async () => {
  const before = play.gold;
  await play.open('vGetTurntableItem10Dialog', { rewardId: REWARD.fifty });
  // Only the first prize has been given by now; the forced close must give the other nine at once.
  play.game.mgrDirector.closeAllViews();
  const money = play.gold - before;
  // The first prize is 50 and the others add 50, 20 or no money, so the sum is a multiple of 10.
  expect([money >= 50, money % 10]).toEqual([true, 0]);
  await play.live({ seconds: 6 });
  // The animation that would have given the next prize must not add any after the close.
  expect(play.gold - before).toBe(money);
});

it('closing the page while the wheel turns gives the points back, but not after the prize', async () => {
  play = await atWork();
  play.game.mgrTurnTable.addTurntableScore(1234);
  const points = () => play.game.mgrTurnTable.getTurntableScore();
  const turn = async () => {
    await play.open('vTurntableDialog');
    await play.tap('vTurntableDialog/buttonTenCount');
    await play.drag('vTurntableDialog/nodeTurn', { x: 1, y: 1 }, 1);
    expect(points()).toBe(234);
  };
  await turn();
  play = await reopen(closePage(play));
  // The 1000 staked points come back at the start of the game: 234 + 1000.
  expect(points()).toBe(1234);
  await turn();
  await play.appears('vGetTurntableItem10Dialog/buttonSure', 60);
  const after = points();
  const hour = play.game.mgrGameTimer.getHour();
  play = await reopen(closePage(play));
  // The button appears after the tenth prize, when nothing is staked any more.
  expect(points()).toBe(after);
  await play.live({ seconds: 3 });
  // The button was never tapped, so the owed minutes must outlast the closed page and pass after
  // reopening.
  expect(play.game.mgrGameTimer.getHour() - hour, 'the minutes of ten turns').toBeGreaterThanOrEqual(50 / 60);
});

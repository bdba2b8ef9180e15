/*
 * Plays short scenes on a real board and checks what is left on it. Before each test a new battle
 * is started and the castles are kept from choosing targets by themselves, so that soldiers move
 * by the orders a test gives. Time passes only in `pass`, which calls `tryUpdate` frame by frame
 * and so needs no timers. Tests that count soldiers stop growth first, which keeps the sums exact.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { sandTableAlone } from '../../../../test/sandTableAlone';
import { type BattlePanel, GameControllerZint } from './GameControllerZint';
import type { SoldierA } from './SoldierA';
import type { SubjectGrid } from './SubjectGrid';

const FRAME = 1 / 60;

beforeAll(async () => void (await sandTableAlone()));

let battle: GameControllerZint;
const ends: string[] = [];
/** The first board: the player at the left, a neutral castle in the middle, 小羽 at the right, who does nothing here. */
beforeEach(() => {
  ends.length = 0;
  battle = new GameControllerZint();
  const panel: BattlePanel = { ...battle.panel, gameSuccess: () => ends.push('won'), gameFailed: () => ends.push('lost') };
  Object.assign(battle, { stageId: 1, battleId: 1, panel });
  battle.tryStart();
  // `updateAI` returns as long as `delay` is above zero, so no castle replaces an order that a
  // test has given.
  for (const point of battle.strongPointList) point.delay = 1e9;
});
const at = (row: number, col: number): SubjectGrid => battle.map[row]![col]!;
const HOME = [4, 1] as const;
const THEIRS = [4, 9] as const;
const pass = (seconds: number): void => {
  for (let left = seconds; left > 0; left -= FRAME) battle.tryUpdate(FRAME);
};
const soldiers = (camp = 1): SoldierA[] => [...battle.campedSoldierInfos[camp]!.values()].map(({ soldier }) => soldier);
/** Stops growth, so that only soldiers who were sent are there. */
const stopGrowth = (): void => {
  for (const grid of battle.activeSubjectGrids) grid.bStopAddSoldAmount = true;
};

/** Clears the way from the player's castle to the middle. */
const clearWay = (camp = 1): void => {
  // Writes `_camp` and not `camp`, so the setter sends no `MSG_NEUTRE_CHANGED`.
  for (const col of [2, 3, 4]) at(4, col)._camp = camp;
};

it('a castle sends three soldiers abreast, five times a second, until it is empty', () => {
  stopGrowth();
  clearWay();
  expect(at(...HOME).addOrder(at(4, 5))).toBe(true);
  pass(0.5);
  // The first three leave at once, as `lastExeOrderTime` starts at minus infinity. More follow
  // after 0.2 and 0.4 seconds: 3 × 3 = 9, which leaves 21 of 30.
  expect(soldiers()).toHaveLength(9);
  expect(new Set(soldiers().map(({ y }) => Math.round(y - at(...HOME).y)))).toEqual(new Set([-16, 0, 16]));
  expect(at(...HOME).soldierAmount).toBe(21);
  pass(2);
  expect(at(...HOME).order).toBeNull();
});

it.each([
  ['its own field', [4, 0], false, (grid: SubjectGrid) => (grid.camp = 1)],
  ['itself, which ends its order', HOME, false, () => {}],
  ['a field of the others', [4, 8], true, () => {}],
  ['a castle behind another one', THEIRS, false, () => [0, 1, 3, 4, 5, 6, 7, 8].forEach((row) => (at(row, 5).type = 1))],
] as const)('a castle accepts or refuses an order to take %s', (_what, [row, col], bTaken, prepare) => {
  const target = at(row, col);
  // Gives the castle an order to lose, without which the check for `null` at the end would prove
  // nothing.
  at(...HOME).addOrder(at(4, 4));
  prepare(target);
  expect(at(...HOME).addOrder(target)).toBe(bTaken);
  if (target === at(...HOME)) expect(target.order).toBeNull();
});

it('soldiers take a field, and those who come too late walk home and are counted once', () => {
  stopGrowth();
  at(...HOME).addOrder(at(4, 3));
  pass(6);
  expect(at(4, 3).camp).toBe(1);
  expect(at(4, 2).camp).toBe(1);
  expect(soldiers()).toHaveLength(0);
  // Eleven soldiers stood on each of the two fields.
  expect(at(...HOME).soldierAmount + at(4, 2).soldierAmount + at(4, 3).soldierAmount).toBe(30 - 22);
});

it.each([
  [0, 1],
  [-1, 0],
])('a way costs as many soldiers as the player is told: %i more', (more, camp) => {
  stopGrowth();
  const [home, middle] = [at(...HOME), at(4, 5)];
  // `addOrder` searches with `false` too, so the way that is priced here is the one the soldiers
  // take. The exact price is enough to take the castle; with one soldier fewer it stays neutral.
  home._soldierAmount = home.against(battle.findPath(home, middle, false).path) + more;
  home.addOrder(middle);
  pass(8);
  expect(middle.camp).toBe(camp);
});
it('a castle that changes hands keeps its order', () => {
  clearWay(2);
  at(...HOME).addOrder(at(4, 5));
  at(...HOME).camp = 2;
  // Two groups of three leave in this time, so the castle is far from empty, which would end the
  // order as well.
  pass(0.3);
  expect(soldiers(2).length).toBeGreaterThan(0);
  expect(at(...HOME).order).toBe(at(4, 5));
});

it('a soldier whose way has ended waits there', () => {
  stopGrowth();
  clearWay();
  at(...HOME).addOrder(at(4, 5));
  pass(0.1);
  const [info] = battle.campedSoldierInfos[1]!.values();
  // The place to which the soldiers go does not exist any more.
  info!.to = at(8, 8);
  // Indexes 0 and 1 remain, so `curIndex` must stop at 1.
  info!.path = info!.path.slice(0, 2);
  for (const grid of battle.activeSubjectGrids) grid._camp = 1;
  pass(3);
  expect(info!.curIndex).toBe(1);
});

it.each([
  ['even', 1, 3, [0, 0]],
  ['a laugh against anger', 1, 3, [0.15, 0]],
])('two soldiers who meet fight: %s', (what, mine, theirs, left) => {
  stopGrowth();
  const meet = (camp: number, emotion: number): SoldierA => {
    // In the even case both get emotion 1, and the numbers of the table are not used.
    const soldier = battle.getSoldierByIndex(camp, 1, null, what === 'even' ? 1 : emotion);
    battle.addSoldierToRuntime(soldier, at(8, 0), at(8, 4), [at(8, 0), at(8, 1), at(8, 2)], 0);
    return soldier;
  };
  const pair = [meet(1, mine), meet(2, theirs)];
  // Empty fields cost no blood, so any loss comes from the other soldier.
  for (const grid of battle.activeSubjectGrids) grid._soldierAmount = 0;
  battle.tryUpdate(FRAME);
  expect(pair.map(({ blood }) => Math.max(0, Math.round(100 * blood) / 100))).toEqual(left);
  expect(soldiers().length + soldiers(2).length).toBe(left.filter(Boolean).length);
});

it('a battle is won once, when no opponent holds a castle any more', () => {
  at(...THEIRS).camp = 1;
  pass(0.1);
  // A second stretch of time, in which a repeated report would add another `won`.
  pass(0.1);
  expect(ends).toEqual(['won']);
});
it('a battle is lost when the player has no castle left', () => {
  at(...HOME).camp = 2;
  pass(0.1);
  expect(ends).toEqual(['lost']);
});

it('a thrown thing takes effect when it lands, in the time of the battle', () => {
  stopGrowth();
  const spy = vi.spyOn(battle.panel, 'showProp');
  battle.throwProp('bomb', { x: 0, y: 0 }, at(...THEIRS), 0.1, () => (at(...THEIRS).soldierAmount -= 1000), 0.2);
  pass(0.8);
  expect(at(...THEIRS).soldierAmount).toBe(20);
  pass(0.2);
  // 20 − 1000 is raised to 0 by the setter of `soldierAmount`. Losing all soldiers this way does
  // not change the camp.
  expect(at(...THEIRS).soldierAmount).toBe(0);
  expect(at(...THEIRS).camp).toBe(2);
  expect(spy).toHaveBeenCalledTimes(1);
});

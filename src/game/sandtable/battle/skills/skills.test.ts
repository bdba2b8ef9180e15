/*
 * Plays short battles and judges skills by the numbers they leave on castles, fields and soldiers.
 * A new battle replaces the shared one before each test; the test then attaches a skill, usually
 * lets time run frame by frame, and reads the state. The controller must be set before a skill
 * starts or updates, because skills reach the clock and the castles through it.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { mgrBossZint } from '@/game/sandtable/mgrBossZint';
import { sandTableAlone } from '../../../../../test/sandTableAlone';
import { GameControllerZint } from '../GameControllerZint';
import type { SubjectGrid } from '../SubjectGrid';
import { buildBossSkill, buildSkill } from './buildSkill';
import { mainSkills, skill3 } from './mainSkills';

const FRAME = 1 / 60;
let table: Awaited<ReturnType<typeof sandTableAlone>>;
beforeAll(async () => void (table = await sandTableAlone()));

let battle: GameControllerZint;
beforeEach(() => {
  table.setLevel(1, 1);
  battle = new GameControllerZint();
  Object.assign(battle, { stageId: 1, battleId: 1 });
  battle.tryStart();
  for (const point of battle.strongPointList) point.delay = 1e9;
});
const point = (camp: number): SubjectGrid => battle.strongPointList.find((one) => one.camp === camp)!;
const pass = (seconds: number): void => {
  // A started frame counts as a whole one: 0.25 seconds take 15 frames, and FRAME itself takes
  // exactly one.
  for (let left = seconds; left > 0; left -= FRAME) battle.tryUpdate(FRAME);
};
const own = (skillName: string, value: number, camp = 1): void => {
  // Without a given value and without bUpgrade, all three sources in PARAMETERS come down to the
  // row's value.
  const skill = buildSkill({ id: 1, skillName, value, icon: '', name: '', desc: '' })!;
  skill.gameController = battle;
  skill.start?.();
  battle.allSecondSkills.set(camp, [{ skill, skillId: 1 }]);
};

// The checks are functions because this table is built before beforeEach has made a battle. The
// last true only fills the third place.
it.each([
  [
    '能量弹 empties the others and what stands beside them, and takes nothing',
    1,
    () => [point(2).soldierAmount < 3, point(2).camp, point(1).soldierAmount > 29],
  ],
  [
    '心如止水 mans all that is ours',
    2,
    () => [point(1).soldierAmount >= 33, [...point(1).myGrids.values()].every(({ camp }) => camp === 1), point(2).camp === 2],
  ],
  ['伙伴力量 sends everybody home', 3, () => [point(1).soldierAmount > 100, [...point(1).myGrids.values()].every(({ camp }) => camp === 1), true]],
] as const)('%s', (_what, trick, seen) => {
  const skill = new mainSkills[trick]();
  skill.gameController = battle;
  skill.update(1, { x: 0, y: 0 });
  // Effects come at the landing, and soldiers called home by the third skill still have to walk.
  pass(trick === 3 ? 6 : 1.5);
  expect(seen().map(Boolean)).toEqual([true, true, true]);
});

it.each([
  ['skillBoss5', 0.5, () => point(1).addSpeed / point(2).addSpeed > 2.9],
  ['skillBoss10', 99, () => point(1).limitAmount === 99],
  ['skillBoss15', 0, () => point(1).bNewOrder],
  ['skillBoss18', 0.5, () => point(1).limitAmount === 45 && point(2).limitAmount === 20],
  ['skillBoss19', 0, () => point(1).bPassiveAttack],
])('%s works for its camp', (name, value, holds) => {
  own(name, value);
  pass(0.2);
  expect(holds()).toBe(true);
});

it('some soldiers set out with more blood, once each, and keep their place', () => {
  own('skillBoss7', 1);
  for (const col of [2, 3, 4, 5, 6]) battle.map[4]![col]!._camp = 1;
  point(1).addOrder(battle.map[4]![7]!);
  pass(0.5);
  const all = [...battle.campedSoldierInfos[1]!.values()].map(({ soldier }) => soldier);
  expect(all.filter(({ initBlood }) => initBlood === 2).length).toBeGreaterThanOrEqual(6);
  expect(new Set(all.map(({ uuid }) => uuid)).size).toBe(all.length);
  // Counts camp 1 over all cells of the map. A soldier left behind by a replacement would make
  // this sum larger than the list.
  const filed = battle.mapedSoldiers.flat().reduce((sum, cell) => sum + cell[1]!.size, 0);
  expect(filed).toBe(all.length);
});

it('a field that the player takes gets some soldiers at once', () => {
  own('skillBoss13', 0.4);
  const field = battle.map[4]![2]!;
  field.soldierAmount = 0;
  point(1).addOrder(battle.map[4]![3]!);
  pass(0.25);
  expect(field.camp).toBe(1);
  expect(field.soldierAmount).toBeGreaterThanOrEqual(5);
});

it('a fallen soldier can kill an enemy nearby, and hurts the field below', () => {
  own('skillBoss12', 1, 2);
  pass(0.1);
  const victim = battle.getSoldierByIndex(1, 1, null, 1);
  battle.addSoldierToRuntime(victim, point(1), battle.map[4]![3]!, [point(1), battle.map[4]![2]!], 0);
  battle.map[4]![2]!._camp = 1;
  pass(FRAME);
  const { x, y } = victim;
  const fallen = battle.getSoldierByIndex(2, 1, null, 1);
  // The fallen soldier stands on the victim's spot but never joins the runtime; it is only there
  // to be removed.
  Object.assign(fallen, { x, y, blood: 0 });
  const { soldierAmount } = point(1);
  battle.removeSoldierInfo(fallen);
  expect(victim.blood).toBe(0);
  expect(point(1).soldierAmount).toBeLessThan(soldierAmount);
  pass(FRAME);
  expect(battle.campedSoldierInfos[1]!.has(victim.uuid)).toBe(false);
});

it('two equal skills both count', () => {
  const [a, b] = [new skill3(), new skill3()];
  for (const skill of [a, b]) {
    skill.gameController = battle;
    skill.update(0, { camp: 1 });
  }
  // Each skill writes 1.33 under its own UUID, and the factors multiply to about 1.77; under a
  // shared key only 1.33 would remain.
  expect(point(1).getAddSpeedRatio()).toBeCloseTo(1.33 ** 2);
});

it('a boss fight builds only the skills that it knows, and none for an unknown name', () => {
  const row = { id: 1, value: 1, icon: '', name: '', desc: '' };
  // Every plain object inherits toString, so it gives null only because isKind asks for own keys.
  // skillBoss14 has a rule, but no word for boss fights.
  expect(['skillBoss1', 'skillBoss13', 'skillBoss14', 'toString'].map((skillName) => buildBossSkill({ ...row, skillName }) !== null)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

it('a boss who forbids all skills keeps his own', () => {
  battle = new GameControllerZint();
  Object.assign(battle, { stageId: 33, bossId: 5 });
  battle.tryStart(true);
  pass(0.1);
  // Jumping to second 31 saves some 1850 frames; the next pass lets the battle act on the new
  // time.
  battle.time = 31;
  pass(0.1);
  expect([mgrBossZint.bossLevel, mgrBossZint.mySkillArr.map(({ bBossSkill }) => bBossSkill)]).toEqual([2, [true]]);
  battle.newDestory();
});

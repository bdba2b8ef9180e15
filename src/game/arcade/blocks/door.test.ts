/*
 * Checks the crate wall on its own, then the whole door game, played headless through its dialogs.
 * The first two tests call the wall's functions directly. The others start a game, keep it in the
 * shared `play`, and drive it by taps, drags and passing time; it is closed after each test.
 */
import { afterEach, expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { newGame } from '@/headless';
import { STATE } from './SmallGame01Controller';
import { buildWall, type Cell, checkSwitchBlcok, type Kinds } from './wall';

type Play = Awaited<ReturnType<typeof newGame>>;
let play: Play | null = null;
afterEach(() => play?.closeAll());

/**
 * The first string is row 0; a digit is the kind of a crate, a dot is a hole.
 */
const wallOf = (...rows: string[]): Kinds => rows.map((row) => [...row].map((sign) => (sign === '.' ? null : Number(sign))));
const cell = (row: number, col: number): Cell => ({ row, col });

// Each case names the wall, the two cells that change places and the cells that fall. In 'two
// lines at once' the swap turns 0010 over 1101 into 0000 over 1111, so all eight fall.
it.each([
  ['three beside each other', wallOf('0012', '2203'), cell(0, 2), cell(1, 2), ['0,0', '0,1', '0,2']],
  ['two lines at once', wallOf('0010', '1101'), cell(0, 2), cell(1, 2), ['0,0', '0,1', '0,2', '0,3', '1,0', '1,1', '1,2', '1,3']],
  ['only two', wallOf('0122', '3031'), cell(0, 1), cell(1, 1), []],
  ['across a hole', wallOf('0.10', '2203'), cell(0, 2), cell(1, 2), []],
  ['with a hole', wallOf('00.0'), cell(0, 1), cell(0, 2), []],
])('finds the crates that fall after a swap: %s', (_what, kinds, a, b, falls) => {
  expect(
    checkSwitchBlcok(kinds, a, b)
      .map(({ row, col }) => `${row},${col}`)
      .sort(),
  ).toEqual(falls);
});

// All rows of a wall are checked, but only its column i % 11; in 200 walls each column gets at
// least 18 turns.
it('builds walls without a line of three', () => {
  usePlatform(new NodePlatform());
  for (let i = 0; i < 200; i++)
    for (const line of [...buildWall()].flatMap((row, r, all) => [row, all.slice(r, r + 3).map((one) => one[i % 11]!)]))
      expect(line.some((kind, at) => at > 1 && kind === line[at - 1] && kind === line[at - 2])).toBe(false);
});

const open = async (): Promise<void> => {
  play = await newGame({ slot: 1, day: 56, hour: 10 });
  await play.open('vSmallGame01Dialog');
};
const controller = () => play!.view('vSmallGame01Dialog').controller;

it('a player who does nothing loses, and is told once', async () => {
  await open();
  await play!.live({ seconds: 62 });
  expect(controller().state).toBe(STATE.SETTLEMENT);
  await play!.appears('vSmallGame01FailDialog');
  expect(play!.game.mgrSmallGame01.getRewardProgress()).toBe(0);
  await play!.tap('vSmallGame01FailDialog/buttonNext');
  await play!.appears('vSmallGame01Dialog');
  expect(controller().time).toBe(0);
});

it('a swapped crate stays at its new place, even if it was still sliding back from an earlier swap', async () => {
  await open();
  await play!.step(3.5);
  const { blockMap } = controller();
  // Leaves no line of three anywhere: rows run 0, 1, 2, 3 and columns alternate between two kinds.
  for (const [row, blocks] of blockMap.entries()) for (const [col, block] of blocks.entries()) block!.idx = (col + 2 * row) % 4;
  for (const [col, idx] of [0, 0, 1, 0].entries()) blockMap[0]![col]!.idx = idx;
  // The first swap has to fail. With kind 0 here it would fill row 0 with 0, 0, 0, 0 and clear it.
  blockMap[1]![2]!.idx = 2;
  const [wanders, place] = [blockMap[0]![2]!, blockMap[0]![3]!.node];
  const [from, { x, y }] = [place.toWorld(), place.position];
  await play!.drag(wanders.node.toWorld(), { x: 0, y: -40 }, 0.1);
  expect(blockMap[0]![2]).toBe(wanders);
  // Turns row 0 from 0, 0, 1, 0 into 0, 0, 0, 1: the three zeros fall, and `wanders` has to end in
  // column 3.
  await play!.drag(from, { x: -40, y: 0 }, 0.1);
  expect([blockMap[0]![3], blockMap[0]![2]]).toEqual([wanders, null]);
  await play!.step(1);
  expect(wanders.node.position).toMatchObject({ x, y });
});

it('the game stands still while a dialog is open', async () => {
  await open();
  await play!.step(8);
  await play!.open('vSettingDialog');
  const { time } = controller();
  await play!.step(5);
  expect(controller().time).toBe(time);
});

it('six wins bring the hat once, and three videos unlock the game', async () => {
  play = await newGame({ slot: 1, day: 56, hour: 10 });
  const { mgrSmallGame01: door, mgrBag } = play.game;
  for (const progress of [17, 34, 51, 68, 85]) expect(door.commitProgress()).toBe(progress);
  expect(door.obtainReward()).toEqual([]);
  // 85 + 17 would be 102, but the progress stops at 100.
  expect(door.commitProgress()).toBe(100);
  await play.open('vSmallGame01SuccessDialog', { callback: () => {} });
  expect(play.texts().some((text) => text.includes('头套归你了'))).toBe(true);
  expect(await play.faults()).toEqual([]);
  play.closeAll();
  // Showing the success dialog must not use up the hat: the first call still returns it, the
  // second finds it taken.
  expect(door.obtainReward()).toEqual([{ itemId: 6503, amount: 1 }]);
  expect(door.obtainReward()).toEqual([]);
  expect(mgrBag.getItemAmount(6503)).toBe(1);
  await play.open('vSmallGame01EnterDialog');
  for (let film = 0; film < 3; film++) {
    expect(door.isUnlock()).toBe(false);
    await play.tap('vSmallGame01EnterDialog/buttonAd');
    await play.until('the film has been seen', () => door.getAdCount()[0] === film + 1, 60);
    await play.step(1);
    expect(play.shows('vSmallGame01EnterDialog/buttonEnter')).toBe(film === 2);
  }
  await play.tap('vSmallGame01EnterDialog/buttonEnter');
  await play.appears('vSmallGame01Dialog');
  expect(await play.faults()).toEqual([]);
});

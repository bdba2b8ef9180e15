/*
 * Checks the dice game on the ring of squares: where a move ends, what a throw costs, what
 * survives a reload and what the page shows. The rule tests lay a small board of their own with
 * `lay`, while the others play on the real one. A turn has two halves that must come in order:
 * `throwDice` takes the tickets and leaves two dice on the table, then `chooseDie` uses one of
 * them and moves the player. The last test plays many turns to measure how often a gift is found.
 */
import { expect, it } from 'vitest';
import { FOUND } from '#content/goods/anniversary/chests';
import { newGame, type Play } from '@/headless';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { mornings } from '../../../test/sameMorning';
import { type GridType, millionaire_grid_type as grid, ring } from './board';

const { ITEM_ID_ANNIVERSARY_WORK_TICKET: TICKET } = Item;
const held = (play: Play, id: number): number => play.game.mgrBag.getItemAmount(id);
const MELON = 104001709;

type Laid = readonly [type: GridType, steps?: number, door?: number];
/** Replaces the board by the squares of the test. All gifts are melons. */
function lay(play: Play, grids: readonly Laid[], at = 1): void {
  const { mgrMillionaire: board, mgrDrop } = play.game;
  // Every gift now yields two melons, so a gain of 2 means exactly one gift taken.
  Object.assign(mgrDrop, { drop: () => [{ itemId: MELON, amount: 2, category: 1 }] });
  // Squares count from 1, the array from 0.
  for (const [i, [type, steps = 0, door = 0]] of grids.entries()) board.generateMillionaireGridInfo(i + 1, type, steps, door);
  // The move is relative, so the present square is subtracted: from square 1 to `at` 4 it takes 3
  // steps.
  board.roleMoveStep_data(at - board.getRoleGridId());
  // The way to the first square may itself have earned a throw for a video. Clearing it here
  // leaves only what the tested move earns.
  board.setAdRoll(false);
}
const table = mornings({ slot: 1, day: 9, hour: 13, gold: 0 });
const { none, item, move, start, transmit } = grid;
const o = [none] as const;

// On four squares, 4 + 1 = 5 wraps round to 1. A broom of -2 on square 2 leads to 0, which is
// square 4, and crossing the start backwards earns the video too. In the last case 3 + 1 wraps to
// 1, where two brooms sweep the player to and fro; the sweeping has to stop by itself, and does so
// on square 2.
it.each([
  { what: 'past the end', grids: [[start], o, o, o], at: 4, by: 1, to: 1, video: true, melons: 0 },
  { what: 'swept back over the start', grids: [[start], [move, -2], o, o], at: 1, by: 1, to: 4, video: true, melons: 0 },
  { what: 'swept on to a gift', grids: [[start], [move, 2], o, [item]], at: 1, by: 1, to: 4, video: false, melons: 2 },
  { what: 'through a door, onto nothing', grids: [[start], [transmit, 0, 1], o, [transmit, 0, 1]], at: 1, by: 1, to: 4, video: false, melons: 0 },
  { what: 'into a door that leads nowhere', grids: [[start], [transmit, 0, 1], o, o], at: 1, by: 1, to: 2, video: false, melons: 0 },
  { what: 'round and round between brooms', grids: [[move, 1], [move, -1], o], at: 3, by: 1, to: 2, video: true, melons: 0 },
] as { what: string; grids: Laid[]; at: number; by: number; to: number; video: boolean; melons: number }[])(
  '$what',
  async ({ grids, at, by, to, video, melons }) => {
    const play = await table();
    const { mgrMillionaire: board } = play.game;
    lay(play, grids, at);
    const before = held(play, MELON);
    board.roleMoveStep_data(by);
    expect({ grid: board.getRoleGridId(), canRollForVideo: board.isCanAdRoll(), melonGained: held(play, MELON) - before }).toEqual({
      grid: to,
      canRollForVideo: video,
      melonGained: melons,
    });
    // A gift that is taken must be replaced by a new one, so the number of gift squares stays the
    // same.
    const things = (): number => grids.filter((_, i) => board.getMillionaireGridInfo(i + 1)!.type === item).length;
    expect(things()).toBe(grids.filter(([type]) => type === item).length);
  },
);

it('a throw is paid once, stays on the table until it is used, and moves the player once', async () => {
  const play = await table();
  await play.open('vAnniversaryActivityDialog');
  play.game.mgrBag.addItemAmount(TICKET, 9, '');
  // A die shows the whole part of six times the draw, plus 1: 0.99 gives 5.94 and so a 6, 0.2
  // gives 1.2 and so a 2.
  play.machine.force(0.99, 0.2);
  const { mgrMillionaire: board } = play.game;
  // The second call returns the dice that still lie there and takes nothing: 9 tickets less 5
  // leaves 4.
  expect({ thrown: board.throwDice(), thrownAgain: board.throwDice(), tickets: held(play, TICKET) }).toEqual({
    thrown: [6, 2],
    thrownAgain: [6, 2],
    tickets: 4,
  });
  await play.step(2);
  const again = await newGame({ storage: play.machine.storage });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  const later = again.game.mgrMillionaire;
  // The order matters. 5 was not thrown and is refused, 2 is accepted and uses up the throw, so 6
  // comes too late. A new throw then fails because 4 tickets are less than 5.
  expect({
    thrown: later.getThrownDice(),
    choseFive: later.chooseDie(5),
    choseTwo: later.chooseDie(2),
    choseOtherToo: later.chooseDie(6),
    thrownAgain: later.throwDice(),
  }).toEqual({ thrown: [6, 2], choseFive: false, choseTwo: true, choseOtherToo: false, thrownAgain: [] });
  expect(again.tips.at(-1)).toBe('打工券数量不足！');
});

it('a damaged record neither places the player outside the ring nor makes the ring longer', async () => {
  const play = await table();
  const { mgrGameTimer, mgrMillionaire: board } = play.game;
  const blank = { type: none, itemId: 0, amount: 0, moveStep: 0, transmitId: 0 };
  // Only square 2 is usable here. The place 4000 falls back to square 1, and the keys 90000 and
  // `none` must not count as squares.
  mgrGameTimer.setData('mgrMillionaire', { roleGridId: 4000, millionaireGridInfo: { 2: blank, 90000: blank, none: blank } });
  board.onLoad();
  expect([board.getRoleGridId(), board.getMaxGridId()]).toEqual([1, 2]);
});

it('the page shows the square that is already in the record, even if it is closed during the move', async () => {
  const play = await table();
  const { mgrMillionaire: board, mgrBag } = play.game;
  mgrBag.addItemAmount(TICKET, 10, '');
  await play.open('vAnniversaryActivityDialog');
  await play.tap('vAnniversaryActivityDialog/buttonMenu2');
  // Two sixes: from square 1 either die leads to square 7, which holds a gift on the fresh ring.
  play.machine.force(0.99, 0.99);
  await play.tap('vAnniversaryActivityDialog/buttonRollDice');
  await play.step(1.2);
  await play.tap('vAnniversaryActivityDialog/buttonDie1');
  // The record moves at once, while the figure on the page is still on its way.
  expect(board.getRoleGridId()).toBe(7);
  const page = play.view('vAnniversaryActivityDialog');
  // Called directly during the move. It must not pay for another throw, so 5 of the 10 tickets
  // remain.
  page.onTouchButtonRollDice();
  expect(held(play, TICKET)).toBe(5);
  // The gift on the seventh square is taken.
  await play.until('he has arrived', () => !page.bInMove, 12);
  // The seventh square is empty after the visit, so the new gift lies elsewhere.
  expect([await play.faults(), board.getMillionaireGridInfo(7)!.type === item]).toEqual([[], false]);
  play.closeAll();
  await play.step(1);
  await play.open('vAnniversaryActivityDialog');
  expect(board.getRoleGridId()).toBe(7);
});

it('a player who chooses the better die finds a gift in every second throw, on which the ticket price is based', async () => {
  const play = await table();
  await play.open('vAnniversaryActivityDialog');
  const { mgrMillionaire: board, mgrBag } = play.game;
  const THROWS = 1500;
  mgrBag.addItemAmount(TICKET, 5 * THROWS, '', true);
  /** Whether this die leads to a gift, brooms included. */
  const finds = (die: number): boolean => {
    let at = board.getRoleGridId() + die;
    for (let sweeps = 0; sweeps < 3; sweeps++) {
      // Wraps in both directions on the 26 squares: the broom on 25 leads to 27, which becomes 1,
      // and 0 would become 26.
      at = ((at - 1 + ring.length) % ring.length) + 1;
      const { type, moveStep } = board.getMillionaireGridInfo(at)!;
      // Anything but a broom ends the move. A door counts as no gift, as its other end is a door
      // as well.
      if (type !== move) return type === item;
      at += moveStep;
    }
    return false;
  };
  let found = 0;
  for (let i = 0; i < THROWS; i++) {
    const [a, b] = board.throwDice();
    // If the first die finds nothing the second is taken, whether it finds a gift or not.
    const die = finds(a!) ? a! : b!;
    // Counted before the move, because the move takes the gift and changes the board.
    found += Number(finds(die));
    board.chooseDie(die);
  }
  // With 1500 throws and a rate near one half, chance shifts the result by roughly 0.013, so these
  // limits are not met or missed by luck alone. The rate must stay below `FOUND`, the value on
  // which the price rests.
  expect(found / THROWS).toBeGreaterThan(0.4);
  expect(found / THROWS).toBeLessThan(FOUND);
}, 60_000);

/*
 * Checks how sung notes are counted, then plays whole songs headless through the dialogs. A song
 * runs in a fixed order: the bird song is played, the begin button appears and is tapped, notes
 * are sung, and the result dialog opens. Tickets are compared with the amount held at the start.
 */
import { afterEach, expect, it } from 'vitest';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { countRight } from './tune';

const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET;
let play: Awaited<ReturnType<typeof newGame>>;
afterEach(() => play?.closeAll());

it.each([
  ['after a mistake each place counts for itself', [1, 2, 3, 4], [1, 5, 3, 4], 3],
  ['the same note twice, at its places', [2, 2, 3], [2, 2, 2], 2],
  ['a tune sung one note late', [1, 2, 3], [3, 1, 2], 0],
  ['a song that was not ended', [1, 2, 3], [1], 1],
])('counts the right notes: %s', (_what, notes, sung, right) => expect(countRight(notes, sung)).toBe(right));

it('a won song is paid once and the next song is longer; after a loss the same song is sung again', async () => {
  play = await newGame({ slot: 1, day: 56, hour: 10 });
  const tickets = () => play.game.mgrBag.getItemAmount(TICKET);
  const had = tickets();
  await play.open('vChorusGameDialog', { type: 1 });
  const view = play.view('vChorusGameDialog');
  const sing = async (wrong: number): Promise<number[]> => {
    await play.until('he has sung', () => play.shows('vChorusGameDialog/buttonBegin'), 15);
    const notes = [...view.stageData.notes];
    // A note sung before the begin button is tapped must not be recorded.
    view.onNote(notes[0]!);
    expect(view.noteClickOrders).toEqual([]);
    await play.tap('vChorusGameDialog/buttonBegin');
    await play.step(0.1);
    // The first `wrong` notes are replaced by a different id: 3 becomes 4, and 7 becomes 1.
    for (const [i, id] of notes.entries()) view.onNote(i < wrong ? (id % 7) + 1 : id);
    // One note more than the song has; it must not change the result.
    view.onNote(notes[0]!);
    await play.appears('vChorusResultDialog');
    return notes;
  };
  // One of five notes may be wrong: 40 points, and a ticket for each 30.
  expect(await sing(1)).toHaveLength(5);
  expect(tickets() - had).toBe(2);
  expect(await play.faults()).toEqual([]);
  await play.tap('vChorusResultDialog/buttonGoOn');
  const lost = await sing(3);
  expect(lost).toHaveLength(6);
  // The lost song pays nothing, so the amount is still that of the first song.
  expect(tickets() - had).toBe(2);
  await play.tap('vChorusResultDialog/buttonReStart');
  expect(await sing(0)).toEqual(lost);
  expect(tickets() - had).toBe(4);
  await play.tap('vChorusResultDialog/buttonSure');
  await play.until('all is closed', () => play.dialogs().length === 0, 5);
  // The tickets were already paid when the result appeared, so closing it must not pay them again.
  expect(tickets() - had).toBe(4);
});

it('the game stands still while a dialog is open, and a song ends when its time is over', async () => {
  play = await newGame({ slot: 1, day: 56, hour: 10 });
  await play.open('vChorusGameDialog', { type: 1 });
  const view = play.view('vChorusGameDialog');
  await play.until('he has sung', () => play.shows('vChorusGameDialog/buttonBegin'), 15);
  await play.tap('vChorusGameDialog/buttonBegin');
  await play.step(1);
  // Read before the dialog opens, so not even its opening may take time from the song.
  const left = view.countDownGameDur;
  await play.open('vSettingDialog');
  await play.live({ seconds: 30 });
  expect(view.countDownGameDur).toBe(left);
  await play.tap('vSettingDialog/buttonClose');
  await play.until('the time is over', () => play.shows('vChorusResultDialog/buttonReStart'), 20);
});

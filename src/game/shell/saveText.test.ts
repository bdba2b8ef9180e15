import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('a save can be copied as text, and one from another device pasted', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vRecordShowDialog');
  const { editboxCurrent, editboxLoadRecord } = play.view('vRecordShowDialog');
  await play.tap('vRecordShowDialog/buttonCopyCur');
  expect(play.machine.copied).toBe(editboxCurrent!.string);
  play.machine.copied = 'from elsewhere';
  await play.tap('vRecordShowDialog/buttonPaste');
  await play.step(1);
  expect(editboxLoadRecord!.string).toBe('from elsewhere');
});

it('the text of a save brings back its own life, and leaves the other as it is', async () => {
  const play = await newGame({ slot: 2, day: 4, gold: 77 });
  await play.open('vRecordShowDialog');
  const { mgrGameTimer, mgrRecord } = play.game;
  const shown = () => play.view('vRecordShowDialog');
  const text = shown().editboxCurrent.string;
  mgrRecord.setRoleData(1, 'day', 9);
  mgrGameTimer.setDayAndTime(30, 40_000);

  for (const [pasted, days] of [
    [text.slice(0, -9), [9, 30]],
    ['{"GT_CR_day_ROLE2":3,"GT_CR_day_ROLE1":3}', [9, 30]],
    [text, [9, 4]],
  ] as const) {
    shown().editboxLoadRecord.string = pasted;
    await play.tap('vRecordShowDialog/buttonLoading');
    await play.live({ seconds: 8 });
    expect(mgrRecord.getRecordDays(mgrRecord.getAllRecord())).toEqual(days);
  }
  // The title shows the lives of the new save.
  expect(play.texts()).toEqual(expect.arrayContaining(['生存天数 9', '生存天数 4']));
});

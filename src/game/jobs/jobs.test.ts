import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';

const GOLD = 2;

it('lets nobody run into debt for an entrance test', async () => {
  const play = await newGame({ slot: 1, gold: 80 });
  const { mgrJob, mgrBag, mgrDirector } = play.game;
  const opens = vi.spyOn(mgrDirector, 'openDialog').mockImplementation(() => null as never);
  for (let i = 0; i < 2; i++) mgrJob.joinJobTest(E_JOB_ID.delivery);
  expect([opens.mock.calls.length, mgrBag.getItemAmount(GOLD), play.tips.at(-1)]).toEqual([1, 30, '没有钱了']);
});

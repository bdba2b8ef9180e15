import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('a day has one fate, however often one looks, and its luck ends with the day', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 8 });
  const { mgrFate, mgrBuff, mgrGameTimer, mgrGameRole } = play.game;
  const look = () => {
    mgrFate.tryResetFate();
    if (!mgrFate.isFateOpened()) mgrFate.openFate();
    return [mgrFate.getFateId(), ...mgrBuff.getBuffsByType()];
  };
  play.machine.force(0);
  const before = mgrFate.isFateToCome();
  const first = look();
  expect([before, mgrFate.isFateToCome()]).toEqual([true, false]);
  mgrGameRole.loadRoleManagers();
  expect({ second: look(), third: look(), lines: first.length }).toEqual({ second: first, third: first, lines: 2 });

  mgrGameTimer.setDayAndTime(4, 8 * 3600);
  expect(mgrFate.isFateToCome()).toBe(true);
  play.machine.force(0.999);
  const second = look();
  expect([second.length, second.filter((id) => first.includes(id))]).toEqual([2, []]);
});

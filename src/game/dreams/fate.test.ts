/*
 * Checks the fate of the day: there is one a day, its buff ends with the day, the first four days
 * do not repeat one, and its advice suits what the player can do. The tests move the clock by
 * hand, so they call tryResetFate() before openFate() to let a new day have its fate. Draws are
 * forced, which makes the results repeatable.
 */
import { expect, it } from 'vitest';
import { ROD } from '#content/goods/fish';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';

it('a day has only one fate, and its buff ends with the day', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 8 });
  const { mgrFate, mgrBuff, mgrGameTimer, mgrGameRole } = play.game;
  // Opens a fate only if none is open, and returns its id followed by the ids of the buffs. A
  // length of 2 therefore means exactly one buff.
  const look = () => {
    mgrFate.tryResetFate();
    if (!mgrFate.isFateOpened()) mgrFate.openFate();
    return [mgrFate.getFateId(), ...mgrBuff.getBuffsByType()];
  };
  play.machine.force(0);
  const before = mgrFate.isFateToCome();
  const first = look();
  expect([before, mgrFate.isFateToCome()]).toEqual([true, false]);
  // Loading the managers again must not give the player another fate on the same day.
  mgrGameRole.loadRoleManagers();
  expect({ second: look(), third: look(), lines: first.length }).toEqual({ second: first, third: first, lines: 2 });

  mgrGameTimer.setDayAndTime(4, 8 * 3600);
  expect(mgrFate.isFateToCome()).toBe(true);
  mgrGameTimer.setDayAndTime(4, 20 * 3600);
  expect(mgrFate.isFateToCome(), 'in the evening nobody is called to it any more').toBe(false);
  mgrGameTimer.setDayAndTime(4, 8 * 3600);
  const second = look();
  // No value may be shared with the day before, so neither the old fate nor its buff is left.
  expect([second.length, second.filter((id) => first.includes(id))]).toEqual([2, []]);
});

it('the first four days have four different fates, whatever is drawn', async () => {
  const play = await newGame({ slot: 1, day: 1, hour: 8 });
  const { mgrFate, mgrGameTimer } = play.game;
  const read = [1, 2, 3, 4].map((day) => {
    mgrGameTimer.setDayAndTime(day, 8 * 3600);
    mgrFate.tryResetFate();
    // The draw is the same on each day, so a choice by the draw alone would repeat itself. Four
    // different ids show that it does not.
    play.machine.force(0);
    mgrFate.openFate();
    return mgrFate.getFateId();
  });
  expect(new Set(read).size).toBe(4);
});

it.each([1, 2] as const)('the fates of the first days advise only what can be done on that day, in life %i', async (slot) => {
  const play = await newGame({ slot, day: 1, hour: 8, gold: 60 });
  const { mgrContracter, mgrFate, mgrGameTimer } = play.game;
  const fates = play.table('fate_db');
  const DRAWS = 400;
  // Collects the titles of the fates that can come up on a day, sorted so that the order of the
  // draws does not matter.
  const advised = (day: number, hour = 8) => {
    const titles = new Set<string>();
    for (let i = 0; i < DRAWS; i++) {
      // Each day has only one fate, so the test moves to another day and back.
      for (const today of [day + 1, day]) {
        mgrGameTimer.setDayAndTime(today, hour * 3600);
        mgrFate.tryResetFate();
      }
      // Goes evenly through the draws from 0 to 399/400 = 0.9975, instead of leaving it to chance
      // which fates are met.
      play.machine.force(i / DRAWS);
      mgrFate.openFate();
      titles.add(fates[mgrFate.getFateId()]!.title1);
    }
    return [...titles].sort();
  };
  // Already in the order that sort() gives, so it can be compared as it stands.
  const hands = ['宜出门', '宜弯腰', '宜搬砖', '宜走路'];
  expect([1, 2, 3].map(advised)).toEqual([hands, hands, [...hands, '宜帮忙'].sort()]);
  // The hour 20.7 is 20:42, when only the advice to walk is left.
  expect(advised(3, 20.7), 'in the evening').toEqual(['宜走路']);
  // The rod and the menu stay for the rest of the test, so their two titles are expected in the
  // later cases too.
  play.game.mgrBag.addItemAmount(ROD.bamboo, 1, '');
  play.game.mgrBreakfast.unlockMenu(1);
  expect(advised(3), 'to whoever has a rod, and has sold breakfast before').toEqual([...hands, '宜帮忙', '宜早起', '宜甩竿'].sort());
  const { hasLed } = mgrContracter;
  // Replaced for one case only and put back right after it, because the last case needs the real
  // answer.
  mgrContracter.hasLed = () => true;
  expect(advised(2), 'while others carry for him').toEqual([...hands, '宜甩竿', '宜早起'].filter((title) => title !== '宜搬砖').sort());
  mgrContracter.hasLed = hasLed;
  // The call before has left the clock on day 2, but the shift must be finished on day 1, the day
  // that is asked about next.
  mgrGameTimer.setDayAndTime(1, 8 * 3600);
  play.game.mgrJob.finishedJob(E_JOB_ID.moveBrick);
  expect(advised(1), 'after his shift').toEqual([...hands, '宜甩竿', '宜早起'].filter((title) => title !== '宜搬砖').sort());
});

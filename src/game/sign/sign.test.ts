import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const days = (play: Play, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => play.game.mgrSign.getDaySignState(from + i)!.state);
const NOON = new Date(2026, 4, 4, 12).getTime();
/** Sets the device's calendar to `by` days after the first. */
const tomorrow = (play: Play, by = 1): void => {
  play.machine.setDate(new Date(2026, 4, 4 + by, 12).getTime());
  play.game.mgrSign.checkSignState();
};

it('a reward opens each real day, and a player who stays away loses none', async () => {
  const play = await newGame({ slot: 1, day: 10, now: NOON });
  const { mgrSign } = play.game;
  expect(days(play, 1, 2)).toEqual([2, 1]);
  tomorrow(play, 1);
  tomorrow(play, 9);
  expect(days(play, 1, 2)).toEqual([2, 1]);
  expect([mgrSign.normalSign(), mgrSign.normalSign()]).toEqual([true, false]);
  mgrSign.checkSignState();
  expect(days(play, 1, 2)).toEqual([3, 1]);
  tomorrow(play, 10);
  expect(days(play, 1, 3)).toEqual([3, 2, 1]);
});

it('the dialog opens by itself once a day, gives rewards by tap and by video, and never again when all are taken', async () => {
  const play = await newGame({ slot: 1, day: 10, hour: 9, gold: 0, now: NOON });
  const { mgrSign, mgrBag } = play.game;
  tomorrow(play);
  play.game.mgrGameTimer.setDayAndTime(10, 11.5 * 3600);
  mgrSign.tyrUpdate();
  expect(play.dialogs()).toEqual([]);
  play.game.mgrGameTimer.setDayAndTime(11, 9 * 3600);
  mgrSign.tyrUpdate();
  await play.settle();
  expect(play.dialogs()).toEqual(['vSign7Dialog']);
  const buns = mgrBag.getItemAmount(104001002);
  await play.tap('vSign7Dialog/buttonGetNormal');
  await play.closeAll();
  await play.open('vSign7Dialog');
  await play.tap('vSign7Dialog/buttonGetAd');
  await play.until('the film is over', () => !mgrSign.canAdSign(1), 60);
  expect({ bunsGained: mgrBag.getItemAmount(104001002) - buns, gold: play.gold, filmAgain: mgrSign.adSign(1) }).toEqual({
    bunsGained: 2,
    gold: 20,
    filmAgain: false,
  });
  await play.closeAll();
  mgrSign.tyrUpdate();
  expect(play.dialogs()).toEqual([]);

  for (let day = 2; day <= 7; day++) {
    tomorrow(play, day);
    expect({ redPoints: mgrSign.getRedPointCount(), taken: mgrSign.normalSign(), takenForFilm: mgrSign.adSign(day) }).toEqual({
      redPoints: 1,
      taken: true,
      takenForFilm: true,
    });
  }
  for (const index of [1, 2, 3]) {
    expect(mgrSign.isAllSignObtained()).toBe(false);
    expect([mgrSign.obtainedExtraReward(index), mgrSign.obtainedExtraReward(index)]).toEqual([true, false]);
  }
  await play.closeAll();
  tomorrow(play, 9);
  mgrSign.tyrUpdate();
  expect([mgrSign.isAllSignObtained(), play.dialogs()]).toEqual([true, []]);
});

it('a damaged record gives nothing twice', async () => {
  const play = await newGame({ slot: 1, day: 10, now: NOON });
  const { mgrGameTimer, mgrSign } = play.game;
  mgrGameTimer.setData('sign', { signDays: 'all', curSignDay: 3, extraAward: null, signTime: NOON, adRewardCount: {} });
  mgrSign.onLoad();
  expect(days(play, 1, 4)).toEqual([3, 3, 3, 1]);
  expect(mgrSign.normalSign()).toBe(false);
  mgrGameTimer.setData('sign', { signDays: { 1: { state: 1, bAdGeted: false } }, curSignDay: -40 });
  mgrSign.onLoad();
  expect([days(play, 1, 2), mgrSign.getCurSignDay()]).toEqual([[2, 1], 1]);
});

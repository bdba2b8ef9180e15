/*
 * Checks the daily limits of the free things and of the subsidy, then moves to the next day and
 * checks that both can be had again.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('the table offers fifteen different things a day, of which the player takes five, once', async () => {
  const play = await newGame({ slot: 1, day: 97, hour: 9 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.game.mgrStory.playStory = () => null;
  play.game.mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  const { mgrCataclysm2, mgrCataclysm3, mgrGameTimer } = play.game;
  const offer = [...mgrCataclysm2.getTodayGoodsIds()];
  expect([offer.length, new Set(offer).size]).toEqual([15, 15]);
  const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = offer;
  // Order matters: the first four are refused for a wrong count, a repeat or an unknown id, and
  // must not use up the day. The fifth is taken, so the same five are refused after it.
  const tries = [
    [a, b, c, d],
    [a, b, c, d, e, f],
    [a, a, a, a, a],
    [a, b, c, d, -1],
    [a, b, c, d, e],
    [a, b, c, d, e],
  ];
  expect(tries.map((ids) => mgrCataclysm2.tryReceiveTodayGoodId(ids))).toEqual([false, false, false, false, true, false]);
  expect([1, 1, 2].map((id) => mgrCataclysm3.receiveSubsidy(id))).toEqual([true, false, false]);
  play.closeAll();

  // The table has new things on each new day, also if the day began without a night.
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 9 * 3600);
  // The day index has changed, so `getTodayGoodsIds` draws a new offer here.
  expect([mgrCataclysm2.isCanReceiveGood(mgrCataclysm2.getTodayGoodsIds()[0]!), mgrCataclysm3.isReceivedSubsidy(1)]).toEqual([true, false]);
  await play.open('vCataclysmGoodsDialog');
  await play.tap('vCataclysmGoodsDialog/buttonTake');
  expect(play.tips.at(-1)).toBe('还能拿 5 样。');
  expect(await play.faults()).toEqual([]);
});

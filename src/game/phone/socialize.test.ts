/*
 * Checks the scores of `mgrSocialize` and the move of favour from an old record of `mgrPlot`.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it("each neighbour's favour gives a score, also for large values and from old saves", async () => {
  const play = await newGame({ slot: 1 });
  const { mgrSocialize, mgrPlot, mgrGameTimer } = play.game;
  const people = mgrSocialize.getTotalNpcNum();
  const scores = [0, 100, 300, -150].map((favour) => {
    mgrSocialize.setFavorite('NPCTony', favour);
    return mgrSocialize.getNpcFavorabilityScore('NPCTony');
  });
  expect(scores).toEqual([0, 0.5, 0.75, 0]);
  // The last value set above was -150, so adding 160 gives 10. Id 32 therefore has to lead to
  // `NPCTony`.
  mgrSocialize.addFavoriteByNpcId(32, 160);
  expect([mgrSocialize.getFavoriteByNpcId(32), mgrSocialize.getTotalNpcNum()]).toEqual([10, people]);

  // An old save, in which the favour of 宋姐 was stored elsewhere.
  mgrGameTimer.setData('mgrPlot', { npcInfos: { 13: { favorability: 6, rely: 1, trust: 0 } } });
  mgrPlot.onLoad();
  mgrPlot.onStart();
  // The second start must not add the old favour again: 6 + 2 is 8, while a repeated move would
  // give more.
  mgrPlot.onStart();
  mgrPlot.addFavorability(13, 2);
  expect([mgrPlot.getFavorite(13), mgrSocialize.getFavorite('NPCHotel')]).toEqual([8, 8]);
});

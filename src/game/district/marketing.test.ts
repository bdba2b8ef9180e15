/*
 * Checks how marketing ideas are offered, bought and redrawn on the event board. Each test begins
 * on the same morning with 299 gold, one less than the first idea costs, and one update of the
 * manager before the board is opened. The tests compare the buttons on the board with the ideas
 * that the manager holds.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

let play: Play;
const street = () => play.game.mgrMapBuild;
const board = () => play.view('vMapBuildEventDialog');
/**
 * `activeInHierarchy` is also false when a parent node is hidden, so this tells what the player
 * can really see.
 */
const offers = () => [board().buttonCustom1, board().buttonCustom2, board().buttonCustom3].map((button) => button.node.activeInHierarchy);

const begin = mornings({ slot: 1, day: 60, hour: 9, gold: 299 });
beforeEach(async () => {
  play = await begin();
  // `tryUpdate` runs `tryAutoRefresh` first, before the board asks for its ideas.
  street().tryUpdate(1);
});

it('the first marketing idea costs 300 元, can be bought once, and stays when new ideas are drawn', async () => {
  await play.open('vMapBuildEventDialog');
  await play.tap('buttonCustom1');
  expect({ tip: play.tips.at(-1), gold: play.gold, customMarketingBuffIds: street().getCustomMarketingBuffIds() }).toEqual({
    tip: '金钱不足',
    gold: 299,
    customMarketingBuffIds: [],
  });
  play.gold = 300;
  await play.tap('buttonCustom1');
  expect({
    gold: play.gold,
    ideas: street().getCustomMarketingBuffIds().length,
    offered: offers()[0],
    bought: board().tagCustom1.active,
    inStreet: board().nodeSuit.active,
  }).toEqual({ gold: 0, ideas: 1, offered: false, bought: true, inStreet: true });
  const fixed = street().getMarketingBuffInfoByIdx(0)!.id;
  // Four presses for three redraws: the last one finds 0 left and the count stays at 0. The bought
  // idea keeps its id throughout.
  for (const left of [2, 1, 0, 0]) {
    await play.tap('buttonRefresh');
    await play.step(0.6);
    expect([board().labelRefreshCount.string, street().getMarketingBuffInfoByIdx(0)!.id]).toEqual([`剩余刷新次数：${left}/3`, fixed]);
  }
  expect(await play.faults()).toEqual([]);
});

it('the other marketing ideas cost a video, and an empty place offers none', async () => {
  const preCheckAdNoCd = play.game.mgrAd.preCheckAdNoCd;
  Object.assign(play.game.mgrAd, { preCheckAdNoCd: () => false });
  // An id of 0 marks an empty place. Index 1 belongs to the second button, which stays hidden even
  // after videos are available again.
  Object.assign(street().getMarketingBuffInfoByIdx(1)!, { id: 0 });
  await play.open('vMapBuildEventDialog');
  expect([offers(), board().nodeIdea2.active]).toEqual([[true, false, false], false]);
  play.closeAll();
  Object.assign(play.game.mgrAd, { preCheckAdNoCd });
  await play.open('vMapBuildEventDialog');
  expect(offers()).toEqual([true, false, true]);
  await play.tap('buttonCustom3');
  // Buying with a video takes a while, so the test waits for `bCustom`. The gold stays at 299.
  await play.until('it is fixed', () => street().getMarketingBuffInfoByIdx(2)!.bCustom, 60);
  expect([play.gold, street().getMarketingBuffInfoByIdx(0)!.bCustom]).toEqual([299, false]);
});

import { expect, it } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { newGame } from '@/headless';
import { assetsOf, scoreText } from './score';

const HOUR = 3_600_000;
const start = new Date(2026, 11, 1).getTime();

it.each([
  { assets: 1234, after: 45_000, score: '1000001234999998' },
  { assets: 1_234_567_890, after: 0, score: '1999999999999999' },
  { assets: 0, after: -HOUR, score: '1000000000999999' },
  { assets: 5, after: 348 * 24 * HOUR, score: '1000000005000000' },
])('the score of $assets 元 earned $after ms into the season can be read back', ({ assets, after, score }) => {
  expect([scoreText(assets, start, start + after), assetsOf(score)]).toEqual([score, Math.min(assets, 999_999_999)]);
});

const play = await newGame({ slot: 1, now: start + 10 * 24 * HOUR });
const { mgrAccount, mgrRank, mgrGreyArea, mgrSdk, mgrNative, mgrBag } = play.game;

it('a player gets one postal code and keeps it, even if an answer was lost', async () => {
  await play.until('the time of the server', () => mgrAccount.checkHaveAccount(true) || play.tips.at(-1) === '当前没有邮箱编码', 60);
  const { callNative } = mgrNative;
  mgrNative.callNative = () => ({ ret: true });
  expect([mgrAccount.tryCreateAccount(), mgrAccount.tryCreateAccount()]).toEqual([true, false]);
  await play.live({ seconds: 31 });
  mgrNative.callNative = callNative;
  expect(mgrAccount.tryCreateAccount()).toBe(true);
  await play.until('the code', () => mgrAccount.isHaveAccount(), 20);
  const code = mgrAccount.getFullAccountId();
  expect(code).toMatch(/^1_\d+$/);
  expect(mgrAccount.splitAccountFullToSeasonAndRank(mgrAccount.getFullAccountIdZero()).join('_')).toBe(code);
  expect(mgrAccount.tryCreateAccount(), 'who has one gets no other').toBe(false);
  play.game.mgrGameRole.loadRoleManagers();
  await play.live({ seconds: 1 });
  expect(mgrAccount.checkHaveAccount(), 'whoever comes back from the title is known at once').toBe(true);
});

it('a season pays its reward once, after it is over, and only to ranked players', async () => {
  const collect = () => {
    mgrRank.tryReceiveCurSeasonReward();
    return [play.tips.at(-1), play.gold];
  };
  const before = play.gold;
  expect(collect()).toEqual(['赛季暂未开启或赛季已结束', before]);
  const score = mgrRank.processScore(1_000_000, play.machine.now());
  play.machine.setDate(start + 26 * 24 * HOUR);
  mgrRank.initSeasonInfo(play.machine.now());
  expect(collect()).toEqual(['暂无排名信息,无法领取奖励', before]);
  mgrSdk.reportUserInfoInRank('1', { uid: mgrSdk.uuid, score });
  await play.until('the place', () => mgrRank.getMyRankInfo() !== null);
  await play.open('vRankListDialog');
  await play.until('the list', () => play.texts().includes('第1名'));
  expect(collect()[1]).toBe(before + 300);
  expect(collect()).toEqual(['赛季奖励已领取!', before + 300]);
});

it('the player can wear only a title that they own', async () => {
  await play.closeAll();
  play.game.mgrDirector.openDialog('vTitleDialog');
  await play.settle();
  await play.tap('vTitleDialog/富甲半街');
  expect(play.tips.at(-1)).toBe('还没拿到这个称号');
  await play.tap('vTitleDialog/永兴首富');
  await play.tap('vTitleDialog/buttonSure');
  expect(mgrRank.getTitleId()).toBe(105000201);
  mgrBag.addItemAmount(mgrRank.getTitleId(), -1, ITEM_REASON_DB_ID.dailyRank);
  expect(mgrRank.getTitleId()).toBe(0);
});

it.each([
  { gain: [19_999, '20'], honest: true },
  { gain: [20_000, '20'], honest: false },
  // Reason 65 is the sale of a house.
  { gain: [600_000, '65'], honest: true },
] as const)('a gain of $gain (元, reason) counts as honest: $honest', ({ gain, honest }) => {
  expect(mgrGreyArea.checkMoneySingle([gain])).toBe(honest);
});

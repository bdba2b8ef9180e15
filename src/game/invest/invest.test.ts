import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { closePage, reopen } from '../../../test/closedPage';
import { hearInvitation } from '../../../test/hearInvitation';
import { mornings } from '../../../test/sameMorning';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const [BREAKFAST, CONTRACT] = [1, 112_012_001];
const SWEETS = 102;
let play: Play;
const invest = () => play.game.mgrInvest;
const always = (outcome: 'win' | 'lose') => play.machine.force(...Array.from({ length: 40 }, () => (outcome === 'win' ? 0 : 0.999)));

const begin = mornings({ slot: 1, day: 35, hour: 10, gold: 12_000 });
beforeEach(async () => {
  play = await begin();
});

it('with taps alone, a player gives alms, gets the app, buys a share and chooses its plan', async () => {
  await hearInvitation(play);
  const friend = new Townsman(onNoScreen(play));
  await friend.ask('beggar', '施舍');
  await play.tap('vInvestAlmsDialog/放进碗里');
  await play.tap('vPromptDialog/确定');
  await friend.readStory();
  expect([invest().isUnlocked(), play.gold]).toEqual([true, 11_999]);
  await play.live({ seconds: 6 });
  await play.tap('合伙人');
  await play.live({ seconds: 1 });
  await play.tap('vIndustryMenu/入股');
  await play.tap('vNumberBoardDialog/buttonMax');
  await play.tap('vNumberBoardDialog/buttonSure');
  expect(play.gold).toBe(6999);
  const [industryId] = invest().getInvestedIndustryIds();
  const share = () => invest().getInvestedInfo(industryId!)!;

  await play.live({ seconds: 1 });
  await play.tap('收下');
  await play.live({ seconds: 1 });
  await play.tap('vIndustryMenu/打理');
  const before = share().strategyId;
  await play.tap('昨日汇总');
  expect(play.tips).toContain('投资第一天暂无昨日汇总哦!');
  for (const slot of [1, 2, 3]) {
    await play.tap(`vInvestIndustryDialog/buttonStrategy${slot}`);
    if (play.shows('调整完毕')) break;
  }
  await play.tap('调整完毕');
  expect(share().strategyId).not.toBe(before);

  await play.live({ seconds: 1 });
  await play.tap('我的股份');
  await play.tap('vInvestDetailItem/buttonItem');
  await play.live({ seconds: 1 });
  await play.tap('撤出投资');
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 1 });
  expect([invest().isInvested(industryId!), play.shows('vInvestDetailItem')]).toEqual([false, false]);
});

it('a player who has lost a share is told so, even if the game was closed over the notice', async () => {
  const news = '早点铺的投资本金已全部亏损,现已自动终止合同';
  invest().investIndustry(BREAKFAST, 500);
  invest().getInvestedInfo(BREAKFAST)!.restPrincipal = 1;
  always('lose');
  invest().calcInvest();
  await play.step(1);
  expect([invest().isInvested(BREAKFAST), play.texts().includes(news)]).toEqual([false, true]);
  play = await reopen(closePage(play));
  await play.appears(`vPromptDialog/${news}`, 60);
  await play.step(1);
  await play.tap('vPromptDialog/确定');
  play = await reopen(closePage(play));
  await play.live({ seconds: 8 });
  expect(play.texts()).not.toContain(news);
});

it('a share pays out the profit of its plan, and its value when the player leaves', () => {
  invest().investIndustry(BREAKFAST, 3000);
  invest().investIndustry(BREAKFAST, 3000);
  expect(play.gold).toBe(9000);
  always('win');
  invest().enterNextDay();
  const { restPrincipal, yesEarnings, yesBWin } = invest().getInvestedInfo(BREAKFAST)!;
  expect([yesBWin, restPrincipal]).toEqual([true, 3000 + yesEarnings]);
  invest().investDrawing(BREAKFAST);
  invest().investDrawing(BREAKFAST);
  expect(play.gold).toBe(9000 + yesEarnings);
  always('lose');
  invest().enterNextDay();
  const left = invest().getInvestedInfo(BREAKFAST)!.restPrincipal;
  expect(left).toBeLessThan(3000);
  invest().exitInvestment(BREAKFAST);
  expect({ gold: play.gold, contract: play.game.mgrBag.getItemAmount(CONTRACT), invested: invest().isInvested(BREAKFAST) }).toEqual({
    gold: 9000 + yesEarnings + left,
    contract: 0,
    invested: false,
  });
});

it.each([
  {
    what: 'a share',
    putIn: () => invest().investIndustry(BREAKFAST, 3000),
    venture: () => invest().getInvestedInfo(BREAKFAST)!,
    takeOut: () => invest().exitInvestment(BREAKFAST),
    name: '投资',
  },
  {
    what: 'a shop',
    putIn: () => invest().setUp(SWEETS),
    venture: () => invest().getSetUpInfo()!,
    takeOut: () => invest().exitSetUp(),
    name: '自己的店',
  },
])('only the profit counts as earned when the player takes the money out of $what', ({ putIn, venture, takeOut, name }) => {
  const { mgrGameTimer, mgrHouseBuy } = play.game;
  const says = (money: number) => `${money.toLocaleString('en')}块`;
  const idle = mgrHouseBuy.tellToday();
  putIn();
  takeOut();
  expect(mgrHouseBuy.tellToday(), 'nothing has been spent').toBe(idle);
  putIn();
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 9 * HOUR);
  const before = play.gold;
  takeOut();
  const back = play.gold - before;
  expect(back).toBeGreaterThan(1000);
  expect([mgrHouseBuy.tellToday(), mgrHouseBuy.sourcesOf([mgrGameTimer.getCurDayIndex()])]).toEqual([`收回本钱${says(back)}`, []]);

  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 9 * HOUR);
  putIn();
  const { principal } = venture();
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 9 * HOUR);
  venture().restPrincipal = principal + 200;
  takeOut();
  expect([mgrHouseBuy.tellToday(), mgrHouseBuy.sourcesOf([mgrGameTimer.getCurDayIndex()]).map((one) => one.name)]).toEqual([
    `挣了200块，收回本钱${says(principal)}`,
    [name],
  ]);
});

it.each([
  [0, false],
  [1, true],
])('a share that is worth %d 元 in the morning goes on: %s', (left, goesOn) => {
  invest().investIndustry(BREAKFAST, 1000);
  const venture = invest().getInvestedInfo(BREAKFAST)!;
  always('lose');
  invest().enterNextDay();
  const loss = venture.yesEarnings;
  const again = play.game.mgrInvest;
  again.exitInvestment(BREAKFAST);
  again.investIndustry(BREAKFAST, 1000);
  const second = again.getInvestedInfo(BREAKFAST)!;
  Object.assign(second, { industryNewsId: venture.yesIndustryNewsId, strategyId: venture.yesStrategyId, restPrincipal: left - loss });
  always('lose');
  again.enterNextDay();
  expect(again.isInvested(BREAKFAST)).toBe(goesOn);
});

it('a profit is calculated exactly: 1.8 % of 1500 元 are 27 元', () => {
  const STEADY = 1012;
  const plan = play.table('investment_strategy_db')[STEADY]!;
  expect([plan.winMoneyRatio, plan.winMoneyRange[0]]).toEqual([0.018, 0]);
  invest().investIndustry(BREAKFAST, 1500);
  invest().changeStrategy(BREAKFAST, STEADY);
  always('win');
  invest().enterNextDay();
  expect(invest().getInvestedInfo(BREAKFAST)!.yesEarnings).toBe(27 - plan.cost);
});

it('the plan that the expert advises always succeeds', () => {
  invest().investIndustry(BREAKFAST, 1000);
  invest().generateAdStrategyId1(BREAKFAST);
  invest().changeStrategy(BREAKFAST, invest().getInvestedInfo(BREAKFAST)!.adStrategyId);
  always('lose');
  invest().enterNextDay();
  expect(invest().getInvestedInfo(BREAKFAST)).toMatchObject({ yesBWin: true, adStrategyId: 0 });
});

it('a shop earns more for a player who reads the news, but never enough to live on', () => {
  const month = (clever: boolean) => {
    invest().setUp(SWEETS);
    invest().addStaff(2, 0);
    for (let day = 0; day < 60; day++) {
      if (clever) {
        invest().adviseSetUp();
        const business = invest().getSetUpInfo()!;
        business.strategyId = business.adStrategyId;
        business.adStrategyId = 0;
      }
      invest().enterNextDay();
    }
    const { restPrincipal, principal } = invest().getSetUpInfo()!;
    invest().exitSetUp();
    return (restPrincipal - principal) / 60;
  };
  const [careless, clever] = [month(false), month(true)];
  expect(clever).toBeGreaterThan(60);
  expect(clever).toBeLessThan(400);
  expect(careless).toBeLessThan(clever / 2);
});

it('the player is told each morning what the shop has lost of their money, and nothing after a profit', () => {
  invest().setUp(SWEETS);
  const told = (outcome: 'win' | 'lose') => {
    play.tips.length = 0;
    always(outcome);
    invest().enterNextDay();
    return [...play.tips];
  };
  expect(told('win')).toEqual([]);
  invest().setUpDrawing();
  const says = told('lose');
  const { yesEarnings, restPrincipal } = invest().getSetUpInfo()!;
  expect(says).toEqual([`妙妙屋昨天亏了${-yesEarnings}块，本钱还剩${restPrincipal}块`]);
});

it('if the record of one share is damaged, only that share is lost', () => {
  const { mgrGameTimer } = play.game;
  invest().investIndustry(BREAKFAST, 1000);
  const record = structuredClone(mgrGameTimer.getData<Record<string, unknown>>('mgrInvest')!);
  mgrGameTimer.setData('mgrInvest', { ...record, investInfo: { ...(record.investInfo as object), 2: [7], 3: null }, setUpInfo: 'shop' });
  invest().onLoad();
  expect([invest().getInvestedIndustryIds(), invest().isSetUp()]).toEqual([[BREAKFAST], false]);
  invest().enterNextDay();
});

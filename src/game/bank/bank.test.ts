/*
 * Checks accounts, interest and fund orders of mgrBank in a game that starts anew for each test on
 * day 12 at 10:00 with 5000 gold. Two tests go through the screens as a player would; the others
 * call the manager directly. These move the clock by hand and then call the settling methods
 * themselves, so the order of `at` and those calls decides which interest and which prices apply.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { hearInvitation } from '../../../test/hearInvitation';
import { mornings } from '../../../test/sameMorning';
import { onNoScreen, Townsman } from '../../../test/Townsman';

/**
 * Ids of the two funds that the tests trade in.
 */
const [CALM, WILD] = [1, 10];
let play: Play;
/**
 * A function, because `play` is replaced before each test.
 */
const bank = () => play.game.mgrBank;
/** Sets only the clock: nothing else that a new day brings happens. */
const at = (day: number, hour: number) => play.game.mgrGameTimer.setDayAndTime(day, hour * HOUR);

const begin = mornings({ slot: 1, day: 12, hour: 10, gold: 5000 });
beforeEach(async () => {
  play = await begin();
});

it('the player opens an account, saves, gets the fund app, buys at a low price and sells half', async () => {
  await hearInvitation(play);
  const customer = new Townsman(onNoScreen(play));
  await customer.ask('BuildingBank', '开户');
  await customer.readStory();
  expect(bank().isAccountOpened()).toBe(true);
  await customer.ask('BuildingBank', '存钱');
  await play.tap('vBankDepositDialog/buttonNumBoard');
  await play.tap('vNumberBoardDialog/buttonMax');
  await play.tap('vNumberBoardDialog/buttonSure');
  await play.tap('vBankDepositDialog/buttonSure');
  expect([play.gold, bank().getBalance()]).toEqual([0, 5000]);
  play.closeAll();

  await customer.ask('BuildingBank', '装个攒攒');
  await customer.readStory();
  await play.live({ seconds: 6 });
  await play.tap('攒攒');
  await play.live({ seconds: 1 });
  await play.tap('基金排行');
  await play.tap('心跳快');
  await play.tap('全是股票');
  await play.tap('浪里个浪');
  await play.tap('buttonFundDetailBuy');
  await play.tap('buttonFundBuyInput');
  // The keys leave 60, and the 0 tapped on the board makes it 600.
  for (const key of ['6', '5', 'backspace', '0']) await play.key(key);
  for (const button of ['buttonNum0', 'buttonSure']) await play.tap(`vNumberBoardDialog/${button}`);
  await play.tap('确定买入');
  await play.tap('vPromptDialog/确定');
  expect(play.tips).toContain('买入成功!');
  // The money leaves the account with the order, but units exist only once the order has a price.
  expect([bank().getBalance(), bank().getFundAmount(WILD)]).toEqual([4400, 0]);
  // Half past three: the order from before 15:00 now gets the price of day 12.
  at(12, 15.5);
  bank().updateFundOrder();
  expect(bank().getFundValue(WILD, 12)).toBeCloseTo(600, 6);

  play.closeAll();
  await play.open('vPhoneFund');
  await play.tap('浪里个浪');
  await play.tap('buttonFundDetailSale');
  expect(play.texts(), 'when he has the money').toContain('三点过了，明天三点到账。小字写着。');
  await play.tap('一半');
  await play.tap('确定卖出');
  await play.tap('vPromptDialog/确定');
  // Half of the cost leaves the holding at once, although the sale itself waits for its price.
  expect(bank().getFundCost(WILD)).toBeCloseTo(300, 6);
  // The sale was ordered after 15:00 on day 12, so it is priced on day 13.
  at(13, 15.5);
  bank().updateFundOrder();
  // 2 is `FUND_ORDER_STATE.FINISHED`, here for the purchase and the sale.
  expect(bank().fundOrders.map(({ state }) => state)).toEqual([2, 2]);
});

it('the bank refuses to move 0 元, or more than there is', () => {
  // Before the account is open, even a valid amount is refused.
  expect(bank().deposit(10)).toBe(false);
  bank().openAccount();
  bank().deposit(1000);
  // After the first deposit 1000 lie in the bank and 4000 in the pocket, so 4001 and 1001 are each
  // one too many. NaN is refused because the manager asks for `!(amount > 0)`; `amount <= 0` would
  // let it through.
  expect({
    depositNothing: bank().deposit(0),
    depositTooMuch: bank().deposit(4001),
    withdrawTooMuch: bank().withdraw(1001),
    withdrawNoNumber: bank().withdraw(Number.NaN),
  }).toEqual({ depositNothing: false, depositTooMuch: false, withdrawTooMuch: false, withdrawNoNumber: false });
  expect([bank().getBalance(), play.gold]).toEqual([1000, 4000]);
});

it('interest is paid only for nights that the money spent in the bank', () => {
  bank().openAccount();
  at(20, 10);
  // The deposit first settles the eight nights since the opening on a balance of 0, which moves
  // the time of the last interest to day 20.
  bank().deposit(3650);
  expect(bank().getBalance()).toBe(3650);
  // Only 47 hours later, but the date has changed twice, so two days of interest are due: the
  // first brings 3650 * 0.03 / 365 = 0.3, and the second also counts that.
  at(22, 9);
  bank().settlementDemandDeposit();
  expect(bank().getBalance()).toBeCloseTo(3650 * (1 + 0.03 / 365) ** 2, 6);
});

it.each(['x', 5, 1e12])('a damaged time %j of the last interest brings no extra interest', (lastDemandDepositSettlementTime) => {
  // Taken as it stands, 5 would bring interest for each day since the beginning of the clock, and
  // 1e12 lies so far ahead that none would be paid.
  play.game.mgrGameTimer.setData(bank().RECORD_KEY!, { balance: 1000, lastDemandDepositSettlementTime });
  play.game.mgrGameRole.loadRoleManagers();
  bank().settlementDemandDeposit();
  expect(bank().getBalance()).toBe(1000);
  at(13, 10);
  // The next day must pay again, which shows that the mended time isn't stuck in the future.
  bank().settlementDemandDeposit();
  expect(bank().getBalance()).toBeGreaterThan(1000);
});

it.each([
  ['just before three', 14.99, 12],
  ['at three', 15, 13],
])('an order placed %s gets the price of the next 15:00', (_, hour, day) => {
  bank().openAccount();
  bank().deposit(1000);
  at(12, hour);
  bank().buyFund(CALM, 500);
  // At 15:00 sharp neither order is priced, since `updateFundOrder` wants the time to be later
  // than the mark.
  at(12, 15);
  bank().updateFundOrder();
  expect(bank().getFundAmount(CALM)).toBe(0);
  at(12, 16);
  bank().updateFundOrder();
  // An order of exactly 15:00 missed the price of day 12 and gets its units only here; the earlier
  // one is finished and stays as it was.
  at(13, 16);
  bank().updateFundOrder();
  expect(bank().getFundAmount(CALM)).toBeCloseTo(500 / bank().getFundNetValue(CALM, day), 6);
});

it('the sale fee falls with the days held, and a new purchase restarts the count', () => {
  bank().openAccount();
  bank().deposit(2000);
  // Ordered at 10:00 and priced at 16:00 of the same day, so the days held count from `day`.
  const buy = (day: number) => {
    at(day, 10);
    bank().buyFund(WILD, 100);
    at(day, 16);
    bank().updateFundOrder();
  };
  const fee = (day: number) => {
    at(day, 17);
    return bank().getRate(WILD);
  };
  buy(12);
  // The day of purchase counts as the first: day 18 is the 7th day, day 19 the 8th, day 41 the
  // 30th and day 42 the 31st.
  expect({ day12: fee(12), day18: fee(18), day19: fee(19), day41: fee(41), day42: fee(42) }).toEqual({
    day12: 1.5,
    day18: 1.5,
    day19: 0.5,
    day41: 0.5,
    day42: 0,
  });
  // The fee shown while a purchase waits for its price is the one that the sale will cost.
  at(43, 10);
  bank().buyFund(WILD, 100);
  expect(bank().getRate(WILD)).toBe(1.5);
  at(43, 16);
  bank().updateFundOrder();
  // Now the holding itself carries day 43 as its last purchase, so the older units cost the full
  // fee again too.
  expect(fee(43)).toBe(1.5);
});

it('orders without a price yet count against the fund limit', () => {
  bank().openAccount();
  bank().deposit(5000);
  // Day 12 times 300 元.
  expect(bank().getFundQuota()).toBe(3600);
  // The calls run in this order: after 2000, another 1601 would make 3601, while 1600 reaches 3600
  // exactly, which is allowed.
  expect({ calm: bank().buyFund(CALM, 2000), wildOverLimit: bank().buyFund(WILD, 1601), wildUpToLimit: bank().buyFund(WILD, 1600) }).toEqual({
    calm: true,
    wildOverLimit: false,
    wildUpToLimit: true,
  });
});

it('no money appears or vanishes in 200 days of random deposits and fund orders', () => {
  bank().openAccount();
  let [seed, interest] = [7, 0];
  // Gives the same numbers from 0 to below 1 in each run, so a failure can be repeated.
  const chance = () => {
    seed = (Math.imul(seed, 48_271) >>> 0) % 0x7fff_ffff;
    return seed / 0x7fff_ffff;
  };
  const money = () => play.gold + bank().getBalance();
  for (let day = 13; day < 213; day++) {
    // Two hours before and two after 15:00, so that orders are priced both on the same day and on
    // the next.
    for (const hour of [9, 14, 16, 20]) {
      at(day, hour);
      // Measured around the interest alone, before `updateFundOrder` can add the proceeds of sales
      // to the balance.
      const before = bank().getBalance();
      bank().settlementDemandDeposit();
      interest += bank().getBalance() - before;
      bank().updateFundOrder();
      // One number picks the action: 25% deposits, 15% withdrawals, 30% purchases, 30% sales.
      // Amounts may come out as 0, which the bank refuses.
      const [fund, what] = [1 + Math.floor(12 * chance()), chance()];
      if (what < 0.25) bank().deposit(Math.floor(play.gold * chance()));
      else if (what < 0.4) bank().withdraw(Math.floor(bank().getBalance() * chance()));
      else if (what < 0.7) bank().buyFund(fund, Math.floor(900 * chance()));
      else bank().saleFund(fund, bank().getFundAmount(fund) * chance());
    }
  }
  // Orders from the evening of day 212 get their price here. Afterwards no money is on its way, so
  // cash, account and fund value hold all of it.
  at(213, 16);
  bank().keepBooks();
  at(214, 16);
  bank().updateFundOrder();
  const profit = bank()
    .getFundProfits()
    .reduce((all, one) => all + one.profit, 0);
  const value = bank().getFundTotalValue();
  expect(play.gold).toBeGreaterThanOrEqual(0);
  // The money now equals the money at the start plus all earnings.
  expect(money() + value - 5000).toBeCloseTo(profit + interest, 0);
  expect(bank().getFundTotalCost()).toBeLessThanOrEqual(bank().getFundQuota());
});

it('each kind of fund grows by 0.01 to 0.16 percent a day in the long run', () => {
  for (const id of [1, 4, 7, 10]) {
    // The 300th root gives the mean growth a day: a price that rises from 1 to 1.1 gains about
    // 0.032 percent daily.
    const daily = (bank().getFundNetValue(id, 300) / bank().getFundNetValue(id, 0)) ** (1 / 300) - 1;
    expect(100 * daily).toBeGreaterThan(0.01);
    expect(100 * daily).toBeLessThan(0.16);
  }
});

it('a player in debt can choose at most 0 元 to deposit', async () => {
  play.gold = -30;
  await play.open('vBankDepositDialog');
  await play.tap('buttonNumBoard');
  await play.tap('vNumberBoardDialog/buttonMax');
  await play.tap('vNumberBoardDialog/buttonSure');
  // The highest choice must stop at 0 and not follow the gold down to -30.
  expect(play.view('vBankDepositDialog').labelInput.string).toBe('0');
});

/*
 * Opens the evening's bill in a headless game and checks how much gold is left and which steps
 * ran, in order. `openBill` replaces figures and effects of `mgrHouseBuy` by fixed ones, and the
 * replaced effects write their names into `done`. The tests share one game that starts on day 40,
 * so a replaced method stays in place until something sets it again.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

let play: Play;
let done: string[];
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 40 });
});
beforeEach(() => play.closeAll());

/**
 * On day 40 the cases below treat a `nextRepayDayIndex` of 39 or 40 as due and 43 as not yet due.
 * With a `sellDayIndex` of 42 nothing is due, even at 39.
 */
const loan = (nextRepayDayIndex: number, sellDayIndex = 0) => ({ restRepaymentPeriods: 5, periodPrice: 100, nextRepayDayIndex, sellDayIndex });

/** Opens the evening's bill of a family whose mother works. */
async function openBill(gold: number, family: object): Promise<void> {
  done = [];
  const tells = (name: string) => () => void done.push(name);
  const { mgrHouseBuy } = play.game;
  // The mother brings 70 + 20 and eats for 30, so an evening adds 60 to the gold before a rent of
  // 150. `family` comes last, so that a case can override these defaults.
  Object.assign(
    mgrHouseBuy,
    {
      getRentHousePrice: () => 150,
      isHaveCanUseHouse: () => false,
      getInInstallmentHouseInfo: () => undefined,
      isMaWorkToday: () => true,
      getMaTodaySalary: () => ({ salary: 70, extra: 20 }),
      isFamilyInTown: () => true,
      getParentsEnterPassDay: () => 1,
      getMaFoodPay: () => 30,
      getFaFoodPay: () => 0,
      repayLoan: tells('repaid'),
      useMaPower: tells('tired'),
      noAffordRent: tells('owes rent'),
      confiscateHouse: (then: () => void) => {
        done.push('house lost');
        then();
      },
    },
    family,
  );
  play.gold = gold;
  await play.open('vPhoneBillDialog', { fOnFinished: tells('night') });
}

// With 100 gold, 100 + 60 - 150 leaves 10; with 89 the family has 149, one short of the rent, and
// keeps it. Rent and loan together take 250 from 360. If the loan isn't paid, the gold stays at
// 100 and the mother's work isn't settled either.
it.each([
  { name: 'the family helps to pay the rent', has: 100, family: {}, button: 'buttonRepayment', left: 10, told: ['tired', 'night'] },
  { name: 'nobody can pay the rent', has: 89, family: {}, button: 'buttonNoRepay', left: 149, told: ['owes rent', 'tired', 'night'] },
  {
    name: 'rent and loan are due',
    has: 300,
    family: { getInInstallmentHouseInfo: () => loan(39) },
    button: 'buttonRepayment',
    left: 110,
    told: ['repaid', 'tired', 'night'],
  },
  {
    name: 'the loan is not paid',
    has: 100,
    family: { getInInstallmentHouseInfo: () => loan(40) },
    button: 'buttonNoRepay',
    left: 100,
    told: ['house lost', 'night'],
  },
  {
    name: 'nothing is due',
    has: 10,
    family: { isHaveCanUseHouse: () => true, getInInstallmentHouseInfo: () => loan(43) },
    button: 'buttonOk',
    left: 70,
    told: ['tired', 'night'],
  },
  {
    name: 'the house is sold already',
    has: 10,
    family: { isHaveCanUseHouse: () => true, getInInstallmentHouseInfo: () => loan(39, 42) },
    button: 'buttonOk',
    left: 70,
    told: ['tired', 'night'],
  },
])('when $name, the day is settled once', async ({ has, family, button, left, told }) => {
  await openBill(has, family);
  await play.tap(button);
  // A second tap on a button that is still there must not settle the day again.
  if (play.shows(button)) await play.tap(button);
  expect([play.gold, done]).toEqual([left, told]);
});

it('a video that is reported twice postpones the rent once', async () => {
  await openBill(50, {});
  const bill = Reflect.get(globalThis, 'vPhoneBillDialog') as { onMsgAdvSuc(msg: object): void };
  bill.onMsgAdvSuc({ adEventId: 'another' });
  expect(done).toEqual([]);
  bill.onMsgAdvSuc({ adEventId: 'video_free_repay_housingloan' });
  bill.onMsgAdvSuc({ adEventId: 'video_free_repay_housingloan' });
  // 50 + 60 = 110: the rent isn't taken, and the second report adds nothing to `done`.
  expect([play.gold, done]).toEqual([110, ['tired', 'night']]);
});

it('a video postpones an instalment on one evening, but not on the next', async () => {
  const offered: boolean[] = [];
  for (const _evening of [1, 2]) {
    await openBill(50, { getInInstallmentHouseInfo: () => loan(40) });
    offered.push(play.shows('buttonAd'));
    // The second evening should offer no `buttonAd` to tap, so the loop ends here.
    if (offered.length > 1) break;
    await play.tap('buttonAd');
    await play.until('the night', () => done.includes('night'), 10);
  }
  expect(offered).toEqual([true, false]);
});

it('the bill comes in the evening, once, before the message that ends the day', async () => {
  await openBill(200, {});
  // Only the replaced methods of `openBill` are needed here; the bill itself has to come by the
  // clock.
  await play.closeAll();
  let finished = 0;
  Object.assign(play.game.mgrHouseBuy, { getParentsPhase: () => 2, getLastFinishBillDay: () => finished, finishBill: () => (finished = 40) });
  await play.pass({ hours: 24 });
  await play.appears('vPhoneBillDialog');
  expect(play.dialogs()).toEqual(['vPhoneBillDialog']);
  await play.live({ seconds: 1 });
  await play.tap('buttonRepayment');
  await play.appears('vPromptDialog');
  expect([finished, play.gold]).toEqual([40, 110]);
});

it('the bill of the whole family is read without scrolling', async () => {
  const works = { isFaWorkToday: () => true, getFaTodaySalary: () => ({ salary: 65, extra: 0 }), getMaTodaySalary: () => ({ salary: 54, extra: 0 }) };
  await openBill(4000, { ...works, isSisterComed: () => true });
  await play.live({ seconds: 1 });
  const { node, content } = play.view('vPhoneBillDialog').scrollBill;
  expect(content.children.filter(({ active }) => active)).toHaveLength(7);
  expect(content.height).toBeLessThanOrEqual(node.height);
});

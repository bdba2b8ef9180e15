/*
 * Plays the takeaway app from the phone to the meal in a headless game. Each test starts from the
 * hungry player that beforeEach sets up with 100 元, and acts through `play`, mostly by tapping
 * buttons by their name or text. The helpers read `play` afresh at each call, so they stay right
 * when a test replaces the game.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const FULL = 2;
/** A dish for 20 元. */
const STEW = 707006104;
/**
 * The game under test. hungry() replaces it, and so does the test that loads a saved game.
 */
let play: Play;

const full = () => play.body.full;
const orders = () => play.game.mgrTakeaway.orders.length;
/** Starts with a hungry player who has this much money. */
const hungry = async (money: number) => {
  play = await newGame({ slot: 1, day: 3, hour: 10, gold: money });
  play.game.mgrPlayerState.setStateByType(FULL, 10);
};
beforeEach(() => hungry(100));

it('the courier brings each ordered portion once, wherever the player has gone', async () => {
  await play.open('vPhoneMeituan');
  await play.tap('一锅永兴');
  await play.tap('buttonMeituanSummit1');
  expect(play.tips.at(-1)).toBe('还没有点单!');
  // Twelve taps stop at the limit of 10 portions and eight taps back leave 2, so the food costs 2
  // × 20 = 40. Without the limit it would be 4 portions and 80.
  for (let i = 0; i < 12; i++) await play.tap('buttonMore');
  for (let i = 0; i < 8; i++) await play.tap('buttonLess');
  expect(play.texts()).toContain('40 块');
  await play.tap('buttonBack');
  await play.tap('老街面馆');
  expect(play.texts(), 'another shop, another order').toContain('0 块');
  await play.tap('buttonBack');
  // The two portions are still there after the visit to the other shop, because amounts are kept
  // by dish until the app closes.
  await play.tap('一锅永兴');
  await play.tap('buttonMeituanSummit1');
  // The fee of 10, and 40 + 10 = 50 in all.
  expect(play.texts()).toEqual(expect.arrayContaining(['10 块', '50 块']));
  await play.tap('buttonMeituanSummit2');
  expect({ gold: play.gold, full: full(), orders: orders() }).toEqual({ gold: 50, full: 10, orders: 1 });
  await play.key('d', 1);
  await play.until('the food', () => orders() === 0, 20);
  const fed = full();
  // A second serving would raise the value again. In these further steps it may only stay or fall.
  await play.step(10);
  expect([fed > 90, full() <= fed]).toEqual([true, true]);
});

it('one video lowers the price of the food, and another one removes the fee', async () => {
  await play.open('vPhoneMeituan');
  await play.tap('麦麦提烤串');
  await play.tap('buttonMore');
  await play.tap('buttonMeituanSummit1');
  const due = [];
  const bills = ['10 块，折后 6 块', '10 块，这回免'];
  for (const video of ['buttonMeituanVip', 'buttonPaotuiVip']) {
    await play.tap(video);
    await play.live({ seconds: 2 });
    // The sums are tried from the dearest down. 20 is the bill without a privilege, so finding it
    // here would mean that the video changed nothing.
    due.push({
      sum: ['20 块', '16 块', '6 块'].find((sum) => play.texts().includes(sum)),
      canWatchMore: play.shows(video),
      told: bills.filter((says) => play.texts().includes(says)),
    });
  }
  // The dish costs 10. The first video makes it floor(10 × 0.6) = 6, and 6 + 10 = 16. The second
  // one takes the fee away, which leaves 6.
  expect(due, 'the bill adds up as it is read').toEqual([
    { sum: '16 块', canWatchMore: false, told: bills.slice(0, 1) },
    { sum: '6 块', canWatchMore: false, told: bills },
  ]);
  const { mgrGame, mgrGameTimer } = play.game;
  // The game began on day 3 at 10:00, so this is 25 hours later and both one-day privileges have
  // run out.
  mgrGameTimer.setDayAndTime(4, 11 * 3600);
  expect([mgrGame.getMeituanVipLeftTime(), mgrGame.getPaotuiVipLeftTime()]).toEqual([0, 0]);
});

// The bill is 20 + 10 = 30. From 20 元 up the food is covered and the rest of the fee becomes a
// debt, so 25 ends at -5. With 19 even the food is too dear, and nothing is asked or charged. At
// 19:00 the prompt also warns about the money for the bed, in the same text.
it.each([
  { money: 30, asked: undefined, left: 0 },
  { money: 29.5, asked: '口袋里不够，差的0.5块先欠着。', left: -0.5 },
  { money: 20, asked: '口袋里不够，差的10块先欠着。', left: -10 },
  { money: 25, hour: 19, asked: '今晚的床要18块。拿出25块，床钱还差18块。\n口袋里不够，差的5块先欠着。', left: -5 },
  { money: 19, hour: 19, refused: '余额不足!', left: 19 },
])(
  'a player with $money 块 for a stew of 20 is asked before owing the rest of the fee: $asked',
  async ({ money, hour = 10, asked, refused, left }) => {
    // Replaces the game of beforeEach, which has 100 元.
    await hungry(money);
    play.game.mgrGameTimer.setDayAndTime(3, hour * 3600);
    play.body.full = 50;
    await play.open('vPhoneMeituan');
    await play.tap('一锅永兴');
    await play.tap('buttonMore');
    await play.tap('buttonMeituanSummit1');
    await play.tap('buttonMeituanSummit2');
    expect(play.shows('vPromptDialog')).toBe(asked !== undefined);
    if (asked) {
      // The money is still untouched while the question is open.
      expect([play.view('vPromptDialog').labelContent.string, play.gold]).toEqual([asked, money]);
      await play.tap('vPromptDialog/button2');
    }
    expect([play.gold, orders(), play.tips.includes('余额不足!')]).toEqual([left, refused ? 0 : 1, Boolean(refused)]);
  },
);

it('the courier sets out again if the game was closed while he was on his way', async () => {
  play.game.mgrTakeaway.buy([STEW]);
  play.game.mgrRecord.forceRecord();
  const { storage } = play.machine;
  // Starts anew from the same storage, so the order has to come from the saved record.
  play = await newGame({ storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  // 100 - 20 - 10 = 70: loading the game doesn't charge for the order again.
  expect([play.gold, orders()]).toEqual([70, 1]);
  await play.until('the food', () => orders() === 0, 20);
  expect(full()).toBeGreaterThan(60);
});

it('food that is ordered late still comes before bedtime', async () => {
  // 20.9 hours is 20:54.
  play.game.mgrGameTimer.setDayAndTime(3, 20.9 * 3600);
  play.game.mgrTakeaway.buy([STEW]);
  await play.pass({ hours: 1 });
  await play.until('the evening', () => play.texts().some((text) => text.startsWith('时间不早了')));
  expect([orders(), full() > 50]).toEqual([0, true]);
});

it('a video brings a doctor or medicine', async () => {
  const { mgrBag } = play.game;
  await play.open('vPhoneMeituan');
  await play.tap('急救');
  await play.tap('药铺');
  await play.live({ seconds: 2 });
  await play.closeAll();
  expect([104001801, 104001802].map((id) => mgrBag.getItemAmount(id))).toEqual([1, 1]);
  await play.open('vPhoneMeituan');
  await play.tap('急救');
  await play.tap('街坊诊所');
  await play.live({ seconds: 2 });
  await play.closeAll();
  await play.until('the doctor', () => play.body.full >= 59, 20);
});

import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const GOLD = 2;
const FULL = 2;
const [RICE, STEW] = [707006106, 707006104];
let play: Play;

const gold = () => play.game.mgrBag.getItemAmount(GOLD);
const full = () => play.game.mgrPlayerState.getStateNumByType(FULL);
/** Somebody hungry with so much money. */
const hungry = async (money: number, more = {}) => {
  play = await newGame({ slot: 1, day: 3, hour: 10, gold: money, ...more });
  play.game.mgrPlayerState.setStateByType(FULL, 10);
};

beforeEach(() => hungry(100));

it('brings each portion once, wherever the player has gone', async () => {
  expect(play.game.mgrTakeaway.buy([RICE, RICE, STEW])).toBeNull();
  expect([gold(), full()]).toEqual([100 - 24 - 10, 10]);
  await play.key('d', 1);
  await play.until('the food', () => full() > 60, 20);
  expect(full()).toBe(10 + 6 + 6 + 57);
  await play.step(10);
  expect([full(), play.game.mgrTakeaway.orders]).toEqual([79, []]);
});

it.each([
  { gold: 15, price: 15, says: null, left: -10 },
  { gold: 14, price: 15, says: '余额不足!', left: 14 },
])('takes $gold 块 for food of $price: $says', async ({ gold: money, says, left }) => {
  await hungry(money);
  // 清炒时蔬 and three bowls of rice
  expect([play.game.mgrTakeaway.buy([707006105, RICE, RICE, RICE]), gold()]).toEqual([says, left]);
});

it('sets out again when the game was left while he was on his way', async () => {
  play.game.mgrTakeaway.buy([STEW]);
  await play.live({ seconds: 4 });
  play.game.mgrTakeaway.buy([RICE]);
  const { storage } = play.machine;
  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  const before = [gold(), play.game.mgrTakeaway.orders.length];
  await play.until('the food', () => play.game.mgrTakeaway.orders.length === 0, 20);
  await play.step(3);
  console.log(before, full());
});

it('brings what was ordered late before bedtime', async () => {
  play.game.mgrGameTimer.setDayAndTime(3, 20.99 * 3600);
  play.game.mgrTakeaway.buy([STEW]);
  await play.pass({ hours: 1 });
  await play.until('the evening', () => play.texts().some((text) => text.startsWith('时间不早了')));
  expect([play.game.mgrTakeaway.orders, full() > 50]).toEqual([[], true]);
});

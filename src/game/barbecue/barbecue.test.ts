import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { BBQ_FOOD_STATE } from './foodItem';
import { slots } from './stall/grill';
import type { vNightBBQDialog } from './views/vNightBBQDialog';

const GOLD = 2;
const [LAMB, OYSTER] = [1, 8];
const { first_put, put_oil, mature, burnt } = BBQ_FOOD_STATE;

const stall = (): vNightBBQDialog => Reflect.get(globalThis, 'vNightBBQDialog') as vNightBBQDialog;
const inPurse = () => play.game.mgrBag.getItemAmount(GOLD);
let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 23, hour: 18 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  play.game.mgrNightBBQ.openExplain();
});
/** Behind the grill; who comes is told by the test. */
async function atWork(): Promise<void> {
  await play.open('vNightBBQDialog');
}
const slotOnScreen = (slot: number) => stall().nodeFoodPa.toWorld(slots[slot]!);
const states = () => [...stall().foodItems.values()].map(({ state }) => state);

it('the first night explains itself, and the street waits until it has', async () => {
  play.game.mgrNightBBQ.loadRecord();
  Reflect.set(Reflect.get(play.game.mgrNightBBQ, 'record') as object, 'bOpenExplain', false);
  await play.open('vNightBBQActiveDialog');
  await play.tap('vNightBBQActiveDialog/buttonStart');
  await play.appears('vNightBBQExplainDialog');
  await play.live({ seconds: 5 });
  expect(stall().customers.size).toBe(0);
  expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(18, 1);
  await play.tap('vNightBBQExplainDialog/buttonRight');
  await play.tap('vNightBBQExplainDialog/buttonRight');
  await play.tap('vNightBBQExplainDialog/buttonOk');
  await play.until('somebody smells it', () => stall().customers.size === 1, 5);
  expect(play.game.mgrNightBBQ.isOpenExplain()).toBe(true);
});

it('a row is oiled with one stroke, gets done, and burns when nobody takes it', async () => {
  await atWork();
  await play.tap('buttonFood1');
  await play.tap('buttonFood1');
  await play.tap('buttonFood8');
  expect([...stall().foodItems.keys()]).toEqual([8, 9, 0]);
  await play.tap('buttonOil');
  await play.tap(slotOnScreen(12));
  await play.live({ seconds: 1 });
  expect(states()).toEqual([put_oil, put_oil, first_put]);
  await play.live({ seconds: 6 });
  expect(states()).toEqual([mature, mature, first_put]);
  await play.live({ seconds: 5 });
  expect(states()).toEqual([mature, mature, burnt]);
  await play.live({ seconds: 6 });
  expect(states()).toEqual([burnt, burnt, burnt]);
});

it('spice falls on what lies there, once, and not on the back row', async () => {
  await atWork();
  stall().setWillPutFoodId(LAMB);
  stall().setWillPutFoodId(OYSTER);
  await play.tap('buttonCondiment2');
  await play.tap(slotOnScreen(8));
  await play.tap(slotOnScreen(8));
  await play.tap(slotOnScreen(0));
  await play.live({ seconds: 1 });
  expect([...stall().foodItems.values()].map(({ condiments }) => condiments)).toEqual([[2], []]);
  expect(play.tips).toContain('动作太快了！');
});

it.each([
  { how: 'past one o’clock', end: () => play.pass({ hours: 7.2 }), prompt: '好的' },
  { how: 'by the close button', end: () => play.tap('vNightBBQDialog/buttonClose'), prompt: '收摊' },
])('a night that ends $how is paid once, and a morning follows', async ({ end, prompt }) => {
  await atWork();
  await play.pass({ hours: 3.5 });
  await play.live({ seconds: 1 });
  expect(play.dialogs(), 'the street stays awake after nine').toEqual(['vNightBBQDialog']);
  stall().flyCoin({ x: 500, y: 300 }, 38);
  const before = inPurse();
  await end();
  await play.appears('vPromptDialog');
  await play.tap(`vPromptDialog/${prompt}`);
  await play.appears('vNightBBQSettlementDialog');
  await play.live({ seconds: 1 });
  await play.tap('vNightBBQSettlementDialog/buttonOk');
  await play.until('the stall is packed up', () => !play.dialogs().includes('vNightBBQDialog'), 5);
  expect(inPurse() - before).toBe(38);
  await play.appears('vPromptDialog');
  await play.tap('vPromptDialog/button2');
  for (let seconds = 0; play.game.mgrGameTimer.getCurDayIndex() === 23 && seconds < 120; seconds += 2) await play.live({ seconds: 2 });
  expect([play.game.mgrGameTimer.getCurDayIndex(), play.game.mgrGameTimer.getHour()]).toEqual([24, expect.closeTo(7, 0)]);
});

it('whoever closes everything has the money, once', async () => {
  await atWork();
  stall().flyCoin({ x: 500, y: 300 }, 38);
  const open = stall() as unknown as DialogBase;
  const before = inPurse();
  play.closeAll();
  open.onForcedClose();
  expect([inPurse() - before, play.dialogs()]).toEqual([38, []]);
});

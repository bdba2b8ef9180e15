/*
 * Plays the loading of pigs into vans in a headless game, and checks gold, orders and herd
 * afterwards. Before each test the farm gets five grown pigs, three of one breed and two of
 * another, and the player starts without gold, so the final gold equals the earnings. Orders are
 * written straight into the farm's record; then the tests open the dialogs, tap buttons and let
 * game time pass.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import { mornings } from '../../../test/sameMorning';

const [WHITE, BLACK] = [119_040_001, 119_040_005] as const;
/** Item by breed. */
const kindOf: Record<number, number> = { 1: WHITE, 3: BLACK };
/**
 * Replaced before each test, so the helpers below are functions that look up the current game at
 * every call.
 */
let play: Play;
const farm = () => play.game.mgrPig;
const yard = () => play.view('vPigPakingDialog');
/**
 * State 1 is an accepted order, the state `doFinishOrder` demands before it pays. `more` comes
 * last, so a test can override any default.
 */
const order = (uid: number, more: object) => ({ uid, id: 2, state: 1, type: 1, stage: 2 as const, count: 2, starIdx: 0, starAdd: 0, ...more });

const begin = mornings({ slot: 1, day: 70, hour: 10, gold: 0 });
beforeEach(async () => {
  play = await begin();
  await hearInvitation(play);
  for (const kind of [WHITE, BLACK, WHITE, WHITE, BLACK]) farm().addAdultPig(kind);
});
const load = async (...orders: ReturnType<typeof order>[]) => {
  // `getOrderInfos` returns the record itself, so this puts the order on the farm without waiting
  // for `tryUpdateOrder`.
  for (const one of orders) farm().getOrderInfos()[one.uid] = one;
  await play.open('vPigPakingDialog', {});
  await play.appears('vPigPakingDialog/buttonWhistle', 10);
  await play.live({ seconds: 1 });
  await play.tap('vPigPakingDialog/buttonWhistle');
};
/** Opens or closes the gate before each pig arrives. `judge`: whether to open it for a wanted pig, and for another one. */
const sort = async (judge: (bWanted: boolean) => boolean, seconds: number) => {
  for (let time = 0; time < seconds && !play.shows('vPigPakingSettlementDialog'); time += 0.5) {
    const panel = yard();
    // The pig furthest right among those that haven't reached x = -142 is the next to arrive.
    // States from 3 on are left out.
    const next = [...panel.pigs.values()].filter(({ x, state }) => x < -142 && state < 3).sort((a, b) => b.x - a.x)[0];
    const wanted = next?.pigInfo?.pigId === kindOf[panel.curOrderInfo?.type ?? 0];
    // The button toggles the gate, so it is tapped only when the gate's position differs from the
    // wanted one.
    if (next && panel.bDoorUp !== judge(wanted)) await play.tap('vPigPakingDialog/buttonChangeDoor');
    await play.live({ seconds: 0.5 });
  }
};

it('the player loads the pigs that the buyers want, one order after the other, and is paid once', async () => {
  await load(order(1, {}), order(2, { type: 3, count: 1 }));
  await sort((bWanted) => bWanted, 120);
  await play.appears('vPigPakingSettlementDialog', 5);
  // 50 斤 each: two at 8 元, one at 11.2.
  expect(play.gold).toBe(800 + 560);
  await play.live({ seconds: 1 });
  await play.tap('vPigPakingSettlementDialog/buttonSure');
  await play.live({ seconds: 1 });
  // Gold is compared again after the settlement is confirmed: still 1360, so closing the dialog
  // pays nothing more. Three of the five pigs are sold.
  expect({ dialogs: play.dialogs(), gold: play.gold, allPigCount: farm().getAllPigCount(), orderCount: farm().getOrderCount() }).toEqual({
    dialogs: [],
    gold: 1360,
    allPigCount: 2,
    orderCount: 0,
  });
});

it('a wrong pig on the ramp runs away, and ten taps hold it, but not nine', async () => {
  await load(order(1, { type: 3, count: 2 }));
  await play.tap('vPigPakingDialog/buttonChangeDoor');
  await play.until('somebody runs', () => [...yard().pigs.values()].some(({ state }) => state === 5), 30);
  const runaway = () => [...yard().pigs.values()].find(({ state }) => state === 5)!;
  const { uid } = runaway();
  const tap = { bBegin: true, isClick: () => false } as never;
  // The runaway is looked up anew for each tap while no game time passes. Had fewer taps removed
  // it, the next lookup would find nobody and throw.
  for (let i = 0; i < 10; i++) runaway().onTouchButtonClick(tap);
  // The caught pig has left the ramp, but is still in the dialog's list of pigs.
  expect([yard().pigs.has(uid), yard().pigInfos.some((info) => info.uid === uid)]).toEqual([false, true]);
  await play.until('another one runs', () => [...yard().pigs.values()].some(({ state }) => state === 5), 60);
  const other = runaway().uid;
  for (let i = 0; i < 9; i++) runaway().onTouchButtonClick(tap);
  await play.until('it is gone', () => yard().tempLosePigUids.includes(other), 20);
  expect(play.tips).toContain('好可惜，猪跑了！');
});

it('a player who goes home early is paid for a full van, and keeps all other pigs', async () => {
  await load(order(1, { count: 1 }), order(2, { count: 2 }));
  await play.until(
    'the first van is full',
    () => {
      // The condition is a plain function that can't await a tap, so it calls the handler
      // directly.
      if (!yard().bDoorUp) yard().onTouchButtonChangeDoor({ bBegin: true } as never);
      return yard().tempFinishedOrders.length === 1;
    },
    60,
  );
  play.game.mgrDirector.closeAllViews();
  await play.live({ seconds: 2 });
  // One pig of 50 斤 at 8 元 makes 400. The unfinished second order stays, and so do the other four
  // pigs.
  expect({ gold: play.gold, orderCount: farm().getOrderCount(), allPigCount: farm().getAllPigCount() }).toEqual({
    gold: 400,
    orderCount: 1,
    allPigCount: 4,
  });
});

it('no van comes for an accepted order whose pigs have grown up: it waits for the next litter', async () => {
  const board = () => [play.shows('vPigPakingOrderDialog/buttonLoad'), play.texts().some((line) => line.includes('等下一窝'))];
  Object.assign(farm().getOrderInfos(), { 1: order(1, { stage: 1 }) });
  await play.open('vPigPakingOrderDialog');
  await play.live({ seconds: 1 });
  expect(board()).toEqual([false, true]);
  play.closeAll();
  // `fits` wants exactly the ordered stage, so turning the herd back to stage 1 makes the same
  // order loadable.
  for (const info of farm().getOrderUsePigs()) info.stage = 1;
  await play.open('vPigPakingOrderDialog');
  await play.live({ seconds: 1 });
  expect(board()).toEqual([true, false]);
});

it("pigs can't be promised twice, and an order that can't be filled ends the loading instead of blocking it", async () => {
  const herd = farm().getOrderUsePigs();
  const [first, second] = [order(1, { count: 2, state: 0 }), order(2, { count: 2, state: 0 })];
  Object.assign(farm().getOrderInfos(), { 1: first, 2: second });
  expect(farm().checkIsCanFinishOrderWithAll(first, herd)).toBe(true);
  farm().acceptOrder(1);
  // Three pigs fit. The first order needed only its own 2, but now the second needs 2 + 2 = 4.
  expect(farm().checkIsCanFinishOrderWithAll(second, herd)).toBe(false);
  first.count = 9;
  await play.open('vPigPakingDialog', {});
  await play.appears('vPigPakingSettlementDialog', 10);
  expect(play.gold).toBe(0);
});

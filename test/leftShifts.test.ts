import { expect, it } from 'vitest';
import { atWork, closePage, putAway, reopen, state, view } from './closedPage';

it('a paid house move takes its hours, even if the page closes while the bill is open', async () => {
  let play = await atWork();
  const { mgrHouseMoving } = play.game;
  mgrHouseMoving.generateTask();
  mgrHouseMoving.receiveTask();
  await play.appears('vHouseMovingDialog', 20);
  await play.live({ seconds: 1 });
  view('vHouseMovingDialog').houseMovingController.addMoveItemWeight(-1, 10);
  view('vHouseMovingDialog').settlement();
  await play.appears('vHouseMovingOverDialog/buttonOk', 10);
  await play.live({ seconds: 0.5 });
  const { gold } = state(play);
  expect(gold).toBeGreaterThan(100);
  for (const _start of [1, 2]) {
    play = await reopen(closePage(play));
    await putAway(play, 'vHouseMovingOverDialog/buttonOk');
    expect([state(play).gold, state(play).hour]).toEqual([gold, expect.closeTo(13, 0)]);
  }
});

it('a rented car keeps its petrol and its passenger when the page closes, until it is given back', async () => {
  let play = await atWork();
  play.game.mgrDiDi.rentCar(1);
  await play.appears('vDiDiMapDialog', 20);
  await play.live({ seconds: 1 });
  view('vDiDiMapDialog').tank.curFuel = 7;
  const { rides } = view('vDiDiMapDialog');
  await play.until('an order', () => rides.bShowOrder, 20);
  rides.take();
  rides.orders[0].orderState = play.game.mgrDiDi.E_DIDI_ORDER_STATE.RECEIVED;
  const fare = rides.fareAboard;
  await play.live({ seconds: 2 });
  play = await reopen(closePage(play));
  await play.appears('vDiDiMapDialog', 20);
  await play.live({ seconds: 1 });
  expect([view('vDiDiMapDialog').tank.curFuel, view('vDiDiMapDialog').rides.fareAboard, fare > 0]).toEqual([7, fare, true]);
  // Closes the page right after the player has paid for petrol, and the passenger for the ride.
  view('vDiDiMapDialog').tank.addFuelFillUp();
  view('vDiDiMapDialog').rides.tryUpdateOrderState(view('vDiDiMapDialog').rides.orders[0].endNode.name);
  const { gold } = state(play);
  play = await reopen(closePage(play));
  await play.appears('vDiDiMapDialog', 20);
  await play.live({ seconds: 1 });
  expect([view('vDiDiMapDialog').tank.curFuel, view('vDiDiMapDialog').rides.fareAboard]).toEqual([view('vDiDiMapDialog').tank.tankCapacity, 0]);
  view('vDiDiMapDialog').onMsgDiDiClose();
  await play.appears('vDiDiOverDialog', 10);
  play = await reopen(closePage(play));
  await putAway(play, 'vDiDiOverDialog/buttonOk');
  expect([play.shows('vDiDiMapDialog'), state(play).gold]).toEqual([false, gold]);
});

it("finds from the river still wait for the player's choice after the page has closed", async () => {
  let play = await atWork();
  play.game.mgrSalvage.beginSelectSalvageItems();
  await play.appears('vSalvageDialog', 10);
  await play.live({ seconds: 1 });
  const lies = () => view('vSalvageDialog').nodeItems.map(({ itemId }: { itemId: number }) => itemId);
  const haul = lies();
  play = await reopen(closePage(play));
  await play.appears('vSalvageDialog', 20);
  await play.live({ seconds: 1 });
  expect(lies()).toEqual(haul);
  const [first] = view('vSalvageDialog').nodeItems;
  view('vSalvageDialog').pack(first, 0);
  view('vSalvageDialog').onTouchButtonOk({ isClick: () => true });
  for (const _start of [1, 2]) {
    play = await reopen(closePage(play));
    await putAway(play, 'vSalvageDialog/buttonOk');
    expect([play.shows('vSalvageDialog'), play.game.mgrBag.getItemAmount(first.itemId)]).toEqual([false, 1]);
  }
});

it('a massage is not paid if the page closes during it', async () => {
  let play = await atWork();
  await play.open('vMassageDialog');
  await play.appears('vMassageTherapistSelectDialog', 10);
  await play.tap('vMassageTherapistSelectDialog/buttonTherapist1');
  await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 1 });
  expect(state(play).gold).toBe(40);
  for (const _start of [1, 2]) {
    play = await reopen(closePage(play));
    await putAway(play, 'vMassageSettlementDialog/buttonOk');
    expect([state(play).gold, state(play).hour]).toEqual([100, expect.closeTo(9, 0)]);
  }
});

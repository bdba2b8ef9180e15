/*
 * Compares the sums that the game names with what the player's money really loses or gains. A
 * check calls promised.begin, carries out one deal and hands the expected change to
 * promised.compare, negative for a cost. The sum mostly comes from a label, which is read before
 * the deal because paying may change the screen. Differences gather in promised.broken, so one run
 * can report several wrong prices, and both tests end by expecting it to be empty.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';
import { numberIn, Promised } from './Promised';

/** The text of the last question that was answered with yes. */
let asked = '';
/** Starts a life in which each question is answered with yes, and returns its `Play`. */
async function agreeable(slot: 1 | 2): Promise<Play> {
  const play = await newGame({ slot, day: 60, hour: 10 });
  const { mgrGameVip, mgrTip } = play.game;
  // The loop needs no body: levelUp itself raises the level, until it returns something falsy.
  for (const vip of mgrGameVip.getVipIds()) while (mgrGameVip.levelUp(vip));
  // Calls the yes callback at once instead of showing the question, so a deal goes on within the
  // same call. The text is kept because some fees are named nowhere else in these tests.
  mgrTip.alertPrompt2 = (_title, content, _no, _yes, _onNo, onYes) => {
    asked = content;
    return onYes?.() as never;
  };
  return play;
}
const RICH = 2_000_000;
/** A bicycle in the middle of the town. */
const BIKE = { x: -1095, y: 392 };

it.each([1, 2] as const)('fares, rents and fees in life %s are those that the screen names', async (slot) => {
  const play = await agreeable(slot);
  const { GameProxy, mgrDiDi, mgrJob, mgrLearn, mgrRentHouse, mgrTraveler } = play.game;
  const promised = new Promised(play, 10_000);

  for (const { id } of Object.values(play.table('traveler_place_db')).slice(1)) {
    mgrTraveler.goBackBegin();
    await play.fill('vTravelerMainDialog');
    await play.open('vTravelerMainDialog');
    const map = play.view('vTravelerMainDialog');
    map.onClickPlaceNode(id);
    promised.begin();
    const fare = numberIn(map.labelGotoPrice.string);
    // A label and a payment that are both zero would agree, so a fare must be above zero to count.
    expect(fare).toBeGreaterThan(0);
    map.onTouchButtonGoto({ isClick: () => true } as never);
    promised.compare(`train to ${id}`, -fare);
    play.closeAll();
  }

  // With this method emptied the loop checks the payment alone, and nothing it would do carries
  // over to the next car.
  mgrDiDi.rentCar = () => {};
  for (const { id, name } of Object.values(play.table('rent_car_db'))) {
    await play.open('vRentCarDialog');
    const lot = play.view('vRentCarDialog');
    lot.selectRent(id);
    promised.begin();
    const price = numberIn(lot.labelPrice.string);
    lot.rent();
    promised.compare(name, -price);
    expect(asked).toContain(`${price}块`);
    play.closeAll();
  }

  // Skips the map and rides to a fixed place at once, as if the player had chosen it.
  GameProxy.openSmallMap = ((_choose: boolean, ride: (to: object) => void) => ride({ x: 0, y: 0 })) as never;
  play.world.transmitToPos(BIKE.x - 40, BIKE.y);
  await play.live({ seconds: 2 });
  promised.begin();
  await play.tap('共享单车');
  promised.compare('bike', -numberIn(play.tips.find((tip) => tip.startsWith('选一辆车'))!));

  for (const id of [1, 2, 3]) {
    await play.open('vRentDialog');
    const rooms = play.view('vRentDialog');
    rooms[`onTouchButtonRent${id as 1 | 2 | 3}`]();
    promised.begin();
    const price = numberIn(rooms.labelPrice.string);
    // The numbered handler above only picks the room; this one pays, so the measuring begins
    // between the two.
    rooms.onTouchButtonRent();
    promised.compare(`room ${id}`, -price);
    expect(mgrRentHouse.getLeftRentDay(id)).toBe(30);
    play.closeAll();
  }

  for (const jobId of [E_JOB_ID.diversion, E_JOB_ID.delivery]) {
    promised.begin();
    // The fee stands in the question, so it is read from asked after the deal and not before it.
    mgrJob.offerTest(jobId);
    promised.compare(`exam for ${jobId}`, -numberIn(asked));
    expect(numberIn(asked)).toBeGreaterThan(0);
    play.closeAll();
  }

  for (const { id: lessonId, name } of Object.values(play.table('learn_db'))) {
    await play.open('vLearnStartClassDialog', { lessonId });
    const flyer = play.view('vLearnStartClassDialog');
    const next = mgrLearn.getNextClassId(lessonId);
    promised.begin();
    const fee = numberIn(flyer.labelMoney.string);
    expect(fee).toBeGreaterThan(0);
    if (next) mgrLearn.doBeginLearn(lessonId, next);
    promised.compare(name, -fee);
    // Measures anew, so that the fee for the class isn't counted again with that for the test.
    promised.begin();
    const testFee = mgrLearn.getTestFee(lessonId);
    mgrLearn.doBeginTest(lessonId);
    promised.compare(`${name}, test`, -testFee);
    play.closeAll();
  }
  expect(promised.broken).toEqual({});
});

it('buying and selling a house costs and brings the sums in its contracts', async () => {
  const play = await agreeable(1);
  const { mgrHouseBuy } = play.game;
  const promised = new Promised(play, RICH);
  // Keeps the first house of each type, since taking over and selling go by type: of the types 1,
  // 1, 2 the first and third row remain.
  for (const { id: houseId, type, name } of Object.values(play.table('house_db')).filter(
    ({ type }, i, all) => all.findIndex((one) => one.type === type) === i,
  )) {
    await play.open('vHouseBuyPayModeDialog', { houseId });
    const papers = play.view('vHouseBuyPayModeDialog');
    promised.begin();
    const price = numberIn(papers.labelTotalPrice.string);
    papers.onTouchButtonPay1();
    promised.compare(name, -price);
    play.closeAll();
    // Moves the clock three days on, to ten o'clock in seconds, before the house is taken over. It
    // can be sold only after that.
    play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex() + 3, 10 * 3600);
    mgrHouseBuy.takeHouse(type);
    await play.open('vHouseSellDialog');
    const agent = play.view('vHouseSellDialog');
    promised.begin();
    const worth = numberIn(agent[`labelPrice${type as 1 | 2 | 3}`].string);
    agent[`onTouchButtonSell${type as 1 | 2 | 3}`]();
    promised.compare(`${name}, sold`, worth);
    play.closeAll();
  }
  // Paying in instalments: the down payment, one instalment, and the rest at once.
  const [house] = Object.values(play.table('house_db'));
  mgrHouseBuy.isHaveLoanQualifications = () => true;
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_RECENT_FIVE_DAY_BILL, 1, '');
  await play.open('vHouseBuyPayModeDialog', { houseId: house!.id });
  const papers = play.view('vHouseBuyPayModeDialog');
  promised.begin();
  const [down, instalment, count] = [papers.labelDownPayments, papers.labelPeriodPrice, papers.labelTotalPeriod].map(({ string }) =>
    numberIn(string),
  ) as [number, number, number];
  papers.onTouchButtonPay2();
  promised.compare('down payment', -down);
  play.closeAll();
  await play.open('vHouseBuyContractDialog');
  const contract = play.view('vHouseBuyContractDialog');
  promised.begin();
  // Right after the down payment all instalments are still open: 12 of 500 would leave 6000. The
  // contract must name that sum, and paying the rest must cost it.
  expect(numberIn(contract.labelRestPay.string)).toBe(instalment * count);
  contract.onTouchButton2();
  promised.compare('the rest', -instalment * count);
  expect(promised.broken).toEqual({});
});

/*
 * Plays shifts at the express station in a headless game and checks orders, money, saving, closing
 * times and hiring. `atWork` starts a new game with 1000 gold and opens the station, and
 * `customer` puts a person with a known order on the floor, so no check depends on a random one.
 * Both work on the shared `play`, which is filled anew for each test and closed after it. Money
 * earned in a shift stays apart from `play.gold` until the shift is booked.
 */
import { afterEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import type { ExpressNpc1 } from './people/ExpressNpc1';
import type { ExpressNpcBase } from './people/ExpressNpcBase';

const TAKE = 1;

let play: Play;
/**
 * Looked up anew at each call, because `play` and its dialog change from test to test.
 */
const hud = () => play.view('vExpressGameDialog');

async function atWork(hour = 10): Promise<void> {
  play = await newGame({ slot: 1, day: 9, hour, gold: 1000 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  // A shift has been played already, so nothing is explained any more.
  play.game.mgrExpress.beginJob();
  play.game.mgrExpress.finishJob();
  await play.open('vExpressGameDialog');
}
afterEach(() => play.closeAll());

/** A customer at the shelves, who wants the parcels of these places. */
function customer(...grids: number[]): ExpressNpc1 {
  const { gameCtl } = hud();
  // Goes past the random draw of `createNpcByArr`. `bNotInit` is true, and `initByNpc4` then sets
  // the order to the given places.
  const npc = gameCtl.createNpcByIdAndType(709_001_001, TAKE, true) as ExpressNpc1;
  npc.initByNpc4(grids);
  npc.setPosition(60, -200);
  return npc;
}
/**
 * `height` is counted from the person's origin, in its own coordinates.
 */
const tapOn = (npc: ExpressNpcBase, height: number) => play.tap(npc.toWorld({ x: 0, y: height }));
const tapPlace = (grid: number) => play.tap(hud().gameCtl.shelves.gridInfo[grid]!.goodsNode!.toWorld());

it('a customer asks for two parcels, and pays when the player has found both', async () => {
  await atWork();
  const npc = customer(3, 7);
  await play.until('his ring', () => npc.isCircleShowIng());
  await play.step(0.2);
  await tapOn(npc, 50);
  await play.step(0.2);
  expect(play.texts().join()).toContain('帮我拿一下快递');
  // Place 0 isn't part of the order, so this tap must not add to what he has taken.
  await tapPlace(0);
  await play.step(0.2);
  expect(npc.goodsTakedArr, 'nobody asked for that one').toEqual([]);
  await tapPlace(3);
  await play.step(0.7);
  expect(play.gold, 'half an order is no order').toBe(1000);
  await tapPlace(7);
  await play.step(0.7);
  expect(npc.bLeaveing).toBe(true);
  expect(hud().gameCtl.getNormalIncome()).toBeGreaterThanOrEqual(8);
  // The two empty places are 3 and 7, whose parcels he took.
  expect(play.game.mgrExpress.getGoodsStock().filter((stock) => stock === 0)).toHaveLength(2);
});

it.each([
  { how: 'the player closes the station and taps twice', end: () => leave(2) },
  { how: 'the town is left in the middle of it', end: () => play.closeAll() },
  {
    how: 'the money is being counted when all is closed',
    // Closes everything half a second after the shift ends, before anybody has confirmed the
    // result.
    end: async () => {
      hud().doLeave();
      await play.step(0.5);
      await play.closeAll();
    },
  },
])('the money of a shift is booked once when $how', async ({ end }) => {
  await atWork();
  const { mgrExpress } = play.game;
  mgrExpress.changeCurGoldNum(80.5);
  mgrExpress.changeCurGoldNum(-20);
  // The shift has earned 80.5 - 20 = 60.5, but `play.gold` keeps its 1000 until the end.
  expect([play.gold, mgrExpress.getCurGoldNum()]).toEqual([1000, 1060.5]);
  await end();
  await play.step(1);
  // The town may have opened dialogs of its own.
  const open = play.dialogs().filter((name) => name.startsWith('vExpress'));
  // Booking twice would give 1000 + 2 × 60.5 = 1121.
  expect({ gold: play.gold, shiftGold: mgrExpress.getCurGoldNum(), open, working: play.game.mgrJob.isJobing() }).toEqual({
    gold: 1060.5,
    shiftGold: 1060.5,
    open: [],
    working: false,
  });
});
/**
 * Closes the station by its button and the prompt, then calls `doLeave` once more for each of the
 * taps.
 */
async function leave(taps: number): Promise<void> {
  await play.tap('vExpressGameDialog/buttonClose');
  await play.tap('vPromptDialog/收工');
  for (let i = 0; i < taps; i++) hud().doLeave();
  await play.appears('vExpressOverDialog/buttonOk');
  await play.tap('vExpressOverDialog/buttonOk');
}

it('a parcel that is still flying to its customer when the shift ends is paid, too', async () => {
  await atWork();
  const npc = customer(3);
  // The order is opened and the parcel taken without a step in between, so it is still under way
  // when `doLeave` ends the shift.
  npc.clickNpcCircle();
  npc.clickShelves(3);
  hud().doLeave();
  await play.step(1);
  await play.tap('vExpressOverDialog/buttonOk');
  await play.step(1);
  expect(play.gold).toBeGreaterThanOrEqual(1008);
});

it('closing the game during a shift keeps what was earned and bought in it', async () => {
  await atWork();
  const { mgrExpress } = play.game;
  mgrExpress.addLevel();
  await play.settle();
  mgrExpress.changeCurGoldNum(90);
  expect(mgrExpress.upgradeShelves(2)).toBe(true);
  await play.live({ seconds: 3 });
  // The game was closed without ending the shift.
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  // The shelves of level 2 cost 200, so 1000 + 90 - 200 leaves 890. `unbooked` is 0 because the
  // earnings have moved to the gold by then.
  expect({ gold: play.gold, shelfLevel: play.game.mgrExpress.getShelvesLv(), unbooked: play.game.mgrExpress.getUnbooked() }).toEqual({
    gold: 890,
    shelfLevel: 2,
    unbooked: 0,
  });
});

it('the station closes at eight in the evening', async () => {
  // 19.95 hours are 19:57, so three game minutes are left until closing time.
  await atWork(19.95);
  await play.live({ seconds: 5 });
  expect(play.texts().join()).toContain('今天太晚了，下次再来吧');
  await play.tap('vPromptDialog/确定');
  await play.appears('vExpressOverDialog/buttonOk');
  await play.tap('vExpressOverDialog/buttonOk');
  await play.step(1);
  expect(play.dialogs().filter((name) => name.startsWith('vExpress'))).toEqual([]);
});

// Four hours count from the full hour of the start: 9:50 counts as 9, which gives 13, and 10:00
// gives 14.
it.each([
  { begins: 9 + 50 / 60, ends: 13 },
  { begins: 10, ends: 14 },
])('in a shift that begins at $begins, the player is told to rest at $ends', async ({ begins, ends }) => {
  await atWork(begins);
  // From 90 game seconds before the hour, the first step stays silent and the second brings the
  // prompt.
  play.game.mgrGameTimer.setDayAndTime(9, ends * 3600 - 90);
  await play.step(1);
  expect(play.shows('vPromptDialog')).toBe(false);
  await play.step(1);
  expect(play.texts().join()).toContain('工作很长时间了，休息一下吧');
});

it('a video pays back the fines of a shift', async () => {
  await atWork();
  // The fine takes 8 from the 1000, and the video has to bring the gold back to 1000.
  hud().gameCtl.addEarnings('fail', 8);
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 1;
  hud().doLeave();
  await play.tap('vExpressOverDialog/追回罚款');
  await play.until('the video is over', () => play.gold === 1000, 60);
  expect([play.gold, play.shows('vExpressOverDialog/buttonAd')]).toEqual([1000, false]);
});

it('a player who has run the station alone for two shifts is invited to hire staff', async () => {
  play = await newGame({ slot: 1, day: 32, hour: 9, gold: 1000 });
  const { mgrAd, mgrBag, mgrExpress, mgrPlot, mgrTask } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  for (let shift = 0; shift < 2; shift++) {
    mgrExpress.beginJob();
    mgrExpress.finishJob();
  }
  await waitForInvitation(play, '差一个章的积分卡');
  await play.tap('vSeriesTaskReceiveDialog/buttonAccept');
  const reward = async (taskId: number) => {
    await play.step(1);
    mgrPlot.obtainTaskReward(taskId);
  };
  mgrTask.commitData('MSG_FINISH_STROY', 309_003_010);
  await reward(209_003_010);
  mgrBag.addItemAmount(109_000_001, 1, '');
  mgrExpress.sendTaskMsg();
  await reward(209_003_020);
  // Read after the second reward, so the difference holds just the last reward and the hiring: 40
  // - 100 = -60.
  const before = play.gold;
  mgrExpress.doHireStaff(709_003_003);
  await reward(209_003_030);
  expect(play.gold - before, 'forty for the advice, a hundred for the man').toBe(40 - 100);
});

/*
 * Plays the bulletin board through a headless game, by opening dialogs, tapping buttons and
 * letting time pass. Between them the tests cover the read mark with its gifts, a player unknown
 * to the host, the way to the building site, the light over the board and the prize button. Each
 * test starts its own game, so none depends on what another has saved.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const WEDDING_GIFT = 10002727;
const COUPON = 9006;

// The second visit is the real check: it taps the same notes again, and the amounts must still be
// one each.
it('the board counts as read after a visit, and gives each of its presents once', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrBoard, mgrItems } = play.game;
  expect(mgrBoard.isShowedBoard()).toBe(false);
  for (let visit = 0; visit < 2; visit++) {
    await play.open('vBulletinBoard');
    // The coupon is tapped on the first visit only, because its button is hidden once the coupon
    // is in the bag. Note 4 comes twice per visit, to show that reopening it gives no second
    // present.
    for (const button of ['buttonLeftMenu2', 'buttonLeftMenu4', ...(visit ? [] : ['buttonHalfHair']), 'buttonLeftMenu1', 'buttonLeftMenu4']) {
      await play.tap(`vBulletinBoard/${button}`);
      await play.live({ seconds: 1 });
      if (play.dialogs().includes('vGotItemDialog')) await play.tap('vGotItemDialog/buttonSure');
    }
    expect(play.shows('vBulletinBoard/buttonHalfHair')).toBe(false);
    expect(play.texts()).toContain('结婚新规');
    await play.tap('vBulletinBoard/buttonClose');
  }
  expect([WEDDING_GIFT, COUPON].map((id) => mgrItems.getItemAmount(id))).toEqual([1, 1]);
  expect(mgrBoard.isShowedBoard()).toBe(true);
});

it("the board stays blank and unread for a player whom the host doesn't know", async () => {
  const play = await newGame({ slot: 1, day: 3 });
  // With this id the board returns before it selects a tab, so the pages keep their hidden state
  // from the prefab and the visit isn't recorded.
  play.game.mgrSdk.uuid = '0';
  await play.open('vBulletinBoard');
  expect(play.shows('vBulletinBoard/nodeContent12')).toBe(false);
  expect(play.game.mgrBoard.isShowedBoard()).toBe(false);
});

it('a button on the board leads the player to the site of the new district', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrGame } = play.game;
  const site = mgrGame.getPathPointData('BuildingYongXingConstruction')!;
  // Straight-line distance to the site, read anew at each call because the player moves in
  // between.
  const far = () => Math.hypot(mgrGame.getRolePos().x - site.x, mgrGame.getRolePos().y - site.y);
  const before = far();
  await play.open('vBulletinBoard');
  await play.tap('vBulletinBoard/永兴新区');
  await play.tap('vBulletinBoard/buttonGotoConstruction');
  await play.live({ seconds: 4 });
  expect(far()).toBeLessThan(before - 100);
});

it('the board has no light while a story task sends the player elsewhere', async () => {
  // Id of the story task that the test unlocks; its row in the table also names the base task that
  // is finished later.
  const FOOD = 1053;
  const play = await newGame({ slot: 1, day: 1, hour: 9 });
  const { mgrPlot } = play.game;
  await play.standBeside('Bulletinboard');
  const shines = () => play.shows('nodeLight');
  const before = shines();
  play.body.full = 40;
  mgrPlot.unlockNewTaskId(FOOD);
  await play.step(0.5);
  const toBuy = shines();
  play.game.mgrTask.finishBaseTask(play.table('plot_main_task_db')[FOOD]!.baseTaskId!);
  await play.step(0.5);
  // The light shines at first, goes out with the task, and stays out after the base task is
  // finished, although the board is still unread.
  expect([before, toBuy, shines()]).toEqual([true, false, false]);
});

it("the button for a contest's prize is bright only for players with a place in the ranking", async () => {
  // Months count from zero in `Date`, so 11 is December.
  const play = await newGame({ slot: 1, day: 3, now: new Date(2026, 11, 26).getTime() });
  const { mgrRank, mgrSdk } = play.game;
  await play.open('vBulletinBoard');
  await play.tap('vBulletinBoard/buttonTopMenu2');
  await play.appears('vBulletinBoard/buttonReward');
  const isBright = () => play.view('vBulletinBoard').labelReward.node.color === 0xffffff;
  expect(isBright()).toBe(false);
  mgrSdk.reportUserInfoInRank('1', { uid: mgrSdk.uuid, score: mgrRank.processScore(1000, play.machine.now()) });
  await play.until('his place', () => mgrRank.getMyRankInfo() !== null);
  // The board is closed and opened again, so the button is judged afresh now that the place is
  // known.
  play.closeAll();
  await play.open('vBulletinBoard');
  await play.tap('vBulletinBoard/buttonTopMenu2');
  await play.appears('vBulletinBoard/buttonReward');
  expect(isBright()).toBe(true);
});

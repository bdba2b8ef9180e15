/*
 * Plays through the life of litter in a headless game: it is announced by a tip, picked up, sold
 * at the scrapyard or cleared away. Each test starts its own game, places litter at known points,
 * lets time pass and then compares bag, streets, tips or dialogs. Many tests first collect what
 * already lies about, because the game puts out litter of its own that would disturb tips, targets
 * and counts. Time has to pass between placing litter and checking, since tips, walking and
 * picking up take effect as the game runs.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';

it('litter is picked up once, and sold once', async () => {
  const play = await newGame();
  await play.scene('town');
  await play.step(1);
  const { mgrGame, mgrGarbage, mgrBag } = play.game;
  const { x, y } = mgrGame.getPathPointData('role')!;
  // The returned id serves below to check that this very heap has left the street.
  const bottle = mgrGarbage.addGarbage(x + 20, y, 101, 7);
  await play.step(1);
  // The tip tells what it brings and costs before the player picks it up.
  expect(play.tips.filter((tip) => tip.includes('地上有'))).toEqual(['地上有7个塑料瓶，废品站收3.5元。捡一次费点力：饱腹-3，健康-2']);
  expect(play.texts()).toContain('塑料瓶×7 3.5块');
  await play.tap('buttonAction');
  // The button may be gone by now, so a failed tap is fine. The bag must hold 7 bottles
  // afterwards, not 14.
  await play.tap('buttonAction').catch(() => {});
  await play.step(3);
  expect([mgrBag.getItemAmount(101), mgrGarbage.getGarbageInfo(bottle)]).toEqual([7, undefined]);

  // 柴叔 doesn't buy bricks, so the tip names another use.
  mgrGarbage.addGarbage(x + 20, y, 104_003_301, 2);
  // Gives the game time to notice the new heap and show its tip.
  await play.step(2);
  expect([play.texts().includes('碎砖×2'), play.tips.at(-1)]).toEqual([true, '地上有碎砖，捡了留着，以后建材厂收。']);
  await play.open('vGarbageSaleDialog', {});
  await play.tap('vGarbageSaleDialog/buttonSale');
  await play.step(1);
  // 7 bottles at 0.5 make 3.5. The empty list of dialogs shows that the sale also closes the
  // window.
  expect({ bottles: mgrBag.getItemAmount(101), gold: mgrBag.getItemAmount(2), dialogs: play.dialogs() }).toEqual({
    bottles: 0,
    gold: 3.5,
    dialogs: [],
  });
});

it('in the evening the player hears once what picking up costs, and is led to scrap that sells', async () => {
  const play = await newGame({ slot: 2, day: 1, hour: 20.05 });
  const { mgrGarbage, mgrPlot } = play.game;
  const BOTTLES_ARE_NOT_SHY = 206_201_040;
  play.world.transmitToFunc('BuildingHotel');
  const { x, y } = play.world.role!;
  // Object.values makes a list of its own, so collecting can't disturb the loop.
  for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
  const [STONE, BOTTLES] = [104_003_303, 101];
  // The stone lies much nearer than the bottles, so a step that simply led to the nearest litter
  // would end at the wrong heap.
  mgrGarbage.addGarbage(x + 20, y, STONE, 1);
  mgrGarbage.addGarbage(x + 300, y, BOTTLES, 5);
  await play.step(2);
  expect(play.tips.filter((tip) => tip.includes('饱腹-3，健康-2'))).toHaveLength(1);
  mgrPlot.unlockNewTaskId(BOTTLES_ARE_NOT_SHY);
  mgrPlot.leadToTask(BOTTLES_ARE_NOT_SHY);
  // Only x is compared, which is enough to tell the bottles at 300 from the stone at 20.
  expect(play.world.role!.target).toMatchObject({ x: x + 300 });
  await play.step(6);
  // Other things may lie there as well, such as a mushroom.
  const left = Object.values(mgrGarbage.garbages).map(({ itemId }) => itemId);
  // Only the two kinds placed here are compared: the bottles have been picked up on arrival, and
  // the stone is still there.
  expect(left.filter((id) => id === STONE || id === BOTTLES)).toEqual([STONE]);
});

it('near the first find a tip tells what picking up costs, but not for a red packet or in the evening', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGarbage, mgrGameTimer } = play.game;
  const { x, y } = play.world.role!;
  // Looks for a phrase from the part of the tip that names the cost, whatever the litter is.
  const heard = () => play.tips.filter((tip) => tip.includes('费点力'));
  for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
  mgrGarbage.addGarbage(x + 20, y, 5017, 1, -1, null, GARBAGE_TYPE.redBagYear2024);
  await play.step(1);
  // Each call of heard gives a new list, so this one keeps the state before the coins are placed.
  const packet = heard();
  // Two heaps, yet one tip is expected: the second heap must not repeat the cost.
  for (const aside of [20, 40]) mgrGarbage.addGarbage(x - aside, y, ItemConst.ITEM_ID_GOLD, 3);
  await play.step(1);
  const coins = heard();
  mgrGarbage.addGarbage(x + 20, y, 102, 6);
  // The time is given in seconds of the day, so this is 18:00.
  mgrGameTimer.setDayAndTime(1, 18 * 3600);
  await play.step(2);
  // Looks for the name of the litter and not for the cost, so that any tip about this heap would
  // be found.
  const evening = play.tips.filter((tip) => tip.includes('纸壳'));
  expect({ packet, coins, evening }).toEqual({ packet: [], coins: ['地上有金钱。捡一次费点力：饱腹-3，健康-2'], evening: [] });
});

it('a player who was too busy to read the tip is told the cost when they first pick something up', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGarbage, mgrBag } = play.game;
  for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
  const { x, y } = play.world.role!;
  // The long bubble keeps the player busy, so that the tip has no chance to show before the tap.
  play.world.role!.playBubble('鸡也在这站下。', 'normal', { seconds: 20, bUpdate: true });
  mgrGarbage.addGarbage(x + 20, y, 102, 4);
  await play.step(1);
  const heard = () => play.tips.filter((tip) => tip.includes('费点力')).length;
  const before = heard();
  await play.tap('buttonAction');
  // The bag is still empty right after the tap: the cost is told when picking up begins, not when
  // it ends.
  expect([before, heard(), mgrBag.getItemAmount(102)]).toEqual([0, 1, 0]);
});

it('a tip that a dialog interrupts is shown again afterwards, unless it was read', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrTip } = play.game;
  const isRead = () => play.texts().includes('地上有金钱');
  mgrTip.tellInPassing('地上有金钱');
  // Long enough for the tip to appear, but too short for it to count as read.
  await play.live({ seconds: 0.5 });
  const before = isRead();
  await play.open('vSettingDialog');
  await play.live({ seconds: 5 });
  // Checked while the dialog is open, where the tip must stay away.
  const meanwhile = isRead();
  play.closeAll();
  await play.live({ seconds: 1.5 });
  expect({ before, meanwhile, after: isRead() }).toEqual({ before: true, meanwhile: false, after: true });
  // Together with the 1.5 seconds above, the tip has now had time to be read.
  await play.live({ seconds: 0.5 });
  await play.open('vSettingDialog');
  play.closeAll();
  await play.live({ seconds: 1 });
  // After this second interruption it must not come back, unlike after the first.
  expect(isRead(), 'a third time').toBe(false);
});

it('litter lies near the place of arrival on the first morning', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGame, mgrGarbage } = play.game;
  const arrival = mgrGame.getPathPointData('role')!;
  // Litter counts only if it is within 700 of the arrival and on ground the player can walk on.
  const near = Object.values(mgrGarbage.garbages).filter(
    ({ x, y }) => Math.hypot(x - arrival.x, y - arrival.y) < 700 && mgrGame.isWalkable({ x, y }),
  );
  // At least four pieces are required.
  expect(near.length).toBeGreaterThan(3);
});

it('a tap meant for the close button of a dialog that has just closed opens nothing behind it', async () => {
  const play = await newGame({ slot: 1, gold: 0 });
  // The sale needs something to sell, and it is the sale that closes the dialog here.
  play.game.mgrBag.addItemAmount(101, 7, '');
  await play.open('vGarbageSaleDialog', {});
  // Taken while the dialog is open, because the position of its button is needed after it has
  // closed.
  const disc = play.view('vGarbageSaleDialog').buttonClose.node.toWorld({ x: 0, y: 0 });
  await play.tap('vGarbageSaleDialog/buttonSale');
  await play.until('it has closed', () => play.dialogs().length === 0, 2);
  await play.step(1.5);
  await play.tap(disc);
  await play.step(0.5);
  expect(play.dialogs()).toEqual([]);
  // Now the pause after closing is over, and the same tap has to work again.
  await play.step(2.5);
  await play.tap(disc);
  await play.step(0.5);
  // The counterpart to the check above: without something to open at this spot, the first tap
  // would prove nothing.
  expect(play.dialogs(), 'something lies there').toHaveLength(1);
});

it('the scrapyard buys what is in the bag now, not what was there when the dialog opened', async () => {
  const play = await newGame({ slot: 1, gold: 0 });
  const { mgrBag, mgrBuff, mgrRadioStation } = play.game;
  const GOOD_SELLER = 704002126;
  mgrBag.addItemAmount(101, 8, '');
  mgrBag.addItemAmount(104, 1, '');
  // Raises the price, so that the sum below also depends on the buff.
  mgrBuff.addBuff(GOOD_SELLER);
  await play.open('vGarbageSaleDialog', {});
  // Leaves 4 of the 8 bottles that were there when the dialog opened.
  mgrBag.addItemAmount(101, -4, '');
  // Takes the single piece of item 104 out of the sale, so it must still be in the bag afterwards.
  await play.tap('vGarbageSaleDialog/nodeSaleOperation4/less');
  await play.tap('vGarbageSaleDialog/buttonSale');
  // 4 bottles at 0.5 make 2, and with the buff 2.1 is expected before settlement. Selling the 8
  // from the opening would bring about twice as much.
  expect({ bottles: mgrBag.getItemAmount(101), otherLitter: mgrBag.getItemAmount(104), gold: mgrBag.getItemAmount(2) }).toEqual({
    bottles: 0,
    otherLitter: 1,
    gold: expect.closeTo(mgrRadioStation.settlement('GARBAGE_COLLECTION_PRICE', 2.1), 2),
  });
});

it('a player who walks off while picking something up still gets it', async () => {
  const play = await newGame();
  await play.scene('town');
  await play.step(1);
  const { mgrGame, mgrGarbage, mgrBag } = play.game;
  const { x, y } = mgrGame.getPathPointData('role')!;
  for (const step of [20, 40]) mgrGarbage.addGarbage(x + step, y, 101, 1);
  await play.step(1);
  await play.tap('buttonAction');
  // The player walks off right after the tap, while picking up is still going on.
  await play.key('d', 0.3);
  await play.step(1);
  // One piece and not two: walking past the second must not pick it up.
  expect(mgrBag.getItemAmount(101)).toBe(1);
  // Shows that the interruption doesn't block the next pick.
  await play.tap('buttonAction');
  await play.step(3);
  expect(mgrBag.getItemAmount(101)).toBe(2);
});

it('a tap on distant litter picks it up, and a tap beside it only leads there', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 10 });
  const { mgrGarbage, mgrBag, mgrPlot, mgrPerform, mgrGame } = play.game;
  // Keeps new tasks from starting and, with the next line, performances from playing, as either
  // could interrupt the walk.
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPerform.isSeenToday = () => true;
  play.closeAll();
  const { world } = play;
  const { x, y } = mgrGame.getPathPointData('role')!;
  for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
  mgrGarbage.addGarbage(x, y, 101, 3);
  const held: number[] = [];
  // The tap beside the heap comes first, because the direct one removes the heap.
  for (const beside of [45, 0]) {
    // Both rounds start at the same distance of 200, so only the place of the tap differs.
    world.transmitToPos(x - 200, y);
    await play.step(1);
    world.touchMap({ x: x + beside, y: y + 12 });
    await play.step(6);
    held.push(mgrBag.getItemAmount(101));
  }
  // 0 after the tap 45 to the side, 3 after the tap on the heap.
  expect(held).toEqual([0, 3]);
});

it("litter that the player can't reach disappears, and so does litter whose last day is over", async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrGame, mgrGarbage, mgrGameTimer } = play.game;
  const door = mgrGame.getPathPointData('BuildingHospital')!;
  for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
  // This piece and the next share a reachable spot, so only the last day of the second can explain
  // a different fate. The third lies 150 away from the door, where the player can't get to.
  mgrGarbage.addGarbage(door.x, door.y, 101, 1);
  mgrGarbage.addGarbage(door.x, door.y, 102, 1, -1, 4);
  mgrGarbage.addGarbage(door.x, door.y + 150, 103, 1);
  mgrGarbage.clearOverdue();
  // Counted before the day changes: on day 3 no piece is overdue yet, so all three remain.
  const today = Object.values(mgrGarbage.garbages).length;
  mgrGameTimer.setDayAndTime(4, 30_000);
  mgrGarbage.clearOverdue();
  mgrGarbage.clearGarbageInPath();
  // On day 4 the piece with that limit goes as overdue and the one out of reach is cleared from
  // the path, which leaves item 101.
  expect([today, Object.values(mgrGarbage.garbages).map(({ itemId }) => itemId)]).toEqual([3, [101]]);
});

it("a found letter opens at once and doesn't go into the bag", async () => {
  const play = await newGame({ slot: 1 });
  await play.scene('town');
  await play.step(1);
  const { mgrGame, mgrGarbage, mgrBag } = play.game;
  const { x, y } = mgrGame.getPathPointData('role')!;
  mgrGarbage.addGarbage(x + 20, y, 5017, 1);
  await play.step(1);
  await play.tap('buttonAction');
  await play.appears('vEnvelopeDialog/buttonOk');
  // The letter has also left the street, so it can't be found a second time.
  expect([mgrBag.getItemAmount(5017), mgrGarbage.getItemAmountInMap(5017)]).toEqual([0, 0]);
});

it('a sand carrier loses sand on the way, but not while enough of it lies in the streets', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 9 });
  const { mgrGame, mgrGarbage, mgrGameTimer } = play.game;
  // The type under which lost sand is counted, and under which the test adds more below.
  const SAND = 1;
  // Moves the clock to an hour of day 3, lets the game run for 20 seconds and returns how much
  // sand then lies about.
  const hoursLater = async (hour: number) => {
    await play.closeAll();
    mgrGameTimer.setDayAndTime(3, hour * 3600);
    await play.live({ seconds: 20 });
    return mgrGarbage.getGarbageAmount(SAND);
  };
  const lost = await hoursLater(13);
  expect(lost).toBeGreaterThan(0);
  const { x, y } = mgrGame.getPathPointData('role')!;
  // Fills up to exactly 14, whatever the carrier has lost so far: after 3 pieces the loop adds 11.
  for (let i = lost; i < 14; i++) mgrGarbage.addGarbage(x, y, 104003310, 1, -1, null, SAND);
  // Any further loss would make it 15 or more.
  expect(await hoursLater(17)).toBe(14);
});

it('a step that asks for litter leads to lost building material if nothing else lies about', async () => {
  const play = await newGame({ slot: 1, day: 1, hour: 10 });
  const [STEP, BRICKS] = [206_101_040, 104_003_301];
  const { mgrPlot, mgrGarbage } = play.game;
  play.closeAll();
  const { x, y } = play.world.role!;
  for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
  // The step leads to the nearer of the two heaps, even before the player has taken a step.
  mgrGarbage.addGarbage(x + 3000, y, BRICKS, 1, -1, null, GARBAGE_TYPE.sand);
  // Both heaps are of the same item, so the amount of 2 tells the near one from the far one in the
  // check below.
  mgrGarbage.addGarbage(x + 60, y, BRICKS, 2, -1, null, GARBAGE_TYPE.sand);
  mgrPlot.unlockNewTaskId(STEP);
  mgrPlot.leadToTask(STEP);
  // Just long enough for the target to be set, so that the player hasn't reached the heap yet.
  await play.step(0.1);
  expect(play.world.role!.target).toMatchObject({ itemId: BRICKS, amount: 2 });
});

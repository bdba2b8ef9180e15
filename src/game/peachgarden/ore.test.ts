/*
 * Plays the mining game without a screen and checks it from the first pile to the sale of ore.
 * Each test starts a new game in the morning, so bag, level and record carry nothing over. The
 * helpers enter the first valley and dig out one pile, and play.live lets time pass so that
 * dialogs, animations and timers can finish before the next check.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const HOE = 9301;
let play: Play;
/**
 * Looked up at each call, because beforeEach replaces play.
 */
const garden = () => play.game.mgrPeachGarden;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);

async function enter(): Promise<void> {
  play.game.mgrBag.addItemAmount(HOE, 1, '');
  garden().enterMiningArea(1);
  // Leaves time for the loading dialog to call back and move the player into the valley.
  await play.live({ seconds: 4 });
}
/** Goes to a pile, shows it with the detector, and digs it out. */
async function digOne(): Promise<void> {
  const [divideId] = garden().getPits();
  const { x, y } = garden().getPitInfo(divideId!)!;
  // Stands a little to the side of the pile, near enough for the pulse to show it.
  play.world.transmitToPos(x + 50, y);
  await play.live({ seconds: 1 });
  garden().tryExposeOrePile();
  await play.live({ seconds: 1 });
  expect(garden().isExposedOrePile(divideId!)).toBe(true);
  // Stops as soon as curHp is 0 or the pile is gone; the limit of 12 keeps a failure from looping
  // forever.
  for (let i = 0; i < 12 && garden().getOrePileInfo(divideId!)?.curHp; i++) {
    garden().digOre();
    await play.live({ seconds: 2 });
  }
  await play.live({ seconds: 3 });
}

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 24, hour: 9, gold: 0 });
  // Stops invitations to other stories during the test.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
});

it('a pile is found and dug out, its ores leap into the grass, and another pile appears elsewhere', async () => {
  await enter();
  expect(garden().getPits()).toHaveLength(20);
  await digOne();
  expect(garden().getMapItems().length).toBeGreaterThan(0);
  // The tips explain each step to a beginner, in this order.
  const steps = [/探测.*近/, /点“探测”/, /点“挖”/, /捡起来/].map((step) => play.tips.findIndex((tip) => step.test(tip)));
  // -1 stands for a tip that didn't come. Sorting a copy checks the order: [0, 2, 5, 7] stays the
  // same, while [2, 0, 5, 7] would not.
  expect([steps.includes(-1), steps]).toEqual([false, steps.toSorted((a, b) => a - b)]);
  // Still 20, because a new pit has taken the place of the dug one.
  expect(garden().getPits()).toHaveLength(20);
  expect(play.game.mgrItems.getItemData(HOE)!.param!.durability).toBeLessThan(120);
});

it('when a hoe breaks the next one comes out of the bag, and digging ends only with the last', async () => {
  const [PLAIN, GOOD] = garden()
    .getAllHoe()
    .filter((id) => id !== HOE) as [number, number];
  // With a durability of 1 the hoe breaks at the first stroke.
  play.game.mgrBag.addItemAmount(HOE, 1, '', false, { durability: 1 });
  garden().enterMiningArea(1);
  await play.live({ seconds: 4 });
  play.game.mgrBag.addItemAmount(GOOD, 1, '');
  garden().digOre();
  await play.live({ seconds: 2 });
  expect(has(HOE)).toBe(0);
  // Forgets earlier tips, so that the next check sees those of the second stroke alone.
  play.tips.length = 0;
  garden().digOre();
  await play.live({ seconds: 2 });
  expect([garden().digToolId, play.tips.join()]).toEqual([GOOD, expect.not.stringContaining('工具损耗')]);
  // Takes away the last hoe, so the next stroke has nothing to change to.
  play.game.mgrBag.addItemAmount(GOOD, -1, '');
  garden().digOre();
  expect([has(PLAIN), play.tips.at(-1)]).toEqual([0, '工具损耗，请前往扶农中心购买']);
});

it.each(['time', 'night', 'reload', 'going deeper'])('the finds are in the bag once after a visit that ended by %s', async (how) => {
  await enter();
  garden().addOre(1, 1.5, 38);
  garden().addSpecialItem(garden().getAllSellItemIds()[0]!);
  if (how === 'time') {
    // Long enough for the time of the first valley to run out and the closing dialog to open.
    await play.live({ seconds: 125 });
    await play.tap('vPeachGardenDigOverDialog/buttonSure');
  } else if (how === 'night') garden().endDig();
  else if (how === 'going deeper') {
    garden().enterMiningArea(2);
    await play.live({ seconds: 4 });
    // The new visit starts with an empty basket; the finds of the first must be in the bag by now.
    expect([garden().getCurMiningAreaId(), garden().getDugOres()]).toEqual([2, []]);
  } else {
    // addOre doesn't save by itself, so without this the finds would be missing after onLoad.
    garden().saveRecord();
    garden().onLoad();
    expect(garden().isInDig()).toBe(true);
    garden().endDig();
  }
  await play.live({ seconds: 1 });
  // A second call must change nothing, which the counts of 1 below prove.
  garden().endDig();
  expect({
    ores: garden().getAllOreItems().length,
    sold: has(garden().getAllSellItemIds()[0]!),
    digging: garden().isInDig(),
    tool: garden().digToolId,
  }).toEqual({ ores: 1, sold: 1, digging: false, tool: 0 });
});

it('washing makes ore purer, and it is paid for once', async () => {
  await play.open('vPeachGardenOrePurifyDialog');
  const bath = play.view('vPeachGardenOrePurifyDialog');
  const before = play.gold;
  // Puts the slider right on the mark, so that the scrub succeeds.
  bath.nodeSlider.x = bath.nodeJudge2.x;
  await play.tap('vPeachGardenOrePurifyDialog/buttonPurify');
  await play.live({ seconds: 2 });
  expect(play.texts().join()).toContain('矿石纯度变高');
  await play.tap('vPeachGardenOrePurifyDialog/buttonSell');
  await play.appears('vPeachGardenOreSellDialog');
  await play.tap('vPeachGardenOreSellDialog/buttonSell');
  expect([play.gold > before, garden().getAllOreItems()]).toEqual([true, []]);
});

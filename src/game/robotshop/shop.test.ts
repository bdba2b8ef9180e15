/*
 * Plays the shop through its dialogs, by tapping buttons and reading texts, tips and the bag. Each
 * test makes its own game, so none depends on another. The first goes the whole way from the
 * street into the shop, while most of the others put items into the bag and go straight to the
 * dialog with `visit`. The short steps between taps let dialogs open or close before the next
 * check.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const [HONG, TELEVISION, FRIDGE] = [36, 728_001_001, 233_001_010];
const [SCREWDRIVER, LUCKY_SCREW, WISDOM] = [104_003_002, 128_051_001, 128_051_002];
const [KEY, FAN, KEY_PLAN, SCOOTER] = [128_052_001, 128_052_002, 128_053_001, 121];
const STEPS = [228_050_010, 228_050_020, 228_050_030];
const DIALOG = 'vSecondHandDisassemblyDialog';

const give = (play: Play, ...things: [id: number, amount: number][]) => {
  for (const [id, amount] of things) play.game.mgrBag.addItemAmount(id, amount, '');
};
/**
 * The explanation has to be marked as done before the dialog opens; otherwise it would come up
 * first, as it does in the first test.
 */
const visit = async (play: Play) => {
  play.game.mgrDisassemblyRegroup.openExplain();
  await play.open(DIALOG);
};

it('小光 invites a player who owns second-hand things into his shop, and later tells them about a fridge', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 10, gold: 100 });
  play.game.mgrSecondHand.buySecondItem(HONG, TELEVISION, 80);
  await play.until('小光 asks', () => play.texts().includes('哔？'), 20);
  await play.tap('现在就去');
  await play.live({ seconds: 1 });
  await play.closeAll();
  const { x, y } = play.game.mgrGame.getPathPointData('BuildingRobotShop')!;
  /** Waits until an offer is shown, past scenes and dialogs of the street, and chooses it. */
  const find = async (option: string) => {
    // Gives up after 30 rounds, so a missing offer ends in a failed tap below instead of an
    // endless loop.
    for (let i = 0; i < 30 && !play.texts().includes(option); i++) {
      // The order matters where several are shown: a running scene is skipped first, then the shop
      // is entered, and talking comes last.
      const button = ['跳过', '机器人小铺', '说话'].find((one) => play.shows(one));
      // A button can vanish between the look and the tap. The failure is ignored, since the next
      // round looks again.
      if (button) await play.tap(button).catch(() => {});
      else play.world!.transmitToPos(x, y);
      await play.live({ seconds: 1 });
    }
    await play.tap(option);
    await play.live({ seconds: 1 });
  };
  await find('你是在看我的包？');
  await find('想买？');
  await play.tap('收下');
  await find('看看');
  await play.appears('vDisassemblyExplainDialog', 10);
  for (let i = 0; i < 4; i++) await play.tap('vDisassemblyExplainDialog/buttonNext');
  await play.tap('vDisassemblyExplainDialog/buttonOk');
  await play.step(0.5);
  expect(await play.faults()).toEqual([]);
  // No tools were put into the bag by this test, so the ones used up here were gained on the way
  // into the shop.
  await play.tap(`${DIALOG}/buttonDisassembly`);
  await play.until('the parts', () => play.shows('vDisassemblyGetItemDialog/buttonSure'), 5);
  expect(play.texts()).toContain('哔哔--零件：猫，一只。');
  await play.tap('vDisassemblyGetItemDialog/buttonSure');
  await play.step(0.5);
  expect(play.texts()).toContain('包里没有能拆的旧货');
  give(play, [KEY, 1]);
  await play.closeAll();
  // Rewards are taken in the order of the steps. In each round the reward comes before the check,
  // as the literal is evaluated from left to right. A negative result would mean that there was no
  // reward.
  for (const step of STEPS)
    expect({ step, rewarded: play.game.mgrPlot.obtainTaskReward(step) >= 0, finished: play.game.mgrPlot.isTaskFinished(step) }).toEqual({
      step,
      rewarded: true,
      finished: true,
    });
  expect(play.game.mgrPlot.isTaskObtain(FRIDGE)).toBe(true);
}, 120_000);

it('if no material came out of a thing, the dialog offers no video for more', async () => {
  const play = await newGame({ slot: 1, day: 60 });
  // Opened directly with an empty list, so the case doesn't depend on draws.
  await play.open('vDisassemblyGetItemDialog', { itemInfos: [], disassemblyItme: TELEVISION });
  expect(play.texts()).toContain('什么也没拆出来!');
  expect(play.shows('vDisassemblyGetItemDialog/buttonAdd')).toBe(false);
  await play.tap('vDisassemblyGetItemDialog/buttonSure');
  await play.step(0.5);
  expect(play.dialogs()).toEqual([]);
});

it('after the last thing of a kind, nothing else is taken apart before the player chooses it', async () => {
  const play = await newGame({ slot: 1, day: 60 });
  const RADIO = 728_001_002;
  for (const kind of [TELEVISION, RADIO]) play.game.mgrSecondHand.buySecondItem(HONG, kind, 60);
  // More tools than both things need, so a lack of them can't be the reason why the button is
  // gone.
  give(play, [SCREWDRIVER, 9]);
  await visit(play);
  await play.tap(`${DIALOG}/buttonDisassembly`);
  await play.tap('vDisassemblyGetItemDialog/buttonSure');
  await play.step(1.5);
  // The radio is still in the bag, yet the button stays hidden: the choice doesn't move on to it
  // by itself, so a quick second tap can't cost the player another thing.
  expect([play.shows(`${DIALOG}/buttonDisassembly`), play.texts().includes('还拆吗？')]).toEqual([false, true]);
  // The cell is found by its data, not by its place in the list, which may change as things are
  // used up.
  const [radio] = play.view(DIALOG).nodeHaveItemList.getActiveCellsByFilter(({ data }) => data === RADIO);
  await play.tap(radio!.toWorld({ x: 0, y: 0 }));
  expect(play.shows(`${DIALOG}/buttonDisassembly`)).toBe(true);
});

it('a video gives the same materials again and closes the dialog', async () => {
  const play = await newGame({ slot: 1, day: 60 });
  play.game.mgrSecondHand.buySecondItem(HONG, TELEVISION, 80);
  give(play, [SCREWDRIVER, 2]);
  play.game.mgrDisassemblyRegroup.tryDisassemblySecondHand(TELEVISION);
  await play.until('the offer', () => play.shows('vDisassemblyGetItemDialog/buttonAdd'), 5);
  // Read after the first gain and before the video, so that the same amount once more makes
  // exactly double.
  const screws = play.game.mgrBag.getItemAmount(104_003_201);
  await play.tap('vDisassemblyGetItemDialog/buttonAdd');
  await play.until('the end of the video', () => !play.shows('vDisassemblyGetItemDialog'), 90);
  expect(play.game.mgrBag.getItemAmount(104_003_201)).toBe(2 * screws);
});

it('lucky screws raise the chance to 100 % at most, and a module is previewed before it is fitted', async () => {
  const play = await newGame({ slot: 1, day: 60, gold: 500 });
  give(play, [KEY_PLAN, 1], [LUCKY_SCREW, 2], [128_050_008, 2], [104_003_202, 2], [104_003_201, 8], [SCOOTER, 1]);
  await visit(play);
  await play.tap('组件合成');
  const dialog = play.view(DIALOG);
  // Only two screws are there: 65 + 2 * 5 = 75 percent, and the third tap brings just the tip.
  for (let i = 0; i < 3; i++) await play.tap(`${DIALOG}/buttonAddScrewAmount`);
  expect([dialog.labelSuccessAmount.string, play.tips.at(-1)]).toEqual(['75%', '我得再去码头整点螺丝']);
  give(play, [LUCKY_SCREW, 9]);
  // Two screws are already in, so five of these taps reach 7 screws and 100 percent. The sixth is
  // refused although the bag holds more.
  for (let i = 0; i < 6; i++) await play.tap(`${DIALOG}/buttonAddScrewAmount`);
  expect([dialog.labelSuccessAmount.string, play.tips.at(-1)]).toEqual(['100%', '已百无一失']);
  await play.tap(`${DIALOG}/buttonCompound`);
  await play.appears('vDisassemblyCompoundModuleOverDialog');
  await play.step(1);
  expect(play.texts()).toContain('做好了');
  await play.tap('vDisassemblyCompoundModuleOverDialog/buttonSure');
  await play.step(0.5);
  // 2 + 9 = 11 screws were given and 7 used up, so the taps that were refused cost nothing.
  expect(play.game.mgrBag.getItemAmount(LUCKY_SCREW)).toBe(4);

  await play.tap('载具组装');
  await play.tap(`${DIALOG}/slot1`);
  await play.tap('vDisassemblySlotMouleItem');
  // Both speeds are read while the key is only chosen; `next` is compared again once it is really
  // fitted.
  const [now, next] = [Number(dialog.labelCurSpeed.string), Number(dialog.labelNextSpeed.string)];
  expect(next - now).toBe(25);
  expect(await play.faults()).toEqual([]);
  // Fitting has a chance below 100 percent, so the draw is forced to succeed.
  play.machine.force(0);
  await play.tap(`${DIALOG}/buttonEquip`);
  await play.step(0.2);
  expect([Number(dialog.labelCurSpeed.string), play.game.mgrBag.getItemAmount(KEY)]).toEqual([next, 0]);
  // A second module of the same kind is refused before anything is spent.
  give(play, [FAN, 1]);
  await play.tap('物品拆卸');
  await play.tap('载具组装');
  // The first tap on a locked slot asks about unlocking it, and the later one on the open slot
  // leads to the modules.
  await play.tap(`${DIALOG}/slot2`);
  await play.tap('确认');
  await play.step(0.5);
  // Unlocking the second slot took 300 of the 500 gold; nothing before it cost money.
  expect(play.gold).toBe(200);
  await play.tap(`${DIALOG}/slot2`);
  await play.tap('vDisassemblySlotMouleItem');
  expect([play.tips.at(-1), play.game.mgrBag.getItemAmount(FAN)]).toEqual(['当前载具已装备该类型载具，先拆卸再安装吧', 1]);
});

it('the counter sells ten at once and buys parts back, and 小光 says his lines in turn', async () => {
  const play = await newGame({ slot: 2, day: 76, gold: 500 });
  give(play, [128_050_001, 7], [WISDOM, 1]);
  await visit(play);
  await play.tap('组装商店');
  await play.tap('螺丝刀');
  await play.appears('vDisassemblyShopStelectAmountDialog');
  await play.step(1);
  // Sets the amount on the picker itself, which must also renew the total: 10 * 12 = 120.
  play.view('vDisassemblyShopStelectAmountDialog').picker.value = 10;
  expect(play.texts()).toContain('总价:120.00');
  await play.tap('vDisassemblyShopStelectAmountDialog/buttonOk');
  await play.step(1);
  await play.tap('收下');
  await play.step(1);
  expect([play.gold, play.game.mgrBag.getItemAmount(SCREWDRIVER)]).toEqual([380, 10]);
  await play.tap(`${DIALOG}/buttonRecycle`);
  await play.tap('vDisassemblyItemSellDialog/buttonItem');
  await play.tap('vDisassemblyItemSellDialog/buttonSellAll');
  // Seven pieces at 3 gold each add 21 to the 380 left after the purchase.
  expect(play.gold).toBe(380 + 7 * 3);
  await play.tap('vDisassemblyItemSellDialog/buttonClose');
  await play.step(0.5);
  const lines: string[] = [];
  // Three taps suffice to show two lines taking turns: the second differs from the first, and the
  // third is the first again.
  for (let i = 0; i < 3; i++) {
    await play.tap(`${DIALOG}/buttonRole`);
    lines.push(play.view(DIALOG).label.string);
  }
  expect([lines[0] === lines[2], lines[0] !== lines[1]]).toEqual([true, true]);
});

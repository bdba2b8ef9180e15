/*
 * Plays the timber workshop through a headless game: buying logs, sawing them, being paid, and the
 * refund before the flood. Setup gives each test a fresh morning with 1000 gold, and `enter` then
 * puts logs in stock and opens the workshop with a log of known shape. That shape is 500 by 100
 * with one knot from 224 to 276, so weights and earnings can be worked out by hand. Game time
 * moves only when a test steps it, which is why waits follow the taps.
 */
import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const CUT = 6;
/** 元 for each unit of weight. */
const PINE = 0.56;
/**
 * Replaced before each test, and once more in those that need another start. `hall` and `logs`
 * read it when called, so they follow the change.
 */
let play: Play;
const hall = () => play.view('vMaterialWoodWorkshopDialog');
const logs = (): number => play.game.mgrMaterialsFactory.getHaveWoodNum();

const begin = mornings({ slot: 1, day: 24, hour: 9, gold: 1000 });
beforeEach(async () => {
  play = await begin();
  const { mgrMaterialsFactory: factory, mgrAd } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  factory.openedWoodExplain();
  factory.addFlowVolume(1, 300);
});
async function enter(...woodIds: number[]): Promise<void> {
  const { mgrMaterialsFactory: factory } = play.game;
  // Stock and shape must be set before the dialog opens. The fixed shape makes every log a pine,
  // whatever its id, hence the single price `PINE`.
  factory.addWoods(woodIds);
  // A log with one flaw, in its middle.
  factory.generateWoodInfo = () => ({
    prefabUrl: 'woodPine',
    width: 500,
    height: 100,
    flaws: [{ icon: 'game/woodworks/knot1', x: 250, y: 0, scale: 1 }],
  });
  await play.open('vMaterialWoodWorkshopDialog');
  await play.step(1.6);
}
/** Cuts at this distance from the left end. */
async function cutAt(x: number): Promise<void> {
  // Moves the log under the saw, not the saw. For 280 the log goes to -30, the saw is then 30
  // right of its middle, and 30 + 250 gives 280 from the left end.
  hall().wood!.node.x = 250 - x;
  await play.tap('vMaterialWoodWorkshopDialog/buttonCutting');
  await play.step(2.2);
}

it('two cuts remove a knot, and the clean wood is sold', async () => {
  await enter(2);
  await cutAt(280);
  // The right piece is 220 long: 220 * 100 / 250 = 88. The cut is paid at once, the wood not yet.
  expect({ cleanWood: hall().balanceWoodWeight, logs: logs(), gold: play.gold }).toEqual({ cleanWood: 88, logs: 0, gold: 1000 - CUT });
  await cutAt(220);
  // The piece from 220 to 280 holds the knot and adds nothing. The rest, 220 long, adds another
  // 88.
  expect(hall().balanceWoodWeight).toBe(176);
  await play.step(3);
  // 176 * 0.56 = 98.56, rounded up to 99, so the player ends with 1000 - 12 + 99 = 1087.
  const earned = Math.ceil(176 * PINE);
  expect([play.gold, play.shows('vMaterialWoodOverDialog')]).toEqual([1000 - 2 * CUT + earned, true]);
  // The turnover counts the profit after the cuts, here 99 - 12 = 87.
  expect(play.game.mgrMaterialsFactory.getFlowVolume(2)).toBe(earned - 2 * CUT);
  await play.tap('vMaterialWoodOverDialog/buttonOk');
  await play.step(1);
  expect([play.shows('vMaterialWoodWorkshopDialog'), play.gold]).toEqual([false, 1000 - 2 * CUT + earned]);
});

it('a cut beside the log costs its price, and an untouched log is kept', async () => {
  await enter(2, 2);
  // Puts the saw at 650 from the left end, beyond the log's 500, so nothing is cut off.
  hall().wood!.node.x = -400;
  await play.tap('vMaterialWoodWorkshopDialog/buttonCutting');
  await play.step(2.2);
  expect({ gold: play.gold, logs: logs(), cleanWood: hall().balanceWoodWeight }).toEqual({ gold: 1000 - CUT, logs: 1, cleanWood: 0 });
  play.closeAll();
  expect(logs()).toBe(1);
});

it('pays for a finished log on the scales, also when the night ends the shift', async () => {
  await enter(2);
  await cutAt(280);
  await cutAt(220);
  // Taken before the finished log is paid, as the hall is closed without the wait that the first
  // test has. The settlement has to pay for it, and only once.
  const before = play.gold;
  play.closeAll();
  await play.step(4);
  expect(play.gold).toBe(before + Math.ceil(176 * PINE));
});

// Having exactly the price is not enough; with 1 more the lot is bought and that 1 is left.
it.each([
  { money: 0, says: '余额不足!', bought: 0 },
  { money: 1, says: '', bought: 1 },
])('sells a lot only if the player has more than its price, here $money 元 more', async ({ money, says, bought }) => {
  const { mgrMaterialsFactory: factory } = play.game;
  const lot = factory.getWoodIds(2);
  play.gold = factory.getWoodsPrice(2) + money;
  await play.open('vMaterialWoodSelectDialog', { woodsId: 2 });
  await play.tap('整批买下');
  // A player without the money is not asked.
  if (says) expect([play.tips.includes(says), play.shows('vPromptDialog')]).toEqual([true, false]);
  else await play.tap('确定');
  await play.step(0.5);
  expect([logs(), play.gold]).toEqual(bought ? [lot.length, 1] : [0, factory.getWoodsPrice(2)]);
});

it('work for the town is paid by the pound, and its cuts are free', async () => {
  await enter(2);
  play.closeAll();
  await play.settle();
  await play.open('vMaterialWoodWorkshopDialog', { bTakeWood: true });
  await play.step(1.6);
  await play.tap('vMaterialWoodWorkshopDialog/buttonExplain');
  const told = () => play.texts().join();
  for (let page = 0; page < 2; page++) await play.tap('vMaterialWoodExplainDialog/buttonRight');
  expect([told().includes('这些木料不卖'), told().includes('过秤卖掉')]).toEqual([true, false]);
  await play.tap('vMaterialWoodExplainDialog/buttonOk');
  await cutAt(280);
  await cutAt(220);
  expect(told()).toContain('0.2元');
  await play.appears('vWorkEndDialog', 6);
  await play.settle();
  await play.step(0.2);
  expect(told()).toContain('锯出2块木料');
  // 176 * 0.2 = 35.2, and the wage is rounded to 35. The gold rises by just that, since neither
  // cut was charged.
  expect({ wage: play.view('vWorkEndDialog').labelWage.string, gold: play.gold }).toEqual({ wage: '35', gold: 1035 });
});

// At 238 the rings cover the end from about 219, and the knot begins at 224, so none of it shows.
// At 255 they begin at 236 and leave 12 of the knot visible, more than the 3 that are tolerated.
it.each([
  { left: 'the end face hides what is left of the knot', at: 238, clean: true },
  { left: 'half a knot looks out', at: 255, clean: false },
])('knows whether a log is clean after a cut where $left', async ({ at, clean }) => {
  await enter(2);
  await cutAt(at);
  await play.step(3);
  expect(play.shows('vMaterialWoodOverDialog')).toBe(clean);
});

it("before the flood the player's logs are paid back, and no more are sold", async () => {
  // A new game drops what the setup did, so the turnover is added again below.
  play = await newGame({ slot: 1, day: 95, hour: 9, gold: 1000 });
  const { mgrMaterialsFactory: factory, mgrCataclysm2, mgrGuide, GameProxy } = play.game;
  factory.addFlowVolume(1, 300);
  factory.addWoods(Array<number>(20).fill(2));
  const dealers = Object.values(play.table('fix_NPC_option_db')).filter(({ name }) => name === '看木材');
  const sell = () => dealers.map((offer) => GameProxy.isOffered(offer));
  expect(sell()).toEqual([true, true]);
  mgrCataclysm2.tryTipEnter();
  await play.tap('vPromptDialog/开启');
  await play.until('the warning', () => mgrCataclysm2.isInCountDown(), 60);
  // The countdown stops the sale at once, but the logs stay until the new start.
  expect([sell(), logs()]).toEqual([[false, false], 20]);
  mgrCataclysm2.setNewStartDay();
  // 20 logs bring back 900, which is 45 each.
  expect([logs(), play.gold]).toEqual([0, 1900]);
  // A save that was past the flood before logs were paid back gets its money later.
  await play.appears('vStoryDialog', 30);
  await play.tap('vStoryDialog/跳过');
  factory.addWoods([1, 2]);
  mgrGuide.forceFinishGuide(GUIDE.opening);
  // The refund comes while the game runs on, so dialogs are closed and time passes until the logs
  // are gone. Ten rounds are the limit; after that the check below fails. Two logs at 45 make
  // 1990.
  for (let i = 0; i < 10 && logs() > 0; i++) {
    play.closeAll();
    await play.live({ seconds: 6 });
  }
  expect([play.gold, play.texts().includes('退的木头钱')]).toEqual([1990, true]);
}, 60_000);

it('a player without logs is shown the way to the timber yard', async () => {
  play = await newGame({ slot: 1, day: 24, hour: 9, gold: 1000 });
  play.game.mgrMaterialsFactory.addFlowVolume(1, 300);
  await play.open('vMaterialSelectDialog');
  await play.tap('vMaterialSelectDialog/button2');
  expect(play.tips.at(-1)).toBe('剩余木材不足,无法进入车间!');
  await play.tap('vPromptDialog/去木材场');
  await play.until('he stands before them', () => play.texts().includes('大木头') || play.texts().includes('小木头'), 120);
  expect(play.dialogs()).not.toContain('vMaterialSelectDialog');
}, 60_000);

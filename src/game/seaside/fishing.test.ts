import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, putAway, reopen } from '../../../test/closedPage';
import { hearInvitation } from '../../../test/hearInvitation';

const ROD = 126001001;
const WORM = 126001011;
const GOLD = ItemConst.ITEM_ID_GOLD;
/** A step that asks for fishing. */
const FISH = 225_002_020;

async function atTheRiver(gold: number, day = 8) {
  const play = await newGame({ slot: 1, day, hour: 9, gold });
  const { game } = play;
  const world = play.world;
  game.mgrBag.addItemAmount(ROD, 1, '', true);
  world.transmitToPos(2300, -260);
  await hearInvitation(play);
  await play.live({ seconds: 1 });
  return { play, game, world, role: world.role! };
}
type Day = Awaited<ReturnType<typeof atTheRiver>>;

/** Pays, sits down, and waits until the line can be cast. */
async function sitDown({ play, role }: Day): Promise<void> {
  await play.tap('buttonAction');
  await play.tap('vStoryDialog/开始钓鱼[100块]');
  await play.until('the role sits at the water', () => role.parts.fishing.canTossRod(), 10);
}
/** Catches one fish or boot: casts, pulls when the float goes under, and taps as often as a big fish needs. */
async function catchOne({ play, game, role }: Day): Promise<void> {
  await play.tap('buttonTossRod');
  await play.until('a fish bites', () => game.mgrFishing.eatStyle === 'real', 120);
  await play.tap('buttonRetractRod');
  while (role.parts.fishing.canRetractRodQuickly()) await play.tap('buttonRetractRod');
  await play.appears('vFishSuccessfulDialog', 10);
}
const rodOf = ({ game }: Day) => game.mgrItems.getItemData(ROD)?.param?.durability ?? 0;

it('a morning at the river costs one fee and wears the rod, and the market buys the fish by weight', async () => {
  const day = await atTheRiver(150);
  const { play, game, role } = day;
  await sitDown(day);
  expect(game.mgrBag.getItemAmount(GOLD)).toBe(50);
  const fresh = rodOf(day);
  let fish: ReturnType<typeof game.mgrItems.getAllItems> = [];
  // Sometimes the catch is a boot.
  while (fish.length === 0) {
    await catchOne(day);
    await play.tap('vFishSuccessfulDialog/buttonSure');
    fish = game.mgrItems.getAllItems([ItemConst.ITEM_FLAG_FISH], false);
  }
  expect(rodOf(day)).toBeLessThan(fresh);
  await play.tap('buttonEndtFish');
  expect([role.parts.fishing.isFishing(), game.mgrFishing.isPayedFishPosToday()]).toEqual([false, true]);

  const [{ itemId, param }] = fish as [(typeof fish)[number]];
  const worth = param!.weight! * game.mgrFishing.getPurchaseFishInfo(1, itemId).todayPrice;
  await play.open('vSeaFoodSupermarketDialog', { shopId: 1 });
  await play.tap(`vSeaFoodSupermarketDialog/${param!.weight!.toFixed(2)} kg`);
  await play.tap('vSeaFoodSupermarketDialog/buttonRent');
  await play.tap('vSeaFoodSupermarketDialog/buttonRent');
  expect(game.mgrBag.getItemAmount(GOLD)).toBeCloseTo(50 + worth, 1);
  expect(game.mgrItems.getAllItems([ItemConst.ITEM_FLAG_FISH], false)).toEqual([]);
});

it('the game asks before the player pays for a whole day of fishing just before nine in the evening', async () => {
  const { play, game } = await atTheRiver(150);
  game.mgrGameTimer.setDayAndTime(8, 20.7 * 3600);
  await play.tap('buttonAction');
  await play.tap('vStoryDialog/开始钓鱼[100块]');
  await play.tap('vPromptDialog/明天再来');
  expect([play.gold, game.mgrFishing.isPayedFishPosToday()]).toEqual([150, false]);
  await play.live({ seconds: 1 });
  await play.tap('buttonAction');
  await play.tap('vStoryDialog/开始钓鱼[100块]');
  await play.tap('vPromptDialog/坐下');
  expect([play.gold, game.mgrFishing.isPayedFishPosToday()]).toEqual([50, true]);
});

it("a player who fishes to pay a debt in two days isn't warned about the fee", async () => {
  const day = await atTheRiver(950, 5);
  expect(day.play.game.mgrTask.tellRisk(100)).toContain('后天晚上要还900块，拿出100块就差50块');
  await sitDown(day);
  expect(day.play.gold).toBe(850);
});

it('a player who walks away with a fish on the line still gets it', async () => {
  const day = await atTheRiver(150);
  const { play, game, role } = day;
  await sitDown(day);
  await play.tap('buttonTossRod');
  await play.until('a fish bites', () => game.mgrFishing.eatStyle === 'real', 120);
  await play.tap('buttonRetractRod');
  while (role.parts.fishing.canRetractRodQuickly()) await play.tap('buttonRetractRod');
  await play.until('it hangs on the line', () => game.mgrFishing.eatStyle === 'none', 3);
  await play.key('a', 0.2);
  await play.appears('vFishSuccessfulDialog', 1);
  expect(role.parts.fishing.isFishing()).toBe(false);
});

it('the hook comes up bare if no fish has bitten, and each cast uses up a worm', async () => {
  const day = await atTheRiver(150);
  const { play, game, role } = day;
  game.mgrBag.addItemAmount(WORM, 1, '', true);
  await sitDown(day);
  expect(role.parts.fishing.isUseBait(), 'who has worms uses them').toBe(true);
  await play.tap('buttonTossRod');
  await play.until('the line is out', () => role.parts.fishing.canRetractRod(), 5);
  expect([game.mgrBag.getItemAmount(WORM), role.parts.fishing.isUseBait()]).toEqual([0, false]);
  await play.tap('buttonRetractRod');
  await play.until('the rod is up again', () => role.parts.fishing.canTossRod(), 5);
  expect([play.dialogs(), rodOf(day)]).toEqual([[], 39]);
});

it.each([
  { who: 'without a rod', prepare: ({ game }: Day) => game.mgrBag.addItemAmount(ROD, -1, '', true), tip: '还没有鱼竿！' },
  { who: 'hungry', prepare: ({ game }: Day) => game.mgrPlayerState.setStateByType(2, 10), tip: '现在太饿了, 还是先去吃点东西吧!' },
])('a player who comes $who is sent away, and pays nothing', async ({ prepare, tip }) => {
  const day = await atTheRiver(150);
  prepare(day);
  await day.play.tap('buttonAction');
  expect(day.play.tips).toContain(tip);
  expect({ dialogs: day.play.dialogs(), gold: day.game.mgrBag.getItemAmount(GOLD) }).toEqual({ dialogs: [], gold: 150 });
});

it('a fishing step leads the player to the water, and before that to a rod', async () => {
  const { play, game, role } = await atTheRiver(160);
  const goalWith = (rods: number) => {
    game.mgrBag.addItemAmount(ROD, rods - game.mgrBag.getItemAmount(ROD), '', true);
    role.stopWalk();
    game.mgrPlot.leadToTask(FISH);
    return role.target;
  };
  game.mgrPlot.unlockNewTaskId(FISH);
  expect([goalWith(0), goalWith(1)]).toEqual(['NPCFishMan', 'FishingPos'].map((name) => play.game.mgrGame.getWayTo(name)));
});

it.each([
  { gold: 159, waits: '160块，还差1块', shows: '竹鱼竿' },
  { gold: 299, shows: '竹鱼竿' },
  { gold: 300, shows: '玻璃钢鱼竿' },
  { gold: 300, paid: true, shows: '玻璃钢鱼竿' },
  { gold: 420, paid: true, shows: '碳素鱼竿' },
])('with $gold 元 and no rod, the shop first shows the rod that leaves money for the fee: $shows', async ({ gold, waits, paid, shows }) => {
  const play = await newGame({ slot: 1, day: 8, hour: 9, gold });
  const { mgrPlot, mgrFishing } = play.game;
  if (paid) mgrFishing.setFishPosPayed();
  mgrPlot.unlockNewTaskId(FISH);
  await play.open('vGeneralShopDialog', { type: 16 });
  expect([mgrPlot.whyTaskWaits(FISH), play.view('vGeneralShopDialog').labelGood.string]).toEqual([waits, shows]);
});

it('fishing ends when the player walks away, and no line stays in the water', async () => {
  const day = await atTheRiver(150);
  const { play, game, role } = day;
  await sitDown(day);
  await play.tap('buttonTossRod');
  await play.live({ seconds: 2 });
  await play.key('a', 0.5);
  expect({ fishing: role.parts.fishing.isFishing(), walking: role.isWalking, eatStyle: game.mgrFishing.eatStyle }).toEqual({
    fishing: false,
    walking: true,
    eatStyle: 'none',
  });
});

it("closing the page before the first fish doesn't use up the only challenge of the day", async () => {
  const { play, role } = await atTheRiver(150);
  role.parts.fishing.startFishChallenge();
  const later = await reopen(closePage(play));
  await putAway(later);
  expect(later.world.role!.parts.fishing.isInFishChallenge()).toBe(true);
});

it.each(['by the night', 'with the page'] as const)('points of a fishing challenge become tickets, even when the challenge ends %s', async (how) => {
  const { play, game, role } = await atTheRiver(150);
  const tickets = (of: Play) => of.game.mgrBag.getItemAmount(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET);
  const before = tickets(play);
  for (const score of [500, 1000]) {
    role.parts.fishing.startFishChallenge();
    role.parts.fishing.onMsgFishSuccess({ fishId: game.mgrFishing.fishPool[1]![0]!.fishId, weight: 5 });
    await play.until('it is counted', () => role.parts.fishing.getFishChallengeScore() === score, 10);
    await play.tap('vFishSuccessfulDialog/buttonSure');
  }
  if (how === 'with the page') {
    const later = await reopen(closePage(play));
    await putAway(later);
    expect(tickets(later) - before).toBe(5);
  } else {
    game.mgrGameTimer.trySkipTime(12 * 3600);
    await play.live({ seconds: 2 });
    expect([tickets(play) - before, role.parts.fishing.isInFishChallenge()]).toEqual([5, false]);
  }
});

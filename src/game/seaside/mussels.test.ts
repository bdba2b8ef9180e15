/*
 * Plays the mussel stall and the pearl crafting in a headless game and checks what ends up in the
 * bag, the purse and the stall's counts. Some tests tap through the dialogs as a player would,
 * others call the manager directly, and several mix the two. A new `play` is begun before each
 * test, so nothing bought, opened or counted in one test reaches the next.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [RIVER, OLD, MOON, VIOLET] = [126_004_001, 126_004_004, 126_000_001, 126_004_103 + 1];
/**
 * Replaced in the middle of a test when the game is restarted. The helpers below are therefore
 * functions: a manager or bag kept in a constant would belong to the old game.
 */
let play: Play;
const shop = () => play.game.mgrMussel;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
/**
 * Both bounds are exclusive, so ids 126_004_101 to 126_004_109 count. Item 8111 lies outside them,
 * which is why tests that count a mussel's finds add `has(8111)`.
 */
const pearls = () =>
  play.game.mgrBag.getAllItems().reduce((sum, { itemId, amount }) => sum + (itemId > 126_004_100 && itemId < 126_004_110 ? amount : 0), 0);

const begin = mornings({ slot: 1, day: 70, hour: 10, gold: 1000 });
beforeEach(async () => {
  play = await begin();
  play.closeAll();
});

it('a mussel is bought and opened at once, and its pearls go into the bag', async () => {
  await play.open('vMusselBuyDialog');
  // On some days the radio news make mussels cheaper.
  const price = shop().priceOf(shop().getDailyMusselInfo()[1]!);
  await play.tap('vMusselBuyDialog/buttonPos2');
  await play.tap('vMusselBuyDialog/buttonOpen');
  await play.appears('vMusselOpenImmediatelyDialog');
  await play.tap('vMusselOpenImmediatelyDialog/buttonOpen');
  await play.appears('vMusselOpenImmediatelyDialog/buttonGet', 8);
  await play.tap('vMusselOpenImmediatelyDialog/buttonGet');
  await play.live({ seconds: 1 });
  expect(pearls() + has(8111)).toBeGreaterThan(0);
  expect(play.gold).toBeCloseTo(1000 - price);
  expect({ left: shop().getDailyMusselInfo()[1]!.num, dialogOpen: play.shows('vMusselOpenImmediatelyDialog') }).toEqual({
    left: 0,
    dialogOpen: false,
  });
  // Slot 1 has nothing left by now, so buying there again must give undefined, as must slot 9.
  expect([shop().buyMuseel(1, false), shop().buyMuseel(9, false)]).toEqual([undefined, undefined]);
});

it('the player keeps the pearls that they have seen, whether the game is closed or the evening comes', async () => {
  play.game.mgrBag.addItemAmount(RIVER, 2, '');
  const found = shop().openMussel(RIVER)!;
  await play.live({ seconds: 3 });
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  // The new game runs on the old one's storage. An exact match shows that pearls neither get lost
  // nor come twice.
  expect(pearls() + has(8111)).toBe(found.length);
  // 20.9 hours is 20:54, six minutes before the last moment at which a mussel opens.
  play.game.mgrGameTimer.setDayAndTime(71, 20.9 * 3600);
  await play.open('vMusselOpenImmediatelyDialog', { itemId: RIVER });
  play.game.mgrMussel.setBSpikAnimation(true);
  const more = shop().openMussel(RIVER)!;
  await play.live({ seconds: 1 });
  play.closeAll();
  await play.live({ seconds: 2 });
  shop().takeAll('');
  expect(pearls() + has(8111)).toBe(found.length + more.length);
});

it('the best pearl is certain after enough openings without it', () => {
  play.game.mgrBag.addItemAmount(RIVER, 40, '');
  let without = 0;
  for (let i = 0; i < 30; i++) {
    // Has to be asked before the opening, which changes the count that the answer rests on.
    const bSure = shop().isMusselBestItem(RIVER);
    const found = shop().openMussel(RIVER)!;
    without = found.includes(VIOLET) ? 0 : without + 1;
    if (bSure) expect(found[0]).toBe(VIOLET);
    // The blessing value must equal the openings since the last VIOLET: 12 misses are allowed, a
    // 13th in a row is not.
    expect([without <= 12, shop().getMuseelBlessingValue(RIVER)]).toEqual([true, without]);
    // Back to 10:00, so that thirty openings can't run into the evening, when mussels stay shut.
    play.game.mgrGameTimer.setDayAndTime(70, 36_000);
  }
});

it('the best mussel is certain after enough stalls without it', () => {
  const { bestNeedCount } = shop().baseConfig;
  shop().resetBestRefreshedCount();
  for (let i = 0; i < bestNeedCount; i++) shop().generateDailyMusselInfo();
  expect(shop().isMustBestMussel()).toBe(true);
  shop().generateDailyMusselInfo();
  // The certain mussel lies in the first slot, and the count then stands at 1, not 0.
  expect([shop().getDailyMusselInfo()[0]!.itemId, shop().getBestRefreshedCount()]).toEqual([OLD, 1]);
});

it.each([
  ['nine sharp', 21, true],
  ['a minute later', 21 + 1 / 60, false],
])('at %s a mussel opens: %s', (_when, hour, bOpens) => {
  play.game.mgrBag.addItemAmount(RIVER, 1, '');
  play.game.mgrGameTimer.setDayAndTime(70, hour * 3600);
  // 21 × 3600 = 75,600 seconds still opens; 75,660 doesn't, and the refused mussel stays in the
  // bag.
  expect([shop().openMussel(RIVER) !== undefined, has(RIVER)]).toEqual([bOpens, bOpens ? 0 : 1]);
});

it('the moonlight mussel is never used up, but stays shut for a week after it was opened', async () => {
  play.game.mgrBag.addItemAmount(MOON, 1, '');
  shop().tryOpenMoonlightMussel();
  await play.appears('vMusselOpenImmediatelyDialog');
  // The dialog closes before the mussel is open, so the player can open it again later.
  play.closeAll();
  shop().onLoad();
  shop().tryOpenMoonlightMussel();
  await play.appears('vMusselOpenImmediatelyDialog');
  expect(shop().openMussel(MOON)).toBeDefined();
  play.closeAll();
  shop().tryOpenMoonlightMussel();
  expect([has(MOON), play.tips.at(-1)]).toEqual([1, '还需等待7天月光蚌可再次开启！']);
});

it('the player gets new refreshes of the stall with time, even if the clock of the device is set back', () => {
  const { refreshCd } = shop().baseConfig;
  // Moves the device's clock by some minutes from the game's present real time, backwards if
  // negative, and returns the refreshes held after that.
  const wait = (minutes: number) => {
    play.machine.setDate(play.game.mgrGameTimer.getRealWorldTime() + minutes * 60_000);
    shop().tryAutoAddRefreshCount();
    return shop().getRefreshCount();
  };
  const before = wait(0);
  // The properties are evaluated from top to bottom, so each wait starts where the last one ended.
  // Ten rests at once bring one refresh, not ten, and setting the clock back takes none away.
  expect({
    afterOneRest: wait(refreshCd + 1),
    afterTenMore: wait(10 * refreshCd),
    clockSetBack: wait(-1000),
    afterAnotherRest: wait(refreshCd + 1),
  }).toEqual({ afterOneRest: before + 1, afterTenMore: before + 2, clockSetBack: before + 2, afterAnotherRest: before + 3 });
});

it('a piece of jewellery costs its pearls and the fee even if it fails, and nothing if a pearl is missing', async () => {
  const [EARRINGS, PINK, GREY] = [126_004_202, 126_004_103, 126_004_101];
  const bag = play.game.mgrBag;
  const open = async (): Promise<void> => {
    await play.open('vMusselComposeDialog', {});
    await play.tap('vMusselComposeDialog/粉珠耳环');
    await play.tap('vMusselComposeDialog/buttonCompose');
  };
  bag.addItemAmount(PINK, 1, '');
  await open();
  expect({ pink: has(PINK), gold: play.gold, tip: play.tips.at(-1) }).toEqual({ pink: 1, gold: 1000, tip: '加工所需材料不足!' });
  bag.addItemAmount(PINK, 1, '');
  play.closeAll();
  await open();
  await play.appears('vMusselMakeResultDialog', 6);
  const { result } = play.view('vMusselMakeResultDialog').context;
  expect([has(PINK), play.gold]).toEqual([0, 992]);
  // The result is drawn by chance, so it picks the expected amounts: 1 leaves two GREY, 2 one pair
  // of earrings, 3 two pairs.
  expect([has(GREY), has(EARRINGS)]).toEqual({ 1: [2, 0], 2: [0, 1], 3: [0, 2] }[result]);
});

it('on average a mussel holds less than it costs, and jewellery is worth more than its pearls', () => {
  const said = vi.spyOn(console, 'log').mockImplementation(() => {});
  shop()._analogOpen(4000);
  shop()._debugCompose(4000);
  // The trials print their sums as the last argument. They are read before the spy is restored, as
  // that can drop the recorded calls.
  const sums = said.mock.calls.map((words) => Object.values(words.at(-1) as Record<number, { cost: number; price: number }>));
  said.mockRestore();
  const [mussels, pieces] = sums.map((all) => all.map(({ cost, price }) => price / cost));
  expect([Math.min(...mussels!) > 0.8, Math.max(...mussels!) < 1.02]).toEqual([true, true]);
  expect([Math.min(...pieces!) > 1.02, Math.max(...pieces!) < 1.16]).toEqual([true, true]);
});

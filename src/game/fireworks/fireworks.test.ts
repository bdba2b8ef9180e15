/*
 * Drives the fireworks of the square in a headless game and checks what the player would notice:
 * secret orders, the shop, the sparkler, the rack, gift boxes and the cloud. Each test starts from
 * `onSquare`, which hands back the running game with its bag and the feast's manager. Some tests
 * tap the real views, others call the manager directly, and then they compare tips, bag amounts
 * and the saved record. Game time passes through `play.step`, so waiting times can be tested to
 * the second.
 */
import { expect, it, vi } from 'vitest';
import { MemoryStorage, newGame, type Play } from '@/headless';

const KNOT = 129_000_012;
const [CAT, DOG, LUCK, SPARKLER] = [10_000_260, 129_011_003, 129_011_004, 10_000_268] as const;
const [FAMILY, LION] = [129_011_104, 129_011_102] as const;

/** Starts a game on the square, with coins and six of each firework in the bag. */
async function onSquare(options: Parameters<typeof newGame>[0] = {}) {
  // The options come last in the spread, so a test can replace the slot or the day as well as add
  // a storage or a clock.
  const play = await newGame({ slot: 1, day: 9, ...options });
  await play.scene('fireworksSquare');
  await play.settle();
  await play.step(1);
  const { mgrBag, mgrNewYear2024: feast } = play.game;
  return { play, mgrBag, feast };
}
/** Fireworks that are burning, from left to right. */
const burning = ({ world }: Play) =>
  [...world.dynamicActors.values()]
    .filter(({ name }) => name === 'Fireworks2024Year')
    .map((one) => [one.x, Reflect.get(one, 'offsetX')] as [number, number])
    .sort(([a], [b]) => a - b);

it.each([
  {
    says: 'one after the other',
    launches: [
      [0, LUCK],
      [5, LUCK],
    ],
    answers: FAMILY,
  },
  {
    says: 'too late: the second one begins anew',
    launches: [
      [0, LUCK],
      [12, LUCK],
    ],
    answers: undefined,
    further: FAMILY,
  },
  {
    says: 'a wrong one, which begins nothing itself',
    launches: [
      [0, DOG],
      [1, DOG],
      [1, CAT],
      [1, DOG],
    ],
    answers: undefined,
  },
  {
    says: 'right after a pause, though one of them was thrown long before',
    launches: [
      [0, DOG],
      [13, DOG],
      [1, CAT],
      [1, DOG],
    ],
    answers: LION,
  },
  {
    says: 'three in their order',
    launches: [
      [0, DOG],
      [4, CAT],
      [11, DOG],
    ],
    answers: LION,
  },
] as const)('secret orders of fireworks: $says', async ({ launches, answers, ...more }) => {
  // The first number of each launch is the pause since the launch before it, not a time from the
  // start. A pause of 11 seconds is still accepted and one of 12 is too late, so these cases
  // enclose the limit from both sides.
  const { play, feast } = await onSquare();
  for (const [seconds, itemId] of launches) {
    await play.step(seconds);
    feast.fireworksPlayRecord(itemId, 100, 200);
  }
  // The secret firework that waits to be played stands first in this queue. An empty queue gives
  // undefined, which is what the cases without an answer expect.
  expect(feast.fireworksWaitPlay[0]?.itemId).toBe(answers);
  // Only the case that came too late has `further`. Its second firework counts as a new beginning,
  // so one more of the same kind completes the order at once.
  if (!('further' in more)) return;
  feast.fireworksPlayRecord(LUCK, 100, 200);
  expect(feast.fireworksWaitPlay[0]?.itemId).toBe(more.further);
});

it("a player can't buy more fireworks than they can pay for, and a double tap buys only once", async () => {
  const { play, mgrBag } = await onSquare();
  // Adding the difference leaves exactly 13 knots, whatever the bag held before.
  mgrBag.addItemAmount(KNOT, 13 - mgrBag.getItemAmount(KNOT), '');
  const before = mgrBag.getItemAmount(CAT);
  await play.open('v2024YearFireworksSaleDialog');
  await play.tap('v2024YearFireworksSaleDialog/永兴大礼花');
  await play.tap('v2024YearFireworksSaleAmountDialog/buttonClose');
  await play.step(1);
  await play.tap('v2024YearFireworksSaleDialog/冲天炮');
  const dialog = play.view('v2024YearFireworksSaleAmountDialog');
  // At 2 knots apiece, 13 knots pay for 6 fireworks and leave one knot over.
  expect(dialog.context.max).toBe(6);
  dialog.picker.value = 4;
  // The tap isn't awaited yet, so the handler called on the next line runs as the second tap of a
  // double tap.
  const twice = play.tap('buttonOk');
  dialog.onTouchButtonOk();
  await twice;
  await play.step(1);
  await play.tap('vGotItemDialog/buttonSure');
  // Four fireworks cost 8 of the 13 knots, which leaves 5. A second purchase would show up in both
  // numbers.
  expect([mgrBag.getItemAmount(KNOT), mgrBag.getItemAmount(CAT) - before]).toEqual([5, 4]);
  await play.tap('v2024YearFireworksSaleDialog/永兴大礼花');
  expect(play.tips.at(-1)).toBe('货币不足');
});

it('while a sparkler burns, the player can throw one firework, and then has to wait', async () => {
  const { play, mgrBag, feast } = await onSquare();
  // Amounts of the rocket and the sparkler, in this order. Both begin at six.
  const held = () => [CAT, SPARKLER].map((id) => mgrBag.getItemAmount(id));
  await play.tap('v2024YearFireworksGameBtns/仙女棒');
  await play.tap('v2024YearFireworksGameBtns/冲天炮');
  expect(held()).toEqual([5, 5]);
  // The second sparkler is refused with a tip, and the bag must stay as it was.
  await play.tap('v2024YearFireworksGameBtns/仙女棒');
  expect([play.tips.at(-1), held()]).toEqual(['等一下再放吧', [5, 5]]);
  // Two fireworks were lit, yet the cloud has counted one.
  expect(feast.record.fireworksInCloudCount).toBe(1);
});

it('the rack launches four fireworks as a fan and takes each from the bag', async () => {
  const { play, mgrBag, feast } = await onSquare();
  // Seven fireworks are more than the rack's six tubes can hold, so the launch is refused as a
  // whole.
  expect(feast.launchRack([CAT, CAT, CAT, CAT, CAT, CAT, CAT])).toBe(false);
  // The calls run from left to right: the second comes while the rack is still busy with the
  // first, and is refused.
  expect([feast.launchRack([CAT, DOG, CAT, CAT]), feast.launchRack([CAT])]).toEqual([true, false]);
  await play.step(0.5);
  // The rack doesn't light everything at once: two burn after half a second, and all four after a
  // whole one.
  expect(burning(play)).toHaveLength(2);
  await play.step(0.5);
  // Measured from the middle of the rack at x 17700, the fireworks stand 50 apart and lean further
  // outwards the further out they stand.
  expect(burning(play).map(([x, offsetX]) => [x - 17_700, offsetX])).toEqual([
    [-75, -120],
    [-25, -60],
    [25, 60],
    [75, 120],
  ]);
  // Three of one kind and one of the other are gone from the six of each. The two refused launches
  // took nothing.
  expect([mgrBag.getItemAmount(CAT), mgrBag.getItemAmount(DOG)]).toEqual([3, 5]);
});

it('a secret order launched from the rack counts, whatever was thrown before', async () => {
  const { feast } = await onSquare();
  // Thrown by hand in quick succession, these same four fireworks would not complete the order,
  // because the second one breaks it. A launch from the rack has to be judged on its own.
  feast.fireworksPlayRecord(DOG, 100, 200);
  feast.launchRack([DOG, CAT, DOG]);
  expect(feast.fireworksWaitPlay[0]?.itemId).toBe(LION);
});

it('a secret order brings a gift box that is saved and opens only once', async () => {
  const storage = new MemoryStorage();
  // The month counts from 0, so 1 is February. Both games get the same clock and storage, so the
  // second one finds the save of the first.
  const now = new Date(2027, 1, 2, 12).getTime();
  const { play, feast } = await onSquare({ storage, now });
  feast.launchRack([LUCK, LUCK]);
  // After 6 seconds the box must not be there yet; after 12 it must be.
  await play.step(6);
  expect(feast.record.fireworksEggBoxes).toEqual([]);
  await play.step(6);
  const place = { x: 17_700, y: 460 };
  expect([feast.record.fireworksEggBoxes, feast.record.fireworksEggBigRewardCount]).toEqual([[place], 1]);
  // The game saves itself in these seconds.
  await play.live({ seconds: 5 });

  const again = await newGame({ storage, now });
  await again.tap('vGameRoleSelectDialog/buttonContinue1');
  await again.until('the town is there', () => again.game.mgrHud.screen !== null, 60);
  const { mgrBag, mgrNewYear2024: later } = again.game;
  // The box has to stand in the loaded world as an actor too, not just in the record.
  expect([...again.world.staticActors.values()].filter(({ name }) => name === 'Fireworks2024YearEggBox').map(({ x, y }) => ({ x, y }))).toEqual([
    place,
  ]);
  const given = vi.spyOn(mgrBag, 'giveAndShow');
  // The second call finds no box at this place any more, so the gift is handed out once.
  later.takeFireworksEggBox(place);
  later.takeFireworksEggBox(place);
  expect([given.mock.calls.length, later.record.fireworksEggBoxes]).toEqual([1, []]);
}, 60_000);

it.each([
  { says: 'a rare thing while one is missing', draws: 0.3, rare: true, owned: false },
  { says: 'something small when luck is against it', draws: 0.35, rare: false, owned: false },
  { says: 'something small when one has them all', draws: 0, rare: false, owned: true },
])('a box holds $says', async ({ draws, rare, owned }) => {
  const { play, mgrBag, feast } = await onSquare();
  const { eggBigRewardIds } = feast.fireworksConfig;
  // With every rare gift in the bag there is none left to give, so even a draw of 0 must end in
  // something small.
  if (owned) for (const id of eggBigRewardIds) mgrBag.addItemAmount(id, 1, '');
  // The chance of a rare gift is 34 %: 10 %, and 8 % for each of the three secret fireworks since the last one.
  feast.record.fireworksEggBigRewardCount = 3;
  const given = vi.spyOn(mgrBag, 'giveAndShow');
  // Only the first number differs between the cases: 0.3 lies below the chance of 0.34 and wins,
  // 0.35 lies above it and loses.
  play.machine.force(draws, 0.5, 0.5, 0.5, 0.5);
  feast.openFireworksEggBox();
  const things = given.mock.calls[0]![0].map(([id]) => id);
  // A rare gift comes alone and sets the count back to 0. Otherwise the box holds two things and
  // the count stays at 3, so the raised chance is kept.
  expect({ rare: eggBigRewardIds.includes(things[0]!), things: things.length, sinceRare: feast.record.fireworksEggBigRewardCount }).toEqual(
    rare ? { rare, things: 1, sinceRare: 0 } : { rare, things: 2, sinceRare: 3 },
  );
});

it('a full cloud sneezes, rests and then gathers smoke again', async () => {
  const { feast } = await onSquare();
  const { record, fireworksConfig: config } = feast;
  record.fireworksInCloudCount = config.cloudMax;
  // The steps add up. The second ends shortly before the sneezing is over, the third passes that
  // moment by at least a tenth of a second, and the last covers the whole rest. State 1 is
  // sneezing, 2 is resting and 0 is gathering.
  const states = [0.1, config.cloudRedBagDurTime - 1, 1.1, config.cloudCdTime].map((seconds) => {
    feast.tryUpdateFireworks(seconds);
    return record.fireworksInCloudState;
  });
  expect(states).toEqual([1, 1, 2, 0]);
});

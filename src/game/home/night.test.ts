/*
 * Plays nights at home in the headless game, from lying down until the callback that ends the
 * night. Opening the house screen with bChangeDay starts a night, frames or seconds are then let
 * pass, and the checks read the screen, the player's body, the bag and the calls to `ended`. The
 * tests share `play` and `ended`, which are renewed before each one. Some tests go through the
 * night manager or the clock instead, to cover how a night is chosen and where the player wakes.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { overlaps } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import type { HomeNight } from '@/world/home/HomeNight';
import { closePage, reopen } from '../../../test/closedPage';

let play: Play;
/**
 * Looked up anew on each call, because tests close and reopen the screen and one of them replaces
 * `play` itself.
 */
const house = () => play.view('vHouseBrowsingDialog');
const ended = vi.fn();
const HEALTH = 3;
const FISH_TANK = 104004013;
const health = () => play.body.healthy;

// One mock serves the whole file, so calls from an earlier test have to be cleared before they are
// counted. Health is lowered by 60 so that a night's rest can show as a gain.
beforeEach(async () => {
  ended.mockClear();
  play = await newGame({ slot: 1 });
  await play.scene('home');
  play.game.mgrPlayerState.addStateByType(HEALTH, -60);
});
/**
 * `context` is spread last, so a test can replace houseId as well as add fields. Time has to be
 * advanced afterwards for sleepers to settle or the night to end.
 */
const goToBed = (context: object = {}) => play.open('vHouseBrowsingDialog', { houseId: 1, bChangeDay: true, fOnFinished: ended, ...context });
/** For each sleeper the number of their bed, or the room on whose floor they sleep. */
const places = () => {
  const beds = house().allFurnitures.filter(({ bBed }) => bBed);
  // The player comes first, then the family in its own order. Bed numbers start at 1, so the bed
  // at index 0 is reported as 1, and somebody outside all beds gives a text such as "floor 2".
  return [house().houseBrowsingController!.roleNode, ...house().family].map(({ position }) => {
    const bed = beds.find((one) => one.holds(position.x, position.y + 1));
    return bed ? beds.indexOf(bed) + 1 : `floor ${house().isInRoom({ x: position.x, y: position.y + 20 })}`;
  });
};

/** Quilts of people who sleep on the floor. */
const quilts = () =>
  house()
    .nodeRoot.children.filter(({ width, height }) => width === 204 && height === 100)
    .map(({ x, y, width, height }) => ({ x: x - width / 2, y: y - height / 2, width, height }));

it('nobody can furnish the home any more once the night has begun', async () => {
  play.game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: 1, bChangeDay: true, bIsThere: true, fOnFinished: ended });
  const seen = new Set<string>();
  // Looks after each of 60 frames, one second in all, so that a button within reach for only a
  // moment is caught too.
  for (let frames = 0; frames < 60; frames++) {
    await play.step(1 / 60);
    for (const { name } of play.inReach()) seen.add(name);
  }
  // Proves that names were collected at all; otherwise the empty list expected next would pass on
  // a screen without buttons.
  expect(seen).toContain('vHouseBrowsingDialog/buttonSkip');
  expect([...seen].filter((name) => /buttonDecorate|buttonSupper/.test(name))).toEqual([]);
});
it('the player and the family take the beds in their order, and the last person sleeps on the floor', async () => {
  await goToBed();
  await play.step(0.5);
  // Four sleepers share three beds, so the fourth ends up in one of the rooms 1 to 5.
  expect(places()).toEqual([1, 2, 3, expect.stringMatching(/floor [1-5]/)]);
});
it('the player keeps the bed in which they last lay down, and the others take the rest', async () => {
  const [HOME, OTHER, BED] = [1, 4, 104_004_001];
  play.game.mgrBag.addItemAmount(BED, 1, '');
  // Placing takes a piece out of the bag, which is why the bed is added there first.
  play.game.mgrHouseDecoration.addHouseData(OTHER, 1, BED, 250, 240, 1);
  // The second pass lies down in the other house, so the bed chosen at home must be remembered per
  // house and not be replaced by the latest one. Index 1 at home is the bed that places() calls 2.
  for (const [houseId, bed] of [
    [HOME, 1],
    [OTHER, 0],
  ] as const) {
    await play.open('vHouseBrowsingDialog', { houseId });
    Reflect.get(house(), 'lieDown').call(house(), house().allFurnitures.filter(({ bBed }) => bBed)[bed]);
    await play.live({ seconds: 1 });
    play.closeAll();
  }
  // Continues from the closed page, so the chosen bed has to survive in the saved game.
  play = await reopen(closePage(play));
  await goToBed({ bIsThere: true });
  await play.step(0.5);
  expect(places().slice(0, 3)).toEqual([2, 1, 3]);
});
it('the player sleeps upstairs if they last lay down there, as long as that bed stands', async () => {
  const [VILLA, UPSTAIRS, BED] = [6, 7, 104_004_001];
  const { mgrHouseBuy, mgrHouseDecoration, mgrBag, mgrNight } = play.game;
  mgrHouseBuy.buyHousePayment(VILLA, true);
  mgrHouseBuy.takeHouse(play.table('house_db')[VILLA]!.type);
  mgrBag.addItemAmount(BED, 1, '');
  const bed = mgrHouseDecoration.addHouseData(VILLA, UPSTAIRS, BED, 250, 240, 1);
  // Closes the dialog that comes with the key.
  await play.appears('vGotItemDialog', 10);
  play.closeAll();
  await play.open('vHouseBrowsingDialog', { houseId: VILLA, villaFloor: 2 });
  Reflect.get(house(), 'lieDown').call(house(), house().allFurnitures[0]);
  // Sleeps through the place's own `sleep`, which asks isOwnBedUpstairs for the floor. goToBed
  // opens the screen directly and would skip that choice.
  const sleeps = async () => {
    play.closeAll();
    mgrNight
      .getPlaces()
      .at(-1)!
      .sleep(() => {}, true);
    await play.settle();
    await play.step(0.5);
    return [house().villaFloor, places()[0]];
  };
  // Has to finish before the bed is removed, since both nights are compared in one expectation.
  const first = await sleeps();
  mgrHouseDecoration.deleteHouseData(bed);
  expect([first, await sleeps()]).toEqual([
    [2, 1],
    [1, expect.stringContaining('floor')],
  ]);
});
it("a player who sleeps in another house doesn't hear of the same event again there", async () => {
  const [SMALL, MEDIUM] = [1, 4];
  // Fixes the kind of event, so that the nights draw from the same kind and a repeat could really
  // occur.
  Object.assign(play.game.mgrHouseBuy, { getTriggerEventType: () => 1 });
  const told: (string | undefined)[] = [];
  for (let night = 0; night < 12; night++) {
    const houseId = night % 2 === 0 ? SMALL : MEDIUM;
    await goToBed({ houseId, bIsThere: true });
    told.push((Reflect.get(house(), 'sleep') as HomeNight).dialogue?.desc);
    play.closeAll();
  }
  // Compares each night with the one before. For night 0, told[-1] is undefined, so a first night
  // without an event fails as well, as do two such nights in a row.
  expect(told.filter((desc, night) => desc === told[night - 1])).toEqual([]);
});
it('without any bed four quilts lie on free floor, within the walls', async () => {
  const { mgrHouseDecoration } = play.game;
  mgrHouseDecoration.recoveryAllFurnituresByHouseId(1);
  mgrHouseDecoration.addHouseData(1, 1, FISH_TANK, 370, 314, 1);
  await goToBed();
  await play.step(0.5);
  const things = house().allFurnitures.filter(({ row }) => !row.bCarpet);
  const spread = quilts();
  expect([spread.length, things.length]).toEqual([4, 1]);
  for (const [i, one] of spread.entries()) {
    const room = house().roomInfo[house().isInRoom(one)]!;
    // The room is found by the quilt's corner, so only the two far edges still need comparing with
    // the walls.
    expect(one.x + one.width <= room.x + room.width && one.y + one.height <= room.y + room.height).toBe(true);
    // slice(i + 1) leaves out the quilt itself and those already compared: four quilts make six
    // pairs, each tested once.
    expect([...things.map(({ box }) => box), ...spread.slice(i + 1)].filter((box) => overlaps(box, one))).toEqual([]);
  }
});

it.each([
  ['slept through', () => play.live({ seconds: 16 })],
  [
    'skipped on the way home',
    async () => {
      await play.step(1);
      await play.tap('跳过');
      await play.live({ seconds: 5 });
    },
  ],
  [
    'slept through while a notice of the bank stays open',
    async () => {
      play.game.mgrHouseBuy.buyHouseByInstallment(1);
      play.game.mgrHouseBuy.confiscateHouse(() => {});
      await play.live({ seconds: 16 });
    },
  ],
  ['closed from outside', async () => play.game.mgrDirector.closeAllViews()],
])('a night that is %s ends once, and gives its rest', async (_, spend) => {
  const before = health();
  await goToBed();
  await spend();
  // Time runs on after the night, so that a second call of the callback would be counted.
  await play.live({ seconds: 12 });
  expect(ended).toHaveBeenCalledTimes(1);
  expect([play.dialogs().includes('vHouseBrowsingDialog'), health() > before]).toEqual([false, true]);
});

it("the night also ends in a house that doesn't exist, and without any event", async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  play.changeRow('house_db', 1, { prefab: 'castle' });
  play.game.mgrGameRole.allCfg!.house_buy_event_db = {};
  await goToBed();
  await play.live({ seconds: 8 });
  // Exactly one call, with chat id 0, the value outOfTheDoor takes to mean that no phone call
  // follows.
  expect(ended.mock.calls).toEqual([[0]]);
});

it('an event changes money and health exactly as its row says, and passes its chat on', async () => {
  // All rows get the same outcome, so the result doesn't depend on which event is drawn.
  for (const id of Object.keys(play.table('house_buy_event_db')))
    play.changeRow('house_buy_event_db', id, { goldNum: -35, healthNum: -10, chatIds: [77] });
  play.game.mgrBag.addItemAmount(2, 100, '');
  const [gold, body] = [play.game.mgrBag.getItemAmount(2), health()];
  await goToBed();
  await play.live({ seconds: 16 });
  expect({ gold: play.game.mgrBag.getItemAmount(2), health: health(), chats: ended.mock.calls }).toEqual({
    gold: gold - 35,
    health: body - 10,
    chats: [[77]],
  });
});

it("the night begins by itself at nine, and ends outside the player's house", async () => {
  // Marks the night on which the player dreams of the future, a part of the story, as over.
  play.game.mgrWorkingRoad.enterFutureDream();
  await play.pass({ hours: 12 });
  const day = play.game.mgrGameTimer.getCurDayIndex();
  // Stops as soon as the day changes, or after 60 rounds. Open prompts are answered on the way,
  // with button1 tried if button2 can't be tapped.
  for (let i = 0; i < 60 && play.game.mgrGameTimer.getCurDayIndex() === day; i++) {
    if (play.shows('vPromptDialog')) await play.tap('vPromptDialog/button2').catch(() => play.tap('vPromptDialog/button1'));
    if (play.shows('vPhoneBillDialog/buttonOk')) await play.tap('vPhoneBillDialog/buttonOk');
    await play.live({ seconds: 1 });
  }
  await play.live({ seconds: 2 });
  const door = play.game.mgrGame.getPathPointData('liveType4')!;
  const { x, y } = play.game.mgrGame.getRolePos();
  expect([play.game.mgrGameTimer.getCurDayIndex(), Math.hypot(x - door.x, y - door.y) < 80]).toEqual([day + 1, true]);
}, 60_000);

it('a quiet night comes again only after two others', async () => {
  await goToBed();
  const { sleep } = house() as unknown as { sleep: HomeNight };
  const night = () => sleep.randomOneDialogByType(0)!.id;
  const nights = Array.from({ length: 30 }, night);
  // Math.max keeps the start from going negative, which slice would count from the end. For i = 5
  // the draws 3 and 4 are searched.
  expect(nights.filter((id, i) => nights.slice(Math.max(0, i - 2), i).includes(id))).toEqual([]);
});

it('events name only people who sleep there, and each home has events for a player who is alone', async () => {
  const [HOMES, TYPES] = [
    [3, 4, 5, 6],
    [0, 1, 2],
  ];
  const nights = Object.values(play.table('house_buy_event_db'));
  const speaksOf = (words: RegExp) => (row: (typeof nights)[number]) => words.test([...row.dialogs, row.desc].join());
  const alone = nights.filter((row) => !row.with);
  expect(alone.filter(speaksOf(/[爸妈]|小禾|全家|一家|四[个双张]|马村长/))).toEqual([]);
  expect(nights.filter(({ with: company }) => company === 'family').filter(speaksOf(/小禾|四[个双张]/))).toEqual([]);
  // Each of the four homes needs an event without company for each of the three types, twelve
  // combinations in all.
  for (const home of HOMES) expect(TYPES.filter((type) => !alone.some((row) => row.type === type && row.liveTypes.includes(home)))).toEqual([]);

  const { mgrAtHome, mgrHouseBuy } = play.game;
  const tonight = async () => {
    await goToBed();
    const { sleep } = house() as unknown as { sleep: HomeNight };
    // Twenty draws per type, 60 in all, make it likely that a family event turns up if any can be
    // drawn.
    const drawn = TYPES.flatMap((type) => Array.from({ length: 20 }, () => sleep.randomOneDialogByType(type as 0 | 1 | 2)!));
    play.closeAll();
    return { bWithFamily: drawn.some((row) => row.with), foretold: mgrAtHome.getNights(4).length };
  };
  const together = await tonight();
  // Moves the parents to another home, so the same house now counts as one where the player sleeps
  // alone.
  mgrHouseBuy.getParentsLiveType = () => 5;
  const apart = await tonight();
  expect([together.bWithFamily, apart.bWithFamily, apart.foretold < together.foretold]).toEqual([true, false, true]);
});

it("七月's key opens her house until the two part, and the nights there have events of their own", async () => {
  const [QIYUE, KEY, HERS] = [4, 113000006, 7];
  const { mgrBag, mgrLove, mgrNight } = play.game;
  const isOpen = () => mgrNight.getPlaces().some(({ says }) => says === '七月的家');
  mgrLove._debugSetLoveStage(QIYUE, 6);
  mgrBag.addItemAmount(KEY, 1, '');
  expect(isOpen()).toBe(true);
  await goToBed({ houseId: 8 });
  const { sleep } = house() as unknown as { sleep: HomeNight };
  expect(([0, 1, 2] as const).map((type) => sleep.randomOneDialogByType(type)!.liveTypes)).toEqual([[HERS], [HERS], [HERS]]);
  play.closeAll();
  mgrLove.tryBreaking(QIYUE);
  // The key stays in the bag after the parting, so the place must close because of isOverWith and
  // not for lack of the key.
  expect([mgrBag.getItemAmount(KEY), isOpen()]).toEqual([1, false]);
});

it.each([
  ['stands at the stove', 'cook'],
  ['furnishes', 'decorate'],
  ['has just come in', ''],
])('a player who %s at nine sleeps there, without a way home or a choice of beds', async (_, deed) => {
  const { mgrBag, mgrRentHouse, mgrGameTimer, mgrICook, mgrNight, mgrDirector, mgrWorkingRoad } = play.game;
  mgrWorkingRoad.enterFutureDream();
  mgrICook.openExplain();
  mgrBag.addItemAmount(2, 700, '');
  mgrRentHouse.rentHose(1);
  // 21.01 × 3600 is 75636 seconds, 36 seconds past nine.
  const nine = () => mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), 21.01 * 3600);
  // The spy still calls the real method, and has to be set before the clock reaches nine to record
  // its result.
  const stay = vi.spyOn(mgrNight, 'stay');
  if (deed) {
    await play.open('vHouseBrowsingDialog', { houseId: 1 });
    Reflect.get(house(), deed).call(house());
    await play.settle();
    nine();
  } else {
    nine();
    // Here nine has already struck when the player enters; in the other two cases it strikes while
    // they are busy inside.
    mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: 1 });
  }
  const seen = new Set<string>();
  const isAsleep = () => play.dialogs().includes('vHouseBrowsingDialog') && house().bChangeDay;
  for (let i = 0; i < 30 && !isAsleep(); i++) {
    // A prompt may vanish between the check and the tap, so a failed tap is ignored and the next
    // round looks again.
    for (const answer of ['好的', 'vPhoneBillDialog/buttonOk', 'vPromptDialog/确定']) if (play.shows(answer)) await play.tap(answer).catch(() => {});
    await play.live({ seconds: 1 });
    if (play.shows('vLightEventDialog/buttonOk')) seen.add('choice');
  }
  expect([isAsleep(), house().context.bIsThere, mgrNight.getPlaces().length, [...seen]]).toEqual([true, true, 2, []]);
  // Tells a room object from a text such as 'home', which inside() returns while a room hasn't
  // loaded.
  expect(typeof stay.mock.results[0]!.value === 'object', 'his own room is before his eyes').toBe(true);
});

/*
 * Plays washing shifts in the flooded town with a simulated player, and checks that the marks on
 * the road and the returning mud give this player enough to do. The tests of whole shifts start
 * from `afterFlood` and read the visible heaps with `seen`. Where the driving itself matters,
 * `followMarks` steers and aims through the controls on the screen until the shift ends. Two tests
 * run no shift and call `nextMud` with invented heaps, so that its choice can be worked out by
 * hand.
 */
import { expect, it } from 'vitest';
import { contains, type Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { type Mud, nextMud } from './nextMud';
import type { WaterGun } from './WaterGun';

const UI = 'vGameCleanStreetUi';
/** Distance at which the test aims at mud, and the longest distance that the water reaches. */
const [REACH, SPRAYS] = [290, 420] as const;
/** Reactions of the simulated player: seconds between two looks at the screen, and from a look to the touch. */
const [BLINK, LATE] = [0.25, 0.5] as const;
/** Longest time in seconds that the player may drive without anything to wash. */
const PATIENCE = 10;
/** Seconds until the huge heap rises, and 元 that must be earned by then. */
const [HALF, PAYS] = [60, 65] as const;

const seconds = (play: Play): number => play.game.mgrGameTimer.getRealWorldTime() / 1000;
/** Returns the mud on the screen, the nearest to the nozzle first. */
function seen({ world }: Play) {
  // `from` is the nozzle. It depends on the position of the gun but not on its aim, so turning the
  // jet doesn't change the order of the heaps.
  const { from } = (world.waterGun as WaterGun).getWaterEffArea();
  const muds = [...world.staticActors.values()].filter(({ name, extraActive }) => name.startsWith('CleanItemType') && extraActive);
  return muds.filter((mud) => contains(world.visibleRect, mud)).sort((a, b) => pDistance(a, from) - pDistance(b, from));
}
/** Returns the first mark on the road before the truck. */
const mark = ({ world }: Play): Point | undefined => {
  // An active child of a hidden `toMud` doesn't count as a mark, so the parent is asked first. The
  // node itself must exist, even while there is nothing to show.
  const way = world.node.children.find(({ name }) => name === 'toMud')!;
  return way.active ? way.children.find(({ active }) => active) : undefined;
};

/**
 * Drives along the marks and washes the mud that comes near. `bOnlyWhatTheyMean`: washes only the mud to which the marks lead. Returns the longest
 * time without any mud, and the 元 of the first half.
 */
async function followMarks(play: Play, bOnlyWhatTheyMean = false): Promise<{ longest: number; byHalf: number }> {
  const { role } = play.world;
  const meant: { at: number; touch: () => Promise<void> }[] = [];
  const began = seconds(play);
  let [washedAt, longest, byHalf] = [began, 0, 0];
  while (play.game.mgrCataclysm2.isInClean()) {
    const now = seconds(play);
    // Overwritten at each look, so what remains is the last amount shown before `HALF`. A label
    // that doesn't begin with a number would give NaN, and the comparison with `PAYS` would fail.
    if (now - began < HALF) byHalf = Number.parseInt(play.view(UI).labelCleanValue.string, 10);
    const { from } = (play.world.waterGun as WaterGun).getWaterEffArea();
    const [near] = seen(play);
    // The drag is 60 long, however far the goal is: for a goal 300 to the right and 400 up, the
    // distance is 500 and the drag is (36, 48). The two points must differ, or there is no
    // direction.
    const towards = (control: string, at: Point, to: Point) => () =>
      play.drag(control, { x: (60 * (to.x - at.x)) / pDistance(to, at), y: (60 * (to.y - at.y)) / pDistance(to, at) }, BLINK);
    // With `bOnlyWhatTheyMean`, a heap in reach is passed by as long as a mark is showing, and is
    // washed only when no mark is left.
    if (near && pDistance(near, from) < REACH && !(bOnlyWhatTheyMean && mark(play))) {
      longest = Math.max(longest, now - washedAt);
      washedAt = now;
      meant.push({ at: now, touch: towards(`${UI}/nodeAim`, from, near) });
    } else {
      // Without a mark the player drives to the nearest visible heap. If there is none either,
      // nothing is added, and the last touch that is old enough goes on being repeated.
      const to = mark(play) ?? near;
      if (to) meant.push({ at: now, touch: towards('noderockeClickRange', role!.position, to) });
    }
    // Carries out the newest decision that is at least `LATE` old. With looks at 0, 0.25 and 0.5
    // seconds, the third round does what was decided at 0. In the first rounds no decision is old
    // enough, and time just passes.
    await (meant.findLast(({ at }) => at <= now - LATE)?.touch() ?? play.live({ seconds: BLINK }));
  }
  // The stretch from the last heap to the end of the shift counts too. Otherwise a street that
  // runs out of mud for good would go unnoticed.
  return { longest: Math.max(longest, seconds(play) - washedAt), byHalf };
}
/**
 * Returns a game in the stage of rebuilding, with no dialog open. Videos and series of tasks are
 * switched off before the stage is entered, so that they can't come between.
 */
async function afterFlood(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 103, hour: 9, fps: 20 });
  const { mgrAd, mgrCataclysm, mgrPlot } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  return play;
}

it.each([
  ['at the hospital, in a town where nothing stands yet', 0, { x: 600, y: 280 }],
  ['behind houses that stand again', 12, { x: -1600, y: 700 }],
  ['where the shift is given out', 5, { x: 477, y: -440 }],
])(
  'a player who follows the marks on the road has mud to wash until the shift ends: %s',
  async (_, rebuilt, start) => {
    const play = await afterFlood();
    const { mgrCataclysm2 } = play.game;
    // Fills both counts of the first houses up to what the table asks, so that they count as
    // rebuilt. This has to happen before the shift, because no mud wells up at places where all
    // houses are finished.
    for (const { id, sludgeNum, needSubmitCount } of Object.values(play.table('rebuilding_buildings_db')).slice(0, rebuilt))
      Object.assign(mgrCataclysm2.getRebuildingInfo(id)!, { cleanedSludgeNum: sludgeNum, submitCount: needSubmitCount });
    play.world.role!.setPosition(start.x, start.y);
    // Called directly and not through `startPlay`, so `driveOn` doesn't move the truck away from
    // the place under test.
    mgrCataclysm2.enterClean();
    await play.live({ seconds: 2 });
    const { longest, byHalf } = await followMarks(play);
    expect(longest).toBeLessThan(PATIENCE);
    expect(byHalf).toBeGreaterThan(PAYS);
  },
  120_000,
);

it('the next shift begins beside as much mud as the last one, also if that street was washed', async () => {
  const play = await afterFlood();
  const { mgrCataclysm2, mgrGame, mgrStory } = play.game;
  mgrStory.playStory = () => null;
  const office = mgrGame.getWayTo('BuildingConvenienceCenter')!;
  play.world.role!.setPosition(office.x, office.y);
  mgrCataclysm2.enterClean();
  await play.live({ seconds: 2 });
  const before = seen(play).length;
  // `seen` returns a new array, so heaps that vanish during the loop don't disturb it.
  for (const { id } of seen(play)) mgrCataclysm2.cleanSludge(id, 1000);
  await play.live({ seconds: 1 });
  // `before > 0` is needed, as the last comparison would also hold for a street that never had
  // mud.
  expect([before > 0, seen(play).length]).toEqual([true, 0]);
  await play.until('the end of the shift', () => !mgrCataclysm2.isInClean(), 130);
  play.closeAll();
  mgrCataclysm2.enterClean();
  await play.live({ seconds: 5 });
  expect(seen(play)).toHaveLength(before);
}, 60_000);

it('the second shift begins in another street, with mud to wash', async () => {
  const play = await afterFlood();
  const { mgrCataclysm2, mgrGame, mgrStory } = play.game;
  mgrStory.playStory = () => null;
  const office = mgrGame.getWayTo('BuildingConvenienceCenter')!;
  // Goes through the dialog, because the move to another street belongs to `startPlay`. The player
  // is put back at the office each time, so `far` tells how far the start has moved the truck.
  const begin = async () => {
    play.world.role!.setPosition(office.x, office.y);
    await play.live({ seconds: 1 });
    await play.open('vWorkStartDialog', { playMethodId: 1 });
    await play.tap('vWorkStartDialog/buttonStart');
    await play.live({ seconds: 2 });
    return { far: pDistance(play.world.role!, office), muds: seen(play).length };
  };
  const first = await begin();
  for (const { id } of seen(play)) mgrCataclysm2.cleanSludge(id, 1000);
  await play.until('the end of the shift', () => !mgrCataclysm2.isInClean(), 130);
  play.closeAll();
  // Waits until the street is muddy again.
  await play.live({ seconds: 5 });
  const second = await begin();
  expect([first.far < 50, second.far > 800, second.muds > 1]).toEqual([true, true, true]);
}, 60_000);

it('with mud ahead and behind, the marks lead ahead, and back only to much more mud', async () => {
  const play = await newGame({ slot: 1, day: 103, hour: 9 });
  // The test calls `nextMud` itself, so the `game` imported here is given the play's car manager.
  Object.assign(game, { mgrCar: play.game.mgrCar });
  const [behind, ahead] = [200, 800].map((x) => ({ x, y: 376, pays: 9, takes: 3 })) as [Mud, Mud];
  const truck = { x: 490, y: 300, pace: 160, seconds: 100, sees: () => false };
  const chosen = (muds: Mud[], came?: Point, seconds = 100) => nextMud(muds, { ...truck, seconds, ...(came && { came }) })?.mud;
  const came = { x: 190, y: 300 };
  // The heap behind is about 300 away and the one ahead about 319, so with equal pay the nearer
  // one wins. Once `came` tells that the truck drives to the right, the one ahead wins.
  expect([chosen([behind, ahead]), chosen([behind, ahead], came)]).toEqual([behind, ahead]);
  // In a straight line at pace 160, either heap takes about 5 seconds with washing, and the other
  // one nearly 7 more. In 8 seconds only one fits, so ten times the pay is worth turning back for.
  const much = { ...behind, pays: 90 };
  expect(chosen([much, ahead], came, 8)).toBe(much);
});

it('mud looks scared as soon as the water can reach it', async () => {
  const play = await afterFlood();
  play.world.role!.setPosition(600, 280);
  play.game.mgrCataclysm2.enterClean();
  await play.live({ seconds: 2 });
  const { from } = (play.world.waterGun as WaterGun).getWaterEffArea();
  const moods = seen(play).map((mud) => [pDistance(mud, from), (mud as unknown as { mood: string }).mood] as const);
  // `SPRAYS` is the limit in `WaterGun.reaches` for the small jet: 360 + 60 = 420. It has to
  // follow if `jets` changes. The distance stands in both lists, so that a failure shows it beside
  // the mood.
  expect(moods).toEqual(moods.map(([far]) => [far, far < SPRAYS ? 'scared' : 'smug']));
});

it('in the last seconds there is mud around the truck, also where everything was washed', async () => {
  const play = await afterFlood();
  const { mgrCataclysm2, mgrGame } = play.game;
  const office = mgrGame.getWayTo('BuildingConvenienceCenter')!;
  play.world.role!.setPosition(office.x, office.y);
  mgrCataclysm2.enterClean();
  await play.live({ seconds: 2 });
  await play.until('the last seconds', () => play.view(UI).labelRestTime.string === '16', 130);
  for (const { id } of seen(play)) mgrCataclysm2.cleanSludge(id, 1000);
  // Half a second is enough for the washed heaps to disappear, and too short for new ones to rise.
  await play.step(0.5);
  expect(seen(play)).toEqual([]);
  await play.live({ seconds: 2 });
  expect(seen(play).length).toBeGreaterThan(2);
}, 60_000);

it('a player who washes for a house is led to its mud first, and finishes it in one shift', async () => {
  const play = await afterFlood();
  const { mgrCataclysm2, mgrGame } = play.game;
  const office = mgrGame.getWayTo('BuildingConvenienceCenter')!;
  play.world.role!.setPosition(office.x, office.y);
  await play.open('vCataclysm2RebuildingListDialog');
  const tower = Object.values(play.table('rebuilding_buildings_db')).find(({ name }) => name === '永兴钟楼')!;
  Object.assign(play.view('vCataclysm2RebuildingListDialog'), { selectBuildingId: tower.id });
  await play.tap('vCataclysm2RebuildingListDialog/去清洁');
  await play.appears('vStoryDialog', 20);
  play.closeAll();
  await play.open('vWorkStartDialog', { playMethodId: 1 });
  await play.tap('vWorkStartDialog/buttonStart');
  await play.live({ seconds: 2 });
  // Washing only what the marks mean proves that they lead to the mud of the chosen house; heaps
  // washed by chance on the way would blur that.
  await followMarks(play, true);
  expect(mgrCataclysm2.getRebuildingInfo(tower.id)!.cleanedSludgeNum).toBeGreaterThanOrEqual(tower.sludgeNum);
}, 120_000);

it('the marks lead past a small heap to the street that pays more, but never away from mud on the screen', async () => {
  const play = await newGame({ slot: 1, day: 103, hour: 9 });
  Object.assign(game, { mgrCar: play.game.mgrCar });
  const small = { x: -191, y: -392, pays: 5, takes: 1.7 };
  // In a straight line the small heap brings 5 元 in about 6 seconds. The four fat ones bring 64 in
  // about 31, which is more than twice as much per second, although the first of them is farther
  // away.
  const fat = [500, 700, 900, 1100].map((x) => ({ x, y: 376, pays: 16, takes: 5.6 }));
  const muds = [small, ...fat];
  const truck = { x: 477, y: -440, pace: 160, seconds: 100, sees: () => false };
  const next = nextMud(muds, truck);
  expect(fat).toContain(next?.mud);
  // Another heap appears beside the road on the way.
  const beside = { x: 150, y: -100, pays: 30, takes: 1 };
  // The earlier choice is kept, although `beside` would bring 30 元 in little more than 2 seconds.
  // Without an earlier choice, `beside` wins. This keeps the marks from jumping about while the
  // player follows them.
  expect(nextMud([...muds, beside], { ...truck, x: 150, y: -300 }, next)?.mud).toBe(next?.mud);
  expect(nextMud([...muds, beside], { ...truck, x: 150, y: -300 })?.mud).toBe(beside);
  const sees = (mud: Point) => mud === small;
  // Only mud that the player sees overrides the earlier choice, even if it pays less than both
  // others.
  const toSmall = nextMud([...muds, beside], { ...truck, x: 150, y: -300, sees }, next);
  expect(toSmall?.mud).toBe(small);
  expect(nextMud([...muds, beside], { ...truck, x: 150, y: -300 }, toSmall)?.mud, 'also when a turn takes it off his screen').toBe(small);
  // In the last seconds the marks lead only to mud that can still be reached.
  expect(nextMud(muds, { ...truck, x: 100, seconds: 6 })?.mud).toBe(small);
});

/*
 * Plays the town without a screen and checks where its people stand, walk, wait and speak. A new
 * game starts before each test, a little before noon, so no clock setting or replaced method on
 * its managers carries over. The tests then set the clock or the player's place, let game time
 * pass, and read positions, bubbles and dialogs. Several of them first prove that the situation
 * arose at all, since a check such as "nobody came too near" would also pass in an empty street.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import scenes from '#content/tables/townsfolk/fix_NPC_behavior_db';
import type { Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import type { FixNpcBehaviorRow } from './rows';

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, hour: 11.9 });
});
/**
 * The place is set before the scene opens, because the town is entered from it. A second call in
 * the same test opens the town again with the clock and the managers as they are, which is how the
 * tests imitate a return.
 */
const enterAt = async (place: Point) => {
  play.game.mgrGame.setRolePos(place);
  play.game.mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(1);
};
const bunCart = { x: -830, y: 10 };

it('everybody stands on walkable ground at all hours, up to the edges of the map', () => {
  const { isWalkable, pathPointDatas, npcDatas } = play.game.mgrGame;
  const places = [
    ...(scenes.rows as FixNpcBehaviorRow[]).map(({ npcName, poss: [x, y] }) => ({ name: npcName, x, y })),
    ...Object.entries(pathPointDatas[1]!).map(([name, at]) => ({ name, ...at })),
    ...Object.entries(npcDatas[1]!).flatMap(([name, list]) => Object.values(list).map(({ x, y }) => ({ name, x, y }))),
  ];
  // Comparing the misplaced entries with an empty list, instead of counting them, makes a failure
  // print their names and coordinates.
  expect(places.filter((place) => !isWalkable(place))).toEqual([]);
});

it('the foreman is at the bun cart at noon, even in a town that opens later, and then back at his bricks', async () => {
  const { mgrGameTimer } = play.game;
  // Hours become seconds of day 1, so 12.1 is 43560. The steps around `settle` give the person
  // time to change place and the HUD time to notice.
  const isHere = async (hour: number) => {
    mgrGameTimer.setDayAndTime(1, hour * 3600);
    await play.step(1);
    await play.settle();
    await play.step(1);
    // Another person there may have the large button, and with it the only name.
    return play.game.mgrHud.isOffered((name) => name === 'NPCGongtou');
  };
  await enterAt(bunCart);
  // The awaits in the array run from left to right, so the clock moves forward from 11.9 to 12.1.
  // The town is then opened again while it is already past noon.
  expect([await isHere(11.9), await isHere(12.1)]).toEqual([false, true]);
  await enterAt(bunCart);
  expect([await isHere(12.2), await isHere(13)]).toEqual([true, false]);
});

it('a person who was eating when the page closed still sits there when it opens again', async () => {
  play.game.mgrGameTimer.setDayAndTime(20, 18.2 * 3600);
  await play.step(2);
  const table = { x: -455, y: -1158 };
  // The first opening brings him to the table and the second must find him at the same point. The
  // clock isn't set again in between.
  for (let opened = 0; opened < 2; opened++) {
    await enterAt({ x: -2250, y: -1140 });
    await play.live({ seconds: 6 });
    const { x, y } = play.game.mgrGame.getNpcPos('NPCGodizhulaotou');
    expect({ x, y }).toEqual(table);
  }
});

it('the foreman stays at his bricks at noon for a player who is on the way to him', async () => {
  const { mgrGameTimer, mgrOptions, mgrJob } = play.game;
  for (const door of ['BuildingTalentMarket', 'BuildingBath', 'BuildingInternetBar']) for (const row of mgrOptions.timedOf(door)) mgrOptions.use(row);
  mgrJob.finishedJob(2);
  await enterAt({ x: -1400, y: 300 });
  play.closeAll();
  // The clock jumps only after the town has opened. At this hour the foreman would be at the bun
  // cart if nobody were on the way to him.
  mgrGameTimer.setDayAndTime(1, 12.1 * 3600);
  // Waits until the lines of the task card stand still.
  await play.step(3);
  await play.tap(play.view('vHud').labelOwed.string);
  await play.appears('vStoryDialog', 15);
  await play.step(1);
  const { x } = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCGongtou')!;
  // The hour shows that the dialog came while his noon visit to the cart was still due, and the
  // distance of under 60 shows that the player met him in person.
  expect([mgrGameTimer.getHour() < 12.8, Math.abs(x - play.world.role!.x) < 60]).toEqual([true, true]);
});

it('nobody tells the player the same thing twice a day, and a person who has spoken waits for an answer', async () => {
  await enterAt(bunCart);
  const { role } = play.world;
  const walker = [...play.world.actorsMap.values()].find(({ name }) => name === 'p6')!;
  // The spy only records. The real bubble still plays, so her behaviour doesn't change.
  const speaks = vi.spyOn(walker, 'playBubble');
  const said = () => speaks.mock.calls.map(([words]) => words);
  const stayBeside = () => role!.setPosition(walker.x + 60, walker.y);
  // This condition also acts: at each check it moves the player back to her side, since she walks
  // on until she speaks.
  const speaksNow = () => {
    stayBeside();
    return said().length > 0;
  };
  await play.until('she says something', speaksNow, 20);
  const at = { ...walker.position };
  await play.live({ seconds: 4 });
  expect(Math.hypot(walker.x - at.x, walker.y - at.y)).toBeLessThan(5);
  for (let i = 0; i < 300; i++) {
    stayBeside();
    await play.live({ seconds: 1 });
  }
  // One remark alone would be unique in any case, so at least two are needed before the comparison
  // with the set proves anything.
  expect(said().length).toBeGreaterThan(1);
  expect(new Set(said()).size).toBe(said().length);
}, 60_000);

it('people on their rounds go on from where they were when the town opens again', async () => {
  const { mgrGame } = play.game;
  // Copies the record, so that `before` and `after` stay different even if the manager updates its
  // entry in place.
  const placeOf = (id: number) => ({ ...mgrGame.getPedestrainInfo(id)! });
  await enterAt(bunCart);
  const before = placeOf(1);
  await play.live({ seconds: 20 });
  const after = placeOf(1);
  const way = Math.hypot(after.posX - before.posX, after.posY - before.posY);
  await enterAt(bunCart);
  const again = placeOf(1);
  // The two limits belong together. Somebody put back at the start would be more than 500 units
  // from `after` and fail the limit of 300, which leaves room for the steps walked since the town
  // opened.
  expect([way > 500, Math.hypot(again.posX - after.posX, again.posY - after.posY) < 300]).toEqual([true, true]);
});

it('a hired warden walks around the fields by day, and goes home when dismissed', async () => {
  const { mgrGame, mgrFarmWorker, mgrSocialize, mgrGameTimer } = play.game;
  await enterAt({ x: -600, y: 300 });
  // Returns a condition that reads both positions anew at every check, as `until` needs.
  const isAt = (name: string) => () => {
    const [there, at] = [mgrGame.getPathPointData(name)!, mgrGame.getNpcPos('NPCHotel')];
    return Math.hypot(there.x - at.x, there.y - at.y) < 60;
  };
  mgrSocialize.setFavoriteByNpcId(13, 20);
  mgrFarmWorker.hireWarden(13);
  // A shift from hour 0 that lasts 24 hours covers the whole day. The walk home at the end is then
  // due to the dismissal and not to the end of work.
  Object.assign(mgrFarmWorker.getCurWarden()!, { lastWorkDayIndex: mgrGameTimer.getCurDayIndex(), startWorkHour: 0, workDuration: 24 });
  await play.until('the first field', isAt('walkFarmland2'), 60);
  await play.until('the second field', isAt('walkFarmland1'), 60);
  mgrFarmWorker.dismissCurWarden();
  await play.until('the hotel', isAt('NPCHotel'), 90);
});

it('nobody walks through the player', async () => {
  const here = { x: 450, y: 394 };
  await enterAt(here);
  const walkers = [...play.world.dynamicActors.values()].filter(({ name }) => /^p\d/.test(name));
  let met = 0;
  let nearest = Number.POSITIVE_INFINITY;
  for (let i = 0; i < 900; i++) {
    await play.live({ seconds: 0.1 });
    // Samples count, not people: somebody within 15 units of the player's x is counted again every
    // tenth of a second. With nobody there, `Math.min` gets only the old value and keeps it.
    const passing = walkers.filter(({ x }) => Math.abs(x - here.x) < 15).map(({ y }) => Math.abs(y - here.y));
    met += passing.length;
    nearest = Math.min(nearest, ...passing);
  }
  expect(nearest).toBeGreaterThan(12);
  // Without this check an empty street would pass, because `nearest` would still be infinite.
  expect(met).toBeGreaterThan(0);
});

it('nobody stops where the player stands, or stays there', async () => {
  await enterAt(bunCart);
  const { world } = play;
  const role = world.role!;
  const walker = [...world.dynamicActors.values()].find(({ interactiveName }) => interactiveName === 'Pedestrain3')!;
  const isUpon = () => Math.hypot(walker.x - role.x, walker.y - role.y) < 15;
  world.transmitToPos(walker.x - 200, walker.y);
  await play.until('he walks', () => Boolean(walker.database!.getData('target')), 20);
  // Sends him straight to the player's own position, the worst case. The 80 steps that follow
  // count how often he comes closer than 15 units.
  walker.database!.setData('target', { ...role.position });
  let upon = 0;
  for (let i = 0; i < 80; i++) {
    await play.step(0.1);
    if (isUpon()) upon++;
  }
  await play.until('he rests', () => !walker.database!.getData('target'), 60);
  // Now the player steps onto him while he rests. A new target within 0.3 shows that he cut the
  // rest short.
  role.setPosition(walker.x, walker.y);
  await play.step(0.3);
  expect([upon, Boolean(walker.database!.getData('target'))]).toEqual([0, true]);
});

it('a passer-by stops for a leaflet, and goes on after answering', async () => {
  const { mgrGame, mgrLove } = play.game;
  await enterAt(bunCart);
  const { world } = play;
  const walker = [...play.world.dynamicActors.values()].find(({ interactiveName }) => interactiveName === 'Pedestrain3')!;
  world.transmitToPos(walker.x - 60, walker.y);
  await play.step(0.5);
  const counted: string[] = [];
  Object.assign(mgrLove, { isLeafleting: () => true, countFlyer: (how: string) => counted.push(how) });
  // A ratio of 1 takes chance out of the answer, and the replaced search below leaves him as the
  // only candidate.
  mgrGame.npcConfigs.set('Pedestrain3', { ...mgrGame.getNpcFeedbackConfig('Pedestrain3')!, receiveFlyerRatio: 1 });
  world.getNearbyActorsFlyer = () => [walker];
  world.role!.parts.leaflets.onMsgHandoutFlyer();
  await play.until('he has it', () => counted.length > 0, 10);
  await play.step(0.1);
  const { x } = walker;
  await play.step(0.3);
  // The same x after another 0.3 shows that he stands still with the leaflet. The last wait then
  // shows that he doesn't stay for ever.
  expect([counted, walker.x]).toEqual([['finish'], x]);
  await play.until('he walks on', () => walker.x !== x, 10);
});

it('a tap where a passer-by was a moment ago makes the player follow and speak to them', async () => {
  await enterAt(bunCart);
  const { world } = play;
  const walker = [...world.dynamicActors.values()].find(({ interactiveName }) => interactiveName === 'Pedestrain3')!;
  world.transmitToPos(walker.x - 260, walker.y);
  await play.until('he walks', () => Boolean(walker.database!.getData('target')), 20);
  const { x, y } = walker;
  // Picks the side he comes from: if his target is to the left, the tap lands 30 units to his
  // right.
  const behind = walker.database!.getData<Point>('target')!.x < x ? 30 : -30;
  world.touchMap({ x: x + behind, y: y - 20 });
  await play.appears('vStoryDialog', 20);
  const met = { ...walker.position };
  await play.step(2);
  // He must have moved more than 20 units from where he was at the tap, or the player wouldn't
  // have had to follow. Once the dialog is open he must not move.
  expect([Math.hypot(met.x - x, met.y - y) > 20, walker.position]).toEqual([true, met]);
});

it.each([
  { stands: 'beside a wall', away: 20, told: '' },
  { stands: 'behind a fence', away: 300, told: '递不到他手里，换个人吧。' },
])('a pedestrian who stands $stands gets a leaflet, or the player is told why not', async ({ away, told }) => {
  const { mgrLove, mgrGame } = play.game;
  await enterAt(bunCart);
  const { role, dynamicActors } = play.world;
  const walker = [...dynamicActors.values()].find(({ interactiveName }) => interactiveName === 'Pedestrain3')!;
  const counted: string[] = [];
  Object.assign(mgrLove, { isLeafleting: () => true, countFlyer: (how: string) => counted.push(how) });
  mgrGame.npcConfigs.set('Pedestrain3', { ...mgrGame.getNpcFeedbackConfig('Pedestrain3')!, receiveFlyerRatio: 1 });
  Object.assign(walker, { lastDealState: 'none' });
  play.world.getNearbyActorsFlyer = () => [walker];
  role!.x = walker.x - away;
  role!.y = walker.y;
  // No way leads to the pedestrian.
  role!.move2Pos = (_point, done) => done?.(false);
  role!.parts.leaflets.onMsgHandoutFlyer();
  // The replaced `move2Pos` reports failure at once, so the result is there without a step. An
  // empty `told` stands for success: one leaflet counted and no tip.
  expect([counted, play.tips.includes('递不到他手里，换个人吧。')]).toEqual([told ? [] : ['finish'], Boolean(told)]);
});

it('老七, who leaves his place at two, stays there while a task leads the player to him', async () => {
  const PENCIL = 6_210_000;
  const { mgrPlot, mgrGameTimer } = play.game;
  const reader = play.world.allNpcs.NPCBeggar![0]!;
  const { x } = reader;
  const isAway = async () => {
    await play.step(1);
    return Math.abs(reader.x - x) > 100;
  };
  mgrGameTimer.setDayAndTime(2, 14.2 * 3600);
  // Measured before the task exists, to show that he does leave at this hour. Otherwise his
  // staying would prove nothing.
  const before = await isAway();
  vi.spyOn(mgrPlot, 'getNeedNpcExecuteTasks').mockImplementation((name) => (name === 'NPCBeggar' ? [PENCIL] : []));
  expect([before, await isAway()]).toEqual([true, false]);
});

it('小叶 waits at the water for a player who is on the way to her, although her hour there ends', async () => {
  const { mgrPlot, mgrGameTimer } = play.game;
  const STROKES = 234_001_040;
  // Keeps series tasks from starting, so that they can't get in the way of the one that is
  // unlocked below.
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrGameTimer.setDayAndTime(60, 13.2 * 3600);
  await play.live({ seconds: 2 });
  play.closeAll();
  mgrPlot.unlockNewTaskId(STROKES);
  mgrPlot.leadToTask(STROKES);
  await play.appears('vStoryDialog/摸摸猫', 60);
  // The clock started at 13.2. Only a meeting after 13.3 shows that she waited, since an earlier
  // one would fall within her usual hour.
  expect(mgrGameTimer.getHour()).toBeGreaterThan(13.3);
});

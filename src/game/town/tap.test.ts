/*
 * Plays short headless games and checks where a tap, the task card or the large action button
 * takes the player. Most tests place the player near a door or a person, let the game run for
 * about a second so that offers can appear, and then act. The result is read from the player's
 * target, from the label of the current action, or from the talk that opens. Where a story, a
 * passer-by or a stray offer could also explain the result, it is switched off or moved away
 * first. Some constants between the tests, such as the street point, serve several tests below
 * them.
 */
import { setImmediate } from 'node:timers/promises';
import { expect, it, vi } from 'vitest';
import { places } from '#content/city/plan';
import { newGame, type Play } from '@/headless';
import { choose, readStory } from '../../../test/readStory';
import type { WorldScene } from './views/WorldScene';

it.each(['NPCHotel', 'BuildingHotel'])('a tap on %s leads there and begins to talk', async (name) => {
  const play = await newGame({ slot: 1 });
  const { camera, gameController: world } = play.game.mgrDirector.getCurScene() as unknown as WorldScene;
  world.transmitToFunc('BuildingStore');
  await play.live({ seconds: 1 });
  // The name may belong to a person or to a house, so both tables are searched, people first.
  const actor = (world.allNpcs[name] ?? world.allBuildings[name])![0]!;
  const { x, y, width } = actor.rect;
  // World coordinates go through the camera, because a tap is given in screen coordinates. With x
  // 200 and width 100 the finger lands at 240, a little left of the middle.
  await play.tap(camera.toScreen({ x: x + width * 0.4, y: y + 70 }));
  await play.appears('vStoryDialog', 10);
  // An open dialog alone wouldn't prove that the player walked, so the distance to the goal is
  // checked too.
  expect(Math.hypot(world.role!.x - actor.x, world.role!.y - actor.y)).toBeLessThan(80);
});

it('a tap on a person beside their cart means the person, not the street behind', async () => {
  const play = await newGame({ slot: 1 });
  const { camera, gameController: world } = play.game.mgrDirector.getCurScene() as unknown as WorldScene;
  world.transmitToFunc('NPCTangRen');
  await play.live({ seconds: 1 });
  const cart = world.allInteractiveDecorates.find(({ name }) => name === 'NPCGuokui')!;
  // The cart and the person inside it have the same name. The child's position is relative to the
  // cart, so both are added up for the tap below.
  const { x, y } = cart.resNode!.children.find(({ name }) => name === 'NPCGuokui')!;
  await play.tap(camera.toScreen({ x: cart.x + x, y: cart.y + y + 60 }));
  await play.appears('vStoryDialog', 10);
});

it('in a crowd before a shop the person answers who was tapped, even one who walks on meanwhile', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  const { world } = play;
  const { mgrOptions, mgrPlot, mgrGame } = play.game;
  // Forced to false here and in many tests below, so that the outcome doesn't depend on whether a
  // series task may start at this moment.
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  const heard = vi.spyOn(mgrOptions, 'hear');
  const door = mgrGame.getPathPointData('BuildingHairSalon')!;
  const names = ['Pedestrain5', 'NPCTony', 'NPCFishMan', 'NPCHotel'];
  const crowd = names.map((name) => [...world.actorsMap.values()].find(({ interactiveName }) => interactiveName === name)!);
  const answers: unknown[] = [];
  for (const one of crowd) {
    play.closeAll();
    world.transmitToPos(door.x, door.y);
    await play.until('they stand there', () => {
      // Done again at each poll, because people walk on in between. The first stands 60 to the
      // left of the door, the others 60, 105 and 150 to the right, with every second one 8 higher.
      for (const [i, other] of crowd.entries()) other.setPosition(door.x + (i ? 45 * i + 15 : -60), door.y + 8 * (i % 2));
      return world.overlay.find('title Pedestrain5') !== null;
    });
    // Copied before the wait, so the tap goes to where the person stood 1.5 seconds earlier, even
    // if they have moved since.
    const { x, y } = one;
    await play.live({ seconds: 1.5 });
    // Forgets what was heard for earlier people, so that the first recorded call belongs to this
    // tap.
    heard.mockClear();
    await play.tap(world.camera.toScreen({ x, y: y + 60 }));
    await play.appears('vStoryDialog', 10);
    answers.push(heard.mock.calls[0]?.[0]);
  }
  expect(answers).toEqual(names);
});

it('a player who taps the notice board reads it, also while 老七 reads there', async () => {
  const play = await newGame({ slot: 2, day: 3, hour: 14.2 });
  const { world } = play;
  const { mgrOptions, mgrPlot, mgrPerform, mgrGame } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  mgrPerform.isSeenToday = () => true;
  const heard = vi.spyOn(mgrOptions, 'hear');
  const door = mgrGame.getPathPointData('Bulletinboard')!;
  const board = [...world.staticActors.values()].find(({ name }) => name === 'Bulletinboard')!;
  play.closeAll();
  world.transmitToPos(door.x, door.y - 60);
  const reader = world.allNpcs.NPCBeggar![0]!;
  // The test needs the rival close to the board. Without this wait the board could win simply
  // because nobody else was there.
  await play.until('老七', () => Math.hypot(reader.x - board.x, reader.y - board.y) < 200, 10);
  await play.live({ seconds: 1 });
  // Takes world coordinates directly, so neither the camera nor the buttons on the screen play a
  // part in the choice.
  world.touchMap({ x: board.x + 25, y: board.y + 40 });
  await play.until('an answer', () => heard.mock.calls.length > 0, 10);
  expect(heard.mock.calls[0]![0]).toBe('Bulletinboard');
});

it('a person whom the player has tapped shows no more sign that calls for a tap', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  const { world } = play;
  play.closeAll();
  const him = world.allNpcs.NPCTony![0]!;
  // Gives undefined as long as the title or its sign doesn't exist, and a boolean afterwards. The
  // wait below relies on this difference; the value before the tap must then be true, or a sign
  // that was never lit would pass.
  const calls = () => world.overlay.find('title NPCTony')?.find('call')?.active;
  world.transmitToPos(him.x - 60, him.y);
  await play.until('his sign', () => calls() !== undefined, 5);
  const before = calls();
  world.touchMap({ x: him.x, y: him.y + 60 });
  await play.step(0.2);
  expect([before, calls()]).toEqual([true, false]);
});

it('a player who taps a house from its own door stays there, and finds something to do or to read', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  const { world } = play;
  const { mgrGame } = play.game;
  // Keeps the places that have a sign and a solid body. More than 100 of them are demanded at the
  // end, so an empty list can't let the test pass without a look at any house.
  const signs = Object.values(places).flatMap((all) => all.filter(({ sign, body }) => sign && body === 'solid'));
  const led: string[] = [];
  const idle: string[] = [];
  for (const { name, id = 0, sign } of signs) {
    const house = [...world.staticActors.values()].find((one) => one.name === name && one.id === id)!;
    const { x, y, width, height } = house.rect;
    // A house without a path point gets a spot 40 below the middle of its lower edge: x 100, width
    // 80 and y 300 give (140, 260). The nearest free spot to that is taken, so the player doesn't
    // start inside a wall.
    const door = mgrGame.nearestFree(mgrGame.getPathPointData(name) ?? { x: x + width / 2, y: y - 40 })!;
    play.closeAll();
    world.transmitToPos(door.x, door.y);
    await play.step(0.5);
    // Some houses appear only during the story.
    if (house.opacity === 0) continue;
    // Taps the middle of the house and a point just above its roof: a height of 200 gives 100 and
    // 208. Neither may send the player more than 80 from the door.
    for (const up of [height / 2, height + 8]) {
      const goal = world.touchMap({ x: x + width / 2, y: y + up })!;
      if (Math.hypot(goal.x - door.x, goal.y - door.y) > 80) led.push(`${sign} ${up}`);
    }
    // A house counts as idle only if it has neither an offer at this moment nor a conversion entry
    // under its name.
    if (!world.offerOf(house) && !mgrGame.npcConversionConfigs.has(name)) idle.push(sign!);
  }
  // The stage of the gala is empty until the festival.
  expect({ signs: signs.length > 100, led, idle }).toEqual({ signs: true, led: [], idle: ['春节晚会'] });
});

it('a door with nothing behind it says so when the player taps it, or stops there', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  const { world } = play;
  play.closeAll();
  const [shelter, printer] = ['BusShelter', 'House07'].map((name) => world.allDecorates.find((one) => one.name === name)!);
  const said = vi.spyOn(world, 'showBubble');
  // Picks the bubbles of one house out of all that were shown, the shelter's unless another is
  // given.
  const words = (house = shelter) => said.mock.calls.filter(([who]) => who === house).map(([, text]) => text);
  world.transmitToPos(shelter!.x - 200, shelter!.y - 40);
  // The shelter is tapped from 200 away, while the printer further down is only approached and
  // never tapped. This covers both ways to get an answer.
  world.touchMap({ x: shelter!.x, y: shelter!.y + 90 });
  await play.step(3);
  world.transmitToPos(printer!.x, printer!.y - 40);
  await play.step(1);
  // The shelter may speak more than once, so only its first bubble counts. The printer's list is
  // flattened in whole, so it must have spoken exactly once.
  expect([words()[0], words(printer)].flat()).toEqual([expect.any(String), expect.any(String)]);
});

it('leads the player to a door, and behind it on to the goal', async () => {
  const play = await newGame({ slot: 1 });
  const { world } = play;
  const { mgrGame } = play.game;
  const role = world.role!;
  const [inside, outside] = [mgrGame.getPathPointData('AreaMuseumIn')!, mgrGame.getPathPointData('BuildingMuseum')!];
  const goal = mgrGame.nearestFree({ x: outside.x + 200, y: outside.y })!;
  world.transmitToPos(inside.x + 150, inside.y);
  // The only order to walk in this test. What happens after the door has to come from this same
  // order.
  role.onMsgMoveToPos(goal);
  await play.until('the door', () => role.target === null);
  // The walk has ended at the inner side of the door and not at the goal, which lies outside.
  expect(Math.hypot(role.x - inside.x, role.y - inside.y)).toBeLessThan(5);
  // Opened by hand in place of the passage through the door. Afterwards the player must go on
  // without being told again.
  await play.open('vCurrency2LoadingDialog', { loadingId: 14 });
  await play.until('the goal', () => Math.hypot(role.x - goal.x, role.y - goal.y) < 5);
});

it('a player who was sent to the clock tower speaks with it, though a neighbour with a wish stands nearer', async () => {
  const [REST, BUN_FOR_LAOQI] = [20_505, 1091];
  const play = await newGame({ slot: 1, day: 52, hour: 10 });
  const { mgrPlot, mgrHud } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  for (const task of [BUN_FOR_LAOQI, REST]) mgrPlot.unlockNewTaskId(task);
  // Puts this task first, so that the card tapped below belongs to the clock tower and not to the
  // neighbour's wish.
  mgrPlot.topTask(REST);
  const { world } = play;
  world.transmitToFunc('BuildingZhongLou');
  await play.live({ seconds: 1 });
  const { x, y } = world.allNpcs.NPCBeggar![0]!;
  // About 49 away from the neighbour, close enough that he holds the large button before the card
  // is tapped.
  world.role!.setPosition(x + 45, y + 20);
  await play.live({ seconds: 1 });
  const before = mgrHud.action;
  await play.tap('vHud/nodeMainTask1');
  await play.live({ seconds: 2 });
  // The first label shows that the neighbour really was a rival. The second shows that the card
  // has handed the button to the tower.
  expect([before?.says, mgrHud.action?.says]).toEqual(['说话', '看看']);
});

it('a player who brings a flower to the hotel speaks with the hotel, though its keeper stands at the door', async () => {
  const FLOWER_FOR_HER = 214_030_021;
  const play = await newGame({ slot: 2, day: 52, hour: 8 });
  const { mgrPlot, mgrHud, mgrPerform } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  Object.assign(mgrPerform, { isSeenToday: () => true });
  play.closeAll();
  mgrPlot.unlockNewTaskId(FLOWER_FOR_HER);
  // The card is moved up by the id that map2Start holds for this task, not by the task's own id.
  mgrPlot.topTask(mgrPlot.map2Start.get(FLOWER_FOR_HER)!);
  const { world } = play;
  world.transmitToPos(-900, 400);
  await play.appears('vHud/nodeMainTask1', 10);
  await play.live({ seconds: 1 });
  await play.tap('vHud/nodeMainTask1');
  const door = world.allBuildings.BuildingHotel![0]!;
  // Only the horizontal distance counts, because the door's own position may lie higher than the
  // spot where the player can stand.
  await play.until('the hotel', () => Math.abs(world.role!.x - door.x) < 60, 30);
  await play.live({ seconds: 1 });
  mgrHud.action!.run();
  await play.until('her question', () => play.texts().includes('婷儿给您的花'), 10);
});

it.each([8, 14])("at %i o'clock the task card leads to where 老七 is at that hour", async (hour) => {
  const COIN_FOR_LAOQI = 212_012_210;
  const play = await newGame({ slot: 1, day: 52, hour });
  const { mgrPlot, mgrHud } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrPlot.unlockNewTaskId(COIN_FOR_LAOQI);
  mgrPlot.topTask(COIN_FOR_LAOQI);
  const { world } = play;
  world.transmitToPos(-1100, -330);
  await play.appears('vHud/nodeMainTask1', 10);
  await play.live({ seconds: 1 });
  await play.tap('vHud/nodeMainTask1');
  const laoqi = world.allNpcs.NPCBeggar![0]!;
  // Measured at each poll against where he is just then, so the same check serves both hours and
  // still holds if he walks.
  await play.until('老七', () => Math.hypot(world.role!.x - laoqi.x, world.role!.y - laoqi.y) < 60, 30);
  await play.live({ seconds: 1 });
  expect(mgrHud.action?.says).toBe('说话');
});

it.each([
  [214_030_021, 'NPCHotel', '婷儿给您的花'],
  [210_003_010, 'NPCMaimaiti', '您唱给谁听呢'],
])('task %i can be done with the keeper of the house, at its door', async (task, keeper, words) => {
  const play = await newGame({ slot: 1, day: 52, hour: 10 });
  const { mgrPlot, mgrGame } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrPlot.unlockNewTaskId(task);
  const { world } = play;
  // A keeper who isn't among the people in the street has no actor there, so the configured
  // position is used instead.
  const { x, y } = world.allNpcs[keeper]?.[0] ?? mgrGame.getNpcPos(keeper);
  world.role!.setPosition(x - 40, y);
  await play.live({ seconds: 1 });
  await play.tap('说话');
  await play.appears(`vStoryDialog/${words}`, 10);
});

it.each([
  { title: '理一条街的头', house: 'BuildingHairSalon', says: '没镜子也剪？' },
  { title: '雨天的裂纹', house: 'Buildingjianbaoge', says: '墙上写什么了' },
])('the question of a step can also be asked at the counter of $house', async ({ title, house, says }) => {
  const play = await newGame({ slot: 1, day: 104, hour: 10 });
  const { mgrPlot } = play.game;
  const asked = () => mgrPlot.getTaskOptions(house).some(({ content }) => content === says);
  const before = asked();
  // The task is looked up by its title, so the table row supplies the id. The option must be
  // absent before this line, which shows that the task brings it.
  mgrPlot.unlockNewTaskId(Object.values(play.table('plot_main_task_db')).find((row) => row.title === title)!.id);
  expect([before, asked()]).toEqual([false, true]);
});

it('a tap beside the joystick means the street, and one on the joystick nothing', async () => {
  const play = await newGame({ slot: 1 });
  const role = play.world.role!;
  await play.tap({ x: 130, y: 120 });
  await play.step(0.2);
  expect(role.target).toBeNull();
  // The same kind of tap, a little further out. It shows that the first one was ignored because of
  // its place, and not because taps had no effect at all.
  await play.tap({ x: 235, y: 215 });
  await play.step(0.2);
  expect(role.target).not.toBeNull();
});

/**
 * The screen point that the joystick test above has shown to mean the street.
 */
const STREET = { x: 235, y: 215 };
const PURSE = 706_111_000;
it.each([
  ['a talk', (play: Play) => play.game.mgrStory.playStory(1)],
  ['a scene in the street', (play: Play) => play.game.mgrPerform.playScript(PURSE)],
] as const)("a tap on the street just as %s begins doesn't lead the player away when it is over", async (_, begin) => {
  const before = await newGame({ slot: 1 });
  await before.tap(STREET);
  // Kept before the talk begins. Without a target at this point, the null afterwards would prove
  // nothing.
  const wanted = before.world.role!.target;
  begin(before);
  expect([wanted !== null, before.world.role!.target]).toEqual([true, null]);

  const meanwhile = await newGame({ slot: 1 });
  // Not awaited, so that the talk or scene begins while the tap is still under way. One turn of
  // the event loop lets the tap start first, and it is awaited only after that.
  const tap = meanwhile.tap(STREET);
  await setImmediate();
  begin(meanwhile);
  await tap;
  expect(meanwhile.world.role!.target).toBeNull();
});

it("a talk on the way doesn't make the player forget where a step has sent them", async () => {
  const play = await newGame({ slot: 1 });
  const { role } = play.world;
  role!.onMsgMoveToPos({ x: role!.x + 300, y: role!.y });
  play.game.mgrStory.playStory(1);
  // A tapped target is dropped when a talk begins, as the test above shows. A walk ordered by a
  // step keeps its mark through the same talk.
  expect(role!.isLed).toBe(true);
});

it('a player who has to bring something is led to its seller, and then to the person who waits for it', async () => {
  const [ERRAND, FLATBREAD] = [206_003_280, 104_001_007];
  const play = await newGame({ slot: 1, day: 4, hour: 9 });
  const { mgrPlot, mgrBag } = play.game;
  mgrPlot.unlockNewTaskId(ERRAND);
  const before = mgrPlot.wayOf(ERRAND);
  mgrBag.addItemAmount(FLATBREAD, 2, '');
  // Before the purchase the whole way is compared, so the seller must be the only stop. With two
  // flatbreads in the bag only the first stop matters, and it is the person who waits.
  expect([before, mgrPlot.wayOf(ERRAND)[0]]).toEqual([['NPCGuokui'], 'NPCBrickWorker3']);
});

// Distance alone doesn't decide. At 70 against 90 the litter is nearer and still loses, and a
// person with bTask wins at 30 against 10. One who yields and goes along loses even at 20 against
// 70.
it.each([
  { litter: 10, other: { far: 30 }, does: '捡起来' },
  { litter: 40, other: { far: 20 }, does: '说话' },
  { litter: 70, other: { far: 90 }, does: '说话' },
  { litter: 10, other: { far: 30, bTask: true }, does: '说话' },
  { litter: 70, other: { far: 20, bYields: true, bGoesAlong: true }, does: '捡起来' },
])('the large button chooses between litter $litter away and a person at $other', async ({ litter, other: { far, ...more }, does }) => {
  const play = await newGame({ slot: 1 });
  const { mgrHud } = play.game;
  const { x, y } = play.world.role!;
  // Clears what the street itself has offered, so that only the two offers below compete.
  mgrHud.forgetActions();
  mgrHud.offerAction({ x: x + litter, y }, { icon: 'gloves', says: '捡起来', bLies: true, bYields: true, run: () => {} });
  mgrHud.offerAction({ x: x - far, y }, { icon: 'door', says: '说话', ...more, run: () => {} });
  expect(mgrHud.action?.says).toBe(does);
});

it('a player behind a stall speaks to its keeper, and not to the little brother who has come along', async () => {
  const play = await newGame({ slot: 2, day: 2, hour: 11 });
  const { mgrHud, mgrBrother, mgrPlot, mgrGame } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrBrother.setBrotherState('follow');
  play.closeAll();
  const cart = play.world.allInteractiveDecorates.find(({ name }) => name === 'NPCGuokui')!;
  const [near, behind] = [200, 130].map((away) => ({ x: cart.x, y: cart.y + away }));
  const names: unknown[] = [];
  for (const place of [near!, behind!]) {
    // Makes sure that a player could really stand there, since setPosition is used instead of a
    // walk.
    expect(mgrGame.isWalkable(place)).toBe(true);
    play.world.role!.setPosition(place.x, place.y);
    play.world.brother!.setPosition(place.x + 60, place.y);
    await play.live({ seconds: 1 });
    names.push(mgrHud.action?.name);
  }
  // At 200 from the cart the brother has the button, which shows that he is a real rival. At 130
  // the keeper gets it, though the brother stands 60 away both times.
  expect(names).toEqual(['小满', '邱师傅']);
});

it('while the player is led somewhere, the large button belongs to the goal, and not to doors on the way', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrHud } = play.game;
  const role = play.world.role!;
  const says = () => mgrHud.action?.says;
  mgrHud.forgetActions();
  mgrHud.offerAction({ x: role.x + 10, y: role.y }, { icon: 'door', says: '进去', run: () => {} });
  // From here on the player is led. The door is only 10 away, yet the button must stay empty until
  // the goal itself makes an offer.
  role.onMsgMoveToPos({ x: role.x + 400, y: role.y });
  const onTheWay = says();
  const goal = { x: role.x + 60, y: role.y };
  mgrHud.offerAction(goal, { icon: 'speech-balloon', says: '说话', bGoal: true, run: () => {} });
  const there = says();
  // The door's offer was held back, not lost. Once the walk has stopped and the goal's offer is
  // withdrawn, it returns without being made again.
  role.stopWalk();
  mgrHud.withdrawAction(goal);
  expect({ onTheWay, there, afterwards: says() }).toEqual({ onTheWay: undefined, there: '说话', afterwards: '进去' });
});

it("a tap on the place of the large button before the player has arrived doesn't lead them away", async () => {
  const play = await newGame({ slot: 1 });
  const role = play.world.role!;
  const goal = { x: role.x + 400, y: role.y };
  role.onMsgMoveToPos(goal);
  const { x, y, width, height } = play.view('vHud').buttonAction.node.worldBounds;
  await play.tap({ x: x + width / 2, y: y + height / 2 });
  // Just outside the corner of the button, 8 to the right and 8 below. Such a near miss must leave
  // the walk as it is, like the tap on the middle before it.
  await play.tap({ x: x + width + 8, y: y - 8 });
  const early = role.target;
  await play.tap(STREET);
  // The goal survives both early taps, but a tap on the open street does end the guidance, so the
  // player isn't locked in.
  expect([early, role.isLed]).toEqual([goal, false]);
});

const BICYCLE = 118_000_003;
const CARDBOARD = 104;
// The litter lies 200 ahead, and the player strolls to 900 unless "to" says otherwise. He taps
// "tapsAfter" seconds after he is beyond 310. After 4 seconds the walker who ends at 450 still
// gets it, while the cyclist is too far away.
it.each([
  { way: 'on foot', tapsAfter: 0.3, picked: 2 },
  { way: 'on his bicycle', vehicle: BICYCLE, tapsAfter: 0.5, picked: 2 },
  { way: 'on his bicycle, on a phone', vehicle: BICYCLE, page: [740, 360] as const, tapsAfter: 0.5, picked: 2 },
  { way: 'on foot, as he stands near it,', to: 450, tapsAfter: 4, picked: 2 },
  { way: 'on his bicycle, far away by now,', vehicle: BICYCLE, tapsAfter: 4, picked: 0 },
])('$way a tap for something the player has just passed leads back to it, and never down the street', async (row) => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const { mgrPlot, mgrGarbage, mgrGame, mgrHud, mgrBag } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  if (row.page) play.resize(...row.page);
  if (row.vehicle) mgrGame.setVehicleId(row.vehicle);
  const { world } = play;
  const role = world.role!;
  await play.live({ seconds: 1 });
  // A copy, so that all later distances are measured from the start while the player moves.
  const from = { ...role.position };
  mgrHud.forgetActions();
  // Removes everybody who could be spoken to, so that the litter alone can claim the button. The
  // list is copied first, because actors are removed during the loop.
  for (const actor of [...world.actorsMap.values()]) if (actor.interactiveName !== '') world.removeActor(actor);
  const before = mgrBag.getItemAmount(CARDBOARD);
  mgrGarbage.addGarbage(from.x + 200, from.y, CARDBOARD, 2);
  role.strollTo({ x: from.x + (row.to ?? 900), y: from.y }, () => {});
  await play.until('he sees it', () => mgrHud.action?.says === '捡起来', 10);
  await play.until('he is past it', () => role.x > from.x + 310, 10);
  // Read before the wait, so the tap goes to where the button was as he passed, whether or not it
  // still shows there.
  const { x, y, width, height } = play.view('vHud').buttonAction.node.worldBounds;
  await play.step(row.tapsAfter);
  const { target } = role;
  await play.tap({ x: x + width / 2, y: y + height / 2 });
  // The very same target object must remain: a tap that comes too late neither turns him round nor
  // gives him a new way.
  if (row.picked === 0) expect(role.target).toBe(target);
  await play.live({ seconds: 6 });
  // Compared with the amount before, so that cardboard already in the bag doesn't count.
  expect(mgrBag.getItemAmount(CARDBOARD) - before).toBe(row.picked);
  // After some seconds the same place means the street again.
  await play.live({ seconds: 6 });
  await play.tap({ x: x + width / 2, y: y + height / 2 });
  expect(role.target?.x).toBeGreaterThan(role.x + 100);
});

it("one tap too many between two customers, or as a job ends, doesn't lead the player into the road", async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const role = play.world.role!;
  const { mgrStory, mgrPlot } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  // Talks are switched off, because a talk also clears the target. A null below therefore comes
  // from the job.
  Object.assign(mgrStory, { playStory: () => {} });
  play.closeAll();
  await play.live({ seconds: 1 });
  // Any job will do, so the first key of the table is taken and turned from text into a number.
  const [jobId] = Object.keys(play.table('odd_job_db')).map(Number);
  await play.open('vOddJobDialog', { jobId });
  await play.tap(STREET);
  const between = role.target;
  play.view('vOddJobDialog').closeDialog(true);
  // Follows the close without a wait and must still be swallowed. One second later the same tap
  // has to work, so the pause can't last for good.
  await play.tap(STREET);
  const after = role.target;
  await play.live({ seconds: 1 });
  await play.tap(STREET);
  expect({ between, after, later: role.target !== null }).toEqual({ between: null, after: null, later: true });
});

it('a player who is sent to work is let in at the door, though a coin lies before it', async () => {
  const ODD_HOUR = 1055;
  const play = await newGame({ slot: 1, day: 2, hour: 9 });
  const { mgrPlot, mgrGarbage, mgrOptions } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrPlot.unlockNewTaskId(ODD_HOUR);
  const { place } = mgrOptions.workToDo()!;
  play.world.transmitToPos(place.x - 100, place.y);
  await play.live({ seconds: 1 });
  // The coin lies exactly on the spot to which the player is led, so it is the strongest possible
  // rival by distance.
  mgrGarbage.addGarbage(place.x, place.y, 2, 3);
  mgrPlot.leadToTask(ODD_HOUR);
  // No button is tapped after the player is led there: the talk has to open by itself on arrival.
  await play.appears('vStoryDialog', 20);
});

const ON_THE_SCALES = 1090;
const SCALES = 'BuildingRecycle';
/**
 * Takes the way through the map dialog. The chosen place is written into its field by name, in
 * place of a touch on the map, and then the handler of the go button is called.
 */
const byMap = async (play: Play) => {
  await play.open('vSmallMapDialog');
  const map = play.view('vSmallMapDialog');
  Reflect.set(map, 'chosenPlace', SCALES);
  map.onTouchButtonGo();
};
// The player starts 200 from the door unless "from" says otherwise. "lead" replaces the usual
// order to walk, and "meanwhile" is something the player does half a second later, which must
// cancel the entry.
it.each([
  { whoever: 'is led to a door for something', begins: true },
  { whoever: 'stands before it already', from: 0, begins: true },
  { whoever: 'has looked for it on the map', lead: byMap, begins: true },
  { whoever: 'takes the stick on the way', meanwhile: (play: Play) => play.world.role!.OnMsgMainRoleMove({ x: 1, y: 0 }), begins: false },
  { whoever: 'opens his bag on the way', meanwhile: (play: Play) => play.open('vBagDialog'), begins: false },
  { whoever: 'finds it shut', shut: [8, 9] as const, begins: false },
])('a player who $whoever is let in at once: $begins', async ({ from = 200, lead, meanwhile, shut, begins }) => {
  const play = await newGame({ slot: 1, hour: 11 });
  const { mgrGame, mgrPlot } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrPlot.unlockNewTaskId(ON_THE_SCALES);
  const door = mgrGame.getPathPointData(SCALES)!;
  play.world.transmitToPos(door.x + from, door.y);
  await play.live({ seconds: 1 });
  if (lead) await lead(play);
  else mgrPlot.leadToTask(ON_THE_SCALES);
  // Read before the method is replaced, so that the replacement can keep the real row and change
  // only its hours. Open from 8 to 9, the house is shut at 11.
  const row = mgrGame.getNpcFeedbackConfig(SCALES)!;
  if (shut) Object.assign(mgrGame, { getNpcFeedbackConfig: () => ({ ...row, open: shut }), isOpen: () => false });
  await play.live({ seconds: 0.5 });
  await meanwhile?.(play);
  await play.live({ seconds: 4 });
  // The tip about the hours must appear exactly when the house is shut. A player who takes the
  // stick gets [false, false], one before a shut door [false, true].
  expect([play.shows('vStoryDialog'), play.tips.some((tip) => tip.includes('每天'))]).toEqual([begins, shut !== undefined]);
});

it('after a talk at the door the player can pick up what lies there', async () => {
  const play = await newGame({ slot: 1, hour: 11 });
  const { mgrPlot, mgrHud, mgrGarbage } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrPlot.unlockNewTaskId(ON_THE_SCALES);
  mgrPlot.topTask(ON_THE_SCALES);
  const { world } = play;
  world.transmitToFunc('BuildingRecycle');
  await play.live({ seconds: 1 });
  await play.tap('vHud/nodeMainTask1');
  await play.live({ seconds: 2 });
  // Laid at the player's feet after the arrival. The door to which he was sent still keeps the
  // button until the talk is over.
  mgrGarbage.addGarbage(world.role!.x, world.role!.y, 104, 2);
  await play.live({ seconds: 1 });
  const before = mgrHud.action?.says;
  mgrHud.action!.run();
  await choose(play, '称我？');
  await readStory(play, 'vStoryDialog');
  await play.live({ seconds: 1 });
  expect([before, mgrHud.action?.says]).toEqual(['进去', '捡起来']);
});

it.each([
  [870, '电玩城'],
  [900, '奶茶铺'],
])('between two doors, at %i, the large button means %s, and no door shows its name twice', async (x, name) => {
  const play = await newGame({ slot: 1, hour: 10 });
  const { mgrGame } = play.game;
  play.closeAll();
  play.world.transmitToPos(x, -1150);
  await play.live({ seconds: 1 });
  const signs = ['BuildingArcade', 'BuildingMilkTea'].map((house) => mgrGame.getNpcFeedbackConfig(house)!.npcName);
  // The chosen house's name must be on the screen exactly once and the other's not at all. A sign
  // that repeated the button's text would make the count 2.
  expect(signs.map((sign) => play.texts().filter((text) => text === sign).length)).toEqual(signs.map((sign) => Number(sign === name)));
});

it.each([
  ['', false],
  ['on his way', false],
  ['as he lifts his hand', true],
])('a player who was led to a door is let in, unless the evening has begun %s', async (when, bThere) => {
  const ODD_HOUR = 1055;
  const play = await newGame({ slot: 1, day: 2, hour: 9 });
  const { mgrPlot, mgrOptions, mgrDay } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  mgrPlot.unlockNewTaskId(ODD_HOUR);
  const { place } = mgrOptions.workToDo()!;
  play.world.transmitToPos(place.x - 100, place.y);
  await play.live({ seconds: 1 });
  mgrPlot.leadToTask(ODD_HOUR);
  // Waits until the walk has ended but the door hasn't yet opened, so the evening falls into that
  // short gap. Without the flag it begins right after the order to walk.
  if (bThere) await play.until('he arrives', () => !play.world.role!.target);
  mgrDay.bInLight = when !== '';
  await play.live({ seconds: 10 });
  // Only the empty case may end with a dialog. Ten seconds are enough for the 100 to the door, so
  // a missing dialog isn't just a late one.
  expect(play.dialogs().length > 0).toBe(when === '');
});

it('a tap beside a person who has something for the player reaches them, and then the way goes on', async () => {
  const FLOWER_FOR_HER = 214_030_021;
  const play = await newGame({ slot: 1, day: 52, hour: 10 });
  const { mgrPlot, mgrGame, mgrPerform } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  Object.assign(mgrPerform, { isSeenToday: () => true });
  play.closeAll();
  for (const task of [FLOWER_FOR_HER, ON_THE_SCALES]) mgrPlot.unlockNewTaskId(task);
  const { world } = play;
  const role = world.role!;
  const her = world.allNpcs.NPCHotel![0]!;
  const goal = mgrGame.getPathPointData(SCALES)!;
  world.transmitToPos(her.x + 60, her.y - 20);
  await play.live({ seconds: 1 });
  // No passer-by stands under the finger.
  for (const one of world.dynamicActors.values()) if (one !== role && one !== her) one.setPosition(one.x + 3000, one.y);
  mgrPlot.leadToTask(ON_THE_SCALES);
  await play.step(0.2);
  // Beside her, 120 to the right and 110 up, and not on her. The tap has to be understood as meant
  // for her all the same.
  world.touchMap({ x: her.x + 120, y: her.y + 110 });
  await play.appears('vStoryDialog/婷儿给您的花', 10);
  play.closeAll();
  // No second order is given after the talk, so the player must have kept the first one.
  await play.until('his goal', () => Math.hypot(role.x - goal.x, role.y - goal.y) < 60, 60);
});

it('on a phone a tap just beside a button leads nowhere, unless a person stands there', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  // Records the calls without moving anybody, so each tap is judged from the same place.
  const walks = vi.spyOn(play.world, 'touchMap').mockReturnValue(undefined as never);
  const stands = vi.spyOn(play.world, 'isSomebodyAt').mockReturnValue(false);
  const orders: number[] = [];
  const tapBelow = async (away: number) => {
    walks.mockClear();
    // Read anew for each tap, because the button moves when the page is resized.
    const { x, y, width } = play.view('vHud').buttonTelescopingOut.node.worldBounds;
    await play.tap({ x: x + width / 2, y: y - away });
    orders.push(walks.mock.calls.length);
  };
  await tapBelow(20);
  play.resize(740, 360);
  await play.step(0.5);
  await tapBelow(20);
  await tapBelow(60);
  stands.mockReturnValue(true);
  await tapBelow(20);
  // At full size 20 below the button is already street. On the small page it isn't, but 60 below
  // is, and so is 20 once somebody stands there. The empty list of dialogs shows that no tap hit
  // the button itself.
  expect([orders, play.dialogs()]).toEqual([[1, 0, 1, 1], []]);
});

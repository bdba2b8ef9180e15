/*
 * Walks through the family's home in a headless game and checks the rooms, the furniture as an
 * obstacle, the father's comings and goings, and the talks at home. Each test starts from the
 * saved scene `home`, and most then call `enter` to open the house. The helpers ask the open house
 * for its people at each call, so they work only after that. Time passes only when a test lets it,
 * so a step has to follow a change of place before its effects can be seen.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { HouseBrowsingRole } from '@/world/home/HouseBrowsingRole';
import { HOUR } from '@/zvframework/tools/time';

let play: Play;
const house = () => play.view('vHouseBrowsingDialog');
const father = (): HouseBrowsingRole => house().houseBrowsingFa!;
const role = () => house().houseBrowsingController!.roleNode;
const stand = async (x: number, y: number) => {
  // Jumps without walking, so walls and furniture on the way don't matter. The short step lets the
  // house notice the new place, for example to offer a button.
  house().houseBrowsingController!.transmitToPos(x, y);
  await play.step(0.1);
};
const CHAIR = 104004003;
/** `SMALL`, `MEDIUM`: house ids. `NAIL`: the step in which the player hangs up the old key. */
const [SMALL, MEDIUM, NAIL] = [1, 4, 213_007_020];

beforeEach(async () => {
  play = await newGame({ slot: 1 });
  await play.scene('home');
});
const enter = async (context: object = {}) => {
  // The context is spread last, so a test can enter another house than 1.
  await play.open('vHouseBrowsingDialog', { houseId: 1, ...context });
  await play.step(0.2);
};

it('the player walks through doors and not through walls, sits down and gets up again', async () => {
  await enter();
  // Keeps the coordinates of the start, to which the player returns before the second walk.
  const { x, y } = role();
  await play.key('a', 3);
  expect(house().isInRoom(role())).toBe(3);
  await stand(x, y);
  await play.key('s', 1);
  expect(house().isInRoom(role())).toBe(4);

  // A chair on which no member of the family sits.
  const chair = house().allFurnitures.find(({ furnitureId, bSit }) => furnitureId === CHAIR && !bSit)!;
  await stand(chair.x, chair.y + 10);
  expect(play.shows('坐下')).toBe(false);
  // The button depends on where the player stands: 10 above the chair's corner it is hidden, and
  // at 20 | 20 from the corner it is offered.
  await stand(chair.x + 20, chair.y + 20);
  // Sitting down stops a walk that is still going on.
  house().houseBrowsingController!.houseBrowsingRoleController.follow([{ x, y }], () => {});
  await play.tap('坐下');
  await play.step(0.5);
  // A taken chair must not be offered to the family as a free seat.
  expect([play.shows('坐下'), house().getOneSitFurniture(chair.roomId) === chair]).toEqual([false, false]);
  await play.key('w', 0.3);
  expect(chair.bSit).toBe(false);
});

it('the home stands still during a talk, and closes for any other dialog', async () => {
  await enter();
  // Puts the father beside the player.
  Object.assign(father(), { moveSpeed: 0, x: role().x + 30, y: role().y });
  await play.step(0.1);
  await play.tap('爸爸');
  await play.until('his word', () => play.shows('vStoryDialog'));
  // His speed is 0 since the start of the test, and the talk must not move him either.
  const { x } = father();
  await play.step(2);
  expect([father().x, play.dialogs()]).toEqual([x, ['vHouseBrowsingDialog', 'vStoryDialog']]);
  await play.tap('vStoryDialog/下次再说');
  await play.until('the end of the talk', () => !play.shows('vStoryDialog'));
  // Not a story, so the house has to make way for it, unlike for the talk above.
  play.game.mgrDirector.openDialog('vBagDialog');
  await play.until('the house to close', () => !play.dialogs().includes('vHouseBrowsingDialog'));
});

it.each([
  { hour: 7.2, works: true, overtime: false, home: false, later: 17.2, back: true },
  { hour: 16, works: true, overtime: true, home: false, later: 20.5, back: false },
  { hour: 7.2, works: false, overtime: false, home: true, later: 7.6, back: false },
  { hour: 9, works: false, overtime: false, home: false, later: 10.1, back: true },
  { hour: 18, works: true, overtime: false, home: true, later: 20, back: true },
])('father, work $works, overtime $overtime: at home at $hour $home, at $later $back', async ({ hour, works, overtime, home, later, back }) => {
  const { mgrHouseBuy, mgrGameTimer } = play.game;
  Object.assign(mgrHouseBuy, { isFaWorkToday: () => works, getFaWorkInfo: () => ({ workId: 1, bOvertime: overtime }) });
  mgrGameTimer.setDayAndTime(58, hour * 3600);
  await enter();
  // The father isn't removed while he is out. He is only invisible, so his opacity tells whether
  // he is at home.
  const isHome = () => father().opacity === 255;
  expect(isHome()).toBe(home);
  mgrGameTimer.setDayAndTime(58, later * 3600);
  // The clock jumps, but he still has to come in or go out, which takes some seconds.
  await play.step(15);
  expect(isHome()).toBe(back);
});

it('the exit lists the doors that lead to it, and none from its own room or an unknown room', async () => {
  await enter();
  // From room 2 the list holds the door between 1 and 2 and the one between 4 and 1. Room 4 is the
  // exit's own, so nothing leads there, and an unknown room gives an empty list instead of an
  // error.
  const exit = house().houseBrowsingController!.comHouseBrowsingOutDoor!;
  const way = (roomId: number) => exit.getTargetDoors(roomId).map((door) => door.getLinkRoomIds());
  expect({ notLetIn: way(4), fromHall: way(2), unknown: way(99) }).toEqual({
    notLetIn: [],
    fromHall: [
      [1, 2],
      [4, 1],
    ],
    unknown: [],
  });
});

it('at home the father speaks of the old key once everybody has a bed', async () => {
  const { mgrPlot, mgrTask, mgrBag } = play.game;
  mgrPlot.unlockNewTaskId(213_007_010);
  // Zero missing beds completes the task, which must be unlocked before the message and rewarded
  // after it. The reward puts the item into the bag.
  mgrTask.commitData('MSG_BEDS_MISSING', 0);
  mgrPlot.obtainTaskReward(213_007_010);
  expect(mgrBag.getItemAmount(104004055)).toBe(1);
  play.closeAll();
  await enter();
  Object.assign(father(), { moveSpeed: 0, x: role().x + 30, y: role().y });
  await play.step(0.1);
  await play.tap('爸爸');
  await play.appears('挂什么？');
});

it('nobody walks through a table: the player goes round it, and the family looks for free floor', async () => {
  await enter();
  const solid = house().allFurnitures.filter(({ row }) => !row.interactiveType && !row.bCarpet && row.type === 1);
  // A margin of 8 on each side is allowed, so brushing the edge of a table doesn't count as
  // walking through it.
  const isIn = ({ x, y }: { x: number; y: number }) =>
    solid.some(({ box }) => x > box.x + 8 && x < box.x + box.width - 8 && y > box.y + 8 && y < box.y + box.height - 8);
  const table = house().allFurnitures.find(({ row }) => row.bTable)!;
  const { x, y, width, height } = table;
  await stand(x + width / 2, y + height + 20);
  await play.key('s', 1);
  expect(isIn(role())).toBe(false);
  // The places are random, so many are drawn to make a bad one likely to show up.
  const places = Array.from({ length: 60 }, () => house().getRandomRoomPos(table.roomId));
  expect(places.filter((place) => house().allFurnitures.some((piece) => !piece.row.bCarpet && piece.holds(place.x, place.y)))).toEqual([]);
  // The way to a place beside the table doesn't lead over the table.
  const way = (house() as unknown as { house: { wayTo(from: object, to: object): { x: number; y: number }[] } }).house.wayTo(
    { x: x + width / 2, y: y + height + 20 },
    { x: x + width + 30, y: y + 10 },
  );
  // An empty way would also touch no table, so it has to be ruled out separately.
  expect(way.length > 0 && !way.some(isIn)).toBe(true);
});

it('a player who is shut in by furniture can squeeze through it', async () => {
  await play.scene('homeCrammed');
  await play.live({ seconds: 2 });
  const from = role().position;
  await play.key('w', 1.5);
  // Walking as such isn't enough: the player must really have got more than 40 further up.
  expect(role().y - from.y).toBeGreaterThan(40);
});

it.each([
  { owns: [SMALL, MEDIUM], door: 'BuildingQingshuiyuan' },
  { owns: [MEDIUM], door: 'BuildingQingshuiyuan' },
  { owns: [SMALL], door: 'BuildingYongxingXiaoqu' },
])('the father waits in the evening where the family lives: $door, of the houses $owns', async ({ owns, door }) => {
  const { mgrHouseBuy, mgrGame, mgrPlot, mgrGameTimer } = play.game;
  mgrHouseBuy.enterFirstPhase();
  for (const houseId of owns) mgrHouseBuy.buyHousePayment(houseId, true);
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 2, 18 * HOUR);
  // Moving in happens two days after the payment. With both houses owned the family lives in the
  // medium one, so its door is expected in the first two cases.
  for (const houseId of owns) mgrHouseBuy.takeHouse(play.table('house_db')[houseId]!.type);
  play.closeAll();
  mgrPlot.unlockNewTaskId(NAIL);
  mgrPlot.leadToTask(NAIL);
  await play.step(0.1);
  const home = mgrGame.getWayTo(door)!;
  expect(play.world.role!.target).toEqual(home);
  // The father is inside, so the door opens.
  play.world.role!.setPosition(home.x, home.y);
  // The first call only set the target at the door. Asked again from there, the same step opens
  // the talk.
  mgrPlot.leadToTask(NAIL);
  await play.appears('vStoryDialog/回家', 10);
  // In a rented flat the step has to wait, because there is no new key to hand over.
  for (const houseId of [SMALL, MEDIUM]) mgrHouseBuy.sellHouse(play.table('house_db')[houseId]!.type);
  await play.step(0.1);
  expect([mgrPlot.whyTaskWaits(NAIL), mgrPlot.getNeedNpcExecuteTasks('NPCFather')]).toEqual(['等有了自己的门，再来挂钥匙', []]);
});

it('a player who asks for supper upstairs comes down to the family', async () => {
  const VILLA = 6;
  const { mgrHouseBuy, mgrGameTimer } = play.game;
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHousePayment(VILLA, true);
  mgrHouseBuy.takeHouse(play.table('house_db')[VILLA]!.type);
  // Supper is offered only in the evening, and only if nobody has eaten yet that day.
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 2, 18 * HOUR);
  play.closeAll();
  await enter({ houseId: VILLA, villaFloor: 2 });
  await play.tap('开饭');
  await play.appears('vStoryDialog/等会儿再吃', 10);
  // The table is on the ground floor, so the house must have changed from floor 2 to 1 by itself.
  expect([house().villaFloor, play.texts().includes('妈妈'), play.texts().some((dish) => dish.startsWith('家常饭'))]).toEqual([1, true, true]);
});

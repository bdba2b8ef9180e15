/*
 * Plays through life in the rented flat: nights with and without the rent, the family's comings
 * and goings, and moving about by taps. A shared setup brings the story to the point where the
 * parents live there, and the tests then jump to a day and hour, open the flat and look at its
 * `family`. The clock must be set before the flat is opened, since the hour decides who is at
 * home.
 */
import { beforeEach, expect, it } from 'vitest';
import { MORNING } from '#content/goods/morning';
import { newGame, type Play } from '@/headless';
import type { HouseBrowsingRole } from '@/world/home/HouseBrowsingRole';
import { hearInvitation } from '../../../test/hearInvitation';
import { readStory } from '../../../test/readStory';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const [REUNION, ARRIVED] = [20_000_152, 20_500];
const RENT = 45;
const FLAT = 'BuildingRentNew';
let play: Play;
const flat = () => play.view('vRentingHouseDialog');
/**
 * Members who are out stay in `family` but aren't fully opaque, so the length of that list doesn't
 * tell who is at home.
 */
const isHome = (one: HouseBrowsingRole) => one.opacity === 255;
const setGold = (amount: number) => (play.gold = amount);

/** Each test begins after the parents have arrived by train. */
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 37, hour: 17, gold: 300 });
  await hearInvitation(play);
  play.game.mgrPlot.finishSeriesTask(REUNION);
  play.game.mgrHouseBuy.tryUpdateState();
  await play.live({ seconds: 2 });
  // Marks the night on which the player dreams of the future, a part of the story, as over.
  play.game.mgrWorkingRoad.enterFutureDream();
  play.closeAll();
  await play.settle();
});
/**
 * Jumps straight to the hour, then lets the game run for a second so that it can react to the new
 * time.
 */
const until = async (day: number, hour: number) => {
  play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
  await play.live({ seconds: 1 });
};

const enter = async () => {
  play.game.mgrDirector.openDialog('vRentingHouseDialog');
  await play.until('the room', () => play.shows('离开'));
};

/** Sleeps from nine in the evening to the morning, with a player's taps. Returns the names of the dialogs on the way. */
async function spendNight(): Promise<Set<string>> {
  const seen = new Set<string>();
  const day = play.game.mgrGameTimer.getCurDayIndex();
  // Stops just after nine, when the rent is due: from 17:00 this passes 4.01 hours.
  await play.pass({ hours: 21.01 - play.game.mgrGameTimer.getHour() });
  // Goes on until the day has changed and no dialog is left, for at most 90 rounds, so a night
  // that gets stuck fails at the check below and doesn't hang.
  for (let i = 0; i < 90 && (play.game.mgrGameTimer.getCurDayIndex() === day || play.dialogs().length > 0); i++) {
    for (const name of play.dialogs()) seen.add(name);
    // A story may begin in the night.
    if (play.dialogs().includes('vStoryDialog')) {
      // The phone must already show the morning while the story is open.
      expect(play.game.mgrPhone.getClock().time).toBe('07:00');
      await readStory(play);
    }
    // A button can vanish between the look and the tap, so a failed tap is ignored and the next
    // round looks again.
    for (const button of ['vPhoneBillDialog/buttonOk', 'vPhoneBillDialog/buttonRepayment', 'vPhoneBillDialog/buttonNoRepay', 'vPromptDialog/确定'])
      if (play.shows(button)) await play.tap(button).catch(() => {});
    await play.live({ seconds: 1 });
    // Dialogs that are still open in the morning would keep the loop running.
    if (play.game.mgrGameTimer.getCurDayIndex() > day) play.closeAll();
  }
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(day + 1);
  await play.live({ seconds: 1 });
  return seen;
}

it('a player whose parents have come sleeps in their flat, pays the rent each evening, and wakes at their door', async () => {
  expect(play.game.mgrPlot.isTaskFinished(ARRIVED)).toBe(true);
  const nights = Object.keys(play.table('house_buy_event_db'));
  for (let night = 0; night < 3; night++) {
    setGold(300);
    // The player has eaten and is rested.
    for (const state of [1, 2, 3] as const) play.game.mgrPlayerState.setStateByType(state, 90);
    // All rows get the same list, so the outcome doesn't depend on which row a night uses: the
    // second night has a story, the others have none.
    for (const id of nights) play.changeRow('house_buy_event_db', id, { chatIds: night === 1 ? [MORNING.sister] : [] });
    const seen = await spendNight();
    const door = play.game.mgrGame.getPathPointData('liveType3')!;
    const { x, y } = play.game.mgrGame.getRolePos();
    expect({
      night,
      bill: seen.has('vPhoneBillDialog'),
      rentedHouse: seen.has('vRentingHouseDialog'),
      story: seen.has('vStoryDialog'),
      phone: seen.has('vMobileDialog'),
    }).toEqual({ night, bill: true, rentedHouse: true, story: night === 1, phone: false });
    // This is the straight distance to the door: a player 30 to one side and 40 below is 50 away,
    // which passes.
    expect(Math.hypot(x - door.x, y - door.y)).toBeLessThan(80);
  }
}, 120_000);
it('without the rent the flat stays shut, and the player hears so while they can still earn it', async () => {
  Object.assign(play.game.mgrHouseBuy, { isFaWorkToday: () => false, isMaWorkToday: () => false });
  setGold(RENT - 1);
  await until(38, 20);
  // The player holds 44, so being 28 short means that 72 is due tonight, more than `RENT` alone.
  const LACKS = '幸福公寓的账还差28块，九点前凑不齐';
  expect(play.game.mgrNight.tellBed()).toContain(`${LACKS}就睡长椅`);
  expect(play.tips).toContain(`${LACKS}，门就不开`);
  // 45 + 27 is exactly the 72 that is due, so this checks the limit itself: no 元 may be left over,
  // yet the flat is open.
  setGold(RENT + 27);
  expect(play.game.mgrNight.tellBed()).toContain('今晚睡幸福公寓');
  setGold(RENT - 1);
  // The button that ends the day says that the hotel still has a bed.
  play.closeAll();
  await play.step(0.5);
  await play.tap('vHud/buttonStopAllDay');
  expect(play.texts()).toEqual(expect.arrayContaining(['去宾馆', expect.stringMatching(/还差28块[\s\S]*好再来宾馆还有空床/)]));
  play.closeAll();
  await enter();
  // `Reflect.get` reads the method without TypeScript's check on access. A method taken off its
  // object loses `this`, so `call` hands the flat back to it.
  Reflect.get(flat(), 'lieDown').call(
    flat(),
    flat().allFurnitures.find(({ bBed }) => bBed),
  );
  await play.appears('vPromptDialog/去宾馆', 5);
  await play.tap('vPromptDialog/去宾馆');
  await play.step(1);
  // Choosing the hotel must close the dialogs and also give the role its target, or the player
  // would be left standing in the street.
  expect([play.dialogs(), play.world.role!.target], 'he is on his way').toEqual([[], play.game.mgrGame.getWayTo('BuildingHotel')]);
  const seen = await spendNight();
  expect([seen.has('vRentingHouseDialog'), seen.has('vLightEventParkDialog')]).toEqual([false, true]);
}, 60_000);

it('on the first day the parents come in behind the player at any hour, and 小禾 joins them a week later', async () => {
  // On all other days the parents are at the market at this hour.
  await until(37, 8.5);
  await hearInvitation(play);
  await enter();
  await play.step(0.1);
  // The order in `family` is fixed: father, mother, then 小禾. Other tests here rely on it too.
  const [father, mother] = flat().family as [HouseBrowsingRole, HouseBrowsingRole];
  await play.step(1);
  expect({ family: flat().family.length, fatherHome: isHome(father), motherHome: isHome(mother) }).toEqual({
    family: 2,
    fatherHome: true,
    motherHome: true,
  });

  play.closeAll();
  play.game.mgrHouseBuy.trySisterComing();
  // Day 45 is eight days after the arrival on day 37, so the week is over when `trySisterComing`
  // is called again.
  await until(45, 20);
  play.game.mgrHouseBuy.trySisterComing();
  await enter();
  await play.step(0.5);
  expect(flat().family.map(isHome)).toEqual([true, true, true]);
});

it("a parent who works in the fields isn't at home", async () => {
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await until(41, 12);
  play.closeAll();
  // With neither parent at work today, the fields are the only reason left for an absence. The
  // mother, who has to be at home, shows that the hour isn't the cause.
  Object.assign(play.game.mgrHouseBuy, { isFaWorkToday: () => false, isMaWorkToday: () => false });
  play.game.mgrFarmWorker.isWorkerWorking = (id) => id === 1;
  await enter();
  await play.step(0.5);
  expect(flat().family.map(isHome)).toEqual([false, true]);
});

it('the player goes in by the street door, and leaves after saying yes', async () => {
  const { x, y } = play.game.mgrGame.getPathPointData(FLAT)!;
  play.world.role!.setPosition(x + 60, y - 20);
  await new Townsman(onNoScreen(play)).ask(FLAT, '回家');
  await play.until('the room', () => play.shows('离开'));
  await play.tap('离开');
  await play.appears('vPromptDialog');
  await play.tap('取消');
  await play.live({ seconds: 1 });
  // Saying no must close the question alone and leave the player in the room.
  expect(play.dialogs()).toEqual(['vRentingHouseDialog']);
  await play.tap('离开');
  await play.appears('vPromptDialog');
  await play.tap('确定');
  await play.until('the street', () => play.dialogs().length === 0);
});

it('a tap on the floor leads there through the doors, and a tap on a person begins a talk', async () => {
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await until(41, 12);
  play.closeAll();
  await enter();
  const { houseBrowsingController: controller, family, roomInfo, nodeRoot } = flat();
  const role = controller!.roleNode;
  // `roomInfo` lists walls as well, and nobody can stand in those.
  for (const { roomId, x, y, width, height } of Object.values(roomInfo).filter(({ bWall }) => !bWall)) {
    // The camera follows the player, so each tap on the edge of the screen leads a good part of the way.
    for (let taps = 0; taps < 8 && flat().isInRoom(role.position) !== roomId; taps++) {
      const at = nodeRoot.toWorld({ x: x + width / 2, y: y + height / 2 });
      // Keeps the tap on the screen: a room centre at (1300, 200) is tapped at (990, 200), and the
      // player walks that way.
      await play.tap({ x: Math.min(990, Math.max(30, at.x)), y: Math.min(440, Math.max(30, at.y)) });
      await play.live({ seconds: 2 });
    }
    expect(flat().isInRoom(role.position)).toBe(roomId);
  }
  // Only a member who is at home can be tapped, though absent ones are in the list as well.
  const somebody = family.find(isHome)!;
  const at = nodeRoot.toWorld({ x: somebody.x, y: somebody.y + 50 });
  await play.tap(at);
  await play.appears('vStoryDialog', 10);
});

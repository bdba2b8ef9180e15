import { beforeAll, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { color } from '@/kit/style';
import { bringUp } from '../../../test/readStory';

const SCHOOL = 30_000_351;
const FRIDAY = 12;
const STOVE = 210_002_110;
const BICYCLE = 118_000_003;

let play: Play;
const isSeen = () => play.world.brother!.opacity > 0;
const distance = () => Math.hypot(play.world.brother!.x - play.world.role!.x, play.world.brother!.y - play.world.role!.y);

beforeAll(async () => {
  play = await newGame({ slot: 2, day: FRIDAY, hour: 11 });
  await play.live({ seconds: 1 });
});

it("the brother comes to ask what is next, and doesn't wait for ever for an answer", async () => {
  const { mgrBrother } = play.game;
  const asks = () => mgrBrother.getBrotherState() === 3;
  await play.until('the brother', asks, 60);
  expect(distance()).toBeLessThan(100);
  await play.live({ seconds: 30 });
  expect(asks()).toBe(false);
});

it('a tap on the brother always begins a talk, in which the player can share food', async () => {
  const street = await newGame({ slot: 2, day: 2, hour: 11 });
  const { mgrBag, mgrBrother } = street.game;
  await street.live({ seconds: 1 });
  const brother = street.world.brother!;
  mgrBrother.setBrotherState('follow');
  await street.live({ seconds: 3 });
  mgrBag.addItemAmount(104001002, 1, '');
  street.world.touchMap({ x: brother.x, y: brother.y + 30 });
  await street.until('his word', () => street.shows('vStoryDialog/分他一口'), 6);
  const full = street.body.full;
  await street.tap('vStoryDialog/分他一口');
  await street.until('the question', () => street.shows('vStoryDialog/肉包'), 6);
  await street.tap('vStoryDialog/肉包');
  await street.until('what he says to it', () => street.texts().some((line) => line.includes('馅在我这半')), 6);
  expect({ buns: mgrBag.getItemAmount(104001002), fed: street.body.full > full, shared: mgrBrother.hasShared() }).toEqual({
    buns: 0,
    fed: true,
    shared: true,
  });
});

it("the brother says once that the player has enough money for tonight's debt", async () => {
  const street = await newGame({ slot: 2, day: 6, hour: 15, gold: 500 });
  const { mgrBag, mgrBrother, mgrPlot } = street.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  const call = Object.values(street.table('plot_main_task_db')).find(({ baseTaskId }) => baseTaskId === 606_201_130)!;
  street.game.mgrGameTimer.getData<{ mainTaskPoltId: number }>('mgrTask')!.mainTaskPoltId = call.id;
  mgrBrother.setBrotherState('follow');
  await street.live({ seconds: 1 });
  const said: boolean[] = [];
  for (const pay of [60, 45, 30]) {
    mgrBag.addItemAmount(2, pay, '');
    await street.live({ seconds: 1 });
    said.push(street.texts().some((line) => line.startsWith('够了！')));
    await street.live({ seconds: 5 });
  }
  expect(said).toEqual([false, true, false]);
});

it('sharing a treat with the brother brings more mood than eating it alone, every time', async () => {
  const SKEWER = 104001204;
  const street = await newGame({ slot: 2, day: 2, hour: 11 });
  const { mgrBag, mgrBrother } = street.game;
  mgrBag.addItemAmount(SKEWER, 3, '');
  const alone = street.table('food_db')[SKEWER]!.feelNum!;
  const joys = [1, 2, 3].map(() => {
    street.game.mgrPlayerState.setStateByType(1, 50);
    mgrBrother.share(SKEWER);
    return street.body.feel - 50;
  });
  expect(alone).toBeGreaterThan(0);
  for (const joy of joys) expect(joy).toBeGreaterThan(alone);
});

it('the brother has a new line each time that he eats the same food, and begins with one about that food', async () => {
  const EGG = 104001010;
  const { game } = await newGame({ slot: 2, day: 2, hour: 9 });
  game.mgrBag.addItemAmount(EGG, 7, '');
  const says = Array.from({ length: 7 }, () => game.mgrBrother.share(EGG));
  expect([says[0], new Set(says).size]).toEqual([expect.stringContaining('蛋黄'), 7]);
});

it('food from the bag is shared with the brother while he is with the player', async () => {
  const BUN = 104001002;
  const street = await newGame({ slot: 2, day: 2, hour: 11 });
  street.game.mgrBag.addItemAmount(BUN, 2, '');
  street.game.mgrBrother.setBrotherState('follow');
  await street.open('vBagDialog');
  const { feel, full } = street.body;
  const told = street.view('vBagDialog').labelShare.string;
  await street.tap('vBagDialog/和小满分');
  expect(street.tips.at(-1)).toContain('馅在我这半');
  expect(told).toBe(`今天头一回：\n心态+${street.body.feel - feel} 饱腹+${street.body.full - full}\n要 10 分钟`);
  // The dialog stays open with the same buttons.
  await street.step(0.5);
  expect([street.game.mgrBag.getItemAmount(BUN), street.dialogs()]).toEqual([1, ['vBagDialog']]);
  // The player reads beforehand that the second time brings less mood.
  const glad = street.body.feel;
  const again = street.view('vBagDialog').labelShare.string;
  await street.tap('vBagDialog/和小满分');
  expect(again).toContain(`今天再分：\n心态+${street.body.feel - glad} `);
  // A second tap after the last piece does nothing.
  await street.tap('vBagDialog/和小满分').catch(() => {});
  expect(street.tips.at(-1)).not.toMatch(/：$/);
  // Food that a step needs for somebody else isn't shared without a question.
  street.game.mgrPlot.unlockNewTaskId(Object.values(street.table('plot_main_task_db')).find(({ title }) => title === '买多了')!.id);
  street.game.mgrBag.addItemAmount(BUN, 3, '');
  await street.step(0.5);
  await street.tap('vBagDialog/和小满分');
  expect([street.texts().includes('这是给老七的。'), street.game.mgrBag.getItemAmount(BUN)]).toEqual([true, 3]);
  const alone = await newGame({ slot: 1, day: 2, hour: 11 });
  expect(alone.game.mgrBrother.eatsAlong(BUN)).toBe(false);
});

it('on the first evening the brother stays hungry until the player shares something', async () => {
  const EGG = 104001010;
  const street = await newGame({ slot: 2, hour: 20 });
  const { mgrBag, mgrBrother, mgrHotel } = street.game;
  mgrHotel.book(1);
  mgrBrother.setBrotherState('follow');
  const { x, y } = street.game.mgrGame.getPathPointData('BuildingHotel')!;
  street.world.role!.setPosition(x, y - 150);
  const atTheDoor = async () => {
    await street.open('v2LightEventHotelDialog');
    await street.live({ seconds: 2 });
    const bHungry = street.texts().includes('小满，饿不饿？');
    street.closeAll();
    return bHungry;
  };
  const before = await atTheDoor();
  mgrBag.addItemAmount(EGG, 1, '');
  await street.until('his look', () => street.texts().includes('分一口'), 6);
  await street.tap('vHud/buttonAction');
  await street.until('the question', () => street.shows('vStoryDialog/茶叶蛋'), 6);
  await street.tap('vStoryDialog/茶叶蛋');
  await street.until('what he says to it', () => street.texts().some((line) => line.includes('蛋黄给你')), 6);
  mgrBag.addItemAmount(EGG, 1, '');
  await street.live({ seconds: 2 });
  expect({ before, after: await atTheDoor(), asksAgain: street.texts().includes('分一口') }).toEqual({
    before: true,
    after: false,
    asksAgain: false,
  });
});

it('on the first night the player can still share food with the brother on the stairs', async () => {
  const EGG = 104001010;
  const street = await newGame({ slot: 2, hour: 20.9 });
  const { mgrBag, mgrBrother, mgrGameTimer, mgrHotel } = street.game;
  mgrHotel.book(1);
  mgrBag.addItemAmount(EGG, 1, '');
  mgrGameTimer.tryEndToday();
  const reads = async (what: string) => {
    for (let taps = 0; taps < 60 && !street.texts().includes(what); taps++) {
      await street.live({ seconds: 1 });
      if (street.shows('vPromptDialog/确定')) await street.tap('vPromptDialog/确定');
      else if (street.shows('vStoryDialog')) await street.tap(street.shows('vStoryDialog/算') ? 'vStoryDialog/算' : { x: 512, y: 60 });
    }
    await street.tap(what);
  };
  await reads('茶叶蛋');
  await street.until('what he says', () => street.shows('vStoryDialog/睡吧'), 20);
  const lines = street.view('vStoryDialog').scrollViewBg.content.children.slice(-2);
  expect(
    lines.map((line) => line.color),
    'what they do is paler than what he says',
  ).toEqual([color.ink2, color.ink]);
  await reads('睡吧');
  expect([mgrBag.getItemAmount(EGG), mgrBrother.hasShared()]).toEqual([0, true]);
  await street.until('the next day', () => mgrGameTimer.getCurDayIndex() === 2, 120);
});

it("the evening begins only after the brother's words about the food that the player has just shared", async () => {
  const BUN = 104001002;
  const street = await newGame({ slot: 2, day: 2, hour: 20.9 });
  const { mgrBag, mgrBrother, mgrGameTimer } = street.game;
  mgrBrother.setBrotherState('follow');
  await street.live({ seconds: 3 });
  street.closeAll();
  mgrBag.addItemAmount(BUN, 1, '');
  const says = mgrBrother.share(BUN);
  expect(mgrGameTimer.isDayOver()).toBe(false);
  street.world.brother!.playBubble(says, 'normal', { seconds: 4, bUpdate: true });
  mgrGameTimer.trySkipTime(600);
  await street.step(3);
  const heard = [mgrGameTimer.isDayOver(), street.game.mgrDay.bInLight, street.texts().includes(says)];
  await street.until('the evening', () => street.game.mgrDay.bInLight, 5);
  expect(heard).toEqual([true, false, true]);
});

it('the brother stays in sight when the player runs through the town', async () => {
  const street = await newGame({ slot: 2, day: 2, hour: 9 });
  const { mgrBrother, mgrGame, mgrPlot } = street.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrBrother.setBrotherState('follow');
  await street.live({ seconds: 3 });
  street.closeAll();
  const { role, brother } = street.world;
  role!.onMsgMoveToPos(mgrGame.getPathPointData('BuildingConstrabutionSite')!);
  let farthest = 0;
  for (let i = 0; i < 80 && role!.target; i++) {
    await street.step(0.1);
    farthest = Math.max(farthest, Math.hypot(role!.x - brother!.x, role!.y - brother!.y));
  }
  expect([role!.x < -1000, farthest < 200], `${farthest} away`).toEqual([true, true]);
});

it.each(['walk_around', 'wait_talk_follow'] as const)(
  'the brother stays beside the player after a jump across the map, on foot and on a bicycle (%s)',
  async (state) => {
    const street = await newGame({ slot: 2, day: 7, hour: 9 });
    const { mgrBrother, mgrGame, mgrPlot } = street.game;
    mgrPlot.isSeriesTaskCanStart = () => false;
    const { role, brother } = street.world;
    const away = () => Math.hypot(role!.x - brother!.x, role!.y - brother!.y);
    await street.live({ seconds: 1 });
    const { x, y } = mgrGame.getPathPointData('BuildingRepair')!;
    street.world.transmitToPos(x, y);
    await street.step(0.5);
    const arrived = away();
    mgrBrother.setBrotherState(state);
    role!.onMsgMoveToPos(mgrGame.getPathPointData('BuildingSchool')!);
    await street.step(4);
    const walked = away();
    mgrGame.setVehicleId(BICYCLE);
    await street.step(0.1);
    const rides = away();
    await street.until('what the bicycle was bought for', () => street.texts().some((line) => line.includes('才数到两条')), 10);
    expect([arrived < 130, walked < 160, rides < 40], `${arrived}, ${walked}, ${rides} away`).toEqual([true, true, true]);
  },
);

it("the brother is out of sight in the player's car, and stands beside the player after the ride", async () => {
  const SEDAN = 10_000_851;
  const street = await newGame({ slot: 2, day: 70, hour: 10 });
  const { mgrBag, mgrBrother, mgrCar, mgrGame, mgrPlot } = street.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrBag.addItemAmount(SEDAN, 1, '', true);
  await street.live({ seconds: 1 });
  mgrBrother.setBrotherState('follow');
  const { x, y } = mgrGame.getPathPointData('NPCHotel')!;
  street.world.transmitToPos(x, y);
  mgrGame.setVehicleId(BICYCLE);
  await street.step(0.5);
  street.closeAll();
  mgrCar.doCallCar({ itemId: SEDAN, amount: 1 });
  await street.until('the car', () => mgrCar.getCurCar()!.isCarWaitOn(), 15);
  street.closeAll();
  await street.tap('上车');
  await street.step(1);
  const { role, brother } = street.world;
  const away = () => Math.hypot(role!.x - brother!.x, role!.y - brother!.y);
  const inside = [mgrCar.isDriving(), brother!.opacity, away()];
  street.closeAll();
  await street.tap('下车');
  await street.step(1);
  expect([inside, brother!.opacity, away() < 160, mgrGame.getCurVehicleId()]).toEqual([[true, 0, 0], 255, true, 0]);
});

it('when the player eats without sharing, the brother says once a day that he has eaten already', async () => {
  const street = await newGame({ slot: 2, day: 2, hour: 11, gold: 50 });
  street.game.mgrBrother.setBrotherState('follow');
  await street.live({ seconds: 3 });
  const says = async () => {
    street.body.full += 7;
    await street.live({ seconds: 1 });
    return street.texts().some((line) => line.includes('宋姐又多煮了一碗'));
  };
  const first = await says();
  await street.live({ seconds: 6 });
  expect([first, await says()]).toEqual([true, false]);
});

it("after supper at home the brother is full and doesn't look at the player's bag", async () => {
  const BUN = 104_001_002;
  const street = await newGame({ slot: 2, day: 70, hour: 19, gold: 50 });
  const { mgrAtHome, mgrBag, mgrBrother } = street.game;
  mgrBrother.setBrotherState('follow');
  await street.live({ seconds: 3 });
  street.closeAll();
  mgrBag.addItemAmount(BUN, 1, '');
  const before = mgrBrother.wantsABite();
  mgrAtHome.eat(mgrAtHome.getCourses(['NPCBrother'])[0]!);
  await street.live({ seconds: 2 });
  expect([before, mgrBrother.wantsABite(), street.texts().some((line) => /我吃过了|尝了一碗|我饱着呢|红薯/.test(line))]).toEqual([
    true,
    false,
    false,
  ]);
});

// The landlady (`NPCHotel`) stands between a door and a tree, which leaves little room for the brother.
it.each([
  ['NPCNoodles', 'follow'],
  ['NPCNoodles', 'wait_talk_follow'],
  ['NPCHotel', 'follow'],
] as const)("the brother doesn't stand in front of %s while the player talks to them (%s)", async (name, state) => {
  const { mgrBrother, mgrGame } = play.game;
  const { role, brother } = play.world;
  const other = mgrGame.getNpcPos(name);
  mgrBrother.setBrotherState(state);
  role!.setPosition(other.x - 40, other.y - 10);
  brother!.setPosition(other.x + 20, other.y - 6);
  await play.live({ seconds: 3 });
  expect([Math.abs(brother!.x - other.x) > 60, distance() < 130]).toEqual([true, true]);
});

it.each([
  [FRIDAY, 15, undefined],
  [FRIDAY, 17.2, '放学了, 上课的时候再来'],
  [FRIDAY + 1, 10, '周末不上课, 周一再来'],
])('the step for the first day at school begins only during class: day %i, hour %d', async (day, hour, waits) => {
  const { game } = await newGame({ slot: 2, day, hour });
  game.mgrPlot.unlockNewTaskId(SCHOOL);
  const bOffered = game.mgrPlot.getTaskOptions('BuildingSchool').some(({ taskId }) => taskId === SCHOOL);
  expect([game.mgrPlot.whyTaskWaits(SCHOOL), bOffered]).toEqual([waits, !waits]);
});

it('the brother is at school on weekdays, and with the player in the evening', async () => {
  const { mgrPlot, mgrGameTimer } = play.game;
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(SCHOOL)!);
  await play.live({ seconds: 60 });
  expect(isSeen()).toBe(false);
  mgrGameTimer.setDayAndTime(FRIDAY, 16 * 3600);
  await play.live({ seconds: 60 });
  expect([isSeen(), distance() < 150]).toEqual([true, true]);
  const SUNDAY = FRIDAY + 2;
  mgrGameTimer.setDayAndTime(SUNDAY, 20 * 3600);
  await play.step(1);
  mgrGameTimer.tryOpenNewDay();
  await play.step(0.5);
  expect(isSeen(), 'he has gone before she wakes up').toBe(false);
});

it('on a school morning the player reads where the brother is; he wears a padded coat in winter', () => {
  const { mgrPlot, mgrBrother, mgrGameTimer } = play.game;
  const finished = vi.spyOn(mgrPlot, 'isTaskFinished').mockReturnValue(true);
  const [THURSDAY, IN_SPRING] = [FRIDAY - 1, FRIDAY + 7 * 8];
  const seen = [THURSDAY, FRIDAY, IN_SPRING].map((day) => {
    mgrGameTimer.setDayAndTime(day, 20 * 3600);
    return [mgrBrother.tellLeft().slice(0, 6), mgrBrother.look];
  });
  finished.mockRestore();
  expect(seen).toEqual([
    ['小满上学去了', 'NPCBrotherPadded'],
    ['', 'NPCBrotherPadded'],
    ['', 'NPCBrother'],
  ]);
});

it("on the day of the search the brother doesn't come home, and is lost until the player finds him", () => {
  const { mgrBrother, mgrGameTimer, mgrPlot, mgrTask } = play.game;
  // `ON_HIM`: a talk about the brother on school days, in which he doesn't speak.
  const [ASKS, SEEKS, HIS_TALK, ON_HIM] = [30_000_480, 30_000_490, 212_009_320, 206_208_200];
  const [SATURDAY, MONDAY] = [FRIDAY + 1, FRIDAY + 3];
  const at = (day: number, hour: number) => {
    mgrGameTimer.setDayAndTime(day, hour * 3600);
    return [mgrBrother.whereIs(), ...[ASKS, SEEKS, HIS_TALK, ON_HIM].filter((id) => mgrPlot.isTaskExecuting(id) && !mgrPlot.whyTaskWaits(id))];
  };
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(SCHOOL)!);
  for (const id of [HIS_TALK, ON_HIM, ASKS]) mgrPlot.unlockNewTaskId(id);
  const before = [at(SATURDAY, 17), at(MONDAY, 9), at(MONDAY, 17), at(MONDAY, 21), at(MONDAY + 7, 17)];
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[ASKS]!.baseTaskId!);
  mgrPlot.obtainTaskReward(ASKS);
  const lost = [at(MONDAY + 7, 21), at(MONDAY + 8, 9), at(MONDAY + 12, 17)];
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(SEEKS)!);
  expect([before, lost, at(MONDAY + 13, 17)]).toEqual([
    [['withHer', HIS_TALK], ['inClass', HIS_TALK, ON_HIM], ['late', ASKS], ['withHer'], ['late', ASKS]],
    [['lost'], ['lost', SEEKS], ['lost', SEEKS]],
    ['withHer', HIS_TALK],
  ]);
});

it('a talk with the brother during class first tells how he got away from school', async () => {
  const { mgrGameTimer, mgrPlot } = play.game;
  mgrGameTimer.setDayAndTime(FRIDAY, 10 * 3600);
  mgrPlot.unlockNewTaskId(STOVE);
  bringUp(play, 'BuildingHotel', '您的碗空着');
  const hears = (words: string) => play.until(words, () => play.texts().some((line) => line.includes(words)), 10);
  await hears('大课间');
  // The first tap shows the whole line at once, the second goes on.
  for (let taps = 0; taps < 2; taps++) {
    await play.tap({ x: 512, y: 100 });
    await play.live({ seconds: 1 });
  }
  await hears('你别看碗');
});

it('each of the six stories of how the brother leaves school during class is told only once', async () => {
  const school = await newGame({ slot: 2, day: 40, hour: 8 });
  const { mgrBrother, mgrPlot } = school.game;
  Object.assign(mgrPlot, { isTaskFinished: () => true });
  Object.assign(mgrBrother, { isGoToSchool: () => true });
  const BROTHER_SPEAKS = 30_000_400;
  const told = Array.from({ length: 8 }, () => mgrBrother.getWayTo('NPCHotel', BROTHER_SPEAKS)).flat();
  expect([told.length, new Set(told).size]).toEqual([6, 6]);
});

it('in the morning the brother speaks first', async () => {
  play = await newGame({ slot: 2, day: 2, hour: 20.9 });
  play.game.mgrHotel.setTodaySelectType(1);
  const { mgrGameTimer, mgrDay } = play.game;
  while (mgrGameTimer.getCurDayIndex() === 2 || mgrDay.bInLight) {
    const button = ['vPromptDialog/确定', '跳过', 'buttonSkip'].find((path) => play.shows(path));
    if (button) await play.tap(button);
    await play.live({ seconds: 1 });
  }
  await play.until('his word', () => play.texts().some((line) => line.includes('没说梦话')), 6);
}, 60_000);

it('the brother stands on walkable ground, also when the player looks into the river', async () => {
  const play = await newGame({ slot: 2, day: 5, hour: 17 });
  const { mgrGame, mgrBrother } = play.game;
  play.closeAll();
  const { role } = play.world;
  const { x, y } = mgrGame.getPathPointData('NPCFishMan')!;
  const banks = Array.from({ length: 60 }, (_, i) => ({ x: x - 600 + 20 * i, y }));
  const bank = banks.find((at) => mgrGame.isWalkable(at) && !mgrGame.isWalkable({ x: at.x + 62, y: at.y + 4 }))!;
  const brother = play.world.brother!;
  role!.setPosition(bank.x, bank.y);
  brother.setPosition(bank.x + 200, bank.y);
  mgrBrother.setBrotherState('follow');
  await play.live({ seconds: 6 });
  expect([mgrGame.isWalkable(brother), Math.hypot(brother.x - bank.x, brother.y - bank.y) < 130]).toEqual([true, true]);
});

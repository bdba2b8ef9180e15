import { beforeEach, describe, expect, it } from 'vitest';
import { MemoryStorage, newGame, type Play } from '@/headless';
import { meal } from '../../../test/Rider';
import { choose, readStory } from '../../../test/readStory';

const FULL = 2;
const DAY = 46;

/** Begins an evening in the family's rented flat, with all four at home. */
async function inTheFlat(hour: number, gold = 300, storage = new MemoryStorage()): Promise<Play> {
  const play = await newGame({ slot: 1, day: 37, hour: 10, gold, storage });
  const { mgrHouseBuy, mgrGameTimer, mgrPlot, mgrWorkingRoad, mgrPlayerState } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  mgrWorkingRoad.enterFutureDream();
  mgrHouseBuy.enterFirstPhase();
  mgrGameTimer.setDayAndTime(DAY, hour * 3600);
  mgrHouseBuy.trySisterComing();
  mgrPlayerState.addStateByType(FULL, -40);
  play.closeAll();
  play.game.mgrDirector.openDialog('vRentingHouseDialog', {});
  await play.until('the room', () => play.shows('离开'));
  await play.live({ seconds: 1 });
  return play;
}
const fullness = (play: Play) => play.body.full;
async function sitDown(play: Play): Promise<void> {
  await play.tap('vRentingHouseDialog/buttonSupper');
  await play.appears('vStoryDialog/buttonOption1', 10);
  await play.tap('vStoryDialog/buttonOption1');
  await play.until('the first word', () => !play.shows('vStoryDialog') && play.view('vRentingHouseDialog').family.every(({ bAtHome }) => bAtHome));
  await play.live({ seconds: 2 });
}

it.each<['full' | 'healthy', string]>([
  ['full', '太饿了，先吃点东西吧!'],
  ['healthy', '身体吃不消了，去街坊诊所买点药吧!'],
])('a player with hardly any %s left is warned at home, once: %s', async (state, says) => {
  const play = await inTheFlat(18);
  const told = () => play.tips.filter((tip) => tip === says).length;
  const before = told();
  play.body[state] = 5;
  await play.live({ seconds: 6 });
  expect([before, told()]).toEqual([0, 1]);
});

describe('supper with the family', () => {
  it('is paid once, fills, brings a talk, takes half an hour, and comes again tomorrow', async () => {
    const play = await inTheFlat(18);
    const before = fullness(play);
    const home = play.view('vRentingHouseDialog');
    const purse = [home.labelMoney.string];
    await sitDown(play);
    purse.push(home.labelMoney.string);
    expect([play.gold, fullness(play) - before, purse]).toEqual([292, 40, ['300', '292']]);
    expect(new Set(home.family.map(({ spine }) => spine.getCurAnimation()))).toEqual(new Set(['sit_eat']));
    const hour = play.game.mgrGameTimer.getHour();
    await play.live({ seconds: 30 });
    expect(play.game.mgrGameTimer.getHour() - hour).toBeGreaterThan(0.49);
    expect([play.shows('vRentingHouseDialog/buttonSupper'), home.family.some(({ spine }) => spine.getCurAnimation() === 'sit_eat')]).toEqual([
      false,
      false,
    ]);
    play.game.mgrGameTimer.setDayAndTime(DAY + 1, 18 * 3600);
    await play.live({ seconds: 1 });
    expect(play.shows('vRentingHouseDialog/buttonSupper')).toBe(true);
  });

  it('lets the player go to the meal that a girlfriend is waiting for', async () => {
    const play = await inTheFlat(18);
    const { mgrLove, mgrGame } = play.game;
    mgrLove.startTreat(mgrLove.LOVER_NPC_ID.TingEr);
    await play.tap('vRentingHouseDialog/buttonSupper');
    await play.appears('vStoryDialog/buttonOption1', 10);
    await play.tap('vStoryDialog/buttonOption1');
    await play.tap('vPromptDialog/一起吃');
    await play.step(1);
    expect([play.dialogs(), play.world.role!.target]).toEqual([[], mgrLove.wayToMeal()]);
    expect(mgrGame.getRolePos()).not.toEqual(mgrLove.wayToMeal());
  });

  it('is ready for a player who is led home to eat', async () => {
    const play = await inTheFlat(18);
    play.closeAll();
    await play.step(1);
    await play.tap('vHud/buttonStopAllDay');
    await play.tap('vPromptDialog/回家吃饭');
    await play.appears('vStoryDialog/等会儿再吃', 60);
    expect(play.dialogs()).toContain('vRentingHouseDialog');
  });

  it('can be skipped as soon as everybody sits', async () => {
    const play = await inTheFlat(18);
    const { family } = play.view('vRentingHouseDialog');
    await play.tap('vRentingHouseDialog/buttonSupper');
    await play.appears('vStoryDialog/buttonOption1', 10);
    await play.tap('vStoryDialog/buttonOption1');
    await play.until('all sit', () => family.some(({ spine }) => spine.getCurAnimation() === 'sit_eat'));
    await play.step(0.5);
    await play.tap('vRentingHouseDialog/buttonSkip');
    await play.until('all get up', () => !play.shows('vRentingHouseDialog/buttonSkip'), 5);
  });

  it('is cooked by the player while only 小禾 is at home', async () => {
    const play = await inTheFlat(18);
    play.closeAll();
    const { mgrHouseBuy } = play.game;
    const late = { workId: 2, bOvertime: true };
    Object.assign(mgrHouseBuy, { isFaWorkToday: () => true, isMaWorkToday: () => true, getFaWorkInfo: () => late, getMaWorkInfo: () => late });
    await play.open('vRentingHouseDialog', {});
    await play.live({ seconds: 2 });
    await play.tap('vRentingHouseDialog/buttonSupper');
    await play.appears('vStoryDialog/buttonOption1', 10);
    expect(play.texts()).toEqual(expect.arrayContaining([expect.stringMatching(/^家常饭/), '菜是妈早上洗的，火是我的。吃什么？']));
  });

  it('is eaten side by side on the floor if there is no table', async () => {
    const play = await inTheFlat(18);
    const home = play.view('vRentingHouseDialog');
    home.allFurnitures = home.allFurnitures.filter(({ row }) => !row.bTable);
    await sitDown(play);
    const faces = [home.houseBrowsingController!.roleNode, ...home.family].map(({ x }) => x).sort((a, b) => a - b);
    expect(faces.slice(1).every((x, i) => x - faces[i]! > 60)).toBe(true);
  });

  it.each<{ behind: string; seats: readonly number[] }>([
    { behind: 'one chair', seats: [4] },
    { behind: 'three chairs', seats: [3, 4, 5] },
    { behind: 'a sofa', seats: [3] },
  ])('gives everybody a place of their own with $behind behind the table', async ({ behind, seats }) => {
    const [TABLE, CHAIR, SOFA] = [104_004_004, 104_004_003, 104_004_029];
    const play = await inTheFlat(18);
    const { mgrBag, mgrHouseBuy, mgrHouseDecoration } = play.game;
    play.closeAll();
    mgrHouseBuy.buyHousePayment(1, true);
    mgrHouseBuy.takeHouse(1);
    const put = (id: number, column: number, row: number) => {
      mgrBag.addItemAmount(id, 1, '');
      mgrHouseDecoration.addHouseData(1, 1, id, 210 + 40 * column, 234 + 40 * row, 1);
    };
    put(TABLE, 3, 1);
    for (const column of seats) put(behind === 'a sofa' ? SOFA : CHAIR, column, 3);
    await play.live({ seconds: 1 });
    play.closeAll();
    await play.open('vHouseBrowsingDialog', { houseId: 1 });
    const home = play.view('vHouseBrowsingDialog');
    const stood = home.allFurnitures.map(({ x, y }) => ({ x, y }));
    await play.tap('vHouseBrowsingDialog/buttonSupper');
    await play.appears('vStoryDialog/buttonOption1', 10);
    await play.tap('vStoryDialog/buttonOption1');
    await play.live({ seconds: 2 });
    const faces = [home.houseBrowsingController!.roleNode, ...home.family].map(({ x }) => x).sort((a, b) => a - b);
    expect([faces.length, faces.slice(1).filter((x, i) => x - faces[i]! < 60)]).toEqual([4, []]);
    await play.live({ seconds: 30 });
    expect(home.allFurnitures.map(({ x, y }) => ({ x, y }))).toEqual(stood);
  });

  it('replaces meals alone at the table in the evening', async () => {
    const play = await inTheFlat(12);
    const home = play.view('vRentingHouseDialog');
    const chair = home.allFurnitures.find((piece) => piece.bSeat && home.tableAt(piece))!;
    expect(home.hasMeal(chair)).toBe(true);
    play.game.mgrGameTimer.setDayAndTime(DAY, 19 * 3600);
    expect(home.hasMeal(chair)).toBe(false);
  });

  it('can be skipped only while it lasts, and takes half an hour all the same', async () => {
    const play = await inTheFlat(18);
    const skips = () => play.shows('vRentingHouseDialog/跳过');
    const before = skips();
    await sitDown(play);
    const hour = play.game.mgrGameTimer.getHour();
    await play.tap('vRentingHouseDialog/跳过');
    await play.live({ seconds: 2 });
    const sits = play.view('vRentingHouseDialog').family.some(({ spine }) => spine.getCurAnimation() === 'sit_eat');
    expect([before, sits, skips(), play.game.mgrGameTimer.getHour() - hour > 0.49]).toEqual([false, false, false, true]);
  });

  it('takes no longer for a player who keeps tapping over empty bowls', async () => {
    const play = await inTheFlat(18);
    await sitDown(play);
    const hour = play.game.mgrGameTimer.getHour();
    for (let taps = 0; taps < 40; taps++) await play.drag({ x: 300, y: 200 }, { x: 0, y: 0 }, 0);
    expect(play.game.mgrGameTimer.getHour() - hour).toBeLessThan(0.9);
  });

  it('is free for a player without money, and can be a dish that they have cooked', async () => {
    const play = await inTheFlat(18, 0);
    const [dish] = Object.values(play.table('i_cook_cookbook_db'));
    play.game.mgrBag.addItemAmount(dish!.id, 1, '');
    const courses = play.game.mgrAtHome.getCourses(['NPCMother']);
    expect(courses.map(({ says, price }) => [says, price])).toEqual([
      ['家常饭', 0],
      [`端上${dish!.name}`, 0],
    ]);
    expect({
      ownDish: play.game.mgrAtHome.eat(courses[1]!),
      dishesLeft: play.game.mgrBag.getItemAmount(dish!.id),
      secondSupper: play.game.mgrAtHome.eat(courses[0]!),
    }).toEqual({ ownDish: null, dishesLeft: 0, secondSupper: '今晚吃过了' });
  });

  it('begins with a different question on each evening of a week', async () => {
    const play = await inTheFlat(18);
    const asked = new Set<string>();
    for (let day = DAY; day < DAY + 7; day++) {
      play.game.mgrGameTimer.setDayAndTime(day, 18 * 3600);
      await play.live({ seconds: 1 });
      await play.tap('vRentingHouseDialog/buttonSupper');
      await play.appears('vStoryDialog/等会儿再吃', 10);
      asked.add(play.texts().find((line) => /[吃做]什么|怎么做/.test(line))!);
      await play.tap('vStoryDialog/等会儿再吃');
      await play.live({ seconds: 1 });
    }
    expect(asked.size).toBe(7);
  });

  it('never costs money that the rent needs', async () => {
    const play = await inTheFlat(18, 0);
    Object.assign(play.game.mgrHouseBuy, { getBillTonight: () => 45 });
    const prices = (gold: number) => {
      play.gold = gold;
      return play.game.mgrAtHome.getCourses(['NPCMother']).map(({ price }) => price);
    };
    expect([50, 100, 135].map(prices)).toEqual([[0], [8], [8, 90]]);
  });

  it('stays paid and eaten if the page closes in the middle', async () => {
    const storage = new MemoryStorage();
    const play = await inTheFlat(18, 300, storage);
    await sitDown(play);
    const full = fullness(play);
    await play.live({ seconds: 5 });
    const again = await newGame({ storage });
    await again.tap('vGameRoleSelectDialog/buttonContinue1');
    await again.appears('vGameScene', 60);
    await again.live({ seconds: 4 });
    const { mgrAtHome, mgrGameTimer } = again.game;
    const halfAnHour = mgrGameTimer.getHour() >= 18.5;
    expect({ gold: again.gold, asFull: Math.abs(fullness(again) - full) < 3, supperTime: mgrAtHome.isSupperTime(), halfAnHour }).toEqual({
      gold: 292,
      asFull: true,
      supperTime: false,
      halfAnHour: true,
    });
  }, 60_000);
});

it("a big fish costs an hour's wage, is spoken of at the table, and helps until the next evening", async () => {
  const play = await newGame({ slot: 2, day: 40, hour: 18, gold: 500 });
  const { mgrAtHome, mgrGameTimer } = play.game;
  const guests = ['NPCBrother'];
  expect(
    mgrAtHome.getCourses([]).map(({ price }) => price),
    'nobody cooks it for himself',
  ).toEqual([6]);
  const fish = mgrAtHome.getCourses(guests)[1]!;
  expect(mgrAtHome.tellCourse(fish)).toMatch(/^炖条大鱼 \[90块\] 30分钟 饱腹.*\n心态\+20，明天一天脚步\+12%$/);
  mgrAtHome.eat(fish);
  expect([play.gold, mgrAtHome.drawTalk(guests).length > 0]).toEqual([410, true]);
  mgrGameTimer.setDayAndTime(41, 12 * 3600);
  expect(play.game.mgrBuff.isHaveBuffId(fish.buffId!)).toBe(true);
  mgrGameTimer.setDayAndTime(42, 8 * 3600);
  expect(play.game.mgrBuff.isHaveBuffId(fish.buffId!)).toBe(false);
});

it.each([
  { slot: 1, guests: ['NPCFather', 'NPCMother', 'NPCSister'], least: 30 },
  { slot: 1, guests: ['NPCFather', 'NPCMother'], least: 20 },
  { slot: 1, guests: [], least: 10 },
  { slot: 2, guests: ['NPCBrother'], least: 22 },
] as const)('in life $slot $guests.length guests have a new talk on each of $least evenings', async ({ slot, guests, least }) => {
  const play = await newGame({ slot, day: 50, hour: 18 });
  const { mgrAtHome } = play.game;
  play.game.mgrBag.addItemAmount(2, 100, '');
  mgrAtHome.eat(mgrAtHome.getCourses(guests)[0]!);
  const told = Array.from({ length: least }, () => mgrAtHome.drawTalk(guests));
  const here = ['role', ...guests];
  expect([told.every((talk) => talk.length > 0), told.flat().every(([who]) => here.includes(who as never))]).toEqual([true, true]);
  expect(new Set(told).size).toBe(least);
});

it('no talk over supper says that the player owes nothing while a house is being paid for', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 18, gold: 100 });
  const { mgrTask, mgrAtHome, mgrHouseBuy } = play.game;
  Object.assign(mgrTask, { getDebts: () => [] });
  for (const { id, Condition } of Object.values(play.table('supper_talk_db')))
    if (!Condition.includes('OWES==0')) play.changeRow('supper_talk_db', id, { Condition: 'DAY<0' });
  const speaksOfIt = () => mgrAtHome.drawTalk(['NPCFather', 'NPCMother', 'NPCSister']).length > 0;
  expect(speaksOfIt()).toBe(true);
  mgrHouseBuy.buyHousePayment(1, false);
  expect(speaksOfIt()).toBe(false);
});

it('the clock at home stops while the player is asked about leaving, and goes on if they stay', async () => {
  const play = await inTheFlat(18);
  const clock = () => play.game.mgrGameTimer.getTodayTime();
  await play.tap('离开');
  await play.appears('vPromptDialog');
  const asked = clock();
  await play.live({ seconds: 5 });
  expect(clock()).toBe(asked);
  await play.tap('vPromptDialog/取消');
  await play.live({ seconds: 3 });
  expect(clock()).toBeGreaterThan(asked);
});

const CLOCK = 104_002_305;
it.each([
  { when: 'in the afternoon: helping him with repairs', hour: 14, deed: '帮爸修修' },
  { when: 'in the evening: listening to the clock that the player has saved for', hour: 18, deed: '跟爸听钟' },
])(
  'there is something to do with father $when',
  async ({ hour, deed }) => {
    const play = await inTheFlat(hour);
    play.game.mgrBag.addItemAmount(CLOCK, 1, '');
    Object.assign(play.game.mgrHouseBuy, { isFaWorkToday: () => false });
    play.closeAll();
    play.game.mgrDirector.openDialog('vRentingHouseDialog', {});
    await play.until('the room', () => play.shows('离开'));
    const home = play.view('vRentingHouseDialog');
    const father = home.family[0]!;
    await play.live({ seconds: 1 });
    await play.until('he has got where he was going', () => !father.bInMove, 20);
    home.houseBrowsingController!.transmitToPos(father.x + 20, father.y);
    await play.until('his name', () => play.shows('vRentingHouseDialog/爸爸'), 5);
    // The camera must have followed the player before a tap can hit the father's name.
    await play.live({ seconds: 1 });
    await play.tap('vRentingHouseDialog/爸爸');
    const before = play.game.mgrGameTimer.getHour();
    await choose(play, deed);
    await readStory(play);
    await play.live({ seconds: 1 });
    expect([play.dialogs(), play.game.mgrGameTimer.getHour() - before >= 0.5]).toEqual([['vRentingHouseDialog'], true]);
  },
  40_000,
);

it('the family never stops in front of a bed, and nobody walks on the spot once the night begins', async () => {
  const play = await inTheFlat(18);
  const home = play.view('vRentingHouseDialog');
  const [father] = home.family;
  const beds = home.allFurnitures.filter(({ bBed }) => bBed);
  const hides = ({ x, y }: { x: number; y: number }) => beds.some((bed) => x > bed.x && x < bed.x + bed.width && y < bed.y && y > bed.y - 60);
  const places = Array.from({ length: 200 }, () => home.getRandomRoomPos(father!.roomId, father));
  expect(places.filter(hides)).toEqual([]);
  const goal = places.find(({ x }) => Math.abs(x - father!.x) > 100)!;
  father!.goTo(goal.x, goal.y);
  home.leaveRoom();
  expect([father!.position, father!.spine.getCurAnimation()]).toEqual([expect.objectContaining(goal), 'idle']);
});

describe('the bed at home', () => {
  let play: Play;
  beforeEach(async () => {
    play = await inTheFlat(18.5);
  });
  const lieDown = async () => {
    const home = play.view('vRentingHouseDialog');
    const bed = home.allFurnitures.find(({ bBed }) => bBed)!;
    home.houseBrowsingController!.transmitToPos(bed.x + bed.width / 2, bed.y + 10);
    await play.until('the button', () => play.shows('vRentingHouseDialog/躺下'), 5);
    await play.tap('vRentingHouseDialog/躺下');
    await play.appears('vPromptDialog', 5);
  };

  it('names the instalment that is still missing tonight', async () => {
    play.gold = 500;
    play.game.mgrHouseBuy.getLoanDue = () => ({ houseId: 1, restRepaymentPeriods: 5, periodPrice: 3000, nextRepayDayIndex: DAY, sellDayIndex: 0 });
    await lieDown();
    expect(play.view('vPromptDialog').labelContent.string).toMatch(/今晚房贷3000块，还差\d+块/);
  });

  it('warns that an unfinished delivery will be lost, as the button in the street does', async () => {
    const { mgrDelivery, mgrHud } = play.game;
    mgrDelivery.startTakingOrder();
    mgrDelivery.getAllOrders().push(meal({ orderState: 3 }));
    const told = /^你正在送外卖!手里的.+就送不成了，\d+块不算。\n/;
    const asked = () => play.view('vPromptDialog').labelContent.string;
    await lieDown();
    const inBed = asked();
    // The highlighted answer keeps the delivery.
    await play.tap('vPromptDialog/再待会儿');
    play.closeAll();
    mgrHud.endToday();
    await play.appears('vPromptDialog', 5);
    expect([inBed, asked(), mgrDelivery.isWorking()]).toEqual([expect.stringMatching(told), expect.stringMatching(told), true]);
  });

  it('ends the day at home, without a choice of places, even if the player has booked a hotel', async () => {
    play.game.mgrHotel.setTodaySelectType(1);
    // Removes the phone calls in the morning.
    for (const id of Object.keys(play.table('house_buy_event_db'))) play.changeRow('house_buy_event_db', id, { chatIds: [] });
    await lieDown();
    expect(play.texts().some((text) => text.includes('幸福公寓') && text.includes('房租45块'))).toBe(true);
    await play.tap('vPromptDialog/睡到天亮');
    const seen = new Set<string>();
    for (let i = 0; i < 60 && play.game.mgrGameTimer.getCurDayIndex() === DAY; i++) {
      for (const name of play.dialogs()) seen.add(name);
      expect(play.shows('nodeCutSceneAnimation1')).toBe(false);
      expect(play.shows('vLightEventDialog/nodePlaces')).toBe(false);
      for (const button of ['vPhoneBillDialog/buttonOk', 'vPhoneBillDialog/buttonRepayment', 'vPromptDialog/确定'])
        if (play.shows(button)) await play.tap(button).catch(() => {});
      await play.live({ seconds: 1 });
    }
    expect({
      day: play.game.mgrGameTimer.getCurDayIndex(),
      sawHotel: seen.has('vLightEventHotelDialog'),
      sawRentedHouse: seen.has('vRentingHouseDialog'),
    }).toEqual({ day: DAY + 1, sawHotel: false, sawRentedHouse: true });
  }, 60_000);

  it('is where a player wakes up who has rested until the evening', async () => {
    play.game.mgrGameTimer.setDayAndTime(DAY, 12 * 3600);
    await lieDown();
    await play.tap('vPromptDialog/歇到傍晚');
    await readStory(play);
    await play.live({ seconds: 1 });
    expect([play.dialogs(), Math.floor(play.game.mgrGameTimer.getHour())]).toEqual([['vRentingHouseDialog'], play.game.mgrDay.BEDTIME]);
  });

  it('offers an hour of rest by day, once', async () => {
    play.game.mgrGameTimer.setDayAndTime(DAY, 14 * 3600);
    await lieDown();
    expect(play.shows('vPromptDialog/歇到傍晚')).toBe(true);
    expect(play.view('vPromptDialog').labelBtn2.string, 'the lit answer').toBe('眯一会儿');
    await play.tap('vPromptDialog/眯一会儿');
    expect([Math.floor(play.game.mgrGameTimer.getHour()), play.game.mgrAtHome.hasRested()]).toEqual([15, true]);
  });
});

/*
 * Checks speech bubbles, greetings and the beginning and end of talks in one game that all tests
 * share. Positions, the clock and lines still being spoken carry over from test to test, so many
 * tests first move the player and wait for earlier words to end. Tests about the choice of a
 * greeting replace `playStory` with a spy that opens no dialog, then read the story numbers it was
 * given. Such spies have to be restored, or later talks would not open.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { Actor } from '@/world/actors/Actor';

/**
 * Set in `beforeAll`, after the tables of `it.each` have been read. Whatever needs it there has to
 * be wrapped in a function.
 */
let play: Play;
const role = () => play.world.role!;
/** A neighbour who does not walk. */
const somebody = (): Actor => Object.values(play.world.allNpcs.NPCGongtou!)[0]!;

beforeAll(async () => {
  play = await newGame({ slot: 1, hour: 9 });
  await play.live({ seconds: 1 });
  // Silences the drivers, who may stop beside the player and speak.
  for (const one of play.world.actorsMap.values()) if (one.bGlobalUpdate && one !== role() && one !== somebody()) one.bBanBubble = true;
});

it('words of people at the edge of the screen stay on it', async () => {
  for (const side of [-1, 1]) {
    const who = somebody();
    // For side -1 the player stands 490 to the right, which puts the speaker near the left edge of
    // the screen; for side 1 it is the reverse.
    play.world.transmitToPos(who.x - side * 490, who.y);
    await play.step(0.3);
    who.playBubble('站那儿别动！好了，走吧。今天到底干不干活？');
    await play.step(0.5);
    const { x, width } = play.world.camera.view;
    // The line is long enough to make its paper wider than 200, which tells it from narrower
    // children of the bubble.
    const paper = play.world.overlay.find('bubble')!.children.find((child) => child.width > 200)!;
    // The paper's `x` is its middle, so half the width is taken off to get the left edge.
    const left = paper.parent!.x + paper.x - paper.width / 2;
    expect([left >= x, left + paper.width <= x + width]).toEqual([true, true]);
    // Lets the line end, because a new one without `bUpdate` would not replace it on the other
    // side.
    await play.live({ seconds: 3 });
  }
});

it("words of people outside the screen aren't shown", async () => {
  const who = somebody();
  const shown: (number | undefined)[] = [];
  for (const away of [400, 600]) {
    play.world.transmitToPos(who.x - away, who.y);
    await play.step(0.3);
    who.playBubble('有人看见我吗？');
    await play.step(0.5);
    // Gives `undefined` when no bubble is visible, which is what the distance of 600 has to yield.
    shown.push(play.world.overlay.children.find((one) => one.name === 'bubble' && one.opacity > 0)?.opacity);
    await play.live({ seconds: 3 });
  }
  expect(shown).toEqual([255, undefined]);
});

it('calls back at the end of each line, shown or not, and only an update replaces a line', async () => {
  const ends = vi.fn();
  role().playBubble('第一句', 'normal', { onEnd: () => ends(1) });
  // Spoken while the first line is still shown and without `bUpdate`, so it is dropped, but its
  // `onEnd` must run all the same. A story waiting for that call would otherwise hang.
  role().playBubble('第二句', 'normal', { onEnd: () => ends(2) });
  await play.step(0.5);
  expect([play.texts().includes('第一句'), play.texts().includes('第二句')]).toEqual([true, false]);
  role().playBubble('第三句', 'red', { bUpdate: true });
  await play.step(0.1);
  expect([play.texts().includes('第一句'), play.texts().includes('第三句')]).toEqual([false, true]);
  role().bBanBubble = true;
  role().playBubble('没人听见', 'normal', { onEnd: () => ends(4) });
  role().bBanBubble = false;
  await play.live({ seconds: 3 });
  // The third line has no callback. The numbers are sorted because only one call for each line
  // matters here, not their order.
  expect(ends.mock.calls.flat().sort()).toEqual([1, 2, 4]);
});

it('a line of a story is shown for its full time, even in place of small talk', async () => {
  const who = somebody();
  play.world.transmitToPos(who.x - 60, who.y);
  await play.live({ seconds: 3 });
  who.playBubble('今天风大。');
  await play.step(1.5);
  // Replaces the small talk after 1.5 seconds. The small talk that follows has no `bUpdate` and
  // must not push it out.
  who.playBubble('不去，昨天才吃过。', 'love', { bUpdate: true });
  who.playBubble('今天风真大。');
  await play.step(1.5);
  const paper = play.world.overlay.children.find((one) => one.name === 'bubble' && one.opacity > 0);
  expect([paper?.scale, play.texts().includes('不去，昨天才吃过。')]).toEqual([1, true]);
  // The line of the story is now 2.5 seconds old. It was still there after 1.5, so its time was
  // counted from its own beginning and not from that of the small talk.
  await play.step(1);
  expect(play.texts()).not.toContain('不去，昨天才吃过。');
});

it("a tap on a person's sign begins a talk with them", async () => {
  const { x, y } = play.game.mgrGame.getNpcPos('NPCFishMan');
  play.world.transmitToPos(x, y - 40);
  await play.settle();
  await play.step(1);
  await play.tap('鲁伯');
  await play.appears('vStoryDialog/鲁伯');
  await play.closeAll();
});

it('marks a person in trouble until the player has helped', async () => {
  const { mgrPlot, mgrTask, mgrGame } = play.game;
  const beggar = mgrGame.getPathPointData('beggar')!;
  play.world.transmitToPos(beggar.x + 60, beggar.y);
  const isMarked = async () => {
    // Gives the map time to put up or remove the mark before it is looked for.
    await play.live({ seconds: 1.5 });
    return play.world.overlay.find('problem') !== null;
  };
  expect(await isMarked()).toBe(false);
  // The order matters: the mark appears once the first task is set to state 3 and the reward of
  // 1090 is taken, and goes when the second task reaches state 3.
  mgrPlot.unlockNewTaskId(1090);
  mgrTask.setBaseTaskState(606_001_310, 3);
  mgrPlot.obtainTaskReward(1090);
  expect(await isMarked()).toBe(true);
  mgrTask.setBaseTaskState(606_001_320, 3);
  expect(await isMarked()).toBe(false);
});

it('a talk begins only once, even if the sign is held down on the way there, and can be ended', async () => {
  const { x, y } = play.game.mgrGame.getPathPointData('BuildingTalentMarket')!;
  play.closeAll();
  play.world.transmitToPos(x, y);
  await play.settle();
  await play.step(1);
  // The spy only counts here. The real story still plays, so its dialog can appear.
  const told = vi.spyOn(play.game.mgrStory, 'playStory');
  play.world.touchMap({ x, y: y + 60 });
  // Holds the sign for 0.7 seconds without moving, while the walk begun by `touchMap` may already
  // be leading to the same door.
  await play.drag('人才市场', { x: 0, y: 0 }, 0.7);
  await play.appears('下次再说');
  expect(told).toHaveBeenCalledTimes(1);
  await play.tap('下次再说');
  await play.until('the end of the talk', () => play.dialogs().length === 0, 10);
});

it("a tap on a person's words means that person, not the house behind", async () => {
  const { mgrGame } = play.game;
  const at = mgrGame.getWayTo('NPCBeggar')!;
  play.closeAll();
  play.world.transmitToPos(at.x + 150, at.y - 60);
  await play.step(1);
  const beggar = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCBeggar')!;
  // Removes a line that may still be shown, since the next one has no `bUpdate` and would be
  // dropped.
  play.world.hideNpcBubble(beggar);
  beggar.playBubble('当年啊，我也有家店。', 'normal', { onEnd: () => {} });
  await play.step(0.5);
  // The words may hang higher than usual to make way for others, so two heights are tried, and the
  // tap uses one at which a speaker is found.
  const [above, to] = [130, 150].map((y) => ({ x: beggar.x, y: beggar.y + y }));
  expect([play.world.speakerAt(above!), play.world.speakerAt(to!)]).toContain(beggar);
  const goal = play.world.touchMap(play.world.speakerAt(above!) ? above! : to!)!;
  // The tap has to lead to within 60 of the beggar, not to the door of a house behind the words.
  expect(Math.hypot(goal.x - beggar.x, goal.y - beggar.y)).toBeLessThan(60);
});

it('the dialog closes after a story that has interrupted another one', async () => {
  play.game.mgrStory.playStory(306_002_010, null, null, null);
  await play.step(0.5);
  // Interrupts the first story after half a second. No dialog may be left open by either of them.
  play.game.mgrStory.playStory(50_160);
  await play.until('the end of the talk', () => play.dialogs().length === 0, 20);
});

// The night market has few lines before dusk.
it.each(['NPCGongtou', 'BuildingNightMarket'])('%s never greets with the same words twice in a row', (who) => {
  // With no dialog opened, twelve greetings can follow one another at once.
  const tell = vi.spyOn(play.game.GameProxy, 'playStory').mockReturnValue(null);
  const speaker = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === who)!;
  for (let i = 0; i < 12; i++) play.world.startInteractive(speaker);
  const told = tell.mock.calls.map(([storyId]) => storyId);
  tell.mockRestore();
  expect(told).toHaveLength(12);
  // The first greeting is compared with `told[-1]`, which is `undefined`, so it never counts as a
  // repetition.
  expect(told.filter((storyId, i) => storyId === told[i - 1])).toEqual([]);
});

it("people speak of the player's shops only once there are some", () => {
  const ABOUT_SHOPS = 'DISTRICTSHOPS>0';
  const { GameProxy, mgrGame, mgrMapBuild } = play.game;
  const aboutShops = (who: string) => mgrGame.feedbackConditionConfigs.get(who)?.find((row) => row.Condition === ABOUT_SHOPS)?.storyId;
  // Takes the first actor on the map whose lines include one with this condition.
  const speaker = [...play.world.actorsMap.values()].find(({ interactiveName }) => aboutShops(interactiveName))!;
  const tell = vi.spyOn(GameProxy, 'playStory').mockReturnValue(null);
  const shops = vi.spyOn(mgrMapBuild, 'countBuilds');
  // The calls of both rounds add up in `tell`, so the round without shops has to come first. The
  // other way round, it would find the line told with one shop.
  const isTold = [0, 1].map((count) => {
    shops.mockReturnValue(count);
    for (let i = 0; i < 12; i++) play.world.startInteractive(speaker);
    return tell.mock.calls.some(([storyId]) => storyId === aboutShops(speaker.interactiveName));
  });
  for (const spy of [tell, shops]) spy.mockRestore();
  expect(isTold).toEqual([false, true]);
});

it('while the flood is on its way, people speak of nothing else', () => {
  const { GameProxy, mgrCataclysm2, mgrGameTimer } = play.game;
  // Saved first, because the next line counts on a record being there.
  mgrCataclysm2.saveRecord();
  const record = mgrGameTimer.getData<{ bInCountdown: boolean }>('mgrCataclysm2')!;
  const tell = vi.spyOn(GameProxy, 'playStory').mockReturnValue(null);
  const greet = (who: string) => {
    play.world.startInteractive([...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === who)!);
    return play.table('story_db')[tell.mock.lastCall![0]!]?.conversation;
  };
  const says = [true, false].map((bWarned) => {
    // Writes into the record itself, so the test relies on the game reading this same object.
    record.bInCountdown = bWarned;
    // Each state is greeted twice, so that a single lucky choice of line doesn't decide the
    // result.
    return [greet('NPCFishMan'), greet('NPCFishMan')].map((line) => line?.includes('这回它没吹牛'));
  });
  tell.mockRestore();
  expect(says).toEqual([
    [true, true],
    [false, false],
  ]);
});

it('with more options than a talk has room for, the player can still leave and finish a task', () => {
  const { GameProxy, mgrDelivery, mgrPlot } = play.game;
  const handIn = { taskId: 0, content: '交差', callback: vi.fn() };
  // Eleven deliveries, the hand-in and the answer for leaving make at least 13 options, while a
  // talk shows 10. The hand-in and the leaving have to survive the cut.
  const spies = [
    vi
      .spyOn(mgrDelivery, 'getTalkOptions')
      .mockReturnValue(Array.from({ length: 11 }, (_, i) => ({ content: `第${i + 1}单`, bDelivery: true, badge: '', callback: () => {} }))),
    vi.spyOn(mgrPlot, 'getTaskOptions').mockReturnValue([handIn]),
    vi.spyOn(mgrPlot, 'getMeant').mockReturnValue(handIn),
  ];
  const tell = vi.spyOn(GameProxy, 'playStory').mockReturnValue(null);
  play.world.startInteractive(somebody());
  const [, , offered, choose] = tell.mock.calls[0]!;
  // Restored before the first `expect`, so that a failure leaves no spy behind for the tests
  // below.
  for (const spy of [...spies, tell]) spy.mockRestore();
  const names = offered!.map(({ content }) => content);
  expect([names.length, names.at(-1)]).toEqual([10, '下次再说']);
  // Choices are counted from 1, hence the index plus one.
  choose!(names.indexOf('交差') + 1);
  expect(handIn.callback).toHaveBeenCalledOnce();
});

it('a person whom the player meets for the first time says nothing about earlier meetings', () => {
  const tell = vi.spyOn(play.game.GameProxy, 'playStory').mockReturnValue(null);
  const keeper = Object.values(play.world.allNpcs.NPCStore!)[0]!;
  // Fixes the random numbers of each greeting. High ones must bring the line of a first meeting,
  // and the second greeting must differ from it.
  for (const chance of [0.99, 0.5]) {
    play.machine.force(chance, chance, chance);
    play.world.startInteractive(keeper);
  }
  play.machine.force();
  const told = tell.mock.calls.map(([storyId]) => play.table('story_db')[storyId!]?.conversation);
  tell.mockRestore();
  expect([told[0]?.includes('贵客！……我对谁都这么叫'), told[1] === told[0]]).toEqual([true, false]);
});

it('names that appear side by side in front of a door never overlap', async () => {
  const hotel = play.world.allBuildings.BuildingHotel![0]!;
  play.world.transmitToPos(hotel.x, hotel.y - 20);
  // Measured anew at each call, because the names appear and move while the test waits.
  const boxes = () =>
    play.world.overlay.children
      .filter(({ name }) => name.startsWith('title '))
      .map(({ x, y, children: [plate] }) => ({ x, y, width: plate!.width, height: plate!.height }));
  const people = [0, 1, 2].map((i) => play.world.allNpcs[['NPCGongtou', 'NPCBeggar', 'NPCHotel'][i]!]![0]!);
  for (const [i, one] of people.entries()) one.setPosition(hotel.x + 12 * i, hotel.y - 10);
  await play.until('their names', () => boxes().length >= 3, 5);
  // Two names overlap if their middles are closer than half the sum of their sizes: plates 80 and
  // 60 wide need 70 between them. `j > i` takes each pair once, and a vertical overlap of up to 1
  // is let pass.
  const lying = boxes().filter((one, i, all) =>
    all.some(
      (other, j) =>
        j > i && Math.abs(one.x - other.x) < (one.width + other.width) / 2 && Math.abs(one.y - other.y) < (one.height + other.height) / 2 - 1,
    ),
  );
  expect(lying).toEqual([]);
});

it('a line that began out of sight is shown when the player arrives before its end', async () => {
  const who = somebody();
  play.world.transmitToPos(who.x - 3000, who.y);
  await play.live({ seconds: 3 });
  // Lasts eight seconds. The player arrives after one and looks after two, well before the end.
  who.playBubble('这儿没人听见。', 'normal', { seconds: 8, bUpdate: true });
  await play.step(1);
  const before = play.texts().includes('这儿没人听见。');
  play.world.transmitToPos(who.x - 60, who.y);
  await play.step(1);
  expect([before, play.texts().includes('这儿没人听见。')]).toEqual([false, true]);
});

const PURSE = 706_111_000;
it.each([
  { what: 'a talk', begin: () => play.game.mgrStory.playStory(1), end: () => play.closeAll() },
  { what: 'a scene', begin: () => play.game.mgrPerform.playScript(PURSE), end: () => play.game.mgrPerform.breakOff() },
])('during $what in the street all others are silent, even in the middle of a line', async ({ begin, end }) => {
  play.closeAll();
  const who = somebody();
  const heard = vi.fn();
  const hears = (words: string) => play.texts().includes(words);
  play.world.transmitToPos(who.x - 100, who.y);
  await play.live({ seconds: 3 });
  play.world.hideNpcBubble(who);
  // Nine seconds are far more than the 1.5 that pass before the check, so if the line is gone by
  // then, the talk or scene has ended it.
  who.playBubble('有锅没有？', 'normal', { seconds: 9 });
  await play.step(0.5);
  const before = hears('有锅没有？');
  begin();
  await play.step(0.5);
  const other = Object.values(play.world.allNpcs.NPCTony!)[0]!;
  other.setPosition(who.x, who.y - 40);
  // This line is never seen, but its `onEnd` still has to run exactly once.
  other.playBubble('啪！', 'normal', { seconds: 1, onEnd: heard });
  // The player is not silenced along with the others.
  role().playBubble('嗯。', 'normal', { bUpdate: true });
  await play.step(0.5);
  expect([before, hears('有锅没有？'), hears('啪！'), hears('嗯。')]).toEqual([true, false, false, true]);
  await play.live({ seconds: 1 });
  expect(heard).toHaveBeenCalledOnce();
  // Ends the talk or scene, since the next test runs in the same game.
  end();
});

import { expect, it, vi } from 'vitest';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { newGame, type Play } from '@/headless';
import { press } from '../../../test/press';
import type { StoryRow } from '../story/rows';

const STREET = { x: 235, y: 215 };
const PURSE = 706_111_000;
const FLATBREAD = 206_003_280;
const SOMEBODY_CALLS = 206_001_110;

const inTown = async (): Promise<Play> => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  return play;
};
/** Something that the player taps away. `lies`: whether it still covers the street. */
interface Cover {
  play: Play;
  lies(): boolean;
  at?: Point;
}
const dialog = (play: Play): Cover => ({ play, lies: () => play.dialogs().length > 0 });

const covers: { what: string; begin(): Promise<Cover> }[] = [
  {
    what: 'a talk',
    begin: async () => {
      const play = await inTown();
      await play.standBeside('NPCTony');
      const at = play.world.overlay.find('title NPCTony')!.toWorld();
      const isWholeTalk = ({ conversation, textOptions, continueJumpId }: StoryRow) => conversation && !textOptions && !continueJumpId;
      play.game.mgrStory.playStory(Object.values(play.table('story_db')).find(isWholeTalk)!.id);
      return { ...dialog(play), at };
    },
  },
  {
    what: 'a black screen with words',
    begin: async () => {
      const play = await inTown();
      play.game.mgrDirector.openDialog('vBlackDescDialog', { blackId: 19 });
      return dialog(play);
    },
  },
  {
    what: 'a scene in the street',
    begin: async () => {
      const play = await inTown();
      play.game.mgrPerform.playScript(PURSE);
      return { play, lies: () => play.game.mgrPerform.isPerforming() };
    },
  },
  {
    what: 'a dream, and the dark after it',
    begin: async () => {
      const play = await newGame({ slot: 2, day: 4, hour: 20, gold: 100 });
      Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
      play.game.mgrHotel.book(1);
      await play.pass({ hours: 14 });
      await play.appears('vPromptDialog', 10);
      play.machine.force(...Array(400).fill(0.99));
      await play.tap('vPromptDialog/button2');
      await play.appears('v2DreamDialog', 30);
      return { play, lies: () => play.game.mgrGameTimer.getCurDayIndex() === 4 || play.dialogs().length > 0 };
    },
  },
  {
    what: 'the van that brings somebody',
    begin: async () => {
      const play = await newGame({ slot: 1 });
      const { mgrOpening, mgrGame, mgrPhone } = play.game;
      Object.assign(mgrPhone, { takeCall: () => {} });
      mgrOpening.beginLife();
      mgrGame.enterGameScene();
      await play.appears('vHud', 20);
      return { play, lies: () => play.world.node.parent!.find('hands') !== null };
    },
  },
  {
    what: 'the card that tells where he was',
    begin: async () => {
      const play = await inTown();
      await play.open('vSoFar', { tell: () => ['你在永兴。'] });
      return { play, lies: () => play.shows('vSoFar'), at: { x: 512, y: 40 } };
    },
  },
];

// The last one goes by itself, and lets keys through.
it.each(covers.slice(0, -1))('a player who reads $what with a key and presses it twice too often speaks to nobody', async ({ begin }) => {
  const { play, lies } = await begin();
  await play.step(1);
  for (let presses = 0; lies(); presses++) {
    if (presses > 300) throw new Error(`it does not go: ${play.dialogs()}`);
    await press(play, ' ');
  }
  for (let more = 0; more < 2; more++) await press(play, ' ');
  await play.step(1);
  expect(play.dialogs()).toEqual([]);
});

it.each(covers)('a player who taps $what away, and then once too often, neither walks off nor speaks to anybody', async ({ begin }) => {
  const { play, lies, at = STREET } = await begin();
  await play.step(1);
  expect(lies()).toBe(true);
  for (let taps = 0; lies(); taps++) {
    if (taps > 300) throw new Error(`it does not go: ${play.dialogs()}`);
    await play.tap(at);
  }
  const meant = vi.spyOn(play.world, 'touchMap');
  for (let more = 0; more < 2; more++) await play.tap(at);
  const late = [meant.mock.calls.length, play.shows('vStoryDialog')];
  // A slow machine shows only a frame or two in this time.
  play.machine.pass(1500);
  await play.step(0.1);
  await play.tap(STREET);
  expect({ late, later: meant.mock.calls.length }).toEqual({ late: [0, false], later: 1 });
});

it("tapping on after the player's own last line presses no button under the thumb, and leads nowhere", async () => {
  const ENDS_WITH_HIS_WORDS = 30_000_400;
  const play = await inTown();
  await play.standBeside('NPCTony');
  const { buttonAction, buttonPhone } = play.view('vHud');
  const buttons = [buttonAction.node, buttonPhone.node].map(middleOf);
  const opened: string[][] = [];
  for (const at of buttons) {
    play.game.mgrStory.playStory(ENDS_WITH_HIS_WORDS);
    await play.appears('vStoryDialog/buttonOption1', 10);
    await play.tap('vStoryDialog/buttonOption1');
    await play.until('the street', () => play.dialogs().length === 0);
    await play.step(0.2);
    for (const wait of [0.5, 1]) {
      await play.tap(at);
      await play.step(wait);
      opened.push(play.dialogs());
    }
    play.closeAll();
    await play.step(2);
  }
  play.game.mgrStory.playStory(ENDS_WITH_HIS_WORDS);
  await play.appears('vStoryDialog', 10);
  const arrow = middleOf(play.view('vStoryDialog').buttonContinue);
  expect(opened).toEqual([[], ['vStoryDialog'], [], ['vPhoneDialog']]);
  expect(buttons.map(({ x }) => x - arrow.x > 200)).toEqual([true, true]);
});

const middleOf = ({ worldBounds: { x, y, width, height } }: Node): Point => ({ x: x + width / 2, y: y + height / 2 });

it("a second tap doesn't answer a question that has come up under it, but works elsewhere at once", async () => {
  const play = await inTown();
  const answers: number[] = [];
  const ask = async () => {
    const callbacks = [0, 1].map((answer) => () => void answers.push(answer));
    play.game.mgrDirector.openDialog('vPromptDialog', { btnTexts: ['不', '好'], callbacks });
    await play.step(0.05);
    const { button1, button2 } = play.view('vPromptDialog');
    return [button1.node, button2.node].map(middleOf) as [Point, Point];
  };
  const [no, yes] = await ask();
  for (const wait of [0, 0.2]) {
    play.closeAll();
    await play.tap(yes);
    await ask();
    await play.step(wait);
    await play.tap(yes);
  }
  // Taps that go on in the same rhythm don't answer it either.
  play.closeAll();
  await play.tap(yes);
  await ask();
  for (let beat = 0; beat < 4; beat++) await play.tap(yes);
  const unread = [...answers];
  await play.tap(no);
  await play.step(0.2);
  await ask();
  await play.step(0.7);
  await play.tap(no);
  expect([unread, answers]).toEqual([[], [0, 0]]);
});

it.each([
  { paper: 'vTestPaperDeliveryDialog', answer: 'button11', count: 'selectAnswerIds', by: 'finger' },
  { paper: 'vTestPaperDeliveryDialog', answer: 'button11', count: 'selectAnswerIds', by: '1' },
  { paper: 'vProducerTestDialog', answer: 'buttonOption1', count: 'questionList', by: 'finger' },
  { paper: 'vProducerTestDialog', answer: 'buttonOption1', count: 'questionList', by: '1' },
])("a second press of $by on $paper doesn't answer the next question, which has just come up", async ({ paper, answer, count, by }) => {
  const play = await inTown();
  await play.open(paper);
  await play.live({ seconds: 1 });
  const { at } = play.inReach().find(({ name }) => name.endsWith(answer))!;
  const choose = () => press(play, by === 'finger' ? at : by);
  const answered = () =>
    (Reflect.get(play.view(paper), count) as (number | undefined | { optionId: number })[]).filter((one) =>
      typeof one === 'object' ? one.optionId : one,
    ).length;
  await choose();
  await play.step(0.25);
  await choose();
  const afterTwo = answered();
  await play.live({ seconds: 2 });
  await choose();
  expect([afterTwo, answered()]).toEqual([1, 2]);
});

it('a list that has come up under the finger takes no tap at first, but can be pulled', async () => {
  const play = await inTown();
  const onList = { x: 250, y: 250 };
  await play.tap(onList);
  play.game.mgrDirector.openDialog('vClothDialog', {});
  await play.appears('vClothItem');
  const { nodeList } = play.view('vClothDialog');
  const height = () => nodeList.getActiveCellsByFilter(({ data }) => data === nodeList.getDatas()[4])[0]!.toWorld().y;
  const before = height();
  await play.drag(onList, { x: 0, y: 90 });
  expect(height() - before).toBeGreaterThan(50);
});

const onCard = (play: Play): Point => middleOf(play.view('vHud').nodeMainTask1);
const onTip = async (play: Play): Promise<Point> => {
  const hud = play.view('vHud');
  const { node } = hud.nodeSeriesTaskTip;
  Reflect.set(Reflect.get(hud, 'seriesTip'), 'curShowingSeriesTaskId', SOMEBODY_CALLS);
  // A new stamp would be announced in the same place first.
  play.view('vHudAchievementTip').nodeWorkingStageAchievementTip.active = false;
  node.active = true;
  await play.step(0.05);
  return middleOf(node);
};
const onMan = ({ world }: Play, away = 200): Point => {
  const man = Object.values(world.allNpcs.NPCTony!)[0]!;
  man.setPosition(world.role!.x + away, world.role!.y);
  return world.camera.toScreen({ x: man.x, y: man.y + 60 });
};
const onHisSign = (play: Play): Point => middleOf(play.world.overlay.find('title NPCTony')!.children.at(-1)!);
const behindTheAnswer = (play: Play): Point => {
  const at = middleOf(play.view('vSeriesTaskReceiveDialog').buttonAccept.node);
  const man = Object.values(play.world.allNpcs.NPCTony!)[0]!;
  const place = play.world.camera.toContent(at);
  man.setPosition(place.x, place.y - 60);
  return at;
};
it.each([
  ['a task on the card', onCard],
  ['the tip that somebody calls', onTip],
  ['a man in the street', onMan],
  ['the sign over his head', onHisSign],
  ['a man where an answer comes up', behindTheAnswer],
] as const)('a player who taps %s just as a question comes up goes there after answering it', async (_, place) => {
  const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 200 });
  play.game.mgrPlot.unlockNewTaskId(FLATBREAD);
  // Near enough for the sign over him to be shown.
  onMan(play, 90);
  await play.appears('vSeriesTaskReceiveDialog', 60);
  await play.tap(await place(play));
  await play.tap('vSeriesTaskReceiveDialog/改天吧');
  const { x, y } = play.world.role!;
  await play.step(1);
  const way = Math.hypot(play.world.role!.x - x, play.world.role!.y - y);
  expect(way > 50 || play.shows('vStoryDialog')).toBe(true);
});

it('a player who closes the bag and at once taps a man in the street goes to him', async () => {
  const play = await inTown();
  await play.tap('vHud/buttonBag');
  await play.appears('vBagDialog/buttonClose', 10);
  await play.step(1);
  await play.tap('vBagDialog/buttonClose');
  const { x, y } = play.world.role!;
  await play.tap(onMan(play));
  await play.step(0.5);
  expect(Math.hypot(play.world.role!.x - x, play.world.role!.y - y)).toBeGreaterThan(50);
});

it.each([
  { exit: 'buttonEndtFish', lies: 'buttonBag', begin: (play: Play) => play.scene('fishingPier') },
  { exit: 'vSmallGame01Dialog/buttonExit', lies: 'buttonSetting', begin: (play: Play) => play.open('vSmallGame01Dialog') },
])("a second tap on $exit doesn't press $lies, which has come up in its place", async ({ exit, lies, begin }) => {
  const play = await inTown();
  await begin(play);
  await play.appears(exit, 20);
  await play.live({ seconds: 1 });
  const { at } = play.inReach().find(({ name }) => name.endsWith(exit))!;
  for (let taps = 0; taps < 2; taps++) {
    await play.tap(at);
    await play.step(0.2);
  }
  expect([play.shows(lies), play.dialogs()]).toEqual([true, []]);
  await play.live({ seconds: 1 });
  await play.tap(lies);
  expect(play.dialogs()).toHaveLength(1);
});

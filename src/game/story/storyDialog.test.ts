/*
 * Plays talks in a headless game and checks where the story dialog puts its lines, answers and
 * faces, and what a talk changes in the game. A test starts a game of its own, finds a story by
 * its id or by words in it, opens the dialog and drives it with taps or keys. Positions are then
 * compared in world coordinates, in which y grows upwards. The last three tests close the page in
 * the middle of a talk and go on with the game that `reopen` returns, so what they compare must
 * have outlived the page.
 */
import { expect, it } from 'vitest';
import { FIRST_DEBT } from '#content/tables/story/firstDebt.story';
import { overlaps } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { ScrollView } from '@/engine/scrollView';
import type { Sprite } from '@/engine/sprite';
import { newGame } from '@/headless';
import { E_TASK_STATE } from '@/zvframework/Const';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { closePage, reopen } from '../../../test/closedPage';
import { choose, readStory } from '../../../test/readStory';
import type { vStoryOption } from './views/vStoryOption';

const FIRST_RIDE = 37_001;

it('the current line stands at the top of the panel, however high the earlier lines were', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vStoryDialog', { storyId: FIRST_RIDE });
  const { scrollViewBg } = Reflect.get(globalThis, 'vStoryDialog') as DialogBase & { scrollViewBg: ScrollView };
  const tops: number[] = [];
  for (let turn = 0; turn < 3; turn++) {
    const said = scrollViewBg.content.children.at(-1)!;
    const [line, panel] = [said.worldBounds, scrollViewBg.node.worldBounds];
    // The gap between the upper edges of the panel and of the newest line. A panel at y 100 with
    // height 200 and a line at y 260 with height 40 both end at 300, which gives 0.
    tops.push(Math.round(panel.y + panel.height - line.y - line.height));
    for (let tap = 0; tap < 2; tap++) await play.tap({ x: 512, y: 100 });
    await play.step(0.5);
  }
  expect(tops).toEqual([0, 0, 0]);
});

it('a key goes on with the talk as a tap does, but not while a question lies over it', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vStoryDialog', { storyId: FIRST_RIDE });
  const { scrollViewBg } = play.view('vStoryDialog');
  const said = () => scrollViewBg.content.children.length;
  const goOn = async () => {
    // Counted anew at each call, so the result tells whether these two keys added a line, whatever
    // was said before.
    const before = said();
    for (const key of ['enter', ' ']) await play.key(key);
    await play.step(0.5);
    return said() > before;
  };
  expect(await goOn()).toBe(true);
  play.game.mgrTip.alertPrompt('提示', '等等', '确定');
  await play.step(0.5);
  // The same keys as above are pressed again, so the prompt is what makes the difference.
  expect(await goOn()).toBe(false);
});

it('the arrow for the next line stays in its place, and nine answers leave name and buttons free', async () => {
  const play = await newGame({ slot: 1 });
  const extraOptions = Array.from({ length: 9 }, (_, i) => ({ content: `第${i + 1}个` }));
  await play.open('vStoryDialog', { storyId: FIRST_RIDE, extraOptions });
  const { buttonContinue, nodeScrollview, nodePlate, buttonSkip } = play.view('vStoryDialog');
  const arrow = new Set<boolean>();
  while (nodeScrollview.children.length < 9) {
    // With no answer on the screen, the tap at the fixed point goes on with the talk. If the story
    // asks something itself, its first answer is taken, so that the loop gets on to the nine extra
    // ones.
    await play.tap(nodeScrollview.children[0]?.toWorld({ x: 0, y: 0 }) ?? { x: 512, y: 100 });
    await play.step(0.3);
    // The set keeps one entry for each outcome. It stays [true] while the arrow is less than 4
    // units from −250 after each tap: −247 passes, but a single −240 would add false and fail the
    // test.
    arrow.add(Math.abs(buttonContinue.y + 250) < 4);
  }
  const boxes = nodeScrollview.children.map(({ worldBounds }) => worldBounds);
  const [name, skip] = [nodePlate.worldBounds, buttonSkip.node.worldBounds];
  expect([boxes.length, [...arrow]]).toEqual([9, [true]]);
  // The lower edge of the lowest answer must lie above the upper edge of the name plate. The next
  // check does the same at the other end, with the highest answer and the skip button.
  expect(Math.min(...boxes.map(({ y }) => y))).toBeGreaterThan(name.y + name.height);
  expect(Math.max(...boxes.map(({ y, height }) => y + height))).toBeLessThan(skip.y);
});

it('messages over the talk make room for answers, also while those are still loading', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrTip } = play.game;
  const covered: number[] = [];
  // The longer wait measures the answers once they have settled, the shorter one while they are
  // still loading.
  for (const seconds of [0.6, 0.05]) {
    play.closeAll();
    mgrTip.hush();
    await play.open('vStoryDialog', { storyId: FIRST_RIDE, extraOptions: [{ content: '我干，他数数' }, { content: '两份' }] });
    const { nodeScrollview } = play.view('vStoryDialog');
    while (nodeScrollview.children.length < 2) {
      // Shown before each tap, so a message is already up when the second answer appears.
      mgrTip.showMsgTip('苗姐好感度+2');
      await play.tap({ x: 512, y: 100 });
    }
    await play.step(seconds);
    const tip = mgrTip.getTipRootNode().children.at(-1)!.children[0]!.worldBounds;
    // Counts the answers that the newest message covers, one number for each of the two waits.
    covered.push(nodeScrollview.children.filter(({ children }) => overlaps(children[0]!.worldBounds, tip)).length);
  }
  expect(covered).toEqual([0, 0]);
});

it('the reply to an answer has the panel to itself, also after many lines', async () => {
  const play = await newGame({ slot: 2 });
  const stories = Object.values(play.table('story_db'));
  // Found by its words, so the test doesn't depend on the id of the row.
  const begin = stories.find(({ conversation }) => conversation === '别动！……嗯。花的，衬你。')!;
  await play.open('vStoryDialog', { storyId: begin.id });
  const view = Reflect.get(globalThis, 'vStoryDialog') as DialogBase & { scrollViewBg: ScrollView; nodeScrollview: Node };
  while (!view.nodeScrollview.children.length) {
    await play.tap({ x: 512, y: 100 });
    await play.step(0.5);
  }
  await play.tap(view.nodeScrollview.children[0]!.toWorld({ x: 0, y: 0 }));
  await play.step(5);
  const { content, node: panel } = view.scrollViewBg;
  // The last two lines in the panel are the answer that was chosen and the reply to it.
  const [answer, reply] = content.children.slice(-2);
  const top = panel.worldBounds.y + panel.worldBounds.height;
  expect(Math.round(top - reply!.worldBounds.y - reply!.worldBounds.height)).toBe(0);
  // The lower edge of the answer is at or above the top of the panel, so it has been scrolled out
  // completely and the reply stands there alone.
  expect(answer!.worldBounds.y).toBeGreaterThanOrEqual(top);
});

it.each([
  {
    who: 'hears of a broken leg, tells, is told about nails, and asks what it costs',
    slot: 1,
    says: '谁的腿？',
    faces: ['sad', 'sad', 'sad', 'talk'],
  },
  { who: 'has wept for her hair clip and calms down', slot: 2, says: '他打开手套箱', faces: ['cry', 'shy', 'smile'] },
] as const)('the face of a player who $who fits the talk', async ({ slot, says, faces: expected }) => {
  const play = await newGame({ slot });
  const stories = Object.values(play.table('story_db'));
  const first = stories.find(({ conversation, narrator }) => (conversation ?? narrator)?.startsWith(says))!;
  await play.open('vStoryDialog', { storyId: first.id });
  const view = Reflect.get(globalThis, 'vStoryDialog') as DialogBase & { spriteRole: Sprite; lastPlayedStoryId: number };
  const faces: (string | undefined)[] = [];
  // The rows of these talks have ids that follow one another. With four faces, the loop runs from
  // the first id and stops when the row played last is first.id + 4.
  while (view.lastPlayedStoryId < first.id + expected.length) {
    await play.settle();
    // Stored by the place of the row and not pushed, because a row can still be the current one
    // after a tap. It then overwrites its own entry instead of adding a second. The last part of
    // the path is the name of the face.
    faces[view.lastPlayedStoryId - first.id] = view.spriteRole.spriteFrame?.path.split('/').at(-1);
    await play.tap({ x: 512, y: 100 });
  }
  expect(faces).toEqual(expected);
});

it('neighbours met in a room count like those in the street, each of them once', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 10 });
  const { mgrStory, mgrTask } = play.game;
  const task = Object.values(play.table('base_task_db')).find(({ exeMsg, each }) => exeMsg === 'MSG_TALK_WITH_NEIGHBOUR' && each)!;
  mgrTask.setBaseTaskState(task.id, E_TASK_STATE.Executing);
  const inTheJadeShop = Object.values(play.table('story_db')).find(({ conversation }) => conversation === '来了来了！选手入场！观众朋友们，起立！')!;
  mgrStory.playStory(inTheJadeShop.id, '', null, null, 'BuildingStoneShop');
  await play.settle();
  expect(play.view('vStoryDialog').nodePlace.children, 'the shop itself, and not the street').toHaveLength(1);
  await readStory(play);
  // The count after the whole talk in the shop. The two talks that follow are opened at the
  // neighbours themselves, and the count is read while they are still open.
  const met = [mgrTask.getBaseTaskProgress(task.id)[0]];
  for (const [tag, name] of [
    ['NPCantiquerian', '白先生'],
    ['NPCBaozi', '袁嫂'],
  ] as const) {
    play.closeAll();
    await play.standBeside(tag);
    await play.tap(name);
    await play.settle();
    met.push(mgrTask.getBaseTaskProgress(task.id)[0]);
  }
  // Opening the two talks leaves the count at 3. It rises to 4 when the second one is answered,
  // and the name added last is then that of the neighbour who was answered.
  expect(met, 'who only greets him over the counter does not count yet').toEqual([3, 3, 3]);
  await play.appears('vStoryDialog/下次再说', 10);
  await play.tap('vStoryDialog/下次再说');
  expect([mgrTask.getBaseTaskProgress(task.id)[0], mgrTask.getTalkedWith(task.id).at(-1)]).toEqual([4, '袁嫂']);
}, 30_000);

it('a story in a room is shown there, but in the street if it happens outside or mud lies inside', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 10 });
  const rooms: Record<string, number> = {};
  const tell = async (what: string, says: string, npcId: string) => {
    const story = Object.values(play.table('story_db')).find(({ conversation, narrator }) => (conversation ?? narrator)?.startsWith(says))!;
    play.closeAll();
    await play.open('vStoryDialog', { storyId: story.id, npcId });
    // A room adds one child to `nodePlace`, and the street adds none, so 1 means inside and 0
    // outside.
    rooms[what] = play.view('vStoryDialog').nodePlace.children.length;
  };
  await tell('a cat inside', '嘘——你说的那只', 'BuildingPetHouse');
  await tell('a lamp over the door', '桌子上站着椅子', 'BuildingHotel');
  // Replaced after the first two stories, which need a house without mud. The last call repeats
  // the story and the house of the first, so the mud alone turns its 1 into 0.
  Object.assign(play.game.mgrCataclysm2, { isMuddy: () => true });
  await tell('mud', '嘘——你说的那只', 'BuildingPetHouse');
  expect(rooms).toEqual({ 'a cat inside': 1, 'a lamp over the door': 0, mud: 0 });
});

it("one tap too many at the end of a talk doesn't open it again", async () => {
  const play = await newGame({ slot: 1 });
  await play.standBeside('BuildingTalentMarket');
  const { buttonAction } = play.view('vHud');
  // Taken before the dialog opens. The taps that go on with the talk then fall on the very spot of
  // the action button, as those of a hasty player would.
  const at = buttonAction.node.toWorld({ x: 0, y: 0 });
  await play.open('vStoryDialog', { storyId: FIRST_RIDE });
  while (play.dialogs().length > 0) await play.tap(play.shows('vStoryOption/button') ? 'vStoryOption/button' : at);
  // The tap too many: the loop has just closed the last dialog. A second later nothing may be
  // open, while the same tap after that pause must open a talk.
  await play.tap(at);
  await play.step(1);
  expect(play.dialogs()).toEqual([]);
  await play.tap(at);
  await play.step(1);
  expect(play.dialogs(), 'somebody speaks there').toHaveLength(1);
});

it('the hints of a neighbour can still be read when their question comes', async () => {
  const play = await newGame({ slot: 1 });
  const stories = Object.values(play.table('story_db'));
  // Rows whose next row is marked `bBelow`. Row ids are looked up with 0 where there is no next
  // row.
  const hints = stories.filter(({ continueJumpId }) => play.table('story_db')[continueJumpId ?? 0]?.bBelow);
  const hidden: string[] = [];
  for (const { id, conversation } of hints) {
    await play.open('vStoryDialog', { storyId: id });
    const { scrollViewBg, nodeScrollview } = play.view('vStoryDialog');
    while (nodeScrollview.children.length === 0) await play.tap({ x: 512, y: 100 });
    await play.step(0.3);
    const { y, height } = scrollViewBg.node.worldBounds;
    // The last two lines, which have to be readable together once the answers are there.
    const lines = scrollViewBg.content.children.slice(-2).map(({ worldBounds }) => worldBounds);
    // One unit of tolerance at both edges: in a panel from 100 to 300, a line from 99 to 301 still
    // counts as visible. The words are collected so that a failure names the lines concerned.
    if (lines.some((line) => line.y < y - 1 || line.y + line.height > y + height + 1)) hidden.push(conversation!);
    await play.closeAll();
  }
  // Without this, a table in which no row matches would pass, as nothing could be hidden.
  expect(hints.length).toBeGreaterThan(5);
  expect(hidden).toEqual([]);
});

it.each([
  { page: [1024, 576], says: ['换台马达', '赶海', '赶海活动', '买渔具', '吹吹海风\n40分钟 心态+3 饱腹−2 健康−1', '这船哪来的？', '下次再说'] },
  { page: [740, 360], says: ['看招聘板', '发传单\n每小时9到24元', '答七道题，认个脸', '装万事通，好查事', '下次再说'] },
  { page: [1024, 576], says: ['摆烧烤摊\n每小时约60元', '逛吃一圈', '谁在唱歌\n20分钟 心态+5 饱腹−1', '跟麦麦提学两句家乡话', '下次再说'] },
  { page: [740, 360], says: ['摆烧烤摊\n每小时约60元', '逛吃一圈', '谁在唱歌\n20分钟 心态+5 饱腹−1', '跟麦麦提学两句家乡话', '下次再说'] },
] as const)('on a screen of $page many answers leave the faces at both sides free', async ({ page, says }) => {
  const play = await newGame({ slot: 1 });
  // Before the dialog opens, so that it is laid out for this screen from the start.
  play.resize(page[0], page[1]);
  await play.open('vStoryDialog', { storyId: FIRST_RIDE, extraOptions: says.map((content) => ({ content })) });
  const { spriteRole, nodeScrollview } = play.view('vStoryDialog');
  while (nodeScrollview.children.length < says.length) {
    await play.tap(nodeScrollview.children[0]?.toWorld({ x: 0, y: 0 }) ?? { x: 512, y: 100 });
    await play.step(0.3);
  }
  const face = spriteRole.node.worldBounds;
  const answers = nodeScrollview.children as unknown as vStoryOption[];
  // Three quarters of the portrait stay free, and with them the whole face.
  expect(Math.min(...answers.map(({ button }) => button.node.worldBounds.x))).toBeGreaterThan(face.x + 0.75 * face.width);
  expect(await play.faults()).toEqual([]);
});

it.each([
  { storyId: FIRST_DEBT.his.paid, sees: ['calls', 'gone'], met: [] },
  // The player calls home from somebody's desk.
  { storyId: 313_006_020, sees: ['gone', 'stands', 'calls', 'stands'], met: ['洪经理'] },
])("a person on the phone in $storyId is seen only during the call, and doesn't count as met", async ({ storyId, sees, met }) => {
  const play = await newGame({ slot: 1 });
  await play.open('vStoryDialog', { storyId });
  const { spriteHeadIcon, nodeCall, nodeScrollview } = play.view('vStoryDialog');
  const seen: string[] = [];
  while (play.dialogs().includes('vStoryDialog')) {
    // The hidden portrait is asked about first, so a person who can't be seen counts as gone
    // whatever `nodeCall` says.
    const now = !spriteHeadIcon.node.activeInHierarchy ? 'gone' : nodeCall.active ? 'calls' : 'stands';
    // Only changes are noted: three lines in a row during a call give a single 'calls', and the
    // lists above don't depend on the number of taps.
    if (now !== seen.at(-1)) seen.push(now);
    await play.tap(nodeScrollview.children[0]?.toWorld({ x: 0, y: 0 }) ?? { x: 512, y: 100 });
    await play.step(0.3);
  }
  expect([seen, play.game.mgrPlot.metToday()]).toEqual([sees, met]);
});

it('a story that was cut off by closing the game gives nothing twice, but a later talk gives it again', async () => {
  let play = await newGame({ slot: 1, day: 40, hour: 10, listens: true });
  const [YUYAN, SCREWDRIVER] = [18, 104_003_002];
  const stories = Object.values(play.table('story_db'));
  const kind = stories.find(({ npcId, addFavority = 0 }) => npcId === YUYAN && addFavority > 0)!;
  const robot = stories.find(({ textOptionTitles = [] }) => textOptionTitles.includes('想买？'))!;
  play.game.mgrLove._debugSetLoveStage(YUYAN, 2);
  // Reads `play` at the time of the call, so after a reopening it asks the new game and not the
  // closed one.
  const has = () => [play.game.mgrPlot.getFavorite(YUYAN), play.game.mgrBag.getItemAmount(SCREWDRIVER)];
  const [favour = 0] = has();
  // The favour of one talk and four of the item. Both rounds are compared with this same sum, so a
  // gift repeated after the reopening would show.
  const after = [favour + kind.addFavority!, 4];
  for (const _page of [1, 2]) {
    play.closeAll();
    await play.open('vStoryDialog', { storyId: kind.id });
    await play.live({ seconds: 1 });
    play.closeAll();
    await play.open('vStoryDialog', { storyId: robot.id });
    await choose(play, '想买？');
    // In the second round the items are already there and this returns at once. The second of play
    // that follows is the time in which another gift would arrive.
    await play.until('what he says', () => has()[1] !== 0, 10);
    await play.live({ seconds: 1 });
    expect(has()).toEqual(after);
    play = await reopen(closePage(play));
  }
  play.closeAll();
  // Two whole talks, but favour for one: the first finishes the talk that was cut off and adds
  // nothing, the second is a new one and gives it again.
  for (const _talk of [1, 2]) {
    await play.open('vStoryDialog', { storyId: kind.id });
    await readStory(play);
  }
  expect(has()[0]).toBe(after[0]! + kind.addFavority!);
});

it('a story takes no money twice if the game is closed before the last word', async () => {
  let play = await newGame({ slot: 1, day: 40, hour: 10, gold: 45, listens: true });
  const { id: storyId } = Object.values(play.table('story_db')).find(({ textOptionTitles = [] }) => textOptionTitles.includes('寄双鞋'))!;
  play.closeAll();
  await play.open('vStoryDialog', { storyId });
  await choose(play, '寄双鞋[40块]');
  // The page is closed as soon as the money is gone, while the story still has words to tell.
  await play.until('the payment', () => play.gold < 45, 10);
  play = await reopen(closePage(play));
  play.closeAll();
  await play.open('vStoryDialog', { storyId });
  // Asked for without the price this time, since the 40 were paid before the page was closed. The
  // gold must stay at 45 − 40 = 5.
  await choose(play, '寄双鞋');
  await readStory(play);
  expect(play.gold).toBe(5);
  // Enough for one more payment, so that the new talk can take its 40 and end at 5 again.
  play.gold = 45;
  await play.open('vStoryDialog', { storyId });
  await choose(play, '寄双鞋[40块]');
  await readStory(play);
  expect(play.gold, 'another talk').toBe(5);
});

it("an answer keeps its effect if the game is closed before the last word, and can't be changed", async () => {
  let play = await newGame({ slot: 1, day: 42, hour: 10, listens: true });
  const [FOREMAN, HIS, HOME] = [8, 206_105_110, 206_105_120];
  const { id: storyId } = Object.values(play.table('story_db')).find(({ textOptionTitles = [] }) => textOptionTitles.includes('它归您管'))!;
  const state = () => [play.game.mgrPlot.getFavorite(FOREMAN), ...[HIS, HOME].map((id) => play.game.mgrPlot.getTaskState(id))];
  const before = state();
  // The favour grows by 6, one step begins, and the other stays as it was. `before` is read once,
  // ahead of both rounds, so a second effect after the reopening would show as 12.
  const after = [before[0]! + 6, E_TASK_STATE.Executing, before[2]];
  for (const _page of [1, 2]) {
    play.closeAll();
    await play.open('vStoryDialog', { storyId });
    await choose(play, '它归您管');
    await play.live({ seconds: 2 });
    // The other answer must be gone as well, in the second round too, where the talk is opened
    // afresh after the reopening.
    expect([state(), play.shows('抱它回家')]).toEqual([after, false]);
    play = await reopen(closePage(play));
  }
});

import { expect, it, vi } from 'vitest';
import { cfg } from '@/cfg';
import { newGame, type Play } from '@/headless';
import { Condition } from '@/world/condition/Condition';
import { parents_phase } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../test/closedPage';

const [TINGER, YUYAN] = [11, 18];
const FINISHED = 2;
const hall = 'vLoveMarryDialog';
const WHITE_DRESS = 10000238;
const [PHOTO, CERTIFICATE, UMBRELLA] = [10002722, 10002725, 10002729];
const keepsakes = ({ game }: Play) => [PHOTO, CERTIFICATE, UMBRELLA].map((id) => game.mgrBag.getItemAmount(id));

async function engaged(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 96, hour: 10 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrLove._debugSetLoveStage(YUYAN, 6);
  play.game.mgrLove.setEngagementConfirmState(YUYAN, FINISHED);
  return play;
}
/** Puts the player before a station, because the way is long, and taps its button. */
async function stopAt(play: Play, place: string, button: string): Promise<void> {
  const view = Reflect.get(globalThis, hall);
  await play.until('a free way', () => view.noderockeClickRange.active, 40);
  view.nodeRole.setPosition(view[place].x, -100);
  await play.live({ seconds: 1 });
  await play.tap(`${hall}/${button}`);
}
async function readOn(play: Play): Promise<void> {
  await play.appears('vStoryDialog', 5);
  while (play.dialogs().includes('vStoryDialog')) await play.tap({ x: 512, y: 100 });
}
async function takeIt(play: Play): Promise<void> {
  await play.appears('vGotItemDialog', 20);
  play.view('vGotItemDialog').closeDialog(true);
}

it('the visit to the registry office gives each keepsake once, and only at the end', async () => {
  const play = await engaged();
  const { mgrTask, mgrBag } = play.game;
  const events = vi.spyOn(mgrTask, 'commitData');
  mgrBag.addItemAmount(PHOTO, 1, '');
  play.game.mgrLove.verbs['love.marry'].run({ verb: 'love.marry' }, { npcTag: 'BuildingMarriage' });
  await play.settle();
  await stopAt(play, 'nodeNumbers', 'buttonPao');
  await stopAt(play, 'nodeShaFa', 'buttonPao2');
  await stopAt(play, 'nodeCounter', 'buttonPao3');
  await readOn(play);
  await play.appears('vPromptDialog/婚纱', 20);
  await play.tap('vPromptDialog/婚纱');
  await takeIt(play);
  expect(mgrBag.getItemAmount(WHITE_DRESS)).toBe(1);
  await stopAt(play, 'nodePhotoRoom', 'buttonPao4');
  for (let i = 0; i < 2; i++) {
    await play.appears('vLoveMarryTakePhotoDialog/buttonNear', 60);
    await play.tap('vLoveMarryTakePhotoDialog/buttonNear');
  }
  await takeIt(play);
  await stopAt(play, 'nodeCounter', 'buttonPao5');
  await readOn(play);
  await takeIt(play);
  expect(keepsakes(play)).toEqual([1, 0, 0]);
  await stopAt(play, 'nodeMark', 'buttonPao6');
  await play.appears('vGotItemDialog', 20);
  expect(events).toHaveBeenCalledWith('MSG_FINISH_MARRY_REGISTER', 1);
  const closedOverIt = closePage(play);
  await takeIt(play);
  // The feast in the street begins.
  expect({ keepsakes: keepsakes(play), dialogs: play.dialogs(), wedding: play.game.mgrPerform.isWedding() }).toEqual({
    keepsakes: [1, 1, 1],
    dialogs: [],
    wedding: true,
  });
  const list = Object.values(cfg.get_love_marry_list_db_map()).filter(({ npcId }) => npcId === YUYAN);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_RING, 1, '');
  expect(list.filter(({ condition, desc }) => !Condition.holds(condition, desc))).toEqual([]);

  // A player who closed the page while the last keepsake was shown still gets the feast.
  const later = await reopen(closedOverIt);
  later.game.mgrPlot.isSeriesTaskCanStart = () => false;
  later.game.mgrHouseBuy.setParentsPhase(parents_phase.rent_house);
  const { x, y } = later.game.mgrGame.getPathPointData('BuildingMarriage')!;
  later.world.transmitToPos(x, y);
  await later.until('the wedding', () => later.game.mgrPerform.isWedding(), 20);
}, 60_000);

it.each([
  { her: '婷儿', npcId: 11, bouquet: 10002728, first: 214_030_300, later: '肩膀高兴吗' },
  { her: '雨烟', npcId: 18, bouquet: UMBRELLA, first: 214_010_250, later: '证放哪儿了' },
  { her: '七月', npcId: 4, bouquet: 10002730, first: 214_020_290, later: '验得怎么样' },
])('$her does not ask for a wedding that has taken place, and her story goes on', async ({ npcId, bouquet, first, later }) => {
  const play = await newGame({ slot: 1, day: 96, hour: 10 });
  const { mgrBag, mgrLove, mgrPlot, mgrTask } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrLove._debugSetLoveStage(npcId, 6);
  mgrLove.setEngagementConfirmState(npcId, FINISHED);
  const step = () => {
    for (let i = 0; i < 3; i++) mgrLove.tryUpdate();
    return mgrPlot.getSeriesExecutingTaskId(first);
  };
  expect(step(), 'before the wedding').toBe(first);
  mgrBag.addItemAmount(bouquet, 1, '');
  mgrTask.commitData('MSG_FINISH_MARRY_REGISTER', 1);
  const { finisTaskNpcTag = '' } = play.table('plot_main_task_db')[step()]!;
  expect(mgrPlot.getTaskOptions(finisTaskNpcTag).map(({ content }) => content)).toContain(later);
  expect(play.tips, 'nobody is told that he has done what he was never asked').toEqual([]);
});

it.each([
  { who: 'nobody', beside: 0, answer: 514_004_050 },
  { who: 'his bride', beside: YUYAN, answer: 514_004_050 },
  { who: 'a friend', beside: TINGER, answer: 506_005_230 },
  { who: 'his bride, a minute late,', beside: YUYAN, hour: 18.02, answer: 506_005_250 },
  { who: 'nobody, and too early,', beside: 0, hour: 8.9, answer: 506_005_250 },
])('a player who comes to the registry office with $who is married, or told what is missing', async ({ beside, hour = 10, answer }) => {
  const play = await engaged();
  const { game } = play;
  game.mgrGameTimer.setDayAndTime(96, hour * 3600);
  game.mgrHouseBuy.setParentsPhase(parents_phase.rent_house);
  if (beside) {
    if (beside !== YUYAN) game.mgrLove._debugSetLoveStage(beside, 3);
    game.mgrLove.startTreat(beside);
    expect(game.mgrLove.getTreatNpcId()).toBe(beside);
  }
  const offered = Object.values(play.table('fix_NPC_option_db')).filter((row) => row.name === '登记结婚' && game.GameProxy.isOffered(row));
  expect(offered.map(({ id }) => id)).toEqual([answer]);
});

it("the girlfriend calls the player's parents 阿姨 and 叔叔 until the wedding, and then 妈妈 and 爸爸", async () => {
  const play = await engaged();
  await play.open('vRestaurantParentDateDialog', { restaurantId: 1 });
  const view = Reflect.get(globalThis, 'vRestaurantParentDateDialog');
  const lines = Object.keys(play.table('love_eat_with_parent_dialogue_db')).map(Number);
  const says = (name: string) => lines.some((id) => view.lineOf(id).dialogue.includes(name));
  const calls = () => ['阿姨', '叔叔', '妈妈', '爸爸'].map(says);
  expect(calls()).toEqual([true, true, false, false]);
  play.game.mgrBag.addItemAmount(UMBRELLA, 1, '');
  expect(calls()).toEqual([false, false, true, true]);
});

it('the registry office closes at once for a player who is not engaged', async () => {
  const play = await newGame({ slot: 1, day: 96, hour: 10 });
  await play.open(hall, {});
  expect(play.dialogs()).toEqual([]);
  await play.open(hall, { loverId: TINGER });
  expect(play.dialogs()).toEqual([hall]);
});

it('keys lead the player through the registry office, and releasing one of two opposite keys stops them', async () => {
  const play = await engaged();
  await play.open(hall, {});
  const view = Reflect.get(globalThis, hall);
  const slanted = Math.SQRT1_2;
  const steps = [
    ['Down', 'd', { x: 1, y: 0 }],
    ['Down', 'w', { x: slanted, y: slanted }],
    ['Up', 'w', { x: 1, y: 0 }],
    ['Down', 'a', { x: -1, y: 0 }],
    ['Down', 'q', { x: -1, y: 0 }],
    ['Up', 'd', { x: 0, y: 0 }],
  ] as const;
  for (const [way, key, direction] of steps) {
    view[`onMsgOnKey${way}`](key);
    expect(view.moveDir.x).toBeCloseTo(direction.x);
    expect(view.moveDir.y).toBeCloseTo(direction.y);
  }
});

it('a couple engaged before the flood can marry when the registry office stands and the parents are back', async () => {
  const play = await newGame({ slot: 1, day: 92, hour: 10 });
  const { mgrCataclysm, mgrCataclysm2, mgrGameTimer, mgrHouseBuy, mgrHouseManor, mgrLove, mgrPlot, mgrTask } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.setParentsPhase(parents_phase.rent_house);
  mgrLove._debugSetLoveStage(YUYAN, 6);
  mgrLove.setEngagementConfirmState(YUYAN, FINISHED);
  const [asks, weds] = [214_010_250, 214_010_251];
  for (let i = 0; i < 2; i++) mgrLove.tryUpdate();
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[asks]!.baseTaskId!);
  for (let i = 0; i < 2; i++) mgrLove.tryUpdate();
  expect(mgrPlot.isTaskExecuting(weds)).toBe(true);
  const why = [mgrPlot.whyTaskWaits(weds)];
  mgrCataclysm._debugEnterStage(3);
  why.push(mgrPlot.whyTaskWaits(weds));
  const { sludgeNum, needSubmitCount } = play.table('rebuilding_buildings_db')[11]!;
  Object.assign(mgrCataclysm2.getRebuildingInfo(11)!, { cleanedSludgeNum: sludgeNum, submitCount: needSubmitCount });
  why.push(mgrPlot.whyTaskWaits(weds));
  Object.assign(mgrHouseManor, { hasHomestead: () => true });
  for (const hour of [8, 10, 18]) {
    mgrGameTimer.setDayAndTime(93, hour * 3600);
    why.push(mgrPlot.whyTaskWaits(weds));
  }
  const hours = '登记处: 每天 9:00-18:00';
  expect(why).toEqual([undefined, '先去便民中心修好登记处', '等爸妈从山上回来', hours, undefined, hours]);
  // The visit may end after the hours of the office.
  mgrTask.commitData('MSG_FINISH_MARRY_REGISTER', 1);
  expect(mgrPlot.isTaskFinished(weds)).toBe(true);
});

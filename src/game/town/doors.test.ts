import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { closePage, reopen } from '../../../test/closedPage';

const [WORK, STALL] = ['BuildingTalentMarket', 'BuildingYearLantern'];
/** A story step that leads to this place now. */
const stepTo = (play: Play, place: string) =>
  Object.values(play.table('plot_main_task_db')).find(
    ({ receiveTaskPathPointId, condition, over = 'NEWYEAR==0' }) => receiveTaskPathPointId === place && !condition && over === 'NEWYEAR==0',
  )!;

it.each([
  { from: '新年街', start: 'AreaYear2024In', to: WORK, says: '回老街' },
  { from: 'the cave', start: 'AreaCollapseIn', to: WORK, says: '爬上去' },
  { from: '白马村', start: 'AreaPigFarmIn', to: WORK, says: '坐车回城' },
  { from: 'the gate of 新年街', start: 'BuildingYearGate', to: STALL, says: '进新年街' },
])('a player who is sent elsewhere from $from is led to the door, asked there, and walks on behind it', async ({ start, to, says }) => {
  const play = await newGame({ slot: 1, day: 45, hour: 10, gold: 300, now: new Date(2027, 0, 25, 12).getTime() });
  const { mgrGame, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  play.world.transmitToFunc(start);
  await play.live({ seconds: 2 });
  play.closeAll();
  const step = stepTo(play, to);
  mgrPlot.unlockNewTaskId(step.id);
  mgrPlot.leadToTask(step.id);
  await play.appears(`vStoryDialog/${says}`, 30);
  await play.live({ seconds: 1 });
  await play.tap(`vStoryDialog/${says}`);
  await play.live({ seconds: 3 });
  expect(play.world.role!.target).toEqual(mgrGame.getWayTo(to));
});

it('a player sent from the village to lead bricklayers takes the bus first, and reads the terms at the agency', async () => {
  const play = await newGame({ slot: 1, day: 45, hour: 10, gold: 3000 });
  const { mgrContracter, mgrGame, mgrOptions, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrOptions.isBestToLead = () => true;
  const read: unknown[] = [];
  mgrContracter.openShift = () => void read.push({ x: play.world.role!.x, y: play.world.role!.y });
  play.closeAll();
  play.world.transmitToFunc('AreaPigFarmIn');
  await play.live({ seconds: 2 });
  play.closeAll();
  const step = stepTo(play, 'work');
  mgrPlot.unlockNewTaskId(step.id);
  mgrPlot.leadToTask(step.id);
  await play.appears('vStoryDialog/坐车回城', 30);
  await play.live({ seconds: 1 });
  await play.tap('vStoryDialog/坐车回城');
  await play.until('the terms', () => read.length > 0, 60);
  expect(read).toEqual([mgrGame.getWayTo(WORK)]);
});

it('a player sent from the village to a stall in 新年街 is asked at both doors', async () => {
  const play = await newGame({ slot: 1, day: 45, hour: 10, gold: 300, now: new Date(2027, 0, 25, 12).getTime() });
  const { mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  play.world.transmitToFunc('AreaPigFarmIn');
  await play.live({ seconds: 2 });
  play.closeAll();
  const step = stepTo(play, STALL);
  mgrPlot.unlockNewTaskId(step.id);
  mgrPlot.leadToTask(step.id);
  for (const says of ['坐车回城', '进新年街']) {
    await play.appears(`vStoryDialog/${says}`, 40);
    await play.live({ seconds: 1 });
    await play.tap(`vStoryDialog/${says}`);
  }
  await play.live({ seconds: 3 });
  expect(play.world.role!.target).toEqual(play.game.mgrGame.getWayTo(STALL));
});

it('a player who closed the page in 新年街 stands before its gate, and is let in again', async () => {
  const now = new Date(2027, 0, 25, 12).getTime();
  const before = await newGame({ slot: 1, day: 45, hour: 10, gold: 300, now });
  const step = stepTo(before, STALL);
  before.game.mgrPlot.unlockNewTaskId(step.id);
  before.world.transmitToFunc('AreaYear2024In');
  const play = await reopen(closePage(before), now);
  const { mgrPlot, mgrGame } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  await play.live({ seconds: 1 });
  play.closeAll();
  expect(mgrGame.getRolePos()).toEqual(mgrGame.getPathPointData('BuildingYearGate'));
  mgrPlot.leadToTask(step.id);
  await play.appears('vStoryDialog/进新年街', 10);
});

const BICYCLE = 118000003;
it.each([
  ['on foot', 0],
  ['by bicycle', BICYCLE],
])('a player in 新年街 is offered a hotel bed as long as they can get there before nine %s', async (_how, owns) => {
  const play = await newGame({ slot: 1, day: 45, hour: 15, gold: 300 });
  const { mgrBag, mgrGameTimer, mgrLove, mgrPerform, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPerform.isSeenToday = () => true;
  mgrLove.findMeeting = () => undefined;
  if (owns) mgrBag.addItemAmount(owns, 1, '');
  play.world.transmitToFunc('AreaYear2024In');
  await play.live({ seconds: 2 });
  for (let minute = 58; minute > 0 && !play.shows('vPromptDialog/去宾馆'); minute -= 2) {
    play.closeAll();
    mgrGameTimer.setDayAndTime(45, (20 + minute / 60) * 3600);
    await play.step(0.1);
    await play.tap('vHud/buttonStopAllDay');
  }
  await play.tap('vPromptDialog/去宾馆');
  await play.appears('vStoryDialog/回老街', 60);
  await play.tap('vStoryDialog/回老街');
  await play.until('he is there', () => play.texts().includes('宋姐'), 60);
  const hour = mgrGameTimer.getHour();
  expect([hour > 20.88, hour < 21], `${hour}`).toEqual([true, true]);
});

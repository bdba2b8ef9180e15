import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1 });
  play.game.mgrGuide.trySendMsg('roleTalkEnd');
  await play.appears('vGuideView');
});

it('leads through the first minute while the clock stands, and never again', async () => {
  const { mgrGuide, mgrGameTimer } = play.game;
  const time = mgrGameTimer.getTodayTime();
  await play.live({ seconds: 2 });
  expect([mgrGuide.isStepGuiding(GUIDE.opening, 0), mgrGameTimer.getTodayTime()]).toEqual([true, time]);
  await play.tap('noderockeClickRange');
  await play.live({ seconds: 0.5 });
  expect(mgrGuide.isStepGuiding(GUIDE.opening, 1)).toBe(true);
  await play.tap('buttonSure');
  await play.live({ seconds: 0.5 });
  await play.tap('buttonSure');
  await play.live({ seconds: 1 });
  expect({
    guiding: mgrGuide.isGuiding(),
    openingDone: mgrGuide.isGuideCompleted(GUIDE.opening),
    clockRuns: mgrGameTimer.getTodayTime() > time,
  }).toEqual({ guiding: false, openingDone: true, clockRuns: true });
  mgrGuide.trySendMsg('roleTalkEnd');
  expect(mgrGuide.isGuiding()).toBe(false);
});

it('tells of keys only after a key was pressed, which also reads the lessons over a window', async () => {
  const content = () => play.view('vGuideView').labelContent.string;
  const before = content();
  await play.key('q');
  expect([before, content()]).toEqual([expect.not.stringContaining('Tab'), expect.stringContaining('Tab')]);
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  play.game.mgrGuide.cancelGuide();
  await play.open('vRecruitDialog');
  await play.step(1);
  expect(play.game.mgrGuide.isStepGuiding(GUIDE.firstJob, 0)).toBe(true);
  await play.key('enter');
  await play.step(0.5);
  expect([play.game.mgrGuide.isGuiding(), play.dialogs()]).toEqual([false, ['vRecruitDialog']]);
});

it('points at the first task, and covers nothing of what is owed below it', async () => {
  play.game.mgrPlot.unlockNewTaskId(1051);
  await play.tap('noderockeClickRange');
  await play.live({ seconds: 0.5 });
  await play.tap('buttonSure');
  await play.live({ seconds: 1 });
  const arrow = play.view('vGuideView').nodeArrow.worldBounds;
  const { labelOwed } = play.view('vHud');
  expect([labelOwed.string, arrow.y + arrow.height < labelOwed.node.worldBounds.y]).toEqual([expect.stringContaining('今天再攒'), true]);
});

it('lets the first steps be taken by a tap on the ground, as it says', async () => {
  const { role } = play.world;
  const { x } = role!;
  await play.tap({ x: 700, y: 200 });
  await play.live({ seconds: 1 });
  expect([play.game.mgrGuide.isStepGuiding(GUIDE.opening, 1), role!.x !== x]).toEqual([true, true]);
});

it('lets go when what it points at has left the screen', async () => {
  const { mgrGuide, mgrDirector } = play.game;
  mgrDirector.removeCurScene();
  expect([mgrGuide.isGuiding(), play.shows('vGuideView')]).toEqual([false, false]);
});

it('ends for good when the player says so', async () => {
  const { mgrGuide } = play.game;
  play.game.GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'send', message: 'MSG_GUIDE_END', payload: { id: 101 } }] });
  mgrGuide.trySendMsg('roleTalkEnd');
  await play.live({ seconds: 0.5 });
  expect({ guiding: mgrGuide.isGuiding(), guideShown: play.shows('vGuideView'), guideDone: mgrGuide.isGuideCompleted(GUIDE.opening) }).toEqual({
    guiding: false,
    guideShown: false,
    guideDone: true,
  });
});

it('can be skipped by twenty quick taps into the corner', async () => {
  // The finger that tapped through the talk has left the screen.
  await play.live({ seconds: 2 });
  for (let i = 0; i < 20; i++) {
    await play.tap('nodeCorner');
    await play.live({ seconds: 0.1 });
  }
  await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 0.5 });
  const { mgrGuide } = play.game;
  expect({
    guiding: mgrGuide.isGuiding(),
    openingDone: mgrGuide.isGuideCompleted(GUIDE.opening),
    firstJobDone: mgrGuide.isGuideCompleted(GUIDE.firstJob),
  }).toEqual({ guiding: false, openingDone: true, firstJobDone: true });
});

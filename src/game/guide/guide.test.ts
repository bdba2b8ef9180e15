import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1 });
  play.game.mgrGuide.trySendMsg('roleTalkEnd');
  await play.appears('vGuideView');
});

it('the opening leads through the first minute while the clock stands, and never again', async () => {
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

it('the text mentions keys only after one was pressed, and a key also closes a guide over a dialog', async () => {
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

it("the opening points at the first task, and doesn't cover the debts below it", async () => {
  play.game.mgrPlot.unlockNewTaskId(1051);
  await play.tap('noderockeClickRange');
  await play.live({ seconds: 0.5 });
  await play.tap('buttonSure');
  await play.live({ seconds: 1 });
  const arrow = play.view('vGuideView').nodeArrow.worldBounds;
  const { labelOwed } = play.view('vHud');
  expect([labelOwed.string, arrow.y + arrow.height < labelOwed.node.worldBounds.y]).toEqual([expect.stringContaining('今天再攒'), true]);
});

it('the first steps of the opening can be taken by a tap on the ground', async () => {
  const { role } = play.world;
  const { x } = role!;
  await play.tap({ x: 700, y: 200 });
  await play.live({ seconds: 1 });
  expect([play.game.mgrGuide.isStepGuiding(GUIDE.opening, 1), role!.x !== x]).toEqual([true, true]);
});

it('a guide ends when the part at which it points has left the screen', async () => {
  const { mgrGuide, mgrDirector } = play.game;
  mgrDirector.removeCurScene();
  expect([mgrGuide.isGuiding(), play.shows('vGuideView')]).toEqual([false, false]);
});

it('a guide that was ended never comes again', async () => {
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

it('twenty quick taps into the corner skip all guides', async () => {
  // Waits until the finger that tapped through the talk has left the screen.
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

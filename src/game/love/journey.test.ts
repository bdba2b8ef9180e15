/*
 * Plays the two journeys on which the player brings back a heroine who has disappeared, through
 * the dialogs of a headless game. The helpers walk, read stories, choose roads and answer
 * pictures, and they look up the right choice in the fields of the open view, because a test can't
 * know it beforehand. Whole journeys start with a heroine at stage 5 who is then made to
 * disappear, while single stages are opened directly. Helpers wait for a dialog or button before
 * they act, so their calls have to follow the order of the dialogs.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';

const [QIYUE, YUYAN] = [4, 18];
const fork = 'vLoveGuyuyanBack4Dialog';
const viewOf = (name: string) => Reflect.get(globalThis, name);

async function lost(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 100, hour: 10 });
  // Keeps series tasks from starting, so that no other story gets between the steps of the
  // journey.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrLove._debugSetLoveStage(YUYAN, 5);
  play.game.mgrLove.disappear(YUYAN);
  return play;
}
/** Walks to a place and taps the button that appears there. */
async function goTo(play: Play, view: string, place: string, button: string): Promise<void> {
  await play.appears(`${view}/noderockeClickRange`, 60);
  const { nodeRole, [place]: target } = viewOf(view);
  // Some fields hold a node, others an object with its node in `node`; both lead to a position.
  // Putting the role there replaces the walk, and the half second afterwards lets the view show
  // its button.
  nodeRole.position = (target.node ?? target).position;
  await play.live({ seconds: 0.5 });
  await play.tap(`${view}/${button}`);
}
async function readOn(play: Play, answer = '……'): Promise<void> {
  await play.appears('vStoryDialog', 20);
  // The answer is tapped whenever it is shown; otherwise a tap at a fixed point moves the story
  // on. Only the end of the dialog ends the loop, so an answer that never shows up raises no error
  // here.
  while (play.dialogs().includes('vStoryDialog'))
    await play.tap(play.shows(`vStoryDialog/${answer}`) ? `vStoryDialog/${answer}` : { x: 512, y: 100 });
}
async function toTheFirstFork(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 100, hour: 10 });
  await play.open(fork, {});
  viewOf('vLoveGuyuyanBack4ExplainDialog').closeDialog(true);
  await play.appears(`${fork}/noderockeClickRange`, 20);
  return play;
}
async function take(play: Play, road: number): Promise<void> {
  viewOf(fork).selectRoad(road);
  await play.appears('vPromptDialog', 2);
  await play.tap('vPromptDialog/确定');
  await play.until('light', () => !play.dialogs().includes('vBlackDescDialog'), 20);
  // The fork closes after the last right road, so its controls are awaited only while it is still
  // open.
  if (play.dialogs().includes(fork)) await play.appears(`${fork}/noderockeClickRange`, 20);
}
/**
 * The roads have the indexes 0 to 2, so the next index is certain to be wrong: 2 gives (2 + 1) % 3
 * = 0.
 */
const wrong = () => (viewOf(fork).rightRoadIdx + 1) % 3;
const stands = () => {
  const { curRound, hp, birdCount } = viewOf(fork);
  return [curRound, hp, birdCount];
};

it('the player finds 雨烟 at the end of a long journey, and brings her home', async () => {
  const play = await lost();
  const events = vi.spyOn(play.game.mgrTask, 'commitData');
  await play.open('vLoveGuyuyanBack1Dialog', {});
  await play.appears('vLoveGuyuyanBack2Dialog', 60);
  await goTo(play, 'vLoveGuyuyanBack2Dialog', 'nodeGuyuyan', 'buttonPaoRole');
  await readOn(play);
  await play.appears(fork, 60);
  viewOf('vLoveGuyuyanBack4ExplainDialog').closeDialog(true);
  for (let i = 0; i < 7; i++) {
    await play.appears(`${fork}/noderockeClickRange`, 20);
    await take(play, viewOf(fork).rightRoadIdx);
  }
  await goTo(play, 'vLoveGuyuyanBack5Dialog', 'nodeDoor', 'buttonPao2');
  await readOn(play, '还给你');
  await readOn(play, '再说一遍');
  // The stories alone don't bring her back: she counts as disappeared until the last dialogs have
  // run out.
  expect(play.game.mgrLove.isDisappeared(YUYAN)).toBe(true);
  await play.until('the end', () => play.dialogs().length === 0, 60);
  expect(play.game.mgrLove.isDisappeared(YUYAN)).toBe(false);
  expect(events).toHaveBeenCalledWith('MSG_FINISH_GUYUYAN_BACK', 1);
}, 60_000);

it('the speech bubble of a figure that looks to the right is never mirrored, not even while it pops up', async () => {
  const play = await lost();
  await play.open('vLoveGuyuyanBack1Dialog', {});
  const { nodeGuyuyan, dialogs } = viewOf('vLoveGuyuyanBack1Dialog');
  const sides = new Set<number>();
  for (let frames = 0; frames < 200; frames++) {
    await play.step(1 / 60);
    // The side seen on the screen is the product of three signs. With the figure at -1, exactly
    // one of holder and words must be negative too: -1 × -1 × 1 = 1. A scale of 0 has no side and
    // would put a 0 into the set.
    for (const holder of dialogs.values())
      for (const words of holder.children) if (words.scaleX !== 0) sides.add(Math.sign(nodeGuyuyan.scaleX * holder.scaleX * words.scaleX));
  }
  // The set must hold just 1: a mirrored frame would add -1, and a bubble that never showed would
  // leave the set empty.
  expect([nodeGuyuyan.scaleX, ...sides]).toEqual([-1, 1]);
}, 30_000);

it('a wrong road costs a chance, and after three wrong roads the player begins again with all hints', async () => {
  const play = await toTheFirstFork();
  await take(play, viewOf(fork).rightRoadIdx);
  await play.tap(`${fork}/buttonBird`);
  // One right road leads to round 2, and the bird leaves one of the two hints.
  expect(stands()).toEqual([2, 3, 1]);
  await take(play, wrong());
  expect(stands()).toEqual([2, 2, 1]);
  await take(play, wrong());
  await take(play, wrong());
  // The first wrong road left 2 chances and these two use them up, so the journey is back at round
  // 1 with 3 chances and 2 hints.
  expect(stands()).toEqual([1, 3, 2]);
}, 30_000);

it("the heroine's flower grows beside the right road, the other flowers beside wrong ones", async () => {
  await toTheFirstFork();
  const view = viewOf(fork);
  const seen = new Set<string>();
  for (let i = 0; i < 60; i++) {
    view.initRoundData();
    const places = [view.nodeFlowerPos1, view.nodeFlowerPos2, view.nodeFlowerPos3];
    const grows = view.nodeFlowers.children.filter((flower: { active: boolean }) => flower.active);
    expect(grows).toHaveLength(2);
    for (const { name, x } of grows) {
      // This holds both ways: `flower1` must stand at the right road, and another flower must not.
      // A flower at none of the three places gives -1 and counts as beside a wrong road.
      expect(places.findIndex((place) => place.x === x) === view.rightRoadIdx).toBe(name === 'flower1');
      seen.add(name);
    }
  }
  expect(seen.size).toBe(5);
});

const photos = 'vLoveQiyueBack3PlayDialog';
/** Answers the present picture, and waits for the next one. */
async function answer(play: Play, bRight: boolean): Promise<void> {
  await play.appears(`${photos}/buttonYes`, 60);
  const view = viewOf(photos);
  // Index 0 is her picture, for which Yes is right. For another picture and `bRight` false, false
  // === false picks Yes, the wrong answer.
  const bHers = view.picIndexArr[view.curRound] === 0;
  await play.tap(`${photos}/${bHers === bRight ? 'buttonYes' : 'buttonNo'}`);
  // The view closes after the last picture, so either its end or the return of the button ends the
  // wait.
  await play.until('an answer', () => !play.dialogs().includes(photos) || play.shows(`${photos}/buttonYes`), 30);
}

it('the player finds 七月 by the staples of a mended bowl, and brings her home', async () => {
  const play = await newGame({ slot: 1, day: 100, hour: 10 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrLove._debugSetLoveStage(QIYUE, 5);
  play.game.mgrLove.disappear(QIYUE);
  const events = vi.spyOn(play.game.mgrTask, 'commitData');
  await play.open('vLoveQiyueBack1Dialog', {});
  await goTo(play, 'vLoveQiyueBack1Dialog', 'buttonPao', 'buttonPao');
  await readOn(play, '我去接她');
  // Pictures that were answered wrong come again.
  for (const bRight of [false, false, false, ...Array<boolean>(7).fill(true)]) await answer(play, bRight);
  // Three wrong answers don't end the search: the seven right ones after them are enough to reach
  // this story.
  await play.appears('vStoryDialog', 60);
  await readOn(play, '最后一张呢');
  await play.until('the end', () => play.dialogs().length === 0, 60);
  expect(play.game.mgrLove.isDisappeared(QIYUE)).toBe(false);
  expect(events).toHaveBeenCalledWith('MSG_FINISH_QIYUE_BACK', 1);
}, 60_000);

it('a last picture that was answered wrong comes again, and neither a hint nor a video counts twice', async () => {
  const play = await newGame({ slot: 1, day: 100, hour: 10 });
  // `lost` is a spy here and hides the helper of the same name.
  const [found, lost] = [vi.fn(), vi.fn()];
  await play.open(photos, { fOnClick: found, fOnLost: lost });
  for (let i = 0; i < 6; i++) await answer(play, true);
  await answer(play, false);
  const view = viewOf(photos);
  // The wrong answer costs a chance but doesn't use up the picture, so one is still to be
  // answered.
  expect([view.restRound, view.hp]).toEqual([1, 2]);
  await play.tap(`${photos}/buttonMoon`);
  await play.tap(`${photos}/buttonMoon`);
  // Together with the two taps this is the third request for a hint on the same picture.
  view.onMsgAdvSuc({ adEventId: 'video_free_qiyue_tip' });
  expect(view.birdCount).toBe(1);
  // Nobody taps an answer after the hint, so the view has to finish the last picture by itself and
  // report it once.
  await play.until('the end', () => !play.dialogs().includes(photos), 30);
  expect([found.mock.calls.length, lost.mock.calls.length]).toEqual([1, 0]);
}, 30_000);

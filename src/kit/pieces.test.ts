/*
 * Builds single pieces without a view and checks how they react to taps and changes of state.
 * partsOf builds each piece and hands over its named parts, which the tests then drive directly.
 * Taps go straight to a button's callback, so no screen or real touch is involved.
 */
import { expect, it, vi } from 'vitest';
import type { Touch } from '@/engine/touch';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { markedThing } from './markedThing';
import { mending } from './mending';
import { partsOf } from './partsOf';
import { reward, rewardStrip } from './reward';
import { skillButton } from './skillButton';
import { lookLike, mainButton, plainButton } from './words';

const click = { isClick: () => true } as Touch;
const tap = (button: ScleableButton | null) => button!.triggerOnTouchCallback(click);

it('a skill button works again only after its pause', () => {
  const showMsgTip = vi.fn();
  Object.assign(game, { mgrTip: { showMsgTip } });
  const { bang } = partsOf(skillButton('bang', 'bell'));
  const used = vi.fn();
  bang.fOnUse = used;
  bang.duration = 10;
  const press = () => tap(bang.node.getComponent(ScleableButton));
  press();
  press();
  // The second press comes at once and the third after 9.9 of the 10, so both only show the tip.
  bang.tryUpdate(9.9);
  press();
  expect([used.mock.calls.length, showMsgTip.mock.calls]).toEqual([1, [['正在冷却中！'], ['正在冷却中！']]]);
  // Completes the pause. The next press counts as the second use and sets cd to 10 again.
  bang.tryUpdate(0.1);
  press();
  expect([used.mock.calls.length, bang.cd]).toEqual([2, 10]);
});

it('a reward shows only the button that fits its state, as the field that the view has named', () => {
  const { today, buttonGet, buttonAd, nodeLock } = partsOf(reward('today', { take: 'buttonGet', video: 'buttonAd', lock: 'nodeLock' }));
  const taken = vi.fn();
  today.fOnTake = taken;
  const ways = (['locked', 'ready', 'video', 'taken'] as const).map((state) => {
    // The same reward goes through all states in turn, so each change must also hide what the
    // previous state showed.
    today.state = state;
    return [buttonGet.node.active, buttonAd.node.active, nodeLock.active];
  });
  expect(ways).toEqual([
    [false, false, true],
    [true, false, false],
    [false, true, false],
    [false, false, false],
  ]);
  // The loop has left the reward in the state 'taken' with its button hidden; this checks only
  // that the button's callback reaches fOnTake.
  tap(buttonGet);
  expect(taken).toHaveBeenCalledOnce();
});

it('only ready rewards can be taken from a strip', () => {
  const { strip } = partsOf(rewardStrip('strip', { width: 300 }));
  const taken: number[] = [];
  strip.fOnTake = (index) => taken.push(index);
  strip.show(
    [
      { need: 1, icon: '', state: 'taken' },
      { need: 2, icon: '', state: 'ready' },
      { need: 4, icon: '', state: 'locked' },
    ],
    3,
  );
  for (const disc of strip.node.children.slice(1)) tap(disc.getComponent(ScleableButton));
  // The strip reports the index in the list, here 1, and not the reward's need of 2.
  expect(taken).toEqual([1]);
});

it('a spot can be chosen if it is on the visible side and not done yet', () => {
  // The thing is drawn at half the size for which its places are given.
  const { vase } = partsOf(markedThing('vase', 200, {}, 400));
  const [chosen, done] = [vi.fn(), vi.fn()];
  Object.assign(vase, { fOnChosen: chosen, fOnDone: done });
  const marks = [
    { x: 0, y: 0, picture: '' },
    { x: 9, y: 9, picture: '', bDone: true },
    { x: 5, y: 5, picture: '', bBack: true },
    { x: 5, y: 5, picture: '', bGone: true },
  ];
  // Spots are created by show, so placeOf has no node to return before this call.
  vase.show('', marks);
  expect(marks.map((_, i) => vase.placeOf(i).active)).toEqual([true, true, false, false]);
  // The share is 200 / 400 = 0.5, so the spot given at 9 lies at 4.5.
  expect(vase.placeOf(1).x).toBe(4.5);
  for (const i of [0, 1]) tap(vase.placeOf(i).getComponent(ScleableButton));
  expect([chosen.mock.calls, done.mock.calls]).toEqual([[[0]], [[1]]]);
});

it.each([
  { share: -1, shown: 0 },
  { share: 0.25, shown: 25 },
  { share: 7, shown: 100 },
])('a building with share $share shows $shown of 100 units repaired', ({ share, shown }) => {
  const { house } = partsOf(mending('house', { good: '', bad: '', width: 80, height: 100 }));
  house.share = share;
  // The node 'good' is the window that masks the whole picture. Its share is clamped to 0–1, so 7
  // gives the full 100 and −1 gives 0.
  expect(house.node.getChildByName('good')!.height).toBe(shown);
});

it('a button that turns pale while it is pressed rises again, and still reacts to a tap', () => {
  const { build } = partsOf(mainButton('build', '修建'));
  const heard = vi.fn();
  build.registerOnTouchCallback(heard);
  const face = build.node.children[0]!;
  const level = face.y;
  build.fOnPress(true);
  expect(face.y).toBeLessThan(level);
  // The look changes between press and release, so the release must still find the level from
  // which the face sank.
  lookLike(build, 'off');
  build.fOnPress(false);
  tap(build);
  expect([face.y, heard.mock.calls.length]).toEqual([level, 1]);
});
it('a button that has turned pale gets its first colours back', () => {
  const { pack } = partsOf(plainButton('pack', '装袋'));
  const ink = () => pack.node.children[0]!.children[0]!.color;
  const made = ink();
  lookLike(pack, 'off');
  const pale = ink();
  lookLike(pack);
  // The first value proves that the colour did change; without it, a lookLike that did nothing
  // would pass.
  expect([pale === made, ink()]).toEqual([false, made]);
});

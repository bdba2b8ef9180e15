import { beforeEach, expect, it, vi } from 'vitest';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from './game';
import { mgrDirector } from './mgrDirector';
import { mgrTip } from './mgrTip';
import { registerView } from './view/registry';
import { ViewBase } from './view/ViewBase';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
engine.start();
let performing = false;
Object.assign(game, { mgrDirector, mgrPerform: { isPerforming: () => performing } });
mgrDirector.openRoots();
vi.spyOn(console, 'warn').mockImplementation(() => {});

const said: string[] = [];
/**
 * Has no `text` member, so `sayOnce` finds no visible copy to show again, and a repeated text is
 * held back only by the queue.
 */
class vMsgTip extends ViewBase<{ text: string }> {
  override onResourceLoaded(): void {
    said.push(`${machine.ticks() / 1000}s ${this.context.text}`);
  }
}
class vMark extends ViewBase<{ count: number }> {
  setCount(count: number): void {
    this.context.count = count;
  }
}
for (const [name, view] of Object.entries({ vMsgTip, vMark, vLoadingTip: class extends ViewBase {} })) registerView(name, view as never);
beforeEach(() => {
  // Starts each test on a full ten seconds: at 12,300 ms it passes 7,700.
  machine.pass(10_000 - (machine.ticks() % 10_000));
  said.length = 0;
});

it('shows one message a second, the first at once, and none that is already waiting', () => {
  const start = machine.ticks() / 1000;
  // The first `a` leaves the queue at once, so the later `a` is accepted, while the second `b`
  // meets its twin still waiting.
  for (const text of ['a', 'b', 'b', 'a', 'c']) mgrTip.showMsgTip(text);
  performing = true;
  // Dropped and not postponed: the flag is down again before the queue drains.
  mgrTip.showMsgTip('never');
  performing = false;
  machine.pass(5_000);
  expect(said).toEqual([`${start}s a`, `${start + 1}s b`, `${start + 2}s a`, `${start + 3}s c`]);
});

it('a button has only one badge, which goes at 0', () => {
  const button = engine.canvas.addChild(new Node()).setContentSize(100, 50);
  mgrTip.setCountBadgeValue(button, 3);
  // `null` means no offset: x = 100 / 2 × 0.8 = 40, y = 50 / 2 × 0.8 = 20.
  mgrTip.setCountBadgeValue(button, 5, 'vMark', null, null, 1.25);
  const badge = mgrTip.getBadge(button) as vMark;
  expect({ children: button.children.length, count: badge.context.count, x: badge.x, y: badge.y, scale: badge.scale }).toEqual({
    children: 1,
    count: 5,
    x: 40,
    y: 20,
    scale: 1.25,
  });
  for (const nothing of [0, Number.NaN]) mgrTip.setCountBadgeValue(button, nothing);
  expect(button.children).toHaveLength(0);
});

it('covers the screen for as long as anything is loading', () => {
  const covered = () => mgrDirector.getUIRoot().children.filter((child) => child.name !== 'tips').length;
  mgrTip.showLoadingTip('a');
  mgrTip.showLoadingTip('b');
  mgrTip.hideLoadingTip('a');
  // A repeated hide must not release the overlay that `b` still holds.
  mgrTip.hideLoadingTip('a');
  expect(covered()).toBe(1);
  mgrTip.hideLoadingTip('b');
  expect(covered()).toBe(0);
});

it.each([
  { asked: 20, flies: 10 },
  { asked: 1, flies: 5 },
])('lets $flies pieces fly for $asked, and pays once when the last has landed', ({ asked, flies }) => {
  const paid = vi.fn();
  const root = mgrTip.getTipRootNode();
  const before = root.children.length;
  mgrTip.showItemBoomTo('2d/ui/_common/money', 38, 30, { x: 100, y: 100 }, { x: 500, y: 500 }, asked, paid);
  expect(root.children.length - before).toBe(flies);
  // Two seconds; a flight lasts at most 0.15 + 0.5 + 0.3 = 0.95.
  for (let i = 0; i < 60; i++) engine.frame(1 / 30);
  expect(paid).toHaveBeenCalledTimes(1);
  expect(root.children).toHaveLength(before);
});

import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { TOUCH, type Touch } from '@/engine/touch';
import { type ReuseLayouter, ReuseLayouterHGrid, ReuseLayouterVGrid } from '@/zvframework/list/layouters';
import { ReuseList } from '@/zvframework/list/ReuseList';
import { DragFromList } from './dragFromList';

usePlatform(new NodePlatform());
engine.start();
let dropped: [number, Point][];
let tapped: number[];
let drags: DragFromList;
let screen: Node;
beforeEach(() => {
  engine.canvas.removeAllChildren();
  [dropped, tapped] = [[], []];
  screen = engine.canvas.addChild(new Node('screen'));
  drags = new DragFromList(screen);
});

/** A list of numbers from 0, in which the 3 can't be taken. */
function numbers(layouter: ReuseLayouter, x = 0): ReuseList<number> {
  const list = screen
    .addChild(new ReuseList<number>())
    .setLayouter(layouter.setCellSize(50, 50).setGap(0).setPending(0))
    .setCreator((cell) => {
      cell.item = cell.addChild(new Node()).setContentSize(50, 50);
      cell.item.on(TOUCH.end, (touch: Touch) => touch.isClick() && tapped.push(cell.data));
    })
    .setContentSize(200, 200)
    .setDatas(Array.from({ length: 40 }, (_, i) => i));
  list.setPosition(x, 0);
  drags.from(list, { take: (data) => (data === 3 ? null : new Node('copy')), drop: (at, data) => dropped.push([data, at]) });
  return list;
}
const row = () => new ReuseLayouterHGrid().setRows(1);
const column = () => new ReuseLayouterVGrid().setCols(1);
const middleOf = (list: ReuseList<number>, index: number): Point => {
  const { x, y, width, height } = list.getActiveCellsByFilter((cell) => cell.index === index)[0]!.worldBounds;
  return { x: x + width / 2, y: y + height / 2 };
};
const carried = () => screen.children.filter(({ name }) => name === 'copy').length;
function pull(from: Point, dx: number, dy: number, finger = 1): Point {
  engine.touches.began(finger, from);
  for (let i = 1; i <= 8; i++) {
    engine.touches.moved(finger, { x: from.x + (dx * i) / 8, y: from.y + (dy * i) / 8 });
    engine.frame(1 / 60);
  }
  return { x: from.x + dx, y: from.y + dy };
}

it.each([
  ['up out of a row', row, 20, 120, true],
  ['down out of a row', row, -20, -120, true],
  ['along a row', row, -120, 20, false],
  ['to the side out of a column', column, 120, 20, true],
  ['along a column', column, 20, 120, false],
  ['hardly at all', row, 0, 4, false],
])('a finger that moves %s drags a thing out only if it moves across the list', (_way, layouter, dx, dy, bTakes) => {
  const list = numbers(layouter());
  engine.frame(1 / 60);
  const end = pull(middleOf(list, 1), dx, dy);
  expect([drags.isCarrying, carried()]).toEqual([bTakes, bTakes ? 1 : 0]);
  engine.touches.ended(1, end);
  expect(dropped).toEqual(bTakes ? [[1, end]] : []);
  expect({ carrying: drags.isCarrying, carried: carried(), touchEnabled: list.scrollView.touchEnabled }).toEqual({
    carrying: false,
    carried: 0,
    touchEnabled: true,
  });
  const { x, y } = list.scrollView.offset;
  expect(x + y > 0).toBe(!bTakes && Math.hypot(dx, dy) > 10);
  expect(tapped).toEqual(Math.hypot(dx, dy) < 10 ? [1] : []);
});

it('drags one thing at a time, and nothing that `take` refuses', () => {
  const [left, right] = [numbers(row(), -150), numbers(row(), 150)];
  engine.frame(1 / 60);
  const end = pull(middleOf(left, 0), 0, 90, 1);
  const other = pull(middleOf(right, 2), 0, 90, 2);
  expect(carried()).toBe(1);
  engine.touches.ended(2, other);
  engine.touches.ended(1, end);
  expect(dropped.map(([data]) => data)).toEqual([0]);
  engine.touches.ended(1, pull(middleOf(left, 3), 0, 90));
  expect(dropped).toHaveLength(1);
  engine.touches.ended(1, pull(middleOf(left, 2), 0, 90));
  expect(dropped.map(([data]) => data)).toEqual([0, 2]);
});

it('drops nothing if the screen has disappeared meanwhile', () => {
  const list = numbers(row());
  engine.frame(1 / 60);
  const end = pull(middleOf(list, 1), 0, 90);
  screen.active = false;
  engine.touches.ended(1, end);
  expect({ dropped, carried: carried(), carrying: drags.isCarrying }).toEqual({ dropped: [], carried: 0, carrying: false });
});

it('drags things out in every direction if the list does not scroll', () => {
  const list = numbers(row()).setTouchScrollEnabled(false);
  engine.frame(1 / 60);
  engine.touches.ended(1, pull(middleOf(list, 1), -120, 10));
  expect({ dropped: dropped.map(([data]) => data), scrolled: list.scrollView.offset.x, touchEnabled: list.scrollView.touchEnabled }).toEqual({
    dropped: [1],
    scrolled: 0,
    touchEnabled: false,
  });
});

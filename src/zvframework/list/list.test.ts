/*
 * Drives a reusing list and a vertical scroll view through the running engine, with frames
 * advanced by hand and touches fed in as a finger would make them. `numbers` builds a list whose
 * cells are named after their element, `live` lets time pass and `drag` plays a gesture; the tests
 * then read back which cells are active and where the view has scrolled to. The canvas is shared,
 * so it is emptied before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { TOUCH, type Touch } from '@/engine/touch';
import { ReuseLayouterHGrid, ReuseLayouterVBox, ReuseLayouterVGrid } from './layouters';
import { ReuseList } from './ReuseList';
import { VerticalScrollView } from './VerticalScrollView';

usePlatform(new NodePlatform());
engine.start();
// A list left by an earlier test would lie in the same middle of the screen and could take the
// drags meant for the current one.
beforeEach(() => engine.canvas.removeAllChildren());

/** A list of numbers in the middle of the screen, which counts how often cells are created and set. */
function numbers(count: number, layouter = new ReuseLayouterVBox().setCellSize(200, 50).setGap(10).setPending(5)) {
  const seen = { created: 0, set: 0 };
  const list = engine.canvas
    .addChild(new ReuseList<number>())
    .setLayouter(layouter)
    .setCreator((cell) => {
      seen.created++;
      cell.item = cell.addChild(new Node());
    })
    .setSetter((cell, data) => {
      seen.set++;
      // The name carries the element itself, so `shows` reads what a cell was last set to, not
      // where it lies.
      cell.item.name = String(data);
    })
    .setContentSize(200, 300);
  list.setDatas(Array.from({ length: count }, (_, i) => i));
  const shows = () =>
    list
      .getActiveCellsByFilter((cell) => cell.active)
      .map((cell) => Number(cell.item.name))
      .sort((a, b) => a - b);
  return { list, seen, shows };
}
const live = (seconds: number) => {
  for (let i = 0; i < seconds * 60; i++) engine.frame(1 / 60);
};
/** Drags from the middle of the list, in steps as a finger does. */
function drag(dy: number, steps = 6): void {
  const x = engine.width / 2;
  const y = engine.height / 2;
  engine.touches.began(1, { x, y });
  for (let i = 1; i <= steps; i++) {
    engine.touches.moved(1, { x, y: y + (dy * i) / steps });
    engine.frame(1 / 60);
  }
  engine.touches.ended(1, { x, y: y + dy });
}

it('scrolls through ten thousand rows with only the cells that fit its window', () => {
  const { list, seen, shows } = numbers(10_000);
  // Cells of 50 with gaps of 10 take 60 each, so five of them fill the window of 300.
  expect(shows()).toEqual([0, 1, 2, 3, 4]);
  for (const index of [17, 5_000, 9_999, 0]) {
    list.jumpToIndex(index);
    expect(shows()).toContain(index);
  }
  list.scrollToTail(0.5);
  live(0.6);
  expect(shows().at(-1)).toBe(9_999);
  // The count covers the jumps and the animated scroll as well: at most seven cells have served
  // ten thousand rows.
  expect(seen.created).toBeLessThan(8);
});

// Ten elements in four columns make rows of 4, 4 and 2, so 8 and 9 share the last one. Three cells
// of 40 that overlap by 2 need 116 of the width of 200.
it.each([
  { name: 'four columns', layouter: new ReuseLayouterVGrid().setCols(4).setCellSize(40, 40).setGap(5, 5), count: 10, row: [8, 9] },
  { name: 'a strip of one row', layouter: new ReuseLayouterHGrid().setRows(1).setCellSize(40, 40).setGap(-2, 0), count: 3, row: [0, 1, 2] },
])('fills $name and leaves the rest empty', ({ layouter, count, row }) => {
  const { list, shows } = numbers(count, layouter);
  expect(shows()).toHaveLength(count);
  const places = list.getActiveCellsByFilter(() => true).map(({ data, x, y }) => ({ data, x, y }));
  const last = places.find(({ data }) => data === count - 1)!;
  expect(places.filter(({ y }) => y === last.y).map(({ data }) => data)).toEqual(row);
});

it('refreshing creates no cells, and a shorter list drops the elements that it lacks', () => {
  const { list, seen, shows } = numbers(100);
  list.jumpToTail();
  // Copies the numbers, because `seen` goes on counting.
  const { created, set } = seen;
  list.refreshActiveCells();
  expect(seen).toEqual({ created, set: set + shows().length });
  list.setDatas([7, 8]);
  expect(shows()).toEqual([7, 8]);
  // Two rows need 110 of the 300, so a list that stood at its tail has to return to its start.
  expect(list.scrollView.offset.y).toBe(0);
  list.setDatas([]);
  expect(shows()).toEqual([]);
});

it('every element keeps its cell if reuse is off', () => {
  const { list } = numbers(50);
  list.setReuseEnabled(false);
  const cellOf = (data: number) => list.getActiveCellsByFilter((cell) => cell.data === data)[0];
  const first = cellOf(0);
  list.jumpToTail();
  list.jumpToHead();
  expect(cellOf(0)).toBe(first);
});

it('a drag cancels the touch of a cell, glides on, and comes back from beyond the end', () => {
  const { list, shows } = numbers(100);
  const heard: string[] = [];
  // A click is noted as a tap, so `ended` in the log would mean that a cell heard the end of a
  // touch that was no click.
  const listen = (touch: Touch) => heard.push(touch.isClick() ? 'tap' : touch.name);
  for (const cell of list.getActiveCellsByFilter(() => true)) for (const type of Object.values(TOUCH)) cell.on(type, listen);
  drag(0);
  expect(heard).toEqual(['began', 'tap']);
  heard.length = 0;
  // The list is at its start, so this pulls it beyond its edge, and half a second later it must be
  // back at 0.
  drag(-120);
  expect(heard.at(-1)).toBe('cancelled');
  expect(heard).not.toContain('ended');
  live(0.5);
  expect(list.scrollView.offset.y).toBe(0);
  drag(120);
  const { y } = list.scrollView.offset;
  expect(y).toBeGreaterThan(90);
  live(2);
  expect(list.scrollView.offset.y).toBeGreaterThan(y);
  expect(shows()[0]).toBeGreaterThan(1);
  list.setTouchScrollEnabled(false);
  const rest = list.scrollView.offset.y;
  drag(120);
  expect(list.scrollView.offset.y).toBe(rest);
});

it('stacks messages at both ends, shows the last, and asks for older ones at the top', () => {
  const node = engine.canvas.addChild(new Node()).setContentSize(200, 300);
  const chat = node.addComponent(VerticalScrollView).open();
  const message = (name: string, height: number) => new Node(name).setContentSize(200, height);
  const shown = () =>
    chat.nodeContent.children
      .filter((child) => child.active)
      .sort((a, b) => b.y - a.y)
      .map((child) => child.name);
  for (const [i, height] of [100, 180, 120].entries()) chat.addItemToBottom(message(`m${i}`, height));
  // The first two messages and their gaps leave at most 10 of the window, so the upper edge of m2
  // just shows.
  expect(shown()).toEqual(['m0', 'm1', 'm2']);
  chat.scrollToBottom(0);
  expect(chat.cursor).toBe(100 + 180 + 120 + 3 * 5 - 300);
  let asked = 0;
  chat.setTopCallback(() => {
    if (asked++ === 0) chat.addItemToTop(message('older', 200));
  });
  drag(-400);
  expect(asked).toBeGreaterThan(0);
  // Older messages lie at negative positions, so those already there keep their place. 200 and a
  // gap of 5 put the top at -205; the window then ends at 95, within m0, which is 100 high.
  chat.cursor = -205;
  expect(shown()).toEqual(['older', 'm0']);
  chat.clear();
  expect(chat.nodeContent.children).toHaveLength(0);
});

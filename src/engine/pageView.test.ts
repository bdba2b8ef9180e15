/*
 * Drags a three-page view with a simulated finger, runs engine frames by hand, and checks the
 * resting page, its place and the turn events.
 */
import { expect, it } from 'vitest';
import { engine } from './engine';
import { Node } from './node';
import { PAGE_TURNING, PageView } from './pageView';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';

usePlatform(new NodePlatform());

// Pages are 300 wide, so a turn needs more than 300 · 0.2 = 60 units: 30 falls short, 90 suffices.
// Index -1 is clamped to 0.
it.each([
  { what: 'a short push', way: -30, comesTo: 0 },
  { what: 'a long push', way: -90, comesTo: 1 },
  { what: 'a push past the first page', way: 150, comesTo: 0 },
])('a page view comes to rest on a page after $what', ({ way, comesTo }) => {
  engine.start();
  engine.canvas.removeAllChildren();
  const node = engine.canvas.addChild(new Node().setContentSize(300, 200));
  const view = node.addComponent(PageView).openPages();
  for (let i = 0; i < 3; i++) view.addPage(new Node().setContentSize(300, 200));
  const turned: number[] = [];
  node.on(PAGE_TURNING, (page: number) => turned.push(page));
  const at = node.toWorld();
  engine.touches.began(1, at);
  // Even 150 units in half a second is 300 per second, below the 400 at which speed alone turns a
  // page.
  for (let i = 1; i <= 10; i++) {
    engine.touches.moved(1, { x: at.x + (way * i) / 10, y: at.y });
    engine.frame(1 / 20);
  }
  for (let i = 0; i < 20; i++) engine.frame(1 / 20);
  engine.touches.ended(1, { x: at.x + way, y: at.y });
  // One second outlasts the 0.3-second turn.
  for (let i = 0; i < 20; i++) engine.frame(1 / 20);
  expect({ page: view.currentPage, place: view.pages[comesTo]!.toWorld(), turned }).toEqual({
    page: comesTo,
    place: at,
    turned: comesTo ? [comesTo] : [],
  });
});

import { beforeEach, expect, it } from 'vitest';
import { engine } from './engine';
import type { Point } from './geometry';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';
import { TOUCH, type Touch } from './touch';

usePlatform(new NodePlatform());
engine.start();
const THUMB = 80;
let said: string[];

function put(name: string, { x, y }: Point, width: number, height: number, bButton = true, on: Node = engine.canvas): Node {
  const node = on.addChild(new Node(name)).setContentSize(width, height).setPosition(x, y);
  node.isButton = bButton;
  node.on(TOUCH.start, (touch: Touch) => touch.stopPropagation());
  node.on(TOUCH.end, (touch: Touch) => void (touch.isClick() && said.push(name)));
  return node;
}

beforeEach(() => {
  engine.canvas.removeAllChildren();
  said = [];
  put('street', { x: 0, y: 0 }, 1024, 576, false);
  put('small', { x: 0, y: 0 }, 30, 30);
  put('beside', { x: 70, y: 0 }, 30, 30);
  put('card', { x: -200, y: 0 }, 200, 60, false);
  put('fold', { x: -80, y: 0 }, 20, 20);
  put('broad', { x: 0, y: 200 }, 300, 80);
  put('hidden', { x: 300, y: 0 }, 30, 30);
  put('lid', { x: 300, y: 0 }, 120, 120, false);
  put('below a reading', { x: 200, y: -200 }, 30, 30);
  engine.canvas.addChild(new Node('reading')).setContentSize(100, 30).setPosition(200, -168).blocksTouch = true;
  const list = engine.canvas.addChild(new Node('list')).setContentSize(100, 100).setPosition(-300, -200);
  list.clip = list.localBounds;
  put('scrolled out', { x: 0, y: 70 }, 100, 30, true, list);
});

it.each([
  { at: { x: 5, y: 5 }, means: 'small' },
  { at: { x: -38, y: 0 }, means: 'small', why: 'within a thumb of its middle' },
  { at: { x: 0, y: -45 }, means: 'street', why: 'further away' },
  { at: { x: 33, y: 0 }, means: 'small', why: 'the nearer of two' },
  { at: { x: 37, y: 0 }, means: 'beside', why: 'the nearer of two' },
  { at: { x: -105, y: 0 }, means: 'card', why: 'what lies under a finger keeps its taps' },
  { at: { x: 200, y: -165 }, means: 'below a reading', why: 'a text that takes no taps leaves them to the button' },
  { at: { x: 160, y: 200 }, means: 'broad', why: 'just beyond the rim' },
  { at: { x: 180, y: 200 }, means: 'street' },
  { at: { x: 300, y: 30 }, means: 'lid', why: 'a button under something else is not there' },
  { at: { x: -300, y: -140 }, means: 'street', why: 'a button that is scrolled out of view is not there' },
])('a thumb at $at means $means $why', ({ at, means }) => {
  const place = engine.canvas.toWorld(at);
  engine.touches.began(1, place, undefined, THUMB);
  engine.touches.ended(1, place);
  expect(said).toEqual([means]);
});

it('a mouse always means what lies under it', () => {
  const place = engine.canvas.toWorld({ x: -17, y: 0 });
  engine.touches.began(1, place);
  engine.touches.ended(1, place);
  expect(said).toEqual(['street']);
});

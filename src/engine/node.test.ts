import { beforeEach, expect, it } from 'vitest';
import { Component } from './component';
import { engine } from './engine';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';
import { TOUCH, type Touch } from './touch';
import { tween } from './tween';

usePlatform(new NodePlatform());
engine.start();
beforeEach(() => engine.canvas.removeAllChildren());

it('a component goes through its life in order, and only while its node is in the scene', () => {
  const said: string[] = [];
  class Teller extends Component {
    override onLoad = () => said.push('load');
    override onEnable = () => said.push('enable');
    override start = () => said.push('start');
    override update = () => said.push('update');
    override lateUpdate = () => said.push('late');
    override onDisable = () => said.push('disable');
    override onDestroy = () => said.push('destroy');
  }
  const node = new Node();
  const teller = node.addComponent(Teller);
  engine.frame(0.1);
  expect(said).toEqual([]);
  engine.canvas.addChild(node);
  engine.frame(0.1);
  node.active = false;
  engine.frame(0.1);
  node.active = true;
  engine.frame(0.1);
  node.destroy();
  engine.frame(0.1);
  expect(said).toEqual(['load', 'enable', 'start', 'update', 'late', 'disable', 'enable', 'update', 'late', 'disable', 'destroy']);
  expect(teller.isValid).toBe(false);
});

it('children may be added and removed while a loop goes through their list', () => {
  const parent = new Node();
  const [first, second] = [parent.addChild(new Node('a')), parent.addChild(new Node('b'))];
  const met: string[] = [];
  for (const child of parent.children) {
    met.push(child.name);
    if (child === first) {
      first.destroy();
      parent.addChild(new Node('c'));
    }
  }
  expect(met).toEqual(['a', 'b']);
  expect(parent.children.map((child) => child.name)).toEqual([second.name, 'c']);
});

it('a node converts points through turned, mirrored and sheared parents', () => {
  const outer = engine.canvas.addChild(new Node());
  Object.assign(outer, { x: 30, angle: 90, scaleX: -2, skewX: 20 });
  const inner = outer.addChild(new Node());
  Object.assign(inner, { y: 12, scale: 0.5, angle: -35 });
  const world = inner.toWorld({ x: 7, y: -3 });
  const back = inner.toLocal(world);
  expect(back.x).toBeCloseTo(7);
  expect(back.y).toBeCloseTo(-3);
});

it('a touch goes to the topmost node, and is cancelled there if the finger is lifted elsewhere', () => {
  const said: string[] = [];
  const button = (name: string, zIndex: number) => {
    const node = engine.canvas.addChild(new Node(name), zIndex).setContentSize(100, 100);
    for (const type of Object.values(TOUCH)) {
      node.on(type, (touch: Touch) => {
        said.push(`${name} ${touch.name}${touch.isClick() ? ' click' : ''}`);
        touch.stopPropagation();
      });
    }
  };
  button('high', 5);
  button('low', 0);
  const middle = { x: engine.width / 2, y: engine.height / 2 };
  engine.touches.began(1, middle);
  engine.touches.ended(1, { x: middle.x + 5, y: middle.y });
  engine.touches.began(1, middle);
  engine.touches.ended(1, { x: 0, y: 0 });
  expect(said).toEqual(['high began', 'high moved', 'high ended click', 'high began', 'high moved', 'high cancelled']);
});

it.each([
  { moves: 'a button that moves away', away: 400, slides: 0, taps: 1 },
  { moves: 'a finger that slides off a button', away: 0, slides: 400, taps: 0 },
])('$moves between touch and lift counts as $taps taps', ({ away, slides, taps }) => {
  const button = engine.canvas.addChild(new Node()).setContentSize(100, 40);
  let told = 0;
  button.on(TOUCH.end, (touch: Touch) => void (told += Number(touch.isClick())));
  const middle = { x: engine.width / 2, y: engine.height / 2 };
  engine.touches.began(1, middle);
  button.y += away;
  engine.touches.ended(1, { x: middle.x + slides, y: middle.y });
  expect(told).toBe(taps);
});

it('a tween carries the rest of a frame into its next step, and ends with its node', () => {
  const node = engine.canvas.addChild(new Node());
  let rounds = 0;
  tween(node)
    .to(0.1, { x: 10 })
    .to(0.1, { x: 0 })
    .call(() => rounds++)
    .repeat()
    .start();
  for (let i = 0; i < 10; i++) engine.frame(0.125);
  expect(rounds).toBe(6);
  expect(node.x).toBeCloseTo(5);
  node.destroy();
  engine.frame(0.5);
  expect(rounds).toBe(6);
});

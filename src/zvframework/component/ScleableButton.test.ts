import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { registerTouchHandler } from '../touchHandler';
import { ScleableButton } from './ScleableButton';

usePlatform(new NodePlatform());
engine.start();
let button: ScleableButton;
const heard: string[] = [];
const middle = { x: engine.width / 2, y: engine.height / 2 };
const aside = { x: middle.x + 200, y: middle.y };
const live = () => {
  for (let i = 0; i < 20; i++) engine.frame(1 / 60);
};

beforeEach(() => {
  engine.touches.cancelAll();
  engine.canvas.removeAllChildren();
  heard.length = 0;
  button = engine.canvas.addChild(new Node()).setContentSize(100, 50).addComponent(ScleableButton);
  button.node.scale = 1.5;
  button.registerOnTouchCallback(() => heard.push('old'));
  button.registerOnTouchCallback((touch) => heard.push(touch.isClick() ? 'click' : touch.name));
});

it('shrinks under the finger, and tells a tap from a drag', () => {
  engine.touches.began(1, middle);
  live();
  expect(button.node.scale).toBeLessThan(1.5);
  // A second finger does nothing.
  engine.touches.began(2, middle);
  engine.touches.ended(2, middle);
  engine.touches.ended(1, middle);
  live();
  expect([heard, button.node.scale]).toEqual([['began', 'click'], 1.5]);
  heard.length = 0;
  engine.touches.began(1, middle);
  engine.touches.moved(1, aside);
  engine.touches.ended(1, aside);
  expect(heard).toEqual(['began', 'moved', 'cancelled']);
});

it('a finger that stays down goes on tapping only on a repeating button, until it is lifted', () => {
  button.registerOnTouchCallback(() => heard.push('tap'));
  const hold = (frames: number, seconds = 1 / 60) => {
    heard.length = 0;
    engine.touches.began(1, middle);
    for (let i = 0; i < frames; i++) engine.frame(seconds);
    engine.touches.ended(1, middle);
    for (let i = 0; i < 60; i++) engine.frame(1 / 60);
    return heard.length;
  };
  expect(hold(60)).toBe(1);
  button.bRepeats = true;
  expect([hold(10), hold(60)]).toEqual([1, 5]);
  expect(hold(9, 0.12), 'on a slow machine, too').toBe(6);
});

it('a button whose action is off keeps its size, and a disabled one gets no touches', () => {
  button.setActionEnable(false);
  engine.touches.began(1, middle);
  live();
  expect([heard, button.node.scale]).toEqual([['began'], 1.5]);
  button.enabled = false;
  engine.touches.ended(1, middle);
  expect(heard).toEqual(['began']);
});

it('a handler without parameters is called for taps only', () => {
  button.registerOnTouchCallback(() => heard.push('button'));
  const ground = engine.canvas.addChild(new Node(), -1).setContentSize(900, 50);
  registerTouchHandler(ground, () => heard.push('ground'));
  for (const at of [middle, aside]) {
    engine.touches.began(1, at);
    engine.touches.moved(1, { x: at.x + 1, y: at.y });
    engine.touches.ended(1, at);
  }
  expect(heard).toEqual(['button', 'ground']);
});

it('a listener that was added to a hidden button gets its touches when the button appears', () => {
  const node = new Node().setContentSize(100, 50);
  node.active = false;
  node.addComponent(ScleableButton);
  registerTouchHandler(node, (touch) => heard.push(touch.isClick() ? 'late click' : touch.name));
  engine.canvas.addChild(node, 1);
  node.active = true;
  engine.touches.began(1, middle);
  engine.touches.ended(1, middle);
  expect(heard).toEqual(['began', 'late click']);
});

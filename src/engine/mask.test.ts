import { expect, it } from 'vitest';
import { engine } from './engine';
import { Mask } from './mask';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';
import { TOUCH } from './touch';

usePlatform(new NodePlatform());

it('a mask keeps touches inside its window, which follows the size of its node', () => {
  engine.start();
  const window = engine.canvas.addChild(new Node().setContentSize(100, 100));
  const mask = window.addComponent(Mask);
  const wide = window.addChild(new Node().setContentSize(400, 50));
  let touched = 0;
  wide.on(TOUCH.start, () => touched++);
  const touch = (x: number) => {
    const before = touched;
    engine.touches.began(1, window.toWorld({ x, y: 0 }));
    engine.touches.ended(1, window.toWorld({ x, y: 0 }));
    return touched > before;
  };
  expect([touch(40), touch(80)]).toEqual([true, false]);
  window.width = 200;
  expect([touch(80), touch(120)]).toEqual([true, false]);
  mask.enabled = false;
  expect(touch(120)).toBe(true);
  mask.enabled = true;
  mask.destroy();
  expect(touch(120)).toBe(true);
});

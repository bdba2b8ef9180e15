import { expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { ZVBannerView, ZVInterView } from './ZVBannerView';

usePlatform(new NodePlatform());
engine.start();

it.each([ZVBannerView, ZVInterView])('%o closes an ad without a close button, unless its callback returns true', (View) => {
  engine.canvas.removeAllChildren();
  const view = new View();
  const open = () => engine.canvas.children.length;
  const tap = (slip: number) => {
    engine.touches.began(1, { x: engine.width / 2, y: engine.height / 2 });
    engine.touches.ended(1, { x: engine.width / 2 + slip, y: engine.height / 2 });
  };
  let stays = true;
  const answers: number[] = [];
  for (const _ of [1, 2]) view.createView({ left: 0, top: 0, width: 200, height: 80 }, () => answers.push(1) > 0 && stays);
  tap(21);
  expect([open(), answers.length]).toEqual([1, 0]);
  tap(20);
  expect([open(), answers.length]).toEqual([1, 1]);
  stays = false;
  tap(0);
  expect(open()).toBe(0);
  view.onAdvClose();
});

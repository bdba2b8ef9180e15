import { beforeEach, expect, it } from 'vitest';
import { ASSET, assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import type { Spine } from '../Spine';
import { mgrPool } from './mgrPool';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
engine.start();
const figure = { bones: [{ name: 'root', x: 0, y: 0 }], slots: [], attachments: {}, height: 10, animations: { walk: { duration: 1, bones: {} } } };
assets.register('spine/somebody', ASSET.skeleton, () => figure);
const arrive = () => new Promise((resolve) => setTimeout(resolve));
beforeEach(() => mgrPool.onLoad());

it('calls before a figure has loaded take effect when it has loaded', async () => {
  const ready: string[] = [];
  const figure = mgrPool.get('spine', 'spine/somebody', (id) => ready.push(id))!;
  figure.play('sit');
  figure.play(['wave', 'walk']);
  expect([figure.getCurAnimation(), figure.isLoaded()]).toEqual(['', false]);
  await arrive();
  engine.canvas.addChild(figure);
  expect([figure.getCurAnimation(), ready]).toEqual(['wave', ['spine/somebody']]);
  // The figure has no such motion: it ends soon, and the figure walks on.
  for (let i = 0; i < 30; i++) engine.frame(1 / 30);
  expect(figure.getCurAnimation()).toBe('walk');
});

it('a node that was put back is reset and used again', () => {
  const first = mgrPool.get('spine', 'spine/somebody')!;
  engine.canvas.addChild(first);
  first.setPosition(50, 60).opacity = 20;
  mgrPool.put(first);
  mgrPool.put(first);
  const second = mgrPool.get('spine', 'spine/somebody')!;
  expect({ second, parent: second.parent, x: second.x, opacity: second.opacity }).toEqual({ second: first, parent: null, x: 0, opacity: 255 });
  expect(mgrPool.contain('spine', 'spine/somebody')).toBe(false);
});

it('reports unknown ids, and keeps at most a hundred nodes of a kind, none of them destroyed', () => {
  const heard: string[] = [];
  expect(mgrPool.get('spine', 'nobody', (id) => heard.push(id))).toBeNull();
  expect(heard).toEqual(['nobody']);
  const crowd: Spine[] = Array.from({ length: 101 }, () => mgrPool.get('spine', 'spine/somebody')!);
  for (const one of crowd) mgrPool.put(one);
  expect(crowd.filter((one) => one.isValid)).toHaveLength(100);
  mgrPool.clean('spine', 'spine/somebody');
  expect(crowd.some((one) => one.isValid)).toBe(false);
  mgrPool.put(crowd[0]!);
  expect(mgrPool.contain('spine', 'spine/somebody')).toBe(false);
});

it('preloads a figure before it is needed', async () => {
  const done: string[] = [];
  mgrPool.preload('spine', 'spine/somebody', (id) => done.push(id));
  await arrive();
  machine.pass(20);
  expect([done, mgrPool.contain('spine', 'spine/somebody')]).toEqual([['spine/somebody'], true]);
});

/*
 * Tests the stall's places, its walking customer and its touch handling without a screen. The
 * setup below runs once, before both tests: it starts the engine on a platform with no files and
 * registers an empty skeleton to wear. The first test then advances frames by hand, while the
 * second opens a game and plays touches on it.
 */
import { expect, it } from 'vitest';
import { ASSET, assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { newGame } from '@/headless';
import { game } from '@/zvframework/game';
import { mgrPool } from '@/zvframework/services/mgrPool';
import { StallGuest } from './StallGuest';
import { type Held, isHeldOver, StallPlaces, tapOrDrag } from './stall';

usePlatform(new NodePlatform({ files: {} }));
engine.start();
Object.assign(game, { mgrPool });
mgrPool.onLoad();
assets.register('spine/somebody', ASSET.skeleton, () => ({ bones: [], slots: [], attachments: {}, height: 10, animations: {} }));

/**
 * Runs frames of 0.1 seconds, so `live(0.6)` is six frames.
 */
const live = (seconds: number): void => {
  for (let i = 0; i < seconds * 10; i++) engine.frame(0.1);
};

it('a customer walks to a place, turns back on the way to the next, and returns the figure to the pool', () => {
  const places = new StallPlaces([50, 200].map((x) => new Node().setPosition(x, 0)));
  places.hold(1);
  expect(places.free()).toEqual([2]);
  places.clear(1);

  const somebody = engine.canvas.addChild(new Node());
  const guest = somebody.addComponent(StallGuest);
  // Only the registered skeleton can be worn; the unknown name gives false.
  expect([guest.wear('nobody', 0.4), guest.wear('spine/somebody', 0.4)]).toEqual([false, true]);
  const heard: string[] = [];
  guest.goTo(places.at(1).x, 0, () => heard.push('first'));
  live(0.6);
  expect([heard, somebody.x]).toEqual([['first'], 50]);
  guest.goTo(places.at(2).x, 0, () => heard.push('second'));
  live(0.5);
  // Replaces the walk to place 2 before it arrives, so 'second' must never be heard.
  guest.goTo(0, 0, () => heard.push('back'));
  guest.say('热的吗？', 1);
  live(2);
  expect({ heard, x: somebody.x, bubble: somebody.getChildByName('bubble') }).toEqual({ heard: ['first', 'back'], x: 0, bubble: null });
  // Destroying the customer's node has to hand the figure back, which the pool check below relies
  // on.
  somebody.destroy();
  expect(mgrPool.contain('spine', 'spine/somebody')).toBe(true);
});

it('tells a tap from a thing that is dragged into the bin or beside it', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vPromptDialog');
  const stall = play.view('vPromptDialog').addChild(new Node().setContentSize(1024, 576), 1000);
  const bin = stall.addChild(new Node().setContentSize(80, 80).setPosition(300, -100));
  const done: string[] = [];
  // Makes a new copy for every touch, because `tapOrDrag` destroys it when the finger lifts.
  const pickUp = (): Held => ({
    copy: new Node('copy'),
    over: (at) => isHeldOver(bin, at),
    drop: (at) => done.push(isHeldOver(bin, at) ? 'binned' : 'kept'),
  });
  tapOrDrag(stall, () => done.push('tapped'), pickUp);
  const at = stall.toWorld();
  await play.tap(at);
  await play.drag(at, { x: 300, y: -100 });
  await play.drag(at, { x: -100, y: 0 });
  // The tap must not count as a drop, and no copy may remain, even the one that a tap never
  // showed.
  expect([done, stall.getChildByName('copy')]).toEqual([['tapped', 'binned', 'kept'], null]);
});

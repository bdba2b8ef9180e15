/*
 * Drives baskets through whole orders by hand-fed time and checks what they report. A stub site
 * writes each payment, failure and removal into one shared list, which is emptied before every
 * test. Each test builds a basket, lets it swing in, gives it bricks, lets more time pass and
 * compares the list or the basket's own state.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { cfg } from '@/cfg';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { Brick } from './Brick';
import type { BrickSite } from './BrickSite';
import { basketNode } from './basketNode';
import { HangingBasket } from './HangingBasket';

usePlatform(new NodePlatform({ files: {} }));
vi.spyOn(console, 'warn').mockImplementation(() => {});
engine.start();
// A basket asks for this stage while it is being constructed. Below 3 it comes in from the side.
Object.assign(game, { mgrCataclysm: { getCataclysmStage: () => 0 } });

const brick = {
  type: 1,
  icon: '',
  width: 34,
  height: 18,
  pileUpLen: 20,
  pileUpWidth: 36,
  pileUpHeight: 13,
  price1: 0.9,
  price2: 1.35,
  exp1: 2,
  exp2: 3,
};
/**
 * Both kinds want exactly two bricks of id 1. Type 0 pays floor(2 × 0.9) = 1, and type 1 pays
 * floor(2 × 1.35) = 2.
 */
const basket = { goup: 1, weight: 1, demand: [[1, 2, 2]], timeRange: [10, 10] };
const [WAITS, HURRIES] = [1, 2];

const said: string[] = [];
const site: BrickSite = {
  getNodeRoot: () => engine.canvas,
  getBasketResource: basketNode,
  getBasketPosition: () => new Node().setPosition(0, 0),
  getLineResource: () => new Node(),
  largestOrder: 9,
  payFor: (worth) => worth,
  finishOrder: ({ rewardAmount }) => said.push(`pays ${rewardAmount}`),
  faildOrder: () => said.push('goes empty'),
  removeBasket: () => said.push('is gone'),
};
/**
 * The swing and the waiting time advance only through these steps of 0.1 seconds.
 */
const live = (one: HangingBasket, seconds: number) => {
  for (let i = 0; i < seconds * 10; i++) one.tryUpdate(0.1);
};
/** Returns a basket that has swung into its place. */
function arrived(id: number, waitsForTap = false): HangingBasket {
  const one = new HangingBasket(id, site, waitsForTap);
  // The swing takes 2 seconds, so the order is already running at 2.2.
  live(one, 2.2);
  return one;
}
const fill = (one: HangingBasket, count: number) => Array.from({ length: count }, () => one.tryGetBrick(new Brick(1)));

beforeEach(() => {
  said.length = 0;
  cfg.setAllDbs({
    move_brick_brick_db: { 1: { id: 1, ...brick }, 2: { id: 2, ...brick } },
    move_brick_basket_db: { [WAITS]: { id: WAITS, type: 0, ...basket }, [HURRIES]: { id: HURRIES, type: 1, ...basket } },
  });
});

// Twelve seconds cover the wait of 10 and the swing out of 1, after which the basket is removed.
it.each([
  { what: 'one that waits stays for ever', id: WAITS, bricks: 1, seconds: 60, says: [] },
  { what: 'one in a hurry leaves', id: HURRIES, bricks: 1, seconds: 12, says: ['goes empty', 'is gone'] },
  { what: 'a full one pays, and pays once', id: WAITS, bricks: 3, seconds: 12, says: ['pays 1', 'is gone'] },
  { what: 'one in a hurry pays half as much again', id: HURRIES, bricks: 2, seconds: 12, says: ['pays 2', 'is gone'] },
])('$what', ({ id, bricks, seconds, says }) => {
  const one = arrived(id);
  fill(one, bricks);
  live(one, seconds);
  expect(said).toEqual(says);
});

it('a basket takes only what it wants, and its sign is clear only when it hangs still', () => {
  const sign = () => one.nodeRes.find('bubble')!.opacity;
  const one = new HangingBasket(WAITS, site);
  expect(sign()).toBeLessThan(200);
  live(one, 2.2);
  expect(sign()).toBe(255);
  expect([one.tryGetBrick(new Brick(2)), ...fill(one, 3)]).toEqual([false, true, true, false]);
});

it('a basket pays if the last brick comes with the last second', () => {
  const one = arrived(HURRIES);
  live(one, 9.6);
  fill(one, 2);
  // This step uses up the remaining time and also finds the basket full. Fullness is checked
  // before the time, so it pays.
  one.tryUpdate(1);
  live(one, 2);
  expect(said).toEqual(['pays 2', 'is gone']);
});

it('a full basket waits for a tap where a crew does the work', () => {
  const one = arrived(HURRIES, true);
  fill(one, 2);
  // The clock stands still once the basket is full, so even 30 seconds can't make it fail.
  live(one, 30);
  expect([one.isFullLoad(), said]).toEqual([true, []]);
  one.clickFullLoad();
  live(one, 2);
  expect(said).toEqual(['pays 2', 'is gone']);
});

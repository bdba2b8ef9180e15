import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
beforeEach(() => play.closeAll());

/** Pulls the receiver up so far, and lets go. */
const pull = async (y: number): Promise<void> => {
  await play.drag('vMobileDialog/nodeCall', { x: 0, y });
  await play.step(0.5);
};

it('a call is taken by pulling the receiver high enough, once', async () => {
  let talks = 0;
  play.game.GameProxy.openMobileDialog(() => talks++);
  await play.settle();
  await pull(144);
  expect([talks, play.dialogs()]).toEqual([0, ['vMobileDialog']]);
  await pull(160);
  expect([talks, play.dialogs()]).toEqual([1, []]);
});

it('a call can be taken also when its sound never comes, at last by a tap', async () => {
  let talks = 0;
  const preload = vi.spyOn(play.game.mgrSound, 'preload').mockImplementation(() => {});
  play.game.GameProxy.openMobileDialog(() => talks++);
  await play.settle();
  await play.step(3);
  await play.tap('vMobileDialog/nodeCall');
  await play.step(0.5);
  expect(talks).toBe(1);
  preload.mockRestore();
});

it.each([
  { most: 100, typed: '123', shows: '100', gives: 100 },
  { most: 100, typed: '05.', shows: '5', gives: 5 },
  { most: 0, typed: '7', shows: '0', gives: 0 },
  { most: 12.349, bDecimal: true, typed: '12.34', shows: '12.3', gives: 12.3 },
  { most: 12.349, bDecimal: true, typed: 'M9', shows: '12.34', gives: 12.34 },
  { most: 9, bDecimal: true, typed: '5.', shows: '5.', gives: 5 },
])('the number pad makes $shows of $typed when there are $most', async ({ most, bDecimal = false, typed, shows, gives }) => {
  const given: number[] = [];
  play.game.GameProxy.openNumBoard(most, (amount) => given.push(amount), bDecimal);
  await play.settle();
  for (const key of typed) await play.tap(key === 'M' ? 'buttonMax' : key === '.' ? 'buttonDot' : `buttonNum${key}`);
  expect(play.texts()).toContain(shows);
  await play.tap('buttonSure');
  expect(given).toEqual([gives]);
});

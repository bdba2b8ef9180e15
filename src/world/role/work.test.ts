import { expect, it } from 'vitest';
import type { Point } from '@/engine/geometry';
import { newGame } from '@/headless';

/** Puts the player on a wide pavement, where they can dig. */
async function worker(spot: Point | null) {
  const play = await newGame({ slot: 1 });
  const { role } = play.world;
  await play.live({ seconds: 0.5 });
  let dug = 0;
  const place = spot && { x: role!.x + spot.x, y: role!.y + spot.y };
  const dig = () => role!.playDigAnim(place, 0, () => dug++);
  return { play, role: role!, dig, dug: () => dug, busy: () => play.game.mgrFarm.bInOperate };
}

it('the player goes to the spot, digs once however often they are told to, and is free again', async () => {
  const { play, role, dig, dug, busy } = await worker({ x: 150, y: 0 });
  const from = role.x;
  dig();
  await play.live({ seconds: 0.3 });
  dig();
  expect([busy(), dug()]).toEqual([true, 0]);
  await play.until('it has dug', () => dug() > 0, 10);
  expect(role.x - from).toBeCloseTo(150 - 55, 0);
  await play.live({ seconds: 2 });
  expect([busy(), dug()]).toEqual([false, 1]);
});

it('without a spot the player digs where they stand, and stands still meanwhile', async () => {
  const { play, role, dig, dug } = await worker(null);
  const from = role.x;
  dig();
  await play.key('a', 0.5);
  expect([role.x, dug()]).toEqual([from, 0]);
  await play.live({ seconds: 1 });
  expect(dug()).toBe(1);
});

it("a player who walks away before the spot is reached hasn't dug, and can begin again", async () => {
  const { play, dig, dug, busy } = await worker({ x: 200, y: 0 });
  dig();
  await play.live({ seconds: 0.2 });
  await play.key('s', 0.2);
  await play.live({ seconds: 4 });
  expect([busy(), dug()]).toEqual([false, 0]);
  dig();
  await play.until('it has dug', () => dug() > 0, 10);
});

it.each([
  { news: false, seconds: 1.3 },
  { news: true, seconds: 0.5 },
])('picking something up takes $seconds s (news about quick hands on the radio: $news)', async ({ news, seconds }) => {
  const { play, role } = await worker(null);
  play.game.mgrRadioStation.isNewsHaveCurEffect = () => news;
  let taken = 0;
  role.take(() => taken++);
  await play.step(seconds - 0.1);
  expect(taken).toBe(0);
  await play.step(0.2);
  expect(taken).toBe(1);
});

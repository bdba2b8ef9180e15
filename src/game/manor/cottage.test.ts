/*
 * Tests the cottage: placing furniture, laying floor and wallpaper, and spending a night there.
 * Each test starts from a fresh morning. The helpers put things in the bag and send touches
 * straight to the editor, and the results are then read from the manor's house data, the bag and
 * the views.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Touch } from '@/engine/touch';
import type { Play } from '@/headless';
import type { HomeNight } from '@/world/home/HomeNight';
import { mornings } from '../../../test/sameMorning';

const [CHAIR, CLOCK, OAK, MINT, BED] = [104004003, 104004057, 104004063, 104004067, 104004001];
/**
 * Points in the coordinates of the editor's nodeRoot; pull turns them into screen points.
 */
const [ON_FLOOR, ON_WALL, OUTSIDE] = [
  [300, 120],
  [300, 360],
  [60, 30],
] as const;

let play: Play;
const begin = mornings({ slot: 1 });
beforeEach(async () => {
  play = await begin();
});
const store = () => play.game.mgrHouseManor;
const give = (id: number, amount = 1) => play.game.mgrBag.addItemAmount(id, amount, '');
const standing = () => Object.values(store().getHouseData(1)).flat();
const editor = () => play.view('vHouseNewDecorationDialog');
/**
 * Plays a whole drag from outside the room to the target. The strayed value of 200 marks the
 * touches as a drag, which is what sets them apart from the tap in the floor test.
 */
const pull = (id: number, to: readonly [number, number]) => {
  const onScreen = ([x, y]: readonly [number, number]) => editor().nodeRoot.toWorld({ x, y });
  const [from, at] = [onScreen(OUTSIDE), onScreen(to)];
  const way = [new Touch(1, 'began', from, from, from), new Touch(1, 'moved', from, from, at), new Touch(1, 'ended', from, at, at)];
  for (const touch of way) editor().onClickItem(id, Object.assign(touch, { strayed: 200 }));
};

it('furniture stands on the floor and pictures hang on the wall, never the other way round', async () => {
  give(CHAIR, 2);
  give(CLOCK, 2);
  await play.open('vHouseNewDecorationDialog', { houseId: 1 });
  for (const [id, to] of [
    [CHAIR, ON_WALL],
    [CHAIR, ON_FLOOR],
    [CLOCK, ON_FLOOR],
    [CLOCK, ON_WALL],
  ] as const)
    pull(id, to);
  // Both wrong drops come before the right ones, so a piece accepted in the wrong place would be
  // the first in its room and show up here.
  expect(Object.entries(store().getHouseData(1)).map(([room, [piece]]) => [room, piece!.furnitureId])).toEqual([
    ['1', CHAIR],
    ['2', CLOCK],
  ]);
});

it('a tap lays a floor or wallpaper, and both count for the comfort', async () => {
  for (const id of [OAK, MINT]) give(id);
  await play.open('vHouseNewDecorationDialog', { houseId: 1 });
  // Dragging a floor into the room lays nothing, so the comfort is still 0.
  pull(OAK, ON_FLOOR);
  expect(store().getProsperity()).toBe(0);
  const tap = { x: 300, y: 100 };
  for (const id of [OAK, MINT]) editor().onClickItem(id, new Touch(1, 'ended', tap, tap, tap));
  expect([store().getHouseWallAndFloorInfo(1), editor().labelComfort.string]).toEqual([{ floorId: OAK, wallId: MINT }, String(15 + 6)]);
});

it('a piece of furniture beyond its limit stays in the bag', async () => {
  give(CHAIR, 9);
  // Each piece placed comes out of the bag: 9 chairs less 8 leave 1, which the refused drag must
  // not use up.
  for (let i = 0; i < 8; i++) store().addHouseData(1, 1, CHAIR, 210 + 40 * i, 70, 1);
  await play.open('vHouseNewDecorationDialog', { houseId: 1 });
  pull(CHAIR, [300, 200]);
  expect({ standing: standing().length, chair: play.game.mgrBag.getItemAmount(CHAIR), allFurnitures: editor().allFurnitures.length }).toEqual({
    standing: 8,
    chair: 1,
    allFurnitures: 8,
  });
  expect(play.tips).toContain('已达最大放置数量！');
});

it.each([0, 2])('a night in the cottage ends once, with %i beds', async (beds) => {
  for (let i = 0; i < beds; i++) {
    give(BED);
    store().addHouseData(1, 1, BED, 210 + 80 * i, 70, 1);
  }
  const ended = vi.fn();
  await play.open('vHouseNewBrowsingDialog', { bChangeDay: true, fOnFinished: ended });
  // Time enough for the night to run out and the dialog to close by itself.
  await play.live({ seconds: 18 });
  expect([ended.mock.calls.length, play.dialogs().includes('vHouseNewBrowsingDialog')]).toEqual([1, false]);
});

it('the talk on a night in the cottage is never one of the last two', async () => {
  await play.open('vHouseNewBrowsingDialog', { bChangeDay: true });
  const { sleep } = play.view('vHouseNewBrowsingDialog') as unknown as { sleep: HomeNight };
  const nights = Array.from({ length: 30 }, (_, i) => sleep.randomOneDialogByType((i % 3) as 0 | 1 | 2)!.id);
  // Compares each talk with up to two before it; for i = 1 that is just the first one.
  expect(nights.filter((id, i) => nights.slice(Math.max(0, i - 2), i).includes(id))).toEqual([]);
});

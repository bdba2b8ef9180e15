/*
 * Plays the building screen of the district without a display: shops and ornaments are dragged out
 * of the drawer, placed, paid for, moved or given up, and the map is zoomed. Each test starts from
 * a fresh game, puts up the shops it needs, enters the scene and then acts by drags, taps or
 * single touches. A dropped shop first waits in the scene and reaches the manager's records only
 * when it is confirmed, so the tests compare both lists, as triples of kind, column and row. Gold
 * is compared too, because a waiting shop costs nothing.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Point } from '@/engine/geometry';
import { Touch, type TouchPhase } from '@/engine/touch';
import { PET_ID } from '@/game/pets/rows';
import { newGame, type Play } from '@/headless';
import type { BuildGround } from '@/world/building/BuildGround';
import type { vMapBuildScene } from './views/vMapBuildScene';

const [WONTON, DESSERT, KITE] = [1, 2, 3];
const BENCH = 115001004;

/**
 * Replaced before each test, so the helpers below are functions that read it at each call instead
 * of keeping a scene or manager of an earlier game.
 */
let play: Play;
const scene = () => play.view('vMapBuildScene') as unknown as vMapBuildScene;
const rules = () => play.game.mgrMapBuild;
const ground = () => play.world.allMapBuildAreas[0] as BuildGround;
/** Returns a point on the screen just inside this cell of the first ground. */
function at(col: number, row: number): Point {
  const { x, y } = ground().getGridMapPos(col, row);
  return scene().camera.toScreen({ x: x + 20, y: y + 20 });
}
/**
 * The second argument of `play.drag` is a distance, not an end point.
 */
const drag = (from: Point, to: Point) => play.drag(from, { x: to.x - from.x, y: to.y - from.y });
/** Returns the position of a shop or ornament in the drawer. */
function inDrawer(id: number): Point {
  // The first active node with this id wins. Nodes that aren't active don't count, so the
  // ornaments must be opened in the drawer before one of them is looked up.
  let place: Point | undefined;
  scene().walk((node) => {
    if (!place && node.activeInHierarchy && Reflect.get(node, 'itemId') === id) place = node.toWorld();
  });
  return place!;
}
const pull = (id: number, col: number, row: number) => drag(inDrawer(id), at(col, row));
const waiting = () => scene()._allPutBuilds.map(({ buildId, areaColIdx, areaRowIdx }) => [buildId, areaColIdx, areaRowIdx]);
const built = () =>
  rules()
    .getAreaBuildInfos(1)
    .map(({ buildId, colIdx, rowIdx }) => [buildId, colIdx, rowIdx]);

/**
 * Builds through the manager, without the screen. The needs are granted first, since creation is
 * refused without money and materials.
 */
function stand(buildId: number, col: number, row: number): void {
  rules()._debugAddBuildNeed(buildId);
  rules().tryDoCreateBuild(1, col, row, buildId);
}
async function lookDown(): Promise<void> {
  play.game.mgrDirector.enterScene('vMapBuildScene');
  await play.settle();
  await play.live({ seconds: 3 });
}
beforeEach(async () => {
  play = await newGame({ slot: 2, day: 60, hour: 10, gold: 9000 });
});

it('building starts even while an animal follows the player', async () => {
  play.game.mgrNewPet.getPet(PET_ID.DOG2);
  play.game.mgrNewPet.setFollowPetId(PET_ID.DOG2);
  play.world.transmitToFunc('newDistrictBack');
  await play.live({ seconds: 4 });
  play.closeAll();
  // At first the large button is for the brother. A tap that comes too soon would choose him instead of the building screen.
  await play.appears('建造', 5);
  await play.step(1.5);
  await play.tap('vHud/buttonAction');
  await play.appears('vMapBuildScene', 20);
});

it('a shop dragged out of the drawer is paid for when it is built', async () => {
  await lookDown();
  expect(await play.faults()).toEqual([]);
  await pull(WONTON, 4, 1);
  // Dropping a shop only makes it wait: nothing is recorded or paid yet.
  expect({ waiting: waiting(), built: built(), gold: play.gold }).toEqual({ waiting: [[WONTON, 4, 1]], built: [], gold: 9000 });
  // If bricks are missing nothing is paid, and the shop stays unbuilt.
  await play.tap('buttonSure');
  await play.tap('修 建');
  expect({ waiting: waiting().length, gold: play.gold, tip: play.tips.at(-1) }).toEqual({ waiting: 1, gold: 9000, tip: '材料不足' });
  // Grants the price as well as the materials, which is why the gold is still 9000 after the
  // payment.
  rules()._debugAddBuildNeed(WONTON);
  await play.tap('修 建');
  await play.step(0.5);
  expect({ waiting: waiting(), built: built(), gold: play.gold }).toEqual({ waiting: [], built: [[WONTON, 4, 1]], gold: 9000 });
});

// `way` is a distance on the screen, not in cells. `says: null` means that the drag has to end
// without any tip.
it.each([
  { what: 'along the drawer', id: WONTON, way: { x: 140, y: 30 }, says: null },
  { what: 'beside every ground', id: WONTON, way: { x: 0, y: 70 }, says: null },
  { what: 'what the district is too small for', id: KITE, way: { x: 0, y: 250 }, says: '繁荣度不足' },
  { what: 'an ornament that is not in the bag', id: BENCH, way: { x: 0, y: 250 }, says: '需要的物品不足' },
])('dragging $what builds nothing', async ({ id, way, says }) => {
  await lookDown();
  if (id === BENCH) await play.tap('装饰');
  await play.drag(inDrawer(id), way);
  expect({ waiting: waiting(), held: scene()._curHoldBuild, says: play.tips.at(-1) ?? null }).toEqual({ waiting: [], held: null, says });
});

it("a shop can't be dropped on another one", async () => {
  stand(DESSERT, 0, 0);
  await lookDown();
  // DESSERT at column 0 still covers column 4, so 4 is refused and 5 is the first free column.
  await pull(WONTON, 4, 1);
  expect(waiting()).toEqual([]);
  await pull(WONTON, 5, 1);
  // Refused because WONTON at (5, 1) reaches as far as (8, 3). The ground itself has room there,
  // as the last move shows.
  await pull(DESSERT, 8, 3);
  expect(waiting()).toEqual([[WONTON, 5, 1]]);
  // Dropped where there is no room, a shop returns to its last place.
  await drag(at(6, 2), at(2, 2));
  expect(waiting()).toEqual([[WONTON, 5, 1]]);
  // A placed shop moves by the distance dragged, wherever it is seized: three columns and two rows
  // turn (5, 1) into (8, 3). The old and the new place overlap, so a shop must not block itself.
  await drag(at(6, 2), at(9, 4));
  expect(waiting()).toEqual([[WONTON, 8, 3]]);
});

it('a finished shop can be moved only after a tap on it, even by less than its own size', async () => {
  stand(WONTON, 4, 2);
  await lookDown();
  await drag(at(6, 3), at(7, 3));
  expect(built()).toEqual([[WONTON, 4, 2]]);
  await play.tap(at(6, 3));
  // One column and one row turn (4, 2) into (5, 3). The move of a built shop is in the records at
  // once, without a confirmation.
  await drag(at(6, 3), at(7, 4));
  expect(built()).toEqual([[WONTON, 5, 3]]);
});

it('only the finger that holds a shop moves it', async () => {
  stand(WONTON, 4, 2);
  await lookDown();
  await play.tap(at(6, 3));
  const [shop] = ground().allBuilds;
  // Sends single touches, because the steps of two fingers have to be interleaved here.
  const touch = (finger: number, phase: TouchPhase, to: Point) => scene().onTouchBg(new Touch(finger, phase, to, to, to));
  touch(1, 'began', at(6, 3));
  touch(1, 'moved', at(8, 4));
  const zoom = scene().camera.zoomRatio;
  // A second finger would normally begin to zoom. While the first one holds a shop, it must
  // neither zoom nor take the shop over.
  touch(2, 'began', at(14, 1));
  touch(2, 'moved', at(12, 1));
  touch(2, 'moved', at(9, 1));
  touch(2, 'cancelled', at(9, 1));
  expect([scene()._curHoldBuild, scene().camera.zoomRatio]).toEqual([shop, zoom]);
  // A cancelled touch still drops the shop where it was dragged: two columns and one row turn (4,
  // 2) into (6, 3).
  touch(1, 'cancelled', at(8, 4));
  expect(built()).toEqual([[WONTON, 6, 3]]);
});

it('two fingers zoom the map, within limits', async () => {
  await lookDown();
  const { camera } = scene();
  const middle = { x: 500, y: 300 };
  // Puts both fingers at the same distance from `middle`: 200 apart means x = 400 and x = 600.
  const spread = (apart: number, phase: TouchPhase) => {
    for (const [finger, side] of [
      [1, -1],
      [2, 1],
    ] as const) {
      const to = { x: middle.x + (side * apart) / 2, y: middle.y };
      scene().onTouchBg(new Touch(finger, phase, to, to, to));
    }
  };
  const [before, seen] = [camera.zoomRatio, camera.toContent(middle)];
  spread(200, 'began');
  spread(200, 'moved');
  // From 200 to 240 is a factor of 1.2, and the point of the map between the fingers has to stay
  // under them.
  spread(240, 'moved');
  expect(camera.zoomRatio).toBeCloseTo(before * 1.2);
  expect(camera.toContent(middle).x).toBeCloseTo(seen.x);
  // 900 / 240 would zoom in by 3.75, and 20 / 900 afterwards far out, so the limits 1 and 0.3 take
  // effect.
  spread(900, 'moved');
  expect(camera.zoomRatio).toBe(1);
  spread(20, 'moved');
  expect(camera.zoomRatio).toBe(0.3);
  spread(20, 'ended');
  expect(scene()._touchingIds).toEqual([]);
});

it('the effects of neighbours are shown while a shop is dragged', async () => {
  stand(DESSERT, 9, 1);
  await lookDown();
  const links = (col: number, row: number) => {
    const [held] = scene()._allPutBuilds;
    // Asks for the links at any cell without moving the shop.
    return scene().clacCurLinks(held!, ground() as never, col, row);
  };
  await pull(WONTON, 4, 1);
  // At column 4 the shop touches DESSERT at column 9. At column 0 there is a gap, and the link
  // 9999 is gone.
  expect(links(4, 1)).toEqual(expect.arrayContaining([9999, 1007]));
  expect(links(0, 1)).not.toContain(9999);
  expect(scene().listTip.getDatas()).toEqual(links(4, 1));
});

it('leaving asks before unbuilt shops are lost, and then returns to the gate of the district', async () => {
  Object.assign(rules(), { isOpenNewMap: () => true });
  await lookDown();
  await pull(WONTON, 4, 1);
  // The first answer, 取消, has to keep the waiting shop. Only 确定 gives it up, and as it was never
  // paid for, the gold is unchanged.
  await play.tap('退出');
  await play.tap('取消');
  expect(waiting()).toHaveLength(1);
  await play.tap('退出');
  await play.tap('确定');
  await play.appears('vGameScene2', 20);
  expect({ playerAt: play.game.mgrGame.getRolePos(), built: built(), gold: play.gold }).toEqual({
    playerAt: { x: -1307, y: -3189 },
    built: [],
    gold: 9000,
  });
});

it("shops can't be built on the beehives", async () => {
  await lookDown();
  const wild = play.world.allMapBuildAreas.find(({ name }) => name === 'MapBuildArea6') as BuildGround;
  // Draws one row of 19 cells, with x for a cell that can't be used. The blocked patch is columns
  // 13 to 17 in rows 3 to 5, and 14 to 16 in row 6.
  const row = (number: number) => Array.from({ length: 19 }, (_, col) => (wild.isUsable(col, number) ? '.' : 'x')).join('');
  expect([2, 3, 4, 5, 6, 7].map(row)).toEqual([
    '...................',
    '.............xxxxx.',
    '.............xxxxx.',
    '.............xxxxx.',
    '..............xxx..',
    '...................',
  ]);
});

it('a shop can be dragged sideways across the whole ground', async () => {
  await lookDown();
  const [from, to] = [inDrawer(WONTON), at(13, 2)];
  // Makes sure that the drag is flat enough to be mistaken for scrolling along the drawer.
  // Otherwise the test would prove nothing.
  expect(to.x - from.x).toBeGreaterThan(2 * (to.y - from.y));
  await drag(from, to);
  expect(waiting()).toEqual([[WONTON, 13, 2]]);
});

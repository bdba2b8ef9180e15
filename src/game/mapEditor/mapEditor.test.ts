import { expect, it, vi } from 'vitest';
import type { Node } from '@/engine/node';
import { newGame, type Play } from '@/headless';
import type { MapFile } from '@/world/mapFile';
import { MeshPathAStar } from '@/world/nav/MeshPathAStar';
import type { MeshFile } from '@/world/nav/meshFile';
import { filpYImage } from './filpYImage';
import type { MapPretreatment } from './MapPretreatment';

interface Sent {
  route: string;
  data: { filePath: string; data: unknown };
}

/** Plays the file server: accepts each connection of the game and collects what is sent. */
function fileServer(play: Play): Sent[] {
  const sent: Sent[] = [];
  play.machine.connect = (_url, events) => {
    // Deferred to a microtask, so that the game has received the connection object before it hears
    // that the connection is open.
    void Promise.resolve().then(() => events.opened());
    // The text up to and including the first closing brace is skipped; the rest is the JSON
    // message.
    return { send: (text) => void sent.push(JSON.parse(text.slice(text.indexOf('}') + 1)) as Sent), close: () => {} };
  };
  return sent;
}

it('saving sends only the elements that were changed', async () => {
  const play = await newGame({ slot: 1 });
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const sent = fileServer(play);
  play.game.mgrDirector.warpSceneWithEffect('mapEditor');
  const editor = () => play.game.mgrDirector.getCurScene() as unknown as { map: Node; choose(element: Node | null): void };
  await play.until('the map', () => editor()?.map?.children.length > 5, 30);
  await play.live({ seconds: 2 });
  const layer = editor().map.getChildByName('decorate_装饰层')!;
  // A shift of 40 has to be saved. The shift of 0.2 below is too small to count, so Bench_2 is
  // missing from the expected list.
  layer.getChildByName('Bench_1')!.x += 40;
  layer.getChildByName('Bench_2')!.x += 0.2;
  editor().choose(layer.getChildByName('Bench_3'));
  await play.tap('buttonRemove');
  editor().choose(layer.getChildByName('Lamp_1'));
  await play.tap('buttonCopy');
  await play.tap('buttonSave');
  await play.live({ seconds: 1 });
  // The copy gets the highest number plus one. With lamps numbered from 1 without gaps, that
  // equals the count after copying.
  const lamps = layer.children.filter(({ name }) => name.startsWith('Lamp')).length;
  expect(sent.map(({ route, data }) => `${route} ${data.filePath}`)).toEqual([
    'removeFile resources/cfg/prefabJsons1/5_Bench_3.json',
    'keepInFile resources/cfg/prefabJsons1/5_Bench_1.json',
    `keepInFile resources/cfg/prefabJsons1/5_Lamp_${lamps}.json`,
    'keepInFile resources/cfg/mapEditor1.json',
  ]);
  expect(sent[1]!.data.data).toMatchObject({ name: 'Bench_1', parentNodeName: 'decorate_装饰层', prefabName: 'Bench' });

  // A further change after the first save sends nothing: the count stays at four and a tip tells
  // the player.
  layer.getChildByName('Bench_2')!.x += 40;
  await play.tap('buttonSave');
  expect([sent.length, play.tips.at(-1)]).toEqual([4, expect.stringContaining('之后的改动没有保存')]);
});

it('the ways tool shows the walkable ground around a house, also after the house was moved', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const play = await newGame({ slot: 1 });
  play.game.mgrDirector.warpSceneWithEffect('mapEditor');
  const editor = () => play.game.mgrDirector.getCurScene() as unknown as { root: Node; map: Node; ways: MapPretreatment };
  await play.until('the map', () => editor()?.map?.children.length > 5, 30);
  await play.live({ seconds: 2 });
  const hotel = editor().map.getChildByName('buildings-建筑层')!.getChildByName('BuildingHotel')!;
  const { x, y } = hotel;
  // The tool works on the ground in view, so the house is brought to the middle of the screen
  // first.
  editor().root.setPosition(-x, -y);
  // One place is 50 above the foot of the house, inside its wall; the other is 100 below it, in
  // the open.
  const places = [
    { x, y: y + 50 },
    { x, y: y - 100 },
  ];
  const look = async () => {
    await play.tap('buttonWays');
    await play.until('the ground', () => editor().ways.polygons.length > 0);
    return places.map((place) => editor().ways.isWalkable(place));
  };
  expect(await look()).toEqual([false, true]);
  // This tap only clears the ground shown before; the tap in `look` then works it out anew.
  await play.tap('buttonWays');
  // The foot is now at y - 150, so the place at y - 100 lies 50 above it and is blocked. The place
  // at y + 50 is 200 above it and still blocked.
  hotel.y -= 150;
  expect(await look()).toEqual([false, false]);
});

it('the map tool writes the elements, and the walkable ground only when asked to', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const play = await newGame({ slot: 1 });
  const sent = fileServer(play);
  play.game.mgrDirector.warpSceneWithEffect('mapEditor', { bHandleAngle: false });
  const tool = () => Reflect.get(globalThis, 'MapPretreatment') as MapPretreatment | undefined;
  await play.until('the tool', () => tool()?.node !== undefined, 30);
  await play.live({ seconds: 2 });
  const { node } = tool()!;
  const houses = node.getChildByName('buildings-建筑层')!;
  const hotel = houses.getChildByName('BuildingHotel')!;
  const { x } = hotel;
  hotel.x += 30;
  houses.getChildByName('BuildingBank')!.destroy();
  tool()!.onMsgKeyDown('ctrl_1');
  await play.live({ seconds: 1 });
  const [file] = sent.splice(0);
  const { buildingDatas } = file!.data.data as MapFile;
  const at = buildingDatas.BuildingHotel![0]!;
  // The box moves with its element, so its left edge stays half a width from the new x. Deleting
  // the bank removes its entry but leaves the empty table under its name.
  expect({ filePath: file!.data.filePath, x: at.x, leftEdge: at.xMin - (x + 30), bank: buildingDatas.BuildingBank }).toEqual({
    filePath: 'resources/cfg/buildingAndNpcData1.json',
    x: x + 30,
    leftEdge: -at.width / 2,
    bank: {},
  });
  expect(sent).toEqual([]);
  // The global name holds the tool that began last, `MapPretreatment2`. The flag is therefore set
  // on that class, and the mesh goes to the second file.
  Reflect.set(tool()!.constructor, 'bHandleAngle', true);
  // Only around one house, because the whole town takes a minute.
  tool()!.trianglation({ x: hotel.x - 400, y: hotel.y - 400, width: 800, height: 800 });
  await play.until('the ground', () => tool()!.polygons.length > 0, 60);
  tool()!.onMsgKeyDown('ctrl_1');
  await play.live({ seconds: 1 });
  const mesh = sent.find(({ data }) => data.filePath === 'resources/cfg/navigationMeshData2.json')!.data.data as MeshFile;
  const { allPolygons } = MeshPathAStar.reBuild(mesh);
  // Mesh coordinates start at the middle of the area, which is the foot of the hotel, so `dy` is
  // the height above it.
  const isFree = (dy: number) => !allPolygons.find((polygon) => polygon.containsPoint({ x: 0, y: dy }))!.bObstacle;
  expect([isFree(50), isFree(-100)]).toEqual([false, true]);
});

it('a captured picture is turned so that its highest row comes first', () => {
  const pixels = Uint8Array.from({ length: 24 }, (_, i) => i);
  // Two pixels of four bytes make a row of 8, so bytes 16 to 23, the last row, come first.
  expect([...filpYImage(pixels, 2, 3)]).toEqual([...pixels.slice(16), ...pixels.slice(8, 16), ...pixels.slice(0, 8)]);
  // The input must stay as it was.
  expect(pixels[0]).toBe(0);
});

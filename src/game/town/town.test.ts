import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ASSET } from '@/engine/assets';
import { newGame, type Play } from '@/headless';
import type { Decorate } from '@/world/actors/Decorate';
import { closePage, reopen } from '../../../test/closedPage';
import { workTime } from '../../../test/workTime';

let play: Play;
const town = () => play.world;
const role = () => town().role!;

beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
beforeEach(async () => {
  await play.scene('town');
  play.closeAll();
  // Without questions that begin new stories.
  vi.spyOn(play.game.mgrPlot, 'isSeriesTaskCanStart').mockReturnValue(false);
});

it('a tap on a house leads the player to its door, round all that stands between', async () => {
  const house = town().allBuildings.BuildingHospital![0]!;
  const { x, y, width, height } = house.rect;
  town().transmitToPos(x + width / 2, y + height + 90);
  await play.step(0.1);
  const walls = vi.fn();
  town().addStep('late', 'watch', () => play.game.mgrGame.isWalkable(role()) || walls({ ...role().position }));
  const door = town().touchMap({ x: x + width / 2, y: y + height / 2 });
  await play.until('the door', () => role().x === door?.x && role().y === door.y, 20);
  expect(door).toEqual(play.game.mgrGame.getPathPointData('BuildingHospital'));
  expect(walls).not.toHaveBeenCalled();
});

it('the player can walk to every named place of the map, also at the edge of the town', () => {
  const { mgrGame } = play.game;
  const points = Object.entries(mgrGame.pathPointDatas[mgrGame.mapId]!);
  expect(points.filter(([, point]) => !mgrGame.isWalkable(point)).map(([name]) => name)).toEqual([]);
});

it('a road block stops the player, also on a way that the map knows, until it is gone', async () => {
  const block = town().allBuildings.NewMapBlock1![0]!;
  const { x, y, width, height } = block.rect;
  const [before, behind] = [y - 60, y + height + 60].map((end) => ({ x: x + width / 2, y: end }));
  const walk = async () => {
    town().transmitToPos(before!.x, before!.y);
    const done = vi.fn();
    role().move2Pos(behind!, done);
    await play.step(3);
    return [done.mock.calls.length, role().y > y + height];
  };
  expect(await walk()).toEqual([1, false]);
  const opened = vi.spyOn(play.game.mgrMapBuild, 'isOpenNewMap').mockReturnValue(true);
  await play.step(0.5);
  expect(await walk()).toEqual([1, true]);
  opened.mockRestore();
});

it('the player stands where they were when the game was closed, also inside an area', async () => {
  await play.key('d', 2);
  await play.step(0.1);
  const outside = { ...role().position };
  expect(outside).not.toEqual(play.game.mgrGame.getPathPointData('role'));
  const comeBack = async () => {
    const next = await reopen(closePage(play));
    return { ...next.world.role!.position };
  };
  expect(await comeBack()).toEqual(outside);
  const village = play.game.mgrGame.allAreaRects.find(({ name }) => name === 'AreaPigFarm')!.rect;
  town().transmitToPos(village.x + 1500, village.y + 1200);
  expect(await comeBack()).toEqual({ x: village.x + 1500, y: village.y + 1200 });
});

it('light glitters only on water', () => {
  const { mgrGame } = play.game;
  const glints = Object.values(mgrGame.effectDatas[1]!.WaterGlint!);
  const dry = glints.filter((glint) => mgrGame.isWalkable(glint));
  expect([glints.length > 100, dry]).toEqual([true, []]);
});

it('opens the town also when the map file lacks a table, and says which', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const file = play.game.mgrDirector.tryGetRes('cfg/buildingAndNpcData1', ASSET.json)!;
  const whole = file.data as Record<string, unknown>;
  Object.assign(file, { data: { ...whole, decorateDatas: undefined } });
  await play.scene('town');
  await play.step(0.1);
  expect(warn.mock.calls.flat()).toContain('the map has no decorateDatas');
  expect([town().allDecorates.length, town().upCount > 0]).toEqual([0, true]);
  Object.assign(file, { data: whole });
  warn.mockRestore();
});

it('keys steer the player, who slides along walls and stands still while a dialog is open', async () => {
  const pace = async (keys: string, seconds = 0.5) => {
    const { x, y } = role().position;
    await play.key([...keys], seconds);
    return [Math.round((role().x - x) / seconds), Math.round((role().y - y) / seconds)];
  };
  expect(await pace('as')).toEqual([-113, -113]);
  expect(await pace('s')).toEqual([0, -160]);
  const view = play.game.mgrDirector.openNamed('vSomething');
  expect(await pace('s')).toEqual([0, 0]);
  view.closeDialog(true);
  const { x, width, y } = town().allBuildings.BuildingHospital![0]!.rect;
  town().transmitToPos(x + width / 2, y - 20);
  const [along, up] = await pace('wd');
  expect([along! > 100, Math.abs(up!) < 15]).toEqual([true, true]);
});

it('thousands of things that rest off the screen cost next to nothing', () => {
  /** The quickest of several rounds, because the machine may have other work. */
  const frame = () => {
    const rounds = Array.from({ length: 8 }, () => {
      const began = workTime();
      for (let i = 0; i < 20; i++) town().tryUpdate(1 / 60);
      return (workTime() - began) / 20;
    });
    return Math.min(...rounds);
  };
  const before = frame();
  const { upCount } = town();
  const Thing = town().allDecorates[0]!.constructor as typeof Decorate;
  for (let i = 0; i < 5000; i++) {
    const thing = town().addActor(new Thing('thing', i, town().node));
    thing.setPosition(role().x + 600 + (i % 100) * 18, role().y + Math.floor(i / 100) * 18);
    thing.update = () => expect.unreachable('it rests');
  }
  const after = frame();
  // People may have walked by.
  expect(town().upCount - upCount).toBeLessThan(20);
  // The difference is half a millisecond on an idle machine.
  expect(after - before).toBeLessThan(8);
});

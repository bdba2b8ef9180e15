import { beforeEach, expect, it, vi } from 'vitest';
import { GUIDE } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { newGame, type Play } from '@/headless';

let play: Play;
const hall = () => play.view('vMaterialTileWorkshopDialog');

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 28, hour: 9, gold: 200 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
});
const pull = async (what: 'nodeTile1' | 'nodeTile2' | 'nodeTile3' | 'nodeHammer', onto: Node): Promise<void> => {
  const [from, to] = [hall()[what].toWorld(), onto.toWorld()];
  await play.drag(what, { x: to.x - from.x, y: to.y - from.y }, 0.2);
};
async function enter(): Promise<void> {
  play.game.mgrGuide.forceFinishGuide(GUIDE.tiles);
  play.game.mgrMaterialsFactory.openedTileExplain();
  await play.open('vMaterialTileWorkshopDialog');
  await play.step(1);
}
/** Loads the ordered pattern and makes a tile whose glaze differs this much from the order. */
async function make(difference: number): Promise<void> {
  const { order } = hall();
  await pull(`nodeTile${order!.tileId as 1 | 2 | 3}`, hall().nodeTile);
  await play.tap('nodeCloseTap');
  await play.until('a tile', () => hall().tileInfos.length > 0, 10);
  await play.tap('nodeCloseTap');
  while (hall().tileInfos.some(({ bCheckedTile }) => !bCheckedTile)) {
    hall().concentration = order!.orderConcentration + difference;
    await play.step(0.1);
  }
}

it.each([
  { difference: 3, gold: 14, finished: 1 },
  { difference: -10, gold: 8, finished: 1 },
  { difference: 20, gold: -6, finished: 0 },
])('grades a tile by the glaze at one moment: $difference from the order', async ({ difference, gold: earned, finished }) => {
  const told = vi.spyOn(play.game.mgrTask, 'commitData');
  const works = () => told.mock.calls.filter(([deed]) => deed === 'MSG_FINISH_JOB_ANY').length;
  await enter();
  const { order } = hall();
  await make(difference);
  await play.step(10);
  expect({ gold: play.gold, finished: order!.finishedNum, works: works() }).toEqual({ gold: 200 + earned, finished, works: 0 });
  await play.tap('vMaterialTileWorkshopDialog/buttonClose');
  await play.tap('确定');
  await play.step(0.5);
  hall().shift.settlement();
  expect([play.gold, play.game.mgrMaterialsFactory.getFlowVolume(3)]).toEqual([200 + earned - 3, earned - 3]);
  await play.tap('vMaterialTileOverDialog/buttonOk');
  await play.step(1);
  expect([play.shows('vMaterialTileWorkshopDialog'), works()]).toEqual([false, finished]);
});

it('a spoilt tile that is smashed before the test costs its material, but no fine', async () => {
  await enter();
  await make(30);
  await play.until('it comes under the hammer', () => hall().tileInfos[0]!.node.x > 200, 10);
  await pull('nodeHammer', hall().tileInfos[0]!.node);
  expect(hall().tileInfos).toEqual([]);
  await play.step(6);
  expect({ gold: play.gold, fine: hall().fine, cost: hall().cost }).toEqual({ gold: 200, fine: 0, cost: 3 });
});

it('the guide leads the player through the first tile', async () => {
  const { mgrGuide } = play.game;
  await play.open('vMaterialTileWorkshopDialog');
  await play.step(1);
  await play.tap('我知道了');
  await play.step(0.5);
  await pull('nodeTile1', hall().nodeTile);
  await play.step(0.5);
  await play.tap('nodeSwitch');
  await play.step(0.5);
  await play.tap('nodeCloseTap');
  await play.step(1);
  await pull('nodeHammer', hall().tileInfos[0]!.node);
  await play.step(0.5);
  expect({ guideDone: mgrGuide.isGuideCompleted(GUIDE.tiles), guiding: mgrGuide.isGuiding(), gold: play.gold }).toEqual({
    guideDone: true,
    guiding: false,
    gold: 200,
  });
});

import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import type { vMaterialSteelWorkshopDialog } from './views/vMaterialSteelWorkshopDialog';
import type { vMaterialTileWorkshopDialog } from './views/vMaterialTileWorkshopDialog';
import type { vMaterialWoodWorkshopDialog } from './views/vMaterialWoodWorkshopDialog';

/** Seconds in which a game hour goes by, and how many hours somebody works. */
const [HOUR, HOURS] = [60, 4] as const;
const STEP = 0.1;
let play: Play;
const hall = <T>(): T => Reflect.get(globalThis, play.dialogs().at(-1)!) as T;

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 30, hour: 8, gold: 2000 });
  const { mgrAd, mgrGuide, mgrMaterialsFactory: factory } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrGuide.forceFinishGuide(GUIDE.tiles);
  factory.openedSteelExplain();
  factory.openedWoodExplain();
  factory.openedTileExplain();
});
/** What an hour brings to somebody who does `work` ten times a second. */
async function hourly(view: string, work: () => void): Promise<number> {
  await play.open(view);
  await play.step(1);
  const before = play.gold;
  for (let time = 0; time < HOURS * HOUR; time += STEP) {
    work();
    await play.live({ seconds: STEP });
  }
  return (play.gold - before) / HOURS;
}

it('pays in the steel workshop what the town pays: less with one furnace, more with both on one path', async () => {
  play.game.mgrMaterialsFactory.setRestSteel(40);
  let turned = false;
  const earned = await hourly('vMaterialSteelWorkshopDialog', () => {
    const { controller } = hall<vMaterialSteelWorkshopDialog>();
    for (const furnace of [1, 2]) if (controller.isCanAddSteel(furnace)) controller.addSteel(furnace);
    if (!turned) for (const slot of [2, 2, 3, 3, 3, 4]) controller.turnWheel(slot);
    turned = true;
  });
  expect(earned).toBeGreaterThan(60);
  expect(earned).toBeLessThan(150);
}, 60_000);

it('leaves a profit to whoever buys logs, cuts round their knots and pays for each cut', async () => {
  const { mgrMaterialsFactory: factory } = play.game;
  for (let i = 0; i < 6; i++) {
    factory.generateDailyWoodsInfo();
    factory.buyWoods(1);
  }
  const had = factory.getHaveWoodNum();
  const KNOT = 34;
  const earned = await hourly('vMaterialWoodWorkshopDialog', () => {
    const { FSM, wood } = hall<vMaterialWoodWorkshopDialog>();
    if (FSM.getCurState() !== 1 || FSM.getNextState() !== 1 || !wood) return;
    const { flaws, width } = (wood as unknown as { shape: { width: number; flaws: { x: number }[] } }).shape;
    const rest = (wood as unknown as { rest: number }).rest;
    const knot = Math.max(...flaws.map(({ x }) => x).filter((x) => x - KNOT < rest));
    const at = rest > knot + KNOT + 30 ? knot + KNOT : knot - KNOT;
    wood.node.x = width / 2 - Math.max(8, at);
    FSM.setNextState(2);
  });
  // A lot of ten logs costs 450 in the mean.
  const logs = (had - factory.getHaveWoodNum()) / HOURS;
  expect(earned - 45 * logs).toBeGreaterThan(60);
  expect(earned - 45 * logs).toBeLessThan(240);
}, 60_000);

it('pays for tiles as for other work, to whoever lets the glaze swing round the mark', async () => {
  const earned = await hourly('vMaterialTileWorkshopDialog', () => {
    const tiles = hall<vMaterialTileWorkshopDialog>();
    const { order, FSM } = tiles;
    if (FSM.getNextState() === 3) FSM.setNextState(2);
    if (!order) return;
    tiles.curUseTileId = order.tileId;
    // Late, as people are.
    if (tiles.concentration > order.orderConcentration + 5) tiles.bOpenSwitch = false;
    if (tiles.concentration < order.orderConcentration - 5) tiles.bOpenSwitch = true;
  });
  const { cost } = hall<vMaterialTileWorkshopDialog>();
  expect(earned - cost / HOURS).toBeGreaterThan(64);
  expect(earned - cost / HOURS).toBeLessThan(150);
}, 60_000);

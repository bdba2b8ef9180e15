import { expect, it } from 'vitest';
import { type Crop, crops, ORDERED } from '#content/goods/crops';
import items from '#content/tables/farm/items';
import type { ItemTemplateRow } from '@/game/bag/rows';
import { newGame } from '@/headless';
import { grid_state, order_state, seed_stage } from './codes';
import type { FarmGrid } from './record';

const GOLD = 2;
const [HOE, CAN, SPRAY] = [111_006_001, 111_006_011, 111_006_021];
/** Game hours that an ordinary player takes to walk to a bed and do one thing there. */
const HOURS_PER_TASK = 0.058;
/** `HOURS_PER_DAY`: game hours a day spent on the farm. `DAYS`, `SEASONS`: the length of the test. */
const HOURS_PER_DAY = 2;
const DAYS = 30;
const SEASONS = 10;
/** Factor on the price of ordered crops when the player chooses what to sow, because orders bring experience too. */
const ORDER_PREFERENCE = 1.6;
/** 元 an hour that other jobs pay at the stage of this farm level. */
const usual = (level: number): number => 26 * (230 / 26) ** ((level - 1) / 19);
const things = items.rows as readonly ItemTemplateRow[];
const loose = (itemId: number): number => things.find(({ id }) => id === itemId)?.sellItemAmount ?? 0;

it('a careful player earns more with each level, as much as in other jobs, for ten seasons', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 8, gold: 300 });
  const { mgrFarm, mgrBag, mgrGameTimer, mgrTip } = play.game;
  // Showing the tips of three hundred days would only cost time.
  Object.assign(mgrTip, { showMsgTip: () => {}, addGotItemTip: () => {} });
  const has = (itemId: number) => mgrBag.getItemAmount(itemId);
  const level = () => mgrFarm.getLevelInfo().level;
  const places = [1, 2, 3, 4].flatMap((fieldId) => Array.from({ length: 12 }, (_, i) => ({ fieldId, gridId: i + 1 })));
  for (const gridId of [1, 2, 3]) mgrFarm.unlockGrid(1, gridId, false, true);
  // The tools that 谷技术员 gives for nothing.
  for (const toolId of [HOE, CAN, SPRAY]) mgrBag.addItemAmount(toolId, 1, '');
  const mine = (): FarmGrid[] =>
    places.filter((at) => mgrFarm.isUnlockGrid(at.fieldId, at.gridId)).map((at) => mgrFarm.getGridInfo(at.fieldId, at.gridId)!);

  /** Game hours of work and 元 earned in them, by level. */
  const pay = new Map<number, { hours: number; money: number }>();
  let hours = 0;
  const deed = (done: boolean): void => {
    if (done) hours += HOURS_PER_TASK;
  };
  const take = (toolId: number): number => {
    if (has(toolId) === 0) mgrFarm.buyTool(toolId, 1);
    return toolId;
  };
  /** Ordered crops: amount, and 元 for each. */
  const ordered = (): Map<number, { amount: number; price: number }> => {
    const all = new Map<number, { amount: number; price: number }>();
    for (const order of mgrFarm.getOrderIds().map((id) => mgrFarm.getOrderInfo(id)!)) {
      if (order.orderState !== order_state.haveOrder) continue;
      for (const { itemId, amount } of order.needItems)
        all.set(itemId, { amount: amount + (all.get(itemId)?.amount ?? 0), price: ORDERED * crops.find((crop) => crop.itemId === itemId)!.price });
    }
    return all;
  };
  /** Crops that orders still need when all growing plants are ripe. */
  const missing = (itemId: number): number => {
    const { seedId } = crops.find((crop) => crop.itemId === itemId)!;
    return (ordered().get(itemId)?.amount ?? 0) - has(itemId) - 4 * mine().filter((grid) => grid.seedId === seedId).length;
  };
  const brings = ({ itemId }: Crop): number => (missing(itemId) > 0 ? ORDER_PREFERENCE * ordered().get(itemId)!.price : loose(itemId));
  const SOILS = [1, 2, 3];
  const bestSeed = (soils: readonly number[]): Crop => {
    const season = mgrGameTimer.getSeason();
    return crops
      .filter((crop) => crop.level <= level() && crop.seasons.includes(season) && crop.soils.some((soil) => soils.includes(soil)))
      .sort((a, b) => brings(b) - brings(a))[0]!;
  };

  /** 元 spent on better soil, which isn't a running cost. */
  let outlay = 0;
  function care(): void {
    const end = hours + HOURS_PER_DAY;
    // Plants are cared for first, then empty beds are sown.
    for (const grid of mine()) {
      if (hours >= end) return;
      if (grid.seedStage === seed_stage.mature) deed(mgrFarm.harvest(grid) !== null);
      else if (grid.state === grid_state.dry) deed(mgrFarm.watering(take(CAN), grid));
      else if (grid.state === grid_state.pest) deed(mgrFarm.disinsection(take(SPRAY), grid));
    }
    for (const grid of mine().filter(({ seedId, seedStage }) => !seedId || seedStage === seed_stage.withered)) {
      if (hours >= end) return;
      if (grid.state !== grid_state.turned) deed(mgrFarm.plow(take(HOE), grid));
      // Better soil pays for itself within a season.
      const dreamt = bestSeed(SOILS);
      if (loose(dreamt.itemId) > 1.2 * brings(bestSeed([grid.type])) && has(GOLD) > 400) {
        const { fieldId, gridId } = places[grid.id - 1]!;
        const before = has(GOLD);
        mgrFarm.transformGrid(fieldId, gridId, dreamt.soils[0]!);
        outlay += before - has(GOLD);
      }
      const { seedId } = bestSeed([grid.type]);
      if (has(seedId) === 0) mgrFarm.buySeed(seedId, 1);
      deed(mgrFarm.seeding(seedId, grid));
      deed(mgrFarm.watering(take(CAN), grid));
    }
  }
  function sell(): void {
    mgrFarm.refreshOrderInfo();
    for (const id of mgrFarm.getOrderIds()) mgrFarm.finishOrder(id);
    const wanted = ordered();
    for (const { id } of things) {
      const spare = has(id) - (wanted.get(id)?.amount ?? 0);
      if (spare <= 0 || !crops.some(({ itemId }) => itemId === id)) continue;
      mgrFarm.sellCrops(id, spare);
    }
  }

  for (let season = 0; season < SEASONS; season++) {
    for (let i = 0; i < DAYS; i++) {
      const day = 9 + season * 91 + i;
      mgrGameTimer.setDayAndTime(day, 7 * 3600);
      mgrFarm.tryChangeGridState();
      mgrFarm.enterNextDay();
      play.closeAll();
      const [gold, before, at] = [has(GOLD) + outlay, hours, level()];
      care();
      sell();
      const earned = pay.get(at) ?? { hours: 0, money: 0 };
      pay.set(at, { hours: earned.hours + hours - before, money: earned.money + has(GOLD) + outlay - gold });
      for (const { fieldId, gridId } of places)
        if (hours - before < 0.8 * HOURS_PER_DAY && has(GOLD) > 60 * gridId + 100 && mgrFarm.isGridCanUnlock(fieldId, gridId))
          mgrFarm.unlockGrid(fieldId, gridId);
      for (const hour of [10, 13, 16, 19, 21]) {
        mgrGameTimer.setDayAndTime(day, hour * 3600);
        mgrFarm.tryChangeGridState();
      }
    }
  }
  const ratios = [...pay]
    .filter(([, { hours: spent }]) => spent > 10)
    .map(([at, { hours: spent, money }]) => [at, money / spent / usual(at)] as const);
  expect(ratios.filter(([, ratio]) => ratio < 0.6 || ratio > 1.5)).toEqual([]);
  const mean = ratios.reduce((sum, [, ratio]) => sum + ratio, 0) / ratios.length;
  expect(mean).toBeGreaterThan(0.8);
  expect(mean).toBeLessThan(1.2);
  expect(level()).toBe(20);
}, 60_000);

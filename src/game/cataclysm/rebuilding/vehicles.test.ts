/*
 * Carries one bicycle through the flood, buys a second one afterwards, and checks after a reload
 * that the whole kind counts as repaired.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../../test/closedPage';

const BICYCLE = ItemConst.ITEM_ID_BICYCLE;

it("a vehicle bought after the flood isn't damaged, also if the player had another of its kind in the flood", async () => {
  const before = await newGame({ slot: 1, day: 104, hour: 9, gold: 3000 });
  before.game.mgrBag.addItemAmount(BICYCLE, 1, '');
  before.game.mgrStory.playStory = () => null;
  before.game.mgrCataclysm._debugEnterStage(3);
  const { mgrWarehouse2 } = before.game;
  // The way to the warehouse and back raises the amount in the bag again, but a moved item must
  // not count as a new one.
  mgrWarehouse2.moveItemFromBagTowarehouse(BICYCLE, 1);
  mgrWarehouse2.moveItemFromWarehouseToBag(BICYCLE, 1);
  expect(before.game.mgrCataclysm2.isVehicleBad(BICYCLE), 'a wet one dries in no warehouse').toBe(true);

  await before.open('vGeneralShopDialog', { type: 17 });
  await before.step(1);
  await before.tap('vGeneralShopDialog/buttonBuy');
  const play = await reopen(closePage(before));
  // Both bicycles share one item id, so one entry covers the pair.
  expect([play.game.mgrBag.getItemAmount(BICYCLE), play.game.mgrCataclysm2.isVehicleBad(BICYCLE)]).toEqual([2, false]);
}, 60_000);

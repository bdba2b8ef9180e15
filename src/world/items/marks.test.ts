/*
 * Checks that marks written into the params of one vase survive the way into the warehouse and
 * back, and that the unmarked vase beside it gains none.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { marksOf } from './marks';

it('the marks of an item go with it into the warehouse and back, also beside an item of the same kind without marks', async () => {
  const { game } = await newGame({ slot: 1, day: 1 });
  const { mgrItems, mgrWarehouse2 } = game;
  const vase = 104_005_001;
  // Different `uuid`s make the params unequal, so the two vases don't count as alike, and each can
  // be looked up again after the moves.
  for (const uuid of [901, 902]) mgrItems.putItem(vase, 1, '', true, { uuid, price: 40 });
  const marks = [{ id: 3, place: 5, bBack: true, bDone: true, changePrice: -6 }];
  mgrItems.setItemParamValue(vase, mgrItems.getItemDataByItemIdAndUuid(vase, 902)!.param, ['marks'], [marks]);

  mgrWarehouse2.moveItemFromBagTowarehouse(vase, mgrItems.getItemAmount(vase), true);
  expect(mgrWarehouse2.getItems(vase).filter((thing) => marksOf(thing).length > 0)).toHaveLength(1);
  mgrWarehouse2.moveItemFromWarehouseToBag(vase, mgrWarehouse2.getItemAmount(vase), true);
  expect(marksOf(mgrItems.getItemDataByItemIdAndUuid(vase, 902)!)).toEqual(marks);
  expect(marksOf(mgrItems.getItemDataByItemIdAndUuid(vase, 901)!)).toEqual([]);
});

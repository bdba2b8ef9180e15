import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { SLIP } from './slip';

it("asks for a fifth less once the director's slip has been used, and takes only one", async () => {
  const { game } = await newGame({ slot: 1, day: 104, hour: 9 });
  const { mgrBag, mgrCataclysm2, mgrQuickPocket } = game;
  const use = () => mgrQuickPocket.itemUses.find(({ isFor }) => isFor({ id: SLIP } as never))!.use({ itemId: SLIP, amount: 2 });
  mgrBag.addItemAmount(SLIP, 2, '');
  expect(mgrCataclysm2.calcDiscountValue(10)).toBe(10);
  use();
  use();
  expect({ ofTen: mgrCataclysm2.calcDiscountValue(10), ofOne: mgrCataclysm2.calcDiscountValue(1), slipsLeft: mgrBag.getItemAmount(SLIP) }).toEqual({
    ofTen: 8,
    ofOne: 1,
    slipsLeft: 1,
  });
}, 30_000);

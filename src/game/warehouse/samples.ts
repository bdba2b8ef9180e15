import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  scenes: {
    /** Several kinds of food, some of it in the warehouse. */
    warehouse: async () => {
      await prepareScene('town');
      for (const [i, itemId] of [104001002, 104001014, 104001301, 104001602, 104001701, 104001008, 104001010].entries()) {
        game.mgrBag.addItemAmount(itemId, 3 + 2 * i, '');
        if (i % 2 || i > 3) game.mgrWarehouse2.moveItemFromBagTowarehouse(itemId, 2, true);
      }
    },
  },
  views: {
    vWarehouseMoveItemDialog: () => ({ bagItem: { itemId: 104001002, amount: 7 }, bFromBag: true }),
  },
  cells: {
    vWarehouseTagItem: () => [1, true],
  },
} satisfies Samples;

/*
 * Supplies example content for the shop's dialogs, cells and a street scene, so that they can be
 * shown without playing up to them. `stocked` fills the bag of the running game and puts the
 * player on a vehicle; `fitted` builds on it and adds modules to that vehicle. Both change the
 * game itself, so they need one that is already set up.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [HONG, TELEVISION, FAN, RADIO] = [36, 728_001_001, 728_001_003, 728_001_002];
const [SCREWDRIVER, LUCKY_SCREW, WISDOM, BOX] = [104_003_002, 128_051_001, 128_051_002, 128_051_003];
const [KEY, FAN_MODULE, TRUNK, PILLOW, CLAW] = [128_052_001, 128_052_002, 128_052_004, 128_052_007, 128_052_006];

/** Fills the bag with everything that the shop deals with. */
const stocked = (): void => {
  const { mgrBag, mgrDisassemblyRegroup: shop, mgrGame, mgrSecondHand } = game;
  // The fan comes twice, so that one kind has a count above 1.
  for (const kind of [TELEVISION, FAN, FAN, RADIO]) mgrSecondHand.buySecondItem(HONG, kind, 60);
  // Spreads the amounts between 2 and 8 without chance, so each run looks the same: 2, 5, 8, 4 and
  // so on.
  const parts = Array.from({ length: 10 }, (_, i) => [128_050_001 + i, 2 + ((i * 3) % 7)] as const);
  const rest = [
    [Item.ITEM_ID_GOLD, 529.5],
    [SCREWDRIVER, 4],
    [LUCKY_SCREW, 6],
    [WISDOM, 7],
    [BOX, 2],
    [104_003_201, 24],
    [104_003_202, 3],
    [128_053_001, 1],
    [Item.ITEM_ID_DPC, 1],
    [Item.ITEM_ID_BICYCLE, 1],
    [KEY, 1],
    [FAN_MODULE, 1],
    [TRUNK, 1],
    [PILLOW, 1],
    [CLAW, 1],
  ] as const;
  for (const [id, amount] of [...parts, ...rest]) mgrBag.addItemAmount(id, amount, '', true);
  mgrGame.setVehicleId(Item.ITEM_ID_DPC);
  // Marks the first-time explanation as done, so that it doesn't stand in front of the shop.
  shop.openExplain();
  shop.tryUpdata();
};
const fitted = (): void => {
  stocked();
  // The slots are written directly, past the manager's own fitting, so neither gold, chance nor
  // the bag plays a part. That is also why the record is saved by hand afterwards.
  const slots = game.mgrDisassemblyRegroup.getVehicleModuleSlotInfor(Item.ITEM_ID_DPC)!;
  // The last one has less than a day left.
  for (const [i, moduleId] of [FAN_MODULE, TRUNK, PILLOW].entries())
    Object.assign(slots[i]!, { moduleId, bUnlock: true, leftTime: i === 2 ? 20_000 : 400_000, addTime: 0 });
  game.mgrDisassemblyRegroup.saveRecord();
};

export default {
  views: {
    vDisassemblyGetItemDialog: () => ({
      disassemblyItme: TELEVISION,
      itemInfos: [
        { itemId: 128_050_001, amount: 3 },
        { itemId: 104_003_205, amount: 2 },
        { itemId: 128_050_004, amount: 1 },
        { itemId: 104_003_201, amount: 5 },
      ],
    }),
    vDisassemblyCompoundModuleOverDialog: () => ({ itemId: TRUNK, amount: 1 }),
    vDisassemblyShopStelectAmountDialog: () => ({ shopId: 1, price: 12, priceId: Item.ITEM_ID_GOLD }),
  },
  cells: {
    vDisassemblyItem: () => [0, 0],
    vDisassemblyHaveItem: () => [TELEVISION, TELEVISION],
    vDisassemblyGetMaterialItem: () => [128_050_001, TELEVISION],
    // The second id is the chosen one; the same id twice shows the cell with its rim.
    vDisassemblyCompoundItem: () => [TRUNK, TRUNK],
    vDisassemblyCompoundMaterialItem: () => [[128_050_001, 4]],
    vDisassemblyEquipItem: () => [Item.ITEM_ID_DPC, Item.ITEM_ID_DPC],
    vDisassemblySlotMouleItem: () => [TRUNK],
    vDisassemblyShopItem: () => [1],
  },
  fills: {
    vSecondHandDisassemblyDialog: stocked,
    vDisassemblyItemSellDialog: stocked,
    vDisassemblyShopStelectAmountDialog: stocked,
  },
  scenes: {
    /** The player on the road, with fitted modules. */
    modules: async () => {
      await prepareScene('town');
      fitted();
    },
  },
} satisfies Samples;

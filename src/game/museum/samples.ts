/*
 * Prepares what the museum's screens need to be shown on their own: contexts for dialogs, changes
 * to the bag or the hall, arguments for single cells, and two scenes in the world. The dialogs
 * read their contents from game's managers, so the entries under fills change that state instead
 * of returning data. The values under cells are the arguments of each cell's fillData, in order.
 */
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const [MUD, SHINING] = [127_002_001, 127_002_004];
const WORKER = 127_001_007;
const HOE = 9301;

const bring = (itemId: number, amount: number): void => void game.mgrBag.addItemAmount(itemId, amount, '', true);
const relicIds = (): number[] => Object.values(cfg.get_museum_relic_db_map()).map(({ id }) => id);
/** Donates nine kinds of relics. */
const give = (): void => {
  // Keeps indexes 2, 5, 8 and so on of the relic table and puts WORKER in front. The counts are
  // written straight into donateRelics, so nothing has to be in the bag first.
  for (const id of [WORKER, ...relicIds().filter((_, i) => i % 3 === 2)]) game.mgrMuseum.donateRelics[id] = 2;
  bring(ItemConst.ITEM_ID_MUSEUM_INTEGRAL, 86);
  game.mgrMuseum.dailyRefresh();
};

export default {
  views: {
    vMuseumIdentifyResultDialog: () => ({ items: [WORKER] }),
    vMuseumRelicDetailDialog: () => {
      give();
      return { itemId: WORKER };
    },
  },
  fills: {
    vMuseumIdentifyDialog: () => {
      // SHINING itself is excluded: 127002001 to 127002003 get 12 lumps each, enough for one batch
      // of ten with two left over.
      for (let id = MUD; id < SHINING; id++) bring(id, 12);
    },
    vMuseumDonateDialog: () => {
      // With two of each, the first press of buttonOne leaves the relic selected and the second
      // uses it up.
      for (const id of relicIds().slice(0, 7)) bring(id, 2);
    },
    vMuseumCollectDialog: give,
    vMuseumShopDialog: give,
  },
  cells: {
    vMuseumIdentify: () => [MUD, MUD],
    vMuseumIdentifyOut: () => [WORKER],
    vMuseumIdentifyResult: () => [WORKER],
    // The second argument is the selected id; 0 matches no relic, so the cell is drawn without its
    // selection mark.
    vMuseumDonate: () => [WORKER, 0],
    vMuseumCollect1: () => [WORKER, WORKER],
    vMuseumCollect2: () => [[ItemConst.ITEM_ID_MUSEUM_INTEGRAL, 30]],
    vMuseumCollect3: () => [1, 1],
    vMuseumShop: () => [[1, 2, 3], 1],
    vMuseumShopRatio: () => [{ category: 1, itemId: game.mgrMuseum.baseConfig.ratioSpecialItemId, bUnlock: true }],
  },
  scenes: {
    /** In the hall, in front of the second row. */
    museumHall: async () => {
      await prepareScene('town');
      give();
      game.mgrGame.setRolePos({ x: 24_700, y: 860 });
    },
    /** In the cave, beside a pit that is nearly done. */
    museumCave: async () => {
      await prepareScene('town');
      bring(HOE, 2);
      bring(ItemConst.ITEM_ID_CULTURAL_RELIC_DETECTOR, 3);
      game.mgrGame.setRolePos(game.mgrGame.getPathPointData('undergroundStart')!);
      game.mgrMuseum.generatePit();
      // generatePit has to run before this, because the fields below are overwritten on the pit
      // that is read here.
      const pit = game.mgrMuseum.getPitInfo()!;
      Object.assign(pit, { x: 25_110, y: -1560, digCount: 4 });
    },
  },
} satisfies Samples;

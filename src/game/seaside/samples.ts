/*
 * Supplies ready-made states for the seaside dialogs and places. Entries under `views` return the
 * context that a dialog reads, entries under `fills` put items or catches into the game's
 * managers, and entries under `scenes` bring the player somewhere. The scene makers await
 * `prepareScene`, then try again through `platform.after` until the world they need exists. Only
 * then do they move the player, start an outing or open a dialog.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { INITIAL_BEHAVIOR, type SeaCreature } from './mgrGoSea';

const ROD = 126001001;
const WORM = 126001011;
const CRAB = 10003301;

/** Puts the player at one of the waters with a rod, about to cast. */
const fishingAt = (id: number) => async (): Promise<void> => {
  await prepareScene('town');
  for (const [item, amount] of [
    [ROD, 1],
    [WORM, 5],
  ] as const)
    game.mgrBag.addItemAmount(item, amount, '', true);
  // Calls itself again until the world exists. The promise of the scene doesn't wait for these
  // later tries, so it can resolve before the player stands at the water.
  const sitDown = (): void => {
    const world = GameController.ins;
    if (!world) {
      platform.after(100, sitDown);
      return;
    }
    // `id` must be present both in `FishingPos` and in the table of waters, as neither lookup has
    // a fallback. `stand` is an offset from the building: with a building at (500, 200) and a
    // stand of [30, -10], the player goes to (530, 190).
    const { x, y } = world.allBuildings.FishingPos![id]!;
    const [standX, standY] = cfg.get_fishing_waters_db(id)!.stand;
    const pos = { x: x + standX, y: y + standY };
    world.transmitToPos(pos.x, pos.y);
    MsgHandler.sendMsg(MESSAGE.MSG_START_FISH, { id, pos });
  };
  sitDown();
};

/** Starts an outing with the player at this point of the beach, then calls `then`. */
const lowTide =
  (x: number, y: number, then = (): void => {}) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const goOut = (): void => {
      const { role } = GameController.ins ?? {};
      if (!role) {
        platform.after(100, goOut);
        return;
      }
      game.mgrGoSea.startGoSea();
      role.setPosition(x, y);
      // `CRAB` is listed twice but is one key, so its second count wins. The outing holds 2 crabs,
      // then 3, 4 and 5 of the other kinds.
      for (const [i, id] of [CRAB, CRAB, 126003001, 126003005, 126003007].entries()) game.mgrGoSea.catchedCreatures[id] = i + 1;
      platform.after(1000, then);
    };
    goOut();
  };
/** Adds a creature of this kind within reach. */
function oneOf(creatureId: number): { creatureId: number } {
  // The uid follows from the kind: `CRAB` gives 10903301. A second call for the same kind replaces
  // the first creature instead of adding another.
  const uid = 900_000 + creatureId;
  const there: SeaCreature = { uid, areaId: 1, creatureId, seaCreature: null, initX: 0, initY: 0, initialBehavior: INITIAL_BEHAVIOR.none };
  game.mgrGoSea.curGoSeaCreatures[uid] = there;
  // The dialog's `creatureId` is this uid, the key in `curGoSeaCreatures`, and not the id of the
  // kind.
  return { creatureId: uid };
}

const CARP = 126002002;

/** Puts a good morning's catch into the bag. */
function bucket(): void {
  // `CARP` comes up twice on purpose of weight: the weight grows with the index, so one carp has
  // 0.91 and the other 2.55.
  for (const [i, fishId] of [126002001, CARP, 126002005, 126002008, 126002015, 126002002].entries()) {
    const param = { dateOfManufacture: game.mgrGameTimer.getCurDayIndex(), quatilyGuaranteeDuration: 7, weight: 0.5 + 0.41 * i };
    game.mgrItems.addItemAmount(fishId, 1, '', true, param);
    MsgHandler.sendMsg(MESSAGE.MSG_CATCH_FISH, { fishId, watersId: 1 });
  }
}

export default {
  views: {
    vFishSuccessfulDialog: () => ({ fishId: CARP, weight: 2.86, bchallenge: false }),
    vFishChanllengeOverDialog: () => ({ score: 1240, ticketNum: 6 }),
    vSeaFoodSupermarketDialog: () => ({ shopId: 1 }),
    vGoSeaCreatureDetailDialog: () => oneOf(CRAB),
    vMusselOpenImmediatelyDialog: () => ({ itemId: 126004004 }),
    vMusselMakeResultDialog: () => ({ result: 3, getItemInfo: { itemId: 126004206, amount: 2 } }),
    vMusselGotItemDialog: () => ({ itemId: 126004106 }),
    vSeaFoodSupermarketQuotationsDialog: () => ({ shopId: 1 }),
  },
  fills: {
    vFishIllustrateDialog: bucket,
    vSeaFoodSupermarketDialog: bucket,
    vMusselOpenImmediatelyDialog: () => game.mgrBag.addItemAmount(126004004, 1, '', true),
    vGoSeaBagDialog: () => {
      // Replaces the whole record, so earlier catches are gone and the bucket holds 18 creatures
      // of four kinds.
      game.mgrGoSea.catchedCreatures = { [CRAB]: 4, 126003001: 11, 126003005: 2, 126003007: 1 };
    },
    vMusselSellDialog: () => {
      for (const id of [CRAB, 126003001, 126003005, 126003012]) game.mgrBag.addItemAmount(id, 3, '', true);
    },
    vMusselOpenDialog: () => {
      for (const id of [126004001, 126004002, 126004003, 126004004]) game.mgrBag.addItemAmount(id, 3, '', true);
    },
    vMusselComposeDialog: () => {
      for (const id of [126004102, 126004103, 126004104, 126004106]) game.mgrBag.addItemAmount(id, 3, '', true);
    },
  },
  scenes: {
    catchClam: async () => {
      await prepareScene('town');
      const wait = (): void => {
        if (GameController.ins) game.mgrDirector.openDialog('vGoSeaCreatureDetailDialog', oneOf(10003316));
        else platform.after(100, wait);
      };
      wait();
    },
    lowTide: lowTide(2302, -2540),
    bigWave: lowTide(2302, -2480, () => {
      game.mgrGoSea.bWaitingBigLang = true;
      game.mgrGoSea.restBigLangTime = 4;
    }),
    fishingRiver: fishingAt(1),
    fishingPond: fishingAt(2),
    fishingPier: fishingAt(3),
    fishingLake: fishingAt(4),
  },
} satisfies Samples;

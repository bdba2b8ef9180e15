import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';

const ROD = 126001001;
const WORM = 126001011;

/** With a rod at one of the waters, about to cast. */
const fishingAt = (id: number) => async (): Promise<void> => {
  await prepareScene('town');
  for (const [item, amount] of [
    [ROD, 1],
    [WORM, 5],
  ] as const)
    game.mgrBag.addItemAmount(item, amount, '', true);
  const sitDown = (): void => {
    const world = GameController.ins;
    if (!world) {
      platform.after(100, sitDown);
      return;
    }
    const { x, y } = world.allBuildings.FishingPos![id]!;
    const [standX, standY] = cfg.get_fishing_waters_db(id)!.stand;
    const pos = { x: x + standX, y: y + standY };
    world.transmitToPos(pos.x, pos.y);
    MsgHandler.sendMsg(MESSAGE.MSG_START_FISH, { id, pos });
  };
  sitDown();
};

const CARP = 126002002;

/** A good morning's catch in the bucket. */
function bucket(): void {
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
    vFishIllustrateDialog: () => {
      bucket();
      return {};
    },
    vSeaFoodSupermarketDialog: () => {
      bucket();
      return { shopId: 1 };
    },
    vSeaFoodSupermarketQuotationsDialog: () => ({ shopId: 1 }),
  },
  scenes: { fishingRiver: fishingAt(1), fishingPond: fishingAt(2), fishingPier: fishingAt(3), fishingLake: fishingAt(4) },
} satisfies Samples;

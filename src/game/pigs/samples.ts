/*
 * Puts the farm into states in which its dialogs, cells and scenes have something to show. Entries
 * of `views` return an object for their dialog, those of `fills` only change the game, and those
 * of `scenes` load the town first and then wait for its world. Most of them go through `herd`,
 * which fills the game's one pig manager and the bag. Calls that look for a certain pig therefore
 * have to come after it.
 */
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/**
 * `herd` puts the last of these in the trough.
 */
const FEED = [10_003_450, 10_003_451, 10_003_452, 119_040_101];
/**
 * The ids are odd. The sample for breeding takes odd ids as sows, so one of these plus 1 gives a
 * pig that its filter leaves out.
 */
const [WHITE, SPOTTED, BLACK] = [119_040_001, 119_040_003, 119_040_005];

/** A sow with her piglets and some other pigs; feed in the bag and in the trough. */
function herd(grown = 6): void {
  const { mgrPig, mgrBag } = game;
  mgrPig.generateInitPig();
  mgrPig.settle();
  // The kinds take turns: `herd(7)` adds three white, two spotted and two black pigs.
  for (let i = 0; i < grown; i++) mgrPig.addAdultPig([WHITE, SPOTTED, BLACK][i % 3]!);
  // Comes after the loop so that the pigs just added get their fullness too.
  makeHungry();
  for (const id of FEED) mgrBag.addItemAmount(id, 60, '', true);
  if (mgrPig.getCurTroughFoodsCount() === 0) mgrPig.doPutFoods(FEED[3]!, 40);
}
function makeHungry(): void {
  // Steps of 37 within 80 spread the values between 0.15 and 0.94 without chance: the first four
  // pigs get 0.15, 0.52, 0.89 and 0.46.
  for (const [i, info] of Object.values(game.mgrPig.getPigInfos()).entries()) info.full = 0.15 + ((i * 37) % 80) / 100;
}
/**
 * Gives the first pig of the kind and throws if there is none.
 */
const uidOf = (pigId: number): number => Object.values(game.mgrPig.getPigInfos()).find((info) => info.pigId === pigId)!.uid;

const inVillage =
  (then = (): void => {}) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const go = (): void => {
      const world = GameController.ins;
      // The world may not exist yet when the scene is prepared, so this asks again until it does.
      if (!world) {
        platform.after(100, go);
        return;
      }
      world.transmitToPos(11_900, -620);
      herd(10);
      platform.after(1200, then);
    };
    go();
  };

/** Accepted orders, one of them for a breed that isn't on the farm, and an open one. */
function takeOrders(): void {
  herd(9);
  const { mgrPig } = game;
  const order = { id: 3, state: 1, stage: 2 as const, starIdx: 1, starAdd: 0.15 };
  // The keys repeat the uids. State 1 from the shared part marks the accepted orders; the last one
  // sets it to 0 and stays open.
  Object.assign(mgrPig.getOrderInfos(), {
    1: { ...order, uid: 1, type: 1, count: 2 },
    2: { ...order, uid: 2, id: 1, type: 1, stage: 0, count: 2, starIdx: 2 },
    3: { ...order, uid: 3, id: 7, type: 3, count: 2, starIdx: 0 },
    4: { ...order, uid: 4, id: 10, type: 4, count: 1, state: 0 },
  });
}

export default {
  views: {
    vPigPakingSettlementDialog: () => ({
      finishOrderNum: 2,
      sellAmount: 4,
      loseAmount: 1,
      sellTotalWeight: 264,
      sellTotalPrice: 2860,
      meatPrice: 340,
    }),
    vPigDetailDialog: () => {
      // Three pigs are one of each kind, so a spotted one is there to be found.
      herd(3);
      return { uid: uidOf(SPOTTED) };
    },
    vPigHouseBuildDialog: () => ({ pigHouseId: 2 }),
    vPigHouseLightDialog: () => ({ pigHouseId: 1 }),
  },
  fills: {
    vPigHouseLightDialog: () => {
      herd(4);
      game.mgrPig.doPigsBackHome();
    },
    vPigPakingDialog: () => takeOrders(),
    vPigPakingOrderDialog: () => takeOrders(),
    vPigBackDialog: () => herd(0),
    vPigBreedDialog: () => {
      herd(7);
      const { mgrPig } = game;
      mgrPig.addAdultPig(WHITE + 1);
      mgrPig.addAdultPig(BLACK + 1);
      const sows = Object.values(mgrPig.getPigInfos()).filter(({ pigId, stage }) => stage === 2 && pigId % 2 === 1);
      for (const sow of sows) sow.estrusState = 1;
      // Index 1 needs two sows at least; `herd(7)` has just added seven grown pigs with odd ids.
      mgrPig.tryDoWildBoarMating(mgrPig.config.wildBordPigId, sows[1]!.uid);
    },
    vPigMakeFoodsDialog: () => herd(),
    vPigPutFoodsDialog: () => herd(),
    vPigBaseInfoDialog: () => herd(),
  },
  scenes: {
    pigVillage: inVillage(),
    pigDinner: inVillage(() => {
      // The clock goes to 17:30 before the update. Fullness is set after it, replacing what the
      // update left, and only then are the pigs called.
      game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex(), 17.5 * 3600);
      game.mgrPig.tryUpdate();
      makeHungry();
      game.mgrPig.doRoleClickAggregate();
    }),
  },
  cells: {
    vPigBaseInfoItem: () => [{ type: 1, params: [WHITE, 3] }],
  },
} satisfies Samples;

/*
 * Sets up sample states of the pet screens and of the animals in the town. Dialog samples return
 * the parameters of the dialog, after changing the game where the screen needs owned pets. Scene
 * samples load the town first and change the game once the player's figure exists, because they
 * move him or rely on the running world.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PET_ID, type PetId } from './rows';

const [BONE, CARP] = [125_000_011, 126_002_002];

/** Runs `act` in the town once it has loaded. */
const inTown = (act: (world: GameController) => void) => async (): Promise<void> => {
  await prepareScene('town');
  const wait = (): void => {
    const world = GameController.ins;
    if (world?.role) act(world);
    else platform.after(100, wait);
  };
  // The returned promise settles once the waiting has begun, so `act` may still run later.
  wait();
};
const withPet = (petId: PetId) =>
  inTown(() => {
    game.mgrNewPet.getPet(petId);
    // The first pet follows by itself, so this is needed only when another one already does.
    if (game.mgrNewPet.getFollowPetId() !== petId) game.mgrNewPet.setFollowPetId(petId);
  });

/** All pets are owned; the calf follows and has been fed. */
const withAll = (): object => {
  const { mgrNewPet, mgrBag } = game;
  // Owned pets are skipped, so the function can run again for another dialog in the same game.
  for (const petId of Object.values(PET_ID)) if (!mgrNewPet.isHavePet(petId)) mgrNewPet.getPet(petId);
  if (mgrNewPet.getFollowPetId() !== PET_ID.CATTLE) mgrNewPet.setFollowPetId(PET_ID.CATTLE);
  mgrNewPet.addPetExp(PET_ID.CATTLE, 40);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_PET_GENE, 4, '', true);
  return {};
};

export default {
  views: {
    vGetCatItemDialog: () => ({ rewardId: 1 }),
    vPetGeneFusionResultDialog: () => ({ ...withAll(), bSuccess: true, petId: PET_ID.CATTLE }),
  },
  fills: {
    vPetFosterDialog: withAll,
    vPetUpgradeDialog: withAll,
    vPetGeneFusionDialog: withAll,
  },
  scenes: {
    strayDog: inTown((world) => {
      game.mgrBag.addItemAmount(BONE, 3, '', true);
      const { x, y } = game.mgrPet.getDogInitPos()!;
      world.transmitToPos(x + 70, y - 20);
    }),
    /** The dog with the exercise book in its mouth. */
    runawayDog: inTown((world) => {
      // The dog runs only during its task, so the task is unlocked before the player is put 220
      // units to the left of its first corner.
      game.mgrPlot.unlockNewTaskId(225_003_020);
      const { x, y } = game.mgrGame.getPathPointData(cfg.get_beta_dog_db(1)!.movePoint[0]!)!;
      world.transmitToPos(x - 220, y);
    }),
    strayCat: inTown((world) => {
      game.mgrBag.addItemAmount(CARP, 1, '', true);
      world.transmitToPos(2340, -260);
      MsgHandler.sendMsg(MESSAGE.MSG_CATCH_FISH, { fishId: CARP, watersId: 1 });
    }),
    /** The morning after the cat got a fish. */
    catBox: inTown(() => {
      game.mgrPet.feedCat(CARP);
      // feedCat stores only the fish; the day is stored here, before the clock moves. Fed on day
      // 1, the cat counts as fed yesterday on day 2.
      game.mgrPet.recordFeedCatDay();
      game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex() + 1, 9 * 3600);
    }),
    petDog: withPet(PET_ID.DOG),
    petCat: withPet(PET_ID.CAT),
    petBird: withPet(PET_ID.BIRD),
    petCattle: withPet(PET_ID.CATTLE),
    petLion: withPet(PET_ID.LION),
    petDog2: withPet(PET_ID.DOG2),
    petMachineDog: withPet(PET_ID.MACHINEDOG),
    /** The calf asleep on a crossing. */
    petCoin: async () => {
      await withPet(PET_ID.CATTLE)();
      // 17.2 * 3600 is 61,920 seconds, or 17:12.
      game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex() + 1, 17.2 * 3600);
    },
  },
} satisfies Samples;

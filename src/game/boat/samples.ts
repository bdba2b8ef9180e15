import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { vCataclysm3FishingDialog } from './views/vCataclysm3FishingDialog';

const equip = (): object => {
  game.mgrCataclysm3.openExplain();
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FROZEN_BOMB, 2, '');
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_SUPER_ULTRASOUND, 1, '');
  return {};
};
/** Opens a fishing trip, and calls `then` as soon as the hook swings. */
const atSea = (then: (view: vCataclysm3FishingDialog) => void) => async (): Promise<void> => {
  await prepareScene('town');
  game.mgrDirector.openDialog('vCataclysm3FishingDialog', equip(), true);
  const wait = setInterval(() => {
    const view = vCataclysm3FishingDialog.ins;
    if (view?.trip?.state !== 3 || view.trip.lights.masks.length === 0) return;
    clearInterval(wait);
    then(view);
  }, 50);
};

export default {
  views: { vCataclysm3FishingDialog: equip },
  scenes: {
    boatLight: atSea(() => {}),
    boatFight: atSea(({ trip }) => {
      trip.generateFish(3);
      const turn = (trip.curHookAngle * Math.PI) / 180;
      const { x, y } = trip.hookPoint;
      trip.cata3Fishes.at(-1)!.setPosition(x + 90 * Math.sin(turn), y - 90 * Math.cos(turn));
      trip.shoot();
    }),
    boatFrozen: atSea((view) => {
      view.useSkillProp(1);
      view.useSkillProp(2);
    }),
    boatLeft: atSea(({ trip }) => {
      trip.moveDir = -1;
    }),
  },
} satisfies Samples;

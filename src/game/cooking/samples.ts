import { openView, prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { vCookDialog } from './views/vCookDialog';

const CAKE = 110002040;

/** Opens the kitchen of the hotel, or the one at home, with plenty of ingredients. */
const kitchen =
  (busy: (view: vCookDialog) => void = () => {}, context = {}) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrICook.openExplain();
    game.mgrICook.addProficiency(110002010, 8);
    game.mgrICook._debugGetAllMaterials();
    for (const foodId of game.mgrICook.getFoodIds()) game.mgrBag.addItemAmount(foodId, 3, '', true);
    const view = openView('vCookDialog', context);
    await new Promise<void>((loaded) => view.waitLoadingFinished(loaded));
    busy(view);
  };

const atHome = (): void => game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex(), 19 * 3600);

/** Puts two ingredients into the pan, with the third on its way. */
function cook(view: vCookDialog): void {
  view.onClickFood(CAKE);
  view.showCook();
  for (const at of [1.4, 2.8, 4.2])
    Timer.callLater(at, () => {
      view.track.x = view.track.getCurJudgeItemInfo()!.posX;
      view.put();
    });
}

/** Finishes the dish over a roaring fire. */
function finish(view: vCookDialog): void {
  game.mgrICook.addAdFireCount();
  cook(view);
  Timer.callLater(5.6, () => {
    view.track.x = view.track.getCurJudgeItemInfo()!.posX;
    view.put();
  });
}

/** Lets the fire go out. */
function fail(view: vCookDialog): void {
  cook(view);
  Timer.callLater(5.6, () => {
    view.track.fireNum = 1;
    view.track.x = -400;
    view.put();
  });
}

export default {
  scenes: {
    kitchen: kitchen(),
    kitchenAtHome: kitchen(atHome, { guests: ['NPCMother'] }),
    kitchenBusy: kitchen(cook),
    kitchenDone: kitchen(finish),
    kitchenOut: kitchen(fail),
  },
} satisfies Samples;

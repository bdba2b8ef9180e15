/*
 * Sets up a town scene in which an order is already paid, and a lone dish row to look at.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** A hungry player with food on its way. */
async function courier(): Promise<void> {
  await prepareScene('town');
  game.mgrPlayerState.setStateByType(2, 20);
  game.mgrBag.addItemAmount(2, 50, '');
  game.mgrTakeaway.buy([707006101]);
}
export default {
  scenes: { courier },
  cells: {
    // These are the arguments of fillData: two portions, and buttons that change nothing.
    vMeituanMenu: () => [707_006_101, () => 2, () => {}],
  },
} satisfies Samples;

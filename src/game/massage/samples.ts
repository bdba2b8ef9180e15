/*
 * Sets up the massage dialogs for viewing: contexts for three single dialogs, and scenes that lead
 * straight to a treatment. A scene prepares the town, adds gold and opens the visit, while
 * `choose` answers the two choices in the player's place.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MASSAGE_SERVICE } from './mgrMassage';

interface Choice {
  context: { fOnSelect(id: number): void };
  isResourceLoaded(): boolean;
  closeDialog(now: boolean): void;
}
/** Answers a choice as soon as its dialog has loaded. */
function choose(view: string, id: number, then?: () => void): void {
  // The dialog opens and loads in its own time, so each look that comes too early books another
  // one after the same delay.
  platform.after(200, () => {
    const asked = Reflect.get(globalThis, view) as Choice | undefined;
    if (!asked?.isResourceLoaded()) {
      choose(view, id, then);
      return;
    }
    asked.context.fOnSelect(id);
    asked.closeDialog(true);
    // Runs only after this dialog is answered and closed, so that the next choice is awaited in
    // its turn.
    then?.();
  });
}
/** A visit with enough money, on the bed. */
const lying = (therapistId: number, service: MASSAGE_SERVICE) => async (): Promise<void> => {
  await prepareScene('town');
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1206, '', true);
  game.mgrDirector.openDialog('vMassageDialog', {}, true);
  // The service is passed as the follow-up, because that dialog comes after the masseur is chosen.
  choose('vMassageTherapistSelectDialog', therapistId, () => choose('vMassageServiceSelectDialog', service));
};

export default {
  views: {
    vMassageServiceSelectDialog: () => ({ therapistId: 2 }),
    vMassageOilSelectDialog: () => ({ therapistId: 2 }),
    vMassageSettlementDialog: () => ({
      serviceType: 1,
      event: Object.values(cfg.get_massage_end_event_db_map())[0],
      panel: { curSelectOilId: 3, getConditionValue: () => 1, useEffect: () => true, getEffectConsume: () => 0 },
      usedTime: 60,
      comfortValue: 84,
    }),
  },
  scenes: {
    massage: lying(1, MASSAGE_SERVICE.MASSAGE),
    massageByTinger: lying(3, MASSAGE_SERVICE.MASSAGE),
    cupping: lying(2, MASSAGE_SERVICE.CUPPTING),
  },
} satisfies Samples;

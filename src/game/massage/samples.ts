import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MASSAGE_SERVICE } from './mgrMassage';
import type { vMassageDialog } from './views/vMassageDialog';

/** With so much money, on 梅姐's bed. */
const lying = (service: MASSAGE_SERVICE) => async (): Promise<void> => {
  await prepareScene('town');
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1206, '', true);
  const bed = game.mgrDirector.openDialog('vMassageDialog', {}, true) as vMassageDialog;
  bed.waitLoadingFinished(() => {
    const picker = () =>
      Reflect.get(globalThis, 'vMassageTherapistSelectDialog') as { context: { fOnSelect(id: number): void }; closeDialog(now: boolean): void };
    const choice = () =>
      Reflect.get(globalThis, 'vMassageServiceSelectDialog') as { context: { fOnSelect(id: number): void }; closeDialog(now: boolean): void };
    const choose = (which: typeof picker, id: number, then: () => void) =>
      setTimeout(() => {
        which().context.fOnSelect(id);
        which().closeDialog(true);
        then();
      }, 700);
    choose(picker, service === MASSAGE_SERVICE.CUPPTING ? 2 : 1, () => choose(choice, service, () => {}));
  });
};

export default {
  views: {
    vMassageServiceSelectDialog: () => ({ therapistId: 2 }),
    vMassageOilSelectDialog: () => ({ therapistId: 2 }),
    vMassageSettlementDialog: () => ({
      serviceType: 1,
      event: { id: 1001, therapistId: 1, serviceType: 1, endTag: 1, expression: 'portrait/role/happy', fell: 16, health: 6, conversationId: 0 },
      panel: { curSelectOilId: 3, getConditionValue: () => 1, useEffect: () => true, getEffectConsume: () => 0 },
      usedTime: 60,
      comfortValue: 84,
    }),
  },
  scenes: { massage: lying(MASSAGE_SERVICE.MASSAGE), cupping: lying(MASSAGE_SERVICE.CUPPTING) },
} satisfies Samples;

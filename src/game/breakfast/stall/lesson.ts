import { GUIDE, ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import type { vBreakfastStandDialog } from '../views/vBreakfastStandDialog';

/** Number of customers in the lesson. Each orders something that teaches a step. */
export const PUPILS = 3;
const GIFTS = [
  [1007, ITEM_REASON_DB_ID.breakfastLessonSausage],
  [1004, ITEM_REASON_DB_ID.breakfastLessonScallion],
] as const;
/** Days until the gifts spoil. */
const GIFT_KEEPS = 2;

export const isTaught = (): boolean => game.mgrGuide.isGuideCompleted(GUIDE.breakfast);

/** Starts the lesson of the first morning, with the materials it needs. */
export function teach(stall: vBreakfastStandDialog): void {
  const today = game.mgrGameTimer.getCurDayIndex();
  if (stall.selectedMeatIds.length === 0) stall.selectedMeatIds = [GIFTS[0][0]];
  for (const [itemId, reason] of GIFTS)
    if (game.mgrBag.getItemAmount(itemId) < 1) game.mgrBag.addItemAmount(itemId, 1, reason, true, { made: today, keeps: GIFT_KEEPS });
  const parts = {
    nodeDrink1: stall.nodeDrink1,
    makeBaozi1: stall.buttonMakeBaozi1.node,
    nodeBaozi1: stall.nodeBaozi1,
    buttonMianliao: stall.buttonMianliao.node,
    buttonEgg: stall.buttonEgg.node,
    buttonMeat: stall.buttonMeat1.node,
    buttonMaterial2: stall.buttonMaterial2.node,
    nodeCakeBoard: stall.nodeCakeBoard,
  };
  for (const [name, node] of Object.entries(parts)) game.mgrGuide.registerGuideNode(`vBreakfastStandDialog.${name}`, node);
  game.mgrGuide.startGuide(GUIDE.breakfast, 0);
}
export function stopTeaching(): void {
  game.mgrGuide.cancelGuide();
  game.mgrGuide.forceFinishGuide(GUIDE.breakfast);
}

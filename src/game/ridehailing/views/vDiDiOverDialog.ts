import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { tellHour } from '@/world/work/tellHour';
import { game } from '@/zvframework/game';
import { formatNumToStr, roundMoney } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { type Bill, leftOf } from '../pay';
import type prefab from './vDiDiOverDialog.prefab';

interface Shift extends Bill {
  finishOrderNum: number;
  hours: number;
}

/** Returns 舒心's comment on the shift. */
const words = (total: number, { finishOrderNum, fine }: Shift): string =>
  fine > 0
    ? '电台放着交通安全。它也听说了。'
    : finishOrderNum === 0
      ? '一个人兜风也算出车。'
      : total > 300
        ? '收音机里有人在笑，是你吧？'
        : '听的相声？今天聊得不错。';

/** The bill of a shift. Everything on it has been paid already. */
export class vDiDiOverDialog extends dialog<typeof prefab, Shift>() {
  override onResourceLoaded(): void {
    const { finishOrderNum, income, fine, rent, hours } = this.context;
    const total = leftOf(this.context);
    this.labelFinishOrderNum.string = String(finishOrderNum);
    this.labelOrderIncome.string = formatNumToStr(income);
    // Petrol is the rest, so that the rounded sums add up.
    this.labelFuelCost.string = formatNumToStr(roundMoney(income) - roundMoney(fine) - roundMoney(rent) - roundMoney(total));
    this.labelFine.string = formatNumToStr(fine);
    this.labelRent.string = formatNumToStr(rent);
    this.labelIncome.string = formatNumToStr(total);
    const advice = fine > 0 ? '红灯等一等，罚款就省下了' : '写着“顺路”的单，可以一起送';
    this.labelHour.string = [tellHour(total, hours, advice), game.mgrDiDi.tellNextLevel()].filter(Boolean).join('\n');
    this.keeper.say(words(total, this.context));
    // The lines of the bill appear one after the other.
    const rows = [this.labelFinishOrderNum, this.labelOrderIncome, this.labelFuelCost, this.labelFine, this.labelRent, this.labelIncome];
    for (const [i, { node }] of rows.entries()) {
      // Scaled and not hidden, so that the line keeps its place in the column.
      node.scaleY = 0;
      tween(node)
        .delay(0.25 + 0.18 * i)
        .to(0.25, { scaleY: 1 }, ease.backOut)
        .start();
    }
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}

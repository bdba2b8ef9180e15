import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSubwayCheckPreDialog.prefab';

const orders = [
  '上一班没抓到人，抓到了一只鹅。鹅不肯签字。',
  '食堂少了十一把勺子。谁走路叮当响，问一句。',
  '今天考试，考生多。真考生跑得比铃快，假的跑得比真的还快。',
  '昨天有条皮带自己爬上了车。皮带，也要过机。',
  '广播说“请勿携带宠物”，有三只狗听完，自己下了车。懂事。',
  '末班车司机问，车厢里那把电锯是谁的。没人认。电锯也没说。',
  '有乘客投诉，说检查得不够久，他还没休息好。',
] as const;

/** What happened before this shift. */
export class vSubwayCheckPreDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelToday.string = orders[game.mgrSubway.getShiftCount() % orders.length]!;
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}

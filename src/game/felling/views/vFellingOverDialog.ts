import { cfg } from '@/cfg';
import { carryTo } from '@/world/work/carryTo';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFellingOverDialog.prefab';

interface Context {
  woodCount1: number;
  woodCount2: number;
  /** Real seconds since the shift began. */
  passTime: number;
}
/** Remarks with the number of logs from which they are used. */
const remarks: readonly (readonly [logs: number, says: string])[] = [
  [26, '闵师傅看了看你，把茶端过来了。'],
  [18, '三个钟头，山比来的时候亮了一点。'],
  [8, '手上多了一个泡，篮子里多了一捆柴。'],
  [1, '砍得不多，听鸟听得挺多。'],
  [0, '树都还在。它们谢谢你。'],
];

/** Shows the result of a shift. */
export class vFellingOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { woodCount1 = 0, woodCount2 = 0 } = this.context;
    const count = (woodId: number, logs: number) => `${cfg.get_item_template_db(woodId)!.name} x${logs}`;
    this.labelWood1.string = count(10_200, woodCount1);
    this.labelWood2.string = count(10_201, woodCount2);
    const worth = game.mgrFelling.worthOf({ woodCount1, woodCount2 });
    this.labelWorth.string = worth > 0 ? `都在背包里，木材场给${formatNumToStr(worth)}块。` : '木材场今天不用等你。';
    this.buttonSell.node.active = worth > 0;
    this.labelRemark.string = remarks.find(([logs]) => woodCount1 + woodCount2 >= logs)![1];
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog(true);
  }
  onTouchButtonSell(): void {
    carryTo('BuildingWoodYard', this);
  }
}

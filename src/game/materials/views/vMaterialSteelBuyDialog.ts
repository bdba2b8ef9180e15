import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { clamp } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMaterialSteelBuyDialog.prefab';

/** An order of steel. `storyId`: the story of the driver's bribe afterwards. */
export class vMaterialSteelBuyDialog extends dialog<typeof prefab, { storyId?: number }>() {
  private readonly range = cfg.get_steel_workshop_base_config_db(1)!.dailyTotal;
  private readonly deal = new Once(this);
  private tons = this.range[0];

  override onResourceLoaded(): void {
    this.labelPrice.string = `${formatNumToStr(game.mgrMaterialsFactory.getSteelDailyPrice())}元/吨`;
    this.labelMax.string = `${this.range[1]}吨`;
    this.choose(this.tons);
  }
  private choose(tons: number): void {
    const [least, most] = this.range;
    this.tons = clamp(tons, least, most);
    if (tons < least) game.mgrTip.showMsgTip('已到最小购买数量！');
    if (tons > most) game.mgrTip.showMsgTip('已到最大购买数量！');
    this.labelTons.string = String(this.tons);
    this.labelBudget.string = formatNumToStr(this.tons * game.mgrMaterialsFactory.getSteelDailyPrice());
  }

  onTouchButtonLeft(): void {
    this.choose(this.tons - 1);
  }
  onTouchButtonRight(): void {
    this.choose(this.tons + 1);
  }
  onTouchButtonMax(): void {
    this.choose(this.range[1]);
  }
  onTouchButtonLeave(): void {
    this.onTouchButtonClose();
  }
  onTouchButtonBuy(): void {
    this.deal.run(() => {
      game.mgrMaterialsFactory.setBuyedSteelWeight(this.tons);
      game.mgrTask.commitData('MSG_MATERIAL_FACTORY_BUY_STEEL', 1);
      game.mgrTip.showMsgTip(`${this.tons}吨钢材卸在车间门口了！`);
      if (this.context.storyId) game.mgrStory.playStory(this.context.storyId);
      this.closeDialog();
    });
  }
}

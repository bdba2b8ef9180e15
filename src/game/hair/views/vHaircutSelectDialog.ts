import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { openSalon } from '../salon';
import type prefab from './vHaircutSelectDialog.prefab';
import { vHaircutSelectItem } from './vHaircutSelectItem';

const PAGE = 2;
const greetings = ['相信我。', '相信我，就修一点点。', '别动。动了算你设计的。', '镜子里那位，已经答应了。'];

/** 托尼老师 has scissors in his hand and asks which of two mirrors it shall be. */
export class vHaircutSelectDialog extends dialog<typeof prefab>() {
  private items: vHaircutSelectItem[] = [];
  private ids: readonly number[] = [];
  private curPageId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    openSalon(this, randomOne(greetings)!);
    this.items = Array.from({ length: PAGE }, (_, i) => {
      const item = new vHaircutSelectItem({ fOnClickSelect: (styleId) => this.choose(styleId) });
      this.nodeHairstyle.addChild(item).setPosition((i - (PAGE - 1) / 2) * 220, 0);
      return item;
    });
    this.ids = game.mgrHaircut.getOwnedHairStyleArr();
    this.labelHairStyleCount.string = String(this.ids.length);
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));
    this.showPage(0);
  }
  private showPage(page: number): void {
    this.curPageId = page;
    for (const [i, item] of this.items.entries()) {
      const styleId = this.ids[page * PAGE + i];
      item.active = styleId !== undefined;
      if (styleId) item.fillData(styleId);
    }
  }
  private choose(styleId: number): void {
    if (!this.bClosing && game.mgrHaircut.doHaircut(styleId)) this.closeDialog();
  }

  onTouchButtonNextPage(touch: Touch): void {
    if (!touch.isClick()) return;
    const pages = Math.max(1, Math.ceil(this.ids.length / PAGE));
    if (this.curPageId + 1 < pages) this.showPage(this.curPageId + 1);
    else game.mgrTip.showMsgTip('已经是最后一页了！');
  }
  onTouchButtonPrePage(touch: Touch): void {
    if (!touch.isClick()) return;
    if (this.curPageId > 0) this.showPage(this.curPageId - 1);
    else game.mgrTip.showMsgTip('前面没有了！');
  }
}

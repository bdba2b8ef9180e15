import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type { BookDetailRow } from '../rows';
import type prefab from './vBookInfoDialog.prefab';

const TURN = 0.3;

/** A book, read at one's own pace. */
export class vBookInfoDialog extends dialog<typeof prefab, { itemId: number }>() {
  private datas: BookDetailRow[] = [];
  /** From 1 on. */
  private childrenNumber = 1;

  override onResourceLoaded(): void {
    this.datas = Object.values(cfg.get_book_detail_db_map()).filter(({ itemId }) => itemId === this.context.itemId);
    for (const data of this.datas) this.nodePageView.addPage(game.mgrDirector.createView('vBookInfoItem', { data }).setContentSize(740, 400));
    this.nodePageView.scrollToPage(0, 0);
  }

  onTouchButtonBackPage(): void {
    if (this.childrenNumber >= this.datas.length) {
      game.mgrTip.showMsgTip('已经是最后一页了！');
      this.childrenNumber = this.datas.length;
    } else this.turn(1);
  }
  onTouchButtonPageForward(): void {
    if (this.childrenNumber <= 1) {
      game.mgrTip.showMsgTip('前面没有了！');
      this.childrenNumber = 1;
    } else this.turn(-1);
  }
  private turn(by: number): void {
    this.childrenNumber += by;
    game.mgrSound.play(SOUND.rollUp);
    this.nodePageView.scrollToPage(this.nodePageView.currentPage + by, TURN);
  }
}

import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBookInfoDialog.prefab';

const TURN = 0.3;

/** A book whose pages the player turns. */
export class vBookInfoDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    const datas = Object.values(cfg.get_book_detail_db_map()).filter(({ itemId }) => itemId === this.context.itemId);
    for (const data of datas) this.nodePageView.addPage(game.mgrDirector.createView('vBookInfoItem', { data }).setContentSize(740, 400));
    this.nodePageView.scrollToPage(0, 0);
  }

  onTouchButtonBackPage(): void {
    const { currentPage, pages } = this.nodePageView;
    if (currentPage >= pages.length - 1) game.mgrTip.showMsgTip('已经是最后一页了！');
    else this.turn(1);
  }
  onTouchButtonPageForward(): void {
    if (this.nodePageView.currentPage <= 0) game.mgrTip.showMsgTip('前面没有了！');
    else this.turn(-1);
  }
  private turn(by: number): void {
    game.mgrSound.play(SOUND.rollUp);
    this.nodePageView.scrollToPage(this.nodePageView.currentPage + by, TURN);
  }
}

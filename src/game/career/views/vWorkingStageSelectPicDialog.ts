import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWorkingStageSelectPicDialog.prefab';
import type { vWorkingStageSelectPicItem } from './vWorkingStageSelectPicItem';

const SHOWN_ALREADY = '当前已经是这张图片,无需更换!';

/** Lets the player choose the photo on their card. */
export class vWorkingStageSelectPicDialog extends dialog<typeof prefab>() {
  /** The photo marked in this dialog; 0 for none. */
  selectPicId = 0;
  private picReuseList!: ReuseList<number, vWorkingStageSelectPicItem>;

  override onResourceLoaded(): void {
    this.picReuseList = this.nodeListPic.setCells('vWorkingStageSelectPicItem', (item: vWorkingStageSelectPicItem, id: number) => {
      item.fOnClick = (chosen) => this.choose(chosen);
      item.fillData(id, this.selectPicId);
    });
    const ids = game.mgrWorkingStage.getHaveWorkingStagePicIds();
    this.picReuseList.setDatas(ids);
    this.nodeNone.active = ids.length === 0;
    this.buttonChange.node.active = ids.length > 0;
  }
  private choose(id: number): void {
    if (id === game.mgrWorkingStage.getCurWorkingStagePicId()) {
      game.mgrTip.showMsgTip(SHOWN_ALREADY);
      return;
    }
    this.selectPicId = id;
    this.picReuseList.refreshActiveCells();
  }
  onTouchButtonChange(): void {
    const { mgrWorkingStage, mgrTip } = game;
    if (!this.selectPicId) mgrTip.showMsgTip('请先选择一张后再更换!');
    else if (this.selectPicId === mgrWorkingStage.getCurWorkingStagePicId()) mgrTip.showMsgTip(SHOWN_ALREADY);
    else {
      mgrWorkingStage.setCurWorkingStagePicId(this.selectPicId);
      this.picReuseList.refreshActiveCells();
      mgrTip.showMsgTip('设置成功!');
    }
  }
}

/*
 * Shows a cell for each open trial and handles what the cells report. Fetching goes to the
 * manager, and entering goes through `mayEnter` and the confirm dialog to the matching line of
 * `entries`. The list of trials is read once, when the dialog has loaded.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { entries } from '../entries';
import type { vZevEduRovAdido } from './vZevEduRovAdido';
import type prefab from './vZevEduRovAdidoDialog.prefab';

/** Lists the trials that are open these days. */
export class vZevEduRovAdidoDialog extends dialog<typeof prefab>() {
  constructor(context: object) {
    super({ ...context, bImmediately: true });
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vZevEduRovAdido', (cell: vZevEduRovAdido, timeId: number) => {
      cell.context.fOnClickTake = (id) => this.take(id);
      cell.context.fOnClickGoto = (id) => this.goto(id);
      cell.fillData(timeId);
    });
    const open = game.mgrZevEduRovAdido.getOpenTimeIds();
    this.nodeList.setDatas(open);
    this.nodeEmpty.active = open.length === 0;
  }

  private take(timeId: number): void {
    if (game.mgrZevEduRovAdido.isOnTrial()) game.mgrTip.showMsgTip('正在体验中');
    // Refuses by itself during a trial or when there is nothing to fetch; the tip above only tells
    // why.
    if (!game.mgrZevEduRovAdido.tryTakeTimeRewards(timeId)) return;
    this.keeper.say('试过了，就算认识了。', 'happy');
    // The state is now `taked`, so the cell has to swap its button.
    this.nodeList.refreshActiveCells();
  }
  private goto(timeId: number): void {
    const { mgrZevEduRovAdido, mgrDirector } = game;
    const row = cfg.get_zevedurovadido_time_db(timeId);
    if (!row || !mgrZevEduRovAdido.mayEnter()) return;
    const gotoCb = (): void => {
      // Asked a second time, because the hour or the player's state may have changed while the
      // confirm dialog was open.
      if (!mgrZevEduRovAdido.mayEnter()) return;
      this.closeDialog();
      entries[row.handleFunc](timeId);
    };
    mgrDirector.openDialog('vZevEduRovAdidoConfirmDialog', { timeId, gotoCb });
  }
  onTouchButtonFill(): void {
    this.closeDialog();
  }
}

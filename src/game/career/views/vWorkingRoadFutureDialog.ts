import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWorkingRoadFutureDialog.prefab';

const QUESTION = '嗨！下次遇见的时候，你会给我什么样的答案呢？\n“在你心中，Tollmark究竟意味着什么？”';

/** The visitor of that night, who still stands there and has asked his question. */
export class vWorkingRoadFutureDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    addPlayer(this.nodeRole, 0.9).play('ty_idle');
    this.labelWords.string = QUESTION;
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }
  /** The card with his stamps: what he has to go by. */
  onTouchButtonCard(): void {
    game.mgrDirector.openDialog('vWorkingStageDialog');
  }
}

import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWorkingRoadFutureDialog.prefab';

const QUESTION = '嗨！下次遇见的时候，你会给我什么样的答案呢？\n“在你心中，Tollmark究竟意味着什么？”';

/** Shows the future self from the dream, with the question that was asked there. */
export class vWorkingRoadFutureDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    addPlayer(this.nodeRole, 0.9).play('ty_idle');
    this.labelWords.string = QUESTION;
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }
  /** Opens the player's card, because its achievements help to answer the question. */
  onTouchButtonCard(): void {
    game.mgrDirector.openDialog('vWorkingStageDialog');
  }
}

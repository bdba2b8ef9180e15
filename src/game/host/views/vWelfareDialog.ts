/*
 * Lists the games that arrive by message and asks for them again after each successful reward, so
 * that the cells show the new state. The list, the empty page and the tasks button change together
 * in fill.
 */
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { askForGames, type JumpInfo, REWARD } from '../JumpInfo';
import type prefab from './vWelfareDialog.prefab';
import type { vWelfareItem } from './vWelfareItem';

/** Other games of the channel, with the rewards for trying them. */
export class vWelfareDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vWelfareItem', (item: vWelfareItem, jumpInfo: JumpInfo) => item.fillData(jumpInfo));
    MsgHandler.registerListeners(this, {
      // Results of other types are ignored, and a result without games counts as an empty list.
      MSG_SDK_OPEN_JUMP_RESULT: ({ type, jumpInfo = [] }) => type === REWARD && this.fill(jumpInfo),
      MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: ({ bSuccessful }) => bSuccessful && askForGames(),
    });
    // The empty page shows until games arrive. This comes before the request, as it would
    // otherwise wipe out a list that is delivered at once.
    this.fill([]);
    askForGames();
  }
  private fill(games: JumpInfo[]): void {
    this.nodeList.setDatas(games);
    this.emptyPage.node.active = games.length === 0;
    this.buttonTasks.node.active = games.length > 0;
  }
  onTouchButtonTasks(): void {
    this.stepTo('vChanelWelfareDialog');
  }
}

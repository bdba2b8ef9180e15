/*
 * Lists the games that the host offers for a reward, and pays a gift after each successful try.
 * `askForGames` sends the request, and the answer comes back as a message that fills the list.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { askForGames, type JumpInfo, REWARD } from '../JumpInfo';
import type prefab from './vChanelWelfareDialog.prefab';
import type { vChanelWelfareItem } from './vChanelWelfareItem';

const GIFT = 999;

/** Gifts for trying other games of the channel, a minute each. */
export class vChanelWelfareDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vChanelWelfareItem', (item: vChanelWelfareItem, jumpInfo: JumpInfo) => item.fillData(jumpInfo));
    MsgHandler.registerListeners(this, {
      // Answers for another type of list are ignored, and one without games counts as empty.
      MSG_SDK_OPEN_JUMP_RESULT: ({ type, jumpInfo = [] }) => type === REWARD && this.fill(jumpInfo),
      MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: ({ bSuccessful }) => {
        if (!bSuccessful) return;
        // The list is requested again, so that the played game can show its new state.
        askForGames();
        game.mgrBag.addItemAmount(GIFT, 1, ITEM_REASON_DB_ID.otherGamePlayed);
        game.mgrTip.addGotItemTip(GIFT, 1);
      },
    });
    // Until the answer comes, the empty page is shown.
    this.fill([]);
    askForGames();
  }
  private fill(games: JumpInfo[]): void {
    this.nodeList.setDatas(games);
    this.emptyPage.node.active = games.length === 0;
  }
}

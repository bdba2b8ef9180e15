/*
 * Offers the way to the player's own boards and to the ranking of boards, each with a preview of
 * its rewards. The previews come from the manager's base config and are filled once, when the
 * dialog has loaded.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vChineseChessChallangeRewardItem } from './vChineseChessChallangeRewardItem';
import type prefab from './vChineseChessSelfMadeSelectDialog.prefab';

/** Two entries: to the player's own boards, and to those of all players. */
export class vChineseChessSelfMadeSelectDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { rewards1, rewards2 } = game.mgrChineseChessSelfMade.baseConfig;
    for (const [list, rewards] of [
      [this.nodeRewards1, rewards1],
      [this.nodeRewards2, rewards2],
    ] as const) {
      // Each reward is a pair of item id and amount. The cells are set up before the data that
      // fills them, and scrolling is off because this is just a preview.
      list
        .setCells('vChineseChessChallangeRewardItem', (item: vChineseChessChallangeRewardItem, [itemId, amount]: [number, number]) =>
          item.fillData(itemId, amount, true),
        )
        .setDatas(rewards)
        .setTouchScrollEnabled(false);
    }
  }
  onTouchButtonEnter1(): void {
    game.mgrDirector.openDialog('vChineseChessSelfMadeRecordDialog');
  }
  onTouchButtonEnter2(): void {
    game.mgrDirector.openDialog('vChineseChessSelfMadeRankDialog');
  }
}

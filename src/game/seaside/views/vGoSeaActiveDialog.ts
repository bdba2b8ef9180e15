/*
 * Shows the outing count, the final reward and one row for each entry of the reward table. A row
 * reports a click on its button through `fOnClick`, and this dialog then asks `mgrGoSea` for the
 * reward.
 */
import { cfg } from '@/cfg';
import { PATH_POINT_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGoSeaActiveDialog.prefab';
import type { vGoSeaCountRewardItem } from './vGoSeaCountRewardItem';

/** Rewards of 鲁伯 for regular outings to the beach. */
export class vGoSeaActiveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrGoSea } = game;
    this.labelCount.string = `已经赶海 ${mgrGoSea.getGoSeaCount()} 回`;
    this.spriteFinalRewardIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(mgrGoSea.baseConfig.greatRewardId)!.icon);
    this.nodeList
      .setCells<number, vGoSeaCountRewardItem>('vGoSeaCountRewardItem', (item, rewardId) => {
        item.context.fOnClick = (id) => this.onTouchReceiveItem(id);
        item.fillData(rewardId);
      })
      .setDatas(Object.values(cfg.get_go_sea_reward_db_map()).map(({ id }) => id));
  }
  private onTouchReceiveItem(rewardId: number): void {
    // The rows are drawn again only after a successful claim, so that the button gives way to the
    // stamp.
    if (game.mgrGoSea.tryReceiveGoSeaCountReward(rewardId)) this.nodeList.refreshActiveCells();
  }
  onTouchButtonGo(): void {
    const role = GameController.ins?.role;
    const pier = game.mgrGame.getPathPointData(PATH_POINT_DB_ID.kNPCFishMan);
    // With no player in the world or no path point, the button does nothing and the dialog stays
    // open.
    if (!role || !pier) return;
    MsgHandler.sendMsg('MSG_MOVE_TO_POS', game.mgrGame.getRealTargetPos(role, pier));
    this.closeDialog(true);
  }
}

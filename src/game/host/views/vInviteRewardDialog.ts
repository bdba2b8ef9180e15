/*
 * Shows how many friends have come and one cell for each invite reward, and pays a reward when its
 * cell reports a tap. A loop runs fill every 0.2 seconds, which reads the count and the task
 * states afresh, so changes appear without a message. Both the loop and receive go through fill,
 * and the task state alone decides what can be claimed.
 */
import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { InviteRewardRow } from '../rows';
import type prefab from './vInviteRewardDialog.prefab';
import type { vInviteRewardItem } from './vInviteRewardItem';

/** Seconds between two updates from the channel. */
const REFRESH = 0.2;
const stateOf = ({ baseTaskId }: InviteRewardRow) => game.mgrTask.getBaseTaskState(baseTaskId);

/** Rewards for numbers of invited friends, each given once. */
export class vInviteRewardDialog extends dialog<typeof prefab>() {
  private cells!: ReuseList<InviteRewardRow, vInviteRewardItem>;
  private shown = '';

  override onResourceLoaded(): void {
    this.cells = this.nodeList.setCells('vInviteRewardItem', (cell: vInviteRewardItem, row: InviteRewardRow) =>
      cell.fillData(row, () => this.receive(row)),
    );
    this.fill();
    Timer.callLoop(REFRESH, () => this.fill(), this);
    game.mgrSdk.queryShare();
  }

  private fill(): void {
    this.labelInviteNum.string = String(game.mgrTask.inviteAmount);
    const rows = Object.values(cfg.get_invite_reward_db_map()).sort((a, b) => stateOf(b) - stateOf(a) || a.id - b.id);
    // The key lists ids with states in display order, such as "3:1,4:0". While it stays the same
    // the cells are left alone, and only the count above is written.
    const now = rows.map((row) => `${row.id}:${stateOf(row)}`).join();
    if (now === this.shown) return;
    this.shown = now;
    this.cells.setDatas(rows);
  }

  private receive(row: InviteRewardRow): void {
    // The state is checked again at the tap and set to GetedReward before any item is added, so a
    // second call for the same row stops here and pays nothing.
    if (stateOf(row) !== E_TASK_STATE.Finished) return;
    game.mgrTask.setBaseTaskState(row.baseTaskId, E_TASK_STATE.GetedReward);
    this.fill();
    game.mgrSdk.statisCommonEvent(row.statisId);
    for (const [itemId, amount] of row.rewards) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemsTip(row.rewards.map(([itemId, amount]) => ({ itemId, amount })));
  }
}

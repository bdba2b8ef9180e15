/*
 * Fills in the chest of a screen with the current reward and the progress towards it, all read
 * afresh from the stream manager, so it has to be called again after a task or reward changes.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';

/** The parts of a screen that show the chest, a reward for several finished tasks. */
interface ChestParts {
  spriteRewardIcon: Sprite;
  labelRewardAmount: Label;
  labelRewardFinishedCount: Label;
  labelRewardNeedCount: Label;
  nodeCanReceieve: Node;
}

export function showChest(parts: ChestParts): void {
  const { mgrOutdoorLive } = game;
  const { rewardNeedTaskCount } = mgrOutdoorLive.baseConfig;
  const done = mgrOutdoorLive.getFinishedTaskNum();
  // Without a row or reward both values fall back to 0, and the label reads `x0`.
  const [itemId = 0, amount = 0] = cfg.get_outdoor_live_task_reward_db(mgrOutdoorLive.getTaskRewardId())?.reward ?? [];
  const icon = cfg.get_item_template_db(itemId)?.icon;
  if (icon) show(parts.spriteRewardIcon, icon);
  parts.labelRewardAmount.string = `x${amount}`;
  parts.labelRewardFinishedCount.string = String(done);
  parts.labelRewardNeedCount.string = `/ ${rewardNeedTaskCount} 次可得`;
  // With 3 tasks needed, 2 finished ones show the amount; 3 or more show the other node instead.
  const bReady = done >= rewardNeedTaskCount;
  parts.nodeCanReceieve.active = bReady;
  parts.labelRewardAmount.node.active = !bReady;
}

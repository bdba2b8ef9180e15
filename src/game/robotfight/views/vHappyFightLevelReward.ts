/*
 * Fills one reward cell for a robot level and reports a tap on its button to the callback in the
 * context.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHappyFightLevelReward.prefab';

export class vHappyFightLevelReward extends view<typeof prefab, { fOnClick(level: number): void }>() {
  /**
   * Follows the latest fillData, so a tap reports the level that the cell shows now.
   */
  private level = 0;

  @requireResourceLoaded
  fillData(level: number): void {
    this.level = level;
    const { mgrHappyFight } = game;
    const bReady = mgrHappyFight.isCanReceiveRobotLevelReward(level, false);
    // A pair of item and amount; the level must exist in the config of the current robot.
    const [itemId, amount] = mgrHappyFight.getRobotLevelConfig(mgrHappyFight.getRobotId(), level)!.levelReward;
    this.nodeBgCanTake.active = bReady;
    this.nodeBgSimple.active = !bReady;
    this.labelLevel.string = `等级${level}`;
    this.spriteIcon.loadSpriteFrame(cfg.get_item_template_db(itemId)!.icon);
    this.labelCount.string = `${amount}`;
    this.buttonTake.node.active = bReady;
    // With a robot of level 5, the cell for level 8 says it is too early, while an unclaimed level
    // 3 has the button.
    this.nodeTagCannotTake.active = !bReady && level > mgrHappyFight.getRobotLevel();
    this.nodeTagTaked.active = mgrHappyFight.isReceivedRobotLevelReward(level);
  }
  onTouchButtonTake(): void {
    this.context.fOnClick(this.level);
  }
}

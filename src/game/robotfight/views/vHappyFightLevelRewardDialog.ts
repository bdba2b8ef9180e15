/*
 * Lists the level rewards of the current robot and claims them when a cell reports a tap. The
 * cells hold no claim logic: they get a shared callback and a level from here.
 */
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { dialog } from '@/zvframework/view/view';
import { fillRobotHead } from './robotHead';
import type { vHappyFightLevelReward } from './vHappyFightLevelReward';
import type prefab from './vHappyFightLevelRewardDialog.prefab';

export class vHappyFightLevelRewardDialog extends dialog<typeof prefab>() {
  private spine: Spine | null = null;

  override onResourceLoaded(): void {
    const { mgrHappyFight } = game;
    this.spine = fillRobotHead(this, null, 1.3);
    const fOnClick = (level: number) => {
      // A refused claim changes nothing, so the cells on show are redrawn just after a successful
      // one.
      if (mgrHappyFight.receiveRobotLevelReward(level)) this.nodeList.refreshActiveCells();
    };
    this.nodeList.setCells('vHappyFightLevelReward', (cell: vHappyFightLevelReward, level: number) => {
      cell.context.fOnClick = fOnClick;
      cell.fillData(level);
    });
    // Integer keys come in ascending order, so the cells run from the lowest level up. A robot
    // without config gets an empty list.
    const levels = Object.keys(mgrHappyFight.robotLevelConfig[mgrHappyFight.getRobotId()] ?? {}).map(Number);
    this.nodeList.setDatas(levels);
    // Scrolls to the first reward that can be taken.
    const first = levels.findIndex((level) => mgrHappyFight.isCanReceiveRobotLevelReward(level, false));
    // Indexes 0 to 3 are the top row of four and need no scrolling; -1 means that nothing can be
    // taken.
    if (first > 3) this.nodeList.jumpToIndex(first);
  }
  protected override onDestroy(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    super.onDestroy();
  }
}

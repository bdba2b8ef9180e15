/*
 * Fills one row of a building's battle list from the battle table and the player's progress.
 * fillData works out whether the battle is locked, open or passed and keeps its ids, which a touch
 * on the button then hands to fOnClick.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vBuildingClassItem.prefab';

interface Context {
  fOnClick?(stageId: number, battleId: number): void;
}

/** A battle in the list of a building. */
export class vBuildingClassItem extends view<typeof prefab, Context>() {
  /**
   * May stay null; the building dialog sets it on each cell before it calls fillData.
   */
  fOnClick = this.context.fOnClick ?? null;
  private battleId = 0;
  private stageId = 0;
  private bLocked = false;

  @requireResourceLoaded
  fillData(battleId: number): void {
    this.battleId = battleId;
    if (battleId === 1) game.mgrGuide.registerGuideNode('vGameZintBuildingClassDialog.buttonClass', this.buttonFight.node);
    const row = cfg.get_sand_table_battle_db(battleId);
    if (!row) return;
    const progress = game.mgrSandTable.getBuildingProgress(row.buildingId);
    // Progress is the room that is open now: at 3, rooms 1 and 2 are passed, 3 can be fought and 4
    // is locked.
    this.bLocked = row.roomId > progress;
    this.nodeLocked.active = this.bLocked;
    this.buttonFight.node.active = !this.bLocked;
    const bPassed = row.roomId < progress;
    this.nodePassed1.active = bPassed;
    this.nodePassed2.active = bPassed;
    this.stageId = row.stageId;
    this.labelEnemyName.string = row.name;
    this.labelEnemyDesc.string = row.desc1;
    if (row.icon) this.spriteHeader.loadSpriteFrameAdaptDouble(row.icon);
    // First-win rewards lead the list and their number is passed along, which is how rewards can
    // tell them apart. Once the battle is won, the number is 0.
    const first = game.mgrSandTable.checkIfRubClass(battleId) ? [] : row.firstPassRewards;
    this.rewards.show([...first, ...row.normalRewards], first.length);
  }
  onTouchButtonFight(): void {
    game.mgrGuide.trySendMsg('vGameZintBuildingClassDialog.buttonClass.click');
    if (this.bLocked) game.mgrTip.showMsgTip('需要先通关前面的关卡哦！');
    else this.fOnClick?.(this.stageId, this.battleId);
  }
}

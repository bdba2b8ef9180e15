/*
 * Lists the battles of one building and opens the fighter selection for a battle or for its boss.
 * Loading fills the list and sets up a listener that redraws it, and the boss button with it, when
 * progress changes. If no battle has been won in any building, the guide opens on top.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { BossDbRow } from '../rows';
import type { vBuildingClassItem } from './vBuildingClassItem';
import type prefab from './vGameZintBuildingClassDialog.prefab';

/** The battles of a building, in their order. */
export class vGameZintBuildingClassDialog extends dialog<typeof prefab, { buildingId: number }>() {
  override onResourceLoaded(): void {
    const { buildingId = 1 } = this.context;
    this.labelTitle.string = cfg.get_building_db(buildingId)?.name ?? '';
    const battles = Object.values(cfg.get_sand_table_battle_db_map()).filter((row) => row.buildingId === buildingId);
    this.labelClassDesc.string = battles.map(({ name }) => name).join('、');
    this.nodeList
      .setCells('vBuildingClassItem', (cell: vBuildingClassItem, id: number) => {
        // The cell reports only ids, so the choice of the next dialog stays here.
        cell.fOnClick = (stageId, battleId) => game.mgrDirector.openDialog('vGameZintSelectFighterDialog', { stageId, battleId });
        cell.fillData(id);
      })
      .setDatas(battles.map(({ id }) => id));
    this.refreshBoss();
    MsgHandler.registerListeners(this, {
      MSG_ZINT_REFRESH_BUILDING_CLASS: () => {
        // Locks, passed marks and first-win rewards all depend on progress, so the cells have to
        // be filled again.
        this.nodeList.refreshActiveCells();
        this.refreshBoss();
      },
    });
    // The sand table is explained until the player has won a battle.
    if (Object.values(cfg.get_sand_table_battle_db_map()).every(({ id }) => !game.mgrSandTable.checkIfRubClass(id)))
      game.mgrDirector.openDialog('vGameZintBuildingGuideDialog', { fOnClose: () => game.mgrGuide.trySendMsg('vGameZintBuildingGuideDialog.close') });
  }
  /** The boss of this building. He can be fought when all its battles are won. */
  private get boss(): BossDbRow | undefined {
    return Object.values(cfg.get_boss_db_map()).find((row) => row.buildingId === this.context.buildingId);
  }
  private refreshBoss(): void {
    // Hidden for a building without a boss, and until its progress is exactly 100.
    this.buttonBoss.node.active = this.boss !== undefined && game.mgrSandTable.getRubClassProgress(this.boss.buildingId) === 100;
  }
  onTouchButtonBoss(): void {
    // Passes only bossId, without stageId or battleId, unlike the battles in the list.
    if (this.boss) game.mgrDirector.openDialog('vGameZintSelectFighterDialog', { bossId: this.boss.id });
  }
  override onTouchButtonClose(): void {
    this.closeDialog();
    // Sent only on closing by this button, after the dialog has begun to close.
    MsgHandler.sendMsg('MSG_ZINT_FINISH_STAGE');
  }
}

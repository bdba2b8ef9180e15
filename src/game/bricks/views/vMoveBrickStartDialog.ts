import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMoveBrickStartDialog.prefab';

const GAIN = 0x34b83c;
const COST = 0xc82b2b;
/** From this stage of the flood on, the site looks different. */
const BROKEN_TOWN = 3;

/** What the work is, what it costs, and the way in. */
export class vMoveBrickStartDialog extends dialog<typeof prefab, { angentPersent?: number; fOnJobStart?: () => void }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { openStartTime, openEndTime, workUseTime, full, health } = cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!;
    this.labelCanWorkTime.string = `${openStartTime}:00-${openEndTime}:00`;
    this.labelWorkTime.string = String(workUseTime);
    this.showChange(this.spriteProp2, this.labelProp2, full);
    this.showChange(this.spriteProp3, this.labelProp3, health);
    const role = game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvMoveBrickStartDialog_role);
    if (role) this.spriteRole.loadSpriteFrame(role);
    game.mgrGuide.registerGuideNode('vStartWorkDialog.buttonStart', this.buttonStart.node);
  }
  private showChange(node: Node, label: Label, change: number): void {
    node.active = change !== 0;
    label.string = change > 0 ? `+${change}` : String(change);
    label.node.color = change > 0 ? GAIN : COST;
  }

  onTouchButtonStart(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    game.mgrGuide.trySendMsg('vStartWorkDialog.ClickButtonStart');
    if (!game.mgrMoveBrick.checkCanMoveBrick()) return;
    this.context.fOnJobStart?.();
    this.closeDialog();
    game.mgrJob.acceptJob(E_JOB_ID.moveBrick, this.context.angentPersent ?? 0);
    const broken = game.mgrCataclysm.getCataclysmStage() >= BROKEN_TOWN;
    game.mgrDirector.openDialog(broken ? 'vMoveBrickGameDialogV2ForBreak' : 'vMoveBrickGameDialogV2', {}, true);
  }
}

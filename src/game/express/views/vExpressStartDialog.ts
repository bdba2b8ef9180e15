import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { OwnPortrait } from '@/world/role/OwnPortrait';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vExpressStartDialog.prefab';

/** Explains the work at the station, and begins a shift. */
export class vExpressStartDialog extends dialog<typeof prefab, { fOnJobStart?: () => void }>() {
  override onResourceLoaded(): void {
    const { getAttri, PLAYER_ATTRI } = game.mgrPlayerAttribute;
    const { openStartTime, openEndTime } = cfg.get_express_title_db(game.mgrExpress.getCurLv())!;
    new OwnPortrait(this.spriteRole).showFor(GAME_ROLE_DIF_RES_DB_ID.kvExpressStartDialog_role);
    this.labelStrength.string = String(getAttri(PLAYER_ATTRI.power));
    this.labelSkill.string = String(getAttri(PLAYER_ATTRI.skill));
    this.labelSkillAdd.string = ` (经验加成${game.mgrExpress.getSkillExpAdd()}%)`;
    this.labelCanWorkTime.string = hoursText(openStartTime, openEndTime);
  }
  onTouchButtonStart(): void {
    if (this.bClosing || !game.mgrExpress.checkCanBeginJob()) return;
    this.context.fOnJobStart?.();
    this.closeDialog();
    game.mgrDirector.openDialog('vExpressGameDialog', {}, true);
  }
}

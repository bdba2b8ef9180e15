import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showEarnings } from '../earnings';
import type prefab from './vInvestDetailItem.prefab';

/** A share of the player's in the list. */
export class vInvestDetailItem extends view<typeof prefab>() {
  private industryId = 0;
  private fOnDialogClose: (() => void) | undefined;

  @requireResourceLoaded
  fillData(industryId: number, fOnChanged?: () => void): void {
    const { name, icon } = cfg.get_investment_industry_db(industryId)!;
    const { restPrincipal, yesEarnings } = game.mgrInvest.getInvestedInfo(industryId)!;
    this.industryId = industryId;
    this.fOnDialogClose = fOnChanged;
    if (icon) this.spriteIcon.loadSpriteFrame(icon);
    this.labelName.string = name;
    this.labelRest.string = String(restPrincipal);
    showEarnings(this.labelYesEarnings, yesEarnings);
  }
  onTouchButtonItem(): void {
    game.mgrDirector.openDialog('vInvestIndustryDialog', { industryId: this.industryId, fOnDialogClose: this.fOnDialogClose });
  }
}

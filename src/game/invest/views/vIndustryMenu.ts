import { cfg } from '@/cfg';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vIndustryMenu.prefab';

/** A trade in which shares can be bought. */
export class vIndustryMenu extends view<typeof prefab>() {
  private industryId = 0;
  private fOnChanged: (() => void) | null = null;

  @requireResourceLoaded
  fillData(industryId: number, fOnChanged: () => void): void {
    const { name, icon, desc } = cfg.get_investment_industry_db(industryId)!;
    this.industryId = industryId;
    this.fOnChanged = fOnChanged;
    this.spriteIcon.loadSpriteFrame(icon);
    this.labelName.string = name;
    this.labelDesc.string = desc;
    this.labelInvest.string = game.mgrInvest.isInvested(industryId) ? '打理' : '入股';
  }

  onTouchButtonInvest(): void {
    const { mgrInvest, mgrBag, mgrDirector, mgrTip, GameProxy } = game;
    const { industryId } = this;
    if (mgrInvest.isInvested(industryId)) {
      mgrDirector.openDialog('vInvestIndustryDialog', { industryId, fOnDialogClose: () => this.fOnChanged?.() });
      return;
    }
    const [least, most] = mgrInvest.baseConfig.investRange;
    const purse = Math.floor(mgrBag.gold);
    if (purse < least) mgrTip.showMsgTip(`最少要投${least}块!`);
    else GameProxy.openNumBoard(Math.min(most, purse), (amount) => this.invest(amount));
  }
  private invest(amount: number): void {
    const { mgrInvest, mgrTip } = game;
    const [least] = mgrInvest.baseConfig.investRange;
    if (amount < least) {
      mgrTip.showMsgTip(`最少要投${least}块!`);
      return;
    }
    spend(amount, () => {
      mgrInvest.investIndustry(this.industryId, amount);
      this.fOnChanged?.();
    });
  }
}

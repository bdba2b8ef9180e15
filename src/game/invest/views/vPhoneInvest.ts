import { cfg } from '@/cfg';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { showEarnings } from '../earnings';
import type { vIndustryMenu } from './vIndustryMenu';
import type { vInvestDetailItem } from './vInvestDetailItem';
import type prefab from './vPhoneInvest.prefab';

/** The app 合伙人: trades with shares to buy, and the player's own investments. */
export class vPhoneInvest extends phoneAppView<typeof prefab>() {
  override onResourceLoaded(): void {
    this.tabs.fOnChosen = (page) => this.showPage(page);
    this.reuseListIndustry.setCells('vIndustryMenu', (item: vIndustryMenu, id: number) => item.fillData(id, () => this.refresh()));
    this.reuseListInvested.setCells('vInvestDetailItem', (item: vInvestDetailItem, id: number) => item.fillData(id, () => this.refresh()));
    this.refresh();
    super.onResourceLoaded();
  }
  override doShow(): void {
    this.refresh();
    this.tabs.choose(0);
    this.showPage(0);
  }
  private showPage(page: number): void {
    this.nodePageNews.active = page === 0;
    this.nodePageInvest.active = page === 1;
  }
  private refresh(): void {
    // The phone may have been closed before the dialog that was open above it.
    if (!this.isValid) return;
    const { mgrInvest } = game;
    const industries = Object.values(cfg.get_investment_industry_db_map()).filter(({ bSetUp }) => !bSetUp);
    const invested = mgrInvest.getInvestedIndustryIds();
    this.reuseListIndustry.setDatas(industries.map(({ id }) => id));
    this.reuseListInvested.setDatas(invested);
    this.nodeNothing.active = invested.length === 0;
    const [least] = mgrInvest.baseConfig.investRange;
    const { win, lose } = mgrInvest.riskOfShares();
    this.labelTerms.string = `${least}块起投，一天最多赚${win}%、亏${lose}%`;
    this.labelTotal.string = formatNumToStr(mgrInvest.getTotalInvestmentAmount());
    showEarnings(this.labelYesEarnings, mgrInvest.getTotalYesEarnings());
  }
}

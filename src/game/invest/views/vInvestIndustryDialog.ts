import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { PlanPages } from '../PlanPages';
import type prefab from './vInvestIndustryDialog.prefab';

/** The player's share in a trade. */
export class vInvestIndustryDialog extends dialog<typeof prefab, { industryId: number }>() {
  private plans!: PlanPages;

  override onResourceLoaded(): void {
    const { industryId } = this.context;
    const { mgrInvest, mgrTip } = game;
    this.labelTitle.string = cfg.get_investment_industry_db(industryId)!.name;
    this.plans = new PlanPages(
      this,
      {
        info: () => mgrInvest.getInvestedInfo(industryId),
        change: (strategyId) => mgrInvest.changeStrategy(industryId, strategyId),
        advise: () => mgrInvest.generateAdStrategyId1(industryId),
        draw: () => mgrInvest.investDrawing(industryId),
      },
      () => this.closeDialog(),
    );
    this.tabs.fOnChosen = (page) => {
      if (page === 1 && !this.plans.hasSummary()) {
        mgrTip.showMsgTip('投资第一天暂无昨日汇总哦!');
        this.tabs.choose(0, true);
        return;
      }
      this.nodePagePlan.active = page === 0;
      this.nodePageSummary.active = page === 1;
    };
  }
  override onDestroy(): void {
    this.plans?.leave();
    super.onDestroy();
  }

  onTouchButtonExit(): void {
    game.mgrTip.alertLoss('提示', '确定要退出该行业的投资吗,退出将归还剩余本金', '取消', '确定', () => {
      game.mgrInvest.exitInvestment(this.context.industryId);
      this.closeDialog();
    });
  }
}

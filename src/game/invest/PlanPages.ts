/*
 * Fills the pages of one venture and passes the player's decisions to the Deal it was given, which
 * holds the figures. The constructor draws every page from info(), so a venture must exist by
 * then. Later steps read info() again after changing the deal, so each redraw shows the figures as
 * they stand. The owner must call leave() at the end, as the constructor registers message
 * listeners.
 */
import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { show } from '@/kit/build';
import type { Bound } from '@/kit/piece';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { Venture } from './mgrInvest';
import type { planPage, principalLine, summaryPage } from './pages';

const EXPERT = 'video_ask_experts';
const SLOTS = [1, 2, 3] as const;
/** Number of passer-by figures, from `p1` on. */
const PASSERS_BY = 20;

type View = Bound<typeof planPage> & Bound<typeof summaryPage> & Bound<ReturnType<typeof principalLine>>;
/** The share or shop that the pages show. */
export interface Deal {
  info(): Venture | null;
  change(strategyId: number): void;
  advise(): void;
  draw(): void;
  /** Returns further figures of yesterday's result. */
  more?(): string[];
  /**
   * Puts a plus before gains and a minus before the plan's cost.
   */
  signed?: boolean;
}

/**
 * Gives an empty text for an id without a row, which is how the constructor blanks a slot that has
 * no strategy.
 */
const planText = (strategyId: number, between = ''): string => {
  const row = cfg.get_investment_strategy_db(strategyId);
  return row ? `${row.desc}${between}(消耗${row.cost}块)` : '';
};

/** Pages with the news, the plan, yesterday's result and the value: the same for a share and for the player's shop. */
export class PlanPages {
  private readonly strategyIds: number[];
  /**
   * The plan when the pages were opened; picking it again offers nothing to confirm.
   */
  private readonly originStrategyId: number;
  /**
   * Stays -1 until the player touches a plan.
   */
  private curSelectIndex = -1;

  constructor(
    private readonly view: View,
    private readonly deal: Deal,
    private readonly close: () => void,
  ) {
    const { industryNewsId, strategyId } = deal.info()!;
    const news = cfg.get_industry_new_db(industryNewsId);
    this.strategyIds = (news?.strategyIds ?? []).slice(0, SLOTS.length);
    this.originStrategyId = strategyId;
    view.labelNews.string = news?.desc ?? '';
    for (const [i, n] of SLOTS.entries()) {
      view[`buttonStrategy${n}`].node.active = i < this.strategyIds.length;
      view[`labelStrategy${n}`].string = planText(this.strategyIds[i] ?? 0, '\n');
      show(view[`spriteStrategy${n}`], cfg.get_investment_strategy_db(this.strategyIds[i] ?? 0)?.icon ?? '');
      view[`buttonStrategy${n}`].registerOnTouchCallback(() => this.select(i));
    }
    const on = (button: { registerOnTouchCallback(call: (touch: Touch) => void): void }, call: () => void) =>
      button.registerOnTouchCallback(() => call());
    on(view.buttonPlanSure, () => this.confirm());
    on(view.buttonAdvice, () => game.mgrAd.triggerAdEvent(EXPERT, {}, true));
    on(view.buttonDraw, () => this.askToDraw());
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The message also comes for other ad events, which must not bring advice here.
        if (adEventId !== EXPERT) return;
        // Has to come before showAdvice(), which reads the advised plan back from the deal.
        deal.advise();
        this.showAdvice();
      },
    });
    if (this.mayAsk()) game.mgrSdk.statisVideoPointEvent(EXPERT, 1);
    this.showFront();
    this.showSelection();
    this.showAdvice();
    this.showSummary();
    this.showPrincipal();
  }
  leave(): void {
    MsgHandler.removeListeners(this);
  }

  // ——— today

  /** Shows the customers before the shop: three after a good day, one after a bad one. */
  private showFront(): void {
    const { industryNewsId, yesIndustryNewsId, yesBWin } = this.deal.info()!;
    this.view.labelFront.string = cfg.get_investment_industry_db(cfg.get_industry_new_db(industryNewsId)?.industryId ?? 0)?.name ?? '';
    // Without news from yesterday there is no result to judge by, so two customers come.
    const come = yesIndustryNewsId ? (yesBWin ? 3 : 1) : 2;
    // The look depends on the news id alone, so the same news brings the same people. Id 15 gives
    // p16, p3 and p10: 15, 22 and 29 modulo 20, plus 1. The steps of 7 keep the three different.
    for (const [i, n] of SLOTS.entries()) if (i < come) this.view[`figureGuest${n}`].show(`p${1 + ((industryNewsId + 7 * i) % PASSERS_BY)}`);
  }

  private select(index: number): void {
    this.curSelectIndex = index;
    this.showSelection();
  }
  private showSelection(): void {
    // Before the first touch the deal's current plan is marked, or none if today's news doesn't
    // offer it.
    const chosen = this.curSelectIndex >= 0 ? this.curSelectIndex : this.strategyIds.indexOf(this.deal.info()!.strategyId);
    for (const [i, n] of SLOTS.entries()) {
      this.view[`nodeSelect${n}`].active = i === chosen;
      this.view[`labelStrategy${n}`].node.color = i === chosen ? color.plateDark : color.ink;
    }
    // Shown only for a touched plan that differs from the original, which also guarantees
    // confirm() a valid index.
    this.view.buttonPlanSure.node.active = this.curSelectIndex >= 0 && this.strategyIds[this.curSelectIndex] !== this.originStrategyId;
  }
  private confirm(): void {
    this.deal.change(this.strategyIds[this.curSelectIndex]!);
    this.close();
  }
  private mayAsk(): boolean {
    return !this.deal.info()?.adStrategyId && game.mgrAd.preCheckCanTriggerAdEvent(EXPERT);
  }
  private showAdvice(): void {
    const advice = this.deal.info()?.adStrategyId;
    this.view.buttonAdvice.node.active = this.mayAsk();
    // Without the check for advice, an unused slot would match missing advice, as both are
    // undefined.
    for (const [i, n] of SLOTS.entries()) this.view[`nodeBest${n}`].active = Boolean(advice) && this.strategyIds[i] === advice;
  }

  // ——— yesterday

  hasSummary(): boolean {
    return Boolean(this.deal.info()?.yesIndustryNewsId);
  }
  private showSummary(): void {
    const { view, deal } = this;
    const { yesIndustryNewsId, yesStrategyId, yesBWin, yesEarnings, yesMakeMoney } = deal.info()!;
    const row = cfg.get_investment_strategy_db(yesStrategyId);
    // Nothing is written without news from yesterday or a known plan; hasSummary() tests only the
    // news.
    if (!yesIndustryNewsId || !row) return;
    const write = (amount: number) => `${deal.signed && amount > 0 ? '+' : ''}${formatNumToStr(amount)}`;
    view.labelYesNews.string = cfg.get_industry_new_db(yesIndustryNewsId)?.desc ?? '';
    show(view.spriteYesStrategy, row.icon);
    view.labelYesStrategy.string = planText(yesStrategyId);
    view.labelYesResult.string = yesBWin ? row.winDesc : row.loseDesc;
    view.labelYesEarnings.string = `昨日收益:${write(yesEarnings)}`;
    // Earnings of zero count as good and take the green colour.
    view.labelYesEarnings.node.color = yesEarnings >= 0 ? color.leafDark : color.tomatoDark;
    const cost = `策略花费:${deal.signed ? '-' : ''}${formatNumToStr(row.cost)}`;
    view.labelYesFigures.string = [`策略收益:${write(yesMakeMoney)}`, cost, ...(deal.more?.() ?? [])].join('    ');
  }

  // ——— the value

  private showPrincipal(): void {
    const { principal, restPrincipal } = this.deal.info()!;
    this.view.labelPrincipal.string = `投入本金:${formatNumToStr(principal)}    剩余本金:${formatNumToStr(restPrincipal)}`;
    // Only the surplus over the principal can be drawn, so the button is hidden when there is
    // none.
    this.view.buttonDraw.node.active = principal < restPrincipal;
  }
  private askToDraw(): void {
    const { principal, restPrincipal } = this.deal.info()!;
    // Tested again on touch, since the figures may have changed after the button was drawn.
    if (principal >= restPrincipal) {
      game.mgrTip.showMsgTip('暂无收益!');
      return;
    }
    // With a principal of 500 and 620 remaining, the question names 120.
    const question = `确定要提取投入本金之外的收益吗?本次提现共${formatNumToStr(restPrincipal - principal)}块`;
    game.mgrTip.alertPrompt2('提示', question, '取消', '确定', null, () => {
      this.deal.draw();
      this.showPrincipal();
    });
  }
}

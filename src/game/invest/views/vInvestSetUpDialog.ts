import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { exact } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import { Directions } from '../Directions';
import { PlanPages } from '../PlanPages';
import type prefab from './vInvestSetUpDialog.prefab';
import type { vInvestStaffItem } from './vInvestStaffItem';

const SUMMARY = 1;
const POSITIONS = [0, 1] as const;

/** The player's shop, 永兴妙妙屋. */
export class vInvestSetUpDialog extends dialog<typeof prefab>() {
  private plans!: PlanPages;

  override onResourceLoaded(): void {
    const { mgrCataclysm2, mgrInvest, mgrTip } = game;
    // After the flood the shop goes on selling in the mud, like all others in town.
    if (mgrCataclysm2.isAterCataclysm() && mgrCataclysm2.getRebuildingTotalProgress() < 1)
      this.keeper.say('水退了，柜台擦了三遍。照常开门，客人踩着泥也来。', 'smile');
    this.plans = new PlanPages(
      this,
      {
        info: () => mgrInvest.getSetUpInfo(),
        change: (strategyId) => mgrInvest.changeSetUpStrategy(strategyId),
        advise: () => mgrInvest.adviseSetUp(),
        draw: () => mgrInvest.setUpDrawing(),
        more: () => {
          const { yesStaffCost, yesStaffEff } = mgrInvest.getSetUpInfo()!;
          return [`租金花费:-${mgrInvest.baseConfig.dailyRent}`, `员工工资:-${yesStaffCost}`, `员工效果:+${yesStaffEff}`];
        },
        signed: true,
      },
      () => this.closeDialog(),
    );
    new Directions(this, mgrInvest.getSetUpInfo()!.industryId, (industryId) => this.askToChange(industryId));
    this.reuseListStaff.setCells('vInvestStaffItem', (item: vInvestStaffItem, place: { staffId: number; staffIndex: number }) =>
      item.fillData(place),
    );
    MsgHandler.registerListeners(this, { MSG_SET_UP_STAFF_CHANGE: () => this.showStaff() });
    this.showStaff();
    const pages = [this.nodePagePlan, this.nodePageSummary, this.nodeDirections, this.nodePageStaff];
    this.tabs.fOnChosen = (chosen) => {
      if (chosen === SUMMARY && !this.plans.hasSummary()) {
        mgrTip.showMsgTip('投资该行业第一天暂无昨日汇总哦!');
        this.tabs.choose(
          pages.findIndex(({ active }) => active),
          true,
        );
      } else for (const [i, page] of pages.entries()) page.active = i === chosen;
    };
  }
  override onDestroy(): void {
    this.plans?.leave();
    super.onDestroy();
  }

  private showStaff(): void {
    const staffIds = game.mgrInvest.getSetUpInfo()?.staffIds ?? [];
    const staff = POSITIONS.flatMap((i) => cfg.get_set_up_staff_db(staffIds[i] ?? 0) ?? []);
    const percent = (of: 'winValue' | 'loseValue') => Math.floor(exact(100 * staff.reduce((all, one) => all + one[of], 0)));
    this.labelStaffCount.string = `(${staff.length}/2)`;
    this.labelStaffEffect.string = `策略盈利 +${percent('winValue')}%    策略亏损 -${percent('loseValue')}%`;
    this.reuseListStaff.setDatas(POSITIONS.map((staffIndex) => ({ staffId: staffIds[staffIndex] ?? 0, staffIndex })));
  }
  private askToChange(industryId: number): void {
    const { mgrTip, mgrInvest, mgrDirector } = game;
    mgrTip.alertPrompt2('提示', '确定要选择该投资方向吗,选择后可在经营情况中修改投资方向', '取消', '确定', null, () => {
      mgrInvest.changeSetUpDirection(industryId);
      mgrTip.showMsgTip('已成功修改投资方向!行业新闻有所变化,需要重新选择经营策略哦!');
      this.closeDialog(true);
      mgrDirector.openDialog('vInvestSetUpDialog');
    });
  }
  onTouchButtonExit(): void {
    game.mgrTip.alertLoss('提示', '确定要关掉永兴妙妙屋吗，剩余本金会全部归还', '取消', '确定', () => {
      game.mgrInvest.exitSetUp();
      this.closeDialog();
    });
  }
}

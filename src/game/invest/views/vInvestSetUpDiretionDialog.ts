import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { Directions } from '../Directions';
import type prefab from './vInvestSetUpDiretionDialog.prefab';

/** The choice of a trade for the player's shop. */
export class vInvestSetUpDiretionDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { setUpPrincipal, dailyRent } = game.mgrInvest.baseConfig;
    new Directions(this, 0, (industryId) => this.ask(industryId), `开张要${setUpPrincipal}块本钱，往后每天${dailyRent}块房租。关店时剩多少退多少。`);
  }
  private ask(industryId: number): void {
    const { mgrInvest, mgrTask, mgrTip, mgrDirector } = game;
    const { setUpPrincipal } = mgrInvest.baseConfig;
    const question = `确定要选择该投资方向吗,选择后可在经营情况中修改投资方向,启动资金为${setUpPrincipal}`;
    mgrTip.alertPrompt2('提示', [question, mgrTask.tellRisks(setUpPrincipal)].filter(Boolean).join('\n'), '取消', '确定', null, () => {
      if (mgrInvest.setUp(industryId)) {
        mgrDirector.openDialog('vInvestSetUpStaffDialog');
        mgrTip.showMsgTip('接下来可以尝试招聘员工啦!');
      }
      this.closeDialog();
    });
  }
}

import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMedalDialog.prefab';
import type { vMedalPlayMethodItem } from './vMedalPlayMethodItem';

/** The player with their three best medals, and the list of all. */
export class vMedalDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrGame, mgrAccount, mgrCataclysm2, mgrGameRole } = game;
    this.nodeRole.show(mgrGameRole.figure, 'ty_idle');
    this.labelHeight.string = `${mgrGame.getHeight()}cm`;
    this.labelWeight.string = mgrGame.isShowedTall() ? '62kg' : '58kg';
    this.labelAccount.string = mgrAccount.isHaveAccount() ? mgrAccount.getFullAccountIdZero() : '未获得邮件编码';
    this.labelEnfluence.string = String(Math.floor(mgrCataclysm2.calcInfluence()));
    this.labelHaveMedalNum.string = String(mgrCataclysm2.getHaveMedalNum());
    const ids = Object.values(cfg.get_play_method_db_map()).map(({ id }) => id);
    this.nodeList.setCells('vMedalPlayMethodItem', (cell: vMedalPlayMethodItem, id: number) => cell.fillData(id));
    this.nodeList.setDatas(ids);
    // The player wears the three medals that take longest to earn.
    const worn = ids.flatMap((id) => mgrCataclysm2.getMedalIds(id, true).map((medalId, i) => [i, medalId] as const)).sort(([a], [b]) => b - a);
    for (const n of [1, 2, 3] as const) {
      const medal = worn[n - 1];
      this[`nodePinned${n}`].active = medal !== undefined;
      if (medal) show(this[`spritePinned${n}`], cfg.get_item_template_db(medal[1])!.icon);
    }
  }
}

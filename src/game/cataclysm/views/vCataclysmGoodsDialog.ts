import { cfg } from '@/cfg';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vCataclysmCompensateItem } from './vCataclysmCompensateItem';
import type prefab from './vCataclysmGoodsDialog.prefab';

const SHARE = 5;

/** The table before the office, from which the player may take five things a day. */
export class vCataclysmGoodsDialog extends dialog<typeof prefab>() {
  private chosen: number[] = [];

  override onResourceLoaded(): void {
    const { mgrCataclysm2 } = game;
    this.chosen = mgrCataclysm2.isReceivedToday() ? [...mgrCataclysm2.todayReceivedGoodsIds] : [];
    this.nodeList.setCells('vCataclysmCompensateItem', (cell: vCataclysmCompensateItem, goodId: number) => {
      const [itemId, amount] = cfg.get_influence_goods_db(goodId)!.item;
      cell.context.fOnClick = () => this.choose(goodId);
      cell.fillData(itemId, this.chosen.includes(goodId) ? itemId : 0, amount);
    });
    this.nodeList.setDatas(mgrCataclysm2.getTodayGoodsIds().filter((goodId) => cfg.get_influence_goods_db(goodId)));
    for (const id of [1, 2] as const) {
      this[`subsidy${id}`].fOnTake = () => {
        if (game.mgrCataclysm3.receiveSubsidy(id)) this.showSubsidies();
      };
    }
    this.showSubsidies();
    this.showChosen();
  }
  private showSubsidies(): void {
    const { mgrCataclysm3 } = game;
    for (const id of [1, 2] as const) {
      const { name, rewards } = cfg.get_cataclysm_subsidy_db(id)!;
      const bOpen = mgrCataclysm3.getCanReceiveSubsidyRewards(id).length > 0;
      const state = mgrCataclysm3.isReceivedSubsidy(id) ? 'taken' : bOpen ? 'ready' : 'locked';
      this[`subsidy${id}`].show({ icon: cfg.get_item_template_db(rewards[0]![0])!.icon, name, amount: rewards[0]![1] }, state);
    }
  }

  private choose(goodId: number): void {
    if (game.mgrCataclysm2.isReceivedToday()) return;
    if (this.chosen.includes(goodId)) this.chosen = this.chosen.filter((one) => one !== goodId);
    else if (this.chosen.length < SHARE) this.chosen.push(goodId);
    else game.mgrTip.showMsgTip('五样够了，先放下一样。');
    this.showChosen();
  }
  private showChosen(): void {
    const bTaken = game.mgrCataclysm2.isReceivedToday();
    this.nodeList.refreshActiveCells();
    this.labelChosen.string = bTaken ? '' : `拿了 ${this.chosen.length}/${SHARE} 样`;
    this.buttonTake.node.active = !bTaken;
    lookLike(this.buttonTake, this.chosen.length < SHARE ? 'off' : 'main');
    this.nodeTaken.active = bTaken;
  }
  onTouchButtonTake(): void {
    if (this.chosen.length < SHARE) game.mgrTip.showMsgTip(`还能拿 ${SHARE - this.chosen.length} 样。`);
    else if (game.mgrCataclysm2.tryReceiveTodayGoodId(this.chosen)) this.showChosen();
  }
}

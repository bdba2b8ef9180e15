/*
 * Lists all game types, closed ones included, and preselects the first open one. Taps travel from
 * a cell's context to `select`, which refuses closed types, updates the description and redraws
 * the cells. The owner hears of the choice when the player confirms.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatMoney } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import { likesOf } from '../likes';
import type { ProducerGameTypeRow } from '../rows';
import type prefab from './vProducerFlowType.prefab';
import type { vProducerFlowTypeItem } from './vProducerFlowTypeItem';

/** Chooses the kind of game. The players of each kind want something else. */
export class vProducerFlowType extends view<typeof prefab, { fOnClick?(typeId: number): void }>() {
  private selectId = 0;

  override onResourceLoaded(): void {
    this.labelBudget.string = `当前预算:${formatMoney(game.mgrProducer.getInfo()?.budget ?? 0)}`;
    const types = Object.values(cfg.get_producer_game_type_db_map());
    this.nodeList
      .setCells('vProducerFlowTypeItem', (item: vProducerFlowTypeItem, { id }: ProducerGameTypeRow) => {
        item.context.fOnClick = (typeId) => this.select(typeId);
        item.fillData(id, this.selectId);
      })
      .setDatas(types);
    // Runs after `setDatas`, because `select` refreshes the cells of the list. If every type is
    // closed, `selectId` stays 0 and confirming shows a tip.
    const first = types.find(({ bClose }) => !bClose);
    if (first) this.select(first.id);
  }
  private select(typeId: number): void {
    const { bClose, desc } = cfg.get_producer_game_type_db(typeId)!;
    // Returns before anything changes, so a tap on a closed type leaves the earlier choice and its
    // description in place.
    if (bClose) {
      game.mgrTip.showMsgTip('暂未开放');
      return;
    }
    this.selectId = typeId;
    this.labelDesc.string = `玩家：“${desc}”　最看重：${likesOf(typeId)}`;
    this.nodeList.refreshActiveCells();
  }
  onTouchButtonSure(): void {
    if (this.selectId) this.context.fOnClick?.(this.selectId);
    else game.mgrTip.showMsgTip('请选择一个');
  }
}

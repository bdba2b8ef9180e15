/*
 * Lists the themes that belong to the project's game type and lets the player pick one. A tap in a
 * cell comes back through the cell's context to `select`, which redraws the cells with the new
 * choice. Nothing is reported to the owner until the player confirms.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatMoney } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type { ProducerGameThemeRow } from '../rows';
import type prefab from './vProducerFlowTheme.prefab';
import type { vProducerFlowThemeItem } from './vProducerFlowThemeItem';

/** Chooses the game's theme and its hero. */
export class vProducerFlowTheme extends view<typeof prefab, { fOnClick?(themeId: number): void }>() {
  /**
   * 0 means that nothing is chosen yet; confirming then shows a tip instead of calling back.
   */
  private selectId = 0;

  override onResourceLoaded(): void {
    const info = game.mgrProducer.getInfo();
    this.labelBudget.string = `当前预算:${formatMoney(info?.budget ?? 0)}`;
    this.labelDesc.string = '挑一个，它会跟着你们很久。';
    this.nodeList
      .setCells('vProducerFlowThemeItem', (item: vProducerFlowThemeItem, { id }: ProducerGameThemeRow) => {
        item.context.fOnClick = (themeId) => this.select(themeId);
        item.fillData(id, this.selectId);
      })
      .setDatas(Object.values(cfg.get_producer_game_theme_db_map()).filter(({ type }) => type === info?.typeId));
  }
  private select(themeId: number): void {
    this.selectId = themeId;
    this.labelDesc.string = cfg.get_producer_game_theme_db(themeId)!.desc;
    // The cells get `selectId` as an argument when they are filled, so they must be filled again
    // to move the highlight.
    this.nodeList.refreshActiveCells();
  }
  onTouchButtonSure(): void {
    if (this.selectId) this.context.fOnClick?.(this.selectId);
    else game.mgrTip.showMsgTip('请选择一个');
  }
}

import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHudFarmItem.prefab';

/** From this part on a tool should be thought of. */
const WORN = 0.5;

export class vHudFarmItem extends view<typeof prefab>() {
  private fOnClick: () => void = () => {};

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number, choose: (itemId: number) => void): void {
    const tool = cfg.get_farm_tool_db(itemId);
    show(this.spriteIcon, (tool ?? cfg.get_farm_gene_db(itemId) ?? cfg.get_item_template_db(itemId))?.icon ?? '');
    this.labelAmount.string = `x${game.mgrBag.getItemAmount(itemId)}`;
    this.nodeSelect.active = itemId === selectedId;
    this.showSeason(itemId);
    this.nodeBar.active = tool !== undefined;
    const left = tool?.durability ? (game.mgrBag.getItemData(itemId)?.param?.durability ?? 0) / tool.durability : 1;
    this.progressBar.progress = left;
    this.progressBar.bar!.color = left > WORN ? color.leaf : color.tomato;
    this.fOnClick = () => choose(itemId);
  }
  /** A seed whose time has not come is pale, and says when it will. */
  private showSeason(itemId: number): void {
    const [season] = cfg.get_farm_seed_db(itemId)?.canPlantSeasons ?? [];
    const bWaits = season !== undefined && !game.mgrFarm.isSeasonOk(itemId);
    this.spriteIcon.node.opacity = bWaits ? 120 : 255;
    this.spriteSeason.node.active = bWaits;
    if (bWaits) show(this.spriteSeason, `icon/season${season}`);
  }
  onTouchButtonCell(touch: Touch): void {
    if (touch.isClick()) this.fOnClick();
  }
}

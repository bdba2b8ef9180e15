import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFellingToolItem.prefab';

/** At this share of its durability an axe should be replaced, so the bar turns red. */
const LOW_DURABILITY = 0.3;
/** Least length of the bar, so that the last stroke can be seen. */
const MIN_BAR_LENGTH = 0.01;

export class vFellingToolItem extends view<typeof prefab, { fOnClick?: (axeId: number) => void }>() {
  private axeId = 0;

  @requireResourceLoaded
  fillData(axeId: number, selectedId: number): void {
    const tool = cfg.get_farm_tool_db(axeId);
    this.axeId = tool ? axeId : 0;
    for (const part of [this.spriteIcon.node, this.labelName.node, this.labelAmount.node, this.nodeBar]) part.active = tool !== undefined;
    this.nodeSelect.active = tool !== undefined && axeId === selectedId;
    if (!tool) return;
    show(this.spriteIcon, tool.icon);
    this.labelName.string = cfg.get_item_template_db(axeId)!.name;
    this.labelAmount.string = `x${game.mgrBag.getItemAmount(axeId)}`;
    const left = (game.mgrBag.getItemData(axeId)?.param?.durability ?? 0) / (tool.durability ?? 1);
    this.progressBar.progress = Math.max(MIN_BAR_LENGTH, Math.min(1, left));
    this.progressBar.bar!.color = left > LOW_DURABILITY ? color.leaf : color.tomato;
  }
  onTouchButtonCell(): void {
    if (this.axeId) this.context.fOnClick?.(this.axeId);
  }
}

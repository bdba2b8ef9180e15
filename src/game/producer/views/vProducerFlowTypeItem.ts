/*
 * Shows one game type, open or closed, and reports taps on it. The owner passes in the selected id
 * and also handles taps on closed types, which are reported like the others.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vProducerFlowTypeItem.prefab';

export class vProducerFlowTypeItem extends view<typeof prefab, { fOnClick?(typeId: number): void }>() {
  private typeId = 0;

  @requireResourceLoaded
  fillData(typeId: number, selectId: number): void {
    this.typeId = typeId;
    const { name, icon, bClose } = cfg.get_producer_game_type_db(typeId)!;
    this.labelName.string = name;
    // Set on every fill, in both directions, so that a cell filled again with another type doesn't
    // keep the former state.
    this.spriteIcon.node.active = !bClose;
    if (!bClose) show(this.spriteIcon, icon);
    this.nodeCloseed.active = bClose;
    this.nodeSelect.active = typeId === selectId;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.typeId);
  }
}

import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { vGambleStoneJade } from './vGambleStoneJade';
import type prefab from './vGambleStoneJadeSellItem.prefab';

/** A jade on the counter, or an empty place. */
export class vGambleStoneJadeSellItem extends view<typeof prefab, { fOnClick?(uuid: number): void }>() {
  jadeUuid = 0;
  private jade: vGambleStoneJade | null = null;

  @requireResourceLoaded
  fillData(uuid: number, selectedUuid: number): void {
    this.jadeUuid = uuid;
    this.nodeJade.active = uuid !== 0;
    this.nodeSelect.active = uuid !== 0 && uuid === selectedUuid;
    if (uuid === 0) return;
    this.jade ??= this.nodeJade.addChild(new vGambleStoneJade());
    this.jade.fillTargetSize(66, 60);
    this.jade.fillJade(uuid);
  }
  onTouchButtonItem(): void {
    if (this.jadeUuid) this.context.fOnClick?.(this.jadeUuid);
  }
}

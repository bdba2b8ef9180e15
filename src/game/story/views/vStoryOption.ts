import type { Touch } from '@/engine/touch';
import { view } from '@/zvframework/view/view';
import type { ExtraOption } from '../mgrStory';
import type prefab from './vStoryOption.prefab';

/** One of the answers. */
export class vStoryOption extends view<typeof prefab, { option: ExtraOption; fOnChosen(): void }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { content, bAd, bTask, bDelivery } = this.context.option;
    this.labelOption.string = content;
    this.adtag.active = Boolean(bAd);
    this.tanhao.active = Boolean(bTask);
    this.waisong.active = Boolean(bDelivery);
  }
  onTouchButton(touch: Touch): void {
    if (touch.isClick()) this.context.fOnChosen();
  }
}

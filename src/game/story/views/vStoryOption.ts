import { view } from '@/zvframework/view/view';
import type { ExtraOption } from '../mgrStory';
import type prefab from './vStoryOption.prefab';

/** As large as they can be on one button. */
const TWO_LINES = { fontSize: 18, lineHeight: 22 } as const;
/** Of the button, beside its words. */
const RIM = 20;

/** One of the answers. */
export class vStoryOption extends view<typeof prefab, { option: ExtraOption; width: number; height?: number | undefined; fOnChosen(): void }>() {
  override onResourceLoaded(): void {
    const { content, bAd, bTask, bDelivery, badge = '' } = this.context.option;
    this.labelOption.string = content;
    if (content.includes('\n')) {
      this.labelOption.set(TWO_LINES);
      this.labelOption.align = 'center';
      const { textWidth, fontSize } = this.labelOption;
      this.labelOption.fontSize = Math.floor(fontSize * Math.min(1, (this.context.width - RIM) / textWidth));
    }
    this.adtag.active = Boolean(bAd);
    this.tanhao.active = Boolean(bTask);
    this.waisong.active = Boolean(bDelivery);
    this.labelBadge.string = badge;
    const { node } = this.button;
    const narrower = (node.width - this.context.width) / 2;
    node.setContentSize(this.context.width, this.context.height ?? node.height);
    this.adtag.x -= narrower;
    this.tanhao.x += narrower;
    this.waisong.x += narrower;
  }
  onTouchButton(): void {
    this.context.fOnChosen();
  }
}

import { Layout } from '@/engine/layout';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { view } from '@/zvframework/view/view';
import type { ExtraOption } from '../mgrStory';
import type prefab from './vStoryOption.prefab';

/** Font of the first line if more stands below it. It is the same for all answers, also on a small screen. */
const NAME = { fontSize: 24, lineHeight: 26 } as const;
const BELOW = { size: 17, lineHeight: 21 } as const;
/** Space on the button beside its words. */
const RIM = 20;

/** One of the answers in a talk. */
export class vStoryOption extends view<typeof prefab, { option: ExtraOption; width: number; height?: number | undefined; fOnChosen(): void }>() {
  override onResourceLoaded(): void {
    const { content, bAd, bTask, bDelivery, bNotNow, badge = '' } = this.context.option;
    const [says = '', ...below] = content.split('\n');
    this.labelOption.string = says;
    if (below.length) this.writeBelow(below.join(' '));
    if (bNotNow) lookLike(this.button, 'off');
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
  /** Writes below the name what the answer costs and brings. */
  private writeBelow(text: string): void {
    const width = this.context.width - RIM;
    this.labelOption.set(NAME);
    const { textWidth } = this.labelOption;
    if (textWidth > width) this.labelOption.fontSize = Math.floor((NAME.fontSize * width) / textWidth);
    const face = this.labelOption.node.parent!;
    face.addChild(words(text, 'label', { ...BELOW, width, overflow: 'shrink', textAlign: 'center', color: color.ink }).node);
    const lines = face.getComponent(Layout)!;
    lines.type = 'column';
    lines.spacingY = 3;
    lines.updateLayout();
  }
  onTouchButton(): void {
    this.context.fOnChosen();
  }
}

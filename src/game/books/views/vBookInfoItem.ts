import { view } from '@/zvframework/view/view';
import type { BookDetailRow } from '../rows';
import type prefab from './vBookInfoItem.prefab';

const TOP = 104;

export class vBookInfoItem extends view<typeof prefab, { data: BookDetailRow }>() {
  override onResourceLoaded(): void {
    const { icon, title, text } = this.context.data;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelTitle.string = title;
    this.labelText.string = text;
    // The text begins at the top of the page, however long it is.
    const { node } = this.labelText;
    node.setAnchorPoint(0.5, 1);
    node.y = TOP;
  }
}

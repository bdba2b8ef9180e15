import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGetBuffDialog.prefab';

/** Shows a buff that was given as a reward; it runs already. */
export class vGetBuffDialog extends dialog<typeof prefab, { buffId: number }>() {
  override onResourceLoaded(): void {
    const row = cfg.get_buff_db(this.context.buffId);
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.richTextDesc.string = row.desc;
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}

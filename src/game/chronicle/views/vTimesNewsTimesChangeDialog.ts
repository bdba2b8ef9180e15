import type { Touch } from '@/engine/touch';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTimesNewsTimesChangeDialog.prefab';

/** On the first morning of an era. */
export class vTimesNewsTimesChangeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { times, name } = game.mgrTimeNews.getCurTimeConfig();
    this.labelEra.node.color = color.plate;
    this.labelEra.string = `第${'一二三四'[times - 1] ?? times}卷 · ${name}`;
  }
  onTouchButtonOk(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}

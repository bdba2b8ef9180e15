import { Label } from '@/engine/label';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { LayerColor } from '@/zvframework/LayerColor';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDebugPickerDialog.prefab';

interface Entry {
  text: string;
  value: unknown;
}
const GREEN = 0x00ff00;

/** A list for testers. Passes the value of the tapped line to `callback`. */
export class vDebugPickerDialog extends dialog<typeof prefab, { conf: readonly Entry[]; callback?: (value: unknown) => void }>() {
  override onResourceLoaded(): void {
    (this.layoutList as ReuseList<Entry>)
      .setCreator((cell) => {
        cell.addChild(new LayerColor(0x000000, 63).setContentSize(cell.width, cell.height));
        const { node } = words('', 'label', { size: 20, color: color.white, width: cell.width - 16, overflow: 'shrink' });
        cell.item = cell.addChild(node);
        registerTouchHandler(cell, (touch) => {
          if (touch.bBegin) node.color = GREEN;
          else if (touch.bEnded || touch.bCancled) node.color = color.white;
          if (touch.isClick()) this.pick(cell.data);
        });
      })
      .setSetter((cell, { text }) => {
        cell.item.getComponent(Label)!.string = text;
      })
      .setDatas(this.context.conf ?? []);
  }

  private pick(entry: Entry): void {
    console.log('click', entry);
    const { callback } = this.context;
    if (typeof callback !== 'function') return;
    this.closeDialog(true);
    callback(entry.value);
  }
}

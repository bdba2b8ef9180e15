import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { registerTouchHandler } from '../touchHandler';
import { DialogBase } from './DialogBase';

/** Names under which callers wait for a view to end. */
const endings = ['fOnFinished', 'callback', 'fOnCompleted'] as const;

/** Stands in for a view that does not exist yet: its name, and a tap that lets the caller go on. */
export class PlaceholderDialog extends DialogBase<{ missing: string }> {
  override _getResourceName(): string {
    return '';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const box = this.addChild(new Node('box')).setContentSize(420, 120);
    const label = box.addComponent(Label);
    label.align = 'center';
    label.set({ fontSize: 22, overflow: 'clamp', string: `${this.context.missing}\n还在装修，点一下继续` });
    registerTouchHandler(box, (touch) => {
      if (!touch.isClick()) return;
      this.closeDialog(true);
      for (const name of endings) {
        const call: unknown = Reflect.get(this.context, name);
        if (typeof call === 'function') call();
      }
    });
  }
}

import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { registerTouchHandler } from '../touchHandler';
import { DialogBase } from './DialogBase';

const INK = 0x4a3346;
/** Names under which callers wait for a view to end. */
const endings = ['fOnFinished', 'callback', 'fOnCompleted'] as const;

/** Stands in for a view that does not exist yet: its name, and a tap that lets the caller go on. */
export class PlaceholderDialog extends DialogBase<{ missing: string }> {
  override _getResourceName(): string {
    return '';
  }

  override onResourceLoaded(): void {
    const box = this.addChild(new Node('box')).setContentSize(440, 120);
    const paper = box.addComponent(Sprite);
    paper.type = 'sliced';
    paper.sizeMode = 'custom';
    paper.loadSpriteFrame('2d/ui/kit/panelSmall');
    const words = box.addChild(new Node()).setContentSize(400, 90);
    words.color = INK;
    const label = words.addComponent(Label);
    label.align = 'center';
    label.set({ fontSize: 20, overflow: 'clamp', string: `${this.context.missing}\n还在装修，点一下继续` });
    registerTouchHandler(box, () => {
      this.closeDialog(true);
      for (const name of endings) {
        const call: unknown = Reflect.get(this.context, name);
        if (typeof call === 'function') call();
      }
    });
  }
}

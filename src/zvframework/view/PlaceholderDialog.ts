import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { registerTouchHandler } from '../touchHandler';
import { DialogBase } from './DialogBase';

const INK = 0x4a3346;
/** Callbacks with which callers wait for the end of a view. */
const endings = ['fOnFinished', 'callback', 'fOnCompleted'] as const;

/** Replaces a view that doesn't exist yet. Shows its name, and a tap lets the caller go on. */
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

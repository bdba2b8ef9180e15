import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { ScleableButton } from '../component/ScleableButton';
import { LayerColor } from '../LayerColor';

const GAP = 4;
/** Least height of a button, because lower ones are hard to hit. */
const MIN_HEIGHT = 44;

/** Buttons for developers, in a grid whose upper left corner is the node. */
export class DebugMenu extends Node {
  constructor(entries: readonly (readonly [label: string, action: () => void])[], width: number, least: number, columns: number) {
    super('DebugMenu');
    const height = Math.max(least, MIN_HEIGHT);
    for (const [i, [text, action]] of entries.entries()) {
      const button = this.addChild(new Node(text)).setContentSize(width, height);
      button.setPosition((i % columns) * (width + GAP) + width / 2, -Math.floor(i / columns) * (height + GAP) - height / 2);
      button.addChild(new LayerColor(0x2f74c0, 220).setContentSize(width, height));
      const words = button.addChild(new Node()).setContentSize(width - 12, height);
      const label = words.addComponent(Label);
      label.align = 'center';
      label.set({ fontSize: 15, overflow: 'shrink', string: text });
      button.addComponent(ScleableButton).registerOnTouchCallback(() => action());
    }
  }
}

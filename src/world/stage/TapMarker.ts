import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { dangerButton, mainButton } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';

const HEIGHT = 46;

/**
 * A button over a person on a stage who can be tapped. It has a layer of its own above the joystick, and follows the person.
 * @piece stage
 */
export class TapMarker {
  private node: Node | null = null;

  constructor(
    private readonly layer: Node,
    private readonly says: string,
    private readonly onTap: () => void,
    private readonly look: { urgent?: boolean; above?: number } = {},
  ) {}

  get isShown(): boolean {
    return this.node?.active ?? false;
  }
  /** Called in each frame. Shows the button over its owner as long as they can be tapped. */
  follow(owner: Node, bShown: boolean): void {
    if (!bShown) {
      if (this.node) this.node.active = false;
      return;
    }
    const node = (this.node ??= this.make());
    if (!node.active) {
      node.active = true;
      stopTweens(node);
      node.scale = 0.3;
      tween(node).to(0.18, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
    }
    node.setPosition(owner.x, owner.y + (this.look.above ?? 120) + HEIGHT / 2);
  }
  private make(): Node {
    const button = (this.look.urgent ? dangerButton : mainButton)('buttonMark', this.says, { height: HEIGHT, width: 26 + 20 * this.says.length });
    const node = this.layer.addChild(button.build());
    node.active = false;
    node.getComponent(ScleableButton)!.registerOnTouchCallback(() => {
      if (this.isShown) this.onTap();
    });
    return node;
  }
  remove(): void {
    this.node?.destroy();
    this.node = null;
  }
}

/*
 * Edits the node handed over by edit or by the context. Number boxes, drag badge and anchor
 * buttons write to the node first; refresh then reads the values back from it, so that boxes,
 * title and drawing follow the node. Refreshing goes through show of the boxes, which reports no
 * change, so it cannot set off another write.
 */
import { Graphics } from '@/engine/graphics';
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { view } from '@/zvframework/view/view';
import type { vEditorInputBox } from './vEditorInputBox';
import type prefab from './vEditorNodeController.prefab';

/**
 * These are also property names of the node: refresh and set index the node with them.
 */
type Value = 'x' | 'y' | 'angle' | 'zIndex' | 'scaleX' | 'scaleY' | 'skewX' | 'anchorX' | 'anchorY';
const steps: Record<Value, number> = { x: 1, y: 1, angle: 5, zIndex: 1, scaleX: 0.1, scaleY: 0.1, skewX: 5, anchorX: 0.1, anchorY: 0.1 };
/** Side of the small picture that shows the anchor. */
const FRAME = 80;

/** The panel that moves, turns and scales a node. */
export class vEditorNodeController extends view<typeof prefab, { node?: Node; changed?: () => void }>() {
  private node: Node | null = null;
  private equal = true;
  private readonly boxes = new Map<Value, vEditorInputBox>();

  override onResourceLoaded(): void {
    const places: Record<Value, Node> = {
      x: this.nodeInputBoxX,
      y: this.nodeInputBoxY,
      angle: this.nodeInputBoxRot,
      zIndex: this.nodeInputBoxOrder,
      scaleX: this.nodeInputBoxScaleX,
      scaleY: this.nodeInputBoxScaleY,
      skewX: this.nodeInputBoxSkewX,
      anchorX: this.nodeInputBoxApx,
      anchorY: this.nodeInputBoxApy,
    };
    for (const [value, place] of Object.entries(places) as [Value, Node][]) {
      const box = game.mgrDirector.createView('vEditorInputBox', { changed: (to: number) => this.set(value, to) }) as vEditorInputBox;
      box.interval = steps[value];
      place.addChild(box);
      this.boxes.set(value, box);
    }
    // Touches on the panel must not reach the map.
    registerTouchHandler(this.nodePanel, () => {});
    // The move is relative. Each touch step is added to the node's present position, so the badge
    // need not lie over the node.
    registerTouchHandler(this.nodePosDrag, (touch) => {
      if (touch.bMove && this.node) this.place(this.node.x + touch.getDeltaX(), this.node.y + touch.getDeltaY());
    });
    // A node given to edit before the resources were there wins over the one in the context.
    this.edit(this.node ?? this.context.node ?? null);
  }

  /**
   * May be called before the resources are loaded: the node is kept, and onResourceLoaded then
   * fills the panel from it. Null hides the panel.
   */
  edit(node: Node | null): void {
    this.node = node;
    this.active = node !== null;
    if (node && this.isResourceLoaded()) this.refresh();
  }
  place(x: number, y: number): void {
    this.node?.setPosition(x, y);
    this.refresh();
    this.context.changed?.();
  }
  refresh(): void {
    const { node } = this;
    if (!node) return;
    for (const [value, box] of this.boxes) box.show(node[value]);
    this.labelPos.string = `${node.name} (${Math.round(node.x)}, ${Math.round(node.y)})`;
    this.labelEqualScale.string = this.equal ? '等比缩放' : '非等比缩放';
    // The pen is added at the first refresh and found again at later ones, hence the clear before
    // drawing.
    const pen = this.nodeGraphics.getComponent(Graphics) ?? this.nodeGraphics.addComponent(Graphics);
    Object.assign(pen, { strokeColor: color.plate, fillColor: color.tomato, lineWidth: 3 });
    pen.clear();
    pen.rect(-FRAME / 2, -FRAME / 2, FRAME, FRAME).stroke();
    // An anchor from 0 to 1 is spread over the frame around its centre: anchorX 1 gives (1 - 0.5)
    // * 80 = 40, the right edge, and 0.5 gives the middle.
    pen.circle((node.anchorX - 0.5) * FRAME, (node.anchorY - 0.5) * FRAME, 5).fill();
  }

  private set(value: Value, to: number): void {
    const { node } = this;
    if (!node) return;
    // With equal scaling, either scale box writes node.scale, and the refresh below updates both
    // boxes. An anchor is set as a pair, so its other half is passed on unchanged.
    if (this.equal && (value === 'scaleX' || value === 'scaleY')) node.scale = to;
    else if (value === 'anchorX') node.setAnchorPoint(to, node.anchorY);
    else if (value === 'anchorY') node.setAnchorPoint(node.anchorX, to);
    else node[value] = to;
    this.refresh();
    this.context.changed?.();
  }
  private anchor(x: number, y: number): void {
    if (!this.node) return;
    this.node.setAnchorPoint(x, y);
    this.refresh();
  }

  /**
   * Switches the mode only. Scales that the node already has stay as they are until the next scale
   * entry.
   */
  onTouchButtonEqualScale(): void {
    this.equal = !this.equal;
    this.refresh();
  }
  /**
   * Anchor y counts upwards, so the top row of buttons has y 1 and the bottom row 0.
   */
  onTouchButtonAnchorLeftTop(): void {
    this.anchor(0, 1);
  }
  onTouchButtonAnchorTop(): void {
    this.anchor(0.5, 1);
  }
  onTouchButtonAnchorRightTop(): void {
    this.anchor(1, 1);
  }
  onTouchButtonAnchorLeft(): void {
    this.anchor(0, 0.5);
  }
  onTouchButtonAnchorCenter(): void {
    this.anchor(0.5, 0.5);
  }
  onTouchButtonAnchorRight(): void {
    this.anchor(1, 0.5);
  }
  onTouchButtonAnchorLeftBottom(): void {
    this.anchor(0, 0);
  }
  onTouchButtonAnchorBottom(): void {
    this.anchor(0.5, 0);
  }
  onTouchButtonAnchorRightBottom(): void {
    this.anchor(1, 0);
  }
}

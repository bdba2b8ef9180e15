/*
 * Shows a captured picture of the context's target behind a mask. The position boxes move the
 * picture under the mask and the size boxes resize the mask, so together they choose the visible
 * cut-out. The captured node itself is not moved or resized.
 */
import { engine } from '@/engine/engine';
import { Mask } from '@/engine/mask';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { filpYImage } from '../filpYImage';
import type { vEditorInputBox } from './vEditorInputBox';
import type prefab from './vEditorSaveImg.prefab';

const STEP = 10;

/** A picture of a node, to be saved with the browser's own command. */
export class vEditorSaveImg extends view<typeof prefab, { target: Node }>() {
  _targetNode!: Node;
  readonly filpYImage = filpYImage;

  override onResourceLoaded(): void {
    this._targetNode = this.spriteTarget.node;
    this.nodeMask.addComponent(Mask);
    // The engine may lack capture. Without a frame the sprite keeps what it had.
    const frame = engine.capture?.(this.context.target);
    if (frame) this.spriteTarget.spriteFrame = frame;
    this.link(this.nodeInputBoxX, this._targetNode.x, (x) => this.changeX(x));
    this.link(this.nodeInputBoxY, this._targetNode.y, (y) => this.changeY(y));
    this.link(this.nodeInputBoxWidth, this.nodeMask.width, (width) => this.changeWidth(width));
    this.link(this.nodeInputBoxHeight, this.nodeMask.height, (height) => this.changeHeight(height));
  }
  /**
   * Calling show sets the start value without calling changed, so linking moves nothing. It also
   * gives the box the old value with which the first entry is compared.
   */
  private link(place: Node, value: number, changed: (value: number) => void): void {
    const box = game.mgrDirector.createView('vEditorInputBox', { changed }) as vEditorInputBox;
    box.interval = STEP;
    box.show(value);
    place.addChild(box);
  }

  changeX(x: number): void {
    this._targetNode.x = x;
  }
  changeY(y: number): void {
    this._targetNode.y = y;
  }
  changeWidth(width: number): void {
    this.nodeMask.width = width;
  }
  changeHeight(height: number): void {
    this.nodeMask.height = height;
  }
  onTouchButtonClose(): void {
    this.destroy();
  }
}

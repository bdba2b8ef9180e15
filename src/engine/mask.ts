import { Component } from './component';
import { CHANGED, type Node } from './node';

/**
 * Shows its node, and all below it, through a window. Without a stencil the window is the node's own rectangle, whatever
 * size it takes. A stencil is a node with `Graphics` or a picture: it is not drawn itself, only what lies under it shows; it
 * may move, and stands under this node.
 */
export class Mask extends Component {
  private _stencil: Node | null = null;
  private _inverted = false;
  private _threshold = 0;

  get stencil(): Node | null {
    return this._stencil;
  }
  set stencil(stencil: Node | null) {
    this._stencil = stencil;
    this.refresh();
  }
  /** Shows what lies beside the stencil: a dark cover with holes. */
  get inverted(): boolean {
    return this._inverted;
  }
  set inverted(inverted: boolean) {
    this._inverted = inverted;
    this.refresh();
  }
  /** 0–1, for pictures: where the stencil is no more opaque than this, nothing shows. */
  get threshold(): number {
    return this._threshold;
  }
  set threshold(threshold: number) {
    if (threshold === this._threshold) return;
    this._threshold = threshold;
    this.refresh();
  }

  override onEnable(): void {
    this.refresh();
  }
  override onDisable(): void {
    this.refresh();
  }

  private refresh(): void {
    const { node } = this;
    node.clip = this._running && !this._stencil ? boundsAsTheyAre(node) : null;
    node.mark(CHANGED.look);
  }
}

const boundsAsTheyAre = (node: Node) => ({
  get x() {
    return -node.anchorX * node.width;
  },
  get y() {
    return -node.anchorY * node.height;
  },
  get width() {
    return node.width;
  },
  get height() {
    return node.height;
  },
});

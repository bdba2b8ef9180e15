import { Component } from './component';
import { CHANGED, type Node } from './node';

/**
 * Hides all parts of its node, and of the nodes below, that lie outside a window. The window is the node's own rectangle, or else the shape of the
 * `stencil`: a node below this one, with `Graphics` or a picture. The stencil isn't drawn itself, and may move.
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
  /** Whether only what lies beside the stencil shows, as for a dark cover with holes. */
  get inverted(): boolean {
    return this._inverted;
  }
  set inverted(inverted: boolean) {
    this._inverted = inverted;
    this.refresh();
  }
  /** 0–1, for stencils with a picture: only places where the picture is more opaque than this belong to the window. */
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

import type { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { dialog } from '@/zvframework/view/view';
import { figureIn } from './figure';
import type { vExpressBubble } from './vExpressBubble';
import type prefab from './vExpressMessageDialog.prefab';

interface Waybill {
  npcId: number;
  /** Recipient, order number, remark and address. */
  desc1: string;
  desc2: string;
  desc3: string;
  desc4: string;
  /** The phone number on the waybill, and the last figures of it as the customer says them. */
  phone1: string;
  phone2: string;
  /** Called when the player refuses the customer, and when the player lets the customer through. */
  fOnBtn1?: () => void;
  fOnBtn2?: () => void;
}

const SLIDE = 0.9;
const FADE = 0.1;

/** A waybill with a number, and a customer who says a number. The player should let the customer through only if the numbers agree. */
export class vExpressMessageDialog extends dialog<typeof prefab, Waybill>() {
  private said: vExpressBubble | null = null;

  override onResourceLoaded(): void {
    const { npcId, desc1, desc2, desc3, desc4, phone1, phone2 } = this.context;
    this.labelRecipient.string = desc1;
    this.labelOrderNumber.string = desc2;
    this.labelRemark.string = desc3;
    this.labelAddress.string = desc4;
    this.labelPhone.string = phone1;
    for (const node of [this.nodeCursor, this.nodeScan, this.nodeSuccess]) node.opacity = 0;
    this.said = figureIn(this.nodeNpc, npcId, phone2);
  }

  onTouchButtonConfirm(): void {
    if (!this.hideButtons()) return;
    this.said?.destroy();
    this.slide(this.nodeScan, 0.45, 160).start();
    this.slide(this.nodeCursor, 0.7, 130)
      .call(() => this.stamp())
      .start();
  }
  onTouchButtonReturn(): void {
    if (!this.hideButtons()) return;
    this.closeDialog();
    this.context.fOnBtn1?.();
  }
  /** Returns false if an answer was given already. */
  private hideButtons(): boolean {
    if (this.bClosing || !this.buttonConfirm.node.active) return false;
    this.buttonConfirm.node.active = false;
    this.buttonReturn.node.active = false;
    return true;
  }
  /** Moves a node across the whole waybill, and fades it out. */
  private slide(node: Node, stays: number, x: number): Tween<Node> {
    const shine = tween(node).to(FADE, { opacity: 255 }).delay(stays).to(FADE, { opacity: 0 });
    return tween(node).parallel(tween(node).to(SLIDE, { x }), shine);
  }
  private stamp(): void {
    const { nodeSuccess: stamp } = this;
    stamp.scale = 3;
    tween(stamp)
      .parallel(tween(stamp).to(FADE, { opacity: 255 }), tween(stamp).to(0.2, { scale: 1 }))
      .delay(0.4)
      .call(() => {
        this.closeDialog();
        this.context.fOnBtn2?.();
      })
      .start();
  }
}

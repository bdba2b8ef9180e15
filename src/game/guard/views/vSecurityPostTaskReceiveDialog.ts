import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityPostTaskReceiveDialog.prefab';

/** Opens a shift at the gate, and names its rewards and fines. */
export class vSecurityPostTaskReceiveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { captureRightAmount, captureWrongAmount, notCapturedFine } = cfg.get_security_post_base_config_db(1)!;
    this.labelPay.string = `抓对一个 +${captureRightAmount}，冤枉一个 −${captureWrongAmount}，放跑一个 −${notCapturedFine}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}

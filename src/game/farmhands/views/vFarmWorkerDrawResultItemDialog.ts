import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { DrawResult } from './drawResult';

/** The result of a draw that has brought an item in place of a worker. */
export class vFarmWorkerDrawResultItemDialog extends DrawResult<{ toolId: number; amount: number }> {
  declare spriteIcon: Sprite;
  declare labelName: Label;
  declare labelAmount: Label;
  declare labelDesc: Label;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { toolId, amount } = this.context;
    const item = cfg.get_item_template_db(toolId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelAmount.string = `x${amount}`;
    this.labelDesc.string = item.desc;
  }
}

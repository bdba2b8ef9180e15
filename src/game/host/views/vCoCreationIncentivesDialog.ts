import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCoCreationIncentivesDialog.prefab';

const parts = ['Normal', 'Limit1', 'Limit2'] as const;
type Part = (typeof parts)[number];

/** What players get whose ideas find their way into the town. */
export class vCoCreationIncentivesDialog extends dialog<typeof prefab>() {
  private items!: Record<Part, number>;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { normalReward, limitRewards } = cfg.get_co_creation_base_config_db(1)!;
    this.items = { Normal: normalReward[0], Limit1: limitRewards[0][0], Limit2: limitRewards[1][0] };
    for (const part of parts) this[`spriteIcon${part}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(this.items[part])?.icon ?? '');
  }
  private tellOf(touch: Touch, part: Part): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vDragonBoatRewardDetailDialog', { itemId: this.items[part] });
  }
  onTouchButtonNormal(touch: Touch): void {
    this.tellOf(touch, 'Normal');
  }
  onTouchButtonLimit1(touch: Touch): void {
    this.tellOf(touch, 'Limit1');
  }
  onTouchButtonLimit2(touch: Touch): void {
    this.tellOf(touch, 'Limit2');
  }
  onTouchButtonDetail(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vCoCreationIncentivesDetailDialog');
  }
}

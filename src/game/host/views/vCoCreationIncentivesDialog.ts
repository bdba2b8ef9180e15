/*
 * Shows one picture for each kind of gift and opens the details of the one that is tapped. The
 * item ids are read from the config once, on loading, and the taps look them up by part.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCoCreationIncentivesDialog.prefab';

/**
 * These names are also the endings of the sprite names in the prefab, so both must change
 * together.
 */
const parts = ['Normal', 'Limit1', 'Limit2'] as const;
type Part = (typeof parts)[number];

/** Rewards for players whose ideas are used in the game. */
export class vCoCreationIncentivesDialog extends dialog<typeof prefab>() {
  private items!: Record<Part, number>;

  override onResourceLoaded(): void {
    // The dialog relies on row 1 being in the table.
    const { normalReward, limitRewards } = cfg.get_co_creation_base_config_db(1)!;
    // Only the item ids are kept: [[a, 1], [b, 2]] gives a and b.
    this.items = { Normal: normalReward[0], Limit1: limitRewards[0][0], Limit2: limitRewards[1][0] };
    for (const part of parts) this[`spriteIcon${part}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(this.items[part])?.icon ?? '');
  }
  private tellOf(part: Part): void {
    game.mgrDirector.openDialog('vDragonBoatRewardDetailDialog', { itemId: this.items[part] });
  }
  onTouchButtonNormal(): void {
    this.tellOf('Normal');
  }
  onTouchButtonLimit1(): void {
    this.tellOf('Limit1');
  }
  onTouchButtonLimit2(): void {
    this.tellOf('Limit2');
  }
  onTouchButtonDetail(): void {
    game.mgrDirector.openDialog('vCoCreationIncentivesDetailDialog');
  }
}

import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import { DrawResult } from './drawResult';

/** The result of a draw that has brought fragments of a worker. */
export class vFarmWorkerDrawResultFragmentDialog extends DrawResult<{ fragmentId: number; fragmentAmount: number }> {
  declare spriteIcon: Sprite;
  declare spriteFragmentIcon: Sprite;
  declare labelFragmentAmount: Label;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { fragmentId, fragmentAmount } = this.context;
    const row = cfg.get_farm_worker_db(game.mgrFarmWorker.fragment2WorkerId[fragmentId] ?? 0);
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.headIcon);
    this.spriteFragmentIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(fragmentId)!.icon);
    this.labelFragmentAmount.string = `*${fragmentAmount}`;
  }
}

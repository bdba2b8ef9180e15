import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { letterOf } from '@/kit/questions';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLearnRacedDialog.prefab';

const STAY = 2;

/** Shows the answer of the neighbour, who was quicker than the player. */
export class vLearnRacedDialog extends dialog<typeof prefab, { dummyId: number; optionId: number; function(): void }>() {
  private left = STAY;

  override onResourceLoaded(): void {
    const dummy = cfg.get_learn_dummy_db(this.context.dummyId);
    this.labelRaceName.string = dummy?.name ?? '';
    if (dummy) show(this.spriteDummy, `portrait/${dummy.figure}/tired`);
    this.labelRaceAnswer.string = letterOf(this.context.optionId);
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded() || this.left <= 0) return;
    this.left -= dt;
    if (this.left > 0) return;
    this.context.function();
    this.closeDialog();
  }
}

/*
 * Takes the texts of a buff once in `fillData`, then works out the time left anew in `update`.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { waitText } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGlobalBuffDetails.prefab';

/** Tells what a buff does and how long it still lasts. */
export class vGlobalBuffDetails extends view<typeof prefab>() {
  private buffId = 0;

  @requireResourceLoaded
  fillData(buffId: number): void {
    this.buffId = buffId;
    const { name = '', desc = '' } = cfg.get_buff_db(buffId) ?? {};
    this.labelName.string = name;
    this.richTextDesc.string = desc;
    // Sets the time at once, so a reused view doesn't show that of the buff before.
    this.update();
  }
  override update(): void {
    if (!this.buffId) return;
    const { left } = game.mgrBuff.getBuffLeftTime(this.buffId);
    // A buff with `bPersist` reports a fixed time left, which would mean nothing as text.
    this.labelTime.string = game.mgrBuff.isBuffPersist(this.buffId) ? '全天' : `还有${waitText(left)}`;
  }
}

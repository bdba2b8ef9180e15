/*
 * Shows a sow as either waiting or due. `fillData` keeps her uid and switches texts, effects and
 * button by the time left. The button only passes the uid to `fOnClick` of the context, so the
 * owner of the card decides what follows.
 */
import { game } from '@/zvframework/game';
import { daysText } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { PIG_STAGE } from '../codes';
import { markOf, nameOf } from '../names';
import type prefab from './vPigBirthItem.prefab';

/** A pregnant sow with the time left until the birth. */
export class vPigBirthItem extends view<typeof prefab, { fOnClick?(uid: number): void }>() {
  private uid = 0;

  @requireResourceLoaded
  fillData(uid: number): void {
    this.uid = uid;
    const { mgrPig } = game;
    const info = mgrPig.getPigByUid(uid);
    const row = info && mgrPig.getPigDbData(info.pigId);
    if (!info || !row) return;
    this.labelName.string = `${row.name} ${nameOf(uid)}`;
    this.nodeSpine.show(row.spineId, mgrPig.getPigAnim('idle', PIG_STAGE.adult, true), 'normal', { mark: markOf(uid) });
    // `DAY` brings the configured days to the unit of the time passed. With 3 days configured and
    // 2 passed, one day is left; at zero or below the sow is due.
    const left = mgrPig.config.pregnantDurTime * DAY - info.estrusStatePassTime;
    const bDue = left <= 0;
    this.labelTime.string = bDue ? '' : `剩余${daysText(left)}`;
    // A record without a list of piglets counts as 0.
    this.labelDesc.string = bDue ? `成功诞下${info.birthPigIds?.length ?? 0}胎！` : '';
    this.nodeEffect1.active = bDue;
    this.nodeEffect2.active = !bDue;
    this.buttonLookResult.node.active = bDue;
  }
  onTouchButtonLookResult(): void {
    this.context.fOnClick?.(this.uid);
  }
}

import { game } from '@/zvframework/game';
import { daysText } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { rowOf, showAnimal } from '../looks';
import { now } from '../record';
import type prefab from './vRanchBirthItem.prefab';

/** A pregnant animal. */
export class vRanchBirthItem extends view<typeof prefab, { fOnClick?(uid: number): void }>() {
  private uid = 0;

  @requireResourceLoaded
  fillData(uid: number): void {
    this.uid = uid;
    const cattle = game.mgrRanch.getCattleByUid(uid);
    const row = rowOf(cattle);
    if (!cattle || !row) return;
    const rest = cattle.pregnantBeginTime + HOUR * row.pregnantTime - now();
    const bBorn = rest < 0;
    this.labelName.string = cattle.name;
    showAnimal(this.figureMother, row, cattle.growthStage, bBorn ? 'happy' : 'wo');
    this.nodeEffect1.active = bBorn;
    this.nodeEffect2.active = !bBorn;
    this.buttonLookResult.node.active = bBorn;
    this.labelTime.string = bBorn ? '成功诞下1胎！' : `剩余${daysText(rest)}`;
  }
  onTouchButtonLookResult(): void {
    this.context.fOnClick?.(this.uid);
  }
}

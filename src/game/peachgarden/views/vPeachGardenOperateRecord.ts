/*
 * Draws one past scrub as its number and its outcome, red for a heavy loss and green otherwise.
 */
import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPeachGardenOperateRecord.prefab';

/**
 * 1 is the best outcome and 3 the worst. The number is also the row id in the purify result table.
 */
export type Scrub = 1 | 2 | 3;
const says: Record<Scrub, string> = { 1: '矿石纯度变高', 2: '矿石纯度变高，但少量损失', 3: '矿石大量损失' };
const numerals = '一二三四五六七八九十';

export class vPeachGardenOperateRecord extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ count, result }: { count: number; result: Scrub }): void {
    // Count 3 gives 三; count 11 is past the ten numerals and falls back to the digits 11.
    this.labelCount.string = `第${numerals[count - 1] ?? count}次:`;
    this.labelResult.string = says[result];
    this.labelResult.node.color = result === 3 ? color.tomatoDark : color.leafDark;
  }
}

/*
 * Turns a stored result into a line of text: its first number gives the food's icon and name, and
 * effectsOf gives the pairs of effect id and value.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { effectsOf } from '../experiments';
import type prefab from './vRanchExperimentHistoryItem.prefab';

const units = { hp: ['寿命', '天'], wight: ['体重', '斤'], output: ['产出', ''] } as const;

/** An earlier experiment: the food and its effects. */
export class vRanchExperimentHistoryItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(result: number[]): void {
    const item = cfg.get_item_template_db(result[0] ?? 0);
    this.spriteIcon.loadSpriteFrameAdaptDouble(item?.icon ?? '');
    this.labelName.string = item?.name ?? '';
    this.labelResult.string = effectsOf(result)
      .flatMap(([id, value]) => {
        const [says, unit] = units[cfg.get_ranch_experiment_effect_db(id)?.type1 ?? 'hp'];
        // A value of 0 is left out; −2 on hp reads 寿命−2天, with the sign written apart from the
        // absolute value.
        return value ? [`${says}${value > 0 ? '+' : '−'}${Math.abs(value)}${unit}`] : [];
      })
      .join('  ');
  }
}

/*
 * Fills one talent card from the talent table once its resources are loaded. The caller passes a
 * talent id, and the optional context index decides the ink of the name, which pops when it is
 * set.
 */
import { cfg } from '@/cfg';
import { pop } from '@/kit/bite';
import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vProducerFlowTalentItem.prefab';

const inks = [color.tomatoDark, color.plateDark, color.leafDark] as const;

export class vProducerFlowTalentItem extends view<typeof prefab, { index?: 1 | 2 | 3 }>() {
  @requireResourceLoaded
  fillData(talentId: number): void {
    const { name, desc } = cfg.get_producer_talent_db(talentId)!;
    this.labelName.string = `${name}：`;
    // The index counts from 1: index 2 takes `inks[1]`, and a card without an index gets
    // `inks[0]`.
    this.labelName.node.color = inks[(this.context.index ?? 1) - 1]!;
    this.labelDesc.string = desc;
    pop(this.labelName.node);
  }
}

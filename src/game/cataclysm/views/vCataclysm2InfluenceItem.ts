import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { isMet } from '../standing/influence';
import { sourceOf } from '../standing/source';
import type prefab from './vCataclysm2InfluenceItem.prefab';

export class vCataclysm2InfluenceItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(influenceId: number): void {
    const row = cfg.get_influence_get_db(influenceId)!;
    const { name, icon } = sourceOf(row);
    const bMet = isMet(row);
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelValue.string = `+${row.value}`;
    this.nodeHave.active = bMet;
    this.nodeDone.active = bMet;
    this.spriteIcon.node.opacity = bMet ? 255 : 110;
  }
}

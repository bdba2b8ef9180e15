import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { sourceOf } from '../standing/source';
import type prefab from './vCataclysm2InfluenceTodayChangeItem.prefab';

/** A change since the morning. `influenceId`: −1 for the player's money. */
export interface Change {
  influenceId: number;
  bHave: boolean;
}

export class vCataclysm2InfluenceTodayChangeItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ influenceId, bHave }: Change): void {
    const row = cfg.get_influence_get_db(influenceId);
    const { mgrCataclysm2 } = game;
    const { name, icon } = row ? sourceOf(row) : { name: '家底', icon: 'icon/money-bag' };
    const gained = mgrCataclysm2.calcWealthInfluence() - mgrCataclysm2.dayStartWealthInfluence;
    const change = row ? (bHave ? row.value : -row.value) : Math.round(10 * gained) / 10;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelPre.string = change < 0 ? '-' : '+';
    this.labelChangeValue.string = String(Math.abs(change));
    for (const { node } of [this.labelPre, this.labelChangeValue]) node.color = change < 0 ? color.tomatoDark : color.leafDark;
    this.nodeUp.active = change > 0;
    this.nodeDown.active = change < 0;
  }
}

import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { percent, worthOf } from '../build/neighbourhood';
import type prefab from './vMapBuildLinkTipItem.prefab';

/** A link and its effect in percent. */
export class vMapBuildLinkTipItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(linkId: number): void {
    const row = cfg.get_build_map_link_db(linkId)!;
    const worth = worthOf(linkId);
    this.spriteIcon.loadSpriteFrameAndKeepSize(row.icon);
    this.labelName.string = row.name;
    this.labelWorth.string = percent(worth);
    this.labelWorth.node.color = worth < 0 ? color.tomatoDark : color.leafDark;
  }
}

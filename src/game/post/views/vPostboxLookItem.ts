/*
 * Shows one gift of a letter with its amount, dimmed and ticked once the letter's gifts are taken.
 * That state is looked up by uid at each fill, so the owner must fill the cell again after taking.
 */
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Gift } from '../letter';
import { thingOf } from '../slots';
import type prefab from './vPostboxLookItem.prefab';

export class vPostboxLookItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData([id, amount]: Gift, uid: number): void {
    const thing = thingOf(id);
    const bTaked = game.mgrPostbox.getPostInfoByUid(uid)?.bTaked ?? false;
    if (thing) this.spriteIcon.loadSpriteFrameAdaptDouble(thing.icon);
    this.spriteIcon.node.opacity = bTaked ? 110 : 255;
    this.labelCount.string = `x${formatNumToStr(amount)}`;
    this.nodeTaked.active = bTaked;
  }
}

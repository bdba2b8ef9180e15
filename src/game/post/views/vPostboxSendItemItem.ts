import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { thingOf } from '../slots';
import type prefab from './vPostboxSendItemItem.prefab';

export class vPostboxSendItemItem extends view<typeof prefab, { fOnClick?(): void }>() {
  @requireResourceLoaded
  fillData(id: number, { bHave, bNone, bChosen }: { bHave: boolean; bNone: boolean; bChosen: boolean }): void {
    const thing = thingOf(id);
    if (thing) this.spriteIcon.loadSpriteFrameAdaptDouble(thing.icon);
    this.spriteIcon.node.opacity = bNone ? 90 : 255;
    this.labelCount.string = '';
    this.nodeSpecial.active = Boolean(cfg.get_postbox_send_item_db(id)?.bSpecial);
    this.nodeHaveItem.active = bHave;
    this.nodeNoOne.active = bNone;
    this.nodeChosen.active = bChosen;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.();
  }
}

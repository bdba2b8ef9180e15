import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { gradeOf } from '../parts/grades';
import type prefab from './vCarDisassembleResultItem.prefab';

/** Background colours of items that aren't car parts. */
const [RARE, PLAIN] = [0xffe08a, 0xf4ead8] as const;

/** An item that the player has got. Car parts have the colour of their grade. */
export class vCarDisassembleResultItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, amount }: { itemId: number; amount: number }): void {
    const { icon, name, quality = 0 } = cfg.get_item_template_db(itemId)!;
    const part = cfg.get_car_part_db(itemId);
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelAmount.string = `x${amount}`;
    this.nodePaper.color = part ? gradeOf(part).paper : quality > 0 ? RARE : PLAIN;
    this.nodeRare.active = quality > 0;
  }
}

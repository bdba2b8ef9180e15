import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { signed } from '../bill';
import type { StoneDefectInfor } from '../mgrGambleStones';
import type prefab from './vGambleStoneHaggledItem.prefab';

/** A mark of the stone, with the change of price that haggling over it has brought. */
export class vGambleStoneHaggledItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ id, bClick, changePrice }: StoneDefectInfor): void {
    this.labelName.string = cfg.get_gamble_stone_flaw_db(id)?.name ?? '';
    this.labelChange.string = bClick ? signed(changePrice) : '没谈';
    this.labelChange.node.color = !bClick || changePrice === 0 ? color.ink2 : changePrice < 0 ? color.leafDark : color.tomatoDark;
  }
}

/*
 * Shows one title and passes a tap on to the function that came with the data. The cell doesn't
 * remember whether it is chosen: `bChosen` just picks the picture of the box.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { RankTitleRow } from '../rows';
import { isOwned } from '../titles';
import type prefab from './vTitleItem.prefab';

/** A season title, and the ranks that earn it. */
export class vTitleItem extends view<typeof prefab>() {
  /**
   * Does nothing until the cell is filled, so that an early tap has something to call.
   */
  private fOnChoose: () => void = () => {};

  @requireResourceLoaded
  fillData({ id, minRank, maxRank }: RankTitleRow, bChosen: boolean, fOnChoose: () => void): void {
    this.fOnChoose = fOnChoose;
    const { name, icon } = cfg.get_item_template_db(id)!;
    const owned = isOwned(id);
    this.spriteIcon.loadSpriteFrame(icon);
    // A title that the player lacks is faded to about a third.
    this.spriteIcon.node.opacity = owned ? 255 : 90;
    this.labelName.string = name;
    // Ranks 1 and 1 give 赛季第1名, ranks 4 and 10 give 赛季第4-10名.
    this.labelHow.string = minRank === maxRank ? `赛季第${minRank}名` : `赛季第${minRank}-${maxRank}名`;
    this.spriteChosen.node.active = owned;
    show(this.spriteChosen, `2d/ui/kit/${bChosen ? 'checkOn' : 'checkOff'}`);
  }
  onTouchButtonTitle(): void {
    this.fOnChoose();
  }
}

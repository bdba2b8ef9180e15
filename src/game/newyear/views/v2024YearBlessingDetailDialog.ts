import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearBlessingDetailDialog.prefab';
import type { v2024YearBlessingDetailItem } from './v2024YearBlessingDetailItem';

/** Pools whose things can be won only once: clothes and vehicles. */
const ONCE: readonly number[] = [2, 4];

/** Lists all things that a wish can bring. */
export class v2024YearBlessingDetailDialog extends dialog<typeof prefab, { poolId: number }>() {
  override onResourceLoaded(): void {
    const { poolId } = this.context;
    for (const [i, title] of [this.nodeTitle2, this.nodeTitle3, this.nodeTitle4].entries()) title.active = i + 2 === poolId;
    this.nodeRewardList.setCells('v2024YearBlessingDetailItem', (item: v2024YearBlessingDetailItem, itemId: number) =>
      item.fillData(itemId, ONCE.includes(poolId)),
    );
    const dropId = game.mgrNewYear2024.getBlessPool(poolId)?.dropId ?? 0;
    this.nodeRewardList.setDatas(game.mgrDrop.getDropAllItems(dropId).map(({ itemId }) => itemId));
  }
}

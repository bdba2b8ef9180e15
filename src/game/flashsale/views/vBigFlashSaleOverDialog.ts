import { cfg } from '@/cfg';
import { toggleHint } from '@/kit/linger';
import { tellFestivals } from '@/world/work/tellFestivals';
import { dialog } from '@/zvframework/view/view';
import type { Units } from '../store/team';
import type prefab from './vBigFlashSaleOverDialog.prefab';

const CELLS = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/** Seconds after which the sale counts as a job for the festivals. */
const WORKED = 10;
const sumOf = (units: Units): number => Object.values(units).reduce((sum, amount) => sum + amount, 0);

interface Context {
  teamBuyedItemInfo: Units;
  selfBuyedItemInfo: Units;
  /** Seconds that the sale took. */
  passTime: number;
}

/** Shows the goods that were taken, by kind. They are in the bag already. */
export class vBigFlashSaleOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { teamBuyedItemInfo: team, selfBuyedItemInfo: own, passTime } = this.context;
    const [helped, taken] = [team, own].map((units) => Object.keys(units).sort((a, b) => Number(a) - Number(b))) as [string[], string[]];
    const kinds = helped.length > taken.length ? helped : taken;
    for (const n of CELLS) {
      const itemId = Number(kinds[n - 1] ?? 0);
      this[`nodeItem${n}`].active = itemId > 0;
      if (itemId <= 0) continue;
      this[`icon${n}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
      this[`selfAmount${n}`].string = String(own[itemId] ?? 0);
      this[`helpAmount${n}`].string = `+${team[itemId] ?? 0}`;
    }
    this.labelAmount.string = `+${sumOf(team)}`;
    this.labelMyAcount.string = String(sumOf(own));
    if (sumOf(own) === 0) this.keeper.say('来都来了，一样没拿？', 'wow');
    if (passTime > WORKED) tellFestivals({ bWell: true });
  }

  onTouchButtonTip(): void {
    toggleHint(this.nodeTip);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}

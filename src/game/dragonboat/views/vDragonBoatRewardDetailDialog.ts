import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDragonBoatRewardDetailDialog.prefab';

/** An item; or a gift of the race by its id, or with `bYear2024` a gift of the New Year's dragon. */
type Context = { itemId: number } | { id: number; bYear2024?: boolean };

/** Shows picture, name and description of a reward. */
export class vDragonBoatRewardDetailDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { icon, name, desc } = this.told();
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.labelDesc.string = desc;
  }
  private told(): { icon: string; name: string; desc: string } {
    const { context } = this;
    const itemOf = (itemId = 0) => cfg.get_item_template_db(itemId) ?? { icon: '', name: '', desc: '' };
    if ('itemId' in context) return itemOf(context.itemId);
    if (context.bYear2024) return itemOf(cfg.get_year2024_personal_progress_reward_db(context.id)?.reward[0]);
    const row = cfg.get_dragon_boat_reward_db(context.id);
    if (!row) return itemOf();
    return { icon: row.icon ?? itemOf(row.rewardParams[0]?.[0]).icon, name: row.name, desc: row.desc };
  }
}

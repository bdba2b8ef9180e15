/*
 * Draws a prize, puts it into the bag and then shows it. The draw and the payment belong to
 * construction, while onResourceLoaded merely fills the labels, so a slow or failed load of the
 * screen costs the player nothing.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vInertialRewardDialog.prefab';

/**
 * A group is drawn first, from a set, so a group with many rows is no likelier than one with few.
 * The weights count only within that group.
 */
function draw() {
  const rows = Object.values(cfg.get_inertial_click_reward_pool_map());
  const group = randomOne([...new Set(rows.map((row) => row.group))]);
  return RoundTableProbability(
    rows.filter((row) => row.group === group),
    'weight',
  );
}

/** The prize of a box. The player gets it as soon as the box is open, even if this screen closes early. */
export class vInertialRewardDialog extends dialog<typeof prefab>() {
  /**
   * Field initializers run right after super(), so the prize is already drawn when the
   * constructor's next line pays it out.
   */
  private readonly reward = draw();

  constructor(context?: DialogContext) {
    super(context);
    if (this.reward) game.mgrBag.addItemAmount(this.reward.itemId, this.reward.amount, ITEM_REASON_DB_ID.surprise);
  }
  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeLight, 5);
    if (!this.reward) return;
    const { name, icon } = cfg.get_item_template_db(this.reward.itemId)!;
    this.spriteIcon.loadSpriteFrame(icon);
    this.labelName.string = name;
    this.labelAmount.string = `x${this.reward.amount}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}

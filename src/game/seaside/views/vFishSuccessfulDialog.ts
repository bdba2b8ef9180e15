/*
 * Presents one catch from its context: picture, name, weight, size badge and either a market price
 * or challenge points.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFishSuccessfulDialog.prefab';

/** The counter that buys fish. */
const MARKET = 1;

/** Shows what the player has just caught. */
export class vFishSuccessfulDialog extends dialog<typeof prefab, { fishId: number; weight: number; bchallenge: boolean }>() {
  override onResourceLoaded(): void {
    const { fishId, weight, bchallenge } = this.context;
    this.spriteLight.node.opacity = 110;
    CustomTween.rotateForever(this.spriteLight.node, 10);
    const row = cfg.get_fish_db(fishId);
    // Without a row the rays still turn and the button still closes, but the texts stay unfilled.
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelWeight.string = `${weight.toFixed(2)} kg`;
    // A weight equal to the limit still counts as middle. Things that aren't fish get neither
    // badge.
    const bHeavy = weight > row.specialOpeForWeight;
    this.nodeMiddle.active = row.bFish && !bHeavy;
    this.nodeHeavy.active = row.bFish && bHeavy;
    this.labelWorth.node.active = row.bFish && !bchallenge;
    this.labelWorth.string = `潮汐海鲜市场今天给${formatNumToStr(game.mgrFishing.getProceeds(MARKET, [{ fishId, weight }]))}元`;
    // `exact` comes before the rounding up because 100 * 1.1 is 110.00000000000001 in floating
    // point, which `Math.ceil` alone would turn into 111 points.
    this.labelDesc.string = bchallenge ? `已兑换为积分:${Math.ceil(exact(100 * weight))}` : row.desc;
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}

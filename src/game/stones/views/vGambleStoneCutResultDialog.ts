/*
 * Looks up the jade under the stone's uuid and fills one of two bodies: the jade with its quality,
 * names and effects, or the empty stone with the money lost. The cut has to be done before the
 * dialog opens, since a missing jade is taken to mean an empty stone. The dialog changes nothing
 * in the bag.
 */
import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { billOf, showEffects } from '../bill';
import type { JadeThing } from '../mgrGambleStones';
import type { GambleJadeGradeRow } from '../rows';
import type prefab from './vGambleStoneCutResultDialog.prefab';
import { vGambleStoneJade } from './vGambleStoneJade';

interface Context {
  /** Id of the stone, and of the jade that was in it. */
  uid: number;
  /**
   * Kind of the stone, needed for the picture of an empty one.
   */
  stoneId: number;
  /**
   * Price paid for the stone, shown as the loss when it was empty.
   */
  buyPrice: number;
}

/** Shows what was in a stone. */
export class vGambleStoneCutResultDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const jade = game.mgrGambleStones.getJadeByUid(this.context.uid);
    this.nodeSuccess.active = jade !== undefined;
    this.nodeFail.active = jade === undefined;
    if (jade) this.showJade(jade);
    else this.showStone();
    this.buttonShare.node.active = false;
    MsgHandler.registerListeners(this, {
      MSG_SHARE_VIDEO_SUCCESS: () => {
        this.buttonShare.node.active = false;
      },
    });
  }
  /**
   * Hides the badge when no quality row is found, so that no earlier or blank icon stays visible.
   */
  private showQuality(sprite: Sprite, row: GambleJadeGradeRow | null | undefined): void {
    sprite.node.active = Boolean(row);
    if (row) sprite.loadSpriteFrameAdaptDouble(row.icon);
  }
  private showStone(): void {
    const { stoneId, buyPrice } = this.context;
    const picture = this.nodeStone.addChild(new vGambleStoneJade());
    picture.fillTargetSize(230, 210);
    picture.fillEmptyStone(stoneId);
    this.showQuality(this.spriteFailQuality, cfg.get_gamble_jade_quality_db(1));
    // The price is negated to read as a loss: 300 is formatted as -300.
    this.labelLoss.string = formatNumToStr(-buyPrice);
  }
  private showJade(jade: JadeThing): void {
    const { uid } = this.context;
    const { jadeite_typeId: typeId, jadeite_colorId: colorId } = jade.param;
    // Both ray layers have the same place and size; their different turning keeps them from
    // looking like one picture.
    this.nodeLight1.scale = this.nodeLight2.scale = 2.6;
    CustomTween.rotateForever(this.nodeLight1);
    CustomTween.rotateForever(this.nodeLight2, 12, -360);
    const picture = this.nodeJade.addChild(new vGambleStoneJade());
    picture.fillTargetSize(286, 262);
    picture.fillJade(uid);
    CustomTween.scaleElastic(this.nodeJade);
    this.showQuality(this.spriteQuality, game.mgrGambleStones.calcJadeQualityByUid(uid));
    const colour = cfg.get_gamble_jade_effect_db(colorId);
    this.labelTitle.string = cfg.get_gamble_jade_type_db(typeId)?.name ?? '';
    this.labelColor.string = colour?.name ?? '';
    this.labelIntroduce.string = colour?.introduce ?? '';
    // Takes only the effects from the bill; the prices are on the panel of the saw dialog.
    showEffects(this, billOf(jade).effects, color.sunDark);
  }

  onTouchButtonShare(): void {
    game.mgrVideoRecorder.stopRecordGameVideo();
    game.mgrSdk.shareGameVideo();
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}

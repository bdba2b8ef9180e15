import { game } from '@/zvframework/game';
import { followNativeBanner } from '@/zvframework/view/followNativeBanner';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPromptDialogWithNativeBannerButton.prefab';

interface Question {
  content?: string;
  /** Text of the answer button, which is hidden without one. */
  btnText?: string;
  /** Returns `true` to keep the dialog open. */
  callback?(): unknown;
  bAd?: boolean;
}
/** Number by which the channel knows this dialog as a place for other games. */
const PLACE = 12;

/** A question that can be closed, with a button that leads to the banner. */
export class vPromptDialogWithNativeBannerButton extends dialog<typeof prefab, Question>() {
  protected override readonly bHoldsClock = true;
  override onResourceLoaded(): void {
    const { content, btnText, bAd } = this.context;
    this.labelContent.string = content ?? '内容';
    this.labelSure.string = btnText ?? '';
    this.nodeSure.active = Boolean(btnText);
    this.spriteAd.node.active = Boolean(bAd);
    followNativeBanner(this, [this.buttonNativeBanner]);
    if (!game.mgrChannel.canGameInterPush1(PLACE)) return;
    this.nodeJumpOtherGame.active = true;
    this.nodeJumpPlace.addChild(game.mgrDirector.createView('vJumpOtherGame'));
  }
  onTouchButtonSure(): void {
    if (!this.bClosing && this.context.callback?.() !== true) this.closeDialog();
  }
}

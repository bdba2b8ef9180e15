import { view } from '@/zvframework/view/view';
import type prefab from './vChatOption.prefab';

/** A possible answer below a chat. */
export class vChatOption extends view<typeof prefab, { says: string; bAd?: boolean; bPays?: boolean; fOnChosen(): void }>() {
  override onResourceLoaded(): void {
    const { says, bAd = false, bPays = false } = this.context;
    for (const label of [this.labelOption, this.labelPay]) label.string = says;
    this.button.node.active = !bPays;
    this.buttonPay.node.active = bPays;
    this.adtag.active = bAd;
    // For keys this is an answer like the others, so that a player who continues the talk with space promises no money.
    this.buttonPay.bShines = false;
  }
  onTouchButton(): void {
    this.context.fOnChosen();
  }
  onTouchButtonPay(): void {
    this.context.fOnChosen();
  }
}

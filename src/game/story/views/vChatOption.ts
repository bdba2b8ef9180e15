import { view } from '@/zvframework/view/view';
import type prefab from './vChatOption.prefab';

/** A possible answer below a chat. */
export class vChatOption extends view<typeof prefab, { says: string; bAd: boolean; fOnChosen(): void }>() {
  override onResourceLoaded(): void {
    this.labelOption.string = this.context.says;
    this.adtag.active = this.context.bAd;
  }
  onTouchButton(): void {
    this.context.fOnChosen();
  }
}

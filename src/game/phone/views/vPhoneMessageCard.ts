import { show } from '@/kit/build';
import { view } from '@/zvframework/view/view';
import type prefab from './vPhoneMessageCard.prefab';

export interface PhoneMessage {
  icon: string;
  /** Name of the writer, or of the app with news. */
  name: string;
  says: string;
  fOnClick(): void;
}

/** A new message beside the phone. */
export class vPhoneMessageCard extends view<typeof prefab, PhoneMessage>() {
  override onResourceLoaded(): void {
    const { icon, name, says } = this.context;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelMessage.string = says;
  }
  onTouchButtonMessage(): void {
    this.context.fOnClick();
  }
}

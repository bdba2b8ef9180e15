import { show } from '@/kit/build';
import { view } from '@/zvframework/view/view';
import { fitMessage } from '../fitMessage';
import type prefab from './vTalkLeftItem.prefab';

/** A message from the other person: words, or a picture. */
export class vTalkLeftItem extends view<typeof prefab, { conversation?: string; picture?: string; leftHeadIcon: string }>() {
  override onResourceLoaded(): void {
    const { conversation = '', picture, leftHeadIcon } = this.context;
    show(this.spriteHead, leftHeadIcon);
    this.labelText.string = conversation;
    this.nodeBubble.active = !picture;
    this.spritePicture.node.active = Boolean(picture);
    if (picture) show(this.spritePicture, picture);
    this.fit();
  }
  override update(): void {
    if (this.isResourceLoaded()) this.fit();
  }
  private fit(): void {
    fitMessage(this, this.context.picture ? this.spritePicture.node : this.nodeBubble, this.spriteHead.node);
  }
}

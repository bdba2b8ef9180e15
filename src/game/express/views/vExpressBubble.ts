import { view } from '@/zvframework/view/view';
import type prefab from './vExpressBubble.prefab';

/** A speech bubble. Its node stands at the tip of its tail. */
export class vExpressBubble extends view<typeof prefab>() {
  setStr(text: string): void {
    this.waitLoadingFinished(() => {
      this.labelText.string = text;
    });
  }
}

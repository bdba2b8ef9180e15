import { view } from '@/zvframework/view/view';
import type prefab from './vHudDot.prefab';

/** The dot on a button with something new behind it. Its number is only shown in the dialog. */
export class vHudDot extends view<typeof prefab>() {
  setCount(_count: number): void {}
}

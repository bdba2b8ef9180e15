import { view } from '@/zvframework/view/view';
import type prefab from './vHudDot.prefab';

/** The dot on a button behind which something waits. Numbers are shown only inside. */
export class vHudDot extends view<typeof prefab>() {
  setCount(_count: number): void {}
}

import { view } from '@/zvframework/view/view';
import type prefab from './vHudDot.prefab';

/** Something waits behind a button of the street. How much of it, one reads where it lies: numbers would nag all day. */
export class vHudDot extends view<typeof prefab>() {
  setCount(_count: number): void {}
}

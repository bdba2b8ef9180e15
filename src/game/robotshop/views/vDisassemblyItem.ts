import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyItem.prefab';

const tabs = [
  ['物品拆卸', 'wrench'],
  ['组件合成', 'gear'],
  ['载具组装', 'motor-scooter'],
  ['组装商店', 'shopping-cart'],
] as const;

/** One of the shop's four tabs. */
export class vDisassemblyItem extends view<typeof prefab, { fOnClick?(index: number): void }>() {
  private index = 0;

  @requireResourceLoaded
  fillData(index: number, current: number): void {
    const [name, picture] = tabs[index]!;
    this.index = index;
    this.nodeShow.active = index === current;
    this.labelName.string = name;
    this.labelName.node.color = index === current ? color.white : color.ink;
    this.spriteIcon.loadSpriteFrameAdaptDouble(`icon/${picture}`);
  }
  onTouchButtonNode(): void {
    this.context.fOnClick?.(this.index);
  }
}

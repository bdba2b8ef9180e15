import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildGoodsTypeItem.prefab';

/** A tab for the goods of one level; 0 stands for all. */
export class vMapBuildGoodsTypeItem extends view<typeof prefab>() {
  fOnClick: ((level: number) => void) | null = null;
  private level = 0;

  @requireResourceLoaded
  fillData(level: number, chosen: number): void {
    this.level = level;
    const bOn = level === chosen;
    this.nodeOn.active = bOn;
    this.nodeOff.active = !bOn;
    this.labelType.string = level ? `Lv.${level}` : '全部';
    this.labelType.node.color = bOn ? color.white : color.ink;
  }
  onTouchButtonType(): void {
    this.fOnClick?.(this.level);
  }
}

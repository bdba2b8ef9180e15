/*
 * Shows one dish with its price, effects and amount, and passes taps on plus and minus to the
 * host. The row keeps no amount itself: it asks getAmount at each fill, so the host has to fill it
 * again after a change.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMeituanMenu.prefab';

const states: Record<string, string> = { fu: '饱腹', fe: '心态', he: '健康' };
/**
 * "fu+45;fe+2" becomes "饱腹+45 心态+2". A code that `states` lacks stays as it is.
 */
const tell = (effects: string): string => effects.replace(/[a-z]+/g, (state) => states[state] ?? state).replaceAll(';', ' ');

/** A dish, and how many of it are in the order. */
export class vMeituanMenu extends view<typeof prefab>() {
  /**
   * Does nothing until the first fill.
   */
  private fOnOperate: (op: 'add' | 'less') => void = () => {};

  @requireResourceLoaded
  fillData(menuId: number, getAmount: (menuId: number) => number, operate: (menuId: number, op: string) => void): void {
    const { name, icon, price, effects } = cfg.get_meituan_shop_menu_db(menuId)!;
    const amount = getAmount(menuId);
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelEffects.string = tell(effects);
    this.labelPrice.string = `${formatNumToStr(price)} 块`;
    this.labelAmount.string = `${amount}`;
    this.labelAmount.node.color = amount > 0 ? color.tomato : color.ink2;
    // Minus only looks faded at 0 and still reports taps, so the host has to keep the amount from
    // going below 0.
    this.buttonLess.node.opacity = amount > 0 ? 255 : 90;
    // Bound anew at each fill, so a row that is given another dish stops changing the former one.
    this.fOnOperate = (op) => operate(menuId, op);
  }
  onTouchButtonLess(): void {
    this.fOnOperate('less');
  }
  onTouchButtonMore(): void {
    this.fOnOperate('add');
  }
}

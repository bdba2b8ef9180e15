import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { ShopItem } from '../mgrSuperMarket';
import type prefab from './vSupermarketFoodItem.prefab';

/** Numbers of the pictures that show 0 to 5 packs. */
const piles = [[], [3], [4, 5], [3, 4, 5], [1, 2, 4, 5], [1, 2, 3, 4, 5]] as const;

/** Shows the price to the fen, as it is paid. Rounded, 39.2 would look payable to a player with 39 元. */
const written = (price: number): string => String(Number(price.toFixed(2)));

/** An offer on the shelf. */
export class vSupermarketFoodItem extends view<typeof prefab, { fOnclick?(shopId: number, price: number): void }>() {
  private shopId = 0;
  private price = 0;

  @requireResourceLoaded
  fillData({ shopId, amount, basePrice, discountPrice }: ShopItem): void {
    const { mgrSuperMarket } = game;
    const { icon, name, unitName } = cfg.get_supermarket_shop_db(shopId)!;
    if (!icon) console.warn('supermarket_shop_db未配置icon', shopId);
    const multiplier = mgrSuperMarket.getPriceMultiplier();
    const bBargain = mgrSuperMarket.isDiscount(shopId);
    this.shopId = shopId;
    this.price = (bBargain ? discountPrice : basePrice) * multiplier;

    const { spritePile1, spritePile2, spritePile3, spritePile4, spriteItem } = this;
    const shown: readonly number[] = piles[Math.min(amount, 5)]!;
    for (const [i, sprite] of [spritePile1, spritePile2, spritePile3, spritePile4, spriteItem].entries()) {
      sprite.node.active = shown.includes(i + 1);
      if (icon) sprite.loadSpriteFrameAdaptDouble(icon);
    }
    this.nodeEmpty.active = amount === 0;
    this.nodeRest.active = amount > 0;
    this.labelRestAmount.string = `剩${amount}`;
    this.nodeNormal.active = !bBargain;
    this.nodeDiscount.active = bBargain;
    this.labelItemName.string = name;
    this.labelItemNameDis.string = name;
    this.labelPrice.string = written(basePrice * multiplier);
    this.labelPriceDis.string = written(discountPrice * multiplier);
    this.labelUnitName.string = `/${unitName}`;
    this.labelUnitNameDis.string = `/${unitName}`;
  }
  onTouchButtonFood(): void {
    if (this.shopId) this.context.fOnclick?.(this.shopId, this.price);
  }
}

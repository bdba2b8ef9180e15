import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';

interface Cell {
  spriteIcon: Sprite;
  labelName: Label;
  labelPrice: Label;
  labelProfit: Label;
  labelRestAmount: Label;
  nodePriceUp: Node;
  nodePriceDown: Node;
  nodeSelected: Node;
}
interface Offer {
  icon: string;
  name: string;
  /** Item id of the main material, whose price decides the profit shown. */
  mainMaterial: number;
  salePrice: number;
  rest: number;
  bSelected: boolean;
}

/** Fills a card of the offer list. Profit is red and loss green, as in all markets of the town. */
export function fillCell(cell: Cell, { icon, name, mainMaterial, salePrice, rest, bSelected }: Offer, priceIncrease: number): void {
  const share = game.mgrBreakfast.shareWon(mainMaterial, priceIncrease);
  const profit = share ?? 0;
  cell.spriteIcon.loadSpriteFrameAdaptDouble(icon);
  cell.labelName.string = name;
  cell.labelPrice.string = ` ${formatNumToStr(salePrice)}`;
  cell.labelProfit.string = share === null ? '' : `${share}%`;
  cell.labelProfit.node.color = profit >= 0 ? color.tomatoDark : color.leafDark;
  cell.nodePriceUp.active = share !== null && share >= 0;
  cell.nodePriceDown.active = profit < 0;
  cell.labelRestAmount.string = String(rest);
  cell.nodeSelected.active = bSelected;
}

import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { TOUCH, type Touch } from '@/engine/touch';
import { picture } from '@/kit/build';
import { DragFromList } from '@/kit/dragFromList';
import type { Held } from '@/world/stage/stall';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import type { vStallBagItem } from '../views/vStallBagItem';
import type { vStallDialog } from '../views/vStallDialog';
import { POSITIONS, type Position } from './StallTable';

const CELLS = 6;
const carried = (itemId: number): Node => picture(cfg.get_stall_item_db(itemId)!.icon, { width: 80, height: 80 });

/** Goods that are on no box yet. While the bag is open, they are tapped or dragged to the stall, and dragged along it and back. */
export class StallBag {
  private items: number[] = [];
  /** The empty box that was tapped last: the next good that is tapped goes there. */
  private aim: Position | null = null;
  private first = 0;
  private readonly list: ReuseList<number, vStallBagItem>;

  constructor(private readonly panel: vStallDialog) {
    this.list = panel.nodeBagList.setCells('vStallBagItem', (item: vStallBagItem, itemId: number) => item.fillData(itemId));
    this.list.setTouchScrollEnabled(false);
    new DragFromList(panel).from(this.list, {
      take: (itemId) => carried(itemId),
      drop: (at, itemId) => this.lay(itemId, panel.table.posAt(at)),
    });
    this.list.on(TOUCH.end, (touch: Touch) => {
      const [cell] = touch.isClick() ? this.list.getActiveCellsByFilter((one) => one.active && one.hitTest(touch.getLocation())) : [];
      if (cell) this.layTapped(cell.data);
    });
  }

  get isOpen(): boolean {
    return this.panel.nodeBag.active;
  }
  get count(): number {
    return this.items.length;
  }
  open(): void {
    this.panel.nodeBag.active = true;
    this.list.refreshActiveCells();
  }
  close(): void {
    this.panel.nodeBag.active = false;
    this.aim = null;
  }
  isAim(pos: Position): boolean {
    return this.aim === pos;
  }
  /** Opens the bag to fill an empty box. */
  openFor(pos: Position): void {
    this.aim = pos;
    this.open();
  }

  refresh(): void {
    const { table, nodeBagEmptyTip, labelBagEmpty } = this.panel;
    const goods = game.mgrStall.getGoodsToSell();
    // The player's own things come last. They can only be dragged to a box.
    const items = [...goods, ...game.mgrStall.getBuyedItemIds().filter((id) => !goods.includes(id))].filter((id) => !table.posOf(id));
    nodeBagEmptyTip.active = items.length === 0;
    if (items.length === 0) labelBagEmpty.string = game.mgrStall.tellNoGoods() || '包里没货了。去爱淘进点便宜的，\n快递到了，上飞鸟驿站取。';
    if (items.length === this.items.length && items.every((id) => this.items.includes(id))) return;
    this.items = items;
    this.list.setDatas(items);
    this.first = this.within(this.first);
    this.list.jumpToIndex(this.first, 0);
  }
  private within(index: number): number {
    return Math.max(0, Math.min(index, this.items.length - CELLS));
  }
  turn(way: 1 | -1): void {
    this.first = this.within(this.first + way * CELLS);
    this.list.scrollToIndex(this.first, 0);
  }

  private lay(itemId: number, pos: Position | undefined): void {
    const { table } = this.panel;
    if (!pos || !this.isOpen || !table.isFree(pos)) return;
    table.put(pos, itemId);
    this.aim = null;
    // The player's hand was on the box, so the wind begins anew there.
    this.panel.stopWindyPosFunc(pos);
    this.refresh();
    game.mgrGuide.trySendMsg('dragStallItem');
  }
  private layTapped(itemId: number): void {
    const { table } = this.panel;
    const empty = POSITIONS.filter((pos) => table.isFree(pos) && !table.isStallPosHaveItem(pos));
    // The player's own things are never laid out by a tap: they may have just moved up to where the last good was.
    if (!game.mgrStall.getGoodsToSell().includes(itemId)) game.mgrTip.showMsgTip('自己的宝贝，真要卖就亲手拖上摊');
    else if (empty.length === 0) game.mgrTip.showMsgTip('摊上摆满了，先拖一样回包里');
    else this.lay(itemId, empty.find((pos) => pos === this.aim) ?? empty[0]);
  }
  /** Puts goods on all empty boxes; never the player's own things, or furniture. */
  layOut(): void {
    const { table } = this.panel;
    const goods = game.mgrStall.getGoodsToSell().filter((id) => !cfg.get_furniture_db(id));
    if (this.items.length > 0 && !this.items.some((id) => goods.includes(id))) game.mgrTip.showMsgTip('剩下的是自己的宝贝，真要卖就亲手拖上摊');
    for (const pos of POSITIONS) {
      const next = this.items.find((id) => goods.includes(id));
      if (next && !table.isStallPosHaveItem(pos)) this.lay(next, pos);
    }
  }
  /** Picks a good up from a box, to drop it on another one or in the bag. */
  pickUp(at: Point): Held | null {
    const { table, nodeAllStall } = this.panel;
    const from = table.posAt(at);
    if (!from || !this.isOpen || !table.isStallPosHaveItem(from) || table.isStallPosBargin(from)) return null;
    const itemId = table.pos2ItemId[from];
    return {
      copy: carried(itemId),
      drop: (end) => {
        if (table.pos2ItemId[from] !== itemId || table.isStallPosBargin(from)) return;
        const to = table.posAt(end);
        if (to && to !== from && table.isFree(to)) {
          table.move(from, to);
          this.panel.stopWindyPosFunc(to);
        } else if (!nodeAllStall.hitTest(end)) table.clear(from);
      },
    };
  }
}

import { Component } from '@/engine/component';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { goodsOf } from './counter';
import type { NpcShopRow } from './rows';
import type { vGeneralShopItem } from './views/vGeneralShopItem';

interface Counter {
  nodeRoot: ReuseList;
  showGood(good: NpcShopRow): void;
}

/** The goods of a shop side by side, with the chosen one marked. */
export class ComGeneralShop extends Component {
  private listRoot!: ReuseList<NpcShopRow, vGeneralShopItem>;
  private chosen: NpcShopRow | null = null;
  private counter!: Counter;

  tryStart(counter: Counter): void {
    this.counter = counter;
    this.listRoot = counter.nodeRoot.setCells('vGeneralShopItem', (cell: vGeneralShopItem, good: NpcShopRow) => {
      cell.fOnClick = () => this.choose(good);
      cell.fillData(good, good === this.chosen);
    });
  }

  /** Shows the goods of a counter. One that a task asks for is chosen first, otherwise a best seller. */
  setShopType(type: number): void {
    const goods = goodsOf(type);
    this.listRoot.setDatas(goods);
    const [sought] = game.mgrPlot.getSoughtItems().flatMap((itemId) => goods.find((good) => good.itemId === itemId) ?? []);
    const first = sought ?? goods.find(({ bHot }) => bHot) ?? goods[0];
    if (!first) return;
    this.choose(first);
    this.listRoot.jumpToData(first);
  }

  private choose(good: NpcShopRow): void {
    this.chosen = good;
    this.listRoot.refreshActiveCells();
    this.counter.showGood(good);
  }
}

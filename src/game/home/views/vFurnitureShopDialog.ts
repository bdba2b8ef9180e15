import { cfg } from '@/cfg';
import { purseText } from '@/kit/purse';
import { FURNITURE_USE_TYPE } from '@/world/home/rows';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFurnitureShopDialog.prefab';
import type { vShopFurnitureItem } from './vShopFurnitureItem';

/** What the owner says about each shelf. */
const shelves = [
  ['先躺，躺完再看价。', '床不怕贵，怕你睡不着还想着它。', '家里几口人？一人一张，谁也别让。'],
  ['可以试坐，不可以试睡。', '坐下说，站着的人不买东西。'],
  ['桌子不认人，谁吃饭都行。', '量过门没有？上回有位客人，柜子住在楼道里。'],
  ['灶台往墙根摆，妈妈往灶台边摆。', '这浴缸？我也没用过，我家门窄。'],
  ['一盏灯，能让一间屋子暖和三度。', '先买有用的。……没用的也带一个吧，看着高兴。'],
  ['地毯铺底下，上头照样摆东西。', '铺上它，楼下就听不见你们家小妹跳绳了。'],
] as const;
const thanks = ['送货？你自己就是货车，我看出来了。', '好眼光，这件我本来想留着。', '进了门，它就姓你的姓了。'];

const { onFloor, onWall } = FURNITURE_USE_TYPE;

/** The furniture shop. A tap on a piece buys it, and it goes into the bag. */
export class vFurnitureShopDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vShopFurnitureItem', (item: vShopFurnitureItem, furnitureId: number) => {
      item.context.fOnBought = () => this.bought(item);
      item.fillData(furnitureId);
    });
    this.tabs.fOnChosen = () => this.showShelf();
    this.showShelf();
    this.showMoney();
  }
  private showShelf(): void {
    const shelf = this.tabs.chosen;
    // Floors and wallpaper can only be used in the house in the country.
    const bCovers = game.mgrHouseManor.hasHomestead();
    const pieces = Object.values(cfg.get_furniture_db_map()).filter(
      (row) => row.shelf === shelf + 1 && (bCovers || row.type === onFloor || row.type === onWall),
    );
    this.nodeList.setDatas(pieces.sort((a, b) => a.price - b.price).map(({ id }) => id));
    this.nodeList.jumpToHead();
    this.keeper.say(randomOne(shelves[shelf]) ?? '');
  }
  private showMoney(): void {
    this.labelMoney.string = purseText();
  }
  private bought(item: vShopFurnitureItem): void {
    const icon = cfg.get_furniture_db(item.furnitureId)!.icon;
    game.mgrTip.showItemJumpTo(icon, 90, 90, item.toWorld({ x: 0, y: 42 }), this.keeper.node.toWorld({ x: 0, y: -60 }));
    this.keeper.say(randomOne(thanks)!);
    this.showMoney();
  }
  onTouchButtonSell(): void {
    game.mgrDirector.openDialog('vFurnitureSellDialog', { fOnDialogClose: () => this.isValid && this.showMoney() });
  }
}

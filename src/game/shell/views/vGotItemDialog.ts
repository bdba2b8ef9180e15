import { cfg } from '@/cfg';
import { carryTo } from '@/world/work/carryTo';
import { game } from '@/zvframework/game';
import { ReuseLayouterVGrid } from '@/zvframework/list/layouters';
import type { Buyer, GotItem, Thanks } from '@/zvframework/mgrTip';
import { slot } from '@/zvframework/slot';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { vGotItemCell } from './vGotItemCell';
import type prefab from './vGotItemDialog.prefab';

/** Lower and upper limit of the sheet, from the middle of the screen. Its foot stays in place, so that the button is always at the same height. */
const [FOOT, TOP] = [-203, 264];

/** Items whose description was shown today. It is shown only the first time, because some items come several times a day. */
const told = slot.memory(() => ({ day: -1, itemIds: new Set<number>() }));
function toldToday(): Set<number> {
  const day = game.mgrGameTimer.getCurDayIndex();
  if (told.day !== day) Object.assign(told, { day, itemIds: new Set() });
  return told.itemIds;
}

/** Shows items that have come into the bag. */
export class vGotItemDialog extends dialog<typeof prefab, ({ items: readonly GotItem[] } | GotItem) & { thanks?: Thanks; buyer?: Buyer }>() {
  override bReadAlone = true;
  private readonly toldBefore = new Set(toldToday());

  override onResourceLoaded(): void {
    const { thanks } = this.context;
    this.nodeThanks.active = thanks !== undefined;
    if (thanks) {
      this.labelTitle.string = thanks.name;
      this.giver.meet(thanks);
    }
    const place = () => {
      const half = (this.nodePanel.height * this.nodePanel.scale) / 2;
      this.nodePanel.y = Math.min(FOOT + half, TOP - half);
    };
    this.nodePanel.on('size-changed', place);
    place();
    this.fillItems();
  }
  /** A tap beside the dialog closes it as well, because there is nothing to decide. */
  override isClickShadowClose(): boolean {
    return true;
  }
  fillItems(): void {
    if (!this.isResourceLoaded()) return;
    const items = 'items' in this.context ? this.context.items : [this.context];
    const [first] = items;
    // Without items there are only the words of a person.
    this.labelSure.string = items.length > 0 ? '收下' : '好';
    this.nodeOne.active = items.length === 1;
    this.nodeList.active = items.length > 1;
    const { buyer } = this.context;
    this.labelBuyer.node.active = this.buttonSell.node.active = buyer !== undefined;
    this.labelBuyer.string = buyer ? `${buyer.name}收，一共${formatNumToStr(buyer.pays)}元` : '';
    if (items.length === 1 && first) this.showOne(first);
    else if (items.length > 1) {
      // Up to three items fit in one row.
      this.nodeList.height = items.length > 3 ? 270 : 136;
      this.nodeList.setLayouter(
        new ReuseLayouterVGrid()
          .setCols(items.length === 4 ? 2 : Math.min(3, items.length))
          .setCellSize(104, 128)
          .setGap(8)
          .setPending(3),
      );
      this.nodeList.setCells('vGotItemCell', (cell: vGotItemCell, item: GotItem) => cell.fillData(item)).setDatas(items);
    }
  }

  private showOne({ itemId, amount, called }: GotItem): void {
    const row = cfg.get_item_template_db(itemId);
    if (row?.icon) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = called ?? row?.name ?? '';
    this.labelAmount.string = `×${amount}`;
    toldToday().add(itemId);
    this.labelDesc.string = (this.toldBefore.has(itemId) ? '' : row?.desc) ?? '';
    this.labelDesc.node.active = this.labelDesc.string !== '';
  }

  onTouchButtonSell(): void {
    carryTo(this.context.buyer!.place, this);
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}

/*
 * Shows the encyclopedia's entries in a grid and the chosen one in the box above. A touch on a
 * cell goes to `select`, which remembers the name and fills the box, and then the visible cells
 * are redrawn from that name.
 */
import { cfg } from '@/cfg';
import { phoneAppView } from '@/kit/phoneApp';
import type { PhoneQianduRow } from '../rows';
import type prefab from './vPhoneQianDu.prefab';
import type { vPhoneQianDuItem } from './vPhoneQianDuItem';

/** The encyclopedia on the phone: things with their use, and where to find them. */
export class vPhoneQianDu extends phoneAppView<typeof prefab>() {
  /** Name of the entry that is open. */
  itemSeled = '';

  override onResourceLoaded(): void {
    this._creatItem();
    super.onResourceLoaded();
  }
  _creatItem(): void {
    const entries = Object.values(cfg.get_phone_qiandu_db_map());
    const list = this.scrollViewItem.setCells('vPhoneQianDuItem', (item: vPhoneQianDuItem, entry: PhoneQianduRow) => {
      item.fOnClick = () => {
        if (entry.name === this.itemSeled) return;
        this.select(entry);
        // The selection mark is set only while a cell is filled, so the cells must be filled again
        // to move it.
        list.refreshActiveCells();
      };
      item.fillData(entry, entry.name === this.itemSeled);
    });
    // Comes before the cells get their data, so that the first entry is already marked when drawn.
    if (entries[0]) this.select(entries[0]);
    list.setDatas(entries);
  }
  private select({ name, icon, desc1, desc2, desc3 }: PhoneQianduRow): void {
    this.itemSeled = name;
    this.scrollViewInfoLayout.scrollToTop();
    this.changeInfo(name, icon, desc1, desc2, desc3);
  }
  changeInfo(name: string, icon: string, intro: string, use: string, source: string): void {
    this.spriteItem.loadSpriteFrameAdaptDouble(icon);
    this.labelItemName.string = name;
    this.labelItemIntro.string = intro;
    this.labelItemUse.string = use;
    this.labelItemSource.string = source;
  }
}

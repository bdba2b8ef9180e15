import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type { LoveMarryListRow } from '../rows';
import type prefab from './vZelianMarryListDialog.prefab';
import type { vZelianMarryListItem } from './vZelianMarryListItem';

/** The list of things needed for the wedding. */
export class vZelianMarryListDialog extends dialog<typeof prefab, { npcId: number }>() {
  override onResourceLoaded(): void {
    this.nodeList
      .setCells('vZelianMarryListItem', (item: vZelianMarryListItem, row: LoveMarryListRow) => item.fillData(row))
      .setDatas(Object.values(cfg.get_love_marry_list_db_map()).filter(({ npcId }) => npcId === this.context.npcId));
  }
}

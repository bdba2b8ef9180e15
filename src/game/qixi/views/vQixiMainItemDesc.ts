import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vQixiMainItemDesc.prefab';

const PIECE = 3;
const tell = (what: string, value: string): string => `<color=#ffffff>${what}</color><color=#ffc53a>${value}</color>`;

export class vQixiMainItemDesc extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(id: number, kind = 1): void {
    const item = cfg.get_item_template_db(id);
    const { name, icon, desc, access } =
      kind === PIECE
        ? { name: '七夕碎片', icon: cfg.get_qixi_jigsaw_db(id)?.icon, desc: '七夕碎片，可合成七夕拼图', access: '七夕活动' }
        : { name: item?.name, icon: item?.icon, desc: item?.desc, access: item?.access };
    this.labelName.string = name ?? '';
    if (icon) this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.richTextDesc.string = tell('物品描述:', desc ?? '');
    this.richTextAccess.string = tell('获取途径:', access ?? '');
  }
}

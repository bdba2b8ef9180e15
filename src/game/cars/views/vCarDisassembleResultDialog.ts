import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import type { SpeakerLook } from '@/kit/SpeakingPortrait';
import { color } from '@/kit/style';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCarDisassembleResultDialog.prefab';
import type { vCarDisassembleResultItem } from './vCarDisassembleResultItem';

interface Gain {
  itemId: number;
  amount: number;
}
const CELL = 121;
const MOST = 610;
const TURN = 10;

/** Shows what the player has got from the furnace, from a car that was taken apart, or for a right guess. */
export class vCarDisassembleResultDialog extends dialog<typeof prefab, { datas: Gain[]; desc?: string; keeper?: SpeakerLook }>() {
  override onResourceLoaded(): void {
    const { datas, desc = '', keeper } = this.context;
    if (keeper) this.keeper.meet(keeper);
    this.richTextDesc.node.color = color.white;
    this.richTextDesc.string = desc;
    this.nodeList.setTouchScrollEnabled(datas.length * CELL > MOST);
    this.nodeList.width = Math.min(MOST, datas.length * CELL + 5);
    this.nodeList.setCells<Gain, vCarDisassembleResultItem>('vCarDisassembleResultItem', (cell, gain) => cell.fillData(gain));
    this.nodeList.setDatas(datas);
    const rare = datas.findIndex(({ itemId }) => (cfg.get_item_template_db(itemId)?.quality ?? 0) > 0);
    const bRare = rare >= 0;
    // The light is behind the first rare item.
    if (datas.length * CELL <= MOST) this.nodeLightRare.x = (rare - (datas.length - 1) / 2) * CELL;
    this.nodeLightRare.active = bRare;
    this.nodeLightNormal.active = !bRare;
    this.nodeLightNormal.opacity = 120;
    for (const light of [this.nodeLightRare, this.nodeLightNormal]) tween(light).by(TURN, { angle: 360 }).repeat().start();
  }
}

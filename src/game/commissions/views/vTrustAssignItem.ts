import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTrustAssignItem.prefab';

/** The face of a neighbour in that choice. */
export class vTrustAssignItem extends view<typeof prefab>() {
  fOnClick: (npcId: number) => void = () => {};
  private npcId = 0;

  @requireResourceLoaded
  fillData(npcId: number, chosenId: number): void {
    this.npcId = npcId;
    const { name = '', header = '' } = cfg.get_trust_npc_db(npcId) ?? {};
    this.spriteHeadIcon.loadSpriteFrameAdaptDouble(header);
    this.labelName.string = name;
    this.nodeChoose.active = npcId === chosenId;
  }
  onTouchButtonHead(): void {
    this.fOnClick(this.npcId);
  }
}

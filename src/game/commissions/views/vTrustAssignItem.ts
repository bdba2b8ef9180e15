import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTrustAssignItem.prefab';

/** A neighbour's face in the list from which the player chooses who hangs up the next notice. */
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

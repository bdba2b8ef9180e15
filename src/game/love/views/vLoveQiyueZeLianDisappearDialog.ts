import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { LastCard } from '../scenes/lastCard';

export class vLoveQiyueZeLianDisappearDialog extends LastCard {
  protected readonly npcId = LOVER_NPC_ID.QiaoQiYue;
  protected readonly left = '卡片一张，出库。\n没有收据。';
  protected readonly view = 'vLoveQiyueDisappearDialog';
}

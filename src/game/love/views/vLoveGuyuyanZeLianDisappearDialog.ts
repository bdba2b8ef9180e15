/*
 * Gives the shared last card its heroine, its farewell text and the name of the vanishing scene.
 */
import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { LastCard } from '../scenes/lastCard';

export class vLoveGuyuyanZeLianDisappearDialog extends LastCard {
  protected readonly npcId = LOVER_NPC_ID.GuDaVuz;
  protected readonly left = '这张卡片，借出去了。\n还没有回来。';
  protected readonly view = 'vLoveGuyuyanDisappearDialog';
}

import { OtherSide } from '../scenes/otherSide';

/** The dream of 雨烟, second scene: she talks to the player's figure. */
export class vLoveMemoryGuyuyan2Dialog extends OtherSide {
  protected readonly her = 'nodeGuyuyan';
  protected readonly figure = 'NPCGuDaVuz';
  protected readonly storyId = 19023390;
  protected readonly leads = [0, 'vLoveMemoryGuyuyan3Dialog'] as const;
  protected readonly event = 'MSG_FINISH_GUYUYAN_MEMORY';
}

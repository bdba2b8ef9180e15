import { OtherSide } from '../scenes/otherSide';

/** What 雨烟 would have said at the second try. */
export class vLoveMemoryGuyuyan2Dialog extends OtherSide {
  protected readonly her = 'nodeGuyuyan';
  protected readonly figure = 'NPCGuDaVuz';
  protected readonly storyId = 19023390;
  protected readonly leads = [0, 'vLoveMemoryGuyuyan3Dialog'] as const;
  protected readonly event = 'MSG_FINISH_GUYUYAN_MEMORY';
}

import { OtherSide } from '../scenes/otherSide';

/** The dream of 七月, second scene: she talks to the player's figure. */
export class vLoveMemoryQiyue2Dialog extends OtherSide {
  protected readonly her = 'nodeQiyue';
  protected readonly figure = 'NPCqiaoqiyue';
  protected readonly storyId = 19025200;
  protected readonly leads = [14, 'vLoveMemoryQiyue3Dialog'] as const;
  protected readonly event = 'MSG_FINISH_QIYUE_MEMORY';
}

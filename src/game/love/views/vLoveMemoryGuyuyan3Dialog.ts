import { Vanishing } from '../scenes/vanishing';

/** The dream of 雨烟, last scene: she asks the player to keep the umbrella. */
export class vLoveMemoryGuyuyan3Dialog extends Vanishing {
  protected readonly figure = 'NPCGuDaVuz';
  protected override readonly words = ['雨烟，伞我带来了。', '先别还。', '还了，你就没有理由来找我了。'] as const;
}

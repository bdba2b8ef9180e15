import { Vanishing } from '../scenes/vanishing';

/** Why an umbrella is not to be given back yet. */
export class vLoveMemoryGuyuyan3Dialog extends Vanishing {
  protected readonly figure = 'NPCGuDaVuz';
  protected override readonly words = ['雨烟，伞我带来了。', '先别还。', '还了，你就没有理由来找我了。'] as const;
}

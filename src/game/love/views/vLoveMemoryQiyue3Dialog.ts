import { Vanishing } from '../scenes/vanishing';

/** The dream of 七月, last scene: she asks the player to come and find her. */
export class vLoveMemoryQiyue3Dialog extends Vanishing {
  protected readonly figure = 'NPCqiaoqiyue';
  protected override readonly words = ['七月，收据还没写完。', '空着的那张，是留给你写的。', '写个地址。然后，来找我。'] as const;
}

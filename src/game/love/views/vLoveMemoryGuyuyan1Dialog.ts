import { Following } from '../scenes/following';

/** The player's dream of 雨烟, first scene: she leaves, and her umbrella stays. */
export class vLoveMemoryGuyuyan1Dialog extends Following {
  protected readonly her = 'nodeGuyuyan';
  protected readonly figure = 'NPCGuDaVuz';
  protected readonly calls = ['雨烟？', '雨烟，你要去哪？', '等等我！雨烟！'] as const;
  protected readonly leads = [3, 'vLoveMemoryGuyuyan2Dialog'] as const;
}

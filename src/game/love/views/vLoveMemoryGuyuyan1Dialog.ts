import { Following } from '../scenes/following';

/** 雨烟 has left her umbrella standing there: lent, so it has to be brought back. */
export class vLoveMemoryGuyuyan1Dialog extends Following {
  protected readonly her = 'nodeGuyuyan';
  protected readonly figure = 'NPCGuDaVuz';
  protected readonly calls = ['雨烟？', '雨烟，你要去哪？', '等等我！雨烟！'] as const;
  protected readonly leads = [3, 'vLoveMemoryGuyuyan2Dialog'] as const;
}

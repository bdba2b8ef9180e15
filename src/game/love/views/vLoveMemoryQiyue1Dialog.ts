import { Following } from '../scenes/following';

/** The player's dream of 七月, first scene: she leaves, and her book of receipts stays. */
export class vLoveMemoryQiyue1Dialog extends Following {
  protected readonly her = 'nodeQiyue';
  protected readonly figure = 'NPCqiaoqiyue';
  protected readonly calls = ['七月？', '七月，你要去哪？', '等等我！七月！'] as const;
  protected readonly leads = [9, 'vLoveMemoryQiyue2Dialog'] as const;
}

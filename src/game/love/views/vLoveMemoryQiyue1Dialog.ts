import { Following } from '../scenes/following';

/** 七月 has left the book of receipts, and one page in it empty. */
export class vLoveMemoryQiyue1Dialog extends Following {
  protected readonly her = 'nodeQiyue';
  protected readonly figure = 'NPCqiaoqiyue';
  protected readonly calls = ['七月？', '七月，你要去哪？', '等等我！七月！'] as const;
  protected readonly leads = [9, 'vLoveMemoryQiyue2Dialog'] as const;
}

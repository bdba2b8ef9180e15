import { Farewell } from '../scenes/farewell';

/** 雨烟's goodbye to the people of the town. */
export class vLoveMemoryGuyuyan4Dialog extends Farewell {
  protected readonly her = 'nodeGuyuyan';
  protected readonly figure = 'NPCGuDaVuz';
  protected readonly people = [
    ['NPCBaozi', 19023300],
    ['NPCSweetPotate', 19023320],
    ['NPCTeacher', 19023330],
    ['NPCRepair', 19023340],
    ['NPCHotel', 19023350],
    ['Toilet', 19023360],
    ['Fugui', 19023370],
    ['ExpressChief', 19023380],
  ] as const;
  protected readonly leads = [7, 'vLoveMemoryGuyuyan5Dialog'] as const;
}

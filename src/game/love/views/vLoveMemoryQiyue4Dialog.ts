import { Farewell } from '../scenes/farewell';

/** 七月's goodbye to the people of the town. */
export class vLoveMemoryQiyue4Dialog extends Farewell {
  protected readonly her = 'nodeQiyue';
  protected readonly figure = 'NPCqiaoqiyue';
  protected readonly people = [
    ['NPCantiquerian', 19025700],
    ['NPCRecycleWife', 19025750],
    ['NPCStore', 19025760],
    ['NPCHotel', 19025740],
    ['NPCGodizhulaotou', 19025720],
    ['NPCSister', 19025730],
    ['NPCYiSheng', 19025770],
    ['StationMaster', 19025780],
  ] as const;
  protected readonly leads = [6, 'vLoveMemoryQiyue5Dialog'] as const;
}

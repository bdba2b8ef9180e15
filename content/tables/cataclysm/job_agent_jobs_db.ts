import { CARRYING, WASHING } from '#content/goods/townWork';
import { rows } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';

const [CLEAN_STREET, BRICKS_FOR_TOWN] = [516_111_010, 516_111_020];

/** Jobs for the town, which pays on the spot. Buffs don't change their pay, and the agency takes no share. */
const forTown = {
  jobId: 0,
  condition: 'SINCEFLOOD>=1&&TOREBUILD==1',
  hours: 6,
  buff: 'none',
  vip: 'none',
  share: 0,
} satisfies Partial<JobAgentJobsRow>;

export default rows('job_agent_jobs_db', 'common', [
  {
    ...forTown,
    id: 4,
    condition: 'SINCEFLOOD>=1&&MUDDY==1',
    hour: WASHING,
    leadsTo: 'BuildingConvenienceCenter',
    optionId: CLEAN_STREET,
    title: '清洁街道',
    desc: '方主任有水车，没有胳膊。泥底下冲出来的砖、钢、木，归你。',
    pay: '洗多少算多少，当场结清',
    icon: 'icon/broom',
  },
  {
    ...forTown,
    id: 5,
    hour: CARRYING,
    leadsTo: 'BuildingConstrabutionSite',
    optionId: BRICKS_FOR_TOWN,
    title: '为重建搬砖',
    desc: '雷叔说，这回的砖不卖，砌回去。工钱不少你的，还多。',
    pay: '每篮至少10元，砖也归你',
    icon: 'icon/brick',
  },
]);

import { rows } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';

const [CLEAN_STREET, BRICKS_FOR_TOWN] = [516_111_010, 516_111_020];

/** A shift of it fills a load, for which a house pays. Nothing is added to that. */
const forMaterial = {
  jobId: 0,
  condition: 'SINCEFLOOD>=1&&TOREBUILD==1',
  hour: [70, 140],
  hours: 6,
  buff: 'none',
  vip: 'none',
  share: 0,
} satisfies Partial<JobAgentJobsRow>;

export default rows('job_agent_jobs_db', 'later', [
  {
    ...forMaterial,
    id: 4,
    leadsTo: 'BuildingConvenienceCenter',
    optionId: CLEAN_STREET,
    title: '清洁街道',
    desc: '方主任有水车，没有胳膊。泥底下冲出来的砖、钢、木，归你。',
    pay: '料交去修房子，一车两百多',
    icon: 'icon/broom',
  },
  {
    ...forMaterial,
    id: 5,
    leadsTo: 'BuildingConstrabutionSite',
    optionId: BRICKS_FOR_TOWN,
    title: '为重建搬砖',
    desc: '雷叔说，这回的砖不卖，砌回去。工钱不少你的，还多。',
    pay: '按筐给现钱，砖交去再领一回',
    icon: 'icon/brick',
  },
]);

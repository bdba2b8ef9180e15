import { bestHour, type OddHourId, oddHours } from '#content/goods/oddHours';
import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/** An hour of simple work. It is on the board for two weeks, until the player has learned something better. */
function anHour(jobId: OddHourId) {
  return {
    jobId,
    condition: 'DAY<15',
    pay: `帮上一个人，加${oddHours[jobId].tip}块`,
    hour: [oddHours[jobId].pay, bestHour(jobId)],
    hours: 1,
    share: 0,
  } satisfies Partial<JobAgentJobsRow>;
}

export default rows('job_agent_jobs_db', 'common', [
  {
    ...anHour(E_JOB_ID.netManager),
    id: 120,
    leadsTo: 'BuildingInternetBar',
    optionId: offer('netBar'),
    title: '看网吧',
    desc: '通宵网吧缺个网管。坐着挣，耳朵得结实。',
    icon: 'icon/desktop-computer',
  },
  {
    ...anHour(E_JOB_ID.bathReception),
    id: 130,
    leadsTo: 'BuildingBath',
    optionId: offer('bathDesk'),
    title: '看澡堂',
    desc: '大众澡堂的柜台要人。收工能泡澡，身子骨谢谢你。',
    icon: 'icon/bathtub',
  },
]);

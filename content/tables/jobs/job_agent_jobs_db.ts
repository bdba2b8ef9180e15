import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';
import { GUESTS, HOUR_PAY, TIP } from '@/game/jobs/oddJobPay';
import { E_JOB_ID } from '@/zvframework/Const';

/** An hour here and there, as long as one has learned nothing better. On the first day 苗姐 speaks of bricks alone. */
const anHour = {
  condition: 'DAY>1&&DAY<15',
  pay: `一个钟头${HOUR_PAY}块，小费另算`,
  hour: [HOUR_PAY, HOUR_PAY + GUESTS * TIP],
  hours: 1,
  share: 0,
} satisfies Partial<JobAgentJobsRow>;

export default rows('job_agent_jobs_db', 'later', [
  {
    ...anHour,
    id: 120,
    jobId: E_JOB_ID.netManager,
    leadsTo: 'BuildingInternetBar',
    optionId: offer('netBar'),
    title: '看网吧',
    desc: '通宵网吧缺个网管。懂不懂电脑不要紧，懂人就行。',
    icon: 'icon/desktop-computer',
  },
  {
    ...anHour,
    id: 130,
    jobId: E_JOB_ID.bathReception,
    leadsTo: 'BuildingBath',
    optionId: offer('bathDesk'),
    title: '看澡堂',
    desc: '大众浴池的柜台要人。递毛巾，收手牌，认得谁是谁。',
    icon: 'icon/bathtub',
  },
]);

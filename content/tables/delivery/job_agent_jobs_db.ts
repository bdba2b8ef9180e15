import { FIRST as BY_XIAOFEI } from '#content/tables/delivery/rider.story';
import { rows } from '@/cfg';
import { E_JOB_ID } from '@/zvframework/Const';

export default rows('job_agent_jobs_db', 'later', [
  {
    id: 40,
    jobId: E_JOB_ID.delivery,
    // 小飞 brings them in.
    condition: `PLOTTASK(${BY_XIAOFEI})>2`,
    app: 'vPhoneDelivery',
    title: '外卖骑手',
    desc: '小飞一个人跑不过来。汤没有盖子，路上没有捷径。',
    pay: '一单十几到四十几块',
    day: [190, 520],
    icon: 'icon/motor-scooter',
    share: 0,
  },
]);

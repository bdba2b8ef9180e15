import { offer, WAITERS_WANTED } from '#content/goods/offers';
import { WAITERS_TOMORROW } from '#content/goods/shutDoors';
import { rows } from '@/cfg';
import { E_JOB_ID } from '@/zvframework/Const';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 80,
    jobId: E_JOB_ID.waiter,
    condition: `${WAITERS_TOMORROW}||${WAITERS_WANTED}`,
    waits: [WAITERS_WANTED, '明天10点起招人'],
    startDialog: 'vPlateStartDialog',
    optionId: offer('waiter'),
    title: '餐厅跑堂',
    desc: '一锅永兴招跑堂。手要稳，腿要快，嘴可以慢慢学。',
    pay: '端一盘算一盘，晚了打折',
    hour: [26, 79],
    hours: 4,
    titledBy: 'mgrPlate',
    icon: 'icon/shallow-pan-of-food',
    // 苗姐, the job agent, takes no share here, because she eats at the restaurant for free.
    share: 0,
  },
]);

import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 110,
    jobId: 0,
    // By then the son has tried three jobs. The sister looks for something near the school.
    condition: 'DAY>=3&&PLOTTASK(1055)>1||DAY>=8',
    leadsTo: 'BuildingBreakfast',
    optionId: offer('stall'),
    title: '早餐摊',
    desc: '蒋婶膝盖疼，早上七点到十点的摊位让人。会起床就行。',
    pay: '卖多少，都归你',
    hour: [30, 95],
    hours: 3,
    titledBy: 'mgrBreakfast',
    buff: E_BUFF_TYPE.INCOME_BREAKFAST,
    vip: 'SALE_GOODS',
    icon: 'icon/burrito',
    share: 0,
  },
]);

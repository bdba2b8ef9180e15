import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 9,
    jobId: 0,
    // After 冯站长 has asked for help, or from the day on which he would have.
    condition: 'PLOTTASK(209001010)>1||DAY>=17',
    leadsTo: 'BuildingExpress',
    optionId: offer('station'),
    title: '快递驿站',
    desc: '冯站长的包裹比货架多。头一排货架现成，挣了钱再添新的。',
    pay: '一单六块到十四块',
    hour: [52, 170],
    hours: 4,
    titledBy: 'mgrExpress',
    buff: E_BUFF_TYPE.INCOME_DIVERSION,
    icon: 'icon/postbox',
    share: 0,
  },
]);

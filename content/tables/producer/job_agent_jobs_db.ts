/*
 * Adds the producer's job to the job agent's table, with the condition that opens it.
 */
import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

/**
 * At producer level 0, skill 6 on day 40 meets the condition, while skill 5 on day 40 does not.
 */
export default rows('job_agent_jobs_db', 'common', [
  {
    id: 30,
    jobId: 0,
    condition: 'PRODUCERLV>0||SKILL>=6&&DAY>=40',
    leadsTo: 'BuildingGameCompany',
    optionId: offer('producerWork'),
    title: '游戏制作人',
    desc: '八楼工作室，在三楼。要会说“不”，也要会说“明天”。',
    pay: '做完一个游戏，分一回钱',
    hour: [100, 300],
    hours: 2,
    bSkilled: true,
    buff: E_BUFF_TYPE.INCOME_PRODUCER,
    icon: 'icon/video-game',
    share: 0,
  },
]);

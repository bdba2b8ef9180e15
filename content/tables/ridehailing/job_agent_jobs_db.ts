/*
 * Lists driving among the jobs at the agent. Its condition, `DRIVING==5`, also stands in the
 * beginning of didi.story.ts, so a change to the licence states touches both.
 */
import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 10,
    jobId: 0,
    condition: 'DRIVING==5',
    leadsTo: 'BuildingCarRent',
    optionId: offer('rentCar'),
    title: '小滴司机',
    desc: '小滴租车等人领钥匙。要驾照，要记性，不要急脾气。',
    pay: '租金油钱已扣，跑多少拿多少',
    hour: [75, 120],
    hours: 5,
    open: [7, 20],
    bSkilled: true,
    clumsy: 45,
    titledBy: 'mgrDiDi',
    buff: E_BUFF_TYPE.INCOME_DIDI,
    icon: 'icon/taxi',
    share: 0,
  },
]);

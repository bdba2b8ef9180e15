/*
 * Lists the rider's job, which is tied to the first step of 小飞's story by the imported id, so the
 * two can't drift apart.
 */
import { FIRST as BY_XIAOFEI } from '#content/tables/delivery/rider.story';
import { rows } from '@/cfg';
import { E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

/**
 * The separators in the number don't reach the text: the condition reads PLOTTASK(222001010)>2.
 */
export default rows('job_agent_jobs_db', 'common', [
  {
    id: 40,
    jobId: E_JOB_ID.delivery,
    // The job is open after the talk with 小飞.
    condition: `PLOTTASK(${BY_XIAOFEI})>2`,
    app: 'vPhoneDelivery',
    title: '外卖骑手',
    desc: '小飞一个人跑不过来。汤没有盖子，路上没有捷径。',
    pay: '一单十几块起，越熟越贵',
    hour: [38, 74],
    hours: 6,
    open: [8, 20],
    titledBy: 'mgrDelivery',
    buff: E_BUFF_TYPE.INCOME_DELIVERY,
    icon: 'icon/motor-scooter',
    share: 0,
  },
]);

import { rows } from '@/cfg';

export default rows('job_agent_jobs_db', 'later', [
  {
    id: 100,
    jobId: 0,
    condition: 'MOVER==1||DAY>=27',
    leadsTo: 'BuildingMoveHouseCompany',
    title: '搬家工',
    desc: '庞队那儿有车，有楼梯，就是没电梯。沙发有四个角，你有两只手。',
    pay: '一家二三百，几个人分',
    day: [180, 300],
    icon: 'icon/delivery-truck',
    share: 0,
  },
]);

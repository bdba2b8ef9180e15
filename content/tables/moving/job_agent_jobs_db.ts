import { rows } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';

const notice = {
  jobId: 0,
  title: '搬家工',
  desc: '庞队那儿有车，有楼梯，就是没电梯。沙发有四个角，你有两只手。',
  pay: '一家二三百，几个人分',
  day: [180, 300],
  icon: 'icon/delivery-truck',
  share: 0,
} satisfies Partial<JobAgentJobsRow>;

// Who has signed up finds the families on his phone, and 庞队 somewhere under a sofa.
export default rows('job_agent_jobs_db', 'later', [
  { id: 100, condition: 'MOVER==1', app: 'vPhoneHouseMoveing', ...notice },
  { id: 101, condition: 'MOVER==0&&DAY>=27', leadsTo: 'BuildingMoveHouseCompany', ...notice },
]);

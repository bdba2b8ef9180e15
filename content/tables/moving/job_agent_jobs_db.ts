import { rows } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

const notice = {
  jobId: 0,
  title: '搬家工',
  desc: '庞队那儿有车，有楼梯，就是没电梯。沙发有四个角，你有两只手。',
  pay: '一家一份钱，按斤两分',
  hour: [46, 75],
  hours: 4,
  titledBy: 'mgrHouseMoving',
  buff: E_BUFF_TYPE.INCOME_HOUSE_MOVEING,
  icon: 'icon/delivery-truck',
  share: 0,
} satisfies Partial<JobAgentJobsRow>;

// A tap on this job opens the movers' app if the player has it. Otherwise it leads the player to the movers' company.
export default rows('job_agent_jobs_db', 'common', [
  { id: 100, condition: 'MOVER==1', app: 'vPhoneHouseMoveing', waits: ['MOVING==1', '现在没人搬，手机会响'], ...notice },
  { id: 101, condition: 'MOVER==0&&DAY>=27', leadsTo: 'BuildingMoveHouseCompany', ...notice },
]);

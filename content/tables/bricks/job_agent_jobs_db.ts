import { offer } from '#content/goods/offers';
import { rows } from '@/cfg';
import { E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

// Notices that 苗姐 pins to the agency's board. The agency keeps 5 to 10 percent of the pay.
export default rows('job_agent_jobs_db', 'common', [
  {
    id: 50,
    jobId: E_JOB_ID.moveBrick,
    startDialog: 'vMoveBrickStartDialog',
    optionId: offer('bricks'),
    title: '搬砖工',
    desc: '永兴工地急招。不看学历，看腿。',
    pay: '装满一篮算一篮，当场结',
    hour: [22, 70],
    hours: 6,
    titledBy: 'mgrMoveBrick',
    buff: E_BUFF_TYPE.INCOME_MOVE_BRICK,
    icon: 'icon/brick',
    share: 0.05,
  },
]);

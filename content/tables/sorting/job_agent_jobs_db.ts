import { rows } from '@/cfg';
import { E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 70,
    jobId: E_JOB_ID.diversion,
    // From these steps on, the son is looking for a home of his own, and the sister knows a foreman.
    condition: 'PLOTTASK(1684)>1||PLOTTASK(30000370)>1',
    startDialog: 'vDiversionStartDialog',
    title: '快递分拣员',
    desc: '快递分拣中心招人。',
    test: '先考试，卷子三十块，考过才让碰西瓜。',
    pay: '分对拿钱，分错倒扣',
    hour: [30, 90],
    hours: 4,
    titledBy: 'mgrDiversion',
    buff: E_BUFF_TYPE.INCOME_DIVERSION,
    vip: 'none',
    icon: 'icon/package',
    share: 0.08,
  },
]);

import { rows } from '@/cfg';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 4,
    jobId: 0,
    condition: 'DAY>=3',
    leadsTo: 'BuildingBreakfast',
    title: '早餐摊',
    desc: '蒋婶膝盖疼，早上七点到十点的摊位让人。会起床就行。',
    pay: '卖多少都是你的',
    icon: 'icon/burrito',
    share: 0,
  },
]);

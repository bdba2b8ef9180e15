/*
 * Offers work at the building materials factory from day 19 on, as two rows of which at most one
 * applies. Below flood stage 3 the factory pays, with a buff for skilled work; from stage 3 the
 * town pays by `MELTING`. Change both conditions together, or the jobs overlap or leave a gap.
 */
import { offer } from '#content/goods/offers';
import { MELTING } from '#content/goods/townWork';
import { rows } from '@/cfg';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';

export default rows('job_agent_jobs_db', 'common', [
  {
    id: 60,
    jobId: 0,
    condition: 'DAY>=19&&FLOODSTAGE<3',
    leadsTo: 'BuildingMaterialsFactory',
    optionId: offer('workshops'),
    title: '建材厂车间',
    desc: '祁厂长三个车间都缺人：钢、木、瓷砖。今天干这样，下午换那样。',
    pay: '做多少算多少，晚上八点收工',
    hour: [60, 130],
    hours: 3,
    bSkilled: true,
    buff: E_BUFF_TYPE.INCOME_MATERIAL,
    icon: 'icon/factory',
    share: 0,
  },
  {
    id: 61,
    jobId: 0,
    condition: 'DAY>=19&&FLOODSTAGE>=3',
    leadsTo: 'BuildingMaterialsFactory',
    optionId: offer('townWorkshops'),
    title: '建材厂帮工',
    desc: '祁厂长的炉子归镇上了。炼钢，锯木，谁肯出汗谁来。',
    pay: '当场结清，料也归你',
    // The town pays, and adds no bonuses.
    buff: 'none',
    vip: 'none',
    hour: MELTING,
    hours: 3,
    icon: 'icon/steel-beam',
    share: 0,
  },
]);

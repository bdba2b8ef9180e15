import { rows } from '@/cfg';

// At most one button comes a day, on a day on which the player can use it, and only after the story of that morning.
export default rows('main_function_unloack_db', 'common', [
  { id: 1, name: '签到', icon: 'icon/calendar', desc: '每天来一趟，总有点什么等着你。', Condition: 'DAY>3&&HOUR>8', view: 'vSign7Dialog' },
  { id: 2, name: '下期预测', icon: 'icon/crystal-ball', desc: '猜猜永兴下回多出什么来。', Condition: 'DAY>9&&HOUR>8', view: 'vNextForecastDialog' },
  { id: 3, name: '大会员', icon: 'icon/crown', desc: '买东西便宜点，走路快点，都算数。', Condition: 'DAY>2&&HOUR>8', view: 'vGameVipDialog' },
  { id: 4, name: '战令', icon: 'icon/scroll', desc: '平时怎么过，现在还多一份礼。', Condition: 'DAY>4&&HOUR>8', view: 'vWarOrderDialog' },
  { id: 5, name: '积分商店', icon: 'icon/star', desc: '只收积分，不收钱。', Condition: 'DAY>5&&HOUR>8', view: 'vLoyaltyDialog' },
  { id: 6, name: '电台', icon: 'icon/radio', desc: '葱葱和小叶开讲了，神秘人也在。', Condition: 'DAY>7&&HOUR>8', view: 'vRadioStationDialog' },
  { id: 7, name: '成就', icon: 'icon/trophy', desc: '做过的事，城里都替你记着。', Condition: 'DAY>1&&HOUR>8', view: 'vWorkingStageDialog' },
]);

import { rows } from '@/cfg';

// Urgent news for the mornings: at most one a day, in this order.
export default rows('cataclysm_news_db', 'slot1', [
  { id: 1, condition: 'FLOODSTAGE==1', title: '全镇失眠', text: '昨夜全镇有三百一十二人梦到水。气象站说今天有暴雨，气象站的人也没睡好。出门带伞。' },
  {
    id: 2,
    condition: 'FLOODSTAGE==1&&SURVEY>=3',
    title: '超市排队',
    text: '满满超市的队排到了钟楼。价钱贴了三层，请看最上面那层。阮姐说，排着队就不慌了。',
  },
  { id: 3, condition: 'FLOODSTAGE==2', title: '永河变黄', text: '上游连下九天。永河今早换了颜色，水位过了老码头第二级台阶。第一级昨天就不见了。' },
  {
    id: 4,
    condition: 'FLOODSTAGE==2&&PLOTTASK(216102110)>2',
    title: '上游来信',
    text: '栖云乡的渡口已经停了。信是走路送来的，到的时候是湿的。请住在低处的街坊，先把高处的朋友想好。',
  },
  {
    id: 5,
    condition: 'SINCEFLOOD>=2',
    title: '永兴还在',
    text: '全镇点名完毕：人，一个不少；猫，多了两只。清洁、搬砖、修房子，都在便民中心报名，管饭。',
  },
  { id: 6, condition: 'FLOODSTAGE==4', title: '第二阶段', text: '耕地开垦，坐船赶海。新港码头拼出了一条船，鲁伯说它浮得起来，主要是浮。' },
]);

import type { Paper } from '@/kit/testPaper';

/** The test paper for job seekers at the agency of 苗姐. */
export const paper: Paper = {
  title: '求职登记卷',
  examiner: 'TalentMarket',
  at: 'agency',
  questions: [
    { asks: '工头喊“上砖”，你应该？', answers: ['喊回去', '上床', '上砖', '上网'], right: 3 },
    { asks: '一顿两块，一天三顿，一共几块？', answers: ['六块', '两块', '不吃', '问妈'], right: 1 },
    { asks: '安全帽戴在哪儿最安全？', answers: ['手上', '头上', '包里', '老板头上'], right: 2 },
    { asks: '工钱什么时候拿最踏实？', answers: ['下辈子', '梦里', '干完就拿', '等他想起'], right: 3 },
    { asks: '迟到了，怎么说？', answers: ['明天早到', '钟坏了', '路丢了', '没迟到'], right: 1 },
    { asks: '捡到别人的工钱，应该？', answers: ['请客', '存起来', '还给他', '再丢一次'], right: 3 },
    { asks: '你最大的优点是？', answers: ['不饿', '不累', '不睡', '不瞎说'], right: 4 },
  ],
};

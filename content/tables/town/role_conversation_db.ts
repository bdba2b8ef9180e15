import { rows } from '@/cfg';

/** When the body speaks louder than anything else. */
const needs: [condition: string, thought: string][] = [
  ['FULL<30', '肚子在唱歌，还是苦情的。'],
  ['FULL<30', '谁家的包子，这么香。'],
  ['HEALTH<30', '头有点重，脚有点轻。'],
  ['HEALTH<30', '该去诊所看看了……'],
  ['FEEL<30', '今天的风，也不太高兴。'],
  ['FEEL<30', '找个地方坐一会儿吧。'],
];
const well = 'FULL>=30&&HEALTH>=30&&FEEL>=30';
const thoughts: Record<string, [condition: string, thought: string][]> = {
  role: [
    ...needs,
    [`${well}&&HOUR<10`, '早起的人，路都宽一点。'],
    [`${well}&&HOUR>=18`, '灯亮了，妈该吃饭了。'],
    [`${well}&&DAY<8`, '三块，五块……还剩好多块。'],
    [well, '信封里的钱，再数一遍。'],
    [well, '这条街，我好像认识了。'],
  ],
  role2: [
    ...needs,
    [`${well}&&HOUR<10`, '小满的头发，今天又没睡醒。'],
    [`${well}&&HOUR>=18`, '说好给小满带个包子的。'],
    [`${well}&&DAY<8`, '答应他的第一条：学校。'],
    [well, '他的小本子，又记了一条。'],
    [well, '不哭，走路的人不哭。'],
  ],
};

export default rows(
  'role_conversation_db',
  'common',
  Object.entries(thoughts).flatMap(([npcName, lines], life) =>
    lines.map(([condition, content], i) => ({ id: 703009000 + life * 100 + i, npcName, condition, content })),
  ),
);

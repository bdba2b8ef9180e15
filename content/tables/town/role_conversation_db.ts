/*
 * Lists what the player's figure thinks, with a condition for each thought. Both keys of
 * `thoughts` become an `npcName`, and both lists begin with the same needs. The other thoughts
 * demand that all is well, so they can't hold together with a need.
 */
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Thoughts about hunger and health, which come before all others. */
const needs: [condition: string, thought: string][] = [
  ['FULL<30', '肚子在唱歌，还是苦情的。'],
  ['FULL<30', '谁家的包子，这么香。'],
  ['FULL<30&&ITEM(104001001)>0', '包里不是有馒头吗？'],
  ['FULL<30&&ITEM(104001002)>0', '包里有肉包，忘了吃。'],
  ['HEALTH<30', '头有点重，脚有点轻。'],
  ['HEALTH<30', '该去诊所看看了……'],
  ['FEEL<30', '今天的风，也不太高兴。'],
  ['FEEL<30', '找个地方坐一会儿吧。'],
];
/**
 * The exact opposite of the limits in `needs`: at 30 one is well, at 29 not. It has no "||", so
 * more can be added with "&&" and no brackets.
 */
const well = 'FULL>=30&&HEALTH>=30&&FEEL>=30';
/**
 * Several thoughts may fit at once. While all is well `role` is never without one, because DAY<22
 * and DAY>=10 cover all days; `role2` has the bare `well` for that.
 */
const thoughts: Record<string, [condition: string, thought: string][]> = {
  role: [
    ...needs,
    [`${well}&&HOUR<10`, '早起的人，路都宽一点。'],
    [`${well}&&HOUR>=18&&FAMILY==0`, '灯亮了，妈该吃饭了。'],
    [`${well}&&DAY<8`, '三块，五块……还剩好多块。'],
    [`${well}&&DAY<22`, '信封里的钱，再数一遍。'],
    [`${well}&&DAY>=3&&DAY<15`, '这条街，我好像认识了。'],
    [`${well}&&DAY>=10`, '手上的茧，比我先认路。'],
    [`${well}&&DAY>=15`, '刚才有人问路，我答上来了。'],
    [`${well}&&DAY>=20`, '鞋底薄了，路熟了。'],
    [`${well}&&DAY>=15&&FAMILY==0`, '晚上打电话，说点什么好？'],
    [`${well}&&DAY>=15&&FAMILY==0`, '家里的鸡，该下蛋了吧。'],
    [`${well}&&RAIN==1&&ITEM(${Item.ITEM_ID_UMBRELLA})>0`, '伞下面，刚好是我的。'],
    [`${well}&&GOLD>=10000`, '兜里沉，走路有点斜。'],
    // Once the family is in town
    [`${well}&&FAMILY==2`, '妈说早点回，没说几点。'],
    [`${well}&&FAMILY==2`, '今天谁做饭？反正不是我。'],
    [`${well}&&FAMILY==2&&HOUR<10`, '爸又比我起得早。'],
    [`${well}&&FAMILY==2&&HOUR>=18&&SINCEFLOOD==0`, '楼下就闻到了，是葱花。'],
    [`${well}&&SISTER==1&&FAMILY==2`, '小禾说，走路要数步子。'],
    [`${well}&&SISTER==1&&FAMILY==2&&WEEKDAY>0&&WEEKDAY<6&&HOUR>=10&&HOUR<16`, '小禾这会儿，在上算术课。'],
    [`${well}&&PLOTTASK(20505)>3&&OWES==0`, '谁也不欠。……手还是想数钱。'],
    [`${well}&&PLOTTASK(20510)>3&&OWNHOUSE()==0`, '这扇窗朝南。那扇也不错。'],
    [`${well}&&OWNHOUSE()==1`, '钥匙在。……还在。'],
    [`${well}&&DAY>=60&&TEMP>=12&&TEMP<22`, '风里有点暖了，先到我这儿。'],
  ],
  role2: [
    ...needs,
    [`${well}&&HOUR<10&&BROTHER==1`, '小满的帽子醒了，人还没。'],
    [`${well}&&DARK==1&&BROTHER==1`, '天黑了。先数小满，再数钱。'],
    [`${well}&&DAY<8`, '答应他的第一条：学校。'],
    [`${well}&&BROTHER!=2`, '他的小本子，又记了一条。'],
    [well, '不哭，走路的人不哭。'],
  ],
};

/**
 * A hundred ids for each list: `role` starts at 703009000, `role2` at 703009100. Ids follow the
 * order of keys and lines, and a list may hold no more than a hundred.
 */
export default rows(
  'role_conversation_db',
  'common',
  Object.entries(thoughts).flatMap(([npcName, lines], life) =>
    lines.map(([condition, content], i) => ({ id: 703009000 + life * 100 + i, npcName, condition, content })),
  ),
);

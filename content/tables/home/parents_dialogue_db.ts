/*
 * Turns three hand-written lists of small talk, for the father, mother and sister, into one flat
 * table. An entry is either bare text or a condition with its text, and the export gives both
 * kinds the same row shape. Conditions stay plain strings here: they are joined from shared
 * fragments and passed on without being evaluated.
 */
import { rows } from '@/cfg';
import { house_role_type } from '@/zvframework/Const';

const { father, mother, sister } = house_role_type;
/** A line that can always be said, or a condition with its line. */
type Line = string | [when: string, says: string];
/**
 * Like the fragments below, this holds no "||", so it can be joined to another with "&&" without
 * brackets. It has no lower bound, so the hours after midnight count as morning too.
 */
const MORNING = 'HOUR<11';
const EVENING = 'HOUR>=18';
/**
 * Repeats the evening hour as its own text, so a change to EVENING doesn't move this one.
 */
const HUNGRY = 'SUPPER==1&&HOUR>=18';
const SCHOOL_DAY = 'WEEKDAY>=1&&WEEKDAY<=5';
const SEAT = 'THINGS(seat)>0';

/**
 * The keys are role numbers, and JavaScript walks such keys in ascending order, whatever order
 * they are written in here.
 */
const lines: Record<number, readonly Line[]> = {
  [father]: [
    '这门有点响，我听听。',
    '不是坏了，是该上油了。',
    '别扔，修修还能用。',
    '这墙，比老家的直。',
    '腿不疼。……下雨才疼。',
    [SEAT, '这螺丝是我拧的，放心坐。'],
    [SEAT, '坐。站着累。'],
    '你妈说的对。',
    '钉子是新的，锤子是你爷爷的。',
    '这灯没闪，是我在眨眼。',
    ['THINGS(table)>0', '桌子不晃。晃的是地。'],
    ['THINGS(wardrobe)>0', '柜门我调过了，轻点夸。'],
    '窗户缝堵上了，风改走门。',
    [MORNING, '早。灯我关了。'],
    [HUNGRY, '回来了？……嗯，回来就好。'],
    [`${EVENING}&&THINGS(television)>0`, '别换台，我看着呢。'],
    [`${EVENING}&&FAWORKED==1`, '今天的活，干完了就不说它了。'],
    ['RAIN==1', '下雨了。腿先知道的。'],
    ['SNOW==1', '雪别急着扫，它还没下完。'],
    ['TEMP>=28&&THINGS(fan)>0', '热？电扇我上过油了。'],
    ['WEEKDAY==0', '礼拜天，螺丝刀也歇着。'],
  ],
  [mother]: [
    ['[SUPPER==1]||[HOUR<17]', '吃了没？吃的什么？'],
    ['SUPPER==1', '锅里有饭，趁热。'],
    '抬脚，扫到你那儿了。',
    '这碗是老家带来的，磕了一个角。',
    '菜场的萝卜又涨了一毛。',
    ['RAIN==0&&SNOW==0', '被子晒过了，有太阳味儿。'],
    '你爸又在修没坏的东西。',
    '瘦了。……没瘦？那也多吃。',
    '葱别掐完，留个根。',
    '碗放着，你坐着。',
    '你爸说咸了，吃了三碗。',
    '隔壁给了半个瓜，回她一碗汤。',
    [MORNING, '鸡蛋一人一个，谁也别让。'],
    [`${MORNING}&&TEMP<=15`, '外头凉，扣子扣上。'],
    [HUNGRY, '汤在火上，等你盛呢。'],
    [HUNGRY, '先洗手，再说话。'],
    ['RAIN==1', '收衣服！……哦，收过了。'],
    ['TEMP<=5', '手给我。冰的。先喝汤。'],
    ['TEMP>=28', '绿豆汤凉着呢，自己盛。'],
    ['WEEKDAY==0', '礼拜天吃饺子，谁也别出门。'],
  ],
  [sister]: [
    '哥，你上回算错了三毛。',
    '这间屋，十步长，七步宽。',
    [`${SCHOOL_DAY}&&HOUR>=17`, '我今天考了九十八，丢的两分在路上。'],
    '妈妈说少吃糖，没说不吃。',
    '爸爸打呼噜，一分钟十四下。',
    '四个人，五把勺，多的那把是谁的？',
    '我不困。……我眼睛困。',
    '哥，七八五十六，你别再说五十四了。',
    ['OWNHOUSE()==0&&SINCEFLOOD==0', '哥，你今天上楼，数错一级。'],
    '妈切了十一片。最后一片归谁？',
    '我长高了，一厘米零两毫米。',
    '爸修了六次，坏了五次。',
    [`${MORNING}&&${SCHOOL_DAY}`, '红领巾呢？……在脖子上。'],
    [EVENING, '作业写完了，就差写了。'],
    [`${EVENING}&&THINGS(television)>0`, '今天轮到我拿遥控器。'],
    ['DARK==1', '天黑了，数一下，拖鞋齐了。'],
    [HUNGRY, '还有三分钟开饭。两分五十。'],
    ['RAIN==1', '雨一秒十七滴，我数的这块玻璃。'],
    ['SNOW==1', '雪花六个角，我查了九片。'],
    ['WEEKDAY==6', '礼拜六，作业比平时多两页。'],
  ],
};

/**
 * Ids come from the position after flattening, starting at 1. If the father's 21 lines come first,
 * the next person's begin at 22, so a line added in the middle shifts the id of each one after it.
 * A bare line gets an empty Condition and keeps its whole text as content.
 */
export default rows(
  'parents_dialogue_db',
  'screens',
  Object.entries(lines)
    .flatMap(([type, said]) => said.map((line) => ({ type: Number(type), line })))
    .map(({ type, line }, i) => ({
      id: i + 1,
      type,
      Condition: typeof line === 'string' ? '' : line[0],
      content: typeof line === 'string' ? line : line[1],
    })),
);

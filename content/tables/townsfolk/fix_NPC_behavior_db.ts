import { firesideGuests } from '#content/goods/fireside';
import { rows } from '@/cfg';
import type { FixNpcBehaviorRow } from '@/game/townsfolk/rows';

/** A scene: its hours, the person, the place, the animation and the lines. Hours are those of the clock: 12.5 is half past twelve. */
type Scene = readonly [from: number, to: number, who: string, poss: [x: number, y: number], action: string, bubbleDescs: string[]];

// At noon the builders eat at the bun cart, the hotel keeper visits next door, and in the evening half the town stands at the skewers.
const scenes: Scene[] = [
  [7, 8.5, 'NPCRecycle', [690, 372], 'bandongxi_idle', ['纸壳子，压扁了就不占地方。', '早起的人有瓶子捡。', '这一摞，四斤二。']],
  [7, 9, 'NPCBeggar', [-690, -275], 'sit', ['太阳不收租。', '早饭？看缘分。', '钱别放一个兜。']],
  [7.5, 9, 'NPCGuanjia', [-1180, -2720], 'water', ['草坪很好，请勿惊慌。', '水管今天很平静。', '玫瑰说它不渴。']],
  [8, 8.7, 'NPCYiSheng', [62, 30], 'eat', ['医生也得吃早饭。', '这个算粗粮。', '别学我，慢点吃。']],
  [9, 19, 'NPCSinger', [3860, -220], 'sing', ['走过这条街，磨薄一双鞋。', '下一首，还是这首。', '风别停，帮我和声。']],
  [9, 18, 'NPCEstateAgency', [-2060, -3330], 'wave', ['看房吗？看云也行！', '采光好，从早晒到晚。', '离车站近，听得见。']],
  [10, 10.8, 'NPCHotel', [-385, 392], 'talk', ['我就来坐五分钟。', '你这盐涨价了？', '三号房又丢钥匙了。']],
  [10.5, 11.5, 'NPCBadmintonBoy', [3420, -250], 'victory', ['一百零一，一百零二！', '出汗才叫热身！', '来一局？就一局！']],
  [12, 12.8, 'NPCGongtou', [-815, 22], 'eat', ['吃快点，砖等着呢！', '肉的！再来两个！', '看什么？吃饭！']],
  [12, 13, 'NPCBrickWorker1', [-1040, 24], 'eat', ['哈哈，馅儿掉了。', '这个包子长得像工头。', '喷出来可不赖我。']],
  [12.2, 13.2, 'NPCTony', [-745, -1164], 'eat', ['相信我，多放辣。', '这串的层次，很高级。', '头发沾油了？那叫光泽。']],
  [12.5, 13.3, 'NPCxiaoye', [3560, 1290], 'pick', ['一人一条，别抢。', '经理，排队。', '小声点，小的还在睡。']],
  [14, 14.7, 'NPCBeggar', [-1022, -112], 'think', ['招工的，字比人精神。', '当年我也贴过，招伙计。', '看看不要钱，我常来。']],
  [15, 16, 'NPChunsha', [-380, -195], 'phone', ['钟楼，笑一个。', '往左，往左，不是你。', '光不错，就缺人。']],
  [16, 17, 'NPCantiquerian', [3990, 372], 'he', ['这茶，比那只碗……', '坐下来才看得清……', '好茶。只是……']],
  [16.5, 18, 'NPCBrickWorker3', [-1960, 372], 'think', ['那朵云，往这边走了。', '收工前别下，求你。', '要是淋湿了，回家得挨问。']],
  [17, 18, 'NPCRecycleWife', [1395, -1150], 'talk', ['三斤八两，我说四斤！', '洗完澡，人也轻半斤。', '老头子还在称呢。']],
  [18, 19, 'NPCGodizhulaotou', [-455, -1158], 'eat', ['汤面，要得起！', '再加一张——加一个蛋。', '这碗，春天。']],
  [18.5, 20, 'NPCYiSheng', [-905, -1180], 'eat', ['油少点，辣多点。', '我这是来观察病人的。', '明天再劝别人清淡。']],
];
/** Not among the errands: people come to the night market to hear 老七, so he sings there even if the player needs him elsewhere. */
const song: Scene = [19, 21, 'NPCBeggar', [-985, -1172], 'sing', ['当年啊——我也有家店。', '唱完这段就收摊。', '灯一亮，人人有钱。']];

/**
 * Hours and place of the guest at 暖叔's fire. Each evening of the week has its own guest, but not the first day, on which 老七 sings at the night
 * market.
 */
const FIRE = { from: 17, to: 21, poss: [64, 4] } as const;
const eveningOf = new Map(firesideGuests.flatMap(({ npcName, sits }, day) => (sits ? [[npcName, day] as const] : [])));
/** Returns the condition that ends a person's other scenes on their evening at the fire. */
const unlessAtFire = (who: string, to: number): string => (eveningOf.has(who) && to > FIRE.from ? `&&[WEEKDAY!=${eveningOf.get(who)}||DAY==1]` : '');

const behaviors: Omit<FixNpcBehaviorRow, 'id'>[] = [
  ...[...scenes, song].map((scene) => {
    const [from, to, npcName, poss, action, bubbleDescs] = scene;
    return {
      npcName,
      condition: `HOUR>=${from}&&HOUR<${to}${unlessAtFire(npcName, to)}`,
      poss,
      action,
      bubbleDescs,
      ...(scene !== song && { bErrand: true }),
    };
  }),
  ...firesideGuests.flatMap(({ npcName, sits }, day) => {
    if (!sits) return [];
    return {
      npcName,
      condition: `DAY>1&&WEEKDAY==${day}&&HOUR>=${FIRE.from}&&HOUR<${FIRE.to}`,
      poss: [...FIRE.poss] as [number, number],
      action: 'sit',
      bubbleDescs: [...sits],
    };
  }),
];

export default rows(
  'fix_NPC_behavior_db',
  'common',
  behaviors.map((row, i) => ({ id: 703002001 + i, ...row })),
);

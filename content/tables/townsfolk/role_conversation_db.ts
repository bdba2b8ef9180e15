/*
 * Gathers what people say in passing into the rows of `role_conversation_db`. Five sources are
 * flattened one after another: lines per person, remarks of passers-by, gossip, the player's
 * thoughts and the lines of quiet doors. The first three send their text through `fits`, together
 * with a condition if they have one, while thoughts and quiet doors bring their condition as it
 * is. The rule for this table in `checks.ts` then tests each row for a known speaker, for at most
 * 16 signs and for a condition that matches what the text claims.
 */
import { fits } from '#content/goods/fitting';
import { gossip, rumours } from '#content/goods/gossip';
import { MISSING } from '#content/goods/nightRows';
import { passerbyTag, passersBy } from '#content/goods/passersBy';
import { quietDoors } from '#content/goods/quietDoors';
import { rows } from '@/cfg';

/** Lines that people say in passing. They are short and about small things; one in three is about a habit of that person. */
const lines: Record<string, string[]> = {
  NPCGongtou: ['砖不等人！人等砖！', '安全帽，戴好！', '今天结账，谁也不欠。', '喊你呢，没喊砖！'],
  NPCDrivingCoach: ['好车。开车的另说。', '方向盘没惹你。', '离合，慢慢的，哎——'],
  NPCBrickWorker1: ['哈哈，先笑为敬。', '这块砖长得像我。', '搬完这趟喝汽水！'],
  NPCBrickWorker3: ['天上那朵，是雨吧？', '家里让我早点回。', '脖子长，看得见下班。'],
  NPCHotel: ['住不住？不住也坐。', '热水到九点，早点洗。', '枕头刚晒过。', '三号房打呼噜，别选。'],
  NPCBaozi: ['破的不卖，我自己吃。', '肉包还有两分钟！', '趁热，趁热。'],
  NPCNoodles: ['加不加辣？加了。', '汤不要钱，喝。', '面坨了怪电话。'],
  NPCGuokui: ['啪！', '刚出炉，烫手。', '酥的，掉渣算送的。'],
  NPCSweetPotate: ['先暖手，再说买。', '这个甜，这个更甜。', '冷吧？站过来点。'],
  NPCTangRen: ['属什么的？给你画一个。', '这匹马像你。', '画错了，吃掉就对了。'],
  NPCBaomihua: ['啊？你说几点？', '要响了啊——', '啊？不甜？甜！'],
  NPCantiquerian: ['这东西嘛……', '真是真，就是……', '看缘分，也看……'],
  NPCYiSheng: ['今晚早点睡。', '多喝水，少看手机。', '嗓子疼？吃颗糖。'],
  NPCRecycle: ['踩扁了再装。', '秤是准的，人也是。', '进来站会儿，外头冷。'],
  NPCRecycleWife: ['四毛九？算五毛。', '他称，我添。', '瓶子盖拧下来。'],
  NPCStore: ['哥，姐，进来看看！', '什么都有，没有的也有。', '刮一张？就一张。'],
  NPCFishMan: ['昨天那条，八斤。', '嗯，后来长到九斤。', '潮水来了，人让一让。', '铅坠不吹牛，我吹。', '今天的浪，三两重。', '鱼没来，让我先走。'],
  NPCTony: ['相信我。', '就修一点点。', '这个长度，是艺术。'],
  NPCBeggar: ['当年我也有家店。', '钱啊，别放一个兜。', '手套只剩一只，够了。'],
  NPCGuanjia: ['草坪很好，只是着火了。', '贵客，请小心喷泉。', '一切正常，除了屋顶。'],
  NPCEstateAgency: ['漏雨？那叫水景。', '西晒？那叫夕阳房。', '离车站近，听得见。'],
  NPCxiaoye: ['猫今天心情不错。', '嘘，在读稿子。', '轻点关门，有小猫。', '经理在柜顶，别抬头。', '小声点，它在做梦。', '猫粮我尝过，别问。'],
  NPCJiqirenXiaoGuang: ['哔哔--开心。', '哔哔--有点困。', '电量：还行。'],
  NPCxiaosheng: ['我们开个店吧！', '小兰说账要先算。', '招牌我都想好了。'],
  NPCGodizhulaotou: ['要不起！', '再来一把，最后一把。', '炸弹！哦，是茶叶蛋。'],
  NPCGoBangGenius: ['您先请。', '第四颗了哦。', '刚才那步，您想好了？'],
  NPCSinger: ['走过这条街，磨薄一双鞋。', '唱错了，当新歌。', '风太大，谱子飞了呀。'],
  NPCBadmintonBoy: ['接好！', '我先跑一圈。', '歇会儿？歇不住！'],
  NPChunsha: ['靠近一点，再近一点。', '笑，别数一二三。', '好，眨眼了，再来。', '新娘别笑，他紧张。', '登记处不讲价。', '橱窗换照片了，看看？'],
  NPCChessCommunicationPart: ['落子无悔。', '想好再拿，拿了就走。', '观棋的，也请不语。'],
  NPCGuDaVuz: [
    '您好，看一眼就行。',
    '好像要下雨了。',
    '夜校招生，晚上有课。',
    '刚才那位说了谢谢！',
    '风大，传单先飞了。',
    '影子站累了，我没有。',
    '伞带了没？我有两把。',
    '九张，还剩九张。',
  ],
  NPCTingEr: [
    '这盆该浇水了。',
    '张奶奶，慢点走！',
    '肩膀别耸着呀。',
    '薄荷说它渴了。',
    '石头缝里冒芽了！',
    '你今天左边重一点。',
    '口袋漏了，算播种。',
    '别踩，那儿有颗种子。',
  ],
  NPCqiaoqiyue: [
    '假的。不过挺努力。',
    '这道裂纹，很温柔。',
    '别擦，越擦越不值钱。',
    '背面比正面诚实。',
    '五百年？五天吧。',
    '摔过的碗，有话说。',
    '茶凉了，正好看釉。',
    '贵不贵，问它自己。',
  ],
  NPCRepair: ['（咚咚）能修。', '谁把螺丝吃了？', '别扔，放这儿。'],
  NPCMaimaiti: ['羊肉串——唱起来了！', '炭说再等一分钟。', '朋友，坐！'],
  NPCMassage: ['肩膀放下来。', '茶刚泡上。', '走慢点，骨头听见了。', '坐会儿，叹气不收钱。', '石头揉开了，就是土。', '猫在第三张床上。'],
  NPCToilet: ['一块！', '纸在左边，话在右边。', '你猜我刚听说什么？'],
  NPCFugui: ['谁看见我的墨镜了？', '这阳光，有点贵。', '来，陪我坐会儿。'],
  NPCxiaolan: ['三加五，还是八。', '他又在画招牌了。', '发票给我留着。'],
  ...Object.fromEntries(passersBy.map(({ mutters }, i) => [passerbyTag(i + 1), [...mutters]])),
};

/** The player's own thoughts: the figure of the son or the sister, the condition, the words. */
const thoughts: (readonly [who: 'role' | 'role2', when: string, what: string])[] = [
  ['role', 'DAY<22', '一块，两块，三块五……'],
  ['role', 'DAY<15', '这条街，记住了。'],
  ['role', 'FULL<30', '肚子在说话，别理它。'],
  ['role', 'FULL<30', '一个两块，两个……四块。'],
  ['role', 'FEEL<35&&FAMILY<2', '想家了。就一下下。'],
  ['role', 'HEALTH<40', '这腿，有点不像我的。'],
  ['role', 'HOUR>=19&&BED==0', '灯亮了，该找张床了。'],
  ['role', 'RAIN==1', '下雨了，慢点走，鞋贵。'],
  ['role', 'GOLD<5', '还剩这点，够一个馒头。'],
  ['role', 'GOLD>=300', '今天兜里有声音了。'],
  ['role2', 'BROTHER!=2', '笑一个，又不收钱。'],
  ['role2', 'BROTHER!=2', '小满又在心里记账了。'],
  ['role2', 'FULL<30', '不饿。不饿。……饿。'],
  ['role2', 'FEEL<35', '不许哭，脸会皱。'],
  ['role2', 'HEALTH<40', '我没事，是地在晃。'],
  ['role2', 'DARK==1&&SHARED==0&&BROTHER==1', '天黑了，小满该饿了。'],
  ['role2', 'RAIN==1', '下雨好，省得洗鞋。'],
  ['role2', 'GOLD<5', '钱不多，办法多。'],
  ['role2', 'GOLD>=300&&BROTHER!=2', '今晚加个蛋，一人一个。'],
  ['role2', MISSING, '小满！……不是他。'],
];

/** Remarks of passers-by on the weather, the hour and the player. Each passer-by has one line of each kind. */
const remarks: (readonly [when: string, what: readonly string[]])[] = [
  ['RAIN==1', ['这雨，说来就来。', '衣服还晾着呢！', '鞋里能养鱼了。', '等雨停，雨等我。', '踩到水坑了！两个！']],
  ['SNOW==1', ['下雪了！真下了！', '慢点走，地上滑。', '一片落我鼻子上了。', '手揣兜里，别掏。']],
  ['TEMP>=30', ['冰棍！哪儿有冰棍？', '树荫下还有一个位子。', '这天，影子都不想动。', '柏油路粘鞋了。']],
  ['TEMP<=2&&SNOW==0', ['哈一口气，白的。', '回去吃顿热的。', '耳朵还在吗？在。']],
  ['HOUR>=19', ['灯亮了，回家。', '今天走了一万步。', '家里留了饭。', '星星没几颗，够看。']],
  ...rumours,
];

/**
 * Each source has its own block of ids, and positions fill it, so inserting a person, a kind or a
 * line in the middle moves the ids after it. A person in `lines` has ten ids: the first gets
 * 703001010 and up, and an eleventh line would take the next person's first id. A kind of remark
 * has room for 100 passers-by, and an entry of gossip for 20 speakers. Remarks are dealt out in
 * turn and start again when they run out: with four texts, the seventh passer-by (i = 6) says the
 * one at index 2.
 */
export default rows('role_conversation_db', 'common', [
  ...Object.entries(lines).flatMap(([npcName, texts], person) =>
    texts.map((content, i) => ({ id: 703001000 + (person + 1) * 10 + i, npcName, condition: fits(content), content })),
  ),
  ...remarks.flatMap(([condition, texts], kind) =>
    passersBy.map((_, i) => ({
      id: 703006001 + kind * 100 + i,
      npcName: passerbyTag(i + 1),
      condition: fits(texts[i % texts.length]!, condition),
      content: texts[i % texts.length]!,
    })),
  ),
  ...gossip.flatMap(([condition, says], i) =>
    Object.entries(says).map(([npcName, content], j) => ({ id: 703_010_001 + 20 * i + j, npcName, condition: fits(content, condition), content })),
  ),
  ...thoughts.map(([npcName, condition, content], i) => ({ id: 703005001 + i, npcName, condition, content })),
  ...Object.entries(quietDoors).flatMap(([npcName, texts], door) =>
    texts.map((line, i) => {
      // A quiet door gives either a bare line, which gets an empty condition, or a pair of line
      // and condition. Nothing is added by `fits` here, so a line about a debt, a bed or the
      // weather has to bring the matching condition itself, or `untrue` in `checks.ts` reports it.
      const [content, condition] = typeof line === 'string' ? [line, ''] : line;
      // Ten ids for each door, both numbers counted from 0: the fourth line of the third door gets
      // 703020001 + 20 + 3 = 703020024. An eleventh line would run into the next door's ids.
      return { id: 703_020_001 + 10 * door + i, npcName, condition, content };
    }),
  ),
]);

/*
 * Gives the passers-by on the road their lines. The first element of an entry is the figure, and
 * the words after it become the `words` of its row.
 */
import { rows } from '@/cfg';

/**
 * Ids count from 1 in the order of this list, so a new entry in the middle renumbers those after
 * it. The figure must be in spine_db, and a line may have 20 signs at most.
 */
const passers: readonly (readonly [figure: string, ...words: string[]])[] = [
  ['NPCGongtou', '前头的砖，一样沉！', '慢点走！路不扣钱！', '我走过一遍，鞋换了三双！'],
  ['VillageHead', '前头有猪！跑得比你快！', '喂！听得见吗！前头亮堂！', '我数过了，还有好多步！'],
  ['NPCHotel', '前头也有床。先睡这一张。', '累了就回来坐，不收钱。'],
  ['NPCBaozi', '前头的包子，也有破皮的。', '给，热的，边走边吃。'],
  ['NPCTingEr', '前头那段，左肩会轻一点。', '路边有花，我替你闻过了。'],
  ['NPCGuDaVuz', '前面……不下雨。骗你的，下。', '带伞了吗？还是带上吧。'],
  ['NPCqiaoqiyue', '前头那段路，是真的。', '有裂缝的地方，最好看。'],
  ['NPCFishMan', '前头那坑，八尺深！……三尺。', '我走了十里！……好吧，两里。'],
  ['NPCRecycle', '走过的路，不论斤。', '前头有人等你。秤说的。'],
  ['NPCGodizhulaotou', '前头那一手，要得起！', '别回头，后面没牌了。'],
  ['DeliveryPerson', '前面我送过三趟了！快来！', '门牌是对的！我先走了！'],
  ['NPCSinger', '前头的风，吹得人想唱……又押上了。', '走吧走吧，天还没黑。'],
  ['NPCBeggar', '别急着花，前头有用钱的地方。', '我在前头摔过，你绕左边。'],
  ['NPCTeacher', '前面没有标准答案，别怕。', '走错了，也算走过。'],
  ['NPCGuanjia', '很抱歉地通知您：前面有好事。', '请放心，路是擦过的。'],
];

export default rows(
  'working_road_npc_words_db',
  'later',
  passers.map(([spineId, ...words], i) => ({ id: i + 1, spineId, words })),
);

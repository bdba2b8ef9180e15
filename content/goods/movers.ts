/*
 * Supplies the house-moving game with its workers and with the words of everyone around them. The
 * movers are written in a compact form and mapped once, at load, to worker rows that have full
 * picture paths; the base row holds the tips and remarks that belong to no single mover.
 */
import type { HouseMovingBaseConfigRow, HouseMovingWorkerRow, MoverWords } from '@/game/moving/rows';

/**
 * The compact form of a worker row. The lines to be spoken come from `MoverWords`; each line under
 * `count` needs `%n` where the number belongs, and one may hold it twice.
 */
interface Mover extends MoverWords {
  id: number;
  name: string;
  /**
   * Serves both as the skeleton's id and as the name of the portrait folder, so the two must be
   * named alike.
   */
  figure: string;
  speed: number;
  sulks: number;
}
/**
 * The movers. `speed`: map units a second. `sulks`: seconds for which a mover does nothing after another has taken the piece that they were going to
 * fetch.
 */
const movers: readonly Mover[] = [
  {
    id: 1,
    name: '庞队',
    figure: 'MoverChief',
    speed: 170,
    sulks: 0,
    count: ['第%n件。稳。', '%n。楼梯也算半件。', '%n件，腰还在。', '%n。刚才那个喘气的不算。', '%n件！车笑了。', '%n。谁把手套也数进去了？'],
    take: ['这个认识我。', '弯腿，别弯腰。', '十七级，我闭眼都能走。'],
    heavy: ['来，跟叔走。', '沉的都讲道理，慢慢跟它说。'],
    robbed: ['行，年轻人先请。', '手快。楼梯可不快。'],
    pass: ['你先，我是墙。', '收腹！……收了。'],
  },
  {
    id: 2,
    name: '史小快',
    figure: 'Mover1',
    speed: 200,
    sulks: 1.5,
    count: ['%n！%n！下一个！', '%n件！刚才是不是数过了？', '%n！我先数了，你们慢慢搬。', '%n件，比昨天快两秒。'],
    take: ['我的我的！', '看好了，三步到楼下！', '轻的给我，重的……也给我！'],
    heavy: ['它怎么不跑？', '快……快不起来了！'],
    robbed: ['哎！我先看见的！', '抢跑！重来！', '那我不搬了。……搬！'],
    pass: ['借过借过借过！', '我薄！我很薄！'],
  },
  {
    id: 3,
    name: '舒师傅',
    figure: 'Mover2',
    speed: 130,
    sulks: 1,
    count: ['%n。', '嗯，%n。', '……%n。', '%n。茶呢。'],
    take: ['嗯。', '走。', '轻。'],
    heavy: ['……重。', '它比我还闷。'],
    robbed: ['……哦。', '随你。'],
    pass: ['……（吸气）', '过。'],
  },
  {
    id: 4,
    name: '司姐',
    figure: 'Mover3',
    speed: 150,
    sulks: 2.5,
    count: ['%n件！少一件我找你们！', '%n！放正！它也要面子！', '%n件。谁哭了？不是我。', '%n！这个家我都认全了。'],
    take: ['起！', '别看了，搬不走回忆！', '来，姐抱。'],
    heavy: ['沙发！听话！', '你再沉一个试试？'],
    robbed: ['我正跟它说话呢！', '行，你搬。我生会儿气。', '这件我都哄好了！'],
    pass: ['贴墙了！墙是湿的！', '我吸着气呢，快点！'],
  },
];

/**
 * Takes `figure` out of the row and spreads the rest unchanged, so a field added to `Mover`
 * reaches the game without a change here. `Mover1` becomes `spineId: 'Mover1'`, and both pictures
 * become `portrait/Mover1/face`.
 */
export const movingWorkers: HouseMovingWorkerRow[] = movers.map(({ figure, ...mover }) => ({
  ...mover,
  spineId: figure,
  headIcon: `portrait/${figure}/face`,
  overHead: `portrait/${figure}/face`,
}));

export const movingBase: HouseMovingBaseConfigRow = {
  id: 1,
  loadingTips: [
    '一样的箱子能叠五个。第六个会想别的办法。',
    '一箱书和五箱书，上气不接下气的程度是一样的。',
    '电梯不累人，累人的是等电梯。',
    '腿没劲的时候，别抱着人家的碗。',
    '太重的交给师傅。师傅也觉得重，但他不说。',
    '工钱按斤两分。手机不算斤两。',
    '庞队说：上楼靠腿，下楼靠膝盖，进门靠口令。',
    '地毯要先卷起来。它躺着的时候不讲理。',
    '柜子拆开就轻了。人也差不多。',
    '楼道里写着“请勿堆放”。字就写在一堆东西上面。',
    '推着手推车走楼梯的人，后来都坐电梯了。',
    '车等你四分钟。司机的面等不了那么久。',
  ],
  neighbours: [
    '门刚刷的漆！',
    '搬走啊？……搬哪儿？',
    '慢点，我在听。',
    '那盏灯不要了吗？',
    '他家的WiFi密码呢？',
    '我就说他们要搬。',
    '还有我的伞！',
    '几点搬完？我不急。',
    '这箱子我见过。',
    '楼下也听得见。',
  ],
  again: [
    '又是你！我们又搬回来了。',
    '上回搬的那儿，住腻了。',
    '新家太新了，不习惯。',
    '箱子没拆，直接搬就行。',
    '上次少的那只袜子找到了。',
    '它们都认得你了，多乖。',
  ],
  riders: [
    '挤挤，还有缝！',
    '……几楼？',
    '一楼。',
    '……哦，一楼。',
    '今天电梯挺慢。',
    '（全体看数字）',
    '谁的脚？',
    '您这是……搬家？',
    '里面有猫吗？',
    '我闻到了酸菜。',
  ],
};

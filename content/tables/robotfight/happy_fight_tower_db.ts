/*
 * Builds the tower, a house of twelve floors with one opponent on each. The floors are written
 * with the names of props, which keeps them readable; the export at the end looks up the ids and
 * works out the coins from the height of the floor. The order of the list therefore decides both
 * the id and the pay of a floor.
 */
import { propNamed } from '#content/goods/robotProps';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD;
/**
 * One floor as it is written by hand, before names become ids and coins are added.
 */
interface Flat {
  title: string;
  desc: string;
  says: string;
  /**
   * The checks accept just the five robots that a player can choose, so the dummy can't live here.
   */
  robotId: number;
  /**
   * Level of the robot, not of its props. It must exist for this robot in robot_level_db, which
   * goes from 1 to 30.
   */
  level: number;
  /**
   * The level of a prop goes from 1 to 5. The name has to be written exactly as in the list of
   * props, since the id is found through it.
   */
  props: readonly (readonly [name: string, level: number])[];
  /** Name of the prop that the first win on this floor brings, in addition to the coins. */
  gift: string;
}

// The flats of an old block without a lift. Nobody there likes to fight, but everybody wants it quiet.
const flats: readonly Flat[] = [
  { title: '一楼', desc: '门开着，风扇对着门口吹，谁进来都是客。', says: '坐，别客气。', robotId: 2, level: 1, props: [['咸鱼', 1]], gift: '咸鱼' },
  {
    title: '二楼',
    desc: '每天收三次衣服，收一次打一次喷嚏。',
    says: '我的袜子呢？',
    robotId: 1,
    level: 2,
    props: [
      ['秃扫帚', 1],
      ['最后一卷纸', 1],
    ],
    gift: '秃扫帚',
  },
  {
    title: '三楼',
    desc: '看电视从不换台，遥控器在沙发里。',
    says: '嘘，演到关键了。',
    robotId: 4,
    level: 4,
    props: [
      ['六点闹钟', 1],
      ['枸杞水', 1],
      ['大黑伞', 1],
    ],
    gift: '枸杞水',
  },
  {
    title: '四楼',
    desc: '每晚八点开跳，来敲门的，都算舞伴。',
    says: '门没锁，进来跳！',
    robotId: 3,
    level: 6,
    props: [
      ['破锣嗓子', 1],
      ['退堂鼓', 2],
      ['水气球', 1],
    ],
    gift: '破锣嗓子',
  },
  {
    title: '五楼',
    desc: '楼下跳舞，她敲地板，一敲就是十年。',
    says: '楼下的！几点了！',
    robotId: 5,
    level: 8,
    props: [
      ['秃扫帚', 2],
      ['碎碎念', 1],
      ['抹油', 1],
      ['马桶搋', 2],
    ],
    gift: '碎碎念',
  },
  {
    title: '六楼',
    desc: '拖鞋四十五码，人还没见过。',
    says: '别踩，刚拖的地。',
    robotId: 2,
    level: 10,
    props: [
      ['带皮西瓜', 1],
      ['香蕉皮', 2],
      ['无影脚', 1],
    ],
    gift: '带皮西瓜',
  },
  {
    title: '七楼',
    desc: '在阳台种葱，谁家炒菜都来借两根。',
    says: '拿两根就行啊。',
    robotId: 1,
    level: 12,
    props: [
      ['水气球', 3],
      ['隔夜法棍', 1],
      ['霸体', 1],
      ['平底锅', 2],
    ],
    gift: '霸体',
  },
  {
    title: '八楼',
    desc: '全楼的保险丝，都归他一个人管。',
    says: '谁又开空调了？',
    robotId: 4,
    level: 14,
    props: [
      ['拉闸', 1],
      ['过期灭火器', 2],
      ['六点闹钟', 3],
      ['枸杞水', 2],
    ],
    gift: '过期灭火器',
  },
  {
    title: '九楼',
    desc: '外婆住对门，一天打四个电话。',
    says: '她说你瘦了。',
    robotId: 5,
    level: 17,
    props: [
      ['外婆来电', 2],
      ['碎碎念', 2],
      ['隔夜法棍', 2],
      ['猜拳', 2],
    ],
    gift: '外婆来电',
  },
  {
    title: '十楼',
    desc: '东西太多，门只能开一条缝。',
    says: '往里挤挤。',
    robotId: 3,
    level: 20,
    props: [
      ['倒抽屉', 2],
      ['带皮西瓜', 2],
      ['平底锅', 3],
      ['马桶搋', 3],
      ['吸铁石', 2],
    ],
    gift: '倒抽屉',
  },
  {
    title: '十一楼',
    desc: '从搬进来那天起，就没有起过床。',
    says: '明天再打……',
    robotId: 1,
    level: 23,
    props: [
      ['躺平', 3],
      ['霸体', 3],
      ['枸杞水', 3],
      ['灯球', 2],
      ['隔夜法棍', 3],
    ],
    gift: '躺平',
  },
  {
    title: '天台',
    desc: '晾着全楼的被子。站在后面的，是看门的老赵那台收银机。',
    says: '上来啦？喝口水。',
    robotId: 5,
    level: 27,
    props: [
      ['一拳', 2],
      ['叫人', 3],
      ['拉闸', 3],
      ['灯球', 3],
      ['霸体', 4],
      ['无影脚', 3],
    ],
    gift: '叫人',
  },
];

/**
 * `props` and `gift` are taken out first, so that the remaining fields pass through unchanged and
 * `gift` doesn't end up in the row. The ground floor, i = 0, pays 20 coins for the first win and 3
 * for a later one; the roof, i = 11, pays 20 + 55 = 75 and 3 + 5 = 8. A floor inserted in the
 * middle raises the ids of all floors above it, and their first coins by 5.
 */
export default rows(
  'happy_fight_tower_db',
  'later',
  flats.map(({ props, gift, ...flat }, i) => ({
    id: i + 1,
    ...flat,
    props: props.map(([name, level]) => [propNamed(name), level] as const),
    firstRewards: [
      [GOLD, 20 + 5 * i],
      [propNamed(gift), 1],
    ],
    repeatRewards: [[GOLD, 3 + Math.floor(i / 2)]],
  })),
);

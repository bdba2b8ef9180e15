import type { WorkingRoadBranchTaskRow, WorkingRoadTaskRow } from '@/game/career/rows';
import type { Told } from './series/series';

/** A house that stands for a stage of the player's life. `past`: what is told about the stage once it is over. */
export interface Stop {
  icon: string;
  sign: string;
  wall: string;
  trim: string;
  past: string;
}
const stop = (sign: string, icon: string, wall: string, trim: string, past = ''): Stop => ({ sign, icon, wall, trim, past });

/** The houses of both lives, in the order of the main lines. */
export const roads = {
  his: [
    stop('好再来宾馆', 'bed', '#cbb8ec', '#6b52a0', '你二十岁，一个人从白马村来。老屋和地让泥石流埋了，爸爸伤了腿。你先找着活，再找着床。'),
    stop('永兴工地', 'brick', '#ffd9a0', '#d8704a', '搬砖，跑腿，给妈妈报了平安。头一个礼拜攒出九百块，还了老乡垫的钱。'),
    stop('老街夜市', 'steaming-bowl', '#fbe3c4', '#b8453a', '街上的人不叫你“哎”了。爸爸一千二的药费寄了回去，下雨天有人塞给你一把伞。'),
    stop('永兴医院', 'hospital', '#fbf6ee', '#3fa79a', '挖泥两千九，手术五千六，都是你挣的。手术那天晚上，你守着一个电话。'),
    stop('永兴站', 'station', '#cfe4f2', '#3f6fa8', '爸爸的脚趾动了。你还了表叔两千三，找好住得下四个人的地方，去车站接了爸妈。'),
    stop('幸福公寓', 'house-with-garden', '#f7b8c4', '#b84a62', '小禾也来了，脖子上挂着纸条。一家四口还清七笔账，两万一千四百块，谁也不欠。'),
    stop('永兴小区', 'key', '#dcecb8', '#5f8a3c', '四个人在永兴小区楼下数过窗户。后来拍了张全家照，照片摆进了橱窗。'),
    stop(
      '永河码头',
      'umbrella-with-rain-drops',
      '#c8dcf0',
      '#46618f',
      '钟楼墙上有道黄印子，是从前的大水。你问遍了老街坊，水到底有多高，一人一个数。',
    ),
    stop('满满超市', 'canned-food', '#ffe08a', '#b86a1a', '柜子装满了，铲子备好了，小禾天天量河。喂过你的、帮过你的，坐了一大桌。'),
  ],
  hers: [
    stop('好再来宾馆', 'bed', '#cbb8ec', '#6b52a0', '你刚满十八，小满十岁。你卖了发卡，带他离开婶婶家，在永兴找着了床，又找着了活。'),
    stop('废品站', 'recycling-symbol', '#dcecb8', '#5f8a3c', '婶婶要六百的车票钱，头一笔还上了。你们搬出宾馆，有了一扇自己能锁的门。'),
    stop('永兴学校', 'school', '#ffd9a0', '#d8704a', '小满进了永兴学校，借读费八百五，是你挣的。他写作文：《我的姐姐》。'),
    stop('永兴银行', 'receipt', '#cfe4f2', '#3f6fa8', '婶婶把头三年的饭钱也算了进来，你一笔一笔还。小满的家长会，是你去开的。'),
    stop('街坊诊所', 'tooth', '#fbf6ee', '#3fa79a', '小满补好了牙，也瞒着你上过几天班。最后一笔五千六还完，收据上写着：两清。'),
    stop('老屋', 'key', '#e8c8a0', '#8a5a3c', '攒够两万四，爸妈留下的老屋又是你们的了。枣树没算钱，钥匙寄给了小满。'),
    stop('小叶猫舍', 'cat', '#f7b8c4', '#b84a62', '小满有张愿望单子，第三十一条写着：养个动物。后来全家福上了墙，他也高了一截。'),
    stop('永兴海滩', 'spiral-shell', '#c8ecf6', '#2f7fb8', '成绩单是你领的。攒出来一个星期天，你们顺着永河，走到了海边。'),
    stop('家', 'house', '#ffe08a', '#b86a1a', '小满十一岁了，给婶婶回了一句话。单子最后一行空着，他把本子递给了你。'),
  ],
} satisfies Record<string, readonly Stop[]>;
/** For stages that have no house of their own yet. */
const FURTHER = stop('前面', 'hourglass', '#efe8dc', '#9a8fae');
/** All houses, each only once. A picture is drawn for each sign. */
export const everyStop: readonly Stop[] = [...new Map([...roads.his, ...roads.hers, FURTHER].map((one) => [one.sign, one])).values()];
export const houseOf = ({ sign }: Stop): string => `house${everyStop.findIndex((one) => one.sign === sign) + 1}`;

/** Returns the stages of a life: one for each main line, with its title. */
export const stagesOf = (lines: readonly Told[], stops: readonly Stop[]): WorkingRoadTaskRow[] =>
  lines.map(({ plot: [first] }, i) => {
    const here = stops[i] ?? FURTHER;
    const title = (first!.preTitle ?? '').replace('：', '');
    return {
      id: i + 1,
      taskId: first!.id,
      mainTaskId: 0,
      icon: `icon/${here.icon}`,
      title,
      house: `game/careerRoad/${houseOf(here)}`,
      past: here.past,
    };
  });
/** Returns the branch of the road for a person's own story. */
export const branchOf = ({ id }: { id: number }): WorkingRoadBranchTaskRow => ({ id, taskId: id, oldTaskId: 0 });

import { ROD } from '#content/goods/fish';
import { rows } from '@/cfg';
import type { FateRow } from '@/game/dreams/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/** The id of a buff for one day is this number plus its kind. */
const DAY_BUFFS = 704_002_100;
/** Luck at work ends in the evening, so it isn't drawn late in the day. */
const BY_DAY = 'HOUR<17';
/** Luck at the bricks is only drawn while the player can still carry some today: not after a shift, and not once they lead workers. */
const BEFORE_BRICKS = `${BY_DAY}&&WORKEDTODAY(${E_JOB_ID.moveBrick})==0&&LEADS==0`;
const HAS_ROD = Object.values(ROD)
  .map((id) => `ITEM(${id})>0`)
  .join('||');

const fate = (
  id: number,
  weight: number,
  kind: number,
  addParam: number,
  title1: string,
  title2: string,
  desc1: string,
  desc2: string,
  condition?: string,
): FateRow => ({
  id,
  weight,
  buffId: DAY_BUFFS + kind,
  title1,
  title2,
  desc1,
  desc2,
  addParam,
  ...(condition && { condition }),
});

/** Fates for everybody come often, those for a farm or a cat rarely, and none before the player can use it. */
export default rows('fate_db', 'later', [
  fate(1, 30, 7, 5, '宜出门', '忌赖床', '财神今天走这条街', '今天干活的工钱', BY_DAY),
  fate(2, 30, 8, 8, '宜搬砖', '忌叹气', '砖今天比较讲理', '搬砖的工钱', BEFORE_BRICKS),
  fate(3, 25, 1, 6, '宜走路', '忌等车', '鞋带今天不会自己开', '走路的速度'),
  fate(4, 20, 9, 8, '宜收件', '忌摇盒子', '包裹都认得自己的家', '分拣和驿站的工钱', `SORTER==1&&${BY_DAY}`),
  fate(5, 20, 10, 8, '宜赶路', '忌尝一口', '一路上的灯都商量好了', '外卖的报酬', 'RIDER>0'),
  fate(6, 20, 14, 10, '宜弯腰', '忌嫌弃', '柴叔的秤今天心软', '废品卖的钱', BY_DAY),
  fate(7, 20, 26, 5, '宜讲价', '忌脸红', '今天说什么都有人信', '废品、旧货、宝物的卖价', 'DAY>=4'),
  fate(8, 20, 22, 8, '宜早起', '忌闹钟', '油条先醒，你跟着醒', '早餐摊的收入', 'BREAKFASTS>0&&HOUR<9'),
  fate(9, 15, 11, 8, '宜吆喝', '忌害羞', '路过的人都不赶时间', '摆摊的收入', 'STALL>0'),
  fate(10, 15, 38, 10, '宜帮忙', '忌说忙', '街坊今天都想到了你', '委托的报酬', `DAY>=3&&TOWNCLOSED==0&&${BY_DAY}`),
  fate(11, 12, 17, 10, '宜落子', '忌悔棋', '对面那位昨晚没睡好', '下棋赢来的钱', 'DAY>=4'),
  fate(12, 12, 32, 10, '宜甩竿', '忌报斤两', '鱼说今天想见见世面', '钓上来的鱼', HAS_ROD),
  fate(13, 10, 37, 10, '宜浇水', '忌拔苗', '谷技术员路过点了点头', '一次的收成', 'FARMTHIRST>0||FARMRIPE>0'),
  fate(14, 10, 15, 8, '宜翻旧货', '忌扔东西', '旧东西今天想换个家', '二手货的卖价', 'TRICYCLE==1'),
  fate(15, 10, 30, 10, '宜存钱', '忌数钱', '数一遍少一遍，存着吧', '活期存款的利息', 'BANK>0'),
  fate(16, 8, 33, 10, '宜摸猫', '忌讲道理', '猫今天愿意听你说完', '宠物长的经验', 'HAVEPET()>0'),
  fate(17, 30, 19, -30, '宜吃瓜', '忌数籽', '蜜姨今天数券数串了行', '小吃要的打工券', 'ANNIVERSARY==1'),
  fate(18, 12, 12, 8, '宜抬沙发', '忌转弯', '柜子今天自己会侧身', '搬家的工钱', 'MOVING==1'),
  fate(19, 12, 13, 8, '宜看证件', '忌眨眼', '假胡子今天都粘不牢', '门岗追回的罚款', 'GUARD==1'),
  fate(20, 12, 20, 8, '宜看屏幕', '忌猜谜', '行李今天都肯说实话', '安检的工钱', 'SUBWAY==4'),
  fate(21, 12, 21, 8, '宜进车间', '忌吹口哨', '机器今天听你的拍子', '三个车间的工钱', 'DAY>=17&&FLOODSTAGE<3&&HOUR<16'),
  fate(22, 12, 23, 8, '宜接单', '忌放老歌', '乘客今天都认得路', '小滴订单的收入', 'DIDI==2'),
  fate(23, 12, 24, 8, '宜加班', '忌改需求', '有个主意半夜来敲门', '做游戏的收入', 'PRODUCERLV>0'),
  fate(24, 10, 25, 10, '宜抡锄头', '忌空着篮子', '桃源的石头昨晚吃撑了', '桃源矿石的重量', 'DAY>20&&HOUR<15'),
  fate(25, 10, 27, 10, '宜摘果子', '忌数枝头', '枝头说它快端不动了', '收成的果子', 'PLOTTASK(211001010)>2'),
  fate(26, 10, 28, 10, '宜挤奶', '忌穿红衣', '奶牛听说你今天要来', '一次挤的奶', 'RANCHGROWN>0'),
  fate(27, 10, 31, 8, '宜收账', '忌关门早', '新区的人都想逛一逛', '新区店铺的收入', 'DISTRICT==1'),
  fate(28, 12, 34, 8, '宜骑车', '忌按铃铛', '轮子今天比你先想走', '骑车的速度', 'VEHICLE==1'),
]);

import { game } from '@/zvframework/game';
import { SUBWAY_SPECIAL_NPC_TYPE as type } from '../mgrSubway';

/** 安站长's announcements before a shift, each with the special passenger who comes first. */
const orders = [
  ['上一班抓到一只鹅，它是绕过安检门进来的。学它的人不少。', type.ignoreMan],
  ['今天考试，考生多。真考生跑得比铃快，假的跑得比真的还快。', type.examinee],
  ['鲁伯来电话，说有条大鱼要进城。八斤。……好吧，你见了就知道了。', type.fishmonger],
  ['广播说“请勿携带宠物”，有三只狗听完，自己下了车。懂事。', type.petMan],
  ['食堂少了十一把勺子。谁走路叮当响，问一句。老七除外，他没有勺。', type.beggar],
  ['昨天有块滑板自己下了楼梯，没有票。它的主人今天来找它。', type.skater],
] as const;

export const orderOfTheDay = () => orders[game.mgrSubway.getShiftCount() % orders.length]!;

/*
 * Describes the six talents of the flappy bird game, each with a choice of two routes. The talent
 * helper spreads three pairs of title and text over flat columns.
 */
import { rows } from '@/cfg';

/**
 * The pairs share one type, so a swapped route would still compile; only their order tells them
 * apart.
 */
const talent = (
  id: number,
  icon: string,
  [name, desc]: readonly [string, string],
  [routeName1, routeDesc1]: readonly [string, string],
  [routeName2, routeDesc2]: readonly [string, string],
) => ({ id, icon: `icon/${icon}`, name, desc, routeName1, routeDesc1, routeName2, routeDesc2 });

/**
 * Some texts repeat numbers from flappybird_config_db, such as the two hearts of addHeartNum, and
 * must change with them.
 */
export default rows('flappybird_talent_db', 'screens', [
  talent(
    1,
    'cooking',
    ['借口锅', '顶在头上。头两下撞了不疼，撞一下还多一分。'],
    ['多借几口', '每升一级重新发锅，一次比一次多。'],
    ['自己练', '隔一阵，头硬一会儿。硬的时候随便撞。'],
  ),
  talent(
    2,
    'kite',
    ['当风筝', '隔一阵底下有人牵线，用摇杆飞，不用扇。'],
    ['牵线的会跑', '牵着的时候飞得快，洞来得也快。'],
    ['牵线的会走', '牵着的时候慢慢飞，还牵得久。'],
  ),
  talent(3, 'steaming-bowl', ['多吃一碗', '多两颗心。还有点撑。'], ['再来一碗', '每升一级，再添心。'], ['细嚼慢咽', '隔一阵，掉了的心长回来一颗。']),
  talent(
    4,
    'baozi',
    ['包子弹', '隔一阵往前扔包子。扔中哪半边，哪半边就没了。'],
    ['一笼齐发', '一次扔好几路，上下都照顾到。'],
    ['包子护身', '包子绕着你转，撞上什么替你挨。'],
  ),
  talent(
    5,
    'busts-in-silhouette',
    ['带上影子', '影子跟着钻洞，也算一分。它不替你挨撞。'],
    ['影子会算账', '一个影子，一个洞记三分。'],
    ['影子有亲戚', '影子一级比一级多，各算各的。'],
  ),
  talent(
    6,
    'door',
    ['抄近道', '隔一阵钻进一扇门，从前头出来。门里正对着的洞也算分。'],
    ['走远一点', '一扇门，穿过去半条街。'],
    ['常来常往', '门开得越来越勤。'],
  ),
]);

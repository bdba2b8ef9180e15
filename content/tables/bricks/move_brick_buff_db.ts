import { rows } from '@/cfg';
import { ADDITION, type MoveBrickBuffRow } from '@/game/bricks/rows';
import { Const } from '@/zvframework/Const';

const { percent, plus, instead } = ADDITION;
/** How wide a carrier is without tools. */
const BODY = 44;

interface Tool {
  name: string;
  icon: string;
  seconds: number;
  speed?: [MoveBrickBuffRow['speedAdditionType'], number];
  carries?: [MoveBrickBuffRow['amountAdditionType'], number];
  wide?: number;
}
const tool = (id: number, group: number, { name, icon, seconds, speed = [plus, 0], carries = [plus, 0], wide = BODY }: Tool): MoveBrickBuffRow => ({
  id,
  group,
  name,
  icon: `icon/${icon}`,
  width: 40,
  height: 40,
  buffIcon: `icon/${icon}`,
  buffDuration: seconds,
  speedAdditionType: speed[0],
  speedValue: speed[1],
  amountAdditionType: carries[0],
  amountValue: carries[1],
  roleExtendWidth: wide,
  backIdleEmptyAnim: 'banyun_idle',
  frontIdleEmptyAnim: 'banyun_idle',
  backIdleWeightAnim: 'banyun_idle02',
  frontIdleWeightAnim: 'banyun_idle02',
  backRunEmptyAnim: 'banyun_run',
  frontRunEmptyAnim: 'banyun_run',
  backRunWeightAnim: 'banyun_walk02',
  frontRunWeightAnim: 'banyun_walk02',
});

const gloves: Tool = { name: '劳保手套', icon: 'gloves', seconds: 40, carries: [plus, 1] };
const shoes: Tool = { name: '解放鞋', icon: 'running-shoe', seconds: 30, speed: [percent, 20] };
const pannier: Tool = { name: '大背篓', icon: 'basket', seconds: 30, speed: [percent, -15], carries: [plus, 3] };
const tea: Tool = { name: '凉茶', icon: 'teacup-without-handle', seconds: 15, speed: [percent, 40] };
const cart: Tool = { name: '小推车', icon: 'shopping-cart', seconds: 30, speed: [percent, -20], carries: [percent, 100], wide: 70 };
const pepper: Tool = { name: '特辣酱', icon: 'hot-pepper', seconds: 10, speed: [instead, 300] };

// Numbers begin with 708 for rows of the brick site: its first block has what no foreman brings, each group has one of its own.
export default rows('move_brick_buff_db', 'common', [
  tool(Const.MOVE_BRICK_V2_DAJIXUE_BUFF_ID, 0, { name: '打鸡血', icon: 'rooster', seconds: 60, speed: [percent, 40], carries: [plus, 2] }),
  ...[gloves, shoes, pannier, tea].map((one, i) => tool(708001001 + i, 1, one)),
  ...[gloves, shoes, pannier, tea, cart, pepper].map((one, i) => tool(708002001 + i, 2, one)),
]);

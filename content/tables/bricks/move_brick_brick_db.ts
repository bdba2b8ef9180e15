import { rows } from '@/cfg';

const size = { width: 34, height: 18, pileUpLen: 20, pileUpWidth: 36, pileUpHeight: 16 };

// Red bricks, grey paving bricks, glazed tiles. Hurried baskets pay double: `price2` and `exp2`.
export default rows('move_brick_brick_db', 'common', [
  { id: 1, type: 1, name: '红砖', icon: 'game/bricks/brick1', ...size, price1: 1, exp1: 2, price2: 2, exp2: 3 },
  { id: 2, type: 2, name: '灰砖', icon: 'game/bricks/brick2', ...size, price1: 1.8, exp1: 3.5, price2: 3.6, exp2: 5 },
  { id: 3, type: 3, name: '瓷砖', icon: 'game/bricks/brick3', ...size, price1: 3.2, exp1: 6, price2: 6.4, exp2: 9 },
]);

/*
 * Lays out the wishing pond on a 1024 by 576 area with its origin in the middle. The controls
 * along the bottom come in two sets: nodeNoBlessing for choosing and letting go, nodeBlessing for
 * waiting and fetching. Parts that depend on the state start hidden, and the view switches them as
 * the wish goes on.
 */
import { here } from '@/kit/here';
import { sign } from '@/kit/screens';
import { area, bubble, closeButton, group, mainButton, panel, picture, pill, plainButton, row, say, spot, text, touchable } from '@/kit/words';
import { poolLantern } from '../blessing/PoolLantern';
import { saysAbove } from '../saysAbove';

/**
 * The four buttons share one spot, so at most one may be visible; the view shows the one of the
 * selected pool. The literal type of n gives each its own field name, such as buttonDetail2.
 */
const detail = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  plainButton(`buttonDetail${n}`, '能许到什么', { width: 160, height: 50, x: 212, y: -226, hidden: true });

/**
 * The ripples and shine sit at (0, −73), the same point as MIDDLE in the view, so the lantern that
 * was sent off floats right on them; move both together. The lanterns stand in pairs left and
 * right of 0, and the view uses the sign of x to decide which way each one drifts aside. nodeMask
 * is larger than the area, so it also covers the margins of wider screens while lanterns move.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/wishes/pool', here),
  group(
    'nodeBlessingAnim',
    area({ width: 320, height: 220 }, [
      group('nodeRipples', picture('game/wishes/ripples'), { x: 0, y: -34 }),
      group('nodeShine', picture('game/wishes/shine', { width: 340, height: 288 }), { x: 0, y: 34 }),
    ]),
    { x: 0, y: -73, hidden: true },
  ),
  touchable('buttonPoolMoney', poolLantern('poolMoney', { paper: 'Money', icon: 'coin', says: '许个财' }), { x: -318, y: 76 }),
  touchable('buttonPoolCloth', poolLantern('poolCloth', { paper: 'Cloth', icon: 'kimono', says: '许件衣裳' }), { x: -106, y: 50 }),
  touchable('buttonPoolProp', poolLantern('poolProp', { paper: 'Prop', icon: 'wrapped-gift', says: '许样东西' }), { x: 106, y: 50 }),
  touchable('buttonPoolVehicle', poolLantern('poolVehicle', { paper: 'Vehicle', icon: 'melon-skateboard', says: '许个轮子' }), { x: 318, y: 76 }),
  // The frog, who listens to the wishes.
  area({ width: 196, height: 162, x: -404, y: -204 }, [
    picture('game/wishes/frog', { width: 196, height: 162, ...here }),
    saysAbove('labelFrog', 190, { x: 10, y: 126 }),
  ]),
  group(
    'nodeNoBlessing',
    row([pill('labelHaveWishFlowerNum', 'diya-lamp', { width: 172 }), mainButton('buttonBless', '放花灯', { width: 190, height: 62 })], { gap: 14 }),
    { x: -72, y: -226 },
  ),
  group('nodeNoRepeat', bubble('badgeSun', [say('不会许到重样的', 'note')], { height: 28, padding: { left: 12, right: 12 } }), {
    x: 212,
    y: -180,
    hidden: true,
  }),
  detail(1),
  detail(2),
  detail(3),
  detail(4),
  group(
    'nodeBlessing',
    area({ width: 560, height: 80 }, [
      group(
        'nodeRestTime',
        panel([text('labelWishRestTime', 'title', { width: 470, textAlign: 'center' })], { padding: { left: 16, right: 16, top: 12, bottom: 16 } }),
        here,
      ),
      mainButton('buttonReward', '捞回来看看', { width: 230, height: 64, ...here }),
    ]),
    { x: 0, y: -226, hidden: true },
  ),
  mainButton('buttonAdFinish', '催一催', { width: 142, height: 54, icon: 'clapper-board', x: 416, y: -226, hidden: true }),
  plainButton('buttonAdRatio', '多点运气', { width: 156, height: 50, icon: 'clapper-board', x: 398, y: -160, hidden: true }),
  sign('许愿池', { red: true, width: 170, x: -410, y: 246, anchor: 'LLT' }),
  closeButton('buttonClose', { x: 464, y: 246, anchor: 'LRT' }),
  spot('nodeMask', { width: 2560, height: 1160, ...here, hidden: true }),
]);

/*
 * Lays out the table on which an ending is played. The name given first to a spot, group or button
 * is the one under which the dialog class reaches it. Spots are bare places to which that class
 * gives the cards, the effects, the touches and the controller. Groups marked `hidden` stay out of
 * sight until code turns them on.
 */
import { boardScreen } from '@/kit/boardScreen';
import { area, column, dangerButton, group, mainButton, picture, plainButton, spot } from '@/kit/words';

/**
 * Shared by the two side buttons, so that their edges line up.
 */
const WIDTH = 190;
/** Vertical position of the landlord's hand and of the latest plays of both sides, in design units. */
const ROW_Y = -50;

/**
 * `nodePassSelf` has the same position as `nodeOutSelf`, so the player's pass appears where the
 * cards would lie.
 */
export default area({ width: 1024, height: 576 }, [
  boardScreen(
    { title: '残局', ground: 'game/doudizhu/table', table: 38 },
    [
      spot('nodeCtrl', { x: 0, y: 0 }),
      // Takes touches on the player's cards and on the table around them.
      spot('nodeTouch', { x: -20, y: -125, width: 660, height: 330 }),
      spot('nodeHandNpc', { x: -362, y: ROW_Y }),
      spot('nodeOutNpc', { x: -88, y: ROW_Y }),
      spot('nodeOutSelf', { x: 195, y: ROW_Y }),
      spot('nodeHandSelf', { x: -70, y: -208 }),
      group('nodePassNpc', picture('game/doudizhu/pass'), { x: -60, y: ROW_Y, hidden: true }),
      group('nodePassSelf', picture('game/doudizhu/pass'), { x: 195, y: ROW_Y, hidden: true }),
      spot('nodeEffects', { x: 0, y: 0 }),
    ],
    [plainButton('buttonMoreTurn', '连出两轮', { width: WIDTH, icon: 'video' }), dangerButton('buttonGiveUp', '认输', { width: WIDTH })],
  ),
  group('nodeNpcRound', picture('game/doudizhu/turn'), { x: -306, y: 34, hidden: true }),
  group('nodeRoleRound', picture('game/doudizhu/turn'), { x: 312, y: 34, hidden: true }),
  group('nodeNpcThinking', picture('game/doudizhu/thinking'), { x: -282, y: 190, hidden: true }),
  group(
    'nodeBtns',
    column([mainButton('buttonHandOut', '出牌', { width: 150, height: 64 }), plainButton('buttonPass', '不要', { width: 150 })], {
      height: 124,
      justify: 'start',
    }),
    { x: 210, y: -212 },
  ),
]);

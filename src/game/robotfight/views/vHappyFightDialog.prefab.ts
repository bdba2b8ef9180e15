/*
 * Lays out the robot fight: hall, spectators, ring, the bars of both robots and the buttons. The
 * helper info serves both sides and mirrors itself by multiplying its x positions with s: the head
 * at −124 lies at −454 on the screen for the player and at 454 for the opponent. Field names are
 * passed in as literal types, so each side gets names of its own that the type checker knows.
 */
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { area, bubble, closeButton, group, image, mainButton, picture, plainButton, say, spot, text } from '@/kit/words';
import { ringStage } from '../ring/stage';

/** The name and the bars over a robot. `s`: 1 for the player's side on the left, −1 for the opponent's. */
const info = <const N extends string, const H extends string, const B extends string, const L extends string, const A extends string>(
  s: 1 | -1,
  name: N,
  head: H,
  hp: B,
  label: L,
  action: A,
) =>
  area({ width: 350, height: 80 }, [
    bubble('speech', [], { width: 316, height: 66, x: 14 * s, y: 0 }),
    text(name, 'name', { width: 164, textAlign: s > 0 ? 'left' : 'right', overflow: 'shrink', x: 2 * s, y: 14 }),
    text(label, 'number', { width: 70, textAlign: s > 0 ? 'right' : 'left', overflow: 'shrink', x: 122 * s, y: 14 }),
    bar(hp, { width: 232, height: 17, fill: s > 0 ? 0x4fc07a : 0xff9a3d, x: 40 * s, y: -13 }),
    say('离出手', 'note', { x: 206 * s, y: 9, size: 13, color: 0xd8ccf0 }),
    text(action, 'note', { x: 206 * s, y: -8, size: 13, color: 0xd8ccf0 }),
    area({ width: 78, height: 78, x: -124 * s, y: 0 }, [
      picture('game/robotfight/headBack', { width: 82, height: 82, x: 0, y: 0 }),
      image(head, 70, { x: 0, y: 0 }),
    ]),
  ]);

/** A spectator, who always sits in the same place. */
const seat = <const N extends string>(field: N, x: number, size: number) => figure(field, size, { x, y: 0, right: x < 0 });

/**
 * Parts are drawn from back to front, so their order matters: hall, crowd, ring and referee come
 * before ringStage, the names, bars and buttons after it. nodeRank and nodeTrain put a button of
 * the same size at the same place, 0, −232, so they would cover each other if both were visible.
 * Guests with x below 0 get right as true, like the player, who also stands on the left.
 * buttonSkip starts hidden and must be switched on by code.
 */
export default area({ width: 1024, height: 576 }, [
  group('spriteBg', picture('game/robotfight/hall'), { x: 0, y: 0 }),
  group(
    'nodeCrowd',
    area({ width: 1024, height: 200 }, [
      seat('guest0', -408, 0.6),
      seat('guest1', -262, 0.62),
      seat('guest2', -128, 0.58),
      seat('guest3', 124, 0.64),
      seat('guest4', 262, 0.6),
      seat('guest5', 404, 0.6),
    ]),
    { x: 0, y: -122 },
  ),
  picture('game/robotfight/ring', { x: 0, y: -153 }),
  figure('referee', 0.6, { x: 0, y: -146 }),
  ringStage,
  group('nodeProp', area({ width: 10, height: 10 }, [spot('nodeMyProps', { x: -420, y: 196 }), spot('nodeEnemyProps', { x: 420, y: 196 })]), {
    x: 0,
    y: 0,
  }),
  group('nodeMyInfo', info(1, 'labelMyRobotName', 'spriteHeaderMy', 'hpProgress1', 'labelHp1', 'labelActionValue1'), { x: -330, y: 240 }),
  group('nodeHerInfo', info(-1, 'labelEnemyRobotName', 'spriteHeadEnemy', 'hpProgress2', 'labelHp2', 'labelActionValue2'), { x: 330, y: 240 }),
  figure('player', 0.7, { x: -462, y: -270, right: true }),
  group('nodeRank', area({ width: 220, height: 70 }, [mainButton('buttonStart', '开始', { width: 200, height: 64, x: 0, y: 0 })]), { x: 0, y: -232 }),
  group(
    'nodeTrain',
    area({ width: 260, height: 100 }, [
      mainButton('buttonTrain', '开始训练', { width: 200, height: 64, x: 0, y: 0 }),
      bubble('toast', [say('今日剩余', 'note', { color: 0xffffff }), text('labelRestTrainCount', 'note', { color: 0xffffff })], {
        row: true,
        x: 0,
        y: 48,
        padding: { left: 12, right: 12, top: 3, bottom: 4 },
      }),
    ]),
    { x: 0, y: -232 },
  ),
  plainButton('buttonSkip', '跳过', { width: 104, x: 436, y: -242, anchor: 'LRB', hidden: true }),
  closeButton('buttonClose', { x: 478, y: 160, anchor: 'LR' }),
]);

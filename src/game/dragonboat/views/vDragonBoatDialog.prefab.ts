import { picture as drawn } from '@/kit/build';
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { type Piece, piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { hex } from '@/kit/style';
import {
  area,
  at,
  bubble,
  closeButton,
  color,
  deco,
  flat,
  group,
  icon,
  image,
  mainButton,
  okButton,
  panel,
  picture,
  pill,
  plainButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/** Width of the strips: enough for any screen, also when one has moved by the length of its pattern. */
const WIDE = 3600;
const strip = (which: string, height: number): Piece => piece(() => drawn(`game/dragonboat/${which}`, { width: WIDE, height }, 'tiled'));
const answer = <const N extends string, const L extends string>(field: N, label: L, x: number) =>
  plainButton(field, '　　　', { width: 122, height: 50, label, x, y: -76 });

/** A neighbour who comes alongside, with a question and two answers. */
const neighbour = area({ width: 300, height: 200 }, [
  group('nodeSpineEventParent', figure('figureEvent', 0.46, { x: 0, y: -30, right: true }), here),
  group('nodeSpineEventLongZhou', figure('figureEventBoat', 0.84, { ...here, right: true }), here),
  touchable(
    'buttonEvent',
    area({ width: 230, height: 56 }, [
      group(
        'nodeSays',
        bubble('speech', [text('labelSays', 'label')], { speaker: 'below', padding: { left: 14, right: 14, top: 9, bottom: 11 } }),
        here,
      ),
      group('nodeBtnEventTag', area({ width: 28, height: 28 }, [deco('badge', here), say('!', 'title', { color: color.white, x: 0, y: 1 })]), {
        x: 112,
        y: 24,
      }),
    ]),
    { x: 0, y: 124 },
  ),
  group(
    'nodeChoices',
    area({ width: 260, height: 50 }, [answer('buttonChoice1', 'labelChoice1', -64), answer('buttonChoice2', 'labelChoice2', 64)]),
    here,
  ),
]);

/** The player's boat. People and pet sit behind its side. */
const ours = area({ width: 10, height: 10 }, [
  figure('figureFriend', 0.54, { x: 62, y: -8, right: true }),
  figure('figurePet', 0.5, { x: -146, y: -8, right: true }),
  group('nodeSpineRoleParent', spot('nodeSpineRole', here), { x: -54, y: -12 }),
  group('nodeSpineRoleLongZhou', figure('figureBoat', 0.84, { ...here, right: true }), here),
]);

export default group(
  'nodeRoot',
  area({ width: 1024, height: 576 }, [
    group(
      'nodeBg',
      area({ width: 1024, height: 576 }, [
        flat(hex('#8fd6f6'), { width: WIDE, height: 700, x: 0, y: 330 }),
        group('nodeSky', strip('sky', 300), { x: 0, y: 138 }),
        group('nodeBank', strip('bank', 150), { x: 0, y: 157 }),
        group('nodeWater', strip('water', 620), { x: 0, y: -225 }),
      ]),
      here,
    ),
    area({ width: 10, height: 10, x: -432, y: 0 }, [group('nodeEventBoat', neighbour, { x: 70, y: 6, hidden: true })]),
    group('nodeRoleBoat', ours, { x: 0, y: -104 }),

    sign('赛龙舟', { red: true, width: 150, x: -417, y: 250, anchor: 'LLT' }),
    pill('labelBoatDis', 'straight-ruler', { width: 124, x: -260, y: 251, anchor: 'LLT' }),
    text('labelActivityTime', 'note', { color: color.ink, x: 300, y: 262, anchor: 'LRT' }),
    text('labelActivityDesc', 'note', { color: color.ink, x: 300, y: 241, anchor: 'LRT' }),
    closeButton('buttonClose', { x: 470, y: 251, anchor: 'LRT' }),

    panel([list('nodeList', { width: 648, height: 100, cell: [76, 100], rows: 1, gap: 0, padding: 38 })], {
      width: 668,
      height: 112,
      padding: { left: 10, right: 10, top: 6, bottom: 6 },
      ...at(344, 514),
    }),
    okButton('buttonOneKeyTake', '全部领取', { width: 122, height: 44, ...at(84, 430), hidden: true }),
    touchable(
      'buttonMakeZongzi',
      area({ width: 96, height: 92 }, [
        bubble('button-plain', [], { width: 96, height: 90, ...here }),
        group('nodeBgMakeZongzi', picture('2d/ui/kit/rays', { width: 74, height: 74 }), { x: 0, y: 14 }),
        icon('zongzi', 44, { x: 0, y: 14 }),
        say('包粽子', 'name', { size: 18, x: 0, y: -24 }),
      ]),
      at(736, 520),
    ),
    mainButton('buttonUse', '划！', { width: 206, height: 92, size: 40, ...at(904, 518) }),
    group(
      'nodePaddle',
      bubble('pill', [row([image('spritePaddle', 28), text('labelCountPaddle', 'number')], { gap: 4 })], {
        height: 34,
        padding: { left: 10, right: 12, top: 2, bottom: 4 },
      }),
      at(962, 470),
    ),
    touchable(
      'buttonAd',
      bubble(
        'button-ok',
        [
          row([icon('clapper-board', 24), text('labelAd', 'title', { size: 17, color: color.white })], { gap: 6 }),
          text('labelAdLeft', 'note', { size: 14, color: color.white }),
        ],
        { width: 186, height: 58, gap: 0, justify: 'center', padding: { top: 4, bottom: 6 } },
      ),
      { ...at(914, 416), hidden: true },
    ),
  ]),
);

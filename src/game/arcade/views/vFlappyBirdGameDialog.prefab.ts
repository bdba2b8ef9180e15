/*
 * Builds the screen of the flight game in layers: sky, the moving scene, the touch area, then the
 * displays, choices and buttons. What belongs to the scene sits in nodeScreen, which is shifted
 * down by 40, so heights inside it count from the middle of the flight and not from the middle of
 * the screen. The panels for start, talent, route and level share the screen and are switched on
 * and off by the dialog class. Names given here become the fields through which that class reaches
 * the nodes.
 */
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { picture as drawn } from '@/kit/build';
import { bar } from '@/kit/controls';
import { piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, card, closeButton, column, group, image, mainButton, panel, picture, row, say, spot, text } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { PART } from '../runner/states';

/**
 * Wider than the 1024 of the layout, so sky and touch area reach past its sides. It is also the
 * step between the copies of the town.
 */
const WIDE = 1440;
const TOWN = 190;
/** y of the middle between the highest and the lowest flight. */
const SKY = -40;
/** The ground on which a player lands who flies too low. */
const GROUND = { y: -258, width: 400, height: 200 } as const;
/**
 * Shared by the role, its bullets, the portal and the ground, so that they stay in one column. The
 * pipes move past this x.
 */
const ROLE_X = -170;

/**
 * With the box centred on its node, its top lies at -258 + 100 = -158 inside nodeScreen, which is
 * -198 on the screen. PART.ground gives the node its name.
 */
const ground = piece(() => {
  const node = new Node(PART.ground).setPosition(ROLE_X, GROUND.y);
  node.addComponent(BoxCollider).size = { width: GROUND.width, height: GROUND.height };
  return node;
});
/** Three copies of the same street, side by side. */
const town = piece(() => {
  const node = new Node();
  // The height works out as 95 - 288 + 40 = -153. Adding nodeScreen's own -40 gives -193, and half
  // the strip's height below that is -288, the lower edge of the screen. Taking SKY away again is
  // what keeps the town there if SKY changes.
  for (let i = 0; i < 3; i++) node.addChild(drawn('game/runner/town')).setPosition(i * WIDE, TOWN / 2 - 288 - SKY);
  return node;
});

/**
 * Rays of 110, 150 and 190, laid over each other behind the text of a new level.
 */
const light = <const N extends 1 | 2 | 3>(n: N) => image(`nodeLight${n}`, 70 + 40 * n, { path: '2d/ui/kit/rays', x: 0, y: 0 });
/**
 * The number goes into each name, so a card for 1 yields spriteTalent1, labelTalent1 and
 * buttonSelectTalent1. The padding leaves 234 of the 266 for the text, which is 230 wide.
 */
const talent = <const N extends 1 | 2>(n: N) =>
  card(
    [
      image(`spriteTalent${n}`, 64),
      text(`labelTalentName${n}`, 'name'),
      text(`labelTalent${n}`, 'label', { width: 230, height: 70, textAlign: 'center' }),
      mainButton(`buttonSelectTalent${n}`, '选择', { width: 150, height: 52 }),
    ],
    { width: 266, gap: 10, padding: { left: 16, right: 16, top: 16, bottom: 20 } },
  );
/**
 * As wide as a talent card but without a picture, since both routes belong to the talent already
 * chosen.
 */
const route = <const N extends 1 | 2>(n: N) =>
  card(
    [
      text(`labelRouteName${n}`, 'name'),
      text(`labelRoute${n}`, 'label', { width: 230, height: 48, textAlign: 'center' }),
      mainButton(`buttonSelectRoute${n}`, '选择', { width: 150, height: 52 }),
    ],
    { width: 266, gap: 10, padding: { left: 16, right: 16, top: 16, bottom: 20 } },
  );

export default area({ width: 1024, height: 576 }, [
  picture('game/runner/sky', { width: WIDE, height: 576, x: 0, y: 0 }),
  group(
    'nodeScreen',
    area({ width: 1024, height: 576 }, [
      group('nodeScreenBg', town, { x: 0, y: 0 }),
      spot('nodePiping', { x: 475, y: 0 }),
      ground,
      group('nodeBird', picture('game/runner/bird'), { x: 900, y: 150 }),
      spot('nodeBullet', { x: ROLE_X, y: 0 }),
      group('nodeTransfer', picture('game/runner/portal'), { x: ROLE_X, y: 0, hidden: true }),
      spot('nodeRole', { x: ROLE_X, y: 0 }),
    ]),
    { x: 0, y: SKY },
  ),
  spot('nodeTouchAera', { x: 0, y: 0, width: WIDE, height: 576 }),
  group('nodeStick', joystick('nodeRocker', 'MSG_FLAPPYBIRD_ROLE_MOVE', 'MSG_FLAPPYBIRD_ROLE_END', { height: 440 }), { x: 0, y: 0, hidden: true }),

  // Score and hearts
  group(
    'nodeUpperInfo',
    text('labelScore', 'bigNumber', { size: 60, lineHeight: 66, color: color.white, outline: { color: color.ink, width: 10 } }),
    {
      ...at(512, 48),
    },
  ),
  row([card([spot('nodeHearts', { height: 36 })], { padding: { left: 12, right: 12, top: 4, bottom: 8 } })], {
    ...at(190, 36),
    width: 340,
    anchor: 'LL',
  }),
  row(
    [
      group(
        'nodeTalent',
        card(
          [
            image('spriteTalent', 30),
            column([text('labelTalent', 'title'), group('nodeInvincibleTime', bar('barTalent', { width: 104, height: 10, fill: color.sun }))], {
              gap: 2,
              items: 'start',
            }),
          ],
          { row: true, gap: 8, padding: { left: 12, right: 14, top: 6, bottom: 10 } },
        ),
        { hidden: true },
      ),
      spot('nodeInvincibleNum', { height: 40 }),
    ],
    { ...at(190, 92), width: 340, gap: 10, anchor: 'LL' },
  ),
  group(
    'nodeLevelUp',
    area({ width: 300, height: 130 }, [
      light(1),
      light(2),
      light(3),
      text('labelLevelUp', 'heading', { size: 34, color: color.white, outline: { color: color.ink, width: 8 } }),
    ]),
    { ...at(512, 170), hidden: true },
  ),

  // Choices
  group(
    'nodeStart',
    column(
      [
        say('末班车走了。两把扇子，从屋顶上回家。', 'title'),
        say('点一下，扇一下。钻过蒸笼中间，别落地。', 'label'),
        mainButton('buttonStart', '开 始', { width: 190, height: 58 }),
      ],
      { gap: 12 },
    ),
    { ...at(640, 300) },
  ),
  group('nodeChooseTalent', panel([say('路上带哪样？', 'name'), row([talent(1), talent(2)], { gap: 16 })], { gap: 12 }), {
    ...at(512, 300),
    hidden: true,
  }),
  group('nodeChooseRoute', panel([text('labelRouteTitle', 'name'), row([route(1), route(2)], { gap: 16 })], { gap: 12 }), {
    ...at(512, 300),
    hidden: true,
  }),
  group('nodeTitle', sign('云中飞', { x: 0, y: 0 }), { ...at(512, 120) }),
  closeButton('buttonClose', { ...at(966, 36), anchor: 'LR' }),
]);

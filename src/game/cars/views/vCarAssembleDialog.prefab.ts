import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  bubble,
  column,
  group,
  icon,
  image,
  mainButton,
  panel,
  picture,
  pill,
  plainButton,
  price,
  roundButton,
  row,
  rule,
  say,
  space,
  spot,
  text,
  touchable,
} from '@/kit/words';
import { master } from '../parts/master';
import { partSlot } from '../parts/partSlot';

const SLOT = 74;
/** One of the four slots above the car, and the switch of its lock. */
const slot = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodePart${n}`,
    area({ width: SLOT, height: 140 }, [
      group(`nodeOpen${n}`, area({ width: SLOT, height: SLOT }, [partSlot(`Slot${n}`, SLOT)]), { x: 0, y: 28 }),
      group(
        `nodeShut${n}`,
        area({ width: SLOT, height: SLOT }, [
          bubble('cardOff', [], { width: SLOT, height: SLOT, x: 0, y: 0 }),
          icon('locked', 32, { x: 0, y: 10 }),
          text(`labelRatio${n}`, 'note', { size: 14, x: 0, y: -20 }),
        ]),
        { x: 0, y: 28 },
      ),
      group(`nodeFlash${n}`, bubble('slotOn', [], { width: SLOT + 6, height: SLOT + 6 }), { x: 0, y: 28, hidden: true }),
      bubble('badge', [say(String(n), 'number', { size: 14, color: color.white })], { width: 26, height: 26, padding: 0, x: -32, y: 60 }),
      touchable(
        `buttonLock${n}`,
        area({ width: 56, height: 48 }, [
          bubble('chip', [], { width: 40, height: 36, x: 0, y: 0 }),
          group(`nodeFree${n}`, icon('unlocked', 24), { x: 0, y: 1 }),
          group(`nodeLocked${n}`, icon('gold-locked', 28), { x: 0, y: 1 }),
        ]),
        { x: 0, y: -42 },
      ),
    ]),
    { x: -246 + 94 * (n - 1), y: 168 },
  );
/** Positions of the parts on the picture of the car, in the order of the slots. */
const onCar = [
  [-252, 10],
  [-96, 86],
  [34, 44],
  [-66, -52],
] as const;
const hanging = <const N extends 1 | 2 | 3 | 4>(n: N) => image(`spriteOn${n}`, 56, { x: onCar[n - 1]![0], y: onCar[n - 1]![1] });

export default fullScreenDialog({ title: '老板来修', money: true, ground: 'game/garage/workshop' }, [
  area({ width: 984, height: 492 }, [
    pill('labelAmount1', 'gold-locked', { width: 104, x: 284, y: 291 }),
    roundButton('buttonBook', 'orange-book', '', { size: 48, x: 192, y: 291 }),
    group('nodeNewBook', bubble('badge', [], { width: 20, height: 20 }), { x: 212, y: 308, hidden: true }),
    roundButton('buttonTip', 'light-bulb', '', { size: 48, x: 134, y: 291 }),

    list('nodeListCar', { width: 184, height: 420, cell: [176, 107], gap: 3, x: -400, y: 32 }),
    plainButton('buttonLeft', '上一辆', { width: 88, height: 44, size: 17, x: -446, y: -212 }),
    plainButton('buttonRight', '下一辆', { width: 88, height: 44, size: 17, x: -354, y: -212 }),

    picture('game/garage/lift', { x: -100, y: -156 }),
    group(
      'nodeCar',
      area({ width: 380, height: 223 }, [
        image('spriteCar', { width: 380, height: 223 }, { x: -100, y: -2 }),
        hanging(1),
        hanging(2),
        hanging(3),
        hanging(4),
      ]),
      { x: 0, y: 0 },
    ),
    group('nodeLight', picture('2d/ui/kit/rays', { width: 150, height: 150 }), { x: 0, y: 196, hidden: true }),
    slot(1),
    slot(2),
    slot(3),
    slot(4),
    spot('nodePlayer', { x: -274, y: -240 }),
    master,
    bubble('chip', [text('labelCarName', 'title'), text('labelCarProps', 'note')], {
      row: true,
      height: 34,
      gap: 12,
      padding: { left: 16, right: 16, top: 0, bottom: 0 },
      x: -58,
      y: -226,
    }),

    panel(
      [
        row([say('已装配件', 'name', { size: 20 }), row([say('改装', 'note'), text('labelModificationCount', 'note')], { gap: 4 })], {
          width: 232,
          spread: true,
        }),
        area({ width: 232, height: 204 }, [
          list('nodeListEff', { width: 232, height: 204, cell: [228, 66], gap: 2, x: 0, y: 0 }),
          group('nodeNoEff', say('还没装过什么。空车最老实。', 'note', { width: 200 }), { x: 0, y: 10 }),
        ]),
        rule(232),
        row([say('下一件', 'name', { size: 20 }), plainButton('buttonGetPart', '哪儿有', { width: 84, height: 44, size: 16 })], {
          width: 232,
          spread: true,
        }),
        touchable(
          'buttonAddPart',
          row(
            [
              area({ width: 70, height: 70 }, [partSlot('Add', 70), group('nodeArrow', icon('plus', 30), { x: 0, y: 0 })]),
              column([text('labelAddPart', 'title', { width: 150 }), text('labelAddEff', 'note', { size: 14, width: 150 })], {
                gap: 2,
                items: 'start',
              }),
            ],
            { gap: 10, width: 232 },
          ),
        ),
        space(),
        row([mainButton('buttonAssemble', '组装', { width: 130, height: 54 }), price('labelAssembleCost')], { gap: 12 }),
      ],
      { width: 264, height: 486, gap: 7, x: 362, y: 2, padding: { left: 16, right: 16, top: 14, bottom: 18 } },
    ),
    spot('nodeFlying', { x: 0, y: 0 }),
    group(
      'nodeTip',
      panel(
        [
          say('有空格子，先装空格子，锁也白锁。', 'label'),
          say('都满了，先碰碰运气开一格；没开，下回机会大些。', 'label'),
          say('还是没地方，就换掉一件没上锁的。换下来的不还。', 'label'),
          say('同样的漆和车壳，只看头一件。', 'label'),
        ],
        { gap: 8, items: 'start' },
      ),
      { x: 40, y: 170, hidden: true },
    ),
  ]),
]);

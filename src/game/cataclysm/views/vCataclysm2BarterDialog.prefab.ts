import { figure } from '@/kit/figure';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  blueButton,
  bubble,
  closeButton,
  flat,
  group,
  icon,
  image,
  mainButton,
  panel,
  picture,
  plainButton,
  rule,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';
import { levels } from '../barter/colors';

const at = (i: number, columns: number, step: number, top: number, rise: number) => ({
  x: (i % columns) * step - ((columns - 1) * step) / 2,
  y: top - Math.floor(i / columns) * rise,
});
const ratio = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  area({ x: -44 + (n - 1) * 54, y: 214 }, [
    flat(levels[n - 1]!, { width: 10, height: 10, x: -16, y: 0 }),
    text(`labelRatio${n}`, 'number', { size: 13, width: 42, textAlign: 'left', overflow: 'shrink', x: 14, y: 0 }),
  ]);
const good = <const N extends number>(n: N) =>
  touchable(
    `buttonGood${n}`,
    area({ width: 92, height: 92 }, [
      bubble('slot', [], { width: 88, height: 88, x: 0, y: 0 }),
      group(`active${n}`, bubble('slotOn', [], { width: 88, height: 88 }), { x: 0, y: 0, hidden: true }),
      image(`icon${n}`, 44, { x: 0, y: 0 }),
      text(`amount${n}`, 'number', { size: 14, width: 42, textAlign: 'right', overflow: 'shrink', x: 16, y: 28 }),
      text(`name${n}`, 'note', { size: 13, width: 80, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
      text(`level${n}`, 'number', { size: 14, x: -23, y: 28 }),
      group(`buyed${n}`, bubble('ribbon', [say('已换', 'label', { color: 0xffffff })], { width: 72, height: 28 }), { x: 0, y: 2, hidden: true }),
    ]),
    at(n - 1, 3, 98, 148, 104),
  );
const price = <const N extends number>(n: N) =>
  touchable(
    `buttonPrice${n}`,
    area({ width: 74, height: 90 }, [
      bubble('card', [], { width: 72, height: 88, x: 0, y: 0 }),
      group(`paid${n}`, bubble('cardOn', [], { width: 72, height: 88 }), { x: 0, y: 0, hidden: true }),
      image(`price${n}`, 36, { x: 0, y: 21 }),
      text(`priceName${n}`, 'note', { size: 13, width: 68, textAlign: 'center', overflow: 'shrink', x: 0, y: -9 }),
      text(`have${n}`, 'number', { size: 14, width: 34, textAlign: 'right', overflow: 'shrink', x: -18, y: -29 }),
      text(`need${n}`, 'number', { size: 14, width: 34, textAlign: 'left', overflow: 'shrink', x: 18, y: -29 }),
    ]),
    { x: (n - 2.5) * 76, y: -91 },
  );

const panelSize = { width: 324, height: 484 } as const;

export default area({ width: 1024, height: 576 }, [
  picture('game/flood/stall', { x: 0, y: 0 }),
  figure('figureKeeper', 0.8, { x: -390, y: -104, right: true }),
  picture('game/flood/counter', { x: -152, y: -142 }),
  group(
    'nodeScales',
    area({}, [
      picture('game/flood/post', { x: 0, y: 100 }),
      group('nodeBeam', picture('game/flood/beam', {}), { x: 0, y: 182 }),
      group('nodePanPrice', area({}, [picture('game/flood/pan', { x: 0, y: -52 }), image('iconPrice', 70, { x: 0, y: -66 })]), { x: -126, y: 182 }),
      group('nodePanGood', area({}, [picture('game/flood/pan', { x: 0, y: -52 }), image('iconGood', 70, { x: 0, y: -66 })]), { x: 126, y: 182 }),
    ]),
    { x: -120, y: -92 },
  ),
  figure('figureRole', 0.72, { x: 54, y: -272 }),
  spot('nodePaopao', { x: -372, y: 92 }),
  group(
    'nodeGoods',
    panel(
      [
        area(panelSize, [
          say('今日货品', 'title', { x: -108, y: 214 }),
          area({}, [ratio(1), ratio(2), ratio(3), ratio(4)]),
          area({}, [good(1), good(2), good(3), good(4), good(5), good(6)]),
          area({ x: 0, y: -14 }, [rule(290)]),
          group(
            'nodeChange',
            area({}, [
              say('拿什么换？', 'title', { x: -102, y: -31 }),
              price(1),
              price(2),
              price(3),
              price(4),
              mainButton('buttonChange', '交换', { width: 186, height: 64, x: -58, y: -174 }),
            ]),
            {
              x: 0,
              y: 0,
              hidden: true,
            },
          ),
          plainButton('buttonRefresh', '换一批', { width: 100, height: 60, size: 18, x: 94, y: -174 }),
          blueButton('buttonAdRefresh', '换', { icon: 'clapper-board', width: 100, height: 60, size: 18, x: 94, y: -174, hidden: true }),
          area({ x: 138, y: -144 }, [
            bubble('badge', [], { width: 28, height: 26, x: 0, y: 0 }),
            text('labelRestChangeCount', 'number', { size: 14, color: 0xffffff, x: 0, y: 1 }),
          ]),
        ]),
      ],
      { ...panelSize, padding: 0 },
    ),
    { x: 336, y: -30, anchor: 'LRB' },
  ),
  sign('以物换物', { width: 176, x: -408, y: 250, anchor: 'LLT' }),
  group(
    'nodeInfluence',
    area({ width: 136, height: 44 }, [
      image('spriteInfluenceBg', { width: 130, height: 40 }, { x: 0, y: 0 }),
      icon('glowing-star', 28, { x: -42, y: 1 }),
      text('labelInfluenceValue', 'number', { width: 72, overflow: 'shrink', color: color.white, x: 16, y: 1 }),
    ]),
    { x: -240, y: 250, anchor: 'LLT' },
  ),
  closeButton('buttonBack', { x: 476, y: 250, anchor: 'LRT' }),
]);

import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { mending } from '@/kit/mending';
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
  rule,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

const size = { width: 322, height: 480 } as const;

const found = <const N extends number>(n: N) => group(`nodeFound${n}`, image(`found${n}`, 32, {}), { x: -130 + (n - 1) * 40, y: 138 });
const material = <const N extends number>(n: N) =>
  touchable(
    `buttonMaterial${n}`,
    area({ width: 84, height: 104 }, [
      bubble('slot', [], { width: 74, height: 74, x: 0, y: 14 }),
      image(`material${n}`, 46, { x: 0, y: 14 }),
      text(`haveNum${n}`, 'number', { size: 16, width: 44, textAlign: 'right', overflow: 'shrink', x: -22, y: -38 }),
      text(`needNum${n}`, 'number', { size: 16, width: 44, textAlign: 'left', overflow: 'shrink', x: 24, y: -38 }),
    ]),
    { x: (n - 2) * 92, y: -18 },
  );
const gift = <const N extends number>(n: N) =>
  group(
    `nodeGift${n}`,
    area({ width: 92, height: 36 }, [image(`gift${n}`, 32, { x: -28, y: 0 }), text(`giftAmount${n}`, 'number', { size: 16, x: 16, y: 0 })]),
    { x: -40 + (n - 1) * 98, y: -136 },
  );

export default area({ width: 1024, height: 576 }, [
  picture('game/flood/site', { x: 0, y: 0 }),
  group('nodeWorks', picture('game/flood/works'), { x: 0, y: 0 }),
  mending('houseView', { good: '', bad: '', width: 390, height: 375, x: -84, y: 14 }),
  group(
    'nodeSign',
    bubble('plateRed', [text('labelSign', 'title', { size: 26, color: color.white, width: 176, textAlign: 'center', overflow: 'shrink' })], {
      width: 200,
      height: 50,
    }),
    { x: -84, y: 236 },
  ),
  figure('figureWorker', 0.6, { x: -252, y: -196, right: true }),
  figure('figureHelper', 0.6, { x: 78, y: -206 }),
  figure('figureRole', 0.72, { x: -92, y: -262 }),
  spot('nodePaopao', { x: -252, y: -42 }),
  area({ x: -420, y: 0, anchor: 'LL' }, [
    flat(0xfff3dc, { width: 184, height: 1200, x: 0, y: 0 }),
    flat(0xe0b681, { width: 5, height: 1200, x: 94, y: 0 }),
    flat(0xfff3dc, { width: 600, height: 1200, x: -390, y: 0 }),
    list('nodeList', { width: 156, height: 492, cell: [146, 114], gap: 10, x: 0, y: -36 }),
  ]),
  sign('灾后重建', { width: 172, x: -420, y: 252, anchor: 'LLT' }),
  group(
    'nodeInfo',
    panel(
      [
        area(size, [
          group(
            'nodePartClean',
            area({}, [
              icon('sponge', 32, { x: -134, y: 206 }),
              say('清洁周边淤泥', 'title', { size: 18, x: -50, y: 212 }),
              text('labelProgressClean', 'number', { size: 19, x: 122, y: 212 }),
              bar('progressBarClean', { width: 246, height: 14, fill: color.gem, x: 24, y: 190 }),
              text('labelCleanDesc', 'note', { width: 290, size: 14, overflow: 'shrink', x: 0, y: 170 }),
              area({}, [found(1), found(2), found(3)]),
              blueButton('buttonToClean', '去清洁', { width: 128, height: 44, size: 19, x: 84, y: 138 }),
              group('nodeFinished1', icon('check-mark-button', 34), { x: 124, y: 138, hidden: true }),
            ]),
            { x: 0, y: 0 },
          ),
          area({ x: 0, y: 106 }, [rule(290)]),
          group(
            'nodePartSubmit',
            area({}, [
              icon('hammer-and-wrench', 32, { x: -134, y: 74 }),
              say('提交重建材料', 'title', { size: 18, x: -50, y: 80 }),
              text('labelProgressRebuilding', 'number', { size: 19, x: 122, y: 80 }),
              bar('progressBarRebuilding', { width: 246, height: 14, x: 24, y: 58 }),
              area({}, [material(1), material(2), material(3)]),
              text('labelNotForSale', 'note', { width: 290, size: 14, overflow: 'shrink', x: 0, y: -90 }),
              blueButton('buttonToYard', '去建材店', { label: 'labelForSale', width: 292, height: 44, size: 18, x: 0, y: -90 }),
              blueButton('buttonClaim', '领取', { label: 'labelClaim', width: 292, height: 44, size: 18, x: 0, y: -90 }),
              group(
                'nodeThanks',
                area({}, [bubble('cardOff', [], { width: 292, height: 38, x: 0, y: -136 }), say('谢礼', 'note', { x: -114, y: -136 })]),
                {
                  x: 0,
                  y: 0,
                },
              ),
              area({}, [gift(1), gift(2)]),
              mainButton('buttonToSubmmit', '提交', { label: 'labelSubmit', width: 290, height: 58, size: 25, x: 0, y: -192 }),
              blueButton('buttonVisit', '去看看', { width: 200, height: 56, size: 22, x: 0, y: -60 }),
              group('nodeFinished2', bubble('plateRed', [say('已交齐', 'title', { color: color.white })], { width: 120, height: 44 }), {
                x: 0,
                y: -186,
                hidden: true,
              }),
            ]),
            { x: 0, y: 0 },
          ),
        ]),
      ],
      { ...size, padding: 0 },
    ),
    { x: 338, y: -32, anchor: 'LRB' },
  ),
  closeButton('buttonClose', { x: 476, y: 250, anchor: 'LRT' }),
]);

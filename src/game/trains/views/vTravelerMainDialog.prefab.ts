import { DESIGN } from '@/engine/engine';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  backButton,
  blueButton,
  bubble,
  closeButton,
  column,
  flat,
  group,
  icon,
  mainButton,
  okButton,
  picture,
  pill,
  plainButton,
  price,
  row,
  say,
  spot,
  text,
} from '@/kit/words';

/** Width of the words on the newspaper. */
const PAPER = { width: 186 } as const;
const VIDEO = { icon: 'video', width: 184, height: 46, size: 18 } as const;

export default area(DESIGN, [
  flat(0xa8714a, { width: 3200, height: 1400, x: 0, y: 0 }),
  picture('game/trains/map', { x: 0, y: 0 }),
  spot('nodeMap', { x: 0, y: 0 }),

  backButton('buttonBack', { x: -468, y: 254, anchor: 'LLT' }),
  group('nodeSign', sign('火车货运', {}), { x: -346, y: 254, anchor: 'LLT' }),
  group(
    'nodeTip',
    area({ width: 420, height: 42 }, [
      bubble('toast', [], { width: 420, height: 42, x: 0, y: 0 }),
      icon('locomotive', 28, { x: -188, y: 0 }),
      group('nodeTipWindow', area({ width: 350, height: 34 }, [text('labelTip', 'label', { color: color.white, x: 0, y: 0 })]), { x: 14, y: 0 }),
    ]),
    { x: -28, y: 254 },
  ),
  pill('labelMoney', 'coin', { width: 130, x: 288, y: 254, anchor: 'LRT' }),
  plainButton('buttonExplainDialog', '?', { width: 50, height: 46, x: 452, y: 254, size: 24, anchor: 'LRT' }),

  // The rumours
  group(
    'nodePaper',
    area({ width: 230, height: 386 }, [
      picture('game/trains/paper', { x: 0, y: 0 }),
      say('小道消息', 'heading', { color: color.tomatoDark, x: 0, y: 164 }),
      text('labelBigMsgDesc', 'label', { ...PAPER, x: 0, y: 92, height: 106 }),
      group('nodePlackMsgTips', say('其中一处是听错的', 'note', { ...PAPER }), { x: 0, y: 30 }),
      group('nodeSmallMsgTips', say('打听清楚了，看图上的章', 'note', { ...PAPER }), { x: 0, y: 30, hidden: true }),
      group('nodeAuthenticate', blueButton('buttonAuthenticate', '打听真假', { ...VIDEO }), { x: 0, y: -6, hidden: true }),
      group('nodeRefreshBigMsg', blueButton('buttonRefreshBigMsg', '换一条', { ...VIDEO }), { x: 0, y: -6, hidden: true }),
      text('labelMsgEffectDesc', 'note', { width: 190, overflow: 'shrink', textAlign: 'left', x: 2, y: -41 }),
      text('labelTime', 'note', { width: 130, overflow: 'shrink', x: -28, y: -168 }),
      group('nodePlackMsg', list('nodePriceList', { width: 196, height: 92, cell: [62, 88], rows: 1, gap: 2, padding: 1 }), { x: 0, y: -96 }),
      group('nodeFakeNews', picture('game/trains/fake'), { x: 66, y: -160 }),
      group('nodeTrueNews', picture('game/trains/true'), { x: 66, y: -160 }),
      group('nodeNullPlackMsg', say('点一个地方，看看那儿缺什么。', 'note', { ...PAPER }), { x: 0, y: -96 }),
      group('nodeBeginPlaceTip', say('永兴按原价收，一分不多，一分不少。', 'note', { ...PAPER }), { x: 0, y: -96 }),
    ]),
    { x: 394, y: 22, anchor: 'LR' },
  ),

  // The chosen place
  group(
    'nodeGoto',
    bubble(
      'panel',
      [
        row([text('labelGotoName', 'name', { size: 20 }), text('labelGotoTime', 'note')], { width: 188, spread: true }),
        row([say('预计收入', 'note'), icon('coin', 20), text('labelGotoGetPrice', 'number', { color: 0x2f7d28 })], { gap: 4 }),
        row([mainButton('buttonGoto', '出发', { width: 104, height: 48, label: 'labelGoto' }), price('labelGotoPrice')], { gap: 6 }),
      ],
      { gap: 5, padding: 10 },
    ),
    { x: 0, y: 0, hidden: true },
  ),

  group(
    'nodeTarget',
    bubble(
      'panel',
      [
        column([text('labelTargetCityName', 'label'), text('labelTargetLeftTime', 'note')], { gap: 2, items: 'start' }),
        group('nodeAddSpeed', okButton('buttonAddSpeed', '加速', { icon: 'video', width: 116, height: 48 }), { hidden: true }),
      ],
      { row: true, gap: 14, padding: 10 },
    ),
    { x: -60, y: -248 },
  ),
  row(
    [
      okButton('buttonLoadGoods', '装货', { width: 130, height: 56 }),
      okButton('buttonMoveGoods', '卸货', { width: 130, height: 56 }),
      okButton('buttonGobackBegin', '空车回家', { width: 150, height: 56 }),
    ],
    { x: -60, y: -248 },
  ),
  plainButton('buttonTrainDetails', '车厢', { width: 110, height: 56, x: 152, y: -248 }),
  standing('keeper', { who: 'role', says: '', face: 'happy' }, { width: 150, x: 420, y: -244 }),

  group(
    'nodeDetails',
    bubble(
      'panel',
      [
        row([say('车厢', 'name'), closeButton('buttonDetailsClose')], { width: 470, spread: true }),
        list('nodeDetailsList', { width: 476, height: 96, cell: [73, 90], rows: 1, gap: 5 }),
        text('labelAllVaule', 'label'),
      ],
      { gap: 6, padding: 14 },
    ),
    { x: -60, y: -60, hidden: true },
  ),
]);

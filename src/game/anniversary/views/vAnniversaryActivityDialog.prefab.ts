import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { hex } from '@/kit/style';
import {
  area,
  bubble,
  closeButton,
  color,
  column,
  deco,
  flat,
  group,
  icon,
  image,
  inset,
  mainButton,
  okButton,
  panel,
  picture,
  pill,
  plainButton,
  roundButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';
import { diceRing } from '../diceBoard';

const WORK = 'ticket-flexed-biceps';
const GOOD = 'admission-tickets';

/** A tab of the festival's page, on its red band. */
const page = <const N extends 1 | 2 | 3>(n: N, says: string) =>
  touchable(
    `buttonMenu${n}`,
    area({ width: 98, height: 44 }, [
      group(`idle${n}`, bubble('ribbon', [], { width: 98, height: 40 }), here),
      group(`active${n}`, bubble('badgeSun', [], { width: 98, height: 40 }), here),
      text(`labelMenu${n}`, 'name', { size: 20, x: 0, y: 0, first: says }),
      group(`lock${n}`, icon('locked', 22), { x: 38, y: 12 }),
    ]),
    { x: -265 + (n - 1) * 106, y: 262 },
  );

const band = area({ width: 10, height: 10 }, [
  flat(color.shade, { width: 2560, height: 60, x: 0, y: 256, opacity: 46 }),
  flat(hex('#c8322f'), { width: 2560, height: 56, x: 0, y: 262 }),
  flat(hex('#ffd35c'), { width: 2560, height: 3, x: 0, y: 236 }),
  say('永兴节', 'heading', { x: -412, y: 262 }),
  page(1, '任务'),
  page(2, '大富翁'),
  page(3, '宝箱'),
  pill('labelMoney', 'coin', { width: 112, x: 92, y: 262 }),
  pill('labelTicketAmont', GOOD, { width: 104, x: 214, y: 262 }),
  pill('labelWorkTicketNum', WORK, { width: 96, x: 328, y: 262 }),
  okButton('buttonBuyTicket', '买', { width: 52, height: 44, x: 408, y: 262, size: 18 }),
  closeButton('buttonClose', { x: 470, y: 260 }),
]);

/** The page with the tasks of the jobs, which bring tickets. */
const works = area({ width: 10, height: 10 }, [
  panel(
    [
      row(
        [
          say('干活长出来的券', 'name'),
          row([icon(WORK, 24), say('一张', 'note'), text('labelBuyTicketCost', 'number'), say('元', 'note')], { gap: 4 }),
          roundButton('buttonTicketContent1', 'magnifying-glass-tilted-left', '', { size: 48 }),
        ],
        { width: 580, spread: true },
      ),
      list('nodeList', { width: 592, height: 368, cell: [580, 68], gap: 6 }),
    ],
    { width: 626, height: 468, x: -156, y: -22, gap: 6, padding: { left: 14, right: 14, top: 8, bottom: 14 } },
  ),
  group(
    'nodeLimit',
    panel(
      [
        say('本期街坊事', 'name'),
        inset([image('spriteShadow', { width: 190, height: 176 })], { width: 250, height: 188, padding: { top: 12 } }),
        text('labelLimitTitle', 'title', { width: 250, textAlign: 'center' }),
        row([icon(WORK, 30), text('labelLimitRewardAmount', 'bigNumber')], { gap: 6 }),
        area({ width: 250, height: 62 }, [
          mainButton('buttonLimitTake', '去看看', { width: 190, height: 56, ...here, hidden: true }),
          mainButton('buttonLimitReward', '领取', { width: 190, height: 56, ...here, hidden: true }),
          group('nodeLimitDoing', say('正在进行', 'title', { color: color.plate }), { ...here, hidden: true }),
          group('nodeLimitFinish', row([icon('check-mark-button', 28), say('都办完了', 'title', { color: color.leafDark })]), {
            ...here,
            hidden: true,
          }),
          group('nodeLimitWait', column([say('还没到日子', 'note'), text('labelLimitTime', 'number')], { gap: 0 }), { ...here, hidden: true }),
        ]),
      ],
      { width: 290, height: 468, gap: 8, padding: { left: 16, right: 16, top: 14, bottom: 20 } },
    ),
    { x: 324, y: -22 },
  ),
]);

const child = <const W extends 'Left' | 'Right'>(which: W, x: number, bubbleX: number) =>
  area({ width: 10, height: 10 }, [
    image(`spriteChild${which}`, { width: 264, height: 304 }, { x, y: -196 }),
    group(
      `node${which}Says`,
      bubble('speech', [text(`label${which}Says`, 'title', { size: 17, lineHeight: 23 }), deco('speechTail', { x: 0, y: -38 })], {
        padding: { left: 12, right: 12, top: 8, bottom: 10 },
      }),
      { x: bubbleX, y: -20 },
    ),
  ]);
const die = <const N extends 1 | 2>(n: N, x: number) =>
  area({ width: 10, height: 10, x, y: 4 }, [
    touchable(`buttonDie${n}`, area({ width: 130, height: 150 }, [image(`spriteDie${n}`, { width: 140, height: 161 }, here)]), here),
  ]);
/** Marks the square to which a die leads. */
const mark = <const N extends 1 | 2>(n: N) =>
  group(`nodeMark${n}`, bubble('badgeSun', [text(`labelMark${n}`, 'number')], { height: 30, padding: { left: 12, right: 12, top: 2, bottom: 3 } }), {
    ...here,
    hidden: true,
  });

const board = area({ width: 10, height: 10 }, [
  picture('game/anniversary/table', here),
  diceRing({ x: 0, y: 2 }),
  group('nodeMarks', area({ width: 10, height: 10 }, [mark(1), mark(2)]), here),
  spot('nodeRole', here),
  group('nodeDices', area({ width: 10, height: 10 }, [die(1, -76), die(2, 76)]), { ...here, hidden: true }),
  text('labelCount', 'heading', { size: 52, x: 0, y: 96, color: hex('#ffe08a'), outline: { color: color.ink, width: 8 } }),
  child('Left', -430, -424),
  child('Right', 440, 424),
  group(
    'nodeRoll',
    area({ width: 10, height: 10 }, [
      mainButton('buttonRollDice', '掷骰子', { width: 210, height: 66, size: 27, x: -26, y: -240 }),
      group(
        'nodeRollNeed',
        bubble('pill', [row([icon(WORK, 26), text('labelRollNeed', 'number')], { gap: 4 })], { height: 32, padding: { left: 8, right: 12 } }),
        {
          x: 76,
          y: -212,
        },
      ),
      okButton('buttonRollDiceAd', '自己选点', { width: 152, height: 58, icon: 'clapper-board', x: 178, y: -242 }),
      roundButton('buttonTicketContent2', 'magnifying-glass-tilted-left', '', { size: 48, x: -166, y: -242 }),
      group(
        'nodeWorkTicket',
        bubble('pill', [row([icon(WORK, 24), text('labelWorkTicket', 'number')], { gap: 4 })], { height: 30, padding: { left: 8, right: 10 } }),
        {
          x: -226,
          y: -242,
          hidden: true,
        },
      ),
    ]),
    here,
  ),
]);

const chest = panel(
  [
    column(
      [
        text('labelBoxName', 'name', { size: 28 }),
        area({ width: 380, height: 240 }, [
          deco('rays', { x: 0, y: 0 }),
          group('nodeBox', image('spriteBox', 176), here),
          touchable('buttonChestLeft', area({ width: 64, height: 64 }, [deco('arrowLeft', here)]), { x: -160, y: 0 }),
          touchable('buttonChestRight', area({ width: 64, height: 64 }, [deco('arrowRight', here)]), { x: 160, y: 0 }),
        ]),
        row([icon(GOOD, 30), text('labelOpenNeed', 'bigNumber')], { gap: 6 }),
        mainButton('buttonExchange', '打开', { width: 220, height: 62 }),
        text('labelOverTime2', 'note'),
      ],
      { gap: 10, width: 390 },
    ),
    column(
      [
        row(
          [
            say('里头可能有', 'title'),
            row([
              plainButton('buttonRatio', '概率', { width: 84, height: 44 }),
              roundButton('buttonTicketContent3', 'magnifying-glass-tilted-left', '', { size: 48 }),
            ]),
          ],
          { width: 468, spread: true },
        ),
        list('nodeListChestReward', { width: 478, height: 352, cell: [109, 99], columns: 4, gap: 8 }),
      ],
      { gap: 8 },
    ),
  ],
  { row: true, width: 918, height: 452, x: 0, y: -26, gap: 14, padding: { left: 14, right: 18, top: 14, bottom: 20 } },
);

export default group(
  'nodeBg',
  area({ width: 1024, height: 576 }, [
    picture('game/anniversary/meadow', here),
    group('nodeContent1', works, here),
    group('nodeContent2', board, here),
    group('nodeContent3', area({ width: 10, height: 10 }, [chest]), here),
    band,
  ]),
);

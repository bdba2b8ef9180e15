import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, inset, mainButton, picture, plainButton, row, say, text, touchable } from '@/kit/words';

export const PAGE = { width: 700, height: 306 } as const;
const RIBBON = { height: 26, padding: { left: 9, right: 9, top: 2, bottom: 4 } } as const;

/** The shop from the street, with the day's newspaper and the customers. */
const front = area({ width: 692, height: 150 }, [
  picture('game/invest/front', here),
  // The frame and the line below the title are part of the picture, and leave no room to grow.
  row([say('今日新闻', 'title', { size: 17, inLine: false }), say('(每日更新)', 'note', { inLine: false })], { gap: 6, x: -172, y: 50 }),
  text('labelNews', 'body', { width: 296, size: 16, lineHeight: 22, evenly: true, x: -172, y: 3 }),
  text('labelFront', 'title', { size: 20, width: 204, textAlign: 'center', overflow: 'shrink', color: color.white, x: 172, y: 56 }),
  figure('figureGuest1', 0.36, { x: 64, y: -66 }),
  figure('figureGuest2', 0.36, { x: 152, y: -70 }),
  figure('figureGuest3', 0.36, { x: 216, y: -64 }),
]);

const plan = <const N extends 1 | 2 | 3>(n: N) => {
  const size = { width: 224, height: 92 } as const;
  return touchable(
    `buttonStrategy${n}`,
    area(size, [
      bubble('card', [], { ...size, ...here }),
      group(`nodeSelect${n}`, bubble('cardOn', [], size), here),
      image(`spriteStrategy${n}`, 50, { x: -78, y: 0 }),
      text(`labelStrategy${n}`, 'title', { width: 146, size: 16, lineHeight: 21, evenly: true, x: 28, y: 0 }),
      group(`nodeBest${n}`, bubble('ribbon', [row([icon('thumbs-up', 18), say('专家', 'note', { color: color.white })], { gap: 3 })], RIBBON), {
        x: 74,
        y: 44,
      }),
    ]),
  );
};

/** Today's news, with three plans to choose from. */
export const planPage = group(
  'nodePagePlan',
  column(
    [
      front,
      row([plan(1), plan(2), plan(3)], { gap: 10 }),
      row(
        [
          plainButton('buttonAdvice', '请教专家', { icon: 'clapper-board', width: 160, height: 46, size: 18 }),
          mainButton('buttonPlanSure', '调整完毕', { width: 180, height: 46 }),
        ],
        { gap: 14, height: 46 },
      ),
    ],
    { gap: 8, ...PAGE },
  ),
);

/** The result of yesterday's plan. */
export const summaryPage = group(
  'nodePageSummary',
  column(
    [
      inset(
        [
          image('spriteYesStrategy', 66),
          column([text('labelYesNews', 'body', { width: 560 }), text('labelYesStrategy', 'title', { width: 560 })], { gap: 4, items: 'start' }),
        ],
        { row: true, width: 692, height: 104, gap: 16, padding: 10, justify: 'center' },
      ),
      text('labelYesResult', 'story', { width: 692, textAlign: 'center' }),
      row([icon('coin', 34), text('labelYesEarnings', 'bigNumber')], { width: 692, gap: 8, justify: 'center' }),
      text('labelYesFigures', 'label', { width: 692, textAlign: 'center' }),
    ],
    { gap: 10, ...PAGE },
  ),
  { hidden: true },
);

/** The money put in, its present value, and the button to take out the profit. */
export const principalLine = <const E extends string>(exit: E) =>
  row(
    [
      text('labelPrincipal', 'title'),
      plainButton('buttonDraw', '提 现', { width: 110, height: 46 }),
      plainButton('buttonExit', exit, { width: 136, height: 46, size: 18 }),
    ],
    { width: 700, spread: true, height: 48 },
  );

const direction = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) => {
  const size = { width: 126, height: 118 } as const;
  return touchable(
    `buttonDirection${n}`,
    area(size, [
      bubble('card', [], { ...size, x: 0, y: 0 }),
      group(`nodeDirectionOn${n}`, bubble('cardOn', [], size), { x: 0, y: 0 }),
      text(`labelDirection${n}`, 'title', { width: 118, textAlign: 'center', overflow: 'shrink', x: 0, y: -38 }),
    ]),
  );
};
/** The trades to choose from for a shop. */
export const directionPage = group(
  'nodePageDirection',
  column(
    [
      row([direction(1), direction(2), direction(3), direction(4), direction(5)], { gap: 10 }),
      inset([text('labelDirection', 'body', { width: 640, textAlign: 'center' })], { width: 692, height: 76, justify: 'center' }),
      mainButton('buttonDirectionSure', '就做这个', { width: 220, height: 56 }),
    ],
    { gap: 16, ...PAGE, justify: 'center' },
  ),
);

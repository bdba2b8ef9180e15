import { color } from '@/kit/style';
import { area, bubble, column, group, icon, inset, mainButton, plainButton, row, say, text, touchable } from '@/kit/words';

export const PAGE = { width: 700, height: 306 } as const;

const plan = <const N extends 1 | 2 | 3>(n: N) => {
  const size = { width: 692, height: 48 } as const;
  return touchable(
    `buttonStrategy${n}`,
    area(size, [
      bubble('card', [], { ...size, x: 0, y: 0 }),
      group(`nodeSelect${n}`, bubble('cardOn', [], size), { x: 0, y: 0 }),
      text(`labelStrategy${n}`, 'title', { width: 590, overflow: 'shrink', x: -36, y: 0 }),
      group(`nodeBest${n}`, row([icon('thumbs-up', 24), say('专家', 'note', { color: color.tomatoDark })], { gap: 4 }), { x: 300, y: 0 }),
    ]),
  );
};

/** Today's news, and three things that one could do about them. */
export const planPage = group(
  'nodePagePlan',
  column(
    [
      row([say('今日新闻', 'title'), say('(每日更新)', 'note')], { gap: 6 }),
      inset([text('labelNews', 'body', { width: 664 })], { width: 692, height: 66, padding: 6, justify: 'center' }),
      plan(1),
      plan(2),
      plan(3),
      row(
        [
          plainButton('buttonAdvice', '请教专家', { icon: 'clapper-board', width: 160, height: 46, size: 18 }),
          mainButton('buttonPlanSure', '调整完毕', { width: 180, height: 46 }),
        ],
        { gap: 14, height: 46 },
      ),
    ],
    { gap: 6, items: 'start', ...PAGE },
  ),
);

/** What became of yesterday's plan. */
export const summaryPage = group(
  'nodePageSummary',
  column(
    [
      inset([text('labelYesNews', 'body', { width: 664 }), text('labelYesStrategy', 'title', { width: 664 })], {
        width: 692,
        height: 104,
        gap: 4,
        padding: 8,
        justify: 'center',
      }),
      text('labelYesResult', 'story', { width: 692, textAlign: 'center' }),
      row([text('labelYesEarnings', 'bigNumber')], { width: 692, justify: 'center' }),
      text('labelYesFigures', 'label', { width: 692, textAlign: 'center' }),
    ],
    { gap: 10, ...PAGE },
  ),
  { hidden: true },
);

/** What has been put in, what it is worth, and the way to take it home. */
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
/** What a shop could live from. */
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

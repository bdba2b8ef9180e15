import { color } from '@/kit/style';
import {
  area,
  at,
  bubble,
  column,
  dangerButton,
  deco,
  group,
  icon,
  image,
  plainButton,
  roundButton,
  row,
  rule,
  say,
  text,
  touchable,
} from '@/kit/words';

const WIDTH = 236;
const padding = { left: 14, right: 14, top: 8, bottom: 12 };

const figures = bubble(
  'panelSmall',
  [
    row([deco('badge', { width: 14, height: 14 }), text('labelLiveTime', 'number')], { gap: 6 }),
    row([icon('busts-in-silhouette', 24), text('labelFansAmount', 'number')], { gap: 4 }),
    row([icon('fire', 24), text('labelHostAmount', 'number')], { gap: 4 }),
    text('labelRank', 'note'),
  ],
  { row: true, gap: 14, padding, ...at(196, 36), anchor: 'LLT' },
);

const task = (n: 1 | 2 | 3) =>
  row([text(`labelTask${n}`, 'note', { width: 180, overflow: 'shrink' }), image(`spriteDone${n}`, 20, { path: 'icon/check-mark-button' })], {
    width: WIDTH - 28,
    spread: true,
  });
/** Today's tasks and their rewards. */
const board = group(
  'nodeTaskBoard',
  bubble(
    'panelSmall',
    [
      task(1),
      task(2),
      task(3),
      rule(WIDTH - 28),
      touchable(
        'buttonTaskReward',
        row(
          [
            row(
              [
                image('spriteRewardIcon', 26),
                text('labelRewardAmount', 'number'),
                group('nodeCanReceieve', say('领取', 'title', { color: color.leafDark })),
              ],
              {
                gap: 4,
              },
            ),
            row([text('labelRewardFinishedCount', 'number', { color: color.tomatoDark }), text('labelRewardNeedCount', 'note')], { gap: 2 }),
          ],
          { width: WIDTH - 28, height: 44, spread: true },
        ),
      ),
      touchable(
        'buttonHeatReward',
        row([row([icon('fire', 22), text('labelHeatReward', 'note')], { gap: 4 }), image('spriteHeatReady', 26, { path: 'icon/wrapped-gift' })], {
          width: WIDTH - 28,
          height: 44,
          spread: true,
        }),
      ),
    ],
    { width: WIDTH, gap: 1, padding },
  ),
  { x: 82, y: -80 },
);

const corner = { height: 22, padding: { left: 7, right: 7, top: 0, bottom: 0 } };
/** An effect with its name below and its amount in the corner. */
const effect = (n: 1 | 2 | 3) =>
  touchable(
    `buttonEff${n}`,
    area({ width: 68, height: 72 }, [
      deco('round60-plain', { x: 0, y: 0 }),
      image(`spriteEff${n}`, 32, { x: 0, y: 6 }),
      text(`labelEff${n}`, 'note', { x: 0, y: -18, size: 14, color: color.ink }),
      group(`nodeUse${n}`, bubble('badgeSun', [text(`labelEffAmount${n}`, 'note', { color: color.ink })], corner), { x: 24, y: 26 }),
      group(`nodeBuy${n}`, bubble('badgeSun', [say('买', 'note', { color: color.ink })], corner), { x: 24, y: 26 }),
    ]),
  );

export default area({ width: 1024, height: 576 }, [
  figures,
  dangerButton('buttonClose', '下播', { width: 132, height: 50, size: 24, ...at(942, 38), anchor: 'LRT' }),
  group(
    'nodeBtns',
    column(
      [
        roundButton('buttonBag', 'backpack', '背包', { size: 60 }),
        roundButton('buttonGift', 'wrapped-gift', '礼单', { size: 60 }),
        roundButton('buttonAdGift', 'clapper-board', '求礼物', { size: 60 }),
      ],
      { gap: 8 },
    ),
    { ...at(978, 174), anchor: 'LRT' },
  ),
  group('nodeGifts', bubble('panelSmall', [text('labelGifts', 'note', { width: 200, color: color.ink })], { width: 232, padding }), {
    ...at(822, 174),
    anchor: 'LRT',
    hidden: true,
  }),
  group(
    'nodeEffects',
    area({ width: 0, height: 0 }, [
      group('nodeEff', row([effect(1), effect(2), effect(3), roundButton('buttonHideEff', 'left-arrow', '', { size: 48 })], { gap: 10 }), {
        x: 0,
        y: 0,
      }),
      roundButton('buttonEff', 'sparkles', '特效', { size: 60, hidden: true, x: -118, y: 0 }),
    ]),
    { ...at(350, 526), anchor: 'LLB' },
  ),
  group(
    'nodeTop',
    area({ width: 0, height: 0 }, [
      group(
        'nodeTasks',
        area({ width: 0, height: 0 }, [
          board,
          // Hides the panel, so that only the street and the viewers' lines are left.
          plainButton('buttonHide', '收起', { width: 72, height: 44, size: 16, x: 0, y: -212 }),
          plainButton('buttonShow', '任务', { width: 72, height: 44, size: 16, hidden: true, x: 0, y: 0 }),
        ]),
        { x: 0, y: 0 },
      ),
    ]),
    { ...at(50, 92), anchor: 'LLT' },
  ),
]);

/*
 * Builds the window from two columns and a bottom row: topics and channel numbers on the left, the
 * daily tasks with their shared reward on the right, debut rewards and buttons below. Small
 * helpers put a number into the names of repeated parts, so that the dialog class can loop over
 * them with the same templates. Parts that depend on state are all built here, and the class
 * switches them on or off.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, inset, mainButton, plainButton, row, rule, say, text, touchable } from '@/kit/words';

/**
 * The columns and the gap of 14 between them take 276 + 388 + 14 = 678, which fits in the 724 - 18
 * - 18 = 688 inside the window's padding. Widening one column means narrowing the other or
 * widening the window.
 */
const [LEFT, RIGHT] = [276, 388];
/**
 * 276 - 24 = 252 is just what the inset's padding of 12 on both sides leaves.
 */
const cell = { width: LEFT - 24, height: 46 } as const;

/**
 * `n` is a union, not `number`, so that the names resolve to three known fields. The highlighted
 * card lies over the plain one and the title comes last; selecting a topic therefore only toggles
 * `nodeActive`.
 */
const topic = (n: 1 | 2 | 3) =>
  touchable(
    `buttonContent${n}`,
    area(cell, [
      bubble('card', [], { ...cell, ...here }),
      group(`nodeActive${n}`, bubble('cardOn', [], cell), here),
      text(`labelTitle${n}`, 'title', here),
    ]),
  );
/**
 * The change button and the check mark share one place of 84 by 44, because a task shows either
 * one or the other, depending on whether it is done.
 */
const task = (n: 1 | 2 | 3) =>
  group(
    `nodeTask${n}`,
    row(
      [
        column([text(`labelTask${n}`, 'label', { width: 236, overflow: 'shrink' }), text(`labelReward${n}`, 'note')], { gap: 0, items: 'start' }),
        area({ width: 84, height: 44 }, [
          plainButton(`buttonChange${n}`, '换一个', { width: 84, height: 44, size: 16, ...here }),
          image(`spriteFinished${n}`, 30, { path: 'icon/check-mark-button', ...here }),
        ]),
      ],
      { width: RIGHT - 28, spread: true },
    ),
  );

/**
 * Icon, amount and check mark sit in one group, so a missing reward hides them together.
 */
const debut = (n: 1 | 2) =>
  group(
    `nodeDebut${n}`,
    row([image(`spriteDebut${n}`, 34), text(`labelDebut${n}`, 'number'), image(`spriteRewarded${n}`, 22, { path: 'icon/check-mark-button' })], {
      gap: 3,
    }),
  );

/** The player chooses a topic before a stream, and sees the tasks and rewards of the day. */
export default windowDialog(
  {
    title: '户外直播',
    width: 724,
    gap: 10,
    keeper: { who: 'Streamer', says: '五、四、三……想好播什么没有？' },
    padding: { left: 18, right: 18, top: 40, bottom: 18 },
  },
  [
    row(
      [
        column(
          [
            inset([topic(1), topic(2), topic(3), text('labelContent', 'note', { width: LEFT - 28, height: 62 })], {
              width: LEFT,
              gap: 6,
              padding: 12,
            }),
            row(
              [
                icon('busts-in-silhouette', 24),
                text('labelFansAmount', 'number'),
                icon('fire', 24),
                text('labelHostAmount', 'number'),
                text('labelRank', 'note'),
              ],
              {
                gap: 6,
              },
            ),
          ],
          { gap: 10 },
        ),
        inset(
          [
            task(1),
            task(2),
            task(3),
            rule(RIGHT - 28),
            touchable(
              'buttonTaskReward',
              row(
                [
                  row(
                    [
                      say('三件做完', 'label'),
                      image('spriteRewardIcon', 30),
                      text('labelRewardAmount', 'number'),
                      group('nodeCanReceieve', say('领取', 'title', { color: color.leafDark })),
                    ],
                    { gap: 6 },
                  ),
                  row([text('labelRewardFinishedCount', 'number', { color: color.tomatoDark }), text('labelRewardNeedCount', 'note')], { gap: 3 }),
                ],
                { width: RIGHT - 28, height: 44, spread: true },
              ),
            ),
          ],
          { width: RIGHT, gap: 7, padding: 14 },
        ),
      ],
      { gap: 14, items: 'start' },
    ),
    row(
      [
        row([say('今天开播送', 'note'), debut(1), debut(2)], { gap: 10 }),
        row(
          [
            plainButton('buttonExplain', '怎么播', { width: 92, height: 50 }),
            plainButton('buttonMessage', '留言', { width: 92, height: 50 }),
            mainButton('buttonStart', '开播', { width: 170, height: 58, icon: 'movie-camera' }),
          ],
          { gap: 10 },
        ),
      ],
      { width: LEFT + RIGHT + 14, spread: true },
    ),
  ],
);

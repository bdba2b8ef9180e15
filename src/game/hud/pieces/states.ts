import { longRest } from '#content/goods/longRest';
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, okButton, pill, row, spot, text, touchable } from '@/kit/words';

const face = touchable(
  'buttonPersonalInformation',
  bubble('panelSmall', [image('spriteFace', 62)], { width: 74, height: 74, padding: { left: 6, right: 6, top: 5, bottom: 7 } }),
  {
    x: -455,
    y: 239,
    anchor: 'LLT',
  },
);

/** The player's title, across the lower edge of the portrait. */
const title = group(
  'nodeTitle',
  bubble('plate', [text('labelTitle', 'note', { size: 14, color: color.white })], { height: 24, padding: { left: 7, right: 7, top: 0, bottom: 3 } }),
  {
    x: -455,
    y: 206,
    anchor: 'LLT',
    hidden: true,
  },
);

const reading = <const B extends string, const L extends string>(sign: string, field: B, label: L, fill: number) =>
  row(
    [
      icon(sign, 19),
      bar(field, { width: 56, height: 13, fill }),
      text(label, 'number', { size: 14, width: 46, textAlign: 'right', overflow: 'shrink' }),
    ],
    { gap: 4 },
  );

const body = group(
  'nodeBody',
  bubble(
    'panelSmall',
    [
      reading('mood', 'barFeel', 'labelFeel', color.mood),
      reading('food', 'barFull', 'labelFull', color.food),
      reading('health', 'barHealthy', 'labelHealthy', color.health),
    ],
    {
      width: 150,
      height: 74,
      gap: 0,
      padding: { left: 9, right: 9, top: 4, bottom: 4 },
    },
  ),
  { x: -337, y: 239, anchor: 'LLT' },
);

/** The clock: sun and moon over the town, and the time below. */
const clock = group(
  'nodeClock',
  area({ width: 184, height: 90 }, [
    image('spriteSky', { width: 150, height: 60 }, { x: 0, y: 15 }),
    image('spriteSun', { width: 28, height: 28 }, { x: 0, y: 20 }),
    image('spriteTown', { width: 150, height: 60 }, { x: 0, y: 15 }),
    bubble(
      'plate',
      [row([text('labelDay', 'number', { size: 15, color: color.white }), text('labelTimeHour', 'number', { color: color.white })], { gap: 8 })],
      {
        width: 178,
        height: 34,
        padding: { left: 8, right: 8, top: 4, bottom: 8 },
        x: 0,
        y: -24,
      },
    ),
  ]),
  { x: 0, y: 243, anchor: 'LT' },
);

const date = bubble('pill', [image('spriteSeason', 24), text('labelTimeDate', 'number', { size: 15 })], {
  row: true,
  height: 34,
  gap: 5,
  padding: { left: 8, right: 12, top: 0, bottom: 0 },
});

/** The player's money, and the date. */
const purse = group(
  'nodePurse',
  row([touchable('buttonPurse', area({ width: 124, height: 44 }, [pill('labelMoney', 'coin', { width: 124, x: 0, y: 0 })])), date], {
    width: 360,
    gap: 8,
    justify: 'end',
  }),
  {
    x: 268,
    y: 257,
    anchor: 'LRT',
  },
);
/** The player's bed for tonight. In the afternoon with a button to wait for the evening, later with one to end the day. */
const lodging = group(
  'nodeLodging',
  row(
    [
      okButton('buttonWait', longRest.name, { icon: 'hourglass-done', width: 126, height: 44, size: 17 }),
      okButton('buttonStopAllDay', '结束今天', { icon: 'bed', width: 126, height: 44, size: 17 }),
      group(
        'nodeRentInfo',
        // High enough for a finger.
        row(
          [
            bubble(
              'chip',
              [
                icon('bed', 18),
                text('labelRent1', 'note', { size: 14 }),
                text('labelRent2', 'note', { size: 14, color: color.ink }),
                text('labelSleep', 'note', { size: 14 }),
              ],
              {
                row: true,
                height: 28,
                gap: 4,
                padding: { left: 9, right: 10, top: 0, bottom: 0 },
              },
            ),
          ],
          { height: 44 },
        ),
      ),
    ],
    { width: 430, gap: 8, justify: 'end' },
  ),
  { x: 233, y: 213, anchor: 'LRT' },
);

/** Place of the buffs, between body and clock. */
const strip = { width: 176, height: 48, x: -168, y: 251, anchor: 'LLT' } as const;
const buffs = spot('nodeBuffs', strip);
/** Details of a buff, in front of everything else. */
export const buffDetails = spot('nodeBuffDetails', strip);

/** The player's portrait, body values and buffs, the clock, the money and the lodging. */
export const states = group('nodeStates', area({ width: 1024, height: 576 }, [face, title, body, buffs, clock, purse, lodging]));

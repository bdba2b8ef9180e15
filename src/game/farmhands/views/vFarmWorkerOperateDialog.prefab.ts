import { bar, tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, inset, mainButton, okButton, picture, price, row, say, text } from '@/kit/words';
import { stars } from './handParts';

const STAGE = { width: 210, height: 302 };
const PAGE = { width: 500, height: 300 };

/** A line with a value as it is now, and as it will be after the training. */
const grows = <const N extends string, const M extends string, const U extends string>(which: string, says: string, now: N, then: M, up: U) =>
  row(
    [
      icon(which, 26),
      say(says, 'label', { width: 48 }),
      text(now, 'number', { width: 64, textAlign: 'right' }),
      group(up, icon('up-arrow', 22)),
      text(then, 'number', { color: color.leafDark, width: 70 }),
    ],
    { gap: 10, height: 34 },
  );

const training = group(
  'nodeCultivate',
  inset(
    [
      row(
        [
          say('等级', 'title'),
          text('labelCurLevel', 'bigNumber'),
          group(
            'nodeMax',
            bubble('ribbon', [say('已到顶，先升星', 'note', { color: color.white })], {
              height: 28,
              padding: { left: 12, right: 12 },
              justify: 'center',
            }),
          ),
        ],
        {
          gap: 12,
          height: 40,
        },
      ),
      grows('alarm-clock', '工时', 'labelWorkDuration', 'labelNextWorkDuration', 'nodeWorkDurationUP'),
      grows('flexed-biceps', '能干', 'labelCapability', 'labelNextCapability', 'nodeNextCapabilityUp'),
      grows('bullseye', '专心', 'labelFocus', 'labelNextFocus', 'nodeFocusUP'),
      group(
        'nodePropertyCultivate',
        row([price('labelCultivateNeedMoney', { big: true }), mainButton('buttonPropertyCultivate', '上一课', { width: 200, height: 60 })], {
          gap: 20,
          height: 74,
        }),
      ),
      group(
        'nodeTime',
        row(
          [
            column([text('labelTime', 'label'), bar('progressBarTime', { width: 250, fill: color.energy })], { gap: 4, items: 'start' }),
            group('nodeSpeedUp', okButton('buttonSpeedUp', '快15小时', { icon: 'video', width: 170, height: 56 })),
          ],
          { gap: 14, height: 74 },
        ),
      ),
    ],
    { ...PAGE, gap: 6, padding: { left: 108, right: 18, top: 18, bottom: 18 }, items: 'start' },
  ),
  { x: 0, y: 0 },
);

const talents = <const N extends string>(field: N, title: string) =>
  column([say(title, 'note'), list(field, { width: 244, height: 128, cell: [236, 34], columns: 1, gap: 6 })], { gap: 4, items: 'start' });
const rising = group(
  'nodeUpGrade',
  inset(
    [
      row(
        [
          stars(34),
          group(
            'nodeMaxStare',
            bubble('ribbon', [say('满星了', 'note', { color: color.white })], { height: 28, padding: { left: 12, right: 12 }, justify: 'center' }),
          ),
        ],
        {
          gap: 12,
          height: 40,
        },
      ),
      row([talents('nodeCurDeseList', '现在'), group('nodeNextStareDesc', talents('nodeNextDeseList', '再加一颗星'))], { gap: 4, height: 158 }),
      group(
        'nodeToUpGrade',
        row(
          [
            column(
              [
                row([say('要', 'note'), image('spriteNeedMaterialsIcon', 30), text('labelNeedMaterialsAmount', 'number')], { gap: 4 }),
                row([say('有', 'note'), image('spriteHaveMaterialsIcon', 30), text('labelHaveMaterialsAmount', 'number')], { gap: 4 }),
              ],
              {
                gap: 2,
                items: 'start',
              },
            ),
            mainButton('buttonToUpGrade', '升一颗星', { width: 210, height: 60 }),
          ],
          { gap: 26, height: 70 },
        ),
      ),
    ],
    { ...PAGE, gap: 4, padding: { left: 8, right: 6, top: 12, bottom: 8 } },
  ),
  { x: 0, y: 0, hidden: true },
);

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '培养', width: 900, height: 448, row: true, items: 'start', gap: 14 }, [
    list('nodeList', { width: 104, height: 372, cell: [96, 112], columns: 1, gap: 6 }),
    column(
      [
        area(STAGE, [
          picture('game/farmhands/welcome', { ...STAGE, x: 0, y: 0 }),
          figure('figureWorker', 0.66, { x: 0, y: -122, right: true }),
          bubble('speech', [text('labelWorkerDesc', 'note', { color: color.ink, width: 178, textAlign: 'center' })], {
            speaker: 'below',
            x: 0,
            y: 107,
            padding: { left: 10, right: 10, top: 6, bottom: 9 },
          }),
          bubble('plate', [text('labelWorkerName', 'title', { color: color.white })], {
            x: 0,
            y: -132,
            height: 38,
            padding: { left: 18, right: 18, bottom: 4 },
            justify: 'center',
          }),
        ]),
      ],
      { padding: { top: 52 } },
    ),
    column(
      [
        tabs('tabsPage', {
          tabWidth: 150,
          tabs: [
            { says: '培养', button: 'buttonCultivate' },
            { says: '升星', button: 'buttonUpGrade' },
          ],
        }),
        area(PAGE, [training, rising]),
      ],
      {
        gap: 10,
        items: 'start',
      },
    ),
  ]),
]);

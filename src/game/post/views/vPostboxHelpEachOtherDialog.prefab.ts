import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import {
  area,
  at,
  blueButton,
  bubble,
  closeButton,
  column,
  deco,
  group,
  icon,
  okButton,
  panel,
  picture,
  plainButton,
  row,
  say,
  text,
} from '@/kit/words';

/** A count with the number that is needed, and a bar. */
const count = <const N extends string, const C extends string, const B extends string>(which: string, need: N, current: C, share: B, fill: number) =>
  row(
    [
      icon(which, 24),
      column(
        [row([text(need, 'number', { size: 15 }), text(current, 'note', { size: 14 })], { gap: 0 }), bar(share, { width: 124, height: 10, fill })],
        { gap: 3 },
      ),
    ],
    { gap: 6 },
  );

/** The house of a help group, seen from the street, with a window for each member. */
export default area({ width: 1024, height: 576 }, [
  picture('game/helpGroup/wall', here),
  list('nodeList', { width: 1008, height: 418, cell: [245, 418], rows: 1, gap: 6, padding: 0, ...at(512, 309) }),
  group(
    'nodeTitle',
    bubble('plate', [row([say('互助组', 'heading'), text('labelHelpGroup', 'heading', { size: 24 })], { gap: 6 })], {
      height: 48,
      padding: { left: 22, right: 22, top: 4, bottom: 10 },
    }),
    { ...at(116, 33), anchor: 'LLT' },
  ),
  group(
    'nodeDay',
    row(
      [
        okButton('buttonCheck', '打卡', { width: 92, height: 46 }),
        group('nodeChecked', row([deco('checkOn'), say('已打卡', 'label')], { gap: 4 })),
        area({ width: 92, height: 46 }, [
          plainButton('buttonApplyMessage', '申请', { width: 92, height: 46, ...here }),
          group('nodeMessagePoint', deco('badge'), { x: 42, y: 18, hidden: true }),
        ]),
      ],
      { gap: 10 },
    ),
    { ...at(322, 33), anchor: 'LLT' },
  ),
  group(
    'nodeBoard',
    bubble(
      'card',
      [
        row(
          [
            icon('building-construction', 34),
            count('wrapped-gift', 'labelNeedAdvCount', 'labelCurAdvCount', 'barAdv', color.sun),
            count('red-heart', 'labelNeedHelpCount', 'labelCurHelpCount', 'barHelp', color.mood),
            text('labelExtraMemberNum', 'label', { color: color.leafDark }),
          ],
          { gap: 12 },
        ),
      ],
      { height: 54, padding: { left: 14, right: 14 }, justify: 'center' },
    ),
    { ...at(675, 33) },
  ),
  group(
    'nodeNumber',
    row([text('labelGuildId', 'number', { size: 18 }), plainButton('buttonCopyGuildId', '复制', { width: 78, height: 44, size: 17 })], { gap: 10 }),
    { ...at(120, 549), anchor: 'LLB' },
  ),
  blueButton('buttonActivity', '暑期五倍互助', { width: 170, height: 44, size: 18, ...at(920, 549), anchor: 'LRB' }),
  group(
    'nodeActivity',
    panel([say('暑假人都在家，热闹！', 'title'), say('帮一次算五次，有人搭把手也算五次，', 'label'), say('楼很快就能再开一扇窗。', 'label')], {
      gap: 6,
    }),
    { ...at(850, 450), anchor: 'LRB', hidden: true },
  ),
  closeButton('buttonClose', { ...at(988, 34), anchor: 'LRT' }),
]);

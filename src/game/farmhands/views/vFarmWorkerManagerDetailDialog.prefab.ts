import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, deco, group, icon, inset, mainButton, picture, row, say, space, text } from '@/kit/words';
import { wardenReadings } from './wardenParts';

const STAGE = { width: 250, height: 340 };
const arrow = <const N extends string>(field: N, y: number, up: boolean) =>
  group(field, deco('arrowDown', { width: 24, height: 24 }), { x: 0, y, hidden: true, ...(up && { height: 24 }) });

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '管理员', width: 800, height: 422, row: true, items: 'start', gap: 14 }, [
    area({ width: 104, height: 364 }, [
      list('nodeWardenList', { width: 104, height: 364, cell: [96, 112], columns: 1, gap: 8, x: 0, y: 0 }),
      arrow('nodeUp', 170, true),
      arrow('nodeDown', -170, false),
    ]),
    group(
      'nodeDetail',
      row(
        [
          area(STAGE, [
            picture('game/farmhands/welcome', { ...STAGE, x: 0, y: 0 }),
            figure('figureWarden', 0.92, { x: 0, y: -142, right: true }),
            bubble('speech', [text('labelWardenTalk', 'note', { color: color.ink })], {
              speaker: 'below',
              x: 0,
              y: 140,
              padding: { left: 14, right: 14, top: 7, bottom: 10 },
            }),
            bubble('plate', [text('labelWardenName', 'title', { color: color.white })], {
              x: 0,
              y: -150,
              height: 38,
              padding: { left: 20, right: 20, bottom: 4 },
              justify: 'center',
            }),
          ]),
          inset(
            [
              row([icon('sparkles', 26), text('labelWardenDesc', 'title', { color: color.leafDark })], { gap: 8 }),
              ...wardenReadings,
              row([say('好感要到', 'note'), text('labelNeedFavoriteAmount', 'number'), say('才肯来', 'note')], { gap: 5 }),
              row([icon('coin', 26), text('labelWorkerWagesAmount', 'number')], { gap: 6 }),
              space(),
              column([mainButton('buttonChange', '雇 佣', { width: 240, height: 60, label: 'labelChange' })], { align: 'center' }),
            ],
            { width: 366, height: 340, gap: 6, padding: { left: 18, right: 18, top: 14, bottom: 14 }, items: 'start' },
          ),
        ],
        { gap: 14, items: 'start' },
      ),
    ),
  ]),
]);

import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, inset, mainButton, pale, row, say, text } from '@/kit/words';

const line = <const P extends Parameters<typeof row>[0]>(name: string, parts: P) =>
  row([say(name, 'label', { color: color.ink2, width: 56 }), ...parts], { gap: 10, width: 300 });
const grade = (stars: number) =>
  row(
    Array.from({ length: 5 }, (_, i) => (i <= stars ? icon('star', 22) : pale(icon('star', 22)))),
    { gap: 2 },
  );

export default windowDialog({ title: '团团', width: 660, row: true, gap: 20 }, [
  column(
    [
      bubble('insetLight', [area({ width: 210, height: 190 }, [figure('nodeSpineRoot', 1.05, { x: 6, y: -62 })])], { width: 240, height: 214 }),
      text('labelSays', 'note', { width: 236, textAlign: 'center' }),
    ],
    { gap: 8 },
  ),
  column(
    [
      row([text('labelCategory', 'title'), group('nodeMale', icon('male-sign', 22)), group('nodeFemale', icon('female-sign', 22))], { gap: 8 }),
      inset(
        [
          line('体重', [text('labelWeight', 'number')]),
          line('成长', [text('labelGrowValue', 'number')]),
          line('饱腹', [bar('progressBarFull', { width: 110, height: 15, fill: color.food }), text('labelFull', 'number')]),
          line('肉质', [
            group(
              'nodeQuality',
              area({ width: 120, height: 24 }, [
                group('quality0', grade(0), { x: 0, y: 0 }),
                group('quality1', grade(1), { x: 0, y: 0 }),
                group('quality2', grade(2), { x: 0, y: 0 }),
                group('quality3', grade(3), { x: 0, y: 0 }),
                group('quality4', grade(4), { x: 0, y: 0 }),
              ]),
            ),
          ]),
          line('价钱', [row([text('labelPrice', 'number'), text('labelPriceUnit', 'note')], { gap: 2 })]),
        ],
        { gap: 9, padding: 14, items: 'start' },
      ),
      row([text('labelTimerTitle', 'label'), text('labelTimer', 'number')], { gap: 4 }),
      mainButton('buttonSure', '拍拍它', { width: 180, height: 54 }),
    ],
    { gap: 12 },
  ),
]);

import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  blueButton,
  bubble,
  column,
  dangerButton,
  group,
  image,
  mainButton,
  okButton,
  panel,
  picture,
  price,
  row,
  say,
  text,
  touchable,
} from '@/kit/words';
import { wardenReadings } from './wardenParts';

const [WIDTH, HEIGHT] = [330, 374];
const shade = picture('game/farmhands/shadyPlace', { width: 318, height: 168, x: 0, y: 96 });

const treat = <const B extends string, const I extends string, const N extends string, const P extends string>(
  button: B,
  which: I,
  name: N,
  cost: P,
) =>
  touchable(
    button,
    bubble('button-plain', [image(which, 30), column([text(name, 'note', { color: color.ink }), price(cost)], { gap: 0 })], {
      row: true,
      width: 95,
      height: 58,
      gap: 4,
      padding: { left: 6, right: 6, top: 2, bottom: 6 },
      justify: 'center',
    }),
  );

const warden = group(
  'nodeWarden',
  area({ width: WIDTH, height: HEIGHT }, [
    shade,
    figure('figureWarden', 0.56, { x: -30, y: 34, right: true }),
    bubble('speech', [text('labelWardenTalk', 'note', { color: color.ink, width: 120, textAlign: 'center' })], {
      speaker: 'left',
      x: 92,
      y: 104,
      padding: { left: 8, right: 8, top: 6, bottom: 9 },
    }),
    bubble('chip', [price('labelWorkerWagesAmount')], { x: 104, y: 172, height: 30, padding: { left: 10, right: 12 }, justify: 'center' }),
    bubble('plate', [text('labelWardenName', 'title', { color: color.white })], {
      x: -88,
      y: 10,
      height: 38,
      padding: { left: 18, right: 18, bottom: 4 },
      justify: 'center',
    }),
    bubble('chip', [text('labelWardenDesc', 'note', { color: color.leafDark, width: 150, textAlign: 'center', overflow: 'shrink' })], {
      x: 74,
      y: 12,
      height: 28,
      padding: 6,
      justify: 'center',
    }),
    column(wardenReadings, { x: 6, y: -62, gap: -10 }),
    row(
      [
        treat('buttonCoke', 'spriteCoke', 'labelCokeName', 'labelCoke'),
        treat('buttonChocolate', 'spriteChocolate', 'labelChocolateName', 'labelChocolate'),
        dangerButton('buttonUnwarden', '解雇', { width: 54, height: 58, size: 17 }),
        okButton('buttonWarden', '管理', { width: 54, height: 58, size: 17 }),
      ],
      { x: 0, y: -148, gap: 4 },
    ),
  ]),
  { x: 0, y: 0 },
);
/** Shown in place of the warden while there is none. */
const nobody = group(
  'nodeNull',
  area({ width: WIDTH, height: HEIGHT }, [
    shade,
    column([say('没人盯着，人就慢慢坐下了。', 'label'), say('找个管事的，工钱另算。', 'note')], { x: 0, y: -34, gap: 4 }),
    okButton('buttonNullWarden', '招募管理员', { width: 220, height: 58, x: 0, y: -112 }),
  ]),
  { x: 0, y: 0, hidden: true },
);

export default fullScreenDialog({ title: '请人干活', ground: 'scene/fields', money: true, gap: 8, items: 'start' }, [
  area({ width: 646, height: 492 }, [
    group('nodeHost', standing('host', { who: 'Agronomist', says: '地还小，人手先别急。种大了，下面再添一排。' }, { width: 210, widest: 190 }), {
      x: 0,
      y: -125,
      hidden: true,
    }),
    list('nodeFarmFieldList', { width: 646, height: 492, cell: [646, 176], columns: 1, gap: 4, padding: 4, x: 0, y: 0 }),
  ]),
  column(
    [
      panel([area({ width: WIDTH - 12, height: HEIGHT - 12 }, [warden, nobody])], { width: WIDTH, height: HEIGHT, padding: 6 }),
      row(
        [
          blueButton('buttonLookWorker', '查看员工', { width: 150, height: 84 }),
          mainButton('buttonGetNewWorker', '猎头新员工', { width: 172, height: 84 }),
        ],
        { gap: 8 },
      ),
    ],
    { gap: 16, padding: { top: 8 } },
  ),
]);

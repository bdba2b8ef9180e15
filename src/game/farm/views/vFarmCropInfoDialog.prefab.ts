import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, closeButton, column, group, icon, image, okButton, row, rule, say, spot, text } from '@/kit/words';
import { openBook } from './book';
import { fieldMap } from './FieldMap';
import { soilMarks } from './marks';

const WIDTH = 352;

const plant = row(
  [
    area({ width: 124, height: 146 }, [image('spriteSoil', { width: 120, height: 140 }, { x: 0, y: 0 }), spot('nodeNongzuowu', { x: 0, y: 2 })]),
    column(
      [
        text('labelName', 'name'),
        row([image('spriteState', 28), text('labelState', 'title')], { gap: 6 }),
        text('labelStageName', 'label'),
        bar('progressBarStage', { width: 200, height: 15 }),
        row([icon('hourglass', 20), text('labelNextStageDay', 'number')], { gap: 4 }),
      ],
      { gap: 5, items: 'start', width: 212 },
    ),
  ],
  { gap: 14 },
);

/** A crop, the gene it got, and their possible hybrid. */
const pair = group(
  'nodePair',
  row([image('spriteCrop', 50), say('+', 'bigNumber'), image('spriteGene', 50), icon('right-arrow', 26), image('spriteHybrid', 58)], {
    gap: 8,
    height: 60,
  }),
);
const chance = group(
  'nodeHybridizationSuccess',
  row(
    [
      row([say('能成', 'label'), text('labelHybridizationSuccess', 'bigNumber')], { gap: 6 }),
      okButton('buttonAddSuccess', '再劝劝它俩', { icon: 'video', size: 18, height: 46 }),
    ],
    { width: WIDTH, spread: true, height: 46 },
  ),
);

export default openBook(
  closeButton('buttonOk'),
  [fieldMap('fieldMap')],
  [
    plant,
    row([say('爱待的土', 'label'), soilMarks], { width: WIDTH, gap: 12 }),
    group('nodeReson', text('labelReson', 'note', { color: color.tomatoDark })),
    rule(WIDTH),
    row([say('杂交', 'label'), text('labelHybridizationInfor', 'label')], { width: WIDTH, gap: 12 }),
    pair,
    chance,
  ],
);

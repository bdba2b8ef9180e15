import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import {
  area,
  at,
  backButton,
  blueButton,
  bubble,
  color,
  column,
  group,
  image,
  mainButton,
  panel,
  picture,
  pill,
  plainButton,
  row,
  say,
  spot,
  text,
} from '@/kit/words';
import { torch } from '../torch';

const answer = <const B extends string, const L extends string>(button: B, label: L) => plainButton(button, '……', { width: 200, height: 54, label });
const flame = <const N extends string>(field: N, x: number) => group(field, picture('game/stonehall/flame'), { x, y: 0, hidden: true });

/** A stone under the lamp, between the player and 应老板. */
export default area({ width: 1024, height: 576 }, [
  picture('game/stonehall/bench', here),
  figure('figureRole', 0.9, { ...at(118, 470), right: true }),
  figure('figureVendor', 0.9, at(672, 470)),
  group('nodeFlames', area({ width: 110, height: 50 }, [flame('nodeFlame1', -30), flame('nodeFlame2', 2), flame('nodeFlame3', 34)]), at(670, 222)),
  group(
    'nodePatience',
    bubble('toast', [say('老板快没耐心了！', 'title', { color: color.white })], { padding: { left: 18, right: 18, top: 8, bottom: 12 } }),
    at(654, 150),
  ),
  group('nodeStone', area({ width: 224, height: 204 }, [image('spriteStone', { width: 224, height: 204 }, here)]), at(428, 272)),
  group('nodeBeam', picture('game/stonehall/beam', here), { ...here, hidden: true }),
  spot('nodeSaysRole', at(150, 216)),
  spot('nodeSaysVendor', at(672, 212)),
  torch(at(262, 446)),
  group(
    'nodeInfo',
    panel(
      [
        text('labelName', 'name'),
        row([say('现价', 'note'), text('labelCurPrice', 'bigNumber', { first: '0' })], { gap: 10 }),
        text('labelDefectAmount', 'label'),
        list('nodeDefects', { width: 250, height: 128, cell: [250, 30], gap: 0, padding: 2 }),
        mainButton('buttonBuy', '买 下', { width: 226, height: 58 }),
      ],
      { width: 256, gap: 8, padding: { left: 3, right: 3, top: 14, bottom: 22 } },
    ),
    { ...at(882, 258), anchor: 'LR' },
  ),
  text('labelChangePrice', 'bigNumber', { ...at(884, 96), size: 34, outline: { color: color.white, width: 5 }, anchor: 'LR' }),
  group(
    'nodeAnswers',
    row(
      [
        answer('buttonOptain0', 'labelOptain0'),
        answer('buttonOptain1', 'labelOptain1'),
        answer('buttonOptain2', 'labelOptain2'),
        answer('buttonOptain3', 'labelOptain3'),
      ],
      { gap: 12 },
    ),
    { ...at(428, 528), hidden: true },
  ),
  group(
    'nodeHint',
    row([text('labelDesc', 'title', { color: 0xfff6d8 }), blueButton('buttonAsk', '砍 价', { width: 150, height: 50, label: 'labelAsk' })], {
      gap: 18,
    }),
    at(428, 528),
  ),
  group(
    'nodeMenu',
    row([backButton('buttonBack'), sign('看石头', { width: 140 }), column([pill('labelMoney', 'coin', { width: 132 })])], { gap: 16 }),
    { ...at(190, 38), anchor: 'LLT' },
  ),
]);

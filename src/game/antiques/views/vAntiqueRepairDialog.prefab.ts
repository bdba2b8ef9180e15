import { here } from '@/kit/here';
import { markedThing } from '@/kit/markedThing';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  at,
  blueButton,
  bubble,
  closeButton,
  column,
  group,
  mainButton,
  panel,
  picture,
  plainButton,
  price,
  row,
  say,
  text,
} from '@/kit/words';
import { progress } from '../progress';

/** A place that gets a tick for each successful repair. */
const tick = <const N extends string>(field: N) =>
  area({ width: 28, height: 28 }, [picture('game/antiques/open', here), group(field, picture('game/antiques/good'), { ...here, hidden: true })]);

/** The table on which the player repairs a thing, mark by mark, until they stop or it breaks. */
export default area({ width: 1024, height: 576 }, [
  picture('game/antiques/shop', here),
  standing('role', { who: 'role', says: '（屏住气）', face: 'smile' }, { width: 156, widest: 150, ...at(104, 324) }),
  standing('boss', { who: 'NPCantiquerian', says: '手别抖。抖也别……', face: 'smile' }, { width: 156, widest: 142, ...at(668, 324) }),
  markedThing('thing', 390, at(392, 288)),
  group('nodeShards', picture('game/antiques/shards'), { ...at(392, 288), hidden: true }),
  group(
    'nodeHint',
    bubble('toast', [say('先挑一处修', 'label', { color: color.white })], { padding: { left: 16, right: 16, top: 7, bottom: 9 } }),
    at(392, 124),
  ),
  group(
    'nodeChance',
    bubble('speech', [text('labelChance', 'bigNumber'), text('labelAdd', 'number', { color: color.leafDark })], {
      gap: 0,
      padding: { left: 14, right: 14, top: 5, bottom: 8 },
    }),
    { ...here, hidden: true },
  ),
  group('nodeSuc', picture('game/antiques/stamp-mended'), { ...at(392, 280), hidden: true }),
  group('nodeFail', picture('game/antiques/stamp-broken'), { ...at(392, 250), hidden: true }),
  group(
    'nodeInfo',
    panel(
      [
        say('现在值', 'note'),
        price('labelPrice', { big: true }),
        row([tick('nodeMark1'), tick('nodeMark2'), tick('nodeMark3')], { gap: 8 }),
        progress(196),
      ],
      { width: 232, gap: 10 },
    ),
    { ...at(892, 200), anchor: 'LR' },
  ),
  group(
    'nodeBoost',
    panel(
      [
        blueButton('buttonBoost', '稳住手 +8%', { width: 196, height: 50, icon: 'video', label: 'labelBoost' }),
        column([say('深呼吸，手更稳', 'label'), text('labelBoostLeft', 'note'), text('labelBoostTime', 'note')], { gap: 0 }),
      ],
      { width: 232, gap: 6 },
    ),
    { ...at(892, 372), anchor: 'LR', hidden: true },
  ),
  group('nodeMenu', row([sign('修古董', { width: 150 })]), { ...at(98, 36), anchor: 'LLT' }),
  blueButton('buttonFlip', '翻过来', { width: 132, height: 60, ...at(282, 524) }),
  mainButton('buttonRepair', '修 复', { width: 210, height: 60, ...at(470, 524), hidden: true }),
  plainButton('buttonSteady', '+5%', { width: 90, height: 50, numeric: true, ...at(640, 524), hidden: true }),
  closeButton('buttonClose', { ...at(984, 38), anchor: 'LRT' }),
]);

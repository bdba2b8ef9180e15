import { area, bubble, group, icon, okButton, roundButton, row, say, text } from '@/kit/words';

const size = { width: 280, height: 84 } as const;
const sign = <const N extends string>(name: N, which: string) => group(name, icon(which, 32), { x: -118, y: 18 });

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  sign('nodeType1', 'steaming-bowl'),
  sign('nodeType2', 'bento-box'),
  sign('nodeType3', 'takeout-box'),
  row([text('labelStart', 'label'), say('至', 'note'), text('labelEnd', 'label')], { gap: 4, x: -20, y: 20 }),
  text('labelReward', 'number', { width: 60, overflow: 'shrink', x: -98, y: -20 }),
  group('nodeLayout1', row([say('限', 'note'), text('labelDuration1', 'number'), say('分钟', 'note')], { gap: 3 }), { x: -22, y: -20 }),
  group('nodeLayout2', row([say('路上，限', 'note'), text('labelDuration2', 'number'), say('分钟', 'note')], { gap: 3 }), { x: 4, y: -20 }),
  okButton('buttonReceive', '接单', { width: 64, height: 44, size: 17, x: 52, y: -18 }),
  roundButton('buttonDelete', 'cross-mark', '', { size: 48, x: 112, y: -15 }),
]);

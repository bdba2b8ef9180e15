import { phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, pale, plainButton, row, say, text } from '@/kit/words';

/** Charms that hang from the driver's mirror, one more for each level. */
const charms = ['icon/four-leaf-clover', 'icon/teddy-bear', 'icon/wind-chime', 'icon/red-paper-lantern', 'icon/glowing-star'] as const;

const star = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  area({ width: 27, height: 28 }, [pale(icon('star', 26, { x: 0, y: 0 })), group(`nodeDiDiStar${n}`, icon('star', 26), { x: 0, y: 0 })]);
const charm = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  area({ width: 46, height: 54 }, [
    bubble('inset', [], { width: 44, height: 50, x: 0, y: 0 }),
    image(`spriteDiDiLevel${n}`, 34, { path: charms[n - 1]!, x: 0, y: 0 }),
  ]);
const total = <const N extends string>(which: string, says: string, field: N, x: number) =>
  area({ width: 138, height: 84, x, y: -86 }, [
    bubble('card', [], { width: 138, height: 84, x: 0, y: 0 }),
    icon(which, 26, { x: -48, y: 20 }),
    say(says, 'note', { x: 14, y: 20 }),
    text(field, 'bigNumber', { width: 122, textAlign: 'center', overflow: 'shrink', x: 0, y: -14 }),
  ]);

export default phonePage({ title: '小滴出行', back: 'buttonBackDiDi', tint: 0xc5e59a }, [
  area({ width: 288, height: 388 }, [
    bubble('inset', [], { width: 288, height: 136, x: 0, y: 122 }),
    image('spriteHeader', { width: 92, height: 92 }, { x: -92, y: 130 }),
    row([star(1), star(2), star(3), star(4), star(5), star(6)], { gap: 0, x: 48, y: 152 }),
    row(
      [
        text('labelDiDiLevelUpTip1', 'note', { first: '再有' }),
        text('labelDiDiLevelUpTip2', 'number'),
        text('labelDiDiLevelUpTip3', 'note', { first: '个好评升级' }),
      ],
      { gap: 4, x: 48, y: 118 },
    ),
    say('后视镜上的小挂件', 'note', { color: color.ink2, x: 0, y: 34 }),
    row([charm(1), charm(2), charm(3), charm(4), charm(5)], { gap: 8, x: 0, y: -8 }),
    total('busts-in-silhouette', '送过', 'labelTotalOrderNum', -74),
    total('coin', '挣过', 'labelTotalIncome', 74),
    plainButton('buttonCloseDiDi', '收起手机', { width: 180, height: 48, x: 0, y: -166 }),
  ]),
]);

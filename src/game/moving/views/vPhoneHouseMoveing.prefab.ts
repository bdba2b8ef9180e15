import { bar } from '@/kit/controls';
import { phonePage } from '@/kit/phoneApp';
import { type AnyPiece, type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, pale, picture, plainButton, row, say, text } from '@/kit/words';

const levels = ['carton1', 'chair', 'sofa', 'piano'] as const;
/** A level of experience: a star, and the picture of a typical thing to carry. */
const level = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  area({ width: 42, height: 52 }, [
    pale(icon('star', 24, { x: 0, y: 14 })),
    group(`nodeHouseMovingStar${n}`, icon('star', 24), { x: 0, y: 14 }),
    group(`spriteHouseMovingiLevel${n}`, picture(`game/moving/${levels[n - 1]!}`, { width: 30, height: 20 }), { x: 0, y: -12 }),
  ]);
/** The place of a mover in the crew, with marks that show whether it is taken. */
const place = <const N extends 1 | 2 | 3, const M extends readonly AnyPiece[]>(n: N, marks: M) =>
  group(
    `nodeHouseWoker${n}`,
    area({ width: 56, height: 62 }, [
      bubble('insetLight', [], { width: 52, height: 52, x: 0, y: 4 }),
      image(`workerIcon${n}`, 46, { x: 0, y: 5 }),
      area({ width: 56, height: 62, x: 0, y: 0 }, marks),
    ]),
  );
const launcher = place(1, [group('spriteLaunch', icon('triangular-flag', 24), { x: 18, y: -14, hidden: true })]);
const other = <const N extends 2 | 3>(n: N) =>
  place(n, [
    group(`spriteWait${n}`, say('等人', 'note'), { x: 0, y: 5, hidden: true }),
    group(`spriteGet${n}`, icon('check-mark-button', 20), { x: 18, y: -14, hidden: true }),
  ]);
/** Puts the anchor at the upper edge, so that the content grows downwards. */
const hanging = (inner: AnyPiece): Piece => piece(() => inner.build().setAnchorPoint(0.5, 1));
const fact = <const F extends string>(says: string, field: F) => row([say(says, 'note'), text(field, 'number')], { gap: 4 });

export default phonePage({ title: '搬得动', back: 'buttonHouseMovingBack', tint: 0x8fd0a4 }, [
  area({ width: 288, height: 388 }, [
    bubble('inset', [], { width: 288, height: 112, x: 0, y: 134 }),
    image('spriteHeader', 80, { x: -98, y: 136 }),
    row([level(1), level(2), level(3), level(4)], { gap: 2, x: 44, y: 150 }),
    bar('progressBarHouseMovingExp', { width: 164, height: 14, x: 44, y: 106 }),
    text('labelHouseMovingExp', 'note', { x: 44, y: 90 }),
    group('nodeAdvancedTag', icon('star', 18), { x: 130, y: 178, hidden: true }),
    plainButton('buttonHouseMovingAdvanced', '晋级', { width: 80, height: 44, x: 96, y: 96, hidden: true }),

    group(
      'nodeTaskCard',
      area({ width: 288, height: 270 }, [
        group('nodeHouseContentBg', hanging(bubble('card', [], { width: 288, height: 110 })), { x: 0, y: 134 }),
        text('labelHousePlace', 'name', { width: 180, overflow: 'shrink', x: -44, y: 114, textAlign: 'left', size: 20 }),
        text('labelHouseTaskCountdown', 'note', { x: 98, y: 114, color: color.tomatoDark }),
        row([fact('全队', 'labelHousePrice'), fact('经验', 'labelHouseExp'), fact('人', 'labelHousePeopleNum')], { gap: 8, x: -44, y: 84 }),
        group(
          'nodeHouseExtraContent',
          row([say('门口口令', 'label'), text('labelHouseSecret', 'name', { color: color.tomatoDark, size: 20 })], { gap: 8 }),
          { x: -24, y: 46 },
        ),
        plainButton('buttonHouseDown', '口令', { width: 72, height: 44, x: 100, y: 82, size: 17 }),
        plainButton('buttonHouseUp', '收起', { width: 72, height: 44, x: 100, y: 82, size: 17, hidden: true }),
        row([launcher, other(2), other(3)], { gap: 10, x: -44, y: -14 }),
        column([text('labelCurHousePeopleNum', 'number'), text('labelHouseTaskCountdown2', 'note')], { gap: 2, x: 98, y: -12 }),
        text('labelHouseShare', 'label', { width: 284, textAlign: 'center', overflow: 'shrink', x: 0, y: -52 }),
        text('labelHouseToll', 'note', { width: 284, textAlign: 'center', overflow: 'shrink', x: 0, y: -73 }),
        mainButton('buttonHouseReceiveTask', '一起搬', { width: 200, height: 48, x: 0, y: -108 }),
        mainButton('buttonHouseLuanchTask', '我来带队', { width: 200, height: 48, x: 0, y: -108 }),
      ]),
      { x: 0, y: -62, hidden: true },
    ),
    group('nodeVan', picture('game/moving/truck', { width: 175, height: 100 }), { x: 0, y: -20 }),
    plainButton('buttonHouseOverTime', '暂无新的任务', { width: 200, height: 50, x: 0, y: -140, label: 'labelOverTime', hidden: true }),
    group('nodeNoTask', row([text('labelHouseTaskCd', 'note'), text('labelHouseNext', 'note')], { gap: 8 }), { x: 0, y: -180, hidden: true }),
  ]),
]);

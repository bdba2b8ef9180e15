/*
 * Lays out three gifts in a row, each a picture that can be tapped, with a button for the rules
 * below.
 */
import { windowDialog } from '@/kit/screens';
import { area, blueButton, bubble, column, image, row, say, touchable } from '@/kit/words';

/**
 * The type parameters keep the names as literal types, so the dialog's class knows fields such as
 * `spriteIconNormal`. A plain `string` would lose them.
 */
const gift = <const N extends string, const S extends string>(button: N, sprite: S, says: string) =>
  column(
    [
      touchable(
        button,
        area({ width: 116, height: 116 }, [bubble('card', [], { width: 116, height: 116, x: 0, y: 0 }), image(sprite, 76, { x: 0, y: 0 })]),
      ),
      say(says, 'label'),
    ],
    { gap: 6 },
  );

export default windowDialog(
  { title: '共创永兴', keeper: { who: 'Director', says: '有主意？纸在这儿，笔在你那儿。', face: 'smile' }, width: 540, gap: 16 },
  [
    say('你出主意，永兴出礼物', 'body'),
    row(
      [
        gift('buttonNormal', 'spriteIconNormal', '人人有份'),
        gift('buttonLimit1', 'spriteIconLimit1', '限量'),
        gift('buttonLimit2', 'spriteIconLimit2', '限量'),
      ],
      { gap: 24 },
    ),
    blueButton('buttonDetail', '怎么参加', { width: 170, height: 50 }),
  ],
);

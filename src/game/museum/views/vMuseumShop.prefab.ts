/*
 * Lays out a shelf of three equal slots, whose parts carry the slot's number in their names. Many
 * parts of a slot lie over each other, such as the price, the sold-out text and the text of the
 * lock, so the view has to choose which of them are visible.
 */
import { here } from '@/kit/here';
import { area, bubble, group, icon, image, plainButton, row, text, touchable } from '@/kit/words';

const CARD = { width: 142, height: 142 } as const;

/**
 * The const type parameter keeps the number as a literal, so that names like button01 stay known
 * to the type checker. The supply button lies beside the touchable card and not inside it, and so
 * has its own touch handler.
 */
const slot = <const N extends '01' | '02' | '03'>(n: N, x: number) =>
  area({ ...CARD, x, y: 0 }, [
    touchable(
      `button${n}`,
      area(CARD, [
        image(`bg${n}`, CARD, { ...here, path: '2d/ui/kit/card' }),
        group(`active${n}`, bubble('cardOn', [], CARD), { ...here, hidden: true }),
        image(`icon${n}`, 66, { x: 0, y: 18 }),
        group(
          `have${n}`,
          area({}, [
            text(`name${n}`, 'note', { width: 130, overflow: 'shrink', textAlign: 'center', x: 0, y: -30 }),
            row([icon('coin-classical-building', 18), text(`price${n}`, 'number', { size: 15 })], { gap: 4, x: 0, y: -52 }),
          ]),
          here,
        ),
        group(`no${n}`, text(`sold${n}`, 'title', { first: '换完了' }), { x: 0, y: -40, hidden: true }),
        group(`restBg${n}`, bubble('chip', [text(`rest${n}`, 'note', { size: 13 })], { padding: { left: 8, right: 8, top: 2, bottom: 3 } }), {
          x: 48,
          y: 54,
        }),
        group(`lockTag${n}`, icon('locked', 26), { x: -50, y: 50, hidden: true }),
        text(`labelLock${n}`, 'note', { size: 13, width: 128, textAlign: 'center', x: 0, y: -42 }),
      ]),
      here,
    ),
    plainButton(`buttonSupply${n}`, '补货', { width: 104, height: 42, size: 16, x: 0, y: -46, hidden: true }),
  ]);

/**
 * Cards 142 wide at steps of 150 leave gaps of 8.
 */
export default area({ width: 450, height: 150 }, [slot('01', -150), slot('02', 0), slot('03', 150)]);

/*
 * Lays out the choice of a masseur: three cards in a row in front of the parlour, each with a
 * person, a name, three hearts, two texts and a button. The third card differs, as it lies in an
 * area of its own size with a mask and a resting sign over it, both hidden at first. The mud
 * picture and the red hearts begin hidden too.
 */
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { area, backButton, bubble, flat, group, icon, okButton, panel, picture, row, say, space, text } from '@/kit/words';

const WALL = 0xf3cfa8;
/**
 * Shared by the cards, the area around the third and its mask, so that the mask matches the card
 * in size.
 */
const CARD = { width: 290, height: 396 } as const;

type N3 = 1 | 2 | 3;
/** A heart that fills from the left. */
const heart = <const C extends N3, const K extends N3>(card: C, k: K) =>
  area({ width: 24, height: 24 }, [
    icon('white-heart', 22, { x: 0, y: 0 }),
    group(`spriteLove${card}${k}` as const, icon('red-heart', 22), { x: 0, y: 0, hidden: true }),
  ]);
/**
 * Keyed by card number like words below, so a person and the greeting must be changed together.
 */
const people = { 1: 'Masseur', 2: 'Massage', 3: 'NPCTingEr' } as const;
const words = { 1: '躺下，我从一数到十八。', 2: '你不用说，我看得出来。', 3: '肩膀里住着石头，我认得它。' } as const;

const card = <const N extends N3>(n: N) =>
  panel(
    [
      area({ width: 260, height: 186 }, [
        // A plain ground for the speech bubbles.
        flat(WALL, { width: 266, height: 190, x: 0, y: 2 }),
        standing(`therapist${n}`, { who: people[n], says: words[n], face: 'smile' }, { width: 126, widest: 250, x: 0, y: -20 }),
      ]),
      row([text(`labelName${n}`, 'name'), heart(n, 1), heart(n, 2), heart(n, 3)], { gap: 4 }),
      text(`labelDesc${n}`, 'note', { width: 250, textAlign: 'center' }),
      text(`labelGain${n}`, 'note'),
      space(),
      okButton(`buttonTherapist${n}`, '60元', { width: 200, height: 56, label: `labelPrice${n}` }),
    ],
    { ...CARD, gap: 7, padding: 12 },
  );

export default area({ width: 1024, height: 576 }, [
  picture('game/massage/room', { x: 0, y: 0 }),
  group('nodeMud', picture('game/flood/asleep'), { x: 0, y: -262, hidden: true }),
  row(
    [
      card(1),
      card(2),
      area(CARD, [
        card(3),
        group('nodeCardMask3', bubble('toast', [], CARD), { x: 0, y: 0, hidden: true }),
        group('nodeRests', bubble('plateRed', [say('休息中', 'heading')], { width: 150, height: 46 }), { x: 0, y: 100, hidden: true }),
      ]),
    ],
    {
      gap: 20,
      x: 0,
      y: -26,
    },
  ),
  backButton('buttonBack', { x: -468, y: 250, anchor: 'LLT' }),
  group('nodeSign', sign('松松按摩', {}), { x: -350, y: 250, anchor: 'LLT' }),
]);

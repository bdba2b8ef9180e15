/*
 * Lays out the breeding house as a window with two tabs above one area. The panels for pairing and
 * for births fill the same space, and births start hidden, so the window opens on pairing.
 * `parent` and `removal` build touchable parts whose field names stay literal in the type. Inside
 * the panels, too, lists and the notes for empty ones lie on top of each other, and the view has
 * to choose what is visible.
 */
import { tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, color, column, deco, group, icon, image, inset, mainButton, row, say, text, touchable } from '@/kit/words';

/** One of the two parents, on a bed of straw. */
const parent = <const N extends 1 | 2>(no: N, x: number) =>
  touchable(
    `buttonBreedModule${no}`,
    area({ width: 184, height: 196 }, [
      bubble('card', [], { width: 184, height: 196, x: 0, y: 0 }),
      group(`check${no}`, bubble('cardOn', [], { width: 184, height: 196 }), { x: 0, y: 0, hidden: true }),
      text(`label${no}`, 'title', { x: 0, y: 78 }),
      image(`sprite${no}`, 40, { x: -66, y: 78 }),
      figure(`figure${no}`, 0.78, { x: no === 1 ? 4 : -4, y: -64, right: no === 1 }),
      group(`null${no}`, column([icon('white-question-mark', 54), say('点一下，挑一位', 'note')], { gap: 6 }), { x: 0, y: -10 }),
    ]),
    { x, y: 22 },
  );
/**
 * The minus sign in the upper right corner of a parent's card. The first card is centred at -306
 * and 184 wide, so its right edge is at -214 and the sign at -222 lies just inside. A card that
 * moves needs its sign moved too.
 */
const removal = <const N extends string>(field: N, x: number) =>
  touchable(field, area({ width: 46, height: 46 }, [deco('minus', { x: 0, y: 0 })]), { x, y: 104, hidden: true });

/**
 * The heart, tip and button stand at -199, halfway between the parents at -306 and -92. The lists
 * for the two sexes share one place; two cells of 174 with a gap of 8 take 356 of the 360 units.
 */
const breeding = group(
  'nodeBreedPanel',
  area({ width: 800, height: 350 }, [
    parent(1, -306),
    parent(2, -92),
    group('nodeHeart', icon('red-heart', 54), { x: -199, y: 22 }),
    removal('buttonDelete1', -222),
    removal('buttonDelete2', -8),
    text('labelTip', 'note', { x: -199, y: -96 }),
    mainButton('buttonEnsure', '让他们聊聊', { width: 220, height: 58, x: -199, y: -142 }),
    inset(
      [
        text('labelTitle', 'title'),
        area({ width: 360, height: 282 }, [
          list('nodeBreedListMale', { width: 360, height: 282, cell: [174, 84], columns: 2, gap: 8, x: 0, y: 0 }),
          list('nodeBreedListFemale', { width: 360, height: 282, cell: [174, 84], columns: 2, gap: 8, x: 0, y: 0 }),
          group('nodeNobody', text('labelNobody', 'label', { width: 280, textAlign: 'center', color: color.ink2 }), { x: 0, y: 10, hidden: true }),
        ]),
      ],
      { width: 380, height: 346, gap: 6, padding: 10, x: 208, y: 0 },
    ),
  ]),
);
/**
 * Three cards of 250 with two gaps of 10 take 770 of the 780 units. The note for an empty list
 * lies over the same place and starts hidden.
 */
const births = group(
  'nodeBirthPanel',
  area({ width: 800, height: 350 }, [
    list('nodeBirthList', { width: 780, height: 346, cell: [250, 250], columns: 3, gap: 10, x: 0, y: 0 }),
    group('nodeBIrthNone', column([icon('baby-bottle', 84), say('布帘后面很安静。村长在门外练习小声说话。', 'label')], { gap: 14 }), {
      x: 0,
      y: 0,
      hidden: true,
    }),
  ]),
  { hidden: true },
);

/**
 * The count of sows and its limit stand beside the tabs, outside both panels, so they don't vanish
 * when a panel is hidden.
 */
export default windowDialog({ title: '爱心猪舍', keeper: { who: 'VillageHead', says: '挑一对！我不看！我就听听！' }, width: 860, gap: 8 }, [
  row(
    [
      tabs('tabs', {
        tabs: [
          { says: '配对', button: 'buttonBreed' },
          { says: '待产', button: 'buttonBirth' },
        ],
        tabWidth: 130,
      }),
      row([icon('baby-bottle', 28), row([text('labelCurCowAmount', 'number'), text('labelMaxCowAmount', 'note')], { gap: 1 })], { gap: 6 }),
    ],
    { width: 800, spread: true },
  ),
  area({ width: 800, height: 350 }, [breeding, births]),
]);

/*
 * Builds the node tree of the cooking game on an area of 1024 by 576 units. The kitchen scene lies
 * at the bottom, and above it two layers share the screen: one for choosing a dish, visible at
 * first, and one for cooking, hidden at first. Header, clock, fires and round buttons come last
 * and belong to neither layer. The strings given to the builders are the names by which the dialog
 * class reaches the nodes, and it switches visibility, moves nodes and fills in the texts at run
 * time.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { color } from '@/kit/style';
import {
  area,
  at,
  bubble,
  closeButton,
  column,
  flat,
  group,
  image,
  mainButton,
  okButton,
  panel,
  picture,
  pill,
  plainButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/**
 * Limits the numbered builders to four. Their const type parameters keep the number of each call a
 * literal, so names such as nodeSlot2 can stay exact for the dialog class, which is typed by this
 * layout.
 */
type N4 = 1 | 2 | 3 | 4;
const whole = { width: 1024, height: 576 } as const;

// ——— the guests and the pan

const guest = <const N extends N4>(n: N) => group(`nodeGuest${n}`, picture(`game/cooking/guest${n}`), { ...here, hidden: true });
/**
 * Later entries are drawn over earlier ones, so guest 1 stands in front of guest 4 and the door
 * leaf covers them all.
 */
const doorway = group(
  'nodeDoor',
  area({ width: 140, height: 128 }, [guest(4), guest(3), guest(2), guest(1), group('nodeLeaf', picture('game/cooking/leaf'), here)]),
  at(946, 252),
);
/** The pan has a picture behind its contents and one in front of them. */
const wok = group(
  'nodeWok',
  area({ width: 400, height: 100 }, [
    picture('game/cooking/panBack', { x: 56, y: -35 }),
    group('nodeOil', picture('game/cooking/oil'), { x: 0, y: -7, hidden: true }),
    spot('nodeInside', { x: 0, y: -4 }),
    picture('game/cooking/panFront', { x: 56, y: -35 }),
    group('nodeSteam', picture('game/cooking/steam'), { x: -84, y: 46, hidden: true }),
  ]),
  at(512, 258),
);
/**
 * The order is the drawing order. Flying ingredients live in nodeAir, which comes after the pan
 * and so passes in front of it. The night shade comes last to darken the whole scene, and is wider
 * than the area because the scene can stand 232 units aside: 860 - 232 still leaves 628 units on
 * the left, where 512 are needed.
 */
const kitchen = group(
  'nodeGuo',
  area(whole, [
    picture('game/cooking/kitchen', here),
    spot('nodeWindow', at(196, 174)),
    doorway,
    group('nodeLight', picture('game/cooking/glow'), at(512, 199)),
    standing('keeper', { who: 'NPCHotel', says: '' }, { width: 132, widest: 170, ...at(246, 238) }),
    spot('nodeChef', at(500, 330)),
    picture('game/cooking/counter', at(512, 490)),
    group('nodeNote', picture('game/cooking/note'), at(262, 398)),
    group('nodeBlaze', picture('game/cooking/blaze'), at(512, 300)),
    wok,
    group('nodeCat', picture('game/cooking/cat', { width: 86, height: 95 }), at(854, 284)),
    group('nodePlate', picture('game/cooking/plate', { width: 116, height: 28 }), at(758, 324)),
    spot('nodeAir', here),
    group('nodeNight', flat(color.shade, { width: 1720, height: 760, opacity: 120 }), { ...here, hidden: true }),
  ]),
  here,
);

// ——— choosing

const book = group(
  'nodeListPa',
  panel([list('nodeList', { width: 342, height: 444, cell: [338, 156], gap: 0, padding: 0 })], { padding: 9 }),
  at(196, 326),
);
/**
 * The dialog class reads the resting places of the book and both buttons when it loads and slides
 * them away and back from there, so they can be moved here without touching the animation.
 */
const start = area(whole, [
  book,
  mainButton('buttonStartCook', '开火', { width: 210, height: 66, size: 30, ...at(744, 520) }),
  plainButton('buttonOneClickCook', '一键出锅', { width: 150, height: 54, ...at(930, 522), hidden: true }),
]);

// ——— cooking

const slot = <const N extends N4>(n: N) =>
  group(
    `nodeSlot${n}`,
    area({ width: 90, height: 54 }, [
      picture('game/cooking/next', { x: -45, y: 0, hidden: n === 1 }),
      picture('game/cooking/place', here),
      group(`nodeNow${n}`, picture('game/cooking/placeNow'), { ...here, hidden: true }),
      image(`spriteSlot${n}`, 40, here),
      group(`nodeFinished${n}`, picture('game/cooking/done'), { x: 28, y: 20, hidden: true }),
    ]),
  );
/**
 * Four slots of 90 units take 360 of the board's 392. The class hides the slots that a dish with
 * fewer ingredients leaves over.
 */
const materials = group(
  'nodeMaterialPa',
  area({ width: 392, height: 72 }, [
    picture('game/cooking/board', here),
    group('nodeMaterials', row([slot(1), slot(2), slot(3), slot(4)], { gap: 0 }), { x: 0, y: 4 }),
  ]),
  at(512, 410),
);
/**
 * Both zones start in the middle; the class sets their x from the track and swaps the zone picture
 * for the ingredient that comes later.
 */
const judge = <const N extends 1 | 2>(n: N) =>
  group(
    `nodeJudge${n}`,
    area({ width: 60, height: 36 }, [
      image(`spriteZone${n}`, { width: 60, height: 36 }, { path: 'game/cooking/zone', ...here }),
      picture('game/cooking/tag', { x: 0, y: 28 }),
      image(`spriteJudge${n}`, 28, { x: 0, y: 30 }),
    ]),
    here,
  );
/**
 * Zone 1 is listed after zone 2 to lie on top where they overlap, and the flame comes last to stay
 * visible over both. Its x of -220 holds only until the class copies the position from the track.
 */
const track = group(
  'nodeJudgePa',
  area({ width: 536, height: 74 }, [
    bubble('panel', [], { width: 536, height: 74, ...here }),
    picture('game/cooking/track', { x: 0, y: 2 }),
    judge(2),
    judge(1),
    group('nodeSlider', picture('game/cooking/heat'), { x: -220, y: -12 }),
  ]),
  at(512, 502),
);
/**
 * Board and track are separate groups because each slides in from its own side; the counter and
 * the button simply appear with the layer.
 */
const cooking = area(whole, [
  materials,
  track,
  group('nodeProgress', bubble('speech', [text('labelMaterialNum', 'label')], { width: 200, height: 50, justify: 'center', padding: 6 }), {
    ...at(122, 502),
  }),
  mainButton('buttonPut', '下锅!', { width: 182, height: 92, size: 38, ...at(908, 502) }),
]);

/**
 * The ash stays in place under the flame. The class switches off only the flame, so a lost fire
 * leaves its ash behind.
 */
const fire = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  area({ width: 34, height: 38 }, [picture('game/cooking/ash', here), group(`nodefire${n}`, picture('game/cooking/flame'), here)]);

/**
 * The hidden flags are part of the logic: the class reads whether nodePre and nodeCook are active
 * to tell choosing from cooking, so exactly one of them has to start visible.
 */
export default area(whole, [
  kitchen,
  group('nodePre', start, here),
  group('nodeCook', cooking, { ...here, hidden: true }),

  group(
    'nodeHeader',
    bubble('plate', [image('spriteHeader', 38), text('labelFood', 'heading', { width: 126, textAlign: 'center', overflow: 'shrink', size: 25 })], {
      row: true,
      height: 50,
      gap: 6,
      padding: { left: 12, right: 18, top: 0, bottom: 3 },
    }),
    { ...at(116, 38), anchor: 'LL' },
  ),
  pill('labelTime', 'alarm-clock', { ...at(288, 36), width: 110, anchor: 'LL' }),
  group(
    'nodeFires',
    bubble('pill', [fire(1), fire(2), fire(3), fire(4), fire(5)], {
      row: true,
      gap: 2,
      height: 44,
      padding: { left: 12, right: 12, top: 0, bottom: 3 },
    }),
    { ...at(118, 92), anchor: 'LL', hidden: true },
  ),
  group(
    'nodeAdFire',
    column(
      [
        okButton('buttonAdFire', '火力全开', { icon: 'video', width: 156, height: 46 }),
        group(
          'nodeAdFireCount',
          bubble('toast', [text('labelAdFireCount', 'note', { color: color.white })], { padding: { left: 14, right: 14, top: 6, bottom: 7 } }),
        ),
        bubble('toast', [say('每做成一锅，多出1到3份', 'note', { color: color.white })], { padding: { left: 14, right: 14, top: 3, bottom: 4 } }),
      ],
      { gap: 3 },
    ),
    { ...at(776, 50), hidden: true },
  ),
  touchable('buttonExplain', area({ width: 48, height: 48 }, [picture('2d/ui/kit/round48-blue', here), say('?', 'heading', { x: 0, y: 3 })]), {
    ...at(916, 36),
    anchor: 'LR',
  }),
  closeButton('buttonClose', { ...at(974, 36), anchor: 'LR' }),
]);

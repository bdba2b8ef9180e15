/*
 * Lays out the town on the sand table: the room with three onlookers, seven buildings with their
 * locks and percentages, and the cards and buttons around them. Parts of a building carry its
 * number at the end of their name, and the dialog finds them by joining the two, so names and
 * numbers here must agree with it. Much of what depends on a choice starts hidden and is switched
 * on by the dialog. Small helpers build the repeated parts, so that the list at the end is mostly
 * places and sizes.
 */
import { badge } from '@/kit/controls';
import { mending } from '@/kit/mending';
import { standing } from '@/kit/people';
import type { AnyPiece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  at,
  bubble,
  card,
  closeButton,
  column,
  group,
  icon,
  image,
  mainButton,
  picture,
  plainButton,
  row,
  say,
  text,
  touchable,
} from '@/kit/words';

/**
 * The picture is 416 wider than the 1024 of the screen area, so it goes on beyond the area on a
 * wider screen.
 */
const GROUND = { width: 1440, height: 576, x: 0, y: 0 } as const;
/** Size of the ring round the foot of the chosen building. */
const RING = { width: 196, height: 52 } as const;

/**
 * A building on the table: its picture, the ring that marks it, and the button for going in. `x`, `foot`: place on the screen. `high`: height, with
 * the heap of sand below.
 */
const building = <const N extends number, const P extends AnyPiece>(n: N, x: number, foot: number, high: number, look: P) =>
  group(
    `nodeBuilding${n}`,
    area({}, [
      group(`nodeBuildingActive${n}`, picture('game/sandhub/chosen', RING), { x: 0, y: 4, hidden: true }),
      touchable(`buttonBuildingBig${n}`, group(`nodeBuildingNormal${n}`, look), { x: 0, y: high / 2 - 14 }),
    ]),
    at(x, foot),
  );
/**
 * A house has two pictures, one in colour and one of sand. The dialog raises its share with the
 * battles won, so 50 percent leaves it at 0.5. The number is a literal type, which keeps names
 * such as house1 visible to the type checker. Tent and well have one plain picture instead and no
 * share.
 */
const house = <const N extends number>(n: N, width: number, height: number) =>
  mending(`house${n}`, { good: `game/sandhub/house${n}`, bad: `game/sandhub/sand${n}`, width, height });
/** The lock over a building that isn't open yet. */
const lock = <const N extends number>(n: N, x: number, y: number) => group(`nodeLock${n}`, picture('game/sandhub/lock'), at(x, y));
/** The percentage of its battles that are won. */
const progress = <const N extends number>(n: N, x: number, y: number) =>
  group(
    `nodeProgress${n}`,
    bubble('toast', [text(`labelRubClassProgress${n}`, 'number', { color: color.white, first: '0%' })], {
      padding: { left: 18, right: 18, top: 2, bottom: 4 },
    }),
    at(x, y),
  );
/**
 * The button for going in, hidden until its building is chosen and open. It isn't the same as the
 * touchable picture, whose name has Big in it and which only chooses. The well has no such button,
 * so the dialog must cope with its absence.
 */
const enter = <const N extends number>(n: N, says: string, x: number, y: number) =>
  group(`nodeEnter${n}`, mainButton(`buttonBuilding${n}`, says, { width: 108, height: 50 }), { ...at(x, y), hidden: true });
/**
 * A fixed sign for tent and well, which have no percentage under them. It has no name of its own,
 * so the dialog can't change its words.
 */
const plate = (says: string, x: number, y: number) =>
  area(at(x, y), [card([say(says, 'title')], { padding: { left: 12, right: 12, top: 2, bottom: 5 }, x: 0, y: 0 })]);

/**
 * Places given through at count from the top left with y growing downwards, but inside a building
 * y grows upwards from its foot. For a height of 186 the picture is put at 93 - 14 = 79. A
 * building with battles needs its house and its percentage here, because the dialog uses both
 * without a check. Building 1 has no lock, and the dialog allows for that.
 */
export default area({ width: 1024, height: 576 }, [
  image('spriteRoom', GROUND, { path: 'game/sandhub/room', ...GROUND }),
  // The owners of the houses look at the table
  standing('left', { who: 'NPCHotel', says: '' }, { ...at(322, 112), width: 124, widest: 150, beside: true }),
  standing('middle', { who: 'NPCNoodles', says: '' }, { ...at(556, 112), width: 124, widest: 120, beside: true }),
  standing('right', { who: 'NPCTeacher', says: '' }, { ...at(790, 112), width: 124, widest: 120, beside: true }),
  image('spriteTable', GROUND, { path: 'game/sandhub/table', ...GROUND }),
  building(1, 232, 302, 186, house(1, 132, 186)),
  building(2, 436, 300, 196, house(2, 116, 196)),
  building(3, 676, 298, 186, house(3, 158, 186)),
  building(5, 858, 318, 180, house(5, 130, 180)),
  building(4, 200, 488, 196, house(4, 150, 196)),
  building(6, 560, 486, 136, picture('game/sandhub/tent')),
  building(7, 750, 468, 142, picture('game/sandhub/well')),
  progress(1, 232, 326),
  progress(2, 436, 322),
  progress(3, 676, 322),
  progress(4, 200, 512),
  progress(5, 858, 340),
  plate('练兵帐篷', 560, 514),
  plate('信念井', 750, 508),
  lock(2, 436, 240),
  lock(3, 676, 246),
  lock(4, 200, 420),
  lock(5, 858, 258),
  lock(6, 560, 440),
  lock(7, 750, 440),
  group('spriteRedPoint6', badge('labelRedPoint6'), { ...at(620, 408), hidden: true }),
  group(
    'nodeWu',
    area({ width: 10, height: 10 }, [
      picture('game/sandhub/fog', { x: 0, y: 0 }),
      picture('game/sandhub/mist', { x: -90, y: -66 }),
      picture('game/sandhub/mist', { x: 50, y: -130 }),
    ]),
    at(930, 226),
  ),
  enter(1, '进 去', 232, 364),
  enter(2, '进 去', 436, 362),
  enter(3, '进 去', 676, 362),
  enter(4, '进 去', 200, 548),
  enter(5, '进 去', 858, 380),
  enter(6, '练 兵', 560, 546),
  group('nodeAdReward', mainButton('buttonAdReceiveBelief', '信仰点 +200', { width: 178, height: 50, icon: 'video' }), {
    ...at(750, 544),
    hidden: true,
  }),
  group(
    'nodeBuildingDesc',
    bubble(
      'speech',
      [
        text('labelBuildingName', 'name', { color: color.plateDark, size: 20, lineHeight: 26 }),
        text('labelBuildingDesc', 'note', { color: color.ink, width: 170, textAlign: 'center' }),
        text('labelBuildingLeft', 'note'),
      ],
      { gap: 2, padding: { left: 12, right: 12, top: 8, bottom: 12 } },
    ),
    { x: 0, y: 0, hidden: true },
  ),
  group(
    'nodeUnlockDesc',
    bubble('toast', [row([icon('locked', 24), text('labelUnlockDesc', 'title', { color: color.white })], { gap: 8 })], {
      padding: { left: 18, right: 22, top: 6, bottom: 10 },
    }),
    {
      ...at(512, 170),
      hidden: true,
    },
  ),
  group(
    'nodeFinalReward',
    card(
      [
        column([say('全城吵完', 'note'), icon('desert', 40)], { gap: 0 }),
        group('nodeRewarded', say('已领取', 'note', { color: color.leafDark }), { hidden: true }),
        plainButton('buttonReceiveFinalReward', '领奖', { width: 94, height: 44 }),
      ],
      { row: true, gap: 8, padding: { left: 12, right: 12, top: 6, bottom: 9 } },
    ),
    { ...at(934, 540), anchor: 'LRB' },
  ),
  sign('沙盘战斗', { ...at(100, 34), anchor: 'LL' }),
  closeButton('buttonClose', { ...at(988, 34), anchor: 'LRT' }),
]);

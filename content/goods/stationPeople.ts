/*
 * Builds the table of people at the parcel station, and the comments that customers can leave.
 * Customers come from `parcelPeople` with their own texts, while thieves, the recycler and the
 * staff share blank defaults. Customers and comments are linked only by ids computed from the same
 * index, so both have to walk `parcelPeople` in the same order.
 */
import { EXPRESS_STAFF_SUPER_ID, ExpressNpcKind } from '@/game/express/kinds';
import type { ExpressNpcRow } from '@/game/express/rows';
import { parcelPeople } from './parcelPeople';

/** Height of adults on the station's floor, in design units. `small`: heights of the children. */
const HEIGHT = 136;
const small: Record<string, number> = { p15: 104, p16: 106, p20: 124 };

const COMMENT = 709_004_000;
/**
 * Each person has ten ids: 0 to 4 for good comments, 5 to 9 for bad ones. Person 2 has good ones
 * from 709_004_020 and bad ones from 709_004_025. A sixth good comment would take the id of the
 * first bad one.
 */
const comment = (person: number, which: number): number => COMMENT + 10 * person + which;

/**
 * The empty lists are shared by all rows made with `other`, so changing one in place would change
 * them all.
 */
const somebody = { idleAnim: 'idle', moveAnim: 'walk', height: HEIGHT, radioThrowRubbish: 0, goodComment: [], badComment: [], mutters: [] };
const silent = {
  optionRight: 1 as const,
  npc5Op1Desc: '',
  npc5BtnExplain: '',
  npc5BtnOffhand: '',
  npc46Op1Desc: '',
  npc46Op2Desc: '',
  npc4BtnTakedByOther: '',
  npc4BtnTakedBySelf: '',
  npc6BtnTakedByOther: '',
  npc6BtnTakedBySelf: '',
};
/**
 * `small` isn't consulted here, so anyone made this way has the height of an adult.
 */
const other = (id: number, type: ExpressNpcRow['type'], name: string, spineId: string): ExpressNpcRow => ({
  ...somebody,
  ...silent,
  id,
  type,
  name,
  spineId,
  headIcon: `portrait/${spineId}/face`,
  areaId: 0,
});

/**
 * The defaults come first so that the fields below replace them. A customer refers to exactly two
 * good and two bad comments, so `parcelPeople` must supply at least two of each, or an id here has
 * no row in `stationComments`.
 */
const customers = parcelPeople.map(
  ({ name, look, area, mutters, dent: [optionRight, complaint, pleased, angry], missing, others, oneself }, i): ExpressNpcRow => ({
    ...somebody,
    id: 709_001_001 + i,
    type: ExpressNpcKind.simple,
    name,
    headIcon: `portrait/${look}/face`,
    areaId: area,
    spineId: look,
    height: small[look] ?? HEIGHT,
    radioThrowRubbish: 60,
    goodComment: [comment(i, 0), comment(i, 1)],
    badComment: [comment(i, 5), comment(i, 6)],
    mutters: [...mutters],
    optionRight,
    npc5Op1Desc: complaint,
    npc5BtnExplain: pleased,
    npc5BtnOffhand: angry,
    npc46Op1Desc: missing[0],
    npc46Op2Desc: missing[1],
    npc4BtnTakedByOther: others,
    npc4BtnTakedBySelf: oneself,
    npc6BtnTakedByOther: others,
    npc6BtnTakedBySelf: oneself,
  }),
);

/**
 * Ids are written out instead of counted, so a new entry in between leaves the others unchanged.
 */
export const staff = [
  [709_003_001, '江小棠', 'stationStaff1'],
  [709_003_002, '韩伯', 'stationStaff2'],
  [709_003_003, '胡乐', 'stationStaff3'],
  [709_003_004, '江阿姐', 'stationStaff4'],
  [709_003_005, '胡大力', 'stationStaff5'],
  [709_003_006, '韩小北', 'stationStaff6'],
  [EXPRESS_STAFF_SUPER_ID, '飞毛腿', 'stationStaff7'],
] as const;

export const stationPeople: readonly ExpressNpcRow[] = [
  ...customers,
  // Thieves look harmless until they run
  ...['p1', 'p12', 'p18'].map((look, i) => other(709_002_001 + i, ExpressNpcKind.thief, '好心人', look)),
  other(709_002_099, ExpressNpcKind.recycler, '柴叔', 'NPCRecycle'),
  ...staff.map(([id, name, look]) => other(id, ExpressNpcKind.staff, name, look)),
];
export const stationComments = parcelPeople.flatMap(({ good, bad }, i) => [
  ...good.map((text, k) => ({ id: comment(i, k), text })),
  ...bad.map((text, k) => ({ id: comment(i, 5 + k), text })),
]);

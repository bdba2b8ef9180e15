/*
 * Turns the list of arguments into battles, numbered by position, so the order of `townArgues` has
 * to match that of the boards in `stage_db`. `roomId` counts the battles of the same building so
 * far: buildings 1, 1, 2, 1 would get rooms 1, 2, 1, 3. A first win also brings the fighter in
 * `joins`, if there is one.
 */
import { townArgues } from '#content/goods/sandtable/arguments';
import { rows } from '@/cfg';
import type { StageRow } from '@/game/sandtable/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import stages from './stage_db';

/**
 * Paid out as 100 for the first win and 40 as the normal reward.
 */
const BELIEF = ItemConst.ITEM_ID_BELIEF_POINT;

// Battle n is fought on board n. Its two sides are the subjects 2n − 1 and 2n.
export default rows(
  'sand_table_battle_db',
  'later',
  townArgues.map(({ building, who, portrait, about, moods, says, special, skills = [], joins }, i) => ({
    id: i + 1,
    name: who,
    buildingId: building,
    roomId: townArgues.slice(0, i + 1).filter((one) => one.building === building).length,
    stageId: i + 1,
    selfCamp: 1,
    skillIds: [...skills],
    statisPoint: `sand${i + 1}`,
    firstPassRewards: [[BELIEF, 100], ...(joins ? [[joins, 1] as [number, number]] : [])],
    normalRewards: [[BELIEF, 40]],
    emotionIds: [...moods],
    image: `portrait/${portrait}/${i === 0 ? 'angry' : 'smile'}`,
    icon: `portrait/${portrait}/face`,
    desc1: about,
    skillDesc: special,
    stagePreImage: `game/sandboards/${(stages.rows[i] as StageRow).prefabName}`,
    subjectIds: [2 * i + 1, 2 * i + 2],
    says: [...says],
  })),
);

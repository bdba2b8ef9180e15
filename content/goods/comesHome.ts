import { story } from './talk';

/**
 * Lines for family members who come home from work or school for a moment, because the player has a scene with them at home. The lines change from
 * day to day.
 */
const ways = [
  [
    'NPCFather',
    ['爸爸半道上回来了一趟，手上的灰还没拍。', '爸爸中间跑回来一趟。问他累不累，他说路不远。', '爸爸回来喝口水。外头也有水，他说家里的认得他。'],
  ],
  ['NPCMother', ['妈妈抽空回来了一趟，围裙都没解。', '妈妈拎着半把葱进门，说是顺路。路其实不顺。', '妈妈回来看一眼火关了没有。关了。她又看了一眼。']],
  [
    'NPCSister',
    [
      '小禾从学校跑回来了，说来回六分钟，她量过。',
      '小禾背着书包跑回来，说下节是体育课，她先跑完了。',
      '小禾回来拿尺子。尺子在书包里，她说那是另一把。',
    ],
  ],
] as const;
const numberOf = (one: number, way: number): number => 313_002_010 + 100 * one + 10 * way;

export const homeComings = ways.flatMap(([, lines], one) => lines.flatMap((line, way) => story(numberOf(one, way), [[null, line]])));
/** Returns the story in which this family member comes home on this day. */
export function homeComingOf(npcName: string, day: number): number {
  const one = ways.findIndex(([who]) => who === npcName);
  return numberOf(one, day % ways[one]![1].length);
}

import { rows } from '@/cfg';
import type { GuideId } from '@/cfgIds';
import type { GuideRow } from '@/game/guide/rows';

const teller = 'NPCBadmintonBoy';
const step = (guideId: GuideId, n: number, nodeNames: string[], done: string, tipContent: string, more: Partial<GuideRow> = {}): GuideRow => ({
  ...{ id: 100 * guideId + n, guideId, step: n, nodeNames, startTrigger: [], cancelTrigger: [], tipContent, teller },
  completeTrigger: [[done]],
  ...more,
});
/** For a step that the player only reads. */
const read = { tipSureStr: '我知道了' } as const;
const READ = 'vGuideMask.click';

/** 小羽 explains the sand table: the way in, and the first orders. */
export default rows('guide_db', 'common', [
  step(115, 0, ['vGameZintHubDialog.buttonBuilding1Arts'], 'vGameZintHubDialog.buttonBuilding.click', '全城都在这张桌子上。先从面馆吵起，点“进去”！'),
  step(115, 1, ['vGameZintBuildingClassDialog.buttonClass'], 'vGameZintBuildingClassDialog.buttonClass.click', '第一个就是我。豆花放盐，来吵！', {
    startTrigger: [['vGameZintBuildingGuideDialog.close']],
  }),
  step(
    116,
    0,
    ['vGameZintDialog.selfPoint', 'vGameZintDialog.neutral'],
    'vGameZintDialog.finishOperation',
    '按住你的城堡，拖到旁边的格子上，松手。要花几个人，箭头边上写着。',
  ),
  step(
    116,
    1,
    ['vGameZintDialog.selfPoint', 'vGameZintDialog.neutral'],
    READ,
    '路上的空格子，一格要花十一个人；占下了，过路就不花。门口占得越多，城堡长得越快，装得越多。',
    read,
  ),
  // Both castles stay in sight, because the player has to compare their soldiers.
  step(
    116,
    2,
    ['vGameZintDialog.selfPoint', 'vGameZintDialog.neutralStrongPoint'],
    READ,
    '打瞌睡的那座城堡还没拿定主意。人够了就去说服它，别等我先到。',
    read,
  ),
  step(116, 3, ['vGameZintDialog.skills'], READ, '想叫停，就把城堡往自己身上一拖。这儿还有三招，省着用。好了，开吵！', read),
]);

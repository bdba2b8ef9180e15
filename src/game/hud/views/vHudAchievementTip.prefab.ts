import { color } from '@/kit/style';
import { area, bubble, group, say } from '@/kit/words';

/** The tip beside the trophy. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeWorkingStageAchievementTip',
    bubble(
      'panelSmall',
      [say('解锁一个新的成就，在', 'note', { size: 14 }), say('我的Tollmark', 'label', { color: color.tomato }), say('里查看', 'note', { size: 14 })],
      { row: true, gap: 2, padding: { left: 12, right: 12, top: 11, bottom: 14 } },
    ),
    { x: 100, y: 112, anchor: 'LRT', hidden: true },
  ),
]);

import { color } from '@/kit/style';
import { area, bubble, group, icon, row, say, text } from '@/kit/words';

/** The tip beside the trophy. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeWorkingStageAchievementTip',
    bubble(
      'panelSmall',
      [
        row([icon('trophy', 22), text('labelAchievement', 'title')], { gap: 6 }),
        row(
          [
            say('解锁一个新的成就，在', 'note', { size: 14 }),
            say('我的Tollmark', 'label', { color: color.tomato }),
            say('里查看', 'note', { size: 14 }),
          ],
          {
            gap: 2,
          },
        ),
        say('点右上角的“成就”', 'note', { size: 14 }),
      ],
      { gap: 4, padding: { left: 12, right: 12, top: 11, bottom: 14 } },
    ),
    { x: 12, y: 108, anchor: 'LRT', hidden: true },
  ),
]);

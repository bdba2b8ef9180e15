import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, image, inset, row, say, text } from '@/kit/words';

const rows = { width: 630, cell: [618, 58], gap: 8, padding: 6 } as const;
const reading = (which: string, says: string) => [icon(which, 34), say(says, 'label')] as const;
const plate = { row: true, width: 308, height: 60, gap: 8, justify: 'center' } as const;

export default fullScreenDialog({ title: '打工人纪念卡' }, [
  tabs('tabs', {
    upright: true,
    tabs: [
      { says: '全部', icon: 'trophy', button: 'buttonAll' },
      { says: '干活', icon: 'brick', button: 'buttonWork' },
      { says: '街坊', icon: 'speech-balloon', button: 'buttonSocial' },
      { says: '住处', icon: 'bed', button: 'buttonLive' },
      { says: '闲着', icon: 'mantou', button: 'buttonCasual' },
      { says: '其他', icon: 'star', button: 'buttonOther' },
    ],
  }),
  inset(
    [
      area({ width: 630, height: 460 }, [
        group(
          'nodeMain',
          column(
            [
              row(
                [
                  bubble('card', [...reading('alarm-clock', '在永兴的第'), text('labelLive', 'bigNumber'), say('天', 'label')], plate),
                  bubble('card', [...reading('coin', '口袋里有'), text('labelMoney', 'bigNumber'), say('元', 'label')], plate),
                ],
                { gap: 10 },
              ),
              group('nodeRecentAchieveTitle', say('最近盖上的章', 'title')),
              area({ width: 630, height: 356 }, [
                list('nodeAchievemenRecent', { ...rows, height: 356, x: 0, y: 0 }),
                group(
                  'nodeEmptyAchieve',
                  emptyPage(
                    {
                      who: 'NPCGongtou',
                      says: '卡上还是空的？搬一块砖，章就来了。',
                      at: 'site',
                      missing: 'sports-medal',
                      leads: '去工地',
                      to: 'NPCGongtou',
                    },
                    { width: 630, height: 356, x: 0, y: 0 },
                  ),
                ),
              ]),
            ],
            { gap: 8, items: 'start', width: 630, height: 460, x: 0, y: 0 },
          ),
        ),
        list('nodeAchievements', { ...rows, height: 460, x: 0, y: 0 }),
      ]),
    ],
    { width: 658, height: 488, padding: 14 },
  ),
  bubble(
    'panel',
    [
      image('spriteAchivementTitle', { width: 150, height: 172 }),
      row([text('labelStamps', 'bigNumber'), text('labelTotal', 'label')], { gap: 4 }),
      say('永兴盖的章，\n只认人，不认证。', 'note', { width: 170, textAlign: 'center' }),
    ],
    { width: 210, height: 340, gap: 10, padding: 18 },
  ),
]);

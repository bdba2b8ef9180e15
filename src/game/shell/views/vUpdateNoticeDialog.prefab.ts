import { tabs } from '@/kit/controls';
import { scroll } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { area, icon, inset, mainButton, plainButton, row, say } from '@/kit/words';

const page = { width: 560, height: 252, gap: 5, padding: 8 } as const;
const welcome = [
  '欢迎来到永兴！',
  '早上七点出门，晚上九点收工，中间这十四个小时都是你的。',
  '饿了吃饭，累了睡觉，钱不够就去工地搬砖——谁都是这么过来的。',
  '有什么不明白的，逢人就问。四十来位街坊，没有一位不爱说话。',
];

export default windowDialog({ title: '公告', keeper: { who: 'TalentMarket', says: '墨还没干，念给你听？' }, width: 640, gap: 12 }, [
  tabs('tabsPages', {
    tabs: [
      { says: '最近更新', button: 'buttonNotice1' },
      { says: '镇长的话', button: 'buttonNotice2' },
      { says: '以前的', button: 'buttonNotice3' },
    ],
  }),
  inset(
    [
      area({ width: 560, height: 252 }, [
        scroll('listCurrent', page, []),
        scroll('listWelcome', { ...page, gap: 14 }, [
          row([icon('house-with-garden', 56), say(welcome[0]!, 'name')]),
          ...welcome.slice(1).map((line) => say(line, 'body', { width: 520 })),
        ]),
        scroll('listHistory', page, []),
      ]),
    ],
    { padding: 10 },
  ),
  row([mainButton('buttonSubscribe', '订阅更新', { width: 150 }), plainButton('buttonCloseSubscribe', '知道了', { width: 150 })]),
]);

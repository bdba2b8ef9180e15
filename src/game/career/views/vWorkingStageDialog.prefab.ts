import { bar, tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, bubble, column, group, image, inset, mainButton, picture, row, say, spot, text } from '@/kit/words';

const page = { width: 880, height: 480 } as const;
const inPage = { ...page, x: 0, y: 0 } as const;

/** One of the five lanes, with the player running in it. */
const lane = <const K extends number>(k: K, says: string) =>
  area({ width: 580, height: 88 }, [
    picture(`game/career/lane${k % 2 ? 'A' : 'B'}`, { x: 0, y: 0 }),
    say(says, 'name', { x: -234, y: 15 }),
    text(`labelCompareValueAttr${k}`, 'title', { size: 16, width: 100, x: -234, y: -14, textAlign: 'center', overflow: 'shrink' }),
    bar(`progressBarAttr${k}`, { width: 424, height: 12, x: 40, y: -33 }),
    spot(`nodeCrowd${k}`, { x: 0, y: 0 }),
    group(`nodeRunner${k}`, area({ width: 0, height: 0 }, [picture(`game/career/with${k}`, { x: 0, y: 38 })]), { x: 0, y: 0 }),
  ]);

const card = bubble(
  'panel',
  [
    say('永兴 · 打工人纪念卡', 'note'),
    text('labelEvaluate', 'name', { size: 30, width: 250, textAlign: 'center', overflow: 'shrink' }),
    text('labelGotEvaluateNum', 'note'),
    area({ width: 260, height: 184 }, [
      group(
        'nodeEvaluatePic',
        bubble(
          'insetLight',
          [
            image('spriteStageEvaluatePic', { width: 240, height: 124 }),
            text('labelEvaluatePicDesc', 'note', { width: 236, textAlign: 'center', overflow: 'shrink' }),
          ],
          { width: 260, height: 176, gap: 8, justify: 'center' },
        ),
        { x: 0, y: 0 },
      ),
      group(
        'nodeNoPic',
        bubble('inset', [image('spriteNoPic', 74, { path: 'icon/camera' }), text('labelNoPic', 'note', { width: 236, textAlign: 'center' })], {
          width: 260,
          height: 176,
          gap: 8,
          justify: 'center',
        }),
        { x: 0, y: 0 },
      ),
    ]),
    row([say('事迹', 'label'), row([text('labelFinishedDeedNum', 'bigNumber'), text('labelDeedNum', 'label')], { gap: 2 })], {
      width: 240,
      spread: true,
    }),
    mainButton('buttonChange', '更换图片', { width: 240, height: 56 }),
  ],
  { width: 288, height: 470, gap: 10, justify: 'center' },
);

export default fullScreenDialog({ title: '我的Tollmark' }, [
  tabs('tabsPages', {
    upright: true,
    tabs: [
      { says: '评价', icon: 'sports-medal', button: 'buttonMenuEvaluate' },
      { says: '事迹', icon: 'scroll', button: 'buttonMenuDeed' },
      { says: '成就', icon: 'trophy', button: 'buttonMenuAchievement' },
    ],
  }),
  area(page, [
    group(
      'nodePageEvaluate',
      row([column([lane(1, '收入'), lane(2, '支出'), lane(3, '人脉'), lane(4, '工作量'), lane(5, '生活')], { gap: 8 }), card], {
        gap: 12,
        ...inPage,
      }),
    ),
    group(
      'nodePageDeed',
      area(inPage, [list('nodeListDeed', { width: 880, height: 404, cell: [264, 374], rows: 1, gap: 14, padding: 12, x: 0, y: 0 })]),
    ),
    group(
      'nodePageAchievement',
      area(inPage, [
        group(
          'nodeAchievementTheme',
          area(inPage, [
            list('nodeListAchievementTheme', { width: 760, height: 380, cell: [217, 159], columns: 3, gap: 26, padding: 12, x: 0, y: 0 }),
            blueButton('buttonRecent', '最近得的', { width: 150, height: 48, x: 295, y: 214 }),
          ]),
        ),
        group(
          'nodeAchievementContent',
          inset(
            [
              row(
                [
                  row([blueButton('buttonCloseAchievementContent', '返回', { width: 110, height: 48 }), text('labelTheme', 'name')], { gap: 16 }),
                  mainButton('buttonTakeAll', '全部领取', { width: 150, height: 48 }),
                ],
                { width: 750, spread: true },
              ),
              list('nodeListAchievementContent', { width: 750, height: 390, cell: [734, 72], gap: 8, padding: 6 }),
            ],
            { ...inPage, width: 790, padding: 14, gap: 10 },
          ),
        ),
      ]),
    ),
  ]),
]);

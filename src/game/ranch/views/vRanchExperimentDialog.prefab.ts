import { bar, tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import {
  area,
  blueButton,
  bubble,
  color,
  column,
  group,
  icon,
  image,
  inset,
  mainButton,
  panel,
  picture,
  plainButton,
  row,
  say,
  text,
  touchable,
} from '@/kit/words';

const value = <const N extends 'Life' | 'Wight' | 'Out'>(no: N, says: string) =>
  group(
    `node${no}`,
    row(
      [
        text(no === 'Out' ? 'labelOutPutDesc' : `label${no}Desc`, 'note', { first: says, width: 84 }),
        text(`label${no}`, 'title', { width: 150 }),
        group(`node${no}Up`, icon('up-arrow', 22), { hidden: true }),
        group(`node${no}Down`, icon('down-arrow', 22), { hidden: true }),
      ],
      { gap: 6 },
    ),
  );
const table = group(
  'nodeExperiment',
  row(
    [
      panel(
        [
          text('labelTitle', 'title'),
          area({ width: 318, height: 410 }, [
            list('nodeList', { width: 318, height: 410, cell: [306, 100], gap: 6, x: 0, y: 0 }),
            group('nodeCattleNull', column([icon('cow', 100), say('没有成年牛，菜先放着。', 'note')], { gap: 10 }), { x: 0, y: 20, hidden: true }),
            group('nodeSheepNull', column([icon('herd-sheep-2-he', 96), say('没有成年羊，菜先放着。', 'note')], { gap: 10 }), {
              x: 0,
              y: 20,
              hidden: true,
            }),
          ]),
        ],
        { width: 340, height: 484, gap: 8, padding: 10 },
      ),
      panel(
        [
          area({ width: 500, height: 452 }, [
            picture('game/ranch/table', { x: 0, y: 96 }),
            figure('figureCattle', 0.78, { x: -96, y: 14, right: true }),
            touchable(
              'buttonUseItem',
              area({ width: 110, height: 90 }, [
                picture('game/ranch/dish', { x: 0, y: -20 }),
                image('spriteExperimentUseItem', 62, { x: 0, y: 12 }),
                group('nodeAddUseItem', icon('plus', 40), { x: 0, y: 12 }),
              ]),
              { x: 124, y: 48 },
            ),
            group(
              'nodeTime',
              bubble(
                'toast',
                [
                  row([say('倒计时：', 'label', { color: color.white }), text('labelExperimentLeftTime', 'number', { color: color.white })], {
                    gap: 4,
                  }),
                ],
                { padding: { left: 18, right: 18, top: 5, bottom: 9 } },
              ),
              {
                x: 0,
                y: 196,
                hidden: true,
              },
            ),
            group(
              'nodeVaule',
              inset(
                [
                  text('labelValueDesc', 'title', { color: color.plate }),
                  value('Life', '寿命：'),
                  value('Wight', '体重：'),
                  value('Out', '产奶增量：'),
                ],
                { width: 300, height: 140, gap: 5, items: 'start', padding: 12 },
              ),
              { x: -96, y: -92 },
            ),
            column(
              [
                mainButton('buttonStare', '开始实验', { width: 170, height: 58 }),
                mainButton('buttonOver', '确认结果', { width: 170, height: 58 }),
                blueButton('buttonOverNow', '立即结束', { width: 170, height: 54, icon: 'video' }),
                plainButton('buttonExperimentHistory', '以前的菜', { width: 150, height: 44 }),
              ],
              { gap: 10, x: 154, y: -92 },
            ),
            group(
              'nodeHybridizationItme',
              bubble('card', [list('nodeHybridizationList', { width: 440, height: 88, cell: [82, 82], rows: 1, gap: 10 })], {
                width: 462,
                padding: 8,
              }),
              { x: 0, y: -92, hidden: true },
            ),
            text('labelSaid', 'note', { x: 0, y: -200, width: 470, textAlign: 'center' }),
          ]),
        ],
        { width: 526, height: 484 },
      ),
    ],
    { gap: 12 },
  ),
  { x: 0, y: 0 },
);

const prize = <const K extends 'Life' | 'Wight' | 'Mike' | 'Wool', const L extends 1 | 2 | 3 | 4 | 5>(kind: K, level: L) =>
  touchable(
    `button${kind}${level}`,
    area({ width: 112, height: 66 }, [
      bubble('card', [], { width: 62, height: 62, x: 0, y: 4 }),
      group(`node${kind}Can${level}`, bubble('cardOn', [], { width: 62, height: 62 }), { x: 0, y: 4, hidden: true }),
      image(`sprite${kind}${level}`, 42, { x: 0, y: 6 }),
      group(`node${kind}Obtain${level}`, icon('check-mark-button', 30), { x: 24, y: 26, hidden: true }),
      group(`node${kind}Lock${level}`, icon('locked', 24), { x: 24, y: 26, hidden: true }),
      text(`label${kind}${level}`, 'note', { x: 0, y: -34 }),
    ]),
  );
const ladder = <const K extends 'Life' | 'Wight' | 'Mike' | 'Wool'>(kind: K, which: string, says: string) =>
  row(
    [
      column([icon(which, 40), say(says, 'note')], { gap: 2, width: 90 }),
      column(
        [
          row([prize(kind, 1), prize(kind, 2), prize(kind, 3), prize(kind, 4), prize(kind, 5)], { gap: 26 }),
          bar(`progressBar${kind}`, { width: 680, height: 13 }),
        ],
        { gap: 10 },
      ),
    ],
    { gap: 12 },
  );
const rewards = group(
  'nodeReward',
  panel(
    [
      ladder('Life', 'red-heart', '最长寿'),
      ladder('Wight', 'balance-scale', '最重'),
      ladder('Mike', 'milk-can', '多产奶'),
      ladder('Wool', 'fleece', '多产毛'),
      group('nodeRewradDesc', bubble('speech', [text('labelDesc', 'label')], { padding: { left: 16, right: 16, top: 8, bottom: 12 } }), {
        x: 0,
        y: 0,
        hidden: true,
      }),
    ],
    { width: 880, height: 484, gap: 10, padding: { left: 16, right: 16, top: 26, bottom: 16 } },
  ),
  { x: 0, y: 0, hidden: true },
);

/** The feeding experiments. */
export default fullScreenDialog({ title: '试菜间', ground: 'scene/fields', gap: 12, items: 'start' }, [
  tabs('tabsOperate', {
    upright: true,
    tabs: [
      { says: '牛牛实验', icon: 'herd-cow-2-she', button: 'buttonCattle' },
      { says: '羊羊实验', icon: 'herd-sheep-2-he', button: 'buttonSheep' },
      { says: '成功奖励', icon: 'trophy', button: 'buttonReward' },
    ],
  }),
  area({ width: 880, height: 486 }, [table, rewards]),
]);

import { bar, tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { area, color, column, group, icon, inset, mainButton, okButton, panel, picture, plainButton, row, say, space, text } from '@/kit/words';

const nobody = <const N extends string>(field: N, which: string, says: string) =>
  group(field, column([icon(which, 110), say(says, 'label', { color: color.ink2 })], { gap: 12 }), { x: 0, y: 20, hidden: true });
const fact = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'label')], { gap: 8 });

/** The register: all animals by name, and what they want. */
export default fullScreenDialog({ title: '牲畜名册', ground: 'scene/fields', money: true, gap: 14, items: 'start' }, [
  tabs('tabsType', {
    upright: true,
    tabs: [
      { says: '牛', icon: 'herd-cow-2-she', button: 'buttonType1' },
      { says: '羊', icon: 'herd-sheep-2-he', button: 'buttonType2' },
      { says: '鸡', icon: 'hen', button: 'buttonType3' },
    ],
  }),
  panel(
    [
      area({ width: 432, height: 400 }, [
        list('nodeAnimaList', { width: 432, height: 400, cell: [420, 92], gap: 8, x: 0, y: 0 }),
        nobody('nodeCattleNull', 'cow', '草场上只有风。去助农中心看看吧。'),
        nobody('nodeSheepNull', 'herd-sheep-2-he', '一只羊也没有，数不了。'),
        nobody('nodeChickenNull', 'hen', '早上太安静了，缺只鸡。'),
      ]),
      okButton('buttonDoAll', '全部打理一遍 · 200元', { width: 300, height: 46 }),
    ],
    { width: 464, height: 484, gap: 10 },
  ),
  panel(
    [
      area({ width: 362, height: 448 }, [
        group(
          'nodeHave',
          column(
            [
              area({ width: 264, height: 200 }, [
                picture('game/ranch/stall', { x: 0, y: 0, width: 264, height: 200 }),
                figure('figureCattle', 0.68, { x: 6, y: -78, right: true }),
              ]),
              row([text('labelName', 'name', { width: 150, overflow: 'shrink' }), text('labelKind', 'label'), text('labelGender', 'label')], {
                gap: 10,
              }),
              inset(
                [
                  row([bar('barFull', { width: 132, fill: color.food }), bar('barFell', { width: 132, fill: color.mood })], { gap: 16 }),
                  row([fact('品质', 'labelLv'), fact('体重', 'labelWeight')], { gap: 22 }),
                  row([fact('状态', 'labelState'), fact('阶段', 'labelStage')], { gap: 22 }),
                  fact('阳寿', 'labelLife'),
                  row([text('labelHeatCaption', 'note'), text('labelHeat', 'label')], { gap: 8 }),
                ],
                { width: 350, gap: 5, padding: 10 },
              ),
              space(),
              row([mainButton('buttonGoBack', '回棚', { width: 150, height: 48 }), plainButton('buttonSell', '卖掉', { width: 130, height: 48 })], {
                gap: 12,
              }),
            ],
            { gap: 8, height: 448, x: 0, y: 0 },
          ),
          { x: 0, y: 0 },
        ),
      ]),
    ],
    { width: 394, height: 484 },
  ),
]);

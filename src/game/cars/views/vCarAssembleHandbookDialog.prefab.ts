import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, inset, row, text } from '@/kit/words';

export default windowDialog(
  { title: '配件图鉴', keeper: { who: 'NPCRepair', says: '（咚咚）都是好东西，就差你找。' }, width: 800, row: true, gap: 12, items: 'start' },
  [
    tabs('tabsType', {
      upright: true,
      tabs: [
        { says: '车壳', icon: 'car-sedan', button: 'buttonType1' },
        { says: '车漆', icon: 'paint-pepper', button: 'buttonType2' },
        { says: '热闹', icon: 'note-horn', button: 'buttonType3' },
        { says: '本事', icon: 'wind-up-key', button: 'buttonType4' },
      ],
    }),
    column(
      [
        list('nodeList', { width: 650, height: 238, cell: [122, 113], columns: 5, gap: 4 }),
        inset([row([text('labelName', 'name'), text('labelEff', 'label', { color: color.ink2 })], { gap: 16 })], {
          width: 650,
          height: 48,
          padding: 6,
        }),
      ],
      { gap: 8 },
    ),
  ],
);

/*
 * Lays out the window shown after a dig: a keeper on the left, and beside him four figures, a note
 * and two buttons. The dialog class writes the figures. With closable false, the two buttons are
 * the ways on.
 */
import { inPlace, standing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

/**
 * The const type parameter keeps each field name as a literal type, so typeof prefab can tell the
 * dialog class which labels exist.
 */
const line = <const F extends string>(says: string, field: F) => row([say(says, 'label'), text(field, 'number')], { width: 270, spread: true });

export default windowDialog(
  { title: '出洞', width: 600, closable: false, row: true, gap: 20, padding: { left: 24, right: 24, top: 46, bottom: 26 } },
  [
    inPlace(
      'woods',
      area({ width: 190, height: 240 }, [standing('keeper', { who: 'NPCRecycle', says: '来，上秤。' }, { width: 160, x: 0, y: -28 })]),
      { width: 206, height: 256 },
    ),
    column(
      [
        inset([line('矿石', 'labelOres'), line('一共', 'labelWeight'), line('稀罕物', 'labelItems'), line('挖矿经验', 'labelExp')], {
          width: 310,
          gap: 10,
          padding: 16,
        }),
        say('矿石坊能碎矿、提纯，越干净越值钱。', 'note'),
        row([plainButton('buttonSure', '背回去', { width: 140, height: 56 }), mainButton('buttonSell', '去矿石坊', { width: 158, height: 56 })], {
          gap: 12,
        }),
      ],
      { gap: 12 },
    ),
  ],
);

/*
 * Lays out the experience bar above two equal sheets, one for the present level and one for the
 * next. The sheets differ only in the digit at the end of their field names, so the dialog class
 * can fill both with one method.
 */
import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { group, image, inset, row, say, text } from '@/kit/words';

const line = <const F extends string>(says: string, field: F) => row([say(says, 'label'), text(field, 'number')], { width: 280, spread: true });
/**
 * The ore list has a single row: three cells take 324 of its 332, and further ones lie beyond the
 * edge.
 */
const sheet = <const N extends 1 | 2>(n: N, says: string) =>
  group(
    `nodeLevel${n}`,
    inset(
      [
        row([image(`spriteHeader${n}`, 40), say(says, 'name'), text(`labelLevel${n}`, 'name')], { gap: 8 }),
        line('一锄的力气', `labelDigSpeed${n}`),
        line('脚步', `labelMoveSpeed${n}`),
        line('矿石个头', `labelOreWeight${n}`),
        line('碰上稀罕物', `labelSpecial${n}`),
        list(`nodeOres${n}`, { width: 332, height: 112, cell: [104, 112], gap: 6, rows: 1 }),
      ],
      { width: 352, gap: 9, padding: { left: 10, right: 10, top: 14, bottom: 14 } },
    ),
  );

export default windowDialog({ title: '挖矿等级', keeper: { who: 'role', says: '锄头没换，是我换了。', face: 'happy' }, width: 772, gap: 14 }, [
  row([say('经验', 'label'), bar('barExp', { width: 380, height: 18 }), text('labelExp', 'number')], { gap: 12 }),
  row([sheet(1, '现在'), sheet(2, '下一级')], { gap: 18 }),
]);
